#include "framework/Windows.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/hooks/ResourceHooks.h"
#include "update/screens/LobbyGameResourceLayer.h"
#include "update/screens/LobbyLuaGameResourceLayer.h"
#include "update/screens/ScriptWindows.h"

namespace {

constexpr const char* kScreenName = "ResourceScreen";

// Null if there is none for them.
ResourceScreen* MakeScreen(const GameResources& wanted, VK_QvLobbyLayer* lobby) {
    if (wanted.game || wanted.activity) {
        auto* screen = make<LobbyGameResourceLayer>();
        wanted.game ? screen->setGameInfo(*wanted.game, lobby) : screen->setActInfo(*wanted.activity, lobby);
        return screen;
    }
    if (wanted.frame == GameResources::kOnlineView) {
        return dynamic_cast<ResourceScreen*>(Windows::Open(
            windows::kOnlineScriptGame, {.id = wanted.gameId, .text = wanted.view, .host = lobby}));
    }
    auto* screen = make<LobbyLuaGameResourceLayer>();
    screen->SetIntoLuaGameName(wanted.view, wanted.viewId);
    screen->m_bBuyuGame = wanted.frame == GameResources::kFishView;
    screen->m_bActMode = wanted.startsItself;
    return screen;
}

// Activities lie on the scene, since they also open over a running game.
bool FetchAndOpen(const GameResources& wanted) {
    VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer();
    const bool isActivity = wanted.activity || wanted.startsItself;
    Node* parent = lobby;
    if (isActivity) parent = Director::getInstance()->getRunningScene();
    if (!parent) return false;
    ResourceScreen* screen = MakeScreen(wanted, lobby);
    if (!screen) {
        VK_QvLobbyLayer::ForgetEntry();
        return false;
    }
    // A second tap would have two screens write the same files, and open the game twice.
    const std::string name = kScreenName + wanted.module + "/" + wanted.view;
    parent->removeChildByName(name);
    parent->addChild(screen, wanted.startsItself ? 1000 : 100, name);
    screen->m_bEntersGame = !isActivity;
    screen->setGetingInfo(VK_LogicLayer::m_LobbyInfo.szResourceURL, wanted.module, false, wanted.version,
                          wanted.commonModule, wanted.gameId, wanted.replays);
    screen->BeginGetting();
    return true;
}

}  // namespace

void RegisterUpdateScreens() { ResourceHooks::open = FetchAndOpen; }
