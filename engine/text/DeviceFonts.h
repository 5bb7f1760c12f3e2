// The fonts that a phone has for all the scripts of the world.
#pragma once

namespace engine {

class Face;

// Null if none of them has the character, as on a desktop.
const Face* deviceFaceWith(char32_t character);

}  // namespace engine
