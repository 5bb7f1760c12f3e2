#include "games/zuzadu/ZuZaduJL_TableInfo.h"

#include <algorithm>

#include "games/table/TableParts.h"

namespace ns_zuzadujl_qv_game {

ZuZaduJL_TableInfo::ZuZaduJL_TableInfo() {
    SetTablePlayerMax(kSeats);
    m_iGameID = kGameId;
    Reset();
}

ZuZaduJL_TableInfo* ZuZaduJL_TableInfo::sharedZuZaduJLTableInfo() {
    auto* table = Lasting<ZuZaduJL_TableInfo>();
    g_pTableInfo = table;
    return table;
}

void ZuZaduJL_TableInfo::OneGameReset() {
    A_TableInfo::OneGameReset();
    ForgetTiles();
}

void ZuZaduJL_TableInfo::ForgetTiles() {
    m_bKnowsLine = false;
    m_iBankerPos = m_cLeftPoint = m_cRightPoint = -1;
    m_cFirstCard = kNoTile;
    m_places = {};
    m_sentPlay = {};
    m_iLeavePointNum.fill(kPipValues);
    m_Result = {};
}

void ZuZaduJL_TableInfo::SetSendCardInfo(Tile tile, End end) {
    if (IsLineEmpty()) {
        m_cFirstCard = tile;
        return CardRule::GetCardVal(tile, m_cLeftPoint, m_cRightPoint);
    }
    int& open = end == kLeftEnd ? m_cLeftPoint : m_cRightPoint;
    open = OtherHalf(tile, open);
}

void ZuZaduJL_TableInfo::SetLeaveCardPointNum(Tile tile, int place) {
    if (place == kOwnPlace) return;
    for (int pips = 0; pips < kPipValues; ++pips) {
        if (HasHalf(tile, pips) && m_iLeavePointNum[pips] > 0) --m_iLeavePointNum[pips];
    }
}

void ZuZaduJL_TableInfo::SetPassCardValNum(int left, int right, int place) {
    for (const int pips : {left, right}) {
        if (kRing.Has(place) && IsPipValue(pips)) ++m_places[place].passes[pips];
    }
}

void ZuZaduJL_TableInfo::SetLocalGameResult(const ZuZaduJLGameResult& result) {
    m_Result = result;
    const ZuZaduJLGameResult nobody;
    for (int place = 0; place < kSeats; ++place) {
        A_PlayerNode* player = GetPlayer(place);
        const ZuZaduJLGameResult& from = player ? result : nobody;
        const int seat = player ? player->cServerSeat : 0;
        m_Result.m_llScore[place] = from.m_llScore[seat];
        m_Result.m_llWinMoney[place] = from.m_llWinMoney[seat];
        m_Result.m_cResultCardNum[place] = std::clamp<int8_t>(from.m_cResultCardNum[seat], 0, kHandTiles);
        std::ranges::copy(from.m_cResultCard[seat], m_Result.m_cResultCard[place]);
        m_Result.m_cBankrupt[place] = from.m_cBankrupt[seat];
        if (player && player->cReady) CountGame(*player, from.m_llScore[seat]);
    }
}

std::span<const Tile> ZuZaduJL_TableInfo::TilesLeftAt(int place) const {
    return std::span(m_Result.m_cResultCard[place]).first(m_Result.m_cResultCardNum[place]);
}

}  // namespace ns_zuzadujl_qv_game
