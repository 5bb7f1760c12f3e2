// Reels of a slot game on the stage, and what their main screen hears.
#pragma once

#include <functional>
#include <numeric>
#include <vector>

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "tests/kit/GameTest.h"

namespace SLOTCOMMON_NS {

class ReelScreen : public Slot_BaseMainUILayer {
public:
    void CallBackRollReBound(int column) override {
        rebounds.push_back(column);
        if (onRebound) onRebound(column);
    }
    void CallBackAllRollStop() override { ++stops; }

    std::vector<int> rebounds;
    int stops = 0;
    std::function<void(int column)> onRebound;
};

class ReelBoard : public GameTest {
protected:
    ReelBoard() {
        screen = make<ReelScreen>();
        screen->setPosition(640, 360);
        scene->addChild(screen);
    }

    template <class Reel, class... Arguments>
    std::vector<Reel*> Build(const Arguments&... arguments) {
        std::vector<Reel*> reels;
        for (int column = 0; column < 5; ++column) {
            auto* reel = make<Reel>(screen.get(), arguments...);
            reel->setIndex(column);
            reel->setPosition((column - 2) * 142.0f, 0);
            screen->addChild(reel);
            reels.push_back(reel);
        }
        return reels;
    }
    // Symbols that count up from `first`, through the columns, each from the top.
    static std::vector<int> Grid(int rows, int first = 1) {
        std::vector<int> grid(rows * 5);
        std::iota(grid.begin(), grid.end(), first);
        return grid;
    }
    template <class Reel>
    static void Start(const std::vector<Reel*>& reels) {
        for (Reel* reel : reels) reel->startRoll();
    }
    template <class Reel>
    static void Give(const std::vector<Reel*>& reels, const std::vector<int>& grid) {
        for (size_t column = 0; column < reels.size(); ++column) reels[column]->setResult(column, grid);
    }
    // The ids and the places of the result as it's shown, the lowest first.
    static std::vector<int> Ids(const Slot_BaseRoller* reel) {
        std::vector<int> ids;
        for (int place = 0; reel->ResultIcon(place); ++place)
            ids.push_back(reel->ResultIcon(place)->getIconId());
        return ids;
    }
    static std::vector<float> Heights(const Slot_BaseRoller* reel) {
        std::vector<float> heights;
        for (int place = 0; reel->ResultIcon(place); ++place) {
            heights.push_back(reel->ResultIcon(place)->getPositionY());
        }
        return heights;
    }

    RefPtr<ReelScreen> screen;
};

}  // namespace SLOTCOMMON_NS
