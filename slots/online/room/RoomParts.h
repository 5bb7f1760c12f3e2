// What the windows of a slot room are put together from.
#pragma once

#include "common/pieces/Pieces.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

inline Sprite* AddRoomIcon(Node* parent, const std::string& picture, const Vec2& place, float scale,
                           const Vec2& anchor = kMiddle) {
    Sprite* icon = AddSlotPicture(parent, picture, place);
    icon->setAnchorPoint(anchor);
    icon->setScale(scale);
    return icon;
}

inline void PlayButtonSound() { Slot_BaseSound::PlayEffectSound("vodo_btn_muc"); }

}  // namespace SLOTONLINE_NS
