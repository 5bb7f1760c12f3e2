// Pictures for tests: which side is where can be read from the colours.
#pragma once

#include "engine/draw/Image.h"

// Red upper left, green upper right, blue lower left, white lower right.
inline engine::Image FourColors(int width, int height) {
    constexpr uint8_t kColors[2][2][4] = {{{255, 0, 0, 255}, {0, 255, 0, 255}},
                                          {{0, 0, 255, 255}, {255, 255, 255, 255}}};
    engine::Image image = engine::Image::blank(width, height);
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            std::copy_n(kColors[2 * y / height][2 * x / width], 4,
                        &image.pixels[(size_t(y) * width + x) * 4]);
        }
    }
    return image;
}
