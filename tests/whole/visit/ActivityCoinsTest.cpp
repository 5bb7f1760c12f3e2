// Activity coins come from everywhere, and the activity's button in the lobby shows how many there are.
#include "lobby/logic/Shorthands.h"
#include "lobby/news/wheel/WheelPrizes.h"
#include "tests/kit/GameTest.h"
#include "tests/whole/World.h"

namespace {

// Each way of getting coins starts in the lobby and has to end there, because the test reads the
// button right after it.
class ActivityCoins : public GameTest {
protected:
    void Collect() {
        ASSERT_TRUE(RunUntil([this] { return Find("BtnGreen"); }, 30));
        StepSeconds(1);
        world.Press("BtnGreen", 3);
    }

    void WinThreeAtTheWheel() {
        world.news.LetWin({1, kWheelActivityCoins, "3"});
        for (const char* button : {"pBtnSignIn", "BtnSpin"}) world.Press(button);
        Collect();
        world.Press("pBtnClose");  // of the paid wheel, which takes its place
    }
    void BuyCoinsAndFour() {
        world.Press("BtnShop");
        world.Press("Item2");
        // The books hold the total and not the gain: 3 from the wheel and 4 bought make 7. They
        // change before the receipt is handed over.
        world.shop.Change([](ShopHouse::Books& books) { books.activityCoins = 7; });
        world.shop.HandOverReceipt();
        Collect();
        world.Press("BtnBack");
    }
    // The 777 room is reached and left through the slot lobby.
    void GetFiveInASlotGame() {
        const auto& games = world.Games();
        const auto game = std::ranges::find(games, SLOTCOMMON_NS::kSlotVU777Zavoda, &World::Game::id);
        // Leaves only this helper, before the end iterator would be used. The test goes on to its
        // comparison.
        ASSERT_NE(game, games.end());
        game->enter();
        // Again a total, 7 + 5 = 12.
        world.slotRoom.Send(kGameActiveMoney, GameActiveMoneyMsg{.iKind = 0, .iAmount = 12});
        StepSeconds(1);
        game->leave();
    }

    World world{*this};
};

TEST_F(ActivityCoins, ShowOnTheButtonWhoeverBringsThem) {
    world.news.PutActivity("pop_id = 1\nopen_everyday = 1\nactivity_btn_show = 9998");
    world.Start();
    world.LogIn(World::kAnn);
    // The order is fixed, since the totals build on each other: 3, then 7, then 12. No case can be
    // moved or run alone.
    const struct {
        const char* from;
        std::function<void()> get;
        const char* shown;
    } kCases[] = {{"the wheel", [this] { WinThreeAtTheWheel(); }, "3"},
                  {"a purchase", [this] { BuyCoinsAndFour(); }, "7"},
                  {"a slot game", [this] { GetFiveInASlotGame(); }, "12"}};
    for (const auto& each : kCases) {
        each.get();
        EXPECT_EQ(TextOf("pBtnActivity"), each.shown) << "from " << each.from;
    }
}

}  // namespace
