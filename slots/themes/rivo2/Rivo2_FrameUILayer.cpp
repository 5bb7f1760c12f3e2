/*
 * Builds two frames around the reels, one for the base game with its jackpot panels and one for
 * respins with a row of small gears on each side, and shows one of them at a time. Jackpot amounts
 * come from Rivo2_GameLogic when they are refreshed. Both gear rows go through GearRow::Change,
 * which turns a change and an index into motions. The left row is refilled as a whole, while the
 * right one changes gear by gear.
 */
#include "slots/themes/rivo2/Rivo2_FrameUILayer.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"

namespace SLOTCOMMON_NS {

constexpr const char* kSmallGearSkeleton = "slot_respin_gearS_Eff_dfdcg";

void Rivo2_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddSlotPicture(this, "slot_dfdcg_game_pm.png", {0, -27.34f});
    AddBaseFrame();
    AddRespinFrame();
}

void Rivo2_FrameUILayer::AddBaseFrame() {
    static constexpr Rivo2_JackpotPanel::Look kPanels[] = {
        {Rivo2::kGrand, "slot_dfdcg_basegame_grand.png", "base_grand", {-312.3f, 281.45f}},
        {Rivo2::kMajor, "slot_dfdcg_basegame_major.png", "base_major", {322.02f, 282.73f}},
        {Rivo2::kMinor, "slot_dfdcg_basegame_minor.png", "base_minor", {-316.23f, 236.89f}},
        {Rivo2::kMini, "slot_dfdcg_basegame_mini.png", "base_mini", {321.27f, 236.6f}}};
    m_pBaseFrame = Node::create();
    addChild(m_pBaseFrame.get());
    for (const auto& [x, mirror] : {std::pair(-475.15f, 1.0f), {478.42f, -1.0f}}) {
        Sprite* post = AddSlotPicture(m_pBaseFrame.get(), "slot_dfdcg_basegame_pmb.png", {x, -28.33f});
        post->setScaleX(mirror);
        // The post's own mirroring also applies to its child, so the second -1 turns the picture
        // the right way round again: -1 * -1 = 1. Only its place is mirrored.
        AddSlotPicture(post, "slot_dfdcg_basegame_xs.png", {32.61f, 243.05f})->setScaleX(mirror);
    }
    for (const auto& look : kPanels) m_panels.emplace_back(Rivo2_JackpotPanel::Add(m_pBaseFrame.get(), look));
}

void Rivo2_FrameUILayer::AddRespinFrame() {
    Node* frame = Node::create();
    // Hidden until replaceGameFrame(true), so the layer starts with the base game's frame.
    frame->setVisible(false);
    addChild(frame);
    m_pRespinFrame = frame;
    AddSlotPicture(AddSlotPicture(frame, "slot_dfdcg_respin_pmb.png", {-513.15f, -27.88f}),
                   "slot_dfdcg_respin_srm.png", {79.4f, 410.59f});
    AddSlotPicture(AddSlotPicture(frame, "slot_dfdcg_respin_pmb_r.png", {512.99f, -17.95f}),
                   "slot_dfdcg_respin_sr.png", {101.6f, 403.15f});
    m_left.Add(frame, -527.5f, {-168, -67, 33});
    m_right.Add(frame, 526.5f, {-194, -126, -56, 9, 78});
}

// --- the jackpots

void Rivo2_FrameUILayer::setBonusValue() {
    // The amount only rises here: a pool that is no higher than what is shown is passed over.
    // refreshJPLabel passes on a lower one too, with 0 for a negative pool.
    if (const int64_t pool = Rivo2_GameLogic::m_baseInfo.llGrandPool; pool > m_grand.Shown())
        setBonusGrand(pool);
}

void Rivo2_FrameUILayer::refreshJPLabel() {
    setMyBonusGrand(std::max<int64_t>(Rivo2_GameLogic::m_baseInfo.llGrandPool, 0));
    for (const auto& panel : m_panels) panel->Refresh();
}

// --- the gears

void Rivo2_FrameUILayer::replaceGameFrame(bool isRespin) {
    m_pBaseFrame->setVisible(!isRespin);
    m_pRespinFrame->setVisible(isRespin);
    // The count is the whole row, so all left gears are ready when respins begin. On the way back
    // each right gear is used up, which leaves that row spent for the next time.
    if (isRespin) return m_left.Change(kCount, static_cast<int>(m_left.gears.size()));
    for (int gear = 0; gear < std::ssize(m_right.gears); ++gear) m_right.Change(kUsed, gear);
}

void Rivo2_FrameUILayer::refreshGearL(GearChange change, int index) {
    if (change == kUsed) m_bRefilled = false;
    if (change != kEarned) return m_left.Change(change, index);
    // After one refill further calls with kEarned do nothing until a left gear has been used, so
    // several in a row give one sound and one motion. The index doesn't matter for them.
    if (std::exchange(m_bRefilled, true)) return;
    Slot_BaseSound::PlayEffectSound("rivo2_respin_reset");
    for (int gear = 0; gear < std::ssize(m_left.gears); ++gear) m_left.Change(kEarned, gear);
}

void Rivo2_FrameUILayer::refreshGearR(GearChange change, int index) { m_right.Change(change, index); }

void Rivo2_FrameUILayer::GearRow::Add(Node* parent, float x, std::initializer_list<float> heights) {
    for (const float y : heights) {
        gears.emplace_back(AddSkeleton(parent, kSmallGearSkeleton, {.loop = Animation("used_loop")}, {x, y}));
        // The size is read after the gear has been added, so labels start at 1 and the gear at
        // index i shows i + 1.
        AttachToSlot(gears.back().get(), "num",
                     Label::createWithBMFont("slot_dfdcg_respin_num.fnt", std::to_string(gears.size())));
    }
}

void Rivo2_FrameUILayer::GearRow::Change(GearChange change, int index) const {
    for (int i = 0; i < std::ssize(gears); ++i) {
        ExSkeletonAnimation* gear = gears[i].get();
        // For kCount the index is a number of gears: with 2 of three, gears 0 and 1 idle and gear
        // 2 is used. For the other changes it names one gear, and an index outside the row changes
        // nothing.
        if (change == kCount) PlayMotion(gear, {.loop = Animation(i < index ? "idle" : "used_loop")});
        if (i != index) continue;
        if (change == kUsed) PlayMotion(gear, {Animation("idle_to_used"), Animation("used_loop")});
        if (change != kEarned) continue;
        PlayMotion(gear, {Animation("start_d"), Animation("idle")});
        FlashSkeleton(gear, kSmallGearSkeleton, Animation("start_u"));
    }
}

}  // namespace SLOTCOMMON_NS
