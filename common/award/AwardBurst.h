// The flash of light that presents a reward: its picture with the amount below it.
#pragma once

#include <string>
#include <vector>

#include "common/animation/ExSkeletonAnimation.h"

// Both nodes keep their own places and scales in the burst, and may be null.
Node* CreateAwardBurst(Node* picture, Node* amount);
// All digits up to 99,999, above that the short amount.
std::string AwardAmountText(int64_t amount);
// A text in the letters of amounts.
Label* CreateAwardAmount(const std::string& text);
// An amount in those letters, perhaps with the word for days behind it.
Node* CreateAwardCount(int64_t amount, bool isInDays);
// Rewards side by side, with the origin in their middle: the more there are, the smaller.
void LayOutAwards(const std::vector<Node*>& awards);
// As many as the window's width has room for.
int MostAwardsInRow();
