// The page of the quiz that tells how a question went.
#pragma once

#include "framework/framework.h"
#include "lobby/chat/QuizRecords.h"

inline constexpr Color3B kQuizNameColor{95, 185, 60};

// The right answer, how all have answered, what the player has won, and the three winners. A right answer of
// his is told once.
void ShowQuizResult(const Node* page, QuestionActState& quiz);
