#include "slots/themes/ace/Ace_Style.h"

#include <algorithm>

#include "app/GameSceneBase.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ace/Ace_GameLogic.h"

namespace SLOTCOMMON_NS {

void Ace_Style::Play(const std::string& sound, float delay) const {
    Slot_BaseSound::PlayEffectSound(File(sound), delay);
}

int Ace_Style::IndexOfStep(int step) const { return std::clamp(step, 0, static_cast<int>(steps.size()) - 1); }

int Ace_Style::Multiple(int step, bool isFree) const {
    const Step& found = steps[IndexOfStep(step)];
    return isFree ? found.free : found.paid;
}

bool Ace::IsTallWindow() { return GameSceneBase::m_ptBOffset.y > 0; }

int64_t Ace::Difference(int64_t more, int64_t less) {
    return more > less ? std::max<int64_t>(more, 0) - std::max<int64_t>(less, 0) : 0;
}

const Ace_Style& AceStyle() {
    static const Ace_Style kStyle{
        .baseInfo = Ace_GameLogic::m_baseInfo,
        .result = Ace_GameLogic::m_gameInfo.result,
        .lastResult = Ace_GameLogic::m_LastGameInfo.result,
        .name = "ace",
        .word = "VuruzAdu",
        .maxWinSound = "maxwinpeople",
        .entryFont = "VK_slot_VuruzAdu_cs_num.fnt",
        .steps = {{1, 2, -166.5f}, {2, 4, -55.5f}, {3, 6, 55.5f}, {5, 10, 166.5f}},
        .clipBelow = 100,
        .zoomsIn = false,
        .reelsAppear = 1,
        .barsAppear = 0.5f,
        .warningLock = 3,
        .afterStop = 0.2f,
        .afterSmallWin = 0,
        .multipleLandsAt = -516.38f,
        .entryLeaves = 4.4f,
        .strip = {.pictures = "XK_slot_VuruzAdu_vk_game_pmdbg_",
                  .tips = {{155, 75, 2}, {178, 78, 2}, {230, 185, 2}, {260, 235, 2}},
                  .tipRest = 0.7f,
                  .spinBringsNextTip = true},
        .resultSkins = {"EN"},
        .rulePages = 4,
        .ruleArrows = 230};
    return kStyle;
}

}  // namespace SLOTCOMMON_NS
