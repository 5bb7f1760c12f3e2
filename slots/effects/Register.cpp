/*
 * Ties five kinds of slot window to functions that build their effects. Registering creates no
 * effect; each function makes one from the screen and the request when it's called, and hands it
 * back to the caller.
 */
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/effects/FeaturePopUps.h"
#include "slots/effects/Flights.h"
#include "slots/effects/Slot_BaseAniMaxWin.h"
#include "slots/effects/Slot_BaseEffectBigWin.h"
#include "slots/effects/WindowParts.h"

using namespace SLOTCOMMON_NS;

void RegisterSlotsEffects() {
    using Screen = Slot_BaseMainUILayer;
    AddSlotEffect(SlotWindow::kFreeGameWin, [](Screen* screen, const WindowRequest& request) {
        constexpr float kCountSeconds = 8;
        return make<Slot_PlainFreeGameWin>(screen, request.kind, request.amount, kCountSeconds);
    });
    AddSlotEffect(SlotWindow::kBigWin, [](Screen* screen, const WindowRequest& request) {
        return make<Slot_BaseEffectBigWin>(screen, request.kind, request.amount)->AsUsual();
    });
    AddSlotEffect(SlotWindow::kMaxWin, [](Screen* screen, const WindowRequest& request) {
        // The game's id decides the layout. In this request `kind` carries the multiple and `text`
        // the name of the sound, as the constructor's parameters show.
        const int type = VK_LogicLayer::IfVerticalSlotGame(request.id) ? Slot_BaseAniMaxWin::kUpright
                                                                       : Slot_BaseAniMaxWin::kWide;
        return make<Slot_BaseAniMaxWin>(screen, type, request.amount, request.kind, request.text);
    });
    AddSlotEffect(SlotWindow::kFlyGold, [](Screen* screen, const WindowRequest& request) {
        auto* coins = make<Slot_BaseEffectFlyGoldNew>(screen);
        // Unlike the others, this effect takes the request in a separate init, which must come
        // before it's handed out.
        coins->init(request.id, {}, request.kind);
        return coins;
    });
    AddSlotEffect(SlotWindow::kFlyFlag,
                  [](Screen* screen, const WindowRequest&) { return make<Slot_BaseEffectFlyFlag>(screen); });
}
