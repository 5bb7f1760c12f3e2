#include "slots/effects/WindowParts.h"

#include "app/BaseGlobal.h"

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
    return PutAt(parent, CreateSlotStretched("Slot_lobby_ty_S.png", size, {298, 165, 2, 2}), place);
}

Label* PutText(Node* parent, Label* label, const Vec2& place, const Color3B& color) {
    label->setColor(color);
    return PutAt(parent, label, place);
}

Label* AddNickName(Node* parent, const std::string& name, const Vec2& place, float width) {
    Label* label = PutAt(parent, Label::createWithSystemFont(name, "Arial", 24), place);
    label->setAnchorPoint({0, 0.5f});
    BaseGlobal::CutTTFWidth(label, width);
    return label;
}

}  // namespace SLOTCOMMON_NS
