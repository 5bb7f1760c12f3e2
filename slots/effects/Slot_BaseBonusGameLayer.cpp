/*
 * Runs a game of picking in which the prizes are fixed beforehand and the player only chooses
 * where they appear. Open lays out the cards, has m_vcResult filled and starts the picking;
 * touches and the replay's timer both end in Pick, which takes the front prize and turns the card.
 * The pick that empties the list marks its card as the last, and that card reports back once it
 * has turned.
 */
#include "slots/effects/Slot_BaseBonusGameLayer.h"

#include <algorithm>

#include "framework/ModalMask.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

Slot_BaseBonusGameLayer::Slot_BaseBonusGameLayer(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Slot_BaseBonusGameLayer::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    Open();
}

void Slot_BaseBonusGameLayer::Open() {
    constexpr int kCards = 12, kInRow = 4;
    constexpr float kStep = 160;
    AddModalMask(this);
    // Four columns and three rows around the middle: card 0 lies at (-240, 160), card 5 at (-80,
    // 0) and card 11 at (240, -160).
    for (int i = 0; i < kCards; ++i)
        AddCard(make<Slot_BaseBonusIcon>(this), {i % kInRow * kStep - 240, kStep - i / kInRow * kStep});
    createBonusResult();
    StartPicking();
}

void Slot_BaseBonusGameLayer::AddCard(Slot_BaseBonusIcon* card, const Vec2& place, Node* parent) {
    card->setEnabled(true);
    card->setPosition(place);
    // The name takes the size before the card is added, so the first is "BonusCard0" and the
    // name's number is the index that Pick expects.
    card->setName("BonusCard" + std::to_string(m_pBonusIcon.size()));
    m_pBonusIcon.emplace_back(card);
    if (!card->getParent()) (parent ? parent : this)->addChild(card);
}

void Slot_BaseBonusGameLayer::StartPicking(float replaySeconds) {
    if (!ScreenState::Logic()->IsInReplayGame()) return setTouchEnabled(true);
    if (replaySeconds > 0) PickEvery(replaySeconds);
}

bool Slot_BaseBonusGameLayer::onTouchBegan(Touch* touch, Event*) {
    // A bounding box is in the coordinates of the card's parent, which may be a skeleton's slot,
    // so the touch is converted for each card.
    const auto hit = std::ranges::find_if(m_pBonusIcon, [&](const auto& icon) {
        const Node* parent = icon ? icon->getParent() : nullptr;
        return parent &&
               icon->getBoundingBox().containsPoint(parent->convertToNodeSpace(touch->getLocation()));
    });
    if (hit != m_pBonusIcon.end() && (*hit)->getEnabled())
        OnCardTouched(static_cast<int>(hit - m_pBonusIcon.begin()));
    return true;
}

void Slot_BaseBonusGameLayer::OnTimer(int id) {
    if (id == kPickTimer) PickAny();
}

bool Slot_BaseBonusGameLayer::CanPick(int card) const {
    return card >= 0 && card < std::ssize(m_pBonusIcon) && m_pBonusIcon[card] &&
           m_pBonusIcon[card]->getEnabled();
}

bool Slot_BaseBonusGameLayer::Pick(int card) {
    if (m_vcResult.empty() || !CanPick(card)) return false;
    m_pBonusIcon[card]->setEnabled(false);
    const int value = m_vcResult.front();
    m_vcResult.erase(m_vcResult.begin());
    // If no enabled card remains, the prizes left over are dropped, so that this pick still ends
    // the game.
    if (std::ranges::none_of(Cards(), &Slot_BaseBonusIcon::getEnabled)) m_vcResult.clear();
    if (m_vcResult.empty()) {
        // This must come before TurnCard, as the card looks at the mark when its turn ends.
        // Without it CallBackRotationEnd wouldn't come.
        m_pBonusIcon[card]->setLast(true);
        KillTimer(kPickTimer);
    }
    PlayPickSound();
    TurnCard(card, value);
    return true;
}

bool Slot_BaseBonusGameLayer::PickAny() {
    std::vector<int> open;
    for (int card = 0; card < std::ssize(m_pBonusIcon); ++card)
        if (CanPick(card)) open.push_back(card);
    // The test for an empty list comes first, as there would be no valid range to draw from.
    return !open.empty() && Pick(open[Random::between(0, static_cast<int>(open.size()) - 1)]);
}

void Slot_BaseBonusGameLayer::ShowWinners(int value) {
    for (Slot_BaseBonusIcon* card : Cards())
        if (!card->getEnabled()) card->winning(value);
}

void Slot_BaseBonusGameLayer::PlayPickSound() {
    Slot_BaseSound::PlayEffectSound("slot_bonusSelect_lanterns47");
}

void Slot_BaseBonusGameLayer::scheduleRotationEnd(float) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackExitBonusGame();
}

}  // namespace SLOTCOMMON_NS
