#include <mutex>

#include "framework/net/PZWebClient.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/Lobby_ChatLayer.h"
#include "lobby/friends/VK_QvFriendLayer.h"
#include "lobby/main/hooks/FriendsHooks.h"
#include "tests/lobby/friends/FriendsTest.h"

namespace {

class FriendsWindow : public FriendsTest {
protected:
    using FriendsTest::FriendsTest;
    void OpenFriends() {
        Lobby().CallBackLobbyEvent(kActionFriends);
        StepSeconds(0.4f);
    }
    void Start() {
        LogIn();
        OpenFriends();
    }
    Node* Of(int player, std::string_view part) { return PartOfRow(*this, "Player", player, part); }
    bool Lists(int player) { return Find(FormatText("Player%d", player)) != nullptr; }
    void Search(const std::string& text) {
        Type("SearchBox", text);
        Press("BtnSearch");
    }
    bool HasDot(const char* tab) { return Find(tab)->find("TabDot") != nullptr; }
};

TEST_F(FriendsWindow, ApplicationsAreAnsweredAndFailuresChangeNothing) {
    books->applications.push_back({.iUserID = 10000, .szNickName = "Quib"});
    Start();
    EXPECT_TRUE(HasDot("TabGifts"));
    EXPECT_FALSE(HasDot("TabGameFriends"));
    Press("BtnApplications");

    phone->network = 0;
    Press(Of(kDan, "BtnAccept"));
    Confirm(kNoServer);
    phone->network = 2;
    Logic().m_GameFriendSumInfo.iMaxFriendNum = 2;
    Press(Of(kDan, "BtnAccept"));
    Confirm(LobbyText(271) + "," + LobbyText(272));
    Logic().m_GameFriendSumInfo.iMaxFriendNum = 50;

    EXPECT_FALSE(Of(10000, "BtnRefuse")->isVisible());
    Press(Of(10000, "BtnAccept"));
    EXPECT_EQ(Count(82), 0);
    PressTwice(Of(kDan, "BtnAccept"));
    StepSeconds(0.4f);
    EXPECT_EQ(Count(82), 1);
    EXPECT_TRUE(Find(LobbyText(248)));
    Press("BtnClosePanel");
    EXPECT_TRUE(Lists(kDan) && Lists(10000) && Find("Friends: 4/50"));

    // The hidden panel keeps no touch from the list.
    Press(Of(10000, "BtnCoins"));
    Confirm(LobbyText(300));
    EXPECT_EQ(Logic().m_SendMoneyToUser.iUserId, 0);
}

TEST_F(FriendsWindow, GiftsGoOnceAndOnlyWithANetwork) {
    Start();
    phone->network = 0;
    Press(Of(kBob, "BtnGift"));
    Confirm(kNoServer);
    phone->network = 2;
    PressTwice(Of(kBob, "BtnGift"));
    EXPECT_TRUE(RunUntil([&] { return Count(72) > 0; }));
    EXPECT_EQ(Count(72), 1);  // which also waits for the server's work
    EXPECT_EQ(books->friends[0].iGiveFlag, 1);

    Press("TabGifts");
    EXPECT_FALSE(HasDot("TabGifts") || Lists(kBob));
    Press(Of(kCleo, "BtnCollect"));
    CollectAward();
    EXPECT_EQ(User().iMoney, books->coins);
    EXPECT_EQ(User().iMoney, 20'005'000);
    EXPECT_EQ(User().iFriendMutualNum, 0);

    Logic().m_GameFriendSumInfo.iMaxGiveNum = 1;
    Press(Of(kCleo, "BtnGiveBack"));
    Confirm(LobbyText(269));
    EXPECT_EQ(Count(72), 2);
    const size_t lists = Count(71);
    Press("TabGameFriends");
    EXPECT_EQ(Count(71), lists);
}

TEST_F(FriendsWindow, AGiftShowsThoughTheListComesAfterThePage) {
    LogIn();
    Logic().m_vcGameFriendInfo.clear();
    Logic().m_iGameFriendTime = 0;
    server.DelayAnswers(1.5);
    OpenFriends();
    Press("TabGifts");
    EXPECT_TRUE(Find(LobbyText(250)));
    EXPECT_TRUE(RunUntil([&] { return Find("BtnCollect") != nullptr; }));
}

TEST_F(FriendsWindow, HeadsLetOtherRequestsGoFirst) {
    constexpr int kHead = 25, kCoins = 41;
    for (int id = 6001; id <= 6005; ++id) books->friends.push_back({.iUserID = id, .szNickName = "Quib"});
    LogIn();
    std::mutex lock;
    std::vector<int> heard;
    for (const int type : {kHead, kCoins})
        server.On(type, [&, type](Bytes) {
            const std::lock_guard guard(lock);
            heard.push_back(type);
            return WebReply::Refusal(9, "Not now.");
        });
    server.DelayAnswers(1);
    OpenFriends();
    Logic().SendRefreshUserInfo(WebMsgWay::Background());
    ASSERT_TRUE(RunUntil([] { return !PZWebClient::IsBusy(); }, 30));
    EXPECT_GE(heard.size(), 6u);
    EXPECT_EQ(std::ranges::find(heard, kCoins) - heard.begin(), 1) << "only the one that was under way";
    for (const int type : {kHead, kCoins}) server.On(type, [](Bytes) { return ""; });
}

TEST_F(FriendsWindow, ShortRepliesChangeNothing) {
    Start();
    for (const int type : {71, 72, 103}) server.On(type, [](Bytes) { return ""; });
    server.On(82, [](Bytes) { return Packed(int32_t{1}, int32_t{kDan}); });
    Logic().m_iGameFriendTime = 0;
    Press("TabGameFriends");
    EXPECT_TRUE(Lists(kBob));
    Press("BtnApplications");
    Press(Of(kDan, "BtnAccept"));
    Confirm(kNoServer);
    EXPECT_TRUE(Lists(kDan));
    Press("BtnClosePanel");
    Press("BtnAddFriend");
    Search("5004");
    Confirm(kNoServer);
    Press("BtnClosePanel");
    Press("TabGifts");
    Press(Of(kCleo, "BtnCollect"));
    Confirm(kNoServer);
    EXPECT_TRUE(Find("BtnCollect"));
}

TEST_F(FriendsWindow, FindsAPlayerAndApplies) {
    Start();
    for (int met = 1; met <= 10; ++met) Logic().AddTJFriendInfo({.iUserID = met, .fLevel = 3.5f});
    Press("BtnAddFriend");
    EXPECT_TRUE(Lists(10) && Lists(7) && !Lists(6));
    for (int batch = 0; batch < 3; ++batch) Press("BtnOtherPlayers");
    EXPECT_TRUE(Lists(1) && !Lists(2));

    // The first is Eve's id, but for the 33rd bit.
    for (const auto& [typed, text] : {std::pair("4294972300", LobbyText(kTextIsNoId)),
                                      {"12x", LobbyText(kTextIsNoId)},
                                      {"4711", LobbyText(273)},
                                      {"77", "There is no such player."}}) {
        Search(typed);
        Confirm(text);
    }
    Search("5004");
    Search("5004");
    EXPECT_EQ(Count(103), 2);

    Press(Of(kEve, "BtnApply"));
    Type("ApplicationText", "   ");
    phone->network = 0;
    Press("BtnSendApplication");
    Confirm(kNoServer);
    EXPECT_TRUE(Find("BtnApply"));
    phone->network = 2;
    Press("BtnSendApplication");
    Confirm(LobbyText(253));
    ASSERT_EQ(Count(80), 1);
    EXPECT_EQ(server.Messages(80)[0].substr(148), Packed(kEve, FixedText<256>("I'm Ann. Let's be friends!")));
    EXPECT_FALSE(Find("BtnApply") || Find("BtnSendApplication"));
    Press("BtnClosePanel");
    EXPECT_FALSE(Find(LobbyText(356)));
}

TEST_F(FriendsWindow, TheCardTurnsPagesBlocksAndDeletes) {
    Start();
    Press(Of(kBob, "BtnDetails"));
    const auto canTurn = [&](const char* arrow) { return Find<ui::Button>(arrow)->isEnabled(); };
    EXPECT_FALSE(canTurn("BtnPageUp"));
    Drag({640, 270}, {600, 270});
    EXPECT_TRUE(canTurn("BtnPageUp") && !canTurn("BtnPageDown"));
    EXPECT_TRUE(Find(VK_LogicLayer::GetGameName(12))) << "which has no picture";
    Press("BtnBlockFriend");
    Confirm(LobbyText(266));
    EXPECT_FALSE(static_cast<ui::Button*>(Of(kBob, "BtnChat"))->isEnabled());

    Press(Of(kCleo, "BtnDetails"));
    Press("BtnDeleteFriend");
    Confirm("Delete Cleo");
    EXPECT_TRUE(!Lists(kCleo) && Find("Friends: 1/50"));
    chat.TellPlace(kBob, 999, 0, VK_LogicLayer::GetServerTime());
    EXPECT_TRUE(RunUntil([&] { return Find("(online: 1)") && Find("Online"); }));

    Press(Of(kBob, "BtnDetails"));
    Press("BtnChatWithFriend");
    Confirm(LobbyText(268));
    EXPECT_TRUE(Lobby_ChatLayer::shared() && !Find("Friend_Layer"));

    // The chat's card leaves the deed to the chat.
    int chosen = 0;
    Lobby().addChild(FriendsHooks::friendCard({kDan, "Dan"}, [&](int choice) { chosen = choice; }));
    StepSeconds(0.4f);
    Press("BtnDeleteFriend");
    Confirm("Delete Dan");
    EXPECT_EQ(chosen, 1);
    EXPECT_EQ(Count(82), 2);
}

TEST_F(FriendsWindow, ABlockedFriendIsSilentUntilThePlayerTakesHimOffTheList) {
    Start();
    const auto bobWrites = [this](const char* text) {
        chat.Say(ChatServer::kPrivate, {kBob, "Bob"}, text);
        StepSeconds(0.4f);
    };
    for (const int question : {266, 268}) {
        Press(Of(kBob, "BtnDetails"));
        Press("BtnBlockFriend");
        Confirm(LobbyText(question));
        bobWrites("Can you hear me?");
    }
    EXPECT_FALSE(LobbyChat().HasUnreadPrivateMsg());
    phone->network = 0;
    Press("BtnUnblock5001");
    Confirm(kNoServer);
    phone->network = 2;
    Press("BtnUnblock5001");
    bobWrites("And now?");
    Press("TabPrivate");
    EXPECT_TRUE(Find("And now?") && !Find("Can you hear me?"));
}

TEST_F(FriendsWindow, ABatchThatComesDuringASearchIsListedAfterIt) {
    Start();
    Press("TabSocialFriends");
    Type("SearchBox", "Finn");
    server.DelayAnswers(1);
    Tap("BtnMoreFriends");
    Tap("BtnSearch");
    ASSERT_TRUE(RunUntil([] { return Logic().m_vcFBFriendInfo.size() == 2; }));
    EXPECT_TRUE(Lists(kFinn) && !Lists(kGus));
    Press("BtnReturn");
    EXPECT_TRUE(Lists(kGus) && Find("Friends: 2") && !Find("BtnMoreFriends"));

    Press("BtnShareLine");
    EXPECT_THAT(Device().shared, testing::StartsWith("12|"));
    Press("BtnShareFB");
    EXPECT_THAT(Device().shared, testing::StartsWith("7|"));
}

TEST_F(FriendsWindow, OfflineNoPageWaits) {
    LogIn();
    Logic().m_vcGameFriendInfo.clear();
    Logic().m_iGameFriendTime = 0;
    phone->network = 0;
    OpenFriends();
    for (const auto& [view, text] : {std::pair(0, 244), {1, 246}, {2, 250}, {4, 248}, {5, 254}}) {
        VK_QvFriendLayer::sharedFriendLayer()->ShowCurView(view);
        EXPECT_TRUE(Find(LobbyText(text))) << view;
    }
    phone->network = 2;
    Press("TabGetPropLog");
    Press("TabSysLog");
    EXPECT_TRUE(Find("Cleo is your friend now."));
}

struct FriendsOfAGuest : FriendsWindow {
    FriendsOfAGuest() : FriendsWindow({.hasSocialLogin = false}) {}
};

TEST_F(FriendsOfAGuest, AreNotAskedOfTheSocialNetwork) {
    Start();
    Press("TabSocialFriends");
    EXPECT_TRUE(Find(LobbyText(247)) && Find("BtnSocialLogin"));
    EXPECT_EQ(Count(73), 0);
}

}  // namespace
