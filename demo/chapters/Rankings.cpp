// Who leads: the rankings with their cards and replays, the race for coins and the slot challenge.
#include "demo/Walk.h"
#include "lobby/main/LobbyAction.h"
#include "tests/lobby/rankings/RankingServer.h"
#include "tests/slots/TestHouse.h"

using namespace ranking_server;
using namespace SLOTCOMMON_NS;

namespace {

// Leads through the rankings, their replays, the race for coins and the slot challenge, and at
// last into a game. Its methods are legs of one tour: most of them start where the leg before has
// ended, so Play must call them in its order. Press and Show carry the pace, a tap with a second's
// rest and a picture taken once an expected text is there. Play has all answers ready on the
// server before the login.
class RankingWalk {
public:
    explicit RankingWalk(Walk& walk) : m_walk(walk) {}

    // Begins in the clear lobby and ends on the list of jackpots with the choice of games closed
    // again, which is where WatchReplays finds its buttons.
    void LookAtLists() {
        m_walk.Show("widget", "At the left of the lobby a panel shows who leads.");
        Press("BtnRankings");
        if (!m_walk.Find("BtnTab0")) Press("BtnRankings");  // it was just turning
        Press("BtnTab0");
        Show("rankings", "Player 1", "The rankings list the richest players, with the own rank below.");
        Press("Player 1");
        Show("card", "ID: 101", "A tap on a row opens that player's card.");
        Press("Button_1");
        Press("BtnTab3");
        Show("unions", "Union 1", "Unions have a ranking too.");
        Press("BtnTab4");
        Press("BtnGames");
        Show("jackpots", "Plinko", "Jackpots have replays, and can be narrowed to one game.");
        Press("BtnGames");
    }

    // Both replays are served before a button is pressed, as the client fetches them on demand.
    // The method ends by closing the rankings, so that the lobby is free for the race.
    void WatchReplays(WebServer& server) {
        // The second figure, 7512, is in hundredths: the details are expected to show 75.12.
        server.Serve(ReplayPath(2), ReplayOf(46, 1, RecordWith(48, {{16, 5000}, {24, 7512}})));
        server.Serve(ReplayPath(1), ReplayOf(80, 1, ""));
        Press(ReplayButtonOf("Player 1"));
        Show("replay-question", "BtnGo", "A slot's replay begins after a countdown.");
        // The question is closed without a start, so the first replay's empty record is enough.
        Press("Button_Close");
        Press(ReplayButtonOf("Player 2"));
        Show("replay-details", "75.12", "The replay of a game in script is a drawing of its result.");
        Press("BtnCloseDetails");
        Press("BtnClose");
    }

    // Has to be the first leg: the result of the last race comes up with the login and lies over
    // the lobby.
    void SettleTheLastRace() {
        Show("race-result", "2,500,000", "The last race is settled: the player has risen a level.");
        Press("BtnClose");
        Press("BtnYellow");
        Press("BtnYellow");
        m_walk.StepSeconds(1);
        Show("race-pool", "9,000,000", "The winners of the prize pool pass by.");
        Press("Button_Close");
    }

    void FollowTheRace() {
        Press("pBtnCoinRank");
        Press("Button_Close");  // the rules, on a first visit
        Show("race", "210,000", "The race's window shows the own group, and where each rank leads.");
        Press("Button_Reward");
        Show("race-rewards", "6-9", "A table has the rewards of all levels.");
        Press("Button_Close");
        Press("Button_Close");
    }

    // Returns to the home tab at the end, because ClimbInTheGame needs the btnGo found there.
    void JoinTheChallenge() {
        Press("pBtnSlotsChallenge");
        Press("btnCloseRules");
        Show("challenge", "8,000,000", "The slot challenge takes a fee for a chance at its pool.");
        Press("btnSign");
        Press("btnTab_rank");
        Show("challenge-ranks", "1,200X", "The highest multiples lead.");
        Press("btnTab_home");
    }

    void ClimbInTheGame() {
        // The house is built before the tap, so that its room can receive her when the challenge
        // opens the game.
        TestHouse house(m_walk, kSlotRivo);
        m_walk.Tap("btnGo");
        m_walk.Expect(house.Open(), "the challenge leads into its game");
        TestHouse::Screen()->ShowCoinRankLayer();
        // Two reports are needed for a climb: the first puts her at rank 30, the second lifts her
        // to 8 half a second later.
        for (const int rank : {30, 8}) {
            house.room.Send(kGameCoinRankRes, RaceReport(Visit::kGuestId, rank));
            m_walk.StepSeconds(0.5f);
        }
        Show("race-panel", "pAniCell", "In a game the race's panel slides in, and the own row climbs.");
    }

private:
    // Finds the row through the player's name and takes the replay button beside it, since every
    // row has a button of the same name. The player must be on the screen.
    Node* ReplayButtonOf(const char* player) const {
        return m_walk.Find(player)->getParent()->getChildByName("BtnReplay");
    }

    // Takes a name as well as a node, such as the one from ReplayButtonOf. The second afterwards
    // lets windows open or close before the next tap.
    void Press(auto button) {
        m_walk.Tap(button);
        m_walk.StepSeconds(1);
    }

    // The line serves twice, as the expectation that is reported and as the caption. The text is
    // awaited first, and 0.4 seconds more let the window settle before the picture.
    void Show(const std::string& picture, const std::string& expected, const std::string& line) {
        m_walk.Expect(m_walk.RunUntil([&] { return m_walk.Find(expected) != nullptr; }), line);
        m_walk.StepSeconds(0.4f);
        m_walk.Show(picture, line);
    }

    Walk& m_walk;
};

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk);
    // The flags switch on the rankings, the slot replays and the race for this visit.
    Open(walk, visit, {kRankingsFlag, kSlotReplaysFlag, kRaceFlag});
    ServeRankings(visit.server);
    ServeRace(walk, visit.server, true);
    ServeChallenge(visit.server, false);
    // The action handed over here brings the result of the last race, which SettleTheLastRace
    // expects at once.
    walk.Expect(LogIn(visit, {kActionCoinRaceResult}), "the player comes into the lobby");

    RankingWalk rankings(walk);
    rankings.SettleTheLastRace();
    rankings.LookAtLists();
    rankings.WatchReplays(visit.server);
    rankings.FollowTheRace();
    rankings.JoinTheChallenge();
    rankings.ClimbInTheGame();
}
