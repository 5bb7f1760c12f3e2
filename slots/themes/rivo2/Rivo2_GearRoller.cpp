#include "slots/themes/rivo2/Rivo2_GearRoller.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo2/Rivo2_GameLogic.h"
#include "slots/themes/rivo2/Rivo2_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kGearSkeleton = "slot_respin_gear_Eff_dfdcg";
constexpr int kGears = 8;
constexpr float kGearWidth = 182, kStripHeight = 250, kStripWidth = kGearWidth * Rivo2::kColumns;
constexpr float kLastPlace = kStripWidth - kGearWidth / 2;
// In points a step.
constexpr float kSlow = 2, kFast = 20, kBrake = 0.22f;

}  // namespace

// --- a gear

void Rivo2_GearIcon::onEnter() {
    PZGameLayer::onEnter();
    m_pBody = AddSkeleton(this, kGearSkeleton, {.loop = "idle"});
    m_pBody->setSkin("blue");
    m_pNumber = AddSkeleton(this, kGearSkeleton, {.loop = "idle_num"});
    m_pMultiple = CreateSlotPicture("slot_dfdcg_respin_x2.png");
    AttachToSlot(m_pNumber.get(), "gear_num", m_pMultiple.get());
}

void Rivo2_GearIcon::setIcon(int multiple) {
    constexpr const char* kSkins[] = {"green", "blue", "purple", "red", "yellow"};
    constexpr int kShown[] = {2, 3, 4, 5, 8};
    const int look = multiple > Rivo2::kHighestGear ? 0 : std::clamp(multiple, 2, 6) - 2;
    m_iIconId = kShown[look];
    m_pBody->setSkin(kSkins[look]);
    ChangeSlotPicture(m_pMultiple.get(), FormatText("slot_dfdcg_respin_x%d.png", m_iIconId));
}

void Rivo2_GearIcon::showGearAni(Look look) {
    static const struct {
        Motion body, number;
        const char* flash;
    } kLooks[] = {{{.loop = "idle"}, {.loop = "idle_num"}, nullptr},
                  {{"choose_d", "select"}, {"choose_num", "select_num"}, "choose_u"},
                  {{}, {"change_num", "idle_num"}, "change_eff"},
                  {{"grey"}, {"grey_num"}, nullptr}};
    PlayMotion(m_pBody.get(), kLooks[look].body);
    PlayMotion(m_pNumber.get(), kLooks[look].number);
    if (kLooks[look].flash) FlashSkeleton(this, kGearSkeleton, kLooks[look].flash);
}

// --- the strip

void Rivo2_GearRoller::onEnter() {
    constexpr float kBeyondBoard = 250;
    PZGameLayer::onEnter();
    m_pWindow =
        ClippingRectangleNode::create({-kBeyondBoard, 0, kStripWidth + 2 * kBeyondBoard, kStripHeight});
    m_pWindow->setPosition(-kStripWidth / 2, -kStripHeight / 2);
    addChild(m_pWindow.get());
    for (int i = 0; i < kGears; ++i) {
        m_gears.emplace_back(make<Rivo2_GearIcon>(this));
        m_gears.back()->setPosition(kGearWidth * (i + 0.5f), kStripHeight / 2);
        m_pWindow->addChild(m_gears.back().get());
    }
    m_pLeftmost = m_pTarget = m_gears.front().get();
}

int Rivo2_GearRoller::getItemRandId() {
    static constexpr int kMultiples[] = {2, 3, 4, 5, 8};
    return RandomOf(kMultiples);
}

void Rivo2_GearRoller::ShowOthers(Rivo2_GearIcon::Look look) {
    for (const auto& gear : m_gears)
        if (gear.get() != m_pTarget.get()) gear->showGearAni(look);
}

void Rivo2_GearRoller::changeRollerStater(RIVO2_GEAR state) {
    auto* screen = Screen<Rivo2_MainUILayer>();
    if (state == m_iRollState || !screen) return;
    BeginMotion(state);
    if (state == kRollsSlowly || state == kRollsFast) ShowOthers(Rivo2_GearIcon::kIdles);
    if (state == kRollsFast || state == kStops) screen->setGearEffUpState(state == kRollsFast);
    if (state != kStops) {  // ready for the next stop
        m_iFullSpeedSteps = 20;
        m_fCurSpeed = kFast;
        m_iWraps = 0;
    }
    if (state != kStands) return;
    Slot_BaseSound::PlayEffectSound("rivo2_topreel_stop");
    m_pTarget->showGearAni(Rivo2_GearIcon::kChosen);
    ShowOthers(Rivo2_GearIcon::kNotChosen);
    screen->shakeAll();
    screen->callBackGearStop();
}

void Rivo2_GearRoller::updateRoller() {
    constexpr float kOvershoot = 20;
    switch (m_iRollState) {
        case kRollsSlowly:
        case kRollsFast: Move(m_iRollState == kRollsFast ? kFast : kSlow); return Wrap();
        case kStops:
            if (--m_iFullSpeedSteps <= 0) m_fCurSpeed = std::max(m_fCurSpeed - kBrake, kSlow);
            Move(m_fCurSpeed);
            return Wrap();
        case kRunsOut:
            Move(kSlow);
            if (m_pAnchor->getPositionX() >= kLastPlace + kOvershoot) m_iRollState = kComesBack;
            return;
        case kComesBack:
            if (m_pAnchor->getPositionX() - kSlow > kLastPlace) return Move(-kSlow);
            m_iRollState = kArrives;
            return Move(kLastPlace - m_pAnchor->getPositionX());
        case kArrives: return changeRollerStater(kStands);
    }
}

void Rivo2_GearRoller::Move(float way) {
    for (const auto& gear : m_gears) gear->setPositionX(gear->getPositionX() + way);
}

void Rivo2_GearRoller::Wrap() {
    for (const auto& gear : m_gears) {
        if (gear->getPositionX() <= kLastPlace + 2 * kGearWidth) continue;
        gear->setPositionX(m_pLeftmost->getPositionX() - kGearWidth);
        m_pLeftmost = gear.get();
        gear->setIcon(getItemRandId());
        if (m_iRollState == kStops) TakePlace(gear.get());
    }
}

// The first one to come in ends above the last column, and each later one further left.
void Rivo2_GearRoller::TakePlace(Rivo2_GearIcon* gear) {
    const Rivo2GameInfoNotice& result = Rivo2_GameLogic::m_gameInfo;
    if (m_iWraps == 0) m_pAnchor = gear;
    if (result.iGearColumn == Rivo2::kColumns - 1 - m_iWraps) {
        m_pTarget = gear;
        gear->setIcon(result.iGearMultiple);
    }
    if (++m_iWraps == kGears - 1) m_iRollState = kRunsOut;
}

}  // namespace SLOTCOMMON_NS
