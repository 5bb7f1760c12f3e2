// What the parts of the offer of feature cards share.
#pragma once

#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKFeatureCardGiftModel.h"

inline constexpr const char* kCardSkeleton = "vorn_featurecard_Eff_activity";
inline constexpr const char* kCardCross = "VK_featurecard_btn_x.png";
inline constexpr float kUprightCardScale = 0.58f;

inline VKFeatureCardGiftModel& CardGifts() { return *VKFeatureCardGiftModel::getInstance(); }

// A text of the activities with the game and the bet of a package's card.
inline std::string AboutCard(int text, const FeatureCardGiftInfo& gift) {
    return FormatText(ActivityText(text), VK_LogicLayer::GetGameName(CardGifts().m_iGameID),
                      Amount(ToInt64(gift.szCardBet), kShort));
}
