// The rules of the slot challenge, in three pictures.
#pragma once

#include "framework/PZGameLayer.h"

// Its middle is at (0, 0).
class VK_SlotChallengeLayer : public PZGameLayer {
public:
    void onEnter() override;
    void onBtnClose(Ref* sender);
};
