#include "games/holdem/chips/BTHem_SingleChip.h"

#include "games/holdem/BTHem_TableInfo.h"

namespace ns_bouns_them_qv_game {

Sprite* CreateChip(int64_t value) {
    return BTHem_Tool::CreateSmallChips(value, State().GetChipIndexByMoney(value));
}

BTHem_SingleChip::BTHem_SingleChip(int64_t value, const Vec2& skew, float degrees) : m_ptSkew(skew) {
    setVisible(false);
    setCascadeOpacityEnabled(true);
    setRotation(degrees);
    PutAt(this, CreateChip(value))->getChildByName("pLabNum")->setRotation(-degrees);
}

}  // namespace ns_bouns_them_qv_game
