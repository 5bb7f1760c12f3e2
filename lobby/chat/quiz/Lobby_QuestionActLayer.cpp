#include "lobby/chat/quiz/Lobby_QuestionActLayer.h"

#include "common/pieces/Pieces.h"
#include "framework/Text.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/quiz/MyBtnSelect.h"
#include "lobby/chat/quiz/Question_BaseText.h"
#include "lobby/chat/quiz/QuizResult.h"
#include "lobby/logic/ServerTime.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr const char* kPhaseNodes[] = {"Node_Start", "Node_WaitAnser", "Node_Wait", "Node_Result",
                                       "Node_Over"};
constexpr Color3B kQuestionColor{187, 105, 45};

// By the number of options.
constexpr Vec2 kOptionPlaces[][kMostQuizOptions] = {
    {{0, 152}, {0, 56}},
    {{-209, 152}, {209, 152}, {0, 56}},
    {{-209, 152}, {209, 152}, {-209, 56}, {209, 56}},
};

QuestionActState& Quiz() { return LobbyChat().m_QuestionActState; }

std::string TimeLeftUntil(int serverTime) {
    return ComMethod::GetLeftTimeString(std::max(SecondsToServerTime(serverTime), 0));
}

// "That player has answered."
Node* AddAnswerOf(Node* place, const std::string& name, const Color3B& color) {
    constexpr int kHasAnsweredText = 564;
    Node* line = AddStretched(place, "XK_dthd_barrage.png", {220, 26}, {});
    AddCutText(line, name, {20, color, kSystem, kLeft}, {17, 13}, 100);
    AddCutText(line, LobbyText(kHasAnsweredText), {20, kQuestionColor, kSystem, kLeft}, {123, 13}, 100);
    return line;
}

}  // namespace

Lobby_QuestionActLayer::Lobby_QuestionActLayer() { Question_BaseText::ReadText("question_fakename.txt"); }

Lobby_QuestionActLayer::NodeID Lobby_QuestionActLayer::GetCurNeedShowType() {
    const QuestionActState& quiz = Quiz();
    const int left = SecondsToServerTime(quiz.base.iStartTime);
    if (left >= 0 && left <= quiz.base.iAnnounceSeconds) return kStart;
    if (left < 0 && quiz.iState == QuestionActState::kRunning) {
        if (quiz.iRecordKind == QuestionActState::kQuestion) return kAnswering;
        if (quiz.iRecordKind == QuestionActState::kResult) return kResult;
    }
    return quiz.iState == QuestionActState::kOver ? kOver : kStart;
}

void Lobby_QuestionActLayer::onEnter() {
    constexpr int kSecondTimer = 101;
    PZGameLayer::onEnter();
    AddSheets(this, {"Xko_lb_question_res.plist", "Xko_lb_question_word.plist"});
    m_pRoot = PutAt(this, ComMethod::CreateMyCSNode("csd/LobbyChatQuestionActLayer.csb"));
    m_pBG = FindPart(m_pRoot, "BG");
    m_pTopNode = FindPart(m_pRoot, "TopNode");
    OnClick(m_pRoot, "Button_Close", [this] { Unfold(false); });
    OnClick(m_pRoot, "Button_Open", [this] { Unfold(true); });
    SetShown(m_pRoot, "Button_Close", true);
    SetShown(m_pRoot, "Button_Open", false);
    OnClick(FindPart(m_pBG, kPhaseNodes[kAnswering]), "Button_Comfirm", [this] { OnBtnCommite(); });

    ShowActUI(GetCurNeedShowType());
    SetTimer(kSecondTimer, 1);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

Node* Lobby_QuestionActLayer::Top() const { return FindPart(m_pTopNode, kPhaseNodes[m_iPhase]); }
Node* Lobby_QuestionActLayer::Content() const { return FindPart(m_pBG, kPhaseNodes[m_iPhase]); }

void Lobby_QuestionActLayer::ShowActUI(NodeID phase) {
    m_iPhase = phase;
    for (int each = 0; each < kPhases; ++each)
        for (const Node* parent : {m_pTopNode, m_pBG}) SetShown(parent, kPhaseNodes[each], each == phase);
    RefreshTop();
    if (phase == kStart) ShowStart();
    if (phase == kAnswering) ShowQuestion();
    if (phase == kResult) ShowQuizResult(Content(), Quiz());
}

void Lobby_QuestionActLayer::RefreshTop() const {
    const QuestionActState& quiz = Quiz();
    if (m_iPhase == kStart) SetText(Top(), "Text_2", TimeLeftUntil(quiz.base.iStartTime));
    if (m_iPhase == kAnswering) SetText(Top(), "Text_2", TimeLeftUntil(quiz.question.iEndTime));
    if (m_iPhase != kResult || !quiz.result.IsValid()) return;
    SetText(Top(), "Text_2", std::to_string(quiz.result.cNumber));
    SetText(Top(), "Text_3", MyBtnSelect::LetterOf(quiz.result.cRightOption));
    SetText(Top(), "Text_4", TimeLeftUntil(quiz.result.iEndTime));
}

void Lobby_QuestionActLayer::ShowStart() const {
    const QuestionActBaseInfo& base = Quiz().base;
    SetText(FindPart(Content(), "Node_Text_1"), "Text_2",
            ComMethod::TimeToString(base.iShownStartTime, ComMethod::kHourAndMinute));
    SetText(FindPart(Content(), "Node_Text_2"), "Text_2", std::to_string(base.iQuestionNum));
    SetText(FindPart(Content(), "Node_Text_2"), "Text_3", std::to_string(base.iShownNumber));
}

void Lobby_QuestionActLayer::ShowQuestion() {
    constexpr float kLineHeight = 45;
    const QuestionActState& quiz = Quiz();
    SetText(Content(), "Text_1", FormatText("%d/%d", quiz.question.cNumber, int{quiz.base.iQuestionNum}));
    Node* lines = Node::create();
    for (const std::string& line : CutString(quiz.question.szText.View(), "!@"))
        AddText(lines, line, {30, kQuestionColor, kSystem, kLeft},
                {0, -kLineHeight * lines->getChildrenCount()});
    PutInto(Content(), "Node_Content", lines);
    ShowOptions();

    m_bJustAnswered = false;
    m_tickerLines.clear();
    PutInto(Content(), "Node_other_pos", nullptr);
}

void Lobby_QuestionActLayer::ShowOptions() {
    const QuestionActState& quiz = Quiz();
    const int count = quiz.question.IsValid() ? quiz.question.cOptionNum : 0;
    const bool isAnswered = quiz.iAnsweredQuestion == quiz.question.cNumber;
    const bool showsAnswer = isAnswered && quiz.iChosenAnswer >= 1 && quiz.iChosenAnswer <= count;
    Node* options = Node::create();
    m_vcBtnSelect.clear();
    for (int i = 0; i < count; ++i) {
        auto* button = make<MyBtnSelect>(i + 1, quiz.question.szOption[i].Text());
        button->setTag(i);
        button->addClickEventListener([this, button](Ref*) { OnBtnSelect(button); });
        if (showsAnswer)
            button->ShowType(i + 1 == quiz.iChosenAnswer ? MyBtnSelect::kSelected : MyBtnSelect::kDisabled);
        m_vcBtnSelect.push_back(PutAt(options, button, kOptionPlaces[count - kFewestQuizOptions][i]));
    }
    PutInto(Content(), "Node_Select", options);
    SetMayConfirm(!isAnswered);
}

void Lobby_QuestionActLayer::SetMayConfirm(bool may) {
    m_bMayConfirm = may;
    if (auto* button = FindPart<ui::Widget>(Content(), "Button_Comfirm")) button->setEnabled(may);
}

void Lobby_QuestionActLayer::OnTimer(int) {
    RefreshTop();
    if (m_iPhase == kAnswering) AddTickerLine();
}

void Lobby_QuestionActLayer::AddTickerLine() {
    constexpr int kFewestEntries = 6, kFirstName = 2;
    constexpr size_t kMostLines = 3;
    constexpr float kSeconds = 0.4f;
    const TextTable& names = Question_BaseText::g_szNameText;
    Node* place = FindPart(Content(), "Node_other_pos");
    if (!place || names.size() < kFewestEntries) return;
    Node* newest =
        std::exchange(m_bJustAnswered, false)
            ? AddAnswerOf(place, User().szNickName, {200, 0, 0})
            : AddAnswerOf(place, names[Random::between(kFirstName, names.size() - 1)], kQuizNameColor);
    newest->setOpacity(0);
    newest->runAction(FadeIn::create(kSeconds));
    m_tickerLines.push_front(newest);
    for (Node* line : m_tickerLines) line->runAction(MoveBy::create(kSeconds, Vec2(0, 30)));
    if (m_tickerLines.size() <= kMostLines) return;
    m_tickerLines.back()->runAction(Sequence::create(FadeOut::create(kSeconds), RemoveSelf::create()));
    m_tickerLines.pop_back();
}

void Lobby_QuestionActLayer::OnBtnSelect(const MyBtnSelect* chosen) const {
    if (m_iPhase != kAnswering || !m_bMayConfirm) return;
    for (MyBtnSelect* button : m_vcBtnSelect)
        button->ShowType(button == chosen ? MyBtnSelect::kSelected : MyBtnSelect::kNormal);
}

void Lobby_QuestionActLayer::OnBtnCommite() {
    if (m_iPhase != kAnswering) return;
    PlayClick();
    int answer = 0;
    for (const MyBtnSelect* button : m_vcBtnSelect)
        if (button->IsChosen()) answer = button->Option();
    if (answer == 0) return;
    for (MyBtnSelect* button : m_vcBtnSelect)
        if (!button->IsChosen()) button->ShowType(MyBtnSelect::kDisabled);
    if (!LobbyChat().IsMainSocketConnect()) return LobbyChat().handleDisConnectError();

    log("OnBtnCommite ->[%d]", answer);
    SetMayConfirm(false);
    LobbyChat().SendToChatServerQuestionActReq(Quiz().question.cNumber, answer);
    Quiz().iChosenAnswer = answer;
    m_bJustAnswered = true;
}

void Lobby_QuestionActLayer::Unfold(bool open) const {
    constexpr float kStretchSeconds = 0.27f, kSettleSeconds = 0.2f;
    PlayClick();
    SetShown(m_pRoot, "Button_Open", !open);
    SetShown(m_pRoot, "Button_Close", open);
    SetShown(m_pRoot, "BG", open);
    Node* close = FindPart(m_pRoot, "Button_Close");
    if (!open || !m_pBG || !close) return;
    m_pBG->runAction(
        Sequence::create(ScaleTo::create(kStretchSeconds, 1, 1.04f), ScaleTo::create(kSettleSeconds, 1)));
    close->setOpacity(0);
    close->runAction(Sequence::create(DelayTime::create(kStretchSeconds), FadeIn::create(kSettleSeconds)));
}

bool Lobby_QuestionActLayer::onTouchBegan(Touch* touch, Event*) {
    return isVisible() && m_pBG && m_pBG->isVisible() &&
           m_pBG->getBoundingBox().containsPoint(
               m_pBG->getParent()->convertToNodeSpace(touch->getLocation()));
}
