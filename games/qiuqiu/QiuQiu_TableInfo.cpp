#include "games/qiuqiu/QiuQiu_TableInfo.h"

#include <algorithm>
#include <span>

#include "games/table/TableParts.h"

namespace ns_qiuqiu_qv_game {

QiuQiu_TableInfo::QiuQiu_TableInfo() {
    SetTablePlayerMax(kSeats);
    m_iGameID = kGameId;
    m_bVoice = true;
    Reset();
}

QiuQiu_TableInfo* QiuQiu_TableInfo::sharedQiuQiuTableInfo() {
    auto* table = Lasting<QiuQiu_TableInfo>();
    g_pTableInfo = table;
    return table;
}

void QiuQiu_TableInfo::Reset() {
    A_TableInfo::Reset();
    m_iBankerPos = m_iBankerServerPos = m_iChooseSeat = -1;
    m_llMinRaise = m_llTakeInMin = m_llTakeInMax = m_llTakeInDefault = m_llPrizeTarget = 0;
    m_llQuickRaise = {};
    m_iPrizeAward = m_cMyResultState = 0;
    m_cEndAuto = kAfterHandNothing;
}

void QiuQiu_TableInfo::OneGameReset() {
    A_TableInfo::OneGameReset();
    OneLunReset();
    m_iAnte = m_iPotPaidNum = 0;
    m_cMyFirstCards = kNoHand;
    m_places = {};
    m_sentBet = {};
    m_llPotMoney = 0;
    m_bHasResult = false;
    m_szResult = {};
    m_iPotIndex = -1;
}

void QiuQiu_TableInfo::OneLunReset() {
    for (PlaceRecord& place : m_places) place.roundBet = 0;
    m_llRoundMaxBet = 0;
}

void QiuQiu_TableInfo::Fold(int place) {
    m_places[place].hasFolded = true;
    GetPlayer(place)->cReady = 0;
}

void QiuQiu_TableInfo::PointMoney(int place, int64_t money) {
    if (!kRing.Has(place)) return;
    m_llPotMoney = Plus(m_llPotMoney, money);
    A_PlayerNode* player = GetPlayer(place);
    if (!player) return;
    player->llMoney = std::max<int64_t>(Minus(player->llMoney, money), 0);
    player->llTableMoney = std::max<int64_t>(Minus(player->llTableMoney, money), 0);
}

int64_t QiuQiu_TableInfo::ToCall() const {
    const A_PlayerNode* me = GetPlayer(kOwnPlace);
    return std::max<int64_t>(
        std::min(Minus(m_llRoundMaxBet, m_places[kOwnPlace].roundBet), me ? me->llTableMoney : 0), 0);
}

void QiuQiu_TableInfo::SetLocalGameResult(const ResultMsg& result) {
    m_bHasResult = true;
    m_szResult = result;
    m_szResult.cPots = std::clamp<int8_t>(result.cPots, 0, kMostPots);
    for (PotResult& pot : m_szResult.pots) {
        pot.cWinners = std::clamp<int8_t>(pot.cWinners, 0, kSeats);
        for (int8_t& winner : std::span(pot.cWinnerSeats).first(pot.cWinners))
            winner = static_cast<int8_t>(GetClientTablePos(winner));
    }

    for (int place = 0; place < kSeats; ++place) {
        A_PlayerNode* player = GetPlayer(place);
        m_szResult.cHands[place] = player ? result.cHands[player->cServerSeat] : kNoHand;
        m_szResult.cSeatStates[place] = player ? result.cSeatStates[player->cServerSeat] : 0;
        m_szResult.llWon[place] = player ? result.llWon[player->cServerSeat] : 0;
        if (player && player->cReady) CountGame(*player, m_szResult.llWon[place]);
    }
    if (m_iTableState == kTableInHand) m_cMyResultState = result.cOwnState;
}

}  // namespace ns_qiuqiu_qv_game
