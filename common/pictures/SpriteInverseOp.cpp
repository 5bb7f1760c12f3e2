/*
 * Draws a texture with its alpha turned round, so that what was opaque becomes a hole.
 * createWithStencilNodes first renders the nodes into a texture, over a background that is turned
 * round in advance, and makes the sprite from that. The op type and the veil reach the shader as
 * uniforms, so a change of either has to be followed by initProgram.
 */
#include "common/pictures/SpriteInverseOp.h"

SpriteInverseOp* SpriteInverseOp::createWithStencilNodes(const Size& size, const Color4B& color,
                                                         const std::vector<Node*>& nodes) {
    auto* picture = RenderTexture::create(static_cast<int>(size.width), static_cast<int>(size.height));
    Color4F background(color);
    // The shader turns this round again: a colour with alpha 0.7 is cleared to 0.3 and shows as
    // 0.7, while an opaque node leaves 1 and shows as 0.
    background.a = 1 - background.a;
    picture->beginWithClear(background);
    if (Renderer* renderer = Renderer::getInstance()) {
        for (Node* node : nodes) node->visit(renderer, Mat4(), 0);
    }
    picture->end();

    SpriteInverseOp* sprite = createWithTexture(picture->getSprite()->getTexture());
    // A render texture holds its picture upside down.
    sprite->setFlippedY(true);
    sprite->m_veil = {background.r, background.g, background.b, 1};
    // createWithTexture has already built the program, but with the veil's alpha still 0; this
    // passes the new veil on.
    sprite->initProgram();
    return sprite;
}

SpriteInverseOp* SpriteInverseOp::create(const std::string& file) {
    return createWithTexture(TextureCache::getInstance()->addImage(file));
}

SpriteInverseOp* SpriteInverseOp::createWithTexture(Texture2D* texture) {
    auto* sprite = make<SpriteInverseOp>();
    return sprite->initWithTexture(texture) ? sprite : nullptr;
}

SpriteInverseOp* SpriteInverseOp::createWithSpriteFrame(SpriteFrame* frame) {
    auto* sprite = make<SpriteInverseOp>();
    return sprite->initWithSpriteFrame(frame) ? sprite : nullptr;
}

SpriteInverseOp* SpriteInverseOp::createWithSpriteFrameName(const std::string& name) {
    return createWithSpriteFrame(SpriteFrameCache::getInstance()->getSpriteFrameByName(name));
}

bool SpriteInverseOp::initWithTexture(Texture2D* texture, const Rect& rect, bool rotated) {
    // Once the alpha is another one, the colours are no longer multiplied by it.
    setBlendFunc(BlendFunc::ALPHA_NON_PREMULTIPLIED);
    setOpacityModifyRGB(false);
    return ShaderSprite::initWithTexture(texture, rect, rotated);
}

void SpriteInverseOp::SetOpType(int type) {
    // All values but 0 become 1, so going from 1 to 5 changes nothing.
    const int wanted = type != 0;
    if (isRunning() || wanted == m_iOpType) return;
    m_iOpType = wanted;
    initProgram();
}

std::string SpriteInverseOp::ProgramName() const {
    // Both names stand for the same text; the difference lies in the uniform isOpType.
    return "sprInverseShader_op_type_" + std::to_string(m_iOpType);
}

const char* SpriteInverseOp::FragmentText() const {
    // A texel of alpha 0.25 under a vertex alpha of 0.5 gives 0.75 * 0.5 = 0.375 with type 0, and
    // 0.75 with type 1. A veil alpha of 0 keeps the texture's colours, and 1 replaces them.
    return R"(
uniform int isOpType;
uniform vec4 veil;
void main() {
    vec4 color = texture2D(u_texture, v_texCoord);
    float alpha = 1.0 - color.a;
    gl_FragColor = vec4(mix(color.rgb, veil.rgb, veil.a) * v_color.rgb, isOpType != 0 ? alpha : alpha * v_color.a);
})";
}

void SpriteInverseOp::SetUniforms(ProgramState* state) const {
    state->setUniformInt("isOpType", m_iOpType);
    state->setUniformVec4("veil", m_veil);
}
