// Downloads: the lobby's newest files at start-up, a game that isn't on the device yet, and a script game.
#include "app/GameScene.h"
#include "demo/Walk.h"
#include "framework/Files.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"
#include "tests/update/screens/DownloadVisit.h"

namespace {

// Publishing and serving share this prefix, so a file that is served later replaces the published
// one of the same name.
constexpr const char* kQiuQiu = "res/game_qiuqiu/version_3/";

// Runs the walk until a node of this name exists; the result is false if it doesn't come in time.
bool Sees(Walk& walk, std::string_view name) {
    return walk.RunUntil([&] { return walk.Find(name) != nullptr; });
}

// Everything the start needs is laid out before visit.Start: the two addresses, the file on the
// device and the files on the server.
void StartUp(Walk& walk, Visit& visit) {
    OfferDownloads(walk, visit, visit.server.Url("closed"), visit.server.Url("res"));
    // Has the same content as the published rules.txt, which is why the lobby has no reason to ask
    // for it. With other content the last check here would fail.
    walk.writable.Write("rules.txt", "as ever");
    Publish(visit.server, "res/2/", {{"rules.txt", "as ever"}, {"news.txt", "fresh"}});
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "the guest comes into the lobby");
    walk.Say("The first resource server has no list, so the lobby's files come from the second.");
    walk.Expect(ReadWholeFile(walk.writable.Path() + "news.txt") == "fresh", "the new file has come");
    walk.Expect(visit.server.Requests("res/2/rules.txt").empty(), "the unchanged one isn't asked for");
}

// Publishes two folders, one with the shared script and one with the game's own, before the game's
// button is tapped.
void PlayScriptGame(Walk& walk, WebServer& server) {
    Publish(server, "res/lua_c_common_game/", {{"src/Common.lua", "return {}"}});
    Publish(server, "res/lua_c_dice_game/", {{"src/DiceGameView.lua", R"(
        local label = engine.Label:createWithSystemFont("The dice game's own script says hello", "Arial", 22)
        label:setName("greeting")
        label:setPosition(1060, 360)
        engine.Director:getInstance():getRunningScene():addChild(label, 1000)
    )"}});
    walk.Tap("pBtnGame46");
    // Only the script gives a node this name, so finding it proves that the script was fetched and
    // has run.
    walk.Expect(Sees(walk, "greeting"), "the downloaded script runs");
    walk.StepSeconds(1);
    walk.Show("script", "A script game fetches what all of them share, then its own files, and runs.");
    // The script put its label into the running scene at order 1000, where it would stay in front
    // of the pictures that follow.
    if (Node* greeting = walk.Find("greeting")) greeting->removeFromParent();
}

void AskForGame(Walk& walk) {
    walk.Tap("pBtnGame12");
    walk.Expect(Sees(walk, kDownloadQuestion), "the game asks before it's fetched");
    walk.StepSeconds(1);
}

// Tries the download twice: first with two of the three pictures damaged, then with the right
// ones. The chips are good from the beginning.
void FetchGame(Walk& walk, WebServer& server) {
    Publish(server, kQiuQiu,
            {{"res_dir.conf", "[com_dir]\nrf_1 = pics\n"},
             {"pics/cards.png", "cards"},
             {"pics/chips.png", "chips"},
             {"pics/table.png", "table"}});
    // Replaces the content of one file after Publish, so what comes no longer matches what was
    // published.
    const auto serve = [&server](const std::string& name, const std::string& content) {
        server.Serve(kQiuQiu + name, content);
    };
    for (const char* name : {"pics/cards.png", "pics/table.png"}) serve(name, "damaged on the way");
    AskForGame(walk);
    walk.Show("question", "A game that isn't on the device asks first.");
    walk.Tap("OK");
    walk.Expect(Sees(walk, "The server can't be reached."), "damaged files are refused");
    walk.StepSeconds(1);
    walk.Show("error", "Files that aren't those in the list end the download with a message.");
    walk.Tap("OK");
    walk.StepSeconds(1);

    // The contents are again those given to Publish, so this time the files are accepted.
    serve("pics/cards.png", "cards");
    serve("pics/table.png", "table");
    AskForGame(walk);
    walk.Tap("OK");
    walk.Expect(Sees(walk, "50%"), "the bar shows how far it is");
    walk.Show("progress", "The second try fetches only what is still missing.");
    // The cast gives null while there is no room list or one of another game, so the wait ends
    // only with this game's rooms.
    walk.Expect(walk.RunUntil([] {
        return dynamic_cast<VK_QvGameRoomLayer*>(GameSceneBase::m_pRoomList.get()) != nullptr;
    }),
                "the game's rooms open");
    // The name has no "pics/" in front, so it's found only if the game's picture folder is among
    // the search paths.
    walk.Expect(FileUtils::getInstance()->isFileExist("table.png"), "its pictures are found");
}

}  // namespace

// StartUp logs in, and the other two tap buttons of the lobby, so it must come first.
void Play(Walk& walk) {
    Visit visit(walk);
    StartUp(walk, visit);
    PlayScriptGame(walk, visit.server);
    FetchGame(walk, visit.server);
}
