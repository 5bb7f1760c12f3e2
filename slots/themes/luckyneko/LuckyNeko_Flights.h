// How LuckyNeko's multiplier travels. All of these lie on the main screen's origin, and report to it.
#pragma once

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

class LuckyNeko_MainUILayer;

// Why the main screen hears CallBackZCMFlyEnd.
enum class CatFlight { kToMiddle = 0, kLastToMiddle = 1, kToBadge = 3, kTrailToMiddle = 4 };

// A cat's badge, on a curve that bulges away from the middle. It removes itself.
class LuckNeko_EffectX2 : public Node {
public:
    LuckNeko_EffectX2(LuckyNeko_MainUILayer* screen, const Vec2& start, const Vec2& end, CatFlight kind);
};

// The multiplier in the middle of the screen. It stays there, or drops to the bottom bar.
class LuckNeko_MiddolX2 : public Node {
public:
    LuckNeko_MiddolX2(LuckyNeko_MainUILayer* screen, int multiple, bool drops);
};

// Sparks from the multiplier's badge: to the bottom bar, or to the middle where cats will raise it. It
// removes itself.
class LuckNeko_EffectTuoWei : public Node {
public:
    LuckNeko_EffectTuoWei(LuckyNeko_MainUILayer* screen, bool toBottom, int multiple);
};

}  // namespace SLOTCOMMON_NS
