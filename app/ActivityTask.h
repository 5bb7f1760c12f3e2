// The task of an activity, which all games show beside the board.
#pragma once

#include "app/net/GameProtocol.h"

// Whether there is one for this player whose picture has been downloaded.
bool CanShowTask(const ActGameBaseTaskInfoMsg& task);
