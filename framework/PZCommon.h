// What the application does inside the engine's own work.
#pragma once

#include "framework/framework.h"

class PZCommon : public Hooks {
public:
    // Gives the engine these hooks and the touch manager; again, it does nothing.
    static void Install();

    void removeDeferredChildren() override;
    void purgeUnusedResources() override;
    std::optional<std::string> readImageFile(const std::string& fullPath) override;
};
