// A symbol on a MultiplierBoard.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

// A multiplier gets its value (setBounsNum) before its id, and carries it as a label.
class Slot_MultiplierIcon : public Slot_PictureIcon {
public:
    using Slot_PictureIcon::Slot_PictureIcon;

    void setIcon(int id) override;
    void SetBonusLabelVisiable(bool visible);
    // Its value has been collected.
    void RemoveValue();

protected:
    virtual Label* NewValueLabel() const = 0;

private:
    WeakRef<Label> m_pValueLabel;
};

}  // namespace SLOTCOMMON_NS
