#include "slots/themes/sakura/Sakura_Transition.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kDoorSound = "sakura_open_door";
static constexpr float kDoorsShut = 0.5f, kDoorsOpen = 0.9f, kHallFade = 0.2f;
static constexpr float kNearBack = 1.25f;  // the scale of the hall's back in free games

static void ScaleAndFade(Node* picture, float delay, float seconds, float scale, float fadeAfter) {
    picture->runAction(Sequence::create(DelayTime::create(delay), ScaleTo::create(seconds, scale)));
    picture->runAction(Sequence::create(DelayTime::create(delay + fadeAfter), FadeOut::create(kHallFade)));
}

Sakura_Transition* Sakura_Transition::Add(Node* parent, const std::string& backdrop) {
    auto* pictures = make<Sakura_Transition>();
    parent->addChild(pictures, kPicturesZ, "transition");
    pictures->m_pBG = AddSlotPicture(pictures, "slot_yjwy_bj_1.png");
    pictures->m_pBG2 = AddSlotPicture(pictures, "slot_yjwy_bj_2.png");
    if (!backdrop.empty()) pictures->m_pBG3 = AddSlotPicture(pictures, backdrop);
    for (const auto& picture : pictures->getChildren()) picture->setOpacity(0);
    pictures->m_pTransAni = AddSkeleton(parent, "slot_transition_Eff_yjwy", {}, {}, kDoorsZ);
    return pictures;
}

void Sakura_Transition::ShowBackdrop(Step covered) {
    PlayMotion(m_pTransAni.get(), {"appear"});
    RunLater(this, kDoorsShut, [this, covered] {
        if (m_pBG3) m_pBG3->setOpacity(255);
        Slot_BaseSound::PlayEffectSound(kDoorSound);
        covered();
    });
}

void Sakura_Transition::ShowHall(float seconds) {
    stopAllActions();  // a backdrop that is still to come would stay
    PlayMotion(m_pTransAni.get(), {"disappear"});
    RunLater(this, seconds, [this] {
        if (m_pBG3) m_pBG3->setOpacity(0);
        m_pBG->setOpacity(255);
        m_pBG2->setOpacity(255);
    });
    Slot_BaseSound::PlayEffectSound(kDoorSound, kDoorsOpen);
}

void Sakura_Transition::IntoFreeGames(Step covered) {
    ShowHall(0.4f);
    ScaleAndFade(m_pBG2.get(), kDoorsOpen, 0.6f, 2, 0.4f);
    ScaleAndFade(m_pBG.get(), kDoorsOpen, 0.4f, kNearBack, 0.4f);
    RunLater(this, kDoorsOpen, std::move(covered));
}

void Sakura_Transition::BackToMainGame(Step covered) {
    ShowHall(kDoorsShut);
    m_pBG->setScale(kNearBack);
    m_pBG2->setScale(1.8f);
    ScaleAndFade(m_pBG2.get(), kDoorsOpen, 0.6f, 1, 0.8f);
    ScaleAndFade(m_pBG.get(), kDoorsOpen + 0.1f, 0.5f, 1, 0.7f);
    RunLater(this, kDoorsShut, std::move(covered));
}

}  // namespace SLOTCOMMON_NS
