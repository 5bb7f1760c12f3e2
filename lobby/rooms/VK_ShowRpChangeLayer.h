// Reminds the player of the award exchange.
#pragma once

#include "framework/PZGameLayer.h"

class VK_QvGameRoomLayer;

// Pops up over the list of rooms once the player has tickets enough. It leads to the exchange, or has the
// list point at the way there.
class VK_ShowRpChangeLayer : public PZGameLayer {
public:
    explicit VK_ShowRpChangeLayer(VK_QvGameRoomLayer* owner);
    void onEnter() override;

private:
    void OnBtnGoToChange();
    void OnBtnClose();

    const WeakRef<VK_QvGameRoomLayer> m_pOwner;
};
