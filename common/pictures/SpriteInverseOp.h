// A veil with holes, to guide the player's eyes.
#pragma once

#include <vector>

#include "common/pictures/ShaderSprite.h"

// Shows its picture where that is transparent, and nothing where it isn't.
class SpriteInverseOp : public ShaderSprite {
public:
    // An area in the colour, with holes where the nodes are. They are only drawn once, within this call;
    // their places count from the area's lower left corner.
    static SpriteInverseOp* createWithStencilNodes(const Size& size, const Color4B& color,
                                                   const std::vector<Node*>& nodes);
    // Null if there is no such picture.
    static SpriteInverseOp* create(const std::string& file);
    static SpriteInverseOp* createWithTexture(Texture2D* texture);
    static SpriteInverseOp* createWithSpriteFrame(SpriteFrame* frame);
    static SpriteInverseOp* createWithSpriteFrameName(const std::string& name);

    bool initWithTexture(Texture2D* texture, const Rect& rect, bool rotated = false) override;
    using ShaderSprite::initWithTexture;
    // Other than 0: the sprite's own opacity no longer fades it. Does nothing on stage.
    void SetOpType(int type);

protected:
    std::string ProgramName() const override;
    const char* FragmentText() const override;
    void SetUniforms(ProgramState* state) const override;

private:
    int m_iOpType = 0;  // 0 or 1
    // With alpha 1 the colour all over, so that the nodes' own colours don't line the edges of their holes.
    Color4F m_veil{0, 0, 0, 0};
};
