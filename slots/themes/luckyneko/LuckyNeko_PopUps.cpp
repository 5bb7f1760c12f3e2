/*
 * Describes the theme's pop-ups mainly as tables of style, which the shared classes turn into
 * layers, numbers and sounds. What a table doesn't hold is added in code: Decorate puts a picture
 * behind the pop-up, and the button follows later, by a stage of the motion or by a timer. Buttons
 * are passed to SetButton when they are made, as they don't exist at the start.
 */
#include "slots/themes/luckyneko/LuckyNeko_PopUps.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kNekoFont = "Luckyneko_js_font.fnt", *kButtonSheet = "slot_btnUI_neko.plist";
constexpr const char* kCardSkeleton = "eff_spine_luckyneko_cffg";
// Below the children with the default z-order of 0, so the picture stays behind them even when it
// is added after them.
constexpr int kBackdropZ = -1;
// Used both for the button's timer and for `touchAfter`, which keeps the two in step.
constexpr float kButtonAfter = 0.8f;

// It rides on a skeleton of its own.
ui::Button* AddNekoButton(Node* popUp, const char* caption, float y) {
    constexpr const char* kPicture = "Luckyneko_js_btn.png";
    auto* button =
        ui::Button::createWithExtraAbove(kPicture, kPicture, {}, caption, ui::TextureResType::Plist);
    // The button hangs in a slot, so it follows the skeleton's entrance and then its loop.
    AttachToSlot(AddSkeleton(popUp, kCardSkeleton, {"anniu_cx", "anniu_loop"}, {0, y}), "anniu", button);
    return button;
}

Sprite* AddBackdrop(Node* popUp, const char* picture) {
    Sprite* backdrop = AddSlotPicture(popUp, picture);
    backdrop->setLocalZOrder(kBackdropZ);
    // Starts unseen. The caller has to run a fade, or the picture never shows.
    backdrop->setOpacity(0);
    return backdrop;
}

}  // namespace

Slot_PopUpStyle LuckyNeko_EffectBigWin::Style() const {
    constexpr const char* kBanner = "eff_spine_luckyneko_bigwin";
    constexpr const char* kLevels[] = {"bigwin", "megawin", "superwin"};
    // Levels run from 1 to 3, and any other would read outside the array. Level 2 gives "megawin",
    // hence "megawin_cx" and "megawin_loop" below.
    const std::string level = kLevels[m_iWinLevel - 1];
    // Starts from the base's style; only the layers and the amount are replaced, and everything
    // else stays as it is there.
    Slot_PopUpStyle style = Slot_BaseEffectBigWin::Style();
    style.layers = {{.skeleton = kBanner, .appear = level + "_cx", .loop = level + "_loop", .z = 50},
                    {.skeleton = kBanner, .appear = "u", .z = 51}};
    style.amount = {.font = kNekoFont, .slot = "jine"};
    return style;
}

PropBagBox::Style LuckyNeko_EffectBigWin::BoxStyle() const {
    return {.font = kNekoFont, .scale = 1, .maxWidth = 0};
}

// --- free games begin

Slot_PopUpStyle LuckyNeko_EffectFreeGameEnter::Style() const {
    // The dimmer is fully transparent, as the backdrop from Decorate covers the screen instead.
    // The number of spins and its wording hang in separate slots of the card.
    return {.sheets = {kButtonSheet, "luckyneko_word_ui.plist"},
            .dimmer = {.opacity = 0},
            .layers = {{kCardSkeleton, "cffg_cx_d", "cffg_loop"}, {kCardSkeleton, "cffg_cx_u"}},
            .pictures = {{"Luckyneko_jrfg_z_1.png", "cf_cishuzi"}},
            .spins = {.font = kNekoFont, .slot = "cf_cishu", .place = {-230, 14}, .isGrouped = false},
            .sound = "neko_scene_trans"};
}

// In one language the lower line leaves room for a cat.
void LuckyNeko_EffectFreeGameEnter::Decorate() {
    // The width of the loaded picture tells which wording it holds. The comparison is exact, so a
    // redrawn picture of another width loses the cat until this number is changed too.
    constexpr float kWidthWithRoom = 1070;
    // Invisible for 0.4 seconds, then fully there at 0.5, by when the card's entrance has begun.
    AddBackdrop(this, "luckynoke_jrfg_bg1.jpg")
        ->runAction(Sequence::create(DelayTime::create(0.4f), FadeIn::create(0.1f)));
    Node* line = Node::create();
    if (AddSlotPicture(line, "Luckyneko_jrfg_z_2.png")->getContentSize().width == kWidthWithRoom)
        AddSlotPicture(line, "Luckyneko_mao_icon.png", {-282.19f, -0.56f});
    // Text and cat share one node, so they move together in the slot.
    AddPart(line, "cf_xiazi");
}

SkeletonStages LuckyNeko_EffectFreeGameEnter::AppearStages() {
    // Made when the stage "anniu" comes, not in Decorate, so there is no button to press before
    // then.
    return {{"anniu", [this] { SetButton(AddNekoButton(this, "Luckyneko_jrfg_z_3.png", -275)); }}};
}

// Uses the same card skeleton as the start of free games, with other motions. It adds neither a
// backdrop nor a button.
Slot_PopUpStyle LuckyNeko_EffectAddFreeGame::Style() const {
    return {.layers = {{kCardSkeleton, "zaicifg_cx_d", "zaicifg_loop"}, {kCardSkeleton, "zaicifg_cx_u"}},
            .pictures = {{"Luckyneko_jrfg_z_1.png", "zccf_cishuzi"}},
            .spins = {.font = kNekoFont, .slot = "zccf_cishu", .place = {-230, 0}, .isGrouped = false},
            .stay = 3};
}

// --- their end

Slot_PopUpStyle LuckyNeko_EffectFreeGameWin::Style() const {
    // Two pictures hang in the one slot of the line, at -247 and 83. The number has a slot of its
    // own.
    constexpr const char *kResult = "eff_spine_luckyneko_js", *kLine = "js_cishuzi";
    return {.sheets = {kButtonSheet, "LuckyNeko_base_word_ui.plist"},
            .dimmer = {.opacity = 0},
            .layers = {{kResult, "js_cx_d", "js_loop"}, {kResult, "js_cx_u"}},
            .pictures = {{"Luckyneko_js_z_1.png", "js_bt"},
                         {"Luckyneko_js_z_22.png", kLine, {83, 0}},
                         {"Luckyneko_js_z_2.png", kLine, {-247, 0}}},
            .spins = {.font = kNekoFont,
                      .slot = "js_cishu",
                      .place = {-198, 8},
                      .scale = 0.45f,
                      .isGrouped = false},
            .amount = {.font = kNekoFont, .slot = "js_jine"},
            .button = {.whileCounting = Slot_PopUpStyle::Button::kSkips},
            .counting = {.tick = "neko_score_roll.wav", .endStopsSounds = true, .touchAfter = kButtonAfter},
            .stay = 2};
}

void LuckyNeko_EffectFreeGameWin::Decorate() {
    constexpr float kZoom = 0.23f;
    Sprite* backdrop = AddBackdrop(this, "luckynoke_js_bg1.jpg");
    backdrop->setScale(4);
    // Shrinks from four times its size to normal while it fades in, both within 0.23 seconds.
    backdrop->runAction(Spawn::create(ScaleTo::create(kZoom, 1), FadeIn::create(kZoom)));
    RunLater(this, kButtonAfter, [this] {
        // Heights count from the middle of the window, so this is 100 above the bottom edge: a
        // window 720 high gives 100 - 360 = -260.
        const float y = 100 - Director::getInstance()->getWinSize().height / 2;
        SetButton(AddNekoButton(this, "Luckyneko_jrfg_z_4.png", y));
    });
}

// The paths must match the node names in "ruleNode.csb", where the buttons and the lit dot lie
// under one background. The dot moves 27.33 for each page: from 725.93 on the first to 725.93 + 4
// * 27.33 = 835.25 on the fifth. A change in the number of pages needs a scene with as many dots.
LuckyNeko_RuleUILayer::LuckyNeko_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(screen,
                           {.sheets = {kButtonSheet, "luckyneko_rule_ui.plist", "LuckyNeko_frame_ui.plist"},
                            .scene = "ruleNode.csb",
                            .pageView = "PageView_1",
                            .pages = Slot_RulePagesStyle::Numbered(5, {}),
                            .dots = {.litNode = "Luckyneko_gz_bg_7/Luckyneko_gz_fy2_btn_15_4",
                                     .first = {725.93f, 56.51f},
                                     .step = 27.33f},
                            .previous = {.node = "Luckyneko_gz_bg_7/Button_1"},
                            .next = {.node = "Luckyneko_gz_bg_7/Button_1_0"},
                            .close = {.node = "Luckyneko_gz_bg_7/Button_1_1"},
                            .zOrder = 110}) {}

}  // namespace SLOTCOMMON_NS
