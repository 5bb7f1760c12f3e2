// Digging for treasures: activity 40.
#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <string_view>
#include <vector>

#include "framework/Bytes.h"
#include "lobby/logic/models/LobbyModel.h"

#pragma pack(push, 1)

// What a tier pays. Amounts are texts and count millions of coins.
struct DigDigPrizeInfo {
    int32_t iTier;  // 1 to 3, as in all messages
    FixedText<20> szGrandMoney;
    FixedText<60> szStepPrize;   // "amount,amount"
    FixedText<212> szWheelItem;  // "?#kind#amount,..."
};
static_assert(sizeof(DigDigPrizeInfo) == 296);

struct UserNodeInfo {
    int32_t iTier;
    int32_t iDigNum;
    int32_t iBoardStarted;
    int32_t iPassFlag;
};
static_assert(sizeof(UserNodeInfo) == 16);

#pragma pack(pop)

struct DigDigWheelItem {
    int iKind = 0;  // 0 goes on to the next ring, 1 coins, 2 the grand prize
    int64_t llMoney = 0;
};

struct DigDigTierInfo {
    int iPassFlag = 0;  // 1: its wheel has paid
    int64_t llGrandMoney = 0;
    int64_t llStepPrize[5] = {};    // for levels 2 to 6
    DigDigWheelItem WheelItem[20];  // rings of 8, 8 and 4
};

// A treasure on the board.
struct RightResInfo {
    int iPos = 0;
    int iShape = 0;  // 1 to 9
    int iDir = 0;    // 0 upright, 1 and 2 turned
    int iShapeCopy = 0;
    int iFound = 0;
};

class VKJcwbModel : public LobbyModel<VKJcwbModel> {
public:
    static void destroyVKJcwbModel() { Destroy(); }
    void clearDate() { *this = {}; }
    // An amount of coins from a text that counts millions.
    static int64_t MillionCoins(std::string_view text);
    // Forgets the board.
    void initLevelInfo();
    // Store one tier each; other tiers than 1 to 3 are ignored.
    void SetDigDigConf(const DigDigPrizeInfo& info);
    void SetDigDigUserNodeInfoConf(const UserNodeInfo& info);
    // Whether there is a tier to dig in.
    bool ChechEnterDig() const;

    int m_iConfLoaded = 0;
    // Tier 1 is entry 0.
    std::array<int, 3> m_iDigNum{}, m_iBoardStarted{};
    std::array<DigDigTierInfo, 3> m_TierInfo;
    int m_iEndTime = 0;  // server seconds
    int m_iGuideFlag = 0;

    // The board.
    int m_iLevel = 0;                    // 1 to 6
    std::array<int, 64> m_iCellState{};  // 1: dug
    std::vector<RightResInfo> m_vcRightRes;
    std::array<int, 10> m_iFoundShape{};  // 0: none
    int m_iLastTouchPos = 0;
    int m_iTouchReplyNum = 0, m_iTouchSendNum = 0;
    std::map<int, int> m_mapTouchState;  // by cell: 1 asked, 2 answered

    // The last prize, and what the prize page shows in all.
    int m_iJpType = 0;
    int64_t m_llJpMoney = 0, m_llShowMoney = 0;
};
