#include "framework/FormatText.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/thor/Thor_GameLogic.h"
#include "slots/themes/thor/Thor_Icon.h"
#include "slots/themes/thor/Thor_MainUILayer.h"
#include "tests/slots/themes/RoundSounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/thor/ThorCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Thor, ThemeSuite, testing::Values(&kThorCase));

// Columns of three 5s, but for those that are wild.
struct Told {
    Told(std::array<int, 4> top, std::vector<int> wildColumns = {}) {
        std::ranges::copy(top, codes.begin() + 1);
        for (const int column : wildColumns) std::fill_n(codes.begin() + 7 * (column + 1), 3, kWildSymbol);
    }
    std::vector<int> lengths = std::vector<int>(7, 3), codes = std::vector<int>(49, 5);
};

TEST(ThorBoard, TheTopReelMergesItsHammerWhichStrikesTwoWildColumns) {
    const struct {
        Told told;
        const char* symbols;  // each with the cell in which it begins
        int hammer, struck;
    } cases[] = {{{{12, 12, 5, 7}, {1, 2}}, "12@0 5@2 7@3 ", 1, 1},
                 {{{12, 12, 5, 7}, {2, 3}}, "12@0 5@2 7@3 ", 1, 0},
                 {{{3, 12, 12, 7}, {2, 3}}, "3@0 12@1 7@3 ", 2, 2},
                 {{{3, 12, 12, 7}, {2}}, "3@0 12@1 7@3 ", 2, 0},
                 {{{3, 4, 12, 12}, {3, 4}}, "3@0 4@1 12@2 ", 3, 3},
                 {{{12, 3, 4, 5}, {0, 1}}, "12@-1 3@1 4@2 5@3 ", 0, 0},
                 {{{12, 3, 12, 12}}, "12@-1 3@1 12@2 ", 3, 0},
                 {{{3, 4, 5, 12}, {4, 5}}, "3@0 4@1 5@2 12@3 ", 0, 0}};
    for (const auto& [told, symbols, hammer, struck] : cases) {
        const auto board = Thor::ReadBoard(told.lengths, told.codes);
        std::string top;
        for (const TallSymbol& symbol : board->TopReel())
            top += FormatText("%d@%d ", symbol.code, symbol.foot);
        EXPECT_EQ(top, symbols);
        EXPECT_EQ(Thor::HammerColumn(told.codes, 4), hammer) << symbols;
        EXPECT_EQ(Thor::StruckColumn(told.lengths, told.codes), struck) << symbols;
    }
}

TEST(ThorBoard, ColumnsHaveTwoToSevenSymbolsThatShareTheirHeight) {
    const struct {
        int length;
        bool inResult, inGreeting;
    } lengths[] = {{-1, false, false}, {0, false, true}, {1, false, false},
                   {2, true, true},    {7, true, true},  {8, false, false}};
    for (const auto& [length, inResult, inGreeting] : lengths) {
        Told told({2, 3, 4, 5});
        told.lengths[6] = length;
        EXPECT_EQ(Thor::ReadBoard(told.lengths, told.codes).has_value(), inResult) << length;
        EXPECT_EQ(Thor::ReadBoard(told.lengths, told.codes, true).has_value(), inGreeting) << length;
    }
    const Told told({2, 3, 4, 5}, {1});
    const std::vector<int> cells = Thor::ReadBoard(told.lengths, told.codes)->Codes();
    EXPECT_EQ(std::vector(cells.begin() + 7, cells.begin() + 18),
              std::vector({-1, 2, 1, 1, 1, -1, -1, -1, -1, 3, 5}));

    EXPECT_EQ(Thor::CellPlace(0, 1, 7), Vec2(-370, 149));
    EXPECT_EQ(Thor::CellPlace(0, 7, 7), Vec2(-370, -211));
    EXPECT_EQ(Thor::CellPlace(5, 2, 2), Vec2(375, -136));
    EXPECT_EQ(Thor::CellPlace(1, 0, 5), Vec2(-224, 260));
}

class ThorPlay : public GameTest {
protected:
    Thor_MainUILayer& Screen() { return player.Screen<Thor_MainUILayer>(); }
    Thor_Icon& Icon(int reel, int place) {
        return static_cast<Thor_Icon&>(*Screen().m_pRoller[reel]->ResultIcon(place));
    }
    bool IsSectorAtTheTopMarked() {
        const Node* wheel = Find("wheel");
        const int sector = (9 - static_cast<int>(std::lround(wheel->getRotation() / 40)) % 9) % 9;
        return wheel->getChildren()[1 + sector]->getChildren()[0]->isVisible();
    }

    ThemePlayer player{*this, kThorCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(ThorPlay, AColumnIsWildOnlyOnceItIsStruckAndShowsWhatHasSurvivedUntilThen) {
    player.Enter();
    player.PlayUpTo(player.Round("hammer after a fall"), 2);
    EXPECT_EQ(TextOf("ways"), "8820");
    player.Await([&] { return Icon(0, 0).getIconId() == Thor::kHammer; }, "the hammer moves to the left");
    player.PlayOn(1.5f);
    EXPECT_EQ(Icon(3, 0).ScatterLetter(), 0);
    EXPECT_EQ(Icon(3, 1).getIconId(), 8);
    EXPECT_GT(Icon(3, 2).getIconId(), kWildSymbol);
    player.PlayOn(1.8f);
    for (const int reel : {2, 3}) EXPECT_EQ(Icon(reel, 0).getIconId(), kWildSymbol);
    player.BeCutOff();

    player.Enter();
    player.PlayUpTo(player.Round("seven scatters"), 2);
    player.Await([&] { return Screen().m_pAddFreeGame.get(); }, "a spin is added");
    EXPECT_EQ(Icon(0, 3).ScatterLetter(), 2);
    player.BeCutOff();

    player.Enter();
    Screen().CallBackOpenRule();
    EXPECT_EQ(TextOf("label_2"), "6-750\n5-300\n4-150\n3-60\n2-30");
    EXPECT_EQ(TextOf("label_3"), "6-480\n5-240\n4-120\n3-60");
    Screenshot("thor_rules.png");
}

TEST_F(ThorPlay, ALateStopDoesNotKeepTheLastColumnRolling) {
    const auto stateOf = [&](int reel) { return Screen().m_pRoller[reel]->getRollerType(); };
    player.Enter();
    player.PlayUpTo(player.Round("loss"), 1);
    player.Await([&] { return stateOf(5) == Slot_BaseRoller::kPlacing; },
                 "the fifth column takes its result");
    ASSERT_EQ(stateOf(6), Slot_BaseRoller::kRolling);
    player.house.TapSpin();
    player.PlayOn(0.4f);
    EXPECT_NE(stateOf(6), Slot_BaseRoller::kRolling);
}

TEST_F(ThorPlay, TheWheelStopsOnASectorOfTheRoomsKindAndRequestsTellTurnsFromCollecting) {
    player.speed = 3;
    player.Enter();
    for (const char* name : {"turn lost", "turn collected"}) {
        ThemeRound round = player.Round(name);
        for (ThemeStep& step : round.steps) step.pictures.clear();
        round.begin = [&](ThemePlayer&) {
            player.house.TapSpin();
            player.Await([&] { return Find("outcome"); }, "the wheel stops");
            EXPECT_EQ(TextOf("outcome"), round.name == "turn lost" ? "LOST" : "WON");
            EXPECT_EQ(IsSectorAtTheTopMarked(), round.name != "turn lost");
        };
        player.Play(round);
    }
    std::string steps;
    for (const std::string& request : player.house.room.Messages(kSlotStartReq)) {
        ASSERT_EQ(request.size(), 32u);
        steps += FormatText("%d ", *ReadRecord<int32_t>(AsBytes(request).subspan(28)));
    }
    EXPECT_EQ(steps, "0 1 0 0 1 100 0 0 0 0 ");
}

TEST_F(ThorPlay, OnlyTheFlashThatAnnouncesTheWheelKeepsTapsAway) {
    player.Enter();
    player.PlayUpTo(player.Round("turn lost"), 1);
    ASSERT_TRUE(RunUntil([&] { return Find("BtnTurn"); }));
    const auto hasTurned = [&] {
        Tap("BtnTurn");
        return RunUntil([&] { return player.house.Requests().size() > 1; }, 0.5f);
    };
    EXPECT_FALSE(hasTurned());
    StepSeconds(2);
    EXPECT_TRUE(hasTurned());

    player.house.Send(player.Round("turn collected").steps[3].messages[0]);
    ASSERT_TRUE(RunUntil([&] { return Screen().m_pFreeGameEnter != nullptr; }));
    Tap("PopUpButton");
    EXPECT_TRUE(RunUntil([&] { return !Screen().m_pFreeGameEnter; }, 1));
}

TEST_F(ThorPlay, ActivityCoinsFlyFromAllReelsAndTheTurntableSurvivesOddAnswers) {
    player.speed = 3;
    player.Enter();
    Slot_BaseGameLogic::m_baseActInfo.m_bActCoin = true;
    Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin = 100;
    player.Play("loss");
    EXPECT_EQ(Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin, 72);  // 25 in columns, 3 beside the hammer
    EXPECT_EQ(std::ranges::count(Thor_GameLogic::shareGameLogic()->m_iResultFlag, 1), 0);
    for (int reel = 0; reel < Thor::kReels; ++reel) EXPECT_EQ(Icon(reel, 1).getFlag(), 0) << reel;
    Slot_BaseGameLogic::m_baseActInfo = {};

    // He collects, and the room says that he has lost.
    ThemeRound round = player.Round("turn lost");
    round.steps.front().taps = {"BtnCollect"};
    player.Play(round);

    round.steps.back().messages.front().bytes = RoomMessage(kSlotGameInfo, Packed(int32_t{0}));
    player.PlayUpTo(round, 2);
    player.PlayOn(1);
    Tap("Slot_v_RD_top_btn_more.png");
    EXPECT_TRUE(Find("Slot_v_RD_top_btn_quit.png"));
}

TEST_F(ThorPlay, TheTurntableAndItsFreeGamesHaveTheirSounds) {
    player.speed = 3;
    player.Enter();
    RoundSounds sounds(
        player, "thor_",
        "free_trigger gamble_trans gamble_wheel gamble_win hammer_show symbol_purple symbol_blue "
        "symbol_clear free_multiple");
    EXPECT_EQ(sounds.Of("turn collected"),
              "hammer_show symbol_blue symbol_clear free_trigger gamble_trans gamble_wheel gamble_win "
              "gamble_trans hammer_show symbol_purple symbol_blue symbol_clear free_multiple symbol_blue "
              "symbol_clear free_multiple gamble_trans");
}

TEST_F(ThorPlay, AResumedGridIsThereWithoutLanding) {
    WriteArt(shipped, "sound music/thor_reel_down.mp3 0.1\nsound music/thor_hammer_show.mp3 0.1");
    player.house.baseRecord = player.Round("cascade").steps[0].comeBack;
    player.Open();
    FileUtils::getInstance()->addSearchPath("music");
    Slot_BaseSound::SetOpen(true, true);
    Speaker speaker;
    player.Await([&] { return player.Press("BtnConfirm"); }, "he is asked to go on");
    player.Await([&] { return Screen().m_iMainUiType == Thor_MainUILayer::kSpinStopped; }, "he goes on");
    EXPECT_EQ(speaker.Heard(), std::vector<std::string>());
}

}  // namespace
}  // namespace SLOTCOMMON_NS
