#include "slots/effects/CollectInTurn.h"
#include "slots/effects/JackpotPlates.h"
#include "tests/kit/GameTest.h"

namespace SLOTCOMMON_NS {
namespace {

using Jackpots = GameTest;

TEST_F(Jackpots, FollowTheBetAndAPoolThatRisesOrFalls) {
    auto* plates = make<JackpotPlates>();
    Label* label = Label::createWithSystemFont("", "Arial", 30);
    scene->addChild(plates);
    scene->addChild(label);
    plates->AddLevel({.label = label,
                      .valueOf = [](int bet) { return int64_t{bet + 1} * 1'000'000'000; },
                      .maxWidth = 100,
                      .margin = 0,
                      .isLocked = [](int bet) { return bet < 2; }});
    std::string locks;
    plates->onLock = [&](int, bool isLocked) { locks += isLocked ? "locked " : "open "; };

    plates->ShowBet(-7);
    EXPECT_EQ(label->getString(), "1,000,000,000");
    EXPECT_NEAR(label->getBoundingBox().size.width, 100, 0.1);
    EXPECT_EQ(label->getColor(), Color3B(110, 110, 110));

    plates->RunPool(0, 1000);
    Step(101);
    plates->ShowBet(4);
    EXPECT_NEAR(plates->ShownPool(0), 200, 2);
    Step(400);
    EXPECT_EQ(label->getString(), "5,000,001,000");
    EXPECT_EQ(locks, "locked open ");

    plates->RunPool(0, 9000);
    Step(10);
    plates->RunPool(0, 30);
    Step(10);
    EXPECT_EQ(label->getString(), "5,000,000,030");
}

TEST_F(Jackpots, CoinsAreCollectedInTurnAndMayWaitForAPopUp) {
    std::string told;
    NextCoin waiting;
    const auto collect = [&](int cell, NextCoin next) {
        told += std::to_string(cell) + " ";
        cell == 7 ? void(waiting = next) : next(0.5f);
    };
    CollectInTurn(scene, {3, 7, 9}, 0.5f, collect, [&] { told += "done"; });
    StepSeconds(5);
    EXPECT_EQ(told, "3 7 ");
    waiting(0);
    StepSeconds(1);
    EXPECT_EQ(told, "3 7 9 done");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
