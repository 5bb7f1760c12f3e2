#include <numeric>

#include "common/pieces/Placing.h"
#include "engine/core/Census.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "lobby/main/hooks/FriendsHooks.h"
#include "lobby/main/hooks/SendCoinsHooks.h"
#include "lobby/news/bars/GameTopBull.h"
#include "lobby/rankings/card/VK_QvRankingUserDetails.h"
#include "tests/kit/FrameWatch.h"
#include "tests/lobby/chat/ui/ChatScreenTest.h"
#include "tests/lobby/rankings/card/CardArt.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

class ChatWindow : public ChatScreenTest {
protected:
    ui::ListView& List() const { return *Find<ui::ListView>("MessageList"); }
    // Whether its list shows the whole row that has this.
    bool IsRowInSight(const std::string& name) const {
        const Node *row = Find(name)->getParent(), *list = row->getParent()->getParent();
        const float y = row->convertToWorldSpace({}).y - list->convertToWorldSpace({}).y;
        return y > -1 && y + HeightOf(row) < HeightOf(list) + 1;
    }
};

TEST_F(ChatWindow, SendsWhatMayBeSentToTheChannelOfTheTab) {
    OpenChat();
    for (const auto& [typed, toast] : {std::pair{"", "Write something first."},
                                       {"   ", "Write something first."},
                                       {"a\u4E2Db", "Chinese characters aren't allowed."}}) {
        Write(typed);
        EXPECT_TRUE(Find(toast)) << typed;
        EXPECT_EQ(Typed(), "");
    }
    Type("ChatInput", std::string(256, 'x'));
    Answer("BtnShowFace");
    Answer("BtnFace7");
    EXPECT_EQ(Typed(), std::string(256, 'x') + "\U0001F616");
    Answer("BtnSend");
    EXPECT_FALSE(Find("BtnFace7"));

    Answer("TabVip");
    Write(kWin);
    Answer("TabUnion");
    Write("a*&^@#$*b");
    EXPECT_TRUE(Find("ab"));
    Answer("TabPrivate");
    Write("anybody?");
    EXPECT_TRUE(Find("Choose somebody to write to."));
    Answer("TabBlacklist");
    Write("to all");
    EXPECT_TRUE(IsOnTab("TabWorld"));

    EXPECT_THAT(chat.Texts(ChatServer::kToWorld), ElementsAre(std::string(256, 'x'), "to all"));
    EXPECT_THAT(chat.Texts(ChatServer::kToVips), ElementsAre("1302500001"));
    EXPECT_THAT(chat.Texts(ChatServer::kToUnion), ElementsAre("15*&^@#$*ab"));
    EXPECT_THAT(chat.Texts(ChatServer::kToPlayer), IsEmpty());
}

TEST_F(ChatWindow, TellsWhyThePlayerCannotWrite) {
    OpenChat();
    for (const auto& [lock, value, text] : {std::tuple{1, 9, "You can write from level 9."},
                                            {2, 3, "You can write from VIP Gold."},
                                            {3, 50'005, "You can write with 50.0K coins."}}) {
        Allow({.worldLock = lock, .worldLockValue = value});
        EXPECT_EQ(TextOf("BtnLock"), text);
        EXPECT_FALSE(Find("ChatInput"));
    }
    Answer("TabVip");
    Write("locked too");
    EXPECT_EQ(Typed(), "locked too");

    Allow({.unionLock = 1, .sendInterval = 5, .vipChatNeedVip = 1});
    Answer("TabUnion");
    EXPECT_TRUE(Find("BtnLock"));
    Answer("TabWorld");
    Write("one");
    Write("two");
    EXPECT_TRUE(Find("Wait 5 seconds between two messages."));
    StepSeconds(5);
    chat.Cut();
    Answer("BtnSend");
    EXPECT_TRUE(Find("The chat isn't connected."));
    StepSeconds(3);
    Answer("BtnSend");
    EXPECT_THAT(chat.Texts(ChatServer::kToWorld), ElementsAre("one", "two"));

    Answer("TabVip");
    Write("too poor");
    EXPECT_TRUE(Find("Node_btn_chongzhi"));
    EXPECT_THAT(chat.Texts(ChatServer::kToVips), IsEmpty());
}

TEST_F(ChatWindow, OnlyTheVipsTabSaysWhoMayWriteThere) {
    const auto hint = [this] { return Find<ui::EditBox>("ChatInput")->getPlaceHolder(); };
    Say(ChatServer::kVip, bob, "hi");
    RunningLobby()->ShowLobbyChatLayer(-3);
    StepSeconds(0.5f);
    EXPECT_EQ(hint(), LobbyText(375)) << "everybody may";
    Allow({.vipChatNeedVip = 1});
    EXPECT_THAT(hint(), testing::EndsWith("VIPs and above"));
    Know(bob);
    Answer("BtnSender5001");
    Answer("Private chat");
    EXPECT_EQ(hint(), LobbyText(375));
}

TEST_F(ChatWindow, ATabThatThePlayerLacksGivesWayToTheFirst) {
    User().iUnionID = 0;
    VK_LogicLayer::SetOneFlagBit(VK_LogicLayer::m_LobbyInfo.iGameConfFlag, 7, 0);
    RunningLobby()->ShowLobbyChatLayer(-4);
    EXPECT_FALSE(Find("TabUnion") || Find("TabWorld"));
    EXPECT_TRUE(IsOnTab("TabVip"));
    EXPECT_EQ(Find("TabVip")->getPositionX(), 42);

    const Lobby_ChatLayer* first = Lobby_ChatLayer::shared();
    RunningLobby()->ShowLobbyChatLayer(-2);
    EXPECT_EQ(Lobby_ChatLayer::shared(), first);
    EXPECT_TRUE(IsOnTab("TabBlacklist"));
}

TEST_F(ChatWindow, FollowsTheNewestUntilThePlayerScrolls) {
    const auto flood = [this](int count) {
        for (int i = 0; i < count; ++i) chat.Say(ChatServer::kWorld, bob, "hi");
        Step(10);
    };
    flood(25);
    OpenChat();
    EXPECT_THAT(List().getItems(), SizeIs(20));
    flood(85);
    EXPECT_THAT(List().getItems(), SizeIs(100));
    EXPECT_EQ(List().getScrolledPercentVertical(), 100);

    Drag({700, 500}, {700, 200});
    StepSeconds(1);
    const ui::Widget* read = List().getCenterItemInCurrentView();
    flood(12);
    EXPECT_EQ(List().getCenterItemInCurrentView(), read);
    EXPECT_THAT(List().getItems(), SizeIs(112));
    EXPECT_EQ(TextOf("BtnNewMsg"), "12");

    flood(250);
    EXPECT_THAT(List().getItems(), SizeIs(300));
    EXPECT_EQ(TextOf("BtnNewMsg"), "262");

    Write("mine");
    EXPECT_THAT(List().getItems(), SizeIs(100));
    EXPECT_FALSE(Find("BtnNewMsg"));
    EXPECT_EQ(List().getScrolledPercentVertical(), 100);
    Drag({700, 300}, {700, 500});  // beyond the end
    StepSeconds(1);
    flood(1);
    EXPECT_FALSE(Find("BtnNewMsg"));
}

// Each emoji among letters begins a piece of the text, and so does each line.
TEST_F(ChatWindow, AMessageOfAThousandPiecesFreezesNobody) {
    constexpr double kMostMilliseconds = 3000;
    std::string emoji, lines;
    while (emoji.size() < 3890) emoji += "x\U0001F616";
    while (lines.size() < 3890) lines += "x\n";
    for (int i = 0; i < 100; ++i) chat.Say(ChatServer::kPrivate, bob, i % 2 ? lines : emoji);
    ASSERT_TRUE(RunUntil([&] {
        const CM_ChatUserInfo* talk = FindChatUser(LobbyChat().m_vcPrivateUser, bob.id);
        return talk && talk->m_vcMsgInfo.size() == 100;
    }));
    const FrameWatch watch;
    OpenChat();
    Answer("TabPrivate");
    EXPECT_TRUE(Find("MessageList"));
    EXPECT_LT(std::reduce(watch.Frames().begin(), watch.Frames().end()), kMostMilliseconds);
}

TEST_F(ChatWindow, TheSendersMenuLeadsToHisCardATalkAndTheBlacklist) {
    WriteCardArt(shipped);
    Know(bob);
    Say(ChatServer::kWorld, bob, "hi");
    OpenChat();
    Answer("BtnSender5001");
    Screenshot("chat_sender_menu.png");
    TapAt({900, 300});
    EXPECT_FALSE(Find("Add friend"));

    Answer("BtnSender5001");
    Answer("Add friend");
    StepSeconds(1);
    EXPECT_EQ(TextOf("Text_id"), "ID: 5001");
    Answer("Button_1");

    Answer("BtnSender5001");
    Answer("Private chat");
    Write("hello Bob");
    EXPECT_THAT(chat.Messages(0xC003),
                ElementsAre(RoomMessage(0xC003, Packed(bob.id, std::string(32, '\0'), 9, "hello Bob"))));

    Answer("TabBlacklist");
    for (const char* toast :
         {"This player is on your blacklist now.", "This player is on your blacklist already."}) {
        Answer("TabWorld");
        Answer("BtnSender5001");
        Answer("Block");
        EXPECT_EQ(Message(), "Put Bob on your blacklist?");
        Answer("BtnYellow");
        EXPECT_TRUE(Find(toast));
    }
    Answer("TabPrivate");
    EXPECT_FALSE(Find("BtnPartner5001"));
    Answer("TabWorld");
    Answer("BtnSender5001");
    Answer("Private chat");
    Write("hello?");
    EXPECT_EQ(Typed(), "hello?");
    EXPECT_TRUE(Find("This player is on your blacklist already."));
    Answer("TabBlacklist");
    Answer("BtnUnblock5001");
    EXPECT_FALSE(Find("ID:5001"));
    EXPECT_TRUE(LobbyChat().JudgeReceiveChatContentNotice(bob.id));
}

TEST_F(ChatWindow, ANameOfManyLinesLeavesTheButtonsOfAQuestionOnTheScreen) {
    std::string name;
    while (name.size() < 62) name += "!@";
    Say(ChatServer::kWorld, {bob.id, name}, "hi");
    OpenChat();
    Answer("BtnSender5001");
    Answer("Block");
    Screenshot("chat_question.png");
    for (const char* button : {"BtnGreen", "BtnYellow"})
        EXPECT_GE(Find(button)->convertToWorldSpace({}).y, 0) << button;
    Answer("BtnYellow");
    EXPECT_TRUE(Find("This player is on your blacklist now."));
}

TEST_F(ChatWindow, HeadsLeaveTheMemoryWithIt) {
    constexpr int kPlayers = 12;
    WriteArt(shipped, "picture head.png 200x200");
    visit.server.Serve("/head.png", ReadWholeFile(shipped.Path() + "head.png").value());
    const auto openAfterTalk = [&](const std::string& headUrl) {
        for (int player = 0; player < kPlayers; ++player)
            chat.Say(ChatServer::kWorld, {6000 + player, "Player", 0, 0, headUrl}, "hi");
        Step(2);
        OpenChat();
    };
    openAfterTalk("");
    StepSeconds(1);
    Answer("BtnCloseChat");
    const int before = census.textures;
    openAfterTalk(visit.server.Url("/head.png"));
    EXPECT_TRUE(RunUntil([&] { return census.textures >= before + kPlayers; }));
    Answer("BtnCloseChat");
    EXPECT_EQ(census.textures, before);
}

TEST_F(ChatWindow, TheLastOfAnOddBlacklistCanBeReached) {
    for (int id = 1; id <= 9; ++id)
        LobbyChat().AddBlacklistUserInfo(Visit::kGuestId, {id, 0, 100 - id, "Troll"});
    OpenChat();
    Answer("TabBlacklist");
    Drag({700, 150}, {700, 600});
    StepSeconds(1);
    Screenshot("chat_blacklist_long.png");
    EXPECT_TRUE(IsRowInSight("ID:9"));
    Answer("BtnUnblock9");
    EXPECT_THAT(LobbyChat().m_vcBlacklist, SizeIs(8));
}

TEST_F(ChatWindow, PrivateTalksCountWhatIsUnreadAndCanBeDeleted) {
    const Chatter dan{5003, "Dan"};
    OpenChat();
    Say(ChatServer::kPrivate, bob, "from Bob");
    EXPECT_TRUE(Find("DianTabPrivate"));
    Answer("TabPrivate");
    EXPECT_TRUE(Find("MessageList") && List().getItems().size() == 1);
    EXPECT_FALSE(Find("DianTabPrivate"));

    Say(ChatServer::kPrivate, cleo, "one");
    Say(ChatServer::kPrivate, cleo, "two");
    for (int i = 0; i < 100; ++i) chat.Say(ChatServer::kPrivate, dan, "many");
    Step(10);
    EXPECT_EQ(TextOf("Unread5002"), "2");
    EXPECT_EQ(TextOf("Unread5003"), "...");
    Answer("BtnPartner5002");
    EXPECT_THAT(List().getItems(), SizeIs(2));
    EXPECT_FALSE(Find("Unread5002"));
    Write("three");
    for (const auto& [row, lines] : {std::pair{"BtnPartner5001", 1}, {"BtnPartner5002", 3}}) {
        Answer(row);
        EXPECT_THAT(List().getItems(), SizeIs(lines)) << row;
    }

    // Dan, Cleo, Bob: the one below takes the place, and then the one above.
    for (const auto& [row, left] :
         {std::pair{"BtnPartner5002", 1}, {"BtnPartner5001", 100}, {"BtnPartner5003", 0}}) {
        Answer(row);
        Answer("Delete");
        EXPECT_THAT(List().getItems(), SizeIs(left)) << row;
    }
    Answer("BtnCloseChat");
    LobbyChat().ReadAllPrivateUserInfo(Visit::kGuestId);
    EXPECT_THAT(LobbyChat().m_vcPrivateUser, IsEmpty());
}

TEST_F(ChatWindow, ATabIsMarkedOnlyForWhatHasComeSinceItWasRead) {
    const auto marks = [this] {
        return std::pair(Find("DianTabWorld") != nullptr, Find("DianTabVip") != nullptr);
    };
    Say(ChatServer::kWorld, bob, "old");
    Say(ChatServer::kVip, bob, "old");
    OpenChat();
    StepSeconds(0.5f);
    EXPECT_EQ(marks(), std::pair(true, true));
    Answer("BtnCloseChat");
    OpenChat();
    StepSeconds(0.5f);
    EXPECT_EQ(marks(), std::pair(false, true)) << "he hasn't looked at the VIPs' yet";
    Answer("TabVip");
    Write("my own");
    Answer("BtnCloseChat");
    Say(ChatServer::kWorld, bob, "new");
    OpenChat();
    StepSeconds(0.5f);
    EXPECT_THAT(List().getItems(), SizeIs(2));
    EXPECT_EQ(marks(), std::pair(true, false));
}

TEST_F(ChatWindow, WhomThePlayerWritesToIsInSight) {
    for (int id = 6001; id <= 6007; ++id) Say(ChatServer::kPrivate, {id, "Old partner"}, "hi");
    Know(cleo);
    RunningLobby()->ShowLobbyChatLayer(cleo.id);
    StepSeconds(1);
    EXPECT_TRUE(IsRowInSight("BtnPartner5002"));
    Screenshot("chat_new_partner.png");

    for (CM_ChatUserInfo& partner : LobbyChat().m_vcPrivateUser) partner.m_iNewMsgNum = 0;
    for (const Chatter& sender : {cleo, bob}) {
        Drag({100, 200}, {100, 600});
        Answer("TabWorld");
        Say(ChatServer::kWorld, sender, "hello");
        Answer(FormatText("BtnSender%d", sender.id));
        Answer("Private chat");
        EXPECT_TRUE(IsRowInSight(FormatText("BtnPartner%d", sender.id))) << "the column was scrolled away";
    }

    FindChatUser(LobbyChat().m_vcPrivateUser, bob.id)->m_iLastTime = 1;  // he hasn't written for long
    Say(ChatServer::kPrivate, {6001, "Old partner"}, "news");
    Answer("TabPrivate");
    EXPECT_TRUE(IsRowInSight("BtnPartner5001"));
    EXPECT_TRUE(IsRowInSight("Unread6001")) << "the tab's dot leads to what is unread";
}

TEST_F(ChatWindow, OpensOnlyOnAPlayerWhoIsFound) {
    Say(ChatServer::kPrivate, bob, "hi");
    visit.server.On(103, [](Bytes) { return SearchUserInfoRes{}; });
    RunningLobby()->ShowLobbyChatLayer(77);
    StepSeconds(0.2f);
    EXPECT_EQ(Message(), LobbyText(kTextNobodyFound));
    EXPECT_FALSE(Lobby_ChatLayer::shared()) << "or he'd write to Bob, or to all";
    Answer("BtnGreen");

    phone->network = 0;
    Logic().AddGameFriend({.iUserID = 5003, .szNickName = "Dan"});
    RunningLobby()->ShowLobbyChatLayer(5003);
    Step(2);
    EXPECT_TRUE(Find("BtnPartner5003"));
    Answer("BtnCloseChat");
    phone->network = 2;

    Know(cleo);
    RunningLobby()->ShowLobbyChatLayer(cleo.id);
    StepSeconds(0.2f);
    Write("hello");
    EXPECT_THAT(chat.Texts(ChatServer::kToPlayer), ElementsAre("hello"));
    EXPECT_EQ(FindChatUser(LobbyChat().m_vcPrivateUser, cleo.id)->m_iNewMsgNum, 0);
}

TEST_F(ChatWindow, ALikeCountsOnceAndForItsOwnWinOnly) {
    constexpr int kOtherAward = 180;
    visit.server.On(kOtherAward, [](Bytes) { return std::string(64, '\0'); });
    LobbyChat().SendChatContentVipReq(kWin);
    LobbyChat().SendChatContentVipReq(kWin);
    Say(ChatServer::kVip, cleo, "13&*^3&*^1&*^1");  // no such style
    LobbyChat().m_iVipZanAward = 300;
    RunningLobby()->ShowLobbyChatLayer(-3);
    StepSeconds(0.2f);
    EXPECT_TRUE(Find("300"));
    Answer("BtnZan");
    const auto& wins = LobbyChat().m_vcVipMsg;
    EXPECT_THAT((std::array{wins[0].m_iHaveZan, wins[1].m_iHaveZan, wins[1].m_iZanNum}),
                ElementsAre(0, 1, 1));
    EXPECT_EQ(User().iVipChatState, 0);
    CollectAward();
    EXPECT_FALSE(Find("300")) << "that was his last reward";

    Answer("BtnWinGame");
    EXPECT_FALSE(Lobby_ChatLayer::shared());
    EXPECT_THAT(Records(), testing::Contains(Record{40, 3, {13}}));
}

TEST_F(ChatWindow, NoticesHaveLinksAndInvitationsAButton) {
    OpenChat();
    for (const char* plain : {"plain", "a#b#c^&*99^&*x.y", "a#b^&*5", "a#b#c^&*0"}) chat.Announce(plain);
    Step(2);
    EXPECT_FALSE(Find("BtnNoticeLink"));
    const std::string words = "and so on and so forth for a long while, ";
    chat.Announce(words + "#" + words + words + "#" + words + "^&*99^&*https://example.test/news");
    Step(2);
    Screenshot("chat_notices.png");
    Answer("BtnNoticeLink");
    EXPECT_THAT(phone->browser, testing::StartsWith("https://example.test/news"));
    for (int length = 60; length < 70; ++length) {
        chat.Announce(std::string(length, 'o') + "#link#^&*99^&*https://example.test/news");
        Step(2);
        EXPECT_FALSE(Find("l")) << "a line of one letter behind " << length;
        const Node* link = Find("link");
        if (link && link->getPositionY() == 0)
            EXPECT_LT(HeightOf(link->getParent()->getParent()), 60) << "an empty line behind " << length;
    }

    Say(ChatServer::kFriendLeft, bob, "");
    EXPECT_TRUE(Find("Your friend has left."));

    int invitedBy = 0;
    const auto before = std::exchange(SendCoinsHooks::showInvitation, [&](int id) { invitedBy = id; });
    CM_ChatMsgInfo invitation{{.m_iUserID = bob.id, .m_strNickName = "Bob"}};
    invitation.m_iChatType = kChatInvitation;
    invitation.m_strContent = "contact";
    LobbyChat().AddPrivateMsgInfo(invitation);
    Answer("TabPrivate");
    Screenshot("chat_invitation.png");
    Answer("BtnInvitation");
    EXPECT_EQ(invitedBy, bob.id);
    SendCoinsHooks::showInvitation = before;
}

TEST_F(ChatWindow, TheLobbysNoticeComesEveryTwoMinutes) {
    VK_LogicLayer::m_LobbyInfo.strChatNotice = "Be kind";
    OpenChat();
    StepSeconds(2);
    EXPECT_FALSE(Find("Be kind"));
    StepSeconds(5);
    EXPECT_TRUE(Find("Be kind"));
    Screenshot("chat_notice_bar.png");
    ASSERT_TRUE(RunUntil([&] { return !Find("Be kind"); }, 15));
    Director::getInstance()->step(95);
    StepSeconds(1);
    EXPECT_FALSE(Find("Be kind"));
    EXPECT_TRUE(RunUntil([&] { return Find("Be kind"); }, 15));
}

TEST_F(ChatWindow, TheHiddenViewOfFriendsBlocksAndDeletesThem) {
    constexpr int kRelation = 82;
    std::function<void(int)> choose;
    const auto before = std::exchange(FriendsHooks::friendCard, [&](const CLGameFriendInfo&, auto chosen) {
        choose = chosen;
        return nullptr;
    });
    Logic().m_vcGameFriendInfo = {{.iUserID = 7, .szNickName = "Eve"}, {.iUserID = 8, .szNickName = "Finn"}};
    RunningLobby()->addChild(Windows::Open(windows::kChat, {.id = 8, .amount = 1}), 100);
    EXPECT_TRUE(IsOnTab("TabWorld") && !Find("Finn"));

    Lobby_ChatLayer::shared()->find("Lobby_FriendChatUI")->setVisible(true);
    Answer("BtnPartner8");
    ASSERT_TRUE(choose);
    const auto pick = [&](int choice) {
        choose(choice);
        StepSeconds(0.5f);
    };
    visit.server.On(kRelation, [](Bytes) { return WebReply::Refusal(1, "Not now."); });
    pick(1);
    EXPECT_EQ(Message(), "Not now.");
    EXPECT_TRUE(Find("Finn"));

    visit.server.On(kRelation, [](Bytes) { return std::string(200, '\0'); });
    pick(2);
    EXPECT_THAT(LobbyChat().m_vcFriendBlacklist, SizeIs(1));
    pick(1);
    EXPECT_TRUE(Find("Eve") && !Find("Finn"));
    EXPECT_THAT(LobbyChat().m_vcFriendBlacklist, IsEmpty());
    FriendsHooks::friendCard = before;
}

TEST_F(ChatWindow, DrawsWhateverTheServerSends) {
    OpenChat();
    setLogSink([](std::string_view) {});
    for (int round = 0; round < 20; ++round) {
        for (const int kind : {0, 1, 3, -9}) {
            std::string body = ChatServer::Talk(kind, bob, std::string(60, 'x'));
            for (size_t i = 4; i < body.size(); ++i)
                if (i < 88 || i >= 96) body[i] = static_cast<char>(Random::between(1, 255));
            body[7] &= 0x7F;
            chat.Send(0xC004, body);
            chat.Announce(body.substr(8, 40) + "#" + body.substr(113) + "#^&*5");
        }
        Say(ChatServer::kVip, {5, "", INT32_MAX, INT32_MIN}, "13&*^2&*^-99999999999999999999&*^7");
    }
    Answer("TabPrivate");
    EXPECT_THAT(LobbyChat().m_vcPrivateUser, SizeIs(20));
}

}  // namespace
