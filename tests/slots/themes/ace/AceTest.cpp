#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/ace/Ace_EffectMain.h"
#include "slots/themes/ace/Ace_FrameUILayer.h"
#include "slots/themes/ace/Ace_GameLogic.h"
#include "slots/themes/ace/Ace_MainUILayer.h"
#include "tests/kit/Art.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/ace/AceCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Ace, ThemeSuite, testing::Values(&kAceCase));

class AcePlay : public GameTest {
protected:
    Ace_MainUILayer& Screen() { return player.Screen<Ace_MainUILayer>(); }
    Slot_BaseBottomUILayer& Bar() { return *Screen().m_pBottomUILayer.get(); }
    Slot_BaseIcon& Card(int cell) {
        return *Screen().m_pRoller[cell / Ace::kRows]->RowIcon(cell % Ace::kRows);
    }
    std::string Multiples() {
        std::string labels;
        for (int index = 0; index < 4; ++index) labels += TextOf(FormatText("multiple%d", index)) + " ";
        return labels;
    }

    ThemePlayer player{*this, kAceCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(AcePlay, NewCardsDropPastThoseThatStayAndEachWinIsMultiplied) {
    constexpr int kStays = 0, kGoes = 1, kGolden = 6;
    player.Enter();
    EXPECT_TRUE(Find("tip1") && !Find("step win"));
    const float home = Card(kStays).getPositionY();
    player.PlayUpTo(player.Round("two wins"), 2);
    EXPECT_GT(std::stoi(TextOf("win")), 10) << "the first win is counted on, not anew";
    player.Await([&] { return Card(kGoes).getPositionY() > home; }, "a new card drops");
    EXPECT_EQ(Card(kStays).getPositionY(), home);
    EXPECT_EQ(Screen().Effects().Cells().SymbolAt(kGolden), Ace_EffectMain::kCardBack);
    EXPECT_FALSE(Card(kGolden).isVisible());
    EXPECT_EQ(TextOf("step win"), "60");
    player.Await([&] { return Screen().Effects().Cells().SymbolAt(kGolden) == Ace::kSmallJoker; },
                 "it turns");
    player.BeCutOff();

    // The first win is on the bar; the second one is shown again, and doubled.
    ThemeRound rest{"the rest", {player.Round("two wins").steps[2]}};
    rest.begin = [](ThemePlayer& player) { player.Open(); };
    player.house.baseRecord = player.Round("two wins").steps[1].comeBack;
    player.PlayUpTo(rest, 1);
    EXPECT_EQ(Bar().GetShowMoney(), 120);
    EXPECT_EQ(TextOf("flying multiple"), "x2");
    player.Await([&] { return TextOf("step win") == "120"; }, "the multiplier reaches the strip");
    EXPECT_EQ(Bar().GetShowMoney(), 180);
}

TEST_F(AcePlay, FreeGamesHaveTheirOwnMultipliersAndTheStripGrowsWithAWin) {
    player.speed = 4;
    player.Enter();
    EXPECT_EQ(Multiples(), "x1 x2 x3 x5 ");
    player.PlayUpTo(player.Round("free games"), 5);
    EXPECT_EQ(Multiples(), "x2 x4 x6 x10 ");
    EXPECT_EQ(Screen().Strip().FrameLevel(), 0);
    player.Await([&] { return TextOf("step win") == "240"; }, "the x4 reaches the strip");
    EXPECT_EQ(Screen().Strip().FrameLevel(), 1);
    player.Await([&] { return !Find("step win"); }, "the next spin begins");
    EXPECT_EQ(Screen().Strip().FrameLevel(), 0);
}

TEST_F(AcePlay, ANearWinDealsCardByCardUntilAFastStopAndAPrizeWarningLocksThatButton) {
    player.Enter();
    Slot_BaseGameLogic::m_baseActInfo.m_bActCoin = true;
    Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin = Ace::kCells;
    player.PlayUpTo(player.Round("near win"), 1);
    player.Await([&] { return Find("NearWin"); }, "the second scatter lands");
    EXPECT_EQ(Find("NearWin")->getPositionX(), -142);
    player.PlayOn(3);
    EXPECT_EQ(Find("NearWin")->getPositionX(), 0);
    EXPECT_TRUE(Find("dark column 1") && !Find("dark column 2"));
    EXPECT_EQ(Card(11).getPositionY(), 90);
    EXPECT_GT(Card(8).getPositionY(), 720);
    const SlotCells& coins =
        Ace_GameLogic::shareGameLogic()->m_iResultFlag;  // each flies when its card lands
    EXPECT_TRUE(coins[11] == 0 && Card(11).getFlag() == 0 && coins[8] == 1 && Card(8).getFlag() == 1);
    player.house.TapSpin();
    player.PlayOn(1);
    EXPECT_TRUE(SlotHouse::IsIdle());
    EXPECT_FALSE(Find("NearWin") || Find("dark column 0"));
    EXPECT_EQ(Screen().Effects().Cells().SymbolAt(0), Ace::kScatter);

    player.PlayUpTo(player.Round("prize warning"), 1);
    player.PlayOn(2);
    Screenshot("ace_prize_warning.png");
    EXPECT_GT(Card(3).getPositionY(), 720);
    player.PlayOn(0.8f);
    EXPECT_EQ(Bar().getBtnStatus(), Slot_BaseBottomUILayer::kLocked);
    player.PlayOn(0.4f);
    EXPECT_EQ(Bar().getBtnStatus(), Slot_BaseBottomUILayer::kCanStop);
    player.PlayOn(3);

    Screen().CallBackOpenRule();
    Tap("BtnPrevious");
    EXPECT_TRUE(Find("Panel_4") && !Find("Panel_1"));
    Screenshot("ace_rules.png");
}

TEST_F(AcePlay, CallsOutTheCardThatWinsAndItsMultiplier) {
    for (const char* sound : {"win_ace", "win_King", "win_double", "turn_wild", "multiply", "scatter_hit"})
        WriteArt(shipped, FormatText("sound music/ace_%s.mp3 0.2", sound));
    player.Enter();
    FileUtils::getInstance()->addSearchPath("music");
    Slot_BaseSound::SetOpen(true, true);
    Speaker speaker;
    player.Play("two wins");
    std::string heard;
    for (const std::string& file : speaker.Heard()) heard += file.substr(file.rfind('/') + 1) + " ";
    EXPECT_EQ(heard,
              "ace_win_ace.mp3 ace_turn_wild.mp3 ace_win_King.mp3 ace_win_double.mp3 ace_multiply.mp3 ");

    player.PlayUpTo(player.Round("near win"), 1);
    player.Await([&] { return Find("NearWin"); }, "the second scatter lands");
    EXPECT_THAT(speaker.Now(), testing::Contains(testing::HasSubstr("ace_scatter_hit")));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
