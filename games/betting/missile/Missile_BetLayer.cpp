#include "games/betting/missile/Missile_BetLayer.h"

#include "common/MoneyText.h"

namespace ns_brmissile {

namespace {

constexpr Size kBarSize{458, 12};
constexpr const char* kRadarScan = "pWaitBoomAni";
enum WorktopLine { kWinningsLine = 17, kStreakLine = 18, kAutoLine = 19, kAutoTargetLine = 20 };

ui::Layout* PutCountdownBar(Node* worktop, float x) {
    ui::Layout* bar = PutAt(worktop, ui::Layout::create(), {x, 108}, 0, "countdownBar");
    bar->setClippingEnabled(true);
    bar->setContentSize(kBarSize);
    AddFrame(bar, "XK_missile_worktop_bg_bar.png", MiddleOf(*bar));
    return bar;
}

}  // namespace

void Missile_BetLayer::onEnter() {
    PZGameLayer::onEnter();
    AddFrame();
    m_pWorktop = ::AddFrame(this, "XK_missile_worktop_bg.png", {0, -294});
    AddCountdown();
    AddStake();
    AddWinnings();
    AddAutoButton();
    // Without a disabled picture they turn grey.
    for (ui::Button* button : {m_pBtnSub, m_pBtnAdd, m_pBtnMax, m_pBtnGet}) button->loadTextureDisabled("");
    SetBtnEnable(false, kLevelButtons);  // until the table is told
    // Auto mode outlasts a login, which makes a new panel.
    SetAutoBet();
}

void Missile_BetLayer::AddFrame() {
    for (const float side : {1.0f, -1.0f}) {
        ::AddFrame(this, "XK_missile_bg_mask.png", {}, {.z = -1, .anchor = kLeft})->setScaleX(side);
        ::AddFrame(this, "XK_missile_decorate1.png", {side * 730.69f, 324.5f})->setScaleX(side);
        ::AddFrame(this, "XK_missile_decorate2.png", {side * 679, -204})->setScaleX(side);
    }
}

void Missile_BetLayer::AddCountdown() {
    m_pBarRight = PutCountdownBar(m_pWorktop, 721);
    m_pBarLeft = PutCountdownBar(m_pWorktop, 595);
    m_pBarLeft->setScaleX(-1);
    Sprite* radar = ::AddFrame(m_pWorktop, "XK_missile_radar.png", {MiddleOf(*m_pWorktop).x - 2, 121});
    m_pBoomNumLabel = PutAt(radar, CreateText("0", {.size = 42, .font = kMedium}), {57, 37}, 0, "bombs");
    m_pBoomIcon = ::AddFrame(radar, "XK_missile_radar_icon_boom.png", {95, 35});
}

void Missile_BetLayer::AddStake() {
    Node* box = AddStretched(m_pWorktop, "XK_missile_bet_num_bg.png", {200, 60}, {343, 43});
    m_pBetLabel = PutAt(box, CreateText("", {28, {173, 183, 255}, kMedium}), MiddleOf(*box), 0, "stake");
    m_pBtnSub = PutButton(m_pWorktop, "btnSub", "XK_missile_bet_btn_1.png", "", {221, 47.5f},
                          [this] { OnBtnStep(false); });
    m_pBtnAdd = PutButton(m_pWorktop, "btnAdd", "XK_missile_bet_btn_2.png", "", {468, 47.5f},
                          [this] { OnBtnStep(true); });
    m_pBtnMax = PutButton(m_pWorktop, "btnMax", "XK_missile_bet_btn_max.png", "", {567, 47.5f},
                          [this] { OnBtnMax(); });
}

void Missile_BetLayer::AddWinnings() {
    constexpr int kCountFrames = 42;
    m_pBtnGet =
        PutButton(m_pWorktop, "btnGet", "XK_missile_btn_get.png", "", {1157, 52}, [this] { OnBtnGet(); });
    m_pBtnGet->setEnabled(false);
    AddSkeleton(this, kMainSkeleton, {.loop = "btn_prize_idle"});

    AddText(m_pWorktop, MissileText(kWinningsLine), {22, {89, 214, 255}, kMedium}, {951, 77});
    Label* winnings = CreateText("0", {.size = 34, .font = kMedium});
    winnings->setColor({255, 255, 227});
    winnings->enableOutline({246, 101, 255, 255}, 1);
    m_pWinLabel = PutAt(m_pWorktop.get(), make<CountingCoins>(winnings, kCountFrames, 200.0f), {951, 38.2f},
                        0, "winnings");

    AddText(m_pWorktop, MissileText(kStreakLine), {22, {220, 214, 251}, kMedium}, {139, 76});
    m_pStreakLabel = AddDigits(m_pWorktop, "XK_missile_bomb_num.fnt", "0", {128, 39}, {.scale = 0.4f});
    m_pStreakLabel->setName("streak");
}

void Missile_BetLayer::AddAutoButton() {
    m_pBtnAuto = PutInvisibleButton(m_pWorktop, "btnAuto", {182, 74}, {723, 47}, [this] { OnBtnAuto(); });
    const Vec2 middle = MiddleOf(*m_pBtnAuto);
    m_pAutoMask = ::AddFrame(m_pBtnAuto, "XK_missile_btn_auto_mask.png", middle + Vec2{0, 3},
                             {.z = 1, .name = "autoCover"});
    m_pAutoMask->setVisible(false);
    m_pAutoAni = AddSkeleton(m_pBtnAuto, kMainSkeleton, {}, middle);
    AddText(m_pBtnAuto, MissileText(kAutoLine), {20, {217, 42, 234}, kMedium}, {115, 53});
    m_pAutoNumLabel =
        PutAt(m_pBtnAuto, CreateText("", {.size = 24, .font = kMedium}), {115, 23}, 0, "autoTarget");
    m_pAutoNumLabel->enableOutline({214, 59, 228, 255}, 2);
}

// --- what it shows

void Missile_BetLayer::setBetIndex(int index) {
    Room().setBetIndex(index);
    SetFitted(m_pBetLabel, Money(Room().Stake(), kGrouped), 170);
}

void Missile_BetLayer::SetAutoBet() {
    PlayMotion(m_pAutoAni, {.loop = Room().m_bAutoBet ? "btn_auto_loop" : "btn_auto_idle"});
    m_pAutoNumLabel->setString(FormatText(MissileText(kAutoTargetLine), Room().m_iAutoWinNum));
    setAutoBtnEnable(m_bMayBegin);
}

void Missile_BetLayer::setAutoBtnEnable(bool mayBegin) {
    m_bMayBegin = mayBegin;
    m_pBtnAuto->setEnabled(mayBegin || Room().m_bAutoBet);
    m_pAutoMask->setVisible(!m_pBtnAuto->isEnabled());
}

void Missile_BetLayer::SetBtnEnable(bool enabled, Buttons buttons) {
    if (buttons == kCollectButton) return m_pBtnGet->setEnabled(enabled);
    for (ui::Button* button : {m_pBtnSub, m_pBtnAdd, m_pBtnMax}) button->setEnabled(enabled);
}

void Missile_BetLayer::SetContinueWinNum(int streak) {
    m_pStreakLabel->setString(Money(streak, kDigits));
    const bool hasBet = Room().m_iMyBetArea > 0, isInAir = hasBet && Room().GetState() == kPhaseClosed;
    SetBtnEnable(streak != 0 && !isInAir, kCollectButton);
    SetBtnEnable(streak == 0 && !hasBet, kLevelButtons);
}

void Missile_BetLayer::ShowWaitBoomAni() {
    m_pBoomNumLabel->setVisible(false);
    m_pBoomIcon->setVisible(false);
    removeChildByName(kRadarScan);
    PutAt(this, CreateSkeleton(kMainSkeleton, {.loop = "boom_warring_scan"}), {}, 0, kRadarScan);
    PlaySound("airboom_win");
}

void Missile_BetLayer::ShowBoomNumAni(int bombs) {
    removeChildByName(kRadarScan);
    m_pBoomNumLabel->setString(Money(bombs, kDigits));
    m_pBoomNumLabel->setVisible(true);
    m_pBoomIcon->setVisible(true);
    StartLeftTime();
}

void Missile_BetLayer::StartLeftTime() {
    constexpr const char* kCountdown = "countdown";
    const double seconds = Room().m_iLeftTime, end = Clock::steadySeconds() + seconds;
    SetBarsTo(1);
    unschedule(kCountdown);
    if (seconds <= 0) return;
    // It goes by the clock, since the room doesn't wait for a slow phone.
    const auto run = [=, this](float) {
        const double left = std::max(end - Clock::steadySeconds(), 0.0);
        SetBarsTo(static_cast<float>(left / seconds));
        if (left == 0) unschedule(kCountdown);
    };
    schedule(run, kCountdown);
}

void Missile_BetLayer::SetBarsTo(float part) {
    for (ui::Layout* bar : {m_pBarRight, m_pBarLeft})
        bar->setContentSize({part * kBarSize.width, kBarSize.height});
}

// --- buttons

bool Missile_BetLayer::TakeClick() {
    if (!m_guard.Passes()) return false;
    PlayTap();
    return true;
}

void Missile_BetLayer::OnBtnStep(bool up) {
    PlayTap();
    const auto step = Room().StepIndex(Room().m_iBetIndex, up);
    if (step.isLocked) Command(m_pCallBack, kShowUnlockPage);
    setBetIndex(step.index);
    Command(m_pCallBack, kStakeChanged);
}

void Missile_BetLayer::OnBtnMax() {
    if (!TakeClick()) return;
    setBetIndex(Room().TopIndex());
    Command(m_pCallBack, kStakeChanged);
}

void Missile_BetLayer::OnBtnGet() {
    if (!TakeClick()) return;
    m_pBtnGet->setEnabled(false);
    Command(m_pCallBack, kSendCollect);
}

void Missile_BetLayer::OnBtnAuto() {
    if (!TakeClick()) return;
    if (!std::exchange(Room().m_bAutoBet, false)) return Command(m_pCallBack, kShowKeyBoard);
    SetAutoBet();
}

}  // namespace ns_brmissile
