#include "framework/Windows.h"
#include "games/holdem/BTHem_GameView.h"

void RegisterGamesHoldem() {
    Windows::Add("game13",
                 [](const WindowRequest&) { return make<ns_bouns_them_qv_game::BTHem_GameView>(); });
}
