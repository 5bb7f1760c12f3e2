// What small games in script ask of the lobby: shares, advertisements, and functions that hear of them.
#include <lua.hpp>

#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/WebLinks.h"
#include "platform/OsApiBase.h"
#include "platform/ShareTarget.h"

void VK_QvLobbyLayer::ShareFromLuaGame(const std::string& url, int type, int way) {
    struct Way {
        ShareTarget target;
        const char* title;
        bool hasContent;
    };
    constexpr Way kWays[] = {{kTargetSocial, "fb_share", true}, {kTargetSocial, "fb_share", false},
                             {kTargetOtherApp, "share", true},  {kTargetOtherApp, "", false},
                             {kTargetLine, "share", true},      {kTargetLine, "", false}};
    if (way < 0 || way >= static_cast<int>(std::size(kWays))) return;
    const int agent = VK_LogicLayer::m_LobbyInfo.iAgentID;
    const std::string content = FormatText("%d_%d_%d", VK_LogicLayer::m_UserInfo.iUserID, agent, kSmallGame);
    const std::string link = ShareLink(VK_LogicLayer::m_LobbyInfo.strShareUrl, type) + url;
    const auto& [target, title, hasContent] = kWays[way];
    OsApiBase& platform = *OsApiBase::shareOsApi();
    platform.SetGameShareDeleget(this);  // a table that was left may have taken that away
    if (hasContent)
        platform.gameShareOneLinkWithContent(target, title, {}, link, content, agent);
    else
        platform.GameShare(target, {}, title, {}, link);
    m_iShareKind = type;
}

void VK_QvLobbyLayer::LookAdFromLuaGame(Node* over) {
    if (Node* ad = over ? Windows::Open(windows::kScriptAd, {.host = this}) : nullptr)
        over->addChild(ad, 1000);
}

void VK_QvLobbyLayer::RegisterLuaHandler(int kind, int handler) {
    m_mapScriptHandlers[kind] = handler == 0 ? nullptr : ScriptHandlerEntry::create(handler);
}

void VK_QvLobbyLayer::UnregisterLuaHandler(int kind) { m_mapScriptHandlers.erase(kind); }

int VK_QvLobbyLayer::GetScriptHandler(int kind) const {
    const auto found = m_mapScriptHandlers.find(kind);
    return found == m_mapScriptHandlers.end() || !found->second ? 0 : found->second->getHandler();
}

void VK_QvLobbyLayer::SmallLuaGameLookAdSuccess(int kind) {
    const int handler = GetScriptHandler(kind);
    if (handler == 0) return;
    ScriptHost::getInstance()->callHandler(handler, [kind](lua_State* lua) {
        lua_pushinteger(lua, kind);
        return 1;
    });
}
