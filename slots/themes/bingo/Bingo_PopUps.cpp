#include "slots/themes/bingo/Bingo_PopUps.h"

#include "common/ComMethod.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/bingo/Bingo_GameLogic.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kPopUpSkeleton = "eff_spine_dezoverora_freegametk",
                     *kPopUpFont = "slot_bingo_br_font.fnt";
constexpr const char *kYouWon = "dezoverora_menu_ywzi.png", *kFreeGames = "dezoverora_menu_fgzi.png";

struct FreeGameLook {
    const char *skin, *enterLogo, *winLogo, *enterSound, *winSound;
};

const FreeGameLook& LookOfMode() {
    static constexpr FreeGameLook kLooks[] = {
        {"fantastic", "dezoverora_menu_logo1.png", "dezoverora_menu_logo4.png",
         "dezoverora_free_enter_appear", "dezoverora_free_reward_appear"},
        {"mega", "dezoverora_menu_logo2.png", "dezoverora_menu_logo4.png", "dezoverora_megafree_enter_appear",
         "dezoverora_megafree_reward_appear"},
        {"super", "dezoverora_menu_logo3.png", "dezoverora_menu_logo4_2.png",
         "dezoverora_megafree_enter_appear", "dezoverora_megafree_reward_appear"}};
    return kLooks[std::clamp<int>(Bingo_GameLogic::IsInBonusGame(), Bingo::kNoBonus, Bingo::kAllAround)];
}

Slot_PopUpStyle::Number SpinsWon() {
    return {.font = kPopUpFont, .slot = "freespinshu", .place = {0, 20}, .isGrouped = false};
}

}  // namespace

Slot_PopUpStyle Bingo_EffectFreeGameEnter::Style() const {
    const FreeGameLook& look = LookOfMode();
    return {.sheets = {"slot_fgenter.plist", "slot_fgenter_w.plist"},
            .layers = {{.skeleton = kPopUpSkeleton,
                        .appear = "freespin_cx",
                        .leave = "freespin_xs",
                        .skin = look.skin}},
            .pictures = {{look.enterLogo, "bt"}, {kYouWon, "youwon"}, {kFreeGames, "freegame"}},
            .spins = SpinsWon(),
            .button = {.picture = "dezoverora_menu_btnstart.png", .slot = "anniu"},
            .sound = look.enterSound};
}

Slot_PopUpStyle Bingo_EffectAddFreeGame::Style() const {
    return {.layers = {{.skeleton = kPopUpSkeleton,
                        .appear = "zj_cx",
                        .leave = "zj_xs",
                        .skin = "fantastic_yingwen"}},
            .pictures = {{kYouWon, "youwon"}},
            .spins = SpinsWon(),
            .sound = "dozirar_free_reward_appear"};
}

// Two words that meet left of the middle.
void Bingo_EffectAddFreeGame::Decorate() {
    constexpr Vec2 kJoint{-100, 0};
    Node* words = Node::create();
    AddSlotPicture(words, "dezoverora_menu_exzi.png", kJoint)->setAnchorPoint({1, 0.5f});
    AddSlotPicture(words, kFreeGames, kJoint)->setAnchorPoint({0, 0.5f});
    AddPart(words, "freegame");
}

Slot_PopUpStyle Bingo_EffectFreeGameWin::Style() const {
    const FreeGameLook& look = LookOfMode();
    return {
        .layers = {{.skeleton = kPopUpSkeleton,
                    .appear = "js_cx",
                    .loop = "js_loop",
                    .leave = "js_xs",
                    .skin = look.skin}},
        .pictures = {{look.winLogo, "bt"},
                     {"dezoverora_menu_inzi.png", "in"},
                     {kYouWon, "youwon"},
                     {kFreeGames, "freegame"}},
        .spins = {.font = "slot_bingo_menu_font_d.fnt",
                  .slot = "jszshu",
                  .place = {-5, 0},
                  .isGrouped = false},
        .amount = {.font = kPopUpFont, .slot = "freespinshu", .place = {0, 20}, .maxWidth = 480, .margin = 5},
        .button = {.picture = "dezoverora_menu_btncollect.png",
                   .slot = "anniu",
                   .whileCounting = Slot_PopUpStyle::Button::kHidden},
        .sound = look.winSound,
        .counting = {.hint = true, .touchCollects = true}};
}

void Bingo_EffectFreeGameWin::Decorate() {
    constexpr float kQuickCount = 2.5f;
    m_pButton->setVisible(false);
    if (m_pMainUILayer && m_pMainUILayer->GetFastAutoTips()) m_fRollTime = kQuickCount;
}

Bingo_RuleUILayer::Bingo_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(screen, {.sheets = {"slot_bingo_rule.plist"},
                                    .scene = "stot_bingo_rule.csb",
                                    .pageView = "bg/PageView",
                                    .pages = Slot_RulePagesStyle::Numbered(5, {}),
                                    .previous = {"bg/BtnLeft"},
                                    .next = {"bg/BtnRight"},
                                    .close = {"bg/BtnClose"},
                                    .zOrder = 13}) {}

// What five, four and three of a kind pay.
void Bingo_RuleUILayer::onCreate() {
    constexpr int kSymbols[] = {3, 4, 6, 8};
    for (int picture = 0; picture < std::ssize(kSymbols); ++picture) {
        const SlotCells& prizes = ScreenState::Rule().getItemPrizes(kSymbols[picture]);
        for (int line = 0, count = 5; count >= 3; ++line, --count)
            SetText(Part(FormatText("bg/PageView/Panel_2/Image_%d", picture)), FormatText("Text_%d", line),
                    FormatText("%d: X%s", count, ComMethod::GetMonyString(prizes[count - 1] / 10)));
    }
}

}  // namespace SLOTCOMMON_NS
