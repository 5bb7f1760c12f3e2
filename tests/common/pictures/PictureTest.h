// For tests that look at pixels.
#pragma once

#include <gtest/gtest.h>

#include "framework/framework.h"
#include "tests/kit/GameTest.h"
#include "tests/kit/ScreenColor.h"

// Draws, on white.
class PictureTest : public GameTest {
protected:
    void SetUp() override {
        ASSERT_TRUE(Renderer::createOffscreen(1280, 720));
        scene->addChild(LayerColor::create(Color4B::WHITE), -1);
    }
    void TearDown() override { Renderer::destroy(); }

    // In the next frame.
    std::string ColorAt(const Vec2& point) {
        Step();
        return ScreenColor(point);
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
