#include "slots/online/table/SlotOnline_TableNode.h"

#include <algorithm>

namespace SLOTONLINE_NS {

SlotOnline_TableNode* SlotOnline_TableNode::sharedTableNode() {
    static auto* table = new SlotOnline_TableNode;
    return table;
}

void SlotOnline_TableNode::Reset() {
    m_iSitResult = 0;
    m_iMyServerPos = kNoSeat;
    m_settings = {};
    for (SlotOnline_PlayerNode& player : m_players) player.ResetNode();
}

void SlotOnline_TableNode::SetTablePlayerMax(int seats) { m_iPlayerMax = std::clamp(seats, 0, kMostSeats); }

// --- players

int SlotOnline_TableNode::AddPlayerNodeToTable(const PlayerInfoMsg& info) {
    constexpr size_t kShortestUrl = 5, kMostNameBytes = 31;
    if (!IsServerSeat(info.cSeat)) return kNoSeat;
    RemoveUser(info.iUserID);
    SlotOnline_PlayerNode& player = m_players[info.cSeat];
    player.ResetNode();
    player.m_info = info;
    const bool isCut = !player.IsMyself() && info.szHeadUrl.View().size() >= kShortestUrl;
    const std::string_view name = info.szNickName;
    player.m_info.szNickName.Set(CutAtCharacter(isCut ? FirstWord(name) : name, kMostNameBytes));
    return GetClientPosFormMyServerPos(info.cSeat);
}

bool SlotOnline_TableNode::SubPlayerNodeToTable(int seat) {
    SlotOnline_PlayerNode* player = GetPlayer(seat);
    if (player) player->ResetNode();
    return player != nullptr;
}

void SlotOnline_TableNode::RemoveUser(int userId) {
    for (SlotOnline_PlayerNode& player : m_players)
        if (!player.IsEmpty() && player.m_info.iUserID == userId) player.ResetNode();
}

SlotOnline_PlayerNode* SlotOnline_TableNode::GetPlayer(int seat) {
    const int serverSeat = GetServerTablePos(seat);
    return serverSeat == kNoSeat ? nullptr : &m_players[serverSeat];
}

// --- seats

int SlotOnline_TableNode::GetClientPosFormMyServerPos(int serverSeat) const {
    if (!IsServerSeat(m_iMyServerPos) || !IsServerSeat(serverSeat)) return kNoSeat;
    return (serverSeat - m_iMyServerPos + m_iPlayerMax + kOwnSeat) % m_iPlayerMax;
}

int SlotOnline_TableNode::GetClientTablePos(int serverSeat) const {
    const int seat = GetClientPosFormMyServerPos(serverSeat);
    return seat == kNoSeat || m_players[serverSeat].IsEmpty() ? kNoSeat : seat;
}

int SlotOnline_TableNode::FindUserClientTablePos(int userId) const {
    for (const SlotOnline_PlayerNode& player : m_players)
        if (!player.IsEmpty() && player.m_info.iUserID == userId)
            return GetClientTablePos(player.m_info.cSeat);
    return kNoSeat;
}

int SlotOnline_TableNode::GetServerTablePos(int seat) const {
    for (int serverSeat = 0; seat != kNoSeat && serverSeat < m_iPlayerMax; ++serverSeat)
        if (GetClientTablePos(serverSeat) == seat) return serverSeat;
    return kNoSeat;
}

// --- bets

void SlotOnline_TableNode::setBetIndex(int seat, int index) {
    const int lowest = m_settings.iMinBetIndex, highest = m_settings.iMaxBetIndex;
    if (SlotOnline_PlayerNode* player = GetPlayer(seat))
        player->m_iBetIndex = index < lowest ? highest : index > highest ? lowest : index;
}

int64_t SlotOnline_TableNode::getTotalBet(int seat) {
    const SlotOnline_PlayerNode* player = GetPlayer(seat);
    return player ? getTotalBetByBetIndex(seat, player->m_iBetIndex) : 0;
}

int64_t SlotOnline_TableNode::getTotalBetByBetIndex(int seat, int index) {
    if (index < 0 || index >= kSlotBetNum) return 0;
    return getTotalPlayMoneyByUnitBetAndBetNum(seat, m_settings.iUnitBets[index], 1);
}

int64_t SlotOnline_TableNode::getTotalPlayMoney(int seat) {
    const SlotOnline_PlayerNode* player = GetPlayer(seat);
    return player ? getTotalPlayMoneyByBetIndex(seat, player->m_iBetIndex) : 0;
}

int64_t SlotOnline_TableNode::getTotalPlayMoneyByBetIndex(int seat, int index) {
    if (index < 0 || index >= kSlotBetNum) return 0;
    return getTotalPlayMoneyByUnitBetAndBetNum(seat, m_settings.iUnitBets[index], m_settings.iBetNums[index]);
}

int64_t SlotOnline_TableNode::getTotalPlayMoneyByUnitBetAndBetNum(int seat, int unitBet, int betNum) {
    const SlotOnline_PlayerNode* player = GetPlayer(seat);
    return player ? SlotProduct<int64_t>(int64_t{unitBet} * betNum, player->m_info.iBetMultiple) : 0;
}

}  // namespace SLOTONLINE_NS
