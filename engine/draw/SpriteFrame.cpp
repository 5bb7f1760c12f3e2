/*
 * Reads the property lists of sprite sheets and keeps their frames by name. Loading a sheet gets
 * its texture, turns each entry into a SpriteFrame and files it in m_frames under its name and
 * aliases; a lookup then takes the first entry of that name's list. m_sheets records which sheets
 * count as loaded: loading one of those again returns at once, so a sheet has to leave m_sheets
 * before its file is read anew. m_reported holds what was already logged, sheets and frame names
 * alike.
 */
#include "engine/draw/SpriteFrame.h"

#include "engine/core/Log.h"
#include "engine/draw/TextureCache.h"
#include "engine/files/FileUtils.h"
#include "engine/scene/Director.h"

namespace engine {
namespace {

// Up to four numbers out of a text such as "{{2,2},{120,90}}"; what's missing is 0.
std::array<float, 4> numbersIn(const Value& value) {
    std::array<float, 4> numbers{};
    const std::string text = value.asString();
    const char* place = text.c_str();
    // Skips braces and commas up to the next character that can begin a number. At the end of the
    // text strtof reads nothing and leaves end at place, so "{5,7}" gives 5, 7, 0, 0.
    for (float& number : numbers) {
        place += std::strcspn(place, "+-.0123456789");
        char* end = nullptr;
        number = std::strtof(place, &end);
        if (end == place) break;
        place = end;
    }
    return numbers;
}

Rect rectIn(const Value& value) {
    const auto n = numbersIn(value);
    return {n[0], n[1], n[2], n[3]};
}
Vec2 pointIn(const Value& value) { return {numbersIn(value)[0], numbersIn(value)[1]}; }
Size sizeIn(const Value& value) { return {numbersIn(value)[0], numbersIn(value)[1]}; }

// Sheets come in four editions, each with words of its own.
SpriteFrame* readFrame(const Value& entry, int edition, Texture2D* texture) {
    if (edition == 0) {
        const Rect rect{entry["x"].asFloat(), entry["y"].asFloat(), entry["width"].asFloat(),
                        entry["height"].asFloat()};
        // The sign of the original size is dropped; if the size is empty, the frame counts as
        // untrimmed and takes that of its rectangle.
        const Size original{std::abs(entry["originalWidth"].asFloat()),
                            std::abs(entry["originalHeight"].asFloat())};
        return make<SpriteFrame>(texture, rect, false,
                                 Vec2{entry["offsetX"].asFloat(), entry["offsetY"].asFloat()},
                                 original.isEmpty() ? rect.size : original);
    }
    if (edition == 3) {
        // Only the origin comes from textureRect. The size is that of spriteSize, because a
        // SpriteFrame wants the upright size even when it is rotated.
        const Rect place = rectIn(entry["textureRect"]);
        return make<SpriteFrame>(texture, Rect{place.origin, sizeIn(entry["spriteSize"])},
                                 entry["textureRotated"].asBool(), pointIn(entry["spriteOffset"]),
                                 sizeIn(entry["spriteSourceSize"]));
    }
    return make<SpriteFrame>(texture, rectIn(entry["frame"]), entry["rotated"].asBool(),
                             pointIn(entry["offset"]), sizeIn(entry["sourceSize"]));
}

// Both beside the list: the picture that it names, or the one with its own name.
Texture2D* pictureOf(const std::string& plist, const ValueMap& content) {
    const auto metadata = content.find("metadata");
    const std::string named = metadata == content.end() ? "" : metadata->second["textureFileName"].asString();
    // "ui/menu.plist" and the name "menu.png" give "ui/menu.png". Without a slash rfind returns
    // npos, which wraps to 0 when 1 is added, and the prefix is empty.
    const std::string beside = plist.substr(0, plist.rfind('/') + 1) + named;
    const std::string same = plist.substr(0, plist.rfind('.')) + ".png";
    const bool isThere = !named.empty() && FileUtils::getInstance()->isFileExist(beside);
    return TextureCache::getInstance()->addImage(isThere ? beside : same);
}

}  // namespace

SpriteFrame* SpriteFrame::create(const std::string& file, const Rect& rect) {
    Texture2D* texture = TextureCache::getInstance()->addImage(file);
    return texture ? createWithTexture(texture, rect) : nullptr;
}

SpriteFrame* SpriteFrame::createWithTexture(Texture2D* texture, const Rect& rect) {
    // The rectangle comes in points, but frames hold pixels: at a scale of 2, (10, 10, 20, 20)
    // becomes (20, 20, 40, 40).
    const float scale = Director::getInstance()->getContentScaleFactor();
    const Rect pixels{rect.origin * scale, rect.size * scale};
    return make<SpriteFrame>(texture, pixels, false, Vec2(), pixels.size);
}

SpriteFrameCache* SpriteFrameCache::getInstance() {
    static auto* instance = new SpriteFrameCache;
    return instance;
}

bool SpriteFrameCache::addSpriteFramesWithFile(const std::string& plist) {
    if (isSpriteFramesWithFileLoaded(plist)) return true;
    const ValueMap content = FileUtils::getInstance()->getValueMapFromFile(plist);
    // With an empty list no picture is looked for; the null texture and the missing frames both
    // make addSheet fail.
    return addSheet(plist, content, content.empty() ? nullptr : pictureOf(plist, content));
}

bool SpriteFrameCache::addSpriteFramesWithFile(const std::string& plist, Texture2D* texture) {
    // For a sheet that is already loaded the given texture is ignored.
    if (isSpriteFramesWithFileLoaded(plist)) return true;
    return addSheet(plist, FileUtils::getInstance()->getValueMapFromFile(plist), texture);
}

bool SpriteFrameCache::addSheet(const std::string& plist, const ValueMap& content, Texture2D* texture) {
    const auto frames = content.find("frames");
    // Checked before the first frame is added, so a sheet that fails here leaves nothing behind
    // and can be tried again.
    if (frames == content.end() || !frames->second.isMap() || !texture) {
        if (m_reported.insert(plist).second) log("sprite sheet %s is missing or damaged", plist.c_str());
        return false;
    }
    const auto metadata = content.find("metadata");
    const int edition = metadata == content.end() ? 0 : metadata->second["format"].asInt();
    for (const auto& [name, entry] : frames->second.asMap()) {
        SpriteFrame* frame = readFrame(entry, edition, texture);
        add(name, plist, frame);
        for (const Value& alias : entry["aliases"].asVector()) add(alias.asString(), plist, frame);
    }
    m_sheets.insert(plist);
    return true;
}

// Keeps at most one entry for each sheet in a name's list, and the frame that was added by itself
// at the front. If a.plist, b.plist and then a single frame bring the same name, the order is
// single, a, b, and lookups find the single one.
void SpriteFrameCache::add(const std::string& name, const std::string& sheet, SpriteFrame* frame) {
    std::vector<Entry>& entries = m_frames[name];
    std::erase_if(entries, [&](const Entry& entry) { return entry.sheet == sheet; });
    entries.insert(sheet.empty() ? entries.begin() : entries.end(), {sheet, frame});
}

void SpriteFrameCache::addSpriteFrame(SpriteFrame* frame, const std::string& name) {
    if (frame) add(name, {}, frame);
}

void SpriteFrameCache::removeIf(const std::function<bool(const Entry&)>& goes) {
    for (auto named = m_frames.begin(); named != m_frames.end();) {
        std::erase_if(named->second, goes);
        // A name goes with its last entry, because findSpriteFrame takes the front of a list
        // without checking that there is one.
        named = named->second.empty() ? m_frames.erase(named) : std::next(named);
    }
}

// Frames come in the order of their names, and one with aliases comes once for each name. The
// result holds references of its own, so it outlasts a removal from the cache.
std::vector<RefPtr<SpriteFrame>> SpriteFrameCache::getSpriteFramesFromFile(const std::string& plist) const {
    std::vector<RefPtr<SpriteFrame>> frames;
    if (!isSpriteFramesWithFileLoaded(plist)) return frames;
    for (const auto& [name, entries] : m_frames) {
        for (const Entry& entry : entries) {
            if (entry.sheet == plist) frames.push_back(entry.frame);
        }
    }
    return frames;
}

void SpriteFrameCache::removeSpriteFramesFromFile(const std::string& plist) {
    if (m_sheets.erase(plist) == 0) return;
    removeIf([&](const Entry& entry) { return entry.sheet == plist; });
}

void SpriteFrameCache::removeUnusedSpriteFrames() {
    std::set<std::string> incomplete;
    removeIf([&](const Entry& entry) {
        if (entry.frame->getReferenceCount() > 1) return false;
        // The sheet is no longer whole. If it still counted as loaded, loading it again would
        // return early and the dropped frame would stay missing.
        incomplete.insert(entry.sheet);
        return true;
    });
    for (const std::string& sheet : incomplete) m_sheets.erase(sheet);  // can be loaded again
}

void SpriteFrameCache::removeSpriteFrames() {
    // m_reported stays as it is, so names that were logged before aren't logged again.
    m_frames.clear();
    m_sheets.clear();
}

SpriteFrame* SpriteFrameCache::findSpriteFrame(const std::string& name) const {
    const auto found = m_frames.find(name);
    return found != m_frames.end() ? found->second.front().frame.get() : nullptr;
}

SpriteFrame* SpriteFrameCache::getSpriteFrameByName(const std::string& name) const {
    SpriteFrame* frame = findSpriteFrame(name);
    if (!frame && m_reported.insert(name).second) log("there is no sprite frame %s", name.c_str());
    return frame;
}

}  // namespace engine
