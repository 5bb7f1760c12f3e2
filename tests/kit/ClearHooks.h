// For tests that stand in for a room, or want to be without one.
#pragma once

#include <string_view>

#include "framework/Hook.h"

// Empties the hooks of every header that has this in its path.
inline void ClearHooks(std::string_view path) {
    for (AnyHook* hook : AnyHook::All())
        if (std::string_view(hook->Where().file_name()).find(path) != std::string_view::npos) hook->Clear();
}
