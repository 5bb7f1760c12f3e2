#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/tgrc/Tgrc_GameLogic.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/tgrc/TgrcCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Tgrc, ThemeSuite, testing::Values(&kTgrcCase));

TEST(TgrcLogic, BonusCandiesHaveThreeTiers) {
    const struct {
        int value, tier;
        std::string landing, pay;
    } cases[] = {{12, 2, "3_smart", "3_pay"},
                 {15, 1, "2_smart", "2_pay"},
                 {500, 0, "1_smart", "1_pay"},
                 {13, -1, "", ""}};
    for (const auto& [value, tier, landing, pay] : cases) {
        const Tgrc_GameLogic::BonusLook look = Tgrc_GameLogic::GetBonusSprIdByPosItem(value);
        EXPECT_EQ(std::tie(look.tier, look.landing, look.pay), std::tie(tier, landing, pay)) << value;
    }
}

class TgrcPlay : public GameTest {
protected:
    Slot_BaseBottomUILayer& Bar() { return *player.Screen().m_pBottomUILayer.get(); }
    void AwaitText(const std::string& name, const std::string& text) {
        player.Await([&] { return Find(name) && TextOf(name) == text; }, name + " reads " + text);
    }

    ThemePlayer player{*this, kTgrcCase.Make(), [](const std::string&, const std::string&) {}};
};

TEST_F(TgrcPlay, ScattersAreAnnouncedAndBonusCandiesAddUpAndMultiplyTheWin) {
    player.Enter();
    player.Screen().CallBackOpenRule();
    Tap("Button_2");
    EXPECT_TRUE(Find("rule_node_3") && !Find("rule_node_1"));
    EXPECT_EQ(Find("dian_sp")->getPosition(), Vec2(100, -217));
    Tap("BtnBack");

    ThemeRound round = player.Round("candies");
    round.steps[3].pictures.clear();
    round.begin = [&](ThemePlayer&) {
        player.house.TapSpin();
        player.Await([&] { return Find("teaser"); }, "the scatters are announced");
        player.PlayOn(3.2f);
        EXPECT_EQ(Bar().getBtnStatus(), Slot_BaseBottomUILayer::kLocked);
        player.PlayOn(0.3f);
        EXPECT_EQ(Bar().getBtnStatus(), Slot_BaseBottomUILayer::kCanStop);

        AwaitText("pMultiple", "5");
        EXPECT_EQ(TextOf("score"), "120");
        AwaitText("pMultiple", "20");
        EXPECT_EQ(Bar().GetShowMoney(), 120);
        AwaitText("score", "2,400");
        player.Await([&] { return player.Screen().m_pBigWin != nullptr; }, "the multiplied win is a big one");
        EXPECT_EQ(Bar().GetShowMoney(), 3000);  // with those of the scatters
        EXPECT_EQ(TextOf("money"), "999,850");
        EXPECT_FALSE(Find("pMultiple") || Find("pXLabel"));
        NeedWholeBoard(player);
    };
    player.speed = 2;
    player.Play(round);
    player.Play("loss");
    ASSERT_TRUE(Find("pictures") && !Find("score"));
    EXPECT_EQ(Find("pictures")->convertToWorldSpace({}),
              player.Screen().find("winmoney_node")->convertToWorldSpace({}));
    player.Leave();

    // The first grid has won 60; the second one is still to be shown.
    player.house.baseRecord = player.Round("cascade").steps[1].comeBack;
    player.Open();
    ASSERT_TRUE(RunUntil([&] { return Find("MsgBoxPanel"); }));
    EXPECT_EQ(TextOf("MsgBoxPanel"), "Your last spin goes on.");
    AwaitText("score", "60");
    AwaitText("score", "120");
    EXPECT_EQ(Bar().GetShowMoney(), 120);
}

TEST_F(TgrcPlay, TheSoundsOfScattersRiseAnewInEachSpin) {
    WriteArt(shipped, "sound music/tgrc_scatter_smart_%d.mp3 1..4 0.2");
    player.speed = 4;
    player.Enter();
    FileUtils::getInstance()->addSearchPath("music");
    Slot_BaseSound::SetOpen(true, true);
    Speaker speaker;
    ThemeRound round = player.Round("free_games");
    round.begin = [&](ThemePlayer&) {
        // In the third spin he stops the second column when its scatter has landed, and a candy still falls.
        constexpr int kTopCell = MultiplierBoard::kRows, kScatterCell = kTopCell + 3;
        const auto& effects = static_cast<Slot_BaseEffectMain&>(*player.Screen().m_pEffectMain.get());
        player.house.TapSpin();
        player.Await([&] { return player.house.Answered() == 6; }, "the third spin has begun");
        player.speed = 1;
        player.Await([&] { return effects.Cells().At(kScatterCell); }, "the scatter lands");
        ASSERT_FALSE(effects.Cells().At(kTopCell));
        player.house.TapSpin();
        player.PlayOn(0.1f);
        NeedWholeBoard(player);
        player.speed = 4;
    };
    player.Play(round);
    std::string heard;
    for (const std::string& file : speaker.Heard())
        if (file.find("scatter_smart") != std::string::npos) heard += file[file.rfind('_') + 1];
    EXPECT_EQ(heard, "1234123");
}

TEST_F(TgrcPlay, ARecordingOfFreeGamesBeginsAgainWithItsCharacter) {
    player.speed = 4;
    std::string records;
    for (const ThemeStep& step : player.Round("free_games").steps) records += step.messages.front().bytes;
    player.OpenReplay(records);
    player.Await([&] { return Find("ReplayAgain"); }, "the recording is over");
    EXPECT_FALSE(Find("character"));
    Tap("ReplayAgain");
    EXPECT_TRUE(Find("character"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
