#include <gmock/gmock.h>

#include "app/GameScene.h"
#include "app/hooks/UpdateHooks.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "tests/kit/ClearHooks.h"
#include "tests/visit/VisitTest.h"

namespace {

using testing::Each;
using testing::HasSubstr;

class LoadingTest : public VisitTest {
protected:
    ~LoadingTest() override {
        for (const char* stoodIn : {"UpdateHooks.h", "ActivityCoinHooks.h"}) ClearHooks(stoodIn);
    }
};

TEST_F(LoadingTest, APushTokenIsToldUntilTheServerAnswers) {
    constexpr int kPushToken = 110;
    phone->SendSaveFireBaseInfo(0, "push-token");
    const auto reports = [this] { return visit.server.Messages(kPushToken).size(); };
    visit.server.On(kPushToken, [](Bytes) { return ""; });
    visit.server.LoseAnswer(kPushToken);
    LogIn();
    ASSERT_TRUE(RunUntil([&] { return reports() == 1; }));
    for (const size_t sent : {2, 2}) {
        GameScene::Current()->QuitLobbyView(0);
        StepSeconds(1);
        ASSERT_TRUE(visit.LogInAsGuest());
        StepSeconds(1);
        EXPECT_EQ(reports(), sent);
    }
}

TEST_F(LoadingTest, ALongUpdateOfFilesIsAwaitedForTenSeconds) {
    UpdateHooks::updateResources = [](const std::string&, PZGameLayer*) { return true; };
    ASSERT_TRUE(visit.Start());
    Tap("pBtnGuestLogin");
    const auto isInLobby = [this] { return Find("pBtnSet"); };
    EXPECT_FALSE(RunUntil(isInLobby, 9));
    EXPECT_TRUE(RunUntil(isInLobby, 3));
}

TEST_F(LoadingTest, AFirstLoginBringsTheWordsOfThePlayersLanguage) {
    constexpr int kUser = 146, kCountryType = 2004 - 8;  // behind the head of a reply
    FileUtils::getInstance()->removeFile(shipped.Path() + "comm_msg_box_word.plist");
    Ship(
        "sheet res_comm/word_1/comm_msg_box_word.plist\n  word.png 11x10\n"
        "sheet res_comm/word_2/comm_msg_box_word.plist\n  word.png 22x10");
    const auto width = [] {
        SpriteFrame* word = SpriteFrameCache::getInstance()->findSpriteFrame("word.png");
        return word ? word->getOriginalSize().width : 0;
    };
    visit.server.On(kUser, [player = visit.SetPlayer("Ann", 1000).replace(kCountryType, 1, "\1")](Bytes) {
        return player;
    });
    ASSERT_TRUE(visit.Start());
    EXPECT_EQ(width(), 22);
    ASSERT_TRUE(visit.LogInAsGuest());
    EXPECT_EQ(width(), 11);
}

TEST_F(LoadingTest, WhatItHasAskedForInVainComesLater) {
    constexpr int kPrizes = 38, kPhoneInfo = 42, kActivityCoins = 125, kActivities = 183, kPopups = 198,
                  kExchange = 201, kBulletins = 206, kOwnPicture = 207;
    constexpr int kLost[] = {kPrizes, kActivityCoins, kActivities, kExchange, kBulletins, kOwnPicture};
    constexpr int kCaught[] = {kPhoneInfo, kPopups};  // by a network that first shows a page of its own
    const auto asked = [&] {
        std::vector<size_t> counts;
        for (const int message : kLost) counts.push_back(visit.server.Messages(message).size());
        for (const int message : kCaught) counts.push_back(visit.server.Messages(message).size());
        return counts;
    };
    ASSERT_TRUE(visit.Start());
    ActivityCoinHooks::activityRuns = [] { return true; };
    for (const int message : kLost) visit.server.LoseAnswer(message);
    for (const int message : kCaught) {
        visit.server.On(message, [](Bytes) {
            WebReply page = WebReply::Refusal(1, "Accept our terms.");
            page.type = 1;
            return page;
        });
    }
    ASSERT_TRUE(visit.LogInAsGuest());
    EXPECT_THAT(asked(), Each(1));
    EXPECT_THAT(visit.server.Messages(kActivities), Each(HasSubstr("29,40,34,36,39,41,43")));
    for (const int message : kCaught) visit.server.On(message, [](Bytes) { return ""; });
    StepSeconds(63);
    EXPECT_THAT(asked(), Each(2));
    StepSeconds(63);
    EXPECT_THAT(asked(), Each(2));
}

TEST_F(LoadingTest, WhatASlowServerHasYetToAnswerIsNotAskedAgain) {
    constexpr int kExchange = 201, kBulletins = 206;
    ASSERT_TRUE(visit.Start());
    for (const int message : {kExchange, kBulletins}) visit.server.LoseAnswer(message);
    ASSERT_TRUE(visit.LogInAsGuest());
    visit.server.DelayAnswers(1);
    for (int minute = 0; minute < 3; ++minute) Director::getInstance()->step(60);
    visit.server.DelayAnswers(0);
    StepSeconds(5);
    for (const int message : {kExchange, kBulletins})
        EXPECT_EQ(visit.server.Messages(message).size(), 2u) << message;
}

}  // namespace
