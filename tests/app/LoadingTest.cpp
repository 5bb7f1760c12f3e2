#include "app/GameScene.h"
#include "tests/visit/VisitTest.h"

namespace {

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

}  // namespace
