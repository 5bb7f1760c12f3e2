// What the hands of the small game pay.
#pragma once

#include "framework/PZGameLayer.h"

// Keeps touches from the game until it's closed.
class VK_SamllGameRuleLayer : public PZGameLayer {
public:
    void onEnter() override;
};
