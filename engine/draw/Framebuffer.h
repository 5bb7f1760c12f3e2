// Lets the renderer draw into a texture.
#pragma once

#include "engine/core/Ref.h"
#include "engine/draw/Image.h"

namespace engine {

class Texture2D;

// With depth and stencil of its own. Binds itself; who makes one binds another when it's done.
class Framebuffer {
public:
    explicit Framebuffer(Texture2D* texture);
    ~Framebuffer();
    Framebuffer(const Framebuffer&) = delete;
    Framebuffer& operator=(const Framebuffer&) = delete;

    unsigned getHandle() const { return m_handle; }
    bool isComplete() const;
    // What is in the bound framebuffer: upper row first, or lowest first, as textures have it that are drawn
    // into.
    static Image read(int width, int height);
    static Image readLowestFirst(int width, int height);

private:
    unsigned m_handle = 0, m_depthAndStencil = 0;
};

}  // namespace engine
