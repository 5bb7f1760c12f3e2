/*
 * Attaches a texture to a framebuffer, together with a depth and stencil buffer of the same size,
 * and reads pixels back. Everything here works on the framebuffer that is bound at the moment, not
 * on one that is passed in.
 */
#include "engine/draw/Framebuffer.h"

#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>

#include "engine/draw/Texture.h"

namespace engine {

// Leaves the new framebuffer bound. The texture isn't kept alive here.
Framebuffer::Framebuffer(Texture2D* texture) {
    texture->bind();
    glGenFramebuffers(1, &m_handle);
    glBindFramebuffer(GL_FRAMEBUFFER, m_handle);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture->getHandle(), 0);
    glGenRenderbuffers(1, &m_depthAndStencil);
    glBindRenderbuffer(GL_RENDERBUFFER, m_depthAndStencil);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8_OES, texture->getPixelsWide(),
                          texture->getPixelsHigh());
    // One buffer holds depth and stencil together, so it is attached at both points.
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, m_depthAndStencil);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, m_depthAndStencil);
}

Framebuffer::~Framebuffer() {
    glDeleteRenderbuffers(1, &m_depthAndStencil);
    glDeleteFramebuffers(1, &m_handle);
}

bool Framebuffer::isComplete() const {
    // Asks about the bound framebuffer, so this one must still be bound, as it is after the
    // constructor.
    return glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE;
}

Image Framebuffer::readLowestFirst(int width, int height) {
    Image image = Image::blank(width, height);
    glPixelStorei(GL_PACK_ALIGNMENT, 4);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, image.pixels.data());
    return image;
}

Image Framebuffer::read(int width, int height) {
    Image image = readLowestFirst(width, height);
    const auto row = [&](int y) { return image.pixels.begin() + static_cast<ptrdiff_t>(y) * width * 4; };
    // Swaps rows from the outside in, as OpenGL delivers the lowest first. Of 5 rows, 0 and 4 then
    // 1 and 3 change places, and the middle one stays.
    for (int low = 0, high = height - 1; low < high; ++low, --high)
        std::swap_ranges(row(low), row(low + 1), row(high));
    return image;
}

}  // namespace engine
