/*
 * Gives the shared tile frame its scene, its counter box and the parts that differ in free games.
 * The base drives the counter and the change of multipliers, and calls Dress, MoveBox and
 * CreateCount for what is particular here.
 */
#include "slots/themes/mahjong/Mahjong_FrameUILayer.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

static constexpr const char *kBoxSkeleton = "eff_spine_mj1_bck", *kFreeGameTip = "slots_mj1_free_tips_2";

void Mahjong_FrameUILayer::onEnter() {
    Build("majong_frame_layer_1.csb", {451.12f, 58.85f}, kBoxSkeleton);
    // Build has to come first, since it makes the box, its lower skeleton and the scene that these
    // lines use.
    PlayMotion(m_pBoxAni.get(), {"cx_d"});
    m_pUpperBoxAni = AddSkeleton(m_pBox.get(), kBoxSkeleton, {"cx_u"});
    SetFrameByGameType(false);
}

void Mahjong_FrameUILayer::Dress(bool freeGame) {
    ShowPart("slots_mj1_main_top", !freeGame);
    ShowPart("slots_mj1_free_top", freeGame);
    ShowPart(kFreeGameTip, freeGame);
    ChangeSlotPicture(m_pScene->find("slots_mj1_bg_mask1_1"),
                      freeGame ? "slots_mj1_bg_mask2.png" : "slots_mj1_bg_mask1.png");
}

void Mahjong_FrameUILayer::CreateZhuanChangEffect() {
    ShowPart(kFreeGameTip, false);
    Mahjong_TileFrame::CreateZhuanChangEffect();
}

void Mahjong_FrameUILayer::DeleteZhuanChangEffect() {
    Mahjong_TileFrame::DeleteZhuanChangEffect();
    ShowPart(kFreeGameTip, true);
}

Motion Mahjong_FrameUILayer::MoveBox(Counter how) {
    // The upper half starts here, while the lower half's motion is only returned, for the caller
    // to run.
    PlayMotion(m_pUpperBoxAni.get(), {how == kAdd ? "zj_u" : "cx_u", "idle_u"});
    return {how == kAdd ? "zj_d" : "cx_d"};
}

Label* Mahjong_FrameUILayer::CreateCount(int left) const {
    Label* count = Label::createWithBMFont("slots_mj1_free_num.fnt", std::to_string(left));
    // More digits get a smaller scale: 7 is shown at 0.5, 12 at 0.4 and 100 at 0.31.
    count->setScale(left < 10 ? 0.5f : left < 100 ? 0.4f : 0.31f);
    count->setPosition(0, 4);
    return count;
}

}  // namespace SLOTCOMMON_NS
