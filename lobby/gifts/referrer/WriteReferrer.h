// The player names who has invited him, and gets coins for it.
#pragma once

#include <functional>
#include <optional>
#include <string_view>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"

// The id in what he has typed. Nothing for a blank text; nothing, and a message on the layer, for one that is
// no id.
std::optional<int> ReadReferrerId(PZGameLayer* layer, std::string_view typed);

// Tells the server behind the waiting box; a refusal shows its text. The coins aren't in the player's record
// until the host of their award adds them.
void WriteReferrer(PZGameLayer* layer, int referrer, std::function<void(int coins)> written);

// Over the window; the listener hears CallBackGetAward.
void ShowReferrerAward(Node* window, int coins, IGameBaseCallBack* listener);
