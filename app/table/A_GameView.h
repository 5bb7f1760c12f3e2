// What all seated games share: the table, its seats, its connection, and what opens beside the cards.
#pragma once

#include <string>
#include <vector>

#include "app/Callbacks.h"
#include "app/net/ConnectionNotice.h"
#include "app/net/GameViewBase.h"
#include "app/net/QueueHold.h"
#include "app/table/A_TableInfo.h"
#include "app/table/TableMessages.h"
#include "app/table/TopBarPictures.h"
#include "common/MessageBoxType.h"
#include "framework/Windows.h"
#include "platform/PlatformListeners.h"

class IActivityColumn;
class PZLoadingBase;

namespace ns_agame_qv_game {

// The base of a seated game. It keeps the game's A_TableInfo, which must exist before the view enters, up to
// date with the server and asks for seats; the game draws the table in the hooks. Places that hooks hear are
// those on the screen, where the player himself is at kMyPos. An override of anything but a hook calls the
// base for the cases that it doesn't treat itself.
class A_GameView : public GameViewBase, public IGameShare, public IGameCallBack, public IWorldChatCallBack {
public:
    static constexpr int kMyPos = 1;
    static constexpr int kFriendRoom = 1;  // a room type: its requests for a seat name no seat

    A_GameView(PZLoadingBase* loading, int roomType);

    void onEnter() override;
    void onExit() override;
    virtual void AddTopLayerPlist();

    // --- A_GameView.cpp: messages
    void CallBackUpdate(int64_t now) override;
    bool CallBackFirstHandleMainSocketNetMsg(Bytes message) override;
    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    void CallBackHandleAllSocketNetMsg(Bytes message) override;
    // Where the player is, if the device knows.
    void SendGPSInfoReq();
    void SendRefreshUserInfo(int kind);
    // For the owner of a friends' room.
    void SendKickPlayer(int userId);
    void SendDissolveRoom();
    void CallBackSmallGameBet(int64_t bet) override;
    void CallBackSmallGameChange(Bytes keptCards) override;
    int GetRoomType() override { return m_iRoomType; }
    // No code calls these two at present.
    int CallBackGetGameStatus() override { return Table().m_iTableState; }
    void CallBackNowNextGameTime(int time) override { m_iNextGameTime = time; }
    void AddChildToGameView(Node* node, int zOrder, bool);
    virtual Node* GetParentNode() { return this; }

    // --- A_GameViewSeats.cpp: seats, readiness and leaving
    // False if a watcher has too few or too many coins for the room, which he is told.
    virtual bool JudgeSitDown(int);
    void SendSitReq(int kind = 0, int serverSeat = TableSitReq::kAnySeat, int followedUserId = 0,
                    int extra = 0);
    // Here if there's room, else at another table.
    void SendSitNowTable();
    void SendReadyReq();
    // False if he may not change the table, which he is told.
    bool SendLeaveTableReq(int reason);
    // Brings money to a seat, -1 is any. `isKept`: it's what the player had left at the table before.
    void SendGameIntoMoneyReq(int64_t amount, bool isAuto, bool isKept, int serverSeat);
    void CallBackStandUp() override;
    void CallBackChangeTable(int isAsked) override;
    void CallBackSetTuoGuan(bool on) override;
    void CallBackGameEndAuto(int choice) override;
    virtual void HandleGameInfoRes(Bytes message);
    virtual void HandlePlayerInfo(Bytes message);
    virtual void HandlePlayerLeaveTableNotice(Bytes message);
    virtual void HandleSitDownRes(Bytes message);
    virtual void HandleReadyNotice(Bytes message);
    virtual void HandleGameTuoGaun(Bytes message);
    virtual void HandleGameIntoMoneyRes(Bytes message);
    // Somebody is taken away from the table.
    virtual void SubPlayerToTable(int clientPos);
    virtual void PlayerSitDownOK(int result);
    virtual void PlayerStandUp();
    virtual void OtherPlayerAgainBack(int clientPos);
    // 0 stops the countdown.
    virtual void PlayGameStartTime(int seconds);

    // --- A_GameViewConnection.cpp: trouble with the connection, and entering again
    void CallBackKickOutServerNotice(int code, const CommonClientRes* notice) override;
    void CallBackNetDelayTime() override;
    void CallBackAuthenResOK(int withoutRoomList) override;
    void CallBackGameEnterBackGround() override;
    void CallBackGameEnterForeGround() override;
    void CallBackShowBullInfo(Bytes message) override;
    void CallBackHandleNetWorkTestNotice(Bytes message, bool isAnswer) override;
    // Shows the whole message about a player with VIP rights.
    void CallBackShowIntoGameTips(const std::string& message) override;
    void ClosseAllConnect() override;
    void ReconnectSocket() override;
    // Unless the server has sent the player away.
    virtual void AutoConnetGameServer();
    virtual void ResetAllGameInfo();
    virtual void HandleAgainLoginRes(Bytes message);
    virtual void HandleFDDissolveRoom(Bytes message);

    // --- A_GameViewAwards.cpp: the end of a hand, awards, and what the lobby learns of the player
    // 1 if the player simply goes on, 0 if something was done and the hand is cleared away.
    virtual int IFContinueGame();
    virtual void OneGameResetGameInfo();
    virtual void ShowGetAwardAni(int kind, int64_t amount);
    void CallBackGetAward(int kind, int64_t amount) override;
    virtual void HandlePlayerUpdateLv(Bytes message);
    // Games call it after a hand.
    virtual void ShowAddExpAni();
    virtual void HandleRefreshUserInfo(Bytes message);
    // Coins that the player has got outside the table.
    void CallBackRefreshMoney(int64_t gain) override;
    void CallBackHandleActiveMoney(Bytes message) override;
    virtual void UpdateLobbyUserInfo(const A_PlayerNode& player, bool handEnded);
    virtual void AddOneGameGetLottery(int amount);
    // The player's own record while he watches.
    virtual void SetAuthenPlayerInfo(Bytes playerInfo);
    void CallBackQuitGame() override;
    void CallBackQuitGameLog() override;
    void CallBackClickQuickToLobby() override { CallBackQuitGame(); }

    // --- A_GameViewMoney.cpp: for players whose coins don't fit the room
    virtual void AutoChangeServer();
    virtual void AutoIntoShop();
    void CallBackCloseShop(int kind) override;
    void CallBackGetJiuJi(int kind, int64_t amount) override;
    // No code calls it at present.
    void CallBackCloseAds() override;

    // --- A_GameViewCoinRace.cpp
    virtual void ShowCoinRankPanel();
    virtual void SendCoinRankInfoReq();
    virtual void HandleCoinRankInfo(Bytes message);
    void ShowCoinRankLayer() override;
    void CallBackCoinRankCommon(int kind, int value) override;

    // --- A_GameViewChat.cpp
    // No code calls it at present.
    void CallBackSendChatText(const std::string& text) override;
    void CallBackSendQuickChat(int, int number, const std::string& text) override;
    // The second one shows it to the player too.
    virtual void CallBackSendFace(int face);
    void CallBackSendMyFace(int face) override;
    // At a place, or at everybody with 99.
    void CallBackSendFaceAni(int face, int target) override;
    virtual void HandleGameChatInfo(Bytes message);
    virtual void HandleGameFaceInfo(Bytes message);
    virtual void ShowFaceAni(int face, const Vec2& start, const Vec2& end, int zOrder);

    // --- A_GameViewActivities.cpp: activities, guides, sharing and reports
    void CallBackHandleActGameBaseTaskInfo(Bytes message) override;
    void CallBackHandleActGameBaseTaskTips(Bytes message) override;
    void CallBackHandleActGameGetLiBao(Bytes) override {}
    void CallBackShopClickLuaAct() override;
    // A ColumnIcon.
    bool CheckCanShowAct(int activity) override;
    // Where icons lie.
    virtual void SetGameActInfo(Vec2& place, float& value);
    virtual void SetSmallGamePos(Vec2& first, Vec2& second, Vec2& third);
    virtual Vec2 GetTimeLimitTaskPos();
    virtual void SetSkyFallBoxPos(Vec2& place, int& tipsDirection);
    virtual void SetGameBankIconPos(Vec2& place);
    void CallBackUpGetTJBXReward(int type, int64_t amount) override;
    void CallBackGetXSRWReward(int64_t reward) override;
    void CallBackShowXSRWIcon() override;
    void CallBackSmallGameGetReward(int64_t reward) override;
    void CallBackShowRule() override;
    void CallBackShowAwardChange() override;
    void CallBackShowActiGuideLayer(const std::string& name) override;
    virtual void CloseShowLayer();
    void CallBackShare(int shareType, const std::string&) override;
    void SendShareLogReq(int, int result, const std::string&) override;
    // Players met in this hand may become friends.
    virtual void AddTJFriendInfo();
    // Reports a step of the player; see TableStep.
    void CallBackSendUserActiveInfo(int kind) override;
    std::string CallBackGetTopLayerUIFileName(ENUM_TOP_UI_ID picture) override {
        return TopBarPicture(picture);
    }

    // --- hooks: the game's own table
    virtual Vec2 GetExpAniPos() = 0;  // where gained experience shows
    virtual void RefreshMoney(int) {}
    virtual void RefreshYBNum(int) {}
    virtual void RefreshVip(int place) {}                          // the frame of his head
    virtual void PlayFaceAni(int face, int fromPos, int toPos) {}  // to 99: everybody
    virtual void ShowPlayerMyFace(int face, int clientPos) {}
    virtual void ShowPlayerChatText(const std::string& text, int clientPos) {}
    virtual void ShowTablePlayerNextTime(int) {}
    virtual void InitGameElement() {}  // its members; runs when the view enters and leaves
    virtual void AddGameElement() {}   // its nodes
    virtual void GetGameInfoOK(Bytes gameInfo) {}
    virtual void PlayBKMusic() {}
    virtual void AddPlayerToTable(int clientPos) {}
    virtual void MySelfAgainBack() {}
    virtual void OtherPlayerDisconnect(int clientPos) {}
    virtual void PlayerReadyOK(int clientPos) {}
    virtual void PlayerTuoGuan(int clientPos, bool on) {}
    virtual void PlayerAgainLoginRes(Bytes gamePart) {}
    virtual void PlayerAgainLoginRes2(Bytes message, int gamePartOffset) {}
    virtual void SetGameEndAuto(int choice) {}
    virtual void ShowGameEndAuto(int choice) {}  // at the own seat
    virtual void ShowBackUpIntoMoneyTips(int64_t money) {}
    virtual void ShowMyDelayTime(int milliseconds) {}
    // Whether it tells of something that he has got beside what the hand has brought.
    virtual bool IsPayment(Bytes message) const;
    // Whether the table must be drawn anew after each login.
    virtual bool IfResetAllGameInfo() { return false; }
    virtual void OneStartResetGameInfo() {}
    virtual void BreakOffDeal() {}  // so that no message waits for its end
    virtual void HandleFDChangeOwner(Bytes message) {}

protected:
    static A_TableInfo& Table() { return *A_TableInfo::sharedTableInfo(); }
    // Null unless the player himself sits; a watcher sees somebody else at his place.
    static A_PlayerNode* Me();

    template <class Record>
    void Send(const Record& record) {
        SendMsgToMainSocket(RecordBytes(record), record.head.usType);
    }
    // HandleGameInfoRes without the request for a seat. False if he leaves instead, as he has chosen.
    bool TakeGameInfo(const TableGameInfo& info, Bytes message);
    // After a login the game itself asks for a seat, since only that leads to a table.
    void AskForSeat(int followedUserId = 0) { RequestSeat(0, TableSitReq::kAnySeat, followedUserId, 0); }
    // Whom to follow to his table, once; 0 is nobody.
    static int TakeFollowedPlayer();
    void SendLeave(int reason) { Send(TableLeaveReq{.iReason = reason}); }
    // The message box over this view, which its cameras show too.
    void ShowBox(MessageBoxType type, const std::string& text, const Job& confirm = {},
                 const Job& cancel = {}, float seconds = 0);
    void ShowWaitingBox(float seconds);
    // What GameLogicLayer::IFNowServerContinue says about this room.
    int JudgeMoney(int64_t money, int64_t compared = -1) const;
    // Offers another server or the shop for an answer of JudgeMoney; false if it's neither 1 nor -1.
    bool ShowMoneyPrompt(int answer, MessageBoxType tooRichBox = kMsgTellCross2, const Job& cancel = {});
    Job QuitJob();
    // For the hand's end.
    void ForgetChoice();
    // The room has told the table anew. False if he leaves.
    bool TakeKeptChoice();
    // Opens a window of a higher room as a child of that name. Null if there is one already, or no such
    // window.
    Node* AddWindow(const std::string& window, const std::string& name, int zOrder,
                    WindowRequest request = {});
    // To the seat, or to the lobby's record while the player watches.
    void AddMoney(int64_t amount);
    void AddLottery(int64_t amount);

    // What he has chosen for the hand's end, while the table doesn't have it: after a new login, and while
    // the room hasn't answered.
    int m_iKeptChoice = kAfterHandNothing;
    bool m_bHandIsPaid = false;   // his record has all that the hand has brought or cost him
    int m_iReconnectPending = 0;  // 1 from the offer to connect again until the table is back
    int m_iKickNoticeShown = 0;
    int m_iRoomType;
    int m_iReliefShareType = 0;
    int m_iShareType = 0;  // with kShareForRelief the connection is closed until the award
    int m_iNextGameTime = 0;
    std::vector<int64_t> m_vcLevelExp;  // by level, from 0 to 99
    Vec2 m_ptTableCentre;
    WeakRef<Node> m_pActivity;  // the column of activities, while the view is on stage

private:
    // What the room still has to hear or to grant. kWatch: he doesn't want the seat that a new login brings.
    enum class SeatWish { kNone, kSeat, kWatch };

    void ReadLevelConf();
    void AddTopLayer();
    void RemovePlayer(int clientPos);
    void ClearSeats();
    // The room may still answer probes, but has been silent about the hand for far longer than a turn lasts.
    bool IsHandStuck() const;
    void LeaveStuckHand();
    void HandleOwnLeave(int reason);
    void HandleOtherLeave(int reason, int clientPos);
    void StartOrGetReady();
    // False if he may not sit down, which he is told.
    bool RequestSeat(int kind, int serverSeat, int followedUserId, int extra);
    bool OnlyWatches() const { return m_seatWish == SeatWish::kWatch; }
    void LeaveUnwantedSeat();
    void ShowChatButton();
    // Who only watches gets a seat too.
    void LogInToPlay();
    void ForgetFinalLoss();
    void ShowConnectionError(int code);
    void ShowServerNotice(const CommonClientRes& notice);
    void ShowFinalNotice(const ConnectionNotice& notice, const Job& leave, bool isOfLoss);
    // Each is false if something else was done.
    bool GoesOn();
    bool StaysWithMoney();
    // Whether a hand may still run that his record doesn't have the end of.
    bool HasOpenHand() const;
    // Whether the room may have paid him something that the lobby doesn't know of, or still do so.
    bool HasStakes() const;
    void GiveLevelAward();
    // Their window waits until it covers neither his turn nor another award.
    void ShowActivityCoins();
    void ContinueAfterAward();
    // Gives back one lock of an award or a task.
    static void UnlockMessages();
    // With so few coins that there is relief.
    static bool IsPoor();
    void LeaveOrGetRelief();
    void GetReliefSoon();
    void GetRelief();
    // `isRepeated`: an earlier request may have brought it.
    void GetAdAward(bool isRepeated = false);
    void ChangeServerDelayTimer(float);
    void SendChat(TableChat::Kind kind, int index, const std::string& text = {});
    // Null while there is none.
    IActivityColumn* ActivityColumn() const;

    FinalNotice m_finalNotice;
    QueueHold m_lossHold;
    SeatWish m_seatWish = SeatWish::kNone;
    bool m_bSentAway = false;      // by the room
    bool m_bHasReturned = false;   // and the connection hasn't failed since then
    bool m_bRecordIsOld = false;   // since a new login, until the room tells it anew
    bool m_bTicketsOld = false;    // the lobby's, since a new login, until it gets those of his record
    int64_t m_llLastMove = 0;      // when the room was last heard of the hand, as GetTime tells it
    int m_iNewActivityCoins = 0;   // booked, but not shown yet
    bool m_bBuyInAsked = false;    // and the server hasn't granted it yet
    bool m_bActInfoShown = false;  // the column shows a task
    bool m_bAsksForRanks = false;  // of the race for coins, from the first request on
};

}  // namespace ns_agame_qv_game
