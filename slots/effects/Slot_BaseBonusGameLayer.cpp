#include "slots/effects/Slot_BaseBonusGameLayer.h"

#include <algorithm>

#include "framework/ModalMask.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

Slot_BaseBonusGameLayer::Slot_BaseBonusGameLayer(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Slot_BaseBonusGameLayer::onEnter() {
    PZGameLayer::onEnter();
    CreateBoard();
    createBonusResult();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

void Slot_BaseBonusGameLayer::CreateBoard() {
    constexpr int kCards = 12, kInRow = 4;
    constexpr float kStep = 160;
    AddModalMask(this);
    for (int i = 0; i < kCards; ++i) {
        auto* icon = make<Slot_BaseBonusIcon>(this);
        icon->setEnabled(true);
        icon->setPosition(i % kInRow * kStep - 240, kStep - i / kInRow * kStep);
        addChild(icon);
        m_pBonusIcon.emplace_back(icon);
    }
}

bool Slot_BaseBonusGameLayer::onTouchBegan(Touch* touch, Event*) {
    const auto hit = std::ranges::find_if(m_pBonusIcon, [&](const auto& icon) {
        const Node* parent = icon ? icon->getParent() : nullptr;
        return parent &&
               icon->getBoundingBox().containsPoint(parent->convertToNodeSpace(touch->getLocation()));
    });
    if (hit != m_pBonusIcon.end()) Pick(hit->get());
    return true;
}

void Slot_BaseBonusGameLayer::Pick(Slot_BaseBonusIcon* icon) {
    if (m_vcResult.empty() || !icon->getEnabled()) return;
    icon->setEnabled(false);
    const int value = m_vcResult.front();
    m_vcResult.erase(m_vcResult.begin());
    if (std::ranges::none_of(m_pBonusIcon, [](const auto& other) { return other && other->getEnabled(); }))
        m_vcResult.clear();
    if (m_vcResult.empty()) icon->setLast(true);
    PlayPickSound();
    icon->rotation(value);
}

void Slot_BaseBonusGameLayer::PlayPickSound() {
    Slot_BaseSound::PlayEffectSound("slot_bonusSelect_lanterns47");
}

void Slot_BaseBonusGameLayer::scheduleRotationEnd(float) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackExitBonusGame();
}

}  // namespace SLOTCOMMON_NS
