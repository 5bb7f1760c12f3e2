/*
 * Describes how Vodo's pop-ups look and leaves running them to their base classes. Each Style
 * returns a record of pictures, skeletons, button, sounds and the way the amount counts up.
 * Decorate then adds what such a record does not hold, a growing button or the falling plaque. The
 * rules need no Decorate and hand everything to their base constructor.
 */
#include "slots/themes/vodo/Vodo_PopUps.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/vodo/Vodo_FrameUILayer.h"
#include "slots/themes/vodo/Vodo_PosConf.h"

namespace SLOTCOMMON_NS {

namespace {

// The rules show kRulePicture and also measure it to place their button, so both uses must name
// the same picture.
constexpr const char *kGrandSkeleton = "eff_spine_slot_vodo_djc", *kRulePicture = "vodo_rule.png";

std::vector<std::string> PopUpSheets() { return {"slot_fgenter.plist", "slot_fgenter_w.plist"}; }

Slot_PopUpStyle::Counting CountingWithHint() {
    return {.hint = true, .skipStopsMusic = true, .touchCollects = true};
}

// The button hangs below the picture, whatever its size.
Vec2 RuleButtonPlace() {
    // The picture is made here only to be measured. One of 600 by 800 gives (340 - 300, -60 - 400)
    // = (40, -460), which is 340 right of its left edge and 60 below its lower one.
    const Size picture = CreateSlotPicture(kRulePicture)->getContentSize();
    return Vec2(340, -60) - Vec2(picture.width, picture.height) / 2;
}

}  // namespace

Slot_PopUpStyle Vodo_EffectFreeGameEnter::Style() const {
    return {.sheets = PopUpSheets(),
            .pictures = {{.name = "vodo_fgenter_bg.png", .place = {0, 40}}},
            .button = {.picture = "vodo_btn_M_bg.png", .caption = "vodo_btn_M_spin.png", .place = {0, -260}},
            .sound = "game_fvo"};
}

Slot_PopUpStyle Vodo_EffectFreeGameWin::Style() const {
    // The same test picks both the button's picture and its caption, so a round without a win
    // offers the way back instead of collecting.
    const bool hasWon = m_llWinMoney >= 1;
    // The scales fall as the amount gets longer, from 0.9 at 1 down to 0.56 at ten billion.
    return {.sheets = PopUpSheets(),
            .layers = {{.skeleton = "eff_spine_slot_vodo_won", .appear = 0, .loop = 1}},
            .pictures = {{.name = "vodo_fgwin_zi1.png", .place = {0, 160}},
                         {.name = "vodo_fgwin_zi2.png", .place = {0, -140}}},
            .amount = {.font = "vodo_fgwin_num.fnt", .scale = 0.6f},
            .amountScales = {{10'000'000'000, 0.56f},
                             {1'000'000'000, 0.62f},
                             {100'000'000, 0.7f},
                             {10'000'000, 0.8f},
                             {1, 0.9f}},
            .button = {.picture = hasWon ? "vodo_btn_M_bg.png" : "vodo_btn_L_bg.png",
                       .caption = hasWon ? "vodo_btn_M_collect.png" : "vodo_btn_L_backgame.png",
                       .place = {0, -240},
                       .whileCounting = Slot_PopUpStyle::Button::kHidden},
            .stopsMusic = true,
            .sound = "vodo_free_win",
            .counting = CountingWithHint()};
}

// The button grows out of the middle.
void Vodo_EffectFreeGameWin::Decorate() {
    constexpr float kSmall = 0.1f, kSeconds = 0.4f;
    // The place must be read before the button is moved. From (0, -240) it starts at (0, -24) at a
    // tenth of its size, and both actions run together for 0.4 seconds.
    const Vec2 place = m_pButton->getPosition();
    m_pButton->setScale(kSmall);
    m_pButton->setPosition(place * kSmall);
    m_pButton->runAction(Spawn::create(ScaleTo::create(kSeconds, 1), MoveTo::create(kSeconds, place)));
}

Slot_PopUpStyle Vodo_EffectBonusWin::Style() const {
    return {.layers = {{.skeleton = kGrandSkeleton, .appear = 1}},
            .amountScales = {{10'000'000'000, 0.8f}, {1, 0.9f}},
            .stopsMusic = true,
            .music = "Cele_Grandhkfg",
            .counting = CountingWithHint()};
}

void Vodo_EffectBonusWin::Decorate() {
    constexpr Vec2 kGlowPlace{0, -500};
    // One holder carries the plaque, the glow and the amount, so a single move and a single scale
    // keep them together.
    Node* holder = Node::create();
    holder->addChild(Vodo_FrameUILayer::CreatePlaque(), 10);
    AddSkeleton(holder, kGrandSkeleton, {.loop = 2}, kGlowPlace);
    AddSkeleton(holder, kGrandSkeleton, {.once = 0}, kGlowPlace);
    // This style names no font for the amount, so the label is made here, and at 20 it lies above
    // the plaque at 10.
    m_pMoneyLabel = Label::createWithBMFont(Vodo_FrameUILayer::kGrandFont, "0");
    m_pMoneyLabel->setPosition(0, 2);
    holder->addChild(m_pMoneyLabel.get(), 20);

    // Starts where the frame shows the GRAND, seen from the reels' middle: 1100 - 550 - 120 puts
    // it 430 above the centre. Vodo_PosConf must have been filled by then.
    AddPart(holder, {}, Vodo_PosConf::g_ptFrameJPValuePos - Vodo_PosConf::g_ptRollerPos + Vec2(0, -120));
    holder->runAction(Spawn::create(MoveTo::create(1, Vec2()), ScaleTo::create(1, 1.35f)));
}

Vodo_RuleUILayer::Vodo_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(screen, {.sheets = PopUpSheets(),
                                    .background = {{kRulePicture}},
                                    .close = {.picture = "vodo_btn_L_bg.png",
                                              .place = RuleButtonPlace(),
                                              .caption = "vodo_btn_L_backgame.png"}}) {}

}  // namespace SLOTCOMMON_NS
