// The base of tests that look at the screen.
#pragma once

#include "engine/engine.h"
#include "tests/engine/Patterns.h"
#include "tests/kit/GameTest.h"

// What a player sees, pixel by pixel.
class DrawnTest : public GameTest {
protected:
    void SetUp() override { ASSERT_TRUE(engine::Renderer::createOffscreen(1280, 720)); }
    void TearDown() override { engine::Renderer::destroy(); }

    // The colour at a point of the next frame, by its letter; "." for black, "?" for a mixture.
    char At(float x, float y) {
        Step();
        int width = 0, height = 0;
        const auto pixels = engine::Renderer::getInstance()->readPixels(width, height);
        return Letter(&pixels[(size_t(height - 1 - static_cast<int>(y)) * width + static_cast<int>(x)) * 4]);
    }
    // The colours around a point: upper left, upper right, lower left, lower right.
    std::string Around(const engine::Vec2& point, float reach = 5) {
        return {At(point.x - reach, point.y + reach), At(point.x + reach, point.y + reach),
                At(point.x - reach, point.y - reach), At(point.x + reach, point.y - reach)};
    }
    static char Letter(const uint8_t* pixel) {
        const auto is = [&](int r, int g, int b) {
            return std::abs(pixel[0] - r) < 3 && std::abs(pixel[1] - g) < 3 && std::abs(pixel[2] - b) < 3;
        };
        return is(0, 0, 0)         ? '.'
               : is(255, 0, 0)     ? 'R'
               : is(0, 255, 0)     ? 'G'
               : is(0, 0, 255)     ? 'B'
               : is(255, 255, 255) ? 'W'
                                   : '?';
    }
    template <class T>
    T* Show(T* node, const engine::Vec2& position, engine::Node* parent = nullptr) {
        node->setPosition(position);
        (parent ? parent : scene.get())->addChild(node);
        return node;
    }
    engine::Node* Area(const engine::Color4B& color, float size, const engine::Vec2& middle,
                       engine::Node* parent = nullptr) {
        return Show(engine::LayerColor::create(color, size, size), middle - engine::Vec2{size / 2, size / 2},
                    parent);
    }
    const engine::RefPtr<engine::Texture2D> colors = engine::Texture2D::create(FourColors(40, 40));
};
