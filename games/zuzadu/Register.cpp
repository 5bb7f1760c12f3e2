/*
 * Registers the same game view under two window names, "game10" and "game11".
 */
#include "framework/Windows.h"
#include "games/zuzadu/ZuZaduJL_GameView.h"

void RegisterGamesZuzadu() {
    for (const char* game : {"game10", "game11"})
        Windows::Add(game,
                     [](const WindowRequest&) { return make<ns_zuzadujl_qv_game::ZuZaduJL_GameView>(); });
}
