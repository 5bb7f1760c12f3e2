/*
 * Describes the pop-ups for the end of free games and for a won jackpot, and the rules. Each hands
 * its base class a style with pictures, places and timing; of these, just the free-game win also
 * builds nodes of its own, in Decorate. Both win pop-ups share the amount font and the counting
 * options of RivoCounting, so a change there reaches both.
 */
#include "slots/themes/rivo/Rivo_PopUps.h"

#include "slots/families/pots/Slot_PotGameLogic.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kAmountFont = "base_game_youwin_n1.fnt", *kGreenButton = "rivo_btn_L_GN.png";
constexpr const char* kBackCaption = "rivo_btn_L_GN_back.png";

Slot_PopUpStyle::Counting RivoCounting() {
    return {.hint = true, .skipStopsMusic = true, .touchCollects = true};
}

}  // namespace

// The rows of amountScales go from the largest amount down, and longer numbers get a smaller
// scale: 10'000'000 goes with 0.95, 1'000'000'000 with 0.75.
Slot_PopUpStyle Rivo_EffectFreeGameWin::Style() const {
    return {.layers = {{.skeleton = "slot_youwonEff_lanterns47", .appear = 0, .loop = 1}},
            .amount = {.font = kAmountFont},
            .amountScales = {{10'000'000'000, 0.53f},
                             {1'000'000'000, 0.75f},
                             {100'000'000, 0.85f},
                             {10'000'000, 0.95f}},
            .stopsMusic = true,
            .music = "slot_result_lanterns47",
            .counting = RivoCounting()};
}

// All parts are on a panel, which grows out of the middle.
void Rivo_EffectFreeGameWin::Decorate() {
    Node* panel = Node::create();
    AddPart(panel, {}, {0, 30});
    m_pMoneyLabel = Label::createWithBMFont(kAmountFont, "0");
    panel->addChild(m_pMoneyLabel.get());
    AddSlotPicture(panel, "rivo_youwin_infreesoins.png", {0, -100});
    Label* games = Label::createWithBMFont("lanterns47_youwin_n2.fnt", std::to_string(m_iSpins));
    games->setPosition(-110, -100);
    panel->addChild(games);
    // Plist means that the names are looked up among the loaded sprite frames, so their sheet must
    // be in memory by now.
    auto* button = ui::Button::createWithExtraAbove(kGreenButton, kGreenButton, kGreenButton, kBackCaption,
                                                    ui::TextureResType::Plist);
    button->setPosition({0, -206});
    panel->addChild(button);
    SetButton(button);

    // The panel waits hidden at a tenth of its size; actions run on invisible nodes too. It shows
    // after 0.1 seconds and has its full size after 0.3.
    panel->setScale(0.1f);
    panel->setVisible(false);
    panel->runAction(Sequence::create(DelayTime::create(0.1f), Show::create(), ScaleTo::create(0.2f, 1)));
}

Slot_PopUpStyle Rivo_EffectBonusWin::Style() const {
    // Each jackpot has two animations in a row, one to appear and the next to loop: if
    // JackpotAnimation gives 4, then 5 repeats.
    const int appear = JackpotAnimation(m_iBonusType);
    return {.layers = {{.skeleton = "slot_JPEff_lanterns47", .appear = appear, .loop = appear + 1}},
            .amount = {.font = kAmountFont, .place = {6, -158}, .scale = 0.52f, .fadeIn = 0.5f},
            .counting = RivoCounting(),
            .stayWithoutWin = 0.1f};
}

// The dots are laid out for three pages: from -60 in steps of 60 they lie at -60, 0 and 60,
// centred. Another number of pages needs another .first, -90 for four.
Rivo_RuleUILayer::Rivo_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(
          screen,
          {.sheets = {"lanterns47_rule_u.plist"},
           .background = {{"lanterns47_tc_bg_L.png", {}, Slot_RulePagesStyle::Picture::kHalves},
                          {"rivo_ty_title.png", {0, 260}},
                          {"rivo_rule_title.png", {0, 260}},
                          {"rivo_rule_btn_tiao.png", {-138, -276}},
                          {"rivo_rule_btn_tiao.png", {138, -276}, Slot_RulePagesStyle::Picture::kMirrored}},
           .pages = Slot_RulePagesStyle::Numbered(3, {.pictures = {{"slot_rule%d_lanterns47.png", {0, 2}}}}),
           .dots = {.unlit = "rivo_rule_point1.png",
                    .lit = "rivo_rule_point2.png",
                    .first = {-60, -210},
                    .step = 60},
           .previous = {.picture = "rivo_rule_btn_left.png", .place = {-230, -264}},
           .next = {.picture = "rivo_rule_btn_right.png", .place = {230, -264}},
           .close = {.picture = kGreenButton, .place = {0, -264}, .caption = kBackCaption},
           .zOrder = 0}) {}

}  // namespace SLOTCOMMON_NS
