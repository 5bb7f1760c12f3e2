// A coin, a spark or a digit in a fish game.
#pragma once

#include "script/casual/Pooled.h"

// A plain sprite from CasualObjectPool, which goes back when it leaves the stage.
class NSprite : public Sprite, public MemChecked<NSprite> {
public:
    // As good as new, but for its picture.
    void Init();
    void onEnter() override;
    void onExit() override;
};
