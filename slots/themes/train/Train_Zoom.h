// What comes closer in Train when one more coin would make the difference.
#pragma once

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// Holds it, and rests at (0, 0).
class Train_Zoom : public Node {
public:
    // It rises so far while it grows.
    explicit Train_Zoom(float lift) : m_fLift(lift) {}

    // Grows and then trembles, or goes back. False if it is so already.
    bool Focus(bool on);
    // Once, for a coin that has landed.
    void Shake();

private:
    const float m_fLift;
    bool m_bFocused = false;
};

}  // namespace SLOTCOMMON_NS
