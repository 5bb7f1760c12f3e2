// Symbols that are pictures of a sprite sheet, as in nearly every theme.
#pragma once

#include <string>

#include "slots/framework/reels/Slot_BaseIcon.h"

namespace SLOTCOMMON_NS {

// The picture of symbol 5 is the frame "egypt_icon_5.png" if the theme says
//
//     class Egypt_Icon : public Slot_PictureIcon {
//     public:
//         explicit Egypt_Icon(Slot_BaseRoller* reel) : Slot_PictureIcon(reel, "egypt_icon_%d.png") {}
//     };
class Slot_PictureIcon : public Slot_BaseIcon {
public:
    // The mark of an activity coin lies at `coinPlace`, seen from the symbol's position. Symbols that pass by
    // have the frames `blurred`, if the theme has such.
    Slot_PictureIcon(Slot_BaseRoller* reel, std::string frame, const Vec2& coinPlace = {60, -50},
                     std::string blurred = {});

    void onEnter() override;
    void setIcon(int id) override;
    void setMhIcon(int id) override;
    void setFlag(int flag) override;

protected:
    // The frame that shows a symbol.
    virtual std::string PictureOf(int id) const;
    // Keeps the old picture if there is no such frame.
    void ShowPicture(const std::string& frame);

    WeakRef<Sprite> m_pPicture;

private:
    const std::string m_strFrame, m_strBlurred;
    const Vec2 m_coinPlace;
    WeakRef<Sprite> m_pCoin;
};

}  // namespace SLOTCOMMON_NS
