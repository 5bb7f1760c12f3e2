// Those who listen to one kind of news of the chat.
#pragma once

#include <algorithm>
#include <vector>

#include "app/Callbacks.h"
#include "framework/WeakListener.h"

// Observers may come and go while they are told something; who has gone by his turn doesn't hear it.
class ChatObservers {
public:
    // One that is there already becomes the last.
    void Add(IWorldChatCallBack* observer) {
        Remove(observer);
        m_observers.emplace_back(observer);
    }
    void Remove(const IWorldChatCallBack* observer) {
        std::erase_if(m_observers,
                      [observer](const Observer& each) { return !each || each.get() == observer; });
    }
    void Clear() { m_observers.clear(); }
    bool Has(const IWorldChatCallBack* observer) const {
        return std::ranges::find(m_observers, observer, &Observer::get) != m_observers.end();
    }

    template <class Method, class... Arguments>
    void Tell(Method method, const Arguments&... arguments) const {
        for (const Observer& observer : std::vector(m_observers))
            if (Has(observer.get())) observer.Call(method, arguments...);
    }

private:
    using Observer = WeakListener<IWorldChatCallBack>;
    std::vector<Observer> m_observers;
};
