// The jackpot's bar above the table.
#pragma once

#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

// The pool, and below it either the least stake that takes part or the player's streak on its way to the
// jackpot. A tap opens the jackpot's rules.
class Missile_JackpotLayer : public PZGameLayer {
public:
    explicit Missile_JackpotLayer(BIGameCallBack* view) : m_pCallBack(view) {}
    void onEnter() override;

    // A higher pool rolls up.
    void SetJPMoney(int64_t pool);
    void RefreshJPProgress();
    void SetCanShowRule() { m_pBtnRule->setEnabled(true); }

private:
    void ShowPool(int64_t pool);
    void ShowSegments(int count, int lit);

    const ViewRef m_pCallBack;
    RefPtr<ui::Button> m_pBtnRule;
    RefPtr<Label> m_pPool, m_pLockText;
    RefPtr<Node> m_pLock, m_pStreak, m_pSegments;
    int64_t m_llShown = 0;
};

}  // namespace ns_brmissile
