// One chip of a stack.
#pragma once

#include "framework/PZGameLayer.h"

namespace ns_bouns_them_qv_game {

// It's hidden until its stack shows it.
class BTHem_SingleChip : public PZGameLayer {
public:
    // The amount on it stays level however it's turned.
    BTHem_SingleChip(int64_t value, const Vec2& skew, float degrees);
    void SetPosWithSkew(const Vec2& point) { setPosition(m_ptSkew + point); }
    void ResetSingleChipState() { setVisible(false); }

private:
    const Vec2 m_ptSkew;
};

// In the colour that the table has for that value.
Sprite* CreateChip(int64_t value);

}  // namespace ns_bouns_them_qv_game
