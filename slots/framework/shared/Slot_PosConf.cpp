#include "slots/framework/shared/Slot_PosConf.h"

namespace SLOTCOMMON_NS {

namespace {

// Each place with the value that it had at the first call.
const std::vector<std::pair<Vec2*, Vec2>>& FirstPlaces() {
    using Conf = Slot_PosConf;
    static const auto first = [] {
        std::vector<std::pair<Vec2*, Vec2>> places;
        for (Vec2* place :
             {&Conf::g_ptBullPos, &Conf::g_ptTopUIPos, &Conf::g_ptBottomUIPos, &Conf::g_ptFlyGoldPos,
              &Conf::g_ptActIconPos, &Conf::g_ptRollerPos, &Conf::g_ptEffectPos, &Conf::g_ptGameZCEnterPos,
              &Conf::g_ptFLSLayerPos, &Conf::g_ptFrameJPPos, &Conf::g_ptFrameKuangPos, &Conf::g_ptJPUIPos,
              &Conf::g_ptActCoinAniPos})
            places.emplace_back(place, *place);
        return places;
    }();
    return first;
}

}  // namespace

void Slot_PosConf::RestorePositionInfo() {
    for (const auto& [place, first] : FirstPlaces()) *place = first;
}

void Slot_PosConf::ResetPositionInfo() {
    FirstPlaces();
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
