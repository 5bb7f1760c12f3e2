// The table, the pays, and the parts of a room that the 777 room doesn't show.
#include "framework/ConfigStore.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/online/chat/SlotOnline_ChatListUILayer.h"
#include "slots/online/chat/SlotOnline_ChatUILayer.h"
#include "slots/online/room/SlotOnline_BottomUILayer.h"
#include "slots/online/room/SlotOnline_GameUILayer.h"
#include "slots/online/room/SlotOnline_TopUILayer.h"
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"
#include "slots/online/vu777/VU777Zavoda_MainUILayer.h"
#include "tests/app/net/GameRooms.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/SlotArt.h"
#include "tests/slots/online/TableRoom.h"

namespace SLOTONLINE_NS {
namespace {

constexpr int kMe = 501;

// A room with all that the 777 room leaves out.
class PlainRoom : public SlotOnline_MainUILayer {
public:
    void onCreate() override {
        AddBars(make<SlotOnline_TopUILayer>(this), make<SlotOnline_BottomUILayer>(this));
        for (int seat = 0; seat < kSeats; ++seat)
            AddSeat(SlotOnline_GameUILayer::create(this), seat, {700, 400});
        side = SlotOnline_ChatListUILayer::create(this);
        side->setPosition(220, 440);
        addChild(side);
        AddInMiddle(chat = SlotOnline_ChatUILayer::create(this));
    }
    // Every line goes to both lists, which keep different numbers of rows: after 25 lines and one
    // notice, ChatIsWrittenAndRead finds 20 in the side list and 26 in the chat window.
    void CallBackPlayerTalk(const SlotOnline_ChatMsgInfo& line) override {
        chat->OnReceiveNewMessage(line);
        side->OnReceiveNewMessage(line);
    }
    void CallBackOpenChat() override { chat->SetNeedVisible(true); }
    void CallBackCloseChat() override { chat->SetNeedVisible(false); }

    SlotOnline_ChatUILayer* chat = nullptr;
    SlotOnline_ChatListUILayer* side = nullptr;
};

// Feeds messages straight into the game logic, so a test needs no connection unless it calls
// OpenRoom. The rule files of the 777 case are written before InitBaseInfo, and the pays tested
// below come from them.
class SlotTable : public GameTest {
protected:
    SlotTable() {
        VK_LogicLayer::shareLogicLayer();
        for (const auto& [name, content] : kVU777Case.Make().files) shipped.Write(name, content);
        ClearConfInfo();
        logic = VU777Zavoda_GameLogic::shareGameLogic();
        logic->InitBaseInfo(
            {.m_iUserID = kMe, .m_szNickName = "Ann", .m_lMoney = 1000, .m_iGameID = kSlotVU777Zavoda});
        scene->addChild(logic);
    }
    // Takes the nodes out of the scene while the server and the references below still exist,
    // since members are destroyed only after this body has run.
    ~SlotTable() override { scene->removeAllChildren(); }

    void Hear(const std::string& message) { logic->CallBackHandleMainSocketNetMsg(AsBytes(message)); }
    void Hear(const GameRecord auto& record) { Hear(Packed(record)); }
    // The text follows the record, so its offset is the record's size and its length is in bytes.
    // The name has two words on purpose: the stored line is expected to keep only "Ben".
    void HearChat(int userId, const std::string& text, int kind = 0) {
        Hear(Packed(ChatNotice{.cKind = static_cast<int8_t>(kind),
                               .iUserID = userId,
                               .szNickName = "Ben Okri",
                               .iVipLevel = 2,
                               .iTextOffset = sizeof(ChatNotice),
                               .iTextBytes = static_cast<int32_t>(text.size())},
                    text));
    }
    // The user ids on the screen's seats; 0 is nobody.
    static std::vector<int> Seated() {
        std::vector<int> users;
        for (int seat = 0; seat < 5; ++seat)
            users.push_back(Table().GetPlayer(seat) ? +Table().GetPlayer(seat)->m_info.iUserID : 0);
        return users;
    }

    // The player's record comes before Ben's and both before the room is made, so the screen is
    // built for a table already taken. Server seat 0 becomes the player's screen seat 1, and Ben's
    // seat 1 becomes screen seat 2, which the betting test relies on. A failed ASSERT leaves only
    // this helper, not the test that called it.
    void OpenRoom() {
        WriteSlotArt(shipped);
        Ship(R"art(
sheet gamebase_word_u.plist
  Slot_4P_chat_bg.png 620x720 " " #30142c
  Slot_4P_chat_input_bg.png 60x54 " " #efe6d2
  Slot_4P_chat_btn_bq.png 56x56 ":)"
  Slot_4P_chat_btn_send.png 130x56 "Send"
  Slot_4P_chat_input_bq_bg.png 340x190 " "
  Slot_4P_chat_word_bg%d.png 1..2 30x30 " " #5a2850
  VZ_chat_input_bq_%d.png 0..7 70x70 ":)"
  Slot_4P_btn_bq.png 60x60 ":)"
  Slot_4P_btn_chat.png 60x60 "Chat"
  Slot_4P_btn_set.png 60x60 "="
  Slot_4P_btn_add.png 60x60 "+"
  Slot_4P_btn_sub.png 60x60 "-"
  Slot_4P_btn_bet_bg.png 124x80 "MAX"
  diri_grxx_bg_%d.png 2..3 60x60 " " #30142c
  VZ_grxx_dj_bg.png 68x68 " " #5a2850
)art");
        TellRooms({RoomType(kSlotVU777Zavoda, 1, "0", "100000000", "1")},
                  {GameServer(kSlotVU777Zavoda, 7, 1, server.Port())});
        logic->BlockGetServerInfo();
        ASSERT_TRUE(RunUntil([] { return Local().m_bAuthenOK; }));
        PlayerInfoMsg me = Guest(kMe, "Ann", 0, 1000);
        // Doubles the total bets that the betting test reads from the bar.
        me.iBetMultiple = 2;
        Hear(me);
        Hear(Guest(7, "Ben", 1, 50));
        room = make<PlainRoom>();
        scene->addChild(room);
        StepSeconds(0.5f);
    }

    RoomServer server;
    RefPtr<VU777Zavoda_GameLogic> logic;
    RefPtr<PlainRoom> room;
};

// The player is shown on screen seat 1 wherever the server puts him, and the others keep their
// distance from him. With him on server seat 3, user 10 on seat 0 appears on screen seat (0 - 3 +
// 1 + 5) % 5 = 3. After he moves to 4, the same user appears on 2. Guests who came before him stay
// hidden but remembered until his seat is known, and his standing up clears the table.
TEST_F(SlotTable, SeatsFollowThePlayersOwn) {
    const struct {
        const char* what;
        std::string message;
        std::vector<int> seated;
    } steps[] = {
        {"somebody before him", Packed(Guest(10, "", 0, 0)), {0, 0, 0, 0, 0}},
        {"one more", Packed(Guest(11, "", 1, 0)), {0, 0, 0, 0, 0}},
        {"who leaves again", Packed(PlayerLeftMsg{.iUserID = 11}), {0, 0, 0, 0, 0}},
        {"he sits down", Packed(Guest(kMe, "", 3, 0)), {0, kMe, 0, 10, 0}},
        {"the seat before his", Packed(Guest(12, "", 2, 0)), {12, kMe, 0, 10, 0}},
        {"a seat that the table hasn't", Packed(Guest(15, "", 5, 0)), {12, kMe, 0, 10, 0}},
        {"the same for himself", Packed(Guest(kMe, "", 7, 0)), {12, kMe, 0, 10, 0}},
        {"a refused leave", Packed(PlayerLeftMsg{.iResult = 1, .iUserID = 10}), {12, kMe, 0, 10, 0}},
        {"his own leave", Packed(PlayerLeftMsg{.iUserID = kMe}), {12, kMe, 0, 10, 0}},
        {"he moves", Packed(Guest(kMe, "", 4, 0)), {0, kMe, 10, 0, 12}},
        {"he stands up", Packed(Guest(kMe, "", kNoSeat, 77)), {0, 0, 0, 0, 0}},
    };
    for (const auto& step : steps) {
        Hear(step.message);
        EXPECT_EQ(Seated(), step.seated) << step.what;
    }
    // The record that makes him stand up still carries his coins, so clearing the seats must not
    // skip the balance.
    EXPECT_EQ(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney, 77);
}

// The room may tell it before the seat.
TEST_F(SlotTable, ThePlayersHighestBetHoldsUntilHeStandsUp) {
    SlotGameExtraInfo rules{};
    // Bets 0 to 3 need level 1 and the rest level 100. At level 7 the highest open index is
    // therefore 3, and it goes back to -1 when he has no seat.
    for (int bet = 0; bet < kSlotBetNum; ++bet) rules.iNeedLevel[bet] = bet <= 3 ? 1 : 100;
    Slot_BaseGameLogic::m_baseLogicInfo.m_fNowExp = 7;
    Hear(RoomMessage(kSlotGameExtraInfo, rules));
    for (const auto& [seat, highest] : {std::pair{3, 3}, {kNoSeat, -1}}) {
        Hear(Guest(kMe, "", seat, 77));
        EXPECT_EQ(Slot_BaseGameLogic::m_baseLocalInfo.m_iUnLockBetIndex, highest) << seat;
    }
    EXPECT_EQ(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney, 77);
}

// With a unit bet of 1 the pays are those of the rules file: three 2s give 100,000, and the mixed
// 1, 2, 3 gives 4,000. The feature doesn't change this prize, as 1, 4, 2 with kTimes2 still gives
// 1,000. It can light a row by itself, though: 0, 2, 2 with kFeatureSS pays nothing but lights row
// 9. A symbol outside the range neither pays nor lights anything.
TEST_F(SlotTable, AnyThreeSymbolsPayAndLightTheirRow) {
    const struct {
        VU777Zavoda_GameInfo result;
        int pay, rows;
    } cases[] = {
        {{.iIcons = {2, 2, 2}}, 100'000, 20},
        {{.iIcons = {1, 2, 3}}, 4'000, 60},
        {{.iIcons = {4, 5, 4}, .iFeature = kFeatureS}, 2'000, 78},
        {{.iIcons = {1, 4, 2}, .iFeature = kTimes2}, 1'000, 80},
        {{.iIcons = {0, 2, 2}, .iFeature = kFeatureSS}, 0, 9},
        {{.iIcons = {2, -7, 2}}, 0, 0},
    };
    for (const auto& one : cases) {
        logic->SendGameStartReq(0, 1, 1);
        Hear(one.result);
        EXPECT_EQ(logic->getSlotPrizeResult().llTotalPrize, one.pay) << one.rows;
        EXPECT_EQ(VU777Zavoda_MainUILayer::GetSlotWinMoneyAniIndex(), one.rows);
    }

    // Activity coins lie on symbols, and one on the feature.
    logic->CallBackHandleActiveMoney(1, 5);
    logic->SendGameStartReq(0, 1, 1);
    Hear(VU777Zavoda_GameInfo{.iIcons = {1, 0, 4}, .iFeature = kTimes2});
    // The blank in the middle gets no coin. The two symbols and the feature get one each, which
    // makes the balance 3 although 5 was passed in.
    EXPECT_THAT(std::span(logic->m_iResultFlag.data(), 4), testing::ElementsAre(1, 0, 1, 1));
    EXPECT_EQ(Slot_BaseGameLogic::m_baseLogicInfo.m_iActiCoin, 3);
}

TEST_F(SlotTable, KeepsTheLastHundredLinesOfOthers) {
    const auto& lines = SlotOnline_GameLogic::m_vcChatMsgDate;
    // The player's own lines coming back from the room aren't stored, nor are notices of another
    // kind.
    HearChat(kMe, "an echo");
    HearChat(7, "of another kind", 1);
    // None of these ranges is a text inside the message: -4 starts before it, -1 is no length, and
    // INT32_MAX plus 9 overflows if the end is added up in 32 bits. Such a notice must be dropped
    // whole, without an empty line in its place.
    for (const auto& [offset, bytes] : {std::pair{-4, 4}, {92, -1}, {90, 3}, {INT32_MAX, 9}})
        Hear(ChatNotice{.iUserID = 7, .iTextOffset = offset, .iTextBytes = bytes});
    EXPECT_TRUE(lines.empty());

    // Sends 101 lines, "0" to "100", so exactly one is too many and the oldest has to go.
    for (int line = 0; line <= 100; ++line) HearChat(7, std::to_string(line));
    ASSERT_EQ(lines.size(), 100);
    EXPECT_EQ(lines.front().m_strContent, "1");
    EXPECT_EQ(lines.back().m_strNickName + lines.back().m_strContent, "Ben100");
}

TEST_F(SlotTable, ChatIsWrittenAndRead) {
    OpenRoom();
    for (int line = 0; line < 25; ++line) HearChat(7, "Line " + std::to_string(line));
    // The notice of user 7 is the 26th row counted below. The one of user 8 adds none.
    for (const int user : {7, 8})  // only the first one sits here
        logic->HandleCommBullNotice(RecordBytes(CommBullMsg{.cKind = 3,
                                                            .szNickName = "Ben",
                                                            .szText = "has won!@a big win of^&*5M^&*coins",
                                                            .iUserID = user}));
    EXPECT_EQ(Find<ui::ListView>("ChatSideList")->getItems().size(), 20);

    Tap("BtnChatArea");
    EXPECT_EQ(Find<ui::ListView>("ChatList")->getItems().size(), 26);
    auto* input = Find<ui::EditBox>("ChatInput");
    // Blank text must not reach the server, which is why only one request is expected after two
    // taps on the send button.
    input->setText("   ");
    Tap("BtnSend");
    input->setText("Hi");
    Tap("BtnShowFace");
    Tap("BtnFace1");
    TapAt({1000, 600});
    Tap("BtnSend");
    // The 6 is a count of bytes: two for "Hi" and four for the emoji in UTF-8. Counting characters
    // would give 3.
    EXPECT_THAT(server.Messages(kChatReq),
                testing::ElementsAre(testing::EndsWith(Packed(0, 6, "Hi\U0001F60A"))));
    StepSeconds(3);
    Screenshot("room_chat.png");
    TapAt({500, 600});
    EXPECT_FALSE(Find("ChatList"));

    // The last line went out only seconds ago, so the first face is held back and the count stays
    // at 1. Moving the last chat time back by 30 lets the second one through. The picker closes in
    // both cases.
    Table().m_settings.iChatInterval = 30;
    for (const size_t sent : {1, 2}) {
        Tap("BtnQuickFace");
        Tap("BtnFace0");
        EXPECT_EQ(server.Messages(kChatReq).size(), sent);
        EXPECT_FALSE(Find("SlotOnline_FaceUI"));
        SlotOnline_GameLogic::m_iLastChatTime -= 30;
    }
}

TEST_F(SlotTable, ASeatBetsAndSpinsWithTheTablesBets) {
    OpenRoom();
    Table().m_settings = {
        .iBetNums = {5, 5, 5, 5}, .iUnitBets = {1, 10, 50, 200}, .iMaxBetIndex = 3, .iMinBetIndex = 1};
    // A total is bet number times unit bet times the multiple of 2 from OpenRoom: 5 * 200 * 2 =
    // 2,000. One step above the highest index wraps to the lowest allowed, 1, which gives 5 * 10 *
    // 2 = 100, and one step below that wraps back.
    for (const auto& [button, total] : {std::pair{"max_bet", "2,000"}, {"plus", "100"}, {"minus", "2,000"}}) {
        Tap(button);
        EXPECT_EQ(TextOf("total_bet"), total) << button;
    }
    // With 1,000 coins a bet of 2,000 is too high, so the check itself lowers it to the next one
    // he can pay, 5 * 50 * 2 = 500, and then succeeds.
    EXPECT_TRUE(room->m_pBottomUILayer->judgeMoneyEnough());
    EXPECT_EQ(TextOf("total_bet"), "500");

    SlotOnline_GameUILayer& own = *room->GetSeat(kOwnSeat);
    // Each start takes 95 * 5 = 475 coins, so two leave 50 of 1,000. That is less than the lowest
    // total of 100, and the check has nothing left to lower the bet to.
    own.doStartGame(95, 5);
    own.doStartGame(95, 5);
    EXPECT_EQ(Slot_BaseGameLogic::m_baseLogicInfo.m_lMoney, 50);
    EXPECT_FALSE(room->m_pBottomUILayer->judgeMoneyEnough());

    SlotOnline_PlayerNode& ben = *Table().GetPlayer(2);
    // While Ben has free spins, a start uses one up and leaves his 50 coins alone.
    ben.m_info.iFreeLeft = 2;
    room->GetSeat(2)->doReadyGame(1, 1);
    EXPECT_TRUE(ben.m_info.iFreeLeft == 1 && ben.GetMoney() == 50);

    room->GetSeat(2)->CallBackUserDetails(&ben);
    Screenshot("room_plain.png");
    TapEmote(*this, 1);
    EXPECT_THAT(server.Messages(kFaceChat),
                testing::ElementsAre(testing::EndsWith(std::string("\0\0\1\1\0\0\0\0", 8))));
    EXPECT_FALSE(Find("PlayerDetails"));
}

}  // namespace
}  // namespace SLOTONLINE_NS
