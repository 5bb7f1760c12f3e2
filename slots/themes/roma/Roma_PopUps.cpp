/*
 * Describes and animates the windows that announce free games and their wins, and the win of the
 * arena. A style is built up in stages: the panel first, then what free games or wins have in
 * common, then the details of one window. Decorate makes the panel pop in. Where there is a win,
 * the panel swells slowly while it's counted, and OnCounted ends that with a bounce and brings the
 * button.
 */
#include "slots/themes/roma/Roma_PopUps.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kPopUpFont = "RomaX_js_font.fnt", *kPopUpTitle = "romax_tc_bt_z.png";
constexpr const char* kPopUpButton = "romax_btn_d.png";

Slot_PopUpStyle PanelStyle(const std::string& skeleton, const Clip& loop, const std::string& atlas = {}) {
    // The panel is one skeleton used twice. The lower layer comes first and is the only one given
    // a loop, and the upper one just appears. Decorate and OnCounted rely on this order when they
    // use front and back.
    return {.sheets = {"Roma_buttom_ui.plist", "Roma_word_ui.plist"},
            .dimmer = {.fadeIn = 0.1f},
            .layers = {{.skeleton = skeleton, .appear = "cx_down", .loop = loop, .atlas = atlas},
                       {.skeleton = skeleton, .appear = "cx_up", .atlas = atlas}}};
}

Slot_PopUpStyle FreeGamesStyle(const char* heading) {
    Slot_PopUpStyle style = PanelStyle("eff_spine_XK_RomaX_freechufa", "loop");
    style.pictures = {
        {kPopUpTitle, "bt"}, {heading, "dingzi"}, {"romax_fg_cf_z3.png", "dizi", {33.93f, -12.33f}}};
    // The number hangs in the same slot as the picture of the caption, so its place is chosen to
    // fit beside that.
    style.spins = {
        .font = kPopUpFont, .slot = "dizi", .place = {-230.74f, 11}, .scale = 0.54f, .isGrouped = false};
    style.sound = "romax_free_trigger";
    return style;
}

Slot_PopUpStyle WinStyle(Slot_PopUpStyle style, float touchAfter) {
    style.amount = {.font = kPopUpFont, .slot = "jsshu", .scale = 0.54f};
    // While the amount is counted there is no button to press; OnCounted decides when it's seen.
    style.button = {.picture = kPopUpButton,
                    .caption = "romax_btn_z2.png",
                    .slot = "anniu",
                    .whileCounting = Slot_PopUpStyle::Button::kHidden};
    style.sound = "romax_pop_end1";
    style.counting = {.touchAfter = touchAfter, .hint = true};
    style.stay = 2;
    return style;
}

}  // namespace

// The flash stays only where the end of a count needs it.
template <class Base>
void Roma_PopUp<Base>::Decorate() {
    for (const auto& layer : this->m_vcLayer) {
        // The three scalings take 0.23 + 0.17 + 0.13 = 0.53 s, which is kPopIn below. Whoever
        // changes them must change that too.
        layer->setScale(0.3f);
        layer->runAction(Sequence::create(ScaleTo::create(0.23f, 1.06f), ScaleTo::create(0.17f, 0.98f),
                                          ScaleTo::create(0.13f, 1)));
    }
    // A window with a win keeps its upper layer, because OnCounted plays a clip on it. In the
    // others it has nothing more to do after 1.33 s.
    if (!std::is_base_of_v<Slot_WinPopUp, Base>) RemoveAfter(this->m_vcLayer.back().get(), 1.33f);
}

template <class Base>
void Roma_WinPopUp<Base>::Decorate() {
    constexpr float kPopIn = 0.53f, kEvery = 0.1f;
    Roma_PopUp<Base>::Decorate();
    // The swelling waits until the pop-in is over, as both set the scale of the same layers.
    // Without a win it doesn't start.
    if (this->m_llWinMoney > 0)
        this->schedule(&Roma_WinPopUp::Swell, kEvery, kRepeatForever, kPopIn + kEvery);
}

template <class Base>
void Roma_WinPopUp<Base>::Swell(float) {
    // This adds 0.01 for each second of the count.
    m_fPopScale += 0.001f;
    for (const auto& layer : this->m_vcLayer) layer->setScale(m_fPopScale);
}

template <class Base>
void Roma_WinPopUp<Base>::OnCounted() {
    constexpr float kRise = 0.2f, kBeat = 0.1f;
    Slot_BaseSound::PlayEffectSound("romax_pop_end3");
    // Must stop before the bounce starts, or it would keep setting the scale against the actions.
    this->unschedule(&Roma_WinPopUp::Swell);
    PlayMotion(this->m_vcLayer.front().get(), {"dingge_down"});
    PlayMotion(this->m_vcLayer.back().get(), {"dingge_up"});
    // The bounce begins at the size that the swelling has reached, rises by 0.15 and ends at
    // exactly 1.
    for (const auto& layer : this->m_vcLayer)
        layer->runAction(Sequence::create(ScaleTo::create(kRise, m_fPopScale + 0.15f),
                                          ScaleTo::create(kBeat, 0.9f), ScaleTo::create(kBeat, 1.01f),
                                          ScaleTo::create(kBeat, 1)));
    // The button stays hidden for the 0.2 + 3 * 0.1 = 0.5 s that the bounce takes, so it doesn't
    // show on a moving panel.
    this->m_pButton->setVisible(false);
    RunLater(this, kRise + 3 * kBeat, [this] { this->m_pButton->setVisible(true); });
    Base::OnCounted();
}

// The bodies of these templates stand only in this file, so each base that a window uses needs its
// line here. Without it, the program wouldn't link.
template class Roma_PopUp<Slot_BaseEffectFreeGameEnter>;
template class Roma_PopUp<Slot_BaseEffectAddFreeGame>;
template class Roma_PopUp<Slot_BaseEffectFreeGameWin>;
template class Roma_PopUp<Slot_BaseEffectBonusWin>;
template class Roma_WinPopUp<Slot_BaseEffectFreeGameWin>;
template class Roma_WinPopUp<Slot_BaseEffectBonusWin>;

Slot_PopUpStyle Roma_EffectFreeGameEnter::Style() const {
    Slot_PopUpStyle style = FreeGamesStyle("romax_fg_cf_z1.png");
    style.button = {kPopUpButton, "romax_btn_z1.png", "anniu"};
    return style;
}

Slot_PopUpStyle Roma_EffectAddFreeGame::Style() const {
    Slot_PopUpStyle style = FreeGamesStyle("romax_fg_cf_z4.png");
    // This window gets a stay of 3 in place of a button.
    style.stay = 3;
    return style;
}

Slot_PopUpStyle Roma_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style = WinStyle(PanelStyle("eff_spine_XK_RomaX_freejs", {}), 1.5f);
    // Two captions share one slot and are set to its left and right, while the number of games has
    // a slot of its own.
    style.pictures = {{kPopUpTitle, "bt", {0, -9}},
                      {"romax_fg_js_z1.png", "dingzi"},
                      {"romax_fg_js_z3.png", "dizi", {-184.33f, -1.28f}},
                      {"romax_fg_js_z2.png", "dizi", {107.67f, -1.28f}}};
    style.spins = {
        .font = kPopUpFont, .slot = "freeshu", .place = {-161, 17}, .scale = 0.45f, .isGrouped = false};
    style.amount.place = {0, 15};
    return style;
}

bool Roma_EffectFreeGameWin::onTouchBegan(Touch*, Event*) {
    // The exchange uses up the permission, so only the first touch after it's given has an effect:
    // it skips a running count, or silences the sounds if the count is over. The touch is claimed
    // in either case.
    if (!std::exchange(m_iCanTouch, false)) return true;
    IsCounting() ? SkipCount() : Slot_BaseSound::StopAllEffectSound();
    return true;
}

Slot_PopUpStyle Roma_EffectBonusWin::Style() const {
    // The skeleton has another name than its atlas, which is why the atlas is passed here.
    Slot_PopUpStyle style =
        WinStyle(PanelStyle("eff_spine_XK_RomaX_bonusjs", "loop", "eff_spine_XK_RomaX_bonus"), 2);
    style.pictures = {{kPopUpTitle, "bt"}, {"romax_fg_js_z1.png", "dingzi"}, {"romax_bg_cf_z1.png", "dizi"}};
    // These are set after WinStyle, which replaces the whole of counting and would wipe them out.
    style.counting.skipStopsMusic = true;
    style.counting.skipStopsSounds = false;
    style.counting.touchCollects = true;
    return style;
}

bool Roma_EffectBonusWin::onTouchBegan(Touch* touch, Event* event) {
    // Only the first touch after the count is handled here, and it stops the music. Touches that
    // come too early, during the count or after that one go to the common handling.
    if (!m_iCanTouch || IsCounting() || m_bTouched) return Roma_WinPopUp::onTouchBegan(touch, event);
    m_bTouched = true;
    Slot_BaseSound::StopBackGroundMusic();
    return true;
}

}  // namespace SLOTCOMMON_NS
