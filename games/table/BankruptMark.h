// The stamp on a player who has lost all his coins.
#pragma once

#include "framework/framework.h"

namespace ns_agame_qv_game {

// It drops onto the middle of his seat, unless it's there already.
void ShowBankruptMark(Node* seat, bool show);

}  // namespace ns_agame_qv_game
