// What a skeleton file holds: bones, slots, skins and animations. Many nodes share one.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/skeleton/SkeletonAtlas.h"

namespace engine {

// As seen from the parent bone.
struct BonePose {
    Vec2 position, scale{1, 1};
    float rotation = 0;  // degrees, counter-clockwise
};

struct BoneData {
    std::string name;
    int parent = -1;   // always a lower index; -1 for a root
    float length = 0;  // along its x axis
    BonePose setup;
};

// How a slot's picture mixes with what lies behind it.
enum class SlotBlend { Normal, Additive, Multiply, Screen };

// A place for one picture at a time. Slots are drawn in file order unless an animation changes it.
struct SlotData {
    std::string name, attachment;
    int bone = 0;
    Color4B color = Color4B::WHITE;
    SlotBlend blend = SlotBlend::Normal;
};

// A picture on a slot.
struct SkeletonAttachment {
    RefPtr<SpriteFrame> frame;
    BonePose offset;  // of its middle, as seen from the bone
    Size size;
};

struct SkeletonKey {
    float time = 0;
    float values[4] = {};  // x and y; degrees; red, green, blue and alpha from 0 to 1
    std::string attachment;

    SkeletonKey towards(const SkeletonKey& next, float part) const;
};

// One thing that changes along an animation. There is at least one key; values go evenly from each to the
// next.
struct SkeletonTrack {
    enum class Kind { Position, Rotation, Scale, Color, Attachment };
    Kind kind = Kind::Position;
    int index = 0;  // of the bone or the slot
    std::vector<SkeletonKey> keys;
};

struct SkeletonEvent {
    float time = 0;
    std::string name;
};

// From this time on the slots lie in this order, the rearmost first.
struct SkeletonOrder {
    float time = 0;
    std::vector<int> slots;
};

struct SkeletonClip {
    std::string name;
    float duration = 0;
    std::vector<SkeletonTrack> tracks;
    std::vector<SkeletonEvent> events;
    std::vector<SkeletonOrder> orders;
};

class SkeletonData : public Ref {
public:
    // Files ending in ".json" or ".skel"; both hold the same JSON here. Without an atlas it has no pictures.
    // Null if there is no such file, or, with the reason in `error`, if it's damaged.
    static SkeletonData* create(const std::string& skeletonFile, SkeletonAtlas* atlas, float scale = 1,
                                std::string* error = nullptr);
    // The same with the atlas's file; says in the log what is missing or damaged.
    static SkeletonData* createWithFiles(const std::string& skeletonFile, const std::string& atlasFile,
                                         float scale = 1);

    int findBone(const std::string& name) const;  // -1 if there is none
    int findSlot(const std::string& name) const;
    // The first of that name; null if there is none.
    const SkeletonClip* findAnimation(const std::string& name) const;
    // As the skin has it, otherwise as the skin "default" has it; null if neither does.
    const SkeletonAttachment* findAttachment(const std::string& skin, int slot,
                                             const std::string& name) const;

    std::vector<BoneData> bones;
    std::vector<SlotData> slots;
    std::vector<SkeletonClip> animations;  // in file order
    // By skin; then by slot and attachment name. Every skeleton has the skin "default".
    std::map<std::string, std::map<std::pair<int, std::string>, SkeletonAttachment>> skins{{"default", {}}};
    RefPtr<SkeletonAtlas> atlas;
};

}  // namespace engine
