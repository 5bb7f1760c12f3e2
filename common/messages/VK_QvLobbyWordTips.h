// The toast, there is only one.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"

// Floats a short text over a screen for some seconds and fades it out. It takes no touches. A new text
// replaces the old one at once.
class VK_QvLobbyWordTips : public PZGameLayer {
public:
    static VK_QvLobbyWordTips* sharedGameWordTips();

    // "!@" breaks the lines; other texts wrap if they're too wide. Parts of a second count as a whole one.
    // Place (0, 0) is the middle of the window. It stands on `parent`, or else on `node`; if that isn't on
    // stage, nothing happens.
    void ShowGameWordTips(const std::string& text, Node* node, float seconds = 2, const Vec2& position = {},
                          int zOrder = 1000, Node* parent = nullptr);
    void CloseGameWordTips(bool fadeOut);

private:
    WeakRef<Node> m_pBackground;
};
