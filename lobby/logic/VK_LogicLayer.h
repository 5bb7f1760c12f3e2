// What the program knows of the player, the lobby and the games, and every message to the web server.
#pragma once

#include <array>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <utility>
#include <vector>

#include "common/hooks/ItemHooks.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/logic/ILogicLayerInterface.h"
#include "lobby/logic/WebMessage.h"
#include "lobby/logic/records/Lobby.h"
#include "lobby/logic/records/PlayerRecords.h"
#include "platform/PlatformListeners.h"

// There is one, from first use to the end. The scene keeps it on stage. Main thread only.
//
// Requests begin with Send. Each takes what it asks for, references that a success fills, and the way in
// which it waits for its reply. By default it blocks and returns what the server says; with a listener or in
// the background it returns at once, and 0 means that the reply will come. Either way a success has changed
// the records below before anybody hears of it, and a failure has changed nothing.
//
// A listener's request that equals one under way isn't sent: the listener waits for that one's reply. Lists
// that are still fresh aren't fetched again: such a request returns 1, or -1 where it says so, and what is in
// the records holds. Nobody hears of it then.
//
// Each group has a source file of its own.
class VK_LogicLayer : public PZGameLayer,
                      public ICallBackGPS,
                      public ICallBackIntoPIP,
                      public PlayerRecords,
                      public SlotReplay {
public:
    VK_LogicLayer();
    ~VK_LogicLayer() override;
    static VK_LogicLayer* shareLogicLayer();

    static inline UserInfoDef m_UserInfo;
    static inline LobbyInfoDef m_LobbyInfo;
    static inline UserLoginInfoDef m_UserLoginInfo;
    static inline GPSInfoDef m_GPSInfo;
    static inline DeviceInfoDef m_DeviceInfo;
    static inline LoginRecordDef m_LoginRecord;

    // --- VK_LogicLayer.cpp: the object itself and its clock
    void onExit() override;
    // Forgets the last player.
    void ClearUserInfo();
    // The id is kept masked; 0 changes nothing.
    static void SetUserIDByEncry(int userId);
    static int GetUserIDByEncry();
    // Once a second.
    void OnTimerCountDown(float);
    // Whatever the player does to the device's date. Until a login that date counts.
    static int GetServerTime();
    static void SetServerTime(int seconds);
    // The device's offset from the server: hours * 100 + minutes, in steps of five.
    static int GetClientTimeDeff();
    // Whether a tag of the player is in the list.
    bool FindeUserTag(const std::vector<int>& tags, int index) const;

    int m_iLuckTaisResetTime = 0;  // seconds to the server's next day

    // --- Configuration.cpp: what the files of this build say
    void LoadLocalConf();
    // Reads the addresses; 1 also those of the resources.
    void GetServerConf(int first);
    void ResetSDPath();
    // 1 or 2; GlobalGameInfoDef has the one in use.
    static int GetSysLanguageType();
    static bool IfGWApk();         // a build from outside the store, which lists ways to pay
    static int GetApkAgentType();  // that of the channel, or 0 if it has none
    static int GetPlatForm() { return 1; }
    static int GetCountryID() { return 0; }
    static bool IsTestApk() { return m_LobbyInfo.cUsection == "test"; }
    static bool IfIosCheck() { return false; }
    static bool IsIOSPlatform() { return false; }
    static bool IsNotIOSPlatform() { return true; }
    static bool GetIfLevelInIosSH();

    // --- WebMessages.cpp: the way of all messages
    // Sends a request as its row in the table says.
    WebMsgResult Send(WebMsgRequest request, WebMsgWay way = {});
    // Waits for the reply, and hands it to `read`: for types without a handler.
    using ReadReply = std::function<void(WebMsgReply& reply)>;
    WebMsgResult SendAndRead(WebMsgRequest request, const ReadReply& read);
    // Handles a reply as if it had just arrived. `error` is the web client's; 0 is a reply.
    WebMsgResult HandleReply(int type, Bytes reply, int error, const ReadReply& read = {});
    void CallBackAsyncHttpRes(Bytes data, const std::string& url, int tag, int err) override;
    void setWebMsgInterface(IWebMsgInterface* listener) { listener->SetLive(true); }
    void RemoveWebMsgInterface(IWebMsgInterface* listener) { listener->SetLive(false); }
    // The answer to a payment of that type was lost, and nobody has told yet what came of it: asking for it
    // again pays nothing before that's known.
    bool IsPaymentOpen(int type) const { return m_iOpenPayment == type; }
    // For messages that others build.
    static void FillTXWebMsgHead(int type, int time, std::span<uint8_t> message);
    // Whether the loading screen has replies to wait for.
    bool IfWaitingHttpMsg() const { return m_iWaitHttpMsgNum > 0; }

    // --- Login.cpp
    WebMsgResult SendGetGameConfReq(WebMsgWay way = {});
    WebMsgResult SendCheckVerUpdateInfo(WebMsgWay way = {});
    // Four ways to a user id and a token; they take the rest from m_UserLoginInfo. Then SendUserLogin fetches
    // the player.
    WebMsgResult SendThirdUserLogin(WebMsgWay way = {});
    WebMsgResult SendCommThirdUserLogin(WebMsgWay way = {});
    WebMsgResult SendGuestLogin(WebMsgWay way = {});
    // 305 and 306 name an outside login that the account needs, 307 asks for a code: mode 1 brings it.
    WebMsgResult SendUserIDPwdLogin(int userId, const std::string& password, int mode = 0,
                                    const std::string& code = {}, WebMsgWay way = {});
    WebMsgResult SendUserLogin(int userId, const std::string& token, WebMsgWay way = {});

    CheckVersionUpdate m_CheckVersionUpdate;

    // --- Account.cpp
    WebMsgResult SendSetUserInfo(const std::string& nick, int sex, int showId);
    // `useOwnHead` is 1 to show the own head image.
    WebMsgResult SendNewSetUserInfo(const std::string& nick, int sex, int showId, const std::string& text,
                                    const std::string& signature, int useOwnHead, WebMsgWay way = {});
    // Coins and tickets.
    WebMsgResult SendRefreshUserInfo(WebMsgWay way = {});
    // Of all rooms with 0; GameLogicLayer has the counts.
    WebMsgResult SendGetRoomOnlineNum(int selector = 0, WebMsgWay way = {});
    // An hour old at most.
    WebMsgResult SendGetUserGameInfo(int userId, WebMsgWay way = {});
    // The player has played. The next look at his own asks anew, and finds the last ones until the answer
    // comes.
    void OutdateOwnGameInfo();
    WebMsgResult SendCustomSelfImgUrlReq(WebMsgWay way = {});
    // The player keeps the account after all.
    WebMsgResult SendSetDeleteAccountStateReq();
    // A phone is named with a code that comes by short message. The purpose is a number of the calling
    // screen. A failed transfer gives -1 here.
    WebMsgResult SendGetPhoneBindInfo(WebMsgWay way = {});
    WebMsgResult SendGetCheckCode(int purpose, const std::string& phone);  // has a text in any case
    WebMsgResult SendPhoneBind(int purpose, const std::string& phone, const std::string& code, int64_t& award,
                               int64_t& money);
    WebMsgResult SendOldPhoneCheck(int purpose, const std::string& phone, const std::string& code);
    WebMsgResult SendSetSecondPwdReq(const std::string& password, int& award);
    WebMsgResult SendLoginSecondPwdReq(const std::string& password);

    // --- Games.cpp: which games there are, and what they are
    void AddShowGameID();
    static bool IfShowGameID(int gameId);
    static bool IsGameOpen(int gameId);  // it's offered, and can be played
    static bool IfAllowedGameID(int gameId);
    static bool IfShowBanBullGameID(int gameId);  // its wins aren't announced
    static int IfLobbyShowGameID(int gameId);     // its place in the lobby, or -1
    static bool IfSlotGameGameID(int gameId);
    static bool IfCGameGameID(int gameId);  // in script
    static bool IfLuaSmallGameID(int gameId);
    static bool IfShowSlotGReplayGameID(int gameId);
    static bool IfVerticalSlotGame(int gameId);
    static bool IfBRGame(int gameId);  // a betting game
    static bool IfShowInRule(int gameId);
    static int IfHaveResultGame(int gameId);  // -1 without a page of results
    static bool IfCanSendVipChat(int gameId, int64_t amount);
    static std::string GetGameName(int gameId);
    static int GetGameIconFlag(int gameId);
    static bool IFShowSlots();
    // True at most every half second.
    bool IfIntoGameRoom();
    bool IsEntryTooSoon() const;  // asks without using up the turn
    // False if it came too soon after another entry.
    bool EnterGame_C(const GameInfo& game);
    static int ReadCGameConf(int number);

    static inline std::vector<int> m_vcShowGamID, m_vcAllowedGameID, m_vcLobbyMainShowGamID,
        m_vcShowBanBullGameID;
    static inline std::vector<GameInfo> m_vcShowGameInfo, m_vcLobbyMainGameInfo, m_vcSlotGameInfo,
        m_vcMiniGameInfo, m_vcMoreGameInfo;
    static inline GameInfo m_MoreSlotGameInfo, m_MoreComingSoonGameInfo;
    static inline std::map<int, int> m_maGameIconFlag;
    static inline int m_iIsInSlotGame = 0;  // 1 while one runs
    int m_iNewMiniGameMark = 0;
    // Where the player goes after a slot game: an action of the lobby, or 10000 and the next game.
    int m_iSlotQuitEvent = 0;
    int m_iEnterGameID = 0;   // that the player is entering or in; 0 once he's in the lobby
    int m_iPlayedGameID = 0;  // that he has really come into, until the pop-ups of his return are over
    int m_iLastSlotGameID = 0;
    int64_t m_llEnterMoney = 0;
    int m_iZezoChooser = 0, m_iZezoChooserShown = 0;  // 1: the player chooses between its two versions
    int m_iSlotAddSpeedFlag = 0;
    bool m_bSlotShareBusy = false;
    std::string m_strSlotShareImage;

    // --- Resources.cpp: updates
    bool JudgeUpdateGameRes();
    bool JudgeUpdateGameRes2();
    bool IfUpdatingResource() const;
    // Downloads the new application of m_CheckVersionUpdate and has it installed.
    void UpdateAndInstallGame(int flag);
    void CallBackVerAllDownOK(const std::string& fileName) override;
    void CallBackDownloadFileDone(const std::string& fileName, int iHaveDoneNum, int iTotalFileNum) override;
    void CallBackDownloadProcessSize(const std::string& fileName, int iHaveDoneSize, int iTotalSize,
                                     int iHaveDoneNum, int iTotalFileNum) override;
    void CallBackDownloadError(const std::string& fileName, int iErrorType) override;
    // The writable folder with the path behind it.
    static std::string SpecialPathCombine(const std::string& path);

    WeakListener<ILogicLayerInterface> m_pLogicLayerInterface;

    // --- Proxies.cpp
    // One that works, if possible.
    bool GetProxyInfo(std::string& host, int& port);
    void SetProxyNotConnectIP(const std::string& host);
    WebMsgResult SendGetProxyInfoFromServer(WebMsgWay way = {});

    // --- Player.cpp: switches, VIP levels and what this device remembers of the player
    // From 0 to 63.
    static int GetUserInfoFlagOneBit(int bit);
    static void SetUserInfoFlagOneBit(int bit, bool on);
    static int GetUserInfoFlagTwoBit(int field);   // from 0 to 15
    static int GetUserInfoFlagFourBit(int field);  // from 0 to 7
    static int GetGameConfFlagOneBit(int bit);
    // The coins that setting the second password brings, or 0.
    static int64_t GetSecondPwdAward();
    static int GetOneFlagBit(int flags, int bit);
    static void SetOneFlagBit(int& flags, int bit, int value);
    static bool IFShowLobbyChat();
    // The level, 0 to 5, of who has charged so much; without an amount that of the player.
    static int GetVip(int64_t charge = -1);
    // What is still to be charged for the level above `level`.
    static int GetVipLackInfullNum(int level);
    enum VipNumber {
        kVipReward = 1,
        kVipChargeNeeded = 2,
        kVipAward = 3,
        kVipHasAward = 4,  // whether one waits
        kVipStep = 5,
        kVipUnionQuota = 6,  // of coin boxes into the union's store
    };
    static int64_t GetVipConfNum(int level, int kind);
    // Amounts above 0 only.
    static void SetUserNowExp(float exp);
    static void SetUserInfullNum(int64_t charge);
    // The player sits in no game any more.
    static void SetUserLockServerInfo();
    // Whether a banner may announce that player now; `mark` remembers that it does.
    bool CheckCanShowVipIntoTips(int userId, bool mark = false);
    int ReadLocalUserInfo();
    void CleanLocalUserInfo();
    static void SaveGuest(int userId, const std::string& code);
    static void AddLoginRecord(int userId);
    static void ReadLoginRecordInfo();
    static void WriteLoginRecordInfo();
    // For each player his own.
    static int GetUserLocalDefaultInfoInt(const std::string& key, int otherwise = 0);
    static void SetUserLocalDefaultInfoInt(const std::string& key, int value);
    // What the player types. 0 is right, or, for identity cards, 1.
    static int CheckIDCardCorrect(const std::string& text);
    static int CheckPhoneNumCorrect(const std::string& text, bool anyLength);
    static int CheckPasswordCorrect(const std::string& text);
    static int CheckUserNameCorrect(const std::string& text);

    // --- Friends.cpp
    // -1 while the lists are fresh.
    WebMsgResult SendGetFriendInfo(WebMsgWay way = {});
    WebMsgResult SendGetFBFriendInfo(int lastId, WebMsgWay way = {});  // the next page
    WebMsgResult SendGetGameFDApplyUserInfo(WebMsgWay way = {});
    WebMsgResult SendGetGameFDApplyLog(WebMsgWay way = {});
    // How many gifts and applications wait.
    WebMsgResult SendGetHaveFriendSendNum(WebMsgWay way = {});
    void SendApplyGameFriend(int userId, const std::string& text);
    enum FriendRelation { kFriendAccept = 1, kFriendRefuse, kFriendDelete, kFriendBlock, kFriendUnblock };
    WebMsgResult SendSetGameFriendRelationReq(int relation, int userId);
    // 1 collects a gift, 2 sends one.
    WebMsgResult SendGameFriendMutualMoney(int kind, int userId, int& coins);
    WebMsgResult SendFriendExchangeMoney(int kind, int value, int& first, int& second);
    void AddGameFriend(const CLGameFriendInfo& info);
    int FindGameFriend(int userId) const;  // its index, or -1
    bool FindSendAddGameFriendUserID(int userId) const;
    // Remembers that the player was asked; `apply` asks.
    void AddSendGameFriendUserID(int userId, bool apply);
    void AddTJFriendInfo(const CLTJFriendInfo& info);
    void ReadTJFriendInfo(int userId);
    void WriteTJFriendInfo(int userId);

    std::vector<CLTJFriendInfo> m_vcTJFriendInfo;  // met at tables

    // --- Mail.cpp
    // The mails after that one. Mode 1 asks in any case; with 0 it's -1 while the mailbox is fresh.
    WebMsgResult SendGetUserMailInfo(int64_t fromMailId, int mode, WebMsgWay way = {});
    WebMsgResult SendCheckNewMailReq(WebMsgWay way = {});
    WebMsgResult SendGetMailAwardReq(const std::string& mailId, WebMsgWay way = {});
    // True if it's new. All of these change the files too.
    bool AddUserMailInfo(int userId, const UserMailInfo& mail);
    void SetUserMailState(int userId, int64_t mailId, int state);
    bool DeleteUserMailInfo(int userId, int64_t mailId);  // 0: all that are done with
    void ReadAllMailInfo(int userId);

    // --- CoinSending.cpp: coins for others, searching players, codes
    // The rules, and with 1 whom the player may send to.
    WebMsgResult SendGetSendInfoReq(int withUsers);
    WebMsgResult SendUserMoneydReq(int userId, int64_t amount);
    WebMsgResult SendMoneySafeLockReq(int state);
    WebMsgResult SendGetSendLogReq();
    WebMsgResult SendSearchUserInfoReq(int userId, SearchUserInfoRes& found);
    WebMsgResult SendSearchUserInfoReq(int userId, WebMsgWay way);  // into m_SearchUserInfoRes
    WebMsgResult SendFindUserNowGame(int userId, std::array<int, 6>& found);
    struct FriendRoom {
        int first = 0, second = 0, third = 0;
        int64_t value = 0;
    };
    WebMsgResult SendCheckFriendRoomCode(int code, FriendRoom& room);
    // Redeems a code.
    WebMsgResult SendChangCode(const std::string& code, int64_t& coins);
    static bool IfMyCanSendMoney();
    // True once for each player.
    static bool CheckSendMoneyGuide();
    static bool IFShowSendMoney();
    // Whether phone credit and other ways of charging are shown.
    static bool IFShowHFAndOtherCZ();

    SearchUserInfoRes m_SearchUserInfoRes;

    // --- Ranking.cpp: 1 while a list is fresh
    WebMsgResult SendGetGoldRankingReq(int kind, WebMsgWay way = {});
    WebMsgResult SendGetSlotRankingReq(int page, WebMsgWay way = {});
    WebMsgResult SendGetSlotJakpotRankingReq(int list, int gameId, WebMsgWay way = {});
    WebMsgResult SendGetSlotSelfJakpotRankingReq(int list, int page, WebMsgWay way = {});
    WebMsgResult SendGetUnionRankingReq(WebMsgWay way = {});
    WebMsgResult SendGetCoinRankRankingReq(int level, WebMsgWay way = {});
    int GetRankingNum(int userId, int kind) const;  // 0: not in the list

    // --- Union.cpp
    // 1 while the records are fresh.
    WebMsgResult SendGethUnionBaseInfoReq(WebMsgWay way = {});
    WebMsgResult SendGethUnionTaskInfoReq(WebMsgWay way = {});
    WebMsgResult SendGethUnionBoxInfoReq(WebMsgWay way = {});
    WebMsgResult SendGethUnionStoreInfoReq(WebMsgWay way = {});
    WebMsgResult SendGetUnionStoreHistoryReq();
    WebMsgResult SendSearchUnionInviteInfoReq(WebMsgWay way = {});
    WebMsgResult SendGetUnionBlackOrApplyList(int list, WebMsgWay way = {});  // 0 blacklist, 1 applications
    // Before a window of the union opens. 300: the login isn't valid any more.
    WebMsgResult SendUnionCunBoxInfoReq();
    WebMsgResult SendSearchUnionReq(const std::string& name, std::vector<UnionInfo>& found);
    // 0 accepts an invitation, 1 ignores it, 2 applies.
    WebMsgResult SendJoinUnionReq(int unionId, int operation);
    WebMsgResult SendCreateUnionReq(const std::string& name);
    WebMsgResult SendUnionQuitAndDismissReq(int dismiss);
    // 0 and 1 off and onto the blacklist, 2 invites, 3 accepts and 4 refuses, 5 expels, 6 with the blacklist.
    WebMsgResult SendOperateUnionMemberReq(int userId, int operation);
    // Who may join; whether members may bring into the store and take out; a new name; a new notice.
    enum UnionSetting { kUnionApply = 1, kUnionStore, kUnionName, kUnionNotice };
    WebMsgResult SendOperateUnionSetInfoReq(UnionSetting setting, int value1, int value2,
                                            const std::string& text = {});
    // 1 brings props into the store, 0 takes them out.
    WebMsgResult SendUnionStoreCunQuReq(int operation, int propId, int amount);
    WebMsgResult SendUnionGetTaskRewardReq(int taskId);
    WebMsgResult SendUnionGetBoxRewardReq(int boxId, int& prize);
    void AddUnionStorePropNum(int propId, int64_t amount);
    // Whether a reward waits.
    bool CheckUnionHaveTaskFinish() const;

    // --- Props.cpp
    // Reads the table of all props anew.
    static void GetItemInfoConfig();
    // An empty record if the table doesn't have it.
    static VK_ItemInfo GetItemInfo(int propId);
    // As it is given to a player who has none.
    static PropInfo NewPropInfo(int propId, int64_t amount);
    // The first record of that prop, or one without any; the props below 100 are amounts of m_UserInfo.
    PropInfo GetPropInfo(int propId) const;
    PropInfo GetPropInfoEx(int subId, int propId) const;
    void GetPoropInfos(int propId, std::vector<PropInfo>& infos) const;  // appends
    void SetPropInfo(PropInfo info);
    void AddPropNum(int propId, int64_t amount);
    // Seconds that a lasting prop still has; half a minute before its end it has none.
    int JudgePropTime(int propId) const;
    int64_t GetPropNumMoney() const;  // what all props are worth
    static bool IfFreeSpinProp(int propId) { return propId >= 701 && propId <= 799; }
    // Into the tally of today.
    void AddExtraMoney(int64_t amount);
    static int GetUserDiamondNum() { return m_UserInfo.iDiamondNum; }
    static void SetUserDiamondNum(int diamonds);
    bool CheckUsePropCardFlag() const { return m_UsePropCard.iFlag == 1; }
    void InitUsePropCardInfo() { m_UsePropCard = {}; }
    WebMsgResult SendGetUserPropReq(WebMsgWay way = {});
    // 1 wears a prop, 0 takes it off, 2 uses it up.
    WebMsgResult SendUserUsedPropReq(int propId, int operation);
    WebMsgResult SendPackageUsePropReq(int propId, int amount, int64_t& gain);
    WebMsgResult SendUserShowOffInfo(WebMsgWay way = {});
    WebMsgResult SendGetActCoinReq(WebMsgWay way = {});
    WebMsgResult SendGetThirdChargeInfoReq(WebMsgWay way = {});
    // What other ways of paying add, in percent; `channels` are the ones that count, all if it's empty.
    void GetThirdChargeInfoMinAndMax(int& least, int& most, const std::vector<int>& channels = {}) const;
    WebMsgResult GetShopChangeConfReq(WebMsgWay way = {});
    WebMsgResult SendShopChangePropReq(int itemId, int& gained, int& secondProp, int& secondNum);

    static inline std::vector<VK_ItemInfo> m_vcItemInfo;
    int64_t m_llExtraMoneyTotal = 0;

    // --- Activities.cpp: what is open now
    // With a name only that activity's.
    WebMsgResult CommonGetActivityInfoReq(const std::string& name, WebMsgWay way = {});
    const ActConfInfo* GetActConfInfo(int activityId) const;  // null if it isn't known
    // With `toShow` whether it may be seen already.
    bool CheckActOpenFlag(int activityId, bool toShow = false) const;
    // Asks for what the windows of activities show that have opened since the last time. False if nothing
    // has opened or ended.
    bool AskForNewActivities();
    void PushBackActInfo();
    const ActInfo* GetActDownInfo(int activityId) const;
    bool CheckShowFeatureCardGift() const;
    int IsCanShowPayTurnTable() const;    // 0 no, 1 with a free spin, 2 yes
    bool CheckSlotSpinSkin() const;       // whether it's offered
    bool CheckSlotSpinSkinStart() const;  // whether the player has it
    bool CheckCanSignin() const;
    static int GetWheelSignSpinTimes();  // a day
    int GetWheelSignLeftSpinTimes() const;
    bool GetNowCanADRemainRelief(int count) const;
    // The key under which the lobby remembers that it has shown an activity today.
    static std::string GetLocalStringForUserDefault(int kind, int activityId);

    static inline std::vector<int> m_vcShowActivity;
    std::vector<ActConfInfo> m_vcActConfInfo;
    std::vector<ActInfo> m_vcActInfo;

    // --- DigDig.cpp: into VKJcwbModel. Prize 6 is the wheel.
    WebMsgResult SendGetDigDigCofReq(WebMsgWay way = {});
    WebMsgResult SendGetDigDigLevelInfoReq(int tier, int cell, WebMsgWay way = {});
    WebMsgResult SendGetDigDigCheckTouchReq(int tier, int cell, int level, WebMsgWay way = {});
    WebMsgResult SendGetDigDigJpReq(int tier, int prize, WebMsgWay way = {});
    WebMsgResult SendGetDigDigUserNodeInfoReq(WebMsgWay way = {});

    // --- Races.cpp: into VK_QvCoinRankModel and VK_SlotChallengeModel. 603: the race is over.
    WebMsgResult SendGetCoinActInfoReq(WebMsgWay way = {});  // 1 if the player has no race
    WebMsgResult SendGetCoinRankReq(WebMsgWay way = {});
    WebMsgResult SendGetCoinActSettlementInfoReq(WebMsgWay way = {});
    WebMsgResult SendGetSlotsChallengeSignReq();
    WebMsgResult SendGetSlotsChallengeConfReq(WebMsgWay way = {});
    WebMsgResult SendGetSlotsChallengeRankReq(WebMsgWay way = {});
    WebMsgResult SendGetSlotsChallengeMyInfoReq(WebMsgWay way = {});
    // For scripts.
    std::string GetLuaCoinActInfo() const;
    void CallBackUpdateInfoFromLua(int kind, const std::string& text);

    // --- Wheels.cpp: the paid ones into VKPayTurnTableLModel
    WebMsgResult SendPayTurnTableConfigReq(int tier, WebMsgWay way = {});
    WebMsgResult SendPayTurnTableSpinReq(WebMsgWay way = {});
    WebMsgResult SendGetPayTurnTableBullReq(WebMsgWay way = {});
    WebMsgResult SendPayTurnTableUserInfoReq(WebMsgWay way = {});
    WebMsgResult SendWheelSigninInfoReq(WebMsgWay way = {});
    WebMsgResult SendWheelSigninSpinReq(WebMsgWay way = {});

    // --- Gifts.cpp: into the models of the feature cards, islands, talismans, lucky gifts and the task wheel
    WebMsgResult SendGetFeatureCardInfoReq(WebMsgWay way = {});
    WebMsgResult SendIslandInfoReq(WebMsgWay way = {});
    // `last` claims what is given for all islands; the id is 0 then.
    WebMsgResult SendGetIslandRewardReq(int islandId, bool last, std::vector<OneIslandAwardInfoDef>& awards);
    WebMsgResult SendYunDaoDrawReq(int64_t& cost);
    WebMsgResult SendYunDaoReplaceReq(int talisman);
    WebMsgResult SendGetYunDaoGiftConfReq(WebMsgWay way = {});
    WebMsgResult SendYunDaoDingZhiReq(int level, int talisman, const std::string& games);
    WebMsgResult SendTaskWheelConfigReq(WebMsgWay way = {});
    WebMsgResult SendTaskWheelSpinReq(WebMsgWay way = {});
    WebMsgResult SendFinishTaskWheelReq(int taskId);
    // Tries a spin skin or a cannon. Without a prop it's the one of the configuration.
    WebMsgResult SendSSSTyReq(int activityId, int propId = 0);
    WebMsgResult SendTJBXGetBoxRewardReq(int box, int& kind, int64_t& amount);
    WebMsgResult SendTJBXConfigReq();
    WebMsgResult SendGetGrowthFundsConfigInfoReq();
    WebMsgResult SendGetGrowthFundsAward(int fundId);
    WebMsgResult SendChooseGrowthFundsReq(int fundId);

    // --- Awards.cpp
    // Adds to the amounts.
    WebMsgResult SendGetLevelAward(int64_t& coins, int64_t& lottery);
    WebMsgResult SendGetVipAwardReq(int level, int64_t& coins);
    // Coins for who has none left. Kind 2 is after a share.
    WebMsgResult SendGetReliefNewByShare(int& coins, int kind, int gameId = 0);
    struct OtherAward {
        int coins = 0, lottery = 0, activityCoins = 0;
    };
    enum OtherAwardKind {
        kOtherForShare = 2,
        kOtherForInviting = 3,
        kOtherForRating = 4,
        kOtherForLike = 9,
        kOtherForAd = 10,
    };
    WebMsgResult SendGetOtherAwardReq(int kind, OtherAward& award, int gameId = 0);
    WebMsgResult SendGetAwardChangeInfo(WebMsgWay way = {});
    WebMsgResult SendChangeAwardReq(int awardId, const std::string& code);
    WebMsgResult SendGetRelief(int& coins);
    WebMsgResult SendReliefMoneyNum(int& coins);
    WebMsgResult SendSingInAward(int& coins);
    WebMsgResult SendGetWakeUpGiftReq();
    WebMsgResult SendGetWakeUpGiftPercentReq(int& percent);

    // --- Events.cpp: news, invitations and reports
    WebMsgResult SendGetBulletinInfoReq(WebMsgWay way = {});
    WebMsgResult SendGetPopupEventConfReq(WebMsgWay way = {});
    WebMsgResult SendGetLobbyEventReq(WebMsgWay way = {});
    WebMsgResult SendGetUserInviteHistoryInfo(int page, WebMsgWay way = {});  // from 1 on
    WebMsgResult SendCheckInviteActAwardReq(WebMsgWay way = {});
    WebMsgResult SendInviteActLqReq(int recordId, int kind);
    WebMsgResult SendWriteSpreaderIDReq(int userId, int& award);
    void SendPresetSpreaderIDReq(const std::string& text);
    void SendGuideEventReq(int first, int second);
    void SendPointReq(int point);

    // The board of events says which ones are for this player, and hears whether a request has brought them.
    static inline std::function<bool(const LobbyEventDataItem&)> m_isEventForPlayer;
    static inline std::function<void(bool)> m_hearOfLobbyEvents;

    // --- Housekeeping.cpp: old head images, names of icons, what players do
    void CheckHeadIconNum();
    void StopDelHeadIcon();
    // By CardIcon.
    static std::string GetFileNameByIconType(int type);
    // By ActivityCoinIcon.
    static std::string GetActIconSprName(int kind);
    // Tells the server, which doesn't answer. Texts have 12 characters at most.
    void RecordGameStateNew2(int state, int subState, int gameId, int64_t value1 = 0, int64_t value2 = 0,
                             const std::string& text1 = {}, const std::string& text2 = {});
    void UpNextSingleLocalInfo();

    std::vector<UpSingleLocalInfo> m_vcUpSingleLocalInfo;

    // --- Device.cpp
    // What the platform application says of the device under that name.
    static std::string AskDevice(const std::string& name);
    static void ReadLocalDeviceInfo();
    static void WriteLocalDeviceInfo();
    static std::string GetDeviceId();
    static std::string GetMurvoID();
    static std::string GetAndroSkdVersion();
    void BeginGetGPSInfo();
    void CallBackGPSResult(int result, const std::string& json) override;
    // The platform hears whether the application may become a small picture on that screen.
    enum PipScreen { kPipInLobby = 0, kPipInGame = 1, kPipWhilePlayingAlone = 2 };
    void SetPipFlagToJava(int screen);
    static bool DeviceCanShowPipCommonCheck(int kind);
    void CallBackIntoPip(int state) override;
    static int GetABTest() { return m_UserInfo.iUserType; }

    // --- GameEntry.cpp: links that lead into a room or a replay
    static bool GetClipBoardText(bool saveDomain);
    enum AutoEntry { kNoEntry = 0, kReplayEntry = 2, kRoomEntry = 999 };
    // Uses the link up.
    static AutoEntry SetAutoGameUserInfo(int kind, int& roomCode, std::string& replayCode);

    static inline std::string m_szCopyReplayCode;
    static inline int m_iAutoInfoFriendModeRoomCode = 0, m_iFirstLoginRegist = 0,
                      m_iFriendModeRoomQuiteByAuto = 0;

    // --- Reports.cpp
    WebMsgResult SendAppActivate();
    void SendGameEventLogReq(int event, const std::string& text, int value);
    void SendUserJWDInfoReq(const std::string& position);
    void SendSaveUserFireBaseInfo(int kind, const std::string& token, IWebMsgInterface* listener);
    void SendUserDeviceInfoReportReq();
    // To the analytics. 0 a game is entered, 1 the start, 2 a new account, 3 a login, 4 a real player, 5 a
    // purchase with its order and its price.
    enum DataEvent { kEventGame, kEventStart, kEventRegister, kEventLogin, kEventEffective, kEventPurchase };
    void SetSpecialDataEvent(int event, const std::string& text1 = {}, const std::string& text2 = {},
                             int value = 0);
    void SetAFCommEvent(const std::string& name);

protected:
    // The two ways to the server. The first returns the web client's result, the second brings it and the
    // reply to CallBackAsyncHttpRes.
    virtual int AskServer(const std::string& url, const std::string& message, std::string& reply);
    virtual void PostToServer(const std::string& url, const std::string& message, int type);

private:
    std::optional<double> m_lastEntry;  // into a game, in steady seconds

    // Takes off what has passed since the last time.
    void CountDown();
    void BeginSignInDay();
    int m_iCountedTo = static_cast<int>(Clock::bootSeconds());

    friend std::span<const WebMessage> WebMessages();

    // What a successful reply leaves in the records: a row of the table names each of these, and each lies
    // beside its request.
    using Handler = void(WebMsgReply& reply, WebMsgResult& result);
    Handler HandleSendGetGameConfReq, HandleSendCheckVerUpdateInfo, HandleSendThirdUserLogin,
        HandleSendCommThirdUserLogin, HandleSendGuestLogin, HandleSendUserIDPwdLogin, HandleSendUserLogin;
    Handler HandleSendNewSetUserInfo, HandleRefreshUserInfo, HandleGetRoomOnlineNum, HandleGetUserGameInfo,
        HandleCustomSelfImgUrl, HandleGetPhoneBindInfo;
    Handler HandleGetProxyInfoFromServer;
    Handler HandleGetFriendInfo, HandleGetFBFriendInfo, HandleGetGameFDApplyUserInfo, HandleGetGameFDApplyLog,
        HandleGetHaveFriendSendNum;
    Handler HandleSendGetUserMailInfo, HandleSendCheckNewMailReq, HandleSendGetMailAwardReq;
    Handler HandleSendSearchUserInfoReq, RefusedCheckFriendRoomCode;
    Handler HandleSendGetGoldRankingReq, HandleGetSlotRankingReq, HandleGetSlotJakpotRankingReq,
        HandleGetSlotSelfJakpotRankingReq, HandleSendGetUnionRankingReq, HandleSendGetCoinRankRankingReq;
    Handler HandledSearchUnionInviteInfoReq, HandledGethUnionBaseInfoReq, HandledGethUnionTaskInfoReq,
        RefusedGethUnionTaskInfoReq, HandledGethUnionStoreInfoReq, HandledGethUnionBoxInfoReq,
        HandledGetUnionBlackOrApplyListReq;
    Handler HandleSendGetActCoinReq, HandleGetUserPropReq, HandleUserShowOffInfo,
        HandleGetThirdChargeInfoInfoReq, HandledShopChangeConfReq, RefusedShopChangeConfReq;
    Handler HandleCommonGetActivityInfo;
    Handler HandleGetDigDigCof, HandleGetDigDigLevelInfo, HandleGetDigDigCheckTouchInfo,
        HandleGetDigDigJpInfo, HandleGetDigDigUserNodeInfo;
    Handler HandleGetCoinRankInfo, HandleGetCoinActSettlementInfo, HandleGetCoinActInfo,
        RefusedGetCoinActInfo, HandleGetSlotsChallengeConf, HandleGetSlotsChallengeRank,
        HandleGetSlotsChallengeMyInfo;
    Handler HandlePayTurnTableConfigInfo, HandledPayTurnTableSpinReq, HandleGetPayTurnTableBull,
        HandlePayTurnTableUserInfo, HandledWheelSigninInfoReq, HandledWheelSigninSpinReq,
        HandleRefusedWheelSpin;
    Handler HandleGetFeatureCardInfo, HandleSendIslandInfoReq, HandledGetYunDaoGiftConfReq,
        HandleSendTaskWheelConfig, HandleSendTaskWheelSpinReq;
    Handler HandleGetAwardChangeInfo;
    Handler HandleGetBulletinInfo, HandleSendGetPopupEventConfReq, HandleSendGetLobbyEventReq,
        RefusedSendGetLobbyEventReq, HandleSendGetUserInviteHistoryInfo, HandleSendCheckInviteActAwardReq;

    // A request that is under way, and who waits for its reply.
    struct AsyncWebMsgInfo {
        int type = 0;
        std::string body = {};  // without its head
        std::vector<uint64_t> listeners = {};
        unsigned changes = 0;  // m_iListChanges when it was sent
    };
    // Only who waits can read the reply.
    WebMsgResult SendBy(WebMsgRequest request, WebMsgWay way, const ReadReply& read);
    WebMsgResult SendAndWait(const WebMessage& message, const std::string& text, const ReadReply& read);
    void Post(AsyncWebMsgInfo info, const std::string& text);
    // False if no equal request is under way.
    bool AddWebMsgTypeInterface(int type, std::string_view body, uint64_t listener);
    // The one whose reply has come.
    AsyncWebMsgInfo TakeRequest(int type);
    unsigned m_iListChanges = 0;  // requests that change lists, so far

    // --- OpenPayment.cpp: whether a payment was made whose answer is lost
    // What loses one answer mostly loses the next, so that the question may stay open.
    void AskAboutPayment(int type);
    // Until it's answered, whoever wants to pay again asks in place of that.
    WebMsgResult AskInsteadOfPaying();
    int m_iOpenPayment = 0;  // its type

    void SortGames();

    enum ResUpdate { kNoUpdate, kMainUpdate, kExtraUpdate };
    void StopDownloads();
    bool StartResUpdate(ResUpdate update, const std::string& list);

    std::vector<AsyncWebMsgInfo> m_vcWebMsgTypeInterface;  // in the order in which they were posted
    bool m_bIsPosting = false;
    ResUpdate m_iResUpdateState = kNoUpdate;
    double m_dResUpdateLimit = 0;                      // steady seconds: nobody waits any longer
    int m_iNowResourceURLIndx = 0;                     // 0 the main server, 1 to 10 the others
    std::unique_ptr<Downloader> m_pPackageDownloader;  // of a new application
    std::vector<ProxyInfo> m_vcProxyInfo;
    int m_iWaitHttpMsgNum = 0;
    std::vector<std::string> m_vcDelHeadIcon;  // files that go, a few in each frame
    int m_iUpSingleLocalFailNum = 0;
    int m_iLastPipFlag = 0;  // what the platform was told
    static inline uint32_t m_UserInfoEncryt = 0;
};
