// Around the table games: the panel of more games, a game's rooms, its rules, and the settings.
#include "demo/Walk.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "tests/lobby/rooms/RoomVisit.h"
#include "tests/lobby/rules/RuleArt.h"
#include "tests/lobby/settings/SettingsArt.h"

namespace {

// Visits what surrounds the table games: the folder of more games, the list of rooms with their
// limits, the rules and the settings. OfferQiuQiu prepares four rooms whose limits follow from one
// stake, and Play looks for the numbers that result from them. Rooms, rules and art are all in
// place before the application starts. The tour goes into the panel and back out, and ends with a
// logout from the settings.
constexpr int kQiuQiu = 12;

void OfferQiuQiu(Walk& walk, Visit& visit) {
    constexpr int kOnlineNumbers = 9;
    std::vector<HttpRoomTypeRecord> types;
    std::vector<HttpServerInfo> servers;
    int64_t stake = 10;
    // The stake grows tenfold per room: 10, 100, 1000 and 10,000.
    for (int room = 1; room <= 4; ++room, stake *= 10) {
        // Captures the stake by value and is made anew in each pass, so it works with the current
        // room's stake.
        const auto times = [stake](int factor) { return std::to_string(stake * factor); };
        // The limits are 100 and 1000 times the stake. Room 4 has a stake of 10,000 and so takes
        // 1,000,000 to 10,000,000 coins, which its card shows as 1M-10M. The temporary strings
        // live until the end of the statement, long enough for RoomType to read them.
        types.push_back(RoomType(kQiuQiu, room, times(100).c_str(), times(1000).c_str(), times(1).c_str()));
        types.back().szValue1.Set(times(20));
        types.back().szValue2 = "5";
        servers.push_back(GameServer(kQiuQiu, room, room));
    }
    OfferRooms(walk, visit, types, servers);
    // The 4 is the number of pairs; each pair is a room and its players. 812 + 340 + 96 + 17 make
    // the 1265 that Play finds on the game's tile.
    visit.server.On(kOnlineNumbers, [](Bytes) { return Packed(4, 1, 812, 2, 340, 3, 96, 4, 17); });
}

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk, "10,11,-1,-3");
    OfferQiuQiu(walk, visit);
    WriteRuleArt(walk.shipped);
    WriteSettingsArt(walk.shipped);
    // Adds a second's rest to each tap, so that a window has opened or closed before the next one.
    const auto tap = [&walk](const char* name) {
        walk.Tap(name);
        walk.StepSeconds(1);
    };
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "a guest comes into the lobby");

    tap("pBtnGame-1");
    walk.Expect(walk.Find("1265"), "the tile of QiuQiu counts the players of all its rooms");
    walk.Show("more_games", "A folder in the lobby opens the panel of more games.");
    tap("BtnMoreGame12");
    walk.Expect(walk.Find("1M-10M") && walk.Find(" 812"), "four cards show the rooms and their players");
    walk.Show("room_list", "QiuQiu has four rooms, each for players with so many coins.");
    // Card 0 is the room with limits from 1000 to 10,000 coins, and she has more than that.
    TapRoomCard(walk, 0);
    walk.StepSeconds(1);
    walk.Show("too_rich", "The lowest room isn't for her; the game offers one that fits.");
    tap("BtnClose");
    tap("BtnHelp");
    walk.Expect(walk.Find("The deal"), "the rules begin with this game");
    walk.Show("rules", "The rules of the table games, with those of QiuQiu in front.");
    tap("Button_Close");
    tap("BtnQuit");
    walk.Expect(walk.Find("BtnMoreGame12"), "the panel is there again");
    tap("BtnClose");

    // The rows for the account, the website and the fan page.
    for (const int bit : {35, 39, 42}) VK_LogicLayer::SetUserInfoFlagOneBit(bit, true);
    // The three flags are set before the settings open, so that their rows are there when the
    // window is built.
    tap("pBtnSet");
    tap("pBtnSettings");
    tap("Btn_Music");
    walk.Expect(walk.TextOf("Text_Music_ON_OFF") == "OFF", "the music can be switched off");
    walk.Show("settings", "In the settings she has switched the music off.");
    tap("BtnLogout");
    tap("BtnGreen");
    walk.Expect(walk.Find("pBtnGuestLogin"), "logging out leads to the login");
}
