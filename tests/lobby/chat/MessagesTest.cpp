#include "app/hooks/ChatHooks.h"
#include "lobby/chat/ChatTexts.h"
#include "lobby/main/hooks/SendCoinsHooks.h"
#include "tests/lobby/chat/ChatTest.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

// Writes down what it hears, behind its own name.
struct Ear : IWorldChatCallBack {
    Ear(std::vector<std::string>& heard, std::string name) : heard(heard), name(std::move(name)) {}
    void CallBackPlayerTalk(const CM_ChatMsgInfo& message) override {
        heard.push_back(name + ":" + message.m_strContent);
        if (onTalk) onTalk();
    }
    void CallBackWorldChatEnd() override { heard.push_back("end"); }
    void CallBackSlotsBull(Bytes message) override { heard.push_back("slots"); }
    void CallBackActRewardBull(const CM_ActRewarBullInfo& it) override {
        heard.push_back(FormatText("reward:%s %d %d", it.m_szNickName, it.m_iActValue1, it.m_iActValue2));
    }

    std::vector<std::string>& heard;
    std::string name;
    std::function<void()> onTalk;
};

class ChatMessages : public ChatTest {
protected:
    void SetUp() override {
        shipped.Write("forbidden.txt", "ab\r\nb\r\n\r\n\xC3\xA4\r\n");
        ASSERT_TRUE(Connect());
        LobbyChat().registerCallBack(&world);
        LobbyChat().registerVipCallBack(&vip);
        LobbyChat().registerUnionCallBack(&guild);
        LobbyChat().registerPrivateCallBack(&alone);
        LobbyChat().registerSlotsBullCallBack(&world);
    }
    std::string Heard() {
        Step(3);
        std::string all;
        for (const std::string& each : std::exchange(heard, {})) all += (all.empty() ? "" : "|") + each;
        return all;
    }
    static void Receive(int type, const std::string& body) {
        LobbyChat().HandleMainSocketNetMsg(AsBytes(RoomMessage(type, body)));
    }

    std::vector<std::string> heard;
    Ear world{heard, "world"}, vip{heard, "vip"}, guild{heard, "union"}, alone{heard, "private"};
};

TEST_F(ChatMessages, EachKindReachesItsListeners) {
    const Chatter me{kMe, "Ann"}, blocked{666, "Troll"};
    LobbyChat().AddBlacklistUserInfo(kMe, {.m_iUserID = blocked.id});
    const struct {
        int kind;
        Chatter sender;
        std::string text, heard;
    } cases[] = {
        {0, bob, "hello", "world:hello"},
        {0, bob, "abab, b\r\r\nc\n", "world:****, **\nc\n"},
        {0, bob, "1\n2\n3\n4\n5\n6", "world:1\n2\n3\n4\n5"},
        {0, me, "my own", ""},
        {0, blocked, "hello", ""},
        {1, bob, "ab\n\nc", "private:ab\n\nc"},
        {1, bob, "", ""},
        {1, blocked, "hello", ""},
        {2, bob, "gone", "private:gone"},
        {127, bob, "news", "private:news"},
        {-10, bob, "ab", "private:ab"},
        {-9, bob, "1&*^2", "vip:1&*^2"},
        {-9, bob, "13&*^0&*^250000&*^1", "vip:13&*^0&*^250000&*^1"},
        {-9, bob, "14&*^0&*^250000&*^1", ""},
        {-9, bob, "990&*^1&*^5000&*^2", "reward:Bob 5000 2"},
        {-19, bob, "15*&^@#$*hi", "union:15*&^@#$*hi"},
        {-19, bob, "16*&^@#$*hi", ""},
        {-19, bob, "15", ""},
        {-2, bob, "what?", ""},
    };
    for (const auto& each : cases) {
        chat.Say(each.kind, each.sender, each.text);
        EXPECT_EQ(Heard(), each.heard) << each.kind << " " << each.text;
    }
    EXPECT_THAT(LobbyChat().m_vcWorldMsg, SizeIs(3));
    ASSERT_THAT(LobbyChat().m_vcVipMsg, SizeIs(2));
    EXPECT_EQ(LobbyChat().m_vcVipMsg[1].m_iZanNum, 50);

    WriteTexts(VK_QvGameText::g_szGameText, {{438, "%d more"}});
    chat.Send(0xC004, std::string{99, 0, 5, 2});
    EXPECT_EQ(Heard(), "private:3 more");
}

TEST_F(ChatMessages, PlayersWithoutOtherWaysToChargeGetOnlyShortWords) {
    chat.Announce("notice");
    EXPECT_EQ(Heard(), "world:notice");
    VK_LogicLayer::SetUserInfoFlagOneBit(kOtherWaysToCharge, false);
    chat.Announce("notice");
    chat.Say(0, bob, "1234567890");
    chat.Say(0, bob, "12345678901");
    EXPECT_EQ(Heard(), "world:1234567890");
}

TEST_F(ChatMessages, MaskingEndsBetweenCharactersWithinAMessage) {
    const std::string masked = LobbyChat().ReplaceSensitiveText(std::string(2047, 'b') + "\xC3\xB6\xC3\xB6");
    EXPECT_EQ(masked, std::string(4094, '*'));
    EXPECT_EQ(WithoutSeparators("1&&*^*^2*&^@&*^#$*3"), "123");
}

TEST_F(ChatMessages, BroadcastsWaitWhileTheInvitationShows) {
    chat.Send(0xC038, CommBullMsg{});
    EXPECT_EQ(Heard(), "slots");
    const auto before = std::exchange(SendCoinsHooks::invitationShows, [] { return true; });
    chat.Send(0xC038, CommBullMsg{});
    chat.Say(-9, bob, "990&*^1&*^5000&*^2");
    EXPECT_EQ(Heard(), "");
    SendCoinsHooks::invitationShows = before;
}

TEST_F(ChatMessages, ALateObserverHearsTheLatestAndOneThatLeavesHarmsNobody) {
    Ear late{heard, "late"}, last{heard, "last"};
    LobbyChat().registerUnionCallBack(&late, 2);
    EXPECT_EQ(Heard(), "end");
    for (const char* text : {"1", "2", "3"}) chat.Say(0, bob, text);
    Heard();
    LobbyChat().registerCallBack(&late, 2);
    EXPECT_EQ(Heard(), "late:2|end|late:3");

    LobbyChat().registerCallBack(&last);
    LobbyChat().registerCallBack(&late);
    world.onTalk = [&] {
        LobbyChat().unregisterCallBack(&world);
        LobbyChat().unregisterCallBack(&late);
    };
    chat.Say(0, bob, "4");
    EXPECT_EQ(Heard(), "world:4|last:4");
}

TEST_F(ChatMessages, AFullListBeginsAnew) {
    for (int i = 0; i < 201; ++i) Receive(0xC004, ChatServer::Talk(-9, bob, "hi"));
    EXPECT_THAT(LobbyChat().m_vcVipMsg, SizeIs(201));
    Receive(0xC004, ChatServer::Talk(-9, bob, "hi"));
    EXPECT_THAT(LobbyChat().m_vcVipMsg, SizeIs(1));
}

TEST_F(ChatMessages, RequestsHaveTheirForm) {
    Lobby_ChatManage& manager = LobbyChat();
    Purse::TakeOver(Purse::kCoins, 5'000'000'000);
    User().iTotalInfullNum = 70;
    User().fNowExp = 1.5f;
    Purse::TakeOver(Purse::kTickets, 9);
    VK_LogicLayer::m_vcShowGameInfo = {{.iGameID = 13, .llVipChatLimit = 1000}};
    const auto zeros = [](size_t count) { return std::string(count, '\0'); };

    manager.SendChatContentMassReq("a\n\nb");
    manager.SendChatContentMassReq(std::string(4077, 'x'));
    manager.SendChatContentVipReqByGameId(13, 999, 1, false);
    manager.SendChatContentVipReqByGameId(13, 1000, 1, false);
    manager.SendChatContentPrivateReq(bob.id, "hi");
    manager.AddBlacklistUserInfo(kMe, {.m_iUserID = bob.id});
    manager.SendChatContentPrivateReq(bob.id, "blocked");
    manager.SendRefreshUserInfo(0);
    ChatHooks::friendDeleted(8);
    LobbyChat().SendToChatUpdateUserShowPropID(301);
    EXPECT_EQ(Heard(), "world:a\n\nb|vip:13&*^0&*^1000&*^1|private:hi|private:blocked");
    EXPECT_THAT(manager.m_vcPrivateUser, IsEmpty());

    const std::pair<int, std::string> sent[] = {
        {0xC002, Packed(999, 4, "a\nb", zeros(1))},
        {0xC007, Packed(999, 17, "13&*^0&*^1000&*^1")},
        {0xC003, Packed(bob.id, zeros(32), 2, "hi")},
        {0xC010, Packed(0, int64_t{5'000'000'000}, 70, 1.5f, 9, 0)},
        {0xC021, Packed(8)},
        {0xC031, Packed(1, 301, zeros(148))},
    };
    for (const auto& [type, body] : sent)
        EXPECT_THAT(chat.Messages(type), ElementsAre(RoomMessage(type, body)));
}

TEST_F(ChatMessages, ThePlaceIsToldAgainOnlyAfterFiveMinutes) {
    for (const auto& [seconds, place, told] :
         {std::tuple{299, 999, 1}, {1, 999, 2}, {0, 998, 3}, {0, 999, 4}}) {
        Clock::advance(seconds);
        ChatHooks::tellPlace(place);
        EXPECT_THAT(chat.Messages(0xC022), SizeIs(told));
    }
}

TEST_F(ChatMessages, TellsWhoIsOnline) {
    chat.SetOnline({bob.id});
    auto* listener =
        Node::getEventDispatcher()->addCustomEventListener(kEventPlayerOnline, [&](Event* event) {
            const auto* notice = static_cast<PlayerOnlineNotice*>(event->getUserData());
            heard.push_back(FormatText("%d %d", notice->iUserID, notice->iOnline));
        });
    for (const int id : {bob.id, cleo.id}) LobbyChat().SendToChatServerPlayerOnlineInfo(id);
    EXPECT_EQ(Heard(), "5001 1|5002 0");
    Node::getEventDispatcher()->removeEventListener(listener);
}

TEST_F(ChatMessages, FriendsFollowTheLobbysListAndTheServersNews) {
    auto& friends = Logic().m_vcGameFriendInfo;
    friends = {{.iUserID = 7}, {.iUserID = 8}, {.iUserID = 9, .iBlackFlag = 1}};
    LobbyChat().SyncFriendUserInfo();
    chat.HandOverLeft(7, {"one", "two"});
    chat.HandOverLeft(9, {"blocked"});
    chat.Say(-10, {9}, "blocked");
    chat.TellPlace(8, 87, 2, 1234);
    EXPECT_EQ(Heard(), "private:one|private:two");
    EXPECT_EQ(friends[0].iOnlineState, 0);
    EXPECT_EQ(std::tie(friends[1].iOnlineState, friends[1].iOnlineExt, friends[1].iLastOnlineTime),
              std::tuple(87, 2, 1234));

    chat.Say(-10, bob, "we are friends now");
    Heard();
    EXPECT_EQ(friends.back().szNickName, "Bob");
    EXPECT_THAT(chat.Messages(0xC026), ElementsAre(RoomMessage(0xC026, Packed(1, bob.id))));
    EXPECT_FALSE(LobbyChat().HasUnreadPrivateMsg());

    std::erase_if(friends, [](const CLGameFriendInfo& each) { return each.iUserID == 9; });
    ChatHooks::friendDeleted(9);
    std::vector<int> order;
    for (const CM_ChatUserInfo& each : LobbyChat().m_vcFriendChatUser) order.push_back(each.m_iUserID);
    EXPECT_THAT(order, ElementsAre(bob.id, 8, 7));
}

TEST_F(ChatMessages, ATextOutsideItsMessageIsDropped) {
    const std::string whole = ChatServer::Talk(0, bob, "hello");
    for (size_t size = 0; size < whole.size(); ++size) Receive(0xC004, whole.substr(0, size));
    for (const auto& [offset, length] : {std::pair{-1, 5}, {125, -1}, {4000, 5}, {INT32_MAX, INT32_MAX}})
        Receive(0xC004, std::string(whole).replace(100 - 12, 8, Packed(offset, length)));
    EXPECT_EQ(Heard(), "");
}

TEST_F(ChatMessages, CutAndRandomMessagesHarmNothing) {
    Logic().m_vcGameFriendInfo = {{.iUserID = 0x01010101}};
    const int types[] = {0xC001, 0xC004, 0xC005, 0xC010, 0xC023, 0xC025, 0xC027, 0xC030, 0xC038, 0xCA00,
                         0xCA01, 0xCA03, 0xCA04, 0xCA05, 0xCA10, 0xFF04, 0xFF05, 0xFF12, 0xFFA1};
    setLogSink([](std::string_view) {});
    for (const int type : types) {
        for (size_t size = 0; size < 2000; size += size < 600 ? 1 : 7) {
            for (const int most : {2, 255}) {  // small bytes pass more checks
                std::string body(size, '\0');
                for (char& byte : body) byte = static_cast<char>(Random::between(0, most));
                const std::string message = RoomMessage(type, body);
                const std::vector<uint8_t> exact(message.begin(), message.begin() + size);
                LobbyChat().HandleMainSocketNetMsg(exact);
            }
        }
    }
    LogIn(kMe);
    Step(5);
    EXPECT_TRUE(Connect());
}

}  // namespace
