#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/csfff/Csfff_GameLogic.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/csfff/CsfffCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Csfff, ThemeSuite, testing::Values(&kCsfffCase));

TEST(CsfffFeatureWilds, PayByTheTopRow) {
    const struct {
        const char* what;
        bool isFree;
        Csfff::Grid fallen, paid;
    } cases[] = {
        {"two on top", false, {3, 4, 5, 2, 0, 6, 7, 2, 8, 2, 9, 9}, {3, 4, 5, 1, 1, 1, 7, 2, 8, 1, 1, 1}},
        {"one on top", false, {2, 4, 5, 3, 2, 6}, {1, 4, 5, 3, 1, 6}},
        {"none on top", false, {3, 2, 5, 3, 4, 2}, {3, 2, 5, 3, 4, 2}},
        {"one on top of a free spin", true, {2, 4, 5, 3, 2, 6}, {1, 1, 1, 3, 2, 6}},
    };
    for (const auto& c : cases)
        EXPECT_EQ(Csfff_GameLogic::ParseFeatureWild(c.fallen, c.isFree), c.paid) << c.what;
}

using CsfffGame = GameTest;

TEST_F(CsfffGame, BatReelsLandAtOnceAndTheOthersTakeTheirTurns) {
    ThemePlayer player(*this, kCsfffCase.Make(), [](const std::string&, const std::string&) {});
    player.Enter();
    auto& screen = player.Screen();
    screen.CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_TRUE(Find("csfff_rule_word3.png"));
    Tap("BtnBack");

    player.PlayUpTo(player.Round("free games"), 2);
    const auto rests = [&](int column) {
        return screen.m_pRoller[column]->getRollerType() == Slot_BaseRoller::kIdle;
    };
    const auto framesUntil = [&](int column) {
        int frames = 0;
        for (; !rests(column) && frames < 600; ++frames) Step();
        return frames;
    };
    framesUntil(1);
    EXPECT_TRUE(rests(2) && !rests(0));
    EXPECT_EQ(screen.m_pBottomUILayer->getBtnStatus(), Slot_BaseBottomUILayer::kCanStop);
    framesUntil(0);
    EXPECT_NEAR(framesUntil(3), 18, 4);
}

}  // namespace

}  // namespace SLOTCOMMON_NS
