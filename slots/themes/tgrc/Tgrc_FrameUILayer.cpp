#include "slots/themes/tgrc/Tgrc_FrameUILayer.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kPanelPictures[] = {"tgrc_frame_logo.png", "tgrc_frame_info2_1.png",
                                                 "tgrc_frame_info3_2.png"};
static constexpr float kPanelFade = 0.5f, kPictureSeconds = 5;

static void FadeInOnPanel(Node* node) {
    node->stopAllActions();
    node->setOpacity(0);
    node->setVisible(true);
    node->runAction(FadeIn::create(kPanelFade));
}

Tgrc_FrameUILayer::Tgrc_FrameUILayer(Slot_BaseMainUILayer* screen)
    : Slot_MultiplierFrame(screen, {.font = "tgrc_free_result_num.fnt",
                                    .times = "*",
                                    .scale = 0.5f,
                                    .arrival = {.sound = "Tgrc_bonus_add",
                                                .skeleton = "eff_spine_XK_tgrc_symbol_1fly",
                                                .clip = "totalwin_u",
                                                .flash = 0.7f,
                                                .from = 1.3f,
                                                .via = 0.4f,
                                                .back = 0.1f},
                                    .merge = {.delay = 0.3f,
                                              .winMoves = 0.2f,
                                              .multipleMoves = 0.2f,
                                              .moveSound = "Tgrc_rewards_merge",
                                              .report = 0.5f}}) {}

// In place of the plain grid.
void Tgrc_FrameUILayer::onEnter() {
    constexpr const char* kWinNode = "winmoney_node";
    PZGameLayer::onEnter();
    setCascadeOpacityEnabled(true);
    Node* scene = SceneFile::createNode("tgrc_frame_node.csb");
    addChild(scene);
    if (!scene->getChildByName(kWinNode)) scene->addChild(Node::create(), 0, kWinNode);
    AddRowTo(scene->getChildByName(kWinNode));

    m_pPictureNode = Node::create();
    m_pPictureNode->setCascadeOpacityEnabled(true);
    m_pPictureNode->setPosition(m_pMultipleNode->getPosition());
    addChild(m_pPictureNode.get(), 0, "pictures");
    m_pPicture = AddSlotPicture(m_pPictureNode.get(), kPanelPictures[0]);
    ShowPictures();
}

void Tgrc_FrameUILayer::ShowPictures() {
    FadeInOnPanel(m_pPictureNode.get());
    schedule(&Tgrc_FrameUILayer::ShowNextPicture, kPictureSeconds);
}

void Tgrc_FrameUILayer::ShowNextPicture(float) {
    m_iPictureIndex = (m_iPictureIndex + 1) % std::ssize(kPanelPictures);
    const auto change = [this] { ChangeSlotPicture(m_pPicture.get(), kPanelPictures[m_iPictureIndex]); };
    m_pPicture->runAction(
        Sequence::create(FadeOut::create(kPanelFade), CallFunc::create(change), FadeIn::create(kPanelFade)));
}

void Tgrc_FrameUILayer::ShowWinPanel(bool show) {
    if (std::exchange(m_bShowsWin, show) == show) return;
    if (show) {
        unschedule(&Tgrc_FrameUILayer::ShowNextPicture);
        m_pPictureNode->setVisible(false);
        return FadeInOnPanel(m_pMultipleNode.get());
    }
    m_pMultipleNode->stopAllActions();
    m_pMultipleNode->runAction(Sequence::create(FadeOut::create(kPanelFade), Hide::create(),
                                                CallFunc::create([this] { ShowPictures(); })));
}

Vec2 Tgrc_FrameUILayer::GetMultiple(int value) {
    if (value < 1) return {};
    const Vec2 winPlace = m_pMoneyLabel->getPosition();
    Node *times = AddToRow("*"), *multiple = AddComingMultiple(value);
    SetNodeMiddle(times, multiple);
    const Vec2 place = multiple->getPosition();
    times->removeFromParent();
    multiple->removeFromParent();
    m_pMoneyLabel->setPosition(winPlace);
    return place;
}

}  // namespace SLOTCOMMON_NS
