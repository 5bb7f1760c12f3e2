// The quiz that the chat's server runs. Its times arrive as seconds from now, and are kept as server seconds.
#pragma once

#include <cstdint>

#include "framework/Bytes.h"

inline constexpr int kFewestQuizOptions = 2, kMostQuizOptions = 4;

#pragma pack(push, 1)

struct QuestionActPrize {
    int32_t iKind;  // 1 coins, else tickets
    int32_t iAmount;
};

struct QuestionActBaseInfo {
    uint8_t szUnused[8];
    int32_t iShownStartTime;  // Unix seconds
    int32_t iAnnounceSeconds;
    int32_t iShownNumber;  // stands beside the number of questions
    uint8_t szUnused2[4];
    int32_t iQuestionNum;
    uint8_t szUnused3[4];
    int32_t iRightAward;  // tickets for each right answer
    QuestionActPrize otherPrize, firstPrize;
    int32_t iStartTime;
};
static_assert(sizeof(QuestionActBaseInfo) == 56);

struct QuestionActQuestionInfo {
    bool IsValid() const { return cOptionNum >= kFewestQuizOptions && cOptionNum <= kMostQuizOptions; }

    int32_t iEndTime;
    int8_t cNumber;         // from 1
    FixedText<512> szText;  // "!@" breaks its lines
    int8_t cOptionNum;
    FixedText<128> szOption[kMostQuizOptions];
    uint8_t szUnused[2];
};
static_assert(sizeof(QuestionActQuestionInfo) == 1032);

struct QuestionActPlayer {
    int32_t iUserID;  // below 1: nobody
    FixedText<64> szNickName;
    int32_t iShowID;
    FixedText<200> szHeadUrl;
};
static_assert(sizeof(QuestionActPlayer) == 272);

struct QuestionActResultInfo {
    bool IsValid() const {
        return cOptionNum >= kFewestQuizOptions && cOptionNum <= kMostQuizOptions && cRightOption >= 1 &&
               cRightOption <= cOptionNum;
    }

    int32_t iEndTime;
    int8_t cNumber;
    int8_t cRightOption;  // from 1
    int8_t cOptionNum;
    uint8_t cUnused;
    int32_t iAnswerNum;
    int32_t iOptionAnswerNum[kMostQuizOptions];
    QuestionActPlayer winner[3];
};
static_assert(sizeof(QuestionActResultInfo) == 844);

// All that is known of the quiz. The server sends it whole, but for its first member, to who comes late.
struct QuestionActState {
    enum State { kAnnounced, kRunning, kOver };
    enum Current { kQuestion = 1, kResult };

    int32_t iActive;
    int32_t iAnsweredQuestion;  // the last one that the server has judged
    int32_t iChosenAnswer;      // from 1, or 0
    int32_t iCorrect;           // 1: that answer was right
    QuestionActBaseInfo base;
    int32_t iState;
    int32_t iRecordKind;  // which of the two is current
    QuestionActQuestionInfo question;
    QuestionActResultInfo result;
};
static_assert(sizeof(QuestionActState) == 16 + 1940);

#pragma pack(pop)
