/*
 * Shows what the free games have won, with their number and a button that appears when the count
 * is over. Leaving plays a transition, and the main game is brought back while it covers the
 * screen. The steps of leaving run on timers set together, and a flag lets the scene change happen
 * once, whichever step gets there first.
 */
#include "slots/themes/fdll/Fdll_EffectFreeGameWin.h"

#include "framework/RunLater.h"
#include "slots/effects/PopUpMoves.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fdll/FdllArt.h"
#include "slots/themes/fdll/Fdll_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace fdll;

Slot_PopUpStyle Fdll_EffectFreeGameWin::Style() const {
    return {.layers = {{Skeleton("yw"), "cx_1", "cx_loop"}},
            .amount = {.font = "fdll_fgwin_num.fnt", .slot = "fengshu", .place = {0, -5}, .maxWidth = 540},
            .button = {.picture = "fdll_btn_L.png",
                       .caption = "fdll_btn_L_back.png",
                       .place = {0, -180},
                       .whileCounting = Slot_PopUpStyle::Button::kHidden,
                       .sound = "fdll_free_confirm"},
            .stopsMusic = true,
            .sound = "fdll_rewards_start",
            .counting = {.touchAfter = 3},
            .leaving = {.sound = "fdll_trans_close"}};
}

void Fdll_EffectFreeGameWin::Decorate() {
    AddSpins();
    // Lets the caption fade along with the button in FadeOutFreeGameWin.
    m_pButton->setCascadeOpacityEnabled(true);
    // The result music loops during the count and is stopped by OnCounted.
    Slot_BaseSound::CleanBackGroundMusic();
    Slot_BaseSound::PlayBackGroundMusic("fdll_freegame_result", true);
    RunLater(this, m_fRollTime - 2, [this] { ForbidTouches(); });
}

// "In 12 free spins": the words make room for the digits.
void Fdll_EffectFreeGameWin::AddSpins() {
    struct Line {
        float lastWordX;
        Vec2 number;
        float numberScale, x;
    };
    // Wider numbers push the last word to the right and the whole line to the left. For 12 spins
    // the last word stands at 240, the number at 68 and the line at -170; three digits are also
    // drawn smaller.
    const Line line = m_iSpins < 10    ? Line{210, {53, 3}, 0.74f, -155}
                      : m_iSpins < 100 ? Line{240, {68, 6}, 0.74f, -170}
                                       : Line{270, {82, 6}, 0.68f, -198};
    Node* words = Node::create();
    AddSlotPicture(words, "fdll_fgwin_zi_1.png");
    AddSlotPicture(words, "fdll_fgwin_zi_2.png", {line.lastWordX, 0});
    Label* number = Label::createWithBMFont("fdll_main_left_num.fnt", std::to_string(m_iSpins));
    number->setPosition(line.number);
    number->setScale(line.numberScale);
    words->addChild(number);
    AddPart(words, "cishu", {line.x, 0});
}

void Fdll_EffectFreeGameWin::OnCounted() {
    Slot_BaseEffectFreeGameWin::OnCounted();
    ForbidTouches();
    AddSkeleton(m_pMainAni.get(), Skeleton("yw"), {1});
    ThrobAmount(m_pMoneyLabel.get());
    // The button grows from a tenth of its size in 0.2 seconds and takes touches only at full
    // size.
    m_pButton->setScale(0.1f);
    m_pButton->setTouchEnabled(false);
    m_pButton->runAction(Sequence::create(EaseSineOut::create(ScaleTo::create(0.2f, 1)),
                                          CallFunc::create([this] { m_pButton->setTouchEnabled(true); })));
    Slot_BaseSound::PlayEffectSound("fdll_rewards_stop");
    Slot_BaseSound::StopBackGroundMusic();
}

void Fdll_EffectFreeGameWin::OnLeave() {
    constexpr float kCovered = 1, kDimmerFade = 0.3f;
    // Ends the growing too, whose last step would otherwise switch touches on again.
    m_pButton->stopAllActions();
    m_pButton->setEnabled(false);
    const float transition = FlashSkeleton(this, Skeleton("ywzc"), 0);
    // The dimmer waits for the transition to uncover the screen, but at least 1 second. A
    // transition of 3 seconds gives 1 + 0.9 = 1.9; one under 2.1 gives 1.
    const float uncovered = kCovered + std::max(transition - 2.1f, 0.0f);
    RunLater(this, kCovered, [this] { FadeOutFreeGameWin(); });
    RunLater(this, uncovered, [this] { FadeDimmer(0, kDimmerFade); });
    // The stay is set here because it depends on the transition's length. For 3 seconds it is 1.9
    // + 0.3 = 2.2. Even the shortest, 1.3, lies after the scene change at 1.2.
    m_style.leaving.seconds = uncovered + kDimmerFade;
}

void Fdll_EffectFreeGameWin::FadeOutFreeGameWin() {
    constexpr float kSeconds = 0.2f;
    m_pMainAni->runAction(FadeOut::create(kSeconds));
    m_pButton->runAction(FadeOut::create(kSeconds));
    // The main game returns only when the pop-up's main layer and button have faded.
    RunLater(this, kSeconds, [this] { ShowMainGame(); });
}

void Fdll_EffectFreeGameWin::ShowMainGame() {
    // The flag is set before the call, so the screen hears of the change once, from the timer or
    // from Report.
    if (!std::exchange(m_bHasChanged, true)) Screen<Fdll_MainUILayer>()->CallBackShowFreeGameWinEnd();
}

void Fdll_EffectFreeGameWin::Report() {
    // The scene must have changed before the base class reports the end.
    ShowMainGame();  // long frames may have overtaken it
    Slot_BaseEffectFreeGameWin::Report();
}

}  // namespace SLOTCOMMON_NS
