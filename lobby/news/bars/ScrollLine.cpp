#include "lobby/news/bars/ScrollLine.h"

ScrollLine::ScrollLine(const Size& size) : m_pLine(Node::create()) {
    setClippingRegion({{-size.width / 2, -size.height / 2}, size});
    setCascadeOpacityEnabled(true);
    m_pLine->setCascadeOpacityEnabled(true);
    addChild(m_pLine);
}

void ScrollLine::Clear() {
    m_pLine->stopAllActions();
    m_pLine->removeAllChildren();
    m_pLine->setVisible(false);
    m_fWidth = 0;
}

void ScrollLine::Append(Label* label, float gap) {
    label->setAnchorPoint({0, 0.5f});
    Append(label, {}, label->getContentSize().width + gap);
}

void ScrollLine::Append(Node* node, const Vec2& offset, float width) {
    node->setPosition(Vec2{m_fWidth, 0} + offset);
    m_pLine->addChild(node);
    m_fWidth += width;
}

void ScrollLine::Scroll(float speed, std::function<void()> done) {
    const Rect& slit = getClippingRegion();
    const float way = slit.size.width + m_fWidth;
    Show(slit.getMaxX(), MoveBy::create(way / speed, Vec2{-way, 0}), std::move(done));
}

void ScrollLine::Hold(float seconds, std::function<void()> done) {
    Show(-m_fWidth / 2, DelayTime::create(seconds), std::move(done));
}

void ScrollLine::Show(float x, FiniteTimeAction* action, std::function<void()> done) {
    m_pLine->setPosition(x, 0);
    m_pLine->setVisible(true);
    m_pLine->runAction(Sequence::create(action, CallFunc::create(std::move(done))));
}
