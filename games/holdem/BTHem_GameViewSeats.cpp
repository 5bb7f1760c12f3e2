// Seats, the guide and the chat.
#include "games/holdem/BTHem_GameTopLayer.h"
#include "games/holdem/BTHem_GameView.h"
#include "games/holdem/BTHem_GameWordTips.h"
#include "games/holdem/chips/BTHem_BetUI.h"
#include "games/holdem/guide/BTHem_BonusRuleLayer.h"
#include "games/holdem/guide/BTHem_GuideLayer.h"
#include "games/holdem/seats/BTHem_GameSeatLayer.h"
#include "games/holdem/seats/BTHem_PlayerDetailsInfo.h"
#include "lobby/logic/Shorthands.h"

namespace ns_bouns_them_qv_game {

BTHem_PlayerInfo* BTHem_GameView::GetSelfPlayerInfo() const {
    Seat* seat = SeatAt(kMyPos);
    return seat && seat->m_bIsMySelf ? seat : nullptr;
}

bool BTHem_GameView::JudgePlayerCanGiveUp(int place) const {
    const Seat* seat = SeatAt(place);
    return !seat || seat->m_bFolded || seat->m_iStep == kStepSitsOut;
}

std::vector<BTHem_PlayerInfo*> BTHem_GameView::Seats() const {
    std::vector<Seat*> seats(m_pPlayerInfo.begin(), m_pPlayerInfo.end());
    std::erase(seats, nullptr);
    return seats;
}

// --- arrivals

// The guide needs the room's chips, but no seat.
void BTHem_GameView::HandleGameInfoRes(Bytes message) {
    if (!State().m_bGuide) return A_GameView::HandleGameInfoRes(message);
    if (const auto info = ReadRecord<TableGameInfo>(message)) TakeGameInfo(*info, message);
}

void BTHem_GameView::GetGameInfoOK(Bytes gameInfo) {
    const auto chips = ReadRecord<GameInfoChips>(gameInfo);
    if (!chips) return;
    State().SetBetRange(chips->iThousands);
    BetPanel().RfreshBetRange();
}

void BTHem_GameView::HandlePlayerInfo(Bytes message) {
    if (!State().m_bGuide) return A_GameView::HandlePlayerInfo(message);
    const auto info = ReadRecord<PlayerInfoNotice>(message);
    if (!info || info->iUserID != m_GlobalInfo.m_iUserID) return;
    if (info->cServerSeat == -1) return StartGuide(*info);
    // He has a seat from another device, and his round can't wait. The guide is left for another visit.
    EndGuideMode();
    A_GameView::HandlePlayerInfo(message);
}

BTHem_PlayerInfo* BTHem_GameView::AddSeat(int place) {
    A_PlayerNode* player = Table().GetPlayer(place);
    auto* seat = make<Seat>();
    seat->initPlayerInfo(place, place == kMyPos && player->iUserID == m_GlobalInfo.m_iUserID, this);
    addChild(seat, 5);
    seat->SetPlayerInfo(player);
    m_pPlayerInfo[place] = seat;
    State().SetPlayerExInfo(*seat);
    return seat;
}

void BTHem_GameView::AddPlayerToTable(int place) {
    A_PlayerNode* player = Table().GetPlayer(place);
    if (!player) return;
    const bool isOwn = place == kMyPos && player->iUserID == m_GlobalInfo.m_iUserID;
    const bool hasSatDown = place == kMyPos && std::exchange(Table().m_iMarkedClientPos, -1) != -1;
    if (hasSatDown) TurnToOwnSeat();

    // A seat is shown once, and for the player who has it now.
    for (const Seat* seat : Seats()) {
        const bool isHere = seat->m_iClientPos == place, isHis = seat->m_pPlayerNode == player;
        if (isHere != isHis || (isHere && seat->m_bIsMySelf != isOwn)) RemoveSeat(seat->m_iClientPos);
    }
    Seat* seat = SeatAt(place);
    if (seat) {
        seat->SetPlayerInfo(player);
    } else {
        seat = AddSeat(place);
    }
    if (Table().m_iTableState != kTableSeated && !seat->IsPlaying()) seat->ShowWatch(true);
    if (hasSatDown) seat->refreshPos(place);
    m_pSeatLayer->ShowSetState();
}

// The server is about to tell the others again; until then their records are empty.
void BTHem_GameView::TurnToOwnSeat() {
    std::array<bool, kSeats> hasCards{};  // by server seat
    for (const Seat* seat : Seats()) {
        hasCards[seat->m_iServerPos] = State().HasHandCards(*seat);
        State().ClearPlayerExInfoByServerPos(seat->m_iServerPos);
    }
    if (GetSelfPlayerInfo()) RemoveSeat(kMyPos);
    TurnSeats(m_pPlayerInfo, Table(), [](const Seat& seat) { return seat.m_iServerPos; });
    for (int place = 0; place < kSeats; ++place) {
        Seat* seat = SeatAt(place);
        if (!seat) continue;
        seat->refreshPos(place);
        State().SetPlayerExInfo(*seat);
        if (hasCards[seat->m_iServerPos] && !seat->m_bFolded) State().SetPlayerHandCardLayer(*seat, true);
        ShowBets(*seat);
    }
}

void BTHem_GameView::PlayerSitDownOK(int result) {
    A_GameView::PlayerSitDownOK(result);
    if (!std::exchange(m_bRuleShown, true)) BTHem_BonusRuleLayer::GetInstance()->ShowRuleAni(true, true);
    TellToWait();
}

void BTHem_GameView::TellToWait() {
    const int state = Table().m_iTableState;
    if (state != kTableSeated && state != kTableSeatedAgain) return;
    WordTips().ShowGameWordTips(GameText(kGameId, kLineWaitForRound), BTHem_GameWordTips::kUntilClosed,
                                state == kTableSeated ? BTHem_GameWordTips::kBelowCards : Vec2{0, -360});
}

void BTHem_GameView::CallBackGameAni(int kind, int) {
    if (kind != kAniSeatArrives || (!IsPlaying() && Table().m_iTableState != kTableSeatedAgain)) return;
    for (Seat* seat : Seats()) {
        if (!seat->IsPlaying()) seat->ShowWatch(true);
    }
}

void BTHem_GameView::RefreshMoney(int place) {
    if (Seat* seat = SeatAt(place)) seat->RefreshMoney();
}

void BTHem_GameView::RefreshVip(int place) {
    if (Seat* seat = SeatAt(place)) seat->ShowVip();
}

// --- departures

void BTHem_GameView::RemoveSeat(int place) {
    const Seat* seat = SeatAt(place);
    if (!seat) return;
    if (seat->m_bIsMySelf) {
        KillTimer(BTI_READY);
        BetPanel().HideBtn();
        WordTips().CloseGameWordTips(false);
    }
    State().ClearPlayerExInfoByServerPos(seat->m_iServerPos);
    Drop(m_pPlayerInfo[place]);
}

void BTHem_GameView::SubPlayerToTable(int place) {
    A_GameView::SubPlayerToTable(place);
    RemoveSeat(place);
    m_pSeatLayer->ShowSetState();
}

void BTHem_GameView::OtherPlayerAgainBack(int place) {
    A_GameView::OtherPlayerAgainBack(place);
    if (Seat* seat = SeatAt(place)) seat->ShowPlayerOffLineState(false);
}

void BTHem_GameView::OtherPlayerDisconnect(int place) {
    if (Seat* seat = SeatAt(place)) seat->ShowPlayerOffLineState(true);
}

// --- the guide

void BTHem_GameView::StartGuide(PlayerInfoNotice me) {
    m_GlobalInfo.m_iTableNumExtra = me.cServerSeat;
    SetAuthenPlayerInfo(RecordBytes(me));
    Table().m_iMyServerSeat = me.cServerSeat = BTHem_GuideLayer::kServerSeat;
    AddPlayerToTable(Table().AddPlayerNodeToTable(RecordBytes(me)));
    PlayerGuide(true);
}

void BTHem_GameView::PlayerGuide(bool start) {
    if (start) {
        ClosseAllConnect();
        if (!m_pGuideLayer) m_pGuideLayer = PutAt(this, make<BTHem_GuideLayer>(), {}, 102, "guide");
        return;
    }
    Drop(m_pGuideLayer);
    SubPlayerToTable(kMyPos);
    UserDefault::getInstance()->setBoolForKey(kGuideComplete, true);
    UserDefault::getInstance()->flush();
    EndGuideMode();
    AutoConnetGameServer();
}

void BTHem_GameView::EndGuideMode() {
    State().m_bGuide = false;
    BTHem_BonusRuleLayer::GetInstance()->ShowRuleBtn();
}

void BTHem_GameView::DoNextGuide() {
    if (m_pGuideLayer) m_pGuideLayer->GuideGameByStep();
}

// --- cards, emotes and chat

void BTHem_GameView::CallBackShowPlayerDetails(int place) {
    const A_PlayerNode* player = Table().GetPlayer(place);
    const bool mayTapDealer = !IsWatching() && Table().m_iTableState != kTableSeatedAgain;
    if (place >= kSeats ? !mayTapDealer : !player) return;
    PlayTap();
    const bool isOwn = place == kMyPos && GetSelfPlayerInfo();
    A_PlayerNode shown = player ? *player : A_PlayerNode();
    if (const Seat* seat = SeatAt(place)) shown.llMoney = seat->GetShownMoney();
    BTHem_PlayerDetailsInfo::sharePlayerDetailsInfo()->ShowPlayerDetailsInfo(
        player ? &shown : nullptr, this, this, place, isOwn || IsWatching(), 100);
}

void BTHem_GameView::CallBackSendFaceAni(int face, int target) {
    if (IsWatching()) {
        WordTips().ShowGameWordTips(LobbyText(kTextWatchersCannotThrow), 2);
    } else {
        A_GameView::CallBackSendFaceAni(face, target);
    }
    BTHem_PlayerDetailsInfo::sharePlayerDetailsInfo()->ClosePlayerDetailsInfo();
}

void BTHem_GameView::PlayFaceAni(int face, int from, int to) {
    const auto pointOf = [this](int place) {
        const Seat* seat = SeatAt(place);
        return seat                    ? seat->PointOf(kAtHead)
               : place == kDealerPlace ? AtMiddle(kDealersHead)
                                       : Vec2{-10000, -10000};
    };
    ShowFaceAni(face, pointOf(from), pointOf(to), 21);
}

void BTHem_GameView::ShowPlayerMyFace(int face, int place) {
    if (Seat* seat = SeatAt(place)) seat->ShowMyFaceAni(face, true, 5);
}

void BTHem_GameView::ShowPlayerChatText(const std::string& text, int place) {
    if (const Seat* seat = SeatAt(place))
        m_pGameTopLayer->ShowChatText(place, text, seat->m_bIsMySelf, true, 3);
}

}  // namespace ns_bouns_them_qv_game
