// Tests of the windows around a slot game.
#pragma once

#include <gmock/gmock.h>

#include <optional>

#include "tests/kit/GameTest.h"
#include "tests/slots/windows/WindowVisit.h"

namespace SLOTCOMMON_NS {

using testing::ElementsAre;
using testing::StartsWith;

class WindowTest : public GameTest {
protected:
    // Also once more, as after the application has been closed.
    void Start(int game = kSlotRivo, bool hasArt = true) {
        player.emplace(static_cast<Stage&>(*this), game, hasArt);
    }
    TestHouse& House() { return player->house; }

    bool Await(std::string_view name, float seconds = 10) {
        return RunUntil([&] { return Find(name); }, seconds);
    }
    // Some buttons take one tap a second.
    void Press(std::string_view name) {
        Tap(name);
        StepSeconds(1);
    }
    Vec2 PlaceOf(std::string_view name) const { return Find(name)->convertToWorldSpaceAR({}); }

    static inline const Test_GameInfo kLoss = WindowVisit::kLoss, kWin = WindowVisit::kWin;
    std::optional<WindowVisit> player;
};

}  // namespace SLOTCOMMON_NS
