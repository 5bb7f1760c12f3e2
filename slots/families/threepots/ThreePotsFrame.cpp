#include "slots/families/threepots/ThreePotsFrame.h"

#include <algorithm>

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

ThreePotsFrame::ThreePotsFrame(Slot_BaseMainUILayer* screen, Look look)
    : Slot_BaseFrameUILayer(screen), m_look(std::move(look)) {
    addChild(m_pPlates);
}

// --- the jackpots

void ThreePotsFrame::AddJackpot(Label* label, float maxWidth, float scale) {
    const int level = ++m_iJackpots;
    const auto valueOf = [level](int bet) {
        return Pots().JackpotValue(level, ScreenState::Logic()->getTotalPlayMoneyByBetIndex(bet), 0);
    };
    label->setName("jackpot" + std::to_string(level));
    m_pPlates->AddLevel({.label = label, .valueOf = valueOf, .maxWidth = maxWidth, .scale = scale});
}

void ThreePotsFrame::setBonusValue(int betIndex) {
    constexpr int kGrand = kGrandJackpot - 1;
    if (m_pPlates->ShownPool(kGrand) < Pots().grandBase) m_pPlates->RunPool(kGrand, Pots().grandBase);
    m_pPlates->ShowBet(betIndex);
}

// --- the pots

void ThreePotsFrame::AddPots(Node* parent, float distance, float y) {
    constexpr int kOrder = 10;
    for (const int pot : {ThreePots::kBlue, ThreePots::kGreen, ThreePots::kRed}) {
        const Vec2 place(distance * (pot - ThreePots::kRed), y);
        m_pPot[pot] = AddSkeleton(parent, m_look.skeleton, {}, place, kOrder);
        m_pPot[pot]->setSkin(ThreePots::kColourNames[pot]);
        m_pPot[pot]->setName(std::string("pot_") + ThreePots::kColourNames[pot]);
        m_pPotFlash[pot] = AddSkeleton(parent, m_look.skeleton, {}, place, kOrder);
    }
}

void ThreePotsFrame::CallBackScatterFlyEnd(int pot) {
    PlayMotion(m_pPotFlash[pot].get(), {m_look.collects});
    Slot_BaseSound::PlayEffectSound(m_look.collectSound);
}

void ThreePotsFrame::resetPenSize() { std::ranges::replace(m_iPotLevel, ThreePots::kFullPot, 0); }

}  // namespace SLOTCOMMON_NS
