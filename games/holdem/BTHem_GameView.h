// The screen of bonus hold'em.
#pragma once

#include "app/net/QueueHold.h"
#include "app/table/A_GameView.h"
#include "games/holdem/BTHem_TableInfo.h"

namespace ns_bouns_them_qv_game {

class BTHem_GameSeatLayer;
class BTHem_GameTopLayer;
class BTHem_GuideLayer;

// Up to five players each play against the dealer. The server deals, decides and settles; the view turns its
// messages into the table's state, drives the widgets and sends the player's bets. It doesn't check their
// order, and handles them only on stage. A newcomer first plays a guided hand without the server.
class BTHem_GameView : public A_GameView {
public:
    static constexpr char kGuideComplete[] = "bonusdz_guide_complete";  // a stored setting

    // --- BTHem_GameView.cpp: the scene
    explicit BTHem_GameView(PZLoadingBase* loading = nullptr);
    ~BTHem_GameView() override;
    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void AddTopLayerPlist() override;
    void InitGameElement() override;
    void AddGameElement() override;
    void ResetAllGameInfo() override;
    void OneGameResetGameInfo() override;

    // What is flat lies on the view itself, before the tilted table.
    void AddChildToUICameraLayer(Node* node, int zOrder) { addChild(node, zOrder); }
    void AddChildTo3DCameraLayer(Node* node, int zOrder);
    // Shows the table's camera what has come since the last time.
    void Set3DCameraMask();
    void SetOtherCameraState(bool visible);

    void CallBackQuitGameLog() override;
    void CallBackGameEnterBackGround() override;
    void CallBackGameEnterForeGround() override;
    void CallBackGameStart() override { SendReadyReq(); }
    void CallBackShowRule() override;
    void ShowMyDelayTime(int milliseconds) override;
    bool UseDefaultTopStartTime(int, Node*) override { return true; }
    void PlayBKMusic() override { BTHem_Tool::PlaySoundByIndex(kSoundMusic, true); }
    void SetGameActInfo(Vec2& place, float& value) override;
    Vec2 GetExpAniPos() override { return kRing.Position(kMyPos, true) + Vec2{0, 85}; }

    // --- BTHem_GameViewSeats.cpp: seats, the guide and the chat
    // Null for an empty place, and for any other number.
    BTHem_PlayerInfo* SeatAt(int place) const {
        return kRing.Has(place) ? m_pPlayerInfo[place].get() : nullptr;
    }
    // The occupied ones, by place.
    std::vector<BTHem_PlayerInfo*> Seats() const;
    // Null while the player has no seat.
    BTHem_PlayerInfo* GetSelfPlayerInfo() const;
    // Nobody there has anything to lose in this round.
    bool JudgePlayerCanGiveUp(int place) const;
    void HandleGameInfoRes(Bytes message) override;
    void GetGameInfoOK(Bytes gameInfo) override;
    void HandlePlayerInfo(Bytes message) override;
    void AddPlayerToTable(int place) override;
    void SubPlayerToTable(int place) override;
    void PlayerSitDownOK(int result) override;
    void OtherPlayerAgainBack(int place) override;
    void OtherPlayerDisconnect(int place) override;
    void RefreshMoney(int place) override;
    void RefreshVip(int place) override;
    void CallBackGameAni(int kind, int value) override;

    // Its end is stored, and connects again.
    void PlayerGuide(bool start);
    void DoNextGuide();

    void CallBackShowPlayerDetails(int place) override;
    void CallBackSendFaceAni(int face, int target) override;
    void PlayFaceAni(int face, int from, int to) override;
    void ShowPlayerMyFace(int face, int place) override;
    void ShowPlayerChatText(const std::string& text, int place) override;

    // --- BTHem_GameViewRound.cpp: bets and deals
    void CallBackHandleMainSocketNetMsg(Bytes message) override;
    void PlayerAgainLoginRes(Bytes gamePart) override;
    void SendBetReq(BTHEM_BET_TYPE kind, int64_t amount);
    // Does an AfterHand now; in a round the server is asked first.
    void SendGiveUpReq(int action);
    // The same with the one that waits for the round's end.
    void OnGiveUp();
    void SetGameEndAuto(int action) override;
    void ShowGameEndAuto(int action) override;

private:
    enum BTHEM_TIMER_ID {
        BTI_NEXT_GAME = 100,
        BTI_SHOW_NEXT_POT = BTI_NEXT_GAME,  // plus the entry of the showdown that is on
        BTI_LOSSES = 109,
        BTI_WINS = 110,
        BTI_DEAL = 111,
        BTI_CARD_TYPE_END = 112,
        BTI_READY = 113,
        BTI_STAKES = 114,
    };
    using Seat = BTHem_PlayerInfo;

    static bool IsWatching() { return Table().m_iTableState == kTableWatching; }
    static bool IsPlaying() { return Table().m_iTableState == kTableInHand; }
    // Unless the player watches, or waits for the next one.
    static void JoinRound();
    // If he has a seat, but no part in the round.
    static void TellToWait();
    Seat* SeatOf(int serverSeat) const { return SeatAt(Table().GetClientTablePos(serverSeat)); }

    void CreateCameraLayer();
    void AddTableWidgets();
    // Ends all that a round has left on the table or is still to do there.
    void ClearViewInfo(bool removeLayers);

    Seat* AddSeat(int place);
    void RemoveSeat(int place);
    void TurnToOwnSeat();
    void StartGuide(PlayerInfoNotice me);
    void EndGuideMode();

    void HandleDealCards(Bytes message);
    void DealHoleCards(const BTHem_DealCardsMsg& deal);
    void HandleBetServer(Bytes message);
    void OpenStakes();
    static void AskForBet(int round);
    void HandleBetNotice(Bytes message);
    static void TakeStake(Seat& seat, const BTHem_BetNoticeMsg& notice);
    static void TakeMissedStake(Seat& seat, int64_t stake);
    static void TakeDecision(Seat& seat, int round, int kind);
    // His chips, and the tag of his last decision.
    static void ShowBets(const Seat& seat);
    static void RestoreSeat(Seat& seat, const RoundState& round);
    void HandleGiveUpRes(Bytes message);
    void GiveUpNow(int action);
    void OnCancelGiveUp();

    // --- BTHem_GameViewResult.cpp: the showdown. Its entries count from 1, and the dealer is the last.
    void HandleGameResult(Bytes message);
    void TakeMissedBets(Seat& seat) const;
    void BookOwnResult();
    // Null if the result shows fewer.
    Seat* GetPlyerInfoByIndex(int entry) const;
    void ShowPotAni(int entry);
    void RevealDealer();
    void RevealPlayer(Seat& seat);
    // Lights the five cards of that hand, and names it. Returns the seconds until the next one.
    float ShowBestHand(Seat* seat);
    void LightTableCard(Card card);
    void ShowCardTypeAni(int type, int rate, int sex);
    void ShowBonusRate(int rate);
    void ShowCardTypeAniEnd();
    void ShowNextPot();
    void PlayAllPlayerCoinFlyAniFormPot();
    void ShowPlayerWinBet();
    // Returns the seconds that it takes.
    float ShowWinOf(const Seat& seat);
    void ReadyToNextGame();

    std::array<RefPtr<Seat>, kSeats> m_pPlayerInfo;
    RefPtr<BTHem_GameTopLayer> m_pGameTopLayer;
    RefPtr<BTHem_GameSeatLayer> m_pSeatLayer;
    RefPtr<BTHem_GuideLayer> m_pGuideLayer;
    RefPtr<Node> m_pUICameraLayer, m_p3DLayer;
    RefPtr<Node> m_pShowdownSteps;  // its actions end with the round
    RefPtr<ExSkeletonAnimation> m_pBonusAni, m_pHandTipsAni;

    bool m_bRuleShown = false;
    bool m_bStakesAnnounced = false;
    BTHem_GameResultMsg m_result;
    int m_iPotIndex = 0, m_iPotCount = 0;
    QueueHold m_resultHold;
};

}  // namespace ns_bouns_them_qv_game
