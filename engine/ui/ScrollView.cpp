#include "engine/ui/ScrollView.h"

#include "engine/core/Clock.h"
#include "engine/ui/Box.h"

namespace engine::ui {
namespace {

constexpr float kDragStart = 10;         // points that a finger may tremble
constexpr double kSpeedSeconds = 0.1;    // the last part of a drag, which tells its speed
constexpr float kGlideSeconds = 1.5f;    // until a glide comes to rest
constexpr float kSlowest = 50;           // points a second; slower drags just end
constexpr float kReturnSeconds = 0.25f;  // from beyond an end
constexpr float kSnapSeconds = 0.3f;     // to a place that it's drawn to
constexpr float kOvershoot = 0.1f;       // how much of a glide beyond an end is shown

float easeOut(float part) { return 1 - (1 - part) * (1 - part) * (1 - part); }
constexpr float kEaseOutStart = 3;  // its speed at the start, of the average

}  // namespace

class ScrollView::Inner : public Layout {
public:
    explicit Inner(ScrollView* view) : m_view(view) {}
    void forget() { m_view = nullptr; }

protected:
    void onContentChanged() override {
        if (m_view) m_view->onInnerChanged();
    }
    // Not far out of a view that cuts it off; as far as the view is long, something may stick out of it.
    bool isInSight(const Node& child) const override {
        const Size size = child.getContentSize();
        if (!m_view || !m_view->isClippingEnabled() || size.width <= 0 || size.height <= 0) return true;
        const Size view = m_view->getContentSize();
        const Rect around(-view.width, -view.height, 3 * view.width, 3 * view.height);
        return around.intersectsRect(transformRect(child.getBoundingBox(), getNodeToParentTransform()));
    }

private:
    ScrollView* m_view;
};

// Shows how far it is scrolled while it scrolls.
class ScrollView::Bar : public Node {
public:
    explicit Bar(ScrollView& view) : m_view(view) {}
    void draw(Renderer* renderer, const Mat4& transform, uint32_t) override {
        if (!m_view.m_hasBar || !m_view.isScrolling()) return;
        const Size view = m_view.getContentSize(), inner = m_view.getInnerContainerSize();
        const Vec2 place = m_view.withinEnds(m_view.getInnerContainerPosition());
        constexpr float kWidth = 6, kGap = 4;
        if (inner.height > view.height) {
            const float scale = view.height / inner.height;
            drawPart(renderer, transform,
                     {view.width - kWidth - kGap, -place.y * scale, kWidth, view.height * scale});
        }
        if (inner.width > view.width) {
            const float scale = view.width / inner.width;
            drawPart(renderer, transform, {-place.x * scale, kGap, view.width * scale, kWidth});
        }
    }

private:
    void drawPart(Renderer* renderer, const Mat4& transform, const Rect& box) const {
        const Color4F color(0.5f, 0.5f, 0.5f, 0.6f);
        drawBox(*renderer, {.order = m_view.getGlobalZOrder()}, transform, box, color, color);
    }
    const ScrollView& m_view;
};

ScrollView::ScrollView() : m_inner(make<Inner>(this)) {
    addPart(m_inner);
    addPart(make<Bar>(*this));
    setClippingEnabled(true);
    setTouchEnabled(true, false);
}

ScrollView::~ScrollView() { m_inner->forget(); }

// --- what it holds

Layout* ScrollView::getInnerContainer() const { return m_inner; }
const Node::Children& ScrollView::getChildren() const { return m_inner->getChildren(); }
void ScrollView::addChild(Node* child, int localZOrder, int tag) {
    m_inner->addChild(child, localZOrder, tag);
}

void ScrollView::removeChild(Node* child, bool cleanup) {
    if (child && child->getParent() == this) return Layout::removeChild(child, cleanup);
    m_inner->removeChild(child, cleanup);
}

void ScrollView::removeAllChildrenWithCleanup(bool cleanup) {
    m_inner->removeAllChildrenWithCleanup(cleanup);
}

void ScrollView::setCascadeColorEnabled(bool enabled) {
    Layout::setCascadeColorEnabled(enabled);
    m_inner->setCascadeColorEnabled(enabled);
}

void ScrollView::setCascadeOpacityEnabled(bool enabled) {
    Layout::setCascadeOpacityEnabled(enabled);
    m_inner->setCascadeOpacityEnabled(enabled);
}

// --- sizes and places

void ScrollView::setDirection(Direction direction) { m_direction = direction; }

void ScrollView::setInnerContainerSize(const Size& size) {
    m_wantedSize = size;
    const Size view = getContentSize(), before = m_inner->getContentSize();
    const Size next{std::max(size.width, view.width), std::max(size.height, view.height)};
    if (next == before) return setInnerContainerPosition(getInnerContainerPosition());
    m_inner->setContentSize(next);
    setInnerContainerPosition(getInnerContainerPosition() + Vec2{0, before.height - next.height});
}

const Size& ScrollView::getInnerContainerSize() const { return m_inner->getContentSize(); }

void ScrollView::onSizeChanged() {
    Layout::onSizeChanged();
    if (m_inner) setInnerContainerSize(m_wantedSize);
}

Vec2 ScrollView::lowestPosition() const {
    const Size view = getContentSize(), inner = getInnerContainerSize();
    return {view.width - inner.width, view.height - inner.height};
}

Vec2 ScrollView::withinEnds(const Vec2& position) const {
    const Vec2 lowest = lowestPosition();
    return {std::clamp(position.x, lowest.x, 0.0f), std::clamp(position.y, lowest.y, 0.0f)};
}

Vec2 ScrollView::alongDirection(const Vec2& way) const {
    const bool both = m_direction == Direction::Both;
    return {both || m_direction == Direction::Horizontal ? way.x : 0,
            both || m_direction == Direction::Vertical ? way.y : 0};
}

void ScrollView::setInnerContainerPosition(const Vec2& position) { moveTo(withinEnds(position), false); }
const Vec2& ScrollView::getInnerContainerPosition() const { return m_inner->getPosition(); }

// --- movement and events

void ScrollView::emit(EventType type) {
    const ScrollCallback callback = m_onScroll;
    if (callback) callback(this, type);
}

void ScrollView::moveTo(const Vec2& position, bool byPlayer) {
    const Vec2 before = getInnerContainerPosition();
    if (position == before) return;
    const RefPtr<Node> self = this;
    m_inner->setPosition(position);
    onScrolled();
    const Vec2 beyond = position - withinEnds(position);
    if (beyond.y != 0) emit(beyond.y < 0 ? EventType::BounceTop : EventType::BounceBottom);
    if (beyond.x != 0) emit(beyond.x > 0 ? EventType::BounceLeft : EventType::BounceRight);
    emit(EventType::ContainerMoved);
    if (byPlayer) emitEnds(before);
}

void ScrollView::emitEnds(const Vec2& before) {
    const Vec2 lowest = lowestPosition(), now = getInnerContainerPosition();
    if (before.y > lowest.y && now.y <= lowest.y) emit(EventType::ScrollToTop);
    if (before.y < 0 && now.y >= 0) emit(EventType::ScrollToBottom);
    if (before.x < 0 && now.x >= 0) emit(EventType::ScrollToLeft);
    if (before.x > lowest.x && now.x <= lowest.x) emit(EventType::ScrollToRight);
}

// --- travelling by itself

void ScrollView::startTravel(const Vec2& to, float seconds, bool byPlayer, bool attenuated) {
    m_travel = Travel{getInnerContainerPosition(), to, seconds, 0, byPlayer, attenuated};
    schedule(&ScrollView::travel);
}

void ScrollView::stopAutoScroll() {
    m_travel.reset();
    unschedule(&ScrollView::travel);
}

void ScrollView::travel(float seconds) {
    const RefPtr<Node> self = this;
    m_travel->passed += seconds;
    const Travel now = *m_travel;
    const float part = std::min(now.passed / now.seconds, 1.0f);
    if (part == 1) stopAutoScroll();
    moveTo(part == 1 ? now.to : now.from.lerp(now.to, now.attenuated ? easeOut(part) : part), now.byPlayer);
    if (part < 1 || isScrolling()) return;
    if (now.to != withinEnds(now.to)) return letGo({});
    emit(EventType::AutoscrollEnded);
}

void ScrollView::scrollTo(const Vec2& innerPosition, float seconds, bool attenuated) {
    stopAutoScroll();
    if (seconds <= 0) return setInnerContainerPosition(innerPosition);
    startTravel(withinEnds(innerPosition), seconds, false, attenuated);
}

void ScrollView::scrollToPercentVertical(float percent, float seconds, bool attenuated) {
    scrollTo({getInnerContainerPosition().x, lowestPosition().y * (1 - percent / 100)}, seconds, attenuated);
}

void ScrollView::scrollToPercentHorizontal(float percent, float seconds, bool attenuated) {
    scrollTo({lowestPosition().x * percent / 100, getInnerContainerPosition().y}, seconds, attenuated);
}

void ScrollView::jumpToPercentBothDirection(const Vec2& percent) {
    jumpToPercentHorizontal(percent.x);
    jumpToPercentVertical(percent.y);
}

float ScrollView::getScrolledPercentVertical() const {
    const float lowest = lowestPosition().y;
    return lowest < 0 ? (1 - getInnerContainerPosition().y / lowest) * 100 : 0;
}

float ScrollView::getScrolledPercentHorizontal() const {
    const float lowest = lowestPosition().x;
    return lowest < 0 ? getInnerContainerPosition().x / lowest * 100 : 0;
}

// --- dragging

void ScrollView::setHorizontalOutOfBoundsLimits(float left, float right) {
    m_limits.left = left;
    m_limits.right = right;
}

void ScrollView::setVerticalOutOfBoundsLimits(float top, float bottom) {
    m_limits.top = top;
    m_limits.bottom = bottom;
}

// How far it may go beyond the ends that it's pulled to.
Vec2 ScrollView::pullLimit(const Vec2& beyond) const {
    if (!m_bounces) return {};
    const auto orHalf = [](float limit, float view) { return limit < 0 ? view / 2 : limit; };
    return {orHalf(beyond.x > 0 ? m_limits.left : m_limits.right, getContentSize().width),
            orHalf(beyond.y > 0 ? m_limits.bottom : m_limits.top, getContentSize().height)};
}

Vec2 ScrollView::withinPull(const Vec2& position) const {
    const Vec2 inside = withinEnds(position), beyond = position - inside, limit = pullLimit(beyond);
    return inside + Vec2{std::clamp(beyond.x, -limit.x, limit.x), std::clamp(beyond.y, -limit.y, limit.y)};
}

void ScrollView::handlePress(Touch* touch) {
    const bool busy = m_finger && m_finger->getID() != touch->getID();
    if (busy || m_finger == touch) return;
    stopAutoScroll();
    m_finger = touch;
    m_dragging = false;
    m_pressed = m_last = convertToNodeSpace(touch->getLocation());
    m_steps = {{m_last, Clock::steadySeconds()}};
}

// Whether the finger has gone far enough this way, and no view around has taken it or is meant by it.
bool ScrollView::startsDrag(const Vec2& way) const {
    const float own = alongDirection(way).length();
    if (own <= kDragStart) return false;
    for (const Widget* outer = getOuterWidget(); outer; outer = outer->getOuterWidget()) {
        const auto* view = dynamic_cast<const ScrollView*>(outer);
        if (!view || !view->isTouchEnabled()) continue;
        if (view->m_dragging || view->alongDirection(way).length() > own) return false;
    }
    return true;
}

void ScrollView::handleMove(Touch* touch) {
    if (touch != m_finger) return;
    const Vec2 place = convertToNodeSpace(touch->getLocation());
    if (!m_dragging && !startsDrag(place - m_pressed)) return;
    m_dragging = true;
    m_steps.push_back({place, Clock::steadySeconds()});
    while (m_steps.back().time - m_steps.front().time > kSpeedSeconds) m_steps.pop_front();

    const Vec2 now = getInnerContainerPosition(), beyond = now - withinEnds(now);
    const Vec2 step = alongDirection(place - m_last);
    m_last = place;
    const Vec2 next = withinPull(
        now + Vec2{beyond.x * step.x > 0 ? step.x / 2 : step.x, beyond.y * step.y > 0 ? step.y / 2 : step.y});
    if (next == now) return;
    const RefPtr<Node> self = this;
    moveTo(next, true);
    emit(EventType::Scrolling);
}

void ScrollView::handleRelease(Touch* touch) {
    if (touch != m_finger) return;
    m_finger = nullptr;
    const bool dragged = std::exchange(m_dragging, false);
    letGo(dragged && m_glides ? dragSpeed() * m_speedScale : Vec2());
}

// Of the last part of the drag; a finger that has rested before it left has none.
Vec2 ScrollView::dragSpeed() const {
    const double now = Clock::steadySeconds();
    const auto first = std::find_if(m_steps.begin(), m_steps.end(),
                                    [&](const Step& step) { return now - step.time <= kSpeedSeconds; });
    if (first == m_steps.end()) return {};
    const float seconds = std::max(static_cast<float>(now - first->time), 1 / 60.0f);
    const Vec2 speed = alongDirection(m_steps.back().place - first->place) / seconds;
    return speed.length() > kSlowest ? speed : Vec2();
}

// Returns from beyond an end, or glides until it rests.
void ScrollView::letGo(const Vec2& speed) {
    const Vec2 now = getInnerContainerPosition();
    if (now != withinEnds(now)) return startTravel(withinEnds(now), kReturnSeconds, false, true);
    const float longest = kGlideSeconds * m_timeScale;
    const Vec2 free = now + speed * (longest / kEaseOutStart);
    const Vec2 wanted = restingPlace(free, speed);
    const Vec2 rest = withinPull(withinEnds(wanted) + (wanted - withinEnds(wanted)) * kOvershoot);
    if (rest == now) return;
    const float seconds =
        wanted == free ? (rest - now).length() / speed.length() * kEaseOutStart : kSnapSeconds;
    startTravel(rest, std::min(seconds, longest), true, true);
}

// --- touch

void ScrollView::interceptTouchEvent(TouchEventType type, Widget* sender, Touch* touch) {
    const bool scrolls = isTouchEnabled() && m_direction != Direction::None;
    if (type == TouchEventType::Began && scrolls) handlePress(touch);
    if (type == TouchEventType::Moved && scrolls) {
        handleMove(touch);
        if (m_dragging) return sender->cancelClick();
    }
    const bool ends = type == TouchEventType::Ended || type == TouchEventType::Cancelled;
    const bool dragged = m_dragging;
    if (ends) handleRelease(touch);
    Layout::interceptTouchEvent(ends && dragged ? TouchEventType::Cancelled : type, sender, touch);
}

void ScrollView::onExit() {
    Layout::onExit();
    stopAutoScroll();
    m_finger = nullptr;
    m_dragging = false;
    m_inner->setPosition(withinEnds(getInnerContainerPosition()));
}

// --- copies

void ScrollView::copySpecialProperties(const Widget& model) {
    Layout::copySpecialProperties(model);
    const auto& other = static_cast<const ScrollView&>(model);
    setDirection(other.m_direction);
    setInnerContainerSize(other.m_wantedSize);
    m_bounces = other.m_bounces;
    m_glides = other.m_glides;
    m_hasBar = other.m_hasBar;
    m_speedScale = other.m_speedScale;
    m_timeScale = other.m_timeScale;
    m_limits = other.m_limits;
    m_onScroll = other.m_onScroll;
}

}  // namespace engine::ui
