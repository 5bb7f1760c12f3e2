#include "slots/themes/ynhs/Ynhs_PosConf.h"

#include "slots/framework/shared/Slot_PosConf.h"

namespace SLOTCOMMON_NS {

void Ynhs_PosConf::ResetPositionInfo() {
    constexpr float kMiddle = Slot_PosConf::g_iWindowWidth / 2.0f;
    const float height = Director::getInstance()->getWinSize().height;
    const float extra = height - Slot_PosConf::g_iWindowHeight, ofTop = extra * 5 / 6;

    g_ptFrameKuangPos = {kMiddle, height / 2 - 780};
    g_ptRollerPos = {kMiddle, height / 2 - 236};
    g_ptJPUIPos = {kMiddle, extra * 0.61f + 1102};
    g_ptJPGrandUIPos = {0, extra / 280 * 16};
    g_ptJPMajorUIPos = {0, extra / 280 * 10};

    Slot_PosConf::g_ptBottomUIPos = {kMiddle, 0};
    Slot_PosConf::g_ptActCoinAniPos = g_ptRollerPos;
    Slot_PosConf::g_ptFlyGoldPos = {-219, extra / 3 + 550};
    Slot_PosConf::g_ptBullPos = {895, ofTop + 1132};
    Slot_PosConf::g_ptTopUIPos = {kMiddle, ofTop + 1275};
    Slot_PosConf::g_ptActIconPos = {50, ofTop + 1242};
}

Vec2 Ynhs_PosConf::WindowMiddle() {
    const Size window = Director::getInstance()->getWinSize();
    return Vec2(window.width, window.height) / 2 - g_ptRollerPos;
}

}  // namespace SLOTCOMMON_NS
