// The amounts of a game's jackpots.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "common/CountUp.h"
#include "slots/effects/Slot_PopUpStyle.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"

namespace SLOTCOMMON_NS {

// A level is worth what the bet gives it, and its pool on top. The theme's frame draws the plates, puts the
// labels on them, and has this as a child:
//
//     m_pPlates->AddLevel({.label = label, .valueOf = [](int bet) { return grand[bet]; }, .maxWidth = 203});
//     void setBonusValue(int bet) override { m_pPlates->ShowBet(bet); }
//     void setBonusGrand(int64_t pool) override { m_pPlates->RunPool(kGrand, pool); }
//
// Levels are numbered as they are added; numbers that it lacks are ignored, and worth nothing.
class JackpotPlates : public Node {
public:
    struct Level {
        WeakRef<Label> label = nullptr;
        std::function<int64_t(int betIndex)> valueOf = {};  // the index is one that exists

        // A wider text shrinks; 0 is any width. While the pool runs it may have another room and scale.
        float maxWidth = 0, margin = 5, scale = 1;
        float runningWidth = 0, runningScale = 0;
        std::vector<Slot_PopUpStyle::ScaleFrom> scales = {};  // in place of the scale; the highest first

        // A rise of the pool takes at most so many steps. With 0 seconds each frame is one.
        int steps = 600;
        float stepSeconds = 0;

        // While this holds, the label and these nodes are dark.
        std::function<bool(int betIndex)> isLocked = {};
        std::vector<WeakRef<Node>> darkened = {};
        Color3B dark{110, 110, 110};
    };
    void AddLevel(Level level);

    // Writes all amounts, and locks. Pools that run go on.
    void ShowBet(int betIndex);
    // At once; and step by step, but at once if it has fallen.
    void SetPool(int level, int64_t pool);
    void RunPool(int level, int64_t pool);

    // As they are shown.
    int64_t ShownPool(int level) const { return IsLevel(level) ? m_plates[level].pool.Shown() : 0; }
    int64_t ShownValue(int level) const;
    bool IsLocked(int level) const { return IsLevel(level) && m_plates[level].isLocked; }

    // A bet has locked or opened it. All are open at first.
    std::function<void(int level, bool isLocked)> onLock = {};

private:
    struct Plate {
        Level look;
        CountUp pool;
        bool isLocked = false;
    };
    bool IsLevel(int level) const { return level >= 0 && level < std::ssize(m_plates); }
    static std::string TimerOf(int level) { return "pool" + std::to_string(level); }
    void Write(int level, bool isRunning);
    void ShowLock(int level);

    std::vector<Plate> m_plates;
    int m_iBetIndex = 0;
};

}  // namespace SLOTCOMMON_NS
