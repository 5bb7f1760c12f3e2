// What the windows of friends, mail and coin gifts have in common.
#pragma once

#include <string>

#include "app/Dialogs.h"
#include "common/IGameBaseCallBack.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"

namespace social {

// Texts of the lobby that several windows show.
enum SocialText { kNothingSentText = 157, kIsOnItsWayText = 165 };

inline constexpr int kWindowOrder = 100;
inline constexpr int kCellTag = 100;
inline constexpr Color3B kRose = {236, 122, 120};

// False without a network, which the player is told then.
bool NeedNetwork(PZGameLayer* layer);
// The host hears that a window over the whole lobby has gone.
void TellClosed(IGameBaseCallBack* host);

// A copy of what `create` makes, under that name, on each look of the button.
void PutOnLooks(ui::Button* button, const std::string& name,
                const std::function<Node*(Sprite* look)>& create);
// An empty row at the list's end.
ui::Layout* AddSlot(ui::ListView* list, const Size& size);
// Seconds after which the row of that index is built.
float RowDelay(size_t index, int atOnce);

}  // namespace social
