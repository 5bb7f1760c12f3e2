#include "framework/Windows.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"

void RegisterLobbyRooms() {
    Windows::Add("room_list", [](const WindowRequest&) { return VK_QvGameRoomLayer::create(); });
}
