/*
 * Turns the dispatcher's touch and key events into virtual calls on a layer, and draws plain and
 * graded rectangles. The setters store their switch and then build the listener anew, so the
 * listener always matches the flags it was made from. Touches under way are remembered weakly from
 * their beginning to their end, which lets a layer that loses its listener cancel them itself. The
 * colour layers share one draw routine and differ in how they fill the four corners. Layers and
 * the scene start with a centred anchor that doesn't shift their position.
 */
#include "engine/scene/Layer.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Director.h"
#include "engine/scene/Hooks.h"

namespace engine {

Layer::Layer() {
    setIgnoreAnchorPointForPosition(true);
    setAnchorPoint({0.5f, 0.5f});
}

Layer* Layer::create() { return make<Layer>(); }

EventListener* Layer::makeTouchListener() {
    if (m_touchMode == TouchMode::OneByOne) {
        auto* listener = EventListenerTouchOneByOne::create();
        listener->setSwallowTouches(m_swallows);
        // The answer comes first and the touch is held afterwards, because the handler may switch
        // the layer's touches off; `holdTouches` then notices that the listener has changed. The
        // listener is captured as a plain pointer, since a counted one inside its own function
        // would keep it alive forever.
        listener->onTouchBegan = [this, listener](Touch* touch, Event* event) {
            const bool claims = onTouchBegan(touch, event);
            if (claims) holdTouches({touch}, listener);
            return claims;
        };
        listener->onTouchMoved = [this](Touch* touch, Event* event) { onTouchMoved(touch, event); };
        // The touch is forgotten before the handler runs. If the handler switches touches off,
        // `cancelTouches` no longer finds this one, so it isn't reported as both ended and
        // cancelled.
        listener->onTouchEnded = [this](Touch* touch, Event* event) {
            forgetTouches({touch});
            onTouchEnded(touch, event);
        };
        listener->onTouchCancelled = [this](Touch* touch, Event* event) {
            forgetTouches({touch});
            onTouchCancelled(touch, event);
        };
        return listener;
    }
    using Touches = EventListenerTouchAllAtOnce::Touches;
    auto* listener = EventListenerTouchAllAtOnce::create();
    // There is no claim in this mode, so all touches of the call are held, whatever the handler
    // did with them.
    listener->onTouchesBegan = [this, listener](const Touches& touches, Event* event) {
        onTouchesBegan(touches, event);
        holdTouches(touches, listener);
    };
    listener->onTouchesMoved = [this](const Touches& touches, Event* event) {
        onTouchesMoved(touches, event);
    };
    listener->onTouchesEnded = [this](const Touches& touches, Event* event) {
        forgetTouches(touches);
        onTouchesEnded(touches, event);
    };
    listener->onTouchesCancelled = [this](const Touches& touches, Event* event) {
        forgetTouches(touches);
        onTouchesCancelled(touches, event);
    };
    return listener;
}

// A renewal inside the handler ran `cancelTouches` before these touches were in the list, so it
// missed them. They are added first and cancelled here instead. The old listener serves for
// comparison alone and is never dereferenced.
void Layer::holdTouches(const std::vector<Touch*>& touches, const EventListener* listener) {
    m_touches.insert(m_touches.end(), touches.begin(), touches.end());
    if (m_touchListener.get() != listener) cancelTouches();  // it was switched off by its own answer
}

// Also drops entries whose touch no longer exists, so the list doesn't collect dead ones.
void Layer::forgetTouches(const std::vector<Touch*>& touches) {
    std::erase_if(m_touches, [&](const WeakRef<Touch>& own) {
        return !own || std::find(touches.begin(), touches.end(), own.get()) != touches.end();
    });
}

void Layer::cancelTouches() {
    std::vector<RefPtr<Touch>> alive;
    std::vector<Touch*> touches;
    // The list is emptied before any handler runs, so a handler that switches touches again finds
    // nothing to cancel twice. `alive` owns the touches while the plain pointers are handed out.
    for (const WeakRef<Touch>& touch : std::exchange(m_touches, {})) {
        if (touch) touches.push_back(alive.emplace_back(touch.get()));
    }
    // A layer that isn't running gets no call, but its held touches are dropped all the same.
    if (touches.empty() || !isRunning()) return;
    // A handler may remove the layer from its parent; this reference keeps it alive until the loop
    // is through.
    const RefPtr<Layer> self = this;
    Event event;
    if (m_touchMode == TouchMode::AllAtOnce) return onTouchesCancelled(touches, &event);
    for (Touch* touch : touches) onTouchCancelled(touch, &event);
}

// Cancelling comes last, when the new listener is already in place, so a handler that calls a
// setter works on a finished state.
void Layer::renewTouchListener() {
    getEventDispatcher()->removeEventListener(m_touchListener);
    m_touchListener = m_touchEnabled && !m_withoutListener ? makeTouchListener() : nullptr;
    if (m_touchListener) getEventDispatcher()->addEventListenerWithSceneGraphPriority(m_touchListener, this);
    cancelTouches();
}

// The records hear of the call before the comparison, so a switch set to the value it already has
// is recorded too.
void Layer::setTouchEnabled(bool enabled, bool withoutListener, bool record) {
    TouchRecords* records = record ? TouchRecords::installed() : nullptr;
    if (records) records->touchSwitched(this, enabled);
    if (m_touchEnabled == enabled && m_withoutListener == withoutListener) return;
    m_touchEnabled = enabled;
    m_withoutListener = withoutListener;
    renewTouchListener();
}

void Layer::setTouchMode(TouchMode mode) {
    if (m_touchMode == mode) return;
    m_touchMode = mode;
    // With the list empty, the renewal below has nothing to cancel.
    m_touches.clear();  // they belong to the other functions
    renewTouchListener();
}

// A living listener is changed in place, which leaves touches under way undisturbed. Without one,
// or in the other mode, the cast gives null and the stored flag waits for `makeTouchListener`.
void Layer::setSwallowsTouches(bool swallows) {
    m_swallows = swallows;
    if (auto* listener = dynamic_cast<EventListenerTouchOneByOne*>(m_touchListener.get())) {
        listener->setSwallowTouches(swallows);
    }
}

void Layer::setKeyboardEnabled(bool enabled, bool record) {
    TouchRecords* records = record ? TouchRecords::installed() : nullptr;
    if (records) records->keysSwitched(this, enabled);
    if (m_keyboardEnabled == enabled) return;
    m_keyboardEnabled = enabled;
    getEventDispatcher()->removeEventListener(m_keyListener);
    // Cleared before the early return, so a layer with its keys off holds no listener.
    m_keyListener = nullptr;
    if (!enabled) return;
    auto* listener = EventListenerKeyboard::create();
    listener->onKeyPressed = [this](int keyCode, Event* event) { onKeyPressed(keyCode, event); };
    listener->onKeyReleased = [this](int keyCode, Event* event) { onKeyReleased(keyCode, event); };
    m_keyListener = listener;
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, this);
}

// Passes false for recording, because a value restored by the records must not come back to them
// as the application's choice. The setters are virtual, so a subclass sees these changes as well.
void Layer::setTouchSwitches(const TouchSwitches& on) {
    setTouchEnabled(on.touch, m_withoutListener, false);
    setKeyboardEnabled(on.keys, false);
}

LayerColor::LayerColor(const Color4B& color) : LayerColor(color, 0, 0) {
    setContentSize(Director::getInstance()->getWinSize());
}

// The colour is split into the node's colour and opacity, so later changes and a parent's share
// act on the rectangle as on any other node.
LayerColor::LayerColor(const Color4B& color, float width, float height) {
    setContentSize({width, height});
    setColor(Color3B(color));
    setOpacity(color.a);
}

void LayerColor::cornerColors(Color4F corners[4]) const {
    std::fill_n(corners, 4, Color4F(Color4B(getDisplayedColor(), getDisplayedOpacity())));
}

// The corner positions follow the order that `cornerColors` promises: lower left, lower right,
// upper left, upper right. An override with another order would put its colours in the wrong
// places.
void LayerColor::draw(Renderer* renderer, const Mat4& transform, uint32_t) {
    const Size size = getContentSize();
    Color4F colors[4];
    cornerColors(colors);
    const Vec2 corners[4] = {{0, 0}, {size.width, 0}, {0, size.height}, {size.width, size.height}};
    Quad quad;
    for (int i = 0; i < 4; ++i) quad.corners[i] = {{corners[i].x, corners[i].y, 0}, colors[i], {}};
    renderer->drawQuads({.order = getGlobalZOrder(), .blend = m_blend, .state = getProgramState()}, transform,
                        {&quad, 1});
}

// The start colour becomes the node's own colour and opacity; the end colour is kept apart, so
// `setColor` changes the start alone.
LayerGradient::LayerGradient(const Color4B& start, const Color4B& end, const Vec2& direction)
    : LayerColor(start), m_end(end), m_direction(direction.normalized()) {}

void LayerGradient::cornerColors(Color4F corners[4]) const {
    const Color4F start(Color4B(getDisplayedColor(), getDisplayedOpacity()));
    Color4F end(m_end);
    // The end fades with the node: a full alpha at a displayed opacity of 51 becomes 51 / 255 =
    // 0.2.
    end.a *= getDisplayedOpacity() / 255.0f;
    const Vec2 places[4] = {{-1, -1}, {1, -1}, {-1, 1}, {1, 1}};
    // The largest projection that a corner can have on the direction, so `part` runs from 0 to 1.
    // For (0, -1) the reach is 1: the upper corners project to -1 and get part 0, the start
    // colour; the lower ones project to 1 and get part 1, the end colour. A reach of 0 gives the
    // start colour everywhere.
    const float reach = std::abs(m_direction.x) + std::abs(m_direction.y);
    for (int i = 0; i < 4; ++i) {
        const float along = places[i].x * m_direction.x + places[i].y * m_direction.y;
        const float part = reach > 0 ? (along / reach + 1) / 2 : 0;
        corners[i] = {start.r + (end.r - start.r) * part, start.g + (end.g - start.g) * part,
                      start.b + (end.b - start.b) * part, start.a + (end.a - start.a) * part};
    }
}

Scene::Scene() {
    setContentSize(Director::getInstance()->getWinSize());
    setIgnoreAnchorPointForPosition(true);
    setAnchorPoint({0.5f, 0.5f});
}

}  // namespace engine
