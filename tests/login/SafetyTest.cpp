#include <gmock/gmock.h>

#include "common/IGameBaseCallBack.h"
#include "common/award/PrizeToCome.h"
#include "framework/Ciphers.h"
#include "framework/Windows.h"
#include "login/SafetyHooks.h"
#include "tests/kit/ClearHooks.h"
#include "tests/login/AccountTest.h"

void RegisterLogin();

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

constexpr int kGetCode = 43, kBindPhone = 44, kCheckOldPhone = 116, kSetPassword = 64, kCheckPassword = 65;
constexpr size_t kHead = sizeof(TXWebMsgHead);
constexpr int kPasswordIsSet = 12, kPasswordHasAward = 34;

struct Lobby : PZGameLayer, IGameBaseCallBack {
    void CallBackGetAward(int kind, int64_t amount) override {
        news += "award " + std::to_string(kind) + " " + std::to_string(amount) + " ";
    }
    std::string news;
};

class SafetyTest : public AccountTest {
protected:
    SafetyTest() {
        RegisterLogin();
        scene->addChild(lobby);
        SafetyHooks::runLobbyAction = [this](int action, const std::string& value) {
            lobby->news += "action " + std::to_string(action) + " " + value + " ";
        };
        SafetyHooks::phoneChanged = [this](IGameBaseCallBack* host) {
            lobby->news += host == lobby.get() ? "phone changed " : "nobody's phone changed ";
        };
        SafetyHooks::secondPwdGiven = [this] { lobby->news += "password given "; };
        WriteTexts(VK_QvGameText::g_szGameText,
                   {{199, "Password"},
                    {200, "Once more"},
                    {203, "The same again"},
                    {209, "Letters and digits, please"},
                    {210, "Type a password"},
                    {211, "Type it twice"},
                    {212, "There is one already"},
                    {218, "Your reward: %s coins"},
                    {276, "It guards your coins: whoever sends them must know it"},
                    {372, "6 to 16 letters and digits"},
                    {373, "They differ"},
                    {478, "Second password"},
                    {479, "Your ID"},
                    {480, "Phone bound"},
                    {481, "Your phone"}});
        WriteTexts(g_szBaseText, {{2, "Please wait"},
                                  {3, "No connection"},
                                  {73, "Number"},
                                  {74, "Code"},
                                  {75, "Your phone number"},
                                  {76, "4 digits"},
                                  {77, "That's no phone number"},
                                  {78, "Type the code"},
                                  {87, "Keep it to yourself$%d"},
                                  {96, "You can log in with it$%d"},
                                  {115, "The code is on its way"}});
    }
    ~SafetyTest() override { ClearHooks("SafetyHooks.h"); }

    void Open(const std::string& window, int kind = 0) {
        lobby->removeAllChildren();
        lobby->news.clear();
        lobby->addChild(Windows::Open(window, {.kind = kind, .host = lobby}), 100);
        StepSeconds(0.5f);
    }
    void Press(std::string_view button) {
        Tap(button);
        StepSeconds(0.3f);
    }
    void Accept(int type) {
        server.On(type, [](Bytes) { return std::string(64, '\0'); });
    }
    // What the newest message says behind its head, as a purpose and the texts around it.
    std::string Sent(int type) {
        const std::vector<std::string> messages = server.Messages(type);
        if (messages.empty()) return "nothing";
        std::string read;
        for (const char letter : messages.back().substr(kHead)) {
            if (letter >= ' ') {
                read += letter;
            } else if (letter != 0) {
                read += "<" + std::to_string(letter) + ">";
            }
        }
        return read;
    }
    bool IsCentreGone() const { return lobby->getChildrenCount() == 0; }

    const RefPtr<Lobby> lobby = make<Lobby>();
};

TEST_F(SafetyTest, AFirstPhoneIsBoundWithACodeAndBringsAReward) {
    VK_LogicLayer::m_UserInfo.iPhoneBindAward = 5000;
    for (const int type : {kGetCode, kBindPhone}) Accept(type);
    Open("safety_centre", 20);
    Screenshot("safety_phone.png");
    Type("Your phone number", "08123x");
    Type("Your phone number", "08123");
    Press("Send code");
    EXPECT_EQ(Message(), "That's no phone number");
    Press("BtnGreen");
    Type("08123", "0812345678");
    Press("OK");
    EXPECT_EQ(Message(), "Type the code");
    Press("BtnGreen");
    EXPECT_THAT(server.Messages(kGetCode), ElementsAre());

    Press("Send code");
    EXPECT_EQ(Sent(kGetCode), "0812345678<1>");
    EXPECT_EQ(Message(), "The code is on its way");
    StepSeconds(3);
    EXPECT_TRUE(Find("(27)"));
    Press("Send code");
    EXPECT_EQ(server.Messages(kGetCode).size(), 1u) << "the button rests";

    Type("4 digits", "4711");
    Press("OK");
    EXPECT_EQ(Sent(kBindPhone), "<1>08123456784711");
    EXPECT_TRUE(Find("0812345678"));
    EXPECT_TRUE(Find("10004711"));
    EXPECT_TRUE(PrizeToCome::Any()) << "the server has paid it";
    Screenshot("safety_phone_bound.png");
    Press("Button_Close");
    EXPECT_EQ(lobby->getChildrenCount(), 1) << "only the award is left";
    StepSeconds(1);
    Press("BtnGreen");
    EXPECT_EQ(lobby->news, "award 10 5000 ");
    EXPECT_FALSE(PrizeToCome::Any());
    EXPECT_FALSE(HasLogged("4711"));
}

TEST_F(SafetyTest, AnotherPhoneTakesTheOldOneFirst) {
    VK_LogicLayer::m_UserInfo.szBindPhone = "0812345678";
    for (const int type : {kGetCode, kBindPhone, kCheckOldPhone}) Accept(type);
    Open("safety_centre", 22);
    EXPECT_TRUE(Find("081****678"));
    Screenshot("safety_phone_old.png");
    Press("Send code");
    EXPECT_EQ(Sent(kGetCode), "0812345678<2>");
    StepSeconds(3);
    Type("4 digits", "1111");
    Press("OK");
    EXPECT_EQ(Sent(kCheckOldPhone), "<2>08123456781111");

    Type("Your phone number", "0999999999");
    Press("Send code");
    EXPECT_EQ(Sent(kGetCode), "0999999999<4>");
    StepSeconds(3);
    Screenshot("safety_phone_new.png");
    Type("4 digits", "2222");
    Press("OK");
    EXPECT_EQ(Sent(kBindPhone), "<4>09999999992222");
    EXPECT_EQ(lobby->news, "phone changed ");
    EXPECT_TRUE(IsCentreGone());
}

TEST_F(SafetyTest, ARefusalForGoodClosesTheWindow) {
    Open("safety_centre", 20);
    Type("Your phone number", "0812345678");
    Type("4 digits", "4711");
    for (const int result : {7, 223}) {
        server.On(kBindPhone, [result](Bytes) { return WebReply::Refusal(result, "Not this one"); });
        Press("OK");
        EXPECT_EQ(Message(), "Not this one");
        Press("BtnGreen");
        EXPECT_EQ(IsCentreGone(), result == 223);
    }
}

TEST_F(SafetyTest, AnAnswerThatMakesNoSenseIsToldAsAFailure) {
    const struct {
        const char* window;
        int kind, message;
        const char* button;
        std::vector<const char*> hints;
        const char* typed;
    } cases[] = {
        {"safety_centre", 20, kGetCode, "Send code", {"Your phone number"}, "0812345678"},
        {"safety_centre", 20, kBindPhone, "OK", {"Your phone number", "4 digits"}, "0812345678"},
        {"safety_centre",
         10,
         kSetPassword,
         "OK",
         {"6 to 16 letters and digits", "The same again"},
         "secret1"},
        {"second_password_check", 0, kCheckPassword, "OK", {"6 to 16 letters and digits"}, "secret1"},
    };
    WebReply foreign("");
    foreign.type = 77;
    for (const auto& one : cases) {
        SCOPED_TRACE(one.message);
        server.On(one.message, [foreign](Bytes) { return foreign; });
        Open(one.window, one.kind);
        for (const char* hint : one.hints) Type(hint, one.typed);
        Press(one.button);
        ASSERT_EQ(Message(), "No connection code[-999]");
        Press("BtnGreen");
        EXPECT_FALSE(IsCentreGone());
        EXPECT_EQ(lobby->news, "");
    }
}

TEST_F(SafetyTest, TheCentreOpensOnlyWhatIsNeeded) {
    VK_LogicLayer::m_UserInfo.szBindPhone = "0812345678";
    Open("safety_centre", 20);
    EXPECT_TRUE(IsCentreGone());
    Open("safety_centre", 50);
    EXPECT_TRUE(IsCentreGone());

    Open("safety_centre", 22);
    Press("Button_Close");
    EXPECT_TRUE(IsCentreGone());

    VK_LogicLayer::SetUserInfoFlagOneBit(kPasswordIsSet, true);
    Open("safety_centre", 10);
    EXPECT_EQ(Message(), "There is one already");
    Press("BtnGreen");
    EXPECT_TRUE(IsCentreGone());
}

TEST_F(SafetyTest, SecondPasswordsAreCheckedBeforeTheyAreSent) {
    const struct {
        const char *password, *repeated, *answer;
    } cases[] = {
        {"", "", "Type a password"},
        {"abcdef", "", "Letters and digits, please"},
        {"123456", "123456", "Letters and digits, please"},
        {"abc12", "abc12", "6 to 16 letters and digits"},
        {"abc 123", "abc 123", "6 to 16 letters and digits"},
        {"abc123", "", "Type it twice"},
        {"abc123", "abc124", "They differ"},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.answer);
        Open("safety_centre", 10);
        if (*one.password) Type("6 to 16 letters and digits", one.password);
        if (*one.repeated) Type("The same again", one.repeated);
        Press("OK");
        EXPECT_TRUE(Find(one.answer));
        if (!Message().empty()) Press("BtnGreen");
    }
    EXPECT_THAT(server.Messages(kSetPassword), ElementsAre());
    Press("Button_Close");
    EXPECT_EQ(lobby->news, "action 0  ") << "the next pop-up may come";
    EXPECT_TRUE(IsCentreGone());
}

TEST_F(SafetyTest, ASecondPasswordIsSetAndBringsItsReward) {
    Accept(kSetPassword);
    VK_LogicLayer::m_LobbyInfo.llSecondPwdMoney = 3'000'000'000;
    for (const bool hasAward : {false, true}) {
        VK_LogicLayer::SetUserInfoFlagOneBit(kPasswordIsSet, false);
        VK_LogicLayer::SetUserInfoFlagOneBit(kPasswordHasAward, hasAward);
        Open("safety_centre", 10);
        EXPECT_EQ(Find("Your reward: 3B coins") != nullptr, hasAward);
        Screenshot(hasAward ? "safety_password_reward.png" : "safety_password.png");
        Type("6 to 16 letters and digits", "secret1");
        Type("The same again", "secret1");
        Press("OK");
        EXPECT_EQ(Sent(kSetPassword), MakeMD5("secret1"));
        Screenshot("safety_password_set.png");
        EXPECT_TRUE(Find("*******"));
        EXPECT_TRUE(PrizeToCome::Any()) << "the server may have paid it";
        Press("Button_Close");
        EXPECT_EQ(IsCentreGone(), !hasAward);
        EXPECT_EQ(lobby->news, hasAward ? "" : "award 13 0 ");
        EXPECT_EQ(PrizeToCome::Any(), hasAward);
    }
    StepSeconds(1);
    Press("BtnGreen");
    EXPECT_EQ(lobby->news, "award 13 3000000000 ");
    EXPECT_FALSE(HasLogged("secret1"));
    EXPECT_FALSE(HasLogged(MakeMD5("secret1")));
}

TEST_F(SafetyTest, TheSecondPasswordOpensWhatItGuards) {
    Open("second_password_check");
    Screenshot("safety_check.png");
    Press("OK");
    EXPECT_TRUE(Find("Type a password"));
    Type("6 to 16 letters and digits", "secret1");
    server.On(kCheckPassword, [](Bytes) { return WebReply::Refusal(5, "Wrong^&*99^&*http"); });
    Press("OK");
    EXPECT_EQ(Message(), "Wrong") << "without a page to open";
    Press("BtnGreen");
    EXPECT_FALSE(IsCentreGone());

    Accept(kCheckPassword);
    Press("OK");
    EXPECT_EQ(Sent(kCheckPassword), MakeMD5("secret1"));
    EXPECT_EQ(lobby->news, "password given ");
    EXPECT_TRUE(IsCentreGone());
}

TEST_F(SafetyTest, ARefusedPasswordMayOfferAWayOn) {
    server.On(kCheckPassword, [](Bytes) { return WebReply::Refusal(5, "Forgotten?^&*26"); });
    Open("second_password_check");
    Type("6 to 16 letters and digits", "secret1");
    Press("OK");
    EXPECT_EQ(Message(), "Forgotten?");
    Press("BtnYellow");
    EXPECT_EQ(lobby->news, "action 26  ");
    EXPECT_TRUE(IsCentreGone());
}

}  // namespace
