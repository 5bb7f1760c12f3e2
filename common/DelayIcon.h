// How fast a game's server answers, and the time of day beside it.
#pragma once

#include <array>
#include <functional>
#include <optional>
#include <string>

#include "framework/framework.h"

// That of the games of tiles, unless something else is said. Arrays are for a good, a fair and a poor delay.
struct DelayIconLook {
    std::array<std::string, 3> icons = {"VZ_game_icon_wifi.png", "VZ_game_icon_wifi2.png",
                                        "VZ_game_icon_wifi3.png"};
    std::array<Color3B, 3> colors = {{{190, 168, 189}, {190, 168, 189}, {255, 38, 94}}};
    std::string bubble = "VZ_game_xhbg.png";  // without one the text stands alone
    float textY = 16;                         // in the bubble
    std::optional<Vec2> clock = Vec2{50, 0};
    Vec2 clockAnchor = {0.5f, 0.5f};
    Color3B clockColor = {190, 168, 189};
    std::function<Label*(const std::string& text, float fontSize)> createLabel =
        {};  // else the system's font
};

// The icon stands at its position. Below it a bubble tells the milliseconds, after a tap or when they're
// many.
class DelayIcon : public Node {
public:
    explicit DelayIcon(const DelayIconLook& look = {});

    // Only while it's on stage.
    void SetNetTime(int milliseconds);
    void SetNowTime();
    // Its owner tells it of every touch: one on the icon toggles the bubble, any other hides it.
    void OnTouch(const Vec2& world);

private:
    const std::array<Color3B, 3> m_colors;
    std::array<RefPtr<Sprite>, 3> m_pWifiIcon;
    RefPtr<Node> m_pDelayBg;
    RefPtr<Label> m_pDelayLabel, m_pTimeLabel;
};
