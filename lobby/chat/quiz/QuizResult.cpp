#include "lobby/chat/quiz/QuizResult.h"

#include "common/MoneyText.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "common/pieces/Pieces.h"
#include "lobby/chat/quiz/MyBtnSelect.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"

namespace {

void ShowBar(Node* bar, int64_t percent) {
    constexpr float kWidth = 12, kFullHeight = 36;
    const float height = kFullHeight * static_cast<float>(percent) / 100;
    if (Node* rate = FindPart(bar, "Image_Rate")) rate->setContentSize({kWidth, height});
    if (Node* number = FindPart(bar, "Text_Number")) number->setPosition(0, height + 17);
    SetText(bar, "Text_Number", FormatText("%d%%", percent));
}

void ShowAnswers(const Node* info, const QuestionActState& quiz) {
    constexpr float kStep = 32;
    const QuestionActResultInfo& result = quiz.result;
    SetText(info, "Text_1", FormatText("%d/%d", result.cNumber, int{quiz.base.iQuestionNum}));
    SetText(info, "Text_3",
            FormatText("%s.%s", MyBtnSelect::LetterOf(result.cRightOption),
                       quiz.question.szOption[result.cRightOption - 1].View()));
    for (int i = 0; i < kMostQuizOptions; ++i) {
        Node* bar = FindPart(info, "Node_" + MyBtnSelect::LetterOf(i + 1));
        if (!bar) continue;
        bar->setVisible(i < result.cOptionNum);
        bar->setPosition((info->getContentSize().width - kStep * (result.cOptionNum - 1)) / 2 + kStep * i,
                         38);
        const int64_t percent =
            result.iAnswerNum > 0 ? int64_t{result.iOptionAnswerNum[i]} * 100 / result.iAnswerNum : 0;
        ShowBar(bar, std::clamp<int64_t>(percent, 0, 100));
    }
}

void ShowOwnLuck(const Node* page, QuestionActState& quiz) {
    const auto isWinner = [&](int place) { return quiz.result.winner[place].iUserID == User().iUserID; };
    const int honour = isWinner(0) ? 2 : isWinner(1) || isWinner(2) ? 1 : 0;
    const bool isAnswered = quiz.iAnsweredQuestion == quiz.result.cNumber,
               isRight = isAnswered && quiz.iCorrect == 1;
    if (isAnswered) quiz.iCorrect = 0;
    if (VK_QvLobbyLayer* lobby = RunningLobby(); lobby && isRight) lobby->CallBackRefreshMoney(0);

    const bool hasWon = honour > 0 || isRight;
    SetShown(page, "Node_Mid_win", hasWon);
    SetShown(page, "Node_Mid_Fail", !hasWon);
    const Node* win = FindPart(page, "Node_Mid_win");
    SetShown(win, "Text_Mail", honour > 0);
    SetPicture(win, "Icon_tittle", FormatText("XK_dthd_answer_title_0%d.png", honour + 1));
}

void ShowName(const Node* parent, std::string_view place, const QuestionActPlayer& winner) {
    PutInto(parent, place, nullptr);
    Node* node = FindPart(parent, place);
    if (node && winner.iUserID > 0)
        AddCutText(node, winner.szNickName.Text(), {20, kQuizNameColor, kSystem, kLeft}, {}, 90);
}

void ShowPrize(const Node* parent, std::string_view amount, std::string_view icon,
               const QuestionActPrize& prize) {
    SetText(parent, amount, ComMethod::GetMonyString(prize.iAmount, kGrouped));
    SetPicture(parent, icon, prize.iKind == 1 ? "VK_icon_jb_s.png" : "VK_icon_jq_s.png");
}

void ShowWinners(const Node* bottom, const QuestionActState& quiz) {
    const auto& winners = quiz.result.winner;
    SetShown(bottom, "Node_1", winners[0].iUserID > 0);
    SetShown(bottom, "Node_2", winners[1].iUserID > 0);

    const Node* first = FindPart(bottom, "Node_1");
    RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
    avatar->initUserIcon(winners[0].iUserID, {}, winners[0].iShowID, {30, 30});
    PutInto(FindPart(first, "Node_Head"), "Node_1", winners[0].iUserID > 0 ? avatar : nullptr);
    ShowName(first, "Node_Nick_1", winners[0]);
    ShowPrize(first, "Text_number1", "Icon_coin", quiz.base.firstPrize);

    const Node* others = FindPart(bottom, "Node_2");
    ShowName(others, "Node_Nick_2", winners[1]);
    ShowName(others, "Node_Nick_3", winners[2]);
    ShowPrize(others, "Text_number2", "Icon_jp", quiz.base.otherPrize);
}

}  // namespace

void ShowQuizResult(const Node* page, QuestionActState& quiz) {
    if (!quiz.result.IsValid()) return;
    ShowAnswers(FindPart(page, "Node_Info"), quiz);
    ShowOwnLuck(page, quiz);
    ShowWinners(FindPart(page, "Image_Bottom"), quiz);
}
