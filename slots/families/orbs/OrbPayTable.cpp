#include "slots/families/orbs/OrbPayTable.h"

#include "common/ComMethod.h"
#include "slots/families/multipliers/MultiplierBoard.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

std::array<OrbPay, 3> OrbPaysOf(int symbol, int numerator, int denominator) {
    using namespace ScreenState;
    const int unitBet = Base().iUnitBets[std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1)];
    const auto amount = [unitBet](int prize, int times, int share) {
        return ComMethod::GetMonyString(SlotProduct<int64_t>(int64_t{prize} * unitBet, times) / share);
    };
    if (symbol == MultiplierBoard::kScatter) {
        const auto pay = [&](int count) {
            return OrbPay{std::to_string(count),
                          amount(Rule().getScatterPrizes()[count - 1], Base().iBetMultiple, 1)};
        };
        return {pay(6), pay(5), pay(4)};
    }
    const auto pay = [&](const char* range, int entry) {
        return OrbPay{range, amount(Rule().getItemPrizes(symbol)[entry], numerator, denominator)};
    };
    return {pay("12-30", 12), pay("10-11", 10), pay("8-9", 8)};
}

}  // namespace SLOTCOMMON_NS
