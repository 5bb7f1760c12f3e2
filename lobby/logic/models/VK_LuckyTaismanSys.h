// Talismans that bring luck in some slot games.
#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

#include "framework/framework.h"
#include "lobby/logic/models/LobbyModel.h"

class VK_LuckyTaismanSys : public LobbyModel<VK_LuckyTaismanSys> {
public:
    // It also has the prices, which are the same for all.
    static constexpr bool kOutlivesLogin = true;

    struct OneLuckFuInfoDef {
        int iLuckID = 0;  // 0: none
        int iLuckLevel = 0;
        int iGameID[3] = {};
        int iEndTime = 0;  // server seconds
    };

    // --- Models.cpp
    // Reads "id|level|game,game,game"; false leaves the talisman as it was. Without an end time the old one
    // stays.
    static bool HandleYunDaoInfoStr(std::string_view text, int endTime, OneLuckFuInfoDef& talisman);
    // Takes a talisman that was won: it becomes the present one or, if there is one, waits for the player's
    // choice. Texts too short to be one change nothing.
    void TakeTalisman(std::string_view text, int endTime);
    // One that waited when the application ended.
    void RecallChoice();
    // The player has chosen.
    void ForgetChoice();
    // Whether one waits for the player's choice, and its time isn't over.
    bool HasChoice() const;
    // Clears the present one when its time is over. One that waits for the player's choice has been paid for.
    void CheckLuckTaisLeftTime();
    enum Use {
        kOpened = 3,  // from the profile
        kWantsAnother = 4,
        kDrew = 5,
        kDrewLate = 6,  // in the day, in spite of the warning
        kSawResult = 7,
        kShared = 8,
        kOpenedInGame = 9,
    };
    // Tells the server what the player did about talismans.
    void LogYunDaoData(int entry) const;
    // A new day: the draws are there again.
    void ResetLuckTaisInfo() { m_iLeftDrawNum = m_iDrawCostNum; }

    // --- TalismanIcons.cpp. A downloaded file comes before the frame of that name.
    enum IconPlace { kNoIcon, kFrame, kFile };
    // An IconPlace. `name` becomes the frame or the whole path, if there is one.
    static int JudgeHaveYuuFuIconImg(int talisman, std::string& name);
    // Without a picture it's an empty node. The frames are in "VK_lobby_ydxt_ui.plist".
    static Node* CreateLuckTaisIconNode(int talisman, float scale = 1, bool glows = false);
    // The small one beside the player's name; null without a picture.
    static Sprite* CreateLobbyLuckTaisIconNode(int talisman);

    OneLuckFuInfoDef m_CurLuckFuInfo, m_NewLuckFuInfo;
    int m_iFreeDrawUsed = 0;  // 1: the free draw of today is
    int m_iLeftDrawNum = 0;   // draws that cost coins
    int m_iDrawCostNum = 0;
    std::vector<int64_t> m_vcDrawCost;
    int m_iDrawTipTime = 0;  // seconds before the new day from which a draw asks first
};
