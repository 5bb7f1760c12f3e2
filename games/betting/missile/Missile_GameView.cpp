#include "games/betting/missile/Missile_GameView.h"

#include "app/GameSceneBase.h"
#include "games/betting/missile/Missile_BaseBetUnLockLayer.h"
#include "games/betting/missile/Missile_BounsLayer.h"
#include "games/betting/missile/Missile_CardTypeDetail.h"
#include "games/betting/missile/Missile_GameLogic.h"
#include "games/betting/missile/Missile_GameTopLayer.h"
#include "games/betting/missile/Missile_JPRuleLayer.h"
#include "games/betting/missile/Missile_KeyBoardLayer.h"

namespace ns_brmissile {

namespace {
enum RefusalLine {
    kWaitForRoundLine = 6,
    kLevelLine = 10,
    kBetFirstLine = 39,
    kMustCollectLine = 40,
    kClosedLine = 42
};
}

Missile_GameView::Missile_GameView(B_MoreGameInterface* host)
    : BetListView(host, {kMissileGame,
                         "airboom_bgm.mp3",
                         {"vk_missile_word.plist", "vk_missile_ui.plist", "vk_missile_other.plist"}}) {}

void Missile_GameView::onExit() {
    BetListView::onExit();
    Missile_RoomInfo::Destroy_RoomInfo();
}

B_GameLogic* Missile_GameView::createGameLogicAndRoomInfo() {
    Missile_RoomInfo::sharedBandarRoomInfo();
    return make<Missile_GameLogic>(this);
}

void Missile_GameView::InitGameElement() {
    Drop(m_pBetLayer);
    Drop(m_pTable);
    Drop(m_pHistoryCard);
    Drop(m_pTopLayer);
    Drop(m_pRankLayer);
    Drop(m_pJackpotLayer);
}

void Missile_GameView::AddGameElement() {
    if (m_pTable) return;
    m_pTable = PutAt(this, make<Missile_Table>(), m_ptSceneMid, -1);
    m_pTable->initTable(this);
    m_pBetLayer = PutAt(this, make<Missile_BetLayer>(), m_ptSceneMid);
    m_pBetLayer->initCallBack(this);
    m_pJackpotLayer = PutAt(this, make<Missile_JackpotLayer>(this), m_ptSceneMid);
    m_pRankLayer = PutAt(this, make<Missile_RankLayer>(), m_ptSceneMid);
    m_pHistoryCard = PutAt(this, make<Missile_HistoryCard>(), m_ptSceneMid);
    m_pTopLayer = PutAt(this, make<Missile_GameTopLayer>());
    m_pTopLayer->initGameTopLayer(this);
}

void Missile_GameView::ResetAllGameInfo() {
    BetListView::ResetAllGameInfo();
    InitGameElement();
    for (const char* name : {kPickGame, kJackpotWin, kAircraft, kKeyBoard, kCollectAni, kJackpotRules,
                             kWaitTip, kWarning, kResultPage})
        removeChildByName(name);
    Room().Reset();
    ForgetRequests();
}

// What he has collected counts when it has flown to the bar.
void Missile_GameView::RefreshMoney(int) {
    const int64_t flying = getChildByName(kCollectAni) ? m_llCollected : 0;
    if (m_pTopLayer) m_pTopLayer->setMoney(Minus(Room().m_SelfNode.m_llMoney, flying));
}

void Missile_GameView::LetPlayerGo() {
    Room().m_iMyBetArea = 0;
    ForgetRequests();
}

void Missile_GameView::ForgetRequests() {
    m_iAskedArea = 0;
    m_bAskedCollect = false;
}

void Missile_GameView::CallBackShowRule() { ShowRulePages<Missile_CardTypeDetail>(); }

void Missile_GameView::ShowStrip(int line, float seconds) {
    GameSceneBase::ShowMsgBox(0, MissileText(line), kMsgStripThenConfirm, this, {}, {}, seconds);
}

// --- what the widgets ask for

void Missile_GameView::CallBackGameAni(int command, int value) {
    const Missile_RoomInfo& room = Room();
    switch (command) {
        case kCountWin:
            // The radar may show the next round's bombs already.
            if (room.GetState() != kPhaseBetting) m_pBetLayer->ShowWaitBoomAni();
            return m_pBetLayer->RaiseWinMoneyTo(room.m_llTotalWinMoney);
        case kShowUnlockPage:
            ShowInMiddle(make<Missile_BaseBetUnLockLayer>(this), BetUnLockPage::kName, BetUnLockPage::kOrder);
            return;
        case kShowJackpotRules: ShowInMiddle(make<Missile_JPRuleLayer>(), kJackpotRules, 101); return;
        case kResultClosed: return AfterResult();
        case kAutoSwitchedOn: return m_pBetLayer->SetAutoBet();
        case kSendCollect: return SendCollect();
        case kShowPickGame: return ShowPickGame(value);
        case kShowKeyBoard: return ShowKeyBoard();
        case kGoShopping: return MayShop() ? GoShopping() : ShowStrip(kWaitForRoundLine, 1);
        case kStakeChanged: return m_pJackpotLayer->RefreshJPProgress();
        case kJackpotShown: return AfterJackpot();
        case kSendClaim: return SendClaim();
        case kLeaveToLobby: return Leave();
        case kSoundSwitchedOn: return PlayBKMusic();
        default: return;
    }
}

// Before the room has told its table, it may have a bet of his.
bool Missile_GameView::MayShop() const {
    return Room().GetState() != kPhaseNone && !HasBet() && !Room().m_bAutoBet;
}

void Missile_GameView::AfterResult() {
    const Missile_RoomInfo& room = Room();
    m_pJackpotLayer->RefreshJPProgress();
    m_pBetLayer->SetContinueWinNum(room.m_iContinueWinNum);
    if (room.m_iBounsTier != kNoTier) return ShowPickGame(room.m_iBounsTier);
    if (room.IsAtAutoTarget()) return SendCollect();
    ShowKeptAward();
}

void Missile_GameView::ShowKeyBoard() {
    const Missile_RoomInfo& room = Room();
    if (room.GetState() != kPhaseBetting) return;
    if (room.m_iMyBetArea == 0) return ShowStrip(kBetFirstLine, 1);
    ShowInMiddle(make<Missile_KeyBoardLayer>(), kKeyBoard, 101)->initCallBack(this);
}

void Missile_GameView::ShowPickGame(int tier) {
    if (IsTier(tier)) ShowInMiddle(Missile_BounsLayer::create(this, tier), kPickGame, 10);
}

void Missile_GameView::SendCollect() {
    m_bAskedCollect = true;
    Send(Missile_BetReq{.iArea = kCollect});
}

// A claim without an answer leaves the tier in the room, which tells it again at the next login.
void Missile_GameView::SendClaim() {
    constexpr float kLongestWait = 60;
    const Missile_RoomInfo& room = Room();
    Send(Missile_BetReq{.iBetValue = room.m_iBetValue[room.m_iBetIndex], .iArea = kClaimJackpot});
    if (Node* game = getChildByName(kPickGame)) RemoveAfter(game, kLongestWait);
}

void Missile_GameView::AfterJackpot() {
    removeChildByName(kPickGame);
    removeChildByName(kJackpotWin);
    Room().m_iBounsTier = kNoTier;
    RefreshMoney(kMyPos);
    PlayBKMusic();
    CallBackGameAni(kSendCollect, 0);
}

void Missile_GameView::Leave() {
    if (HasBet()) return ShowStrip(kWaitForRoundLine);
    UpdateLobbyUserInfo(Room().m_SelfNode, false);
    CallBackQuitGame();
}

// --- betting. Nothing changes until the server answers.

void Missile_GameView::CallBackBetReq(int area, int64_t stake) {
    Missile_RoomInfo& room = Room();
    if (area == room.m_iMyBetArea || area == m_iAskedArea || getChildByName(kWaitTip)) return;
    const bool hasBet = room.m_iMyBetArea != 0;
    if (room.GetState() != kPhaseBetting && !hasBet) return ShowStrip(kClosedLine);

    const bool isPaidFor = hasBet || room.m_iContinueWinNum != 0;
    if (const auto refusal = room.CheckMyCanBet(stake); !isPaidFor && refusal != BetListRoom::kBetAllowed) {
        room.m_bAutoBet = false;
        room.m_iAutoArea = 0;
        m_pBetLayer->SetAutoBet();
        return ShowBetErrorTip(refusal);
    }
    if (room.m_iContinueWinNum == room.MostWins()) return ShowStrip(kMustCollectLine);
    if (room.m_iBetUnit < 1) return;
    m_pBetLayer->SetBtnEnable(false, Missile_BetLayer::kLevelButtons);
    m_iAskedArea = area;
    Send(Missile_BetReq{.iBetValue = static_cast<int32_t>(stake / room.m_iBetUnit), .iArea = area});
}

void Missile_GameView::ShowBetErrorTip(BetListRoom::BetCheck refusal) {
    if (refusal == BetListRoom::kTooFewCoins) return CallBackShowChargeLayer();
    Say(this, FormatText(MissileText(kLevelLine), Room().m_iMinLevel));
}

void Missile_GameView::CallBackAuto(int area) {
    if (Room().m_iContinueWinNum != Room().MostWins()) CallBackBetReq(area, Room().Stake());
}

}  // namespace ns_brmissile
