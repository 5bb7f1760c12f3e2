// Who sits where in a slot room.
#pragma once

#include <array>

#include "slots/online/table/SlotOnline_PlayerNode.h"

namespace SLOTONLINE_NS {

constexpr int kOwnSeat = 1;  // on the screen

// Messages name server seats. The screen has client seats, in which the local player is always the same one
// and the others follow him in the server's order. Records are kept by server seat, so all client seats
// follow from his own, whenever that comes or changes. What doesn't exist is kNoSeat.
class SlotOnline_TableNode {
public:
    static constexpr int kMostSeats = 8;
    static SlotOnline_TableNode* sharedTableNode();

    // All but the number of seats.
    void Reset();
    void SetTablePlayerMax(int seats);
    int GetTablePlayerMax() const { return m_iPlayerMax; }
    bool IsServerSeat(int serverSeat) const { return serverSeat >= 0 && serverSeat < m_iPlayerMax; }

    // --- players
    // Answers his client seat. Whoever has changed his seat leaves the old one.
    int AddPlayerNodeToTable(const PlayerInfoMsg& info);
    // Whether somebody sat there.
    bool SubPlayerNodeToTable(int seat);
    // Also while he has no client seat yet.
    void RemoveUser(int userId);
    // Null if the client seat is empty.
    SlotOnline_PlayerNode* GetPlayer(int seat);

    // --- seats
    int GetClientPosFormMyServerPos(int serverSeat) const;
    int GetClientTablePos(int serverSeat) const;  // only if somebody sits there
    int FindUserClientTablePos(int userId) const;
    int GetServerTablePos(int seat) const;

    // --- the bets of a client seat; an empty one bets nothing
    // Beyond both ends the other one follows.
    void setBetIndex(int seat, int index);
    int64_t getTotalBet(int seat);
    int64_t getTotalBetByBetIndex(int seat, int index);
    int64_t getTotalPlayMoney(int seat);
    int64_t getTotalPlayMoneyByBetIndex(int seat, int index);
    int64_t getTotalPlayMoneyByUnitBetAndBetNum(int seat, int unitBet, int betNum);
    int64_t getBonusMoney(int seat) const { return 0; }
    int64_t getBonusMoneyByBetIndex(int seat, int index) const { return 0; }

    int m_iSitResult = 0;
    int m_iMyServerPos = kNoSeat;

    // No message of the present servers tells these.
    struct Settings {
        std::array<int32_t, 5> iAutoSpins = {};
        std::array<int, kSlotBetNum> iBetNums = {}, iUnitBets = {};
        int iMaxBetIndex = 0, iMinBetIndex = 0;
        int iChatInterval = 0;     // seconds; 0 is no limit
        int iSpinsBeforeChat = 0;  // the same
    };
    Settings m_settings;

private:
    int m_iPlayerMax = kMostSeats;
    std::array<SlotOnline_PlayerNode, kMostSeats> m_players;
};

inline SlotOnline_TableNode& Table() { return *SlotOnline_TableNode::sharedTableNode(); }

}  // namespace SLOTONLINE_NS
