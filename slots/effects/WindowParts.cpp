#include "slots/effects/WindowParts.h"

namespace SLOTCOMMON_NS {

ui::Button* AddSlotButton(Node* parent, const SlotButton& look, Click click) {
    const Size withoutFace{100, 70};
    auto* button =
        ui::Button::createWithExtraAbove(look.face, {}, {}, look.caption, ui::TextureResType::Plist);
    if (button->getContentSize() == Size()) button->setContentSize(withoutFace);
    button->setName(look.name);
    button->setScale(look.scale);
    button->addClickEventListener(std::move(click));
    return PutAt(parent, button, look.place);
}

Node* AddSlotPanel(Node* parent, const Size& size, const Vec2& place) {
    return AddSlotStretched(parent, "Slot_lobby_ty_S.png", size, place, {298, 165, 2, 2});
}

}  // namespace SLOTCOMMON_NS
