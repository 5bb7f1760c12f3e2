#include "slots/themes/storm/Storm_PopUps.h"

#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/storm/Storm_GameLogic.h"
#include "slots/themes/storm/Storm_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kStormCard = "eff_spine_XK_slot_Riro_pop", *kCardFont = "storm_font_ui1.fnt";
constexpr const char *kCardLogo = "storm_fgenter_logo.png", *kYouWin = "storm_fgenter_youwin.png";
constexpr const char *kCardBack = "storm_fgenter_bg.png", *kAddedBack = "storm_fgenter_mfbg.png";

// At the back, in the middle with all parts, and in front.
std::vector<Slot_PopUpStyle::Layer> CardLayers(const std::string& kind) {
    std::vector<Slot_PopUpStyle::Layer> layers;
    for (const std::string layer : {"d", "m", "u"})
        layers.push_back({kStormCard, kind + "_appear_" + layer, kind + "_loop_" + layer,
                          kind + "_disappear_" + layer, layer == "m"});
    return layers;
}

Slot_PopUpStyle::Counting SkippableCount() { return {.touchAfter = 1.5f, .hint = true, .hintHeight = 30}; }

// The pop-up itself stays until the transition is over.
void EmptyBehindTransition(Node* popUp, Node* dimmer) {
    dimmer->runAction(Sequence::create(DelayTime::create(1.5f), FadeTo::create(0.5f, 0)));
    RunLater(popUp, 2, [popUp] { popUp->removeAllChildren(); });
}

}  // namespace

// --- free games are won

Slot_PopUpStyle Storm_EffectFreeGameEnter::Style() const {
    return {.dimmer = {.fadeIn = 0.3f},
            .layers = CardLayers("trigger"),
            .pictures = {{kCardLogo, "title"},
                         {kYouWin, "text_u"},
                         {"storm_fgenter_coinbg.png", "frame_u"},
                         {"storm_fgenter_zifgs2.png", "freespins"}},
            .spins = {.font = kCardFont, .slot = "num", .isGrouped = false},
            .button = {.picture = "storm_fgenter_btnstart.png", .slot = "btn"},
            .sound = "storm_free_enter",
            .stay = 6,
            .leaving = {.seconds = 0}};
}

void Storm_EffectFreeGameEnter::Decorate() {
    AttachToSlot(m_vcLayer.front().get(), "frame_d", CreateSlotPicture(kCardBack));
}

void Storm_EffectFreeGameEnter::Report() {
    EmptyBehindTransition(this, m_pBgLayer.get());
    Screen<Storm_MainUILayer>()->CreateGuoChang(true);
}

Slot_PopUpStyle Storm_EffectAddFreeGame::Style() const {
    return {.dimmer = {.fadeIn = 0.3f, .fadeOut = 0.5f, .outAt = 2.8f},
            .layers = {{kStormCard, "retrigger_d"},
                       {.skeleton = kStormCard, .appear = "retrigger_m", .isMain = true},
                       {kStormCard, "retrigger_u"}},
            .pictures = {{kCardLogo, "title"},
                         {kYouWin, "text_u"},
                         {kAddedBack, "frame_u"},
                         {"storm_fgenter_zifgs3.png", "freespins"}},
            .spins = {.font = kCardFont, .slot = "num", .isGrouped = false},
            .stay = 3};
}

void Storm_EffectAddFreeGame::Decorate() {
    AttachToSlot(m_vcLayer.front().get(), "frame_u", CreateSlotPicture(kAddedBack));
    RemoveAfter(m_vcLayer.back().get(), 1.23f);
    RunLater(this, 2.8f, [this] { m_pMainUILayer->addBottomFreeGame(); });
}

// --- they are over

Slot_PopUpStyle Storm_EffectFreeGameWin::Style() const {
    Slot_PopUpStyle style{.dimmer = {.fadeIn = 0.3f},
                          .layers = CardLayers("settle"),
                          .pictures = {{kCardLogo, "title"},
                                       {kYouWin, "text_u"},
                                       {"storm_fgenter_coinbg2.png", "frame_u"},
                                       {"storm_fgenter_ziin.png", "in", {-50, 0}},
                                       {"storm_fgenter_zifgs2.png", "freespins", {60, 0}}},
                          .spins = {.font = "storm_font_ui2.fnt",
                                    .slot = "num",
                                    .scale = 0.7f,
                                    .maxWidth = 70,
                                    .margin = 5,
                                    .isGrouped = false},
                          .amount = {.font = kCardFont, .slot = "sum", .maxWidth = 800, .margin = 5},
                          .button = {.picture = "storm_fgenter_btncollect.png", .slot = "btn"},
                          .sound = "storm_free_end",
                          .counting = SkippableCount(),
                          .leaving = {.seconds = 0, .inReplay = false}};
    style.layers.back().appear = "trigger_appear_u";
    style.counting.hint = m_llWinMoney >= 1;
    return style;
}

void Storm_EffectFreeGameWin::Decorate() {
    AttachToSlot(m_vcLayer.front().get(), "frame_d", CreateSlotPicture(kCardBack));
}

void Storm_EffectFreeGameWin::Report() {
    if (ScreenState::Logic()->IsInReplayGame()) return m_pMainUILayer->ShowReplayEnd();
    EmptyBehindTransition(this, m_pBgLayer.get());
    Screen<Storm_MainUILayer>()->CreateGuoChang(false);
}

// --- a jackpot

Slot_PopUpStyle Storm_EffectJpWin::Style() const {
    constexpr const char* kCard = "eff_spine_XK_slot_Riro_pop_jp";
    Slot_PopUpStyle style{.dimmer = {.fadeIn = 0.1f},
                          .amount = {.font = kCardFont, .slot = "sum"},
                          .counting = SkippableCount()};
    const int level = m_iBonusType - Storm::kSymbolsOfMini;
    if (level < 0 || level >= Storm::kJackpots) return style;
    const std::string name = Storm::kJackpotNames[level];
    style.layers = {{kCard, name + "_cx_d", name + "_loop_d"}, {kCard, name + "_cx_u", name + "_loop_u"}};
    style.pictures = {{"storm_jpwin_zi" + name + ".png", "title_u"},
                      {"storm_jpwin_zijp.png", "title_d"},
                      {"storm_jpwin_coin" + name + "bg.png", "board"}};
    style.sound = level < Storm::kMajor ? "storm_jp_tc1" : "storm_jp_tc2";
    return style;
}

Storm_RuleUILayer::Storm_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(screen,
                           {.sheets = {"storm_rule_ui.plist"},
                            .scene = "storm_rule_node.csb",
                            .pageView = "PageView_1",
                            .titleNode = "storm_rule_title",
                            .pages = Slot_RulePagesStyle::Numbered(4, {.title = "storm_rule_p%dl1.png"}),
                            .dots = {.litNode = "storm_rule_dian_icon", .first = {-60, -222}, .step = 40},
                            .previous = {.node = "storm_rule_left_btn"},
                            .next = {.node = "storm_rule_right_btn"},
                            .close = {.node = "storm_rule_close_btn"},
                            .sound = "vodo_btn_info"}) {}

}  // namespace SLOTCOMMON_NS
