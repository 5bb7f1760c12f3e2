/*
 * Builds the scenery once, on entering, and then only changes its looks. SetUIState turns the
 * state into a name that picks the picture, the animations and the skin of the leaves together, so
 * a new state needs art under that name.
 */
#include "slots/themes/ynhs/Ynhs_BackGround.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;

void Ynhs::ShowLeaves(SkeletonAnimation* leaves, UIState state) {
    leaves->setSkin(NameOf(state));
    PlayMotion(leaves, {.loop = "animation"});
}

void Ynhs_BackGround::onEnter() {
    PZGameLayer::onEnter();
    const Size window = Director::getInstance()->getWinSize();
    setPosition(window.width / 2, window.height / 2);
    m_pBgSpr = AddSlotPicture(this, "ynhs_basebg.jpg");
    m_pSpineHs = AddSkeleton(this, "eff_spine_ynhs_bg_hs", {});
    m_pSpineYw = AddSkeleton(this, "eff_spine_ynhs_bg_yw", {});
    m_pSpineLeaf = AddSkeleton(this, "eff_spine_ynhs_bg_yezi_down", {});
    // The skeletons were added without a motion; this gives them their first one.
    SetUIState(kBaseState);
}

void Ynhs_BackGround::SetUIState(UIState state) {
    ChangeSlotPicture(m_pBgSpr.get(), FormatText("ynhs_%sbg.jpg", NameOf(state)));
    PlayMotion(m_pSpineHs.get(), {.loop = NameOf(state)});
    m_pSpineYw->setVisible(state != kBaseState);
    PlayMotion(m_pSpineYw.get(), {.loop = NameOf(state)});
    // The falling leaves are gone only while the state is kChangingState.
    m_pSpineLeaf->setVisible(state != kChangingState);
    ShowLeaves(m_pSpineLeaf.get(), state);
}

}  // namespace SLOTCOMMON_NS
