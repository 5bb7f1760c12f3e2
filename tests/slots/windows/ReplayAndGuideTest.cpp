// The panel above a replay, and the guide for new players.
#include "common/pictures/VK_QvLayerShareUtil.h"
#include "tests/slots/windows/WindowTest.h"

namespace SLOTCOMMON_NS {
namespace {

class ReplayPanel : public WindowTest {
protected:
    void SetUp() override {
        Start();
        player->EnterReplay(Packed(kWin));
        ASSERT_TRUE(Screenshot("slot_replay.png"));  // from now on there is something to capture
    }
    std::string Steps() {
        std::string steps;
        for (const std::string& report : player->Reports(kUseRankings)) steps += report.front();
        return steps;
    }
};

TEST_F(ReplayPanel, AReplayIsPlayedAgainSharedAndClosed) {
    EXPECT_TRUE(Find("Budi"));
    Tap("pBtnSpeed");
    EXPECT_GT(Director::getInstance()->getTimeScale(), 1);
    ASSERT_TRUE(Await("ReplayAgain"));
    ASSERT_TRUE(Await("line_win"));
    Tap("ReplayAgain");
    EXPECT_FALSE(Find("ReplayAgain") || Find("line_win"));
    ASSERT_TRUE(Await("ReplayAgain"));
    StepSeconds(1);
    EXPECT_EQ(TextOf("win"), "300");
    House().TapSpin();
    Press("ReplayShare");
    EXPECT_THAT(player->sharedFiles, ElementsAre(testing::EndsWith("replay_share.png")));
    Tap("ReplayClose");
    ASSERT_TRUE(RunUntil(TestHouse::HasLeft));
    EXPECT_THAT(player->Reports(kUseRankings),
                ElementsAre("8 0 0 abcdefghijk lm", "7 0 0 abcdefghijk lm", "6 0 0 abcdefghijk lm"));
    EXPECT_EQ(House().Asked(), "");

    ASSERT_TRUE(House().Open()) << "the lobby leads on into the real game";
    EXPECT_FALSE(Find("ReplayClose"));
    EXPECT_EQ(TextOf("money"), "10,000");
}

TEST_F(ReplayPanel, APictureThatFailsBringsThePanelBack) {
    ASSERT_TRUE(Await("ReplayShare"));
    VK_QvLayerShareUtil::getInstance()->InitShareLayer(nullptr, {}, {}, "other.png", nullptr, {}, true);
    static_cast<Slot_ReplayLayer*>(Find("pReplayLayer"))->onBtnShare();
    StepSeconds(1.1f);
    writable.Write("replay_share.png/in_the_way", "");
    Press("ReplayShare");
    StepSeconds(0.5f);
    EXPECT_THAT(player->sharedFiles, ElementsAre());
    Press("ReplayAgain");
    Tap("ReplayClose");
    EXPECT_EQ(Steps(), "7789");
}

using Guide = WindowTest;

TEST_F(Guide, ANewPlayerFollowsItOnce) {
    constexpr int kGameState = 18;
    const std::string isNew = RoomMessage(kSlotNewPlayerFlag, Packed(int32_t{1}));
    Start();
    House().Plan({kWin});
    player->Enter({isNew});
    EXPECT_EQ(TextOf("total_bet"), "50");
    ASSERT_TRUE(Find("1/5"));
    TapAt({640, 400});
    TapAt({640, 400});
    Tap("plus");
    ASSERT_TRUE(Find("2/5"));
    EXPECT_EQ(TextOf("total_bet"), "50");
    House().TapSpin();
    EXPECT_FALSE(Find("2/5"));
    House().TapSpin();  // the test game doesn't spin for him
    for (const char* tip : {"3/5", "4/5", "5/5"}) {
        ASSERT_TRUE(Await(tip));
        TapAt({640, 400});
    }
    EXPECT_FALSE(Find("GuideNext"));
    EXPECT_TRUE(TestHouse::IsIdle());
    std::string steps;
    for (const std::string& message : player->visit.server.Messages(kGameState))
        if (const auto [step, state] = *ReadRecord<std::array<int, 2>>(AsBytes(message).subspan(148));
            state == 82)
            steps += std::to_string(step);
    EXPECT_EQ(steps, "12345");

    player->Leave();
    player->Enter({isNew});
    EXPECT_FALSE(Find("1/5"));
}

TEST_F(Guide, ItWaitsUntilNoCardPays) {
    Start();
    VK_LogicLayer::shareLogicLayer()->m_UsePropCard = {.iFlag = 1, .iSubID = 4, .iPropID = 701};
    player->Enter({RoomMessage(kSlotNewPlayerFlag, Packed(int32_t{1}))});
    EXPECT_FALSE(Find("1/5"));
    EXPECT_EQ(House().room.Messages(kSlotBuyFeaturePropReq).size(), 1u);
}

}  // namespace
}  // namespace SLOTCOMMON_NS
