// The values that a player has passed on, in a row at his seat.
#pragma once

#include "framework/PZGameLayer.h"

namespace ns_zuzadujl_qv_game {

// Each value once, in the order first seen.
class ZuZaduJL_PassCardVal : public PZGameLayer {
public:
    enum Alignment { kFromAnchor = -1, kCentred = 0, kUpToAnchor = 1 };

    void initPassCardVal(const Vec2& anchor, Alignment alignment);
    void AddPassCardVal(int pips);
    void ResetAllCardPosition();
    void RemoveAllCardVal() { removeAllChildren(); }

private:
    Vec2 m_ptAnchor;
    Alignment m_iAlignment = kCentred;
};

}  // namespace ns_zuzadujl_qv_game
