// A symbol on Train's reels and on its board.
#pragma once

#include "slots/families/aboard/AllAboardRoller.h"

namespace SLOTCOMMON_NS {

class Train_Icon : public AllAboardIcon {
public:
    explicit Train_Icon(Slot_BaseRoller* reel) : AllAboardIcon(reel, "slot_vado_symbols_%d.png") {}

    // One that passes by has any coins; on a cell a bonus symbol has those of its group.
    void setIcon(int id) override;
    void setIcon(int id, int cell);
    void setMaskIcon(int id) override;

private:
    void ShowPlain(int id);
    void ShowCoins(const std::vector<int>& kinds);
    void CreateMask();

    WeakRef<Sprite> m_pBonusBg, m_pMaskStencil;
};

}  // namespace SLOTCOMMON_NS
