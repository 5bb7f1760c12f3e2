#include "slots/families/aboard/AllAboardPopUps.h"

#include "slots/families/aboard/AllAboardMainUILayer.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

Slot_PopUpStyle AsAllAboardWin(Slot_PopUpStyle style, const std::string& tick, float maxWidth) {
    style.amount.slot = "sum";
    style.amount.scale = 0.8f;
    style.amount.maxWidth = maxWidth;
    style.amount.margin = 5;
    style.button.whileCounting = Slot_PopUpStyle::Button::kSkips;
    style.counting = {.tick = tick, .endStopsSounds = true, .touchAfter = 1.5f};
    style.stay = 2;
    return style;
}

Slot_PopUpStyle AllAboardJackpot(std::vector<Slot_PopUpStyle::Layer> layers, uint8_t dimmer) {
    return {.dimmer = {.opacity = dimmer, .fadeIn = 0.3f},
            .layers = std::move(layers),
            .amount = {.font = "base_game_youwin_n1.fnt",
                       .slot = "sum",
                       .scale = 0.55f,
                       .maxWidth = 550,
                       .margin = 2,
                       .kerning = 3,
                       .fadeIn = 0.5f},
            .counting = {.endStopsSounds = true, .hint = true, .skipStopsMusic = true, .touchCollects = true},
            .stay = 0.5f,
            .leaving = {.seconds = 0}};
}

void AllAboardEnterPopUp::OnChange() {
    if (m_pMainUILayer) Screen<AllAboardMainUILayer>()->ShowBoard();
}

void AllAboardEnterPopUp::Report() { Screen<AllAboardMainUILayer>()->CallBackEnterAllAboard(); }

void AllAboardWinPopUp::scheduleAutoGet(float) {
    const bool endsReplay = ScreenState::Logic()->IsInReplayGame() && ScreenState::Base().iFreeTotal < 1;
    if (!endsReplay) return Slot_BaseEffectFreeGameWin::scheduleAutoGet(0);
    KeepOpen();
    if (m_pMainUILayer) m_pMainUILayer->ShowReplayEnd();
}

void AllAboardWinPopUp::OnChange() {
    if (m_pMainUILayer) Screen<AllAboardMainUILayer>()->LeaveBoard();
}

void AllAboardWinPopUp::Report() { Screen<AllAboardMainUILayer>()->CallBackGetAllAboardMoney(); }

}  // namespace SLOTCOMMON_NS
