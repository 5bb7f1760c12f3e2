#include "slots/themes/qilin/Qilin_FreeGameTimesAni.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kCounterSkeleton = "eff_spine_QL_fgUI";

void Qilin_FreeGameTimesAni::onEnter() {
    PZGameLayer::onEnter();
    m_pAni = AddSkeleton(this, kCounterSkeleton, {"num_cx_d", "num_idle"});
    m_pCount = Label::createWithBMFont("Slot_qilin_fg3_num.fnt", "");
    m_pCount->setName("free games left");
    m_pCount->setPositionY(8);
    AttachToSlot(m_pAni.get(), "shuzi", m_pCount.get());
    RemoveAfter(AddSkeleton(this, kCounterSkeleton, {"num_cx_u"}), 0.83f);
    AddSlotPicture(this, "QL_freegame_cs_wz.png", {0, 101});
}

void Qilin_FreeGameTimesAni::SetFreeGameTimes(int count, Change change) {
    constexpr int kAppearingFlash = 1, kAddingFlash = 3;
    const bool adds = change == kAdd;
    m_iTimes = (adds ? m_iTimes : 0) + count;
    m_pCount->setString(std::to_string(m_iTimes));
    if (change == kSet) return;
    PlayMotion(m_pAni.get(), {adds ? "num_fly_d" : "num_cx_d", "num_idle"});
    FlashSkeleton(this, kCounterSkeleton, adds ? kAddingFlash : kAppearingFlash);
}

}  // namespace SLOTCOMMON_NS
