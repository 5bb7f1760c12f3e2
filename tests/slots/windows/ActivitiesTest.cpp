// The bar of activities, what falls into it, the bag before a big win, and other players' wins.
#include "common/LobbyTexts.h"
#include "lobby/logic/models/JbdjModel.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "tests/slots/windows/WindowTest.h"

namespace SLOTCOMMON_NS {
namespace {

class Activities : public WindowTest {
protected:
    float BarHeight() const { return Find("ActivityBar")->getContentSize().height; }
    void DragBar(const Vec2& to) {
        Drag(PlaceOf("ActivityBar") + Vec2(50, -15), to, 3);
        Step(2);
    }
    void SpinAndDrop(int propId, int count) {
        House().PlanAnswers(
            {{.messages = {{WindowVisit::Drop(propId, count)}, {RoomMessage(kSlotGameInfo, kLoss)}}}});
        House().TapSpin();
    }
};

TEST_F(Activities, TheBarFoldsAndSnapsToTheNearerSide) {
    Start();
    WindowVisit::OpenActivities(true);
    player->Enter();
    EXPECT_EQ(BarHeight(), 366);
    Tap("ActivityFold");
    EXPECT_EQ(BarHeight(), 141);
    House().Screen()->RefreshAllActivtiyIconLayer();
    EXPECT_EQ(BarHeight(), 366);
    Tap("ActivityFold");
    EXPECT_EQ(BarHeight(), 141) << "a refresh has forgotten that it was folded";

    CoinRankPlace told;
    auto* listener = EventListenerCustom::create(CoinRankPlace::kEvent, [&](Event* event) {
        told = *static_cast<CoinRankPlace*>(event->getUserData());
    });
    Director::getInstance()->getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener,
                                                                                          House().Screen());
    DragBar({720, 40});
    EXPECT_NEAR(PlaceOf("ActivityBar").x, 640 + 615.8f - 100, 0.1f);
    EXPECT_NEAR(PlaceOf("ActivityBar").y, 20 + 141, 0.1f);
    EXPECT_EQ(told.side, 1);
    EXPECT_EQ(told.y, 175);
    Tap("ActivityFold");
    EXPECT_NEAR(PlaceOf("ActivityBar").y, 20 + 366, 0.1f);
    for (const bool isHidden : {false, true}) {
        Tap("ActivityFold");
        DragBar({720, 40});
        House().Screen()->setVisible(!isHidden);
        House().Screen()->RefreshAllActivtiyIconLayer();
        House().Screen()->setVisible(true);
        EXPECT_NEAR(PlaceOf("ActivityBar").y, 20 + 366, 0.1f) << "unfolded by a refresh";
    }
    DragBar({600, 718});
    EXPECT_NEAR(PlaceOf("ActivityBar").x, 640 - 615.8f, 0.1f);
    EXPECT_NEAR(PlaceOf("ActivityBar").y, 700, 0.1f);
    EXPECT_EQ(told.side, 0);

    // Without dig-dig a bet doesn't concern it.
    std::erase_if(VK_LogicLayer::shareLogicLayer()->m_vcActConfInfo,
                  [](const ActConfInfo& info) { return info.iActID == 40; });
    Tap("plus");
    EXPECT_EQ(BarHeight(), 321);
    Tap("ActivityFold");
    Tap("plus");
    EXPECT_EQ(BarHeight(), 141);
    EXPECT_EQ(House().Asked(), "");
}

TEST_F(Activities, TheOperatorOrdersTheIconsAndTipsWaitForTheirs) {
    const auto order = [&](const std::string& kinds) {
        writable.Write("slot_game_info_2.conf", "[game_act_icon]\nact_icon_order = " + kinds);
        ClearConfInfo();
        House().Screen()->OnRefreshActivityIcon(false);
    };
    Start();
    player->Enter();
    EXPECT_FALSE(Find("ActivityBar"));
    WindowVisit::OpenActivities();
    order("12,13");
    EXPECT_GT(PlaceOf("Activity13").y, PlaceOf("Activity12").y);
    order("12,10,8,9,0,3,7,11,13,14");
    EXPECT_LT(PlaceOf("Activity13").y, PlaceOf("Activity12").y);
    Tap("Activity12");
    EXPECT_EQ(TextOf("ActivityTip"), VK_QvGameText::g_szGameText[674]);
    StepSeconds(6.1f);
    EXPECT_FALSE(Find("ActivityTip"));
    order("13,10,8,9,14,3,7,11,12,0");

    player->Leave();
    WriteArt(writable, "picture task.png 100x100");
    const std::string tip = "Collect coins on the reels and bring them to the lobby for a prize.";
    WindowVisit::OpenActivities(true);
    player->Enter({RoomMessage(0xFFA4, Packed(int32_t{1}, int32_t{0}, FixedText<64>("task.png"),
                                              FixedText<128>("guide.png"), FixedText<192>(tip))),
                   RoomMessage(kGameActiveMoney, Packed(int32_t{0}, int32_t{5}))});
    StepSeconds(2);
    EXPECT_FALSE(Find("ActivityTip"));
    order("12,10,8,9,0,3,7,11,13,14");
    ASSERT_TRUE(Await("ActivityTip", 2));
    EXPECT_EQ(TextOf("ActivityTip"), tip);
    Tap("Activity12");
    EXPECT_TRUE(Find(tip) && Find(VK_QvGameText::g_szGameText[674])) << "one beside the other";
    Tap("Activity0");
    EXPECT_THAT(player->Reports(kUsePopupActivity), ElementsAre("7 0 0"));
}

TEST_F(Activities, DroppedPropsFlyToTheirIcons) {
    Start();
    WindowVisit::OpenActivities();
    player->Enter(
        {RoomMessage(kSlotDigDigConf, Packed(int32_t{1}, int32_t{5})), WindowVisit::DigProgress(802, 98)});
    EXPECT_EQ(TextOf("DigPercent"), "98 %");
    SpinAndDrop(802, 5);
    ASSERT_TRUE(Await("DroppedProp"));
    Vec2 last;
    ASSERT_TRUE(RunUntil([&] {
        if (Find("DroppedProp")) last = PlaceOf("DroppedProp");
        return !Find("DroppedProp");
    }));
    EXPECT_LT((last - PlaceOf("Activity11")).length(), 40);
    EXPECT_EQ(TextOf("DigPercent"), "100%");
    ASSERT_TRUE(House().Settle());
    EXPECT_EQ(TextOf("DigPercent"), "0%");
    EXPECT_EQ(TextOf("RedDianLabel"), "1");
    EXPECT_EQ(VKJcwbModel::getInstance()->m_iDigNum[1], 1);

    Tap("ActivityFold");  // the islands are out of sight now
    SpinAndDrop(850, 150);
    ASSERT_TRUE(House().Settle());
    EXPECT_EQ(VK_QvIslandModel::getInstance()->m_iPearlNum, 150);
    Tap("ActivityFold");
    EXPECT_EQ(TextOf("pIslandRedDianLabel"), "99");
}

TEST_F(Activities, PearlsOfASpinWhoseAnswerIsLostAreThereInTheLobby) {
    constexpr int kIslands = 4120;
    Start();
    const auto give = [this](int pearls) {
        player->visit.server.On(kIslands, [=](Bytes) { return Packed(IslandHead{.iPearlNum = pearls}); });
    };
    const auto knows = [this](int pearls) {
        return RunUntil([=] { return VK_QvIslandModel::getInstance()->m_iPearlNum == pearls; });
    };
    give(100);
    WindowVisit::OpenActivities();
    ASSERT_TRUE(knows(100));
    player->Enter();
    House().PlanAnswers({});
    House().TapSpin();
    give(150);
    player->Leave();
    EXPECT_TRUE(knows(150));
}

TEST_F(Activities, WithoutArtTheBarIsUsableAndTheBagLetsGo) {
    Start(kSlotRivo, false);
    WindowVisit::OpenActivities();
    player->Enter({RoomMessage(kSlotPropBagInfo, Packed(int32_t{1}, int32_t{0}))});
    EXPECT_EQ(BarHeight(), 321);
    EXPECT_FALSE(Find("Activity11"));
    Tap("plus");
    Tap("Activity12");
    EXPECT_TRUE(Find("ActivityTip"));

    Slot_BaseGameLogic::shareGameLogic()->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llNum = 3, .llValue = 100}};
    House().Plan({kLoss});
    House().Screen()->CreateJbdjCxAni(500);
    StepSeconds(0.9f);
    EXPECT_NEAR(std::stoi(TextOf("BagAmount")), 650, 15);
    House().TapSpin();
    EXPECT_EQ(House().Asked(), "");
    JbdjModel::getInstance()->GetMoney(1);
    StepSeconds(30);
    House().TapSpin();
    ASSERT_TRUE(House().Settle());
    EXPECT_EQ(House().Asked(), "paid ");
}

TEST_F(Activities, OtherPlayersWinsComeInTurnForSixRealSeconds) {
    Start();
    player->Enter();
    Director::getInstance()->setTimeScale(2);
    player->Announce("Budi", 80, 1'500'000);
    player->Announce("Nobody", 5, 1);  // that game has no logo
    player->Announce("Sari", 80, 2'000'000);
    ASSERT_TRUE(Await("Budi"));
    StepSeconds(6.3f);
    EXPECT_TRUE(Find("1,500,000"));
    EXPECT_LT(PlaceOf("Budi").x, 1280);
    StepSeconds(0.7f);
    EXPECT_TRUE(Find("Sari"));
    EXPECT_FALSE(Find("Budi"));
    StepSeconds(7);
    EXPECT_FALSE(Find("Sari"));
}

}  // namespace
}  // namespace SLOTCOMMON_NS
