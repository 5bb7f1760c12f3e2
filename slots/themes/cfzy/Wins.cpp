// The wins of Cfzy's lines.
#include <algorithm>

#include "framework/SoundManage.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/cfzy/Cfzy_BottomUILayer.h"
#include "slots/themes/cfzy/Cfzy_EffectMain.h"
#include "slots/themes/cfzy/Cfzy_FrameUILayer.h"
#include "slots/themes/cfzy/Cfzy_MainUILayer.h"
#include "slots/themes/cfzy/Cfzy_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;
using namespace ScreenState;

// --- the lines

// What a grid full of bonus symbols has won is its bonus game's to pay.
void Cfzy_MainUILayer::doShowAllLineEffect(float) {
    Effects().RemoveWinFrames();
    if (Cfzy_GameLogic::m_gameInfo.llWinMoney < 1 || m_bAllBonus)
        return RunStep(&Slot_BaseMainUILayer::doCheckPopEffect, JudgeGameSpeeding() ? 0.5f : 0);

    if (Rule().getPrizeLines().size() >= 2) ShowWinningCells(Rule().getPrizeLines().back());
    if (IsWildWin()) Slot_BaseSound::PlayEffectSound("EOF_Wild");
    scheduleOnce(&Cfzy_MainUILayer::ShowBigWin, IsWildWin() ? 2 : 0);
}

void Cfzy_MainUILayer::ShowWinningCells(const std::vector<int>& marks) {
    doRemoveItemEffect(0);
    for (int cell = 0; cell < std::min<int>(kCells, marks.size()); ++cell) {
        const int shown = m_pRollerLayer->IsBig(cell) ? kBlockCell : cell;
        if (marks[cell] > 0) Effects().ShowWinningCell(shown, Rule().getItemId(shown));
    }
}

bool Cfzy_MainUILayer::IsWildWin() {
    if (Rule().getPrizeLines().empty()) return false;
    const std::vector<int>& marks = Rule().getPrizeLines().back();
    for (int cell = 0; cell < std::ssize(marks); ++cell)
        if (marks[cell] > 0 && Rule().getItemId(cell) == kWildSymbol) return true;
    return false;
}

// With the block every line has four symbols or five. The longer ones come first.
std::vector<std::vector<int>> Cfzy_MainUILayer::ChangePrizeLineOrder(
    const std::vector<std::vector<int>>& lines) {
    std::vector<std::vector<int>> ordered;
    for (const int length : {kColumns, kColumns - 1})
        for (const std::vector<int>& line : lines)
            if (std::ranges::count(line, 1) == length) ordered.push_back(line);
    return ordered;
}

void Cfzy_MainUILayer::doShowOneLineEffect(float) {
    Effects().RemoveWinFrames();
    const bool hasBlock = HasBlock(ShownBoard());
    const auto lines = hasBlock ? ChangePrizeLineOrder(Rule().getPrizeLines()) : Rule().getPrizeLines();
    if (lines.size() < 2) return;
    const size_t shown = m_iLineIndex % (lines.size() - 1);
    m_iLineIndex = static_cast<int>(shown) + 1;
    ShowWinningCells(lines[shown]);
}

// Several lines stay together for a while before they take turns.
void Cfzy_MainUILayer::StartLineCycle() {
    const size_t lists = Rule().getPrizeLines().size();
    m_iLineIndex = 0;
    if (lists > 2) schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, 2);
    if (lists == 2) scheduleOnce(&Slot_BaseMainUILayer::doShowOneLineEffect, 0);
}

// --- their coins

// For wins of any size.
void Cfzy_MainUILayer::ShowBigWin(float) {
    constexpr int kCyclesFrom = 4, kStoppableFrom = 5;  // prices of a spin
    const int multiple = ShownMultiple();
    const bool isBig = BigWinLevel() > 0;
    const float seconds = PlayWinEffectSound(multiple);

    if (isBig) Effects().playBigWinEffect(seconds);
    m_bKeepLineEffect = isBig && !IsFreeSpin() && Base().iFreeLeft < 1 && RespinsLeft() < 1;
    if (isBig || multiple >= kCyclesFrom) {
        StartLineCycle();
        if (!m_bKeepLineEffect) scheduleOnce(&Cfzy_MainUILayer::StopOneLineEffect, seconds);
    }
    if (isBig || multiple >= kStoppableFrom) scheduleOnce(&Cfzy_MainUILayer::ShowStopBigWinBtn, 4);
    m_bKeepLineEffect |= Local().m_iAutoSpinNum > 0;
    EndWinIn(seconds + 1, seconds);

    PayWin(seconds);
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    if (PaysAtOnce()) Frame().SetMessageTips(Cfzy_FrameUILayer::kWinTip, ShownWin(), seconds);
}

float Cfzy_MainUILayer::PlayWinEffectSound(int multiple) {
    struct Tune {
        int from;
        float seconds;
        std::vector<const char*> sounds;
    };
    const int32_t* big = Base().iBigWinMultiple;
    const Tune tunes[] = {{big[2], 15, {"EOF_win_15s"}},
                          {big[1], 14, {"EOF_win_14s"}},
                          {big[0], 12, {"EOF_win_12s"}},
                          {9, 9, {"EOF_win_9s"}},
                          {7, 7, {"EOF_win_7s"}},
                          {6, 6, {"EOF_win_6s"}},
                          {5, 5, {"EOF_win_5s"}},
                          {4, 4, {"EOF_win_4s", "EOF_win_4s_1"}},
                          {2, 2, {"EOF_win_2s", "EOF_win_2s_1", "EOF_win_2s_2"}},
                          {1, 1, {"EOF_win_1s"}},
                          {INT32_MIN, 0.5f, {"EOF_win_0s"}}};
    const Tune* tune = std::ranges::find_if(tunes, [&](const Tune& it) { return multiple >= it.from; });
    Slot_BaseSound::PlayEffectSound(
        tune->sounds[Random::between(0, static_cast<int>(tune->sounds.size()) - 1)]);

    if (tune == tunes) {  // the longest one plays without music
        SoundManage& player = *SoundManage::shareSoundManage();
        if (!m_volumes) m_volumes = player.GetAllAttribute();
        player.SetVolumeInfo(0, 0.5f);
    }
    return tune->seconds;
}

void Cfzy_MainUILayer::ShowStopBigWinBtn(float) {
    m_pBottomUILayer->setSpinStopStatus(Cfzy_BottomUILayer::kCanStopWin);
}

void Cfzy_MainUILayer::doStopBigWin() {
    Slot_BaseSound::StopAllEffectSound();
    m_pBottomUILayer->setWinNum(ShownTotalWin(), 0);
    Frame().ForgetWinTip();
    if (PaysAtOnce() && Local().m_iAutoSpinNum == 0)
        Frame().SetMessageTips(Cfzy_FrameUILayer::kWinTip, ShownWin());
    EndWinIn(0, 0);

    Effects().RemoveBigWin();
    if (IsFreeSpin()) StopOneLineEffect(0);
    const bool isLastStep = Base().iFreeLeft < 1 && RespinsLeft() < 1;
    if (isLastStep) {  // the lines go on taking turns
        m_bKeepLineEffect = true;
        unschedule(&Cfzy_MainUILayer::StopOneLineEffect);
    }
    if (IsFreeSpin() || !isLastStep) doRemoveItemEffect(0);
}

void Cfzy_MainUILayer::EndWinIn(float seconds, float bagSeconds) {
    if (ShownWin() > Cfzy_GameLogic::m_gameInfo.llWinMoney)
        return scheduleOnce(&Cfzy_MainUILayer::CreateJbdjAni, bagSeconds);
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, seconds);
}

// The bag's box ends with doShowBigWinEffect.
void Cfzy_MainUILayer::CreateJbdjAni(float) {
    m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
    CreateJbdjCxAni(Cfzy_GameLogic::m_gameInfo.llWinMoney);
    if (!m_pJbdjCxAni) doShowBigWinEffect(0);
}

void Cfzy_MainUILayer::doShowBigWinEffect(float) {
    if (const int level = BigWinLevel(); level > 0)
        SlotWinHistory::add(Player().m_iGameID, level, Cfzy_GameLogic::m_gameInfo.llWinMoney, 0);
    if (const auto volumes = std::exchange(m_volumes, {}))
        SoundManage::shareSoundManage()->SetVolumeInfo(volumes->fMusicVol, volumes->fSoundVol);
    if (JudgeGameSpeeding()) Slot_BaseSound::StopAllEffectSound();
    Slot_BaseSound::ResumeBackGroundMusic();
    doCheckPopEffect(0);
}

}  // namespace SLOTCOMMON_NS
