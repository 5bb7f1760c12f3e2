// The feast of a jackpot.
#pragma once

#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

// Counts the coins up in so many seconds. After that a tap ends it, and in any case it ends ten seconds after
// it began; the view removes it.
class Missile_BounsWin : public PZGameLayer {
public:
    Missile_BounsWin(BIGameCallBack* view, int tier, int64_t coins, float seconds)
        : m_pCallBack(view), m_iTier(tier), m_llCoins(coins), m_fSeconds(seconds) {}
    void onEnter() override;

private:
    void CountCoins();
    void scheduleAutoGet(float) { Command(m_pCallBack, kJackpotShown); }

    const ViewRef m_pCallBack;
    const int m_iTier;
    const int64_t m_llCoins;
    const float m_fSeconds;
    bool m_bCounted = false;
};

}  // namespace ns_brmissile
