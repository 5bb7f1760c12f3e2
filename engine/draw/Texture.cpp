/*
 * Keeps the state of pictures in main memory and passes it to the graphics context only in bind().
 * Setters and updates just change fields and mark what is out of date; bind() then makes the
 * handle, sends the whole picture or the changed rows, and sets the parameters. The set of all
 * textures serves a lost context: keepDrawnPictures() has to run while the context still exists,
 * forgetAllHandles() once it is gone.
 */
#include "engine/draw/Texture.h"

#include <GLES2/gl2.h>

#include "engine/core/Census.h"
#include "engine/core/Log.h"
#include "engine/draw/Framebuffer.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Director.h"

namespace engine {
namespace {

// All that exist. Main thread only, as the textures are.
std::set<Texture2D*>& textures() {
    // Never deleted, so textures destroyed while the program ends can still take themselves out.
    static auto* instance = new std::set<Texture2D*>;
    return *instance;
}

}  // namespace

Texture2D::Texture2D(Image image, std::string path) : m_path(std::move(path)) {
    setPixels(std::move(image));
    textures().insert(this);
    ++census.textures;
}

Texture2D::~Texture2D() {
    textures().erase(this);
    --census.textures;
    if (m_handle) glDeleteTextures(1, &m_handle);
}

Size Texture2D::getContentSize() const {
    const float scale = Director::getInstance()->getContentScaleFactor();
    return {static_cast<float>(m_width) / scale, static_cast<float>(m_height) / scale};
}

void Texture2D::setSmooth(bool smooth) {
    m_smooth = smooth;
    m_parametersChanged = true;
}

void Texture2D::setRepeat(bool repeat) {
    m_repeats = repeat;
    m_parametersChanged = true;
}

void Texture2D::setPixels(Image image) {
    m_width = image.width;
    m_height = image.height;
    m_hasAlpha = image.hasAlpha;
    m_image = std::move(image);
    m_uploaded = false;
}

void Texture2D::updateWith(Image image) {
    // With a path, upload() would drop the new pixels and fetch the old file after a lost context.
    m_path.clear();
    setPixels(std::move(image));
}

void Texture2D::updatePart(const Image& part, int x, int y) {
    if (!m_image.isValid() || x < 0 || y < 0 || x + part.width > m_width || y + part.height > m_height)
        return;
    const size_t bytes = size_t(part.width) * 4;
    for (int row = 0; row < part.height; ++row) {
        std::memcpy(&m_image.pixels[(size_t(y + row) * m_width + x) * 4], &part.pixels[row * bytes], bytes);
    }
    // The span ends before m_changedTo, and 0 there means that nothing changed. Updates merge into
    // one span: 2 to 5 and 10 to 12 become 2 to 12.
    m_changedFrom = m_changedTo > 0 ? std::min(m_changedFrom, y) : y;
    m_changedTo = std::max(m_changedTo, y + part.height);
}

// Sends rows in their full width, as OpenGL ES 2.0 by itself can't skip the rest of a row in the
// source.
void Texture2D::uploadChangedRows() {
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, m_changedFrom, m_width, m_changedTo - m_changedFrom, GL_RGBA,
                    GL_UNSIGNED_BYTE, &m_image.pixels[size_t(m_changedFrom) * m_width * 4]);
    m_changedTo = 0;
}

void Texture2D::applyParameters() {
    const GLint filter = m_smooth ? GL_LINEAR : GL_NEAREST;
    const GLint wrap = m_repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE;
    // Has to be set even for plain drawing: the default filter for shrinking needs mipmaps, and
    // none are made here.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
    m_parametersChanged = false;
}

void Texture2D::upload() {
    m_uploaded = true;
    m_changedTo = 0;
    if (!m_image.isValid() && !m_path.empty()) m_image = Image::load(m_path).value_or(Image());
    // Nothing was drawn into it yet, or its file has gone.
    const Image blank = m_image.isValid() ? Image() : Image::blank(m_width, m_height);
    const Image& image = m_image.isValid() ? m_image : blank;
    glPixelStorei(GL_UNPACK_ALIGNMENT, 4);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, image.width, image.height, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                 image.pixels.data());
    if (glGetError() != GL_NO_ERROR) {
        log("texture %s: %d x %d pixels are more than the device takes", m_path.c_str(), m_width, m_height);
    }
    // Pixels that can be read from a file again needn't stay in memory.
    if (!m_path.empty()) m_image = Image();
}

void Texture2D::bind() {
    if (!m_handle) glGenTextures(1, &m_handle);
    // Comes before the steps below, which all act on the texture that is bound.
    glBindTexture(GL_TEXTURE_2D, m_handle);
    if (!m_uploaded) upload();
    if (m_changedTo > 0) uploadChangedRows();
    if (m_parametersChanged) applyParameters();
}

void Texture2D::keepDrawnPictures() {
    for (Texture2D* texture : textures()) {
        if (!texture->m_drawnInto) continue;
        const Framebuffer buffer(texture);
        if (buffer.isComplete())
            texture->m_image = Framebuffer::readLowestFirst(texture->m_width, texture->m_height);
    }
}

void Texture2D::forgetAllHandles() {
    for (Texture2D* texture : textures()) {
        // Not deleted, because the number belonged to the old context; in a new one it could be
        // that of another texture.
        texture->m_handle = 0;
        texture->m_uploaded = false;
        texture->m_parametersChanged = true;
    }
}

}  // namespace engine
