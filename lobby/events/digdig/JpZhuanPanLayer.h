// The wheel at the end of a tier of dig-dig.
#pragma once

#include <array>

#include "common/WheelSpin.h"
#include "framework/PZGameLayer.h"

class VK_DigDigMainLayer;

// Three rings, spun once. They stop one after the other, on an arrow that leads inwards or on the prize that
// the server has named. It's a child of the main window, which makes its request.
class JpZhuanPanLayer : public PZGameLayer {
public:
    JpZhuanPanLayer(VK_DigDigMainLayer* owner, int tier) : m_pMainLayer(owner), m_iType(tier) {}

    void onEnter() override;
    void CallBackSetRes(int kind, int64_t money);
    // There will be no prize.
    void StopRound();

private:
    void AddRing(int ring);
    void AddGrandPrize();
    // Of all rings, counted from the outer one's first.
    std::vector<int> SegmentsWith(int kind) const;
    void OnBtnStart();
    void StartRound(int ring);
    void AimRing();
    void ShowLanding();
    void ZhuanPanEnd();
    void ShowPrize();
    bool GoesOn() const { return m_iCurRing < m_iResRing; }

    VK_DigDigMainLayer* const m_pMainLayer;
    const int m_iType;
    RefPtr<Node> m_pWheel;
    std::array<RefPtr<Node>, 3> m_pRing, m_pRingTop;  // the second holds effects, and doesn't turn
    RefPtr<SkeletonAnimation> m_pLampAni, m_pBtnAni;
    WheelSpin m_spin;
    bool m_bBusy = true;
    int m_iCurRing = 0, m_iResRing = 0, m_iResPos = 0;
    int64_t m_llResMoney = 0;
};
