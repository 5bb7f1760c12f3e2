// A mahjong tile.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"
#include "slots/themes/mahjong/MahjongStyle.h"

namespace SLOTCOMMON_NS {

// It's given a CellCode: a face on a white or a golden tile. Scatters and wilds are only their face. A code
// that makes no sense leaves the pictures as they are.
class Mahjong_Icon : public Slot_PictureIcon {
public:
    Mahjong_Icon(Slot_BaseRoller* reel, const MahjongStyle::Tiles& look)
        : Slot_PictureIcon(reel, look.pictures + "%d.png", look.coinPlace), m_look(look) {}

    void onEnter() override;
    void setIcon(int code) override;
    void setMhIcon(int code) override { Show(code, true); }
    // Of its pictures.
    int ShownCode() const { return m_iShownCode; }

private:
    void Show(int code, bool isBlurred);

    const MahjongStyle::Tiles& m_look;
    WeakRef<Sprite> m_pTile, m_pRim;
    int m_iShownCode = 0;
};

}  // namespace SLOTCOMMON_NS
