#include "lobby/chat/quiz/Lobby_QuestionActLayer.h"
#include "lobby/chat/quiz/MyBtnSelect.h"
#include "tests/lobby/chat/ChatArt.h"
#include "tests/lobby/chat/ChatTest.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {

// The owner of the window: it turns the page when the chat has news.
class Quiz : public ChatTest, IWorldChatCallBack {
protected:
    void SetUp() override {
        ASSERT_TRUE(Connect());
        LobbyChat().registerQuestionActCallBack(this);
    }
    void Open() {
        if (window) window->removeFromParent();
        window = make<Lobby_QuestionActLayer>();
        screen->addChild(window);
    }
    void CallBackQuestionActInfo(Bytes, int type) override {
        heard.push_back(type);
        if (window) window->ShowActUI(window->GetCurNeedShowType());
    }
    void AskFirstQuestion() {
        chat.TellQuiz(1, -1, 5, 3);
        chat.Ask(1, "How many dots are on a die?!@Count all sides.", {"18", "21", "24"}, 15);
        Step(2);
    }
    bool IsChosen(const char* text) const {
        return static_cast<MyBtnSelect*>(Find(text)->getParent())->IsChosen();
    }

    RefPtr<Lobby_QuestionActLayer> window;
    std::vector<int> heard;
};

TEST_F(Quiz, IsPlayedToItsReward) {
    WriteQuizArt(shipped);
    chat.TellQuiz(0, 90, 5, 3);
    chat.ExpectAnswer(2);
    Step(2);
    EXPECT_EQ(LobbyChat().QuizStart(), VK_LogicLayer::GetServerTime() + 90);
    Open();
    EXPECT_TRUE(Find("01:30"));

    AskFirstQuestion();
    Tap("Button_Comfirm");
    EXPECT_THAT(chat.Messages(0xCA02), IsEmpty());
    Tap("18");
    Tap("21");
    StepSeconds(5.5f);
    EXPECT_THAT(Find("Node_other_pos")->getChildren(), SizeIs(3));
    Tap("Button_Comfirm");
    Tap("Button_Comfirm");
    Tap("24");
    StepSeconds(1);
    EXPECT_TRUE(Find("Ann") && IsChosen("21"));
    Screenshot("quiz_question.png");
    EXPECT_THAT(
        chat.Messages(0xCA02),
        ElementsAre(RoomMessage(0xCA02, Packed(kMe, FixedText<268>("Ann"), std::string{1, 2, 0, 0}))));
    EXPECT_EQ(User().iLottery, 3);

    Open();
    EXPECT_TRUE(IsChosen("21"));
    EXPECT_FALSE(Find<ui::Widget>("Button_Comfirm")->isEnabled());

    chat.TellResult(1, 2, {1, 6, 1}, {bob, {kMe, "Ann"}});
    Step(2);
    EXPECT_TRUE(Find("B.21") && Find("75%") && Find("Text_Mail") && Find("50,000") && !Find("Node_D"));
    Screenshot("quiz_result.png");

    chat.Ask(2, "Red or black?", {"Red", "Black"}, 15);
    Step(2);
    Tap("Red");
    Tap("Button_Comfirm");
    chat.TellResult(2, 2, {0, 0}, {});
    Step(2);
    EXPECT_TRUE(Find("Node_Mid_Fail") && Find("0%"));
    EXPECT_EQ(User().iLottery, 3);

    chat.TellQuiz(2, 0, 0, 0);
    Step(2);
    EXPECT_TRUE(Find("Node_Over"));
    EXPECT_EQ(LobbyChat().QuizStart(), 0);
}

TEST_F(Quiz, OptionsThatMakeNoSenseAreDropped) {
    chat.Ask(1, "One?", {"yes"}, 15);
    chat.Send(0xCA01, Packed(QuestionActQuestionInfo{.cOptionNum = 5}));
    chat.TellResult(1, 0, {1, 1}, {});
    chat.TellResult(1, 3, {1, 1}, {});
    chat.Send(0xCA10, Packed(QuestionActState{.iRecordKind = 2}).substr(4));
    chat.Send(0xCA05, Packed(0, FixedText<512>("no error")));
    Step(5);
    EXPECT_THAT(heard, IsEmpty());
}

TEST_F(Quiz, ALatecomerGetsAllOfItAndNeedsAConnectionToAnswer) {
    WriteQuizArt(shipped);
    const QuestionActQuestionInfo question{9, 4, "Fourth?", 2, {"yes", "no"}};
    const QuestionActBaseInfo base{.iQuestionNum = 5, .iStartTime = -100};
    chat.Send(0xCA10, Packed(3, 1, 0, base, 1, 1, question, QuestionActResultInfo{}));
    Step(2);
    Open();
    EXPECT_TRUE(Find("4/5") && Find("00:09"));

    Tap("Button_Close");
    EXPECT_FALSE(Find("Fourth?"));
    Tap("Button_Open");
    StepSeconds(0.5f);
    chat.Cut();
    Tap("no");
    Tap("Button_Comfirm");
    EXPECT_THAT(heard, ElementsAre(0xCA10, 0xCA05));
    EXPECT_EQ(LobbyChat().QuizStart(), 0);
}

TEST_F(Quiz, RunsWithoutItsArt) {
    Open();
    AskFirstQuestion();
    StepSeconds(1.5f);
    chat.TellResult(1, 2, {1, 6, 1}, {bob});
    Step(2);
    EXPECT_THAT(heard, SizeIs(3));
}

}  // namespace
