#pragma once

#include "framework/PZGameLayer.h"

// The panel itself, from its scene file: a place for the game, a button that builds it, and one that closes.
class WorkbenchMainLayer : public PZGameLayer {
public:
    void onEnter() override;
};
