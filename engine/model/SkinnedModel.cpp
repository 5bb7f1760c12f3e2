#include "engine/model/SkinnedModel.h"

#include "engine/draw/TextureCache.h"

namespace engine {

SkinnedModel* SkinnedModel::create(const std::string& file) {
    auto* model = make<SkinnedModel>();
    model->initWithFile(file);
    return model;
}

bool SkinnedModel::initWithFile(const std::string& file) {
    const auto loaded = ModelFile::load(file);
    m_file = loaded ? loaded : std::make_shared<ModelFile>();
    m_animation = nullptr;
    m_textures.clear();
    const std::string folder = file.substr(0, file.rfind('/') + 1);
    for (const ModelMesh& mesh : m_file->meshes) {
        m_textures.push_back(
            mesh.texture.empty() ? nullptr : TextureCache::getInstance()->addImage(folder + mesh.texture));
    }
    setPose(m_file->setupPose());
    return loaded != nullptr;
}

void SkinnedModel::setTexture(const std::string& file) {
    Texture2D* texture = TextureCache::getInstance()->addImage(file);
    if (texture) m_textures.assign(m_textures.size(), texture);
}

void SkinnedModel::setPose(ModelPose pose) {
    m_pose = std::move(pose);
    m_places = m_file->placeBones(m_pose);
}

bool SkinnedModel::getBoneTransform(const std::string& bone, Mat4& transform) const {
    const int index = m_file->findBone(bone);
    if (index >= 0) transform = m_places[static_cast<size_t>(index)];
    return index >= 0;
}

std::string SkinnedModel::getParentBone(const std::string& bone) const {
    const int index = m_file->findBone(bone);
    const int parent = index < 0 ? -1 : m_file->bones[static_cast<size_t>(index)].parent;
    return parent < 0 ? std::string() : m_file->bones[static_cast<size_t>(parent)].name;
}

std::vector<Vertex> SkinnedModel::pointsOf(const ModelMesh& mesh) const {
    std::vector<Mat4> moves;
    for (size_t i = 0; i < m_places.size(); ++i) moves.push_back(m_places[i] * m_file->toBones[i]);
    const Color4F shown(Color4B(getDisplayedColor(), getDisplayedOpacity()));
    const Color4F color{shown.r * shown.a, shown.g * shown.a, shown.b * shown.a, shown.a};
    std::vector<Vertex> points;
    points.reserve(mesh.vertices.size());
    for (const ModelVertex& vertex : mesh.vertices) {
        Vec3 position;
        for (const auto& [bone, share] : vertex.holds) {
            position = position + moves[static_cast<size_t>(bone)].transformPoint(vertex.position) * share;
        }
        points.push_back({position, color, vertex.texture});
    }
    return points;
}

void SkinnedModel::setScale(float x, float y) {
    if (x == y) setScaleZ(x);
    Node::setScale(x, y);
}

Rect SkinnedModel::getBoundingBox() const {
    const Mat4 transform = getNodeToParentTransform();
    Vec2 least{INFINITY, INFINITY}, most = -least;
    for (const ModelMesh& mesh : m_file->meshes) {
        for (const Vertex& vertex : pointsOf(mesh)) {
            const Vec3 point = transform.transformPoint(vertex.position);
            least = {std::min(least.x, point.x), std::min(least.y, point.y)};
            most = {std::max(most.x, point.x), std::max(most.y, point.y)};
        }
    }
    if (least.x > most.x) return Node::getBoundingBox();
    return {least, {most.x - least.x, most.y - least.y}};
}

void SkinnedModel::draw(Renderer* renderer, const Mat4& transform, uint32_t) {
    constexpr BlendFunc kInvisible{0, 1};
    renderer->beginGroup(getGlobalZOrder(), true);
    // A figure that fades shows its front only, not what lies behind it in the figure itself.
    if (getDisplayedOpacity() < 255) drawMeshes(renderer, transform, kInvisible);
    drawMeshes(renderer, transform, m_blend);
    renderer->endGroup();
}

void SkinnedModel::drawMeshes(Renderer* renderer, const Mat4& transform, const BlendFunc& blend) const {
    for (size_t i = 0; i < m_file->meshes.size(); ++i) {
        const ModelMesh& mesh = m_file->meshes[i];
        renderer->drawTriangles({.blend = blend, .texture = m_textures[i], .state = getProgramState()},
                                transform, pointsOf(mesh), mesh.triangles);
    }
}

}  // namespace engine
