#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/tree/Tree_DebugButton.h"
#include "slots/themes/tree/Tree_GameLogic.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/tree/TreeCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Tree, ThemeSuite, testing::Values(&kTreeCase));

TEST(TreeCoins, ThreeRedOnesMerge) {
    constexpr int R = Tree::kRedCoin, C = Tree::kCoin, G = Tree::kGoldCoin;
    using Merge = Tree_CoinLanding::Merge;
    const struct {
        const char* what;
        Tree::Grid before, values, now, after;
        Tree_CoinLanding landing;
    } cases[] = {
        {"nothing new", {R, R, C}, {2, 3, 4}, {R, R, C}, {R, R, C}, {}},
        {"a second one", {R}, {2}, {R, R}, {R, R}, {true, false, {}, {1}}},
        {"two old ones", {0, R, R}, {0, 2, 3}, {R, R, R}, {C}, {true, false, Merge{1, 2, 0, 5}}},
        {"one old one", {0, R}, {0, 4}, {R, R, R}, {0, 0, C}, {true, false, Merge{1, 0, 2, 4}}},
        {"four new ones and a gold",
         {},
         {},
         {R, R, R, R, G},
         {0, 0, C, R, G},
         {true, true, Merge{0, 1, 2, 0}, {3}}},
    };
    for (const auto& c : cases) {
        Tree_CoinBoard board{.icons = c.now};
        EXPECT_EQ(board.Land({c.before, c.values}), c.landing) << c.what;
        EXPECT_EQ(board.icons, c.after) << c.what;
    }
}

using TreeGame = GameTest;

TEST_F(TreeGame, TellsWhatItsLinesAndItsCoinsAreWorth) {
    ThemePlayer player(*this, kTreeCase.Make(), [](const std::string&, const std::string&) {});
    player.Enter();
    player.Screen().CallBackOpenRule();
    for (int page = 0; page < 3; ++page) Tap("BtnNext");
    EXPECT_EQ(Find("slot_mtree_gz_qh2.png")->getPosition(), Vec2(25, -215));
    EXPECT_EQ(TextOf("Panel_4"), "8x");
    Tap("BtnBack");

    player.speed = 2;
    player.Play("wild reel");
    player.Await([&] { return Find("line_win") && TextOf("line_win").find("180") != std::string::npos; },
                 "a line of 2 counts 3 times the bet");

    // Two golds hang on the tree, which the server has added to each coin already.
    player.PlayUpTo(player.Round("free games"), 4);
    std::string total;
    player.Await(
        [&] {
            if (Find("pRespinTolMulLabel")) total = TextOf("pRespinTolMulLabel");
            return player.Screen().m_pFreeGameWin != nullptr;
        },
        "the free games end");
    EXPECT_EQ(total, "31x");
}

TEST_F(TreeGame, TheOpeningWildSlidesOutAsAWholeAndTheLastReelHasItsLandings) {
    constexpr int kLast = Tree::kColumns - 1;
    constexpr int kScatterCell = kLast * Tree::kRows, kWildCell = kScatterCell + 2;
    ThemePlayer player(*this, kTreeCase.Make(), [](const std::string&, const std::string&) {});
    player.Enter();
    alignas(8) auto result =
        *ReadRecord<Tree_GameInfo>(AsBytes(player.Round("loss").steps[0].messages[0].bytes));
    result.iIcons[kScatterCell] = Tree::kScatter;
    result.iIcons[kWildCell] = kWildSymbol;
    const ThemeRound round{"last reel", {Paid(result)}};
    auto& screen = player.Screen();
    const Slot_BaseIcon& wild = *screen.m_pRoller[kLast]->ResultIcon(0);
    ASSERT_EQ(wild.getIconId(), Tree::kMulWild);
    player.PlayUpTo(round, 1);
    float lowest = 0;
    const auto hasLeft = [&] {
        const bool isThere = wild.getIconId() == Tree::kMulWild;
        if (isThere) lowest = wild.getPositionY();
        return !isThere;
    };
    player.Await(hasLeft, "the wild has left");
    EXPECT_LT(lowest, -400) << "it's four cells long";

    player.Await([&] { return screen.GetMainUiType() == Slot_BaseMainUILayer::kSpinStopped; },
                 "all reels rest");
    player.PlayOn(0.2f);
    const auto playing = [&](int cell) {
        const auto& effects = static_cast<Slot_BaseEffectMain&>(*screen.m_pEffectMain.get());
        return effects.Cells().At<ExSkeletonAnimation>(cell)->GetRunUpdateName(0);
    };
    EXPECT_STREQ(playing(kScatterCell), "symbol0_smart");
    EXPECT_STREQ(playing(kWildCell), "smart");
}

}  // namespace

}  // namespace SLOTCOMMON_NS
