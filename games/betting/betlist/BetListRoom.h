// A room whose players choose their stake from the server's list.
#pragma once

#include <algorithm>
#include <memory>

#include "games/betting/B_RoomInfo.h"

namespace ns_bgame_qv_game {

// The list, who may bet how much, and what is suggested. A bet index is a place in the list; those of the
// server go through SoundIndex.
class BetListRoom : public B_RoomInfo {
public:
    using PerIndex = std::array<int, kBetLevels>;
    enum BetCheck { kBetAllowed, kLevelTooLow, kTooFewCoins };
    static constexpr int kNoGates = -1;

    void OneGameReset() override;
    void AddPlayerNodeToTable(const BClientPlayerInfo& record, bool self) override;

    static int SoundIndex(int index) { return std::clamp(index, 0, kBetLevels - 1); }
    // From a game's table message; all have these fields.
    template <class Table>
    void TakeBetList(const Table& table);

    int64_t GetTotalBetMoney(int index) const { return int64_t{m_iBetValue[SoundIndex(index)]} * m_iBetUnit; }
    bool CheckMoneyOk(int64_t amount) const { return m_SelfNode.m_llMoney >= std::max(amount, m_llMinMoney); }
    BetCheck CheckMyCanBet(int64_t amount) const;

    // The highest index that the player's level or VIP level opens.
    int getBetUnLockIndex() const;
    // What the next higher level or VIP level opens, whichever reaches further; 0 if all is open.
    int GetNextUnlockIndex() const;
    // The lowest index that is offered to a player with so many coins.
    int GetSeverShowMinBetIndex() const;
    // The nearest one that is open to him.
    int OpenIndex(int index) const;
    // Raises the index to the open stake that fits the player's coins best.
    void SetBetAdviceIndex(int& index) const;
    // For who comes in, and would have the server's index.
    int SuggestedIndex(int sent) const;
    // For who has chosen it, though the room's range may have changed since.
    int KeptIndex(int index) const { return std::min(std::max(index, m_iMinBetIndex), m_iMaxBetIndex); }

    // The room's smallest bet for one that lies outside its range.
    int ValidIndex(int index) const;
    int TopIndex() const;
    // One step through what is offered. Up from the last open index is locked, and stays there.
    struct Step {
        int index;
        bool isLocked = false;
    };
    Step StepIndex(int index, bool up) const;

    int m_iMinLevel = 0;
    int64_t m_llMinMoney = 0;
    int m_iMaxBetIndex = 0, m_iMinBetIndex = 0;
    PerIndex m_iUnlockLevel{}, m_iUnlockVip{};  // below 1 there is no gate
    int m_iBetUnit = 0;
    PerIndex m_iBetValue{};  // in units; 0 ends the list
    // From so many millions of coins on, lower indexes aren't offered; 0 ends the list.
    PerIndex m_iShowMoneyLimit{}, m_cShowBetIndex{};
    int m_iAdviceRate = kUsualAdviceRate;  // the stake that fits is this part of the coins
    // The player has his stake. From now on only he changes it, also if he has to log in again.
    bool m_bStakeChosen = false;

protected:
    // The game's one room, made on first use. It becomes the shared one.
    template <class Room>
    static Room* Share(std::unique_ptr<Room>& room) {
        if (!room) room = std::make_unique<Room>();
        g_pRoomInfo = room.get();
        return room.get();
    }

private:
    static constexpr int kUsualAdviceRate = 100;
};

template <class Table>
void BetListRoom::TakeBetList(const Table& table) {
    m_iBetUnit = table.iBetUnit;
    m_iMaxBetIndex = SoundIndex(table.iMaxBetIndex);
    m_iMinBetIndex = SoundIndex(table.iMinBetIndex);
    for (int i = 0; i < kBetLevels; ++i) {
        m_iUnlockLevel[i] = table.iUnlockLevel[i];
        m_iUnlockVip[i] = table.iUnlockVip[i];
        m_iBetValue[i] = table.iBetValue[i];
    }
    for (size_t i = 0; i < sizeof(table.cShowBetIndex); ++i) {
        m_iShowMoneyLimit[i] = table.iShowMoneyLimit[i];
        m_cShowBetIndex[i] = SoundIndex(table.cShowBetIndex[i]);
    }
}

}  // namespace ns_bgame_qv_game
