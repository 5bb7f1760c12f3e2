// What the chat's strip, its window and the quiz are drawn with.
#pragma once

#include "tests/kit/TempFolder.h"

// To be written after the art of the lobby and of dialogs, whose sheets it adds to.
void WriteChatArt(const TempFolder& shipped);
void WriteQuizArt(const TempFolder& shipped);
