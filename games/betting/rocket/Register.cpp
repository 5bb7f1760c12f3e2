/*
 * Ties the rocket game's window name to a factory; each call makes a new view for the host.
 */
#include "framework/Windows.h"
#include "games/betting/rocket/Rocket_GameView.h"

void RegisterGamesBettingRocket() {
    using namespace ns_brrocket;
    Windows::Add(FormatText(kBettingViewWindow, kRocketGame), [](const WindowRequest& request) {
        return make<Rocket_GameView>(dynamic_cast<B_MoreGameInterface*>(request.host));
    });
}
