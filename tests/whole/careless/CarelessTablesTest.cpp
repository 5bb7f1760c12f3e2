#include <set>

#include "app/GameSceneBase.h"
#include "tests/whole/careless/CarelessVisit.h"

namespace {

constexpr int kRounds = 2;
constexpr double kSilence = 4, kRestOfHand = 8;

struct Table {
    const char* game;
    std::vector<int> bookings;  // the requests that move coins
    bool keepsHimInHand = false;
};
// The games in script come first: their way in expects that he hasn't fetched them by mistake.
const Table kTables[] = {{"Fish", {}},
                         {"Activity", {}},
                         {"Zuzadu", {ns_zuzadujl_qv_game::kPlayReq}, true},
                         {"QiuQiu", {ns_qiuqiu_qv_game::kBetReq, kTableBuyIn}, true},
                         {"Holdem", {ns_bouns_them_qv_game::kBetReq}, true},
                         {"Rocket", {ns_brrocket::kRocketBet, ns_brrocket::kRocketEndBet}},
                         {"Missile", {ns_brmissile::kMissileBetReq}}};

class CarelessAtTables : public CarelessVisit, public testing::WithParamInterface<int> {
protected:
    CarelessAtTables() : CarelessVisit(GetParam()) {}

    bool IsInGame() const { return !Find("pBtnSet") && !Find("BtnQuit") && !Find("pBtnGuestLogin"); }

    // The usual round, while his other fingers do what they like. It ends at any moment, or when he has
    // spoilt it.
    void PlayPartOfARound(const World::Game& game) {
        const double end = Clock::steadySeconds() + Between(1, 9);
        fingers.whenIdle = [&] {
            if (Clock::steadySeconds() > end || !IsInGame())
                throw std::runtime_error("The round is broken off.");
            if (game.room && OneIn(40)) Disturb(*game.room);
            fingers.DoAnything();
        };
        try {
            game.play();
        } catch (const std::runtime_error& reason) {
            log("%s", reason.what());
        }
        fingers.whenIdle = {};
    }

    // Whatever he asks for now is never answered, so he must not ask for the same again.
    void SitThroughSilence(const World::Game& game, const Table& table) {
        std::map<int, size_t> before;
        for (const int type : table.bookings) before[type] = game.room->Messages(type).size();
        fingers.whenIdle = [this] { fingers.DoAnything(); };
        Live(kSilence, [this] { return IsInGame(); });
        fingers.whenIdle = {};
        for (const auto& [type, old] : before) {
            const std::vector<std::string> all = game.room->Messages(type);
            EXPECT_EQ(std::set(all.begin() + static_cast<ptrdiff_t>(old), all.end()).size(), all.size() - old)
                << "request " << std::hex << type << " comes twice after" << fingers.LastDoings();
        }
    }

    // The rows of a table's menu are no buttons.
    void LeaveByMenu() {
        Node* menu = Fingers::Target("pBtnGameMenu");
        if (!menu || !OneIn(3)) return;
        fingers.Tap(*menu);
        fingers.Rest(0.5);
        fingers.Tap({1124, 546});
    }
};

TEST_P(CarelessAtTables, NeverPaysTwiceAndGetsOut) {
    world.Start();
    world.LogIn(World::kAnn);
    for (const Table& table : kTables) {
        SCOPED_TRACE(table.game);
        const World::Game& game = world.GameCalled(table.game);
        game.enter();
        for (int round = 0; round < kRounds && IsInGame(); ++round) {
            PlayPartOfARound(game);
            SitThroughSilence(game, table);
        }
        // A seated player leaves only after the hand, which no script can finish now: the room closes.
        double end = table.keepsHimInHand ? Clock::steadySeconds() + kRestOfHand : INFINITY;
        const auto close = [&] {
            if (Clock::steadySeconds() < end) return;
            end = INFINITY;
            Close(*game.room);
        };
        ASSERT_TRUE(FindsHisWayOut(close, [this] { LeaveByMenu(); }));
    }
}

GTEST_ALLOW_UNINSTANTIATED_PARAMETERIZED_TEST(CarelessAtTables);
INSTANTIATE_TEST_SUITE_P(Seeded, CarelessAtTables, testing::ValuesIn(Seeds()));

}  // namespace
