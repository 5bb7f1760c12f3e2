#include "engine/skeleton/SkeletonAtlas.h"

#include <sstream>

#include "engine/draw/TextureCache.h"
#include "engine/files/FileUtils.h"
#include "engine/files/JsonFields.h"

namespace engine {
namespace {

constexpr float kLargestPicture = 65536;

std::string folderOf(const std::string& file) { return file.substr(0, file.rfind('/') + 1); }

}  // namespace

SkeletonAtlas* SkeletonAtlas::create(const std::string& atlasFile, std::string* error) {
    const auto content = FileUtils::getInstance()->getDataFromFile(atlasFile);
    if (!content) return nullptr;
    auto* atlas = make<SkeletonAtlas>();
    try {
        std::istringstream lines(*content);
        bool inPage = false;
        RefPtr<Texture2D> page;
        for (std::string line; std::getline(lines, line);) {
            if (line.ends_with('\r')) line.pop_back();
            if (line.empty()) {
                inPage = false;
            } else if (inPage) {
                atlas->addRegion(page, line);
            } else {
                page = TextureCache::getInstance()->addImage(folderOf(atlasFile) + line);
                inPage = true;
            }
        }
    } catch (const DamagedFile& damage) {
        if (error) *error = damage.what();
        return nullptr;
    }
    return atlas;
}

void SkeletonAtlas::addRegion(Texture2D* page, const std::string& line) {
    std::istringstream fields(line);
    Rect rect;
    std::string name;
    fields >> rect.origin.x >> rect.origin.y >> rect.size.width >> rect.size.height >> std::ws;
    std::getline(fields, name);
    const bool fits = rect.getMinX() >= 0 && rect.getMinY() >= 0 && !rect.size.isEmpty() &&
                      rect.getMaxX() <= kLargestPicture && rect.getMaxY() <= kLargestPicture;
    if (!fields || name.empty() || !fits) throw DamagedFile("not \"x y width height name\": " + line);
    m_regions[name] = RefPtr<SpriteFrame>::adopt(new SpriteFrame(page, rect, false, Vec2(), rect.size));
}

SpriteFrame* SkeletonAtlas::findRegion(const std::string& name) const {
    const auto region = m_regions.find(name);
    return region == m_regions.end() ? nullptr : region->second.get();
}

}  // namespace engine
