// A short text that floats over a screen for some seconds.
#pragma once

#include <array>
#include <string>

#include "framework/PZGameLayer.h"

// The table games' look, unless something else is said.
struct WordTipLook {
    std::array<std::string, 2> backgrounds = {"VZ_game_tips_bg.png", "VZ_game_tg_bg.png"};  // by kind
    float fontSize = 26;
    Color3B color = {195, 255, 203};
    uint8_t opacity = 200;
    float width = 0;   // of the panel; 0 is that of its picture
    float margin = 0;  // above 0, the panel is so much wider than its text instead
    float fadeInSeconds = 0.1f;
    float rise = 0;  // points that it floats up
};

enum GameWordTipsType { kWordTipPlain, kWordTipWaiting };

// It takes no touches. A new text replaces the old one at once.
class WordTip : public PZGameLayer {
public:
    explicit WordTip(const WordTipLook& look = {}) : m_look(look) {}

    // "!@" breaks the lines; other texts wrap if they're too wide. Parts of a second count as a whole one,
    // and without seconds it stays until it's closed. Place (0, 0) is the middle of the window. It stands on
    // `host`, or else on `parent`; if that isn't on stage, nothing happens.
    void ShowGameWordTips(const std::string& text, GameWordTipsType kind, Node* parent, float seconds = 2,
                          const Vec2& position = {}, int zOrder = 1000, Node* host = nullptr);
    void CloseGameWordTips(bool fadeOut);

protected:
    // The text on its background, which will fade as a whole.
    virtual Node* CreatePanel(const std::string& text, GameWordTipsType kind) const;

private:
    Label* CreateLine(const std::string& text) const;
    std::vector<std::string> LinesOf(const std::string& text) const;

    const WordTipLook m_look;
    WeakRef<Node> m_pTipsBg;
};
