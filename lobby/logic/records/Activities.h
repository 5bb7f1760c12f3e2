// Activities, events and awards.
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "framework/Bytes.h"

enum ActivityId : int {
    kActCannon = 29,
    kActLuckyGift = 34,
    kActIsland = 36,
    kActLobbyIcon = 39,
    kActDigDig = 40,
    kActSlotChallenge = 41,
    kActFeatureCard = 43,
};
// Those that the lobby asks the server about, in the order that it sends.
inline constexpr ActivityId kAskedActivities[] = {
    kActCannon, kActDigDig, kActLuckyGift, kActIsland, kActLobbyIcon, kActSlotChallenge, kActFeatureCard};

#pragma pack(push, 1)

// When an activity is open. Times are server seconds, as texts.
struct ActConfInfo {
    int32_t iActID = 0;
    FixedText<20> szShowStartTime, szShowEndTime;
    int32_t iValue = 0;
    FixedText<20> szStartTime, szEndTime;
    uint8_t szUnused[88] = {};
    int32_t iOpenFlag = 0;
    uint8_t szUnused2[64] = {};
};
static_assert(sizeof(ActConfInfo) == 244);

// A part of a wheel: the sign-in wheel and the paid ones have eight.
struct TurnTableItemInfo {
    int32_t iItemID = 0;
    int32_t iPropType = 0;
    FixedText<20> szAmount;
};
static_assert(sizeof(TurnTableItemInfo) == 28);
using WheelSignPrize = TurnTableItemInfo;

// Events that open by themselves, one after the other.
struct PopupEventGroup {
    int32_t iGroupID;
    FixedText<128> szEventID;  // with a "," between them
};
static_assert(sizeof(PopupEventGroup) == 132);

struct LobbyEventDataItem {
    struct Window {
        int32_t iStartTime, iEndTime;  // Unix seconds
    };
    int32_t iEventID;
    int32_t iUnused;
    FixedText<64> szTitle;
    Window window[3];
    int32_t iAccountType;  // 0 for all, 1 for VIP type 90 only
    uint8_t szUnused[8];
    int32_t iValue;
    uint8_t szUnused2[4];
    FixedText<256> szCondition;  // "key:value|key:value"
    FixedText<224> szPictureUrl;
    int32_t iPopKind;  // 1 daily, 2 once, 3 every time
    uint8_t szUnused3[8];
};
static_assert(sizeof(LobbyEventDataItem) == 608);

// Somebody whom the player has invited.
struct InviteHistoryInfo {
    int32_t iRecordID;
    int32_t iUserID;
    FixedText<64> szNickName;
    int32_t iState;  // 1 has earned the player an award, 2 which was claimed
    FixedText<32> szDate;
    int32_t iAwardType;
    uint8_t szUnused[64];
};
static_assert(sizeof(InviteHistoryInfo) == 176);

// Something that tickets buy, for the page that shows it.
struct AwardChangeInfo {
    uint8_t szInfo[360];
};

struct TreasureBoxInfo {
    int32_t iBoxID;
    int32_t iAwardType;
    FixedText<20> szAmount;
};
static_assert(sizeof(TreasureBoxInfo) == 28);

struct GrowthFundInfo {
    uint8_t szUnused[44];
    FixedText<20> szAmount;
    uint8_t szUnused2[20];
};
static_assert(sizeof(GrowthFundInfo) == 84);

struct GrowthFundAward {
    int32_t iKind;
    FixedText<20> szAmount;
};
static_assert(sizeof(GrowthFundAward) == 24);

#pragma pack(pop)

// An activity that brings its own resources.
struct ActInfo {
    int iActID = 0;
    int iIfDownRes = 0;
    std::string szFolder;
    std::string szText = {};  // asked before the download
    bool bResLoaded = false;  // its resources have been fetched for this entry
};

// One thing won from an island.
struct OneIslandAwardInfoDef {
    int iPropID = 0;
    int64_t llNum = 0;
    // Of free spins only.
    int iGameID = 0;
    int iSubValue = 0;
    int64_t llBet = 0;
};

// The daily sign-in wheel.
struct SignInWheel {
    bool bInfoLoaded = false;
    bool bDayIsOver = false;  // new spins come once the one under way has ended
    int iSpinKey = 0;         // goes back with every spin
    int iLobbyAction = 0;     // where activity coins lead
    std::array<WheelSignPrize, 8> prizes;
    bool bHaveResult = false;
    WheelSignPrize result;
};

// The award for the next level, and the player's way there.
struct LevelAwardInfo {
    int iLevel = 0;
    int64_t llMoney = 0, llLottery = 0;
};

struct GrowthFunds {
    int iMode = 0;  // 1: two funds that pay by levels
    std::vector<GrowthFundInfo> funds;
    std::vector<GrowthFundAward> awards;
    int iClaimedLevel1 = 0, iClaimedLevel2 = 0;
    bool bSecondBought = false;
    int64_t llTotal = 0;
};

// The bank that fills up while the player plays.
struct GameBank {
    bool bMoneyAdded = false, bIsFull = false;
    bool bOpenRequest = false;
    int64_t llMoney = 0;
    int iCountDown = 0;  // seconds, counted down by OnTimerCountDown
};

// A score from playing without a connection, to be sent later.
struct UpSingleLocalInfo {
    int iValue0 = 0, iValue1 = 0;
    int iTotal = 0, iLimit = 0, iPart = 0, iExtra = 0;
    float fRate = 0;
};
