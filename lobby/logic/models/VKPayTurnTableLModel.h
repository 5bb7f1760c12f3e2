// Wheels whose spins are bought.
#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "framework/Bytes.h"
#include "lobby/logic/models/LobbyModel.h"
#include "lobby/logic/records/Activities.h"

#pragma pack(push, 1)

struct PayTurnTableBullInfo {
    int32_t iUserID = 0;
    FixedText<64> szNickName;
    int32_t iNum = 0;
    int32_t iKind = 0;
    FixedText<20> szMoney;
};
static_assert(sizeof(PayTurnTableBullInfo) == 96);

// The same as the server sends it.
struct PayTurnTableBullRecord {
    int32_t iNum;
    int32_t iUserID;
    FixedText<64> szNickName;
    int32_t iKind;
    FixedText<20> szMoney;
};
static_assert(sizeof(PayTurnTableBullRecord) == 96);

#pragma pack(pop)

class VKPayTurnTableLModel : public LobbyModel<VKPayTurnTableLModel> {
public:
    struct TurnTableBaseInfo {
        int iTitleAmount = 0;
        int iNeedVip = 0;
        std::array<TurnTableItemInfo, 8> stItem;
    };

    static void destroyQvPayTurnTableLModel() { Destroy(); }

    // Its event has ended, and the player has no spin left.
    bool IsOver() const;

    std::map<int, TurnTableBaseInfo> m_mapBaseInfo;  // by tier, 1 to 4
    std::vector<PayTurnTableBullInfo> m_vcBullInfo, m_vcShowBull;
    int m_iEndTime = 0;  // Unix seconds

    // The last spin, until its award was taken.
    int m_iSpinReady = 0;
    int m_iSpinItemID = 0;
    int m_iAwardType = 0;  // 1 coins, 2 tickets, 3 diamonds
    std::string m_szAwardNum;

    int m_iUserInfoLoaded = 0;
    int m_iFinishTier = 0;  // tiers done, 0 to 3
    int m_iReadyTier = 0;   // paid and not spun yet; 0 none
    int m_iFreeTier = 0;
};
