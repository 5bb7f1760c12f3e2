// The race for coins.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "framework/Bytes.h"
#include "lobby/logic/models/LobbyModel.h"

#pragma pack(push, 1)

// Rewards of a level: "from-to,type#amount|type#amount+...".
struct CoinRankRewardConfDef {
    int32_t iLevel;
    FixedText<256> szReward;
};
static_assert(sizeof(CoinRankRewardConfDef) == 260);

struct CoinRankRecord {
    int32_t iRankNo;
    int32_t iUserId;
    FixedText<64> szNickName;
    int32_t iShowId;
    int32_t iShowPropId;
    FixedText<200> szImgUrl;
    FixedText<20> szTotalMoney;
    int32_t iVipInfullNum;
};
static_assert(sizeof(CoinRankRecord) == 304);

struct SettlementRecord {
    int32_t iLevel;
    int32_t iUserId;
    FixedText<64> szNickName;
    int32_t iShowId;
    int32_t iShowPropId;
    FixedText<200> szImgUrl;
    int32_t iVipInfullNum;
    int32_t iRewardType;
    FixedText<52> szRewardNum;
};
static_assert(sizeof(SettlementRecord) == 340);

#pragma pack(pop)

// Scripts see the rows under these names.
struct InCoinRankInfoDef {
    int iRankNo = 0;
    int iUserId = 0;
    std::string szNickName, szImgUrl;
    int iShowId = 0, iShowPropId = 0;
    int64_t llTotalMoney = 0;
    int iVipInfullNum = 0;
    int iShowLevel = 0;
};

struct SettlementUserInfoDef {
    int iLevel = 0;
    int iUserId = 0;
    std::string szNickName, szImgUrl;
    int iVipInfullNum = 0;
    int iRewardType = 0;
    int64_t llRewardNum = 0;
    int iShowId = 0, iShowPropId = 0;
};

// Times are Unix seconds, of the server unless it says otherwise.
class VK_QvCoinRankModel : public LobbyModel<VK_QvCoinRankModel> {
public:
    static void destroyQvCoinRankModel() { Destroy(); }

    // Where a rank leads: `mark` is 1 for a level up, 2 for one down. Without a rank the level stays.
    void GetShowleveUpAndDownState(int level, int rank, int& newLevel, int& mark) const;
    // "type#amount|type#amount", empty without a reward.
    std::string GetRewardStrConf(int level, int rank) const;
    int GetCoinRankVipAddExp(int vipLevel) const;
    // The lobby is to draw its button anew.
    void CallBackLobbyCoinRankInfoUpdate(int kind);
    // Games tell their panel themselves.
    void CallBackGameCoinRankUpdate(int) {}
    // The lobby says here how it draws its button for the race anew.
    std::function<void(int kind)> m_refreshLobbyButton;

    int m_iActOpen = 0;    // 1: it's on for this player
    int m_iActInfoOk = 0;  // 1: the following is known
    int m_iActId = 0;
    int m_iActState = 0;  // 0 and 1 running, 2 and 3 between two races
    int m_iActEndTime = 0, m_iNextStateTime = 0;
    int m_iNextActInfoTime = 0;  // BootSeconds from which the state may be asked again
    int m_iLevel = 0;            // of the player, 1 to 5
    int m_iUpRankNum = 0;        // the last rank that goes up
    int m_iKeepRankNum = 0;      // the last one that stays
    std::vector<CoinRankRewardConfDef> m_vcRewardConf;
    std::vector<int> m_vcVipAdd;  // percent by VIP level

    // The lobby's list.
    int m_iRankInfoInterval = 5;
    int m_iNextRankInfoTime = 0;  // BootSeconds
    int m_iSelfRank = 0;
    int64_t m_llSelfMoney = 0;
    std::vector<InCoinRankInfoDef> m_vcCoinRankInfo;

    // The last race.
    std::string m_szLastActMoney;
    int m_iLastLevel = 0, m_iLastRank = 0, m_iLastValueA = 0, m_iLastValueB = 0;
    int m_iLastPending = 0;  // 1: its result is still to be shown
    int64_t m_llTotalLottery = 0;
    std::vector<SettlementUserInfoDef> m_vcSettlementUserInfo;

    // What game servers tell during a game.
    int m_iGameRankInterval = 0;
    int m_iNextGameRankTime = 0;  // BootSeconds
    int m_iGameRankReady = 0;
    int m_iCurLevel = 1;
    int m_iMyRank = 0, m_iLastMyRank = 0;
    int64_t m_llGameMoney = 0;
    std::vector<InCoinRankInfoDef> m_vcCoinRankInfoNew;
    int m_iSprRankNum = 0,
        m_iCurSprRankNum = 0;  // places of the last and the present rank in the list, from 1
};
