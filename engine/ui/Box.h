#pragma once

#include "engine/draw/Renderer.h"

namespace engine::ui {

// A rectangle in one colour, or in one that turns into another from above to below.
void drawBox(Renderer& renderer, const DrawOptions& options, const Mat4& transform, const Rect& box,
             const Color4F& above, const Color4F& below);

}  // namespace engine::ui
