#include "app/table/A_TableInfo.h"

#include <algorithm>

namespace ns_agame_qv_game {

A_TableInfo::A_TableInfo() { g_pTableInfo = this; }

A_TableInfo::~A_TableInfo() {
    // The next table may have come before this one goes.
    if (g_pTableInfo == this) g_pTableInfo = nullptr;
}

void A_TableInfo::Reset() {
    m_iTableNumber = 0;
    m_iTableState = kTableSeated;
    m_iGameInfoByte = m_iLeastPlayers = 0;
    m_iBaseStake = m_iHandFee = m_iStartTime = 0;
    m_iTurnTime = 10;
    m_fAutoPlayDelay = 0.5f;
    m_iMyServerSeat = m_iMarkedClientPos = m_iAfterAward = -1;
    m_llRoomLeastMoney = m_llRoomAmount = 0;
    m_iAutoReady = m_iLevelAwardCoins = 0;
    A_TableInfo::RemoveTablePlayer();
    OneGameReset();
}

void A_TableInfo::OneGameReset() {
    m_iAfterHand = kAfterHandNothing;
    m_iGotExp = 0;
    for (A_PlayerNode* player : m_pClientSeats) {
        if (player) player->cReady = 0;
    }
}

void A_TableInfo::RemoveTablePlayer() {
    m_seats.fill({});
    m_pClientSeats.fill(nullptr);
}

int A_TableInfo::AddPlayerNodeToTable(Bytes message) {
    const auto info = ReadRecord<PlayerInfoNotice>(message);
    if (!info || info->cServerSeat < 0 || info->cServerSeat >= kMostSeats) return -1;
    A_PlayerNode& player = m_seats[info->cServerSeat];
    player.ResetNode();
    static_cast<PlayerInfoNotice&>(player) = *info;
    return SetClientTablePlayer(info->cServerSeat);
}

bool A_TableInfo::SubPlayerNodeToTable(int clientPos) {
    A_PlayerNode* player = GetPlayer(clientPos);
    if (!player) return false;
    player->ResetNode();
    m_pClientSeats[clientPos] = nullptr;
    return true;
}

int A_TableInfo::SetClientTablePlayer(int serverSeat) {
    const int clientPos = GetClientPosFormMyServerPos(serverSeat);
    if (clientPos >= 0) m_pClientSeats[clientPos] = &m_seats[serverSeat];
    return clientPos;
}

template <class Condition>
int A_TableInfo::FindShown(const Condition& condition) const {
    for (int pos = 0; pos < m_iSeats; ++pos) {
        if (m_pClientSeats[pos] && condition(*m_pClientSeats[pos])) return pos;
    }
    return -1;
}

int A_TableInfo::GetClientTablePos(int serverSeat) {
    return FindShown([&](const A_PlayerNode& player) { return player.cServerSeat == serverSeat; });
}

int A_TableInfo::FindUserClientTablePos(int userId) {
    return FindShown([&](const A_PlayerNode& player) { return player.iUserID == userId; });
}

int A_TableInfo::Turn(int seat, int by) const {
    if (m_iMyServerSeat < 0 || m_iMyServerSeat >= m_iSeats || seat < 0 || seat >= m_iSeats) return -1;
    return (seat + by + m_iSeats) % m_iSeats;
}

int A_TableInfo::GetServerTablePos(int clientPos) { return Turn(clientPos, m_iMyServerSeat - 1); }

int A_TableInfo::GetClientPosFormMyServerPos(int serverSeat) { return Turn(serverSeat, 1 - m_iMyServerSeat); }

void A_TableInfo::SetTablePlayerMax(int seats) { m_iSeats = std::clamp(seats, 0, kMostSeats); }

A_PlayerNode* A_TableInfo::GetPlayer(int clientPos) const {
    return clientPos >= 0 && clientPos < m_iSeats ? m_pClientSeats[clientPos] : nullptr;
}

void A_TableInfo::SetPlayerReady(int clientPos, bool ready) {
    A_PlayerNode* player = GetPlayer(clientPos);
    if (!player) return;
    player->cReady = ready;
    player->cWaitsForNextHand = 0;
}

void A_TableInfo::SetPlayerDisconnect(int clientPos, bool disconnected) {
    if (A_PlayerNode* player = GetPlayer(clientPos)) player->cDisconnected = disconnected;
}

void A_TableInfo::SetPlayerTuoGuan(int clientPos, bool on) {
    if (A_PlayerNode* player = GetPlayer(clientPos)) player->cTuoGuan = on;
}

}  // namespace ns_agame_qv_game
