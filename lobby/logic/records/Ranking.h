// The rankings of the lobby.
#pragma once

#include <cstdint>
#include <map>
#include <utility>
#include <vector>

#include "framework/Bytes.h"

#pragma pack(push, 1)

struct GoldRankingInfo {
    int32_t iUserId = 0;
    FixedText<64> szNickName;
    FixedText<20> szMoney;
    int32_t iRankNo = 0;
    int32_t iSex = 0;
    int32_t iShowLevel = 0;
    int32_t iShowId = 0;
    FixedText<20> szExtraText;
    FixedText<300> szSignature;
    int32_t iVipInfullNum = 0;  // all charges, see GetVip
    int32_t iShowPropId = 0;
    uint8_t szUnused[28] = {};
};
static_assert(sizeof(GoldRankingInfo) == 460);

// A row of the race for coins.
struct LobbyCoinRankUserInfo : GoldRankingInfo {
    uint8_t szUnused2[8] = {};
};
static_assert(sizeof(LobbyCoinRankUserInfo) == 468);

struct SlotRankingRow {
    int32_t iUserId = 0;
    FixedText<64> szNickName;
    int32_t iRankNo = 0;
    FixedText<20> szMoney;
    int32_t iVipInfullNum = 0;
    FixedText<20> szMoney2;
    int32_t iSex = 0;
    int32_t iShowLevel = 0;
    int32_t iShowId = 0;
    FixedText<20> szExtraText;
    FixedText<300> szSignature;
    int32_t iShowPropId = 0;
};
static_assert(sizeof(SlotRankingRow) == 452);

struct SlotRankingInfo : SlotRankingRow {
    uint8_t szUnused[28] = {};
};
static_assert(sizeof(SlotRankingInfo) == 480);

// A jackpot that somebody has won, with its replay.
struct SlotJakpotRankingInfo : SlotRankingRow {
    int32_t iGameId = 0;
    FixedText<32> szReplayId;
    FixedText<20> szBetMoney;
    int32_t iWinTime = 0;  // Unix seconds
    uint8_t szUnused[32] = {};
};
static_assert(sizeof(SlotJakpotRankingInfo) == 544);

// A jackpot of the player.
struct SlotSelfJakpotRankingInfo {
    int32_t iRankNo;
    int32_t iGameId;
    FixedText<32> szReplayId;
    FixedText<20> szMoney;
    FixedText<20> szBetMoney;
    int32_t iWinTime;  // Unix seconds
    uint8_t szUnused[32];
};
static_assert(sizeof(SlotSelfJakpotRankingInfo) == 116);

// The player's own place in a page of the slot ranking.
struct GetSlotRankingRes {
    int32_t iRankNo = 0;
    FixedText<20> szMoney;
    int32_t iPage = 0;
    uint8_t szUnused[12] = {};
    int32_t iCount = 0;
};
static_assert(sizeof(GetSlotRankingRes) == 44);

struct UnionRankingInfo {
    int32_t iRankNo = 0;  // 0: not in the ranking
    int32_t iUnused = 0;
    FixedText<32> szName;
    int32_t iScore = 0;
    int32_t iMemberNum = 0;
    int32_t iMaxMemberNum = 0;
    uint8_t szUnused[52] = {};
};
static_assert(sizeof(UnionRankingInfo) == 104);

#pragma pack(pop)

// One list as it was last received. `own` is the player's own place, or what else comes with the rows.
template <class Row, class Own = int>
struct RankingList {
    int iTime = 0;  // server seconds
    Own own{};
    std::vector<Row> rows;
};

// All lists of the player who is logged in. Windows may look up what was never fetched: that is empty.
struct LobbyAllRankInfo {
    std::map<int, RankingList<GoldRankingInfo>> gold;  // by kind
    int iLastGoldKind = 0;                             // of the last reply, as all the following
    std::map<int, RankingList<SlotRankingInfo, GetSlotRankingRes>> slot;  // by page
    int iLastSlotPage = 1;
    RankingList<UnionRankingInfo, UnionRankingInfo> unions;
    std::map<int, RankingList<LobbyCoinRankUserInfo>> coinRank;  // by level
    int iLastCoinRankLevel = 0;
    int64_t llCoinRankMoney = 0;  // of the player

    using ListAndKey = std::pair<int, int>;
    std::map<ListAndKey, RankingList<SlotJakpotRankingInfo>> jackpots;  // by list (1, 2) and game, 0 for all
    ListAndKey lastJackpots;

    // The player's own jackpots come in pages, from 1 on.
    struct OwnJackpots {
        int iTime = 0;  // of the first page
        int iPageNum = 0;
        int iLastPage = 0;
        std::map<int, std::vector<SlotSelfJakpotRankingInfo>> pages;
    };
    std::map<int, OwnJackpots> ownJackpots;  // by list (1, 2)
    int iLastOwnJackpots = 1;
};
