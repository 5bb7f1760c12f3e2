// What the windows of friends, mail and coin gifts have in common.
#pragma once

#include <optional>
#include <string>

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/IGameBaseCallBack.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"

namespace social {

inline constexpr int kWindowOrder = 100;
inline constexpr int kCellTag = 100;
inline constexpr Color3B kRose = {236, 122, 120};

// The result of a request without a network, or whose reply makes no sense.
inline constexpr int kNoUsableReply = -999;
// The style of ComMethod::TimeToString in all lists.
inline constexpr int kDayAndMinute = 7;

// --- talking to the player and the server

// False without a network, which the player is told then.
bool NeedNetwork(PZGameLayer* layer);
// The host hears that a window over the whole lobby has gone.
void TellClosed(IGameBaseCallBack* host);

// The id that a player has typed; nothing unless it's all digits and can be an id.
std::optional<int> ParseUserId(std::string_view text);

// --- pieces

// A copy of what `create` makes, under that name, on each look of the button.
void PutOnLooks(ui::Button* button, const std::string& name,
                const std::function<Node*(Sprite* look)>& create);
// `shift` moves the number out of the badge's middle.
void AddLevelBadge(Node* parent, int level, const Vec2& place, float scale, const Vec2& shift);
// --- lists

// An empty row at the list's end.
ui::Layout* AddSlot(ui::ListView* list, const Size& size);
// Seconds after which the row of that index is built.
float RowDelay(size_t index, int atOnce);

}  // namespace social
