// What the pages of the slot challenge have in common.
#pragma once

#include <string>

#include "lobby/logic/models/VK_SlotChallengeModel.h"
#include "lobby/rankings/RankingParts.h"

namespace rankings {

inline constexpr const char *kChallengeSkeleton = "vorn_challenge_EFF_activity",
                            *kChallengeDigits = "VK_challenge_home_jp_num.fnt", *kUnknownValue = "--";
inline constexpr Color3B kChallengeViolet = {186, 63, 211}, kChallengeRose = {236, 122, 120};

inline VK_SlotChallengeModel& Challenge() { return *VK_SlotChallengeModel::getInstance(); }

// What players do there, for the server.
enum class ChallengeStep { kHomeTab = 1, kRankTab, kSignUp, kPlay, kReplay, kRules };
void LogChallenge(ChallengeStep step);

std::string DateText(int64_t time);
std::string MultipleText(int64_t multiple, AmountStyle style = kGrouped);
// An activity text with its lines broken.
std::string LinesOf(int activityText);
Label* AddCentredText(Node* parent, const std::string& text, const TextLook& look, const Vec2& place);

}  // namespace rankings
