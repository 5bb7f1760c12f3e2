// How Train's coins look, wherever they are.
#pragma once

#include "common/pieces/Skeletons.h"

namespace SLOTCOMMON_NS::Train {

constexpr const char* kCoinSkeleton = "slot_S_bonus1_Eff_VezereZoraz";
constexpr const char* kBonusFrameSkeleton = "slot_S_bonus_frame_Eff_VezereZoraz";
constexpr const char* kWheelSkeleton = "slot_wheel_Eff_VezereZoraz";
constexpr const char* kMoneyFont = "slot_hl_game_num.fnt";
constexpr float kCoinSeconds = 0.5f;  // from one that flies to the next

// Where one of so many coins lies in their bonus symbol, and how large they are.
Vec2 getBonusPos(int count, int index);
float getBonusScale(int count);
// The kind of a coin that only passes by.
int RandomCoin();
// Of the coin itself, without what it says.
const char* SkeletonOfCoin(int kind);
void PlayCoinSound(bool isTrain);

// So many prices of a spin, in short.
std::string MoneyOfMultiple(int64_t multiple);
Label* createBonusMulLabel(int multiple);
// Null for what is no jackpot.
Sprite* createBonusJP(int kind);
// What a coin of that kind says, on a skeleton that moves it.
ExSkeletonAnimation* MakeCoin(int kind, const Motion& motion, float badgeShift = 0);

}  // namespace SLOTCOMMON_NS::Train
