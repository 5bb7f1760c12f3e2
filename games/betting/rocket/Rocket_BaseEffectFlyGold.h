// The shower of coins for a cash-out.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

// Spinning coins hop out around the start, and then fly to the end one after the other. When the last one has
// arrived it removes itself and tells the view.
class Rocket_BaseEffectFlyGold : public PZGameLayer {
public:
    Rocket_BaseEffectFlyGold(BIGameCallBack* view, int coins, const Vec2& start, const Vec2& end)
        : m_pView(view), m_iCoins(coins), m_ptStart(start), m_ptEnd(end) {}
    void onEnter() override;

private:
    void BornGold();
    // Those that were born last leave first.
    void fly(Node* coin, size_t coinsBefore);
    // Up to so far from the start.
    Vec2 RandPos(int x, int y) const;
    void allFlyEnd();

    const ViewRef m_pView;
    const int m_iCoins;
    const Vec2 m_ptStart, m_ptEnd;
    std::vector<RefPtr<Node>> m_vcCoins;
};

}  // namespace ns_brrocket
