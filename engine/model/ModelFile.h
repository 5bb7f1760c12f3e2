// What a model file holds: a mesh on bones, and one long animation that is played in parts.
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Types.h"

namespace engine {

// Of a bone, as seen from its parent. Degrees about each axis, against the clock for whom it points at; about
// x first, then y, then z.
struct BoneStance {
    Vec3 position, rotation, scale{1, 1, 1};
    Mat4 toParent() const;
};
using ModelPose = std::vector<BoneStance>;

struct ModelBone {
    std::string name;
    int parent = -1;  // always a lower index; -1 for a root
    BoneStance setup;
};

// It moves with some bones, each by its share.
struct ModelVertex {
    struct Hold {
        int bone = 0;
        float share = 0;
    };
    Vec3 position;  // while the bones stand as in the file
    Vec2 texture;
    std::vector<Hold> holds;
};

struct ModelMesh {
    std::string texture;
    std::vector<ModelVertex> vertices;
    std::vector<uint16_t> triangles;
};

struct ModelKey {
    float time = 0;  // in frames
    Vec3 value;

    ModelKey towards(const ModelKey& next, float part) const {
        return {time, value + (next.value - value) * part};
    }
};

struct ModelTrack {
    size_t bone;
    Vec3 BoneStance::*part;
    std::vector<ModelKey> keys;  // at least one
};

struct ModelFile {
    static constexpr float kFramesPerSecond = 30;

    // Files in use are read once. Null, and once a line in the log, if it's missing or damaged.
    static std::shared_ptr<const ModelFile> load(const std::string& file);

    int findBone(const std::string& name) const;  // -1 if there is none
    ModelPose setupPose() const;
    ModelPose poseAt(float frame) const;
    // Where the bones are, in the points of the model.
    std::vector<Mat4> placeBones(const ModelPose& pose) const;

    std::vector<ModelBone> bones;
    std::vector<ModelMesh> meshes;
    std::vector<ModelTrack> tracks;
    float frames = 0;
    std::vector<Mat4> toBones;  // from the points of the model to those of each bone, as in the file
};

}  // namespace engine
