// From a player's id to his card.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"

// Searches for him behind the waiting box, and opens the card on that screen, under that name. A failure
// shows the server's text.
void ShowPlayerCard(PZGameLayer* screen, int userId, const std::string& name = {});
