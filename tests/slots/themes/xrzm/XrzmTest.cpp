#include "common/animation/ExSkeletonAnimation.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/themes/OrbRounds.h"
#include "tests/slots/themes/RoundSounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/xrzm/XrzmCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Xrzm, ThemeSuite, testing::Values(&kXrzmCase));

class XrzmPlay : public GameTest {
protected:
    std::string CharacterPlays() {
        const char* clip = Find<ExSkeletonAnimation>("character")->GetRunUpdateName(0);
        return clip ? clip : "";
    }

    ThemePlayer player{*this, kXrzmCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(XrzmPlay, MultipliersAddUpAndTheListHasEachWinAlsoAfterComingBack) {
    player.speed = 2;
    player.Enter();
    ThemeRound round = player.Round("three multipliers");
    for (ThemeStep& step : round.steps) step.pictures.clear();
    round.begin = [&](ThemePlayer&) {
        player.house.TapSpin();
        player.Await([&] { return CharacterPlays() == "base_bonus"; }, "the character greets them");
        AwaitText(player, "amount", "60");
        for (const char* sum : {"2", "12", "15"}) AwaitText(player, "pMultiple", sum);
        EXPECT_EQ(TextOf("score"), "120");
        EXPECT_EQ(WinListOf(player), "8:60 8:60");
        AwaitText(player, "score", "1,800");
    };
    player.Play(round);
    player.Leave();

    player.house.baseRecord = round.steps[1].comeBack;
    player.Open();
    AwaitText(player, "score", "60");
    EXPECT_EQ(WinListOf(player), "8:60");
}

TEST_F(XrzmPlay, CoinsFlyWhenTheirSymbolsLandAndAutomaticSpinsLetTheWinBeRead) {
    constexpr int kFirstCell = 0, kLastCell = MultiplierBoard::kCells - 1;
    player.Enter();
    Slot_BaseGameLogic::m_baseActInfo = {.m_bActCoin = true, .m_iPendingCoin = MultiplierBoard::kCells};
    const SlotCells& coins = Slot_BaseGameLogic::shareGameLogic()->m_iResultFlag;
    const ThemeRound& round = player.Round("no orb");
    player.PlayUpTo(round, 1);
    player.Await([&] { return coins[kFirstCell] == 0 && coins[kLastCell] == 1; },
                 "the first column's coins fly while the last one falls");

    SlotHouse::Local().m_iAutoSpinNum = 1;
    player.house.PlanAnswers({{.messages = round.steps[1].messages}});
    AwaitText(player, "win", "180");
}

TEST_F(XrzmPlay, TheBagsShareIsShownButNotPaidAndTheSumOfFreeGamesRollsAudibly) {
    WriteArt(shipped, "sound music/xrzm_sumroll.mp3 0.2");
    player.speed = 4;
    player.Enter();
    FileUtils::getInstance()->addSearchPath("music");
    Slot_BaseSound::SetOpen(true, true);
    Speaker speaker;
    player.Play("free games without scatters");
    EXPECT_GE(speaker.Heard().size(), 5u);
    PlayWithBag(player, player.Round("no orb"));
}

TEST_F(XrzmPlay, APropOfALostFreeSpinIsShownWithTheNextOrbs) {
    using namespace OrbGrids;
    player.speed = 4;
    player.Enter();
    OpenBagOfProps();
    const Grid loss = Grid::Loss();
    ThemeRound round =
        OrbDealer<>()
            .Spin({.chain = {loss.With({2, 8, 17, 27}, kScatter)}, .freeSpins = 3, .scatterWin = 450})
            .Spin({{loss}})
            .Spin({OneWin(loss.With({13}, kMultiplier, 5)), 5})
            .Spin({{loss}})
            .Round("a prop in a lost free spin", 300 + 50);
    round.steps[1] = round.steps[1].After(PropsFallen(1));
    player.Play(round);
    round.check(player);
}

TEST_F(XrzmPlay, ThePayTableIsForTheBetAndTheCharacterVariesItsRest) {
    OrbBaseInfo base = OrbDealer<>::Base();
    base.stBase.iBetNum = 10;
    for (int bet = 0; bet <= base.stBase.iMaxBetIndex; ++bet) base.stBase.iBetNums[bet] = 10;
    player.house.baseRecord = Greeting(base);
    player.speed = 4;
    player.Enter();
    player.Screen().m_pBottomUILayer->setBetIndex(0);
    player.Screen().CallBackOpenRule();
    EXPECT_EQ(TextOf("betlabel_0"), "6x 5K\n5x 250\n4x 150");
    EXPECT_EQ(TextOf("betlabel_5"), "12-30x 290\n10-11x 110\n8-9x 70");
    Tap("backbtn");

    player.Await([&] { return CharacterPlays() == "base_idle2"; }, "the character stretches");
    player.PlayOn(2.5f + 11.5f);
    EXPECT_EQ(CharacterPlays(), "base_idle");
    player.PlayOn(1);
    EXPECT_EQ(CharacterPlays(), "base_idle2");
}

TEST_F(XrzmPlay, AChainWithMultipliersHasItsSounds) {
    player.speed = 3;
    player.Enter();
    RoundSounds sounds(player, "xrzm_",
                       "bonus_appear main_win symbol_remove_0 symbol_remove_1 rewards_merge bigwin");
    EXPECT_EQ(sounds.Of("three multipliers"),
              "bonus_appear main_win symbol_remove_0 main_win symbol_remove_1 rewards_merge bigwin");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
