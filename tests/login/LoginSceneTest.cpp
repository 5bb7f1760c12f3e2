#include <gmock/gmock.h>

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <thread>

#include "app/GameApplication.h"
#include "app/GameScene.h"
#include "common/LobbyTexts.h"
#include "framework/Ciphers.h"
#include "framework/Files.h"
#include "framework/Windows.h"
#include "lobby/logic/AppPackage.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/VK_QvWebView.h"
#include "login/VK_LoginAccountMainLayer.h"
#include "login/VK_QvLoginLogicLayer.h"
#include "platform/OsApiBase.h"
#include "tests/kit/AccountArt.h"
#include "tests/kit/Art.h"
#include "tests/kit/BaseTexts.h"
#include "tests/kit/DialogArt.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/LoginArt.h"
#include "tests/kit/WebServer.h"
#include "tests/update/ResourceServer.h"

using testing::HasSubstr;
using testing::MatchesRegex;

void RegisterLogin();

namespace {

using Screen = VK_QvLoginLogicLayer;

constexpr int kActivated = 1, kVersion = 2, kConfiguration = 3, kFacebook = 5, kRooms = 8, kLine = 53,
              kAccount = 115, kGuest = 145, kUser = 146;
constexpr const char* kToken = "token-secret";
constexpr const char* kLost = "The server can't be reached. code[-999]";
constexpr const char* kUnreachable = R"(The server can't be reached\.( code\[-?[0-9]+\])?)";

struct Phone : OsApiBase {
    void facebookLogin() override {
        ++signIns;
        if (signsInLate) return;
        CallbackFaceBookAuthRt(signInResult, "id", signInResult == 1 ? "facebook-secret" : "Cancelled");
    }
    void facebookLogingOut() override { ++signOuts; }
    void lineLogin() override {
        ++signIns;
        CallbackLineAuthRt(signInResult, "id", signInResult == 1 ? "line-secret" : "Cancelled");
    }
    int GetNetStatusID() override { return isOnline ? kWireless : kOffline; }
    void OpenBrowser(const std::string& url) override { opened = url; }
    void OpenWebView(const std::string& url, WebEffectType, const std::string&, const std::string&) override {
        opened = url;
    }
    void InstattPpp(const std::string& path) override { installed = path; }
    std::string GetSDResPath() override { return folder.empty() ? OsApiBase::GetSDResPath() : folder; }
    void GameExit() override { ++exits; }

    int signInResult = 1, signIns = 0, signOuts = 0, exits = 0;
    bool signsInLate = false, isOnline = true;
    std::string opened, installed, folder;
};

// The payload of the game's configuration.
std::string Configuration(int flags = 0, int facebookCoins = 0) {
    std::string payload(6000, '\0');
    payload.replace(0, 4, Packed(flags));
    return payload.replace(360, 4, Packed(facebookCoins));
}

std::string Version(int level, const std::string& url = {}, const char* newest = "9.0",
                    const std::string& text = "Brighter colours and a new table.") {
    const auto withEnd = [](const std::string& part) { return part.empty() ? part : part + '\0'; };
    return Packed(FixedText<12>(level ? newest : "1.0"), FixedText<12>("1.0"), level,
                  static_cast<int32_t>(withEnd(url).size()), static_cast<int32_t>(withEnd(text).size())) +
           withEnd(url) + withEnd(text);
}

class LoginSceneTest : public GameTest {
protected:
    LoginSceneTest() {
        auto installed = std::make_unique<Phone>();
        phone = installed.get();
        phone->m_strUserData = "1";
        OsApiBase::Install(std::move(installed));
        WriteDialogArt(shipped);
        WriteAccountArt(shipped);
        WriteLoginArt(shipped);
        WriteBaseTexts(shipped);
        WriteButtonTexts(shipped);
        VK_QvGameBtnText::g_szGameBtnText.Load(shipped.Path() + "base_btn_text_2.conf");
        shipped.Write("pt_base_ip5.conf",
                      "[game position info]\ng_iWindowWidth = 1280\ng_iWindowHeight = 720\n"
                      "g_fContentScaleFactor = 1\n");
        shipped.Write("server.conf", ServerList());
        AcceptAll();
        RegisterLogin();
    }
    ~LoginSceneTest() override {
        for (const std::string& secret : {std::string("-secret"), std::string("open123"), MakeMD5("open123")})
            EXPECT_FALSE(HasLogged(secret)) << secret;
        OsApiBase::Install(std::make_unique<OsApiBase>());
        GameSceneBase::m_GlobalGameInfo = {};
        VK_LogicLayer::m_UserInfo = {};
        VK_LogicLayer::m_LobbyInfo = {};
        VK_LogicLayer::m_UserLoginInfo = {};
    }

    std::string ServerList() const {
        std::string list =
            "[release]\nhttp_url = " + server.Url() + "\nresource_url = " + server.Url("/main");
        for (int i = 1; i <= 10; ++i)
            list +=
                "\nresource_url_bak_" + std::to_string(i) + " = " + server.Url("/other" + std::to_string(i));
        return list + "\n";
    }
    void AcceptAll() {
        server.On(kActivated, [](Bytes) { return ""; });
        server.On(kConfiguration, [](Bytes) { return Configuration(); });
        server.On(kVersion, [](Bytes) { return Version(0); });
        server.On(kGuest, [](Bytes) {
            return Packed(int32_t{4711}, FixedText<32>(kToken), FixedText<64>("guest-secret"));
        });
        for (const int type : {kFacebook, kLine, kAccount})
            server.On(type, [](Bytes) { return Packed(int32_t{4712}, FixedText<32>(kToken), int32_t{0}); });
        server.On(kUser, [](Bytes) { return std::string(2016, '\0'); });
    }
    void Refuse(int type, int result, const std::string& text) {
        server.On(type, [=](Bytes) { return WebReply::Refusal(result, text); });
    }

    void Start(int autoLogin = kWaitForPlayer) {
        application.applicationDidFinishLaunching();
        VK_LogicLayer::shareLogicLayer()->LoadLocalConf();
        VK_LogicLayer::shareLogicLayer()->m_CheckVersionUpdate = {};
        Again(autoLogin);
    }
    void Again(int autoLogin) {
        GameScene::Current()->QuitLobbyView(autoLogin);
        StepSeconds(1);
    }
    bool Shows(std::string_view name) const { return Find(name) != nullptr; }
    // What the message box says; empty without one.
    std::string Message() const { return Shows("MsgBoxBg") ? TextOf("MsgBoxBg") : ""; }
    void Confirm() {
        Tap("BtnGreen");
        StepSeconds(1);
    }
    size_t Asked(int type) { return server.Messages(type).size(); }
    // What each guest has shown to be known again.
    std::vector<std::string> GuestKeys() {
        std::vector<std::string> keys;
        for (const std::string& message : server.Messages(kGuest))
            keys.push_back(ByteReader(AsBytes(message).subspan(148)).ReadText(64));
        return keys;
    }
    int LastLogin() const { return UserDefault::getInstance()->getIntegerForKey("last_login_type"); }

    Phone* phone;
    WebServer server;
    GameApplication application;
};

}  // namespace

TEST_F(LoginSceneTest, AGuestComesToTheLobbyAndNextTimeByHimself) {
    Start();
    ASSERT_TRUE(Shows("pBtnGuestLogin"));
    Screenshot("login.png");
    Tap("pBtnGuestLogin");
    Refuse(kRooms, 5, "No rooms today");
    ASSERT_TRUE(RunUntil([&] { return Message() == "No rooms today"; }));
    EXPECT_EQ(LastLogin(), Screen::kGuest);

    // The lobby can't be loaded: the player may log in anew.
    Confirm();
    EXPECT_TRUE(Shows("pBtnGuestLogin"));
    Again(kLikeLastTime);
    EXPECT_EQ(Asked(kUser), 2u);
    Again(kWaitForPlayer);
    EXPECT_EQ(Asked(kUser), 2u);
}

// A dead configuration server, or one that has moved: others know where it is now.
TEST_F(LoginSceneTest, ListsOfServersAreAskedForWhenTheConfigurationDoesntCome) {
    struct Case {
        const char* name;
        std::string list;
        size_t lists, requests;
    };
    const Case cases[] = {{"the lists are right", ServerList(), 12, 13},
                          {"every server says sorry", "<html>Sorry</html>", 11, 2}};
    for (const Case& one : cases) {
        SCOPED_TRACE(one.name);
        Refuse(kConfiguration, 1, "Closed");
        std::atomic<size_t> lists = 0;
        for (std::string folder : {"main", "other1", "other2", "other3", "other4", "other5", "other6",
                                   "other7", "other8", "other9", "other10"}) {
            server.OnPage("/" + folder + "/2/server.conf", [&](const WebRequest& request) {
                ++lists;
                EXPECT_TRUE(request.query.starts_with("v=17053")) << request.query;
                return WebPage{one.list};
            });
        }
        const size_t before = Asked(kConfiguration);
        Start();
        ASSERT_TRUE(RunUntil([&] { return Message() == "Closed"; }, 60));
        EXPECT_EQ(lists, one.lists);
        EXPECT_EQ(Asked(kConfiguration) - before, one.requests);
        EXPECT_FALSE(Shows("pBtnGuestLogin"));

        server.On(kConfiguration, [](Bytes) { return Configuration(); });
        Confirm();
        EXPECT_TRUE(Shows("pBtnGuestLogin"));
    }
}

TEST_F(LoginSceneTest, WithoutAConfigurationThePlayerMayTryAgain) {
    std::string page = "<html>";
    for (int i = 0; i < 200; ++i) page += "<p>We'll be back soon.</p>";
    WebServer broken;
    broken.OnPage("/error", [page](const WebRequest&) { return WebPage{page, 503}; });
    broken.OnPage("/portal", [page](const WebRequest&) { return WebPage{page}; });
    const std::string dead = WebServer().Url();

    for (const std::string& url : {dead, broken.Url("/error"), broken.Url("/portal")}) {
        SCOPED_TRACE(url);
        shipped.Write("server.conf", "[release]\nhttp_url = " + url + "\nresource_url = " + url + "\n");
        Start();
        ASSERT_TRUE(RunUntil([&] { return Shows("BtnGreen"); }, 60));
        EXPECT_THAT(Message(), MatchesRegex(kUnreachable));
        EXPECT_FALSE(FileUtils::getInstance()->isFileExist(writable.Path() + "server.conf"));

        shipped.Write("server.conf", ServerList());
        VK_LogicLayer::shareLogicLayer()->GetServerConf(1);
        Confirm();
        EXPECT_TRUE(Shows("pBtnGuestLogin"));
    }
}

TEST_F(LoginSceneTest, EveryStepThatFailsSaysWhyAndCanBeRepeated) {
    WebReply foreign("what was meant for another");
    foreign.type = 77;
    const std::pair<WebReply, const char*> answers[] = {{WebReply::Refusal(-5, "Not today"), "Not today"},
                                                        {WebReply::Refusal(-9999, ""), kLost},
                                                        {foreign, kLost}};
    UserDefault::getInstance()->setIntegerForKey("last_login_type", Screen::kGuest);
    for (const int step : {kConfiguration, kVersion, kGuest, kUser}) {
        for (const auto& [answer, message] : answers) {
            SCOPED_TRACE(testing::Message() << step << " answers " << answer.result);
            server.On(step, [reply = answer](Bytes) { return reply; });
            Start(kLikeLastTime);
            ASSERT_EQ(Message(), message);

            AcceptAll();
            const size_t logins = Asked(kUser);
            Confirm();
            if (step != kConfiguration) Tap("pBtnGuestLogin");
            EXPECT_TRUE(RunUntil([&] { return Asked(kUser) > logins && !Shows("pBtnGuestLogin"); }));
        }
    }
}

TEST_F(LoginSceneTest, ALostConnectionCanBeWaitedOut) {
    const auto expectLost = [&] {
        ASSERT_TRUE(RunUntil([&] { return Shows("BtnGreen"); }, 60));
        EXPECT_THAT(Message(), MatchesRegex(kUnreachable));
        StepSeconds(0.5f);
        phone->isOnline = true;
        Confirm();
    };
    phone->isOnline = false;
    Start();
    expectLost();

    phone->isOnline = false;
    Tap("pBtnGuestLogin");
    expectLost();

    // Between the two steps.
    server.LoseAnswer(kUser);
    Tap("pBtnGuestLogin");
    expectLost();
    EXPECT_EQ(Asked(kGuest), 1u);

    Tap("pBtnGuestLogin");
    EXPECT_TRUE(RunUntil([&] { return !Shows("pBtnGuestLogin"); }));
}

TEST_F(LoginSceneTest, ATokenThatRanOutLeadsBackToTheLogin) {
    constexpr int kCheckPassword = 65;
    Refuse(kCheckPassword, 300, "Please log in again");
    Start();
    const WeakRef<Screen> before = Screen::sharedLoginLogicLayer();
    Node* window = Windows::Open("second_password_check");
    before->addChild(window, 100);
    Step();
    window->find<ui::EditBox>("")->setText("open123");
    Confirm();
    EXPECT_EQ(Message(), "Please log in again");
    Confirm();
    EXPECT_FALSE(before);
    EXPECT_TRUE(Shows("pBtnGuestLogin"));
}

TEST_F(LoginSceneTest, ALoginThatHasExpiredIsRenewedThreeTimes) {
    Start();
    Refuse(kUser, 326, "Your login has expired");
    Tap("pBtnGuestLogin");
    ASSERT_TRUE(RunUntil([&] { return Message() == "Your login has expired"; }));
    EXPECT_THAT(GuestKeys(), testing::ElementsAre("", "guest-secret", "", "guest-secret"))
        << "a new guest only when the old one is refused twice";
    Confirm();

    server.On(kUser, [](Bytes) { return std::string(2016, '\0'); });
    Tap("pBtnGuestLogin");
    EXPECT_TRUE(RunUntil([&] { return !Shows("pBtnGuestLogin"); }));
}

TEST_F(LoginSceneTest, ANewSignInThatDoesntRenewTheLoginIsRepeatedThreeTimesToo) {
    Start();
    Refuse(kUser, 326, "Your login has expired");
    std::atomic<int> logins = 0;
    server.On(kFacebook, [&](Bytes) {
        if (logins++ % 2 == 1) return WebReply::Refusal(302, "Sign in again");
        return WebReply(Packed(int32_t{4712}, FixedText<32>(kToken), int32_t{0}));
    });
    Tap("pBtnFBLogin");
    ASSERT_TRUE(RunUntil([&] { return Message() == "Your login has expired"; }));
    EXPECT_EQ(phone->signIns, 4);
}

TEST_F(LoginSceneTest, ALoginThatEndedHalfwayDoesntCountForTheGuestAfterIt) {
    Start();
    Refuse(kUser, 326, "Your login has expired");
    std::atomic<int> logins = 0;
    server.On(kFacebook, [&](Bytes) {
        if (logins++ > 0) return WebReply::Refusal(5, "Not today");
        return WebReply(Packed(int32_t{4712}, FixedText<32>(kToken), int32_t{0}));
    });
    Tap("pBtnFBLogin");
    ASSERT_TRUE(RunUntil([&] { return Message() == "Not today"; }));
    Confirm();
    Tap("pBtnGuestLogin");
    ASSERT_TRUE(RunUntil([&] { return Asked(kGuest) >= 2; }));
    EXPECT_EQ(GuestKeys()[1], "guest-secret");
}

TEST_F(LoginSceneTest, NobodyLogsInWithoutTheTerms) {
    Start();
    Tap("CheckBox");
    Tap("pBtnGuestLogin");
    StepSeconds(0.2f);
    EXPECT_TRUE(Shows("CheckTips"));
    Screenshot("login_terms.png");
    Tap("pBtnGuestLogin");
    StepSeconds(0.2f);
    EXPECT_TRUE(Shows("CheckIcon"));
    EXPECT_EQ(Asked(kGuest), 0u);
    Tap("pBtnGuestLogin");
    StepSeconds(0.2f);
    EXPECT_EQ(Asked(kGuest), 1u);
}

TEST_F(LoginSceneTest, ANewPlayerBecomesAGuestAfterAWhile) {
    constexpr int kGuestBit = 1 << 4, kNoFacebookBit = 1 << 6;
    server.On(kConfiguration, [](Bytes) { return Configuration(kGuestBit | kNoFacebookBit); });
    Start(kLikeLastTime);
    EXPECT_FALSE(Shows("pBtnFBLogin"));
    EXPECT_TRUE(Shows("pIDTips"));
    PressBack();
    EXPECT_EQ(Message(), "Leave the game?");
    Tap("BtnYellow");
    StepSeconds(12);
    EXPECT_EQ(phone->exits, 1);
    Again(kLikeLastTime);
    for (int tap = 0; tap < 2; ++tap) Tap("CheckBox");
    StepSeconds(12);
    EXPECT_EQ(Asked(kGuest), 0u) << "while the player is busy";

    Again(kLikeLastTime);
    StepSeconds(8);
    EXPECT_EQ(Asked(kGuest), 0u);
    StepSeconds(2);
    EXPECT_EQ(Asked(kGuest), 1u);
}

TEST_F(LoginSceneTest, AnUpdateMayBringAnotherBackground) {
    WriteArt(writable, R"(
picture summer.png 1280x720 ""
skeleton summer_birds
  slot bird 120x60
  play come 0.5
  play fly 2
)");
    const auto birds = [] {
        const auto& children = Screen::sharedLoginLogicLayer()->getChildren();
        const auto found = std::ranges::find_if(
            children, [](const auto& child) { return dynamic_cast<SkeletonAnimation*>(child.get()); });
        return found == children.end() ? nullptr : dynamic_cast<SkeletonAnimation*>(found->get());
    };
    const auto bring = [&](const std::string& picture) {
        writable.Write("loading_setting.conf",
                       "[loading_setting]\nlobby_loading_open_state = 1\n"
                       "lobby_loading_img_name = " +
                           picture +
                           "\n[ani_3]\nlobby_loading_ani_name = summer_birds\n"
                           "lobby_loading_ani_position = 20050,-10000\n"
                           "lobby_loading_ani_animaition = come,fly\n");
    };
    bring("summer.png");
    Start();
    Screenshot("login_summer.png");
    ASSERT_TRUE(birds());
    EXPECT_EQ(birds()->getPosition(), Vec2(840, 260));

    bring("winter.png");
    Again(kWaitForPlayer);
    EXPECT_FALSE(birds());
}

TEST_F(LoginSceneTest, FacebookIsAskedAgainUntilItsSignInCounts) {
    server.On(kConfiguration, [](Bytes) { return Configuration(0, 50'000); });
    phone->signInResult = 0;
    Start(kSignInWithFacebook);
    EXPECT_EQ(Message(), "Facebook didn't log you in. Play as a guest?");
    Tap("BtnClose");
    StepSeconds(0.2f);
    Screenshot("login_award.png");
    EXPECT_TRUE(Shows("fb_award"));

    phone->signInResult = 1;
    Refuse(kFacebook, 302, "Sign in again");
    Tap("pBtnFBLogin");
    ASSERT_TRUE(RunUntil([&] { return Message() == "Sign in again"; }));
    EXPECT_EQ(phone->signIns, 10);
    EXPECT_EQ(phone->signOuts, 8);
    Confirm();
    EXPECT_EQ(phone->exits, 1);
}

TEST_F(LoginSceneTest, WhoCameWithLineComesWithItAgain) {
    UserDefault::getInstance()->setIntegerForKey("last_login_type", Screen::kOutside);
    Start(kLikeLastTime);
    ASSERT_EQ(Asked(kLine), 1u);
    EXPECT_THAT(server.Messages(kLine)[0], HasSubstr(Packed(int32_t{13}) + "id^&*line-secret"));
    EXPECT_EQ(Asked(kUser), 1u);

    // He knows the way, so nobody offers him to be a guest.
    phone->signInResult = 0;
    Again(kLikeLastTime);
    EXPECT_EQ(Message(), "Cancelled");
    StepSeconds(2);
    EXPECT_EQ(Message(), "");
}

TEST_F(LoginSceneTest, ALateSignInDoesntReplaceTheGuest) {
    Start();
    phone->signsInLate = true;
    Tap("pBtnFBLogin");
    Tap("pBtnGuestLogin");
    StepSeconds(0.5f);
    phone->CallbackFaceBookAuthRt(1, "id", "facebook-secret");
    StepSeconds(0.5f);
    EXPECT_EQ(Asked(kFacebook), 0u);
    EXPECT_EQ(LastLogin(), Screen::kGuest);
}

TEST_F(LoginSceneTest, ThePlatformMayBringASignInOfItsOwn) {
    Start();
    phone->CallbackThirdAuthRt(0, 7, "outside-secret");
    ASSERT_TRUE(RunUntil([&] { return Asked(kUser) == 1; }));
    EXPECT_THAT(server.Messages(kLine)[0], HasSubstr(Packed(int32_t{7}) + "outside-secret"));
    StepSeconds(0.5f);
    EXPECT_EQ(LastLogin(), Screen::kNoLogin);

    phone->CallbackThirdAuthRt(0, 7, "outside-secret");  // the lobby is coming already
    StepSeconds(0.5f);
    EXPECT_EQ(Asked(kLine), 1u);
}

TEST_F(LoginSceneTest, ASavedAccountLogsInOrTellsWhyNot) {
    VK_LoginAccountMainLayer::AddAccountInfo({"4712", "open123", 1});
    UserDefault::getInstance()->setIntegerForKey("last_login_type", Screen::kAccount);
    Start(kLikeLastTime);
    EXPECT_EQ(Asked(kUser), 1u);

    struct Case {
        int result;
        const char *text, *message;
        bool offersMore;
    };
    const Case cases[] = {
        {9, "Wrong password", "Wrong password", false},
        {9, "Forgotten?^&*99^&*https://x.test", "Forgotten?", true},
        {9, "Forgotten?^&*99^&*x", "Forgotten?", false},
        {9, "Forgotten?^&*5^&*https://x.test", "Forgotten?", false},
        {9, "", kLost, false},
        {307, "phone", "", true},  // the page for the code
        {305, "phone|Log in with Facebook?", "Log in with Facebook?", true},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(one.text);
        UserDefault::getInstance()->setIntegerForKey("last_login_type", Screen::kAccount);
        Refuse(kAccount, one.result, one.text);
        Again(kLikeLastTime);
        EXPECT_EQ(Message(), one.message);
        EXPECT_EQ(Shows("BtnYellow"), one.offersMore);
    }
    EXPECT_EQ(LastLogin(), Screen::kNoLogin);
}

TEST_F(LoginSceneTest, WhomTheLastPlayerHasMetIsntSavedForTheNextOne) {
    VK_LoginAccountMainLayer::AddAccountInfo({"4712", "open123", 1});
    UserDefault::getInstance()->setIntegerForKey("last_login_type", Screen::kAccount);
    Refuse(kAccount, 307, "Enter the code");
    VK_LogicLayer& logic = *VK_LogicLayer::shareLogicLayer();
    logic.AddTJFriendInfo({.iUserID = 5001});
    Start(kLikeLastTime);
    application.enterBackground();
    application.enterForeground();
    logic.ReadTJFriendInfo(4712);
    EXPECT_TRUE(logic.m_vcTJFriendInfo.empty());
}

TEST_F(LoginSceneTest, WhoLoggedInLastComesAgain) {
    VK_LoginAccountMainLayer::AddAccountInfo({"4712", "open123"});
    VK_LoginAccountMainLayer::AddAccountInfo({"4711", "closed1"});
    Start();
    Tap("pBtnIDLogin");
    StepSeconds(1);
    Type("4711", "4712");
    Type("*******", "open123");
    Confirm();
    ASSERT_EQ(Asked(kUser), 1u);

    Again(kLikeLastTime);
    ASSERT_EQ(Asked(kAccount), 2u);
    EXPECT_THAT(server.Messages(kAccount).back(), HasSubstr(MakeMD5("open123")));
}

TEST_F(LoginSceneTest, TheBackKeyAsksNothingOverAPage) {
    Start();
    VK_LogicLayer::m_LobbyInfo.strPasswordPage = "100^&*https://help.test/password";
    Tap("pBtnIDLogin");
    StepSeconds(1);
    Type("Your account ID", "4711");
    Tap("BtnForgotten");
    StepSeconds(1);
    ASSERT_TRUE(Find("web_page"));
    PressBack();
    EXPECT_EQ(Message(), "");
    VK_QvWebView::Close();
    StepSeconds(1);
    PressBack();
    EXPECT_EQ(Message(), "Leave the game?");
}

TEST_F(LoginSceneTest, ANewVersionIsOfferedOrNeeded) {
    UserDefault::getInstance()->setIntegerForKey("last_login_type", Screen::kGuest);
    server.On(kVersion, [](Bytes) { return Version(1, "https://x.test/page"); });
    Start(kLikeLastTime);
    ASSERT_TRUE(Shows("GameUpVerInfoLayer"));
    Screenshot("login_update.png");
    EXPECT_EQ(Asked(kGuest), 0u);
    Tap("BtnGreen");
    StepSeconds(1);
    EXPECT_FALSE(Shows("GameUpVerInfoLayer"));
    EXPECT_EQ(Asked(kGuest), 1u);

    server.On(kVersion, [](Bytes) { return Version(2, "https://x.test/page", "9.0", ""); });
    Again(kLikeLastTime);
    EXPECT_FALSE(Shows("BtnGreen"));
    Tap("BtnYellow");
    StepSeconds(1);
    EXPECT_EQ(phone->opened, "https://x.test/page");
    EXPECT_TRUE(Shows("GameUpVerInfoLayer"));
    EXPECT_EQ(Asked(kGuest), 1u);

    PressBack();
    ASSERT_EQ(Message(), "Leave the game?");
    Tap("BtnYellow");
    Step(3);
    EXPECT_EQ(phone->exits, 1);
}

TEST_F(LoginSceneTest, AnAccountMayNeedANewVersion) {
    server.On(kVersion, [](Bytes) { return Version(1, "https://x.test/page"); });
    Refuse(kAccount, 272, "Too old");
    VK_LoginAccountMainLayer::AddAccountInfo({"4712", "open123", 1});
    Start();
    for (const char* button : {"BtnGreen", "pBtnIDLogin", "BtnGreen"}) {  // not now; account; log in
        Tap(button);
        StepSeconds(1);
    }
    EXPECT_EQ(Message(), "Too old");
    Confirm();
    Tap("BtnYellow");
    StepSeconds(1);
    EXPECT_EQ(phone->opened, "https://x.test/page");

    Confirm();  // not now
    Tap("pBtnGuestLogin");
    EXPECT_TRUE(RunUntil([&] { return Asked(kGuest) == 1; }));
}

TEST_F(LoginSceneTest, OnlyPackagesFromSafeAddressesAndTheOwnFolderAreInstalled) {
    const struct {
        const char *url, *installed;  // else it goes to the browser
    } cases[] = {
        {"https://x.test/a\\b/../../game.apk", "game.apk"},
        {"https://x.test/game.apk?from=other.apk", "game.apk"},
        {"https://x.test/game.apk?from=here", nullptr},
        {"http://x.test/game.apk", nullptr},
    };
    std::string package = writable.Path() + "game.apk";
    ASSERT_TRUE(ReplaceFile(AppPackage::Begin("9.0"), Zipped({{"classes", "new"}})));
    ASSERT_TRUE(AppPackage::Keep(package));
    for (const auto& one : cases) {
        SCOPED_TRACE(one.url);
        phone->opened = phone->installed = "";
        server.On(kVersion, [one](Bytes) { return Version(2, one.url); });
        Start(kUpdateNow);
        EXPECT_EQ(phone->installed, one.installed ? package : "");
        EXPECT_EQ(phone->opened, one.installed ? "" : one.url);
    }
}

TEST_F(LoginSceneTest, APackageIsDownloadedAndInstalled) {
    const Certificate certificate;
    WebServer packages(&certificate);
    HttpClient::getInstance()->setCertificateFile(writable.Write("own.pem", certificate.Pem()));
    const std::string url = packages.Url("/files/game.apk");
    server.On(kVersion, [&](Bytes) { return Version(2, url); });
    Start();
    Tap("BtnYellow");
    StepSeconds(2);
    EXPECT_TRUE(Shows("GameUpVerInfoLayer")) << "after a failed download";

    packages.Serve("/files/game.apk", "<html>We'll be back soon.</html>");
    Tap("BtnYellow");
    StepSeconds(2);
    EXPECT_TRUE(Shows("GameUpVerInfoLayer")) << "after a page in place of the package";
    EXPECT_EQ(phone->installed, "");

    const std::string package = Zipped({{"classes", std::string(3 << 20, 'x')}});
    packages.Serve("/files/game.apk", package);
    VK_LogicLayer::m_LobbyInfo.iResDownValue = 9;
    Tap("BtnYellow");
    ASSERT_TRUE(RunUntil([&] { return !phone->installed.empty(); }, 30));
    EXPECT_THAT(phone->installed, HasSubstr("/game.apk"));
    EXPECT_EQ(packages.Requests("/files/game.apk").back().query, "v=9");
    StepSeconds(0.2f);
    EXPECT_EQ(Message(), "Please install the new version.");
    Screenshot("login_installing.png");

    Refuse(kVersion, 9, "Later");
    Confirm();
    EXPECT_EQ(Message(), "Later");
    EXPECT_TRUE(Shows("pBtnGuestLogin")) << "or nobody could go on who has declined the installer";
    server.On(kVersion, [&](Bytes) { return Version(2, url); });

    // The next start goes on with the package.
    const std::string path = std::exchange(phone->installed, "");
    Again(kLikeLastTime);
    EXPECT_EQ(phone->installed, path);

    // If that doesn't help, he gets it once more, and then another one.
    const size_t soFar = packages.Requests("/files/game.apk").size();
    for (const size_t more : {0, 1}) {
        phone->installed.clear();
        Again(kLikeLastTime);
        Tap("BtnYellow");
        ASSERT_TRUE(RunUntil([&] { return !phone->installed.empty(); }, 30));
        EXPECT_EQ(packages.Requests("/files/game.apk").size(), soFar + more);
    }

    // Unless another application has put its own there, or a newer version is wanted by now.
    for (const bool isForeign : {true, false}) {
        SCOPED_TRACE(isForeign);
        if (isForeign) ReplaceFile(path, package + "x");
        if (!isForeign) server.On(kVersion, [&](Bytes) { return Version(2, url, "10.0"); });
        const size_t before = packages.Requests("/files/game.apk").size();
        phone->installed.clear();
        Again(kUpdateNow);
        ASSERT_TRUE(RunUntil([&] { return !phone->installed.empty(); }, 30));
        EXPECT_EQ(packages.Requests("/files/game.apk").size(), before + 1);
        EXPECT_EQ(ReadWholeFile(path), package);
    }
}

TEST_F(LoginSceneTest, APackageThatComesInTheBackgroundIsInstalledByTheNextStart) {
    const Certificate certificate;
    WebServer packages(&certificate);
    HttpClient::getInstance()->setCertificateFile(writable.Write("own.pem", certificate.Pem()));
    packages.Serve("/files/game.apk", Zipped({{"classes", "new"}}));
    server.On(kVersion, [&](Bytes) { return Version(2, packages.Url("/files/game.apk")); });
    phone->folder = writable.Write("file", "") + "/below/";  // can't be made, so the game's own takes it
    Start();
    packages.DelayAnswers(0.5);
    Tap("BtnYellow");
    Step(2);
    GameScene::Current()->GameEnterBackGround();
    const std::string fetched = writable.Path() + "app_package";
    for (int i = 0; i < 1000 && !std::filesystem::exists(fetched); ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    Clock::advance(1000);
    EXPECT_FALSE(GameScene::Current()->GameEnterForeGroundNew()) << "a new login would end the download";
    EXPECT_EQ(phone->installed, "");

    Start(kLikeLastTime);
    EXPECT_EQ(phone->installed, writable.Path() + "game.apk");
    // Nor does another one among the downloads take its place.
    const std::string folder = std::exchange(phone->folder, writable.Path() + "card/");
    writable.Write("card/game.apk", "another one");
    phone->installed.clear();
    Start(kUpdateNow);
    EXPECT_EQ(phone->installed, writable.Path() + "game.apk");
    phone->folder = folder;
    EXPECT_EQ(packages.Requests("/files/game.apk").size(), 1u);

    // So is one that he has waited for. It's gone once he has the version.
    server.On(kVersion, [&](Bytes) { return Version(2, packages.Url("/files/game.apk"), "10.0"); });
    for (const int start : {kUpdateNow, kLikeLastTime}) {
        phone->installed.clear();
        Start(start);
        ASSERT_TRUE(RunUntil([&] { return !phone->installed.empty(); }));
        EXPECT_EQ(packages.Requests("/files/game.apk").size(), 2u);
    }
    EXPECT_TRUE(std::filesystem::exists(phone->installed));
    server.On(kVersion, [](Bytes) { return Version(0); });
    Start();
    EXPECT_FALSE(std::filesystem::exists(phone->installed));
}
