// How a skeleton stands at one moment.
#pragma once

#include <vector>

#include "engine/skeleton/SkeletonData.h"

namespace engine {

struct SlotPose {
    std::string attachment;  // empty: no picture
    Color4F color;
};

struct SkeletonPose {
    // As the file has it, before any animation.
    explicit SkeletonPose(const SkeletonData& data);
    void resetBones(const SkeletonData& data);
    void resetSlots(const SkeletonData& data);

    // What the clip has moved by then stands as it says; all else stays.
    void apply(const SkeletonClip& clip, float time);
    // Goes back towards another pose: all the way at 1. Pictures and drawing order stay.
    void blendBack(const SkeletonPose& other, float part);

    std::vector<BonePose> bones;
    std::vector<SlotPose> slots;
    std::vector<int> order;  // of slots, the rearmost first
};

// A bone in the points of the skeleton: what its own points are there.
struct BonePlace {
    Vec2 origin, x{1, 0}, y{0, 1};
    Vec2 operator()(const Vec2& point) const { return origin + x * point.x + y * point.y; }
};

BonePlace placeOf(const BonePose& pose, const BonePlace& parent = {});

}  // namespace engine
