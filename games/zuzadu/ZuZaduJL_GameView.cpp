#include "games/zuzadu/ZuZaduJL_GameView.h"

#include <algorithm>

#include "common/animation/SpineCache.h"
#include "games/zuzadu/ComboAnimations.h"
#include "games/zuzadu/ZuZaduJL_FreeTaskLayer.h"
#include "games/zuzadu/ZuZaduJL_GameInfoLayer.h"
#include "games/zuzadu/ZuZaduJL_GameWordTips.h"
#include "games/zuzadu/ZuZaduJL_OneTaskLayer.h"
#include "games/zuzadu/ZuZaduJL_PlayerDetailsInfo.h"
#include "games/zuzadu/ZuZaduJL_TableInfo.h"
#include "lobby/logic/Shorthands.h"

namespace ns_zuzadujl_qv_game {

namespace {

constexpr TableStyle kTableStyle{.ring = kRing,
                                 .gameId = kGameId,
                                 .phrases = 0,
                                 .music = "zuzadu_bk_jl.mp3",
                                 .stakeLabel = {0, -30},
                                 .stakeColor = {190, 240, 181},
                                 .activities = {491, 313},
                                 .lastBackwardsPlace = kTopPlace,
                                 .darkensForWatchers = true};

}  // namespace

ZuZaduJL_GameView::ZuZaduJL_GameView(PZLoadingBase* loading) : TileGameView(loading, kTableStyle) {
    State().Reset();
    m_cNowGameVer = 1;
}

void ZuZaduJL_GameView::onEnter() {
    for (const char* skeleton : {"vorn_viz_EFF_winner", "vorn_viz_EFF_victory", "vorn_viz_EFF_lose",
                                 "vorn_viz_EFF_tips", kComboSkeleton})
        SpineCache::GetInstance()->getSkeletonData(skeleton);
    AddPlist("VK_result_res.plist");
    TileGameView::onEnter();
    PutAt(this, Sprite::create("VK_game_bg.jpg"), ScreenMiddle(), -100);
    AddFrame(this, "VZ_game_logo.png", AtMiddle({0, 36}), {.z = -50});
    AddFrame(this, "VZ_game_logo_bet.png", AtMiddle({0, -30}), {.z = -50});
}

TableInfoPanel* ZuZaduJL_GameView::CreateInfoPanel() { return make<ZuZaduJL_GameInfoLayer>(); }

WordTip* ZuZaduJL_GameView::Tips() { return ZuZaduJL_GameWordTips::sharedGameWordTips(); }

TablePlayerCard* ZuZaduJL_GameView::Card() { return ZuZaduJL_PlayerDetailsInfo::sharePlayerDetailsInfo(); }

// --- building and clearing

void ZuZaduJL_GameView::InitGameElement() {
    TileGameView::InitGameElement();
    m_pSendCard = nullptr;
    m_pLeaveCardNum = nullptr;
    m_pSelfHandCard = nullptr;
    m_pLeaveCard = nullptr;
}

void ZuZaduJL_GameView::AddGameElement() {
    Drop(m_pSendCard);
    m_pSendCard = PutAt(this, make<ZuZaduJL_SendCard>(), {}, 10, "line");
    m_pSendCard->initSendCard(this);
    Drop(m_pLeaveCardNum);
    m_pLeaveCardNum = PutAt(this, make<ZuZaduJL_LeaveCardNum>(), {}, 21);
    m_pLeaveCardNum->initLeaveCardNum(this);
    Drop(m_pSelfHandCard);
    m_pSelfHandCard = PutAt(this, make<ZuZaduJL_SelfHandCard>(), {}, 20, "hand");
    m_pSelfHandCard->initSelfHandCard(this);
    TileGameView::AddGameElement();
    ZuZaduJL_OneTaskLayer::shareOneTaskLayer()->CloseOneTask(true);
}

void ZuZaduJL_GameView::ResetAllGameInfo() {
    TileGameView::ResetAllGameInfo();
    Drop(m_pLeaveCard);
    Drop(m_pSelfHandCard);
    Drop(m_pSendCard);
    Drop(m_pLeaveCardNum);
    ZuZaduJL_FreeTaskLayer::shareFreeTaskLayer()->CloseTask(false);
}

void ZuZaduJL_GameView::OneGameResetGameInfo() {
    TileGameView::OneGameResetGameInfo();
    OneStartResetGameInfo();
    ZuZaduJL_OneTaskLayer::shareOneTaskLayer()->CloseOneTask(true);
}

void ZuZaduJL_GameView::OneStartResetGameInfo() {
    Cancel(kClearStep);
    Cancel(kPassStep);
    Drop(m_pLeaveCard);
    m_pLeaveCardNum->ResetNumberScrolle();
    m_pLeaveCardNum->Show(false);
    m_pSelfHandCard->Reset();
    m_pSendCard->Reset();
    m_pGameTopLayer->OneGameReset();
}

bool ZuZaduJL_GameView::IfResetAllGameInfo() {
    return m_pSendCard && (!m_pSendCard->GetAllSendCard().empty() || !m_pSelfHandCard->GetAllCard().empty());
}

void ZuZaduJL_GameView::GetGameInfoOK(Bytes) {
    constexpr int kStakeLine = 3;
    ShowStake(LobbyText(kStakeLine));
}

void ZuZaduJL_GameView::SetGameSoundState(bool on) {
    const char* key = m_GlobalInfo.m_iEnterGameID == kGameId ? "key_jl_sound_open" : "key_jlbet_sound_open";
    UserDefault::getInstance()->setBoolForKey(key, on);
}

// --- seats

void ZuZaduJL_GameView::PlayerStandUp() {
    TileGameView::PlayerStandUp();
    if (State().m_iFreeTaskMode > 0 && ZuZaduJL_FreeTaskLayer::shareFreeTaskLayer()->ChangesAtNextGame())
        LeaveForOtherTasks();
}

void ZuZaduJL_GameView::OtherPlayerDisconnect(int place) {
    constexpr int kOffline = 2;
    if (TableSeat* seat = Seat(place)) seat->ShowTuoGuan(kOffline);
}

void ZuZaduJL_GameView::SetGameEndAuto(int choice) {
    ShowChoiceForHandEnd(choice);
    if (choice == kAfterHandChange && State().m_iFreeTaskMode > 0)
        ZuZaduJL_FreeTaskLayer::shareFreeTaskLayer()->SetNextGameChangTask(false);
}

void ZuZaduJL_GameView::CallBackSitDown(int kind, int place) {
    SendSitReq(kind, Table().GetServerTablePos(place));
}

void ZuZaduJL_GameView::ShowCoins(int place, int64_t change) {
    const A_PlayerNode* player = Table().GetPlayer(place);
    if (player && Seat(place)) Seat(place)->UpdateMoney(player->llMoney, change);
}

void ZuZaduJL_GameView::RefreshMoney(int place) { ShowCoins(place); }

void ZuZaduJL_GameView::RefreshYBNum(int place) {
    const A_PlayerNode* player = Table().GetPlayer(place);
    if (player && Seat(place)) Seat(place)->UpdateYB(player->llSecondMoney);
}

void ZuZaduJL_GameView::CountTiles(int place, int more) {
    if (!kRing.Has(place)) return;
    int& tiles = State().m_places[place].tiles;
    tiles = std::clamp(tiles + more, 0, kHandTiles);
    if (Seat(place)) Seat(place)->UpdateCardNum(tiles);
}

void ZuZaduJL_GameView::ShowCard(const A_PlayerNode& player, int place, bool, bool isPlain) {
    ZuZaduJL_PlayerDetailsInfo::sharePlayerDetailsInfo()->ShowPlayerDetailsInfo(player, this, this, place, {},
                                                                                isPlain, 100);
}

bool ZuZaduJL_GameView::MayThrowFace() const {
    return !IsWatching() && Table().m_iTableState != kTableSeatedAgain;
}

// --- what widgets report

void ZuZaduJL_GameView::CallBackShowAwardChange() {
    TileGameView::CallBackShowAwardChange();
    if (!getChildByName("pQvAwardChangeLayer")) ZuZaduJL_OneTaskLayer::shareOneTaskLayer()->ShowTaskTips();
}

void ZuZaduJL_GameView::CallBackGetSendCard() {
    std::vector<Tile> seen;
    for (const ZuzaduSpriteCard& card : m_pSelfHandCard->GetAllCard()) seen.push_back(card.m_cCard);
    for (const ZuzaduSpriteCard& card : m_pSendCard->GetAllSendCard()) seen.push_back(card.m_cCard);
    m_pLeaveCardNum->SetShowLeaveCard(seen);
}

void ZuZaduJL_GameView::CallBackGameAni(int kind, int value) {
    switch (kind) {
        case kAniPassCoins: return OnPassCoins(value);
        case kAniResultCoins: return OnResultCoins(value);
        case kAniDealtTo: return CountTiles(value, 1);
        case kAniOwnTileShown:
            m_pSelfHandCard->AddCard(static_cast<Tile>(value));
            State().SetLeaveCardPointNum(static_cast<Tile>(value), -1);
            return CountTiles(kMyPos, 1);
        case kAniDealOver:
            m_pSelfHandCard->m_iHandState = ZuZaduJL_SelfHandCard::kMayArrange;
            m_pLeaveCardNum->ResetNumberScrolle();
            return m_pLeaveCardNum->Show(true);
        case kAniYBGained:
            if (Me() && Seat(kMyPos)) Seat(kMyPos)->UpdateYB(Me()->llSecondMoney, value);
            return;
        case kAniCoinsGained:
            if (Me()) ShowCoins(kMyPos, value);
            return;
        default: return TileGameView::CallBackGameAni(kind, value);
    }
}

}  // namespace ns_zuzadujl_qv_game
