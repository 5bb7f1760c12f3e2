/*
 * Draws a rectangle as one quad whose lower corners carry one colour and whose upper corners the
 * other.
 */
#include "engine/ui/Box.h"

namespace engine::ui {

void drawBox(Renderer& renderer, const DrawOptions& options, const Mat4& transform, const Rect& box,
             const Color4F& above, const Color4F& below) {
    const Quad quad{{{{box.getMinX(), box.getMinY(), 0}, below, {}},
                     {{box.getMaxX(), box.getMinY(), 0}, below, {}},
                     {{box.getMinX(), box.getMaxY(), 0}, above, {}},
                     {{box.getMaxX(), box.getMaxY(), 0}, above, {}}}};
    DrawOptions plain = options;
    // Replaces the caller's blending in a copy, as these colours aren't multiplied by alpha; the
    // other options stay.
    plain.blend = BlendFunc::ALPHA_NON_PREMULTIPLIED;
    renderer.drawQuads(plain, transform, {&quad, 1});
}

}  // namespace engine::ui
