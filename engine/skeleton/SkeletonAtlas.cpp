/*
 * Reads a text list of pictures and named rectangles into sprite frames. `readPages` splits the
 * text and hands each line to one of two callbacks: `create` loads the picture as the current page
 * and lets `addRegion` cut the following lines from it, while `picturesOf` only collects file
 * names. A bad region line throws `DamagedFile`, which `create` turns into null and a message.
 */
#include "engine/skeleton/SkeletonAtlas.h"

#include <sstream>

#include "engine/draw/TextureCache.h"
#include "engine/files/FileUtils.h"
#include "engine/files/JsonFields.h"

namespace engine {
namespace {

// Limit for the right and lower edges of a region.
constexpr float kLargestPicture = 65536;

// Keeps the slash: "a/b.atlas" gives "a/". Without a slash, `npos + 1` wraps to 0 and the folder
// is empty.
std::string folderOf(const std::string& file) { return file.substr(0, file.rfind('/') + 1); }

// Each page begins with the name of its picture and ends with an empty line.
template <class OnPicture, class OnRegion>
void readPages(const std::string& content, OnPicture onPicture, OnRegion onRegion) {
    std::istringstream lines(content);
    bool inPage = false;
    for (std::string line; std::getline(lines, line);) {
        if (line.ends_with('\r')) line.pop_back();
        if (inPage && !line.empty()) onRegion(line);
        if (!inPage && !line.empty()) onPicture(line);
        // Updated after both checks, so that the line naming the picture isn't also read as a
        // region. Several empty lines in a row do no harm.
        inPage = !line.empty();
    }
}

}  // namespace

SkeletonAtlas* SkeletonAtlas::create(const std::string& atlasFile, std::string* error) {
    const auto content = FileUtils::getInstance()->getDataFromFile(atlasFile);
    if (!content) return nullptr;
    auto* atlas = make<SkeletonAtlas>();
    try {
        RefPtr<Texture2D> page;
        readPages(
            *content,
            [&](const std::string& picture) {
                page = TextureCache::getInstance()->addImage(folderOf(atlasFile) + picture);
            },
            [&](const std::string& region) { atlas->addRegion(page, region); });
    } catch (const DamagedFile& damage) {
        if (error) *error = damage.what();
        return nullptr;
    }
    return atlas;
}

std::vector<std::string> SkeletonAtlas::picturesOf(const std::string& atlasFile) {
    std::vector<std::string> pictures;
    readPages(
        FileUtils::getInstance()->getStringFromFile(atlasFile),
        [&](const std::string& picture) { pictures.push_back(folderOf(atlasFile) + picture); },
        [](const std::string&) {});
    return pictures;
}

void SkeletonAtlas::addRegion(Texture2D* page, const std::string& line) {
    std::istringstream fields(line);
    Rect rect;
    std::string name;
    fields >> rect.origin.x >> rect.origin.y >> rect.size.width >> rect.size.height >> std::ws;
    // The name is the rest of the line and may contain spaces: "0 0 64 32 left hand" gives "left
    // hand". If it is missing, the stream fails and the line is refused below.
    std::getline(fields, name);
    const bool fits = rect.getMinX() >= 0 && rect.getMinY() >= 0 && !rect.size.isEmpty() &&
                      rect.getMaxX() <= kLargestPicture && rect.getMaxY() <= kLargestPicture;
    if (!fields || name.empty() || !fits) throw DamagedFile("not \"x y width height name\": " + line);
    // A name that comes twice keeps the later region.
    m_regions[name] = RefPtr<SpriteFrame>::adopt(new SpriteFrame(page, rect, false, Vec2(), rect.size));
}

SpriteFrame* SkeletonAtlas::findRegion(const std::string& name) const {
    const auto region = m_regions.find(name);
    return region == m_regions.end() ? nullptr : region->second.get();
}

}  // namespace engine
