#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {}
