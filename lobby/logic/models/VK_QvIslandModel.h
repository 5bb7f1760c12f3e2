// Gifts on a row of islands: activity 36.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "framework/Bytes.h"
#include "lobby/logic/models/LobbyModel.h"
#include "lobby/logic/records/Activities.h"

enum IslandState : int32_t { kIslandLocked, kIslandOpen, kIslandClaimed };

#pragma pack(push, 1)

// Awards are "prop#amount,prop#amount"; those of free spins have three numbers more.
struct OneIslandInfo {
    int32_t iIslandID;
    FixedText<128> szAwardConf;
    int32_t iPearlCost;        // 0 or less is free
    FixedText<64> szChargeID;  // of islands that are bought; shorter than 5 for others
    int32_t iState;            // an IslandState
    uint8_t szUnused[32];
};
static_assert(sizeof(OneIslandInfo) == 236);

struct IslandHead {
    FixedText<128> szLastAwardConf;
    int32_t iPearlNum;
    int32_t iCurIndex;
    uint8_t szUnused[32];
    int32_t iIslandNum;
};
static_assert(sizeof(IslandHead) == 172);

#pragma pack(pop)

class VK_QvIslandModel : public LobbyModel<VK_QvIslandModel> {
public:
    static void destroyQvIslandModel() { Destroy(); }
    // Seconds, never below 0.
    int GetActLeftTime() const;
    // Entries without an amount are left out.
    static std::vector<OneIslandAwardInfoDef> ReadAwards(std::string_view text);
    // The island that was claimed is done, and the next one opens. `wasLast`: it was the award for all.
    void GoToNextIsland(bool wasLast);

    int m_iLoaded = 0;
    int m_iEndTime = 0;             // server seconds
    int m_iComplete = 0;            // 1: all is claimed
    std::string m_szLastAwardConf;  // for all islands
    int m_iPearlNum = 0;
    int m_iCurIndex = 0;  // claims so far: the island to claim next
    int m_iIslandNum = 0;
    std::vector<OneIslandInfo> m_vcIslandInfo;
    int m_iLastAutoShowTime = 0;  // server seconds
};
