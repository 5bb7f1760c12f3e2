/*
 * Builds the scene and switches it between countdown and flight. SetShowResult(false) resets the
 * last flight, starts a clock that ticks ten times a second and puts a new rocket at rest;
 * SetShowResult(true) ends the clock and takes off. The countdown itself lives in the room, and
 * the timer here lowers it. Whether the multiple is visible tells if the flight has begun.
 */
#include "games/betting/rocket/Rocket_Table.h"

namespace ns_brrocket {

void Rocket_Table::onEnter() {
    PZGameLayer::onEnter();
    m_pSky = PutAt(this, make<RocketSky>(), {}, -100);
    m_pTimeAxis = PutAt(this, make<RocketTimeAxis>(), ScreenMiddle(), -99);
    AddFrame();
    AddDisplays();
    // The picture of the whole way is there from the start; the clipping region decides how much
    // of it is seen.
    m_pOrbit = PutAt(this, ClippingRectangleNode::create(), AtMiddle(kChartOrigin), 97);
    ::AddFrame(m_pOrbit, "rocket_orbit.png", {}, {.anchor = {}});
    m_pTakeOff = PutAt(this, Node::create(), AtMiddle({0, 54}));
    m_pJumpers = PutAt(this, Node::create(), {}, 101);
    SetTimeNodeVisible(false);
}

// The member hides the global helper of the same name, hence the :: in the calls here.
void Rocket_Table::AddFrame() {
    Node* frame = PutAt(this, Node::create(), ScreenMiddle(), -98);
    // One half of the background, anchored at its right edge; a scale of -1 mirrors it to the
    // other side.
    for (const float side : {1.0f, -1.0f}) {
        ::AddFrame(frame, "rocket_bg_other.png", {}, {.anchor = kRight})->setScaleX(side);
    }
    for (const bool isLeft : {false, true}) {
        for (const bool isTop : {false, true}) {
            Sprite* corner = ::AddFrame(frame, "rocket_bg_other_02.png",
                                        {isLeft ? -121 : 481.22f, isTop ? 231.63f : -98.37f});
            corner->setFlippedX(isLeft);
            corner->setFlippedY(isTop);
        }
    }
}

void Rocket_Table::AddDisplays() {
    constexpr int kFlightTipLine = 6;
    m_pMultipleLabel = CreateDigits("rocket_bet_low_num.fnt", MultipleText(kMultipleOne));
    m_pMultipleLabel->setName("multiple");
    m_pMultipleDisplay = AddSkeleton(this, kCrashSkeleton, {}, AtMiddle({-100, 0}));
    // The label hangs in a slot of the skeleton, so it moves with the animation.
    AttachToSlot(m_pMultipleDisplay, "beishu", m_pMultipleLabel);
    PlayMotion(m_pMultipleDisplay, {"beishu_d"});
    m_pMultipleDisplay->pause();
    m_pCrashWord = ::AddFrame(this, "rocket_finish_word.png", AtMiddle({100, 276}), {.name = "crashWord"});

    m_pClockLabel = CreateDigits("rocket_start_num.fnt", "0");
    m_pClockLabel->setName("clock");
    m_pClock = AddSkeleton(this, kCrashSkeleton, {}, ScreenMiddle());
    AttachToSlot(m_pClock, "djs_shu", m_pClockLabel);
    PlayMotion(m_pClock, {.loop = "djs"});

    m_pTipsBar = AddStretched(this, "rocket_tips_bg_01.png", {565, 40}, AtMiddle({0, 328}));
    AddText(m_pTipsBar, RocketText(kFlightTipLine), {22}, MiddleOf(*m_pTipsBar));
    for (Node* hidden : std::initializer_list<Node*>{m_pMultipleDisplay, m_pCrashWord, m_pTipsBar})
        hidden->setVisible(false);
}

void Rocket_Table::SetShowResult(bool flight) {
    if (!flight) {
        ShowClockTimer();
        return InitCrashAni();
    }
    Room().m_iCountDown = 0;
    // Calls during the same flight don't take off again, as the multiple stays visible until
    // ShowClockTimer hides it.
    if (!m_pMultipleDisplay->isVisible()) TakeOff();
    m_pClock->setVisible(false);
    m_pTakeOff->removeAllChildren();
    m_pTipsBar->setVisible(true);
}

// --- the countdown

void Rocket_Table::ShowClockTimer() {
    ShowCountDown();
    m_pClock->setVisible(true);
    SetTimer(kClockTimer, 0.1f);
    // ShowReadyGo compares with this value, so it has to be back at the start before the clock
    // runs out.
    m_iMultiple = kMultipleOne;
    m_pMultipleDisplay->setVisible(false);
    m_pMultipleLabel->setBMFontFilePath("rocket_bet_low_num.fnt");
    m_pMultipleLabel->setString(MultipleText(kMultipleOne));
    m_pCrashWord->setVisible(false);
    m_pTipsBar->setVisible(false);
    ResetFlight();
}

void Rocket_Table::ResetFlight() {
    // Undoes what TakeOff started, the frame updates here and the engine timer below.
    unscheduleUpdate();
    KillTimer(kEngineTimer);
    m_pSky->ResetBgNode();
    m_pTimeAxis->ResetTimeNode();
    m_pOrbit->setClippingRegion({});
    // The member is emptied first, and the loop runs over the old list.
    for (Node* jumper : std::exchange(m_vcOwnJumpers, {})) jumper->removeFromParent();
    m_iRocketSteps = 0;
}

void Rocket_Table::InitCrashAni() {
    Drop(m_pRocket);
    m_pRocket = PutAt(this, CreateSkeleton(kCrashSkeleton), AtMiddle(kChartOrigin), 100, "rocket");
    PlayMotion(m_pRocket,
               {.loop = Rocket_RoomInfo::GetCrashAniMove(Room().m_iCrashKind, Rocket_RoomInfo::kResting)});
}

void Rocket_Table::ShowCountDown() {
    // 45 tenths show as "4.5s"; dividing by 10 as an integer would lose the fraction.
    m_pClockLabel->setString(FormatText("%.1fs", Room().m_iCountDown / 10.0));
}

void Rocket_Table::OnTimer(int id) {
    constexpr int kWarningAt = 50;
    if (id == kEngineTimer) return PlaySound("rocket_fly");
    int& tenths = Room().m_iCountDown;
    tenths = std::max(tenths - 1, 0);
    ShowCountDown();
    // Met on the way down, at 5 seconds: a countdown that starts at 50 or below has no warning,
    // because the first tick has already lowered it.
    if (tenths == kWarningAt) PlaySound("rocket_countdown");
    if (tenths > 0) return;
    m_pClock->setVisible(false);
    ShowReadyGo();
    KillTimer(kClockTimer);
}

void Rocket_Table::ShowReadyGo() {
    // If the flight has cut the countdown short, the clock's last tick still comes here; once the
    // multiple has risen, the words are left out.
    if (m_iMultiple != kMultipleOne) return;
    PlaySound("rocket_start");
    m_pTakeOff->removeAllChildren();
    ExSkeletonAnimation* words = PutAt(m_pTakeOff, CreateSkeleton(kCrashSkeleton), {-100, 0}, 0, "pAni");
    AttachToSlot(words, "ready", CreateFrame("rocket_start_ready.png"));
    for (const char* slot : {"go", "go_guang"}) AttachToSlot(words, slot, CreateFrame("rocket_start_go.png"));
    PlayMotion(words, {"ready"});
}

void Rocket_Table::TakeOff() {
    m_pMultipleDisplay->setVisible(true);
    m_pMultipleDisplay->resume();
    StartEngineSound();
    FlashSkeleton(this, kCrashSkeleton, "beishu_u", AtMiddle({-100, 0}));
    // Drives update() until ResetFlight stops it.
    scheduleUpdate();
}

void Rocket_Table::StartEngineSound() {
    // The timer fires for the first time after 4 seconds, so the first sound is played here
    // directly.
    SetTimer(kEngineTimer, 4);
    PlaySound("rocket_fly");
}

}  // namespace ns_brrocket
