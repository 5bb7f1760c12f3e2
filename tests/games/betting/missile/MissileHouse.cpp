#include "tests/games/betting/missile/MissileHouse.h"

#include "games/betting/missile/MissileParts.h"

using namespace ns_brmissile;

MissileHouse::MissileHouse(Stage& player, Visit& visit) : BettingHouse(player, visit, kMissileGame) {
    WriteMissileArt(player.shipped);
    table.cState = kPhaseBetting;
    table.iLeftSeconds = 12;
    table.iBombs = 2;
    table.llJackpot = 88'000'000;
    table.iJpMinBetIndex = 1;
    for (int index = 0; index <= table.iMaxBetIndex; ++index) {
        table.iMaxStreak[index] = 4;
        const int awards[] = {10, 25, index < 3 ? 50 : -250, -1000};
        for (int tier = 0; tier < kTiers; ++tier) table.iJpAward[index][tier] = awards[tier];
    }
    constexpr int kPastRounds = 8;
    for (int round = 0; round < kPastRounds; ++round)
        table.iHistory[round][round * 5 % kAreas] = table.iHistory[round][round % 4] = kHit;
    table.iHistory[kPastRounds][0] = -1;
}

void MissileHouse::StartRound() {
    m_bettors = {};
    m_areas.clear();
    table.cState = kPhaseBetting;
    table.cMyArea = 0;
    Tell(Missile_BetStartMsg{.cSeconds = 15, .iBombs = 2});
    m_player.StepSeconds(2.1f);
}

std::optional<Missile_BetReq> MissileHouse::Serve(float seconds) {
    const auto request = Hear<Missile_BetReq>(seconds);
    if (!request) return std::nullopt;
    Missile_BetRes res{.iArea = request->iArea, .iOldArea = table.cMyArea};
    if (res.iArea == kClaimJackpot) {
        res.llJackpot = kJackpot;
        res.iTier = table.iTier;
        table.iTier = kNoTier;
    } else if (res.iArea == kCollect) {
        res.llCollected = table.llTotalWin;
        table.llTotalWin = table.iStreak = table.cMyArea = 0;
    } else {
        m_stake = request->iBetValue * table.iBetUnit;
        res.llStake = table.iStreak == 0 && table.cMyArea == 0 ? m_stake : 0;
        table.cMyArea = static_cast<int8_t>(res.iArea);
        for (int index = 0; index <= table.iMaxBetIndex; ++index)
            if (table.iBetValue[index] == request->iBetValue) table.iBetIndex = index;
    }
    me.llMoney += res.llJackpot + res.llCollected - res.llStake;
    res.player = me;
    Tell(res);
    if (IsArea(res.iArea) && res.iOldArea == 0) List(me, res.iArea, m_stake);
    return request;
}

void MissileHouse::OtherBets(int userId, int area) {
    Tell(Missile_BetRes{.iArea = area, .llStake = 5000, .player = Guest(userId)});
    List(Guest(userId), area, 5000);
}

void MissileHouse::List(const Player& bettor, int area, int64_t stake) {
    const int64_t riding = bettor.iUserID == me.iUserID ? table.llTotalWin
                           : bettor.iUserID == kBudi    ? 12'500
                                                        : 0;
    m_bettors.bettors[m_areas.size()] = {
        .iUserID = bettor.iUserID, .szNickName = bettor.szNickName.View(), .llBet = stake, .llWin = riding};
    m_areas.push_back(area);
    Tell(m_bettors);
}

void MissileHouse::Strike(const MissileGameHistory& outcomes, int tier) {
    Tell(Missile_BetOverMsg{});
    Missile_GameResultMsg result{.cOutcomes = outcomes, .cTookPart = table.cMyArea != 0, .iTier = tier};
    if (result.cTookPart && outcomes[table.cMyArea - 1] == kHit) {
        table.llTotalWin = table.iStreak = 0;
    } else if (result.cTookPart) {
        result.llWin = m_stake / 2 + (table.iStreak == 0 ? m_stake : 0);
        table.llTotalWin += result.llWin;
        table.iStreak += 1;
    }
    result.llTotalWin = table.llTotalWin;
    result.iStreak = table.iStreak;
    for (size_t i = 0; i < m_areas.size(); ++i)
        result.bettors[i] = {m_bettors.bettors[i].iUserID, outcomes[m_areas[i] - 1] == kHit};
    table.cState = kPhaseResult;
    table.iTier = tier;
    Tell(result);
}

void MissileHouse::Watch() { m_player.StepSeconds(9.5f); }

bool MissileHouse::PickHats() {
    if (!m_player.RunUntil([this] { return m_player.Find("hat0"); })) return false;
    const size_t requests = room.Messages(kMissileBetReq).size();
    for (int hat = 0; hat < 12; ++hat) m_player.Tap(FormatText("hat%d", hat));
    return m_player.RunUntil([&] { return room.Messages(kMissileBetReq).size() > requests; }, 4);
}
