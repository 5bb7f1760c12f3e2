#include "slots/families/threepots/ThreePotsEffects.h"

#include "framework/RunLater.h"
#include "slots/families/threepots/ThreePotsUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

// Also those that a wild covers.
void ThreePotsEffects::LandScatters(int column) {
    const std::span<const int32_t> grid = ScreenState::Logic()->GetLastResult().grid;
    for (int cell = column * ThreePots::kRows; cell < (column + 1) * ThreePots::kRows; ++cell) {
        if (grid[cell] != ThreePots::kScatter || ScreenState::Rule().judgeGridDisabled(cell)) continue;
        const int colour = Pots().getCurScatterResult();
        LandScatter(colour, cell);
        RunLater(this, 1.3f, [this, colour] {
            if (auto* screen = static_cast<ThreePotsUILayer*>(m_pMainUILayer.get())) screen->FeedPot(colour);
        });
    }
}

void ThreePotsEffects::FlyScatterCoins(ScatterCoins coins) {
    constexpr float kSeconds = 0.6f;
    constexpr int kOrder = 99;
    Node* flight = Node::create();
    m_pItemSpeEffectNode->addChild(flight, kOrder);
    coins.trail.stay = kSeconds;
    coins.trail.z = -3;
    for (int member = 0; member < kSwarmSize; ++member) {
        const Vec2 place = SwarmPlace(member, coins.from);
        ExSkeletonAnimation* coin = CreateSkeleton(coins.skeleton);
        coins.trail.isAdditive = coins.lastGlows && member == kSwarmSize - 1;
        FlyWithTrail(flight, {.from = place,
                              .to = coins.to,
                              .delay = kSeconds,
                              .seconds = kSeconds,
                              .curve = SwarmCurve(member, coins.from, place, coins.to),
                              .cargo = coin,
                              .z = -1,
                              .facesWay = true,
                              .trail = coins.trail,
                              .sparks = {.files = {coins.sparks}}});
        PlayMotion(coin, {.loop = 0});
    }
    RemoveAfter(flight, 3 * kSeconds);
    Slot_BaseSound::PlayEffectSound(coins.sound);
}

void ThreePotsEffects::CallBackAniBurstGold(int pot) {
    constexpr int kBurst = 19;
    FlashSkeleton(this, "eff_spine_jnnf_jbp", kBurst, Vec2(220 * pot - 220, 320));
}

}  // namespace SLOTCOMMON_NS
