#include "engine/scene/Event.h"

#include <algorithm>

#include "engine/core/Census.h"
#include "engine/scene/Director.h"

namespace engine {
namespace {

int group(const Node* node, int priority) {
    if (node) return 0;
    return priority < 0 ? -1 : 1;
}

}  // namespace

// Where a node is drawn, as a path that compares like the drawing order: at each step the children behind,
// the node itself, its parts, and the children in front.
std::vector<size_t> EventDispatcher::drawingPath(const Node* node) {
    const auto countBehind = [](const Node& parent) {
        return static_cast<size_t>(
            std::count_if(parent.m_children.begin(), parent.m_children.end(),
                          [](const auto& child) { return child->getLocalZOrder() < 0; }));
    };
    const auto indexIn = [](const Node::Children& list, const Node* child) {
        return static_cast<size_t>(std::find(list.begin(), list.end(), child) - list.begin());
    };
    std::vector<size_t> path{countBehind(*node)};
    for (; node->m_parent; node = node->m_parent) {
        const Node& parent = *node->m_parent;
        const size_t behind = countBehind(parent);
        const size_t index = indexIn(node->m_isPart ? parent.m_parts : parent.m_children, node);
        path.push_back(node->m_isPart   ? behind + 1 + index
                       : index < behind ? index
                                        : index + 1 + parent.m_parts.size());
    }
    std::reverse(path.begin(), path.end());
    return path;
}

void EventDispatcher::add(EventListener* listener, Node* node, int priority) {
    if (!listener || listener->m_registered) return;
    listener->m_node = node;
    listener->m_priority = priority;
    listener->m_registered = true;
    ++census.listeners;
    m_listeners[static_cast<size_t>(listener->m_kind)].emplace_back(listener);
    if (node) node->m_hasListeners = true;
}

void EventDispatcher::addEventListenerWithSceneGraphPriority(EventListener* listener, Node* node) {
    if (node) add(listener, node, 0);
}

void EventDispatcher::addEventListenerWithFixedPriority(EventListener* listener, int priority) {
    add(listener, nullptr, priority);
}

EventListenerCustom* EventDispatcher::addCustomEventListener(const std::string& name,
                                                             EventListenerCustom::Callback callback) {
    EventListenerCustom* listener = EventListenerCustom::create(name, std::move(callback));
    add(listener, nullptr, 1);
    return listener;
}

template <class Condition>
void EventDispatcher::removeIf(Listeners& listeners, const Condition& condition) {
    std::erase_if(listeners, [&condition](const RefPtr<EventListener>& listener) {
        if (!condition(*listener)) return false;
        listener->m_registered = false;
        --census.listeners;
        listener->m_node = nullptr;
        return true;
    });
}

void EventDispatcher::removeEventListener(EventListener* listener) {
    if (!listener || !listener->m_registered) return;
    removeIf(m_listeners[static_cast<size_t>(listener->m_kind)],
             [listener](const EventListener& other) { return &other == listener; });
}

void EventDispatcher::removeEventListenersForTarget(const Node* node) {
    for (Listeners& listeners : m_listeners) {
        removeIf(listeners, [node](const EventListener& listener) { return listener.m_node == node; });
    }
}

void EventDispatcher::removeCustomEventListeners(const std::string& name) {
    removeIf(m_listeners[static_cast<size_t>(EventListener::Kind::Custom)],
             [&name](const EventListener& listener) {
                 return static_cast<const EventListenerCustom&>(listener).m_name == name;
             });
}

bool EventDispatcher::hears(const EventListener& listener) const {
    if (!listener.m_registered || !listener.m_enabled) return false;
    const Node* node = listener.m_node;
    if (!node) return true;
    const Director& director = *Director::getInstance();
    const bool isCovered = director.getSceneBelow() && node->getScene() != director.getRunningScene();
    return node->isRunning() && (!isCovered || listener.m_kind == EventListener::Kind::Custom);
}

// The listeners of a kind that hear now and fulfil the condition: those before the nodes, the nodes front
// first, the others.
template <class Listener, class Condition>
std::vector<RefPtr<Listener>> EventDispatcher::inOrder(const Condition& condition) const {
    struct Place {
        RefPtr<Listener> listener;
        int group;
        int priority;
        float globalOrder = 0;
        std::vector<size_t> path;
    };
    std::vector<Place> places;
    for (const auto& listener : m_listeners[static_cast<size_t>(Listener::kKind)]) {
        if (!hears(*listener) || !condition(*listener)) continue;
        Place place{static_cast<Listener*>(listener.get()),
                    group(listener->m_node, listener->m_priority),
                    listener->m_priority,
                    0,
                    {}};
        if (listener->m_node) {
            place.globalOrder = listener->m_node->getGlobalZOrder();
            place.path = drawingPath(listener->m_node);
        }
        places.push_back(std::move(place));
    }
    std::stable_sort(places.begin(), places.end(), [](const Place& a, const Place& b) {
        if (a.group != b.group) return a.group < b.group;
        if (a.priority != b.priority) return a.priority < b.priority;
        if (a.globalOrder != b.globalOrder) return a.globalOrder > b.globalOrder;
        return a.path > b.path;
    });
    std::vector<RefPtr<Listener>> result;
    for (Place& place : places) result.push_back(std::move(place.listener));
    return result;
}

void EventDispatcher::dispatchCustomEvent(const std::string& name, void* payload) {
    Event event(name, payload);
    const Listeners listeners = m_listeners[static_cast<size_t>(EventListener::Kind::Custom)];
    for (const auto& listener : listeners) {
        const auto& custom = static_cast<const EventListenerCustom&>(*listener);
        if (custom.m_name != name || !hears(custom)) continue;
        const RefPtr<Node> alive = custom.m_node;
        event.m_target = alive;
        custom.m_callback(&event);
        if (event.isStopped()) return;
    }
}

void EventDispatcher::dispatchKey(int keyCode, bool pressed) {
    Event event;
    for (const auto& listener : inOrder<EventListenerKeyboard>([](const EventListener&) { return true; })) {
        if (!hears(*listener)) continue;
        const RefPtr<Node> alive = listener->m_node;
        event.m_target = alive;
        const auto callback = pressed ? listener->onKeyPressed : listener->onKeyReleased;
        if (callback) callback(keyCode, &event);
        if (event.isStopped()) return;
    }
}

bool Touch::isHeardBy(const Ref& listener) const {
    return std::any_of(m_listeners.begin(), m_listeners.end(),
                       [&](const auto& other) { return other == &listener; });
}

// True if the touch is swallowed.
bool EventDispatcher::offerTouch(EventListenerTouchOneByOne& listener, Touch* touch, TouchPhase phase) {
    if (!hears(listener) || (phase != TouchPhase::Began && !touch->isHeardBy(listener))) return false;
    const RefPtr<Node> alive = listener.m_node;
    Event event;
    event.m_target = alive;
    if (phase == TouchPhase::Began) {
        const auto callback = listener.onTouchBegan;
        if (!callback || !callback(touch, &event)) return event.isStopped();
        touch->m_listeners.emplace_back(&listener);
    } else {
        const auto callback = phase == TouchPhase::Moved   ? listener.onTouchMoved
                              : phase == TouchPhase::Ended ? listener.onTouchEnded
                                                           : listener.onTouchCancelled;
        if (callback) callback(touch, &event);
    }
    if (event.m_takesTouch) cancelBehind(listener, touch);
    return listener.isSwallowTouches() || event.isStopped();
}

// A touch has its listeners in the order in which they have heard it begin.
void EventDispatcher::cancelBehind(const EventListener& listener, Touch* touch) {
    std::vector<RefPtr<Ref>>& all = touch->m_listeners;
    const auto own = std::find(all.begin(), all.end(), &listener);
    if (own == all.end()) return;
    for (const RefPtr<Ref>& other : std::vector(own + 1, all.end())) {
        Event event;
        if (auto* single = dynamic_cast<EventListenerTouchOneByOne*>(other.get()))
            offerTouch(*single, touch, TouchPhase::Cancelled);
        else
            offerTouches(static_cast<EventListenerTouchAllAtOnce&>(*other), {touch}, TouchPhase::Cancelled,
                         event);
        std::erase(all, other);
    }
}

void EventDispatcher::offerTouches(EventListenerTouchAllAtOnce& listener,
                                   const std::vector<RefPtr<Touch>>& touches, TouchPhase phase,
                                   Event& event) {
    if (!hears(listener)) return;
    EventListenerTouchAllAtOnce::Touches own;
    for (const auto& touch : touches) {
        if (phase == TouchPhase::Began) touch->m_listeners.emplace_back(&listener);
        if (touch->isHeardBy(listener)) own.push_back(touch);
    }
    if (own.empty()) return;
    const RefPtr<Node> alive = listener.m_node;
    event.m_target = alive;
    const auto callback = phase == TouchPhase::Began   ? listener.onTouchesBegan
                          : phase == TouchPhase::Moved ? listener.onTouchesMoved
                          : phase == TouchPhase::Ended ? listener.onTouchesEnded
                                                       : listener.onTouchesCancelled;
    if (callback) callback(own, &event);
}

void EventDispatcher::dispatchTouches(TouchPhase phase, const std::vector<RefPtr<Touch>>& touches) {
    const auto mayHear = [&](const EventListener& listener) {
        return phase == TouchPhase::Began ||
               std::any_of(touches.begin(), touches.end(),
                           [&](const auto& touch) { return touch->isHeardBy(listener); });
    };
    const auto oneByOne = inOrder<EventListenerTouchOneByOne>(mayHear);
    const auto allAtOnce = inOrder<EventListenerTouchAllAtOnce>(mayHear);
    std::vector<RefPtr<Touch>> left;
    for (const auto& touch : touches) {
        const bool swallowed = std::any_of(oneByOne.begin(), oneByOne.end(), [&](const auto& listener) {
            return offerTouch(*listener, touch, phase);
        });
        if (!swallowed) left.push_back(touch);
    }
    if (left.empty()) return;
    Event event;
    for (const auto& listener : allAtOnce) {
        offerTouches(*listener, left, phase, event);
        if (event.isStopped()) return;
    }
}

NotificationCenter* NotificationCenter::getInstance() {
    static auto* instance = new NotificationCenter;  // outlives every static object that observes
    return instance;
}

void NotificationCenter::addObserver(Ref* observer, const std::string& name, Callback callback) {
    const bool known = std::any_of(m_observers.begin(), m_observers.end(), [&](const Observer& other) {
        return other.object == observer && other.name == name;
    });
    if (!known) m_observers.push_back({observer, name, std::move(callback)});
}

void NotificationCenter::removeObserver(Ref* observer, const std::string& name) {
    std::erase_if(m_observers,
                  [&](const Observer& other) { return other.object == observer && other.name == name; });
}

void NotificationCenter::removeAllObservers(Ref* observer) {
    std::erase_if(m_observers, [&](const Observer& other) { return other.object == observer; });
}

void NotificationCenter::postNotification(const std::string& name, Ref* sender) {
    std::erase_if(m_observers, [](const Observer& observer) { return !observer.object; });
    const auto observers = m_observers;
    for (const Observer& observer : observers) {
        const RefPtr<Ref> alive = observer.object.get();
        const bool still = std::any_of(m_observers.begin(), m_observers.end(), [&](const Observer& other) {
            return alive && other.object == alive.get() && other.name == name;
        });
        if (still && observer.name == name) observer.callback(sender);
    }
}

}  // namespace engine
