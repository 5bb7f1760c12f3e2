// What the windows of a slot room are put together from.
#pragma once

#include "common/pieces/Pieces.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

inline constexpr Vec2 kMiddleAnchor{0.5f, 0.5f}, kLeftAnchor{0, 0.5f};

// In the system's font.
inline Label* AddRoomText(Node* parent, const std::string& text, float size, const Color3B& color,
                          const Vec2& place, const Vec2& anchor = kMiddleAnchor) {
    Label* label = PutAt(parent, Label::createWithSystemFont(text, "Arial", size), place);
    label->setAnchorPoint(anchor);
    label->setColor(color);
    return label;
}

// In a bitmap font.
inline Label* AddRoomNumber(Node* parent, const std::string& font, const std::string& text, const Vec2& place,
                            float kerning = 0) {
    Label* label = PutAt(parent, Label::createWithBMFont(font, text), place);
    label->setAdditionalKerning(kerning);
    return label;
}

inline Sprite* AddRoomIcon(Node* parent, const std::string& picture, const Vec2& place, float scale,
                           const Vec2& anchor = kMiddleAnchor) {
    Sprite* icon = AddSlotPicture(parent, picture, place);
    icon->setAnchorPoint(anchor);
    icon->setScale(scale);
    return icon;
}

inline void PlayButtonSound() { Slot_BaseSound::PlayEffectSound("vodo_btn_muc"); }

}  // namespace SLOTONLINE_NS
