#include "tests/slots/screen/SlotGame.h"

namespace SLOTCOMMON_NS {
namespace {

const Test_GameInfo kLoss = TestResult({2, 3, 4, 6, 7});
const Test_GameInfo kWin = TestResult({5, 1, 5, 8, 3}, 300);

using SpinFlow = SlotGame;

TEST_F(SpinFlow, TakesThePriceAndPaysTheWin) {
    Plan({kLoss, kWin});
    Enter();
    EXPECT_EQ(TextOf("money"), "10,000");
    EXPECT_TRUE(Screenshot("slot_idle.png"));

    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return money == 10'000 - kPrice; }));
    EXPECT_EQ(TextOf("money"), Balance());
    StepSeconds(0.4f);
    EXPECT_TRUE(Screenshot("slot_spinning.png"));
    Settle();
    EXPECT_EQ(TextOf("money"), Balance());

    TapSpin();
    Settle();
    EXPECT_EQ(TextOf("money"), "10,000");
    EXPECT_EQ(TextOf("money"), Balance());
    EXPECT_TRUE(Screenshot("slot_line_win.png"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
