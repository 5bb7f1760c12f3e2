// Packages with cards that buy a feature of a slot game: activity 43.
#pragma once

#include <cstdint>
#include <vector>

#include "framework/Bytes.h"
#include "lobby/logic/models/LobbyModel.h"
#include "lobby/logic/records/Activities.h"

#pragma pack(push, 1)

struct FeatureCardGiftInfo {
    FixedText<64> szChargeID;
    int32_t iAddPercent;
    int32_t iBuyLimit;
    int32_t iBuyNum;
    FixedText<20> szTotalValue;
    int32_t iCardItemID;
    int32_t iCardNum;
    int32_t iShowBetTag;
    FixedText<20> szCardBet;
};
static_assert(sizeof(FeatureCardGiftInfo) == 128);

#pragma pack(pop)

class VKFeatureCardGiftModel : public LobbyModel<VKFeatureCardGiftModel> {
public:
    static void destroyQvFeatureCardGiftModel() { Destroy(); }
    // Purchases left of the first three packages.
    static int GetLeftBuyTime();

    int m_iLoaded = 0;
    int m_iGameID = 0;
    std::vector<FeatureCardGiftInfo> m_vcGiftInfo;
    ActConfInfo m_ActConfInfo;  // as the window found it when it opened
};
