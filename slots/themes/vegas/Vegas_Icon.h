// One symbol of Vegas.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

// Its pictures have the size of three cells by three, and are scaled down for one. Use it once it's on stage.
class Vegas_Icon : public Slot_PictureIcon {
public:
    explicit Vegas_Icon(Slot_BaseRoller* reel = nullptr) : Slot_PictureIcon(reel, "big_icon_%d.png") {}

    void onEnter() override;
    void setIcon(int id) override;
    void setBigIcon(int id);
    // The coins of a money symbol. The code of a jackpot or a multiplier turns any symbol into that.
    void setIconLabel(int64_t value);
    // Dims all but those that a respin holds.
    void setColor();
    using Slot_PictureIcon::setColor;

private:
    void ShowSymbol(int id);

    bool m_bBig = false;
    WeakRef<Label> m_pValueLabel;
};

}  // namespace SLOTCOMMON_NS
