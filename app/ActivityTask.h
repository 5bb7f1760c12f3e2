// The task of an activity, which all games show beside the board.
#pragma once

#include <optional>

#include "app/net/GameProtocol.h"

// Whether there is one for this player whose picture has been downloaded.
bool CanShowTask(const ActGameBaseTaskInfoMsg& task);
// Such a task, with the configured link if it has none of its own; nothing otherwise.
std::optional<ActGameBaseTaskInfoMsg> ReadTask(Bytes message);
