#include "slots/themes/tgrc/Tgrc_FrameUILayer.h"

namespace SLOTCOMMON_NS {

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
    if (!scene->find(kWinNode)) scene->addChild(Node::create(), 0, kWinNode);
    AddRowTo(scene->find(kWinNode));
    m_pPictures =
        PanelPictures::Add(this, m_pMultipleNode.get(),
                           {"tgrc_frame_logo.png", "tgrc_frame_info2_1.png", "tgrc_frame_info3_2.png"});
}

}  // namespace SLOTCOMMON_NS
