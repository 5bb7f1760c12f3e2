// An upright theme that uses the screen's hooks, in the one test for all themes.
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"
#include "slots/framework/shared/Slot_PosConf.h"
#include "tests/slots/TestHouse.h"
#include "tests/slots/themes/ThemeSuite.h"

namespace SLOTCOMMON_NS {
namespace {

constexpr int kRespin = 2;
std::string g_popUps;

// Symbol 8 in the last column wins a respin, which comes before free spins. Without a 0 in the first column,
// free games come without their show. What is won on the way into free games is paid at their end; the base
// record has that in its spare number.
class HookedScreen : public Slot_BaseMainUILayer {
public:
    void onCreate() override {
        AddPlist("slot_test_ui.plist");
        AddInMiddle(Sprite::create("hooked_bg.jpg"));
        AddReels<Test_Roller>(Slot_PosConf::g_ptRollerPos + Vec2(-284, 150), 142);
        AddBars(Slot_BaseTopUILayer::create(this), Slot_BaseVerticalBottomUILayer::create(this));
        MoveBarsOut();
        SlideBarsIn({.fades = true});
    }
    void doEnterFreeGame(float) override {
        if (InFreeGames() || Test_GameLogic::m_gameInfo.iIcons[1] == 0)
            return Slot_BaseMainUILayer::doEnterFreeGame(0);
        AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameCheckFreeGame);
    }
    void CallBackGetFreeGameMoney() override { FlyFreeGameMoney(); }
    void CallBackEnterBonusGame() override {
        m_iMainUiType = kSpinIdle;
        m_pBottomUILayer->startAutoSpin();
    }

private:
    bool HasWonBonusGame() override { return Test_GameLogic::m_gameInfo.iIcons[13] == 8; }
    bool BonusGoesFirst() const override { return true; }
    int TakeSpin(int unitBet, int betNum) override {
        return HasWonBonusGame() ? kRespin : Slot_BaseMainUILayer::TakeSpin(unitBet, betNum);
    }
    bool PaysAtOnce() override { return !InFreeGames() && Local().m_baseInfo.iFreeLeft == 0; }
    void ShowResult() override {
        if (!PaysAtOnce() && !InFreeGames()) Test_GameLogic::Early() += Test_GameLogic::m_gameInfo.llWinMoney;
        Slot_BaseMainUILayer::ShowResult();
    }
    int64_t HeldBackWin() override { return Slot_BaseMainUILayer::HeldBackWin() + Test_GameLogic::Early(); }
    int64_t TakeFreeGameWin() override {
        return Slot_BaseMainUILayer::TakeFreeGameWin() + std::exchange(Test_GameLogic::Early(), 0);
    }

    float ShowFreeGameTrigger(bool) override { return 1; }
    Node* CreateFreeGameEnter(int spins) override {
        return PopUp("enter", spins, &HookedScreen::CallBackEnterFreeGame);
    }
    Node* CreateAddFreeGame(int spins) override {
        return PopUp("add", spins, &HookedScreen::CallBackEnterFreeGame);
    }
    Node* CreateFreeGameWin(int, int64_t win) override {
        return PopUp("win", win, &HookedScreen::CallBackGetFreeGameMoney);
    }
    Node* PopUp(const std::string& what, int64_t number, void (HookedScreen::*end)()) {
        g_popUps += what + " " + std::to_string(number) + ", ";
        Node* popUp = Node::create();
        RunLater(popUp, 1, [this, end] { (this->*end)(); });
        return popUp;
    }
};

Test_GameInfo Result(std::array<int, 5> row, int64_t win, int type = 0, int left = 0, int total = 0,
                     int64_t won = 0) {
    Test_GameInfo result = TestHouse::Awarding(TestResult(row, win), left, total, won);
    result.iGameType = type;
    return result;
}

auto PopUpsWere(const std::string& expected) {
    return [expected](ThemePlayer& player) {
        const std::string shown = std::exchange(g_popUps, {});
        // Before a resumed round come the fast ones, which aren't checked.
        EXPECT_TRUE(player.isBack ? shown.ends_with(expected) : shown == expected) << shown;
    };
}

const ThemeEntry kHookedCase([] {
    constexpr std::array kLoss{2, 3, 4, 6, 7}, kWin{5, 1, 5, 8, 3}, kScatter{0, 3, 4, 6, 7},
        kEight{0, 3, 4, 6, 8};
    return ThemeCase{
        .id = kSlotYnhs,
        .name = "Hooked",
        .files = {{"test_game_config.conf", kTestRules}},
        .art = {.backgrounds = {"hooked_bg.jpg"}},
        .base = Greeting(Test_BaseInfo{.stBase = UsualBets()}),
        .rounds = {{"win",
                    {Paid(Result(kWin, 300), 300).Show("win", "Three sevens win.")},
                    [](ThemePlayer& player) {
                        EXPECT_EQ(player.Screen().m_pTopUILayer->getPosition(), Vec2(360, 1245));
                        EXPECT_EQ(player.Screen().m_pBottomUILayer->getPosition(), Vec2(360, 0));
                    }},
                   {"respins before, in and after free spins",
                    {Paid(Result(kEight, 0, 0, 2, 2)),
                     Spun(kRespin, Result(kScatter, 100, kRespin, 2, 2), 100),
                     Free(Result(kEight, 0, 1, 1, 2)),
                     Spun(kRespin, Result(kWin, 300, kRespin, 1, 2, 300), 300)
                         .ComeBack(Test_BaseInfo{.iUnused = 100, .stBase = InFreeGames(1, 2, 300)}),
                     Free(Result(kScatter, 0, 1, 1, 3, 300)), Free(Result(kEight, 0, 1, 0, 3, 300)),
                     Spun(kRespin, Result(kWin, 300, kRespin, 0, 3, 600), 300)},
                    PopUpsWere("enter 2, add 1, win 600, ")},
                   {"free games without scatters",
                    {Paid(Result(kLoss, 40, 0, 1, 1), 40), Free(Result(kWin, 300, 1, 0, 1, 300), 300)},
                    PopUpsWere("win 300, ")}},
        .setUp = [](ThemePlayer&) {
            AddSlotTheme<Slot_ThemeView<Test_GameLogic, Slot_BaseMsgBox, Slot_BaseGameLoading, HookedScreen>>(
                kSlotYnhs);
        }};
});

}  // namespace

INSTANTIATE_TEST_SUITE_P(Hooked, ThemeSuite, testing::Values(&kHookedCase));

}  // namespace SLOTCOMMON_NS
