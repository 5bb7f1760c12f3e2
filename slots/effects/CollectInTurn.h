// The coins of a board go to the win, one after the other.
#pragma once

#include <functional>
#include <vector>

#include "framework/RunLater.h"

namespace SLOTCOMMON_NS {

// Goes on after so many seconds. Call it once: at once for an even pace, or when a flight or a pop-up is
// over.
using NextCoin = std::function<void(float delay)>;

// The first cell is collected after the delay. `done` comes when one more would, also if there is none. All
// ends when the owner leaves the stage.
inline void CollectInTurn(Node* owner, std::vector<int> cells, float delay,
                          std::function<void(int cell, NextCoin next)> collect, std::function<void()> done) {
    RunLater(owner, delay, [owner = WeakRef<Node>(owner), cells = std::move(cells), collect, done] {
        if (cells.empty()) return done();
        collect(cells.front(), [=](float pause) {
            if (owner) CollectInTurn(owner.get(), {cells.begin() + 1, cells.end()}, pause, collect, done);
        });
    });
}

}  // namespace SLOTCOMMON_NS
