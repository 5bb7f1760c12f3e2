#include "slots/themes/ace2/Ace2_Style.h"

#include "slots/themes/ace2/Ace2_GameLogic.h"

namespace SLOTCOMMON_NS {

const Ace_Style& Ace2Style() {
    static const Ace_Style kStyle{
        .baseInfo = Ace2_GameLogic::m_baseInfo,
        .result = Ace2_GameLogic::m_gameInfo.result,
        .lastResult = Ace2_GameLogic::m_LastGameInfo.result,
        .name = "ace2",
        .word = "VuruzAdu2",
        .maxWinSound = "vk_maxwin2",
        .entryFont = "VK_slot_SA2_tc_mf_numt.fnt",
        .steps = {{1, 2, -190}, {2, 4, -108}, {3, 6, -27}, {5, 10, 60}, {10, 20, 175}},
        .clipBelow = 120,
        .zoomsIn = true,
        .reelsAppear = 0.7f,
        .barsAppear = 0.2f,
        .warningLock = 2,
        .afterStop = 0,
        .afterSmallWin = 0.5f,
        .multipleLandsAt = -529.38f,
        .entryLeaves = 4.9f,
        .strip = {.pictures = "VK_slot_VuruzAdu2_vk_game_pmdbg_",
                  .tips = {{150, 75, 2}, {178, 178, 2}, {300, 290, 2.7f}, {90, 130, 1.5f}, {270, 160, 2.7f}},
                  .tipRest = 1.2f,
                  .spinBringsNextTip = false},
        .resultSkins = {"EN", "BA"},
        .rulePages = 5,
        .ruleArrows = 260};
    return kStyle;
}

}  // namespace SLOTCOMMON_NS
