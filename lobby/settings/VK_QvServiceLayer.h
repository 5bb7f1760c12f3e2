// Customer service, where the server names no page for it.
#pragma once

#include "framework/PZGameLayer.h"

// A text and the way to the fan page. It opens over the lobby and over the login, and needs neither.
class VK_QvServiceLayer : public PZGameLayer {
public:
    VK_QvServiceLayer() { SetNeedDiableOtherTouch(true); }
    void onEnter() override;

private:
    static void onBtnFBFanpage(Ref* sender);
};
