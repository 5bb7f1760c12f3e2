// Texts in the shipped fonts and in bitmap fonts.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "common/pieces/Placing.h"

// Those of ComMethod::CreateLocalDefaultTTFLabel.
enum TextFont { kSystem, kRegular, kBold, kDemi, kMedium };

struct TextLook {
    float size = 24;
    Color3B color = {255, 255, 255};
    TextFont font = kRegular;
    Vec2 anchor = kMiddle;
    std::optional<Color3B> outline = {};
    int outlineWidth = 2;
};
Label* CreateText(const std::string& text, const TextLook& look);
Label* AddText(Node* parent, const std::string& text, const TextLook& look, const Vec2& place, int z = 0);
// Shortened to that width.
Label* AddCutText(Node* parent, std::string_view text, const TextLook& look, const Vec2& place, float width);

// In a bitmap font.
struct DigitsLook {
    float scale = 1;
    float kerning = 0;  // so many points further apart
    Vec2 anchor = kMiddle;
    int z = 0;
};
Label* CreateDigits(const std::string& font, const std::string& text, const DigitsLook& look = {});
Label* AddDigits(Node* parent, const std::string& font, const std::string& text, const Vec2& place,
                 const DigitsLook& look = {});
