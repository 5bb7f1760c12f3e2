#include <gmock/gmock.h>

#include "common/BaseText.h"
#include "framework/net/PZWebClient.h"
#include "platform/OsApiBase.h"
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
    void Ask(Window& window, int type) { logic->Send(WebMsgRequest(type), &window); }

    RefPtr<Logic> logic = make<Logic>();
    Window first, second;
};

TEST_F(WebMessagesTest, OneReplyAnswersAllWhoHaveAsked) {
    Ask(first, kRefresh);
    Ask(second, kRefresh);
    EXPECT_THAT(logic->posted, ElementsAre(kRefresh));
    logic->Answer(Reply(kRefresh, 0), kRefresh);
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
    Ask(first, kTouch);
    Ask(first, kTouch);
    EXPECT_THAT(logic->posted, ElementsAre(kTouch, kTouch));
    logic->Answer(Reply(kTouch, 0), kTouch);
    EXPECT_EQ(first.heard.size(), 2u);
    logic->Answer(Reply(kTouch, 0), kTouch);
    EXPECT_EQ(first.heard.size(), 3u);
}

TEST_F(WebMessagesTest, ASilentRefusalLeavesTheWayOpen) {
    Ask(first, kRefresh);
    logic->Answer(Reply(kRefresh, -9999), kRefresh);
    EXPECT_THAT(first.heard, IsEmpty());
    Ask(first, kRefresh);
    EXPECT_EQ(logic->posted.size(), 2u);
}

TEST_F(WebMessagesTest, TheLoadingScreenWaitsForAllReplies) {
    logic->Send(WebMsgRequest(kActivities), WebMsgWay::Background());
    EXPECT_TRUE(logic->IfWaitingHttpMsg());
    logic->ClearUserInfo();
    logic->Answer(Reply(kActivities, 0), kActivities);
    logic->Send(WebMsgRequest(kActivities), WebMsgWay::Background());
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
        const WebMsgResult result = logic->Send(WebMsgRequest(expected.type));
        EXPECT_EQ(result.code, expected.code) << expected.type;
        EXPECT_EQ(result.text, expected.text) << expected.type;
    }
}

TEST_F(WebMessagesTest, NothingIsSentWithoutANetwork) {
    struct Offline : OsApiBase {
        int GetNetStatusID() override { return 0; }
    };
    OsApiBase::Install(std::make_unique<Offline>());
    EXPECT_EQ(logic->Send(WebMsgRequest(kRefresh), &first).code, 1);
    EXPECT_EQ(logic->Send(WebMsgRequest(kLogin), &first).code, -1);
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
    EXPECT_TRUE(lobby->Send(WebMsgRequest(67).Add(int32_t{3}), {}, read).Ok());
    EXPECT_EQ(userId, 4711);
    lobby->Send(WebMsgRequest(kRefresh), &first);
    ASSERT_TRUE(RunUntil([&] { return !first.heard.empty(); }));
    EXPECT_THAT(first.heard, ElementsAre("41:12Log in again"));
}

// Numbers as servers send them, and as they don't.
std::string RandomBody() {
    static constexpr int32_t kNumbers[] = {0, 1, 2, 5, 8, 100, 999, 100000, -1, INT32_MAX, INT32_MIN};
    std::string body;
    for (int left = Random::between(0, 400); left > 0; --left) {
        const int choice = Random::between(0, 3);
        if (choice == 0) body += Packed(static_cast<int32_t>(Random::next()));
        if (choice == 1) body += Packed(FixedText<20>("3|2|80,92#1#5"));
        if (choice > 1) body += Packed(kNumbers[Random::between(0, std::size(kNumbers) - 1)]);
    }
    return body.substr(0, Random::between(0, static_cast<int>(body.size())));
}

TEST_F(WebMessagesTest, NoReplyDoesHarm) {
    for (const WebMessage& message : WebMessages()) {
        if (!message.handle) continue;
        SCOPED_TRACE(message.name);
        for (int round = 0; round < 40; ++round)
            logic->Answer(Reply(message.type, 0, RandomBody()), message.type);
    }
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
