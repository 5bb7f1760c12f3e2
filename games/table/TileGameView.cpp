#include "games/table/TileGameView.h"

#include "app/table/ChatData.h"
#include "common/GlobalGameInfo.h"
#include "common/VK_QV_GameTextBase.h"
#include "common/animation/SpineCache.h"
#include "common/sound/GameSound.h"
#include "games/table/TableParts.h"
#include "lobby/logic/Shorthands.h"

namespace ns_agame_qv_game {

namespace {

constexpr int kEffectTag = 7001;

}  // namespace

void TileGameView::onEnter() {
    const int language = g_GlobalGameInfo.m_iLanguageType;
    for (const char* sheet : {"vorn_viz_card_res.plist", "VK_game_baseui_res.plist", "VK_viz_jl_word.plist"})
        AddPlist(sheet);
    ChatData::GetInstance()->LoadLocalQuickText(language, m_style.phrases);
    VK_QV_GameTextBase::GetInstance()->ReadGameText(m_style.gameId, language);
    SpineCache::GetInstance()->getSkeletonData("vorn_viz_EFF_emoji");
    A_GameView::onEnter();
}

void TileGameView::CallBackHandleMainSocketNetMsg(Bytes message) {
    if (!isRunning()) return;
    A_GameView::CallBackHandleMainSocketNetMsg(message);
    HandleGameMessage(GameMessageType(message), message);
}

// --- building and clearing

void TileGameView::InitGameElement() {
    m_pPlayerInfo = {};
    m_pGameTopLayer = nullptr;
    m_pGameInfoLayer = nullptr;
    m_pBaseLabel = nullptr;
    m_pSteps = nullptr;
    m_moveHold.Release();
    m_resultHold.Release();
}

void TileGameView::AddGameElement() {
    if (!m_pSteps) m_pSteps = PutAt(this, Node::create());
    if (!m_pBaseLabel) m_pBaseLabel = PutText(this, "", 24, m_style.stakeColor, AtMiddle(m_style.stakeLabel));
    if (!m_pGameTopLayer) {
        m_pGameTopLayer = CreateTopBar();
        m_pGameTopLayer->initGameTopLayer(this);
        addChild(m_pGameTopLayer, TableTopBar::kOrder);
    }
    if (m_pGameInfoLayer) return;
    m_pGameInfoLayer = PutAt(this, CreateInfoPanel());
    for (int place = 0; place < m_style.ring.Count(); ++place) m_pGameInfoLayer->ShowSeatIcon(place, true);
}

void TileGameView::ResetAllGameInfo() {
    A_GameView::ResetAllGameInfo();
    PlayGameStartTime(0);
    for (RefPtr<TableSeat>& seat : m_pPlayerInfo) Drop(seat);
    Drop(m_pGameTopLayer);
    Drop(m_pBaseLabel);
    Drop(m_pSteps);
    while (Node* effect = getChildByTag(kEffectTag)) removeChild(effect);
    Card()->ClosePlayerDetailsInfo();
    m_moveHold.Release();
    m_resultHold.Release();
}

void TileGameView::OneGameResetGameInfo() {
    A_GameView::OneGameResetGameInfo();
    for (TableSeat* seat : m_pPlayerInfo) {
        if (seat) seat->ResetPlayerInfo();
    }
}

void TileGameView::Later(const char* step, float seconds, std::function<void()> function) {
    m_pSteps->scheduleOnce([function = std::move(function)](float) { function(); }, seconds, step);
}

void TileGameView::Cancel(const char* step) { m_pSteps->unschedule(step); }

void TileGameView::AddEffect(Node* effect, int zOrder) { addChild(effect, zOrder, kEffectTag); }

// --- seats

bool TileGameView::IsInHand(int place) {
    const A_PlayerNode* player = Table().GetPlayer(place);
    return player && player->cReady;
}

TableSeat* TileGameView::SeatAt(int place) const {
    return m_style.ring.Has(place) ? m_pPlayerInfo[place].get() : nullptr;
}

TableSeat* TileGameView::AddSeat(int place, bool isOwn) {
    TableSeat* seat = CreateSeat();
    seat->initPlayerInfo(place, isOwn, this);
    addChild(seat);
    m_pPlayerInfo[place] = seat;
    return seat;
}

void TileGameView::AddPlayerToTable(int place) {
    const A_PlayerNode* player = Table().GetPlayer(place);
    if (!player) return;
    if (place == kMyPos && m_style.ring.Has(Table().m_iMarkedClientPos))
        return SitDownAt(std::exchange(Table().m_iMarkedClientPos, -1));
    if (TableSeat* seat = SeatAt(place)) return seat->SetPlayerInfo(player);

    TableSeat* seat = AddSeat(place, player == Me());
    seat->SetPlayerInfo(player);
    const bool showsWaiting = IsHandRunning() || (IsWatching() && m_style.darkensForWatchers);
    if (showsWaiting && !player->cReady) seat->ShowWatch(true);
    ResetShowSeatIcon();
}

void TileGameView::RefreshVip(int place) {
    if (TableSeat* seat = SeatAt(place)) seat->UpdateVip(*Table().GetPlayer(place));
}

void TileGameView::SitDownAt(int oldPlace) {
    (SeatAt(oldPlace) ? SeatAt(oldPlace) : AddSeat(oldPlace, false))
        ->SetPlayerInfo(Table().GetPlayer(kMyPos));
    if (oldPlace == kMyPos) return SeatAt(kMyPos)->PlayMoveAni(TableSeat::kStepAside, false);

    Table().TurnPlaces(oldPlace);
    TurnSeats(m_pPlayerInfo, Table(), [](const TableSeat& seat) { return seat.GetServerSeat(); });
    const bool backwards = oldPlace > kMyPos && oldPlace <= m_style.lastBackwardsPlace;
    for (int place = 0; place < m_style.ring.Count(); ++place) {
        if (TableSeat* seat = SeatAt(place)) seat->PlayMoveAni(place, backwards);
    }
    Card()->ClosePlayerDetailsInfo();
}

void TileGameView::CallBackGameAni(int kind, int value) {
    if (kind != kAniSeatMove) return;
    if (value == kSeatMoveStarts) m_moveHold = QueueHold::Take();
    if (value != kSeatMoveEnds) return;
    m_moveHold.Release();
    ResetShowSeatIcon();
    if (TableSeat* own = SeatAt(kMyPos); own && IsHandRunning() && !IsInHand(kMyPos)) own->ShowWatch(true);
}

void TileGameView::SubPlayerToTable(int place) {
    A_GameView::SubPlayerToTable(place);
    if (SeatAt(place)) Drop(m_pPlayerInfo[place]);
    if (place == kMyPos) m_moveHold.Release();
    Card()->ClosePlayerDetailsInfo();
    ResetShowSeatIcon();

    int players = 0;
    for (int other = 0; other < m_style.ring.Count(); ++other) players += Table().GetPlayer(other) != nullptr;
    if (players >= Table().m_iLeastPlayers) return;
    PlayGameStartTime(0);
    if (IsHandRunning()) return;  // who was in it counts for its result
    for (int other = 0; other < m_style.ring.Count(); ++other) {
        if (A_PlayerNode* player = Table().GetPlayer(other)) player->cReady = 0;
        if (TableSeat* seat = SeatAt(other)) seat->ShowReady(false);
    }
}

void TileGameView::ShowInvitation(int place, bool invites) {
    m_pGameTopLayer->ShowWaitIntoIcon(place, invites);
    m_pGameInfoLayer->ShowSeatIcon(place, !invites);
}

void TileGameView::ResetShowSeatIcon() {
    for (int place = 0; place < m_style.ring.Count(); ++place) {
        const bool isEmpty = !SeatAt(place);
        if (IsWatching()) {
            ShowInvitation(place, isEmpty);
        } else {
            m_pGameInfoLayer->ShowSeatIcon(place, isEmpty);
        }
    }
}

void TileGameView::PlayerSitDownOK(int result) {
    A_GameView::PlayerSitDownOK(result);
    if (IsWatching()) return ResetShowSeatIcon();
    for (int place = 0; place < m_style.ring.Count(); ++place) ShowInvitation(place, false);
    if (Table().m_iTableState == kTableSeatedAgain) m_pGameTopLayer->ShowWaitNextStartTips(true);
}

void TileGameView::PlayerStandUp() {
    A_GameView::PlayerStandUp();
    ResetShowSeatIcon();
    m_pGameTopLayer->ShowWaitNextStartTips(false);
}

void TileGameView::PlayerReadyOK(int place) {
    if (TableSeat* seat = SeatAt(place)) {
        seat->ShowReady(true);
        seat->SetResNextTime(0);
    }
    if (place == kMyPos) m_pGameTopLayer->ShowWaitNextStartTips(false);
}

void TileGameView::PlayerTuoGuan(int place, bool on) {
    if (TableSeat* seat = SeatAt(place)) seat->ShowTuoGuan(on);
    if (place != kMyPos || !IsPlaying()) return;
    m_pGameTopLayer->ShowMyselfTuoGuan(on);
    if (!on) return;
    CloseShowLayer();
    Card()->ClosePlayerDetailsInfo();
}

void TileGameView::ShowGameEndAuto(int choice) {
    if (TableSeat* own = SeatAt(kMyPos)) own->ShowGameEndAuto(choice);
}

void TileGameView::ShowTablePlayerNextTime(int seconds) {
    for (int place = 0; place < m_style.ring.Count(); ++place) {
        A_PlayerNode* player = Table().GetPlayer(place);
        if (seconds < 1 || place == kMyPos || !player || player->cReady) continue;
        if (TableSeat* seat = SeatAt(place)) seat->SetResNextTime(seconds);
        player->cWaitsForNextHand = static_cast<uint8_t>(seconds);
    }
}

// --- the beginning and the end of a hand

void TileGameView::BeginHand() {
    OneStartResetGameInfo();
    for (TableSeat* seat : m_pPlayerInfo) {
        if (seat) seat->ShowReady(false);
    }
    if (Table().m_iTableState == kTableSeated) Table().m_iTableState = kTableInHand;
    PlayGameStartTime(0);
}

void TileGameView::ShowWhoPlays() {
    // The players were told before the hand, as if they waited for one.
    if (IsHandRunning()) PlayGameStartTime(0);
    for (int place = 0; place < m_style.ring.Count(); ++place) {
        TableSeat* seat = SeatAt(place);
        if (!seat) continue;
        seat->ShowReady(false);
        if (IsHandRunning() && !IsInHand(place)) seat->ShowWatch(true);
    }
    m_pGameTopLayer->ShowWaitNextStartTips(Table().m_iTableState == kTableSeatedAgain);
}

bool TileGameView::GoOnAfterResult(int startSeconds, int waitSeconds) {
    if (!m_resultHold.Release() || !IFContinueGame()) return false;
    OneGameResetGameInfo();
    if (IsWatching()) return false;
    Table().m_iTableState = kTableSeated;
    startSeconds != 0 ? PlayGameStartTime(startSeconds) : SendReadyReq();
    ShowTablePlayerNextTime(waitSeconds);
    return true;
}

void TileGameView::CallBackChangeTable(int afterResult) {
    if (afterResult == 0) SendLeaveTableReq(kLeaveChangeTable);
    if (afterResult != 1) return;
    Table().m_iAfterHand = kAfterHandChange;
    CallBackContinue();
}

void TileGameView::TellLobby(bool handEnded) {
    if (const A_PlayerNode* me = Me()) UpdateLobbyUserInfo(*me, handEnded);
}

void TileGameView::GainTickets(int amount) {
    A_PlayerNode* me = Me();
    if (!me) return;
    me->llSecondMoney = Plus(me->llSecondMoney, amount);
    AddOneGameGetLottery(amount);
    TellLobby();
}

void TileGameView::ShowChoiceForHandEnd(int choice) {
    constexpr int kLines[] = {kTextLeavesAfterHand, kTextChangesAfterHand, kTextStandsUpAfterHand};
    ShowGameEndAuto(choice);
    if (choice >= kAfterHandLeave && choice <= kAfterHandStandUp)
        ShowTip(LobbyText(kLines[choice - kAfterHandLeave]));
}

// --- chat and emotes

void TileGameView::ShowPlayerMyFace(int face, int place) {
    if (TableSeat* seat = SeatAt(place)) seat->ShowMyFaceAni(face, true, 5);
}

void TileGameView::ShowPlayerChatText(const std::string& text, int place) {
    if (TableSeat* seat = SeatAt(place)) m_pGameTopLayer->ShowChatText(place, text, seat->IsOwn(), true, 3);
}

void TileGameView::PlayFaceAni(int face, int from, int to) {
    if (m_style.ring.Has(from) && m_style.ring.Has(to))
        ShowFaceAni(face, SeatPoint(from), SeatPoint(to), 100);
}

void TileGameView::CallBackSendFaceAni(int face, int target) {
    MayThrowFace() ? A_GameView::CallBackSendFaceAni(face, target)
                   : ShowTip(LobbyText(kTextWatchersCannotThrow));
    Card()->ClosePlayerDetailsInfo();
}

void TileGameView::CallBackShowPlayerDetails(int place) {
    const A_PlayerNode* player = Table().GetPlayer(place);
    if (!player) return;
    PlayTap(m_style.tapSound);
    const bool isOwn = player == Me();
    ShowCard(*player, place, isOwn, isOwn || IsWatching());
}

// --- small things

void TileGameView::ShowStake(const std::string& caption) {
    m_pBaseLabel->setString(FormatText("%s:%s", caption, Money(Table().m_iBaseStake)));
    m_pBaseLabel->setOpacity(180);
}

void TileGameView::ShowTip(const std::string& text, GameWordTipsType kind, float seconds) {
    Tips()->ShowGameWordTips(text, kind, this, seconds);
}

void TileGameView::ShowMyDelayTime(int milliseconds) { m_pGameTopLayer->SetNetTime(milliseconds); }

Vec2 TileGameView::GetExpAniPos() { return m_style.ring.Position(kMyPos, true) + Vec2{0, 65}; }

void TileGameView::SetGameActInfo(Vec2& place, float& value) {
    place = AtRightCorner(m_style.activities);
    value = 4;
}

// It takes the place of the lobby's music, and the table stays silent.
void TileGameView::PlayBKMusic() {
    GameSound::shareGameSound()->PlayBackMusic(m_style.music, true);
    GameSound::shareGameSound()->StopBackgroundMusic();
}

}  // namespace ns_agame_qv_game
