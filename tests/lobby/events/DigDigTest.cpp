#include "lobby/events/digdig/DigDigBoard.h"
#include "tests/lobby/events/DigDigHouse.h"
#include "tests/lobby/events/EventTest.h"

namespace {

class DigDig : public EventTest {
protected:
    static constexpr const char *kWindow = "pDigDigMainLayer", *kBoard = "VK_DigDigLevelLayer",
                                *kWheel = "JpZhuanPanLayer";

    void Dig(int cell) {
        Tap(FormatText("pCell%d", cell));
        ASSERT_TRUE(RunUntil([&] { return !Find("ColorLoding"); }));
    }
    void TakePrize(const std::string& amount) {
        ASSERT_TRUE(Await("plyer", 40));
        StepSeconds(0.5f);
        EXPECT_TRUE(Find(amount));
        Press("BtnGreen", 3);
    }
    // The tier's last board is cleared, and its wheel is still to be spun.
    void OpenWheel() {
        const std::vector<int> cells = DigDigHouse::TreasureCells(6);
        dig.Set(2, {.digs = 1, .started = 1, .level = 6, .dug = {cells.begin(), cells.end()}});
        dig.Open();
        ASSERT_TRUE(Await(kWheel));
        StepSeconds(1);
    }

    DigDigHouse dig{*this, visit};
};

TEST_F(DigDig, ATierFromItsFirstDigToTheWheelsPrize) {
    Screenshot(
        "digdig-guide.png");  // from now on the machine draws, as the hole in the guide's veil needs it
    dig.guideFlag = 1;
    dig.Set(1, {.digs = 150});
    dig.Open();
    Screenshot("digdig-guide.png");
    for (const char* locked : {"pCell0", "pBtnClose"}) Tap(locked);
    EXPECT_TRUE(Find("pNewPlayerPointNode"));

    int digs = 150;
    for (int level = 1; level <= 6; ++level) {
        for (const int cell : DigDigHouse::TreasureCells(level)) {
            ASSERT_FALSE(Find("plyer")) << level;
            Dig(cell);
            --digs;
        }
        EXPECT_EQ(TextOf("pLabelNum"), std::to_string(digs));
        EXPECT_EQ(dig.Now(1).digs, digs);
        if (level < 6) TakePrize(FormatText("%d,000,000", level));
    }
    EXPECT_EQ(Asked(DigDigHouse::kBoard), 6u);

    ASSERT_TRUE(Await(kWheel));
    StepSeconds(1);
    for (int twice = 0; twice < 2; ++twice) Tap("pBtnStart");
    ASSERT_TRUE(Await("plyer", 40));
    const auto atTop = [&](const char* ring, int step) {
        return (360 - std::lround(Find(ring)->getRotation()) % 360) % 360 / step;
    };
    EXPECT_THAT(atTop("pRing0", 45), testing::AnyOf(2, 6));
    EXPECT_EQ(atTop("pRing1", 45), 3);
    EXPECT_EQ(atTop("pRing2", 90), 2);
    TakePrize("500,000,000");
    EXPECT_EQ(Asked(DigDigHouse::kPrize), 6u);
    EXPECT_EQ(User().iMoney, ShopHouse::kStartCoins + 15 * DigDigHouse::kMillion + DigDigHouse::kWheelCoins);
    EXPECT_TRUE(Find("pBtnZZ12") && !Find(kWheel));
    EXPECT_THAT(Records(),
                testing::IsSupersetOf({Record{315, 2, {0, 2, 0}, "2001,3010", "3062,4041"},
                                       Record{315, 4, {0, 5, 5}}, Record{315, 5, {0, 0, 99}, "99", "500"}}));
    Screenshot("digdig-tiers.png");
    Press("pBtnClose");
    EXPECT_FALSE(Find(kWindow));
}

TEST_F(DigDig, ItOpensTheTierWithTheMostDigsWhereItWasLeft) {
    dig.Set(1, {.digs = 2});
    dig.Set(2, {.digs = 5, .passed = 1});
    dig.Set(3, {.digs = 2, .started = 1, .level = 3, .dug = {0, 1, 2, 5, 6, 7, 4, 9, 14}});
    dig.Open();
    EXPECT_TRUE(Find("pCell24") && !Find("pCell25") && !Find("pCell7"));
    Dig(19);
    Dig(3);
    StepSeconds(4);
    Screenshot("digdig-board.png");
    EXPECT_THAT(Records(), testing::Contains(Record{315, 3, {0, 15, 4}, "6101,4041"}));
    EXPECT_FALSE(Find("plyer")) << "one chest is still hidden";

    Press("pCell8");
    EXPECT_TRUE(Find("VK_DigDigGiftLayer"));
    EXPECT_EQ(Asked(DigDigHouse::kDig), 2u);
    Press("BtnClose");
}

TEST_F(DigDig, ItsBoardComesBeforeWhatNobodyWaitsFor) {
    dig.Set(1, {.digs = 9, .started = 1});
    dig.Open();
    Press("pBtnClose");
    visit.server.DelayAnswers(1);
    for (int point = 1; point <= 12; ++point) Logic().SendPointReq(point);
    Tap("pBtnDig1");
    EXPECT_TRUE(Await(kBoard, 10));
    visit.server.DelayAnswers(0);
}

TEST_F(DigDig, AfterARefusalTheBoardIsLoadedAgain) {
    dig.Set(1, {.digs = 9});
    dig.Open();
    for (const int refused : {DigDigHouse::kBoard, DigDigHouse::kDig}) {
        const int cell = refused == DigDigHouse::kBoard ? 0 : 2;
        dig.RefuseOnce(refused);
        Press(FormatText("pCell%d", cell));
        EXPECT_EQ(Message(), "Not now.");
        Press("BtnGreen", 12);
        EXPECT_EQ(TextOf("pLabelNum"), std::to_string(dig.Now(1).digs));
        Dig(cell);
        Dig(cell + 1);
    }
    EXPECT_EQ(dig.Now(1).dug, (std::set{0, 1, 2, 3}));

    Refuse(DigDigHouse::kPrize);
    Dig(5);
    Dig(6);
    StepSeconds(8);
    Press("BtnGreen");
    EXPECT_FALSE(Find(kBoard)) << "it was refused again";
    EXPECT_EQ(Asked(DigDigHouse::kPrize), 2u);

    Refuse(DigDigHouse::kBoard, 603);
    Press("pBtnDig1");
    Press("BtnGreen");
    EXPECT_FALSE(Find(kWindow));
}

TEST_F(DigDig, OfflineAndWithWildNumbersItCanBeClosed) {
    dig.Set(1, {.digs = 9, .started = 1});
    dig.Open();
    shop.phone->network = 0;
    Press("pCell0");
    Press("BtnGreen");
    EXPECT_FALSE(Find(kBoard) || Find("ColorLoding"));
    shop.phone->network = 2;

    for (const int level : {1, 0, 99, INT32_MAX, INT32_MIN}) {
        visit.server.On(DigDigHouse::kBoard, [level](Bytes) {
            return Packed(level, FixedText<148>("1"), FixedText<20>("77,-1"), 4, 64, 2, 0, -1, 2, 0, 3, 10, 0,
                          63, 9, 7);
        });
        Press("pBtnDig1", 1.5f);
        EXPECT_EQ(digdig::Model().m_vcRightRes.size(), 1u);
        if (level == 1) Dig(15);
        Press("pBtnClose");
        EXPECT_FALSE(Find(kBoard)) << level;
    }
    Press("pBtnHelp");
    EXPECT_TRUE(Find("Each dig costs one shovel."));
    Press("pBtnCloseHelp");
    digdig::Model().m_iEndTime = VK_LogicLayer::GetServerTime() + 11;
    StepSeconds(3);
    EXPECT_EQ(Message(), LobbyText(553));
    Press("BtnGreen");
    EXPECT_FALSE(Find(kWindow));
}

TEST_F(DigDig, OfflineItsWheelItsGuideAndItsWindowCanBeLeft) {
    dig.guideFlag = 1;
    OpenWheel();
    shop.phone->network = 0;
    for (const char* button : {"pBtnStart", "BtnGreen"}) Press(button);
    EXPECT_FALSE(Find(kWheel));

    digdig::Model().m_iDigNum[0] = 1;
    Press("pBtnDig1", 1.5f);
    EXPECT_TRUE(Find("pNewPlayerPointNode"));
    for (const char* button : {"pCell5", "BtnGreen", "pBtnDig2", "BtnGreen", "pBtnClose"}) Press(button);
    EXPECT_FALSE(Find(kWindow));

    digdig::Model().clearDate();
    dig.Open();
    StepSeconds(1);
    Press("BtnGreen");
    EXPECT_FALSE(Find(kWindow)) << "it has never heard of the activity";
}

TEST_F(DigDig, ARefusedWheelStopsAndAnUnknownPrizeIsPaidAtOnce) {
    OpenWheel();
    Screenshot("digdig-wheel.png");
    dig.RefuseOnce(DigDigHouse::kPrize);
    Press("pBtnStart");
    const float rotation = Find("pRing0")->getRotation();
    StepSeconds(1);
    EXPECT_EQ(Find("pRing0")->getRotation(), rotation);
    Press("BtnGreen");
    EXPECT_FALSE(Find(kWheel) || Find("pBtnZZ22"));

    dig.wheelMillions = 7;
    Press("pBtnDig2", 3);
    Press("pBtnStart");
    EXPECT_TRUE(Find("plyer"));
    TakePrize("7,000,000");
    EXPECT_TRUE(Find("pBtnZZ22"));
    EXPECT_EQ(User().iMoney, ShopHouse::kStartCoins + 7 * DigDigHouse::kMillion);
}

}  // namespace
