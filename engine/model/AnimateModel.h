// Moves models.
#pragma once

#include <memory>
#include <string>

#include "engine/actions/Action.h"
#include "engine/model/SkinnedModel.h"

namespace engine {

// Part of a model file's animation. It has 30 frames a second.
class ModelClip : public Ref {
public:
    ModelClip(std::shared_ptr<const ModelFile> file, float from, float to)
        : m_file(std::move(file)), m_from(from), m_to(to) {}
    // All of it. Null if the file is missing or damaged.
    static ModelClip* create(const std::string& file);
    static ModelClip* createWithFrames(const std::string& file, int from, int to);
    float getDuration() const { return (m_to - m_from) / ModelFile::kFramesPerSecond; }

private:
    friend class AnimateModel;
    std::shared_ptr<const ModelFile> m_file;
    float m_from, m_to;
};

// Plays a clip on a model of the same file; on other nodes, and without a clip, nothing moves. It takes over
// smoothly from whatever action has moved the model before.
class AnimateModel : public ActionInterval {
public:
    explicit AnimateModel(ModelClip* clip) : ActionInterval(clip ? clip->getDuration() : 0), m_clip(clip) {}
    static AnimateModel* create(ModelClip* clip) { return make<AnimateModel>(clip); }
    void setTransitionTime(float seconds) { m_transition = seconds; }
    void startWithTarget(Node* target) override;
    void update(float part) override;
    AnimateModel* clone() const override;

private:
    RefPtr<ModelClip> m_clip;
    float m_transition = 0.1f;
    ModelPose m_before;  // empty if there is nothing to take over from
};

}  // namespace engine
