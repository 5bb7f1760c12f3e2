/*
 * Describes the two pop-ups around a series of respins and adds what is special to them. The one
 * before it closes by itself when its animation is over, and reports to the main layer. The one
 * after it shows the number of spins, counts up the win and has a button. Looks and timing come
 * from Style, while Begin, Decorate and OnCounted add steps at their moments.
 */
#include "slots/online/vu777/popups/RespinPopUps.h"

#include "lobby/logic/VK_LogicLayer.h"
#include "slots/effects/PopUpMoves.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"
#include "slots/online/vu777/popups/WinPopUps.h"

namespace SLOTONLINE_NS {

namespace {

constexpr const char* kResultSkeleton = "eff_spine_cz777_bj";

// Language type 2 has a skin of its own; all others share the English one.
std::string SkinOfLanguage() { return VK_LogicLayer::GetSysLanguageType() == 2 ? "YinNi" : "English"; }

}  // namespace

// --- before

Slot_PopUpStyle VU777Zavoda_EffectFreeGameEnter::Style() const {
    return {
        .dimmer = {.fadeOut = 0.2f, .outEvent = "heidi"},
        .layers = {{.skeleton = "eff_spine_cz777_respin", .appear = "animation", .skin = SkinOfLanguage()}}};
}

// With no button to close it, the length of the animation decides how long the pop-up stays.
void VU777Zavoda_EffectFreeGameEnter::Begin() { CloseIn(SecondsOf(m_pMainAni.get(), 0)); }

void VU777Zavoda_EffectFreeGameEnter::Report() {
    Screen<VU777Zavoda_MainUILayer>()->CallBackEnterFreeGameAniEnd();
}

// --- after

Slot_PopUpStyle VU777Zavoda_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style{.layers = {{.skeleton = kResultSkeleton,
                                      .appear = "cx_down",
                                      .loop = "loop",
                                      .skin = SkinOfLanguage()}},
                          .amount = {.font = "cz777_youwin_number.fnt", .slot = "shuzi", .kerning = -6},
                          .button = {.picture = "cz777_btn_L.png",
                                     .caption = "cz777_btn_L_word.png",
                                     .slot = "btn",
                                     .sound = "jjbx_btn_info"},
                          .music = "cz777_respin_end",
                          .sound = "cz777_respin_end_show",
                          .counting = {.hint = true, .touchCollects = true},
                          .stay = 1.5f};
    // With no win there is nothing to count up, so the touch that would collect it is put off for
    // good.
    if (m_llWinMoney < 1) style.counting.touchAfter = Slot_PopUpStyle::kForEver;
    return style;
}

void VU777Zavoda_EffectFreeGameWin::Decorate() {
    Node* word = CreateSlotPicture("cz777_youwin_word.png");
    AddDigits(word, "cz777_youwin_number2.fnt", std::to_string(m_iSpins), {89, 28})->setName("PopUpSpins");
    // The number of spins is a child of the word's picture, so both move with the skeleton's slot
    // as one.
    AddPart(word, "wenzi");
    LiftCaption(m_pButton.get(), 8);
    m_pButton->setEnabled(false);  // until something has been counted
    FlashSkeleton(this, kResultSkeleton, 1);
    // The rolling sound belongs to the counting, so a series without a win leaves it out.
    if (m_llWinMoney > 0) Slot_BaseSound::PlayEffectSound("cz777_score_roll");
}

void VU777Zavoda_EffectFreeGameWin::OnCounted() {
    // The burst, the throb and the sound mark the final amount; only then does the base take its
    // own step.
    AddSkeleton(this, kResultSkeleton, {3});
    ThrobAmount(m_pMoneyLabel.get());
    Slot_BaseSound::PlayEffectSound("cz777_respin_end_boom");
    Slot_BaseEffectFreeGameWin::OnCounted();
}

}  // namespace SLOTONLINE_NS
