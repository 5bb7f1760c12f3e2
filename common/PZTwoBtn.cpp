#include "common/PZTwoBtn.h"

PZTwoBtn* PZTwoBtn::Create(const Size& size, const Look& normal, const Look& selected, Callback onSelect,
                           const Vec2& foregroundOffset) {
    return make<PZTwoBtn>(size, normal, selected, std::move(onSelect), foregroundOffset);
}

PZTwoBtn::PZTwoBtn(const Size& size, const Look& normal, const Look& selected, Callback onSelect,
                   const Vec2& foregroundOffset)
    : m_onSelect(std::move(onSelect)) {
    setAnchorPoint({0, 0});
    setContentSize(size);
    setTouchEnabled(true);
    m_normal = AddLook(normal, foregroundOffset);
    m_selected = AddLook(selected, foregroundOffset);
}

Node* PZTwoBtn::AddLook(const Look& look, const Vec2& foregroundOffset) {
    const Vec2 middle{getContentSize().width / 2, getContentSize().height / 2};
    Node* node = Node::create();
    node->setCascadeOpacityEnabled(true);
    for (const auto& [frame, place] :
         {std::pair{look.background, middle}, std::pair{look.foreground, middle + foregroundOffset}}) {
        if (frame.empty()) continue;
        Sprite* sprite = Sprite::createWithSpriteFrameName(frame);
        sprite->setPosition(place);
        node->addChild(sprite);
    }
    addPart(node);
    return node;
}

void PZTwoBtn::onEnter() {
    Widget::onEnter();
    SetIsSelected(false);
}

void PZTwoBtn::SetIsSelected(bool selected) {
    m_normal->setVisible(!selected);
    m_selected->setVisible(selected);
}

bool PZTwoBtn::onTouchBegan(Touch* touch, Event* event) {
    if (!Widget::onTouchBegan(touch, event)) return false;
    SetIsSelected(true);
    if (m_onSelect) m_onSelect(this);
    return true;
}

void PZTwoBtn::AddExpNode(Node* node, const Vec2& position) {
    RemoveExpNode();
    m_extra = node;
    node->setPosition(position);
    addChild(node);
}

void PZTwoBtn::RemoveExpNode() {
    if (m_extra) m_extra->removeFromParent();
    m_extra = nullptr;
}
