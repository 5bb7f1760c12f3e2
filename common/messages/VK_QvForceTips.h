// Guides that leave the player only one thing to tap.
#pragma once

#include "common/messages/VK_QvLobbyTipsNode.h"
#include "framework/PZGameLayer.h"

// Darkens the whole screen but for a rectangle, through which touches go, and points at that with a bubble
// and a hand. There is only one; a new one replaces the old one.
class VK_QvForceTips : public PZGameLayer {
public:
    static VK_QvForceTips* sharedForceTips();

    // All places are points of the layer. If that isn't on stage, nothing happens.
    void ShowForceTips(PZGameLayer* layer, const Rect& opening, const Vec2& bubble, const Vec2& hand,
                       const std::string& text, const TipsLook& look = {});
    void CloseForceTips() { removeFromParent(); }

    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

private:
    Node* CreateCover() const;

    Rect m_opening;
};
