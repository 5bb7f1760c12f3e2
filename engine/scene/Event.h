// Touches, keys and named events, and who listens to them.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "engine/core/Types.h"

namespace engine {

class Node;

// A finger on the screen, in points of the design size, from below.
class Touch : public Ref {
public:
    Touch(int id, const Vec2& location)
        : m_id(id), m_start(location), m_previous(location), m_location(location) {}

    int getID() const { return m_id; }
    Vec2 getStartLocation() const { return m_start; }
    Vec2 getPreviousLocation() const { return m_previous; }
    Vec2 getLocation() const { return m_location; }
    Vec2 getDelta() const { return m_location - m_previous; }
    void moveTo(const Vec2& location) {
        m_previous = m_location;
        m_location = location;
    }

private:
    friend class EventDispatcher;
    bool isHeardBy(const Ref& listener) const;

    int m_id;
    Vec2 m_start, m_previous, m_location;
    std::vector<RefPtr<Ref>> m_listeners;  // those that hear the rest of it
};

// What a listener learns beside the touch, the key or the payload.
class Event {
public:
    explicit Event(std::string name = {}, void* payload = nullptr)
        : m_name(std::move(name)), m_payload(payload) {}

    const std::string& getEventName() const { return m_name; }
    void* getUserData() const { return m_payload; }
    // The node that the listener is bound to; null for one with a fixed priority.
    Node* getCurrentTarget() const { return m_target; }
    // No further listener hears this event.
    void stopPropagation() { m_stopped = true; }
    bool isStopped() const { return m_stopped; }
    // For a listener of one touch at a time: those behind it hear the touch as cancelled, and no more of it.
    void takeTouch() { m_takesTouch = m_stopped = true; }

private:
    friend class EventDispatcher;
    std::string m_name;
    void* m_payload;
    Node* m_target = nullptr;
    bool m_stopped = false, m_takesTouch = false;
};

enum class TouchPhase { Began, Moved, Ended, Cancelled };

class EventListener : public Ref {
public:
    enum class Kind { TouchOneByOne, TouchAllAtOnce, Keyboard, Custom, Count };

    void setEnabled(bool enabled) { m_enabled = enabled; }
    bool isEnabled() const { return m_enabled; }

protected:
    explicit EventListener(Kind kind) : m_kind(kind) {}

private:
    friend class EventDispatcher;
    Kind m_kind;
    Node* m_node = nullptr;  // removed from the dispatcher when the node goes
    int m_priority = 0;
    size_t m_place = 0;  // among those of its kind
    bool m_registered = false;
    bool m_enabled = true;
};

// Hears one touch at a time. Whoever returns true from `onTouchBegan` claims the touch and hears the rest of
// it; one that also swallows keeps it from the listeners behind.
class EventListenerTouchOneByOne : public EventListener {
public:
    static constexpr Kind kKind = Kind::TouchOneByOne;
    EventListenerTouchOneByOne() : EventListener(kKind) {}
    static EventListenerTouchOneByOne* create() { return make<EventListenerTouchOneByOne>(); }

    std::function<bool(Touch*, Event*)> onTouchBegan;
    std::function<void(Touch*, Event*)> onTouchMoved, onTouchEnded, onTouchCancelled;

    void setSwallowTouches(bool swallow) { m_swallows = swallow; }
    bool isSwallowTouches() const { return m_swallows; }

private:
    bool m_swallows = false;
};

// Hears all touches that nobody has swallowed.
class EventListenerTouchAllAtOnce : public EventListener {
public:
    static constexpr Kind kKind = Kind::TouchAllAtOnce;
    EventListenerTouchAllAtOnce() : EventListener(kKind) {}
    using Touches = std::vector<Touch*>;
    static EventListenerTouchAllAtOnce* create() { return make<EventListenerTouchAllAtOnce>(); }

    std::function<void(const Touches&, Event*)> onTouchesBegan, onTouchesMoved, onTouchesEnded,
        onTouchesCancelled;
};

enum KeyCode { kKeyBack = 6, kKeyEnter = 35, kKeyMenu = 18 };

class EventListenerKeyboard : public EventListener {
public:
    static constexpr Kind kKind = Kind::Keyboard;
    EventListenerKeyboard() : EventListener(kKind) {}
    static EventListenerKeyboard* create() { return make<EventListenerKeyboard>(); }
    std::function<void(int keyCode, Event*)> onKeyPressed, onKeyReleased;
};

class EventListenerCustom : public EventListener {
public:
    using Callback = std::function<void(Event*)>;
    static constexpr Kind kKind = Kind::Custom;
    EventListenerCustom(std::string name, Callback callback)
        : EventListener(kKind), m_name(std::move(name)), m_callback(std::move(callback)) {}
    static EventListenerCustom* create(std::string name, Callback callback) {
        return make<EventListenerCustom>(std::move(name), std::move(callback));
    }

private:
    friend class EventDispatcher;
    const std::string m_name;
    const Callback m_callback;
};

// Events that the engine posts itself.
inline constexpr char kEventComeToBackground[] = "event_come_to_background";
inline constexpr char kEventComeToForeground[] = "event_come_to_foreground";
inline constexpr char kEventRendererRecreated[] = "event_renderer_recreated";

class EventDispatcher {
public:
    // The listener hears events while the node is on stage and is removed with it. Front nodes come first.
    void addEventListenerWithSceneGraphPriority(EventListener* listener, Node* node);
    // Lower priorities come first; those below 0 before all nodes, the others after them.
    void addEventListenerWithFixedPriority(EventListener* listener, int priority);
    // Hears the event until it is removed.
    EventListenerCustom* addCustomEventListener(const std::string& name,
                                                EventListenerCustom::Callback callback);
    void removeEventListener(EventListener* listener);
    void removeEventListenersForTarget(Node* node);
    void removeCustomEventListeners(const std::string& name);

    void dispatchCustomEvent(const std::string& name, void* payload = nullptr);
    void dispatchKey(int keyCode, bool pressed);
    void dispatchTouches(TouchPhase phase, const std::vector<RefPtr<Touch>>& touches);

private:
    // In the order added. One that was removed leaves a gap until half of them are gaps.
    struct Listeners {
        std::vector<RefPtr<EventListener>> all;
        size_t gaps = 0;
    };

    Listeners& listOf(EventListener::Kind kind) { return m_listeners[static_cast<size_t>(kind)]; }
    static void closeGaps(Listeners& listeners);
    void numberChildren(Node& parent) const;
    std::vector<unsigned> drawingPath(Node* node) const;
    void add(EventListener* listener, Node* node, int priority);
    template <class Listener, class Condition>
    std::vector<RefPtr<Listener>> inOrder(const Condition& condition);
    bool hears(const EventListener& listener) const;
    bool offerTouch(EventListenerTouchOneByOne& listener, Touch* touch, TouchPhase phase);
    void cancelBehind(const EventListener& listener, Touch* touch);
    void offerTouches(EventListenerTouchAllAtOnce& listener, const std::vector<RefPtr<Touch>>& touches,
                      TouchPhase phase, Event& event);

    Listeners m_listeners[static_cast<size_t>(EventListener::Kind::Count)];
    unsigned m_sorting = 0;  // counts them
};

// The older door to named events: observers instead of listeners.
class NotificationCenter {
public:
    using Callback = std::function<void(Ref* sender)>;
    static NotificationCenter* getInstance();

    // One registration for the same observer and name: a second one replaces nothing and is ignored.
    void addObserver(Ref* observer, const std::string& name, Callback callback);
    void removeObserver(Ref* observer, const std::string& name);
    void removeAllObservers(Ref* observer);
    void postNotification(const std::string& name, Ref* sender = nullptr);

private:
    struct Observer {
        WeakRef<Ref> object;
        std::string name;
        Callback callback;
    };
    std::vector<Observer> m_observers;
};

}  // namespace engine
