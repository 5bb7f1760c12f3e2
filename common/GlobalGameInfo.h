// Which game this is, and in which language it speaks. The shell fills it in at start-up.
#pragma once

struct GlobalGameInfoDef {
    int m_iGameID = 0;        // from "agent.txt"
    int m_iLanguageType = 0;  // 0, 1 or 2: which texts and pictures
    int m_iPlatformType = 2;
    int m_iCountryID = 0;
    int m_iClientTimeDiff = 0;  // from the server's time: hours * 100 + minutes
};

inline GlobalGameInfoDef g_GlobalGameInfo;
