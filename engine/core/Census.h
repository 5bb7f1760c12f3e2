// How many of the engine's objects exist. A number that grows from visit to visit tells of a leak that no
// leak checker finds, since something still holds what is left.
#pragma once

namespace engine {

struct Census {
    int nodes = 0, textures = 0, listeners = 0, timers = 0;
};

// Main thread only, as these objects are.
inline Census census;

}  // namespace engine
