#include "update/screens/LobbyLuaGameResourceLayer.h"

#include "app/GameScene.h"
#include "common/BaseText.h"
#include "framework/FormatText.h"
#include "framework/Windows.h"
#include "lobby/main/RunningLobby.h"
#include "update/screens/ScriptStart.h"
#include "update/screens/ScriptWindows.h"

void LobbyLuaGameResourceLayer::SetIntoLuaGameName(const std::string& name, int id) {
    m_strLuaGameName = name;
    m_iLuaGameID = id;
    SearchFoldersOfScripts();
}

void LobbyLuaGameResourceLayer::OpenWhatWasFetched() {
    if (!StartGame()) GiveUpEntry();
}

bool LobbyLuaGameResourceLayer::StartGame() {
    if (m_strLuaGameName.empty()) return false;
    if (m_bBuyuGame) return OpenFishView();
    if (m_bActMode) {
        ScriptHost::getInstance()->executeString(
            FormatText("g_app_info.open_collect_card_type = %d", m_iLuaGameID));
    } else if (m_iReplay != 0) {
        getEventDispatcher()->dispatchCustomEvent("LOBBY_CREATE_CGAME_REPLAY", &m_iGameID);
        return true;
    }
    return RunMainScript();
}

bool LobbyLuaGameResourceLayer::OpenFishView() {
    constexpr const char* kName = "LuaByBaseView";
    Node* scene = getScene();
    scene->removeChildByName(kName);
    Node* view = Windows::Open(windows::kFishView, {.text = m_strLuaGameName, .host = this});
    if (view) scene->addChild(view, 1000, kName);
    return view != nullptr;
}

// No pop-up covers the game, which may leave the lobby visible.
bool LobbyLuaGameResourceLayer::RunMainScript() {
    GameScene::setLuaValue("LuaMainPath", Value(GetResultDir()));
    ScriptStart start;
    const bool runs = start.Run(m_strLuaGameName);
    if (!runs) {
        start.Clear();
        start.ShowHidden();
        TellFailure(kLineGameError);
    } else if (VK_QvLobbyLayer* lobby = RunningLobby()) {
        lobby->StopPopups();
    }
    return runs;
}
