#include "framework/Windows.h"
#include "lobby/main/hooks/ScriptHooks.h"
#include "script/hosts/LobbyLuaBGameResourceLayer.h"
#include "script/hosts/LuaBuyuGameView.h"
#include "script/hosts/LuaGameView.h"
#include "update/screens/ScriptWindows.h"

namespace {

Node* OpenFishView(const WindowRequest& request) {
    const auto* screen = dynamic_cast<GetResourceLayerBase*>(request.host);
    if (!screen) return nullptr;
    auto* view = make<LuaBuyuGameView>();
    view->SetLuaGameInfo(screen->GetResultDir(), request.text, 0);
    return view;
}

Node* OpenOnlineScriptGame(const WindowRequest& request) {
    auto* screen = make<LobbyLuaBGameResourceLayer>();
    screen->SetIntoLuaGameName(request.text);
    screen->SetIntoLuaGameID(request.id);
    return screen;
}

}  // namespace

void RegisterScriptHosts() {
    ScriptHooks::gameIsOpen = [] { return LuaGameView::GetInstance() || LuaBuyuGameView::GetInstance(); };
    Windows::Add(windows::kFishView, OpenFishView);
    Windows::Add(windows::kOnlineScriptGame, OpenOnlineScriptGame);
}
