// What becomes of "please wait" when the reply comes.
#pragma once

#include "common/messages/RunBlocking.h"

// A success closes it, a refusal's text takes its place. If the reply is so late that the player reads
// another message, that one stays, unless his login has expired. True for a success.
bool EndWaiting(PZGameLayer* screen, const RequestResult& result);
