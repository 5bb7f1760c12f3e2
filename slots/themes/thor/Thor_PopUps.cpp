#include "slots/themes/thor/Thor_PopUps.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/thor/ThorBoard.h"
#include "slots/themes/thor/Thor_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using Thor::kCardSkeleton;

static constexpr const char *kCardFont = "Slot_thor_free_num.fnt", *kCardButton = "slot_thor_btn_bg.png";

Slot_PopUpStyle Thor_EffectFreeGameEnter::Style() const {
    return {.dimmer = {.fadeIn = 0.1f},
            .layers = {{kCardSkeleton, "cf_cx_d", "cf_loop", "cfxs_d"}, {kCardSkeleton, "cf_cx_u"}},
            .pictures = {{"slot_thor_mf_z.png", "freegames_spin"}},
            .spins = {.font = kCardFont, .slot = "cishu", .scale = 0.8f, .isGrouped = false},
            .button = {kCardButton, "slot_thor_btn_z2.png", "anniu"},
            .leaving = {.sound = "thor_gamble_trans", .seconds = Thor::kScreenCovered}};
}

Slot_PopUpStyle Thor_EffectAddFreeGame::Style() const {
    return {
        .dimmer = {.fadeIn = 0.1f, .fadeOut = 0.2f, .outAt = 1.8f},
        .layers = {{kCardSkeleton, "zccf_d"}, {kCardSkeleton, "zccf_u"}},
        .pictures = {{"slot_thor_mmf_z.png", "freegames_spin"}},
        .spins = {.font = kCardFont, .slot = "cishu", .place = {0, 20}, .scale = 0.8f, .isGrouped = false},
        .stay = 2};
}

Slot_PopUpStyle Thor_EffectFreeGameWin::Style() const {
    return {
        .dimmer = {.fadeIn = 0.1f},
        .layers = {{kCardSkeleton, "js_cx_d", "js_loop", "jsxs_d"}, {kCardSkeleton, "js_cx_u"}},
        .pictures = {{"slot_thor_js_win_z.png", "bt"},
                     {"slot_thor_js_z1.png", "in"},
                     {"slot_thor_mf_z.png", "freegames_spin"}},
        .spins = {.font = kCardFont, .slot = "cishu", .place = {-18, 5}, .scale = 0.2f, .isGrouped = false},
        .amount = {.font = kCardFont,
                   .slot = "jine",
                   .place = {0, 5},
                   .scale = 0.46f,
                   .maxWidth = 720,
                   .margin = 5},
        .button = {.picture = kCardButton,
                   .caption = "slot_thor_btn_z1.png",
                   .slot = "anniu",
                   .whileCounting = Slot_PopUpStyle::Button::kSkips},
        .counting = {.tick = "Thor_score_roll.wav", .endStopsSounds = true, .touchAfter = 1.5f, .hint = true},
        .stay = 2,
        .leaving = {.seconds = Thor::kScreenCovered, .inReplay = false}};
}

void Thor_EffectFreeGameWin::OnLeave() {
    if (m_pMainUILayer && !Logic()->IsInReplayGame()) Screen<Thor_MainUILayer>()->CreateZhuanChang();
}

Thor_RuleUILayer::Thor_RuleUILayer(Slot_BaseMainUILayer* screen)
    : Slot_BaseRuleUILayer(screen,
                           {.sheets = {"thor_rule_ui.plist"},
                            .scene = "thor_rule_node.csb",
                            .pageView = "PageView_1",
                            .titleNode = "rule_title_label",
                            .pages = Slot_RulePagesStyle::Numbered(4, {.title = "rule_title_0%d.png"}),
                            .dots = {.litNode = "rule_dian_dangqian", .first = {-60, -233}, .step = 40},
                            .previous = {"button_left"},
                            .next = {"button_right"},
                            .close = {.node = "button_back", .caption = "rule_BT_wz_back.png"},
                            .zOrder = 1}) {}

// Only the highest symbol pays for two.
void Thor_RuleUILayer::onCreate() {
    constexpr int kHighest = kWildSymbol + 1;
    const int unitBet = Base().iUnitBets[std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1)];
    for (int symbol = kHighest; symbol <= Thor::kLastPaying; ++symbol) {
        auto* label = Part<ui::TextWidget>(FormatText("PageView_1/Panel_1/label_%d", symbol));
        if (!label) continue;
        std::string lines;
        for (int count = Thor::kColumns; count >= (symbol == kHighest ? 2 : 3); --count) {
            const int64_t pay = SlotProduct<int64_t>(Rule().getItemPrizes(symbol)[count - 1], unitBet);
            lines += FormatText("%s%d-%s", lines.empty() ? "" : "\n", count,
                                ComMethod::GetMonyString(pay, kShort));
        }
        label->setString(lines);
        ComMethod::SetLabelScaleByMaxWidth(label, 65, 5, 0.8f);
    }
}

}  // namespace SLOTCOMMON_NS
