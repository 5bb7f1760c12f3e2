/*
 * Plays the dragon's coming and going, and tells the main screen when to turn the reel to gold.
 * The skeleton is made in onEnter, so SetLongType has to come after that.
 */
#include "slots/themes/mahjong2/Mahjong2_EffectFreeGameLong.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mahjong2/Mahjong2_MainUILayer.h"

namespace SLOTCOMMON_NS {

Mahjong2_EffectFreeGameLong::Mahjong2_EffectFreeGameLong(Mahjong2_MainUILayer* screen) : m_pMainUI(screen) {}

void Mahjong2_EffectFreeGameLong::onEnter() {
    PZGameLayer::onEnter();
    m_pDragonAni = AddSkeleton(this, "eff_spine_mj2_nearwin", {}, {3, -25});
}

void Mahjong2_EffectFreeGameLong::SetLongType(Type type) {
    // Records the new state and skips a fade-out if the dragon wasn't there, so a second one does
    // nothing.
    if (!std::exchange(m_bIsShown, type == kShow) && type == kFadeOut) return;
    // A fade still running would otherwise go on hiding a dragon that comes back.
    m_pDragonAni->stopAllActions();
    m_pDragonAni->setOpacity(255);
    PlayMotion(m_pDragonAni.get(), {type == kShow ? "long_cx" : "", "long_loop"});
    if (type == kFadeOut) {
        m_pDragonAni->runAction(FadeTo::create(0.3f, 0));
        return;
    }
    Slot_BaseSound::PlayEffectSound("mahjong2_free_dragon");
    RunLater(this, 1.9f, [this] {
        if (m_pMainUI) m_pMainUI->CallBackChangeRollerFrame();
    });
}

}  // namespace SLOTCOMMON_NS
