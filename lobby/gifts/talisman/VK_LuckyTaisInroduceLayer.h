// The page that tells what talismans are.
#pragma once

#include "framework/PZGameLayer.h"

class VK_LuckyTaisInroduceLayer : public PZGameLayer {
public:
    void onEnter() override;
};
