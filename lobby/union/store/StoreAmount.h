// How many of a prop can go into the store or out of it at once.
#pragma once

#include <cstdint>
#include <string_view>

struct StoreAmount {
    // `rules` is "prop#step#cap,...". A prop without a rule goes in ones, up to all that there are.
    static StoreAmount Of(std::string_view rules, int propId, int count);

    // Whether there is enough for one step.
    bool IsPossible() const { return maximum >= step; }
    int Most() const { return maximum / step * step; }
    // The whole steps within that wish, at least one and at most all.
    int Fit(int64_t wish) const;

    int step = 1, maximum = 1;
};
