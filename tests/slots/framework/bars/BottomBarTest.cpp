#include "framework/ConfigStore.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "tests/kit/DialogArt.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/ScreenColor.h"
#include "tests/kit/SlotArt.h"
#include "tests/slots/TestTheme.h"

namespace SLOTCOMMON_NS {
namespace {

// It only notes what the bar asks for. It isn't on stage.
class BarScreen : public Slot_BaseMainUILayer {
public:
    void doStartGame(int unitBet, int betNum) override {
        ++spins;
        unit = unitBet;
    }
    void doFastStop() override { ++stops; }
    void CallBackLevelNotEnough(const std::string& text) override { refusal = text; }
    void CallBackOpenBetUnLockTips() override { ++offers; }
    bool IsBuyFreeSpinTcShow() override { return isAsking; }
    bool isAsking = false;
    int spins = 0, unit = 0, stops = 0, offers = 0;
    std::string refusal;
};

template <class Bar>
class BottomBar : public GameTest {
protected:
    static constexpr bool kUpright = std::is_same_v<Bar, Slot_BaseVerticalBottomUILayer>;

    BottomBar() {
        WriteSlotArt(shipped);
        WriteDialogArt(shipped);
        ShipTestRules(shipped);
        std::string texts;
        for (int line = 1; line <= 57; ++line) {
            texts += line == 11   ? "level %d"
                     : line == 55 ? "line %d wins %s"
                                  : "text " + std::to_string(line);
            texts += "\n";
        }
        shipped.Write("texts.txt", texts);
        Slot_BaseText::g_szSlotText.Load(shipped.Path() + "texts.txt");
        logic = make<Test_GameLogic>();
        logic->SetBaseInfoBase(TestBaseInfo().stBase);
        logic->m_baseLogicInfo.m_lMoney = 10'000;
        logic->m_baseLogicInfo.m_iGameID = kTestGame;
        std::ranges::fill(logic->m_gameExtraInfo.iNeedLevel, 1000);

        screen = make<BarScreen>();
        scene->addChild(LayerColor::create({70, 90, 110, 255}), -1);
        bar = Bar::create(screen.get(), {.hasPrizeLines = true});
        bar->setScale(0.9f);
        bar->setPosition(kUpright ? Vec2{640, 20} : Vec2{640, 60});
        scene->addChild(bar);
        for (const char* sheet :
             {"gamebase_word_u.plist", "gamebase_betlimit_u_w.plist", "VK_lobby_ui.plist"})
            bar->AddPlist(sheet);
        const int choices[] = {50, 20, 10, -1, 0};
        std::ranges::copy(choices, Local().m_baseInfo.autoSpinSetting);
        bar->setAutoSpin(choices);
        bar->setAutoSpin(choices);
        bar->setBetIndex(2);
        bar->setSpinStopStatus(Bar::kCanSpin);
    }
    ~BottomBar() override { Local() = {}; }

    static Slot_BaseLocalInfo& Local() { return Slot_BaseGameLogic::m_baseLocalInfo; }
    Vec2 SpinButton() const { return bar->m_pTipsNode->convertToWorldSpace(bar->m_pSpinBtn->getPosition()); }
    void SaveAs(const std::string& name) {
        Screenshot("slot_bar_" + name + (kUpright ? "_upright.png" : ".png"));
    }

    RefPtr<Test_GameLogic> logic;
    RefPtr<BarScreen> screen;
    Bar* bar = nullptr;
};

using Bars = testing::Types<Slot_BaseBottomUILayer, Slot_BaseVerticalBottomUILayer>;
TYPED_TEST_SUITE(BottomBar, Bars);

TYPED_TEST(BottomBar, ATapSpinsAndALongPressOffersAutomaticSpins) {
    BarScreen& screen = *this->screen;
    const Vec2 spin = this->SpinButton();
    this->TapAt(spin);
    EXPECT_EQ(screen.spins, 1);
    EXPECT_EQ(screen.unit, 30);

    this->Drag(spin, spin + Vec2{0, 200});
    this->StepSeconds(1);
    EXPECT_FALSE(this->Find("choices")) << "the finger has left the button";
    this->Drag(spin, spin, 0.7f);
    EXPECT_EQ(screen.spins, 1) << "the end of a long press isn't a tap";
    ASSERT_TRUE(this->Find("choices"));
    this->SaveAs("choices");

    this->Tap("10");
    EXPECT_FALSE(this->Find("choices"));
    EXPECT_EQ(screen.spins, 2);
    EXPECT_EQ(this->Local().m_iAutoSpinNum, 9);
    this->bar->setSpinStopStatus(TypeParam::kCanStop);
    EXPECT_TRUE(this->Find("9"));
    this->SaveAs("automatic");
}

TYPED_TEST(BottomBar, TheStopButtonEndsAutomaticSpinsButNotInAFreeGame) {
    for (const int gameType : {1, 0}) {
        this->Local().m_iAutoSpinNum = 7;
        this->Local().m_baseInfo.iGameType = gameType;
        this->bar->setSpinStopStatus(TypeParam::kCanStop);
        EXPECT_TRUE(this->Find("7"));
        this->Tap("stop");
        EXPECT_EQ(this->Local().m_iAutoSpinNum, gameType ? 7 : 0);
    }
    EXPECT_EQ(this->screen->stops, 2);
}

TYPED_TEST(BottomBar, BetsGoRoundAsFarAsThePlayerMay) {
    struct Step {
        const char* button;
        int from, unlocked, to;
    };
    const Step steps[] = {
        {"plus", 2, -1, 3},   {"plus", 9, -1, 0},    {"minus", 0, -1, 9},
        {"minus", 0, 4, 4},   {"plus", 4, 4, 4},  // and he hears how to get on
        {"max_bet", 1, 4, 4}, {"max_bet", 1, -1, 9}, {"max_bet", 1, 20, 9},
    };
    for (const auto& [button, from, unlocked, to] : steps) {
        this->Local().m_iBetIndex = from;
        this->Local().m_iUnLockBetIndex = unlocked;
        this->Tap(button);
        EXPECT_EQ(this->Local().m_iBetIndex, to) << button << " from " << from << " up to " << unlocked;
        EXPECT_EQ(this->TextOf("total_bet"), std::to_string((to + 1) * 50));
    }
    EXPECT_EQ(this->screen->offers, 1);
}

TYPED_TEST(BottomBar, TheBetFollowsTheCoins) {
    struct Case {
        int64_t coins;
        int divisor, bet, unlocked, advised, affordable;
    };
    const Case cases[] = {
        {10'000, 0, 2, -1, 2, 9},                         // no advice
        {10'000, 40, 2, -1, 4, 9},                        // 250 a spin
        {10'000, 40, 2, 3, 3, 9},                         // not that far yet
        {1'000, 40, 5, -1, 5, 9},                         // advice only raises it
        {210, 0, 5, -1, 5, 3},     {20, 0, 5, -1, 5, 5},  // nothing is cheap enough
    };
    for (const auto& [coins, divisor, bet, unlocked, advised, affordable] : cases) {
        this->logic->m_baseLogicInfo.m_lMoney = coins;
        this->Local().m_iBetAdviceDivisor = divisor;
        this->Local().m_iBetIndex = bet;
        this->Local().m_iUnLockBetIndex = unlocked;
        this->bar->SetBetAdviceIndex();
        EXPECT_EQ(this->Local().m_iBetIndex, advised) << coins;
        this->bar->ChangeBetMoneySmall();
        EXPECT_EQ(this->Local().m_iBetIndex, affordable) << coins;
    }
}

TYPED_TEST(BottomBar, WinsCountUpAndAddUp) {
    this->bar->setWinNum(6'000, 1);
    this->StepSeconds(0.5f);
    EXPECT_NEAR(std::stoi(this->TextOf("win").erase(1, 1)), 3'000, 150);
    this->SaveAs("win");
    this->bar->setTotalWin(500, 0.2f);
    EXPECT_EQ(this->bar->GetShowMoney(), 6'500) << "what hasn't been counted yet isn't lost";
    this->StepSeconds(0.3f);
    EXPECT_EQ(this->TextOf("win"), "6,500");

    this->Local().m_baseInfo.iGameType = 1;
    this->screen->m_iMainUiType = BarScreen::kSpinStopped;
    this->bar->setTotalWin(0, 1);
    EXPECT_EQ(this->TextOf("win"), "6,500") << "a free spin has won nothing";
    this->screen->m_iMainUiType = BarScreen::kSpinAsked;
    this->bar->setTotalWin(0, 1);
    EXPECT_EQ(this->TextOf("win"), "0");

    this->bar->setWinNum(100, 1);
    this->TapAt(this->SpinButton());
    this->StepSeconds(1);
    EXPECT_FALSE(this->Find("win")) << "the next spin begins anew";
}

TYPED_TEST(BottomBar, NewBetsAreAnnouncedUntilTheyAreChosen) {
    this->Local().m_iUnLockBetIndex = 2;
    this->logic->m_gameExtraInfo.iNeedLevel[4] = 7;
    EXPECT_TRUE(this->bar->judgeMoneyEnough());
    EXPECT_FALSE(this->Find("ruleTips"));
    this->logic->m_baseLogicInfo.m_fNowExp = 7;
    EXPECT_TRUE(this->bar->judgeMoneyEnough());
    ASSERT_TRUE(this->Find("ruleTips"));
    this->SaveAs("unlocked");
    this->Tap("plus");
    EXPECT_TRUE(this->Find("ruleTips"));
    this->Tap("plus");
    EXPECT_FALSE(this->Find("ruleTips"));
    this->logic->m_baseLogicInfo.m_fNowExp = 0;
}

TYPED_TEST(BottomBar, ABetThatFlashesStays) {
    this->logic->m_gameExtraInfo.iNeedLevel[6] = 0;
    this->logic->m_iBuyFeatureMinBetIndex = 6;
    this->bar->ChangeTotalBetSp(1);
    this->bar->ShowBottomBetKuangAni(0);
    this->StepSeconds(0.3f);
    EXPECT_TRUE(this->Find("bet_flash"));
    this->StepSeconds(0.8f);
    EXPECT_FALSE(this->Find("bet_flash"));
    EXPECT_EQ(this->Local().m_iBetIndex, 2);
}

TYPED_TEST(BottomBar, TipsGiveWayToWins) {
    this->bar->setSpinTips(TypeParam::kWelcomeTip, nullptr);
    EXPECT_EQ(this->TextOf("spin_tips"), "text 12");
    this->bar->setSpinTips(TypeParam::kIdleTip, nullptr);
    for (const char* text : {"text 14", "text 12", "text 13", "text 12"}) {
        EXPECT_EQ(this->TextOf("spin_tips"), text);
        this->StepSeconds(4.1f);
    }
    this->bar->setWinNum(500, 0);
    this->bar->setSpinTips(TypeParam::kIdleTip, nullptr);
    this->Step();
    EXPECT_FALSE(this->Find("SpinTips"));
    if (!this->kUpright) {
        this->bar->showOneLineWinsInfo(3, 500);
        EXPECT_TRUE(this->Find("line 3 wins 500"));
    }
    this->bar->showSpinTips(TypeParam::kIdleTip);
    EXPECT_EQ(this->TextOf("spin_tips"), "text 14");
    EXPECT_EQ(this->bar->GetShowMoney(), 0);
}

using LyingBar = BottomBar<Slot_BaseBottomUILayer>;

TEST_F(LyingBar, TheSpinButtonLiesOnItsPlate) {
    ASSERT_TRUE(Renderer::createOffscreen(1280, 720));
    const Vec2 middle = SpinButton(), besideIt = middle - Vec2(0.9f * 122, 0);
    const auto colors = [&] {
        Step();
        return std::pair(ScreenColor(middle), ScreenColor(besideIt));
    };
    const auto [onButton, onPlate] = colors();
    Find("spin_plate")->setVisible(false);
    EXPECT_EQ(colors().first, onButton);
    EXPECT_NE(colors().second, onPlate);
}

TEST_F(LyingBar, AGameMayNeedALevel) {
    shipped.Write("game_info_2.conf", "[0]\ngame_id = 5\n[1]\ngame_id = 229\nlv_limit_ingame = 3\n");
    ClearConfInfo();
    TapAt(SpinButton());
    EXPECT_EQ(screen->refusal, "level 3");
    EXPECT_EQ(screen->spins, 0);
    logic->m_baseLogicInfo.m_fNowExp = 3;
    TapAt(SpinButton());
    EXPECT_EQ(screen->spins, 1);
    logic->m_baseLogicInfo.m_fNowExp = 0;
}

TEST_F(LyingBar, WaitsWhileFreeSpinsAreOffered) {
    screen->isAsking = true;
    Tap("plus");
    EXPECT_EQ(Local().m_iBetIndex, 2);
    Drag(SpinButton(), SpinButton(), 0.7f);
    Tap("10");
    EXPECT_EQ(screen->spins, 0);
    EXPECT_EQ(Local().m_iAutoSpinNum, 0);
}

TEST_F(LyingBar, PropsInTheBagHelpToPay) {
    logic->m_baseLogicInfo.m_lMoney = 100;  // of 150
    VK_LogicLayer::m_vcItemInfo = {{.prop_id = 1001, .value_config = {1, 25}}};
    for (const int props : {1, 2}) {
        VK_LogicLayer::shareLogicLayer()->SetPropInfo({.iPropID = 1001, .iPropNum = props});
        EXPECT_EQ(bar->judgeMoneyEnough(), props == 2);
    }
    VK_LogicLayer::m_vcItemInfo.clear();
}

TEST_F(LyingBar, TellsWhatALineHasWon) {
    shipped.Write("theme.txt", "-\n-\nin all %s\n%s times %d is %s\npay %s\n-\n-\n-\nsymbols\n");
    Slot_BaseText::g_szGameText.Load(shipped.Path() + "theme.txt");
    Local().m_iResultBetIndex = std::exchange(Local().m_iBetIndex, 0);  // he has chosen another bet since
    Slot_BasePrizeLine line{.iItemId = 5, .iLineType = 3, .iCount = 1, .iBasePrize = 10, .iPrize = 10};
    bar->setSpinTips(bar->kPrizeLineTip, &line);
    bar->setWinNum(300, 0);
    EXPECT_TRUE(Find("pay 300")) << "beside the win";
    Screenshot("slot_bar_prize_line.png");
    line.iCount = 2;
    line.iPrize = 20;
    bar->setSpinTips(bar->kPrizeLineTip, &line);
    EXPECT_TRUE(Find("300 times 2 is 600"));
    line.iItemId = 1;
    bar->setSpinTips(bar->kPrizeLineTip, &line);
    EXPECT_FALSE(Find("300 times 2 is 600"));
}

TEST_F(LyingBar, ExplainsTheRulesOnce) {
    bar->showRuleTips({300, 100}, kArrowBottom, 0);
    EXPECT_TRUE(Find("text 18"));
    StepSeconds(4.1f);
    EXPECT_FALSE(Find("text 18"));
    bar->showRuleTips({300, 100}, kArrowBottom, 0);
    EXPECT_FALSE(Find("text 18"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
