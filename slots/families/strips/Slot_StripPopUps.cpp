#include "slots/families/strips/Slot_StripPopUps.h"

#include "slots/families/strips/Slot_StripMainUILayer.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kDimmerSeconds = 0.2f;

}  // namespace

Slot_PopUpStyle Slot_StripFreeGameEnter::StyleOn(const std::string& skeleton) {
    return {.dimmer = {.fadeIn = kDimmerSeconds},
            .layers = {{skeleton, "trigger_appear_down", "trigger_loop_down", "trigger_disappear_down"}},
            .leaving = {.seconds = 0}};
}

void Slot_StripFreeGameEnter::Report() {
    FadeDimmer(0, kDimmerSeconds);
    Screen<Slot_StripMainUILayer>()->CallBackCreateTranstion(Slot_StripMainUILayer::kFreeGame);
}

Slot_PopUpStyle Slot_StripFreeGameWin::StyleOn(const std::string& skeleton) {
    return {
        .layers = {{skeleton, "settlement_appear_down", "settlement_loop_down", "settlement_disappear_down"}},
        .leaving = {.seconds = 0, .inReplay = false}};
}

void Slot_StripFreeGameWin::Report() {
    if (ScreenState::Logic()->IsInReplayGame()) return m_pMainUILayer->ShowReplayEnd();
    FadeDimmer(0, kDimmerSeconds);
    Screen<Slot_StripMainUILayer>()->CallBackCreateTranstion(Slot_StripMainUILayer::kBaseGame);
}

}  // namespace SLOTCOMMON_NS
