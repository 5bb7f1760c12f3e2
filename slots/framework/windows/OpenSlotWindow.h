// How slot screens open the windows that the headers beside this one name, each with what its request holds
// beside the host. The id is the game, if nothing else is said. Windows that the lobby opens too are in
// lobby/main/FeatureWindows.h.
#pragma once

#include <string>

#include "framework/Windows.h"

namespace SLOTCOMMON_NS {

// A new window, which the caller adds. Null if there is none, or if it isn't of that class.
template <class Window = Node>
Window* OpenSlotWindow(const std::string& name, const WindowRequest& request = {}) {
    return dynamic_cast<Window*>(Windows::Open(name, request));
}

}  // namespace SLOTCOMMON_NS
