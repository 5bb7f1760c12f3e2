#include "engine/model/ModelFile.h"

#include <map>

#include "engine/core/Keyframes.h"
#include "engine/core/Log.h"
#include "engine/files/FileUtils.h"
#include "engine/files/JsonFields.h"

namespace engine {
namespace {

using Json = rapidjson::Value;

constexpr size_t kMostBones = 5000, kMostVertices = 65536;

Vec3 tripleOf(const Json& list, rapidjson::SizeType first) {
    if (!list.IsArray() || list.Size() < first + 3) throw DamagedFile("a list of numbers is too short");
    return {jsonNumber(list[first]), jsonNumber(list[first + 1]), jsonNumber(list[first + 2])};
}

Vec3 triple(const JsonFields& fields, const char* key, const Vec3& absent) {
    const Json* value = fields.find(key);
    return value ? tripleOf(*value, 0) : absent;
}

class Reader {
public:
    explicit Reader(ModelFile& model) : m_model(model) {}

    void read(const JsonFields& file) {
        for (const Json& fields : file.list("bones")) readBone(fields);
        if (m_model.bones.empty()) m_model.bones.emplace_back();
        for (const Json& fields : file.list("meshes")) readMesh(fields);
        for (const auto& moved : file.members("animation")) {
            const size_t bone = boneIndex(jsonText(moved.name));
            readTrack(&BoneStance::position, bone, moved.value, "at");
            readTrack(&BoneStance::rotation, bone, moved.value, "rotation");
            readTrack(&BoneStance::scale, bone, moved.value, "scale");
        }
        for (const Mat4& place : m_model.placeBones(m_model.setupPose()))
            m_model.toBones.push_back(place.getInversed());
    }

private:
    size_t boneIndex(const std::string& name) const {
        const int index = m_model.findBone(name);
        if (index < 0) throw DamagedFile("there is no bone \"" + name + "\" so far");
        return static_cast<size_t>(index);
    }

    void readBone(const JsonFields& fields) {
        if (m_model.bones.size() == kMostBones) throw DamagedFile("too many bones");
        ModelBone bone;
        bone.name = fields.text("name");
        if (const Json* parent = fields.find("parent"))
            bone.parent = static_cast<int>(boneIndex(jsonText(*parent)));
        bone.setup = {triple(fields, "at", {}), triple(fields, "rotation", {}),
                      triple(fields, "scale", {1, 1, 1})};
        m_model.bones.push_back(std::move(bone));
    }

    void readMesh(const JsonFields& fields) {
        ModelMesh mesh;
        mesh.texture = fields.text("texture");
        for (const Json& vertex : fields.list("vertices")) mesh.vertices.push_back(readVertex(vertex));
        if (mesh.vertices.size() > kMostVertices) throw DamagedFile("a mesh has too many vertices");
        for (const Json& corner : fields.list("triangles")) {
            if (!corner.IsUint() || corner.GetUint() >= mesh.vertices.size()) {
                throw DamagedFile("a triangle has a corner that is no vertex");
            }
            mesh.triangles.push_back(static_cast<uint16_t>(corner.GetUint()));
        }
        if (mesh.triangles.size() % 3 != 0) throw DamagedFile("a triangle lacks a corner");
        m_model.meshes.push_back(std::move(mesh));
    }

    // x, y, z, two places in the texture, then bones by index, each with its share.
    ModelVertex readVertex(const Json& numbers) const {
        ModelVertex vertex;
        vertex.position = tripleOf(numbers, 0);
        if (numbers.Size() < 5 || numbers.Size() % 2 == 0) throw DamagedFile("a vertex has too few numbers");
        vertex.texture = {jsonNumber(numbers[3]), jsonNumber(numbers[4])};
        for (rapidjson::SizeType i = 5; i < numbers.Size(); i += 2) {
            if (!numbers[i].IsUint() || numbers[i].GetUint() >= m_model.bones.size()) {
                throw DamagedFile("a vertex moves with a bone that isn't there");
            }
            vertex.holds.push_back({numbers[i].GetInt(), jsonNumber(numbers[i + 1])});
        }
        if (vertex.holds.empty()) vertex.holds.push_back({0, 1});
        return vertex;
    }

    void readTrack(Vec3 BoneStance::*part, size_t bone, const JsonFields& fields, const char* name) {
        ModelTrack track{bone, part, {}};
        for (const Json& key : fields.list(name)) {
            const Vec3 value = tripleOf(key, 1);
            track.keys.push_back({jsonNumber(key[0]), value});
        }
        if (track.keys.empty()) return;
        sortByTime(track.keys);
        m_model.frames = std::max(m_model.frames, track.keys.back().time);
        m_model.tracks.push_back(std::move(track));
    }

    ModelFile& m_model;
};

}  // namespace

Mat4 BoneStance::toParent() const {
    return Mat4::translation(position.x, position.y, position.z) * Mat4::rotationZ(toRadians(rotation.z)) *
           Mat4::rotationY(toRadians(rotation.y)) * Mat4::rotationX(toRadians(rotation.x)) *
           Mat4::scale(scale.x, scale.y, scale.z);
}

std::shared_ptr<const ModelFile> ModelFile::load(const std::string& file) {
    static std::map<std::string, std::weak_ptr<const ModelFile>> inUse;
    std::weak_ptr<const ModelFile>& known = inUse[FileUtils::getInstance()->fullPathForFilename(file)];
    if (auto model = known.lock()) return model;
    const auto model = std::make_shared<ModelFile>();
    try {
        rapidjson::Document content;
        if (!readJsonFile(file, content)) throw DamagedFile("no such file");
        Reader(*model).read(content);
    } catch (const DamagedFile& damage) {
        logMissing("model", file + ": " + damage.what());
        return nullptr;
    }
    known = model;
    return model;
}

int ModelFile::findBone(const std::string& name) const {
    const auto found =
        std::find_if(bones.begin(), bones.end(), [&](const ModelBone& bone) { return bone.name == name; });
    return found == bones.end() ? -1 : static_cast<int>(found - bones.begin());
}

ModelPose ModelFile::setupPose() const {
    ModelPose pose;
    for (const ModelBone& bone : bones) pose.push_back(bone.setup);
    return pose;
}

ModelPose ModelFile::poseAt(float frame) const {
    ModelPose pose = setupPose();
    for (const ModelTrack& track : tracks) {
        const ModelKey* key = keyAt(track.keys, frame);
        if (!key) continue;
        pose[track.bone].*track.part = valueAt(track.keys, *key, frame).value;
    }
    return pose;
}

std::vector<Mat4> ModelFile::placeBones(const ModelPose& pose) const {
    std::vector<Mat4> places;
    for (size_t i = 0; i < bones.size(); ++i) {
        const int parent = bones[i].parent;
        const Mat4 own = pose[i].toParent();
        places.push_back(parent < 0 ? own : places[static_cast<size_t>(parent)] * own);
    }
    return places;
}

}  // namespace engine
