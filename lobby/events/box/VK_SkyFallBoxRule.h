// The rules of the boxes that fall from the sky.
#pragma once

#include "app/Dialogs.h"
#include "lobby/events/EventParts.h"

// A touch beside it closes it, and goes on to what lies there.
class VK_SkyFallBoxRule : public PZGameLayer {
public:
    void onEnter() override {
        PZGameLayer::onEnter();
        m_pBg = AddScene(this, "csd/GameSkyFallGiftRuleNode.csb")->find("BG");
        events::HearTouches(this);
    }

    bool onTouchBegan(Touch* touch, Event*) override {
        if (events::IsTouchOn(m_pBg.get(), *touch)) return true;
        removeFromParent();
        return false;
    }

private:
    WeakRef<Node> m_pBg;
};
