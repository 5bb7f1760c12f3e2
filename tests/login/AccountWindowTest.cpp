#include <gmock/gmock.h>

#include "framework/Ciphers.h"
#include "framework/Device.h"
#include "framework/Hex.h"
#include "framework/PZLocalData.h"
#include "login/AccountWidgets.h"
#include "login/VK_LoginAccountLayer.h"
#include "login/VK_LoginAccountMainLayer.h"
#include "platform/OsApiBase.h"
#include "settings.h"
#include "tests/login/AccountTest.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace {

using AccountWindow = VK_LoginAccountMainLayer;

constexpr int kFirstStep = 115, kSecondStep = 146, kGetCode = 43;
constexpr size_t kHead = sizeof(TXWebMsgHead);

struct Phone : OsApiBase {
    int GetNetStatusID() override { return kWireless; }
    void facebookLogingOut() override { signedOut += "facebook "; }
    void lineLogingOut() override { signedOut += "line "; }
    void OpenBrowser(const std::string& url) override { opened = url; }
    std::string signedOut, opened;
};

class AccountWindowTest : public AccountTest {
protected:
    AccountWindowTest() {
        auto installed = std::make_unique<Phone>();
        phone = installed.get();
        OsApiBase::Install(std::move(installed));
        WriteBaseTexts(shipped);
        g_szBaseText.Load(shipped.Path() + "vorn_com_text_1.conf");
        AccountWindow::m_vcLocalAccountInfo.clear();
        server.On(kFirstStep, [](Bytes) { return Packed(int32_t{4711}, FixedText<32>("secret-token")); });
        server.On(kSecondStep, [](Bytes) { return std::string(2016, '\0'); });
    }
    ~AccountWindowTest() override {
        OsApiBase::Install(std::make_unique<OsApiBase>());
        Device::Get() = device;
    }

    void Open(int type = AccountWindow::kAccountPage, const std::string& id = {},
              const std::string& password = {}) {
        if (window) window->removeFromParent();
        window = AccountWindow::create();
        window->setShowType(type, id, password);
        screen->addChild(window, 100);
        StepSeconds(0.5f);
    }
    void Refuse(int type, int result, const std::string& text) {
        server.On(type, [=](Bytes) { return WebReply::Refusal(result, text); });
    }
    void Press(std::string_view button) {
        Tap(button);
        StepSeconds(0.5f);
    }
    void LogIn() { Press("BtnGreen"); }
    std::vector<std::string> SavedIDs() const {
        AccountWindow::ReadAccountInfo();
        std::vector<std::string> ids;
        for (const AccountInfo& account : AccountWindow::m_vcLocalAccountInfo)
            ids.push_back(account.szAccountID);
        return ids;
    }

    const Device device = Device::Get();
    Phone* phone;
    RefPtr<AccountWindow> window;
};

}  // namespace

TEST_F(AccountWindowTest, TheDeviceRemembersFourAccounts) {
    for (const char* id : {"1", "2", "3", "4", "5"})
        AccountWindow::AddAccountInfo({id, "pass" + std::string(id), 2});
    EXPECT_THAT(SavedIDs(), ElementsAre("5", "4", "3", "2"));

    AccountWindow::AddAccountInfo({"3", std::string(200, 'x'), AccountInfo::kKeepType});
    EXPECT_THAT(SavedIDs(), ElementsAre("3", "5", "4", "2"));
    const AccountInfo& third = AccountWindow::m_vcLocalAccountInfo[0];
    EXPECT_EQ(third.szPassword, std::string(127, 'x'));
    EXPECT_EQ(third.iAccountType, 2);

    PZLocalData& store = *PZLocalData::sharedLocalData();
    const auto protect = [](const std::string& password) {
        return CharArrayToHexString(aes_enc_r(password, settings::accountStoreKey.size()));
    };
    EXPECT_EQ(store.getStringForKey("qv_account_password_1"), protect("pass5"));

    // What can't come from here is no account: a broken text, and one that is longer than any password.
    store.setStringForKey("qv_account_password_0", "ABC");
    store.setStringForKey("qv_account_password_1", protect(std::string(128, 'x')));
    EXPECT_THAT(SavedIDs(), ElementsAre("4", "2"));
}

TEST_F(AccountWindowTest, ALoginIsRememberedAndSecretsStayOutOfTheLog) {
    Open();
    Type("Your account ID", "4711");
    Type("Your password", "open123");
    Screenshot("account_login.png");
    for (const bool isShown : {true, false}) {
        Press("Eye");
        EXPECT_EQ(Find("*******") == nullptr, isShown);
    }
    LogIn();
    ASSERT_FALSE(window->getParent()) << Message();
    EXPECT_EQ(server.Messages(kFirstStep).back().substr(kHead, 32), MakeMD5("open123"));
    EXPECT_EQ(UserDefault::getInstance()->getIntegerForKey("last_login_type"), 4);
    EXPECT_THAT(SavedIDs(), ElementsAre("4711"));
    for (const std::string& secret :
         {std::string("open123"), MakeMD5("open123"), std::string("secret-token")})
        EXPECT_FALSE(HasLogged(secret)) << secret;

    // The next time it's all there, and a refused second step leaves the window open.
    Refuse(kSecondStep, 9, "Closed tonight");
    Open();
    LogIn();
    EXPECT_EQ(Message(), "Closed tonight");
    EXPECT_TRUE(window->getParent());
}

TEST_F(AccountWindowTest, WhatCantBeRightIsNotSent) {
    const std::pair<std::string, std::string> cases[] = {{"", "Please enter your account ID."},
                                                         {"0", "This account ID doesn't exist."},
                                                         {"2147483640", "This account ID doesn't exist."},
                                                         {"+12", "This account ID doesn't exist."},
                                                         {"2147483639", "Please enter your password."}};
    for (const auto& [id, message] : cases) {
        SCOPED_TRACE(id);
        Open();
        if (!id.empty()) Type("Your account ID", id);
        LogIn();
        EXPECT_EQ(Message(), message);
    }
    EXPECT_TRUE(server.Messages(kFirstStep).empty());
}

TEST_F(AccountWindowTest, RefusalsLeadOn) {
    struct Case {
        int result;
        const char* text;
        const char* message;
        const char* button;   // of the message box
        const char* leadsTo;  // what is seen then, or called
    };
    constexpr Case kCases[] = {
        {9, "Wrong password", "Wrong password", "BtnGreen", "BtnList"},
        {9, "Wrong password^&*100^&*", "Wrong password", "BtnGreen", "BtnList"},
        {9, "", "The server can't be reached. code[-999]", "BtnGreen", "BtnList"},
        {305, "0812|Use Facebook?", "Use Facebook?", "BtnGreen", "At least ten digits"},
        {305, "Use Facebook!", "Use Facebook!", "BtnYellow", "facebook "},
        {306, "0812|Use LINE?", "Use LINE?", "BtnYellow", "line "},
        {307, "0812", "", "", "At least ten digits"},
    };
    AccountWindow::AddAccountInfo({"4711", "open123"});
    for (const Case& one : kCases) {
        SCOPED_TRACE(one.text);
        phone->signedOut.clear();
        SetLastLogin(VK_QvLoginLogicLayer::kAccount);
        Refuse(kFirstStep, one.result, one.text);
        Open();
        LogIn();
        EXPECT_EQ(Message(), one.message);
        if (*one.button) Press(one.button);
        EXPECT_EQ(Message(), "");
        EXPECT_TRUE(Find(one.leadsTo) || phone->signedOut == one.leadsTo);
        EXPECT_EQ(window->getParent() == nullptr, !phone->signedOut.empty());
        EXPECT_EQ(UserDefault::getInstance()->getIntegerForKey("last_login_type"),
                  one.result == 305 || one.result == 306 ? 0 : 4);
    }
}

TEST_F(AccountWindowTest, TheServerHasAPageForForgottenPasswords) {
    Refuse(kFirstStep, 9, "Forgotten it?^&*99^&*https://elsewhere.test");
    Open();
    Press("BtnForgotten");
    EXPECT_EQ(Message(), "Please enter your account ID.");
    Press("BtnGreen");

    Type("Your account ID", "4711");
    Type("Your password", "open123");
    Press("BtnForgotten");
    EXPECT_EQ(phone->opened, "") << "there is none";
    VK_LogicLayer::m_LobbyInfo.strPasswordPage = "99^&*https://help.test/password";
    LogIn();
    EXPECT_EQ(Message(), "Forgotten it?");
    Press("BtnYellow");
    EXPECT_THAT(phone->opened, testing::StartsWith("https://help.test/password"));
    EXPECT_THAT(phone->opened, Not(HasSubstr("open123")));
}

TEST_F(AccountWindowTest, TheListShowsWhatIsSaved) {
    for (const char* id : {"333", "222", "111"})
        AccountWindow::AddAccountInfo({id, "pass" + std::string(id)});
    Open();
    Press("BtnList");
    Screenshot("account_list.png");
    Press("333");
    EXPECT_FALSE(Find("BtnDelete0"));
    LogIn();
    EXPECT_EQ(server.Messages(kFirstStep).back().substr(kHead, 32), MakeMD5("pass333"));
    EXPECT_THAT(SavedIDs(), ElementsAre("333", "111", "222"));

    // A page brings the new password of an account that isn't in the list yet. What is deleted then is what
    // the row shows.
    Open();
    ILobbyView* page = window->find<VK_LoginAccountLayer>("");
    for (const char* command : {"change_pwd", "change_pwd_444", "change_pwd_444_a_b", "close"}) {
        page->CallbackWebReturnParam(command);
    }
    EXPECT_THAT(SavedIDs(), ElementsAre("333", "111", "222"));
    page->CallbackWebReturnParam("change_pwd_444_new1");
    Press("BtnList");
    Press("BtnDelete2");
    EXPECT_EQ(Message(), "Forget the account 111 on this device?");
    Press("BtnYellow");
    EXPECT_TRUE(Find("444"));
    Press("BtnDelete0");
    Press("BtnYellow");
    EXPECT_TRUE(Find("Your account ID"));
    EXPECT_THAT(SavedIDs(), ElementsAre("333", "222"));
}

TEST_F(AccountWindowTest, ACodeCompletesTheLogin) {
    Open(AccountWindow::kCodePage, "4711", "open123");
    EXPECT_TRUE(Find("4711"));
    EXPECT_TRUE(Find("*******"));
    LogIn();
    EXPECT_EQ(Message(), "Please enter the code.");
    Press("BtnGreen");

    Type("At least ten digits", "081234567");
    Press("BtnYellow");
    EXPECT_EQ(Message(), "Please enter a phone number of at least ten digits.");
    EXPECT_TRUE(server.Messages(kGetCode).empty());
    Press("BtnGreen");

    Refuse(kGetCode, 5, "Too many codes");
    Type("081234567", " 0812345678 ");  // as pasted
    Press("BtnYellow");
    EXPECT_EQ(Message(), "Too many codes");
    EXPECT_TRUE(Find("(10)"));
    Press("BtnGreen");
    StepSeconds(10);

    server.On(kGetCode, [](Bytes) { return ""; });
    Press("BtnYellow");
    EXPECT_TRUE(Find("(60)"));
    EXPECT_TRUE(Find("The code is on its way."));
    const std::string request = server.Messages(kGetCode).back();
    EXPECT_EQ(request.substr(kHead, 10), "0812345678");
    EXPECT_EQ(ReadRecord<TXWebMsgHead>(AsBytes(request))->iUserID, 4711);
    StepSeconds(3);

    Type("From the message", "246810 ");
    Screenshot("account_code.png");
    LogIn();
    EXPECT_EQ(server.Messages(kFirstStep).back().substr(kHead + 64, 12),
              Packed(int32_t{1}, FixedText<8>("246810")));
    EXPECT_FALSE(window->getParent());

    for (const auto& [result, answer, message] :
         {std::tuple{305, "0812345678|Log in with Facebook?", "Log in with Facebook?"},
          {306, "0812345678|Log in with LINE?", "Log in with LINE?"},
          {307, "0812345678", "Please enter the code."}}) {
        Refuse(kFirstStep, result, answer);
        Open(AccountWindow::kCodePage, "4711", "open123");
        Type("From the message", "246810");
        LogIn();
        EXPECT_EQ(Message(), message) << "the number isn't for whoever has only the password";
        Press("BtnGreen");
    }
}

TEST_F(AccountWindowTest, SomeRefusalsOfACodeEndTheWindow) {
    Refuse(kGetCode, 223, "No codes for this account");
    Open(AccountWindow::kCodePage, "4711", "open123");
    Type("At least ten digits", "0812345678");
    Press("BtnYellow");
    EXPECT_EQ(Message(), "No codes for this account");
    EXPECT_TRUE(window->getParent());
    Press("BtnGreen");
    EXPECT_FALSE(window->getParent());
}
