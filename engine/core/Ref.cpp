#include "engine/core/Ref.h"

#include <vector>

namespace engine {
namespace {

std::vector<Ref*>& pool() {
    static auto* objects =
        new std::vector<Ref*>;  // outlives every static object that still releases something
    return *objects;
}

}  // namespace

Ref::~Ref() { WeakAnchor::objectGone(this); }

void Ref::release() {
    if (--m_references > 0) return;
    WeakAnchor::objectGone(this);
    // Destructors call functions that retain the object for their duration; it mustn't die a second time.
    constexpr unsigned kInDestruction = 1u << 30;
    m_references = kInDestruction;
    delete this;
}

Ref* Ref::autorelease() {
    AutoreleasePool::add(this);
    return this;
}

void AutoreleasePool::add(Ref* object) { pool().push_back(object); }

void AutoreleasePool::drain() {
    while (!pool().empty()) {
        const std::vector<Ref*> objects = std::exchange(pool(), {});
        for (Ref* object : objects) object->release();
    }
}

WeakAnchor* WeakAnchor::of(Ref* object) {
    if (!object->m_anchor) object->m_anchor = new WeakAnchor;
    return object->m_anchor;
}

void WeakAnchor::objectGone(Ref* object) {
    WeakAnchor* anchor = std::exchange(object->m_anchor, nullptr);
    if (!anchor) return;
    anchor->m_alive = false;
    if (anchor->m_farewell) anchor->m_farewell(object);
    anchor->drop();
}

void WeakAnchor::drop() {
    if (--m_observers == 0) delete this;
}

}  // namespace engine
