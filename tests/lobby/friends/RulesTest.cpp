#include "lobby/friends/FriendRules.h"
#include "tests/kit/GameTest.h"

using FriendRules = GameTest;

static std::vector<int> IdsOf(const std::vector<CLGameFriendInfo>& friends) {
    std::vector<int> ids;
    for (const CLGameFriendInfo& info : friends) ids.push_back(info.iUserID);
    return ids;
}

TEST_F(FriendRules, TheSampleLeadsTheFriendsAndWaitingGiftsLeadTheGifts) {
    const int now = VK_LogicLayer::GetServerTime();
    std::vector<CLGameFriendInfo> friends = {{.iUserID = 1},
                                             {.iUserID = 2, .iLastOnlineTime = now - 500, .iGetFlag = 1},
                                             {.iUserID = 3, .iLastOnlineTime = now - 50},
                                             {.iUserID = 4, .iOnlineState = 12},
                                             {.iUserID = 10000, .iLastOnlineTime = now - 900}};
    std::ranges::sort(friends, SortFriendInfo);
    EXPECT_THAT(IdsOf(friends), testing::ElementsAre(10000, 4, 3, 2, 1));
    std::ranges::sort(friends, SortFriendInfo2);
    EXPECT_THAT(IdsOf(friends), testing::ElementsAre(2, 4, 3, 10000, 1));
}

TEST_F(FriendRules, TellsHowLongAFriendHasBeenAway) {
    std::string lines;
    const std::map<int, const char*> texts = {{62, "never"},   {255, "online"}, {256, "just now"},
                                              {257, "%d min"}, {258, "hours"},  {259, "%d days"}};
    for (int entry = 1; entry <= 259; ++entry)
        lines += (texts.contains(entry) ? texts.at(entry) : "-") + std::string("\n");
    VK_QvGameText::g_szGameText.Load(shipped.Write("texts.conf", lines));

    const int now = VK_LogicLayer::GetServerTime();
    const std::tuple<int, int, const char*> cases[] = {
        {0, now, "never"},      {0, 299, "just now"}, {0, 300, "5 min"},      {0, 3599, "59 min"},
        {0, 86399, "23 hours"}, {0, 86400, "1 days"}, {999, 43200, "online"}, {5, 43201, "12 hours"}};
    for (const auto& [state, ago, text] : cases) EXPECT_EQ(WhereaboutsOf(state, now - ago).text, text);
}

TEST_F(FriendRules, SearchesIdsBeforeNames) {
    const std::vector<CLGameFriendInfo> friends = {{123, "Al"}, {7, "x123"}, {8, "4294967419"}, {9, "al 45"}};
    const std::pair<const char*, std::vector<int>> cases[] = {
        {"123", {123}}, {"45", {9}}, {"Al", {123}}, {"4294967419", {8}}, {"00000000123", {}}};
    for (const auto& [text, ids] : cases) EXPECT_EQ(IdsOf(SearchFriends(friends, text)), ids) << text;
}
