// Somebody else's screen, kept by what it listens for.
#pragma once

#include <utility>

#include "framework/framework.h"

// A pointer to an interface. If the object behind it is one of the engine's (a node, mostly), it becomes null
// when that object goes, so a screen needn't say that it's leaving. Any other object must do so, or live as
// long as the program.
template <class Interface>
class WeakListener {
public:
    WeakListener() = default;
    WeakListener(std::nullptr_t) {}
    WeakListener(Interface* listener)
        : m_listener(listener), m_counted(dynamic_cast<Ref*>(listener)), m_isCounted(m_counted.get()) {}

    Interface* get() const { return m_isCounted && !m_counted ? nullptr : m_listener; }
    explicit operator bool() const { return get() != nullptr; }

    // Calls the listener if there is one. It stays alive until the call has returned.
    template <class Method, class... Arguments>
    void Call(Method method, Arguments&&... arguments) const {
        Interface* listener = get();
        const RefPtr<Ref> keep(m_counted.get());
        if (listener) (listener->*method)(std::forward<Arguments>(arguments)...);
    }

private:
    Interface* m_listener = nullptr;
    WeakRef<Ref> m_counted;
    bool m_isCounted = false;
};
