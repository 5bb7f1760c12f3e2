#include "slots/themes/jjbx/Jjbx_EffectFreeGameEnter.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kChoiceSkeleton = "eff_spine_jjbx_xzjm";

constexpr struct ChoicePanel {
    const char *side, *name;
    Vec2 place;
    float left, right;  // of where it can be touched
    int kind;

    std::string Animation(const char* what) const { return std::string("animation_") + side + "_" + what; }
} kChoicePanels[] = {{"right", "ChoiceFreeGames", {240, -15}, 95, 355, Jjbx::kFreeGames},
                     {"left", "ChoiceStepUp", {-240, -15}, -375, -115, Jjbx::kStepUp}};

ExSkeletonAnimation* AddFadingIn(Node* parent, int animation) {
    ExSkeletonAnimation* skeleton = AddSkeleton(parent, kChoiceSkeleton, {.loop = animation});
    skeleton->setOpacity(0);
    skeleton->runAction(FadeIn::create(0.2f));
    return skeleton;
}

}  // namespace

void Jjbx_EffectFreeGameEnter::onEnter() {
    PZGameLayer::onEnter();
    AddTitle();
    for (const int index : {1, 0}) {
        const ChoicePanel& panel = kChoicePanels[index];
        m_pPanel[index] =
            AddSkeleton(this, kChoiceSkeleton, {panel.Animation("cx"), panel.Animation("loop")}, panel.place);
        m_pPanel[index]->setName(panel.name);
    }
    AddFadingIn(this, 2);
    if (Jjbx_GameLogic::shareGameLogic()->IsInReplayGame()) {
        RunLater(this, 1.5f,
                 [this] { CallBackSelectGame(Jjbx_GameLogic::shareGameLogic()->m_iReplaySelect); });
        return;
    }
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

void Jjbx_EffectFreeGameEnter::AddTitle() {
    AttachToSlot(AddFadingIn(this, 1), "title_wenzi1", CreateSlotPicture("jjbx_select_title.png"));
    AddSkeleton(this, "eff_spine_jjbx_xzjm_title", {.loop = 2});
    AddSlotPicture(this, "jjbx_select_word.png", {0, 80 - Director::getInstance()->getWinSize().height / 2});
}

bool Jjbx_EffectFreeGameEnter::onTouchBegan(Touch* touch, Event*) {
    const Vec2 place = convertToNodeSpace(touch->getLocation());
    if (place.y < -150 || place.y > 160) return true;
    for (int index = 0; index < std::ssize(kChoicePanels) && !m_bChosen; ++index) {
        if (place.x < kChoicePanels[index].left || place.x > kChoicePanels[index].right) continue;
        CallBackSelectGame(index);
        return true;
    }
    return false;
}

void Jjbx_EffectFreeGameEnter::CallBackSelectGame(int index) {
    if (index < 0 || index >= std::ssize(kChoicePanels) || std::exchange(m_bChosen, true)) return;
    PlayMotion(m_pPanel[index].get(), {kChoicePanels[index].Animation("liang")});
    ShrinkPanel(1 - index);
    Slot_BaseSound::PlayEffectSound("jjbx_free_choose");
    Jjbx_GameLogic* logic = Jjbx_GameLogic::shareGameLogic();
    logic->m_iSelectCount = 0;
    logic->SendSelectFreeGameReq(kChoicePanels[index].kind);
    RunLater(this, 1.6f, [] { Jjbx_GameLogic::shareGameLogic()->CallBackSelectFreeGame(); });
}

void Jjbx_EffectFreeGameEnter::ShrinkPanel(int index) {
    const ChoicePanel& panel = kChoicePanels[index];
    PlayMotion(m_pPanel[index].get(), {.loop = panel.Animation("loop")});
    AddSkeleton(this, kChoiceSkeleton, {0}, panel.place);
    ExSkeletonAnimation* ripples = AddSkeleton(this, kChoiceSkeleton, {"animation_bowen_loop1"}, panel.place);
    for (Node* node : {m_pPanel[index].get(), ripples})
        node->runAction(EaseSineOut::create(ScaleTo::create(0.266f, 0.88f)));
}

}  // namespace SLOTCOMMON_NS
