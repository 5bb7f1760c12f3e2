// What all widgets share: touch, enabling, copying, and their place in a layout.
#pragma once

#include <functional>

#include "engine/scene/Event.h"
#include "engine/scene/Node.h"

namespace engine::ui {

enum class TouchEventType { Began, Moved, Ended, Cancelled };
enum class TextureResType { Local, Plist };  // a file, or a frame of a sprite sheet

// A node that hears touches within its size while it and all that it stands in are visible and enabled. One
// finger at a time presses it. A press that leaves it or becomes a drag of the scroll view around it ends as
// cancelled, also when it's hidden by then; any other ends first as Ended, then as a click.
class Widget : public Node {
public:
    using ClickCallback = std::function<void(Ref* widget)>;
    using TouchCallback = std::function<void(Ref* widget, TouchEventType type)>;

    Widget();
    static Widget* create() { return make<Widget>(); }

    // Switched off during a press, it ends that one as cancelled. `record`: see TouchRecords.
    virtual void setTouchEnabled(bool enabled, bool record = true);
    bool isTouchEnabled() const { return m_touchEnabled; }
    TouchSwitches getTouchSwitches() const override { return {m_touchEnabled, false}; }
    void setTouchSwitches(const TouchSwitches& on) override { setTouchEnabled(on.touch, false); }
    // Disabled widgets show it and hear no touches, nor do those in them; what lies behind hears them.
    virtual void setEnabled(bool enabled);
    bool isEnabled() const { return m_enabled; }
    // False shows the disabled look; touches still arrive.
    virtual void setBright(bool bright);
    bool isBright() const { return m_bright; }
    void setHighlighted(bool highlighted);
    bool isHighlighted() const { return m_highlighted; }
    // On by default: nothing behind hears the touches that it hears.
    void setSwallowTouches(bool swallow);
    bool isSwallowTouches() const { return m_swallows; }
    // Reports touches on it and in it to the scroll view around it (on by default).
    void setPropagateTouchEvents(bool propagate) { m_propagates = propagate; }
    bool isPropagateTouchEvents() const { return m_propagates; }

    // One of each: a new one replaces the old one.
    void addClickEventListener(ClickCallback callback) { m_onClick = std::move(callback); }
    void addTouchEventListener(TouchCallback callback) { m_onTouch = std::move(callback); }
    // World points.
    const Vec2& getTouchBeganPosition() const { return m_touchBegan; }
    const Vec2& getTouchMovePosition() const { return m_touchMoved; }
    const Vec2& getTouchEndPosition() const { return m_touchEnded; }
    // The press goes on, but won't click any more.
    void cancelClick();
    // Its click leaves the keyboard open for more, as "send" in a chat does.
    void setKeepsKeyboard(bool keeps) { m_keepsKeyboard = keeps; }
    // Whether a point of the window is on it, and not cut off by what clips it.
    virtual bool hitTest(const Vec2& world) const { return isPartHit(*this, world); }

    // Its size is its picture's until somebody sets another; the picture then fills that.
    virtual void ignoreContentAdaptWithSize(bool ignore);
    bool isIgnoreContentAdaptWithSize() const { return m_ignoresSize; }
    void setContentSize(const Size& size) override;
    virtual Size getVirtualRendererSize() const { return getContentSize(); }
    // Mirrors it and all that it holds about its middle.
    void setFlippedX(bool flipped);
    void setFlippedY(bool flipped);
    bool isFlippedX() const { return m_flippedX; }
    bool isFlippedY() const { return m_flippedY; }
    Mat4 getNodeToParentTransform() const override;

    // For layouts: space around it, in points.
    struct Margin {
        float left = 0, top = 0, right = 0, bottom = 0;
    };
    void setLayoutMargin(const Margin& margin);
    const Margin& getLayoutMargin() const { return m_margin; }
    enum class Gravity { None, Left, Top, Right, Bottom, CenterHorizontal, CenterVertical };
    void setLayoutGravity(Gravity gravity);
    Gravity getLayoutGravity() const { return m_gravity; }

    // A copy with handlers and with all widgets, sprites and plain nodes in it.
    Widget* clone() const;

    // The nearest widget that it stands in; null if there is none.
    Widget* getOuterWidget() const;
    // A touch of itself or of a widget somewhere in it, reported before that widget's own handlers run: what
    // scroll views listen to. Others pass it on.
    virtual void interceptTouchEvent(TouchEventType type, Widget* sender, Touch* touch);
    virtual bool onTouchBegan(Touch* touch, Event* event);
    virtual void onTouchMoved(Touch* touch, Event* event);
    virtual void onTouchEnded(Touch* touch, Event* event);
    virtual void onTouchCancelled(Touch* touch, Event* event);
    void onExit() override;

protected:
    bool isTouchTarget() const override { return true; }
    // An empty widget of the same class, and what the class itself adds to a copy.
    virtual Widget* createCloneInstance() const { return create(); }
    virtual void copySpecialProperties(const Widget& model) {}
    static void copyChildren(Node& copy, const Node& model);
    // The look follows: disabled, pressed or normal.
    virtual void onPressStateChanged() {}
    // After the click handler.
    virtual void onClicked() {}
    // Also when another picture has the same size.
    virtual void onSizeChanged() {}
    // The size or the wishes of a widget in it have changed, or one has come or gone.
    virtual void onContentChanged() {}
    // To be called by subclasses when their picture has changed.
    void adaptSize();
    // The same as `hitTest` for a node in it.
    bool isPartHit(const Node& part, const Vec2& world) const;
    void notify(TouchEventType type);

private:
    void endTyping() const;
    bool startTouch(Touch* touch, Event* event);
    void endTouch(Touch* touch, Event* event, bool cancelled);
    bool isReachable() const;
    void changeSize(const Size& size);
    void tellLayout();

    ClickCallback m_onClick;
    TouchCallback m_onTouch;
    RefPtr<EventListenerTouchOneByOne> m_listener;
    RefPtr<Touch> m_touch;  // the finger that presses it
    Vec2 m_touchBegan, m_touchMoved, m_touchEnded;
    Margin m_margin;
    Gravity m_gravity = Gravity::None;
    bool m_touchEnabled = false, m_enabled = true, m_bright = true, m_highlighted = false;
    bool m_mayClick = false, m_swallows = true, m_propagates = true, m_keepsKeyboard = false;
    bool m_ignoresSize = true, m_flippedX = false, m_flippedY = false;
};

}  // namespace engine::ui
