/*
 * Multiplies a picture's alpha by that of a stencil, sampled at the same texture coordinates.
 * setStencil only records the stencil; ShaderSprite::initProgram then reads it through the name
 * and the uniforms. Until both textures are there the name is empty, and no program is set.
 */
#include "common/pictures/SpriteClip.h"

SpriteClip* SpriteClip::create(const std::string& file, const std::string& stencil) {
    auto* sprite = make<SpriteClip>();
    // Before initWithFile, which builds the program when the texture is set; a rebuild here would
    // find no texture yet.
    sprite->setStencil(stencil, false);
    return sprite->initWithFile(file) ? sprite : nullptr;
}

void SpriteClip::setStencil(const std::string& file, bool rebuild) {
    if (file.empty() || file == m_strStencil) return;
    Texture2D* stencil = TextureCache::getInstance()->addImage(file);
    if (stencil && stencil == m_pStencil) return;
    m_strStencil = file;
    m_pStencil = stencil;
    if (rebuild) initProgram();
}

std::string SpriteClip::ProgramName() const {
    if (!m_pStencil || !getTexture()) return {};
    // For example "round.png" over a picture without alpha gives "round.png_0".
    return m_strStencil + (getTexture()->hasAlpha() ? "_1" : "_0");
}

// The colours of pictures with an alpha channel are multiplied by it, so they must shrink with it.
const char* SpriteClip::FragmentText() const {
    return R"(
uniform sampler2D tex_mask;
uniform int isPng;
void main() {
    float mask = texture2D(tex_mask, v_texCoord).a;
    vec4 color = v_color * texture2D(u_texture, v_texCoord);
    gl_FragColor = isPng != 0 ? color * mask : vec4(color.rgb, color.a * mask);
})";
}

void SpriteClip::SetUniforms(ProgramState* state) const {
    // Needs no check for null: initProgram comes here only with a name, and that takes both
    // textures.
    state->setUniformInt("isPng", getTexture()->hasAlpha());
    state->setUniformTexture("tex_mask", m_pStencil);
}
