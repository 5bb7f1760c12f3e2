#include "engine/ui/Widget.h"

#include <typeinfo>

#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Sprite.h"
#include "engine/scene/Hooks.h"
#include "engine/ui/InputWidget.h"
#include "engine/ui/Layout.h"

namespace engine::ui {
namespace {

bool isWithin(const Node& node, const Vec2& point) {
    const auto inNode = windowToNode(node, point);
    return inNode && Rect({}, node.getContentSize()).containsPoint(*inNode);
}

void copyPlace(Node& copy, const Node& model) {
    copy.setAnchorPoint(model.getAnchorPoint());
    copy.setIgnoreAnchorPointForPosition(model.isIgnoreAnchorPointForPosition());
    copy.setPosition3D(model.getPosition3D());
    copy.setScale(model.getScaleX(), model.getScaleY());
    copy.setScaleZ(model.getScaleZ());
    copy.setRotation3D(model.getRotation3D());
    copy.setSkewX(model.getSkewX());
    copy.setSkewY(model.getSkewY());
    copy.setVisible(model.isVisible());
    copy.setColor(model.getColor());
    copy.setOpacity(model.getOpacity());
    copy.setCascadeColorEnabled(model.isCascadeColorEnabled());
    copy.setCascadeOpacityEnabled(model.isCascadeOpacityEnabled());
    copy.setLocalZOrder(model.getLocalZOrder());
    copy.setGlobalZOrder(model.getGlobalZOrder());
    copy.setCameraMask(model.getCameraMask(), false);
    copy.setTag(model.getTag());
    copy.setName(model.getName());
}

Node* copyPlain(const Node& model) {
    Node* copy = nullptr;
    if (const auto* sprite = dynamic_cast<const Sprite*>(&model)) {
        auto* copied = Sprite::createWithSpriteFrame(sprite->getSpriteFrame());
        copied->setFlippedX(sprite->isFlippedX());
        copied->setFlippedY(sprite->isFlippedY());
        copied->setGray(sprite->isGray());
        copy = copied;
    } else if (typeid(model) == typeid(Node)) {
        copy = Node::create();
    } else {
        log("clone: a %s can't be copied", typeid(model).name());
        return nullptr;
    }
    copy->setContentSize(model.getContentSize());
    copyPlace(*copy, model);
    return copy;
}

}  // namespace

Widget::Widget() { setAnchorPoint({0.5f, 0.5f}); }

// --- switches

void Widget::setTouchEnabled(bool enabled, bool record) {
    TouchRecords* records = record ? TouchRecords::installed() : nullptr;
    if (records) records->touchSwitched(this, enabled);
    if (m_touchEnabled == enabled) return;
    m_touchEnabled = enabled;
    if (!enabled) cancelClick();
    if (m_listener) return m_listener->setEnabled(enabled || m_touch);
    m_listener = EventListenerTouchOneByOne::create();
    m_listener->setSwallowTouches(m_swallows);
    m_listener->onTouchBegan = [this](Touch* touch, Event* event) { return startTouch(touch, event); };
    m_listener->onTouchMoved = [this](Touch* touch, Event* event) {
        if (touch == m_touch) onTouchMoved(touch, event);
    };
    m_listener->onTouchEnded = [this](Touch* touch, Event* event) { endTouch(touch, event, false); };
    m_listener->onTouchCancelled = [this](Touch* touch, Event* event) { endTouch(touch, event, true); };
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(m_listener, this);
}

void Widget::setSwallowTouches(bool swallow) {
    m_swallows = swallow;
    if (m_listener) m_listener->setSwallowTouches(swallow);
}

void Widget::setEnabled(bool enabled) {
    m_enabled = enabled;
    if (!enabled) cancelClick();
    setBright(enabled);
}

void Widget::setBright(bool bright) {
    if (m_bright == bright) return;
    m_bright = bright;
    onPressStateChanged();
}

void Widget::setHighlighted(bool highlighted) {
    if (m_highlighted == highlighted) return;
    m_highlighted = highlighted;
    onPressStateChanged();
}

void Widget::cancelClick() {
    m_mayClick = false;
    setHighlighted(false);
}

// --- touch

bool Widget::isReachable() const {
    for (const Node* node = this; node; node = node->getParent()) {
        if (!node->isVisible()) return false;
        const auto* widget = dynamic_cast<const Widget*>(node);
        if (widget && !widget->isEnabled()) return false;
    }
    return true;
}

bool Widget::isPartHit(const Node& part, const Vec2& world) const {
    if (!isWithin(part, world)) return false;
    for (const Node* node = getParent(); node; node = node->getParent()) {
        const auto* layout = dynamic_cast<const Layout*>(node);
        if (layout && layout->isClippingEnabled() && !isWithin(*layout, world)) return false;
    }
    return true;
}

bool Widget::startTouch(Touch* touch, Event* event) {
    // A second finger presses neither it nor what lies behind. The same one again has left unheard: something
    // had come between and swallowed that.
    if (m_touch && m_touch->getID() != touch->getID()) return isReachable() && hitTest(touch->getLocation());
    m_touch = touch;
    if (onTouchBegan(touch, event)) return true;
    m_touch = nullptr;
    return false;
}

void Widget::endTouch(Touch* touch, Event* event, bool cancelled) {
    if (touch != m_touch) return;
    const RefPtr<Touch> alive = std::move(m_touch);
    m_listener->setEnabled(m_touchEnabled);
    cancelled ? onTouchCancelled(touch, event) : onTouchEnded(touch, event);
}

Widget* Widget::getOuterWidget() const {
    for (Node* node = getParent(); node; node = node->getParent()) {
        if (auto* widget = dynamic_cast<Widget*>(node)) return widget;
    }
    return nullptr;
}

void Widget::interceptTouchEvent(TouchEventType type, Widget* sender, Touch* touch) {
    const RefPtr<Widget> outer = m_propagates ? getOuterWidget() : nullptr;
    if (outer) outer->interceptTouchEvent(type, sender, touch);
}

void Widget::notify(TouchEventType type) {
    const TouchCallback callback = m_onTouch;
    if (callback) callback(this, type);
}

bool Widget::onTouchBegan(Touch* touch, Event*) {
    if (!isReachable() || !hitTest(touch->getLocation())) return false;
    m_touchBegan = m_touchMoved = m_touchEnded = touch->getLocation();
    m_mayClick = true;
    setHighlighted(true);
    interceptTouchEvent(TouchEventType::Began, this, touch);
    notify(TouchEventType::Began);
    return true;
}

void Widget::onTouchMoved(Touch* touch, Event*) {
    m_touchMoved = touch->getLocation();
    setHighlighted(m_mayClick && hitTest(m_touchMoved));
    interceptTouchEvent(TouchEventType::Moved, this, touch);
    notify(TouchEventType::Moved);
}

// Whoever answers the click finds what was typed.
void Widget::endTyping() const {
    InputWidget* field = m_keepsKeyboard ? nullptr : Keyboard::current();
    if (field && field != this) field->closeKeyboard();
}

void Widget::onTouchEnded(Touch* touch, Event*) {
    m_touchEnded = touch->getLocation();
    interceptTouchEvent(TouchEventType::Ended, this, touch);
    const bool clicks = m_highlighted && isReachable();
    cancelClick();
    if (!clicks) return notify(TouchEventType::Cancelled);
    // The window around the widget may remove itself in the middle of its answer.
    std::vector<RefPtr<Node>> owners;
    for (Node* node = this; node; node = node->getParent()) owners.push_back(node);
    endTyping();
    notify(TouchEventType::Ended);
    const ClickCallback callback = m_onClick;
    if (callback) callback(this);
    onClicked();
}

void Widget::onTouchCancelled(Touch* touch, Event*) {
    m_touchEnded = touch->getLocation();
    cancelClick();
    interceptTouchEvent(TouchEventType::Cancelled, this, touch);
    notify(TouchEventType::Cancelled);
}

// The rest of the touch won't arrive. Its own handlers aren't called: their screen may be half gone.
void Widget::onExit() {
    if (const RefPtr<Touch> touch = std::move(m_touch)) {
        m_listener->setEnabled(m_touchEnabled);
        cancelClick();
        interceptTouchEvent(TouchEventType::Cancelled, this, touch);
    }
    Node::onExit();
}

// --- size and place

void Widget::changeSize(const Size& size) {
    Node::setContentSize(size);
    onSizeChanged();
    tellLayout();
}

void Widget::setContentSize(const Size& size) {
    m_ignoresSize = false;
    if (size != getContentSize()) changeSize(size);
}

void Widget::ignoreContentAdaptWithSize(bool ignore) {
    m_ignoresSize = ignore;
    adaptSize();
}

void Widget::adaptSize() { changeSize(m_ignoresSize ? getVirtualRendererSize() : getContentSize()); }

void Widget::tellLayout() {
    if (auto* outer = dynamic_cast<Widget*>(getParent())) outer->onContentChanged();
}

void Widget::setLayoutMargin(const Margin& margin) {
    m_margin = margin;
    tellLayout();
}

void Widget::setLayoutGravity(Gravity gravity) {
    m_gravity = gravity;
    tellLayout();
}

void Widget::setFlippedX(bool flipped) {
    m_flippedX = flipped;
    onTransformChanged();
}

void Widget::setFlippedY(bool flipped) {
    m_flippedY = flipped;
    onTransformChanged();
}

Mat4 Widget::getNodeToParentTransform() const {
    const Mat4 transform = Node::getNodeToParentTransform();
    if (!m_flippedX && !m_flippedY) return transform;
    const Size size = getContentSize();
    return transform * Mat4::translation(m_flippedX ? size.width : 0, m_flippedY ? size.height : 0, 0) *
           Mat4::scale(m_flippedX ? -1 : 1, m_flippedY ? -1 : 1, 1);
}

// --- copies

void Widget::copyChildren(Node& copy, const Node& model) {
    for (const RefPtr<Node>& child : model.getChildren()) {
        if (const auto* widget = dynamic_cast<const Widget*>(child.get())) {
            copy.addChild(widget->clone());
        } else if (Node* plain = copyPlain(*child)) {
            copyChildren(*plain, *child);
            copy.addChild(plain);
        }
    }
}

Widget* Widget::clone() const {
    Widget* copy = createCloneInstance();
    copy->copySpecialProperties(*this);
    copy->m_ignoresSize = m_ignoresSize;
    copy->changeSize(getContentSize());
    copyPlace(*copy, *this);
    copy->setFlippedX(m_flippedX);
    copy->setFlippedY(m_flippedY);
    copy->setLayoutMargin(m_margin);
    copy->setLayoutGravity(m_gravity);
    copy->setSwallowTouches(m_swallows);
    copy->setPropagateTouchEvents(m_propagates);
    copy->setKeepsKeyboard(m_keepsKeyboard);
    copy->setTouchEnabled(m_touchEnabled);
    copy->setEnabled(m_enabled);
    copy->setBright(m_bright);
    copy->m_onClick = m_onClick;
    copy->m_onTouch = m_onTouch;
    copyChildren(*copy, *this);
    return copy;
}

}  // namespace engine::ui
