#include <algorithm>

#include "engine/engine.h"
#include "slots/framework/reels/Slot_PictureIcon.h"
#include "tests/slots/framework/reels/ReelBoard.h"

namespace SLOTCOMMON_NS {
namespace {

using Floats = std::vector<float>;
using Ints = std::vector<int>;

class Reel : public ReelBoard {};

TEST_F(Reel, LandsOnTheResultAndComesBackOneColumnAfterTheOther) {
    const auto reels = Build<Slot_BaseRoller>();
    std::vector<float> lowest;
    std::vector<float> seconds;
    float now = 0;
    screen->onRebound = [&](int column) {
        lowest.push_back(reels[column]->ResultIcon(0)->getPositionY());
        seconds.push_back(now);
    };
    Start(reels);
    StepSeconds(3);
    EXPECT_EQ(screen->rebounds, Ints()) << "there's no result yet";

    Give(reels, Grid(3));
    while (screen->stops == 0 && now < 10) {
        Step();
        now += 1 / 60.0f;
    }
    EXPECT_EQ(screen->rebounds, (Ints{0, 1, 2, 3, 4}));
    for (float y : lowest) {
        EXPECT_LT(y, 71 - 60) << "runs past its cell";
        EXPECT_GE(y, 71 - 120);
    }
    EXPECT_NEAR(seconds[4] - seconds[0], 4 * 18 / 60.0, 0.1);
    for (int column = 0; column < 5; ++column) {
        const int top = 1 + 3 * column;
        EXPECT_EQ(Ids(reels[column]), (Ints{top + 2, top + 1, top}));
        EXPECT_EQ(Heights(reels[column]), (Floats{71, 213, 355}));
    }
    StepSeconds(1);
    EXPECT_EQ(screen->stops, 1);
}

TEST_F(Reel, SymbolsThatStandBelowTheirCellsSwingNoFurther) {
    const auto reels = Build<Slot_BaseRoller>(Slot_RollerStyle{.itemHeight = 150, .iconShift = {0, -1}});
    float lowest = 74;
    screen->onRebound = [&](int column) {
        lowest = std::min(lowest, reels[column]->ResultIcon(0)->getPositionY());
    };
    Start(reels);
    Give(reels, Grid(3));
    ASSERT_TRUE(RunUntil([&] { return screen->stops == 1; }));
    EXPECT_FLOAT_EQ(lowest, 74 - 90);
}

TEST_F(Reel, TakesAResultThatCameBeforeTheStartUnlessItIsForgotten) {
    const auto reels = Build<Slot_BaseRoller>();
    Give(reels, Grid(3));
    reels[4]->ForgetResult();
    Start(reels);
    StepSeconds(5);
    EXPECT_EQ(screen->rebounds, (Ints{0, 1, 2, 3}));
    EXPECT_EQ(screen->stops, 0) << "the last one still rolls";
    reels[4]->stopRoll();
    EXPECT_TRUE(RunUntil([&] { return screen->stops == 1; }, 1));
}

TEST_F(Reel, ALateFrameMakesUpForItsTime) {
    const auto reels = Build<Slot_BaseRoller>();
    const auto height = [](Slot_BaseRoller* reel) { return reel->ResultIcon(0)->getPositionY(); };
    Start(reels);
    const float before = height(reels[0]);
    reels[0]->update(3.5f / 60);
    for (int i = 0; i < 3; ++i) reels[1]->update(1 / 60.0f);
    EXPECT_NE(height(reels[0]), before);
    EXPECT_EQ(height(reels[0]), height(reels[1]));
}

TEST_F(Reel, ShowsAResultAtOnceAndReportsOnce) {
    const auto reels = Build<Slot_BaseRoller>();
    Start(reels);
    StepSeconds(1);
    Give(reels, Grid(3));
    for (auto* reel : reels) reel->ContinueGame();
    EXPECT_EQ(Ids(reels[1]), (Ints{6, 5, 4}));
    EXPECT_EQ(Heights(reels[1]), (Floats{71, 213, 355}));
    StepSeconds(1);
    EXPECT_EQ(screen->stops, 1);
}

TEST_F(Reel, MoreTimeLetsARollingReelRollButWakesNoneAtRest) {
    const auto reels = Build<Slot_BaseRoller>();
    for (auto* reel : reels) reel->addRollTime(120);
    Start(reels);
    Give(reels, Grid(3));
    ASSERT_TRUE(RunUntil([&] { return screen->rebounds.size() == 3; }));
    reels[3]->addRollTime(120);
    reels[4]->addRollTime(120);
    StepSeconds(1.8f);
    EXPECT_EQ(screen->rebounds.size(), 3u);
    EXPECT_TRUE(RunUntil([&] { return screen->stops == 1; }));
}

TEST_F(Reel, SlowsDownBeforeAStopWithATimeOfItsOwn) {
    const auto reels = Build<Slot_BaseRoller>(Slot_RollerStyle{.itemHeight = 150,
                                                               .rollSpeed = 40,
                                                               .landSpeed = 60,
                                                               .lateRebound = true,
                                                               .slowSpeed = 40,
                                                               .slowBy = 1,
                                                               .slowestSpeed = 4,
                                                               .slowSteps = 35});
    Start(reels);
    Give(reels, Grid(3));
    reels[0]->setRollTime(70);
    float y = 0, moved = 0, slowest = 100;
    while (reels[0]->getRollerType() != Slot_BaseRoller::kRising) {
        y = reels[0]->ResultIcon(0)->getPositionY();
        Step();
        moved = y - reels[0]->ResultIcon(0)->getPositionY();
        if (moved > 0) slowest = std::min(slowest, moved);
    }
    EXPECT_FLOAT_EQ(slowest, 4);
    EXPECT_FLOAT_EQ(moved, 4) << "to the end";
    EXPECT_EQ(std::ranges::count(screen->rebounds, 0), 0);
    EXPECT_TRUE(RunUntil([&] { return std::ranges::count(screen->rebounds, 0) == 1; }));
    EXPECT_EQ(Heights(reels[0]), (Floats{75, 225, 375}));
}

TEST_F(Reel, FindsItsColumnHoweverTheGridIsTold) {
    const struct {
        Slot_RollerStyle style;
        Ints grid, ids;
    } cases[] = {
        {{.rows = 1, .icons = 3}, Grid(1), {2}},
        {{.gridRows = 5}, Grid(5), {8, 7, 6}},
        {{.gridRows = 5, .lowestFirst = true}, Grid(5), {6, 7, 8}},
        {{}, {1, 2, 3, 4}, {-1, -1, 4}},
    };
    for (const auto& [style, grid, ids] : cases) {
        auto* reel = Build<Slot_BaseRoller>(style)[1];
        reel->setResult(1, grid);
        reel->setResultBouns(1, grid);
        reel->TurnToOrgin();
        EXPECT_EQ(Ids(reel), ids);
        EXPECT_EQ(reel->RowIcon(0)->getBounsNum(), ids.back());
        EXPECT_EQ(grid[reel->CellOf(reel->ResultCount() - 1)], ids.back());
    }
    auto* reel = Build<Slot_BaseRoller>(Slot_RollerStyle{.fillsEmptyCells = true})[0];
    reel->setResult(0, Ints{-1, 7, 8});
    reel->TurnToOrgin();
    EXPECT_GE(reel->RowIcon(0)->getIconId(), 0);
    StepSeconds(1);
    EXPECT_EQ(screen->rebounds.size() + screen->stops, 0u) << "nobody hears of it";
}

// Sets off from the right, and stops only when it's allowed to.
class OwnTimesReel : public Slot_BaseRoller {
public:
    explicit OwnTimesReel(Slot_BaseMainUILayer* screen) : Slot_BaseRoller(screen, {}) {}
    bool mayStop = false;
    int setOffs = 0;

protected:
    Slot_BaseIcon* NewIcon() override {
        return make<Slot_PictureIcon>(this, "%d.png", Vec2(), "%d_blur.png");
    }
    int getItemRandId() override { return 1; }
    float StartDelay() const override { return 0.5f * (4 - m_iIndex); }
    int RollTime() const override { return 1; }
    bool MayStop() const override { return mayStop; }
    void OnSetOff() override { ++setOffs; }
};

TEST_F(Reel, AThemeHasItsOwnTimesAndPictures) {
    Ship("sheet symbols.plist\n  1.png 10x10\n  1_blur.png 10x20");
    screen->AddPlist("symbols.plist");
    const auto reels = Build<OwnTimesReel>();
    const auto look = [&] {
        const Slot_BaseIcon* icon = reels[4]->ResultIcon(0);
        return std::pair(icon->getChildren()[0]->getContentSize().height, icon->getFlag());
    };
    EXPECT_EQ(look(), std::pair(10.0f, 0));
    reels[4]->setItemFlag(1);
    Start(reels);
    Give(reels, Ints(15, 1));
    StepSeconds(1.2f);
    EXPECT_EQ(look(), std::pair(20.0f, 0)) << "blurred, and without the coin of the last spin";
    EXPECT_EQ(reels[1]->setOffs, 0);
    EXPECT_EQ(reels[2]->setOffs, 1);
    EXPECT_EQ(screen->rebounds, Ints());

    reels[0]->ContinueGame();
    for (auto* reel : reels) reel->mayStop = true;
    ASSERT_TRUE(RunUntil([&] { return screen->stops == 1; }));
    EXPECT_EQ(look(), std::pair(10.0f, 0));
    for (auto* reel : reels) EXPECT_EQ(reel->setOffs, 1);
}

TEST_F(Reel, SurvivesThatTheScreenGoesWhileItReports) {
    const auto reels = Build<Slot_BaseRoller>();
    Start(reels);
    Give(reels, Grid(3));
    screen->onRebound = [&](int) {
        screen->removeFromParent();
        screen.reset();
    };
    EXPECT_TRUE(RunUntil([&] { return !screen; }));
    Step(3);
}

TEST_F(Reel, HidesASymbolAndShowsAllAgain) {
    auto* reel = Build<Slot_BaseRoller>()[0];
    reel->setResult(0, Ints{7, 8, 7});
    reel->ContinueGame();
    const auto seen = [&](int place) { return reel->ResultIcon(place)->isVisible(); };
    reel->setItemVisble(7, false);
    EXPECT_EQ((std::vector{seen(0), seen(1), seen(2)}), (std::vector{false, true, false}));
    reel->setItemVisble(-1, true);
    EXPECT_TRUE(seen(0) && seen(1) && seen(2));
}

// What a player sees: whole cells within the window, and nothing outside.
TEST_F(Reel, DrawsOnlyWhatLiesInItsWindow) {
    ASSERT_TRUE(Renderer::createOffscreen(1280, 720));
    const auto reels = Build<Slot_BaseRoller>();
    Start(reels);
    StepSeconds(0.5f);
    Screenshot("reels_rolling.png");
    Give(reels, Ints(15, 2));
    ASSERT_TRUE(RunUntil([&] { return screen->stops == 1; }));
    Screenshot("reels_landed.png");

    int width = 0, height = 0;
    const auto pixels = Renderer::getInstance()->readPixels(width, height);
    const auto red = [&](int x, int y) { return pixels[(size_t(height - 1 - y) * width + x) * 4]; };
    EXPECT_EQ(red(640 - 60, 360 + 200), 255);
    EXPECT_EQ(red(640 - 60, 360 - 200), 255);
    EXPECT_EQ(red(640 - 60, 360 + 220), 0);
    EXPECT_EQ(red(640 - 60, 360 - 220), 0);
    Renderer::destroy();
}

}  // namespace
}  // namespace SLOTCOMMON_NS
