// Sprites that are drawn with shader programs of our own.
#pragma once

#include "framework/framework.h"

// The programs lie in the engine's cache under names of their own, so that sprites of one kind share theirs.
// They are dropped while the application is in the background, and built again by the sprites that are on
// stage when it comes back.
class ShaderSprite : public Sprite {
public:
    using Sprite::initWithTexture;
    bool initWithTexture(Texture2D* texture, const Rect& rect, bool rotated = false) override;
    // Drops all of them. The sprites keep what they have.
    static void ReleaseAllSaveProgram();

protected:
    // Empty while the engine's usual program will do.
    virtual std::string ProgramName() const = 0;
    // Behind the precision, "v_color", "v_texCoord" and "u_texture".
    virtual const char* FragmentText() const = 0;
    virtual void SetUniforms(ProgramState* state) const = 0;

    // To be called whenever the name or a uniform has changed.
    void initProgram();

private:
    void Listen(const char* event, std::function<void()> function);

    bool m_bListens = false;
};
