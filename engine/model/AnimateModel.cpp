#include "engine/model/AnimateModel.h"

namespace engine {
namespace {

Vec3 between(const Vec3& from, const Vec3& to, float part) { return from + (to - from) * part; }

// Angles go the shorter way round.
Vec3 turnBetween(const Vec3& from, const Vec3& to, float part) {
    const auto way = [](float a, float b) { return std::remainder(b - a, 360.0f); };
    return from + Vec3{way(from.x, to.x), way(from.y, to.y), way(from.z, to.z)} * part;
}

}  // namespace

ModelClip* ModelClip::create(const std::string& file) {
    const auto model = ModelFile::load(file);
    return model ? make<ModelClip>(model, 0.0f, model->frames) : nullptr;
}

ModelClip* ModelClip::createWithFrames(const std::string& file, int from, int to) {
    const auto model = ModelFile::load(file);
    return model ? make<ModelClip>(model, static_cast<float>(from), static_cast<float>(to)) : nullptr;
}

void AnimateModel::startWithTarget(Node* target) {
    ActionInterval::startWithTarget(target);
    m_before.clear();
    auto* model = dynamic_cast<SkinnedModel*>(target);
    if (!model) return;
    // A repeated clip begins anew at once.
    if (model->m_animation && model->m_animation != this) m_before = model->m_pose;
    model->m_animation = this;
}

void AnimateModel::update(float part) {
    auto* model = dynamic_cast<SkinnedModel*>(getTarget());
    if (!model || !m_clip || model->m_file != m_clip->m_file) return;
    ModelPose pose = m_clip->m_file->poseAt(m_clip->m_from + (m_clip->m_to - m_clip->m_from) * part);
    const float fade = std::min(m_transition, getDuration());
    const float share = fade > 0 ? part * getDuration() / fade : 1;
    if (m_before.size() == pose.size() && share < 1) {
        for (size_t i = 0; i < pose.size(); ++i) {
            const BoneStance& from = m_before[i];
            pose[i] = {between(from.position, pose[i].position, share),
                       turnBetween(from.rotation, pose[i].rotation, share),
                       between(from.scale, pose[i].scale, share)};
        }
    }
    model->setPose(std::move(pose));
}

AnimateModel* AnimateModel::clone() const {
    auto* copy = create(m_clip);
    copy->setTransitionTime(m_transition);
    return copy;
}

}  // namespace engine
