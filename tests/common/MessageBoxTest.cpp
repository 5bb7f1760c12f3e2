#include "common/messages/GameMsgBox.h"

#include "app/GameSceneBase.h"
#include "common/messages/RunBlocking.h"
#include "engine/script/ScriptValue.h"
#include "tests/common/DialogTest.h"

namespace {

class MessageBoxTest : public DialogTest {
protected:
    void Show(const std::string& text, MessageBoxType type, float seconds = 0, int autoClose = 1,
              bool modal = true) {
        const auto answer = [this](const char* word) { return [this, word](Ref*) { answers += word; }; };
        box.ShowMessageNew(0, text, type, screen, answer("yes "), answer("no "), seconds, autoClose, modal);
    }
    Size Background() const { return Find("MsgBoxBg")->getContentSize(); }

    GameMsgBox& box = *GameMsgBox::shareMessageBox();
    std::string answers;
};

}  // namespace

TEST_F(MessageBoxTest, AnswersByButtonsAndByTime) {
    struct Case {
        MessageBoxType type;
        const char* button;  // null: the time is over
        float seconds;       // of the message
        int autoClose;
        float closesAfter;
        const char* answer;
    };
    constexpr Case kCases[] = {
        {kMsgAsk, "BtnYellow", 0, 1, 0, "yes "},
        {kMsgAsk, "BtnGreen", 0, 1, 0, "no "},
        {kMsgTell, "BtnGreen", 0, 1, 0, "yes "},
        {kMsgAskCross, "BtnClose", 0, 1, 0, ""},
        {kMsgOfferCross, "BtnClose", 0, 1, 0, "no "},
        {kMsgStrip, nullptr, 1.5f, 1, 1.5f, "no "},
        {kMsgStrip, nullptr, 1.5f, 0, 1.5f, "yes "},
        {kMsgStripThenConfirm, nullptr, 0, 1, 3, "yes "},
        {kMsgStripThenConfirm, nullptr, 2.7f, 1, 2, "yes "},
        {kMsgStripCountdown, nullptr, 3, 0, 3, "yes "},
        {kMsgTellCountdown, nullptr, 5, 0, 5, "no "},
        {kMsgTellCountdown, nullptr, 0.5f, 0, 1, "no "},
        {kMsgOffer, nullptr, 2.5f, 0, 2, "no "},
    };
    for (const Case& one : kCases) {
        SCOPED_TRACE(one.type);
        SCOPED_TRACE(one.button ? one.button : "time");
        answers.clear();
        Show("Text", one.type, one.seconds, one.autoClose);
        ASSERT_TRUE(Find("GameMsgBox"));
        if (one.button) {
            Tap(one.button);
        } else {
            StepSeconds(one.closesAfter - 0.1f);
            EXPECT_TRUE(Find("GameMsgBox"));
            StepSeconds(0.2f);
        }
        EXPECT_FALSE(Find("GameMsgBox"));
        StepSeconds(4);
        EXPECT_EQ(answers, one.answer);
    }
}

TEST_F(MessageBoxTest, AnAnswerMayShowTheNextMessage) {
    box.ShowMessageNew(0, "Sure?", kMsgStripThenConfirm, screen, [this](Ref*) { Show("Really?", kMsgAsk); });
    StepSeconds(3.2f);
    EXPECT_EQ(TextOf("MsgBoxBg"), "Really?");
}

TEST_F(MessageBoxTest, ANewMessageReplacesTheOldOneWithoutAnAnswer) {
    Show("Old", kMsgStripThenConfirm, 2);
    StepSeconds(1);
    box.m_bStaysOpen = true;
    Show("New", kMsgStrip);
    StepSeconds(5);
    EXPECT_EQ(answers, "");
    EXPECT_EQ(TextOf("MsgBoxBg"), "New");
    box.CloseDialog();
    EXPECT_TRUE(Find("GameMsgBox"));
    box.m_bStaysOpen = false;
    box.CloseDialog();
    EXPECT_FALSE(Find("GameMsgBox"));

    Show("Unknown", static_cast<MessageBoxType>(13));
    EXPECT_FALSE(Find("GameMsgBox"));
    screen->removeFromParent();
    Show("Nowhere", kMsgTell);
    EXPECT_FALSE(box.isRunning());
}

TEST_F(MessageBoxTest, AMessageThatLeadsOnComesBackUntilItIsAnswered) {
    struct Case {
        MessageBoxType type;
        const char* button;  // null: the time is over
        const char* answer;
    };
    constexpr Case kCases[] = {{kMsgAsk, "BtnYellow", "prize "},
                               {kMsgAsk, "BtnGreen", ""},
                               {kMsgAskCross, "BtnClose", ""},
                               {kMsgStripCountdown, nullptr, "prize "}};
    for (const Case& one : kCases) {
        SCOPED_TRACE(one.button ? one.button : "time");
        GameMsgBox::ShowUntilAnswered(
            "Your prize", one.type, screen, [this](Ref*) { answers += "prize "; }, {}, one.button ? 0 : 2);
        Show("News", kMsgTell);
        StepSeconds(3);
        EXPECT_EQ(TextOf("MsgBoxBg"), "News");
        Tap("BtnGreen");
        StepSeconds(1.1f);
        EXPECT_TRUE(Find("MsgBoxBg"));
        answers.clear();

        box.CloseDialog();  // by somebody whose own message was there before
        screen->setVisible(false);
        StepSeconds(2);
        EXPECT_FALSE(box.isRunning()) << "it would lock a screen that nobody sees";
        screen->setVisible(true);
        StepSeconds(1.1f);
        one.button ? Tap(one.button) : StepSeconds(2);
        StepSeconds(2);
        EXPECT_FALSE(box.isRunning());
        EXPECT_EQ(answers, one.answer);
    }
}

TEST_F(MessageBoxTest, AMessageThatNobodySeesKeepsNoOtherAway) {
    GameMsgBox::ShowUntilAnswered("Your prize", kMsgTell, screen, {});
    PZGameLayer* hidden = PZGameLayer::create();
    hidden->setVisible(false);
    scene->addChild(hidden);
    box.ShowMessageNew(0, "News", kMsgTell, hidden);
    StepSeconds(1.1f);
    EXPECT_EQ(TextOf("MsgBoxBg"), "Your prize");
}

TEST_F(MessageBoxTest, TheAskingScreenMayGoBeforeTheAnswer) {
    PZGameLayer* asking = PZGameLayer::create();
    scene->addChild(asking);
    box.ShowMessageNew(
        0, "Still there?", kMsgTell, asking, [this](Ref*) { answers += "yes "; }, {}, 0, 1, true, screen);
    asking->removeFromParent();
    Step();
    Tap("BtnGreen");
    StepSeconds(1);
    EXPECT_FALSE(Find("GameMsgBox"));
    EXPECT_EQ(answers, "");
}

TEST_F(MessageBoxTest, ScriptsHearTheAnswers) {
    ScriptHost& host = *ScriptHost::getInstance();
    const auto printer = [&](const std::string& word) {
        host.executeString("function answer() print('" + word + "') end");
        host.pushGlobalFunction("answer");
        const int handler = host.makeHandler(-1);
        lua_pop(host.getState(), 1);
        return handler;
    };
    box.ShowMessageLua(0, "Sure?", kMsgAsk, screen, printer("agreed"), printer("refused"), 0, 1, true,
                       nullptr);
    Tap("BtnGreen");
    StepSeconds(0.1f);
    EXPECT_TRUE(HasLogged("refused"));
    EXPECT_FALSE(HasLogged("agreed"));
}

TEST_F(MessageBoxTest, OnlyModalBoxesKeepTouchesFromTheScreen) {
    auto* button = ui::Button::create("VK_btn_y.png", "", "", ui::TextureResType::Plist);
    int clicks = 0;
    button->addClickEventListener([&](Ref*) { ++clicks; });
    button->setPosition(200, 100);
    screen->addChild(button);
    for (const MessageBoxType type : {kMsgStrip, kMsgTell}) {
        clicks = 0;
        Show("Modal", type);
        Tap(button);
        EXPECT_EQ(clicks, 0);
        Show("Not modal", type, 0, 1, false);
        Tap(button);
        EXPECT_EQ(clicks, 1);
    }
}

TEST_F(MessageBoxTest, TheBoxGrowsWithItsText) {
    Show("One line", kMsgTell);
    EXPECT_EQ(Background(), Size(540, 340));
    Show("1!@2!@3!@4!@5!@6!@7!@8!@!@", kMsgTell);
    const float tall = Background().height;
    EXPECT_GT(tall, 340);
    Show("1!@2!@3!@4!@5!@6!@7!@8!@9!@10", kMsgTell);
    EXPECT_EQ(Background().height, tall);  // empty lines count
    Screenshot("message_long.png");
    box.SetExtSubType(2);
    box.SetExtTips("Only today", {310, 130}, 22);
    Show("Name^&Ann!@Coins^&1,000,000 and a text that is so long that it wraps!@Level^&7", kMsgAskCross);
    EXPECT_EQ(Background().width, 620);
    StepSeconds(0.3f);
    Screenshot("message_table.png");
    Show("A question that needs more than one line in its box?", kMsgAskCountdown, 9);
    StepSeconds(1.1f);
    EXPECT_EQ(Background().width, 540);
    Screenshot("message_ask.png");
    Show("100% sure %d", kMsgStripCountdown, 9);
    StepSeconds(1.1f);
    EXPECT_EQ(TextOf("MsgBoxBg"), "100% sure %d (8)");
    Screenshot("message_strip.png");
}

TEST_F(MessageBoxTest, AStripIsNoWiderThanAnUprightScreen) {
    Director::getInstance()->getWindow()->setDesignResolutionSize(720, 1280, ResolutionPolicy::ShowAll);
    for (const MessageBoxType type : {kMsgStrip, kMsgStripCountdownBig}) {
        Show(std::string(80, 'w'), type, 3);
        EXPECT_NEAR(Background().width * box.getScale(), 720, 1) << type;
    }
}

TEST_F(MessageBoxTest, ARequestEndsWithItsResultOrItsError) {
    g_szBaseText.Load(shipped.Write("base.txt", "one\nPlease wait\n"));
    struct Lobby : GameSceneBase {
        void QuitLobbyView(int autoLogin) override { quits += autoLogin == 0; }
        int quits = 0;
    };
    auto* lobby = make<Lobby>();
    const RefPtr<PZGameLayer> layer = PZGameLayer::create();
    lobby->addChild(layer);
    Director::getInstance()->replaceScene(lobby);
    Step();

    struct WebResult {
        int code;
        std::string text;
    };
    std::string news;
    const auto request = [&](int code, const std::string& text) {
        RunBlocking(
            layer,
            [&, code, text] {
                news += TextOf("MsgBoxBg") + " ";
                return WebResult{code, text};
            },
            [&] { news += "done "; });
        EXPECT_EQ(news, "");
        StepSeconds(0.2f);
    };
    request(0, "fine");
    EXPECT_EQ(std::exchange(news, {}), "Please wait done ");
    EXPECT_FALSE(Find("GameMsgBox"));

    request(7, "Too late");
    EXPECT_EQ(std::exchange(news, {}), "Please wait ");
    EXPECT_EQ(TextOf("MsgBoxBg"), "Too late");
    Tap("BtnGreen");
    StepSeconds(0.2f);
    EXPECT_EQ(lobby->quits, 0);

    for (const char* text : {"Log in again", ""}) {
        news.clear();
        request(300, text);
        Tap("BtnGreen");
        StepSeconds(0.2f);
        EXPECT_EQ(std::exchange(lobby->quits, 0), 1) << text;
    }
}
