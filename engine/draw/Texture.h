// Pictures in the graphics context.
#pragma once

#include "engine/core/Ref.h"
#include "engine/core/Types.h"
#include "engine/draw/Image.h"

namespace engine {

// Has its size without a graphics context too. It's uploaded when it is first drawn, and again after the
// context was lost: from its file if it has one, otherwise from the pixels that it then keeps. What was drawn
// into it is read back whenever the application goes into the background.
class Texture2D : public Ref {
public:
    explicit Texture2D(Image image, std::string path = {});
    ~Texture2D() override;
    static Texture2D* create(Image image) { return make<Texture2D>(std::move(image)); }

    // In points (pixels by the content scale) and in pixels.
    Size getContentSize() const;
    int getPixelsWide() const { return m_width; }
    int getPixelsHigh() const { return m_height; }
    // Whether the file had an alpha channel. Pictures with one have their colours multiplied by it.
    bool hasAlpha() const { return m_hasAlpha; }
    // Nearest pixel instead of a mix of neighbours.
    void setAliasTexParameters() { setSmooth(false); }
    void setAntiAliasTexParameters() { setSmooth(true); }
    void setRepeat(bool repeat);
    // Binds it for drawing. Only with a graphics context.
    void bind();
    unsigned getHandle() const { return m_handle; }
    // Other pixels, also of another size; it no longer belongs to its file.
    void updateWith(Image image);
    // Replaces the pixels from this upper left corner on. Only for pictures without a file, which keep their
    // own.
    void updatePart(const Image& part, int x, int y);
    const std::string& getPath() const { return m_path; }

    // The context is gone, and all handles with it.
    static void forgetAllHandles();
    // It may go: all textures that were drawn into keep what they show. Binds other framebuffers.
    static void keepDrawnPictures();

private:
    friend class TextureCache;
    friend class RenderTexture;
    void setSmooth(bool smooth);
    void setPixels(Image image);
    void upload();
    void uploadChangedRows();
    void applyParameters();

    int m_width = 0, m_height = 0;
    unsigned m_handle = 0;
    bool m_hasAlpha = true, m_smooth = true, m_repeats = false;
    bool m_uploaded = false, m_parametersChanged = true, m_drawnInto = false;
    int m_changedFrom = 0, m_changedTo = 0;  // rows that were replaced since the last upload
    Image m_image;
    std::string m_path;
};

}  // namespace engine
