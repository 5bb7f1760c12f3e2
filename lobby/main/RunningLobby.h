// For windows that ask something of the lobby, and may be open without it.
#pragma once

#include "lobby/main/VK_QvLobbyLayer.h"

// Null unless the lobby is on stage.
inline VK_QvLobbyLayer* RunningLobby() {
    VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer();
    return lobby && lobby->isRunning() ? lobby : nullptr;
}
// Does nothing unless the lobby is on stage.
inline void RunLobbyAction(int action) {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackLobbyEvent(action);
}
