// A picture whose texture goes with the screen that uses it.
#pragma once

#include "framework/PZGameLayer.h"

class PZImageSprite : public Sprite {
public:
    // Null if there is no such picture. The layer, if there is one, counts its use.
    static PZImageSprite* spriteWithFile(const std::string& file, PZGameLayer* layer);
};
