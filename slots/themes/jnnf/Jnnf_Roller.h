// Jnnf's symbols, its five reels, and the board of its ox game.
#pragma once

#include "slots/families/threepots/ThreePotsIcon.h"
#include "slots/families/threepots/ThreePotsRoller.h"
#include "slots/framework/reels/Slot_RespinBoard.h"

namespace SLOTCOMMON_NS {

class Jnnf_Icon : public ThreePotsIcon {
public:
    static constexpr const char *kFrame = "jnnf_icon_%d.png", *kOxFrame = "jnnf_icon_%d_2.png";
    explicit Jnnf_Icon(Slot_BaseRoller* reel) : ThreePotsIcon(reel, kFrame) {}
    void setIcon(int id) override { ShowSymbol(id, kFrame, kOxFrame); }
};

class Jnnf_Roller : public ThreePotsRoller {
public:
    static constexpr int kBestSymbol = 3;
    explicit Jnnf_Roller(Slot_BaseMainUILayer* screen);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Jnnf_Icon>(this); }
    int getItemRandId() override;
};

class Jnnf_SingleRoller : public Slot_CellRoller {
public:
    explicit Jnnf_SingleRoller(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    using Slot_CellRoller::setItemVisble;
    // Below an ox only its ground is seen.
    void setItemVisble(bool visible) { m_pWindow->setVisible(visible); }
    // Any symbol but an ox.
    void setIcon() { setFirstResult(getItemFirstRandId()); }
    static int getItemFirstRandId();

protected:
    Slot_BaseIcon* NewIcon() override;
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override { icon->setIcon(getItemRandId()); }
};

// All of its cells spin, and stop column by column. Larger boards reach further up.
class Jnnf_OxBoard : public Slot_RespinBoard {
public:
    Jnnf_OxBoard(Slot_BaseMainUILayer* screen, int size);
    void onEnter() override;
    int OxSize() const { return m_iSize; }

protected:
    int RollTimeOf(int cell, int turn) const override;

private:
    const int m_iSize;
};

}  // namespace SLOTCOMMON_NS
