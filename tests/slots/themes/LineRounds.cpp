#include "tests/slots/themes/LineRounds.h"

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

namespace SLOTCOMMON_NS {

std::function<void(ThemePlayer&)> BarShows(int64_t coins) {
    return [coins](ThemePlayer& player) {
        const int64_t shown = player.Screen().m_pBottomUILayer->GetShowMoney();
        player.Need(shown == coins,
                    "the bar shows " + std::to_string(coins) + ", but " + std::to_string(shown));
    };
}

}  // namespace SLOTCOMMON_NS
