/*
 * Shows the count of a chain in the middle of the window: a banner for a fall, a gem that flies to
 * its slot or only appears, and the collector of the free games. Each layer builds its nodes in
 * onEnter, so the calls that change them must come later. The flying gem works by a timetable that
 * begins with the length of its first clip, and at its end it hands over to the main screen, which
 * lets the frame show the gem.
 */
#include "slots/themes/roma/Roma_Gems.h"

#include <cmath>

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Skeletons.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/roma/Roma_FrameUILayer.h"
#include "slots/themes/roma/Roma_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kGemSkeleton = "eff_spine_XK_RomaX_lanbs";
constexpr int kGemAppears = 0, kGemSettles = 1, kGemGlows = 2;
constexpr Vec2 kGemStart{0, 80};
constexpr float kGemFlight = 0.3f;

// In degrees, from the way that the gem takes.
float TrailRotation(const Vec2& way) {
    // Folds the angle into 0 to 90, whatever side the way points to: straight up or down gives
    // about 0, level gives 90. For {-300, -300} atan2 gives about -135, and 90 - |135 - 90| is 45.
    // The outer abs is needed because 3.14 is a little less than pi, so that a way straight down
    // comes out just above 180 and the difference just below zero.
    const float degrees = std::atan2(way.x, way.y) * 180 / 3.14f;
    return std::abs(90 - std::abs(std::abs(degrees) - 90));
}

Node* CreateTrailBand(float rotation) {
    ui::Layout* band = ui::Layout::create();
    band->setContentSize({150, 272});
    band->setClippingEnabled(true);
    // The rotation turns the band about the middle of its lower edge.
    band->setAnchorPoint({0.5f, 0});
    band->setPosition(-112.52f, -1.52f);
    band->setRotation(rotation);
    Sprite* light = AddSlotPicture(band, "eff_spine_XK_RomaX_lanbstw.png", {74.6f, 52.66f});
    light->setScaleX(3.46f);
    light->setScaleY(0.24f);
    light->setRotation(90);
    light->setBlendFunc(BlendFunc::ADDITIVE);
    return band;
}

}  // namespace

// Odd and even numbers come from different sides.
void Roma_Combo::onEnter() {
    constexpr const char* kSkeleton = "eff_spine_XK_RomaX_combo";
    constexpr int kFirstBanner = 0, kSecondBanner = 2, kFlash = 4;
    PZGameLayer::onEnter();
    log("Roma_Combo::onEnter");
    // The parity is added to the clip numbers: fall 3 plays clips 0 and 2, fall 4 plays 1 and 3
    // and mirrors the flash.
    const bool isEven = m_iComboNum % 2 == 0;
    // It gets no clip yet. The labels are hung into its slots first, and the motion starts at the
    // end, so that they move with it from the first frame.
    ExSkeletonAnimation* banner = AddSkeleton(this, kSkeleton, {});
    AddSkeleton(this, kSkeleton, {kSecondBanner + isEven});
    RunLater(this, 0.07f,
             [this, isEven] { AddSkeleton(this, kSkeleton, {kFlash})->setScaleX(isEven ? -1 : 1); });

    Label* number =
        Label::createWithBMFont("romax_combo_font.fnt", ComMethod::GetMonyString(m_iComboNum, kDigits));
    number->setName("combo");
    number->setAnchorPoint({0, 0.5f});
    number->setPosition(-27, 20);
    AttachToSlot(banner, "shu", number);
    // A win of 0 leaves the label empty instead of showing a zero.
    Label* win = Label::createWithBMFont(
        "romax_bg_font.fnt", m_lComboWin == 0 ? "" : ComMethod::GetMonyString(m_lComboWin, kGrouped));
    win->setName("combo win");
    AttachToSlot(banner, "jine", win);
    PlayMotion(banner, {kFirstBanner + isEven});
}

// --- gems

Roma_LanZSFly::Roma_LanZSFly(Roma_MainUILayer* screen, int slot)
    : m_pMainUI(screen), m_iGemIndex(std::clamp(slot, 0, Roma::kGemSlots - 1)) {}

// In fast play it jumps.
void Roma_LanZSFly::onEnter() {
    PZGameLayer::onEnter();
    const Vec2 target = Roma_FrameUILayer::Getpos(m_iGemIndex);
    ExSkeletonAnimation* gem = AddSkeleton(this, kGemSkeleton, {kGemAppears}, kGemStart, 1);
    // With a first clip of 1 s, the gem flies from 1.0 to 1.3 s, settles at 1.4 s and reports at
    // 1.87 s. In fast play it settles at 1.0 s and reports at 1.47 s.
    float seconds = SecondsOf(gem, kGemAppears);
    if (m_pMainUI->GetFastAutoTips() != 1) {
        AddTrail(seconds);
        gem->runAction(Sequence::create(
            DelayTime::create(seconds),
            Spawn::create(MoveTo::create(kGemFlight, target), ScaleTo::create(kGemFlight, 0.5f))));
        seconds += 0.4f;
    }
    // Position and scale are set here for both cases: in fast play the gem hasn't moved at all,
    // and after a flight it's still at half its size.
    RunLater(gem, seconds, [gem, target] {
        Slot_BaseSound::PlayEffectSound("romax_symbol_diamond2");
        gem->setPosition(target);
        gem->setScale(1);
        PlayMotion(gem, {kGemSettles});
    });
    // The picture goes before the call, since the frame then shows its own gem in that slot.
    RunLater(this, seconds + 0.47f, [this] {
        removeAllChildren();
        m_pMainUI->CallBackLanBsFlyEnd();
    });
}

// It waits beside its window, and crosses that with the gem.
void Roma_LanZSFly::AddTrail(float delay) {
    // These ends are in the window's coordinates, one for each slot from the lowest. {125, 44.83}
    // lies at {-334.24, -195.13} in this layer. They have to be changed together with the places
    // that Getpos gives.
    constexpr Vec2 kEnds[Roma::kGemSlots] = {{125, 44.83f},  {120, 87.83f},  {125, 130.83f}, {120, 176.83f},
                                             {120, 218.83f}, {120, 262.83f}, {120, 305.83f}};
    Node* window = ClippingRectangleNode::create({0, 0, 459, 433});
    window->setPosition(-459.24f, -239.96f);
    addChild(window);
    // This is the moment at which the trail arrives, so nothing of it is left when the gem
    // settles.
    RemoveAfter(window, delay + kGemFlight);

    Node* trail = Node::create();
    trail->setPosition(588.79f, 324.83f);
    window->addChild(trail);
    trail->addChild(CreateTrailBand(TrailRotation(Roma_FrameUILayer::Getpos(m_iGemIndex) - kGemStart)));
    ParticleSystem* sparks = ParticleSystem::create("eff_spine_XK_RomaX_lanbstw.plist");
    sparks->setPosition(-116, -4);
    sparks->setBlendFunc(BlendFunc::ADDITIVE);
    trail->addChild(sparks);
    // Delay and duration are those of the gem's own flight, which keeps the two together.
    trail->runAction(
        Sequence::create(DelayTime::create(delay), MoveTo::create(kGemFlight, kEnds[m_iGemIndex])));
}

void Roma_LanZSCX::onEnter() {
    PZGameLayer::onEnter();
    FlashSkeleton(this, kGemSkeleton, kGemAppears, kGemStart, 1);
}

// --- their collector

void Roma_LianxiaoJindu::onEnter() {
    constexpr Vec2 kCollector{-461.44f, 144};
    PZGameLayer::onEnter();
    AddPlist("Roma_word_ui.plist");
    // The number of gems becomes the index of the highest one: 4 gems glow at slot 3. None at all
    // is treated like one, so the index can't be negative.
    m_pGlow = AddSkeleton(this, kGemSkeleton, {.loop = kGemGlows},
                          Roma_FrameUILayer::Getpos(std::max(m_iGemNum, 1) - 1));
    m_pGlow->setName("Zhuanshi");
    m_pProgressAni = AddSkeleton(this, kGemSkeleton, {"jdt_cx", "jdt_loop"}, {kCollector.x, -70});
    // The label hangs in this part, and the next one is added after it, so that it's drawn over
    // the number.
    ExSkeletonAnimation* back = AddSkeleton(this, kGemSkeleton, {"sjq_d", "sjq_loop_d"}, kCollector);
    AddSkeleton(this, kGemSkeleton, {"sjq_u", "sjq_loop_u"}, kCollector);

    Node* display = Node::create();
    display->setPosition(3, -31);
    m_pFreeTimesLabel = Label::createWithBMFont("romax_bg_font.fnt", "");
    m_pFreeTimesLabel->setScale(0.78f);
    m_pFreeTimesLabel->setPosition(-3.17f, 41.72f);
    display->addChild(m_pFreeTimesLabel.get(), 0, "free games left");
    AddSlotPicture(display, "Romax_bg_cs_z.png", {-4.63f, -14.71f});
    AttachToSlot(back, "fgshu", display);
}

void Roma_LianxiaoJindu::CallBackChangeFreeTimes(int left) {
    // The label is made in onEnter and is empty until the first call of this.
    m_pFreeTimesLabel->setString(ComMethod::GetMonyString(left, kDigits));
}

void Roma_LianxiaoJindu::CallBackDelteJIndu() {
    // The reference is cleared before its node is removed, so a second call finds nothing and does
    // no harm.
    for (WeakRef<Node>* part : {&m_pGlow, &m_pProgressAni})
        if (Node* node = std::exchange(*part, nullptr).get()) node->removeFromParent();
}

}  // namespace SLOTCOMMON_NS
