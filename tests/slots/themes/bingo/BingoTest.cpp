#include "common/LobbyTexts.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bingo/Bingo_BottomUILayer.h"
#include "slots/themes/bingo/Bingo_FrameUILayer.h"
#include "slots/themes/bingo/Bingo_GameView.h"
#include "tests/kit/Art.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/themes/ThemeSuite.h"
#include "tests/slots/themes/bingo/BingoCase.h"

namespace SLOTCOMMON_NS {
namespace {

INSTANTIATE_TEST_SUITE_P(Bingo, ThemeSuite, testing::Values(&kBingoCase));

using Cells = std::vector<int>;

TEST(BingoCard, KnowsTheNeighboursOfACell) {
    const std::map<int, Cells> kNeighbours = {{12, {7, 17, 13, 11, 6, 16, 8, 18}},
                                              {0, {-5, 5, 1, 99, 99, 99, -4, 6}},
                                              {24, {19, 29, 99, 23, 18, 28, 99, 99}}};
    for (const auto& [cell, neighbours] : kNeighbours)
        for (int direction = 0; direction < 8; ++direction)
            EXPECT_EQ(Bingo_GameLogic::GetIndex(cell, direction), neighbours[direction])
                << cell << " " << direction;
}

TEST(BingoCard, KnowsTheLinesThatWaitForOneCell) {
    const struct {
        Cells marked, lines, missing;
    } kCases[] = {{{}, {}, {}},
                  {{0, 1, 2, 3}, {0}, {4}},
                  {{2, 7, 17, 22}, {}, {}},  // complete without the centre
                  {{2, 7, 17}, {7}, {22}},
                  {{0, 1, 2, 3, 8, 16, 20, 6, 18}, {0, 10, 11}, {4, 24}}};
    for (const auto& [marked, lines, missing] : kCases) {
        BingoNote card{};
        for (const int cell : marked) card[cell] = 100;
        EXPECT_EQ(Bingo_FrameUILayer::GetAllWaitBingoLindId(card), lines);
        EXPECT_EQ(Bingo_FrameUILayer::GetAllWaitBingoPos(card), missing);
    }
}

using BingoGame = GameTest;

TEST_F(BingoGame, CallsTwoLinesInTurnAndTakesNoBallTwice) {
    ThemePlayer player(*this, kBingoCase.Make());
    player.speed = 4;
    alignas(8) Bingo_BaseInfo base = *ReadRecord<Bingo_BaseInfo>(AsBytes(player.theme.base));
    base.iLines = {7, 2, 12};  // the last one doesn't exist
    base.iBallsLeft = 7;
    base.note[Bingo::kCentre] = 400;
    player.house.baseRecord = Greeting(base);
    player.house.PlanAnswers({{Bingo::kChangeBetReq}, {Bingo::kBallReq}});
    player.Open();

    Cells called;
    std::string last;
    for (int left = 6; left >= 0; --left) {
        const auto asked = [&] { return player.house.room.Messages(Bingo::kBallReq); };
        player.Await([&] { return asked().size() > called.size(); }, "a ball is asked for");
        if (left < 6) EXPECT_EQ(TextOf("BingoTotal"), "100");  // all but the first pay 0
        called.push_back(ReadRecord<Bingo_BallReq>(AsBytes(asked().back()))->iCell);
        last = RoomMessage(Bingo::kBall,
                           Bingo_BallNotice{.iCell = called.back(), .llBingoWin = 100, .iBallsLeft = left});
        player.house.Send({last});
    }
    EXPECT_EQ(called, (Cells{17, 22, 10, 11, 12, 13, 14}));
    player.Await(SlotHouse::IsIdle, "the game ends");
    player.house.Send({last});
    player.PlayOn(6);
    EXPECT_EQ(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney, ThemePlayer::kCoins + 100);
    player.Leave();

    player.OpenReplay(player.Round("loss").steps[0].messages[0].bytes);
    EXPECT_EQ(TextOf("MsgBoxPanel"), VK_QvGameText::g_szGameText[kTextNoReplay]);
    Tap("BtnConfirm");
    EXPECT_TRUE(RunUntil(SlotHouse::HasLeft));
    EXPECT_TRUE(player.house.Requests().empty());
}

TEST_F(BingoGame, ABonusGameThatWasCutAfterItsLastSpinIsOver) {
    ThemePlayer player(*this, kBingoCase.Make());
    const ThemeRound& bonus = player.Round("bonus mode 2");
    alignas(8) Bingo_BaseInfo back = *ReadRecord<Bingo_BaseInfo>(AsBytes(player.theme.base));
    back.stBase = InFreeGames(0, 1, 300);
    back.iBonusMode = Bingo::kAllAround;
    player.Enter();
    player.PlayUpTo(bonus, bonus.steps.size());
    player.BeCutOff();

    player.house.baseRecord = Greeting(back);
    player.Enter();
    EXPECT_EQ(TextOf("total_bet"), "150");
    player.Play("loss");
    const std::string request = player.house.room.Messages(kSlotStartReq).back();
    EXPECT_EQ(ReadRecord<Slot_GameStartReq>(AsBytes(request))->iUnitBet, 30);
}

TEST_F(BingoGame, ShowsItsRulesLocksItsTrackAndSpinsQuickly) {
    Director::getInstance()->getWindow()->setFrameSize(1560, 720);  // a tall phone
    ThemePlayer player(*this, kBingoCase.Make(), [](const std::string&, const std::string&) {});
    alignas(8) Bingo_BaseInfo base = *ReadRecord<Bingo_BaseInfo>(AsBytes(player.theme.base));
    base.stBase.autoSpinSetting[4] = -2;
    player.house.baseRecord = Greeting(base);
    player.Enter();
    auto& screen = player.Screen<Bingo_MainUILayer>();
    EXPECT_EQ(Find("pAniBear")->getPosition(), Vec2(164, 109));

    screen.CallBackOpenRule();
    Tap("BtnRight");
    player.PlayOn(0.5f);
    Screenshot("bingo_rules.png");
    EXPECT_TRUE(Find("5: X123") && Find("3: X0"));
    Tap("BtnClose");

    TapAt({70, 75});  // the bet's plate, above the minus
    player.PlayOn(0.5f);
    EXPECT_TRUE(Find("pAniJDT") && !Find("pAniBear"));
    Tap("plus");
    player.PlayOn(2.5f);
    EXPECT_TRUE(!Find("pAniJDT") && Find("pAniBear"));

    // The stop button ends quick spins, and lets the reels run out.
    Node* choices = screen.m_pBottomUILayer->m_pTipsNode->getChildByName("choices");
    choices->setVisible(true);
    Screenshot("bingo_tall.png");
    const SlotHouse::Answer loss{.messages = player.Round("loss").steps[0].messages};
    player.house.PlanAnswers({loss, loss, loss});
    Tap(choices->getChildren()[4].get());
    player.PlayOn(1);
    EXPECT_EQ(screen.GetMainUiType(), Slot_BaseMainUILayer::kSpinStopped);
    player.Await([&] { return player.house.Answered() == 2; }, "the next spin follows");
    player.PlayOn(0.1f);
    player.house.TapSpin();
    EXPECT_EQ(screen.GetMainUiType(), Slot_BaseMainUILayer::kSpinRolling);
    player.Await(SlotHouse::IsIdle, "the spins end");
    EXPECT_EQ(player.house.Requests().size(), 2u);
}

TEST_F(BingoGame, TwoScattersSlowTheColumnsBehindThemAndActivityCoinsFly) {
    for (const char* sound : {"scatter_smart", "main_scatterlong"})
        WriteArt(shipped, FormatText("sound music/dezoverora_%s.mp3 0.2", sound));
    ThemePlayer player(*this, kBingoCase.Make(), [](const std::string&, const std::string&) {});
    player.Enter();
    Tap("minus");
    Tap("plus");  // the marks of his card appear anew, and he doesn't wait for them
    FileUtils::getInstance()->addSearchPath("music");
    Slot_BaseSound::SetOpen(true, true);
    Speaker speaker;
    auto& screen = player.Screen<Bingo_MainUILayer>();
    PropInfo skin;
    skin.iPropID = kPropSpinSkin;
    skin.iPropNum = 1;
    skin.iLastTime = VK_LogicLayer::GetServerTime() + 600;
    VK_LogicLayer::shareLogicLayer()->SetPropInfo(skin);
    auto& bar = static_cast<Bingo_BottomUILayer&>(*screen.m_pBottomUILayer.get());
    bar.ChangeSpinSkinByType(kPropSpinSkin, 2);
    bar.showAdvBet(true);  // its word has outlived the change of looks
    Slot_BaseGameLogic::m_baseActInfo.m_bActCoin = true;
    Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin = Bingo::kCells;

    alignas(8) auto info =
        *ReadRecord<Bingo_GameInfo>(AsBytes(player.Round("loss").steps[0].messages[0].bytes));
    info.iIcons[1] = info.iIcons[8] = Bingo::kScatter;
    const ThemeRound round{"near win", {Paid(info)}};
    player.PlayUpTo(round, 1);
    player.Await([&] { return Find("column_light"); }, "the second scatter's column stops");
    EXPECT_EQ(Find("column_light")->getPositionX(), 3);
    EXPECT_TRUE(Find("waiting_lights"));
    player.PlayOn(1.8f);
    EXPECT_EQ(screen.m_pRoller[10]->getRollerType(), Slot_BaseRoller::kRolling);
    Screenshot("bingo_near_win.png");
    player.Await(SlotHouse::IsIdle, "the spin ends");
    EXPECT_FALSE(Find("column_light"));

    // Neither the centre nor a scatter carries a coin.
    EXPECT_EQ(Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin, 3);
    EXPECT_EQ(std::ranges::count(Bingo::Game().m_iResultFlag, 1), 0);
    EXPECT_EQ(screen.m_pRoller[24]->ResultIcon(0)->getFlag(), 0);
    std::string heard;
    for (const std::string& file : speaker.Heard()) heard += file.substr(file.rfind('_') + 1) + " ";
    EXPECT_EQ(heard, "smart.mp3 smart.mp3 scatterlong.mp3 scatterlong.mp3 scatterlong.mp3 ");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
