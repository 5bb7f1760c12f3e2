// The way into each game, a round of it, and the way back.
#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "tests/slots/online/TableRoom.h"
#include "tests/whole/World.h"

namespace {

constexpr const char* kBalance = "the game shows his coins";

}  // namespace

const World::Game& World::GameCalled(std::string_view name) const {
    const auto game = std::ranges::find(m_games, name, &Game::name);
    Need(game != m_games.end(), FormatText("there is a game called %s", name));
    return *game;
}

// --- at tables

void World::AddTableGames() {
    for (const auto& [name, id] : {std::pair("Zuzadu", 10), {"Zuzadu with bets", 11}}) {
        const auto enter = [this, id = id] {
            EnterTable(zuzadu, id);
            zuzadu.TellGameInfo();
            Need(zuzadu.Hear<TableSitReq>().has_value(), "he asks for a seat");
            zuzadu.SeatEverybody();
        };
        m_games.push_back(
            {name, id, &zuzadu.room, enter, [this] { PlayZuzadu(); }, [this] { LeaveTable(zuzadu); }});
    }
    const auto enterQiuQiu = [this] {
        EnterTable(qiuqiu, ns_qiuqiu_qv_game::kGameId);
        Need(qiuqiu.Welcome(), "he watches the table");
        Press("sitDown3");
        stage.Tap("btnTakeIn");
        Need(qiuqiu.TakeIn().has_value(), "he is seated");
    };
    m_games.push_back({"QiuQiu", ns_qiuqiu_qv_game::kGameId, &qiuqiu.room, enterQiuQiu,
                       [this] { PlayQiuQiu(); }, [this] { LeaveTable(qiuqiu); }});
    const auto enterHoldem = [this] {
        EnterTable(holdem, ns_bouns_them_qv_game::kGameId);
        Need(holdem.Welcome(), "he is seated");
    };
    m_games.push_back({"Holdem", ns_bouns_them_qv_game::kGameId, &holdem.room, enterHoldem,
                       [this] { PlayHoldem(); }, [this] { LeaveTable(holdem); }});
}

void World::EnterTable(TableHouse& house, int game) {
    TableHouse::Guest& me = house.Me();
    me.iUserID = m_who.id;
    me.szNickName = m_who.name;
    Need(ScrollTo(game) && house.Enter(game), FormatText("he comes to a table of game %d", game));
}

void World::LeaveTable(TableHouse& house) { Need(house.Leave(), "he comes back from the table"); }

void World::PlayZuzadu() {
    Need(zuzadu.Deal(ZuzaduHouse::kLongHand) && zuzadu.PlayOn(), "the hand is played");
    zuzadu.SendResult(ZuzaduHouse::kOwnSeat, 4);
    Need(stage.RunUntil([this] { return stage.Find("result"); }, 15), "the result opens");
    stage.StepSeconds(0.5f);
    Press("btnNext");
    NeedToSee(ComMethod::GetMonyString(Coins()), kBalance);
}

void World::PlayQiuQiu() {
    using namespace ns_qiuqiu_qv_game;
    Need(qiuqiu.Deal() && qiuqiu.Bet(QiuQiuHouse::kCitra, kBetRaise, 2000) && qiuqiu.GiveTurn(),
         "it's his turn");
    stage.StepSeconds(0.5f);
    stage.Tap("btnCall");
    Need(qiuqiu.HearBet() && qiuqiu.DealFourth(), "he calls");
    Need(qiuqiu.Tell(qiuqiu.Result({{qiuqiu.pot, {qiuqiu.ownSeat}}})), "the pot is paid");
    NeedToSee(ComMethod::GetMonyString(qiuqiu.Me().llTableMoney), kBalance);
}

void World::PlayHoldem() {
    using namespace ns_bouns_them_qv_game;
    for (const auto& [round, button] :
         {std::pair(kRoundStake, "btnChip1"), {kRoundPreFlop, "btnCheck"}, {kRoundFlop, "btnRaise2"}}) {
        holdem.OpenTurns(round);
        stage.Tap(button);
        Need(holdem.HearBet() && holdem.Deal(), "his bet is heard");
    }
    Need(holdem.Tell(holdem.Result()), "the round is paid");
    NeedToSee(ComMethod::GetMonyString(Coins(), 1), kBalance);
}

// --- with bets

void World::AddBettingGames() {
    constexpr int kRocket = 43, kMissile = 47;
    const auto enterRocket = [this] {
        EnterBetting(rocket, kRocket);
        if (stage.Find("btnCloseRule")) stage.Tap("btnCloseRule");
    };
    m_games.push_back({"Rocket", kRocket, &rocket.room, enterRocket, [this] { PlayRocket(); },
                       [this] { LeaveBetting(rocket); }});
    m_games.push_back({"Missile", kMissile, &missile.room, [this] { EnterBetting(missile, kMissile); },
                       [this] { PlayMissile(); }, [this] { LeaveBetting(missile); }});
}

void World::EnterBetting(BettingHouse& house, int game) {
    house.me.iUserID = m_who.id;
    house.me.szNickName = m_who.name;
    Need(ScrollTo(game) && house.Enter(), FormatText("he comes into game %d", game));
}

void World::LeaveBetting(BettingHouse& house) { Need(house.Leave(), "he comes back from the betting"); }

void World::PlayRocket() {
    rocket.StartRound();
    stage.StepSeconds(1);
    stage.Tap("btnBet1");
    Need(rocket.ServeBet().has_value(), "his bet is taken");
    rocket.TakeOff();
    rocket.ClimbTo(130);
    stage.Tap("btnCashOut1");
    Need(rocket.ServeCashOut().has_value(), "he cashes out");
    rocket.Crash();
    stage.StepSeconds(3);
    NeedToSee(ComMethod::GetMonyString(Coins(), 1), kBalance);
}

// He is hit, so that nothing stays on the table.
void World::PlayMissile() {
    using namespace ns_brmissile;
    missile.StartRound();
    stage.Tap("area1");
    Need(missile.Serve().has_value(), "his bet is taken");
    missile.Strike({kHit, 0, kHit});
    missile.table.cMyArea = 0;
    missile.Watch();
    NeedToSee(ComMethod::GetMonyString(Coins(), 1), kBalance);
}

// --- in script

void World::AddScriptGames() {
    const auto leave = [this] { Press("Leave", 1.5f); };
    const auto enterFish = [this] {
        Need(ScrollTo(kFishGame) && scripts.OpenFishGame(), "the fish game opens");
    };
    const auto shoot = [this] {
        constexpr int kFishCoins = 500;
        stage.StepSeconds(1);
        stage.TapAt({520, 400});
        SetCoins(Coins() + kFishCoins);
        Need(stage.RunUntil([this] { return stage.Find(FormatText("Coins: %d", Coins())); }, 2),
             "a fish is hit");
    };
    m_games.push_back({"Fish", kFishGame, nullptr, enterFish, shoot, leave});

    for (const auto& [name, id] : {std::pair("Plinko", 44), {"Dice", 46}, {"Cases", 49}}) {
        const auto enter = [this, name = name, id = id] {
            Need(ScrollTo(kMiniGames) && scripts.OpenSmallGame(id), FormatText("the game %s opens", name));
        };
        const auto leaveWithPanel = [this] {
            Press("Leave", 1);
            Press("BtnClose");
        };
        m_games.push_back({name, id, &scripts.room, enter, [this] { PlaySmallGame(); }, leaveWithPanel});
    }

    const auto enterDice = [this] {
        Need(scripts.EnterActivity(), "the activity logs in to its room");
        scripts.room.Send(ScriptGames::kGameStart, "");
        Need(stage.RunUntil([this] { return stage.Find("Roll"); }), "the activity starts");
    };
    const auto roll = [this] {
        Press("Roll");
        Need(stage.Find("A 6 wins 6000"), "the die is rolled");
    };
    m_games.push_back({"Activity", ScriptGames::kActivityGame, &scripts.room, enterDice, roll, leave});
}

void World::PlaySmallGame() {
    Press("Play");
    SetCoins(Coins() + ScriptGames::kSmallWin);
    NeedToSee(FormatText("Coins: %d", Coins()), kBalance);
}

// --- slots

void World::AddSlotGames() {
    const auto firstSlot = static_cast<ptrdiff_t>(m_games.size());
    for (const SLOTCOMMON_NS::ThemeEntry* entry : SLOTCOMMON_NS::ThemeEntry::All()) {
        const SLOTCOMMON_NS::ThemeCase theme = entry->Make();
        m_games.push_back({theme.name, theme.id, &slotRoom, [this, entry] { EnterSlot(*entry); },
                           [this] { PlaySlot(); }, [this] { LeaveSlot(); }, entry});
    }
    std::ranges::sort(m_games.begin() + firstSlot, m_games.end(), {}, &Game::id);
}

void World::EnterSlot(const SLOTCOMMON_NS::ThemeEntry& entry) {
    using namespace SLOTONLINE_NS;
    ThemeCase theme = entry.Make();
    const int id = theme.id;
    if (hasThemeArt && std::ranges::count(m_themesWithArt, id) == 0) {
        WriteThemeArt(stage.shipped, theme.art, VK_LogicLayer::IfVerticalSlotGame(id));
        m_themesWithArt.push_back(id);
    }
    ThemePlayer& player = *m_sittings.emplace_back(
        std::make_unique<ThemePlayer>(stage, std::move(theme), slotRoom, [this, id] { TapSlot(id); }));
    player.house.money = m_lastCoins;
    player.speed = slotSpeed;
    slotRoom.On(kSitReq, [this, me = Guest(m_who.id, m_who.name, kMyServerSeat, Coins())](Bytes) {
        slotRoom.Send(kSitRes, SitRes{});
        return RoomServer::Answer(me);
    });
    player.Enter();
}

// 88 and 89 aren't among the games that the lobby shows, so that no button leads there.
void World::TapSlot(int game) {
    if (ScrollTo(game)) return stage.Tap(FormatText("pBtnGame%d", game));
    if (game != SLOTCOMMON_NS::kSlotVU777Zavoda)
        return static_cast<VK_QvLobbyLayer*>(GameSceneBase::m_pLobbyView.get())->IntoSlotGame(game);
    ScrollTo(kSlotLobby);
    Press("pBtnGame-2", 1);
    stage.Tap(FormatText("BtnSlot%d", game));
}

// The shortest round that pays.
void World::PlaySlot() {
    using namespace SLOTCOMMON_NS;
    ThemePlayer& player = SlotPlayer();
    const auto length = [](const ThemeRound& round) {
        const bool pays =
            std::ranges::any_of(round.steps, [](const ThemeStep& step) { return step.coins > 0; });
        return pays ? round.steps.size() : SIZE_MAX;
    };
    player.Play(*std::ranges::min_element(player.theme.rounds, {}, length));
}

void World::LeaveSlot() {
    SlotPlayer().Leave();
    if (SlotPlayer().theme.id == SLOTCOMMON_NS::kSlotVU777Zavoda) Press("BtnBack");
    stage.StepSeconds(0.5f);
}
