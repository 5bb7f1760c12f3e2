#include "app/GameSceneBase.h"
#include "lobby/logic/Shorthands.h"
#include "tests/whole/careless/CarelessVisit.h"

namespace {

constexpr int kRounds = 2;
constexpr double kSilence = 4;
constexpr int64_t kLateWin = 7000;

struct Table {
    const char* game;
    std::vector<int> bookings;      // the requests that move coins
    bool mayChangeHisMind = false;  // and go back to his first bet
};
// The games in script come first: their way in expects that he hasn't fetched them by mistake.
const Table kTables[] = {{"Fish", {}},
                         {"Activity", {ScriptGames::kRoll}},
                         {"Plinko", {}},
                         {"Zuzadu", {ns_zuzadujl_qv_game::kPlayReq}},
                         {"QiuQiu", {ns_qiuqiu_qv_game::kBetReq, kTableBuyIn}},
                         {"Holdem", {ns_bouns_them_qv_game::kBetReq}},
                         {"Rocket", {ns_brrocket::kRocketBet, ns_brrocket::kRocketEndBet}},
                         {"Missile", {ns_brmissile::kMissileBetReq}, true}};

class CarelessAtTables : public CarelessVisit, public testing::WithParamInterface<int> {
protected:
    CarelessAtTables() : CarelessVisit(200 + GetParam()) {}

    bool IsInGame() const { return !Find("pBtnSet") && !Find("BtnQuit") && !Find("pBtnGuestLogin"); }

    // The usual round, while his other fingers do what they like. It ends at any moment, or when he has
    // spoilt it.
    void PlayPartOfARound(const World::Game& game) {
        const double end = Clock::steadySeconds() + Between(1, 9);
        TapAround([&, end] {
            if (Clock::steadySeconds() > end || !IsInGame())
                throw std::runtime_error("The round is broken off.");
            DisturbWeb();
            if (game.room && OneIn(40)) Disturb(*game.room);
        });
        try {
            game.play();
        } catch (const std::runtime_error& reason) {
            log("%s", reason.what());
        }
        fingers.whenIdle = {};
    }

    // How often he has asked for what moves coins.
    static size_t Stakes(const World::Game& game, const Table& table) {
        size_t stakes = 0;
        for (const int type : table.bookings) stakes += game.room->Messages(type).size();
        return stakes;
    }

    // A betting room that has told its result takes no more stakes, and has settled those that it had.
    bool IsRoundOver(const World::Game& game) const {
        constexpr int kResult = ns_bgame_qv_game::kPhaseResult;
        return (game.room == &world.rocket.room && world.rocket.table.cState == kResult) ||
               (game.room == &world.missile.room && world.missile.table.cState == kResult);
    }

    // Whatever he asks for now is never answered, so he must not ask for the same again.
    void SitThroughSilence(const World::Game& game, const Table& table) {
        std::map<int, size_t> before;
        for (const int type : table.bookings) before[type] = game.room->Messages(type).size();
        TapAround();
        Live(kSilence, [this] { return IsInGame(); });
        fingers.whenIdle = {};
        for (const auto& [type, old] : before) {
            std::vector<std::string> asked = game.room->Messages(type);
            asked.erase(asked.begin(), asked.begin() + static_cast<ptrdiff_t>(old));
            if (!table.mayChangeHisMind) std::ranges::sort(asked);
            EXPECT_TRUE(std::ranges::adjacent_find(asked) == asked.end())
                << "request " << std::hex << type << " comes twice after" << fingers.LastDoings();
        }
    }

    // No script can finish the hand now: the room closes, or is heard of no more.
    void EndRoom(RoomServer& room) {
        if (OneIn(2)) return Close(room);
        for (const int type : {kGameAuthenReq, kGameNetTest})
            room.On(type, [](Bytes) { return std::string(); });
    }
};

TEST_P(CarelessAtTables, NeverPaysTwiceAndGetsOut) {
    world.Start();
    world.LogIn(World::kAnn);
    for (const Table& table : kTables) {
        SCOPED_TRACE(table.game);
        VK_LogicLayer::m_LobbyInfo.iNetTestTime = 2;
        VK_LogicLayer::m_LobbyInfo.iNetTestCount = 3;
        const World::Game& game = world.GameCalled(table.game);
        game.enter();
        bool hasStaked = false;
        for (int round = 0; round < kRounds && IsInGame(); ++round) {
            const size_t before = Stakes(game, table);
            PlayPartOfARound(game);
            SitThroughSilence(game, table);
            hasStaked = Stakes(game, table) > before && !IsRoundOver(game);
        }
        const bool isScript = !game.room || game.room == &world.scripts.room;
        // The round ends without him, and pays.
        if (!isScript && hasStaked && IsInGame()) world.SetCoins(world.Coins() + kLateWin);
        if (game.room) EndRoom(*game.room);
        ASSERT_TRUE(FindsHisWayOut());
        if (isScript) world.SetCoins(User().iMoney);  // it alone knows what it pays
        EXPECT_TRUE(SeesHisCoins());
    }
}

INSTANTIATE_TEST_SUITE_P(Visits, CarelessAtTables, testing::Values(1));

}  // namespace
