// A reel of mahjong tiles.
#pragma once

#include "slots/families/cascade/Slot_CascadeRoller.h"
#include "slots/themes/mahjong/MahjongStyle.h"

namespace SLOTCOMMON_NS {

class Mahjong_Icon;

// It's open at both ends, where the screen's frame covers what rolls and falls; the tile that has last gone
// by peeks out below the lowest row. A fast stop lets it run out.
class Mahjong_Roller : public Slot_CascadeRoller {
public:
    Mahjong_Roller(Slot_BaseMainUILayer* screen, const MahjongStyle& look);
    void onEnter() override;
    void stopRoll(bool now = false) override { Slot_BaseHeightenedRoller::stopRoll(now); }

protected:
    // Of the next tile that passes by.
    virtual bool PassesInGold();

    Slot_BaseIcon* NewIcon() override;
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    void updateRoller() override;
    void ChangeSpeed() override;
    void SortRoller() override;
    void OnPlaced() override {}
    void OnSymbolLanded(int place, bool first) override;
    void OnSymbolAtRest(int place) override;

private:
    // That tile has left the rows, and is about to show another one at the top.
    void KeepBelow(const Slot_BaseIcon& tile);

    const MahjongStyle& m_look;
    WeakRef<Mahjong_Icon> m_pBelow;
    int m_iOrder = 0;  // each tile that comes lies behind the one below it
};

}  // namespace SLOTCOMMON_NS
