// Pictures without files, and a finger that is led by hand.
#pragma once

#include "engine/draw/SpriteFrame.h"
#include "engine/scene/Director.h"

// A frame of one colour in the cache.
inline void AddPicture(const std::string& name, int width, int height,
                       const engine::Color4B& color = engine::Color4B::WHITE) {
    engine::Image image = engine::Image::blank(width, height);
    // A pixel is four bytes in the order red, green, blue, alpha, so each round sets one.
    for (size_t i = 0; i < image.pixels.size(); i += 4) {
        const uint8_t pixel[] = {color.r, color.g, color.b, color.a};
        std::copy_n(pixel, 4, image.pixels.begin() + static_cast<ptrdiff_t>(i));
    }
    auto* texture = engine::Texture2D::create(std::move(image));
    // Taken from the arguments, as the image has been moved into the texture by now. The frame
    // covers the whole texture.
    const engine::Size size{static_cast<float>(width), static_cast<float>(height)};
    engine::SpriteFrameCache::getInstance()->addSpriteFrame(
        engine::SpriteFrame::createWithTexture(texture, {{}, size}), name);
}

// Takes points and turns them into the pixels that the window expects. Down, Move and Up share the
// object's id, so two fingers at the same time need different ids.
class Finger {
public:
    explicit Finger(int id = 0) : m_id(id) {}
    void Down(const engine::Vec2& point) { Window().touchesBegin({m_id}, {Pixel(point)}); }
    void Move(const engine::Vec2& point) { Window().touchesMove({m_id}, {Pixel(point)}); }
    void Up(const engine::Vec2& point) { Window().touchesEnd({m_id}, {Pixel(point)}); }

private:
    static engine::Window& Window() { return *engine::Director::getInstance()->getWindow(); }
    static engine::Vec2 Pixel(const engine::Vec2& point) { return Window().pointToPixel(point); }
    int m_id;
};
