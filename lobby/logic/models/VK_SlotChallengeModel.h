// The contest for the highest multiple in one slot game: activity 41.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "framework/Bytes.h"
#include "lobby/logic/models/LobbyModel.h"

#pragma pack(push, 1)

struct SlotsChallengeRankInfo {
    int32_t iUserId;
    FixedText<64> szNickName;
    int32_t iUnused;
    int32_t iVipInfullNum;
    FixedText<20> szBet;
    FixedText<20> szWin;
    int32_t iShowId;
    int32_t iShowPropId;
    int32_t iTime;  // Unix seconds
    uint8_t szUnused[32];
};
static_assert(sizeof(SlotsChallengeRankInfo) == 160);

#pragma pack(pop)

class VK_SlotChallengeModel : public LobbyModel<VK_SlotChallengeModel> {
public:
    static void destroySlotChallengeModel() { Destroy(); }

    int m_iConfLoaded = 0;
    int m_iGameID = 0;
    int m_iSignUp = 0;  // 1: the player takes part
    int m_iInfoAmount = 0;
    int64_t m_llPrizePool = 0, m_llSignCost = 0;

    // The record to beat, and its replay.
    std::string m_strReplayUrl, m_strReplayId, m_strReplayNick;
    int m_iReplayMultiple = 0, m_iReplayBet = 0;
    int m_iReplayUserID = 0, m_iReplayIcon = 0, m_iReplayCharge = 0, m_iReplaySex = 0, m_iReplayFrame = 0;

    int m_iRankTime = 0;  // server time of the list
    int m_iMyRank = 0;    // below 1: none
    int64_t m_llMyBet = 0, m_llMyWin = 0;
    int m_iMyTime = 0, m_iEndNum = 0;
    std::vector<SlotsChallengeRankInfo> m_vcRankInfo;

    int m_iMyInfoLoaded = 0;
    int m_iMyBestMultiple = 0, m_iMyBestTime = 0;
};
