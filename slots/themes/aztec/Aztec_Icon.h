// Aztec's symbols.
#pragma once

#include "slots/families/tall/Slot_TallIcon.h"

namespace SLOTCOMMON_NS {

// A plate of the symbol's height, its frame, and its picture.
class Aztec_Icon : public Slot_TallIcon {
public:
    explicit Aztec_Icon(Slot_BaseRoller* reel = nullptr);

    // While a silver symbol changes: it has the golden frame already, and pictures flicker in that.
    void ChangeYBYIconBj();
    void SetYBJIcon(int symbol);

    // Any two sprites show the plate and the picture of a symbol.
    static void DrawSymbol(Sprite* plate, Sprite* picture, int symbol, int height, bool isBlurred = false);

protected:
    void Draw(bool isBlurred) override;

private:
    void ShowFrame(int frame);

    WeakRef<Sprite> m_pOverlay;
    WeakRef<Scale9Sprite> m_pFrame;
};

}  // namespace SLOTCOMMON_NS
