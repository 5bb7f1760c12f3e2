#include "app/ShellHooks.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/LogicHooks.h"
#include "lobby/main/Neighbours.h"

namespace {

void ServeShell() {
    constexpr int kLoadingStep = 75;
    ShellHooks& shell = ShellHooks::Get();
    shell.lobbyLoading.erase(kLoadingStep);
    shell.lobbyLoading.emplace(kLoadingStep, [] { LobbyChat().LoadAndConnect(); });
    shell.pumpChat = [] { LobbyChat().ReadMsgUpdate(); };
    shell.renewChat = [] { LobbyChat().ConnectIfDown(); };
    shell.closeChat = [] { LobbyChat().CloseAllSocketConnect(false); };
    shell.tellChatOfGame = [](int place) { LobbyChat().SendToChatServerMyselfOnline(place); };
    shell.hearChat = [](IWorldChatCallBack* screen, bool hears) {
        hears ? LobbyChat().registerCallBack(screen) : LobbyChat().unregisterCallBack(screen);
    };
}

void ServeLogic() {
    LogicHooks& logic = LogicHooks::Get();
    logic.loggedIn = [] { LobbyChat().ClearChatData(); };
    logic.friendAdded = [](int userId) { LobbyChat().SendToChatServerUpdateFriend(userId); };
    logic.friendDeleted = [](int userId) {
        LobbyChat().SendToChatServerDeleteFriend(userId);
        LobbyChat().SyncFriendUserInfo();
    };
}

// Messages of friends are no news: there is no view in which the player could read them.
void ServeNeighbours() {
    Neighbours& others = Neighbours::Get();
    others.othersHaveNews = [] { return LobbyChat().HasUnreadPrivateMsg(); };
    others.quizStart = [] {
        const QuestionActState& quiz = LobbyChat().m_QuestionActState;
        return quiz.iActive >= 1 ? int{quiz.base.iStartTime} : 0;
    };
    others.vipChatIsOpen = [] { return LobbyChat().m_iVipChatOpen == 1; };
    others.vipChatLevel = [] { return LobbyChat().m_iVipChatNeedVip; };
    others.tellVips = [](int place, int64_t coins, int game) {
        LobbyChat().SendChatContentVipReqByGameId(place, coins, game, true);
    };
    others.tellChatOfFrame = [](int prop) { LobbyChat().SendToChatUpdateUserShowPropID(prop); };
}

}  // namespace

void RegisterLobbyChat() {
    ServeShell();
    ServeLogic();
    ServeNeighbours();
}
