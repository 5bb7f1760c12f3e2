// What a skeleton file holds: bones, slots, skins and animations. Many nodes share one.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/draw/SpriteFrame.h"

namespace engine {

// Pages of pictures, cut into named regions.
class SkeletonAtlas : public Ref {
public:
    // Null (and a line in the log) if the file is missing or damaged.
    static SkeletonAtlas* create(const std::string& atlasFile);
    SpriteFrame* findRegion(const std::string& name) const;

private:
    std::map<std::string, RefPtr<SpriteFrame>> m_regions;
};

struct BonePose {
    Vec2  position, scale{1, 1};
    float rotation = 0;  // degrees, counter-clockwise
};

struct BoneData {
    std::string name;
    int         parent = -1;  // always a lower index
    BonePose    setup;
};

struct SlotData {
    std::string name, attachment;
    int         bone = 0;
    Color4B     color = Color4B::WHITE;
    bool        additive = false;
};

// A picture on a slot.
struct SkeletonAttachment {
    RefPtr<SpriteFrame> frame;
    BonePose            offset;
    Size                size;
};

// One thing that changes along an animation: a value at a time, and how it goes on to the next.
struct SkeletonKey {
    float       time = 0;
    float       values[4] = {};
    std::string text;  // an attachment or an event
    bool        stepped = false;
};

struct SkeletonTrack {
    enum class Kind { Translate, Rotate, Scale, Color, Attachment, DrawOrder, Event };
    Kind                     kind = Kind::Event;
    int                      index = 0;  // of the bone or the slot
    std::vector<SkeletonKey> keys;
};

struct SkeletonClip {
    std::string                name;
    float                      duration = 0;
    std::vector<SkeletonTrack> tracks;
};

class SkeletonData : public Ref {
public:
    // Files ending in ".json" or ".skel"; both hold the same JSON here. Null, and the reason in `error`, if the file is
    // missing or damaged.
    static SkeletonData* create(const std::string& skeletonFile, SkeletonAtlas* atlas, float scale = 1,
                                std::string* error = nullptr);

    int findBone(const std::string& name) const;  // -1 if there is none
    int findSlot(const std::string& name) const;
    const SkeletonClip* findAnimation(const std::string& name) const;

    std::vector<BoneData>     bones;
    std::vector<SlotData>     slots;
    std::vector<SkeletonClip> animations;  // in file order
    // By skin; then by slot and attachment name. Every skeleton has the skin "default".
    std::map<std::string, std::map<std::pair<int, std::string>, SkeletonAttachment>> skins;
    RefPtr<SkeletonAtlas>     atlas;
};

}  // namespace engine
