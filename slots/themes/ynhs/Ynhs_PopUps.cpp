#include "slots/themes/ynhs/Ynhs_PopUps.h"

#include "framework/RunLater.h"
#include "slots/effects/PopUpMoves.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_PosConf.h"
#include "slots/themes/ynhs/YnhsArt.h"
#include "slots/themes/ynhs/Ynhs_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace Ynhs;

namespace {

constexpr const char *kCovered = "qiehuan", *kExplosion = "ynhs_lava_explosion";
constexpr float kJackpotFade = 0.2f;

Slot_PopUpStyle::Layer Lava(const char* animation) {
    return {.skeleton = kLava, .appear = animation, .isMain = true, .atlas = kFreeGamesAtlas};
}

}  // namespace

// --- free games begin and grow

Slot_PopUpStyle Ynhs_EffectFreeGameEnter::Style() const {
    return {.layers = {{"eff_spine_ynhs_freespin", "cx", "loop", "close"}},
            .button = {.picture = "ynhs_btn_S_GN.png",
                       .caption = "ynhs_btn_S_GN_start.png",
                       .slot = "btn",
                       .sound = "ynhs_free_enter_btn"},
            .stopsMusic = true,
            .sound = "ynhs_free_enter",
            .stay = 3,
            .leaving = {.sound = kExplosion, .transition = Lava("free"), .changeEvent = kCovered}};
}

void Ynhs_EffectFreeGameEnter::OnLeave() { Slot_BaseSound::StopEarlierEffectSound(); }

void Ynhs_EffectFreeGameEnter::OnChange() { Screen<Ynhs_MainUILayer>()->SetUIState(kFreeState); }

Slot_PopUpStyle Ynhs_EffectAddFreeGame::Style() const {
    return {.dimmer = {.fadeOut = 0.2f, .outAt = 3},
            .layers = {{.skeleton = "eff_spine_ynhs_freeagain",
                        .appear = "cx",
                        .loop = "loop",
                        .atlas = kFreeGamesAtlas}},
            .sound = "ynhs_free_again",
            .stay = Slot_PopUpStyle::kForEver};
}

void Ynhs_EffectAddFreeGame::Decorate() {
    RunLater(this, *m_style.dimmer.outAt, [this] { FlyToCounter(); });
}

void Ynhs_EffectAddFreeGame::FlyToCounter() {
    constexpr int kInFront = 3;
    const float toBar = (Slot_PosConf::g_iWindowHeight - Director::getInstance()->getWinSize().height) / 2;
    PlayMotion(m_pMainAni.get(), {"close"});
    ExSkeletonAnimation* games = AddFreeGamesSkeleton(this, "eff_spine_ynhs_freeagain_tw", {}, {}, kInFront);
    const auto move = [=] { games->runAction(MoveTo::create(0.2f, Vec2(0, toBar))); };
    const auto arrive = [=, this] {
        Slot_BaseSound::PlayEffectSound("ynhs_free_addtimes");
        Screen<Ynhs_MainUILayer>()->ChangeFreeSpin();
        AddFreeGamesSkeleton(this, kCounterFlash, {"animation"}, {-20, toBar - 578}, kInFront);
        CloseIn(2);
    };
    RunStages(games, {"animation"}, {{"weiyi", move}, {"bao", arrive}});
}

// --- all that count

Slot_PopUpStyle Ynhs_CountingPopUp::CountingStyle(const char* skeleton, const std::string& word) const {
    return {.layers = {{skeleton, word + "cx_down", word + "loop"}, {skeleton, word + "cx_up"}},
            .amount = {.font = "ynhs_result_num.fnt", .slot = "fenshu", .place = {0, 5}},
            .counting = {.touchAfter = m_llWinMoney < 1 ? Slot_PopUpStyle::kForEver : 3, .hint = true}};
}

Slot_PopUpStyle Ynhs_CountingPopUp::ResultStyle(const char* skeleton,
                                                const Slot_PopUpStyle::Layer& transition) const {
    Slot_PopUpStyle style = CountingStyle(skeleton);
    style.layers.front().leave = "close";
    style.button = {.picture = "ynhs_btn_GN.png",
                    .caption = "ynhs_btn_GN_back.png",
                    .slot = "btn",
                    .whileCounting = Slot_PopUpStyle::Button::kHidden};
    style.leaving = {.transition = transition, .changeEvent = kCovered};
    return style;
}

void Ynhs_CountingPopUp::OnCounted() {
    ShowEffectAfterStopped();
    if (m_pButton) SpringUp(m_pButton.get(), m_ending.lastSwing);
    Slot_BaseEffectFreeGameWin::OnCounted();
}

void Ynhs_CountingPopUp::ShowEffectAfterStopped() {
    if (m_ending.stopsMusic) Slot_BaseSound::StopBackGroundMusic();
    if (m_ending.stopsSounds) Slot_BaseSound::StopAllEffectSound();
    Slot_BaseSound::PlayEffectSound("ynhs_rewards_stop");
    ThrobAmount(m_pMoneyLabel.get());
    FlashSkeleton(this, "eff_spine_ynhs_shuzibao", m_ending.burst);
}

void Ynhs_CountingPopUp::FadeDimmerOut() {
    m_pBgLayer->runAction(EaseSineOut::create(FadeTo::create(0.3f, 0)));
}

// --- the end of free games. A replay ends on it.

Slot_PopUpStyle Ynhs_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style = ResultStyle("eff_spine_ynhs_youwin", Lava("free_js"));
    for (Slot_PopUpStyle::Layer& layer : style.layers) layer.atlas = kFreeGamesAtlas;
    style.amountScales = {{100'000'000'000, 0.85f}, {10'000'000'000, 0.9f}, {1'000'000'000, 0.95f}};
    style.sound = "ynhs_free_start";
    style.leaving.sound = kExplosion;
    style.leaving.inReplay = false;
    return style;
}

void Ynhs_EffectFreeGameWin::Decorate() {
    Node* title = Node::create();
    AddSlotPicture(title, "ynhs_result_cs_in.png", {-145, 0});
    Label* spins = Label::createWithBMFont("ynhs_result_cs_num.fnt", std::to_string(m_iSpins));
    spins->setPosition(-85, 5);
    title->addChild(spins);
    AddSlotPicture(title, "ynhs_result_cs_fg.png", {66, 0});
    AddPart(title, "title");
}

void Ynhs_EffectFreeGameWin::OnLeave() {
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::StopAllEffectSound();
}

void Ynhs_EffectFreeGameWin::OnChange() {
    Screen<Ynhs_MainUILayer>()->ResumeGameResult();
    FadeDimmerOut();
}

// --- the end of a bonus game

Slot_PopUpStyle Ynhs_EffectBonusWin::Style() const {
    Slot_PopUpStyle style =
        ResultStyle("eff_spine_ynhs_bonusjs", {.skeleton = kCurtain, .appear = "animation", .isMain = true});
    style.pictures = {{"ynhs_result_bonus_word.png", "title"}};
    style.amountScales = {{100'000'000'000, 0.7f}, {10'000'000'000, 0.8f}, {1'000'000'000, 0.93f}};
    style.counting.hint = style.counting.skipStopsSounds = false;
    style.leaving.sound = "ynhs_lava_explosion2";
    return style;
}

void Ynhs_EffectBonusWin::OnChange() {
    Screen<Ynhs_MainUILayer>()->LeaveBoard();
    FadeDimmerOut();
    for (const auto& layer : m_vcLayer) layer->setVisible(false);
}

void Ynhs_EffectBonusWin::Report() { m_pMainUILayer->CallBackGetBonusGameMoney(); }

// --- jackpots

Slot_PopUpStyle Ynhs_EffectJackpot::Style() const {
    Slot_PopUpStyle style = CountingStyle("eff_spine_ynhs_jpbj", std::string(NameOf(m_bMajor)) + "_");
    style.amount.maxWidth = 415;
    style.amount.margin = 5;
    style.stay = style.stayWithoutWin = 3;
    style.leaving.seconds = kJackpotFade;
    return style;
}

void Ynhs_EffectJackpot::Begin() {
    Ynhs_CountingPopUp::Begin();
    SwingAmount(m_pMoneyLabel.get());
    if (m_llWinMoney < 1) ShowEffectAfterStopped();
}

void Ynhs_EffectJackpot::OnLeave() { ClearPopUp(this, m_pBgLayer.get(), kJackpotFade); }

void Ynhs_EffectJackpot::Report() { Screen<Ynhs_MainUILayer>()->CallBackCloseJackpot(); }

}  // namespace SLOTCOMMON_NS
