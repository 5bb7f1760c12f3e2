#include "slots/effects/FeaturePopUps.h"
#include "slots/effects/Slot_BaseAniMaxWin.h"
#include "slots/effects/Slot_BaseEffectBigWin.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/effects/EffectsTest.h"

namespace SLOTCOMMON_NS {
namespace {

using PopUps = EffectsTest;

class Card : public Slot_BaseEffectFreeGameWin {
public:
    using Slot_BaseEffectFreeGameWin::Slot_BaseEffectFreeGameWin;
    Slot_PopUpStyle Style() const override {
        return {.sheets = {"words.plist"},
                .dimmer = {.fadeIn = 0.2f, .inEvent = "in", .fadeOut = 0.5f, .outEvent = "out"},
                .layers = {{"glow", "down"}, {"card", "appear", "loop", "leave", true}},
                .pictures = {{"title.png", "title"}},
                .spins = {.font = "digits.fnt", .slot = "num", .format = "+%s"},
                .amount = {.font = "digits.fnt", .slot = "sum", .maxWidth = 200},
                .button = {.picture = "button.png",
                           .slot = "btn",
                           .whileCounting = Slot_PopUpStyle::Button::kSkips},
                .counting = {.tick = "tick.wav", .touchAfter = 1.5f, .touchCollects = true},
                .stay = 2,
                .leaving = {.seconds = 3,
                            .transition = {.skeleton = "curtain", .appear = "cross", .isMain = true},
                            .changeEvent = "change"}};
    }
    using Slot_BaseEffectFreeGameWin::m_pBgLayer;

protected:
    SkeletonStages AppearStages() override {
        return {{"increase", [this] { Screen<NotingScreen>()->heard += "increase "; }}};
    }
    void OnChange() override { Screen<NotingScreen>()->heard += "change "; }
};

TEST_F(PopUps, ACardIsSkippedAndCollectedOnceHoweverItIsTapped) {
    Ship("sheet words.plist\n  title.png 300x50 \"YOU WON\"\n  button.png 200x60 \"COLLECT\"");
    Ship("sound tick.wav 3");
    WritePopUpArt(shipped, {make<Card>(nullptr, 0, 0, 0)->Style()});
    ASSERT_TRUE(Enter());
    Slot_BaseSound::SetOpen(false, true);
    Speaker speaker;
    Card* card = Show<Card>(8, int64_t{9'000'000'000'000'001}, 6.0f);
    StepSeconds(0.3f);
    EXPECT_FALSE(speaker.Now().empty());
    EXPECT_EQ(card->m_pBgLayer->getOpacity(), 0);
    Tap("PopUpButton");
    Touch();
    StepSeconds(1.2f);
    EXPECT_EQ(card->m_pBgLayer->getOpacity(), 200);
    EXPECT_NE(TextOf("PopUpAmount"), "9,000,000,000,000,001");
    EXPECT_EQ(TextOf("PopUpSpins"), "+8");

    Tap("PopUpButton");
    Step(2);
    EXPECT_EQ(TextOf("PopUpAmount"), "9,000,000,000,000,001");
    EXPECT_TRUE(speaker.Now().empty()) << "the last tick is longer than the count";
    EXPECT_NEAR(Find("PopUpAmount")->getBoundingBox().size.width, 200, 1);
    EXPECT_FALSE(card->IsClosing());
    Screenshot("slot_pop_up.png");

    Tap("PopUpButton");
    Touch();
    Tap("PopUpButton");
    EXPECT_EQ(Heard(), "increase ");
    StepSeconds(1.5f);
    EXPECT_EQ(Heard(), "change ");
    EXPECT_EQ(card->m_pBgLayer->getOpacity(), 0);
    StepSeconds(10);
    EXPECT_EQ(Heard(), "collect ");
    EXPECT_EQ(Asked(), "");
}

TEST_F(PopUps, WithoutArtOrPlayerEachEndsInItsTime) {
    ASSERT_TRUE(Enter());
    const auto bigWin = [&](int level, int64_t win) {
        Noting().isDeaf = true;
        Node* popUp = make<Slot_BaseEffectBigWin>(Screen(), level, win)->AsUsual();
        Noting().AddInMiddle(popUp);
        return popUp;
    };
    const struct {
        std::function<Node*()> show;
        float seconds;
        const char* report;
    } cases[] = {
        {[&] { return Show<Slot_BaseEffectFreeGameEnter>(); }, 4, "enter "},
        {[&] { return Show<Slot_BaseEffectAddFreeGame>(3); }, 4, "enter "},
        {[&] { return Show<Slot_PlainFreeGameWin>(5, 700, 8.0f); }, 12, "collect "},
        {[&] { return Show<Slot_PlainFreeGameWin>(5, 0, 8.0f); }, 4, "collect "},
        {[&] { return Show<Slot_BaseEffectBonusWin>(1, 700, 8.0f); }, 10.5f, "bonus "},
        {[&] { return Show<Card>(5, 700, 4.5f); }, 9.5f, "collect "},
        {[&] { return bigWin(1, 700); }, 12.5f, "share 700/1 "},
        {[&] { return bigWin(3, 700); }, 15.5f, "share 700/3 "},
        {[&] { return bigWin(2, 0); }, 2.5f, "share 0/2 "},
        {[&] { return Show<Slot_BaseAniMaxWin>(0, 700, 50, "sound"); }, 15.5f, "share 700/99 "},
        {[&] { return Show<Slot_BaseAniMaxWin>(0, 0, 50, "sound"); }, 2.5f, "share 0/99 "},
    };
    for (const auto& [show, seconds, report] : cases) {
        Node* popUp = show();
        StepSeconds(seconds - 0.1f);
        EXPECT_EQ(Heard().find(report), std::string::npos) << report << seconds;
        StepSeconds(0.25f);
        EXPECT_EQ(Heard(), report) << seconds;
        popUp->removeFromParent();
    }
}

TEST_F(PopUps, TheFirstTouchAfterACountEndsABigWin) {
    WriteEffectArt(shipped);
    Plan({TestResult({5, 5, 5, 5, 5}, 3000)});
    ASSERT_TRUE(Enter());
    TapSpin();
    ASSERT_TRUE(Await("PopUpAmount"));
    StepSeconds(5.5f);
    EXPECT_NEAR(std::stoi(TextOf("PopUpAmount").erase(1, 1)), 1500, 10);
    Screenshot("slot_big_win.png");
    StepSeconds(5.6f);
    EXPECT_EQ(Heard(), "");
    Touch();
    EXPECT_EQ(Heard(), "share 3000/2 ");
    ASSERT_TRUE(Settle(30));
    EXPECT_EQ(Heard(), "");
    EXPECT_EQ(TextOf("money"), Balance());
}

TEST_F(PopUps, TheBagsShareIsCountedAndThenTakenOffAgain) {
    WriteEffectArt(shipped);
    Plan({TestResult({5, 5, 5, 5, 5}, 1500)});
    ASSERT_TRUE(Enter());
    Slot_BaseGameLogic::shareGameLogic()->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llNum = 3, .llValue = 500}};
    TapSpin();
    Screen()->m_iFastAutoTips = 1;
    ASSERT_TRUE(Await("PopUpAmount"));
    JbdjModel::getInstance()->GetMoney(1);  // as the history does
    StepSeconds(2.6f);
    ASSERT_TRUE(RunUntil([&] { return Find("BagAmount") && !TextOf("BagAmount").empty(); }, 0.5f));
    EXPECT_GT(TextOf("BagAmount"), "2,900");
    Touch();
    StepSeconds(1.1f);
    EXPECT_EQ(TextOf("BagAmount"), "1,500");
    Screenshot("slot_prop_bag.png");
    ASSERT_TRUE(Settle(4));
    EXPECT_EQ(Heard(), "");
    EXPECT_FALSE(Find("BagAmount"));
    EXPECT_EQ(TextOf("money"), "11,350");
}

TEST_F(PopUps, ATouchOnlyShortensTheHighestWin) {
    WriteEffectArt(shipped);
    ASSERT_TRUE(Enter());
    Noting().isDeaf = true;
    Noting().ShowMaxWin(1'000'000, 5000);
    StepSeconds(2.6f);
    EXPECT_TRUE(Find("5000X"));
    Touch();
    EXPECT_EQ(TextOf("PopUpAmount"), "1,000,000");
    Screenshot("slot_max_win.png");
    Touch();
    StepSeconds(2);
    EXPECT_EQ(Heard(), "");
    StepSeconds(5);
    EXPECT_EQ(Heard(), "share 1000000/99 ");
}

TEST_F(PopUps, FreeGamesEndWithThePlainPanelAndCoinsThatFlyWithoutArt) {
    Plan({Awarding(kLoss, 1, 1), FreeSpin(kWin, 0, 1, 300)});
    ASSERT_TRUE(Enter());
    TapSpin();
    ASSERT_TRUE(RunUntil([&] { return Find("In 1 free games"); }, 20));
    Tap("PopUpButton");
    StepSeconds(8.1f);
    EXPECT_EQ(Heard(), "enter ");
    EXPECT_EQ(TextOf("PopUpAmount"), "300");
    Tap("PopUpButton");
    ASSERT_TRUE(Settle(2));
    EXPECT_EQ(Heard(), "collect first all ");
    EXPECT_EQ(TextOf("money"), "10,150");
}

TEST_F(PopUps, ACurtainWithoutEventsChangesTheLooksAtItsTime) {
    struct Curtain : Slot_BaseEffectFreeGameEnter {
        using Slot_BaseEffectFreeGameEnter::Slot_BaseEffectFreeGameEnter;
        Slot_PopUpStyle Style() const override { return {.leaving = {.seconds = 1, .changeAt = 0.4f}}; }
    };
    ASSERT_TRUE(Enter());
    Local().m_baseInfo.iFreeLeft = Local().m_baseInfo.iFreeTotal = 7;
    Show<Curtain>(7)->Close();
    StepSeconds(0.3f);
    EXPECT_FALSE(Find("7/7"));
    StepSeconds(0.2f);
    EXPECT_TRUE(Find("7/7"));
    EXPECT_EQ(Heard(), "");
    StepSeconds(0.6f);
    EXPECT_EQ(Heard(), "enter ");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
