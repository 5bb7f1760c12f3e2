// What Fdll knows: three lucky bags that fill from spin to spin, six jackpots, and mystery symbols.
#pragma once

#include <array>

#include "slots/framework/logic/Slot_ThemeLogic.h"
#include "slots/themes/fdll/FdllRecords.h"

namespace SLOTCOMMON_NS {

class Fdll_GameLogic : public Slot_ThemeLogic<Fdll_GameLogic, FdllBaseInfo, FdllGameInfo> {
public:
    Fdll_GameLogic() : Slot_ThemeLogic("fdll_game_config.conf") {}
    // It plays no recording.
    bool CheckReplayVersion(int) const override { return true; }
    // Its win lacks the jackpots that have been taken out of it.
    SlotResult GetLastResult() const override;

    // At the present bet: 0 filling, 1 nearly full, 2 full.
    static int GetFudaiState(int kind);
    static int GetFudaiAccumNum(int kind) { return BagCount(Local().m_iBetIndex, kind); }
    static int BagCount(int betIndex, int kind);
    // The room says that the bag has started the present free game.
    static bool HasStartedFreeGame(int kind);
    // Those bags begin anew.
    static void EmptyFullBags();
    bool IsFull(int kind) const { return m_iFudaiFlag[kind] == fdll::kBagFull; }
    int FullBagCount() const;
    // With its pool; 0 if there is no such level.
    static int64_t JackpotValue(int betIndex, int level);
    static void EmptyPool(int level);
    // Of a free game that was to be resumed.
    static void ForgetJackpotIcons();
    void ClearRollerResult();

    // --- of the last spin
    // What lies beside the symbol until it flies away; 0 is nothing.
    int ItemOn(int cell) const { return m_iItemsLeft[cell]; }
    int TakeItem(int cell) { return std::exchange(m_iItemsLeft[cell], 0); }
    // Answers how much of that the win has had.
    int64_t TakeJackpot(int64_t amount);
    std::array<int, fdll::kCells> m_iRollerResult = {};  // before the mystery symbols open
    std::array<int, fdll::kBags> m_iFudaiFlag = {};      // a BagFlag
    std::array<bool, fdll::kBags> m_bHasFudai = {};      // its item lies beside mystery symbols
    std::array<int64_t, fdll::kPools> m_iJPAddValue = {};
    bool m_bMestoryOpen = false;

    // --- icons of each jackpot: those that this free game has collected, and how many win it
    std::array<int, fdll::kLevels> m_iJPAccumNum = {};
    static constexpr std::array<int, fdll::kLevels> m_iJPAccumMaxNum = {2, 2, 3, 4, 5, 6};

private:
    void TakeBaseInfo() override { MarkFullBags(); }
    void TakeGameInfo() override;
    void MarkFullBags();
    void TakeCountsAndPools();
    void OpenMysteries();

    std::array<int, fdll::kCells> m_iItemsLeft = {};
    int64_t m_llWinLeft = 0;
};

}  // namespace SLOTCOMMON_NS
