#include "app/StartUpSteps.h"
#include "app/hooks/ChatHooks.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/main/hooks/VipChatHooks.h"

namespace {

void ServeShell() {
    constexpr int kLoadingStep = 75;
    StartUpSteps::lobbyLoading.erase(kLoadingStep);
    StartUpSteps::lobbyLoading.emplace(kLoadingStep, [] { LobbyChat().LoadAndConnect(); });
    ChatHooks::pump = [] { LobbyChat().ReadMsgUpdate(); };
    ChatHooks::renew = [] { LobbyChat().ConnectIfDown(); };
    ChatHooks::close = [] { LobbyChat().CloseAllSocketConnect(false); };
    ChatHooks::tellPlace = [](int place) { LobbyChat().SendToChatServerMyselfOnline(place); };
    ChatHooks::hear = [](IWorldChatCallBack* screen, bool hears) {
        hears ? LobbyChat().registerCallBack(screen) : LobbyChat().unregisterCallBack(screen);
    };
}

void ServeLogic() {
    ChatHooks::loggedIn = [] { LobbyChat().ClearChatData(); };
    ChatHooks::friendsCame = [] { LobbyChat().HearOfFriends(); };
    ChatHooks::friendAdded = [](int userId) { LobbyChat().SendToChatServerUpdateFriend(userId); };
    ChatHooks::friendDeleted = [](int userId) {
        LobbyChat().SendToChatServerDeleteFriend(userId);
        LobbyChat().ForgetFormerFriends();
    };
    ChatHooks::frameChanged = [](int propId) { LobbyChat().SendToChatUpdateUserShowPropID(propId); };
}

void ServeLobby() {
    VipChatHooks::neededLevel = [] { return LobbyChat().m_iVipChatNeedVip; };
    VipChatHooks::tellOfWin = [](int place, int64_t coins, int game) {
        LobbyChat().SendChatContentVipReqByGameId(place, coins, game, true);
    };
}

}  // namespace

void RegisterLobbyChat() {
    ServeShell();
    ServeLogic();
    ServeLobby();
}
