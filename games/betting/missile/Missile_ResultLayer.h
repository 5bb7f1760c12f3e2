// The page for a round that the player has survived.
#pragma once

#include "common/CountUp.h"
#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

// Its skeleton sets the pace: when the win runs down here while the view counts it up on the worktop, and
// when the page goes.
class Missile_ResultLayer : public PZGameLayer {
public:
    Missile_ResultLayer(BIGameCallBack* view, int64_t win) : m_pCallBack(view), m_llWin(win) {}
    void onEnter() override;
    void update(float) override;

private:
    Node* CreateAmountRow();
    void ShowAmount();
    // Each happens once.
    void CountWin();
    void Close();

    const ViewRef m_pCallBack;
    const int64_t m_llWin;
    CountUp m_moved{42};  // to the worktop
    RefPtr<Node> m_pDark, m_pCoin;
    RefPtr<Label> m_pAmount;
    bool m_bCounted = false, m_bClosing = false;
};

}  // namespace ns_brmissile
