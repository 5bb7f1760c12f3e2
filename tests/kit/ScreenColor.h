// What a player sees at a point.
#pragma once

#include <string>

#include "framework/framework.h"

// Of the last frame: one hex digit each for red, green and blue, so that rounding doesn't matter.
inline std::string ScreenColor(const Vec2& point) {
    int width = 0, height = 0;
    const std::vector<uint8_t> pixels = Renderer::getInstance()->readPixels(width, height);
    const auto row = static_cast<size_t>(height - 1 - point.y), column = static_cast<size_t>(point.x);
    std::string color;
    for (size_t i = 0; i < 3; ++i)
        color += "0123456789abcdef"[(pixels[(row * width + column) * 4 + i] + 8) / 17];
    return color;
}
