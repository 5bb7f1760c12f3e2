// Parts of sprite sheets.
#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/core/Value.h"
#include "engine/draw/Texture.h"

namespace engine {

class SpriteFrame : public Ref {
public:
    // `rect` in pixels of the texture from above; `original` is the size before its empty edges were cut off,
    // and `offset` the way from the original's middle to that of what was left. A rotated one lies on its
    // side, turned clockwise; its `rect` has the size that it has when upright.
    SpriteFrame(Texture2D* texture, const Rect& rect, bool rotated, const Vec2& offset, const Size& original)
        : m_texture(texture), m_rect(rect), m_rotated(rotated), m_offset(offset), m_original(original) {}
    // Null if there is no such picture.
    static SpriteFrame* create(const std::string& file, const Rect& rect);
    static SpriteFrame* createWithTexture(Texture2D* texture, const Rect& rect);

    Texture2D* getTexture() const { return m_texture; }
    const Rect& getRect() const { return m_rect; }
    bool isRotated() const { return m_rotated; }
    const Vec2& getOffset() const { return m_offset; }
    const Size& getOriginalSize() const { return m_original; }

private:
    RefPtr<Texture2D> m_texture;
    Rect m_rect;
    bool m_rotated;
    Vec2 m_offset;
    Size m_original;
};

// Holds one reference to each frame. Where two sheets have a frame of the same name, the one that came first
// is found; the other takes its place when the first sheet goes.
class SpriteFrameCache {
public:
    static SpriteFrameCache* getInstance();

    // A sheet's property list; its picture is the one that it names, or has the same name. False if either is
    // missing or damaged.
    bool addSpriteFramesWithFile(const std::string& plist);
    bool addSpriteFramesWithFile(const std::string& plist, Texture2D* texture);
    // Comes before those of all sheets, and replaces one that was added by itself before.
    void addSpriteFrame(SpriteFrame* frame, const std::string& name);
    bool isSpriteFramesWithFileLoaded(const std::string& plist) const { return m_sheets.contains(plist); }
    // The sheet's own; none if it isn't loaded.
    std::vector<RefPtr<SpriteFrame>> getSpriteFramesFromFile(const std::string& plist) const;
    void removeSpriteFramesFromFile(const std::string& plist);
    void removeSpriteFrameByName(const std::string& name) { m_frames.erase(name); }
    void removeUnusedSpriteFrames();
    void removeSpriteFrames();
    // Null (and a line in the log, once for each name) if there is none.
    SpriteFrame* getSpriteFrameByName(const std::string& name) const;
    // The same without a word in the log.
    SpriteFrame* findSpriteFrame(const std::string& name) const;

private:
    struct Entry {
        std::string sheet;  // empty for one that was added by itself
        RefPtr<SpriteFrame> frame;
    };
    bool addSheet(const std::string& plist, const ValueMap& content, Texture2D* texture);
    void add(const std::string& name, const std::string& sheet, SpriteFrame* frame);
    void removeIf(const std::function<bool(const Entry&)>& goes);

    std::map<std::string, std::vector<Entry>> m_frames;  // by name, in the order added
    std::set<std::string> m_sheets;
    mutable std::set<std::string> m_reported;
};

}  // namespace engine
