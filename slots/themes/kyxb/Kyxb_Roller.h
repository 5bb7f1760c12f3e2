// Kyxb's reels and symbols.
#pragma once

#include "slots/families/cascade/Slot_CascadeRoller.h"
#include "slots/families/cascade/Slot_FramedIcon.h"

namespace SLOTCOMMON_NS {

class Kyxb_Icon : public Slot_FramedIcon {
public:
    explicit Kyxb_Icon(Slot_BaseRoller* reel)
        : Slot_FramedIcon(reel, "XB_symbol_icon%d.png", "XB_symbol_icon_bg.png") {}
};

// Its column says how high it is. It's open at the top, where the screen's frame covers what rolls and falls;
// at rest it hides the symbols up there. The last column falls first.
class Kyxb_Roller : public Slot_CascadeRoller {
public:
    explicit Kyxb_Roller(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    void setIndex(int column) override;
    void setItemVisble(int id, bool show) override;
    void doDownIconAni(bool onlyTheRest = false) override;

protected:
    Slot_BaseIcon* NewIcon() override { return make<Kyxb_Icon>(this); }
    int getItemRandId() override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    void ChangeSpeed() override;
    void OnRebound() override;
    void OnPlaced() override;
    void SortRoller() override;
    int FallDelay() const override;
    void OnSymbolLanded(int place, bool first) override;

private:
    void HideSpares();
};

}  // namespace SLOTCOMMON_NS
