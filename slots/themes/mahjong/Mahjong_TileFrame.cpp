/*
 * Shows the frame around the reels, the row of multipliers and the counter of free spins. Build
 * makes the scene and box that the rest relies on, so a derived onEnter calls it first. For free
 * games, CreateZhuanChangEffect sets up all multipliers, and ContinueZhuanChang then turns them
 * one after another on animation events, until EndZhuanChang tells the screen. The flash of the
 * frame stays until DeleteZhuanChangEffect.
 */
#include "slots/themes/mahjong/Mahjong_TileFrame.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mahjong/Mahjong_TileUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

// Both lists share one index, and a free game doubles the value: 1 becomes 2, and 5 becomes 10.
// They have to be changed together.
constexpr int kBaseScale[Mahjong::kMultipliers] = {1, 2, 3, 5}, kFreeScale[] = {2, 4, 6, 10};
constexpr const char *kLitAnimations = "pAniNode", *kFrameFlash = "pKuangAni", *kTurning = "beishu_zc_d";

template <class T>
void TakeAway(WeakRef<T>& node) {
    // The reference is cleared before the node is removed, and an empty one is fine.
    if (T* old = std::exchange(node, nullptr).get()) old->removeFromParent();
}

}  // namespace

Vec2 Mahjong_TileFrame::Middle() {
    const Size window = Director::getInstance()->getWinSize();
    return {window.width / 2, window.height / 2};
}

// In place of the plain grid.
void Mahjong_TileFrame::Build(const std::string& scene, const Vec2& boxPlace,
                              const std::string& boxSkeleton) {
    // The layer is entered here, so an onEnter that calls Build must not call another base onEnter
    // as well.
    PZGameLayer::onEnter();
    m_pScene = SceneFile::createNode(scene);
    m_pScene->setPosition(Middle());
    addChild(m_pScene.get());
    m_pBox = Node::create();
    m_pBox->setPosition(Middle() + boxPlace);
    addChild(m_pBox.get());
    m_pBoxAni = AddSkeleton(m_pBox.get(), boxSkeleton, {});
}

void Mahjong_TileFrame::ShowPart(const std::string& name, bool visible) {
    // A name that the scene lacks is skipped.
    if (Node* part = m_pScene->find(name)) part->setVisible(visible);
}

void Mahjong_TileFrame::SetFrameByGameType(bool freeGame) {
    removeChildByName(kLitAnimations);
    m_pBox->setVisible(freeGame);
    Dress(freeGame);
}

// --- the multipliers

Vec2 Mahjong_TileFrame::PlaceOf(int place) const {
    // With a first x of -116.41 and a distance of 81.3, place 2 lies 46.19 to the right of the
    // middle.
    return Middle() + m_look.multipliers.first + Vec2(m_look.multipliers.distance * place, 0);
}

void Mahjong_TileFrame::SetScaleBet(int step, bool freeGame) {
    removeChildByName(kLitAnimations);
    TakeAway(m_pScaleSprite);
    // Long cascades stay at the last multiplier: with four of them, step 7 gives index 3, so 5 in
    // a normal spin and 10 in a free one.
    m_iScaleIndex = std::clamp(step, 0, Mahjong::kMultipliers - 1);
    m_iLitMultiple = (freeGame ? kFreeScale : kBaseScale)[m_iScaleIndex];
    const std::string picture = FormatText(m_look.multipliers.lit, m_iLitMultiple);
    m_pScaleSprite = AddSlotPicture(this, picture, PlaceOf(m_iScaleIndex));
    // The first multiplier is where a spin starts, so it's lit without sound or animation.
    if (m_iScaleIndex == 0) return;

    Slot_BaseSound::PlayEffectSound(m_look.sounds.multiplier);
    // Both skeletons hang on one named node, so a single removal by name clears them.
    Node* animations = Node::create();
    animations->setPosition(PlaceOf(m_iScaleIndex));
    addChild(animations, 0, kLitAnimations);
    const auto play = [&](const std::string& layer) {
        const Clip loop = m_look.multipliers.breathes ? Clip("beishu_huxi_loop_" + layer) : Clip();
        return AddSkeleton(animations, m_look.frameSkeleton, {"beishu_" + layer, loop});
    };
    AttachToSlot(play("d"), "beishu", CreateSlotPicture(picture));
    play("u");
}

void Mahjong_TileFrame::CreateZhuanChangEffect() {
    removeChildByName(kLitAnimations);
    TakeAway(m_pScaleSprite);
    AddSkeleton(this, m_look.frameSkeleton, {"bianse"}, Middle())->setName(kFrameFlash);
    for (int place = 0; place < Mahjong::kMultipliers; ++place) {
        // Leftovers of an earlier change go first. All places are filled before the chain starts,
        // since ContinueZhuanChang stops at a missing animation.
        TakeAway(m_pChangeAni[place]);
        m_pChangeAni[place] = AddSkeleton(this, m_look.frameSkeleton, {kTurning}, PlaceOf(place));
        m_pChangePic[place] = CreateSlotPicture(FormatText(m_look.multipliers.plain, kBaseScale[place]));
        AttachToSlot(m_pChangeAni[place].get(), "beishu", m_pChangePic[place].get());
    }
    Slot_BaseSound::PlayEffectSound(m_look.sounds.freeMultipliers);
    ContinueZhuanChang(0);
}

void Mahjong_TileFrame::ContinueZhuanChang(int place) {
    if (!m_pChangeAni[place]) return;
    RemoveAfter(AddSkeleton(this, m_look.frameSkeleton, {"beishu_u"}, PlaceOf(place)), 1);
    const bool isLast = place == Mahjong::kMultipliers - 1;
    SkeletonStages stages = {{"shu_gb", [this, place] { TurnMultiplier(place); }}};
    // The event "xiayige" starts the next place while this one still plays. The last place gets no
    // such stage, which keeps place + 1 inside the arrays.
    if (!isLast) stages.push_back({"xiayige", [this, place] { ContinueZhuanChang(place + 1); }});
    RunStages(m_pChangeAni[place].get(), {kTurning}, std::move(stages), [this, isLast] {
        // All places run this at their end, but just the last one finishes the change.
        if (isLast) EndZhuanChang();
    });
}

void Mahjong_TileFrame::TurnMultiplier(int place) {
    // Runs on an event, when the animation or its picture may be gone.
    if (!m_pChangeAni[place] || !m_pChangePic[place]) return;
    const MahjongStyle::Multipliers& look = m_look.multipliers;
    // The plain picture takes the free value, so place 1 goes from 2 to 4, and the lit picture of
    // the same value is hung on "zc_jin".
    ChangeSlotPicture(m_pChangePic[place].get(), FormatText(look.plain, kFreeScale[place]));
    AttachToSlot(m_pChangeAni[place].get(), "zc_jin",
                 CreateSlotPicture(FormatText(look.lit, kFreeScale[place])));
}

void Mahjong_TileFrame::EndZhuanChang() {
    for (auto& animation : m_pChangeAni) TakeAway(animation);
    // Called last, when the animations are cleared, so the screen can go on from here. It's
    // skipped if the screen is gone.
    if (m_pMainUILayer) static_cast<Mahjong_TileUILayer*>(m_pMainUILayer.get())->CallBackFreeGameZhuan();
}

void Mahjong_TileFrame::DeleteZhuanChangEffect() { removeChildByName(kFrameFlash); }

// --- the counter

void Mahjong_TileFrame::SetFreeGameTimes(int left, Counter how) {
    if (how == kAppear) PlayMotion(m_pBoxAni.get(), MoveBox(how));
    // Just kAdd waits for the box's event before the number changes. The other cases set it at
    // once.
    if (how != kAdd) return SetFreeGameLabel(left);
    // The next spin may have counted down before the number was to change.
    RunStages(m_pBoxAni.get(), MoveBox(how), {{"shu_gb", [this, left, shown = m_pCount] {
                                                   // If 8 is to appear but a spin has set 7 in the
                                                   // meantime, the label is a different one and the
                                                   // outdated 8 is dropped.
                                                   if (m_pCount.get() == shown.get()) SetFreeGameLabel(left);
                                               }}});
}

void Mahjong_TileFrame::SetFreeGameLabel(int left) {
    TakeAway(m_pCount);
    // A new label is made each time, since its scale may depend on the number, and the check in
    // SetFreeGameTimes tells labels apart by identity.
    m_pCount = CreateCount(left);
    m_pCount->setName("free spins left");
    AttachToSlot(m_pBoxAni.get(), "shuzi", m_pCount.get());
}

}  // namespace SLOTCOMMON_NS
