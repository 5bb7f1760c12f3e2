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

// In the order in which they are drawn: the children behind, the node itself, its parts, and the children in
// front. Once in each sorting, since a list may have a thousand rows.
void EventDispatcher::numberChildren(Node& parent) const {
    if (std::exchange(parent.m_sorting, m_sorting) == m_sorting) return;
    unsigned next = 0;
    size_t behind = 0;
    for (; behind < parent.m_children.size() && parent.m_children[behind]->m_localZOrder < 0; ++behind)
        parent.m_children[behind]->m_drawingNumber = next++;
    parent.m_ownNumber = next++;
    for (const RefPtr<Node>& part : parent.m_parts) part->m_drawingNumber = next++;
    for (size_t i = behind; i < parent.m_children.size(); ++i) parent.m_children[i]->m_drawingNumber = next++;
}

// Where a node is drawn, as a path that compares like the drawing order.
std::vector<unsigned> EventDispatcher::drawingPath(Node* node) const {
    numberChildren(*node);
    std::vector<unsigned> path{node->m_ownNumber};
    for (; node->m_parent; node = node->m_parent) {
        numberChildren(*node->m_parent);
        path.push_back(node->m_drawingNumber);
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
    Listeners& listeners = listOf(listener->m_kind);
    listener->m_place = listeners.all.size();
    listeners.all.emplace_back(listener);
    if (node) node->m_listeners.push_back(listener);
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

void EventDispatcher::closeGaps(Listeners& listeners) {
    std::erase(listeners.all, nullptr);
    listeners.gaps = 0;
    for (size_t i = 0; i < listeners.all.size(); ++i) listeners.all[i]->m_place = i;
}

void EventDispatcher::removeEventListener(EventListener* listener) {
    if (!listener || !listener->m_registered) return;
    listener->m_registered = false;
    --census.listeners;
    if (Node* node = std::exchange(listener->m_node, nullptr)) std::erase(node->m_listeners, listener);
    Listeners& listeners = listOf(listener->m_kind);
    // What its functions hold may go with it, and with that other listeners.
    const RefPtr<EventListener> alive = std::move(listeners.all[listener->m_place]);
    if (++listeners.gaps * 2 > listeners.all.size()) closeGaps(listeners);
}

void EventDispatcher::removeEventListenersForTarget(Node* node) {
    while (node && !node->m_listeners.empty()) removeEventListener(node->m_listeners.back());
}

void EventDispatcher::removeCustomEventListeners(const std::string& name) {
    const auto listeners = listOf(EventListener::Kind::Custom).all;
    for (const RefPtr<EventListener>& listener : listeners) {
        if (listener && static_cast<const EventListenerCustom&>(*listener).m_name == name)
            removeEventListener(listener);
    }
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
std::vector<RefPtr<Listener>> EventDispatcher::inOrder(const Condition& condition) {
    struct Place {
        RefPtr<Listener> listener;
        int group;
        int priority;
        float globalOrder = 0;
        std::vector<unsigned> path;
    };
    ++m_sorting;
    std::vector<Place> places;
    for (const auto& listener : listOf(Listener::kKind).all) {
        if (!listener || !hears(*listener) || !condition(*listener)) continue;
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
    const auto listeners = listOf(EventListener::Kind::Custom).all;
    for (const auto& listener : listeners) {
        if (!listener) continue;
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
