#include "lobby/rankings/race/RaceParts.h"
#include "slots/windows/activities/Slot_CommonActivity.h"
#include "tests/lobby/rankings/RankingTest.h"
#include "tests/slots/TestHouse.h"
#include "tests/slots/windows/WindowArt.h"

using rankings::Race;

class CoinRaceWindows : public RankingTest {
protected:
    CoinRaceWindows() : RankingTest({kRaceFlag, kRankingsFlag}) {}

    void OpenRace() {
        ServeRace(*this, server);
        LogIn();
        Press("pBtnCoinRank");
        Press("Button_R");
        EXPECT_EQ(TextOf("Text_vip_2"), "+20%") << "the rules open on the first visit";
        EXPECT_FALSE(Find("Button_R"));
        Press("Button_Close");
    }
    Node* OwnRow() const { return Find("Node_SelfInfo"); }
};

TEST_F(CoinRaceWindows, ShowTheOwnGroupAndALevel) {
    OpenRace();
    EXPECT_EQ(Find("Node_head_1")->child<ui::Text>("Text_Reward")->getString(), "840,000");
    EXPECT_EQ(Find<ui::ListView>("ListView_1")->getItems().size(), 1u + 9);
    EXPECT_EQ(TextOf("Node_SelfInfo"), "4");
    EXPECT_TRUE(OwnRow()->find("Level4") && OwnRow()->find("Arrow") && OwnRow()->find("pVipBg"));

    Press("Image_Level_5");
    EXPECT_TRUE(Find("5,000,000") && Find("Node_head_2"));
    EXPECT_FALSE(Find("Node_head_3") || Find("Arrow"));
    EXPECT_EQ(TextOf("Node_SelfInfo"), "--");
    Press("Image_Text_Self");
    Tap("Image_Level_5");
    EXPECT_EQ(Message(), "") << "a fresh list needs no waiting";
    EXPECT_EQ(server.Messages(197).size(), 1u);

    Press("Button_Close");
    Race().m_iActEndTime = VK_LogicLayer::GetServerTime() + 4;
    Press("pBtnCoinRank");
    EXPECT_FALSE(Find("PageView_1"));
    EXPECT_TRUE(Find("Text_Time") && Sees(LobbyText(614)));

    Refuse(197);
    Press("Image_Level_2");
    Confirm("Not now.");
    EXPECT_FALSE(Find("QvCoinRankLayer"));
}

TEST_F(CoinRaceWindows, ALevelThatWasAskedForBehindAnotherComesToo) {
    OpenRace();
    Logic().SendGetCoinRankRankingReq(2, &Lobby());
    Press("Image_Level_3");
    EXPECT_TRUE(Sees("3,000,000"));
    EXPECT_EQ(Message(), "");
}

TEST_F(CoinRaceWindows, LevelAndRankGiveMarkAndReward) {
    ServeRace(*this, server);
    LogIn();
    const struct {
        int level, rank, newLevel, mark;
        const char* reward;
    } cases[] = {{3, 0, 3, 0, ""},
                 {3, 1, 4, 1, "1#300000|2#50"},
                 {3, 4, 4, 1, "1#3000"},
                 {3, 5, 3, 0, "1#3000"},
                 {3, 9, 3, 0, "2#3"},
                 {3, 10, 2, 2, ""},
                 {5, 2, 5, 0, "1#50000|115#7"},
                 {1, 12, 1, 0, ""}};
    for (const auto& it : cases) {
        const rankings::Promotion promotion(it.level, it.rank);
        EXPECT_EQ(std::pair(promotion.level, promotion.mark), std::pair(it.newLevel, it.mark)) << it.rank;
        EXPECT_EQ(Race().GetRewardStrConf(it.level, it.rank), it.reward);
    }
}

TEST_F(CoinRaceWindows, BothSettlementsPopUpOnceAndTheChainGoesOn) {
    ServeRace(*this, server, true, 150);
    LogIn({kActionCoinRaceResult, kActionRankings});
    EXPECT_TRUE(Find("2,500,000") && Find("+2") && Find("20K"));
    Press("BtnClose");
    Refuse(128);
    Press("BtnYellow");
    Confirm("Not now.");
    server.On(128, [](Bytes) { return ""; });
    Press("BtnYellow");
    EXPECT_EQ(User().iUsePropID1, 115);
    EXPECT_TRUE(Find(LobbyText(618)));
    Tap("BtnYellow");

    EXPECT_TRUE(RunUntil([&] { return TextOf("Pool") == "150"; }, 2));
    EXPECT_FALSE(Find("Player 9"));
    EXPECT_TRUE(Sees("+9000") && Find("Player 9"));
    Step(2);
    EXPECT_FALSE(Find("Player 1"));
    EXPECT_FALSE(Find("pQvRankingLayer"));
    Press("Button_Close");
    EXPECT_TRUE(Find("pQvRankingLayer"));
    Press("BtnClose");
    EXPECT_FALSE(Find("pQvCRSettlement"));
    EXPECT_EQ(server.Messages(4113).size(), 1u);
}

TEST_F(CoinRaceWindows, InASlotGameThePanelTakesTheBarsPlaceAndTheOwnRowClimbs) {
    using namespace SLOTCOMMON_NS;
    WriteSlotWindowArt(shipped);
    ServeRace(*this, server);
    LogIn();
    TestHouse house(*this, kSlotRivo);
    Tap("pBtnGame80");
    ASSERT_TRUE(house.Open());
    const std::string icon = FormatText("Activity%d", Slot_BaseGameLogic::kBarCoinRank);
    StepSeconds(1);
    const float barTop = Find("ActivityBar")->convertToWorldSpace(CornerOf(*Find("ActivityBar"))).y;
    Press(icon);
    EXPECT_FALSE(Find(icon));
    EXPECT_EQ(Find("pQvCoinRankInGameLayer")->getPosition(), Vec2(79, barTop - 155));
    EXPECT_TRUE(Find(LobbyText(620)));
    for (const int rank : {12, 9}) {
        house.room.Send(kGameCoinRankRes, RaceReport(Visit::kGuestId, rank));
        StepSeconds(0.15f);
    }
    ASSERT_TRUE(Find("pAniCell"));
    StepSeconds(0.4f);
    EXPECT_EQ(Find("pAniCell")->child<ui::Text>("Fnt_Number")->getString(), "9");

    StepSeconds(2);
    Press("Image_LeftBtn");
    EXPECT_TRUE(Find(icon));
    house.room.Send(kGameCoinRankRes, RaceReport(Visit::kGuestId, 30));
    house.room.Send(kGameCoinRankRes, RaceReport(Visit::kGuestId, 2));
    EXPECT_TRUE(Sees("pAniCell") && !Find(icon)) << "a far climb opens the panel";
}
