// The window with the player's three boxes.
#pragma once

#include <array>

#include "framework/PZGameLayer.h"
#include "lobby/events/box/SkyFallBox.h"

class VK_QvSkyFallBoxLayer;

// A card for each place. It's a child of the layer that keeps the boxes.
class VK_SkyFallBoxUI : public PZGameLayer {
public:
    explicit VK_SkyFallBoxUI(VK_QvSkyFallBoxLayer* boxes) : m_pBoxes(boxes) {}

    void onEnter() override;
    void RefreshBoxUI();
    void OnRefreshOneBox(int place);

    // --- for its cards
    const VK_QvSkyFallBoxLayer& Boxes() const { return *m_pBoxes; }
    void CallBackBtnGetReward(int place);
    void CallBackClickBox(int place);

private:
    void ShowNewPlaeyrTips();

    VK_QvSkyFallBoxLayer* const m_pBoxes;
    std::array<WeakRef<Node>, sky_fall::kPlaces> m_pHolder;
};
