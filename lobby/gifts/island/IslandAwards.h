// How the awards of islands look.
#pragma once

#include <string>

#include "common/award/AwardKind.h"
#include "framework/framework.h"
#include "lobby/logic/records/Activities.h"

// Where awards are shown.
enum IslandAwardPlace { kOnIsland, kOnLastIsland, kInTitle };

// All that the text names, around the node's origin.
void AddRewardInfoByConf(Node* node, const std::string& awards, IslandAwardPlace place);
// Of the award with that index among so many.
Vec2 GetRewardItemPos(int index, int count, IslandAwardPlace place);
// A prop and its amount.
Node* CrreteslandRewardItemNode(int prop, int64_t amount, int count, IslandAwardPlace place);
// A card for free spins. One that was claimed is a single spin, and its amount is the time of its end.
Node* CrreteFreeSpinItemNode(const OneIslandAwardInfoDef& award, bool isClaimed);
PrizeIcon BurstIconOf(int prop);
