#include "slots/themes/zezo/Zezo_PopUps.h"

#include "framework/FormatText.h"
#include "slots/families/orbs/OrbPayTable.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/zezo/Zezo_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kZezoCard = "eff_spine_dozirar_freein_x", *kZezoCardFont = "zezo_free_num.fnt";
constexpr const char *kZezoLogo = "dozirar_fgenter_logo.png", *kYouHaveWon = "dozirar_fgenter_youwin.png";
constexpr const char* kReward = "dozirar_free_reward_appear";

Slot_PopUpStyle AwardCard(const char* whatIsWon, const char* sound, float stay) {
    return {.layers = {{kZezoCard, "freein_d"}, {kZezoCard, "free_u"}},
            .pictures = {{kZezoLogo, "title"}, {kYouHaveWon, "freein_zi1"}, {whatIsWon, "freein_zi2"}},
            .spins = {.font = kZezoCardFont, .slot = "freein_num", .scale = 1.2f, .isGrouped = false},
            .sound = sound,
            .stay = stay};
}

Slot_PopUpStyle WithLeaving(Slot_PopUpStyle style, const char* clip) {
    style.layers.front().leave = clip;
    style.leaving.seconds = 0.33f;
    return style;
}

}  // namespace

// --- Zaza2

Slot_PopUpStyle Zaza2_EffectFreeGameEnter::Style() const {
    Slot_PopUpStyle style = AwardCard("dozirar_fgenter_fg.png", "dozirar_free_enter_appear", 4.67f);
    style.button = {.picture = "dozirar_fgenter_btnstart.png", .slot = "freein_btn"};
    return style;
}

Slot_PopUpStyle Zaza2_EffectAddFreeGame::Style() const {
    return AwardCard("dozirar_fgenter_efg.png", kReward, 3.67f);
}

Slot_PopUpStyle Zaza2_EffectFreeGameWin::Style() const {
    return {.layers = {{kZezoCard, "freeout_d"}, {kZezoCard, "free_u"}},
            .pictures = {{kZezoLogo, "title"},
                         {kYouHaveWon, "freeout_zi1"},
                         {"dozirar_pop_word4.png", "freeout_zi2"}},
            .spins = {.font = "zezo_free_spin_num.fnt",
                      .slot = "freeout_num",
                      .place = {2, 0},
                      .scale = 0.7f,
                      .isGrouped = false},
            .amount = {.font = kZezoCardFont, .slot = "freeout_kuang_num"},
            .amountScales = {{1'000'000'000'000, 0.85f}},
            .button = {.picture = "dozirar_fgenter_btncollect.png", .slot = "freeout_btn"},
            .stopsMusic = true,
            .music = kReward,
            .counting = {.touchAfter = Slot_PopUpStyle::kForEver},
            .leaving = {.inReplay = false}};
}

// --- Zezo

Slot_PopUpStyle Zezo_EffectFreeGameEnter::Style() const {
    return WithLeaving(Zaza2_EffectFreeGameEnter::Style(), "freein_xs");
}

void Zezo_EffectFreeGameEnter::Report() {
    removeAllChildren();
    Screen<Zezo_MainUILayer>()->CreateGuoChang(true);
}

Slot_PopUpStyle Zezo_EffectAddFreeGame::Style() const {
    return WithLeaving(Zaza2_EffectAddFreeGame::Style(), "freein_xs");
}

Slot_PopUpStyle Zezo_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style = WithLeaving(Zaza2_EffectFreeGameWin::Style(), "freeout_xs");
    style.spins.scale = 1;
    return style;
}

void Zezo_EffectFreeGameWin::Report() {
    if (ScreenState::Logic()->IsInReplayGame()) return m_pMainUILayer->ShowReplayEnd();
    removeAllChildren();
    Screen<Zezo_MainUILayer>()->CreateGuoChang(false);
}

// --- the rules

Zezo_RuleUILayer::Zezo_RuleUILayer(Slot_BaseMainUILayer* screen, const ZezoStyle& style)
    : Slot_BaseRuleUILayer(screen, {.sheets = {"zezo_rule.plist"},
                                    .scene = style.ruleScene,
                                    .pageView = "bg/PageView",
                                    .pages = Slot_RulePagesStyle::Numbered(3, {}),
                                    .previous = {.node = "bg/btnLeft"},
                                    .next = {.node = "bg/btnRight"},
                                    .close = {.node = "bg/btnClose"}}) {}

void Zezo_RuleUILayer::onCreate() {
    constexpr const char* kBack = "dozirar_rule_btnback1.png";
    if (auto* close = Part<ui::Button>(m_style.close.node))
        close->loadTextures(kBack, kBack, kBack, ui::TextureResType::Plist);
    for (const int symbol : kOrbPayingSymbols) {
        int line = 0;
        for (const OrbPay& pay : OrbPaysOf(symbol))
            if (auto* text =
                    Part<ui::TextWidget>(FormatText("bg/PageView/Panel_1/icon_%d/Text_%d", symbol, ++line)))
                text->setString(FormatText("%s x %s", pay.count, pay.amount));
    }
}

}  // namespace SLOTCOMMON_NS
