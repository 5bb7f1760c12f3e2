// Values that change along an animation. Each key has a `time`; lists of keys are sorted by it.
#pragma once

#include <algorithm>
#include <vector>

namespace engine {

template <class Key>
void sortByTime(std::vector<Key>& keys) {
    std::stable_sort(keys.begin(), keys.end(), [](const Key& a, const Key& b) { return a.time < b.time; });
}

// The last key that has come by then; null before the first one.
template <class Key>
const Key* keyAt(const std::vector<Key>& keys, float time) {
    const auto next = std::upper_bound(keys.begin(), keys.end(), time,
                                       [](float moment, const Key& key) { return moment < key.time; });
    return next == keys.begin() ? nullptr : &*(next - 1);
}

// The value then: it goes evenly from `key`, which `keyAt` has found, to the next one.
template <class Key>
Key valueAt(const std::vector<Key>& keys, const Key& key, float time) {
    if (&key == &keys.back()) return key;
    const Key& next = (&key)[1];
    return key.towards(next, (time - key.time) / (next.time - key.time));
}

}  // namespace engine
