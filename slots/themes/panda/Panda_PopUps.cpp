/*
 * Describes the theme's pop-ups for the start of a feature, its total win and a jackpot. Style()
 * returns the data from which the shared base builds the parts, and Decorate() then adds, hides or
 * animates parts that already exist. Where a pop-up has its own Report(), it passes control back
 * to the main screen, which goes on with the game. The win pop-ups share one chain of style
 * helpers, so a change there shows in all of them.
 */
#include "slots/themes/panda/Panda_PopUps.h"

#include "slots/effects/TrailFlight.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/panda/Panda_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kBackButton = "panda_rule_btn_back.png";
constexpr Vec2 kWinPanelPlace{0, 30};

// The common part of the win pop-ups: callers give the animated layer and the place and size of
// the amount, while font, width limit, music and counting stay the same. No button is set here;
// YouWinStyle adds one.
Slot_PopUpStyle PandaWinStyle(const Slot_PopUpStyle::Layer& layer, const Vec2& amountPlace,
                              float amountScale) {
    return {.layers = {layer},
            .amount = {.font = "panda_js_num2.fnt",
                       .place = amountPlace,
                       .scale = amountScale,
                       .maxWidth = 593,
                       .fadeIn = 0.5f},
            .music = "slot_result_lanterns47",
            .counting = {.hint = true, .skipStopsMusic = true, .touchCollects = true}};
}

Slot_PopUpStyle YouWinStyle(float amountHeight) {
    Slot_PopUpStyle style = PandaWinStyle(
        {.skeleton = "eff_spine_slot_panda_youwon", .appear = 0, .loop = 1, .place = kWinPanelPlace},
        kWinPanelPlace + Vec2(0, amountHeight), 0.6f);
    style.button = {.picture = kBackButton, .place = kWinPanelPlace + Vec2(0, -206)};
    return style;
}

// All parts that are there by now; the amount fades in instead.
void GrowIn(Node* popUp, const Node* dimmer) {
    for (const auto& part : popUp->getChildren()) {
        // The dimmer keeps its full size; shrunk with the rest, it would uncover the game behind
        // it.
        if (part.get() == dimmer) continue;
        // Each part returns to the scale it had: 0.9 drops to 0.09, stays hidden for 0.1 seconds,
        // then grows back in 0.2. Only the x scale is read and it's set on both axes, so parts
        // must be scaled evenly.
        const float scale = part->getScaleX();
        part->setScale(0.1f * scale);
        part->setVisible(false);
        part->runAction(
            Sequence::create(DelayTime::create(0.1f), Show::create(), ScaleTo::create(0.2f, scale)));
    }
}

void ShowAfter(Node* node, float seconds) {
    // A hidden button takes no touches either, so the pop-up can't be closed before it has
    // appeared.
    node->setVisible(false);
    node->runAction(Sequence::create(DelayTime::create(seconds), Show::create()));
}

}  // namespace

// --- free games

Slot_PopUpStyle Panda_EffectFreeGameEnter::Style() const {
    return {.layers = {{"eff_spine_slot_panda_FreeSpins", 0, 1}},
            .spins = {.font = "panda_freespins_num.fnt",
                      .place = {-13, 38},
                      .scale = m_iSpins >= 1000  ? 0.6f
                               : m_iSpins >= 100 ? 0.8f
                                                 : 1,
                      .kerning = -16,
                      .isGrouped = false},
            .button = {.picture = "panda_ty_btn_VI.png", .place = {-5, -198}},
            .sound = "game_fvo",
            .stay = 10};
}

void Panda_EffectFreeGameEnter::Decorate() {
    constexpr float kWait = 0.8f;
    // The name must be the one under which the base adds the number described by style.spins;
    // there is no check for a missing child.
    Node* spins = getChildByName("PopUpSpins");
    spins->setOpacity(0);
    spins->runAction(Sequence::create(DelayTime::create(kWait), FadeIn::create(0.2f)));
    // Nine-slice scaling lets the plate stretch to 287 by 88 without distorting its corners. The
    // word is placed at about the middle of that size, so the two belong together.
    m_pButton->setScale9Enabled(true);
    m_pButton->setContentSize({287, 88});
    AddSlotPicture(m_pButton.get(), "panda_freespins_btn_start.png", {143, 45});
    ShowAfter(m_pButton.get(), kWait);
}

Slot_PopUpStyle Panda_EffectFreeGameWin::Style() const {
    // With the panel at a height of 30, the amount stands at 90, the number of spins at 52 and the
    // words at 0.
    Slot_PopUpStyle style = YouWinStyle(60);
    style.pictures = {{.name = "panda_js_freespins.png", .place = kWinPanelPlace + Vec2(0, -30)}};
    style.spins = {.font = "panda_js_num1.fnt",
                   .place = kWinPanelPlace + Vec2(83, 22),
                   .scale = 0.9f,
                   .kerning = -5,
                   .isGrouped = false};
    return style;
}

void Panda_EffectFreeGameWin::Decorate() { GrowIn(this, m_pBgLayer.get()); }

// --- the bonus game

void Panda_EffectBonusGameEnter::Decorate() {
    // Everything else hangs on this panel, so its places count from the panel's lower left corner,
    // and hiding the panel at the end hides it all. The ornaments at 370 and 790 lie evenly about
    // the middle line at 580.
    Node* panel = AddSlotPicture(this, "panda_rule_bg.png");
    AddSlotPicture(AddSlotPicture(panel, "panda_rule_title1.png", {580, 540}), "panda_bonusgame_title.png",
                   {260, 55});
    AddSlotPicture(panel, "panda_rule_qv.png", {370, 470});
    AddSlotPicture(panel, "panda_rule_qv.png", {790, 470})->setFlippedX(true);
    AddSlotPicture(panel, "panda_bonusgame_3spins.png", {580, 470});
    AddSlotPicture(panel, "panda_bonusgame_word.png", {580, 260});
    // The button is made by hand here, so it has to be given to SetButton for the base class to
    // know it.
    SetButton(PutAt(panel, ui::Button::create(kBackButton, "", "", ui::TextureResType::Plist), {580, 25}));
    ShowAfter(panel, 0.2f);
}

void Panda_EffectBonusGameEnter::Report() { m_pMainUILayer->CallBackEnterBonusGame(); }

// The amount stands 20 lower than in the free games pop-up, at a height of 70.
Slot_PopUpStyle Panda_EffectBonusGameWin::Style() const { return YouWinStyle(40); }

void Panda_EffectBonusGameWin::Decorate() { GrowIn(this, m_pBgLayer.get()); }

Slot_PopUpStyle Panda_EffectBonusWin::Style() const {
    constexpr int kAppear[] = {4, 6, 2, 0};  // from the mini one on; the next animation is its loop
    Slot_PopUpStyle::Layer layer{"eff_spine_slot_panda_jackpot"};
    // The check keeps the index inside the table. The mini jackpot appears with animation 4 and
    // loops 5, the next one up uses 6 and 7, and the grand one 0 and 1. Another type keeps the
    // layer's own defaults.
    if (m_iBonusType >= Panda::kMini && m_iBonusType <= Panda::kGrand) {
        layer.appear = kAppear[m_iBonusType - Panda::kMini];
        layer.loop = layer.appear.index + 1;
    }
    return PandaWinStyle(layer, {6, -163}, 0.52f);
}

void Panda_EffectBonusWin::Report() { Screen<Panda_MainUILayer>()->CallBackGetJPGameEnd(); }

// --- two that no screen shows

void Panda_EffectEnter::Report() {
    // Removal may destroy this pop-up and its members, so the screen is held in a local reference
    // first and called through that.
    const RefPtr<Slot_BaseMainUILayer> screen = m_pMainUILayer.get();
    removeFromParent();
    screen->CallBackUserLoginOK();
}

Panda_EffectWild::Panda_EffectWild(const Vec2& start, const Vec2& target) {
    constexpr int kWilds = 4;
    for (int member = 0; member < kWilds; ++member) {
        ExSkeletonAnimation* wild = CreateSkeleton("eff_spine_slot_panda_panda");
        PlayMotion(wild, {.loop = 0});
        // The member number gives each of the four its own start and curve around the same point,
        // while the target is shared.
        const Vec2 place = SwarmPlace(member, start);
        FlyWithTrail(
            this,
            {.from = place, .to = target, .curve = SwarmCurve(member, start, place, target), .cargo = wild});
    }
}

}  // namespace SLOTCOMMON_NS
