#include "slots/themes/xrzm/Xrzm_PopUps.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/families/orbs/OrbPayTable.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

static constexpr const char *kXrzmCard = "eff_spine_slot_xrzm_tc", *kXrzmCardFont = "SD_getfree_num.fnt";
static constexpr const char *kFreeGamesWord = "SD_getfree_word1.png", *kCardOpens = "xrzm_pop_open",
                            *kCardLeaves = "xrzm_trans_enter";
static constexpr float kSceneChange = 1.8f;

template <class PopUp, int kKind>
void Xrzm_SceneCard<PopUp, kKind>::Decorate() {
    RemoveAfter(this->m_vcLayer.back().get(), 1.5f);
}

template <class PopUp, int kKind>
void Xrzm_SceneCard<PopUp, kKind>::OnLeave() {
    if (!this->m_style.leaving.inReplay && ScreenState::Logic()->IsInReplayGame()) return;
    Slot_BaseSound::StopBackGroundMusic();
    RunLater(this, 0.5f, [this] { this->m_pMainUILayer->CallBackCutGameType(kKind); });
    RunLater(this, 0.6f, [this] { this->FadeDimmer(0, 0.5f); });
}

template class Xrzm_SceneCard<Slot_BaseEffectFreeGameEnter, 1>;
template class Xrzm_SceneCard<Slot_BaseEffectFreeGameWin, 0>;

// --- free games are won

Xrzm_EffectFreeGameEnter::Xrzm_EffectFreeGameEnter(Slot_BaseMainUILayer* screen, int spins)
    : Xrzm_SceneCard(screen, spins) {}

Slot_PopUpStyle Xrzm_EffectFreeGameEnter::Style() const {
    return {.dimmer = {.fadeIn = 0.2f},
            .layers = {{kXrzmCard, "cf_cx_d", "cf_loop", "cf_xs_d"}, {kXrzmCard, "cf_cx_u"}},
            .pictures = {{kFreeGamesWord, "freegames"}},
            .spins = {.font = kXrzmCardFont, .slot = "cishu", .place = {-22, 0}, .isGrouped = false},
            .button = {.picture = "SD_getfree_btn_start.png", .slot = "anniu"},
            .stopsMusic = true,
            .music = kCardOpens,
            .stay = 3,
            .leaving = {.sound = kCardLeaves, .seconds = kSceneChange}};
}

Slot_PopUpStyle Xrzm_EffectAddFreeGame::Style() const {
    return {.dimmer = {.fadeOut = 0.2f, .outAt = 2.8f},
            .layers = {{kXrzmCard, "zccf_d"}, {kXrzmCard, "zccf_u"}},
            .spins = {.font = kXrzmCardFont, .slot = "cishu", .place = {-9, 0}, .isGrouped = false},
            .sound = "xrzm_free_appear",
            .stay = 3};
}

void Xrzm_EffectAddFreeGame::Decorate() {
    Node* words = Node::create();
    AddSlotPicture(words, "SD_getfree_word2.png", {-153, 0});
    AddSlotPicture(words, kFreeGamesWord, {136, 0});
    AddPart(words, "freegames");
}

// --- they are over

Xrzm_EffectFreeGameWin::Xrzm_EffectFreeGameWin(Slot_BaseMainUILayer* screen, int spins, int64_t win,
                                               float seconds)
    : Xrzm_SceneCard(screen, spins, win, seconds) {}

Slot_PopUpStyle Xrzm_EffectFreeGameWin::Style() const {
    return {.dimmer = {.fadeIn = 0.2f},
            .layers = {{kXrzmCard, "js_cx_d", "js_loop", "js_xs_d"}, {kXrzmCard, "js_cx_u"}},
            .pictures = {{"SD_youwin_word.png", "bt"},
                         {"SD_getfree_word3.png", "in", {30, 0}, 0.7f},
                         {kFreeGamesWord, "freegames", {30, 0}, 0.7f}},
            .spins =
                {.font = kXrzmCardFont, .slot = "cishu", .place = {25, 0}, .scale = 0.3f, .isGrouped = false},
            .amount = {.font = kXrzmCardFont, .slot = "jine", .scale = 0.7f, .kerning = 10},
            .button = {.picture = "SD_youwin_btn_confirm.png", .slot = "anniu"},
            .stopsMusic = true,
            .music = kCardOpens,
            .counting = {.tick = "xrzm_sumroll.mp3",
                         .tickFirst = 0.35f,
                         .tickEvery = 0.35f,
                         .touchAfter = 1.5f,
                         .hint = true},
            .leaving = {.sound = kCardLeaves, .seconds = kSceneChange, .inReplay = false}};
}

void Xrzm_EffectBigWin::setstopsound() {
    constexpr const char* kChords[] = {"xrzm_bigwin_stop", "xrzm_megawin_stop", "xrzm_superwin_stop"};
    if (!std::exchange(m_bHasStopped, true)) Slot_BaseSound::PlayEffectSound(kChords[m_iWinLevel - 1]);
}

// --- the rules

Xrzm_RuleUILayer::Xrzm_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(screen, {.sheets = {"xrzm_rule_ui.plist"},
                                    .scene = "xrzm_rule_node.csb",
                                    .pageView = "PageView_1",
                                    .titleNode = "titlelabel",
                                    .pages = {{.title = "SD_rule_title2_1.png"},
                                              {.title = "SD_rule_title2_2.png"},
                                              {.title = "SD_rule_title2_2.png"}},
                                    .previous = {.node = "leftbtn"},
                                    .next = {.node = "rightbtn"},
                                    .close = {.node = "backbtn"}}) {}

// Symbols pay by tenths of the bet count.
void Xrzm_RuleUILayer::onCreate() {
    const int betCount = ScreenState::Base().iBetNums[std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1)];
    for (const int symbol : kOrbPayingSymbols) {
        auto* text = Part<ui::TextWidget>(FormatText("PageView_1/Panel_1/betlabel_%d", symbol));
        if (!text) continue;
        std::string lines;
        for (const OrbPay& pay : OrbPaysOf(symbol, betCount, 10))
            lines += FormatText("%s%sx %s", lines.empty() ? "" : "\n", pay.count, pay.amount);
        text->setString(lines);
    }
}

}  // namespace SLOTCOMMON_NS
