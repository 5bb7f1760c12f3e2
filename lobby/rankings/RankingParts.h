// What the windows of the rankings, the race and the challenge have in common.
#pragma once

#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"

namespace rankings {

inline constexpr int kWindowOrder = 100;
inline constexpr const char* kCoinIcon = "VK_icon_jb.png";

// True once for each player on this device; the key has a placeholder for his id.
bool IsFirstVisit(const char* key);
// Code that presses a button passes no sender, and nobody hears it.
void ClickIf(const Ref* sender);

}  // namespace rankings
