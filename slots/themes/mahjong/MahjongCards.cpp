#include "slots/themes/mahjong/MahjongCards.h"

#include <algorithm>

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

static constexpr float kAfterChange = 0.6f;

Slot_PopUpStyle MahjongCards::Enter(int spins, const std::string& title, const std::string& caption) const {
    constexpr float kChangeAt = 0.4f;
    return {.sheets = sheets,
            .dimmer = {.fadeIn = 0.1f},
            .layers = {{skeleton, "cf_cx_d", "cf_loop", "cf_xs_d"}, {skeleton, "cf_cx_u", {}, "cf_xs_u"}},
            .pictures = {{title, "freegames"}},
            .spins = {.font = font, .slot = "cishu", .scale = ScaleOfCount(spins), .isGrouped = false},
            .button = {button, caption, "anniu"},
            .leaving = {.seconds = kChangeAt + kAfterChange, .changeAt = kChangeAt}};
}

Slot_PopUpStyle MahjongCards::Add(int spins, const std::string& title) const {
    return {.sheets = sheets,
            .dimmer = {.fadeIn = 0.1f, .fadeOut = 0.2f, .outAt = 1.8f},
            .layers = {{skeleton, "zccf_d"}, {skeleton, "zccf_u"}},
            .pictures = {{title, "freegames"}},
            .spins = {.font = font, .slot = "cishu", .scale = ScaleOfCount(spins), .isGrouped = false},
            .stay = 2};
}

Slot_PopUpStyle MahjongCards::Win(const std::string& caption, float changeAt) const {
    return {.dimmer = {.fadeIn = 0.1f},
            .layers = {{winSkeleton, "cx_d", "loop", "xs_d"}, {winSkeleton, "cx_u", {}, "xs_u"}},
            .spins = {.font = font, .slot = "cishu", .isGrouped = false},
            .amount = {.font = font, .slot = "jine", .maxWidth = 525, .margin = 5},
            .button = {.picture = button,
                       .caption = caption,
                       .slot = "anniu",
                       .whileCounting = Slot_PopUpStyle::Button::kSkips},
            .counting = {.endStopsSounds = true, .touchAfter = 1.5f, .hint = true},
            .stay = 2,
            .leaving = {.seconds = changeAt + kAfterChange, .changeAt = changeAt, .inReplay = false}};
}

void Mahjong_TileRules::onCreate() {
    using namespace ScreenState;
    const int unitBet = Base().iUnitBets[std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1)];
    for (int symbol = kWildSymbol + 1; symbol <= m_iLastSymbol; ++symbol) {
        const auto pay = [&](int tiles) {
            return ComMethod::GetMonyString(
                SlotProduct<int64_t>(Rule().getItemPrizes(symbol)[tiles - 1], unitBet), kShort);
        };
        if (auto* label = Part<ui::TextWidget>(FormatText("PageView_1/Panel_1/winlabel_%d", symbol)))
            label->setString(FormatText("%s\n%s\n%s", pay(5), pay(4), pay(3)));
    }
}

}  // namespace SLOTCOMMON_NS
