// What no table adds at present: the boxes, the task with a time limit and the piggy bank.
#include "lobby/events/bank/VK_GameBankIconLayer.h"
#include "lobby/events/box/VK_QvSkyFallBoxLayer.h"
#include "lobby/events/timed_task/VK_TimeLimitIcon.h"
#include "lobby/events/timed_task/VK_TimeLimitTaskIntrduceLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"
#include "tests/lobby/events/EventTest.h"
#include "tests/lobby/rooms/RoomVisit.h"

namespace {

class SkyFallBox : public EventTest {
protected:
    enum { kBoxConf = 111, kClaim = 112, kCoins = 310 };

    void SetUp() override {
        LogIn();
        GoToTable();
        VK_LogicLayer::m_LobbyInfo.iSkyFallValue = 60;
        visit.server.On(kClaim, [](Bytes) { return Packed(kCoins, FixedText<20>("7000")); });
        boxes = make<VK_QvSkyFallBoxLayer>(View());
        View()->SetSkyFallBoxPos(boxes->m_ptIcon, boxes->m_iTipsSide);
        View()->addChild(boxes, 100);
    }
    bool CardShows(int place, const std::string& name) const {
        return Find(FormatText("BoxCard%d", place))->find(name);
    }

    RefPtr<VK_QvSkyFallBoxLayer> boxes;
};

TEST_F(SkyFallBox, OneFallsOpensAndIsClaimed) {
    boxes->OnSetBoxData({.iUnlockVip = 3, .boxes = {{}, {1, 3605}}});
    EXPECT_TRUE(Find("NewIconTips"));
    Press("BoxBtn");
    EXPECT_TRUE(Find("01:00:04") && Find("WaitTimeTips") && Find(LobbyText(463)));
    boxes->HandleGetOneBox({.iIndex = 0, .box = {3, 8}});
    Press("BoxBtn", 2.5f);
    EXPECT_FALSE(Find("VK_SkyFallBoxUI")) << "not while the box falls";
    Press("BoxBtn", 7);
    EXPECT_TRUE(CardShows(0, "BtnGetReward") && Find("CanGetRewardTips"));
    Screenshot("sky-fall-boxes.png");

    const int64_t before = User().iMoney;
    visit.server.On(kClaim, [](Bytes) { return WebReply::Refusal(5, "Not now."); });
    Press("BtnGetReward");
    Press("BtnGreen");
    shop.phone->network = 0;
    Press("BtnGetReward");
    Press("BtnGreen");
    shop.phone->network = 2;
    visit.server.On(kClaim, [](Bytes) { return Packed(kCoins, FixedText<20>("7000")); });
    Clock::setWall(Clock::wallMilliseconds() - 2000);
    Press("BtnGetReward", 2);
    EXPECT_TRUE(Find("7000") || Find("7K"));
    EXPECT_TRUE(visit.server.Messages(kClaim).back().ends_with(Packed(1)));
    EXPECT_EQ(User().iMoney, before + 7000);
    EXPECT_TRUE(table.HearBytes(kTableFallBoxTaken));
    StepSeconds(3);
    EXPECT_FALSE(Find("BtnGetReward") || Find("CanGetRewardTips") || Find("VK_SkyFallBoxRewardLayer"));
    View()->CloseShowLayer();
    EXPECT_FALSE(Find("VK_SkyFallBoxUI"));
}

TEST_F(SkyFallBox, OneExpiresAndItsPagesCloseWhateverTheNumbers) {
    visit.server.On(kBoxConf, [](Bytes) {
        return Packed(3, TreasureBoxInfo{206, kCoins, "500"}, TreasureBoxInfo{207, kCoins, "900"},
                      TreasureBoxInfo{206, 313, "1"});
    });
    Logic().SendTJBXConfigReq();
    boxes->OnSetBoxData({.boxes = {{1, -57}, {INT32_MAX, INT32_MAX}, {2, INT32_MIN}}});
    boxes->HandleGetOneBox({.iIndex = 3, .box = {1, 0}});
    boxes->HandleGetOneBox({.iResult = 1});
    EXPECT_TRUE(Find("GetBoxFailTips"));
    Press("BoxBtn");
    Tap(Find("BoxCard0")->child("BtnClickBox"));
    EXPECT_TRUE(Find("500") && Find("Phone credit") && !Find("900"));
    TapAt({640, 30});
    Step(2);
    Press("Button_rule");
    TapAt({640, 360});
    EXPECT_TRUE(Find("VK_SkyFallBoxRule"));
    TapAt({640, 30});
    EXPECT_FALSE(Find("VK_SkyFallBoxRule") || Find("VK_SkyFallBoxIntrduce"));
    StepSeconds(3);
    EXPECT_FALSE(Find("BtnGetReward"));
    Press("Button_close");
    EXPECT_FALSE(Find("VK_SkyFallBoxUI"));
}

class TimedTask : public EventTest {
protected:
    using enum TimeLimitTaskInfo::Kind;

    VK_TimeLimitIcon* AddIcon() {
        auto* icon = make<VK_TimeLimitIcon>(View());
        icon->setPosition(View()->GetTimeLimitTaskPos());
        View()->addChild(icon, 102);
        return icon;
    }
    static TimeLimitTaskInfo Task(TimeLimitTaskInfo::Kind kind, int done, int target = 4, int seconds = 120) {
        return {.cKind = kind, .iDoneNum = done, .iTargetNum = target, .iLeftTime = seconds, .llAward = 9000};
    }
    float Ring() const { return Find<ProgressTimer>("pgs")->getPercentage(); }
};

TEST_F(TimedTask, ItIsIntroducedCountedAndPaid) {
    GoToTable();
    const int64_t before = User().iMoney;
    VK_TimeLimitIcon* icon = AddIcon();
    icon->OnHandleTimeLimitData(Task(kNew, 0));
    View()->addChild(make<VK_TimeLimitTaskIntrduceLayer>(Task(kNew, 0), icon->getPosition(), View()), 110);
    StepSeconds(1);
    EXPECT_TRUE(Find("Win 4 hands in 2 minutes for 9000 coins.") && !Find("pgs"));
    Press("pBtnPlayNow", 1.5f);
    EXPECT_TRUE(Find("01:58") && !Find("pBtnPlayNow"));

    icon->OnHandleTimeLimitData(Task(kProgress, 3));
    StepSeconds(1);
    EXPECT_TRUE(Find("1 more for 9000 coins"));
    EXPECT_NEAR(Ring(), 74.8, 0.01);
    icon->OnHandleTimeLimitData(Task(kDone, 5));
    StepSeconds(2);
    Screenshot("timed-task.png");
    EXPECT_EQ(User().iMoney, before);
    StepSeconds(2);
    EXPECT_EQ(User().iMoney, before + 9000);
    EXPECT_FALSE(VK_TimeLimitIcon::sharedTimeLimitIcon() || Find("AwardAni"));
}

TEST_F(TimedTask, ItGoesWhenItsTimeIsOverAndLeavesANewerOneAlone) {
    GoToTable();
    const WeakRef<VK_TimeLimitIcon> older = AddIcon();
    older->OnHandleTimeLimitData(Task(kRunning, 2, 0, 2));
    EXPECT_EQ(Ring(), 0);
    VK_TimeLimitIcon* newer = AddIcon();
    StepSeconds(3.1f);
    EXPECT_FALSE(older);
    EXPECT_EQ(VK_TimeLimitIcon::sharedTimeLimitIcon(), newer);
}

using PiggyBank = EventTest;

TEST_F(PiggyBank, AtATableItCountsDownAndIsPaidWithoutTheConnection) {
    GoToTable();
    Logic().m_GameBank = {.bMoneyAdded = true, .bOpenRequest = true, .llMoney = 4000, .iCountDown = 9};
    auto* bank = make<VK_GameBankIconLayer>(View());
    bank->m_iGameID = EventHouse::kTableGame;
    bank->m_bInGame = true;
    View()->SetGameBankIconPos(bank->m_ptIcon);
    View()->addChild(bank, 102);
    bank->ShowIcon(true);
    bank->ShowIconAddMoneyAni();
    EXPECT_TRUE(Find("00:09") && !Logic().m_GameBank.bMoneyAdded);

    const size_t logins = table.room.Messages(kGameAuthenReq).size();
    bank->CheckNeedOpen();
    EXPECT_FALSE(Logic().m_GameBank.bOpenRequest);
    bank->DelayReconnect(5);
    StepSeconds(2);
    EXPECT_TRUE(Find("pAniMoney"));
    EXPECT_EQ(table.room.Messages(kGameAuthenReq).size(), logins);
    StepSeconds(9);
    EXPECT_EQ(table.room.Messages(kGameAuthenReq).size(), logins + 1);
    EXPECT_FALSE(Find("pBtnBank"));
}

TEST_F(PiggyBank, InTheListOfRoomsItComesBeforeTheShopUntilItIsFull) {
    StandInFor({windows::kShop});
    ASSERT_TRUE(OpenRoomList(*this, EventHouse::kTableGame));
    auto* list = dynamic_cast<VK_QvGameRoomLayer*>(GameSceneBase::m_pRoomList.get());
    auto* bank = make<VK_GameBankIconLayer>(list);
    list->addChild(bank);
    User().iChargeFlag = 1;
    for (const bool isFull : {false, true}) {
        Logic().m_GameBank.bIsFull = isFull;
        list->OnBtnAutoGetMoney();
        EXPECT_EQ(opened.size(), isFull);
    }
    EXPECT_EQ(bank->m_iOpenRequest, 2);
}

}  // namespace
