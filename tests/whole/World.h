// The whole application, with the art and the servers of all its rooms, and the player's ways to all windows
// of the lobby and all games.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "tests/games/betting/missile/MissileHouse.h"
#include "tests/games/betting/rocket/RocketHouse.h"
#include "tests/games/holdem/HoldemHouse.h"
#include "tests/games/zuzadu/ZuzaduHouse.h"
#include "tests/kit/Outside.h"
#include "tests/lobby/events/EventHouse.h"
#include "tests/lobby/friends/FriendsServer.h"
#include "tests/lobby/gifts/GiftHouse.h"
#include "tests/lobby/news/NewsDesk.h"
#include "tests/lobby/union/UnionServer.h"
#include "tests/script/ScriptGames.h"
#include "tests/slots/themes/ThemePlayer.h"

// Whatever doesn't come about is thrown. It has the slot themes whose cases the program was built with.
//
//     World world(stage);
//     world.Start();
//     world.LogIn(World::kAnn);
//     for (const World::Window& window : World::LobbyWindows()) world.Open(window), world.Close(window);
//     for (const World::Game& game : world.Games()) game.enter(), game.play(), game.leave();
class World : outside::Server {
public:
    struct Player {
        int id;
        const char* name;
        int64_t coins;  // with which he comes
        const char* token;
    };
    // Ann is the guest, with friends, a mail and a union. Ben has an account, and none of these.
    static constexpr Player kAnn{Visit::kGuestId, "Ann", 20'000'000, "ticket-of-the-guest"};
    static constexpr Player kBen{Visit::kAccountId, "Ben", 15'500'000, "ticket-of-the-account"};

    struct Window {
        const char* name;
        std::vector<const char*> taps;     // from the lobby
        std::vector<const char*> closers;  // the last is its own; others close what lies on it at times
        bool isFirstOfName = false;        // two buttons of the lobby have the name of its first tap
    };
    struct Game {
        std::string name;
        int id;
        RoomServer* room;             // null if it has none
        std::function<void()> enter;  // from the lobby, until he can play
        std::function<void()> play;   // a round, which the servers book
        std::function<void()> leave;  // back to the lobby
        const SLOTCOMMON_NS::ThemeEntry* theme = nullptr;
    };

    // For tests that are left to chance: GAMECORE_SEED, or 1.
    static unsigned Seed();

    // Until `Start` there is time to ship more, and to change what the servers answer.
    explicit World(Stage& player);
    ~World();

    // --- coming and going
    void Start();
    // From the login into the lobby, where nothing pops up.
    void LogIn(const Player& player);
    // Through the settings.
    void LogOut();

    // --- the lobby
    static const std::vector<Window>& LobbyWindows();
    void Open(const Window& window);
    void Close(const Window& window);
    // Taps, and waits for what that brings.
    void Press(std::string_view name, float seconds = 0.7f);
    // Moves the lobby's list to the tile of that game. False if it has none.
    bool ScrollTo(int game);

    // --- games: those at tables, those with bets, those in script, then the slots
    const std::vector<Game>& Games() const { return m_games; }
    const Game& GameCalled(std::string_view name) const;
    // Of the slot game that he has entered last.
    SLOTCOMMON_NS::ThemePlayer& SlotPlayer() { return *m_sittings.back(); }

    // --- the servers' books. He has one account: between two frames the web server and the rooms of all
    // games hear what the others have booked, also once he has left.
    int64_t Coins() const { return shop.Now().coins; }
    void SetCoins(int64_t coins);
    const Player& Who() const { return m_who; }

    int charged = 100;  // by any player before he comes
    // Of a slot game's time, and whether it gets its art when it's entered.
    float slotSpeed = 1;
    bool hasThemeArt = true;

    // A later house replaces the answers and files of those before it.
    Stage& stage;
    ChatServer chat;
    Visit visit;
    const std::shared_ptr<friends_server::Books> friends;
    const std::shared_ptr<union_server::Books> guild;
    NewsDesk news;
    ShopHouse shop;
    GiftHouse gifts;
    EventHouse events;
    HoldemHouse holdem;
    QiuQiuHouse qiuqiu;
    ZuzaduHouse zuzadu;
    MissileHouse missile;
    RocketHouse rocket;
    ScriptGames scripts;

private:
    void Settle() override;
    int Withheld() const override { return 0; }
    void Stop() override {}

    void OpenAccounts();

    void Need(bool holds, const std::string& what) const;
    // Within some seconds.
    void NeedToSee(const std::string& text, const std::string& what) const;
    void ShipLobby();
    void ServeConfiguration();
    void ServeRooms();
    void ServePlayer();
    void ServeChallenge();
    void KeepBooksOf(const Player& player);

    // WorldGames.cpp
    void AddTableGames();
    void AddBettingGames();
    void AddScriptGames();
    void AddSlotGames();
    void EnterTable(TableHouse& house, int game);
    void LeaveTable(TableHouse& house);
    void PlayZuzadu();
    void PlayQiuQiu();
    void PlayHoldem();
    void EnterBetting(BettingHouse& house, int game);
    void LeaveBetting(BettingHouse& house);
    void PlayMissile();
    void PlayRocket();
    void PlaySmallGame();
    void EnterSlot(const SLOTCOMMON_NS::ThemeEntry& entry);
    void TapSlot(int game);
    void PlaySlot();
    void LeaveSlot();

    Player m_who = kAnn;
    // Each adds to what a room says that he has, and tells it.
    std::vector<std::function<int64_t(int64_t gain)>> m_accounts;
    int64_t m_lastCoins = 0;  // that all have known
    bool m_isSettling = false;
    std::vector<Game> m_games;
    std::vector<int> m_themesWithArt;
    std::vector<std::unique_ptr<SLOTCOMMON_NS::ThemePlayer>> m_sittings;  // the room may still ask any

public:
    RoomServer slotRoom;  // of all slot games
};
