// LuckyNeko's symbols.
#pragma once

#include "slots/families/tall/Slot_TallIcon.h"

namespace SLOTCOMMON_NS {

// A box of the symbol's height, its frame, its picture, and a word below scatters, wilds and cats.
class LuckyNeko_Icon : public Slot_TallIcon {
public:
    explicit LuckyNeko_Icon(Slot_BaseRoller* reel = nullptr);

    // A cat wears its badge until that has flown to the multiplier.
    void SetX2(bool wears);
    bool HasX2() const;

protected:
    void Draw(bool) override;

private:
    void DrawCaption();

    WeakRef<Sprite> m_pBox, m_pFrame, m_pCaption;
    bool m_bWearsBadge = true;
};

}  // namespace SLOTCOMMON_NS
