// For tests that look at pixels.
#pragma once

#include <gtest/gtest.h>

#include "framework/framework.h"
#include "tests/kit/GameTest.h"

// Draws, on white.
class PictureTest : public GameTest {
protected:
    void SetUp() override {
        ASSERT_TRUE(Renderer::createOffscreen(1280, 720));
        scene->addChild(LayerColor::create(Color4B::WHITE), -1);
    }
    void TearDown() override { Renderer::destroy(); }

    // What the next frame shows at a point: one hex digit each for red, green and blue, so that rounding
    // doesn't matter.
    std::string ColorAt(const Vec2& point) {
        Step();
        int width = 0, height = 0;
        const std::vector<uint8_t> pixels = Renderer::getInstance()->readPixels(width, height);
        const auto row = static_cast<size_t>(height - 1 - point.y), column = static_cast<size_t>(point.x);
        std::string color;
        for (size_t i = 0; i < 3; ++i) {
            color += "0123456789abcdef"[(pixels[(row * width + column) * 4 + i] + 8) / 17];
        }
        return color;
    }

    // A picture file of one colour that ships with the program; its right half may have another opacity.
    void Ship(const std::string& name, const Color4B& color, int size = 40, int rightAlpha = 255) const {
        Image image = Image::blank(size, size);
        for (int i = 0; i < size * size; ++i) {
            const int alpha = i % size < size / 2 ? color.a : color.a * rightAlpha / 255;
            uint8_t* pixel = &image.pixels[size_t(i) * 4];
            pixel[0] = static_cast<uint8_t>(color.r * alpha / 255);
            pixel[1] = static_cast<uint8_t>(color.g * alpha / 255);
            pixel[2] = static_cast<uint8_t>(color.b * alpha / 255);
            pixel[3] = static_cast<uint8_t>(alpha);
        }
        ASSERT_TRUE(image.save(shipped.Path() + name));
    }
};
