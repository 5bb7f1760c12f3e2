// What the windows of the race for coins have in common.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/rankings/RankingParts.h"

namespace rankings {

inline constexpr int kRaceLevels = 5;
inline constexpr const char* kRaceStage = "eff_spine_VK_jbcc_phb";  // a skeleton

inline VK_QvCoinRankModel& Race() { return *VK_QvCoinRankModel::getInstance(); }

// Where a rank leads.
struct Promotion {
    Promotion(int fromLevel, int rank) { Race().GetShowleveUpAndDownState(fromLevel, rank, level, mark); }
    // Null if the level stays.
    const char* Arrow() const;

    int level = 0, mark = 0;
};
std::string LevelIcon(int level);
// Nothing for what is no level.
void AddLevelIcon(Node* parent, int level, const Vec2& place);
// The level that this rank leads to in the present race, with its arrow.
void AddPromotion(Node* parent, int rank, const Vec2& place);

inline constexpr int kBonusText = 644;  // of the lobby
std::string VipBonusText(int vip);
// For a player who has charged so much. Nothing without a bonus.
void AddVipBonus(Node* parent, int charge, const Vec2& place);

struct RewardItem {
    int type = 0;
    int64_t amount = 0;
    int index = 0;  // among all items of its text, also those that can't be read

    bool IsHeadFrame() const { return type >= 111 && type <= 115; }
};
// Of "type#amount|type#amount".
std::vector<RewardItem> ReadRewardItems(std::string_view rewards);
// For coins and their like; a question mark for all else.
Sprite* CreateRewardIcon(int type);

}  // namespace rankings
