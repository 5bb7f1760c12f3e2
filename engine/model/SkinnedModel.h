// Three-dimensional figures among the flat nodes.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"
#include "engine/model/ModelFile.h"
#include "engine/scene/Node.h"

namespace engine {

// A mesh that follows its bones; AnimateModel moves them. Its parts hide each other by their distance, but
// among other nodes it takes its turn as they do, however near it is.
class SkinnedModel : public Node, public BlendProtocol {
public:
    // A missing or damaged file gives an empty node.
    static SkinnedModel* create(const std::string& file);
    // False if the file is missing or damaged; the node is then empty.
    virtual bool initWithFile(const std::string& file);
    // In place of the file's own pictures. A missing one leaves them as they are.
    void setTexture(const std::string& file);

    // Where a bone is now, in this node's points; false if there is none of that name.
    bool getBoneTransform(const std::string& bone, Mat4& transform) const;
    // The bone it hangs from; empty for a root, and for an unknown one.
    std::string getParentBone(const std::string& bone) const;
    using Node::setScale;
    // Equal ones keep its shape: its depth grows too.
    void setScale(float x, float y) override;
    // As posed now, in the parent's points.
    Rect getBoundingBox() const override;

    void setBlendFunc(const BlendFunc& blend) override { m_blend = blend; }
    const BlendFunc& getBlendFunc() const override { return m_blend; }
    bool isOpacityModifyRGB() const override { return true; }
    void draw(Renderer* renderer, const Mat4& transform, uint32_t flags) override;

private:
    friend class AnimateModel;
    void setPose(ModelPose pose);
    std::vector<Vertex> pointsOf(const ModelMesh& mesh) const;
    void drawMeshes(Renderer* renderer, const Mat4& transform, const BlendFunc& blend) const;

    std::shared_ptr<const ModelFile> m_file = std::make_shared<ModelFile>();
    ModelPose m_pose;
    std::vector<Mat4> m_places;                 // of the bones
    std::vector<RefPtr<Texture2D>> m_textures;  // of the meshes
    RefPtr<Ref> m_animation;                    // the action that moved it last
    BlendFunc m_blend = BlendFunc::ALPHA_PREMULTIPLIED;
};

}  // namespace engine
