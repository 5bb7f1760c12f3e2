#include "slots/effects/debug/DebugBox.h"

#include "common/pieces/Texts.h"

namespace SLOTCOMMON_NS {

DebugBox::DebugBox(const Look& look) : LayerColor(look.color, look.area.size.width, look.area.size.height) {
    setPosition(look.area.origin);
    m_pCaption =
        AddText(this, look.captionName, look.fontSize, Vec2(look.area.size.width, look.area.size.height) / 2);
    m_pCaption->setString(look.caption);
}

DebugBox* DebugBox::Add(Node* parent, const Look& look, std::function<void()> onTouch) {
    auto* box = make<DebugBox>(look);
    parent->addChild(box, look.z);
    if (onTouch) box->Listen([onTouch](Touch*) { onTouch(); });
    return box;
}

Label* DebugBox::AddText(Node* parent, const std::string& name, float fontSize, const Vec2& place) {
    return PutAt(parent, CreateText("", {.size = fontSize, .font = kSystem}), place, 0, name);
}

bool DebugBox::IsHit(const Touch& touch) const {
    const auto covers = [&](const Node* node) {
        return Rect({}, node->getContentSize()).containsPoint(node->convertToNodeSpace(touch.getLocation()));
    };
    for (const Node* node = this; node; node = node->getParent())
        if (!node->isVisible() || (dynamic_cast<const ui::ScrollView*>(node) && !covers(node))) return false;
    return covers(this);
}

EventListenerTouchOneByOne* DebugBox::Listen(std::function<void(Touch*)> onTouch) {
    auto* listener = EventListenerTouchOneByOne::create();
    listener->setSwallowTouches(true);
    listener->onTouchBegan = [this, onTouch](Touch* touch, Event*) {
        if (!IsHit(*touch)) return false;
        onTouch(touch);
        return true;
    };
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, this);
    return listener;
}

}  // namespace SLOTCOMMON_NS
