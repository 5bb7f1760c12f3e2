// The relief that was given, and as much again for a share.
#pragma once

#include "lobby/events/relief/ReliefWindow.h"

// No code opens it at present.
class GameJiuJiShareLayer : public ReliefWindow {
public:
    // Pays without the share.
    void CallBackAutoGetAward() { Earn(); }

private:
    void BuildOffer() override;
    void OnBtnShare();
};
