#include "tests/slots/effects/EffectsTest.h"

namespace SLOTCOMMON_NS {
namespace {

using Pose = CellEffects::Pose;

class Cells : public EffectsTest {
protected:
    // The middle row has won with 5, 1, 5. Symbol 1 has art, symbol 8 lacks it, and 5 has only its picture.
    void SetUp() override {
        Ship(R"(
skeleton wild
  play idle 1
  play land 1
  play win 1
  play burst 0.5
)");
        Plan({kWin});
        ASSERT_TRUE(Enter());
        TapSpin();
        ASSERT_TRUE(Settle());
        const SymbolLook wild{1, "wild", "", {.loop = "idle"}, {"land", "idle"}, {"win"}, {}, "burst"};
        effects = make<Slot_BaseEffectMain>(
            Screen(), CellEffectsStyle{.symbols = {wild, {.symbol = 8, .skeleton = "missing"}},
                                       .winFrame = {.skeleton = "wild", .win = {.loop = "idle"}}});
        Noting().AddInMiddle(effects);
    }
    static bool ReelShows(int cell) { return Screen()->m_pRoller[cell / 3]->RowIcon(cell % 3)->isVisible(); }
    Slot_BaseEffectMain* effects = nullptr;
};

TEST_F(Cells, WinnersStandInForTheReelsPicturesUntilTheyAreRemoved) {
    int line = 0;
    ASSERT_TRUE(effects->ShowNextLine(line));
    effects->playItemShowEffect(2, 5);
    effects->playItemLightEffect(2, 5);
    EXPECT_EQ(effects->getItemEffectCount(), 6);
    EXPECT_STREQ(effects->Cells().At<ExSkeletonAnimation>(4)->GetRunUpdateName(0), "win");
    auto* blinking = effects->Cells().At<Slot_BaseIcon>(7);
    EXPECT_EQ(blinking->getIconId(), 5);
    EXPECT_EQ(blinking->getPosition(), Vec2(0, 0));
    std::string seen;
    StepSeconds(0.15f);
    for (int i = 0; i < 12; ++i, StepSeconds(0.3f)) seen += blinking->isVisible() ? '#' : '.';
    EXPECT_EQ(seen, "#.#.#######.");

    effects->Cells().ShowSymbol(10, 8, Pose::kLand);
    EXPECT_TRUE(ReelShows(10));
    EXPECT_FALSE(ReelShows(1) || ReelShows(4) || ReelShows(7));
    effects->Cells().RemoveColumn(1);
    EXPECT_TRUE(ReelShows(4) && !ReelShows(7));
    effects->removeItemEffect();
    EXPECT_TRUE(ReelShows(1) && ReelShows(7));
    EXPECT_EQ(effects->getItemEffectCount(), 0);
}

TEST_F(Cells, SymbolsFallIntoTheCellOfOneThatIsStillBursting) {
    CellEffects& cells = effects->Cells();
    Node* top = cells.ShowSymbol(0, 1, Pose::kIdle);
    Node* middle = cells.ShowSymbol(1, 1, Pose::kIdle);
    const WeakRef<Node> bottom = cells.ShowSymbol(2, 1, Pose::kWin);
    EXPECT_FLOAT_EQ(cells.Eliminate(2), 0.5f);
    cells.Renumber(std::vector{1, 2, -1});
    for (const int cell : {1, 2}) cells.Follow(cell, -142);
    EXPECT_FALSE(cells.At(0));
    EXPECT_EQ(cells.At(1), top);
    EXPECT_EQ(cells.ShowSymbol(2, 1, Pose::kLand), middle);
    EXPECT_STREQ(cells.ShowSymbol(2, 1, Pose::kIdle)->GetRunUpdateName(0), "land") << "to its end";
    EXPECT_EQ(middle->getPosition(), Vec2(-284, -142));
    EXPECT_EQ(bottom->getPosition(), Vec2(-284, -142));
    StepSeconds(0.6f);
    EXPECT_FALSE(bottom);
    EXPECT_EQ(effects->getItemEffectCount(), 2);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
