#include "slots/themes/cfzy/Cfzy_PopUps.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/effects/PopUpMoves.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/WinArt.h"
#include "slots/themes/cfzy/Cfzy_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kFadeSeconds = 0.2f, kCaptionLift = 4, kLastSwing = 1.02f;
constexpr Vec2 kBannerPlace{0, 3};
constexpr Vec2 kResultPlace{0, 63};  // all parts of a result are seen from here
constexpr const char *kButtonSound = "EOF_btn_pop-up", *kBurst = "eff_spine_cfzy_shuzibao";
constexpr const char* kJackpotSkeleton = "eff_spine_cfzy_jackpotjs";

std::vector<Slot_PopUpStyle::Layer> Framed(const char* skeleton, const Vec2& place) {
    return {{.skeleton = skeleton, .appear = "cx_down", .loop = "loop", .place = place},
            {.skeleton = skeleton, .appear = "cx_up", .place = place}};
}

}  // namespace

Cfzy_EffectEnter::Cfzy_EffectEnter(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Cfzy_EffectEnter::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    scheduleOnce(&Cfzy_EffectEnter::scheduleEnter, 0);
}

void Cfzy_EffectEnter::scheduleEnter(float) { m_pMainUILayer->CallBackUserLoginOK(); }

// --- features begin

Slot_PopUpStyle Cfzy_EffectFreeGameEnter::Style() const {
    const std::string number = FormatText("cfzy_free_select_num_%d.png", m_iSpins);
    return {.layers = Framed("eff_spine_cfzy_freespins", {0, 2.6f}),
            .pictures = {{number, "shuzi", {-8, 0}}, {number, "shuzi2", {-8, 0}}},
            .button = {.picture = "cfzy_btn_m_red.png",
                       .caption = "cfzy_btn_m_ks.png",
                       .slot = "btn",
                       .scale = 1.1f,
                       .sound = kButtonSound},
            .sound = "game_fvo",
            .leaving = {.seconds = kFadeSeconds}};
}

void Cfzy_EffectFreeGameEnter::Decorate() { LiftCaption(m_pButton.get(), kCaptionLift); }

void Cfzy_EffectFreeGameEnter::OnLeave() { ClearPopUp(this, m_pBgLayer.get(), kFadeSeconds); }

Slot_PopUpStyle Cfzy_EffectAddFreeGame::Style() const {
    return {.layers = Framed("eff_spine_cfzy_again", kBannerPlace),
            .sound = "game_fvo",
            .stay = Slot_PopUpStyle::kForEver};
}

SkeletonStages Cfzy_EffectAddFreeGame::AppearStages() {
    return {{{}, [this] { RunStages(m_pMainAni.get(), {"close"}, {{"tw", [this] { FlyToCounter(); }}}); }}};
}

void Cfzy_EffectAddFreeGame::FlyToCounter() {
    Slot_BaseSound::PlayEffectSound("EOF_free_retrigger_fly");
    AddSkeleton(this, "eff_spine_cfzy_tw", {"animation"}, kBannerPlace);
    FadeDimmer(0, kFadeSeconds);
    RunLater(this, 0.6f, [this] { Screen<Cfzy_MainUILayer>()->CallBackChangeFreeNum(); });
    CloseIn(1.3f);
}

Slot_PopUpStyle Cfzy_EffectBonusGameEnter::Style() const {
    return {.dimmer = {.opacity = 225},
            .layers = {{.skeleton = "eff_spine_cfzy_cut", .appear = "cut", .place = kBannerPlace}},
            .sound = "EOF_bonus_change",
            .stay = Slot_PopUpStyle::kForEver,
            .leaving = {.seconds = kFadeSeconds}};
}

SkeletonStages Cfzy_EffectBonusGameEnter::AppearStages() {
    return {{"qiehuan", [this] { Screen<Cfzy_MainUILayer>()->CallBackChangeBonusGame(); }},
            {{}, [this] { CloseIn(0); }}};
}

void Cfzy_EffectBonusGameEnter::OnLeave() { ClearPopUp(this, m_pBgLayer.get(), kFadeSeconds); }

void Cfzy_EffectBonusGameEnter::Report() { Screen<Cfzy_MainUILayer>()->CallBackCloseEffect(); }

// --- all that count

Slot_PopUpStyle Cfzy_CountingPopUp::CountingStyle() const {
    constexpr int kTouchText = 7;
    Slot_PopUpStyle style{.counting = {.hint = true, .hintText = kTouchText},
                          .leaving = {.seconds = kFadeSeconds}};
    if (m_llWinMoney < 1) style.counting.touchAfter = Slot_PopUpStyle::kForEver;
    return style;
}

Slot_PopUpStyle Cfzy_CountingPopUp::ResultStyle(const char* skeleton, float y, const char* music) const {
    Slot_PopUpStyle style = CountingStyle();
    style.layers = Framed(skeleton, kResultPlace + Vec2(0, y));
    style.amount = {.font = WinArt::kJackpotFont, .slot = "shuzi", .place = {-2, 10}, .margin = 5};
    style.button = {.picture = "cfzy_btn_l.png",
                    .caption = "cfzy_btn_l_kemball.png",
                    .slot = "btn",
                    .whileCounting = Slot_PopUpStyle::Button::kHidden,
                    .sound = kButtonSound};
    style.stopsMusic = true;
    if (m_llWinMoney < 1)
        style.sound = "pop-up_start";
    else
        style.music = music;
    return style;
}

void Cfzy_CountingPopUp::Begin() {
    if (m_pButton) {
        LiftCaption(m_pButton.get(), kCaptionLift);
        m_pButton->setVisible(false);
    }
    Slot_BaseEffectFreeGameWin::Begin();
    if (m_llWinMoney < 1) ShowEffectAfterStopped();
}

void Cfzy_CountingPopUp::OnCounted() {
    ShowEffectAfterStopped();
    if (m_pButton) SpringUp(m_pButton.get(), kLastSwing);
    Slot_BaseEffectFreeGameWin::OnCounted();
}

void Cfzy_CountingPopUp::ShowBurst(const char* skeleton, const char* animation, const Vec2& place) {
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::PlayEffectSound("EOF_reward_end");
    AddSkeleton(this, skeleton, {animation}, kResultPlace + place);
}

void Cfzy_CountingPopUp::OnLeave() { ClearPopUp(this, m_pBgLayer.get(), kFadeSeconds); }

// --- the end of free games. A replay ends on it.

Slot_PopUpStyle Cfzy_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style = ResultStyle("eff_spine_cfzy_freejs", -50, "EOF_free_end");
    style.amount.maxWidth = 630;
    style.amount.kerning = 4;
    if (m_llWinMoney < 1) style.amount.place = {-4, 14};
    style.button.place = {0, 6};
    return style;
}

void Cfzy_EffectFreeGameWin::Decorate() {
    Sprite* words = CreateSlotPicture("cfzy_youwin_in.png");
    Label* spins = Label::createWithBMFont("cfzy_free_num.fnt", std::to_string(m_iSpins));
    spins->setAdditionalKerning(-2);
    spins->setPosition(89, 26);
    words->addChild(spins);
    AddSlotPicture(words, "cfzy_youwin_freegame.png", {240, 22});
    AddPart(words, "wenzi", {-148, -2});
}

void Cfzy_EffectFreeGameWin::ShowEffectAfterStopped() { ShowBurst(kBurst, "shuzibao", {0, -20}); }

void Cfzy_EffectFreeGameWin::OnLeave() {
    m_pMainUILayer->CallBackGetFreeGameMoney();
    if (!CfzyLogic().IsInReplayGame()) Cfzy_CountingPopUp::OnLeave();
}

void Cfzy_EffectFreeGameWin::Report() {
    if (CfzyLogic().IsInReplayGame()) return;
    auto* screen = Screen<Cfzy_MainUILayer>();
    screen->CallBackCloseEffect();
    screen->CallBackFreeGameFlyCoin();
}

// --- the end of a bonus game

Slot_PopUpStyle Cfzy_EffectBonusGameWin::Style() const {
    Slot_PopUpStyle style = ResultStyle("eff_spine_cfzy_bounsgame", -60, "EOF_bonus_end");
    style.pictures = {{"cfzy_bonus_wenzi.png", "wenzi"}};
    style.amount.maxWidth = 610;
    style.amount.kerning = 8;
    if (m_llWinMoney < 1) style.amount.place = {0, 14};
    return style;
}

void Cfzy_EffectBonusGameWin::Begin() {
    Cfzy_CountingPopUp::Begin();
    if (m_llWinMoney < 1) SpringUp(m_pButton.get(), kLastSwing);
}

void Cfzy_EffectBonusGameWin::ShowEffectAfterStopped() { ShowBurst(kBurst, "shuzibao", {0, -56}); }

bool Cfzy_EffectBonusGameWin::EndsReplay() {
    return CfzyLogic().IsInReplayGame() && Cfzy_GameLogic::m_gameInfo.iFreeTotal < 1;
}

void Cfzy_EffectBonusGameWin::OnLeave() {
    if (EndsReplay()) {
        FadeDimmer(0, kFadeSeconds);
        return m_pMainUILayer->ShowReplayEnd();
    }
    Cfzy_CountingPopUp::OnLeave();
    m_pMainUILayer->CallBackGetBonusGameMoney();
}

void Cfzy_EffectBonusGameWin::Report() {
    if (EndsReplay()) return;
    auto* screen = Screen<Cfzy_MainUILayer>();
    screen->CallBackCloseEffect();
    screen->CallBackBonusGameFlyCoin();
}

// --- jackpots

Slot_PopUpStyle Cfzy_JackpotPopUp::Style() const {
    constexpr WinArt::Scales kGrandScales{WinArt::kCfzyLimits, {0.58f, 0.52f, 0.5f, 0.47f, 0.43f}};
    constexpr WinArt::Scales kMajorScales{WinArt::kCfzyLimits, {0.63f, 0.58f, 0.52f, 0.5f, 0.47f}};
    const std::string name = m_bGrand ? "grand" : "major";
    Slot_PopUpStyle style = CountingStyle();
    style.layers = {{.skeleton = kJackpotSkeleton,
                     .appear = name,
                     .loop = name + "_loop",
                     .place = kResultPlace + Vec2(-30, -50)}};
    style.amount = {
        .font = WinArt::kJackpotFont,
        .place = kResultPlace + Vec2(-26, -193),
        .scale = m_llWinMoney < 1 ? 0.5f : (m_bGrand ? kGrandScales : kMajorScales).Of(m_llWinMoney),
        .kerning = 4};
    style.stopsMusic = true;
    style.music = "EOF_jackpot_end";
    style.stay = style.stayWithoutWin = 3;
    return style;
}

void Cfzy_JackpotPopUp::Begin() {
    Cfzy_CountingPopUp::Begin();
    SwingAmount(m_pMoneyLabel.get());
}

// Its scale is left to its swinging.
void Cfzy_JackpotPopUp::ShowAmount(int64_t amount) {
    m_pMoneyLabel->setString(BaseGlobal::GetMonyString(amount, kGrouped));
}

void Cfzy_JackpotPopUp::ShowEffectAfterStopped() {
    ShowBurst(kJackpotSkeleton, "shuzi_bao", {-54, -56});
    ThrobAmount(m_pMoneyLabel.get());
}

void Cfzy_JackpotPopUp::Report() {
    auto* screen = Screen<Cfzy_MainUILayer>();
    m_bGrand ? screen->CallBackCloseGrandJP() : screen->CallBackCloseMajorJP();
    screen->CallBackCloseEffect();
}

}  // namespace SLOTCOMMON_NS
