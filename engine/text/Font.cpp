/*
 * Gives out shared fonts from a cache, and makes them when they aren't there yet. For TrueType a
 * file name becomes a full path, the path a face, and the face with size and window scale a font.
 * BMFont files are cached by path and content scale, while character maps bypass the cache. A file
 * that can't be loaded is logged and replaced by the built-in face.
 */
#include "engine/text/Font.h"

#include "engine/core/Log.h"
#include "engine/files/FileUtils.h"
#include "engine/scene/Director.h"
#include "engine/scene/Window.h"
#include "engine/text/BitmapFont.h"
#include "engine/text/TrueTypeFont.h"

namespace engine {

namespace {

// File, size, and pixels for each point.
using FontKey = std::tuple<std::string, float, float>;

struct FontCache {
    std::map<std::string, RefPtr<Face>> faces;  // by full path; null for damaged files
    std::map<FontKey, RefPtr<Font>> fonts;
};

FontCache& cache() {
    static FontCache instance;
    return instance;
}

template <class Key, class Object>
void dropUnused(std::map<Key, RefPtr<Object>>& objects) {
    // A count of 1 means that only the cache holds the object. Null entries stay, so that a
    // damaged file isn't read again.
    std::erase_if(objects,
                  [](const auto& entry) { return entry.second && entry.second->getReferenceCount() == 1; });
}

// Fonts hold textures, so those that no label uses any more go when there are many.
void keep(const FontKey& key, Font* font) {
    constexpr size_t kMany = 60;
    // Done before the new font goes in. Fonts in use stay, so the cache can grow beyond this
    // number.
    if (cache().fonts.size() >= kMany) Font::removeUnused();
    cache().fonts[key] = font;
}

Face* findFace(const std::string& path) {
    const auto [place, isNew] = cache().faces.try_emplace(path);
    if (isNew) place->second = Face::create(FileUtils::getInstance()->getStringFromFile(path));
    return place->second;
}

// Letters are drawn as fine as the window shows them.
float pixelsPerPoint() {
    const Window* window = Director::getInstance()->getWindow();
    return window ? std::clamp(std::max(window->getScaleX(), window->getScaleY()), 1.0f, 3.0f) : 1;
}

Font* fontOf(Face* face, const std::string& path, float size) {
    // Written so that a size that is not a number also becomes 1. The key takes the limited size,
    // so 500 and 400 share a font.
    size = size >= 1 ? std::min(size, 400.0f) : 1;
    const float scale = pixelsPerPoint();
    const FontKey key{path, size, scale};
    if (const auto known = cache().fonts.find(key); known != cache().fonts.end()) return known->second;
    Font* font = make<TrueTypeFont>(face, size, scale);
    keep(key, font);
    return font;
}

// Empty if the program ships none.
std::string systemFontFile(const std::string& name) {
    std::string file = name + ".ttf";
    std::transform(file.begin(), file.end(), file.begin(),
                   [](char c) { return c >= 'A' && c <= 'Z' ? c + 32 : c; });
    for (const std::string& candidate : {name, file})
        if (!name.empty() && FileUtils::getInstance()->isFileExist(candidate)) return candidate;
    return {};
}

}  // namespace

void Font::removeUnused() {
    // Fonts first: a face that only a dropped font still held can then go in the same call.
    dropUnused(cache().fonts);
    dropUnused(cache().faces);
}

Font* Font::trueType(const std::string& file, float size, bool* found) {
    const std::string path = FileUtils::getInstance()->fullPathForFilename(file);
    Face* face = path.empty() ? nullptr : findFace(path);
    if (found) *found = face;
    if (face) return fontOf(face, path, size);
    if (!file.empty()) logMissing("font", file);
    // The key's path is empty here, so all missing fonts of one size and scale share one.
    return fontOf(Face::builtIn(), {}, size);
}

Font* Font::system(const std::string& name, float size) { return trueType(systemFontFile(name), size); }

Font* Font::bitmap(const std::string& file, bool* found) {
    constexpr float kStandInSize = 30;
    const std::string path = FileUtils::getInstance()->fullPathForFilename(file);
    // Size 0 can't clash with a TrueType key, whose size is at least 1.
    const FontKey key{path, 0, Director::getInstance()->getContentScaleFactor()};
    if (found) *found = true;
    if (const auto known = cache().fonts.find(key); known != cache().fonts.end()) return known->second;

    // Without a slash `rfind` gives `npos`, and adding 1 wraps to 0: the folder is empty.
    const std::string folder = path.substr(0, path.rfind('/') + 1);
    if (Font* font = BitmapFont::parse(FileUtils::getInstance()->getStringFromFile(path), folder)) {
        keep(key, font);
        return font;
    }
    if (found) *found = false;
    if (!file.empty()) logMissing("font", file);
    return trueType({}, kStandInSize);
}

Font* Font::charMap(const std::string& picture, int cellWidth, int cellHeight, char32_t first) {
    return BitmapFont::fromCells(picture, cellWidth, cellHeight, first);
}

}  // namespace engine
