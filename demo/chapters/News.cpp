// The news: what pops up after the login, a banner, a broadcast in the lobby and a notice at a table.
#include "demo/Walk.h"
#include "lobby/logic/Shorthands.h"
#include "platform/OsApiBase.h"
#include "tests/games/qiuqiu/QiuQiuHouse.h"
#include "tests/kit/ChatServer.h"
#include "tests/lobby/news/NewsDesk.h"
#include "tests/lobby/rooms/RoomVisit.h"

namespace {

// Shows the news channels one after another: a wheel and a row of pop-ups after the login, a
// broadcast with a banner in the lobby, and a notice bar at a table. Publish fills the news desk
// before the login, and the later steps look for exactly the amounts and titles it has set. The
// chat server and the table's room send their messages live, while the walk is running. Every step
// closes what it has opened, because the next one expects a clear lobby.
constexpr int kQiuQiu = ns_qiuqiu_qv_game::kGameId;

// Reports a wireless network whatever the machine has, so the walk doesn't depend on the real
// connection.
struct OnlinePhone : OsApiBase {
    int GetNetStatusID() override { return kWireless; }
};

// Must run before the login, since the pop-ups appear right after it. The texts and numbers are
// tied to the checks further down: a changed title or prize has to be changed there too.
void Publish(NewsDesk& desk) {
    // The 4 is the day in a row that the picture of the wheel speaks of.
    desk.SetPlayer({NewsDesk::kSignInBit, NewsDesk::kWheelBit}, 4);
    desk.SetChains({{6, "1"}, {5, "2"}, {4, "3"}, {3, "22"}, {2, "78"}, {1, "58"}});
    // The prize of 1500000 is the amount by which SpinTheWheel expects the balance to grow.
    desk.LetWin({4, 1, "1500000"});
    desk.PutPictureBulletin("pop_id = 1");
    desk.PutBulletinList("pop_id = 1");
    // The button's window runs from the start of January to the start of February 2024, and its
    // versions from 0 to 9999.
    desk.PutActivity(
        "pop_id = 1\nactivity_btn_show = 9998\nshow_bottim_control = 1\nshow_bottom_version = 0|9999\n"
        "show_bottom_start = 2024-1-1 0:0:0\nshow_bottom_end = 2024-2-1 0:0:0\nbottom_text = Join");
    desk.SetBulletins(NewsDesk::Bulletin(5, 0, R"("activity_type": 0, "end_time": "2024-1-16 14:0:0",
        "title1": "Happy hour", "title2": "in the shop", "content1": "It ends in", "btn_title": "Shop",
        "content3": "Every pack has [color=#FF5050]twice[/color] the coins",)"));
    // The second event has a button in its settings, the first has none. The banner below carries
    // the number 2, and FollowTheBanner then looks for that button.
    desk.SetEvents({desk.Event(1, "Winter fair", {}, 1),
                    desk.Event(2, "Coin race", "btn_version:0&9999|btn_title:Join|btn_pos:0&-190|event:5")});
    desk.PutBanners("[0]\nclick_event = 58\nhandle_gameid = 2\nimg_name = banner_0.png\n");
}

void SpinTheWheel(Walk& walk) {
    // Read before the spin, as the base for the check at the end.
    const int64_t coins = User().iMoney;
    walk.Expect(walk.Find("BtnSpin"), "the sign-in wheel comes first");
    walk.Show("wheel", "After the login the sign-in wheel pops up: it's the fourth day in a row.");
    walk.Tap("BtnSpin");
    // The wheel takes its time to stop, so the award is awaited for up to 12 seconds instead of
    // being looked for once.
    walk.Expect(walk.RunUntil([&] { return walk.Find("AniAwardMoney"); }, 12), "the spin brings an award");
    walk.StepSeconds(1);
    walk.Show("wheel_award", "The wheel has stopped on the prize that the server chose.");
    walk.Tap("BtnGreen");
    walk.StepSeconds(1);
    // Tests for equality, so a prize booked twice fails: the balance would then have grown by
    // 3,000,000 instead of 1,500,000.
    walk.Expect(User().iMoney == coins + 1'500'000, "the prize is booked once");
}

// The table has the pop-ups in the order of their appearance. Each row names something that proves
// the pop-up is there, the button that closes it, and its picture with its line.
void ClosePopups(Walk& walk) {
    const struct {
        const char *sign, *close, *picture, *line;
    } kPopups[] = {
        {"imgBull", "PopupPicture", "picture_bulletin", "The picture bulletin follows."},
        {"bullList", "Button_Close", "bulletin_list",
         "Then the list of bulletins; a dot marks what is unread."},
        {"BtnGo", "PopupPicture", "popup_activity", "Then the pop-up activity, with its button."},
        {"Happy hour", "Image_close", "popup_bulletin", "Then a bulletin of the server, which counts down."},
        {"Content", "BtnClose", "events_board", "Last comes the board of events, its page fetched ahead."},
    };
    for (const auto& popup : kPopups) {
        walk.Expect(walk.Find(popup.sign), std::string("it pops up in its turn: ") + popup.picture);
        walk.Show(popup.picture, popup.line);
        walk.Tap(popup.close);
        // The next pop-up has this second to come up; the loop looks for its sign once and doesn't
        // wait longer.
        walk.StepSeconds(1);
    }
}

// The amount is sent as a plain number and looked for with separators, so 88'000'000 must appear
// as 88,000,000.
void HearOfAWin(Walk& walk, ChatServer& chat) {
    chat.Send(0xC038, NewsDesk::Win("Bob", 88'000'000));
    walk.StepSeconds(1);
    walk.Expect(walk.Find("88,000,000") && walk.Find("BannerPages"),
                "the lobby has a broadcast and a banner");
    walk.Show("lobby", "A banner stands before the games, and the chat's server tells of Bob's win.");
}

void FollowTheBanner(Walk& walk) {
    walk.Tap("BannerPages");
    walk.StepSeconds(1);
    walk.Expect(walk.Find("BtnGo"), "the banner opens the board at its event");
    walk.Show("banner_action", "A tap on the banner leads to the event that it advertises.");
    walk.Tap("BtnClose");
    walk.StepSeconds(1);
}

void ReadANoticeAtATable(Walk& walk, QiuQiuHouse& house) {
    RoomServer& room = house.room;
    // Waits up to 15 seconds for Bob's broadcast to end before she goes to the table.
    walk.Expect(walk.RunUntil([&] { return !walk.Find("Broadcast"); }, 15), "the broadcast goes by itself");
    walk.Expect(house.Enter(kQiuQiu) && house.Welcome(), "she comes to a table");
    // The room must have her login request before it sends the notice; a notice sent earlier could
    // go out before there is anyone to hear it.
    walk.Expect(walk.RunUntil([&] { return !room.Messages(kGameAuthenReq, RoomServer::kAll).empty(); }),
                "the table hears the room's notices");
    CommBullMsg notice = NewsDesk::Win("Cleo", 0);
    notice.cVipLevel = 3;
    // The text replaces the one that Win has made. The marks ^&* enclose the amount, and the bar
    // is searched for the number without them.
    notice.szText.Set("who has won ^&*5,000,000^&* coins at QiuQiu");
    room.Send(kGameBulletin, notice, RoomServer::kAll);
    walk.StepSeconds(1);
    walk.Expect(walk.Find("5,000,000"), "the bar shows the notice");
    walk.Show("notice_bar", "At a table a bar slides down with the room's notice.");
    // She leaves first and the bar is looked for afterwards, so a bar that outlived its table
    // would be found here.
    walk.Expect(house.Leave() && !walk.Find("5,000,000"), "the bar goes with the table");
}

}  // namespace

void Play(Walk& walk) {
    // Installed before the visit is built, so that the application meets this phone from its
    // start.
    OsApiBase::Install(std::make_unique<OnlinePhone>());
    ChatServer chat;
    Visit visit(walk);
    NewsDesk desk(walk, visit);
    QiuQiuHouse house(walk, visit);
    // Both servers have to exist by now, because the list tells their ports: the chat's and that
    // of the table's room. Without these entries the client couldn't find either.
    OfferRooms(walk, visit,
               {ChatServer::RoomKind(), RoomType(kQiuQiu, kQiuQiu, "10000", "900000000", "1000")},
               {ChatServer::RoomAt(chat.Port()), GameServer(kQiuQiu, kQiuQiu, kQiuQiu, house.room.Port())});
    Publish(desk);
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "a guest comes into the lobby");
    SpinTheWheel(walk);
    ClosePopups(walk);
    HearOfAWin(walk, chat);
    FollowTheBanner(walk);
    ReadANoticeAtATable(walk, house);
}
