#include <numeric>

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/storm/Storm_DebugButton.h"
#include "slots/themes/storm/Storm_EffectMain.h"
#include "slots/themes/storm/Storm_GameLogic.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/MultiplierGrid.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/storm/StormCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Storm, ThemeSuite, testing::Values(&kStormCase));

// By a room that isn't there.
struct Told : Storm_GameLogic {
    using Storm_GameLogic::s_baseInfo;
    using Storm_GameLogic::s_gameInfo;
};

TEST(StormLogic, ABallClimbsItsLadderUpToTheLastRung) {
    auto& ladder = Told::s_baseInfo.iMulLadder;
    std::iota(std::begin(ladder), std::end(ladder), 2);
    ladder[10] = 5;
    for (const auto& [value, next] : {std::pair(2, 3), {24, 25}, {25, 25}, {99, 2}, {5, 6}})
        EXPECT_EQ(Storm_GameLogic::GetBonusNextMul(value), next) << value;
}

TEST(StormLogic, BallsAreNamedByValueAndKind) {
    const struct {
        int value, kind;
        std::string picture, animation, side, trail;
    } cases[] = {{9, 1, "storm_icon_2_0_1.png", "green_8", "R", "green"},
                 {10, 1, "storm_icon_2_1_1.png", "blue_8", "R", "blue"},
                 {50, 0, "storm_icon_2_2_0.png", "purple_4", "L", "ppurple"},
                 {100, 0, "storm_icon_2_3_0.png", "red_4", "L", "red"},
                 {49, 2, "", "blue_8", "R", "blue"}};
    for (const auto& [value, kind, picture, animation, side, trail] : cases) {
        EXPECT_EQ(Storm_GameLogic::getIconName(2, value, kind), picture);
        const auto look = Storm_GameLogic::getBonusAni(value, kind).value();
        EXPECT_EQ(std::tie(look.animation, look.side), std::tie(animation, side));
        EXPECT_EQ(look.trailPicture, "eff_spine_XK_slot_Riro_trail_" + trail + ".png");
    }
    EXPECT_FALSE(Storm_GameLogic::getBonusAni(-1, 0));
    EXPECT_EQ(Storm_GameLogic::getIconName(12, 0, 0), "storm_icon_12.png");
    EXPECT_EQ(Storm_GameLogic::getIconName(13, 0, 0), "");
}

TEST(StormLogic, ScattersDelayTheLaterReelsAndSpecialSymbolsTheWin) {
    const MultiplierGrid plain = MultiplierGrid::Loss();
    const struct {
        MultiplierGrid grid;
        int storm;
        std::array<int, 6> offsets;
        float wait;
    } cases[] = {{plain.With({0, 1}, 0), 0, {-1, -1, -1, -1, -1, -1}, 0.2f},
                 {plain.With({0, 6, 14}, 0).With({16}, 12), 0, {-1, -1, -1, 1, 2, 3}, 0.5f},
                 {plain.With({0, 6, 25}, 0), 2, {-1, -1, -1, -1, -1, -1}, 0.7f},
                 {plain.With({0, 6, 14}, 0).With({22}, 2), 1, {-999, -999, -999, -999, -999, -999}, 1.33f}};
    for (const auto& [grid, storm, offsets, wait] : cases) {
        Told::s_gameInfo = {.iStormType = storm};
        std::ranges::copy(grid.symbols, Told::s_gameInfo.iIconResult);
        EXPECT_EQ(Storm_GameLogic::StopOffsets(), offsets);
        EXPECT_FLOAT_EQ(Storm_GameLogic::WaitAfterStop(), wait);
    }
}

class StormPlay : public GameTest {
protected:
    Storm_MainUILayer& Screen() { return player.Screen<Storm_MainUILayer>(); }
    CellEffects& Cells() { return static_cast<Storm_EffectMain&>(*Screen().m_pEffectMain.get()).Cells(); }
    Slot_BaseBottomUILayer& Bar() { return *Screen().m_pBottomUILayer.get(); }
    Node& Board() { return *Screen().m_pEffectMain->getParent(); }
    void AwaitText(const std::string& name, const std::string& text) {
        player.Await([&] { return Find(name) && TextOf(name) == text; }, name + " reads " + text);
    }
    void AwaitSeen(const std::string& name) {
        player.Await([&] { return Find(name); }, name + " is seen");
    }
    // Plays the round to its end, with these checks on the way.
    void Watch(const std::string& name, const std::function<void()>& checks) {
        m_round = player.Round(name);
        for (ThemeStep& step : m_round.steps) step.pictures.clear();
        m_round.begin = [&](ThemePlayer&) {
            player.house.TapSpin();
            checks();
        };
        player.Play(m_round);
        m_round.check(player);
    }
    void ExpectBoardAndBarsInPlace() {
        EXPECT_FLOAT_EQ(Board().getScale(), 1);
        EXPECT_LT(Board().getPosition().distance({640, 360}), 0.01f);
        EXPECT_NEAR(Bar().getPositionY(), 56, 0.01f);
    }

    ThemeRound m_round;
    ThemePlayer player{*this, kStormCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(StormPlay, BallsClimbAddUpAndMultiplyAndTheGrandPoolIsEmptied) {
    player.speed = 2;
    player.Enter();
    EXPECT_EQ(TextOf("grand"), "8,000");
    Watch("climbing_ball", [&] {
        player.Await([&] { return player.house.Answered() == 2; }, "the second grid has come");
        player.PlayOn(0.5f);
        EXPECT_EQ(Cells().At(7)->child<Label>("value")->getString(), "5X");
        AwaitText("pMultiple", "10");
        EXPECT_EQ(TextOf("money"), "999,850");
        AwaitText("score", "1,200");
    });
    EXPECT_EQ(TextOf("grand"), "10,000");

    Node* piece = Find("storm_frame_kuang_2");
    piece->setAnchorPoint({0, 1});
    static_cast<Sprite*>(piece)->setFlippedX(true);
    Watch("free_games", [&] {
        player.Await([&] { return Screen().m_pAddFreeGame != nullptr; }, "a spin is added");
        player.Await([&] { return Screen().m_pAddFreeGame == nullptr; }, "its card goes");
        EXPECT_TRUE(Find("multiplier ball")) << "also before it has a number";
        AwaitText("free multiple", "10X");
        AwaitText("pMultiple", "10");
        AwaitText("pMultiple", "13");
        AwaitText("score", "780");
        EXPECT_EQ(TextOf("free multiple"), "13X");
        AwaitText("PopUpAmount", "1,890");
    });
    EXPECT_FALSE(Find("free multiple"));
    EXPECT_TRUE(piece->getAnchorPoint() == Vec2(0, 1) && static_cast<Sprite*>(piece)->isFlippedX());

    player.Play("jackpot");
    EXPECT_EQ(TextOf("grand"), "3,000");
    player.Leave();

    // The next ball brings the free games' multiplier over 50.
    const std::vector<ThemeStep>& steps = player.Round("free_games").steps;
    alignas(8) Storm_BaseInfo back = *ReadRecord<Storm_BaseInfo>(AsBytes(steps[5].comeBack));
    back.iFreeGameMultiple = 48;
    player.house.baseRecord = Greeting(back);
    const size_t asked = player.house.Requests().size();
    player.Open();
    AwaitText("free multiple", "48X");
    AwaitText("score", "60");
    EXPECT_EQ(Bar().GetShowMoney(), 510 + 600 + 60);
    player.Await([&] { return player.house.Requests().size() > asked; }, "the chain goes on");
    player.house.Send(steps[6].messages[0]);
    AwaitText("free multiple", "51X");
    EXPECT_TRUE(Find("new level"));
}

TEST_F(StormPlay, ThreeScattersBringTheBoardCloserAndTheLightMovesOnWithEachGap) {
    player.speed = 2;
    player.Enter();
    Watch("scatter_wish", [&] {
        AwaitSeen("pScatterColor");
        for (const int cell : {11, 13, 27}) EXPECT_EQ(Cells().SymbolAt(cell), 0) << cell;
        player.Await([&] { return player.house.Answered() == 3; }, "the third grid has come");
        AwaitSeen("nearwin");
        std::vector<float> lit;
        player.Await(
            [&] {
                const Node* light = Find("nearwin");
                if (light && (lit.empty() || lit.back() != light->getPositionX()))
                    lit.push_back(light->getPositionX());
                return !light;
            },
            "all gaps are filled");
        EXPECT_EQ(lit, (std::vector<float>{-300, -180, -60, 60, 180}));
    });

    Watch("storm", [&] {
        AwaitSeen("HBYANI");
        player.PlayOn(1.5f);
        EXPECT_FLOAT_EQ(Board().getScale(), 1.2f);
        EXPECT_NEAR(Bar().getPositionY(), -100, 0.01f);
    });
    ExpectBoardAndBarsInPlace();

    player.PlayUpTo(player.Round("free_games"), 1);
    AwaitSeen("NearWinAni");
    player.PlayOn(0.8f);
    EXPECT_EQ(Find("nearwin")->getPositionX(), 60);
    EXPECT_EQ(Screen().m_pRoller[3]->getRollerType(), Slot_BaseRoller::kLanding);
    EXPECT_FLOAT_EQ(Board().getScale(), 1.2f);
    Screen().doFastStop();
    player.PlayOn(0.7f);
    EXPECT_FALSE(Find("nearwin") || Find("NearWinAni"));
    ExpectBoardAndBarsInPlace();
    NeedWholeBoard(player);
}

TEST_F(StormPlay, HasRulePagesAndADevelopersPanel) {
    player.Enter();
    Screen().CallBackOpenRule();
    Tap("storm_rule_left_btn");
    EXPECT_EQ(Find("storm_rule_dian_icon")->getPosition(), Vec2(60, -222));
    Tap("storm_rule_close_btn");
    EXPECT_FALSE(Screen().m_pRuleLayer);

    auto* panel = make<Storm_DebugButton>();
    panel->initInfo(&Screen(), 1, 9, 0);
    Screen().addChild(panel);
    panel->CallBackTestBtnDown();
    Tap("clearAllEffect");
    AwaitText("PopUpAmount", "11,419,000,000");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
