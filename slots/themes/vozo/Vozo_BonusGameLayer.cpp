/*
 * Lays a card on each bonus symbol and lets one be picked. A touch only marks the card and sends
 * the request. The jackpot comes with the answer, when StartRotation opens the marked card.
 */
#include "slots/themes/vozo/Vozo_BonusGameLayer.h"

#include "framework/ModalMask.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/vozo/Vozo_GameLogic.h"
#include "slots/themes/vozo/Vozo_Style.h"

namespace SLOTCOMMON_NS {

void Vozo_BonusIcon::CreateFace() {
    const Vec2 middle = SetCardSize({Vozo::kCellWidth, ChoiceGame::kCellHeight});
    m_pEnvelope = AddSkeleton(this, Vozo::kBonusSkeleton, {.loop = 1}, middle);
}

void Vozo_BonusIcon::rotation(int jackpot) {
    constexpr int kOpenings[] = {5, 6, 4, 3};  // from the mini on
    m_iValue = jackpot;
    const bool isKnown = jackpot >= Vozo::kMini && jackpot <= Vozo::kGrand;
    // An unknown jackpot plays no opening and takes no time, but the card still goes on to
    // funcRotation2, so the game does not hang.
    const float seconds = isKnown ? PlayMotion(m_pEnvelope.get(), {kOpenings[jackpot - Vozo::kMini]}) : 0;
    Slot_BaseSound::PlayEffectSound("vozo_bonus_result");
    RunLater(this, seconds, [this] { funcRotation2(); });
}

void Vozo_BonusGameLayer::Open() {
    constexpr int kColumns = 5, kRows = 3;
    constexpr size_t kMostCards = 12;
    AddModalMask(this);
    for (int cell = 0; cell < kColumns * kRows && m_pBonusIcon.size() < kMostCards; ++cell)
        if (Vozo_GameLogic::m_gameInfo.iIcons[cell] == Vozo::kBonus) AddCardOn(cell / kRows, cell % kRows);
    if (m_pBonusIcon.empty()) AddCardOn(kColumns / 2, kRows / 2);  // or he could never go on
    StartPicking(0);
    // A replay has no player to touch a card, so the first one is taken after two seconds.
    if (Vozo_GameLogic::shareGameLogic()->IsInReplayGame()) RunLater(this, 2, [this] { OnCardTouched(0); });
}

void Vozo_BonusGameLayer::AddCardOn(int column, int row) {
    AddCard(make<Vozo_BonusIcon>(this),
            {Vozo::kCellWidth * (column - 2), 142 - ChoiceGame::kCellHeight * row});
}

void Vozo_BonusGameLayer::OnCardTouched(int card) {
    // Locked before the request goes out, so a second touch cannot send another.
    for (Slot_BaseBonusIcon* other : Cards()) other->setEnabled(false);
    m_pBonusIcon[card]->setLast(true);
    Vozo_GameLogic::shareGameLogic()->SendPickReq();
}

void Vozo_BonusGameLayer::StartRotation() {
    for (Slot_BaseBonusIcon* card : Cards())
        if (card->getLast()) card->rotation(Vozo_GameLogic::m_gameInfo.iJackpot);
}

}  // namespace SLOTCOMMON_NS
