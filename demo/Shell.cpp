// The application itself: from the start to the lobby and back to the login.
#include "app/GameApplication.h"
#include "app/GameScene.h"
#include "demo/Walk.h"
#include "framework/Windows.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"
#include "tests/kit/Packed.h"
#include "tests/kit/WebServer.h"

namespace {

constexpr int kConfiguration = 3, kRooms = 8, kGuest = 145, kUser = 146;

ui::Button* MakeButton(const std::string& name, const std::string& title, std::function<void()> click) {
    ui::Button* button = ui::Button::create("demo/button.png");
    button->setName(name);
    button->setTitleText(title);
    button->setTitleFontSize(34);
    button->setPosition({640, 240});
    button->addClickEventListener([click = std::move(click)](Ref*) { click(); });
    return button;
}

PZGameLayer* MakeScreen(const std::string& title, const Color4B& color) {
    PZGameLayer* screen = PZGameLayer::create();
    screen->addChild(LayerColor::create(color));
    Label* label = Label::createWithSystemFont(title, "", 54);
    label->setPosition(640, 460);
    screen->addChild(label);
    return screen;
}

void LogInAsGuest() {
    VK_LogicLayer& logic = *VK_LogicLayer::shareLogicLayer();
    if (!logic.SendGetGameConfReq().Ok() || !logic.SendGuestLogin().Ok()) return;
    if (!logic.SendUserLogin(logic.m_UserInfo.iUserID, logic.m_UserInfo.szUserToken).Ok()) return;
    GameScene::Current()->ShowLobbyLoding(9999);
}

// Plain screens with one button each.
void OfferScreens() {
    Windows::Add("login", [](const WindowRequest&) {
        PZGameLayer* login = MakeScreen("Welcome", Color4B(30, 60, 110, 255));
        login->addChild(MakeButton("btn_guest", "Play as guest", LogInAsGuest));
        return login;
    });
    Windows::Add("lobby", [](const WindowRequest&) {
        const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
        PZGameLayer* lobby = MakeScreen("Hello, " + user.szNickName, Color4B(90, 40, 90, 255));
        lobby->addChild(MakeButton("btn_logout", "Log out", [] {
            VK_LogicLayer::shareLogicLayer()->ClearUserInfo();
            GameScene::Current()->QuitLobbyView(0);
        }));
        return lobby;
    });
}

void AnswerMessages(WebServer& server) {
    server.On(kConfiguration, [](Bytes) { return std::string(6000, '\0'); });
    server.On(kGuest, [](Bytes) {
        return Packed(int32_t{4711}, FixedText<32>("token"), FixedText<64>("guest-code"));
    });
    server.On(kUser, [](Bytes) {
        std::string player(2000, '\0');
        return player.replace(0, 3, "Ann");
    });
    server.On(kRooms,
              [](Bytes) { return Packed(int32_t{1}, int32_t{1}, HttpRoomTypeRecord{}, HttpServerInfo{}); });
}

}  // namespace

void ShowShell(Walk& walk) {
    WebServer server;
    AnswerMessages(server);
    walk.Ship("picture demo/button.png 260x80\n");
    const FileUtils& files = *FileUtils::getInstance();
    files.writeStringToFile("[release]\nhttp_url = " + server.Url() + "\n",
                            walk.shipped.Path() + "server.conf");
    files.writeStringToFile(
        "[game position info]\ng_iWindowWidth = 1280\ng_iWindowHeight = 720\ng_fContentScaleFactor = 1\n",
        walk.shipped.Path() + "pt_base_ip5.conf");
    OfferScreens();

    GameApplication application;
    OsApiBase::shareOsApi()->m_strUserData = "1";
    application.applicationDidFinishLaunching();
    const auto shows = [&walk](const char* name) {
        return [&walk, name] { return walk.Find(name) != nullptr; };
    };
    walk.Expect(walk.RunUntil(shows("btn_guest")), "the application starts with the login");
    walk.StepSeconds(0.5f);
    walk.Show("login", "The application has started and shows the login.");

    walk.Tap("btn_guest");
    walk.Expect(walk.RunUntil(shows("Hello, Ann"), 30), "the guest comes into the lobby");
    walk.Expect(server.Messages(kConfiguration).size() == 1, "the configuration was fetched");
    walk.Show("lobby", "A guest has logged in over web messages; the lobby was loaded and greets her.");

    application.enterBackground();
    application.enterForeground();
    walk.Step(2);
    walk.Expect(shows("Hello, Ann")(), "the lobby is still there after a moment in the background");
    walk.Tap("btn_logout");
    walk.Expect(walk.RunUntil(shows("btn_guest")), "logging out leads to the login");
    walk.Say("The application went to the background and came back, and the guest has logged out.");
    Director::getInstance()->replaceScene(walk.scene);
    walk.Step();
}
