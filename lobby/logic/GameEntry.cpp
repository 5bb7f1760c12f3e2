#include "lobby/logic/VK_LogicLayer.h"

bool VK_LogicLayer::GetClipBoardText(bool saveDomain) { return false; }

VK_LogicLayer::AutoEntry VK_LogicLayer::SetAutoGameUserInfo(int kind, int& roomCode,
                                                            std::string& replayCode) {
    return {};
}
