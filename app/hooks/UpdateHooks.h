// What the lobby's logic leaves to update/.
#pragma once

#include <string>

#include "framework/Hook.h"

class PZGameLayer;

struct UpdateHooks {
    // The error of an update that has fetched all but some files.
    static constexpr int kAllButSomeFiles = 106;
    // Updates the resources that the list names, into the writable folder, and tells the layer how it goes.
    // False if that can't be done.
    static inline Hook<bool(const std::string& listUrl, PZGameLayer* layer)> updateResources;
    // Ends that update; the layer hears no more of it.
    static inline Hook<void(PZGameLayer* layer)> stopResourceUpdate;
};
