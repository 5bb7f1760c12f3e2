// Three-dimensional figures among the flat nodes.
#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/actions/Action.h"
#include "engine/draw/Texture.h"
#include "engine/scene/Node.h"

namespace engine {

// Part of a model file's animation, by frames of a thirtieth of a second; without a range all of it.
class ModelClip : public Ref {
public:
    // Null if the file has no animation (of that name).
    static ModelClip* create(const std::string& file, const std::string& name = {});
    static ModelClip* createWithFrames(const std::string& file, int from, int to);
    float getDuration() const { return m_to - m_from; }

private:
    friend class AnimateModel;
    std::shared_ptr<const struct ModelFile> m_file;
    float                                   m_from = 0, m_to = 0;
};

class SkinnedModel : public Node {
public:
    SkinnedModel();
    ~SkinnedModel() override;
    // A missing or damaged file is logged once and gives an empty node.
    static SkinnedModel* create(const std::string& file);
    void setTexture(const std::string& file);
    void setBlendFunc(const BlendFunc& blend) { m_blend = blend; }
    // Follows the bone; null if there is none of that name.
    Node* getAttachNode(const std::string& bone);
    void removeAttachNode(const std::string& bone);
    // Where the bone is, in this node's space; false if there is none.
    bool getBoneTransform(const std::string& bone, Mat4& transform) const;
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

private:
    friend class AnimateModel;
    struct Pose;
    std::shared_ptr<Pose> m_pose;
    RefPtr<Texture2D>     m_texture;
    BlendFunc             m_blend = BlendFunc::ALPHA_NON_PREMULTIPLIED;
};

// Plays a clip on a model; a new one fades in over the one before.
class AnimateModel : public ActionInterval {
public:
    explicit AnimateModel(ModelClip* clip);
    static AnimateModel* create(ModelClip* clip) { return make<AnimateModel>(clip); }
    void setSpeed(float speed) { m_speed = speed; }
    void setTransitionTime(float seconds) { m_fade = seconds; }
    void startWithTarget(Node* target) override;
    void update(float part) override;
    AnimateModel* clone() const override;

private:
    RefPtr<ModelClip> m_clip;
    float             m_speed = 1, m_fade = 0.1f;
};

}  // namespace engine
