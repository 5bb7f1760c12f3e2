// The connection to the chat's server, and all that has been said over it.
#pragma once

#include <array>
#include <atomic>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "app/net/GameConnection.h"
#include "framework/PZThread.h"
#include "framework/WorkUnderWay.h"
#include "framework/net/TcpClientSock.h"
#include "lobby/chat/ChatObservers.h"
#include "lobby/chat/ChatRecords.h"
#include "lobby/chat/QuizRecords.h"
#include "lobby/logic/records/Friends.h"

// The event that answers SendToChatServerPlayerOnlineInfo; its data is a PlayerOnlineNotice.
inline constexpr char kEventPlayerOnline[] = "Player_OnlineNotice";
struct PlayerOnlineNotice {
    int32_t iUserID;
    int32_t iOnline;  // above 0
};

// There is one, from first use to the end; the scene pumps it. Screens read its lists and hear of changes as
// observers. It draws nothing. A lost connection is made anew within 20 seconds. Its thread only connects:
// all else is for the main thread. What is sent without a connection is dropped.
//
// Each group has a source file of its own.
class Lobby_ChatManage : public INetLogic, private PZThread, public ChatSettings {
public:
    static constexpr int kInLobby = 999;  // a place; others are games, and 0 is offline

    // --- Lobby_ChatManage.cpp: its life, and its observers
    static Lobby_ChatManage* shared();
    ~Lobby_ChatManage() override;
    // A player has logged in. If he is the one of before, the end of each conversation stays.
    void ClearChatData();
    // While the lobby loads: reads the player's files, and connects.
    void LoadAndConnect();

    // Whether players get to see these channels.
    static bool HasWorldChannel();
    bool HasVipChannel() const;

    // The three channels. An observer first hears the last `replay` messages, with CallBackWorldChatEnd
    // before the newest. Those of the world also hear of the player's settings and of friends' places.
    void registerCallBack(IWorldChatCallBack* observer, int replay = 0) {
        Follow(kChatWorld, observer, replay);
    }
    void registerVipCallBack(IWorldChatCallBack* observer, int replay = 0) {
        Follow(kChatVip, observer, replay);
    }
    void registerUnionCallBack(IWorldChatCallBack* observer, int replay = 0) {
        Follow(kChatUnion, observer, replay);
    }
    void unregisterCallBack(IWorldChatCallBack* observer) { m_vcWorldCallBack.Remove(observer); }
    void unregisterVipCallBack(IWorldChatCallBack* observer) { m_vcVipCallBack.Remove(observer); }
    void unregisterUnionCallBack(IWorldChatCallBack* observer) { m_vcUnionCallBack.Remove(observer); }
    // Messages for the player alone, and notices.
    void registerPrivateCallBack(IWorldChatCallBack* observer) { m_vcPrivateCallBack.Add(observer); }
    void unregisterPrivateCallBack(IWorldChatCallBack* observer) { m_vcPrivateCallBack.Remove(observer); }
    void registerQuestionActCallBack(IWorldChatCallBack* observer) { m_vcQuestionActCallBack.Add(observer); }
    void unregisterQuestionActCallBack(IWorldChatCallBack* observer) {
        m_vcQuestionActCallBack.Remove(observer);
    }
    // Leaves all five of the above.
    void unregisterFromTalk(IWorldChatCallBack* observer);
    // These two outlast a login. The second has wins in slot games and in activities.
    void registerSendPropBullCallBack(IWorldChatCallBack* observer) {
        m_vcSendPropBullCallBack.Add(observer);
    }
    void unregisterSendPropBullCallBack(IWorldChatCallBack* observer) {
        m_vcSendPropBullCallBack.Remove(observer);
    }
    void registerSlotsBullCallBack(IWorldChatCallBack* observer) { m_vcSlotsBullCallBack.Add(observer); }
    void unregisterSlotsBullCallBack(IWorldChatCallBack* observer) { m_vcSlotsBullCallBack.Remove(observer); }

    // Oldest first. A list that is full begins anew.
    std::vector<CM_ChatMsgInfo> m_vcWorldMsg, m_vcVipMsg, m_vcUnionMsg;

    // --- Connection.cpp
    // Whether there is a server for the chat.
    bool GetEnterServerInfo();
    // Ends the connection and makes a new one: on the thread, or else blocking. While the thread is at it,
    // that one counts.
    void IniMainSocketAuthen(bool async);
    // On the thread, unless there is a connection.
    void ConnectIfDown();
    bool IsMainSocketConnect() const { return !m_bAsyncMainSocketAuthen && m_MainSocket.IsSocketConnectOK(); }
    // Also one that the thread is still making.
    void CloseAllSocketConnect(bool report);
    // Every frame.
    void ReadMsgUpdate();
    // Fills in the head. See TcpClientSock::SendMsg; 0 without a connection.
    int SendMsgToMainSocket(uint16_t type, Bytes message);
    bool CallbackTCPReadData(int sockId, Bytes message) override;

    // --- Receiving.cpp
    void HandleMainSocketNetMsg(Bytes message);
    void HandleActRewardBull(const CM_ActRewarBullInfo& bulletin);
    // The likes with which a big win arrives.
    static int GetOriginalZanNum() { return 50; }

    // --- Sending.cpp. The player sees his own texts at once; one too long for a message does nothing.
    void SendChatContentMassReq(std::string_view text);
    void SendChatContentVipReq(std::string_view text);
    // The text of a UnionText.
    void SendChatContentUnionReq(std::string_view text);
    void SendChatContentPrivateReq(int userId, std::string_view text);
    void SendChatContentToFriendReq(int userId, std::string_view text);
    // Tells the VIPs of a win if it's big enough for that game. `value` chooses the wording; without `force`
    // players of user type 1 tell nothing.
    void SendChatContentVipReqByGameId(int gameId, int64_t amount, int value, bool force);
    // The server answers with the player's settings.
    void SendRefreshUserInfo(int reason);
    // A new friend, or with 0 all of them.
    void SendToChatServerUpdateFriend(int userId);
    // The lobby's list of friends has come. The server gets it, unless it has had one on this connection.
    void HearOfFriends();
    void SendToChatServerDeleteFriend(int userId);
    // Where the player is. Without `force` the same place is told every five minutes at most.
    void SendToChatServerMyselfOnline(int place, int value = 0, bool force = false);
    // Answered by kEventPlayerOnline.
    void SendToChatServerPlayerOnlineInfo(int userId);
    void SendToChatUpdateUserShowPropID(int propId);
    void SendToChatServerQuestionActReq(int questionNo, int answer);

    // --- Partners.cpp: private talks, and those with friends
    // With that partner; 0 is the sender. The player's own message needs a partner who is there.
    void AddPrivateMsgInfo(const CM_ChatMsgInfo& message, int partnerId = 0);
    // `wasLeft`: it has waited for the player, so its sender needn't be online.
    void AddFriendChatMsgInfo(const CM_ChatMsgInfo& message, int partnerId = 0, bool wasLeft = false);
    void UpdateFriendOnline(int userId, int place, int time, int value);
    // Makes the friends of the lobby partners. Others stay: its list may not have come yet.
    void SyncFriendUserInfo();
    // The same when that list is there, or a friend has gone from it: the talks with others go.
    void ForgetFormerFriends();
    bool HasUnreadPrivateMsg() const;
    // Null if he is no friend.
    static const CLGameFriendInfo* GetGameFriendInfo(int userId);
    static ChatPerson PersonOf(const CLGameFriendInfo& info);
    static bool JudgeGameFriend(int userId) { return GetGameFriendInfo(userId) != nullptr; }
    static bool JudgeFriendBlack(int userId);
    // Whether the first goes before the second: the later message; of friends, those who are online.
    static bool SortChatUserInfo(const CM_ChatUserInfo& first, const CM_ChatUserInfo& second);
    static bool SortFriendChatUserInfo(const CM_ChatUserInfo& first, const CM_ChatUserInfo& second);

    std::vector<CM_ChatUserInfo> m_vcPrivateUser, m_vcFriendChatUser;

    // --- Stores.cpp: each player's partners and blacklist in files; forbidden words
    void ReadAllPrivateUserInfo(int ownId);
    // Remembers the sender. False for the player himself, and if the file can't be written.
    bool WritePrivateUserInfo(int ownId, const CM_ChatMsgInfo& message);
    bool DeletePrivateUserInfo(int ownId, int userId);
    void ReadAllBlacklistUserInfo(int ownId);
    // True if he wasn't blocked before.
    bool AddBlacklistUserInfo(int ownId, const CM_BlacklistUserInfo& user);
    bool DeleteBlacklistUserInfo(int ownId, int userId);
    // False for whoever is on one of the two blacklists: nothing comes from him, and nothing goes to him.
    bool JudgeReceiveChatContentNotice(int userId) const;
    // The one blocked later goes first.
    static bool SortBlacklistUserInfo(const CM_BlacklistUserInfo& first, const CM_BlacklistUserInfo& second);
    // Blocked friends are the web server's business, and have no files.
    void SyncFriendBlacklist();
    bool AddFriendBlacklist(const CM_BlacklistUserInfo& user);
    // The result of the request that unblocks him; he stays on the list unless that is 0.
    int DeleteFriendBlacklist(int userId);
    void LoadLocalSensitiveText();
    // With stars for forbidden words, and no longer than a message.
    std::string ReplaceSensitiveText(std::string text) const;
    static std::string ReplaceMoreNewline(std::string_view text);

    std::vector<CM_BlacklistUserInfo> m_vcBlacklist, m_vcFriendBlacklist;

    // --- Quiz.cpp
    // Ends the quiz for a player who has no connection to answer over.
    void handleDisConnectError();
    // Server seconds; 0 if none is announced.
    int QuizStart() const;

    QuestionActState m_QuestionActState{};

private:
    Lobby_ChatManage();

    struct Channel {
        std::vector<CM_ChatMsgInfo>& messages;
        ChatObservers& observers;
        size_t limit;
        uint16_t request;
        int& lastSendTime;
    };
    Channel ChannelOf(int kind);
    static void Keep(const Channel& channel, const CM_ChatMsgInfo& message);
    void Follow(int kind, IWorldChatCallBack* observer, int replay);
    std::array<ChatObservers*, 5> TalkObservers();

    void Run() override;
    void ConnectMainSocket();
    void EndConnecting();
    void SendAuthenReq();
    void SendTestNetReq();

    using Handler = void(Bytes message);
    Handler HandleGetCServerListMsg, HandleAuthenRes, HandleKickOutServer, HandleTestNetNotice;
    Handler HandleChatPlayerInfo, HandleRefreshUserInfoRes, HandleChatContentNotice, HandleChatSysNotice,
        HandleFriendOnlineNotice, HandleFriendLevingMsgNotice, HandlePlayerOnlineNotice,
        HandleFriendSendPropBull, HandleSlotsBull;
    Handler HandleQuestionActStartEndBaseInfoMsg, HandleQuestionActQuestionMsg,
        HandleQuestionActQuestionResMsg, HandleQuestionActResultMsg, HandleQuestionActErrorMsg,
        HandleQuestionActAllInfoMsg;
    void HandleChannelMessage(CM_ChatMsgInfo message);
    // False if it isn't for the list of the VIPs.
    bool AcceptVipMessage(CM_ChatMsgInfo& message);
    void TellOfQuiz(Bytes message);

    void SendToChannel(int kind, std::string_view text);
    void SendToPlayer(uint16_t type, int userId, std::string_view text);
    void MakeGameFriend(const CM_ChatUserInfo& partner);

    int m_iOwnerID = 0;  // whose talks these are
    ChatObservers m_vcWorldCallBack, m_vcVipCallBack, m_vcUnionCallBack, m_vcPrivateCallBack,
        m_vcQuestionActCallBack, m_vcSendPropBullCallBack, m_vcSlotsBullCallBack;
    std::vector<std::string> m_vcSensitiveText;
    int m_iLastVipMsgKey = 0;
    int m_iLastPlaceID = kInLobby, m_iLastPlaceTime = 0;

    // While this is up the five members below it are the thread's, and the main thread keeps away from them.
    bool m_bAsyncMainSocketAuthen = false;
    TcpClientSock m_MainSocket;
    ClientServerInfo m_CurServerInfo;
    std::vector<ClientServerInfo> m_vcServerInfo;  // still to try
    GameProxyRoute m_Route;
    std::optional<WorkUnderWay> m_connecting;

    std::atomic<bool> m_bThreadIsDone = false;
    bool m_bConnectionIsWanted = false;  // nobody has closed it since it was asked for
    bool m_bAwaitsFriends = false;       // the server has let the player in before there was a list of them
    // Messages with what friends have left. They wait for that list, too.
    std::vector<std::string> m_vcLeftEarly;

    KeepAliveTimer m_keepAlive;
    std::optional<int64_t> m_llNetTestTime;  // as GetTime tells it
};

inline Lobby_ChatManage& LobbyChat() { return *Lobby_ChatManage::shared(); }

// The partner or the blocked player with that id, or null.
template <class List>
auto* FindChatUser(List& users, int userId) {
    const auto found =
        std::ranges::find_if(users, [userId](const auto& user) { return user.m_iUserID == userId; });
    return found == users.end() ? nullptr : &*found;
}
