#include <gmock/gmock.h>

#include "app/hooks/ChatHooks.h"
#include "tests/kit/GameTest.h"
#include "tests/lobby/logic/Logic.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr int kFriends = 71, kRelation = 82, kProxies = 23;

class FriendsTest : public GameTest {
protected:
    ~FriendsTest() override {
        logic->ClearUserInfo();
        ChatHooks::friendAdded.Clear();
    }
    RefPtr<Logic> logic = make<Logic>();
};

TEST_F(FriendsTest, AnAcceptedPlayerIsAFriendEverywhere) {
    int told = 0;
    ChatHooks::friendAdded = [&](int userId) { told = userId; };
    logic->m_vcGameFDApplyUserInfo.emplace_back().iUserID = 5;
    logic->m_vcFBFriendInfo.emplace_back().iUserID = 5;
    GameFriendRecord record{};
    record.iUserID = 5;
    record.szNickName.Set("Ann");
    logic->answer = Reply(kRelation, 0, Packed(int32_t{1}, record));
    EXPECT_TRUE(logic->SendSetGameFriendRelationReq(VK_LogicLayer::kFriendAccept, 5).Ok());
    ASSERT_EQ(logic->FindGameFriend(5), 0);
    EXPECT_EQ(logic->m_vcGameFriendInfo[0].szNickName, "Ann");
    EXPECT_EQ(logic->m_vcFBFriendInfo[0].iGameFriendState, 2);
    EXPECT_THAT(logic->m_vcGameFDApplyUserInfo, IsEmpty());
    EXPECT_EQ(told, 5);

    logic->answer = Reply(kRelation, 0, Packed(int32_t{3}));
    logic->SendSetGameFriendRelationReq(VK_LogicLayer::kFriendDelete, 5);
    EXPECT_EQ(logic->FindGameFriend(5), -1);

    logic->Answer(Reply(kFriends, 0, Packed(GameFriendSumInfo{})), kFriends);
    EXPECT_EQ(logic->m_vcFBFriendInfo[0].iGameFriendState, 0) << "nor among those of the social network";
}

TEST_F(FriendsTest, ProxiesAreAskedForAnewWhenThreeFail) {
    std::string list = Reply(kProxies, 0, Packed(int32_t{5}));
    for (uint8_t last = 1; last <= 5; ++last)
        list += Packed(uint8_t{10}, uint8_t{0}, uint8_t{0}, last, int32_t{80});
    logic->Answer(list, kProxies);
    std::string host;
    int port = 0;
    for (int failed = 1; failed <= 3; ++failed) {
        EXPECT_THAT(logic->posted, IsEmpty());
        ASSERT_TRUE(logic->GetProxyInfo(host, port));
        const std::string first = host;
        ASSERT_TRUE(logic->GetProxyInfo(host, port));
        EXPECT_EQ(host, first);  // it's in use
        logic->SetProxyNotConnectIP(host);
    }
    EXPECT_THAT(logic->posted, ElementsAre(kProxies));
    EXPECT_EQ(port, 80);
}

}  // namespace
