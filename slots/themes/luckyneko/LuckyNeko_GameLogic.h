// LuckyNeko's game logic.
#pragma once

#include "slots/families/topreel/Slot_TopReelLogic.h"
#include "slots/families/topreel/TopReelLayout.h"

namespace SLOTCOMMON_NS {

namespace LuckyNeko {
constexpr TopReelLayout kLayout{.cell = {104, 86}, .bottom = -223, .topY = 254};
// Each one that is seen raises the multiplier, once.
constexpr int kCat = 2, kCatMultiple = 2;
// The badge of the multiplier, from the middle of the window.
constexpr Vec2 BetChengKuangPos{422.58f, 12.22f};
}  // namespace LuckyNeko

using LuckyNeko_BaseInfoNotice = TopReelBaseInfo;
using LuckyNeko_GameInfoNotice = TopReelGameInfo;

// It has no replays: every recording is refused.
class LuckyNeko_GameLogic : public Slot_TopReelLogic {
public:
    LuckyNeko_GameLogic() : Slot_TopReelLogic("slot_gameConfig_neko.conf") {}
    static LuckyNeko_GameLogic* shareGameLogic() { return Share<LuckyNeko_GameLogic>(); }
};

}  // namespace SLOTCOMMON_NS
