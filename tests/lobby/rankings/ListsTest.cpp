#include "lobby/rankings/lists/VK_QvRankingLayer.h"
#include "tests/lobby/rankings/RankingTest.h"

using testing::Contains;

class Rankings : public RankingTest {
protected:
    size_t RowCount() const { return Find<ui::ListView>("RankList")->getItems().size(); }
    void PullBeyondTheEnd() {
        Find<ui::ListView>("RankList")->jumpToBottom();
        Drag({700, 150}, {700, 450}, 0.5f);
        StepSeconds(1);
    }
};

TEST_F(Rankings, TheWidgetTurnsThroughItsListsAndOpensTheirTabs) {
    LogIn();
    // The first amount in the widget, and the last one of the tab.
    const struct {
        const char *leader, *inTab;
    } lists[] = {{"100K", "5K"}, {"9M", "450,000"}, {"6M", "300K"}, {"12,000", "600"}};
    for (const auto& [leader, inTab] : lists) {
        ASSERT_TRUE(RunUntil([&] { return Find(leader) != nullptr; }, 21)) << leader;
        Tap("BtnRankings");
        EXPECT_FALSE(Find("RankList")) << "not while it turns";
        StepSeconds(0.5f);
        Press("BtnRankings");
        Find<ui::ListView>("RankList")->jumpToBottom();
        EXPECT_TRUE(Find(inTab)) << inTab;
        Press("BtnClose");
    }
    EXPECT_EQ(server.Messages(55).size(), 2u) << "the lobby's lists are still fresh";
}

TEST_F(Rankings, TabsShowTheirRowsAndTheOwnRank) {
    LogIn();
    OpenTab(0);
    EXPECT_EQ(TextOf("OwnRank"), "4");
    Press("BtnTab2");
    Press("BtnPage3");
    EXPECT_TRUE(Find("300K"));
    EXPECT_EQ(TextOf("OwnRank"), "120+");
    Press("BtnTab3");
    EXPECT_TRUE(Find("Union 1") && Find("48,000") && Find("39/50"));
    EXPECT_EQ(TextOf("OwnBar"), LobbyText(513));
    Press("BtnTab4");
    EXPECT_TRUE(Find("x9000") && Find("15/01/2024 11:00") && Find("SprHandle"));
    Press("BtnTab5");
    EXPECT_TRUE(Find("99,000") && Find("x198"));
    EXPECT_THAT(Uses(kUseRankings), testing::ElementsAre("1 0 0 0", "1 0 1 1", "1 0 1 3", "1 0 2 1"));

    Press("BtnClose");
    User().iUserCountryType = 1;
    VK_LogicLayer::SetOneFlagBit(VK_LogicLayer::m_LobbyInfo.iGameConfFlag, 18, 0);
    OpenTab(3);
    EXPECT_FALSE(Find("BtnTab1") || Find("BtnTab3"));
    EXPECT_TRUE(Find("Player 1"));
}

TEST_F(Rankings, ARowOpensTheCardAndTheOwnOneTheProfile) {
    LogIn();
    OpenTab(0);
    Press("Player 2");
    EXPECT_EQ(TextOf("Text_id"), "ID: 102");
    Press("Button_1");
    for (const char* own : {"1.5M", "OwnBar"}) {
        Press(own);
        EXPECT_TRUE(Find("pQvLobbyMyDetails")) << own;
        Press("Button_1");
    }
    EXPECT_EQ(server.Messages(103).size(), 1u);

    Press("OwnBar");
    VK_LogicLayer::m_UserInfo.szNickName = "Bea";  // he has changed it there
    Purse::Add(Purse::kCoins, -200'000);           // for a talisman
    Press("Button_1");
    EXPECT_TRUE(Find("Bea") && Find("1.03M") && !Find("1.23M")) << "in his bar";

    Press("BtnClose");
    Purse::Add(Purse::kCoins, 5'000'000'000);
    OpenTab(0);
    EXPECT_TRUE(Find("5B")) << "in his bar";

    Refuse(103);
    Press("Player 2");
    Confirm("Not now.");
    phone->network = 0;
    Press("Player 2");
    Confirm(kOffline);
    Press("BtnClose");
    EXPECT_FALSE(Find("pQvRankingLayer"));
    EXPECT_TRUE(Find("Bea")) << "in the lobby";
}

TEST_F(Rankings, ARefusedListClosesTheWindowOrLogsOut) {
    LogIn();
    Refuse(192);
    OpenTab(3);
    Confirm("Not now.");
    EXPECT_FALSE(Find("pQvRankingLayer"));
    Refuse(192, 300);
    OpenTab(3);
    Confirm("Not now.");
    EXPECT_TRUE(Sees("pBtnGuestLogin"));
}

TEST_F(Rankings, JackpotsAreNarrowedToOneGame) {
    writable.Write("slot_game_info_2.conf", "[0]\ngame_id = 0\n[1]\ngame_id = 80\nReplayMinMultiple = 80\n");
    LogIn();
    OpenTab(4);
    EXPECT_TRUE(Find(FormatText(LobbyText(306), 50)));
    Press("BtnGames");
    EXPECT_FALSE(Find("BtnChooseGame83")) << "it has no replays";
    server.DelayAnswers(1);
    Tap("BtnPage2");
    EXPECT_FALSE(Find("BtnChooseGame80")) << "a tap beside the panel closes it";
    server.DelayAnswers(0);
    StepSeconds(2);
    Press("BtnGames");
    Press("BtnChooseGame80");
    EXPECT_TRUE(Find("x3000") && Find(FormatText(LobbyText(306), 80)));
    EXPECT_THAT(Uses(kUseRankings), Contains("1 80 2 2"));
}

// The request for all games is still under way when the one for the game is due.
TEST_F(Rankings, AListThatWasAskedForBehindAnotherComesToo) {
    LogIn();
    Logic().m_AllRankInfo = {};
    Lobby().OnBtnRankingReplay(0, 80);
    EXPECT_TRUE(Sees("x3000"));
    EXPECT_EQ(RowCount(), 20u);
}

TEST_F(Rankings, OwnJackpotsGrowWhenPulled) {
    LogIn();
    for (int time = 0; time < 2; ++time) {
        OpenTab(5);
        EXPECT_EQ(RowCount(), 8u);
        PullBeyondTheEnd();
        EXPECT_EQ(RowCount(), 16u);
        EXPECT_LT(Find<ui::ListView>("RankList")->getScrolledPercentVertical(), 90)
            << "the old rows stay in view";
        PullBeyondTheEnd();
        EXPECT_EQ(RowCount(), 16u);
        Press("BtnClose");
    }
    EXPECT_EQ(server.Messages(153).size(), 2u);

    OpenTab(5);
    Press("BtnPage2");
    StepSeconds(11);
    PullBeyondTheEnd();
    EXPECT_EQ(RowCount(), 8u);
    EXPECT_EQ(server.Messages(153).size(), 3u);
}
