// Pictures in memory and in the graphics context.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Ref.h"
#include "engine/core/Types.h"

namespace engine {

// Pixels, upper row first, four bytes each (red, green, blue, alpha), colours multiplied by alpha.
class Image {
public:
    int                  width = 0, height = 0;
    std::vector<uint8_t> pixels;

    // From the bytes of a PNG or JPEG file; nothing for anything else, and for damaged or absurdly large ones.
    static std::optional<Image> decode(std::string_view file);
    // Through the application's image hook where there is one. Any thread.
    static std::optional<Image> load(const std::string& fullPath);
    // Written beside the file and renamed. PNG, or JPEG where the path ends in ".jpg".
    bool save(const std::string& path) const;
};

// Has its size without a graphics context too.
class Texture2D : public Ref {
public:
    explicit Texture2D(Image image);
    ~Texture2D() override;
    static Texture2D* create(Image image) { return make<Texture2D>(std::move(image)); }

    // In points (pixels by the content scale) and in pixels.
    Size getContentSize() const;
    int getPixelsWide() const { return m_width; }
    int getPixelsHigh() const { return m_height; }
    void setAliasTexParameters();
    void setAntiAliasTexParameters();
    void setRepeat(bool repeat);
    // Binds it for drawing; uploads it first if need be.
    void bind();
    unsigned getHandle() const { return m_handle; }
    void updateWith(Image image);
    const std::string& getPath() const { return m_path; }
    // The context is gone: the picture must be uploaded again.
    void forgetHandle() { m_handle = 0; }

private:
    friend class TextureCache;
    friend class RenderTexture;
    int         m_width = 0, m_height = 0;
    unsigned    m_handle = 0;
    bool        m_smooth = true, m_repeats = false;
    Image       m_image;  // until it's uploaded, or for good if it has no file
    std::string m_path;
};

}  // namespace engine
