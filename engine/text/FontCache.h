// Fonts stay loaded when their last label has gone, and so do their textures.
#pragma once

namespace engine {

// Lets go of those that no label uses.
void removeUnusedFonts();

}  // namespace engine
