#include "slots/families/lines/Slot_LineGameUILayer.h"

#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Slot_LineGameUILayer::Slot_LineGameUILayer(LineHabits habits) : m_lineHabits(std::move(habits)) {
    m_bRefusesInOwnBox = true;
}

// --- entering

void Slot_LineGameUILayer::GreetPlayer() {
    ShowPlayer();
    m_pBottomUILayer->setBetTips(Local().m_iBetIndex);
}

void Slot_LineGameUILayer::PointAtRules() { m_pBottomUILayer->showRuleTips({-585, 37}, kArrowBottom, 0); }

// --- the wins

void Slot_LineGameUILayer::doShowAllLineEffect(float) {
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();  // the last one is all of them
    const bool hasWon = Logic()->GetLastResult().win > 0, hasLines = lines.size() >= 2;
    if (hasWon) ShowSpinWin();
    if (!hasLines && !(hasWon && m_lineHabits.soundsWithoutLines)) return AfterWins();
    if (hasLines) {
        ShowWinningCells(lines.back().iCells);
        m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kPrizeLineTip,
                                      lines.size() > 2 ? &lines.back() : &lines.front());
    }
    PlayWinSound();
    float seconds = 2;
    if (m_lineHabits.cheersFiveOfAKind && Rule().judgeHave5OfAKind()) {
        static_cast<Slot_BaseEffectMain&>(*m_pEffectMain.get()).play5OfAKindEffect(seconds);
        Slot_BaseSound::PlayEffectSound("slot_5ofakind_lanterns47");
    }
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, seconds);
}

void Slot_LineGameUILayer::ShowWinningCells(const SlotCells& cells) {
    doRemoveItemEffect(0);
    static_cast<Slot_BaseEffectMain&>(*m_pEffectMain.get()).ShowWin(cells);
}

void Slot_LineGameUILayer::AddFreeSpinWin() {
    m_pBottomUILayer->setTotalWin(AddAmount(Logic()->GetLastResult().win, NewInBag()), 1);
}

void Slot_LineGameUILayer::PlayWinSound() const {
    constexpr int kSmallWin = 5;  // prices of a spin
    if (MultipleOf(Logic()->GetLastResult().win) > kSmallWin)
        return Slot_BaseSound::PlayEffectSound(m_lineHabits.midWinSound);
    Slot_BaseSound::PlayEffectSound(m_lineHabits.smallWinSound, 0.2f);
}

void Slot_LineGameUILayer::doShowBigWinEffect(float) {
    if (BigWinLevel() == 0) return AfterWins();
    Slot_BaseMainUILayer::doShowBigWinEffect(0);
}

void Slot_LineGameUILayer::CallBackEndBigWin() {
    Close(m_pBigWin);
    PlayMusic();
    AfterWins();
}

// --- until the next spin

void Slot_LineGameUILayer::doCheckNextDothing(float) {
    const size_t lines = Rule().getSlotPrizeLine().size();
    m_iLineIndex = 0;
    if (lines < 2)
        m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kIdleTip, nullptr);
    else if (lines > 2 || m_lineHabits.singleLineWaits)
        schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, m_lineHabits.secondsEach);
    else
        doShowOneLineEffect(0);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

void Slot_LineGameUILayer::doShowOneLineEffect(float) {
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();
    if (lines.size() < 2) return;
    const size_t shown = m_iLineIndex % (lines.size() - 1);
    m_iLineIndex = static_cast<int>(shown) + 1;
    ShowWinningCells(lines[shown].iCells);
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kPrizeLineTip, &lines[shown]);
}

}  // namespace SLOTCOMMON_NS
