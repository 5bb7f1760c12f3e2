// A picture cut out along the shape of another one.
#pragma once

#include "common/pictures/ShaderSprite.h"

// Shows its picture only where the stencil isn't transparent. The stencil is stretched over the whole
// texture.
class SpriteClip : public ShaderSprite {
public:
    // Null if there is no such picture. Without its stencil the picture shows as it is.
    static SpriteClip* create(const std::string& file, const std::string& stencil);
    // An empty name changes nothing. Without `rebuild` the new stencil waits until the picture is set.
    void setStencil(const std::string& file, bool rebuild = true);

protected:
    std::string ProgramName() const override;
    const char* FragmentText() const override;
    void SetUniforms(ProgramState* state) const override;

private:
    RefPtr<Texture2D> m_pStencil;
    std::string m_strStencil;
};
