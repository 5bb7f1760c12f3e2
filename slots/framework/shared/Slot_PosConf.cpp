#include "slots/framework/shared/Slot_PosConf.h"

namespace SLOTCOMMON_NS {

void Slot_PosConf::ResetPositionInfo() {
    const Size window = Director::getInstance()->getWinSize();
    const float extra = window.height - g_iWindowHeight;
    constexpr float kMiddle = g_iWindowWidth / 2.0f;

    g_ptBullPos = {570, window.height - 200};
    g_ptTopUIPos = {kMiddle, extra * 5 / 6 + 1275};
    g_ptBottomUIPos = {kMiddle, 120};
    g_ptFlyGoldPos = {-219, extra / 3 + 550};
    g_ptActIconPos = {50, extra * 5 / 6 + 1242};
    g_ptRollerPos = {kMiddle, extra / 280 * 90 + 390};
    g_ptEffectPos = {kMiddle, extra / 280 * 90 + 414};
    g_ptGameZCEnterPos = {kMiddle, extra / 280 * 90 + 715};
    g_ptFLSLayerPos = {kMiddle, extra / 280 * 100 + 535};
    g_ptFrameJPPos = {kMiddle, extra * 4 / 6 + 940};
    g_ptFrameKuangPos = {kMiddle, 486};
    g_ptJPUIPos = {kMiddle, 687};
    g_ptActCoinAniPos = {window.width / 2, window.height / 2};
}

}  // namespace SLOTCOMMON_NS
