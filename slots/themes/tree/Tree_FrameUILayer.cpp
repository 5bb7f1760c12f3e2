/*
 * Draws the frame, the tree and, in free games, the lights and golds. onEnter makes the nodes that
 * InitLayer uses unchecked, so it must have run first. InitLayer swaps the base and free looks and
 * empties the tree. m_iGoldNum also counts golds still on their way: GetGoldPos raises it at once
 * and ShowNewGold hangs the gold later. RunRespinGoldAction then plays the golds in turn and hands
 * their flights to the screen.
 */
#include "slots/themes/tree/Tree_FrameUILayer.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/tree/Tree_EffectMain.h"
#include "slots/themes/tree/Tree_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

// The place is where flights start or end and where the flash shows. A hanging gold gets its
// position from the tree's slot and takes just the rotation from here.
struct GoldPlace {
    Vec2 place;
    float rotation;
};
constexpr GoldPlace kGoldPlaces[Tree::kMostGolds] = {
    {{429, 260}, 90}, {{538, 265}, 90}, {{606, 215}, 90}, {{400, 164}, 90}, {{490, 188}, 90},
    {{582, 125}, 90}, {{390, 61}, 210}, {{473, 100}, 90}, {{550, 21}, 270}, {{484, -18}, 210}};
constexpr const char *kBaseFrame = "slot_mtree_beasg_pm.png", *kGoldHangs = "idle_tree";
constexpr Vec2 kBaseFramePlace{0, 15}, kFreeFramePlace{0, 33};

}  // namespace

void Tree_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    m_pBaseTreeAni = AddSkeleton(this, "slot_basebg1_Eff_mtree", {});
    m_pFrameSprite = AddSlotPicture(this, kBaseFrame, kBaseFramePlace);
    m_pFrameSprite->setOpacity(0);
    m_pFrameSprite->runAction(Sequence::create(DelayTime::create(0.2f), FadeIn::create(0.4f)));

    m_pRespinNode = Node::create();
    m_pRespinNode->setVisible(false);
    addChild(m_pRespinNode.get());
    for (int light = 0; light < kLights; ++light)
        m_pRespinLight[light] = AddSkeleton(m_pRespinNode.get(), "slot_respins_Eff_mtree", {.loop = "idle"},
                                            {-494, 125 - 81.0f * light});
    AddSlotPicture(m_pRespinNode.get(), "slot_mtree_fg_mfcs.png", {-494, 190});
    // The base tree was added without a motion; it gets one on the next frame.
    AddNextFrameToDo(&Tree_FrameUILayer::NextFrameUpdateFrame);
}

void Tree_FrameUILayer::NextFrameUpdateFrame(Ref*) {
    PlayMotion(m_pBaseTreeAni.get(), {"loading_to_idle", "idle"});
}

void Tree_FrameUILayer::InitLayer(bool isFree) {
    ChangeSlotPicture(m_pFrameSprite.get(), isFree ? "slot_mtree_fg_pm.png" : kBaseFrame);
    m_pFrameSprite->setPosition(isFree ? kFreeFramePlace : kBaseFramePlace);
    // The golds hang on the free tree, so they go before it does. This also sets the count to 0:
    // call SetGoldNum after InitLayer, since golds set before it are lost.
    SetGoldNum(0);
    if (m_pFreeTreeAni) std::exchange(m_pFreeTreeAni, nullptr)->removeFromParent();
    if (isFree) m_pFreeTreeAni = AddSkeleton(this, "slot_freebg1_Eff_mtree", {.loop = "free_tree"}, {}, -1);
    m_pRespinNode->setVisible(isFree);
    m_pBaseTreeAni->setVisible(!isFree);
}

// --- the lights

void Tree_FrameUILayer::SetRespinTime(int count, float delay) {
    // A count outside 0 to 3 is brought into that range when the delay is over.
    scheduleOnce([this, count](float) { ShowLights(std::clamp(count, 0, kLights)); }, delay, "SetRespinTime");
}

// Lights that were on and stay on are left alone. From 1 to 3, lights 1 and 2 play their start
// while light 0 goes on idling; from 3 to 2, light 2 goes out.
void Tree_FrameUILayer::ShowLights(int count) {
    if (count == kLights) Slot_BaseSound::PlayEffectSound("moneytree_bonus_times");
    for (int index = 0; index < kLights; ++index) {
        ExSkeletonAnimation* light = m_pRespinLight[index].get();
        if (index >= count)
            light->NewSetAnimation(0, "over", false);
        else if (index >= m_iLastRespinTime)
            PlayMotion(light, {"start", "idle"});
    }
    // The next change is measured against this count.
    m_iLastRespinTime = count;
}

// --- the golds

void Tree_FrameUILayer::SetGoldNum(int count) {
    m_iGoldNum = std::clamp(count, 0, Tree::kMostGolds);
    for (auto& gold : m_pGold)
        if (gold) std::exchange(gold, nullptr)->removeFromParent();
    // Without a free tree HangGold does nothing, so the count is kept but no gold appears.
    for (int index = 0; index < m_iGoldNum; ++index) HangGold(index);
}

void Tree_FrameUILayer::HangGold(int index) {
    // A gold that already hangs stays, so a late ShowNewGold can't hang a second one over it.
    if (!m_pFreeTreeAni || m_pGold[index]) return;
    ExSkeletonAnimation* gold = CreateSkeleton(Tree::kGoldSkeleton);
    gold->setScale(0.8f);
    gold->setRotation(kGoldPlaces[index].rotation);
    // Slot names count from 1: index 0 hangs in "tree1".
    AttachToSlot(m_pFreeTreeAni.get(), FormatText("tree%d", index + 1), gold);
    m_pGold[index] = gold;
    PlayGold(index, {.loop = kGoldHangs});
}

// Leaves m_iGoldNum alone, because GetGoldPos has counted the gold by then.
void Tree_FrameUILayer::ShowNewGold(int index) {
    if (index < 0 || index >= Tree::kMostGolds) return;
    HangGold(index);
    Tree::ShowFeedback(this, "score3", kGoldPlaces[index].place, 0.67f);
}

void Tree_FrameUILayer::PlayGold(int index, const Motion& motion) {
    if (m_pGold[index]) PlayMotion(m_pGold[index].get(), motion);
}

Vec2 Tree_FrameUILayer::GetGoldPos() {
    constexpr float kUntilArrival = 1.3f;
    // A full tree gives its last place and counts nothing more.
    if (m_iGoldNum == Tree::kMostGolds) return kGoldPlaces[Tree::kMostGolds - 1].place;
    // The place is taken now, not on arrival. With 4 golds, two calls in a row give the places of
    // index 4 and 5 and leave the count at 6.
    const int index = m_iGoldNum++;
    RunLater(this, kUntilArrival, [this, index] { ShowNewGold(index); });
    return kGoldPlaces[index].place;
}

bool Tree_FrameUILayer::RunRespinGoldAction() {
    constexpr float kStep = 0.2f, kRest = 0.6f;
    const std::vector<int> coins = Tree_GameLogic::m_coins.CoinCells();
    if (m_iGoldNum == 0 || coins.empty()) return false;
    // A gold's turn lasts one step for each coin. With 5 coins that is 1 second: gold 1 opens at
    // 1.0 and hangs still again at 2.6, 0.6 seconds into the next turn.
    const float turn = kStep * coins.size();
    for (int index = 0; index < m_iGoldNum; ++index) {
        // The last gold is marked, so the screen can tell which flight ends the show.
        const Tree_MainUILayer::GoldFlight flight{
            .from = kGoldPlaces[index].place, .step = kStep, .isLast = index == m_iGoldNum - 1};
        RunLater(this, turn * index, [=, this] {
            PlayGold(index, {"open_tree"});
            if (m_pMainUILayer)
                static_cast<Tree_MainUILayer*>(m_pMainUILayer.get())->CallBackGoldFly(coins, flight);
        });
        RunLater(this, turn * (index + 1) + kRest, [this, index] { PlayGold(index, {.loop = kGoldHangs}); });
    }
    return true;
}

}  // namespace SLOTCOMMON_NS
