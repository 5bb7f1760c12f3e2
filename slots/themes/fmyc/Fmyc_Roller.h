// Fmyc's reels, their symbols, and what hides those below a wild.
#pragma once

#include "common/pieces/Skeletons.h"
#include "slots/families/threepots/ThreePotsIcon.h"
#include "slots/families/threepots/ThreePotsRoller.h"

namespace SLOTCOMMON_NS {

// A wild has no picture here: the effects show it.
class Fmyc_Icon : public ThreePotsIcon {
public:
    explicit Fmyc_Icon(Slot_BaseRoller* reel) : ThreePotsIcon(reel, "fmyc_Symbol_%d.png") {}
    void setIcon(int id) override;
};

// The ground and the frame of a wild, in its colour.
class Fmyc_ItemMask : public Node {
public:
    explicit Fmyc_ItemMask(int place) : m_iPlace(place) {}
    // That of a new wild waits until this has flown in.
    void setAppearAni(bool isNew);

    int m_iPlace;  // from the bottom; where it stands or climbs to
};

class Fmyc_Roller : public ThreePotsRoller {
public:
    explicit Fmyc_Roller(Slot_BaseMainUILayer* screen);
    void onEnter() override;

    // Masks for the cells of its column that are 1: wilds that stand there, or new ones.
    void setWildBgAppear(std::span<const int32_t> wilds, bool areNew);
    // They climb a row. Those that have left the window go.
    void setWildBgUp();
    void setWildBgDisAppear() { m_pMaskLayer->removeAllChildren(); }

protected:
    Slot_BaseIcon* NewIcon() override { return make<Fmyc_Icon>(this); }
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override { icon->setIcon(getItemRandId()); }

private:
    std::vector<Fmyc_ItemMask*> Masks() const;

    WeakRef<Node> m_pMaskLayer;
};

namespace Fmyc {
// A wild, or what goes with it, climbs a row.
void Climb(Node* node, bool leaves);
}  // namespace Fmyc

}  // namespace SLOTCOMMON_NS
