// The offer of hammers for the activity of digging.
#pragma once

#include <array>

#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

// A package for each tier that isn't finished, or for one tier. It belongs into the middle of the screen, and
// stays open after a purchase. Who closes it without one is led to the shop.
class VK_DigDigGiftLayer : public VK_QvFristChargeLayer {
public:
    VK_DigDigGiftLayer(IGameBaseCallBack* host, PZGameLayer* parent, int type);

    void onEnter() override;
    void OnBtnClose(Ref* sender);

    // --- to be set before it enters
    int m_iKind = 0;  // the tier; 0 is all
    std::function<void(Ref* sender)> m_funcClose;

private:
    void ShowAllTiers();
    // Packages count from 0.
    void CreateAni(int package, float x);
    void CreateOneAni(int package, const Vec2& place, const Vec2& countPlace);
    void ShowCount(int package);
    void OnBtnCheck(Ref* sender, int package);

    void PrepareRequest(LobbyComVacInfo& request) override;
    void CallBackVacSuccessToDo(int64_t coins) override;
    void FlyCzAni(int package);

    ChargeCatalogue::Items m_vcGiftInfo;
    std::array<WeakRef<SkeletonAnimation>, 3> m_pAniCz;
    bool m_bBuySuc = false;
};
