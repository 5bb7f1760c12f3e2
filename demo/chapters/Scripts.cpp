// Games that are written in script: the fish game with the shop, an activity in a room of a game server, and
// a script with a connection and a download of its own.
#include "demo/Walk.h"
#include "engine/script/ScriptValue.h"
#include "framework/Ciphers.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "settings.h"
#include "tests/kit/ByteServer.h"
#include "tests/lobby/shop/ShopHouse.h"
#include "tests/script/ScriptGames.h"

namespace {

// Waits until something with this name or text is on the screen, for ten seconds unless told
// otherwise. It is the eye of the three parts below, in which scripts run games: a fish game that
// sells coins, an activity that talks to its room, and a script with its own connection. Scripts
// work at their own pace, so their results are awaited rather than looked for once. Play logs in
// once, and each part closes its game before the next one opens.
bool Sees(Walk& walk, std::string_view what, float seconds = 10) {
    return walk.RunUntil([&] { return walk.Find(what) != nullptr; }, seconds);
}

void Press(Walk& walk, std::string_view button) {
    walk.Tap(button);
    walk.StepSeconds(1.5f);
}

void PlayFishGame(Walk& walk, ScriptGames& games, ShopHouse& house) {
    walk.Expect(games.OpenFishGame(), "the fish game is fetched and opens");
    walk.StepSeconds(1);
    walk.TapAt({520, 400});
    walk.Step(6);
    walk.Show("fish", "The script moves its fish along their tracks, and the cannon has fired.");
    walk.Expect(Sees(walk, "Coins: 1235067", 1), "a fish is hit");
    // The script shows its win already; the server's books get 500 coins to match, so that both
    // sides agree before the shop opens.
    house.Change([](ShopHouse::Books& books) { books.coins += 500; });

    Press(walk, "Shop");
    walk.Show("shop", "The script has opened the shop, which shows what it has won.");
    Press(walk, "Item2");
    // The purchase has been started with Item2; the receipt completes it. The coins then rise from
    // 1235067 to 3235067, that is by 2,000,000, and the script has to show the new sum by itself.
    house.HandOverReceipt();
    walk.StepSeconds(19);
    // The confirmation may be gone by now, so it's tapped only if it is still there.
    if (walk.Find("BtnGreen")) Press(walk, "BtnGreen");
    walk.StepSeconds(2);
    Press(walk, "BtnBack");
    walk.Expect(Sees(walk, "Coins: 3235067"), "the script hears of the coins");
    Press(walk, "Leave");
    walk.Expect(!walk.Find("LuaByBaseView"), "the game closes");
}

void PlayActivity(Walk& walk, ScriptGames& games) {
    walk.Expect(games.EnterActivity(), "the activity's game logs in to its room");
    // Sent after the login to the room, as the start goes out over that connection. The button
    // Roll appears in answer to it.
    games.room.Send(ScriptGames::kGameStart, "");
    walk.Expect(Sees(walk, "Roll"), "the server starts it");
    Press(walk, "Roll");
    walk.Expect(Sees(walk, "A 6 wins 6000"), "the script reads the server's answer");
    walk.Show("activity", "An activity's script exchanges messages with its room.");
    games.room.Cut(RoomServer::kMain);
    walk.StepSeconds(1);
    walk.Say("The connection is cut, and the script says: " + walk.TextOf("dice"));
    // The script writes the code of the lost connection at the end of its text, and the walk
    // checks for that ending.
    walk.Expect(walk.TextOf("dice").ends_with("(1001)"), "the script hears of the cut");
    Press(walk, "Leave");
}

// A format with two places: %s takes the download directory and %d the port, in this order, so any
// other percent sign would have to be doubled. The script sends one message, and when the answer
// comes it disconnects and downloads the address found in it. The delegate closes the game when
// the file is done.
constexpr const char* kOwnWays = R"lua(
    local game = rummy.LuaPZDownloadLogic:new()
    local view = wjGame.LuaBuyuGameView:GetInstance():addChild(game, 0, "LuaBuyuGame")
    game.delegate = {CallBackDownloadFileDone = function() view:CloseLuaGame() end}
    tcp_sock.addConnection("news", function()
        tcp_sock.diconnect("news")
        pzcommon.PZFileDowndloader:shareFileDownloader():SingleFileDownload(msg_proto.GetCString(), "%s", game)
    end, function() end)
    tcp_sock.connect("news", "127.0.0.1", %d)
    msg_proto.NewReqMsg()
    msg_proto.PushReqData(5, 7)
    msg_proto.FillMsgHead(5, 1)
    tcp_sock.sendMsg("news"))lua";

void LetScriptFetchNews(Walk& walk, ScriptGames& games, WebServer& web) {
    // Builds the bytes that the script must send: a digest over the two numbers and the salt, then
    // the numbers alone. The salt goes into the digest but isn't sent in the clear.
    const std::string request = Framed(MakeMD5(Packed(1, 7, settings::webMessageSalt)) + Packed(1, 7));
    // Answers once as many bytes have come as the expected request has. Their content isn't
    // checked here but with Received below.
    ByteServer news({{Act::AwaitBytes(request.size()), Act::Send(Framed(web.Url("news.txt")))}});
    web.Serve("news.txt", "fresh fish");
    // The script has to be set before the fish game opens, since it runs in place of that game's
    // own.
    games.SetFishScript(FormatText(kOwnWays, walk.writable.Path(), news.Port()));
    games.OpenFishGame();
    walk.StepSeconds(2);
    walk.Say(
        "A script sends a signed message to a server of its own, and downloads the file that the answer "
        "names.");
    // Compared as a whole list, so a second request or a single different byte fails.
    walk.Expect(news.Received() == std::vector{request}, "the message is signed");
    walk.Expect(ReadWholeFile(walk.writable.Path() + "news.txt") == "fresh fish", "the file has come");
    // The view is closed by the script's delegate, so its absence shows that the call for the
    // finished download has arrived.
    walk.Expect(!walk.Find("LuaByBaseView"), "the script hears of it");
}

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk);
    ShopHouse house(walk, visit);
    ScriptGames games(walk, visit);
    house.Change([](ShopHouse::Books& books) { books.charged = 1; });
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "the guest comes into the lobby");
    PlayFishGame(walk, games, house);
    PlayActivity(walk, games);
    // Comes last because it replaces the fish game's script, which PlayFishGame needs as it was.
    LetScriptFetchNews(walk, games, visit.server);
}
