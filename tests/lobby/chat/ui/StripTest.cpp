#include "tests/lobby/chat/ui/ChatScreenTest.h"

using testing::SizeIs;

namespace {

using ChatStrip = ChatScreenTest;

TEST_F(ChatStrip, ShowsTheBeginningOfWhatThePlayerMayRead) {
    const struct {
        int kind;
        std::string text, line;
        bool shows;
    } cases[] = {
        {ChatServer::kWorld, "a\U0001F603b\nsecond line", "a*b", true},
        {ChatServer::kUnion, "15*&^@#$*guild", "guild", true},
        {ChatServer::kFriend, "friend", "friend", true},
        {ChatServer::kVip, "vip", "vip", false},
        {ChatServer::kInvitation, "notice", "notice", false},
    };
    for (const auto& each : cases) {
        Say(each.kind, bob, each.text);
        EXPECT_EQ(Find(each.line) != nullptr, each.shows) << each.text;
    }
    StepSeconds(2.5f);
    EXPECT_FALSE(Find("Dian")) << "a friend's message can't be read anywhere";

    for (const char* text : {"1", "2", "3", "4th", "5th"}) Say(ChatServer::kWorld, bob, text);
    EXPECT_TRUE(Find("4th"));
    EXPECT_FALSE(Find("5th"));
}

TEST_F(ChatStrip, ATapLeadsToTheVipsOnlyWhileTheirNoticeShows) {
    RunningLobby()->setVisible(false);  // as a game does it
    Say(ChatServer::kVip, cleo, kWin);
    RunningLobby()->setVisible(true);
    EXPECT_FALSE(Find("vip_chat"));
    Say(ChatServer::kVip, cleo, kWin);
    Say(ChatServer::kWorld, bob, "hidden");
    ASSERT_TRUE(Find("vip_chat"));
    EXPECT_FALSE(Find("hidden"));
    Screenshot("chat_strip_vip.png");
    OpenChat();
    EXPECT_TRUE(IsOnTab("TabVip"));
    Answer("BtnCloseChat");

    StepSeconds(5);
    Say(ChatServer::kVip, cleo, kWin);
    EXPECT_FALSE(Find("vip_chat"));
    Say(ChatServer::kPrivate, bob, "psst");
    EXPECT_TRUE(Find("Dian"));
    OpenChat();
    EXPECT_TRUE(IsOnTab("TabPrivate"));
    Answer("BtnCloseChat");
    StepSeconds(2);
    EXPECT_FALSE(Find("Dian"));

    Clock::advance(600);
    Say(ChatServer::kVip, cleo, kWin);
    EXPECT_TRUE(Find("vip_chat"));
}

TEST_F(ChatStrip, KeepsTryingToConnect) {
    chat.Refuse();
    chat.Cut();
    StepSeconds(21);
    EXPECT_THAT(chat.Messages(kGameAuthenReq), SizeIs(testing::Ge(2)));
    chat.Admit({});
    StepSeconds(20);
    Say(ChatServer::kWorld, bob, "back");
    EXPECT_TRUE(Find("back"));
}

TEST_F(ChatStrip, TheQuizBadgeCountsDown) {
    chat.TellQuiz(0, 63, 5, 1);
    Step(2);
    static_cast<Lobby_SmallChatLayer*>(Find("BtnSmallChat")->getParent()->getParent())->CreateQuestionNode();
    EXPECT_EQ(TextOf("Node_Before"), "01:03");
    StepSeconds(4);
    EXPECT_TRUE(Find("Quiz in"));
    Clock::advance(60);
    StepSeconds(1.1f);
    EXPECT_TRUE(Find("Quiz now") && !Find("Text_Time"));
}

}  // namespace
