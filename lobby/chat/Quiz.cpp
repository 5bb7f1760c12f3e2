// Keeps up with the quiz that the server runs.
#include "common/PropId.h"
#include "lobby/chat/ChatProtocol.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/Shorthands.h"

namespace {

int32_t ServerTimeIn(int32_t seconds) {
    const int64_t time = int64_t{VK_LogicLayer::GetServerTime()} + seconds;
    return static_cast<int32_t>(std::clamp<int64_t>(time, 0, INT32_MAX));
}

bool HasSoundOptions(const auto& record) {
    if (!record.IsValid()) log("quiz message dropped: its options make no sense");
    return record.IsValid();
}

}  // namespace

void Lobby_ChatManage::TellOfQuiz(Bytes message) {
    m_vcQuestionActCallBack.Tell(&IWorldChatCallBack::CallBackQuestionActInfo, message,
                                 GameMessageType(message));
}

void Lobby_ChatManage::HandleQuestionActStartEndBaseInfoMsg(Bytes message) {
    const auto notice = ReadRecord<QuizBaseInfoMsg>(message);
    if (!notice) return;
    QuestionActState& quiz = m_QuestionActState;
    quiz.base = notice->base;
    quiz.base.iStartTime = ServerTimeIn(notice->base.iStartTime);
    if (notice->cState == QuestionActState::kAnnounced || notice->cState == QuestionActState::kRunning)
        quiz.iActive = 1;
    if (notice->cState == QuestionActState::kOver) quiz = {};
    quiz.iState = notice->cState;
    TellOfQuiz(message);
}

void Lobby_ChatManage::HandleQuestionActQuestionMsg(Bytes message) {
    const auto notice = ReadRecord<QuizQuestionMsg>(message);
    if (!notice || !HasSoundOptions(notice->question)) return;
    m_QuestionActState.iRecordKind = QuestionActState::kQuestion;
    m_QuestionActState.question = notice->question;
    m_QuestionActState.question.iEndTime = ServerTimeIn(notice->question.iEndTime);
    TellOfQuiz(message);
}

void Lobby_ChatManage::HandleQuestionActQuestionResMsg(Bytes message) {
    const auto judged = ReadRecord<QuizJudgedMsg>(message);
    if (!judged || judged->iUserID != User().iUserID) return;
    m_QuestionActState.iAnsweredQuestion = judged->cQuestion;
    m_QuestionActState.iCorrect = judged->cCorrect;
    if (judged->cCorrect == 1) Logic().AddPropNum(kPropLottery, m_QuestionActState.base.iRightAward);
}

void Lobby_ChatManage::HandleQuestionActResultMsg(Bytes message) {
    const auto notice = ReadRecord<QuizResultMsg>(message);
    if (!notice || !HasSoundOptions(notice->result)) return;
    m_QuestionActState.iRecordKind = QuestionActState::kResult;
    m_QuestionActState.result = notice->result;
    m_QuestionActState.result.iEndTime = ServerTimeIn(notice->result.iEndTime);
    TellOfQuiz(message);
}

void Lobby_ChatManage::HandleQuestionActErrorMsg(Bytes message) {
    const auto error = ReadRecord<QuizErrorMsg>(message, offsetof(QuizErrorMsg, szText));
    if (!error || error->iCode < 1) return;
    m_QuestionActState = {};
    TellOfQuiz(RecordBytes(*error));
}

void Lobby_ChatManage::HandleQuestionActAllInfoMsg(Bytes message) {
    // The message has no member for iActive: the end of its head is read in that one's place.
    auto quiz = ReadRecord<QuestionActState>(
        message.subspan(sizeof(GameMsgHead) - sizeof(QuestionActState::iActive)));
    if (!quiz) return;
    if (quiz->iRecordKind == QuestionActState::kQuestion && !HasSoundOptions(quiz->question)) return;
    if (quiz->iRecordKind == QuestionActState::kResult && !HasSoundOptions(quiz->result)) return;
    quiz->iActive = 1;
    quiz->base.iStartTime = ServerTimeIn(quiz->base.iStartTime);
    quiz->question.iEndTime = ServerTimeIn(quiz->question.iEndTime);
    quiz->result.iEndTime = ServerTimeIn(quiz->result.iEndTime);
    m_QuestionActState = *quiz;
    TellOfQuiz(message);
}

void Lobby_ChatManage::handleDisConnectError() {
    HandleQuestionActErrorMsg(RecordBytes(QuizErrorMsg{.iCode = 1, .szText = {LobbyText(kTextChatOffline)}}));
}

int Lobby_ChatManage::QuizStart() const {
    return m_QuestionActState.iActive >= 1 ? int{m_QuestionActState.base.iStartTime} : 0;
}
