// The volcano behind the reels of Ynhs.
#pragma once

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"
#include "slots/themes/ynhs/Ynhs_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace Ynhs {

// Skins, animations and pictures of the scenery are called so.
constexpr const char* NameOf(UIState state) {
    return state == kBaseState ? "base" : state == kFreeState ? "free" : "bonus";
}

// Leaves sway in the colours of that state.
void ShowLeaves(SkeletonAnimation* leaves, UIState state);

}  // namespace Ynhs

class Ynhs_BackGround : public PZGameLayer {
public:
    void onEnter() override;
    void SetUIState(Ynhs::UIState state);

    // It rumbles when a feature is won, and then calms down or erupts.
    void Rumble() { PlayMotion(m_pSpineHs.get(), {.loop = "b_f"}); }
    void CalmDown() { PlayMotion(m_pSpineHs.get(), {"base"}); }
    void Erupt(std::function<void()> atHeight) { RunStages(m_pSpineHs.get(), {"b_b"}, {{"zc", atHeight}}); }

private:
    WeakRef<Sprite> m_pBgSpr;
    WeakRef<SkeletonAnimation> m_pSpineHs, m_pSpineYw, m_pSpineLeaf;
};

}  // namespace SLOTCOMMON_NS
