#include "script/hosts/LobbyLuaBGameResourceLayer.h"

#include "script/hosts/LuaGameView.h"

void LobbyLuaBGameResourceLayer::SetIntoLuaGameName(const std::string& name) {
    m_strLuaGameName = name;
    SearchFoldersOfScripts();
}

void LobbyLuaBGameResourceLayer::OpenWhatWasFetched() {
    constexpr const char* kViewName = "SingleLuaBGameView";
    setVisible(false);
    if (m_strLuaGameName.empty()) return GiveUpEntry();
    Node* scene = getScene();
    scene->removeChildByName(kViewName);
    auto* view = make<LuaGameView>();
    view->SetLuaGameInfo(GetResultDir(), m_strLuaGameName, m_iLuaGameID);
    scene->addChild(view, 1000, kViewName);
}
