// The nodes of one class in a pool.
#pragma once

#include <algorithm>
#include <vector>

#include "framework/framework.h"

// Each is free, or handed out but not yet on stage, or on stage; none is in it twice.
template <class T>
class PoolList {
public:
    // The one that came back last, or a new one.
    T* Take() {
        if (m_free.empty()) return m_adding.emplace_back(RefPtr<T>::adopt(new T));
        T* node = m_adding.emplace_back(std::move(m_free.back()));
        m_free.pop_back();
        node->removeFromParent();  // it may have left the stage together with that
        return node;
    }
    void Reserve(int count) {
        while (static_cast<int>(m_free.size()) < count) m_free.push_back(RefPtr<T>::adopt(new T));
    }

    // A script may put a node back on stage that it should have let go.
    void Entered(T* node) {
        if (!Erase(m_adding, node)) Erase(m_free, node);
        m_active.emplace_back(node);
    }
    void Return(T* node) {
        if (!Erase(m_active, node) && !Erase(m_adding, node)) Erase(m_free, node);
        m_free.emplace_back(node);
    }
    // Those on stage, in the order in which they came.
    const std::vector<RefPtr<T>>& Active() const { return m_active; }

    // Those on stage come back like any other.
    void ReleaseAll() { std::exchange(*this, {}); }

private:
    static bool Erase(std::vector<RefPtr<T>>& nodes, const T* node) {
        return std::erase_if(nodes, [node](const RefPtr<T>& other) { return other.get() == node; }) > 0;
    }

    std::vector<RefPtr<T>> m_free, m_adding, m_active;
};
