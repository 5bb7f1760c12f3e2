// The player's big wins: their file and their window.
#include <cstdlib>

#include "framework/Files.h"
#include "framework/FormatText.h"
#include "lobby/logic/models/JbdjModel.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "slots/framework/shared/WinArt.h"
#include "slots/windows/history/Slot_HistoryEffect.h"
#include "tests/kit/Speaker.h"
#include "tests/slots/windows/WindowTest.h"

namespace SLOTCOMMON_NS {
namespace {

using Store = Slot_HistoryBigWin;

class History : public WindowTest {
protected:
    History() {
        VK_LogicLayer::shareLogicLayer();
        VK_LogicLayer::m_UserInfo.iUserID = 7;
        Store::CleanHistoryInfo();
    }
    static std::vector<int64_t> Coins(int list) {
        std::vector<int64_t> coins;
        for (const LocalHistoryBigWin& win : Store::GetHistoryInfo(list)) coins.push_back(win.iWinMoney);
        return coins;
    }
    std::string Counted() {
        StepSeconds(15.1f);
        return TextOf("HistoryAmount");
    }
};

TEST_F(History, ItsFileHoldsTheTenNewestAndTheTenLargest) {
    const std::string file = FileUtils::getInstance()->getWritablePath() + "slot_file/History_7.cf";
    Store::ReadHistoryInfo();
    for (const int list : {1, 0}) Store::AddHistoryInfo({222, 1'700'000'000, list, 1, 1'500'000});
    Store::WriteHistoryInfo();
    Step();
    EXPECT_EQ(ReadWholeFile(file),
              "DE00000000F15365000000000100000060E31600000000000000000000000000\n"
              "DE00000000F15365010000000100000060E31600000000000000000000000000\n");

    for (const int coins : {5, 9, 2, 8, 3, 7, 4, 6, 2}) Store::AddHistoryInfo(80, 1, coins, 0);
    StepSeconds(1);
    Store::AddHistoryInfo(81, 1, 2, 0);
    Step();
    VK_LogicLayer::m_UserInfo.iUserID = 8;
    Store::ReadHistoryInfo();
    EXPECT_THAT(Coins(Store::kNewest), ElementsAre());
    VK_LogicLayer::m_UserInfo.iUserID = 7;
    Store::ReadHistoryInfo();
    EXPECT_THAT(Coins(Store::kNewest), ElementsAre(2, 5, 9, 2, 8, 3, 7, 4, 6, 2));
    EXPECT_THAT(Coins(Store::kTop), ElementsAre(1'500'000, 9, 8, 7, 6, 5, 4, 3, 2, 2));
    EXPECT_EQ(Store::GetHistoryInfo(Store::kTop).back().iGameID, 80) << "an equal win doesn't replace it";
}

TEST_F(History, OfADamagedFileItKeepsWhatCanBeRead) {
    writable.Write("slot_file/History_7.cf",
                   "\n5000000001000000000000000100000007\n"  // short
                   "50000000020000000000000001000000zz\n"
                   "5000000003000000020000000100000009\n"  // of no list
                   "5\n"
                   "50000000040000000000000001000000ff000000000000000000000000000000");
    Store::ReadHistoryInfo();
    EXPECT_THAT(Coins(Store::kNewest), ElementsAre(255, 7));
    EXPECT_THAT(Coins(Store::kTop), ElementsAre());
}

TEST_F(History, BigWinsTakeInTheBagAndReplaysAreLeftOut) {
    const RefPtr<Slot_BaseGameLogic> game = Slot_BaseGameLogic::shareGameLogic();
    game->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llNum = 3, .llValue = 100}};
    for (const int kind : {4, 3, 3}) Store::AddHistoryInfo(80, kind, 1000, 0);
    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
    Store::AddHistoryInfo(80, 1, 5000, 0);
    VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = false;
    EXPECT_THAT(Coins(Store::kNewest), ElementsAre(1000, 1300, 1000));
}

TEST_F(History, WinsAreFoundAndSharedAfterANewStart) {
    Start();
    player->Enter();
    player->WinBig(7'500);
    player->WinBig(1'500);
    player->Leave();

    Start();
    const std::vector<std::string> paths = FileUtils::getInstance()->getSearchPaths();
    VK_QvLobbyLayer::sharedLobbyLayer()->OnBtnSlotsHistory(nullptr);
    EXPECT_EQ(Counted(), "1,500");
    EXPECT_THAT(TextOf("HistoryTitle"), testing::HasSubstr(" 15/01/2024 12:0"));
    ASSERT_TRUE(Screenshot("slot_history.png"));  // from now on pictures can be drawn
    Press("HistoryShare");
    StepSeconds(1);
    Press("HistoryClose");

    player->OpenSlotLobby();
    Press("BtnHistory");
    EXPECT_EQ(PlaceOf("HistoryShare").x, 640);
    Tap("HistoryTop");
    EXPECT_EQ(Counted(), "7,500");
    Press("HistoryShare");
    StepSeconds(1);
    EXPECT_THAT(player->Reports(kUseShareOfWin), ElementsAre("1 1 1500", "1 3 7500"));
    EXPECT_EQ(player->sharedFiles.size(), 2u);

    // The files of its theme aren't on this device.
    Store::AddHistoryInfo(kSlotJjbx, 7, 5'000, 0);
    Tap("HistoryNewest");
    Tap("HistoryTop");
    Tap("HistoryNext");
    EXPECT_EQ(Counted(), "7,500");
    Press("HistoryShare");
    StepSeconds(1);
    EXPECT_EQ(player->Reports(kUseShareOfWin).back(), "1 3 7500");
    Tap("HistoryNext");
    EXPECT_EQ(Counted(), "1,500");
    const std::string theme =
        WinArt::ThemeFolder(kSlotJjbx).substr(FileUtils::getInstance()->getWritablePath().size());
    for (const char* ending : {".png", "2.png", "3.png", ".atlas", ".json"})
        writable.Write(theme + "eff_spine_jjbx_jackpot" + ending, "damaged");
    Ship("sound fanfare.mp3 8");
    writable.Write(theme + "sound/slot_result_lanterns47.mp3",
                   *ReadWholeFile(shipped.Path() + "fanfare.mp3"));
    Speaker speaker;
    Tap("HistoryPrevious");
    EXPECT_THAT(speaker.Now(), testing::Contains(testing::HasSubstr("slot_result_lanterns47.mp3")));
    EXPECT_EQ(Counted(), "5,000");
    Press("HistoryClose");
    EXPECT_EQ(FileUtils::getInstance()->getSearchPaths(), paths);
}

// He leaves it in the frame in which its big win is due.
struct HastyScreen : Test_MainUILayer {
    void doShowBigWinEffect(float) override {
        Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
        Slot_BaseMainUILayer::doShowBigWinEffect(0);
    }
};

TEST_F(History, ARecordingAddsNothingToItInItsLastFrame) {
    Start();
    AddSlotTheme<Slot_ThemeView<Test_GameLogic, Slot_BaseMsgBox, Slot_BaseGameLoading, HastyScreen>>(
        kSlotRivo);
    player->EnterReplay(Packed(TestResult({5, 5, 5, 5, 5}, 7'500)));
    ASSERT_TRUE(RunUntil(SlotHouse::HasLeft));
    EXPECT_THAT(Coins(Store::kNewest), ElementsAre());
    EXPECT_FALSE(VK_LogicLayer::shareLogicLayer()->m_bInReplayGame);
}

TEST_F(History, EachKindOfWinCountsForItsTime) {
    const struct {
        int game, kind;
        float least, most;
    } cases[] = {{80, 1, 10, 10}, {84, 3, 13, 13}, {80, 5, 8, 8},    {81, 9, 15, 15},
                 {82, 6, 58, 64}, {96, 12, 8, 8},  {97, 4, 8, 8},    {97, 7, 58, 58},
                 {213, 6, 8, 8},  {215, 17, 8, 8}, {222, 99, 15, 15}};
    for (const auto& [game, kind, least, most] : cases) {
        SCOPED_TRACE(FormatText("game %d, kind %d", game, kind));
        scene->removeAllChildren();
        scene->addChild(make<Slot_HistoryEffect>(LocalHistoryBigWin{game, 0, 0, kind, 12'345'678'901, 5000}));
        StepSeconds(least - 0.1f);
        EXPECT_NE(TextOf("HistoryAmount"), "12,345,678,901");
        StepSeconds(most - least + 0.2f);
        EXPECT_EQ(TextOf("HistoryAmount"), "12,345,678,901");
    }
    EXPECT_TRUE(Find("5000X"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
