// The application itself: from its start over the login into the lobby, and into a game.
#include "app/GameApplication.h"
#include "app/GameScene.h"
#include "demo/Walk.h"
#include "framework/Ciphers.h"
#include "platform/OsApiBase.h"
#include "rooms.h"
#include "tests/kit/AccountArt.h"
#include "tests/kit/BaseTexts.h"
#include "tests/kit/DialogArt.h"
#include "tests/kit/LobbyArt.h"
#include "tests/kit/LoginArt.h"
#include "tests/kit/Packed.h"
#include "tests/kit/ProfileArt.h"
#include "tests/kit/WebServer.h"

namespace {

constexpr int kActivated = 1, kVersion = 2, kConfiguration = 3, kRooms = 8, kAccount = 115, kGuest = 145,
              kUser = 146;

// Until the hints for newcomers have gone.
constexpr float kHintSeconds = 6;

// A player's record, as the server sends it after a login.
std::string Player(const std::string& name, const std::string& coins) {
    std::string player(2016, '\0');
    const auto put = [&player](size_t at, const std::string& value) {
        player.replace(at - 8, value.size(), value);
    };
    constexpr int kNoSocialBonus = 1, kTopRowBit = 1 << 10;
    put(8, name);
    put(276, coins);
    put(296, "12.4");
    put(344, Packed(kTopRowBit));
    put(368, Packed(kNoSocialBonus));
    put(392, "120");
    return player;
}

void AnswerMessages(WebServer& server) {
    server.On(kActivated, [](Bytes) { return ""; });
    server.On(kConfiguration, [](Bytes) {
        constexpr size_t kFasterSlots = 3948 - 8;  // behind the head of a reply
        return std::string(6000, '\0').replace(kFasterSlots, 4, Packed(int32_t{1}));
    });
    server.On(kVersion, [](Bytes) {
        return Packed(FixedText<12>("1.0"), FixedText<12>("1.0"), int32_t{0}, int32_t{1}, int32_t{1}) +
               std::string(2, '\0');
    });
    server.On(kGuest, [](Bytes) {
        return Packed(int32_t{4711}, FixedText<32>("token"), FixedText<64>("guest-code"));
    });
    server.On(kAccount, [](Bytes message) {
        const bool isRight = AsText(message).find(MakeMD5("open123")) != std::string::npos;
        if (!isRight) return WebReply::Refusal(9, "This password is wrong.");
        return WebReply(Packed(int32_t{4712}, FixedText<32>("token"), int32_t{0}));
    });
    server.On(kRooms,
              [](Bytes) { return Packed(int32_t{1}, int32_t{1}, HttpRoomTypeRecord{}, HttpServerInfo{}); });
}

void ShipFiles(Walk& walk, const WebServer& server) {
    for (const auto write : {WriteDialogArt, WriteAccountArt, WriteLoginArt, WriteLobbyArt, WriteProfileArt,
                             WriteBaseTexts, WriteLobbyTexts, WriteButtonTexts, WriteActivityTexts})
        write(walk.shipped);
    walk.shipped.Write("server.conf", "[release]\nhttp_url = " + server.Url() + "\n");
    walk.shipped.Write("pt_base_ip5.conf",
                       "[game position info]\ng_iWindowWidth = 1280\ng_iWindowHeight = 720\n"
                       "g_fContentScaleFactor = 1\n");
    walk.shipped.Write("game_info_2.conf", "[lobby_info]\nlobby_main_show_gameid_0 = 10,11,12,13,80,87\n");
}

}  // namespace

void ShowShell(Walk& walk) {
    WebServer server;
    AnswerMessages(server);
    ShipFiles(walk, server);
    RegisterRooms();
    GameApplication application;
    OsApiBase::shareOsApi()->m_strUserData = "1";
    application.applicationDidFinishLaunching();
    const auto shows = [&walk](std::string_view name) {
        return [&walk, name] { return walk.Find(name) != nullptr; };
    };

    server.On(kUser, [](Bytes) { return Player("Ann", "1234567"); });
    walk.Expect(walk.RunUntil(shows("pBtnGuestLogin")), "the application starts with the login");
    walk.StepSeconds(1);
    walk.Show("login", "The application has started and shows the login.");
    walk.Tap("pBtnGuestLogin");
    walk.Expect(walk.RunUntil(shows("Ann"), 30), "the guest comes into the lobby");
    walk.StepSeconds(kHintSeconds);
    walk.Show("lobby", "A guest has logged in. The lobby shows her, her coins and the games.");

    walk.Tap("pBtnSet");
    walk.StepSeconds(1);
    walk.Show("lobby_menu", "The menu leads to help, settings, rules and news.");
    walk.Tap("pBtnSet");
    walk.Step(5);
    walk.Tap("pBtnUserInfo");
    walk.StepSeconds(kHintSeconds);
    walk.Show("profile", "A tap on her picture opens the profile.");

    application.enterBackground();
    application.enterForeground();
    walk.Step(2);
    walk.Expect(shows("Ann")(), "the lobby is still there after a moment in the background");
    GameScene::Current()->QuitLobbyView(0);
    walk.Expect(walk.RunUntil(shows("pBtnIDLogin")), "logging out leads to the login");

    const auto typeAccount = [&walk](const char* password) {
        walk.StepSeconds(1);
        walk.Tap("pBtnIDLogin");
        walk.StepSeconds(1);
        walk.Type("Your account ID", "4712");
        walk.Type("Your password", password);
    };
    typeAccount("open321");
    walk.Show("account", "Players with an account log in with its number and password.");
    walk.Tap("BtnGreen");
    walk.Expect(walk.RunUntil(shows("This password is wrong.")),
                "a wrong password is refused in clear words");
    walk.Show("refused", "A refused login ends in a clear text and a way on.");
    walk.Tap("BtnGreen");
    walk.StepSeconds(1);
    walk.Tap("Button_Close");
    server.On(kUser, [](Bytes) { return Player("Ben", "10000"); });
    typeAccount("open123");
    walk.Tap("BtnGreen");
    walk.Expect(walk.RunUntil(shows("Ben"), 30), "the right password leads into the lobby");
    walk.StepSeconds(1);
    ShowSlots(walk);
    Director::getInstance()->replaceScene(walk.scene);
    walk.Step();
}
