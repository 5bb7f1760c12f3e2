// What all widgets share: touch, enabling, copying, and their place in a layout.
#pragma once

#include <functional>

#include "engine/scene/Event.h"
#include "engine/scene/Node.h"

namespace engine::ui {

enum class TouchEventType { Began, Moved, Ended, Cancelled };
enum class TextureResType { Local, Plist };  // a file, or a frame of a sprite sheet

// A node that hears touches within its size, while it and all its ancestors are visible. A press that leaves it
// or becomes a drag of the scroll view around it ends as cancelled, not as a click.
class Widget : public Node {
public:
    using ClickCallback = std::function<void(Ref* widget)>;
    using TouchCallback = std::function<void(Ref* widget, TouchEventType type)>;

    Widget();
    ~Widget() override;

    virtual void setTouchEnabled(bool enabled, bool record = true);
    bool isTouchEnabled() const { return m_touchEnabled; }
    TouchSwitches getTouchSwitches() const override { return {m_touchEnabled, false}; }
    void setTouchSwitches(const TouchSwitches& on) override { setTouchEnabled(on.touch, false); }
    // Disabled widgets show it and hear no touches.
    virtual void setEnabled(bool enabled);
    bool isEnabled() const { return m_enabled; }
    // False: its look stays, its touches stop.
    virtual void setBright(bool bright);
    bool isBright() const { return m_bright; }
    void setHighlighted(bool highlighted);
    bool isHighlighted() const { return m_highlighted; }
    void setSwallowTouches(bool swallow);
    bool isSwallowTouches() const;
    // Reports touches to the scroll view around it (on by default).
    void setPropagateTouchEvents(bool propagate) { m_propagates = propagate; }
    bool isPropagateTouchEvents() const { return m_propagates; }

    // One of each: a new one replaces the old one.
    void addClickEventListener(ClickCallback callback) { m_onClick = std::move(callback); }
    void addTouchEventListener(TouchCallback callback) { m_onTouch = std::move(callback); }
    // World points.
    const Vec2& getTouchBeganPosition() const { return m_touchBegan; }
    const Vec2& getTouchMovePosition() const { return m_touchMoved; }
    const Vec2& getTouchEndPosition() const { return m_touchEnded; }
    // Whether a world point is on it, and not cut off by what clips it.
    virtual bool hitTest(const Vec2& world) const;

    // Its size is its picture's until somebody sets another.
    void ignoreContentAdaptWithSize(bool ignore);
    bool isIgnoreContentAdaptWithSize() const { return m_ignoresSize; }
    void setContentSize(const Size& size) override;
    virtual Size getVirtualRendererSize() const { return getContentSize(); }
    void setFlippedX(bool flipped);
    void setFlippedY(bool flipped);

    // For layouts: space around it, in points.
    struct Margin { float left = 0, top = 0, right = 0, bottom = 0; };
    void setLayoutMargin(const Margin& margin) { m_margin = margin; }
    const Margin& getLayoutMargin() const { return m_margin; }
    enum class Gravity { None, Left, Top, Right, Bottom, CenterHorizontal, CenterVertical };
    void setLayoutGravity(Gravity gravity) { m_gravity = gravity; }
    Gravity getLayoutGravity() const { return m_gravity; }

    // A copy with all children and handlers.
    Widget* clone() const;

    // The touch of a child, or its own: what scroll views listen to.
    virtual void interceptTouchEvent(TouchEventType type, Widget* sender, Touch* touch);
    virtual bool onTouchBegan(Touch* touch, Event* event);
    virtual void onTouchMoved(Touch* touch, Event* event);
    virtual void onTouchEnded(Touch* touch, Event* event);
    virtual void onTouchCancelled(Touch* touch, Event* event);

protected:
    bool isTouchTarget() const override { return true; }
    // An empty widget of the same class, and what the class itself adds to a copy.
    virtual Widget* createCloneInstance() const;
    virtual void copySpecialProperties(const Widget& model) {}
    // The look follows: pressed, normal or disabled.
    virtual void onPressStateChanged() {}
    virtual void onSizeChanged() {}
    // To be called by subclasses when their picture's size has changed.
    void adaptSize();
    bool isAncestorsVisible() const;
    void notify(TouchEventType type);

private:
    ClickCallback         m_onClick;
    TouchCallback         m_onTouch;
    RefPtr<EventListenerTouchOneByOne> m_listener;
    Vec2                  m_touchBegan, m_touchMoved, m_touchEnded;
    Margin                m_margin;
    Gravity               m_gravity = Gravity::None;
    bool                  m_touchEnabled = false, m_enabled = true, m_bright = true, m_highlighted = false;
    bool                  m_propagates = true, m_ignoresSize = true, m_flippedX = false, m_flippedY = false;
};

}  // namespace engine::ui
