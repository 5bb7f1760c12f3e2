// The boards of dig-dig: their levels, and where treasures lie on them. Cells count downwards, line by line
// from the left.
#pragma once

#include <array>
#include <string>
#include <utility>

#include "framework/framework.h"
#include "lobby/logic/models/VKJcwbModel.h"

namespace digdig {

inline constexpr int kTiers = 3, kLastLevel = 6, kWheelLevel = 7;
inline constexpr int64_t kMillion = 1'000'000;

inline VKJcwbModel& Model() { return *VKJcwbModel::getInstance(); }

struct Level {
    int cells = 0, perLine = 1;
    float cellSize = 0;
    Size background = {};
    Vec2 origin = {};  // the upper left corner of cell 0
    float iconScale = 1;
    std::array<int, 4> shapes = {};  // of its treasures, and then zeros

    // Its upper left corner, and its middle.
    Vec2 getPos(int cell) const;
    Vec2 GetRightIconPos(int cell) const { return getPos(cell) + Vec2(cellSize, -cellSize) / 2; }
    // Upright, in points.
    Size GetIconSize(int shape) const;
    // The pictures of the big ones are half as large.
    float IconScale(int shape) const { return shape >= 7 ? 2 * iconScale : iconScale; }
};
// One without cells for other numbers than 1 to 6.
const Level& LevelOf(int number);

// Of the model's treasures the last one that lies bare now that this cell is dug, and isn't found yet; or -1.
int CheckBtnIndexIfWanZeng(const Level& level, int cell);

// How the picture of a treasure lies on the board.
struct Pose {
    float rotation = 0;
    Vec2 offset = {};  // of its middle, from the corner of its first cell
    float turnToList = 0;
};
Pose PoseOf(const RightResInfo& treasure, int tier, int level);
// Anchors the picture of a treasure at its middle, and tells where that is from its upper left corner.
Vec2 GetNodeMid(Node* icon, const RightResInfo& treasure);
// Some lie on their side in the list of treasures.
float RotationInList(int shape, int tier, int level);

// Looks: 1 coloured, 2 its shadow, 3 its glow.
Sprite* CreateTreasure(int tier, int shape, int look);

// The model's treasures, for the log.
std::pair<std::string, std::string> SprintfDaDain();
// With kUseDigDig. 0 is that the player opens it.
enum DigDigUse { kOpensBoard = 1, kDigs, kFindsTreasure, kWinsPrize, kTurnsWheel, kLooksAtOffer };
void Report(int subState, int a, int b, const std::pair<std::string, std::string>& texts = {});

}  // namespace digdig
