// Does the player want to use his free spins now?
#pragma once

#include "framework/PZGameLayer.h"
#include "lobby/logic/records/Shop.h"

class VK_PackageDetails;

// It lies on the bag, which enters their game.
class VK_PackageBuyFutreUseLayer : public PZGameLayer {
public:
    VK_PackageBuyFutreUseLayer(const VK_ItemInfo& item, VK_PackageDetails* bag);

    void onEnter() override;

private:
    void OnBtnUsed();

    const VK_ItemInfo m_ItemInfo;
    const WeakRef<VK_PackageDetails> m_pPackageDetails;
};
