// The results in replays of the games in script, as far as the details show them.
#pragma once

#include <cstdint>

// The versions in the head of their files.
enum ScriptReplayMode { kPlayedByHand = 1, kPlayedByItself = 2 };

#pragma pack(push, 1)
// Slider and dice are in hundredths, up to 10000.
struct Dice_RePlay_Res {
    uint8_t szUnused[16];
    int32_t iSlider;
    uint8_t szUnused2[4];
    int32_t iDice;
    uint8_t szUnused3[20];
};
static_assert(sizeof(Dice_RePlay_Res) == 48);

struct Dice_AutoRePlay_Res {
    uint8_t szUnused[32];
    int32_t iSlider;
    int32_t iDice;
    uint8_t szUnused2[8];
};
static_assert(sizeof(Dice_AutoRePlay_Res) == 48);

struct Plinko_RePlay_Res {
    uint8_t szUnused[20];
    int32_t iCount;
    int32_t iSetting;
    uint8_t szUnused2[28];
};
static_assert(sizeof(Plinko_RePlay_Res) == 56);

// Multipliers are in ten-thousandths.
struct Cases_RePlay_Res {
    uint8_t szUnused[20];
    int32_t iLevel;
    int32_t iBox;
    int32_t iMultiplier;
    uint8_t szUnused2[16];
};
static_assert(sizeof(Cases_RePlay_Res) == 48);

struct Cases_AutoRePlay_Res {
    uint8_t szUnused[16];
    int32_t iLevel;
    uint8_t szUnused2[20];
    int32_t iBox;
    int32_t iMultiplier;
};
static_assert(sizeof(Cases_AutoRePlay_Res) == 48);
#pragma pack(pop)

// The boxes of cases, by level and index. A level has those whose kind isn't 0.
inline constexpr int kCasesLevels = 4, kMostBoxes = 19;
// Their kinds; kind 1 is empty.
inline constexpr int global_BoxResult[kCasesLevels][kMostBoxes] = {
    {1, 2, 3, 4, 5, 6, 7},
    {1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 7},
    {1, 2, 2, 2, 3, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7},
    {1, 2, 2, 2, 3, 3, 3, 4, 4, 4, 5, 5, 5, 6, 6, 6, 7, 7, 7},
};
// Their gems.
inline constexpr int global_BoxLevel[kCasesLevels][kMostBoxes] = {
    {0, 1, 1, 1, 1, 1, 1},
    {0, 1, 2, 1, 2, 1, 2, 1, 2, 1, 1},
    {0, 1, 2, 3, 1, 2, 3, 1, 2, 1, 2, 1, 2, 1, 2},
    {0, 1, 2, 3, 1, 2, 3, 1, 2, 3, 1, 2, 3, 1, 2, 3, 1, 2, 3},
};
// The chances that are shown for them, in millionths.
inline constexpr int m_iGlobShowWeight[kCasesLevels][kMostBoxes] = {
    {410000, 350000, 100000, 70000, 40000, 20000, 10000},
    {300000, 270000, 180000, 130000, 60000, 30000, 15000, 8500, 4000, 1500, 1000},
    {350000, 250000, 120000, 100000, 100000, 50000, 20000, 4000, 3000, 2000, 400, 300, 150, 100, 50},
    {353900, 200000, 150000, 150000, 80000, 30000, 20000, 8000, 5000, 2000, 400, 300, 200, 100, 50, 30, 12, 6,
     2},
};

constexpr bool IsCasesBox(int level, int box) {
    return level >= 0 && level < kCasesLevels && box >= 0 && box < kMostBoxes &&
           global_BoxResult[level][box] != 0;
}
