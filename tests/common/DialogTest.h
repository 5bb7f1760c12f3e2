// A screen on which message boxes, tips and award pop-ups appear, with art for them.
#pragma once

#include "framework/PZGameLayer.h"
#include "tests/kit/DialogArt.h"
#include "tests/kit/GameTest.h"

class DialogTest : public GameTest {
protected:
    DialogTest() {
        WriteDialogArt(shipped);
        screen = PZGameLayer::create();
        scene->addChild(screen);
        screen->AddPlist("VK_lobby_ui.plist");
        screen->AddPlist("comm_msg_box_res.plist");
        screen->addChild(LayerColor::create({90, 130, 170, 255}));
    }

    RefPtr<PZGameLayer> screen;
};
