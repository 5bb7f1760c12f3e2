// What belongs to one login ends with it.
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/PopupQueueHooks.h"
#include "tests/kit/ClearHooks.h"
#include "tests/kit/GameTest.h"
#include "tests/visit/Visit.h"

namespace {

class SecondLogin : public GameTest {
protected:
    ~SecondLogin() override { ClearHooks("lobby/main/hooks/"); }

    // A player with 1,000 coins, and that number at that byte of the server's reply.
    void LetInWith(size_t at, int32_t value) {
        constexpr int kUser = 146, kHead = 8;
        const std::string player = visit.SetPlayer("Ann", 1000).replace(at - kHead, 4, Packed(value));
        visit.server.On(kUser, [player](Bytes) { return player; });
    }
    void LogOut() {
        VK_QvLobbyLayer::sharedLobbyLayer()->OnQuitLobby(nullptr);
        ASSERT_TRUE(RunUntil([&] { return Find("pBtnGuestLogin"); }));
        StepSeconds(1);
    }

    Visit visit{*this};
};

TEST_F(SecondLogin, HasItsOwnPopUpsAndGetsItsKeptBackCoins) {
    constexpr size_t kSecondAward = 388;
    LetInWith(kSecondAward, 300);
    int loginChains = 0;
    PopupQueueHooks::findLoginEvent = [&] { return ++loginChains, 0; };
    ASSERT_TRUE(visit.Start());
    for (const int login : {1, 2}) {
        SCOPED_TRACE(login);
        ASSERT_TRUE(visit.LogInAsGuest());
        EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 700);
        Tap("BtnGreen");
        EXPECT_TRUE(RunUntil([&] { return loginChains == login; }));
        EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 1000);
        LogOut();
    }
}

TEST_F(SecondLogin, OnTheNextDayBringsTheOfferOfFeatureCardsAgain) {
    constexpr int kFeatureCards = 43, kFlags = 344, kFirstLoginOfTheDay = 1 << 2;
    ASSERT_TRUE(visit.Start());
    ASSERT_TRUE(visit.LogInAsGuest());
    UserDefault& settings = *UserDefault::getInstance();
    const std::string keys[] = {VK_LogicLayer::GetLocalStringForUserDefault(0, kFeatureCards),
                                VK_LogicLayer::GetLocalStringForUserDefault(1, kFeatureCards)};
    for (const std::string& key : keys) settings.setIntegerForKey(key, 1);
    LogOut();
    LetInWith(kFlags, kFirstLoginOfTheDay);
    ASSERT_TRUE(visit.LogInAsGuest());
    for (const std::string& key : keys) EXPECT_EQ(settings.getIntegerForKey(key), 0) << key;
}

TEST_F(SecondLogin, DoesNotBringTheWindowsToWhichTheLastPlayerWouldHaveGoneBack) {
    std::vector<std::string> opened;
    for (const std::string window : {windows::kShop, windows::kMoreGames})
        Windows::Add(window, [&opened, window](const WindowRequest&) {
            opened.push_back(window);
            return Node::create();
        });
    ASSERT_TRUE(visit.Start());
    ASSERT_TRUE(visit.LogInAsGuest());
    LobbyEntry::m_iShopBackFlag = 1;          // he looked at the VIP levels from the shop,
    LobbyEntry::m_iIfShowMoreGameLayer = -1;  // and the panel of more games is open
    LogOut();
    ASSERT_TRUE(visit.LogInAsGuest());
    VK_QvLobbyLayer::sharedLobbyLayer()->ResumePopups();
    StepSeconds(1);
    EXPECT_THAT(opened, testing::IsEmpty());
    for (const char* window : {windows::kShop, windows::kMoreGames})
        Windows::Add(window, [](const WindowRequest&) { return nullptr; });
}

}  // namespace
