// The way to a table, for whoever plays a table game in the whole application.
#pragma once

#include <vector>

#include "tests/app/net/GameRooms.h"
#include "tests/visit/Visit.h"

// Before the visit starts: ships the list of rooms, and has the web server tell these rooms.
void OfferRooms(Stage& player, Visit& visit, const std::vector<HttpRoomTypeRecord>& types,
                const std::vector<HttpServerInfo>& servers);

// From the lobby: taps the game's tile and waits until the cards stand. False if they don't come.
bool OpenRoomList(Stage& player, int game);
// Taps one of the four cards, from 0.
void TapRoomCard(Stage& player, int card);
