#include "lobby/news/events/EventData.h"
#include "lobby/news/events/VKEventLayer.h"
#include "tests/lobby/news/NewsTest.h"

namespace {

using testing::ElementsAre;

class EventsTest : public NewsTest {
protected:
    bool PageComes() {
        return RunUntil([&] { return Find("Content"); }, 2);
    }
};

TEST_F(EventsTest, ConditionsSayWhomAnEventIsFor) {
    desk.SetEvents({desk.Event(1, "Mine", "level:12&12"), desk.Event(2, "Others", "level:13&")});
    LogIn();
    ASSERT_EQ(Logic().m_vcLobbyEvent.size(), 1u);

    User().iUserType = 2;
    Logic().m_vcUserTag = {6, 0, 1};
    const std::pair<const char*, bool> kCases[] = {
        {"user_id:0&11", true},
        {"user_id: 12 & 49", false},
        {"vip:3&", false},
        {"vip:&2", true},
        {"vip:3", true},
        {"localIP:1", false},
        {"localIP:2", true},
        {"user_type:1&3", true},
        {"user_type:1&2", false},
        {"user_tag:0^5,6&2^1", true},
        {"user_tag:0^6&3^1", false},
        {"user_tag:0", false},
        {"vip:&2|level:1&5", false},
        {"nonsense|user_type:", true},
    };
    LobbyEventDataItem event{};
    for (const auto& [conditions, isForMe] : kCases) {
        event.szCondition.Set(conditions);
        EXPECT_EQ(EventRules::CheckEvent(event), isForMe) << conditions;
    }
    event.iAccountType = 1;
    EXPECT_FALSE(EventRules::CheckEvent(event));
    User().iVipType = 90;
    EXPECT_TRUE(EventRules::CheckEvent(event));
}

TEST_F(EventsTest, TheBoardOpensAtWhatIsNewAndItsPagesLeadOn) {
    LobbyEventDataItem today = desk.Event(1, "Today", "area:0&0&800&520"), later = desk.Event(4, "Later");
    today.window[0].iStartTime = kNow - 60;
    later.window[0].iStartTime = kNow + 600;
    desk.SetEvents({today, desk.Event(2, "Fair", "area:10&20&300&100|event:99&http://example.test/fair"),
                    desk.Event(3, "Race", "btn_version:0&9999|btn_title:Join|event:58&&&1"), later});
    LogIn();
    Answer("pBtnEvent");
    ASSERT_TRUE(PageComes());
    EXPECT_FALSE(Find("Later") || Find("BtnGo"));
    EXPECT_TRUE(EventRules::IfHaveNewEvent());
    EXPECT_THAT(Reports(kUseEvents), ElementsAre(3, 1));

    Logic().SendGetLobbyEventReq();  // replaces the list under the open board
    const Vec2 inArea = Find("Content")->convertToWorldSpace({100, 100});
    Drag(inArea, inArea + Vec2(0, 100));
    TapAt(inArea + Vec2(0, 100));
    EXPECT_EQ(phone->browser, "");
    TapAt(inArea);
    EXPECT_THAT(phone->browser, testing::HasSubstr("/fair"));

    Answer("pBtnEvent");
    ASSERT_TRUE(PageComes());
    EXPECT_FALSE(EventRules::IfHaveNewEvent() || Find("NewFlag"));
    Answer("BtnGo");
    ASSERT_TRUE(PageComes());
    Answer("Content");  // event 1 leads nowhere
    EXPECT_THAT(Reports(kUseEvents), ElementsAre(3, 1, 2, 3, 1, 2, 3));

    Answer("Race");
    PassTime(4 * kDay);
    Answer("BtnGo");
    EXPECT_TRUE(Find(g_szBaseText[124]));
    StepSeconds(2);
    EXPECT_EQ(CloseAll().size(), 1u);
    Answer("pBtnEvent");
    EXPECT_TRUE(Find(LobbyText(770)));
}

TEST_F(EventsTest, APageThatIsBrokenOrMissingCanBeFetchedAgain) {
    LobbyEventDataItem nameless = desk.Event(2, "Nameless");
    nameless.szPictureUrl.Set("a/b");
    desk.SetEvents({desk.Event(1, "Fair"), nameless});
    writable.Write("event_file/page_1.png", "no picture");
    LogIn();
    Answer("pBtnEvent");
    EXPECT_TRUE(Find(LobbyText(769)));
    Screenshot("news_event_error.png");
    Tap("BtnRetry");
    EXPECT_TRUE(PageComes());

    Answer("Nameless");
    Answer("BtnRetry");
    EXPECT_TRUE(Find("Loading"));
    StepSeconds(1);
    EXPECT_TRUE(Find(LobbyText(769)));
}

TEST_F(EventsTest, TheBoardPopsUpOnceDailyOrAlwaysAndOnlyWithItsFirstPage) {
    LobbyEventDataItem today = desk.Event(2, "Today", {}, EventRules::kPopsOnce);
    today.window[0].iStartTime = kNow - 60;
    desk.SetEvents({desk.Event(1, "Fair", {}, EventRules::kPopsOnce), today});
    desk.SetChains({{1, "58"}});
    LogIn();
    EXPECT_EQ(CloseAll().size(), 1u);
    EXPECT_FALSE(EventRules::IfPopEventLayer());
    LobbyEventDataItem& event = Logic().m_vcLobbyEvent[0];
    EventData afterRestart;
    EXPECT_TRUE(afterRestart.FindOncePopRecord(EventRules::GetEventKey(event)));
    EXPECT_FALSE(afterRestart.EnableTip(EventRules::GetEventKey(event)));
    EXPECT_GT(afterRestart.GetUserIntForKey("event_pop_time"), 0);

    event.iPopKind = EventRules::kPopsDaily;
    EXPECT_FALSE(EventRules::IfPopEventLayer());
    event.iPopKind = EventRules::kPopsAlways;
    EXPECT_TRUE(EventRules::IfPopEventLayer());
    PassTime(kDay);
    event.iPopKind = EventRules::kPopsDaily;
    Run(kActionEvents);
    CloseAll();
    EXPECT_TRUE(EventRules::IfPopEventLayer()) << "though the player has opened it himself";
    event.iPopKind = EventRules::kPopsOnce;
    EXPECT_FALSE(EventRules::IfPopEventLayer());
    event.window[1] = {kNow, kNow + 2 * kDay};
    EXPECT_TRUE(EventRules::IfPopEventLayer()) << "with a new window it's a new event";
    event.szPictureUrl.Set(visit.server.Url("/not_yet.png"));
    EXPECT_FALSE(EventRules::IfPopEventLayer());
}

TEST_F(EventsTest, TheFileKeepsTheLatestFiftyClicks) {
    EventData records;
    for (int click = 0; click <= 50; ++click) records.AddClickRecord(std::to_string(click));
    EXPECT_FALSE(records.EnableTip("0"));
    EXPECT_TRUE(EventData().EnableTip("0"));
    EXPECT_FALSE(EventData().EnableTip("1"));
}

TEST_F(EventsTest, AReloadDrawsTheNewListOrClosesTheBoard) {
    LogIn();
    auto* board = make<VKEventLayer>(VKEventLayer::kFromButton);
    RunningLobby()->addChild(board, 100);
    desk.SetEvents({desk.Event(1, "Fair")});
    board->NextSendEventReq(nullptr);
    EXPECT_TRUE(PageComes());
    EXPECT_FALSE(Find(LobbyText(770)));
    visit.server.On(159, [](Bytes) { return WebReply::Refusal(5, "Not now."); });
    board->NextSendEventReq(nullptr);
    StepSeconds(0.5f);
    EXPECT_EQ(Message(), "Not now.");
    Answer("BtnGreen");
    EXPECT_FALSE(Find("Fair"));
}

}  // namespace
