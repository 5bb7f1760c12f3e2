#include <gmock/gmock.h>

#include "app/net/GameLogicLayer.h"
#include "common/BaseText.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "framework/net/PZWebClient.h"
#include "platform/OsApiBase.h"
#include "tests/kit/ByteServer.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/WebServer.h"
#include "tests/lobby/logic/Logic.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

constexpr int kRefresh = 41, kLogin = 146, kTouch = 4117, kActivities = 183;

struct Window : IWebMsgInterface {
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override {
        heard.push_back(std::to_string(type) + ":" + std::to_string(result) + text);
        if (whenHeard) whenHeard();
    }
    std::vector<std::string> heard;
    std::function<void()> whenHeard;
};

class WebMessagesTest : public GameTest {
protected:
    WebMessagesTest() {
        writable.Write("texts.conf", "one\ntwo\nNo network\n");
        g_szBaseText.Load(writable.Path() + "texts.conf");
    }
    void Ask(Window& window, int type) { logic->Send(WebMsgRequest(WebMsgType{type}), &window); }

    RefPtr<Logic> logic = make<Logic>();
    Window first, second;
};

TEST_F(WebMessagesTest, OneReplyAnswersAllWhoHaveAsked) {
    Ask(first, kRefresh);
    Ask(second, kRefresh);
    EXPECT_THAT(logic->posted, ElementsAre(kRefresh));
    logic->Answer(Reply(kRefresh, 0, std::string(48, '\0')), kRefresh);
    EXPECT_THAT(first.heard, ElementsAre("41:0"));
    EXPECT_THAT(second.heard, ElementsAre("41:0"));
    Ask(first, kRefresh);
    EXPECT_EQ(logic->posted.size(), 2u);
}

TEST_F(WebMessagesTest, AListenerMayAskAgainWhileItHears) {
    first.whenHeard = [&] { Ask(first, kRefresh); };
    Ask(first, kRefresh);
    logic->Answer(Reply(kRefresh, 0), kRefresh);
    EXPECT_EQ(logic->posted.size(), 2u);
}

TEST_F(WebMessagesTest, NobodyWhoHasGoneIsCalled) {
    auto gone = std::make_unique<Window>();
    Ask(*gone, kRefresh);
    Ask(first, kRefresh);
    Ask(second, kRefresh);
    gone.reset();
    first.whenHeard = [&] { logic->RemoveWebMsgInterface(&second); };
    logic->Answer(Reply(kRefresh, 0), kRefresh);
    EXPECT_EQ(first.heard.size(), 1u);
    EXPECT_THAT(second.heard, IsEmpty());
}

TEST_F(WebMessagesTest, EachTouchIsAnswered) {
    logic->SendGetDigDigCheckTouchReq(1, 7, 1, &first);
    logic->SendGetDigDigCheckTouchReq(1, 8, 1, &second);
    logic->refusal = kWebNoUrl;
    Window refused;
    logic->SendGetDigDigCheckTouchReq(1, 9, 1, &refused);
    EXPECT_THAT(logic->posted, ElementsAre(kTouch, kTouch, kTouch));
    EXPECT_THAT(refused.heard, ElementsAre("4117:1No network"));
    EXPECT_THAT(first.heard, IsEmpty());
    logic->Answer(Reply(kTouch, 0), kTouch);
    EXPECT_EQ(first.heard.size(), 1u);
    EXPECT_THAT(second.heard, IsEmpty());
    logic->Answer(Reply(kTouch, 0), kTouch);
    EXPECT_EQ(second.heard.size(), 1u);
}

TEST_F(WebMessagesTest, ASilentRefusalLeavesTheWayOpen) {
    Ask(first, kRefresh);
    logic->Answer(Reply(kRefresh, -9999), kRefresh);
    EXPECT_THAT(first.heard, IsEmpty());
    Ask(first, kRefresh);
    EXPECT_EQ(logic->posted.size(), 2u);
}

TEST_F(WebMessagesTest, TheLoadingScreenWaitsForAllReplies) {
    logic->Send(WebMsgRequest(WebMsgType{kActivities}), WebMsgWay::Background());
    EXPECT_TRUE(logic->IfWaitingHttpMsg());
    logic->ClearUserInfo();
    logic->Answer(Reply(kActivities, 0), kActivities);
    logic->Send(WebMsgRequest(WebMsgType{kActivities}), WebMsgWay::Background());
    EXPECT_TRUE(logic->IfWaitingHttpMsg());
    logic->Answer(Reply(kActivities, 5), kActivities);
    EXPECT_FALSE(logic->IfWaitingHttpMsg());
}

TEST_F(WebMessagesTest, ResultsAreToldAsTheMessageWants) {
    struct Case {
        int type, error;
        std::string answer;
        int code;
        std::string text;
    };
    const Case cases[] = {
        {67, 0, Reply(67, 0), 0, ""},
        {67, 0, Reply(67, 12, std::string("No award\0more", 13)), 12, "No award"},
        {67, 0, Reply(67, 12, "No end"), 12, "No end"},
        {67, 0, Reply(99, 0), -999, ""},
        {67, 0, "abc", -999, ""},
        {67, 0, "", -999, ""},
        {67, 8, "", 1, "No network code[8]"},
        {kRefresh, 8, "", 1, "No network"},
        {3, 6, "502", 1, "No network code[6] [502]"},
        {43, 8, "", -1, "No network[8]"},
        {43, 0, Reply(43, 0, "Sent"), 0, "Sent"},
        {198, 0, Reply(0, 0), 0, ""},
    };
    for (const Case& expected : cases) {
        logic->answer = expected.answer;
        logic->error = expected.error;
        const WebMsgResult result = logic->Send(WebMsgRequest(WebMsgType{expected.type}));
        EXPECT_EQ(result.code, expected.code) << expected.type;
        EXPECT_EQ(result.text, expected.text) << expected.type;
    }
}

TEST_F(WebMessagesTest, OnlyPaymentsMayTakeLong) {
    for (const auto& [type, seconds] : {std::pair(181, 30), {kRefresh, 10}, {54, 30}}) {
        logic->Send(WebMsgRequest(WebMsgType{type}));
        EXPECT_EQ(logic->patience, seconds) << type;
    }
}

TEST_F(WebMessagesTest, AListFromBeforeAChangeIsFetchedAnew) {
    constexpr int kCollect = 72, kDeleteFriend = 82, kClaim = 170, kTaskWheel = 4122, kFinishTask = 4124;
    for (const auto& [list, change] : {std::pair(71, kCollect),
                                       {71, kDeleteFriend},
                                       {169, kClaim},
                                       {kRefresh, kClaim},
                                       {kTaskWheel, kFinishTask}}) {
        logic->posted.clear();
        first.heard.clear();
        Ask(first, list);
        logic->Send(WebMsgRequest(WebMsgType{change}));
        logic->Answer(Reply(list, 0, std::string(100, '\0')), list);
        EXPECT_THAT(logic->posted, ElementsAre(list, list));
        EXPECT_THAT(first.heard, IsEmpty());
        logic->Answer(Reply(list, 0, std::string(100, '\0')), list);
        EXPECT_THAT(first.heard, ElementsAre(std::to_string(list) + ":0"));
    }
}

TEST_F(WebMessagesTest, NothingIsSentWithoutANetwork) {
    struct Offline : OsApiBase {
        int GetNetStatusID() override { return kOffline; }
    };
    OsApiBase::Install(std::make_unique<Offline>());
    EXPECT_EQ(logic->Send(WebMsgRequest(WebMsgType{kRefresh}), &first).code, 1);
    EXPECT_EQ(logic->Send(WebMsgRequest(WebMsgType{kLogin}), &first).code, -1);
    OsApiBase::Install(std::make_unique<OsApiBase>());
    EXPECT_THAT(logic->posted, IsEmpty());
    Ask(first, kRefresh);
    EXPECT_THAT(logic->posted, ElementsAre(kRefresh));
}

// The server checks the digest and the signature.
TEST_F(WebMessagesTest, TravelToTheServerAndBack) {
    WebServer server;
    server.On(67, [](Bytes message) { return Packed(ReadRecord<TXWebMsgHead>(message)->iUserID); });
    server.On(kRefresh, [](Bytes) { return WebReply::Refusal(12, "Log in again"); });
    const auto lobby = make<VK_LogicLayer>();
    VK_LogicLayer::m_LobbyInfo.szHttpURL = server.Url();
    PZWebClient::shareWebClient()->AddUrlUseHex(server.Url());
    PZWebClient::shareWebClient()->setUrlUseSSL(server.Url(), true);

    VK_LogicLayer::SetUserIDByEncry(4711);
    int userId = 0;
    const auto read = [&userId](WebMsgReply& reply) { userId = reply.ReadInt(); };
    EXPECT_TRUE(lobby->SendAndRead(WebMsgRequest(WebMsgType{67}).Add(int32_t{3}), read).Ok());
    EXPECT_EQ(userId, 4711);
    lobby->Send(WebMsgRequest(WebMsgType{kRefresh}), &first);
    ASSERT_TRUE(RunUntil([&] { return !first.heard.empty(); }));
    EXPECT_THAT(first.heard, ElementsAre("41:12Log in again"));
}

// The phone may leave its network while the server is still at it.
TEST_F(WebMessagesTest, APaymentGoesOutOnceThoughItsConnectionBreaks) {
    constexpr int kExchange = 181;
    const std::string balance = Reply(kRefresh, 0, std::string(48, '\0'));
    const std::string head = FormatText("HTTP/1.1 200 OK\r\nContent-Length: %d\r\n\r\n", balance.size());
    ByteServer server({{Act::AwaitBytes(1), Act::Send(head + balance), Act::AwaitBytes(600), Act::Reset()},
                       {Act::AwaitBytes(1), Act::Reset()}});
    const auto lobby = make<VK_LogicLayer>();
    VK_LogicLayer::m_LobbyInfo.szHttpURL = "http://127.0.0.1:" + std::to_string(server.Port()) + "/";
    EXPECT_TRUE(lobby->Send(WebMsgRequest(WebMsgType{kRefresh})).Ok());
    EXPECT_TRUE(lobby->Send(WebMsgRequest(WebMsgType{kExchange})).isOpen);
    std::string sent;
    for (const std::string& connection : server.Received()) sent += connection;
    EXPECT_THAT(SplitAtAny(sent, "\r"), testing::Contains(testing::HasSubstr("POST /")).Times(2));
}

// Numbers as servers send them, and as they don't.
std::string RandomBody() {
    static constexpr int32_t kNumbers[] = {0, 1, 2, 5, 8, 100, 999, 100000, -1, INT32_MAX, INT32_MIN};
    std::string body;
    for (int left = Random::between(0, Random::between(0, 3) ? 400 : 2500); left > 0; --left) {
        const int choice = Random::between(0, 3);
        if (choice == 0) body += Packed(static_cast<int32_t>(Random::next()));
        if (choice == 1) body += Packed(FixedText<20>("3|2|80,92#1#5"));
        if (choice > 1) body += Packed(kNumbers[Random::between(0, std::size(kNumbers) - 1)]);
        if (choice == 1 && left % 4 == 0)
            body += Packed(FixedText<20>(left % 8 ? "9223372036854775807" : "-922337203685477580"));
    }
    return body.substr(0, Random::between(0, static_cast<int>(body.size())));
}

// The requests that read their replies themselves, by type.
std::map<int, std::function<WebMsgResult()>> BlockingRequests(Logic& logic) {
    static int a, b, c;
    static int64_t first, second;
    static std::array<int, 6> place;
    static std::vector<OneIslandAwardInfoDef> awards;
    static std::vector<UnionInfo> unions;
    static Logic::FriendRoom room;
    static Logic::OtherAward award;
    return {
        {16, [&] { return logic.SendGetRelief(a); }},
        {17, [&] { return logic.SendSingInAward(a); }},
        {22, [&] { return logic.SendFriendExchangeMoney(9, 1, a, b); }},
        {32, [&] { return logic.SendFindUserNowGame(1, place); }},
        {37, [&] { return logic.SendChangeAwardReq(1, "code"); }},
        {40, [&] { return logic.SendWriteSpreaderIDReq(1, a); }},
        {44, [&] { return logic.SendPhoneBind(1, "0300", "1234", first, second); }},
        {52, [&] { return Clock::advance(300), logic.SendGetSendLogReq(); }},
        {64, [&] { return logic.SendSetSecondPwdReq("secret", a); }},
        {67, [&] { return logic.SendGetVipAwardReq(1, first); }},
        {72, [&] { return logic.SendGameFriendMutualMoney(9, 1, a); }},
        {82, [&] { return logic.SendSetGameFriendRelationReq(1, 1); }},
        {87, [&] { return logic.SendReliefMoneyNum(a); }},
        {96, [&] { return logic.SendCheckFriendRoomCode(1, room); }},
        {98, [&] { return logic.SendGetLevelAward(first, second); }},
        {99, [&] { return logic.SendGetReliefNewByShare(a, 1); }},
        {107, [&] { return logic.SendGetWakeUpGiftReq(); }},
        {108, [&] { return logic.SendGetWakeUpGiftPercentReq(a); }},
        {111, [&] { return logic.SendTJBXConfigReq(); }},
        {112, [&] { return logic.SendTJBXGetBoxRewardReq(1, a, first); }},
        {129, [&] { return logic.SendGetGrowthFundsConfigInfoReq(); }},
        {130, [&] { return logic.SendGetGrowthFundsAward(1); }},
        {148, [&] { return logic.SendSSSTyReq(1); }},
        {151, [&] { return logic.SendChangCode("code", first); }},
        {165, [&] { return logic.SendSearchUnionReq("name", unions); }},
        {166, [&] { return logic.SendJoinUnionReq(1, 0); }},
        {167, [&] { return logic.SendCreateUnionReq("name"); }},
        {170, [&] { return logic.SendUnionGetTaskRewardReq(1); }},
        {172, [&] { return logic.SendGetUnionStoreHistoryReq(); }},
        {177, [&] { return logic.SendUnionCunBoxInfoReq(); }},
        {178, [&] { return logic.SendPackageUsePropReq(1, 1, first); }},
        {180, [&] { return logic.SendGetOtherAwardReq(1, award); }},
        {181, [&] { return logic.SendShopChangePropReq(1, a, b, c); }},
        {184, [&] { return logic.SendYunDaoDrawReq(first); }},
        {185, [&] { return logic.SendYunDaoReplaceReq(1); }},
        {191, [&] { return logic.SendUnionGetBoxRewardReq(1, a); }},
        {195, [&] { return logic.SendYunDaoDingZhiReq(1, 1, "80"); }},
        {196, [&] { return logic.SendGetSendInfoReq(1); }},
        {202, [&] { return logic.SendGetSlotsChallengeSignReq(); }},
        {4121, [&] { return logic.SendGetIslandRewardReq(1, false, awards); }},
        {4124, [&] { return logic.SendFinishTaskWheelReq(1); }},
    };
}

// The messages take turns, so that each meets what the others have left in the records.
TEST_F(WebMessagesTest, NoReplyDoesHarm) {
    const auto blocking = BlockingRequests(*logic);
    for (int round = 0; round < 40; ++round) {
        for (const WebMessage& message : WebMessages()) {
            SCOPED_TRACE(message.name);
            logic->answer = Reply(message.type, 0, RandomBody());
            if (message.handle) logic->Answer(logic->answer, message.type);
            if (blocking.contains(message.type)) blocking.at(message.type)();
        }
    }
}

TEST_F(WebMessagesTest, ACutReplyFailsAndChangesNothing) {
    auto requests = BlockingRequests(*logic);
    requests[3] = [&] { return logic->SendGetGameConfReq(); };
    requests[kRefresh] = [&] { return logic->SendRefreshUserInfo(); };
    requests[kLogin] = [&] { return logic->SendUserLogin(1, "token"); };
    // The type, and a body that ends within the last field that matters.
    const std::pair<int, size_t> cases[] = {
        {3, 5687}, {kLogin, 2007}, {kRefresh, 23}, {16, 7},   {37, 35}, {40, 7},    {67, 23}, {99, 7},
        {112, 7},  {167, 3},       {178, 35},      {181, 11}, {184, 3}, {196, 211}, {202, 3}, {4121, 7},
        {17, 3},   {22, 3},        {32, 23},       {72, 3},   {82, 3},  {87, 3},    {96, 3},  {107, 131},
        {108, 3},  {130, 3},       {151, 3},       {166, 3},  {180, 3}, {185, 35},  {195, 3}};
    for (const auto& [type, length] : cases) {
        Purse::TakeOver(Purse::kCoins, 500);
        logic->m_LobbyInfo.iShareReturnSwitch = 1;
        logic->answer = Reply(type, 0, std::string(length, '7'));
        EXPECT_EQ(requests.at(type)().code, -999) << type;
        EXPECT_EQ(logic->m_UserInfo.iMoney, 500) << type;
        EXPECT_EQ(logic->m_LobbyInfo.iShareReturnSwitch, 1) << type;
    }
}

TEST_F(WebMessagesTest, AReplyMayEndWithItsLastText) {
    int kind = 0;
    int64_t amount = 0;
    logic->answer = Reply(112, 0, Packed(int32_t{310}, std::string("2500"), '\0'));
    EXPECT_TRUE(logic->SendTJBXGetBoxRewardReq(1, kind, amount).Ok());
    EXPECT_EQ(amount, 2500);

    // Half a code would lock the guest out.
    for (const std::string& code : {std::string("whole") + '\0', std::string("ha")}) {
        logic->answer = Reply(145, 0, Packed(int32_t{4711}, FixedText<32>("token"), code));
        EXPECT_TRUE(logic->SendGuestLogin().Ok());
        EXPECT_EQ(logic->m_UserLoginInfo.szGuestCode, "whole");
    }
}

TEST_F(WebMessagesTest, RacesAndSmallWindowsAreReportedAsGameStates) {
    WebServer server;
    GameLogicLayer::shareGameLogicLayer()->SetLogHttpUrl(server.Url());
    logic->SendGetCoinActSettlementInfoReq(WebMsgWay::Background());
    logic->CallBackIntoPip(1);
    ASSERT_TRUE(RunUntil([&] { return server.Messages(18).size() == 2; }));
    EXPECT_THAT(server.Messages(18)[0].substr(sizeof(TXWebMsgHead)), testing::StartsWith(Packed(4, 78)));
    EXPECT_THAT(server.Messages(18)[1].substr(sizeof(TXWebMsgHead)), testing::StartsWith(Packed(6, 74)));
    EXPECT_THAT(logic->posted, ElementsAre(4113));
}

TEST(WebMsgReplyTest, ListsEndWithWhatArrived) {
    const std::string reply = Reply(67, 0, Packed(int32_t{3}, int32_t{4}, FixedText<20>("-12"), "xx"));
    WebMsgReply reader(AsBytes(reply));
    EXPECT_THAT(reader.ReadList<int32_t>(2), ElementsAre(3, 4));
    EXPECT_EQ(reader.ReadAmount(), -12);
    EXPECT_THAT(reader.ReadList<int32_t>(INT32_MAX), IsEmpty());
    reader.Seek(8);
    EXPECT_THAT(reader.ReadList<int32_t>(4, 3), IsEmpty());
    EXPECT_THAT(reader.ReadList<int32_t>(-1), IsEmpty());
    EXPECT_EQ(reader.ReadIntAt(1000), 0);
}

}  // namespace
