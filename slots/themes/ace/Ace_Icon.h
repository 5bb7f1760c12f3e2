// A symbol on the reels of Ace and Ace2.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"
#include "slots/themes/ace/Ace_Style.h"

namespace SLOTCOMMON_NS {

// It's given a CellCode. All but the scatter lie on a card, a plain or a golden one. A code that makes no
// sense leaves the pictures as they are.
class Ace_Icon : public Slot_PictureIcon {
public:
    Ace_Icon(Slot_BaseRoller* reel, const Ace_Style& style);

    void onEnter() override;
    void setIcon(int code) override;
    // Writes a number on it, for the developer.
    void SetIconIndex(int number);

protected:
    std::string PictureOf(int id) const override { return m_ace.Symbol(id); }

private:
    const Ace_Style& m_ace;
    WeakRef<Sprite> m_pCardBack, m_pGoldenBack;
};

}  // namespace SLOTCOMMON_NS
