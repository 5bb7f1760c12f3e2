#include "app/hooks/UpdateHooks.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "tests/kit/ClearHooks.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"

namespace {

class LogicLayerTest : public GameTest {
protected:
    RefPtr<VK_LogicLayer> logic = make<VK_LogicLayer>();
};

TEST_F(LogicLayerTest, AnotherPlayerFindsNothingOfTheLastOne) {
    Purse::TakeOver(Purse::kCoins, 5);
    logic->m_vcPropInfo.push_back({});
    logic->m_AllRankInfo.iLastSlotPage = 3;
    logic->m_bInReplayGame = true;  // the scene was rebuilt while he watched one
    logic->m_iSlotQuitEvent = 10087;
    VK_LogicLayer::SetUserIDByEncry(4711);
    VK_LuckyTaismanSys::getInstance()->m_iDrawCostNum = 5;
    VKJcwbModel::getInstance()->m_iDigNum[0] = 7;
    logic->ClearUserInfo();
    EXPECT_EQ(logic->m_UserInfo.iMoney, 0);
    EXPECT_TRUE(logic->m_vcPropInfo.empty());
    EXPECT_EQ(logic->m_AllRankInfo.iLastSlotPage, 1);
    EXPECT_FALSE(logic->m_bInReplayGame);
    EXPECT_EQ(logic->m_iSlotQuitEvent, 0);
    EXPECT_EQ(VK_LogicLayer::GetUserIDByEncry(), 4711);
    EXPECT_EQ(VK_LuckyTaismanSys::getInstance()->m_iDrawCostNum, 5) << "prices are the same for all";
    EXPECT_EQ(VKJcwbModel::getInstance()->m_iDigNum[0], 0);
}

TEST_F(LogicLayerTest, TheServersClockNeverRunsBack) {
    VK_LogicLayer::SetServerTime(1000);
    Clock::advance(60);
    EXPECT_EQ(VK_LogicLayer::GetServerTime(), 1060);
    Clock::setWall(Clock::wallMilliseconds() - 3'600'000);
    EXPECT_EQ(VK_LogicLayer::GetServerTime(), 1060);
}

TEST_F(LogicLayerTest, TheOffsetFromTheServerComesInStepsOfFiveMinutes) {
    struct Case {
        const char* zone;
        int drift, offset;
    };
    for (const Case& expected : {Case{"<+08>-8", 0, 800}, {"<+05>-5", 1900, 530}, {"<-03>3", 0, -300}}) {
        setenv("TZ", expected.zone, 1);
        tzset();
        logic->m_UserInfo.iLocalTimeAtLogin = expected.drift;
        EXPECT_EQ(VK_LogicLayer::GetClientTimeDeff(), expected.offset) << expected.zone;
    }
    logic->ClearUserInfo();
}

TEST_F(LogicLayerTest, ChargesMakeVipLevels) {
    const int64_t needed[] = {100, 200, 0, 400, 500};
    std::copy(std::begin(needed), std::end(needed), logic->m_LobbyInfo.llVipInfullNum);
    EXPECT_EQ(VK_LogicLayer::GetVip(99), 0);
    EXPECT_EQ(VK_LogicLayer::GetVip(399), 2);
    logic->m_UserInfo.iTotalInfullNum = 500;
    EXPECT_EQ(VK_LogicLayer::GetVip(), 5);
    logic->m_UserInfo.iVipAwardBits = 0b100;
    EXPECT_EQ(VK_LogicLayer::GetVipConfNum(3, VK_LogicLayer::kVipHasAward), 1);
    logic->m_UserInfo.iVipAwardBits = 0b111;
    EXPECT_EQ(VK_LogicLayer::GetVipConfNum(3, VK_LogicLayer::kVipHasAward), 0);
    EXPECT_EQ(VK_LogicLayer::GetVipConfNum(6, VK_LogicLayer::kVipChargeNeeded), 0);
    logic->m_LobbyInfo = {};
}

TEST_F(LogicLayerTest, SwitchesGoOnFromWordToWord) {
    VK_LogicLayer::SetUserInfoFlagOneBit(40, true);
    EXPECT_EQ(logic->m_UserInfo.iUserFlag2, 1u << 8);
    EXPECT_EQ(VK_LogicLayer::GetUserInfoFlagOneBit(40), 1);
    EXPECT_EQ(VK_LogicLayer::GetUserInfoFlagOneBit(8), 0);
    VK_LogicLayer::SetUserInfoFlagOneBit(31, true);
    EXPECT_EQ(VK_LogicLayer::GetUserInfoFlagOneBit(31), 1);
    logic->m_UserInfo.iUserFlagTwoBit = 0xC0000000;
    EXPECT_EQ(VK_LogicLayer::GetUserInfoFlagTwoBit(15), 3);
    EXPECT_EQ(VK_LogicLayer::GetUserInfoFlagTwoBit(16), 0);
}

TEST_F(LogicLayerTest, ActivitiesCloseTenSecondsEarly) {
    VK_LogicLayer::SetServerTime(1000);
    ActConfInfo activity;
    activity.iActID = kActDigDig;
    activity.szStartTime = activity.szShowStartTime = "900";
    activity.szEndTime = "1010";
    activity.szShowEndTime = "1020";
    logic->m_vcActConfInfo = {activity};
    EXPECT_FALSE(logic->CheckActOpenFlag(kActDigDig));
    EXPECT_TRUE(logic->CheckActOpenFlag(kActDigDig, true));
    logic->m_vcActConfInfo[0].iOpenFlag = 1;
    EXPECT_TRUE(logic->CheckActOpenFlag(kActDigDig));
    Clock::advance(1);
    EXPECT_FALSE(logic->CheckActOpenFlag(kActDigDig));
    EXPECT_FALSE(logic->CheckActOpenFlag(kActIsland));
}

TEST_F(LogicLayerTest, PaidDrawsComeBackWithTheNewDay) {
    VK_LuckyTaismanSys* talismans = VK_LuckyTaismanSys::getInstance();
    talismans->m_iDrawCostNum = 3;
    const auto pass = [this](int seconds) {
        Clock::sleep(seconds);
        logic->OnTimerCountDown(1);
    };
    logic->m_iLuckTaisResetTime = 9;
    pass(9);
    EXPECT_EQ(talismans->m_iLeftDrawNum, 0);
    pass(1);
    EXPECT_EQ(talismans->m_iLeftDrawNum, 3);
    EXPECT_EQ(logic->m_UserInfo.iRemainReliefTimes, 1) << "the server may give relief again";
    EXPECT_EQ(logic->m_iLuckTaisResetTime, 86403);
    pass(86404 + 3600);  // the device has slept over midnight
    EXPECT_EQ(logic->m_iLuckTaisResetTime, 86403 - 3600);
}

TEST_F(LogicLayerTest, HeadImagesOfOthersGoAfterTwentyDays) {
    const std::pair<const char*, bool> files[] = {{"head_file/4711_3d_img.dat", true},
                                                  {"head_file/4712_3d_img.dat", false},
                                                  {"head_file/4711_uico_url_get_time.dat", false},
                                                  {"4712_3d_url.dat", false},
                                                  {"4712.dat", true}};
    for (const auto& [name, stays] : files) writable.Write(name, "old");
    const auto exists = [&](const char* name) {
        return FileUtils::getInstance()->isFileExist(writable.Path() + name);
    };
    logic->m_UserInfo.iUserID = 4711;
    scene->addChild(logic);
    logic->CheckHeadIconNum();
    Step(2);
    for (const auto& [name, stays] : files) EXPECT_TRUE(exists(name)) << name;
    Clock::advance(20 * 86400);
    logic->CheckHeadIconNum();
    Step(2);
    for (const auto& [name, stays] : files) EXPECT_EQ(exists(name), stays) << name;
    logic->ClearUserInfo();
}

TEST_F(LogicLayerTest, WhatIsPendingEndsWithTheScene) {
    WebServer server;
    server.On(4115, [](Bytes) { return WebReply::Refusal(7, "too late"); });
    server.DelayAnswers(0.2);
    logic->m_LobbyInfo.szHttpURL = server.Url("web");
    scene->addChild(logic);
    logic->SendGetDigDigCofReq(WebMsgWay::Background());
    logic->SendIslandInfoReq(WebMsgWay::Background());
    logic->removeFromParent();
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(server.Url("last"), nullptr, 0);
    ASSERT_TRUE(RunUntil([&] { return !PZWebClient::IsBusy(); }));
    Step(3);
    EXPECT_TRUE(server.Messages(4120).empty());
    EXPECT_FALSE(HasLogged("SendGetDigDigCofReq"));
    logic->m_LobbyInfo = {};
}

TEST_F(LogicLayerTest, ResourcesStopComingBeforeAPackageAndWithTheScene) {
    bool isUpdating = false;
    UpdateHooks::updateResources = [&](const std::string&, PZGameLayer*) { return isUpdating = true; };
    UpdateHooks::stopResourceUpdate = [&](PZGameLayer*) { isUpdating = false; };
    scene->addChild(logic);
    ASSERT_TRUE(logic->JudgeUpdateGameRes());
    logic->UpdateAndInstallGame(1);
    EXPECT_FALSE(isUpdating);
    ASSERT_TRUE(logic->JudgeUpdateGameRes());
    logic->removeFromParent();
    EXPECT_FALSE(isUpdating);
    EXPECT_FALSE(logic->IfUpdatingResource());
    ClearHooks("UpdateHooks.h");
}

}  // namespace
