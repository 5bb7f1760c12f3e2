// Covers dig-dig while it waits for the server.
#pragma once

#include "framework/ModalMask.h"
#include "framework/PZGameLayer.h"

// Its origin is the middle of the screen.
class ColorLoding : public PZGameLayer {
public:
    void onEnter() override {
        PZGameLayer::onEnter();
        AddModalMask(this);
        Sprite* wheel = Sprite::create("webView_icon_loading.png");
        wheel->runAction(RepeatForever::create(RotateBy::create(1, 360)));
        addChild(wheel);
    }
};
