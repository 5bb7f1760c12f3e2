// What cards and buttons show of a room.
#pragma once

#include <string>

#include "app/net/GameProtocol.h"
#include "framework/framework.h"

// "1K-20K", or "1M+" for a room without an upper limit.
std::string CoinRangeText(const HttpRoomTypeInfo& room);

// The number of players with its icon before it, around the origin's vertical at that height.
void CentreOnlineRow(Node* icon, Node* number, float y, float gap);
