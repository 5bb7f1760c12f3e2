/*
 * Builds Xrzm's frame around the reels and keeps its free-game display up to date. The background,
 * the scene and the free-game box come into being in onEnter, so the methods that change them need
 * it to have run. The totals' moves and the panel of wins are described to Slot_OrbFrame in the
 * constructor and carried out there.
 */
#include "slots/themes/xrzm/Xrzm_FrameUILayer.h"

#include "common/pieces/Skeletons.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

// One file serves the arrival of a multiple, the standing box of free games and the burst over it.
static constexpr const char* kMultipleBox = "eff_spine_slot_xrzm_bs_fk";

Xrzm_FrameUILayer::Xrzm_FrameUILayer(Slot_BaseMainUILayer* screen)
    : Slot_OrbFrame(screen,
                    {.font = "SD_game_totalwin_num.fnt",
                     .times = "x",
                     .staysCentred = true,
                     .arrival = {.sound = "xrzm_bonus_add",
                                 .skeleton = kMultipleBox,
                                 .clip = "totalwin_u",
                                 .flash = 0.7f,
                                 .from = 1.3f,
                                 .via = 0.9f,
                                 .back = 0.1f},
                     .merge = {.delay = 0.3f,
                               .winMoves = 0.2f,
                               .multipleMoves = 0.2f,
                               .swell = 2,
                               .moveSound = "xrzm_rewards_merge",
                               .report = 0.5f}},
                    {.background = "SD_game_integral_score_bg.png",
                     .icon = "xrzm_zs_icon_%d.png",
                     .font = "SD_game_integral_score_num.fnt",
                     .iconX = 60,
                     .textScale = 0.7f}) {}

// In place of the plain grid.
void Xrzm_FrameUILayer::onEnter() {
    // PZGameLayer's version is called directly, so anything the classes between add on entering is
    // passed over.
    PZGameLayer::onEnter();
    m_pBjAni = AddSkeleton(this, "eff_spine_slot_xrzm_bj", {.loop = "base_bj"});
    // The scene comes before AddFreeGameBox and the panel, which both look up their nodes in it by
    // name.
    AddScene("xrzm_frame_node.csb");
    AddFreeGameBox();

    // The row has a node of its own, so it can sit 2.5 higher without shifting the panel.
    Node *panel = ScenePart("winmoney_node"), *row = Node::create();
    row->setPosition(0, 2.5f);
    panel->addChild(row);
    AddRowTo(row);
    row->setVisible(true);
    m_pWordNode = PanelPictures::Add(
        this, panel, {"SD_game_word1.png", "SD_game_word2.png", "SD_game_word3.png", "SD_game_word4.png"});
}

// The box and the count of spins are children of one node, so setFreeGameNum shows or hides them
// together. The multiple hangs in the box's slot and follows its animation.
void Xrzm_FrameUILayer::AddFreeGameBox() {
    m_pFreeGameNode = ScenePart("freegame_node");
    m_pMultipleAni = AddSkeleton(m_pFreeGameNode.get(), kMultipleBox, {.loop = "beishu_idle"}, {-520, 50});
    m_pBonusNumLabel = Label::createWithBMFont("SD_game_free_bouns_num.fnt", "0");
    m_pBonusNumLabel->setName("free multiple");
    AttachToSlot(m_pMultipleAni.get(), "shuzi", m_pBonusNumLabel.get());
    m_pFreeTimesLabel = Label::createWithBMFont("SD_game_free_spins_num.fnt", "0");
    m_pFreeTimesLabel->setPosition(-520, 202);
    m_pFreeGameNode->addChild(m_pFreeTimesLabel.get(), 0, "free spins left");
}

Vec2 Xrzm_FrameUILayer::GetMultiple(int value) {
    // The first part is measured within m_pMultipleNode; adding that node's position gives the
    // place in its parent.
    return MiddleOfMultiple(value) + m_pMultipleNode->getPosition();
}

// --- free games

void Xrzm_FrameUILayer::ChangeBjAni(bool freeGame) {
    PlayMotion(m_pBjAni.get(), {.loop = freeGame ? "free_ bj" : "base_bj"});  // the blank is in the file
}

void Xrzm_FrameUILayer::setFreeGameNum(bool show, int left) {
    m_pFreeGameNode->setVisible(show);
    // The count is written even while hidden, so it is right when the node next appears.
    m_pFreeTimesLabel->setString(std::to_string(left));
}

// Uses m_iFreeTotalMultiple as it stands, so the total must be updated first. At 0 the box is
// hidden. Up to and including 100 it idles; from 101 it plays its opening once and then loops,
// with a burst on top.
void Xrzm_FrameUILayer::ShowFreeMultiple(bool isCollected) {
    constexpr int kHighestCalm = 100;
    m_pMultipleAni->setVisible(m_iFreeTotalMultiple > 0);
    WriteFreeMultiple(m_pBonusNumLabel.get(), isCollected);
    if (isCollected) Slot_BaseSound::PlayEffectSound("xrzm_bonus_Highlight");
    if (m_iFreeTotalMultiple <= kHighestCalm) {
        PlayMotion(m_pMultipleAni.get(), {.loop = "beishu_idle"});
        return;
    }
    PlayMotion(m_pMultipleAni.get(), {"beishu_zq_d", "beishu_zq_loop"});
    // The burst is a second skeleton, so it doesn't interrupt the box's loop, and it is removed
    // after 0.7 seconds. Each call above 100 starts another.
    RemoveAfter(AddSkeleton(m_pFreeGameNode.get(), kMultipleBox, {"beishu_zq_u"}, {-514, 50}), 0.7f);
}

}  // namespace SLOTCOMMON_NS
