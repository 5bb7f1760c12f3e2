#include "slots/framework/reels/Slot_BaseDropRoller.h"
#include "tests/slots/framework/reels/ReelBoard.h"

namespace SLOTCOMMON_NS {
namespace {

using Floats = std::vector<float>;
using Ints = std::vector<int>;

constexpr Slot_RollerStyle kStyle = Slot_BaseHeightenedRoller::UsualStyle(5, 142, 100);

// Counts what a theme would show.
template <class Base>
class Counting : public Base {
public:
    using Base::Base;
    static inline int fallen = 0, firstLanded = 0, landed = 0;

protected:
    void OnAllFallen() override { ++fallen; }
    void OnSymbolLanded(int, bool first) override {
        ++landed;
        firstLanded += first;
    }
};
using Cascading = Counting<Slot_BaseHeightenedRoller>;
using Dropping = Counting<Slot_BaseDropRoller>;

class Cascade : public ReelBoard {
protected:
    Cascade() {
        Cascading::fallen = Cascading::firstLanded = Cascading::landed = 0;
        Dropping::fallen = Dropping::firstLanded = Dropping::landed = 0;
    }
    template <class Reel>
    void Spin(const std::vector<Reel*>& reels, const Ints& grid) {
        const int stops = screen->stops;
        Start(reels);
        Give(reels, grid);
        ASSERT_TRUE(RunUntil([&] { return screen->stops > stops; }));
    }
};

const Floats kRest{50, 150, 250, 350, 450};

TEST_F(Cascade, ReelsOfATallBoardBeginLandAndFallWithItsSymbolsAndKnowTheirCells) {
    const auto board = [](const Ints& codes, const Ints& heights, int count) {
        return *TallBoard::Read({.columns = 1}, Ints{count}, codes, heights);
    };
    auto* reel = make<Cascading>(screen.get(), kStyle);
    reel->setIndex(3);
    reel->SetSymbols(board({7, 8, 0, 0, 0}, {1, 4, 0, 0, 0}, 2).Column(0));
    screen->addChild(reel);
    EXPECT_EQ(Ids(reel), (Ints{8, 7}));

    reel->startRoll();
    reel->SetSymbols(board({2, 3, 4, 0, 0}, {1, 3, 1, 0, 0}, 3).Column(0));
    ASSERT_TRUE(RunUntil([&] { return screen->stops > 0; }));
    EXPECT_EQ(Ids(reel), (Ints{4, 3, 2}));
    EXPECT_EQ(Heights(reel), (Floats{50, 150, 450}));
    EXPECT_EQ(reel->CellOf(0), 2);

    reel->setEliminateItem(3, 1);
    reel->SetSymbols(board({6, 5, 2, 4, 0}, {1, 2, 1, 1, 0}, 4).Column(0));
    reel->doDownIconAni();
    ASSERT_TRUE(RunUntil([&] { return Cascading::fallen > 0; }));
    EXPECT_EQ(Ids(reel), (Ints{4, 2, 5, 6}));
    EXPECT_EQ(Heights(reel), (Floats{50, 150, 250, 450}));
}

TEST_F(Cascade, ReelsWaitInTurnLandHopAndRestInTheirCells) {
    const auto reels = Build<Cascading>(kStyle);
    const float before = reels[3]->ResultIcon(0)->getPositionY();
    float highest = 0;
    Start(reels);
    const auto place = [&] { return reels[3]->ResultIcon(0)->getPositionY(); };
    const float start = place();
    StepSeconds(0.35f);
    EXPECT_EQ(place(), start);
    EXPECT_NE(before, 0);
    StepSeconds(0.05f);
    EXPECT_GT(place(), start) << "lifted first";

    Give(reels, Grid(5));
    while (screen->stops == 0) {
        Step();
        if (reels[0]->getRollerType() == Slot_BaseRoller::kSinking) {
            highest = std::max(highest, reels[0]->ResultIcon(0)->getPositionY());
        }
    }
    EXPECT_NEAR(highest, 60, 0.01);
    EXPECT_EQ(Ids(reels[0]), (Ints{5, 4, 3, 2, 1}));
    EXPECT_EQ(Heights(reels[0]), kRest);
}

TEST_F(Cascade, WhatIsLeftFallsAndNewSymbolsFollow) {
    const auto reels = Build<Cascading>(kStyle);
    Spin(reels, Grid(5));
    auto* reel = reels[0];
    const Slot_BaseIcon* survivor = reel->ResultIcon(1);
    reel->setEliminateItem(5, 0);
    reel->setEliminateItem(3, 2);
    reel->setEliminateItem(99, 3);  // shows another symbol, so it stays
    EXPECT_FALSE(reel->ResultIcon(0)->isVisible());

    Give(reels, Grid(5, 31));
    for (auto* each : reels) each->doDownIconAni();
    EXPECT_EQ(reel->ResultIcon(0), survivor);
    EXPECT_EQ(Heights(reel), (Floats{150, 350, 450, 550, 650})) << "the new ones wait above";
    EXPECT_EQ(Ids(reel), (Ints{35, 34, 33, 32, 31}));
    ASSERT_TRUE(RunUntil([&] { return Cascading::fallen > 0; }));
    EXPECT_EQ(Heights(reel), kRest);
    for (int place = 0; place < 5; ++place) EXPECT_TRUE(reel->ResultIcon(place)->isVisible());
    EXPECT_EQ(Cascading::landed, 5);
    EXPECT_EQ(Cascading::firstLanded, 1);

    Spin(reels, Grid(5));
    EXPECT_EQ(Heights(reel), kRest);
    EXPECT_EQ(Cascading::fallen, 1);
}

TEST_F(Cascade, NewSymbolsMayWaitForASecondFall) {
    const auto reels = Build<Cascading>(kStyle);
    Spin(reels, Grid(5));
    reels[0]->setEliminateItem(5, 0);
    Give(reels, Grid(5, 31));
    reels[0]->doDownIconAni(true);
    ASSERT_TRUE(RunUntil([&] { return Cascading::fallen == 1; }));
    EXPECT_EQ(Heights(reels[0]), (Floats{50, 150, 250, 350, 550}));
    reels[0]->doDownIconAni();
    ASSERT_TRUE(RunUntil([&] { return Cascading::fallen == 2; }));
    EXPECT_EQ(Heights(reels[0]), kRest);
}

TEST_F(Cascade, TallSymbolsStackWithoutGaps) {
    const auto reels = Build<Cascading>(kStyle);
    for (auto* reel : reels) reel->setIconLength(Ints{1, 2, 1, 1, 0, 0});
    Spin(reels, Grid(4));
    EXPECT_EQ(Ids(reels[1]), (Ints{8, 7, 6, 5}));
    EXPECT_EQ(Heights(reels[1]), (Floats{50, 150, 350, 450}));
}

TEST_F(Cascade, TheResultNeedNotWaitForWhatIsAboveTheWindow) {
    Slot_RollerStyle style = kStyle;
    style.icons = 15;
    const auto secondsOf = [&](bool skipsUnseen) {
        style.skipsUnseen = skipsUnseen;
        const auto reels = Build<Cascading>(style);
        const int64_t start = Clock::steadyMilliseconds();
        Spin(reels, Grid(5));
        EXPECT_EQ(Ids(reels[0]), (Ints{5, 4, 3, 2, 1}));
        EXPECT_EQ(Heights(reels[0]), kRest);
        for (auto* reel : reels) reel->removeFromParent();
        return static_cast<float>(Clock::steadyMilliseconds() - start) / 1000;
    };
    const float usual = secondsOf(false);
    EXPECT_NEAR(secondsOf(true), usual - 10 * 100 / 30.0f / 60, 0.1f) << "ten symbols less roll by";
}

TEST_F(Cascade, ColumnsMayDifferInTheirSymbolsWhateverTheServerSays) {
    Slot_RollerStyle style = kStyle;
    style.gridRows = 5;
    const auto reels = Build<Cascading>(style);
    reels[1]->setIconLength(Ints{3, 2});
    reels[2]->setIconLength(Ints{0, -1});
    reels[3]->setIconLength(Ints{2'000'000'000});
    reels[4]->setIconLength(Ints(99, 1));
    Spin(reels, Grid(5));
    EXPECT_EQ(Ids(reels[1]), (Ints{7, 6}));
    EXPECT_EQ(Ids(reels[2]), (Ints{15, 14, 13, 12, 11}));
    EXPECT_EQ(Ids(reels[3]), (Ints{16}));
    Spin(reels, Grid(5));
    EXPECT_EQ(Heights(reels[1]), (Floats{50, 350}));
}

TEST_F(Cascade, AReelOnItsSideRollsAndFallsToTheLeft) {
    Slot_RollerStyle style = Slot_BaseHeightenedRoller::UsualStyle(4, 100, 416 / 3.0f);
    style.horizontal = style.lowestFirst = true;
    style.fall.above = 200;
    const auto reels = Build<Cascading>(style);
    const auto expectInCells = [&] {
        for (int place = 0; place < 4; ++place) {
            const Vec2 seen =
                reels[0]->convertToNodeSpace(reels[0]->ResultIcon(place)->convertToWorldSpace({}));
            EXPECT_NEAR(seen.x, (place - 1.5f) * style.itemHeight, 0.01);
            EXPECT_NEAR(seen.y, 0, 0.01);
        }
    };
    Spin(reels, Grid(4));
    EXPECT_EQ(Ids(reels[0]), (Ints{1, 2, 3, 4}));
    expectInCells();

    reels[0]->setEliminateItem(3, 2);
    Give(reels, Grid(4, 31));
    for (auto* reel : reels) reel->doDownIconAni();
    EXPECT_NEAR(reels[0]->ResultIcon(3)->getPositionX(), 4.5f * style.itemHeight + 200, 0.01);
    ASSERT_TRUE(RunUntil([&] { return Cascading::fallen == 1; }));
    expectInCells();
    EXPECT_EQ(Cascading::landed, 2) << "what lies in its place doesn't hop";
}

TEST_F(Cascade, AQuickStopKeepsTheColumnsApart) {
    const auto reels = Build<Cascading>(kStyle);
    Start(reels);
    Give(reels, Grid(5));
    StepSeconds(0.7f);
    for (auto* reel : reels) reel->stopRoll();
    ASSERT_TRUE(RunUntil([&] { return screen->stops == 1; }, 1));
    EXPECT_EQ(screen->rebounds.front(), 0);
    EXPECT_EQ(screen->rebounds.back(), 4);
}

TEST_F(Cascade, DroppingReelsEmptyTheBoardBeforeTheResultFallsIn) {
    const auto reels = Build<Dropping>(kStyle, Slot_DropStyle{.overhang = 60});
    reels[4]->setIconLength(Ints(5, 1));
    Start(reels);
    reels[0]->setResult(0, Grid(5));
    const auto rolling = [&] { return reels[4]->getRollerType() == Slot_BaseRoller::kRolling; };
    while (rolling()) {
        EXPECT_LE(reels[0]->ResultIcon(4)->getPositionY(), 450) << "falls in while others still empty";
        Step();
    }
    StepSeconds(2);
    EXPECT_EQ(screen->stops, 0);
    EXPECT_EQ(Heights(reels[4]), Floats(5, -50 - 60)) << "nor does a picture stick out of the lower edge";
    EXPECT_EQ(Dropping::landed, 5) << "falling out is no landing";
    Give(reels, Grid(5));
    ASSERT_TRUE(RunUntil([&] { return screen->stops == 1; }));
    EXPECT_EQ(Heights(reels[4]), kRest);
    EXPECT_EQ(Ids(reels[4]), (Ints{25, 24, 23, 22, 21}));

    Start(reels);
    Give(reels, Grid(5, 31));
    Step(5);
    for (auto* reel : reels) reel->stopRoll(true);
    EXPECT_EQ(Heights(reels[2]), kRest);
    Step(2);
    EXPECT_EQ(screen->stops, 2);

    reels[0]->setEliminateItem(35, 0);
    reels[0]->doDownIconAni();
    ASSERT_TRUE(RunUntil([&] { return Dropping::fallen == 1; }));
    EXPECT_EQ(Heights(reels[0]), kRest);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
