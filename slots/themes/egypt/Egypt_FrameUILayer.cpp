/*
 * Draws the scenery from one skeleton file, with separate instances for the buildings, the
 * background and the pair seen in free games. onEnter builds the first two, and a frame later the
 * buildings get their pictures and start to move. InitLayer switches between the two modes.
 */
#include "slots/themes/egypt/Egypt_FrameUILayer.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/egypt/Egypt_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kDogAndBird = "freegame_dogbird_idle";

}  // namespace

void Egypt_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_pBuildings = AddSkeleton(this, kScene, {});
    m_pBackground = AddSkeleton(this, kScene, {.loop = "bg_basegame"});
    AddNextFrameToDo(&Egypt_FrameUILayer::NextFrameUpdateFrame);
}

void Egypt_FrameUILayer::NextFrameUpdateFrame(Ref*) {
    for (const auto& [slot, picture] : {std::pair("left_buildding", "VK_slot_aj_beasz.png"),
                                        {"right_buildding", "VK_slot_aj_beasy.png"},
                                        {"grass", "VK_slot_aj_beasc.png"}})
        AttachToSlot(m_pBuildings.get(), slot, CreateSlotPicture(picture));
    PlayMotion(m_pBuildings.get(), {"transition_buildding", "basegame_building_idle"});
}

void Egypt_FrameUILayer::InitLayer(bool isFree) {
    // Built when free games first begin and then kept, so later switches only change its
    // visibility.
    if (isFree && !m_pFreeAni) m_pFreeAni = AddSkeleton(this, kScene, {.loop = kDogAndBird});
    if (m_pFreeAni) m_pFreeAni->setVisible(isFree);
    m_pBuildings->setVisible(!isFree);
    PlayMotion(m_pBackground.get(), {.loop = isFree ? "bg_freegame" : "bg_basegame"});
}

void Egypt_FrameUILayer::playAllLineAni() {
    // Before the first free game there is no pair, so the screen isn't told to shake either.
    if (!m_pFreeAni) return;
    // The screen is looked up when the event comes, not when the animation starts.
    const auto shake = [this] {
        if (m_pMainUILayer) static_cast<Egypt_MainUILayer*>(m_pMainUILayer.get())->CallBackZd();
    };
    RunStages(m_pFreeAni.get(), {"freegame_dogbird_win_d", kDogAndBird}, {{"shake", shake}});
}

}  // namespace SLOTCOMMON_NS
