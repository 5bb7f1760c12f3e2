#include "tests/games/betting/rocket/RocketHouse.h"

#include "games/betting/rocket/RocketParts.h"

using namespace ns_brrocket;

RocketHouse::RocketHouse(Stage& player, Visit& visit) : BettingHouse(player, visit, kRocketGame) {
    WriteRocketArt(player.shipped);
    table.iRiseRate = 11'500;
    table.cState = kPhaseBetting;
    table.iSeconds = 10;
    table.iMultiple = 100;
    table.iCrashKind = 1;
    int past = 0;
    for (const int multiple :
         {120, 345, 101, 1250, 199, 200, 10'400, 156, 870, 133, 260, 112, 4400, 178, 305})
        table.history[past++] = {multiple, 1};
}

bool RocketHouse::EnterAndPlay() {
    if (!Enter()) return false;
    m_player.Tap("btnCloseRule");
    return true;
}

// Who has a bet comes back to his game.
void RocketHouse::TellTable() {
    if (table.cBetMask != 0) TellBytes(Packed(BAgainLogin{.iOffset = sizeof(BAgainLogin)}, table.cBetMask));
    Tell(table);
    Rocket_OneSecondBetMsg all = m_bettors;
    all.cWholeList = 1;
    Tell(all);
}

void RocketHouse::Hold(int slot) { m_player.Drag(m_player.Find(FormatText("btnBet%d", slot)), {1, 0}, 0.7f); }

void RocketHouse::TypeMultiple(int slot, const std::string& keys) {
    m_player.Tap(FormatText("btnKeyBoard%d", slot));
    for (const char key : keys) {
        m_player.Tap(std::string("key") + key);
        m_player.StepSeconds(0.2f);
    }
}

void RocketHouse::StartRound() {
    m_bettors = {};
    table.cState = kPhaseBetting;
    table.iMultiple = 100;
    Tell(Rocket_BetStartMsg{.cSeconds = 10, .iCrashKind = 1});
}

std::optional<Rocket_BetReq> RocketHouse::ServeBet(float seconds) {
    const auto bet = Hear<Rocket_BetReq>(seconds);
    if (!bet) return std::nullopt;
    me.llMoney -= bet->llAmount;
    table.cBetMask |= 1 << bet->iSlot;
    if (bet->iSlot == 0) {
        table.llMyBet1 = bet->llAmount;
        table.iBetIndex1 = bet->iBetIndex;
        table.iAutoMultiple1 = bet->iAutoMultiple;
    } else {
        table.llMyBet2 = bet->llAmount;
        table.iBetIndex2 = bet->iBetIndex;
        table.iAutoMultiple2 = bet->iAutoMultiple;
    }
    Tell(Rocket_BetRes{.llAmount = bet->llAmount, .iSlot = bet->iSlot});
    List(me, bet->llAmount);
    return bet;
}

std::optional<std::string> RocketHouse::ServeCashOut(float seconds) {
    const auto message = HearBytes(kRocketEndBet, seconds);
    if (!message) return std::nullopt;
    const auto request = ReadRecord<Rocket_EndBetReq>(AsBytes(*message), Rocket_EndBetReq::kBytesByHand);
    const int64_t win = (request->iSlot == 0 ? table.llMyBet1 : table.llMyBet2) * request->iMultiple / 100;
    me.llMoney += win;
    table.cBetMask &= ~(1 << request->iSlot);
    Tell(Rocket_EndBetRes{.iMultiple = request->iMultiple, .llWin = win});
    Tell(Rocket_RankOnePlayerDownMsg{.iUserID = me.iUserID, .iMultiple = request->iMultiple, .llWin = win});
    return message->substr(sizeof(GameMsgHead));
}

void RocketHouse::OtherBets(int userId, int64_t amount) { List(Guest(userId), amount); }

void RocketHouse::List(const Player& bettor, int64_t amount) {
    Rocket_Bet_Rank_Info* row = m_bettors.bettors;
    while (row->iUserID != 0 && row->iUserID != bettor.iUserID) ++row;
    *row = {.iUserID = bettor.iUserID, .szNickName = bettor.szNickName, .llBet = row->llBet + amount};
    Tell(m_bettors);
}

void RocketHouse::TakeOff() {
    table.cState = kPhaseClosed;
    Tell(Rocket_BetOverMsg{});
}

void RocketHouse::ClimbTo(int multiple, int jumper) {
    constexpr float kInterval = 0.3f;
    const double growth = std::pow(table.iRiseRate / 10'000.0, kInterval);
    while (table.iMultiple < multiple) {
        table.iMultiple = std::min(static_cast<int>(table.iMultiple * growth), multiple);
        Rocket_GameProgressMsg progress{.iMultiple = table.iMultiple};
        if (table.iMultiple == multiple)
            progress.jumpers[0] = {jumper, Guest(jumper).szNickName.View(), multiple};
        Tell(progress);
        m_player.StepSeconds(kInterval - 2 / 60.0f);
    }
    for (const Rocket_Bet_Rank_Info& row : m_bettors.bettors) {
        if (jumper != 0 && row.iUserID == jumper)
            Tell(Rocket_RankOnePlayerDownMsg{
                .iUserID = jumper, .iMultiple = multiple, .llWin = row.llBet * multiple / 100});
    }
}

void RocketHouse::Crash() {
    table.cState = kPhaseResult;
    table.llMyBet1 = table.llMyBet2 = table.cBetMask = 0;
    Tell(Rocket_BetResultMsg{.cSeconds = 4, .crash = {table.iMultiple, 1}});
}
