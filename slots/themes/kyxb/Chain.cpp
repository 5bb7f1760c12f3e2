// How Kyxb shows the wins of a chain, multiplies them, and lets the symbols fall.
#include <algorithm>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/kyxb/Kyxb_EffectMain.h"
#include "slots/themes/kyxb/Kyxb_EffectTotalWin.h"
#include "slots/themes/kyxb/Kyxb_FrameUILayer.h"
#include "slots/themes/kyxb/Kyxb_GameLogic.h"
#include "slots/themes/kyxb/Kyxb_MainUILayer.h"

namespace SLOTCOMMON_NS {

CascadeStep Kyxb_MainUILayer::StepOfResult() const {
    const KyxbGameInfo& result = Kyxb_GameLogic::m_gameInfo;
    return {result.iEliminateNum, result.llEliminateWin, result.llMaxWin,
            Kyxb_GameLogic::m_baseInfo.iMaxWinMul};
}

bool Kyxb_MainUILayer::IsKnownCode(int code) { return CellCode::IsKnown(code) && code < CellCode::Of(10); }

// --- the win

float Kyxb_MainUILayer::ShowStepWin() {
    Slot_BaseSound::StopAllEffectSound();
    m_pTotalWin->SetWinFrame(Kyxb_GameLogic::m_gameInfo.llShowWin);
    Slot_BaseSound::PlayEffectSound("west_symbol_win");
    if (m_iEliminateCount == 1) playPeopleEffect(kSecondWin);
    for (const int cell : Winners()) {
        const int column = cell / Kyxb::kRows, code = Kyxb_GameLogic::m_gameInfo.iResult[cell];
        RunLater(this, 0.1f * column, [this, cell, code] { Effects().playMyItemShowEffect(cell, code); });
    }
    return 0.5f;
}

float Kyxb_MainUILayer::OnRefill() {
    const int multiple = Kyxb_GameLogic::GetDoublingMultiple(IsFreeSpin(), m_iEliminateCount);
    multiple == 1 ? CountStepWin(m_last.step) : FlyToMultipleFrame(multiple);
    return 0.7f;
}

void Kyxb_MainUILayer::FlyToMultipleFrame(int multiple) {
    ExSkeletonAnimation* flight = AddSkeleton(this, "eff_spine_XB_bcs", {}, Middle());
    AttachToSlot(flight, "beishu", CreateSlotPicture(FormatText("X%d_fd.png", multiple)));
    PlayMotion(flight, {"b_to_frame"});
    Slot_BaseSound::PlayEffectSound("west_symbol_multiplie", 0.1f);
    RunLater(flight, 1.2f, [this, flight, step = m_last.step] {
        m_pTotalWin->SetWinFrame(step.win);
        CountStepWin(step);
        flight->removeFromParent();
    });
}

// The room has counted the step all the same.
void Kyxb_MainUILayer::SkipRemoval() {
    CountStepWin(m_last.step);
    Frame().setMultiplesFrameNumDown(m_iEliminateCount);
    Slot_CascadeMainUILayer::SkipRemoval();
}

// --- the fall

float Kyxb_MainUILayer::RemoveWinners() {
    Slot_BaseSound::PlayEffectSound("west_symbol_clearing");
    Slot_BaseSound::PlayEffectSound("west_symbol_cleared", 0.5f);
    for (const int cell : m_last.Winners()) {
        TakeOffReel(cell);
        Effects().playItemShowEliminateEffect(cell / Kyxb::kRows, cell % Kyxb::kRows, m_last.codes[cell]);
    }
    if (KeepsAWinner()) Slot_BaseSound::PlayEffectSound("west_symbol_wild");
    return 1.63f;
}

void Kyxb_MainUILayer::doDownEffect(float) {
    Frame().setMultiplesFrameNumDown(m_iEliminateCount);
    Slot_CascadeMainUILayer::doDownEffect(0);
}

// Only scatters and golden symbols come to life here; a new scatter high up in its column lands with a sound.
void Kyxb_MainUILayer::CallBackFallBound(int column, int place) {
    const int cell = Reel(column)->CellOf(place), code = Kyxb_GameLogic::m_gameInfo.iResult[cell];
    const int symbol = CellCode::SymbolOf(code);
    if (symbol != Kyxb::kScatter && !CellCode::IsFramed(code)) return;
    const auto gone = std::ranges::count_if(
        m_last.Winners(), [&](int winner) { return winner / Kyxb::kRows == column && Vanishes(winner); });
    const bool lands = symbol == Kyxb::kScatter && place + gone > Kyxb::kRows;
    Effects().playItemShowSpeEffect(cell, symbol, lands ? Kyxb_EffectMain::kLanding : Kyxb_EffectMain::kIdle);
}

void Kyxb_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Kyxb_MainUILayer::doCheckPopEffect)) return;
    Slot_BaseSound::StopEarlierEffectSound();
    Slot_CascadeMainUILayer::doCheckPopEffect(0);
}

}  // namespace SLOTCOMMON_NS
