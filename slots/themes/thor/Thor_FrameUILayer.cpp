#include "slots/themes/thor/Thor_FrameUILayer.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/thor/ThorBoard.h"

namespace SLOTCOMMON_NS {

static std::string MultiplierText(int multiple) { return std::to_string(multiple) + "x"; }

// In place of the plain grid.
void Thor_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_pSceneAni = AddSkeleton(this, "eff_spine_thor_cj", {});
    AddWays();
    AddBadge();
    m_pFrameSpr = AddSlotPicture(this, "basegame_jitai.png", {0, -10});
    m_pReelLightNode = Node::create();
    addChild(m_pReelLightNode.get());
    for (int column = 0; column < Thor::kColumns; ++column)
        AddSkeleton(m_pReelLightNode.get(), kMultiplierSkeleton, {.loop = "cj_kuang1"},
                    {148.0f * column - 370, -31});
    SetFrameByGameType(false);
    SetScaleBet(1, false, kStill);
}

void Thor_FrameUILayer::AddWays() {
    Sprite* plate = AddSlotPicture(this, "basegame_ways.png", {-429, 266});
    AddSlotPicture(plate, "basegame_ways02.png", {154.2f, 43});
    m_pWaysLabel = Label::createWithBMFont("Slot_thor_besa_num.fnt", "");
    m_pWaysLabel->setPosition(66.35f, 43);
    m_pWaysLabel->setScale(0.9f);
    plate->addChild(m_pWaysLabel.get(), 0, "ways");
}

void Thor_FrameUILayer::AddBadge() {
    constexpr Vec2 kNumberPlace{27, -154};
    m_pMultipleNode = Node::create();
    m_pMultipleNode->setPosition(535.42f, 197.18f);
    addChild(m_pMultipleNode.get());
    AddSlotPicture(m_pMultipleNode.get(), "freegame_multiplier.png");
    m_pMultipleLowAni = AddSkeleton(m_pMultipleNode.get(), kMultiplierSkeleton, {}, kNumberPlace);
    m_pMultipleUpAni = AddSkeleton(m_pMultipleNode.get(), kMultiplierSkeleton, {}, kNumberPlace);
    m_pMultipleLabel = AddMultiplierText(m_pMultipleLowAni.get(), 0);
    m_pMultipleLabel->setName("multiplier");
    m_pMultipleLabel->setScale(kBadgeScale);
}

Label* Thor_FrameUILayer::AddMultiplierText(ExSkeletonAnimation* carrier, int multiple) {
    Label* text = Label::createWithBMFont("Slot_thor_free_num2.fnt", MultiplierText(multiple));
    AttachToSlot(carrier, "shuzi", text);
    return text;
}

void Thor_FrameUILayer::SetFrameByGameType(bool freeGame) {
    ChangeSlotPicture(m_pFrameSpr.get(), freeGame ? "freegame_jitai.png" : "basegame_jitai.png");
    m_pMultipleNode->setVisible(freeGame);
    m_pReelLightNode->setVisible(freeGame);
    PlayMotion(m_pSceneAni.get(), {.loop = freeGame ? "cj_free" : "cj_base"});
}

void Thor_FrameUILayer::SetLineNum(int ways) {
    m_pWaysLabel->setString(std::to_string(ways));
    m_pWaysLabel->setVisible(ways > 0);
    m_pWaysLabel->stopAllActions();
    m_pWaysLabel->runAction(Sequence::create(ScaleTo::create(0.1f, 1), ScaleTo::create(0.1f, 0.9f)));
}

void Thor_FrameUILayer::SetScaleBet(int multiple, bool show, Change change) {
    m_pMultipleNode->setVisible(show);
    m_pMultipleLabel->setString(MultiplierText(multiple));
    m_pMultipleLowAni->setTimeScale(change == kStill ? 0 : 1);
    PlayMotion(m_pMultipleLowAni.get(), {change == kRaised ? "zj" : "fei_d"});
    m_pMultipleUpAni->setVisible(change == kFlownIn);
    if (change == kFlownIn) PlayMotion(m_pMultipleUpAni.get(), {"fei_u"});
}

}  // namespace SLOTCOMMON_NS
