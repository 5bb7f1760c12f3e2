#include <gmock/gmock.h>

#include "app/Dialogs.h"
#include "app/hooks/PurchaseHooks.h"
#include "common/ComMethod.h"
#include "framework/Ciphers.h"
#include "lobby/main/VK_QvWebView.h"
#include "platform/WebEvent.h"
#include "tests/lobby/main/LobbyTest.h"

using testing::HasSubstr;
using testing::Not;

namespace {

class WebPageTest : public LobbyTest {
protected:
    WebPageTest() {
        VK_LogicLayer::m_LobbyInfo.strServicePage = "https://help.game.example/start?lang=1";
        VK_LogicLayer::m_LobbyInfo.strWebSigningKey = "signing-key";
    }
    std::string Open(const std::string& url) {
        phone->page.clear();
        VK_QvLobbyLayer::ShowWebView(url, nullptr, "Help", 12, 0, 0, nullptr);
        return phone->page;
    }
    std::string Browse(const std::string& url) {
        phone->browser.clear();
        VK_QvLobbyLayer::ShowWebPage(url, 0, 0, 3, "charge&id=1", 2);
        return phone->browser;
    }
};

TEST_F(WebPageTest, TheGamesOwnPagesKnowThePlayerByASignature) {
    const std::string link = Open(VK_LogicLayer::m_LobbyInfo.strServicePage);
    auto given = ComMethod::GetParamMap(link.substr(link.find('?') + 1), "&", "=");
    EXPECT_EQ(given["lang"], "1");
    EXPECT_EQ(given["userId"], "10004711");
    EXPECT_EQ(given["userToken"], "secret-token");
    EXPECT_EQ(given["gameid"], "12");
    const std::string signedText = "nonce=" + given["nonce"] + "&timestamp=" + given["timestamp"] +
                                   "&web_token=" + given["web_token"] + "&signing-key";
    EXPECT_EQ(given["signature"], MakeSHA256(signedText));
    EXPECT_EQ(MakeSHA256("abc"), "BA7816BF8F01CFEA414140DE5DAE2223B00361A396177A9CB410FF61F20015AD");
    EXPECT_THAT(link, Not(HasSubstr("signing-key")));
    EXPECT_FALSE(HasLogged("secret-token"));

    VK_LogicLayer::m_LobbyInfo.iGameConfFlag = 1 << 13;
    EXPECT_THAT(Open(VK_LogicLayer::m_LobbyInfo.strServicePage), testing::EndsWith("&openIn=0"));
}

// Whoever else has a page learns neither the login nor the device.
TEST_F(WebPageTest, OtherPagesDontLearnTheLogin) {
    VK_LogicLayer::m_LobbyInfo.strMenuPage = "https://[2001:db8::1]/";
    for (const char* url :
         {"https://social.example/page", "http://help.game.example/plain",
          "https://help.game.example@evil.example/", "https://evil.example/?https://help.game.example/",
          "https://evil.example\\@help.game.example/", "intent://help.game.example/",
          "https://help.game.example\\@evil.example/", "https://help.game.example.evil.example/",
          "https://help.game.example:x@evil.example/", "https://[2001:db8::bad]/"}) {
        for (const std::string& link : {Open(url), Browse(url)}) {
            EXPECT_THAT(link, HasSubstr("userId=10004711")) << url;
            EXPECT_THAT(link, Not(testing::AnyOf(HasSubstr("secret-token"), HasSubstr("device-address"),
                                                 HasSubstr("signature"))))
                << url;
        }
    }
    EXPECT_EQ(Open("abcde"), "");
}

TEST_F(WebPageTest, PaymentsOpenInTheBrowserWithTheirCharge) {
    EXPECT_THAT(Browse("https://help.game.example/pay"),
                testing::AllOf(HasSubstr("openIn=1"), HasSubstr("chargeid=charge%26id%3D1&ordertype=2"),
                               HasSubstr("userToken=secret-token")));
}

TEST_F(WebPageTest, APageInTheGameHandsBackCommandsAndCloses) {
    int checks = 0;
    PurchaseHooks::checkBalance = [&] { ++checks; };
    Enter();
    VK_QvLobbyLayer::ShowWebView(VK_LogicLayer::m_LobbyInfo.strServicePage, lobby, "Help", 0, 0, 1, nullptr);
    Step();
    auto* page = Find<ui::WebView>("web_page");
    ASSERT_TRUE(page);
    Screenshot("web_page.png");
    page->finishLoading(true);
    page->navigate("kestrova://enter?update_lottery_5");
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iLottery, 5);
    EXPECT_TRUE(VK_QvWebView::sharedMyWebView());
    page->navigate("kestrova://enter?update_money_500_close");
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 500);
    EXPECT_TRUE(RunUntil([] { return !VK_QvWebView::sharedMyWebView(); }));
    EXPECT_EQ(checks, 2) << "the server tells whether it's true";
    PurchaseHooks::checkBalance.Clear();
}

TEST_F(WebPageTest, APageIsHiddenUntilAMessageIsAnswered) {
    Enter();
    VK_QvLobbyLayer::ShowWebView(VK_LogicLayer::m_LobbyInfo.strServicePage, lobby, "Help", 0, 0, 1, nullptr);
    Step();
    Say(lobby, "You're still playing.");
    Step(2);
    EXPECT_FALSE(Find("web_page"));
    Tap("BtnGreen");
    Step(2);
    EXPECT_TRUE(Find("web_page"));
}

TEST_F(WebPageTest, AddressesFromBannersPagesAndSharesDontLearnTheLogin) {
    const std::string other = "https://other.example/";
    LobbyInfoDef& info = VK_LogicLayer::m_LobbyInfo;
    info.strSocialPage1 = info.strShareUrl = other;
    Enter();
    std::vector<std::string> links;
    const auto take = [&](std::string& link) { links.push_back(std::exchange(link, {})); };
    lobby->CallBackLobbyEvent(kActionBrowser, other);
    take(phone->browser);
    phone->CallbackWebReturnParam("show_web_page_" + other);
    take(phone->browser);
    VK_QvLobbyLayer::ShowFBByUrl(0);
    take(phone->browser);
    lobby->CallBackShare(1, {});
    take(phone->shareUrl);
    lobby->CallBackLobbyEvent(kActionWebView, other);
    Step();
    ASSERT_TRUE(Find<ui::WebView>("web_page"));
    links.push_back(Find<ui::WebView>("web_page")->getUrl());
    EXPECT_THAT(links,
                testing::Each(testing::AllOf(testing::StartsWith(other), Not(HasSubstr("secret-token")),
                                             Not(HasSubstr("device-address")))));
}

TEST_F(WebPageTest, NoLoginAndNoPasswordIsLogged) {
    Enter();
    lobby->CallBackLobbyEvent(kActionWebView, VK_LogicLayer::m_LobbyInfo.strServicePage);
    Step();
    auto* page = Find<ui::WebView>("web_page");
    ASSERT_TRUE(page);
    ASSERT_THAT(page->getUrl(), HasSubstr("secret-token"));
    page->finishLoading(true);
    for (const std::string command :
         {"change_pwd_4711_hunter2", "change_pwd_suc_hunter2", "copy_text_hunter2"}) {
        page->navigate("kestrova://enter?" + command);
        phone->CallbackWebReturnParam(command);
        WebEvent::Post("enter?" + command);
    }
    EXPECT_TRUE(HasLogged("CallbackWebReturnParam [change_pwd_suc]"));
    for (const char* secret : {"hunter2", "secret-token", "signing-key", "device-address"})
        EXPECT_FALSE(HasLogged(secret)) << secret;
}

TEST_F(WebPageTest, BeforeTheLoginAPageTalksToWhoeverHasOpenedIt) {
    struct Listener : Node, ILobbyView {
        void CallbackWebReturnParam(const std::string& command) override { heard = command; }
        std::string heard;
    };
    auto* listener = make<Listener>();
    scene->addChild(listener);
    VK_QvLobbyLayer::ShowWebView("https://help.game.example/lost", listener, {}, 0, 4711, 1, listener);
    Step();
    auto* page = Find<ui::WebView>("web_page");
    ASSERT_TRUE(page);
    EXPECT_THAT(page->getUrl(), testing::AllOf(HasSubstr("userId=4711&"), HasSubstr("web_token=4711&")));
    page->navigate("kestrova://enter?change_pwd_4711_new_close");
    EXPECT_EQ(listener->heard, "change_pwd_4711_new");
    EXPECT_TRUE(RunUntil([] { return !VK_QvWebView::sharedMyWebView(); }));
}

}  // namespace
