#include <filesystem>

#include "framework/Files.h"
#include "lobby/logic/ReplayFile.h"
#include "lobby/main/LobbyAction.h"
#include "tests/lobby/rankings/RankingTest.h"
#include "tests/slots/TestHouse.h"

using namespace SLOTCOMMON_NS;
using testing::Contains;

class Replays : public RankingTest {
protected:
    void SetUp() override {
        LogIn();
        OpenTab(4);
    }

    void AskForReplay(int rank) {
        Tap(Find<ui::ListView>("RankList")->getItem(rank - 1)->getChildByName("BtnReplay"));
    }

    static constexpr int kSlotRank = 1, kDiceRank = 2, kPlinkoRank = 3, kCasesRank = 4, kUnknownGameRank = 5;
};

TEST_F(Replays, TheSlotGamePlaysOneAndTheNextGameIsReal) {
    TestHouse house(*this, kSlotRivo);
    server.Serve(ReplayPath(kSlotRank), ReplayOf(80, 1, Packed(TestResult({5, 1, 5, 8, 3}, 300))));
    AskForReplay(kSlotRank);
    StepSeconds(1.5f);
    EXPECT_EQ(TextOf("BtnGo"), ButtonText(kCaptionOk) + "(2)");
    ASSERT_TRUE(house.Open());
    EXPECT_EQ(Logic().m_szReplayNickName, "Player 1");
    EXPECT_TRUE(RunUntil([&] { return Find("win") && TextOf("win") == "300"; }, 20));
    EXPECT_EQ(house.Asked(), "");

    Logic().m_iSlotQuitEvent = kActionGame + house.gameId;  // as the recording's cross does
    Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
    ASSERT_TRUE(RunUntil(TestHouse::HasLeft));
    EXPECT_EQ(User().iMoney, 1'234'567);
    EXPECT_FALSE(Find("SprHandle")) << "the player knows the button now";
    ASSERT_TRUE(house.Open()) << "the rankings are still open";
    house.TapSpin();
    EXPECT_TRUE(RunUntil([&] { return house.Asked() == "paid "; }));
}

TEST_F(Replays, ARefusedEntryLeavesNoReplayForTheNextGame) {
    server.Serve(ReplayPath(kSlotRank), ReplayOf(80, 1, ""));
    std::ranges::find(VK_LogicLayer::m_vcShowGameInfo, 80, &GameInfo::iGameID)->iGameState = 0;
    AskForReplay(kSlotRank);
    Press("BtnGo");
    EXPECT_FALSE(Find("pComfimLayer"));
    EXPECT_FALSE(Logic().m_bInReplayGame);
    EXPECT_THAT(Uses(kUseRankings), Contains("3 80 0 0 replay-1"));
}

TEST_F(Replays, ABannerOpensTheQuestionToo) {
    Press("BtnClose");
    Lobby().ShowBannerReplayLayer("80^101^1^0^0^0^250^abcdefghijklm^Budi");
    Confirm(LobbyText(304));
    EXPECT_FALSE(Find("pComfimLayer"));
    EXPECT_THAT(Uses(kUseRankings), Contains("4 80 0 0 abcdefghijk lm"));
}

TEST_F(Replays, TheDownloadOfAClosedWindowIsDropped) {
    writable.Write("slot_file/SlotRePlay_Data.dat", "newer");
    server.Serve(ReplayPath(kSlotRank), "late");
    server.DelayAnswers(1.5);
    AskForReplay(kSlotRank);
    Tap("Button_Close");
    StepSeconds(5);
    EXPECT_EQ(server.Requests(ReplayPath(kSlotRank)).size(), 1u);
    EXPECT_EQ(ReadWholeFile(ReplayFile::Path()), "newer");
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(writable.Path() + "/slot_file"), {}), 1);
}

TEST_F(Replays, AGameWithoutReplaysSaysSoOrOffersTheUpdate) {
    AskForReplay(kUnknownGameRank);
    Confirm(LobbyText(kTextNoReplay));
    EXPECT_THAT(Uses(kUseRankings), Contains("5 83 0 0 replay-5"));
    Logic().m_CheckVersionUpdate.szNowVersionNum = "99.0";
    Logic().m_CheckVersionUpdate.szUpdateUrl = "https://example.com/store";
    AskForReplay(kUnknownGameRank);
    Confirm(LobbyText(307));
    EXPECT_EQ(phone->browser, "https://example.com/store");
}

TEST_F(Replays, ScriptGamesShowTheirFirstResult) {
    const struct {
        int rank;
        std::string file;
        std::vector<std::string> results;
    } cases[] = {
        {kDiceRank, ReplayOf(46, 1, RecordWith(48, {{16, 5000}, {24, 7512}})), {"50.00", "75.12"}},
        {kDiceRank, ReplayOf(46, 2, RecordWith(96, {{32, 125}, {36, 9}})), {"1.25", "0.09"}},
        {kPlinkoRank, ReplayOf(44, 2, RecordWith(56, {{20, 16}, {24, 7}})), {"High", "16"}},
        {kCasesRank,
         ReplayOf(49, 2, RecordWith(48, {{16, 1}, {40, 7}, {44, 55'000}})),
         {"Normal", "5.50x", "0.8500%"}},
        {kCasesRank, ReplayOf(49, 1, RecordWith(48, {{20, 0}, {24, 0}})), {"Easy", "0.00x", "41.0000%"}},
        {kCasesRank,
         ReplayOf(49, 1, RecordWith(48, {{20, 3}, {24, 18}, {28, 22'500'000}})),
         {"Expert", "2250.00x", "0.0002%"}},
    };
    for (const auto& [rank, file, results] : cases) {
        server.Serve(ReplayPath(rank), file);
        AskForReplay(rank);
        ASSERT_TRUE(Sees("Result1")) << results[0];
        StepSeconds(1);
        std::vector<std::string> shown;
        for (const char* box : {"Result1", "Result2", "Result3"})
            if (Find(box)) shown.push_back(TextOf(box));
        EXPECT_EQ(shown, results);
        Screenshot(FormatText("replay-details-%d.png", rank));
        Press("BtnCloseDetails");
    }
    EXPECT_EQ(VK_QvLobbyLayer::m_iIFAutoGame, 0) << "the next game checks the coins";
}

TEST_F(Replays, ABadFileGivesATextAndTheNextOneOpens) {
    const std::string box = RecordWith(48, {});
    const std::string files[] = {
        "",
        ReplayOf(49, 0, box),
        ReplayOf(49, 3, box),
        ReplayOf(45, 1, box),
        ReplayOf(49, 2, ""),
        ReplayOf(49, 1, box + box).substr(0, 128 + 60),
        ReplayOf(49, 1, box).replace(124, 4, Packed(-1)),
        ReplayOf(49, 1, RecordWith(48, {{20, 4}})),
        ReplayOf(49, 1, RecordWith(48, {{24, -1}})),
        ReplayOf(49, 1, RecordWith(48, {{20, 0}, {24, 7}})),
    };
    AskForReplay(kCasesRank);
    Confirm(LobbyText(304));
    for (const std::string& file : files) {
        SCOPED_TRACE(&file - files);
        server.Serve(ReplayPath(kCasesRank), file);
        AskForReplay(kCasesRank);
        Confirm(LobbyText(kTextNoReplay));
    }
    Press("BtnClose");
    EXPECT_FALSE(Find("pQvRankingLayer"));
}
