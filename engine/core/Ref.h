// Lifetime: every object of the engine counts its references. Main thread only.
#pragma once

#include <cstddef>
#include <type_traits>
#include <utility>

namespace engine {

class WeakAnchor;

// Created with one reference, deleted with its last.
class Ref {
public:
    Ref() = default;
    virtual ~Ref();
    Ref(const Ref&) = delete;
    Ref& operator=(const Ref&) = delete;

    void retain() { ++m_references; }
    void release();
    // Gives one reference back at the end of the frame.
    Ref* autorelease();
    unsigned getReferenceCount() const { return m_references; }

private:
    friend class WeakAnchor;
    unsigned m_references = 1;
    WeakAnchor* m_anchor = nullptr;
};

// A new object that its first keeper (a parent, a RefPtr) will own; nobody keeps it: it goes with the frame.
template <class T, class... Arguments>
T* make(Arguments&&... arguments) {
    T* object = new T(std::forward<Arguments>(arguments)...);
    object->autorelease();
    return object;
}

class AutoreleasePool {
public:
    static void add(Ref* object);
    // Called after each frame. Objects that destructors add meanwhile go too.
    static void drain();
};

// An owner.
template <class T>
class RefPtr {
public:
    RefPtr() = default;
    RefPtr(std::nullptr_t) {}
    RefPtr(T* object) : m_object(object) {
        if (m_object) m_object->retain();
    }
    RefPtr(const RefPtr& other) : RefPtr(other.m_object) {}
    template <class Other>
        requires std::is_convertible_v<Other*, T*>
    RefPtr(const RefPtr<Other>& other) : RefPtr(other.get()) {}
    RefPtr(RefPtr&& other) noexcept : m_object(std::exchange(other.m_object, nullptr)) {}
    ~RefPtr() { reset(); }

    RefPtr& operator=(RefPtr other) noexcept {
        std::swap(m_object, other.m_object);
        return *this;
    }
    void reset() {
        if (T* object = std::exchange(m_object, nullptr)) object->release();
    }
    // Takes over the reference that `new` has made.
    static RefPtr adopt(T* object) {
        RefPtr owner;
        owner.m_object = object;
        return owner;
    }

    T* get() const { return m_object; }
    T* operator->() const { return m_object; }
    T& operator*() const { return *m_object; }
    operator T*() const { return m_object; }

private:
    T* m_object = nullptr;
};

// The one word about an object that outlives it.
class WeakAnchor {
public:
    static WeakAnchor* of(Ref* object);
    static void objectGone(Ref* object);
    void keep() { ++m_observers; }
    void drop();
    bool alive() const { return m_alive; }
    // Told once, when the object's destruction begins. There is one such listener: the scripts.
    void setFarewell(void (*farewell)(Ref*)) { m_farewell = farewell; }

private:
    size_t m_observers = 1;  // the object itself
    bool m_alive = true;
    void (*m_farewell)(Ref*) = nullptr;
};

// An observer: null from the moment the object's destruction begins.
template <class T>
class WeakRef {
public:
    WeakRef() = default;
    WeakRef(std::nullptr_t) {}
    WeakRef(T* object) : m_object(object), m_anchor(object ? WeakAnchor::of(object) : nullptr) {
        if (m_anchor) m_anchor->keep();
    }
    WeakRef(const WeakRef& other) : m_object(other.m_object), m_anchor(other.m_anchor) {
        if (m_anchor) m_anchor->keep();
    }
    WeakRef(WeakRef&& other) noexcept
        : m_object(std::exchange(other.m_object, nullptr)),
          m_anchor(std::exchange(other.m_anchor, nullptr)) {}
    ~WeakRef() {
        if (m_anchor) m_anchor->drop();
    }
    WeakRef& operator=(WeakRef other) noexcept {
        std::swap(m_object, other.m_object);
        std::swap(m_anchor, other.m_anchor);
        return *this;
    }

    T* get() const { return m_anchor && m_anchor->alive() ? m_object : nullptr; }
    T* operator->() const { return get(); }
    explicit operator bool() const { return get() != nullptr; }
    bool operator==(const T* object) const { return get() == object; }

private:
    T* m_object = nullptr;
    WeakAnchor* m_anchor = nullptr;
};

}  // namespace engine
