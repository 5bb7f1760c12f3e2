/*
 * Plays the gate over the reels in three clips, "he", "loop" and "kai", and has the main screen
 * bring the arena during the last. The button, a timer of six seconds and the end of the waiting
 * all lead to Open, where m_bOpens lets only the first of them through.
 */
#include "slots/themes/roma/Roma_EffectBonusEnter.h"

#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/roma/Roma_MainUILayer.h"

namespace SLOTCOMMON_NS {

Roma_EffectBonusEnter::Roma_EffectBonusEnter(Roma_MainUILayer* screen) : m_pMainUI(screen) {}

void Roma_EffectBonusEnter::onEnter() {
    PZGameLayer::onEnter();
    for (const char* sheet : {"Roma_buttom_ui.plist", "Roma_word_ui.plist"}) AddPlist(sheet);
    AddModalMask(this, 0);
    Slot_BaseSound::PlayEffectSound("romax_bonus_cheer");

    m_pPopAni = CreateSkeleton("eff_spine_XK_RomaX_bonusgc", {}, "eff_spine_XK_RomaX_bonus");
    addChild(m_pPopAni.get());
    AttachToSlot(m_pPopAni.get(), "zi", CreateSlotPicture("romax_bg_js_z1.png"));
    auto* button = ui::Button::createWithExtraAbove("romax_btn_d.png", {}, {}, "romax_btn_z1.png",
                                                    ui::TextureResType::Plist);
    button->setName("ArenaGate");
    button->addClickEventListener([this](Ref* sender) { OnClickGet(sender); });
    AttachToSlot(m_pPopAni.get(), "anniu", button);

    RunLater(this, 6, [this] { OnClickGet(nullptr); });
    RunStages(m_pPopAni.get(), {"he"}, {}, [this] { Wait(); });
}

void Roma_EffectBonusEnter::Wait() {
    // Fast play skips the waiting clip. If a click has come during "he", Open returns at once, and
    // "loop" is not started over "kai".
    if (m_bOpens || m_pMainUI->GetFastAutoTips() != 0) return Open();
    RunStages(m_pPopAni.get(), {"loop"}, {}, [this] { Open(); });
}

void Roma_EffectBonusEnter::OnClickGet(Ref*) {
    // The timer still fires after a click; it must not cut the sounds or play the door again.
    if (m_bOpens) return;
    Slot_BaseSound::StopAllEffectSound();
    Slot_BaseSound::PlayEffectSound("romax_bonus_door");
    Open();
}

void Roma_EffectBonusEnter::Open() {
    if (std::exchange(m_bOpens, true)) return;
    // The arena is brought at "huantu", within the clip, and not at its end.
    RunStages(m_pPopAni.get(), {"kai"}, {{"huantu", [this] { FanHuiYouXi(); }}});
}

void Roma_EffectBonusEnter::FanHuiYouXi() {
    m_pMainUI->CallBackBonusEnter();
    // The gate stays a little longer, so that it goes on opening in front of the arena.
    RemoveAfter(this, 1.5f);
}

}  // namespace SLOTCOMMON_NS
