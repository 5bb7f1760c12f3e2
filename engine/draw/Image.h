// Decoded pictures, before they become textures.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Pixels, upper row first, four bytes each (red, green, blue, alpha), colours multiplied by alpha.
class Image {
public:
    int width = 0, height = 0;
    std::vector<uint8_t> pixels;
    bool hasAlpha = true;  // false where the file has no such channel

    static Image blank(int width, int height);
    // From the bytes of a PNG or JPEG file; nothing for anything else, and for damaged or absurdly large
    // ones.
    static std::optional<Image> decode(std::string_view file);
    // Through the application's image hook where there is one. Any thread.
    static std::optional<Image> load(const std::string& fullPath);
    // Written beside the file and renamed. PNG, or JPEG where the path ends in ".jpg".
    bool save(const std::string& path) const;

    bool isValid() const { return width > 0 && height > 0 && pixels.size() == size_t(width) * height * 4; }
};

}  // namespace engine
