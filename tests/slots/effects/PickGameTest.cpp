#include "slots/effects/RevealList.h"
#include "slots/effects/Slot_BaseBonusGameLayer.h"
#include "tests/slots/effects/EffectsTest.h"

namespace SLOTCOMMON_NS {
namespace {

class Picks : public Slot_BaseBonusGameLayer {
public:
    Picks(Slot_BaseMainUILayer* screen, std::vector<int> prizes) : Slot_BaseBonusGameLayer(screen) {
        m_vcResult = std::move(prizes);
    }
    void CallBackRotationEnd() override { scheduleRotationEnd(0); }
    using Slot_BaseBonusGameLayer::m_pBonusIcon;
};

using PickGame = EffectsTest;

TEST_F(PickGame, CardsShowThePrizesInOrderAndTheLastOneEndsIt) {
    ASSERT_TRUE(Enter());
    Show<Picks>(std::vector{3, 1, 0});
    for (const Vec2 place : {Vec2(400, 520), Vec2(400, 520), Vec2(480, 520), Vec2(880, 200)}) TapAt(place);
    TapSpin();
    StepSeconds(0.5f);
    EXPECT_NEAR(Find("Major")->convertToWorldSpaceAR({}).x, 400, 1);
    EXPECT_NEAR(Find("Mini")->convertToWorldSpaceAR({}).x, 880, 1);
    Screenshot("slot_pick_game.png");
    EXPECT_EQ(Heard(), "");
    TapAt({560, 360});
    TapAt({720, 360});
    StepSeconds(1);
    EXPECT_EQ(Heard(), "exit ");
    EXPECT_EQ(Asked(), "");
}

TEST_F(PickGame, ItEndsWithTheLastCardIfThereAreMorePrizes) {
    ASSERT_TRUE(Enter());
    Picks* game = Show<Picks>(std::vector{1, 2, 3});
    for (int i = 0; i < 10; ++i) game->m_pBonusIcon[i] = nullptr;
    TapAt({720, 200});
    TapAt({880, 200});
    StepSeconds(1);
    EXPECT_EQ(Heard(), "exit ");
}

TEST(RevealList, EndsWithTheLastOfTheWonLevelAndShowsNoOtherThreeTimes) {
    constexpr int32_t kLeastBets[] = {100, 200, 300, 400};
    const struct {
        int64_t bet;
        int won, toWin, highest;
    } kCases[] = {{199, 1, 3, 1}, {400, 1, 3, 4}, {300, 2, 3, 3},
                  {99, 2, 3, 2},  {100, 4, 3, 4}, {400, 5, 4, 5}};
    for (const auto& [bet, won, toWin, highest] : kCases) {
        int seen = 0;
        for (int run = 0; run < 200; ++run) {
            const std::vector<int> list = RevealList(won, UnlockedLevel(kLeastBets, bet), toWin);
            ASSERT_EQ(std::ranges::count(list, won), toWin);
            ASSERT_EQ(list.back(), won);
            for (const int level : list) ASSERT_TRUE(level == won || std::ranges::count(list, level) <= 2);
            seen = std::max(seen, std::ranges::max(list));
        }
        EXPECT_EQ(seen, highest) << bet << " " << won;
    }
    for (const int noLevel : {0, -1, 1'000'000}) EXPECT_TRUE(RevealList(noLevel, 4).empty());
}

}  // namespace
}  // namespace SLOTCOMMON_NS
