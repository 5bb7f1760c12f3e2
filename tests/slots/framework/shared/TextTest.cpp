#include <array>

#include "common/CountUp.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "tests/kit/GameTest.h"

using namespace SLOTCOMMON_NS;
using testing::ElementsAre;

class SlotTexts : public GameTest {};

TEST_F(SlotTexts, AThemeKeepsItsTextsUntilItLeaves) {
    shipped.Write("game_s_base.txt", "Not enough!@coins\n\nFree games\n");
    shipped.Write("roma.txt", "Lions\n");
    shipped.Write("thor.txt", "Hammers\n");
    Slot_BaseText::ReadText("roma.txt");
    Slot_BaseText::ReadText("thor.txt");
    EXPECT_EQ(Slot_BaseText::g_szSlotText[1], "Not enough\ncoins");
    EXPECT_EQ(Slot_BaseText::g_szSlotText[2], "Free games");
    EXPECT_EQ(Slot_BaseText::g_szSlotText[99], "");
    EXPECT_EQ(Slot_BaseText::g_szGameText[1], "Lions");
    Slot_BaseText::ResetText();
    EXPECT_EQ(Slot_BaseText::g_szGameText[1], "");
    Slot_BaseText::ReadText("thor.txt");
    EXPECT_EQ(Slot_BaseText::g_szGameText[1], "Hammers");
    Slot_BaseText::ResetText();
}

TEST(SlotGlobal, ReadsAndTidiesTexts) {
    std::array<int, 4> numbers{};
    Slot_BaseGlobal::ParseRateStrInfo("5,, 7x", numbers, -1);
    EXPECT_THAT(numbers, ElementsAre(5, 7, -1, -1));

    EXPECT_EQ(Slot_BaseGlobal::ReplaceMoreNewline("\na\r\n\r\nb"), "a\nb");
    EXPECT_EQ(Slot_BaseGlobal::ReplaceMoreNewline("1\n2\n3\n4\n5\n6\n7"), "1\n2\n3\n4\n5");
    EXPECT_EQ(Slot_BaseGlobal::GetLimitChar("äöü", 2), "äö");
    EXPECT_EQ(Slot_BaseGlobal::GetLimitChar("   ", 2), "");
}

TEST(SlotGlobal, AmountsArriveInTheirNumberOfSteps) {
    struct Case {
        int64_t from, to;
        int steps;
    };
    for (const auto& [from, to, steps] : {Case{0, 10, 3}, Case{5, 7, 2}, Case{0, 9'000'000'000'001, 3}}) {
        CountUp count(3);
        count.Show(from);
        count.RunTo(to);
        int taken = 0;
        while (count.Step()) ++taken;
        EXPECT_EQ(count.Shown(), to);
        EXPECT_EQ(taken, steps);
        count.RunTo(from);
        EXPECT_FALSE(count.Step());
        EXPECT_EQ(count.Shown(), from);
    }
}
