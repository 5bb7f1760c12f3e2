// The base of every betting game's screen: its way in and out, its connection, and what opens beside the
// game.
#pragma once

#include "app/AniManage.h"
#include "app/net/ConnectionNotice.h"
#include "app/net/NetTest.h"
#include "games/betting/BIGameCallBack.h"
#include "games/betting/B_ActInterface.h"
#include "games/betting/B_GameLogic.h"
#include "games/betting/B_MoreGameInterface.h"
#include "games/betting/B_RoomInfo.h"

class IActivityColumn;

namespace ns_bgame_qv_game {

// It pumps its logic every frame and handles the messages that all betting games share. The game draws its
// rounds in the hooks. Handlers take whole messages, and drop those that are too short.
class B_GameView : public PZGameLayer, public BIGameCallBack {
public:
    explicit B_GameView(B_MoreGameInterface* host);
    // Before it enters.
    void InitBaseInfo(const B_GlobalInfo& info) { m_GlobalInfo = info; }

    // --- B_GameView.cpp: in and out
    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;
    // Looks for a server in a moment, or at once.
    void StartUpGame();
    void CallbackStartUpGame() { m_pLogic->BlockGetServerInfo(); }
    void CallBackResUpdateEnd(int) { CallbackStartUpGame(); }
    void CallBackQuitGame() override;
    void QuitGame(Ref*);
    void QuitGameToLogin(Ref*);
    virtual void ResetAllGameInfo();
    virtual void OneGameResetGameInfo() { m_iAwardGot = 0; }
    void CallBackGameEndAuto(int flag) override;
    // A line on the screen, if the entry asks for them.
    void DebugMessageBox(const std::string& text);

    // --- B_GameViewConnection.cpp
    void CallBackGameError(int kind, int code, const std::string& text);
    void CallBackAuthenResult(int result, int serverId, int lockServerId, int gameId);
    void CallBackAuthenResOK(int state);
    // With code 0 the server sends the player away, else it's a GameConnectionError.
    virtual void CallBackKickOutServerNotice(int code, int type, const std::string& text);
    virtual void ShowMsgBoxQuitGame(const std::string& text, int kind);
    virtual void CloseMsgBox();
    // Unless the room has sent the player away.
    virtual void AutoConnetGameServer(Ref*);
    void SendAuthenReq(int line) { m_pLogic->SendAuthenReq(line, true); }
    void StartNetTest(float interval, int probes) { m_netTest.Start(interval, probes); }
    void StopNetTest() { m_netTest.Stop(); }
    void HandleTestNetNotice(Bytes message);
    // The connection counts as lost: connects again in a moment.
    void CallBackNetDelayTime();
    // An open shop keeps the connections.
    virtual void CallBackEnterBackGround();
    virtual void CallBackEnterForeGround();
    virtual void CallBackGameEnterBackGround();
    virtual void CallBackGameEnterForeGround();

    // --- B_GameViewPlayer.cpp: the room, the player's coins and awards, and the chat
    virtual void HandleGameInfoRes(Bytes message);
    virtual void HandlePlayerInfo(Bytes message);
    virtual void HandleAgainLoginRes(Bytes message);
    virtual void HandleRefreshUserInfo(Bytes message);
    virtual void HandlePlayerUpdateLv(Bytes message);
    virtual void HandleGameBetUnLockInfo(Bytes message);
    static void RefreshMaxBetMoney();
    // What raises the highest bet next; false if nothing does.
    bool ShowNextUnlockBet();
    // How a VIP level is shown beside the bet that it opens.
    static void GetBetUnLockVip(int vip, std::string& icon, std::string& text);
    void SetAuthenPlayerInfo(const BClientPlayerInfo& player);
    void SendRefreshUserInfo(int reason) { Send(BRefreshUserReq{.iReason = reason}); }
    // Asks the web server for the player's record, and waits for it.
    virtual void NextSendWebRefreshUserInfo(Ref*);
    void CallBackRefreshMoney(int64_t gain) override;
    // Nothing happens before the server has told who the player is.
    virtual void UpdateLobbyUserInfo(const B_PlayerNode& player, bool hasPlayed);
    virtual void CallBackHandleActiveMoney(int kind, int amount);
    virtual void ShowGetAwardAni(int kind, int amount);
    void CallBackGetAward(int kind, int64_t amount) override;
    // Shows the award for a new level, which the player has when its show ends.
    virtual void LvUpdateLogic();
    void CallBackIfCanSendQuickChat(int& permit, std::string& tip) override;
    void CallBackSendQuickChat(int soundIndex, int, const std::string& text) override;
    virtual void HandleGameChatInfo(Bytes message);
    void CallBackSendFaceAni(int face, int target) override;
    void ShowFaceAni(int face, const Vec2& start, const Vec2& end, int zOrder);

    // --- B_GameViewWindows.cpp: the shop, guides, notices, activities and the race for coins
    void CallBackShowChargeLayer() override;
    void AutoIntoShop(Ref*);
    void CallBackCloseShop(int code) override;
    void CallBackShowRule() override;
    void CallBackShowAwardChange() override;
    void CallBackShowActiGuideLayer(const std::string& name) override;
    virtual void CloseShowLayer();
    void CallBackShowBullInfo(Bytes message);
    void CallBackShowIntoGameTips(const std::string& message) override;
    virtual void CallBackHandleActGameBaseTaskInfo(Bytes message);
    // A ColumnIcon.
    bool CheckCanShowAct(int activity) override;
    virtual void SetGameActInfo(Vec2& place, float& value);
    virtual void SetGameBankIconPos(Vec2& place);
    virtual void ShowCoinRankPanel();
    void ShowCoinRankLayer() override;
    void CallBackCoinRankCommon(int kind, int value) override;
    virtual void SendCoinRankInfoReq();
    virtual void HandleCoinRankInfo(Bytes message);

    // --- hooks: the game's own
    virtual B_GameLogic* createGameLogicAndRoomInfo() = 0;
    virtual void SetLogic(B_GameLogic*) {}
    virtual void InitGameElement() {}  // forgets its widgets; runs when the view enters and leaves
    virtual void AddGameElement() {}   // makes those that are missing
    virtual void LetPlayerGo() {}      // the room is lost, with whatever he has bet there
    // A bet of his, or a request, whose end the room hasn't told yet.
    virtual bool HasOpenBet() const { return false; }
    // The end of a round is on the screen, and nothing may cover it.
    virtual bool ShowsResult() const { return false; }
    // The room keeps something for him if he leaves now.
    virtual bool HasMore() const { return HasOpenBet(); }
    virtual bool IfResetAllGameInfo() { return false; }
    virtual bool IFContinueGame() { return true; }
    virtual void GetGameInfoOK(Bytes gameInfo) {}
    // The room tells what he has there.
    virtual void HandleTableInfo(Bytes message) {
        m_bLostOpenBet = false;
        m_bRoomHasSpoken = true;
    }
    virtual void AddPlayerToRoom(const BClientPlayerInfo& player, int seat, bool self) {}
    virtual void SubPlayerToRoom(int) {}
    virtual void PlayerAgainLoginRes(Bytes gamePart) {}  // never empty
    virtual void SetGameEndAuto(int flag) {}
    static constexpr int kMyPos = 1;
    virtual void RefreshMoney(int) {}
    virtual void ShowMyDelayTime(int milliseconds) {}
    virtual void PlayBKMusic() {}
    virtual void PlayFaceAni(int face, int from, int to) {}
    virtual void CallBackIfDanMuOver(int& isOver) {}
    virtual void HandleGameBankUpdateRes(Bytes message) {}
    virtual void CallBackShowGameBankIconAni() {}

protected:
    template <class Record>
    void Send(const Record& record) {
        m_pLogic->SendMsgToMainSocket(RecordBytes(record), record.head.usType);
    }
    Job QuitJob();
    Job ShopJob();
    // A notice that counts down, unless it has no seconds.
    virtual void ShowTimedBox(const std::string& text, const Job& confirm, const Job& cancel, float seconds);
    virtual bool HasMsgBox() const;
    virtual void ShowRefreshFailure(const std::string& text);
    // For when a round has shown all it has: the activity coins that have come meanwhile. Once the next round
    // has begun, they wait for the end of that one.
    void ShowKeptAward();
    // The room has counted them already.
    void TakeLevelAward();

    RefPtr<B_GameLogic> m_pLogic;
    B_GlobalInfo m_GlobalInfo;
    Vec2 m_ptSceneMid;
    bool m_bReconnect = true;  // on the way back from the background
    int m_iAwardGot = 0;       // 1 once activity coins were won in this round
    int m_iGameKind = 0;       // the game, for the activities and their icons

private:
    static B_RoomInfo& SharedRoom() { return *B_RoomInfo::sharedRoomInfo(); }
    B_SUB_GAME_ID GameId() const { return static_cast<B_SUB_GAME_ID>(m_pLogic->m_GlobalInfo.m_iGameID); }
    void ReadLocalSetting();
    void AddActivityColumn();
    // Null while there is none.
    IActivityColumn* ActivityColumn() const;

    // A slow phone handles in a long frame what a quick one would have handled in that time.
    void CatchUp();
    // Nobody waits for ever for a room that has his bet and tells nothing of the round.
    void WatchRound(float seconds);
    void LoseRoom();
    // Of the room, or a GameConnectionError.
    void ShowLoginError(int code);
    void NoteOpenBet() { m_bLostOpenBet = m_bLostOpenBet || HasMore(); }
    void DropConnections();
    // The server has told the room anew.
    void WatchConnection();
    void OpenAward(int kind, int amount);

    const WeakListener<B_MoreGameInterface> m_pMoreGame;
    RefPtr<AniManage> m_pAniManage;
    WeakRef<Label> m_pDebugLabel;
    B_ActInterface m_ActInterface;
    WeakRef<Node> m_pCommonActivity;
    NetTest m_netTest;
    FinalNotice m_finalNotice{this, [this] { return HasMsgBox(); }};
    bool m_bReturns = false;        // connects after a time in the background
    int m_iNetLost = 0;             // 1 from the offer to connect again until the room is back
    bool m_bLostOpenBet = false;    // or winnings; what the room has paid since then isn't known
    bool m_bRoomHasSpoken = false;  // it has told what he has there, or refused him
    bool m_bActInfoShown = false;   // the column shows a task
    int m_iAwardToShow = 0;         // activity coins
    int m_iCoinRankReq = 0;         // 1 from the first request on
};

}  // namespace ns_bgame_qv_game
