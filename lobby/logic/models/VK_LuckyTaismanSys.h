// Talismans that bring luck in some slot games.
#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

#include "lobby/logic/models/LobbyModel.h"

class VK_LuckyTaismanSys : public LobbyModel<VK_LuckyTaismanSys> {
public:
    struct OneLuckFuInfoDef {
        int iLuckID = 0;  // 0: none
        int iLuckLevel = 0;
        int iGameID[3] = {};
        int iEndTime = 0;  // server seconds
    };

    // Reads "id|level|game,game,game"; false leaves the talisman as it was. Without an end time the old one
    // stays.
    static bool HandleYunDaoInfoStr(std::string_view text, int endTime, OneLuckFuInfoDef& talisman);
    // Takes a talisman that was won: it becomes the present one or, if there is one, waits for the player's
    // choice. Texts too short to be one change nothing.
    void TakeTalisman(std::string_view text, int endTime);
    // Clears talismans whose time is over.
    void CheckLuckTaisLeftTime();
    // Tells the server what the player did about talismans: 3 opened their windows from the profile, 4 asked
    // for another one, 5 drew, 6 confirmed a draw late in the day, 7 saw what came of it.
    void LogYunDaoData(int entry) const;
    // A new day: the draws are there again.
    void ResetLuckTaisInfo() { m_iLeftDrawNum = m_iDrawCostNum; }

    OneLuckFuInfoDef m_CurLuckFuInfo, m_NewLuckFuInfo;
    int m_iFreeDrawUsed = 0;  // 1: the free draw of today is
    int m_iLeftDrawNum = 0;   // draws that cost coins
    int m_iDrawCostNum = 0;
    std::vector<int64_t> m_vcDrawCost;
    int m_iDrawTipTime = 0;  // seconds before the new day from which a draw asks first
};
