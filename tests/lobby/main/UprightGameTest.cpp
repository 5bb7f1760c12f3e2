// An upright game turns the screen while the lobby is hidden behind it.
#include "lobby/main/CommonEvent.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "tests/kit/ClearHooks.h"
#include "tests/kit/GameTest.h"
#include "tests/visit/Visit.h"

namespace {

class UprightGame : public GameTest {
protected:
    ~UprightGame() override { ClearHooks("lobby/main/hooks/"); }
    static void Tell(int event, int value = 0) {
        VK_QvLobbyLayer::sharedLobbyLayer()->CallBackCommEvent(event, value, 0, 0, 0, 0);
    }
    std::vector<Vec2> Places() {
        std::vector<Vec2> places;
        for (const char* part : {"pBtnUserInfo", "pBtnAddMoney", "pBtnSet", "pBtnActivity"})
            places.push_back(Find(part) ? Find(part)->convertToWorldSpaceAR({}) : Vec2());
        return places;
    }

    Visit visit{*this};
};

// Coins have come, an activity has begun, and before that the player has unfolded his phone.
TEST_F(UprightGame, LeavesAllPartsOfTheLobbyWhereTheyStood) {
    constexpr int kUpright = 1;
    static bool activityRuns = true;
    PopActHooks::buttonShows = [] { return activityRuns; };
    ASSERT_TRUE(visit.Start() && visit.LogInAsGuest());
    const std::vector<Vec2> before = Places();
    const auto refresh = [] {
        Director::getInstance()->getEventDispatcher()->dispatchCustomEvent("COMMON_ACTIVITY_REFRESH");
        VK_QvLobbyLayer::sharedLobbyLayer()->CallBackRefreshUserInfo();
    };
    activityRuns = false;
    refresh();
    EXPECT_FALSE(Find("pBtnActivity"));

    Director::getInstance()->getWindow()->setFrameSize(1280, 1000);
    Tell(kCommonScriptGameBegins, kUpright);
    ASSERT_EQ(Director::getInstance()->getWinSize().width, 720);
    activityRuns = true;
    refresh();
    Tell(kCommonScriptGameHasEnded);
    EXPECT_EQ(Places(), before);
}

}  // namespace
