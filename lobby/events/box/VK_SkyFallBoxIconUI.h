// One of the player's places for a box.
#pragma once

#include "framework/PZGameLayer.h"
#include "lobby/events/box/SkyFallBox.h"

class VK_SkyFallBoxUI;

// A card in the window of boxes. It follows its box from counting over claimable to expired; for another box
// the window makes a new card.
class VK_SkyFallBoxIconUI : public PZGameLayer {
public:
    VK_SkyFallBoxIconUI(VK_SkyFallBoxUI* window, int place) : m_pWindow(window), m_iIndex(place) {}

    void onEnter() override;
    void OnTimer(int) override;

private:
    const UserTJBXActOneBoxInfo& Box() const;
    void AddEmptyPlace();
    void ShowState();
    Node* AddPlate();
    void AddClaimBubble();
    void ShowExpired();
    void ShowTime();

    VK_SkyFallBoxUI* const m_pWindow;
    const int m_iIndex;
    sky_fall::BoxState m_state = sky_fall::BoxState::Empty;  // that is shown
    WeakRef<Node> m_pStateNode;
    WeakRef<Label> m_pTimeLabel;
};
