/*
 * Gives the shared frame Mahjong2's scene, counter and moving backdrop. Build comes first in
 * onEnter, since the box's skeleton is played right after it, and the backdrop has to be there
 * before Dress plays its motion.
 */
#include "slots/themes/mahjong2/Mahjong2_FrameUILayer.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kCounterSkeleton = "eff_spine_mj2_bck";

void Mahjong2_FrameUILayer::onEnter() {
    Build("frame_node.csb", {436.12f, 70.85f}, kCounterSkeleton);
    PlayMotion(m_pBoxAni.get(), {"cx"});
    m_pBackdrop = AddSkeleton(this, "eff_spine_mj2_cj", {}, Middle(), -1);
    SetFrameByGameType(false);
}

void Mahjong2_FrameUILayer::Dress(bool freeGame) {
    ShowPart("maingame_node", !freeGame);
    ShowPart("freegame_node", freeGame);
    PlayMotion(m_pBackdrop.get(), {.loop = freeGame ? "free" : "base"});
}

Motion Mahjong2_FrameUILayer::MoveBox(Counter how) {
    // Added spins put a second skeleton on the box, gone after a second, while the box's own plays
    // its matching part.
    if (how == kAdd) RemoveAfter(AddSkeleton(m_pBox.get(), kCounterSkeleton, {"zj_u"}), 1);
    return {how == kAdd ? "zj_d" : "cx", "idle"};
}

Label* Mahjong2_FrameUILayer::CreateCount(int left) const {
    Label* count = Label::createWithBMFont("Slot_mj2_free_num.fnt", std::to_string(left));
    count->setScale(0.66f);
    count->setPosition(-3, 1);
    return count;
}

}  // namespace SLOTCOMMON_NS
