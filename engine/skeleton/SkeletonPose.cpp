/*
 * Works out how bones and slots stand at a moment. A pose starts from the setup values; apply then
 * overwrites what a clip has keys for, and blendBack mixes two poses while one clip takes over
 * from another. Bones are kept relative to their parents until placeOf turns them into places in
 * the skeleton, given the parent's place.
 */
#include "engine/skeleton/SkeletonPose.h"

#include <numeric>

#include "engine/core/Keyframes.h"

namespace engine {
namespace {

float between(float from, float to, float part) { return from + (to - from) * part; }

// The value replaces what was there and isn't added to the setup pose. The index needs no check
// here as long as the pose comes from the data that the clip belongs to.
void setValue(SkeletonPose& pose, const SkeletonTrack& track, const SkeletonKey& value) {
    using Kind = SkeletonTrack::Kind;
    const auto index = static_cast<size_t>(track.index);
    const float* number = value.values;
    switch (track.kind) {
        case Kind::Position: pose.bones[index].position = {number[0], number[1]}; break;
        case Kind::Rotation: pose.bones[index].rotation = number[0]; break;
        case Kind::Scale: pose.bones[index].scale = {number[0], number[1]}; break;
        case Kind::Color: pose.slots[index].color = {number[0], number[1], number[2], number[3]}; break;
        case Kind::Attachment: pose.slots[index].attachment = value.attachment; break;
    }
}

}  // namespace

SkeletonPose::SkeletonPose(const SkeletonData& data) {
    resetBones(data);
    resetSlots(data);
}

void SkeletonPose::resetBones(const SkeletonData& data) {
    bones.clear();
    for (const BoneData& bone : data.bones) bones.push_back(bone.setup);
}

void SkeletonPose::resetSlots(const SkeletonData& data) {
    slots.clear();
    for (const SlotData& slot : data.slots) slots.push_back({slot.attachment, Color4F(slot.color)});
    // Numbers the slots 0, 1, 2 and so on, which is file order.
    order.resize(slots.size());
    std::iota(order.begin(), order.end(), 0);
}

// Where keyAt finds no key for the time, the pose keeps what it had, so clips can be applied on
// top of each other.
void SkeletonPose::apply(const SkeletonClip& clip, float time) {
    for (const SkeletonTrack& track : clip.tracks) {
        const SkeletonKey* key = keyAt(track.keys, time);
        if (key) setValue(*this, track, valueAt(track.keys, *key, time));
    }
    if (const SkeletonOrder* change = keyAt(clip.orders, time)) order = change->slots;
}

// Both poses must be of the same skeleton, since the other one is read by the same indices.
// Rotation from 350 towards 10 differs by 20, not by -340, so half of it gives 360.
void SkeletonPose::blendBack(const SkeletonPose& other, float part) {
    for (size_t i = 0; i < bones.size(); ++i) {
        const BonePose& from = other.bones[i];
        bones[i].position = bones[i].position.lerp(from.position, part);
        bones[i].scale = bones[i].scale.lerp(from.scale, part);
        // The shorter way round.
        bones[i].rotation += std::remainder(from.rotation - bones[i].rotation, 360.0f) * part;
    }
    for (size_t i = 0; i < slots.size(); ++i) {
        Color4F& color = slots[i].color;
        const Color4F& from = other.slots[i].color;
        color = {between(color.r, from.r, part), between(color.g, from.g, part),
                 between(color.b, from.b, part), between(color.a, from.a, part)};
    }
}

BonePlace placeOf(const BonePose& pose, const BonePlace& parent) {
    const float angle = toRadians(pose.rotation);
    const Vec2 x = Vec2{pose.scale.x, 0}.rotated(angle), y = Vec2{0, pose.scale.y}.rotated(angle);
    // The axes are directions, but the parent's call adds its origin, which has to be taken off
    // again.
    return {parent(pose.position), parent(x) - parent.origin, parent(y) - parent.origin};
}

}  // namespace engine
