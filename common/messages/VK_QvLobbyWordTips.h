// The lobby's toast, there is only one.
#pragma once

#include <string>

#include "common/messages/WordTip.h"

class VK_QvLobbyWordTips : public WordTip {
public:
    static VK_QvLobbyWordTips* sharedGameWordTips();

    // It stays for at least a second.
    void ShowGameWordTips(const std::string& text, Node* node, float seconds = 2, const Vec2& position = {},
                          int zOrder = 1000, Node* parent = nullptr);

private:
    using WordTip::WordTip;
};
