#include "lobby/events/task_wheel/VK_QvTaskWheelLayer.h"
#include "lobby/logic/models/VK_QvTaskWheelModel.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/rules/VK_RulerLayer.h"
#include "lobby/settings/VK_QvSetLayer.h"
#include "tests/lobby/events/EventTest.h"

namespace {

class TaskWheel : public EventTest {
protected:
    static constexpr const char* kWindow = "VK_QvTaskWheelLayer";

    void Open(int spins) {
        house.GiveWheel(spins);
        Press("pBtnTaskWheel", 1.5f);
    }
    // Counted from 1.
    std::vector<int> Lit() const {
        std::vector<int> segments;
        for (int segment = 1; segment <= 6; ++segment)
            if (Find("Node_WheelNode")->child(99 + segment)->getOpacity() > 0) segments.push_back(segment);
        return segments;
    }
    void AnswerSpin(TaskWheelSpinResDef result) {
        visit.server.On(EventHouse::kSpin, [result](Bytes) { return result; });
    }
};

TEST_F(TaskWheel, ATaskIsCollectedAndTheWheelSpunDownToItsLastSegment) {
    Open(5);
    Screenshot("task-wheel.png");
    for (const char* text : {"10/10", "20/50", "Spin 50 times", "Not yet", "Done"})
        EXPECT_TRUE(Find(text)) << text;
    Press("pBtnCollect1");
    EXPECT_FALSE(Find("pBtnCollect1"));
    EXPECT_EQ(TextOf("pSpinNum"), "6");

    for (const int segment : EventHouse::kWonSegments) {
        for (const char* button : {"pBtnSpin", "pBtnSpin", "Button_Close", "pBtnGo3"}) {
            if (!Find("GameMsgBox")) Tap(button);
        }
        ASSERT_TRUE(Await("BtnGreen"));
        EXPECT_EQ(Lit(), std::vector{segment});
        CollectAward();
        EXPECT_TRUE(Find(FormatText("pMaskNode%d", segment - 1)));
        EXPECT_EQ(User().iMoney, shop.Now().coins);
    }
    EXPECT_EQ(Asked(EventHouse::kSpin), 6u);
    Press("Button_Close");
    EXPECT_FALSE(Find(kWindow) || Find("pBtnTaskWheel"));
}

TEST_F(TaskWheel, AReferrerIsNamedAndFriendsAreInvited) {
    Open(0);
    Press("pBtnLink");
    Type("pIdField", "12a");
    Press("pBtnEnterId");
    EXPECT_EQ(Message(), "");
    Type("pIdField", "4294967297");
    Press("pBtnEnterId");
    EXPECT_EQ(Message(), LobbyText(103));
    Press("BtnGreen");
    EXPECT_EQ(Asked(EventHouse::kReferrer), 0u);
    Find<ui::TextField>("pIdField")->setString({});
    Type("pIdField", " 4712\n");  // pasted
    Screenshot("task-wheel-referrer.png");
    Press("pBtnEnterId");
    CollectAward();
    EXPECT_EQ(User().iSpreaderID, 4712);
    EXPECT_EQ(User().iMoney, shop.Now().coins);
    EXPECT_FALSE(Find("pBtnLink") || Find("pIdField"));

    Press("pBtnGo4");
    Press("pBtnCopy", 2);
    EXPECT_EQ(shop.phone->copied, "4711");
    Press("Button_Close");
    VK_LogicLayer::m_LobbyInfo.strShareUrl = "https://share.test/page";
    Press("pBtnGo3");
    EXPECT_THAT(shop.phone->shared, testing::HasSubstr("shareType=1&"));
    EXPECT_FALSE(Find(kWindow));
}

TEST_F(TaskWheel, WhateverBecomesOfASpinItCanBeClosed) {
    for (const TaskWheelSpinResDef& odd :
         {TaskWheelSpinResDef{1, 3, 77, "5"}, {2, 3, 1, "0"}, {INT32_MIN, 3, 0, ""}}) {
        Open(3);
        AnswerSpin(odd);
        Press("pBtnSpin", 8);
        Press("Button_Close");
        EXPECT_FALSE(Find(kWindow)) << odd.iPos;
    }
    Refuse(EventHouse::kSpin);
    for (const int network : {2, 0}) {
        Open(3);
        shop.phone->network = network;
        Press("pBtnSpin", 2);
        EXPECT_NE(Message(), "");
        EXPECT_EQ(Lit(), std::vector<int>());
        Press("BtnGreen");
        EXPECT_FALSE(Find(kWindow)) << network;
    }
}

TEST_F(TaskWheel, OfflineEachOfItsPagesCanBeClosed) {
    Open(1);
    shop.phone->network = 0;
    Press("pBtnCollect1");
    Press("BtnGreen");
    EXPECT_TRUE(Find("pBtnCollect1"));
    Press("pBtnLink");
    Type("pIdField", "4712");
    for (const char* button : {"pBtnEnterId", "BtnGreen", "Button_Close"}) Press(button);
    EXPECT_TRUE(Find("pBtnLink") && !Find("pIdField"));

    VK_QvTaskWheelModel::getInstance()->m_iWinNum = 5;
    for (const char* button : {"pBtnSpin", "BtnGreen"}) Press(button);
    EXPECT_FALSE(Find(kWindow));
    for (const char* button : {"pBtnTaskWheel", "BtnGreen"}) Press(button);
    EXPECT_FALSE(Find(kWindow) || Find("MsgBoxBg"));
}

template <class Window>
bool IsOpen() {
    return std::ranges::any_of(RunningLobby()->getChildren(),
                               [](const auto& child) { return dynamic_cast<Window*>(child.get()); });
}

TEST_F(TaskWheel, ItAndOtherWindowsWhoseSceneFilesAreMissingAreTappedAway) {
    for (const char* file : {"VornHall_TaskWheel_MainNode", "Lobby_Set_Layer", "Lobby_Kuang_Big"})
        shipped.Write(FormatText("csd/%s.csb", file), "");
    const auto expectWayOut = [this](bool (*isOpen)()) {
        EXPECT_TRUE(isOpen());
        TapAt({20, 20});
        StepSeconds(0.5f);
        EXPECT_FALSE(isOpen());
    };
    Open(1);
    expectWayOut(IsOpen<VK_QvTaskWheelLayer>);
    for (const auto& [entry, isOpen] :
         {std::pair("pBtnSettings", &IsOpen<VK_QvSetLayer>), {"pBtnHelp", &IsOpen<VK_RulerLayer>}}) {
        Press("pBtnSet");
        Press(entry);
        expectWayOut(isOpen);
    }
}

TEST_F(TaskWheel, APrizeThatComesAfterTheTimeOutIsShown) {
    constexpr int kSpinTimeOut = 101;
    Open(1);
    visit.server.DelayAnswers(1);
    Tap("pBtnSpin");
    Find<PZGameLayer>(kWindow)->OnTimer(kSpinTimeOut);
    EXPECT_EQ(Message(), g_szBaseText[kLineNoServer]);
    visit.server.DelayAnswers(0);
    ASSERT_TRUE(RunUntil([&] { return Message().empty() && Find("BtnGreen"); }, 15));
    CollectAward();
    EXPECT_EQ(User().iMoney, shop.Now().coins);
    EXPECT_TRUE(Find(kWindow));
}

TEST_F(TaskWheel, ASpecialPrizeLeadsToTheMail) {
    StandInFor({windows::kMail});
    Open(1);
    AnswerSpin({2, 0, 314, "1"});
    Tap("pBtnSpin");
    ASSERT_TRUE(Await("BtnGreen"));
    StepSeconds(1);
    Press(Find("BtnYellow")->getPositionX() > 0 ? "BtnYellow" : "BtnGreen");
    EXPECT_THAT(opened, testing::ElementsAre(windows::kMail));
    EXPECT_FALSE(Find(kWindow));
}

}  // namespace
