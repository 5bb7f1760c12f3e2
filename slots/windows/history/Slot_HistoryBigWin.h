// The player's big wins, as this device remembers them.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace SLOTCOMMON_NS {

#pragma pack(push, 1)
// One line of the file, in hexadecimal digits.
struct LocalHistoryBigWin {
    int32_t iGameID = 0;
    int32_t iGameTime = 0;     // Unix seconds
    int32_t iHistoryType = 0;  // the list that it's in
    // 1 to 3 big, mega and super win; 4 to 7 jackpots; 8 to 10 full plates of Csfff; 11 and 12 more jackpots
    // of Fdll, 14 to 17 of Fmyc; 99 the highest win.
    int32_t iWinType = 0;
    int64_t iWinMoney = 0;
    int32_t iMaxMul = 0;  // of the highest win
    int32_t iReserved = 0;
};
static_assert(sizeof(LocalHistoryBigWin) == 32);
#pragma pack(pop)

// Keeps the ten newest and the ten largest, in a file for each player. Replays change nothing.
class Slot_HistoryBigWin {
public:
    enum List { kNewest = 0, kTop = 1 };
    Slot_HistoryBigWin() = delete;

    // A win as it's shown: it's saved, and the chat may tell of it. Big wins take in what the bag of props
    // has won.
    static void AddHistoryInfo(int gameId, int winType, int64_t money, int maxMultiple);
    // Into its list only, behind its equals.
    static void AddHistoryInfo(LocalHistoryBigWin record);
    // Makes sure that the lists are those of the player who is logged in.
    static void ReadHistoryInfo();
    static void WriteHistoryInfo();
    static std::vector<LocalHistoryBigWin> GetHistoryInfo(int list);
    // The next reading is one of the file.
    static void CleanHistoryInfo();

private:
    static std::string FilePath();

    static inline int m_iHistoryBigWinUserID = 0;
    static inline std::vector<LocalHistoryBigWin> m_vcHistoryNewBigWin, m_vcHistoryTopBigWin;
};

}  // namespace SLOTCOMMON_NS
