/*
 * Finds a font in the device's font folder that can show a given character. The folder is listed
 * once, and its fonts are opened one by one as searches reach them. The answer for each character
 * is remembered, a failed search included.
 */
#include "engine/text/DeviceFonts.h"

#include <filesystem>
#include <optional>

#include "engine/text/Face.h"

namespace engine {
namespace {

constexpr const char* kFolder = "/system/fonts";

struct DeviceFont {
    std::string path;
    std::optional<RefPtr<Face>> face;  // once it was needed; null if it's of no use
};

// Regular letters before bold and slanted ones, each in the order of their names.
std::vector<DeviceFont> listFonts() {
    std::vector<std::string> regular, others;
    std::error_code error;
    // A folder that can't be opened sets `error` and gives no entries, so the list is empty and
    // searches end with null.
    for (const auto& file : std::filesystem::directory_iterator(kFolder, error)) {
        const std::string name = file.path().filename();
        (name.find("Regular") != name.npos ? regular : others).push_back(file.path());
    }
    std::sort(regular.begin(), regular.end());
    std::sort(others.begin(), others.end());
    regular.insert(regular.end(), others.begin(), others.end());
    std::vector<DeviceFont> fonts;
    for (std::string& path : regular) fonts.push_back({std::move(path), {}});
    return fonts;
}

const Face* findFace(char32_t character) {
    static auto& fonts = *new std::vector<DeviceFont>(listFonts());
    for (DeviceFont& font : fonts) {
        // An optional that holds null marks a refused file, which is not opened again.
        if (!font.face) font.face = Face::open(font.path);
        const Face* face = *font.face;
        if (face && face->getGlyph(character)) return face;
    }
    return nullptr;
}

}  // namespace

const Face* deviceFaceWith(char32_t character) {
    static auto& known = *new std::unordered_map<char32_t, const Face*>;
    const auto [place, isNew] = known.try_emplace(character);
    if (isNew) place->second = findFace(character);
    return place->second;
}

}  // namespace engine
