// The rocket on its way, its end, and those who jump off before.
#include "common/sound/GameSound.h"
#include "games/betting/rocket/Rocket_Table.h"

namespace ns_brrocket {

namespace {

constexpr float kStepSeconds = 0.025f;
constexpr int kPlannedSteps = 12;

void PutJumpMultiple(Node* parent, int multiple, const Vec2& place) {
    SetFitted(AddDigits(parent, SmallMultipleFont(multiple), "", place), MultipleText(multiple), 85, 0,
              0.75f);
}

}  // namespace

void Rocket_Table::UpdateNowProgress(int multiple, Progress progress) {
    constexpr int kRushesAbove = 200;
    m_pTakeOff->removeAllChildren();
    const auto pace =
        ClassOf(multiple) == kLowMultiple ? Rocket_RoomInfo::kFlying : Rocket_RoomInfo::kFlyingFast;
    if (m_pRocket)
        m_pRocket->NewSetAnimation(0, Rocket_RoomInfo::GetCrashAniMove(Room().m_iCrashKind, pace), true);
    const bool liftsOff = m_iMultiple == kMultipleOne && multiple != kMultipleOne;
    if (liftsOff || (multiple > kRushesAbove && m_iMultiple <= kRushesAbove)) PlaySound("rocket_rush");
    if (liftsOff) StartEngineSound();
    if (progress != kCrashed && multiple < m_iMultiple) return;

    const float secondsBefore = FlightSeconds();
    const auto rise = static_cast<float>(int64_t{multiple} - m_iMultiple);
    m_iMultiple = multiple;
    m_pMultipleLabel->setString(MultipleText(multiple));
    switch (progress) {
        case kJoined: return JoinFlight(rise);
        case kClimbed: return Climb(rise, secondsBefore);
        case kCrashed: return Crash(rise > 0);
    }
}

void Rocket_Table::JoinFlight(float rise) {
    StartEngineSound();
    m_pSky->JumpBy(rise);
    m_pTimeAxis->JumpTo(FlightSeconds());
    InitCrashAni();
    PlaceRocket(kChartOrigin.x + ChartDistance(FlightSeconds()));
    m_pRocket->setRotation(GetCrashRotation(FlightSeconds()));
}

void Rocket_Table::Climb(float rise, float secondsBefore) {
    constexpr int kLargeFontAbove = 1000;
    const char* font =
        ClassOf(m_iMultiple) == kLowMultiple ? "rocket_bet_low_num.fnt" : "rocket_bet_mid_num.fnt";
    m_pMultipleLabel->setBMFontFilePath(m_iMultiple > kLargeFontAbove ? "rocket_bet_hight_num.fnt" : font);
    if (rise <= 0) return;

    const float now = FlightSeconds();
    if (m_pRocket) m_fRotationStep = (GetCrashRotation(now) - m_pRocket->getRotation()) / kPlannedSteps;
    m_fRocketStep = ChartDistance(now - secondsBefore) / kPlannedSteps;
    m_iRocketSteps = ClassOf(m_iMultiple) == kTopMultiple ? 0 : m_iRocketSteps + kPlannedSteps;
    m_pTimeAxis->PlanSteps(now, kPlannedSteps);
    m_pSky->PlanSteps(rise, kPlannedSteps);
}

void Rocket_Table::Crash(bool hasRisen) {
    KillTimer(kEngineTimer);
    GameSound::shareGameSound()->StopAllSound();
    PlaySound("rocket_end");
    m_iRocketSteps = 0;
    m_pTimeAxis->Halt();
    m_pSky->Halt(hasRisen);
    for (Node* jumper : m_vcOwnJumpers) jumper->stopAllActions();
    m_pMultipleLabel->setBMFontFilePath("rocket_finish_bet.fnt");
    m_pCrashWord->setVisible(true);
    if (m_pRocket) {
        const char* explosion = Rocket_RoomInfo::GetCrashAniEnd(ClassOf(m_iMultiple) != kLowMultiple);
        RunLater(m_pRocket, PlayMotion(m_pRocket, {explosion}), [this] { Drop(m_pRocket); });
    }
    m_pOrbit->setClippingRegion({});
    m_pJumpers->removeAllChildren();
    Command(m_pCallBack, kShakeScreen);
}

void Rocket_Table::update(float seconds) {
    constexpr float kRounding = 1e-5f;
    for (m_fUnusedSeconds += seconds; m_fUnusedSeconds + kRounding >= kStepSeconds;
         m_fUnusedSeconds -= kStepSeconds) {
        m_pSky->Step();
        m_pTimeAxis->Step(FlightSeconds());
        if (!m_pRocket || !TakeStep(m_iRocketSteps)) continue;
        PlaceRocket(m_pRocket->getPositionX() - ScreenMiddle().x + m_fRocketStep);
        m_pRocket->setRotation(m_pRocket->getRotation() + m_fRotationStep);
    }
}

void Rocket_Table::PlaceRocket(float x) {
    const Vec2 place{std::min(x, kChartCorner.x), getYOnCubicBezierCurve(x)}, flown = place - kChartOrigin;
    m_pRocket->setPosition(AtMiddle(place));
    m_pOrbit->setClippingRegion({0, 0, flown.x, flown.y});
}

// --- jumping off

void Rocket_Table::SetPeopleDown(int userId, const std::string& name, int multiple, int64_t win,
                                 float delay) {
    if (!m_pRocket) return;
    userId == Room().m_SelfNode.m_iUserID ? ShowOwnJump(multiple, win) : ShowOtherJump(name, multiple, delay);
}

Vec2 Rocket_Table::GetMySelfDownNodePos() const {
    if (m_pRocket) return m_pRocket->getPosition();
    return m_vcOwnJumpers.empty() ? AtMiddle(kChartOrigin) : m_vcOwnJumpers.front()->getPosition();
}

// The second one of a round lands later, and beside the first.
void Rocket_Table::ShowOwnJump(int multiple, int64_t win) {
    Node* prize = Node::create();
    ::AddFrame(prize, kCoinIcon, {-24, -8}, {.scale = 0.3f});
    PutJumpMultiple(prize, multiple, {16, 13.5f});
    PutAt(prize, CreateText(Money(win), {22, {234, 139, 237}}), {26.5f, -8}, 0, "ownWin");

    const Vec2 start = m_pRocket->getPosition();
    ExSkeletonAnimation* jumper = AddSkeleton(this, kCrashSkeleton, {}, start, 102);
    AttachToSlot(jumper, "shujv_zj", prize);
    PlayMotion(jumper, {"tiao_zj"});
    PlaySound("rocket_stop");
    Command(m_pCallBack, kShowerCoins);

    const bool isSecond = !m_vcOwnJumpers.empty();
    const float seconds = std::max(Room().GetNowTime(multiple), 3.0f) + (isSecond ? 2 : 0);
    jumper->runAction(BezierTo::create(
        seconds, WayDown(start, AtMiddle(kChartOrigin) + (isSecond ? Vec2{50, 43} : Vec2{}))));
    m_vcOwnJumpers.push_back(jumper);
}

void Rocket_Table::ShowOtherJump(const std::string& name, int multiple, float delay) {
    constexpr float kPopSeconds = 0.2f;
    const Vec2 start = m_pRocket->getPosition();
    Node* jumper = AddGroup(m_pJumpers, start);
    ::AddFrame(jumper, "rocket_take_bg_other.png");
    PutJumpMultiple(jumper, multiple, {37, 2});
    AddCutText(jumper, name, {22, {172, 230, 251}, kSystem}, {-32, 0}, 67);
    jumper->setOpacity(0);
    jumper->setScale(0);
    jumper->runAction(BezierTo::create(6, WayDown(start, AtMiddle({-236, -167}))));
    jumper->runAction(Sequence::create(
        DelayTime::create(delay + 0.1f),
        Spawn::create(FadeIn::create(kPopSeconds), ScaleTo::create(kPopSeconds, 1)), DelayTime::create(1),
        Spawn::create(FadeOut::create(kPopSeconds), ScaleTo::create(kPopSeconds, 0)), RemoveSelf::create()));
}

}  // namespace ns_brrocket
