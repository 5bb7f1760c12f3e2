#pragma once

#include <deque>
#include <optional>

#include "engine/ui/Layout.h"

namespace engine::ui {

// A window on something larger, its inner container, in which all children lie; children are looked up,
// counted and removed here as if they were its own. A drag along its direction scrolls, also when it begins
// on a widget in it, and cancels that press; what runs the other way is left to the scroll view around it.
class ScrollView : public Layout {
public:
    enum class Direction { None, Vertical, Horizontal, Both };
    // Scripts and older screens know the events by number. Scrolling and the four ends are reported for what
    // a player's finger does, the others for every movement.
    enum class EventType {
        ScrollToTop,
        ScrollToBottom,
        ScrollToLeft,
        ScrollToRight,
        Scrolling,
        BounceTop,  // beyond that end, with each step
        BounceBottom,
        BounceLeft,
        BounceRight,
        ContainerMoved,
        AutoscrollEnded
    };
    using ScrollCallback = std::function<void(Ref* view, EventType type)>;

    ScrollView();
    ~ScrollView() override;
    static ScrollView* create() { return make<ScrollView>(); }
    virtual void setDirection(Direction direction);
    Direction getDirection() const { return m_direction; }
    Layout* getInnerContainer() const;
    // At least as large as the view. What is seen stays in its place below the upper edge.
    void setInnerContainerSize(const Size& size);
    const Size& getInnerContainerSize() const;
    // Kept within the ends: from view size minus inner size to 0. A vertical view at its top is at the first.
    void setInnerContainerPosition(const Vec2& position);
    const Vec2& getInnerContainerPosition() const;

    // Whether it can be pulled beyond its ends (off by default), and how far, in points; without a limit half
    // the view.
    void setBounceEnabled(bool enabled) { m_bounces = enabled; }
    bool isBounceEnabled() const { return m_bounces; }
    void setHorizontalOutOfBoundsLimits(float left, float right);
    void setVerticalOutOfBoundsLimits(float top, float bottom);
    // It glides on after a quick drag; the scales change how fast it starts and how long it takes.
    void setInertiaScrollEnabled(bool enabled) { m_glides = enabled; }
    void setInertiaSpeedScale(float scale) { m_speedScale = scale; }
    void setInertiaTimeScale(float scale) { m_timeScale = scale; }
    void setScrollBarEnabled(bool enabled) { m_hasBar = enabled; }
    bool isScrollBarEnabled() const { return m_hasBar; }

    // At once, or in some seconds. Percentages run from the top and from the left.
    void jumpToTop() { jumpToPercentVertical(0); }
    void jumpToBottom() { jumpToPercentVertical(100); }
    void jumpToLeft() { jumpToPercentHorizontal(0); }
    void jumpToRight() { jumpToPercentHorizontal(100); }
    void jumpToPercentVertical(float percent) { scrollToPercentVertical(percent, 0); }
    void jumpToPercentHorizontal(float percent) { scrollToPercentHorizontal(percent, 0); }
    void jumpToPercentBothDirection(const Vec2& percent);
    void scrollToTop(float seconds, bool attenuated = true) {
        scrollToPercentVertical(0, seconds, attenuated);
    }
    void scrollToBottom(float seconds, bool attenuated = true) {
        scrollToPercentVertical(100, seconds, attenuated);
    }
    void scrollToLeft(float seconds, bool attenuated = true) {
        scrollToPercentHorizontal(0, seconds, attenuated);
    }
    void scrollToRight(float seconds, bool attenuated = true) {
        scrollToPercentHorizontal(100, seconds, attenuated);
    }
    void scrollToPercentVertical(float percent, float seconds, bool attenuated = true);
    void scrollToPercentHorizontal(float percent, float seconds, bool attenuated = true);
    float getScrolledPercentVertical() const;
    float getScrolledPercentHorizontal() const;
    void stopAutoScroll();
    bool isAutoScrolling() const { return m_travel.has_value(); }
    bool isScrolling() const { return m_dragging || isAutoScrolling(); }

    void addEventListener(ScrollCallback callback) { m_onScroll = std::move(callback); }

    using Layout::addChild;
    void addChild(Node* child, int localZOrder, int tag) override;
    void removeChild(Node* child, bool cleanup = true) override;
    void removeAllChildrenWithCleanup(bool cleanup) override;
    const Children& getChildren() const override;
    void setCascadeColorEnabled(bool enabled) override;
    void setCascadeOpacityEnabled(bool enabled) override;
    void interceptTouchEvent(TouchEventType type, Widget* sender, Touch* touch) override;
    void onExit() override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;
    // A movement that the player has let go would end at `position`: where it shall end instead. `speed` in
    // points a second.
    virtual Vec2 restingPlace(const Vec2& position, const Vec2& speed) const { return position; }
    // The inner container has moved; before the events.
    virtual void onScrolled() {}
    // Something in the inner container has come, gone or changed its size.
    virtual void onInnerChanged() {}
    bool isDragging() const { return m_dragging; }
    void scrollTo(const Vec2& innerPosition, float seconds, bool attenuated = true);
    Vec2 lowestPosition() const;
    Vec2 withinEnds(const Vec2& position) const;
    // Only the part along its direction.
    Vec2 alongDirection(const Vec2& way) const;

private:
    class Inner;
    class Bar;
    struct Travel {
        Vec2 from, to;
        float seconds, passed;
        bool byPlayer, attenuated;
    };
    struct Step {
        Vec2 place;
        double time;
    };
    void moveTo(const Vec2& position, bool byPlayer);
    void travel(float seconds);
    void startTravel(const Vec2& to, float seconds, bool byPlayer, bool attenuated);
    void handlePress(Touch* touch);
    void handleMove(Touch* touch);
    void handleRelease(Touch* touch);
    bool startsDrag(const Vec2& way) const;
    void letGo(const Vec2& speed);
    Vec2 dragSpeed() const;
    Vec2 pullLimit(const Vec2& beyond) const;
    Vec2 withinPull(const Vec2& position) const;
    void emit(EventType type);
    void emitEnds(const Vec2& before);

    RefPtr<Inner> m_inner;
    Size m_wantedSize;  // of the inner container
    Direction m_direction = Direction::Vertical;
    bool m_bounces = false, m_glides = true, m_hasBar = true;
    float m_speedScale = 1, m_timeScale = 1;
    Margin m_limits{-1, -1, -1, -1};
    RefPtr<Touch> m_finger;
    Vec2 m_pressed, m_last;  // where the finger was
    std::deque<Step> m_steps;
    bool m_dragging = false;
    std::optional<Travel> m_travel;
    ScrollCallback m_onScroll;
};

}  // namespace engine::ui
