#include <gmock/gmock.h>

#include "app/GameScene.h"
#include "tests/visit/VisitTest.h"

namespace {

using testing::ElementsAre;
using LoadingTest = VisitTest;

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

TEST_F(LoadingTest, WhatItHasAskedForInVainComesLater) {
    constexpr int kActivities = 183, kExchange = 201, kPhoneInfo = 42;
    const auto asked = [this] {
        std::vector<size_t> counts;
        for (const int message : {kActivities, kExchange, kPhoneInfo})
            counts.push_back(visit.server.Messages(message).size());
        return counts;
    };
    ASSERT_TRUE(visit.Start());
    for (const int message : {kActivities, kExchange, kPhoneInfo}) visit.server.LoseAnswer(message);
    ASSERT_TRUE(visit.LogInAsGuest());
    EXPECT_THAT(asked(), ElementsAre(1, 1, 1));
    StepSeconds(63);
    EXPECT_THAT(asked(), ElementsAre(2, 2, 2));
    StepSeconds(63);
    EXPECT_THAT(asked(), ElementsAre(2, 2, 2));
}

}  // namespace
