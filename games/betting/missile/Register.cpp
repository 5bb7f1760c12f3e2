/*
 * Registers a factory for the missile game's betting view; a host without B_MoreGameInterface
 * reaches it as null.
 */
#include "framework/Windows.h"
#include "games/betting/missile/Missile_GameView.h"

void RegisterGamesBettingMissile() {
    using namespace ns_brmissile;
    Windows::Add(FormatText(kBettingViewWindow, kMissileGame), [](const WindowRequest& request) {
        return make<Missile_GameView>(dynamic_cast<B_MoreGameInterface*>(request.host));
    });
}
