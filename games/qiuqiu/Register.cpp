#include "framework/Windows.h"
#include "games/qiuqiu/QiuQiu_GameView.h"

void RegisterGamesQiuqiu() {
    Windows::Add("game12", [](const WindowRequest&) { return make<ns_qiuqiu_qv_game::QiuQiu_GameView>(); });
}
