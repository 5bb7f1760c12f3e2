// Sakura's symbols, and the two kinds of reels that roll them.
#pragma once

#include "slots/families/tall/Slot_TallIcon.h"
#include "slots/families/tall/Slot_TallRoller.h"

namespace SLOTCOMMON_NS {

// A picture on a tile. The wild has no tile.
class Sakura_Icon : public Slot_TallIcon {
public:
    explicit Sakura_Icon(Slot_BaseRoller* reel);
    // Empty if there is none.
    static std::string TileName(int symbol, int height, bool isBlurred = false);

protected:
    void Draw(bool isBlurred) override;

private:
    WeakRef<Sprite> m_pIconBgSprite, m_pIconSprite;
};

// Reel r shows column r + 1. The first one only rolls symbols of one row.
class Sakura_Roller : public Slot_TallRoller {
public:
    Sakura_Roller(Slot_BaseMainUILayer* screen, int reel);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Sakura_Icon>(this); }
};

// A cell of the first column. In a cascade it drops one new symbol, if its old one has gone.
class Sakura_SingleRoller : public Slot_BaseHeightenedRoller {
public:
    Sakura_SingleRoller(Slot_BaseMainUILayer* screen, int cell);
    void stopRoll(bool now = false) override { Slot_BaseRoller::stopRoll(now); }

protected:
    Slot_BaseIcon* NewIcon() override { return make<Sakura_Icon>(this); }
    int getItemRandId() override;
    int RollTime() const override;
    int FallDelay() const override;
    void OnSymbolAtRest(int place) override;

private:
    const int m_iCell;
    size_t m_iNextOfStrip = 0;
};

}  // namespace SLOTCOMMON_NS
