// How feature cards work.
#pragma once

#include "framework/PZGameLayer.h"

// Belongs into the middle of the screen.
class VK_FeatureGiftPackagesRuleLayer : public PZGameLayer {
public:
    void onEnter() override;
};
