// A player who goes from the lobby into the test game, with all the windows around it, and what his servers
// may tell him there.
#pragma once

#include <string>
#include <vector>

#include "lobby/logic/UsageType.h"
#include "slots/windows/activities/Slot_CommonActivity.h"
#include "slots/windows/bulletins/Slot_BaseBullLayer.h"
#include "slots/windows/guide/Slot_NewPlayPoint.h"
#include "slots/windows/history/Slot_HistoryBigWin.h"
#include "slots/windows/offers/Slot_BaseBetUnLockLayer.h"
#include "slots/windows/ranking/Slot_RankingLayer.h"
#include "slots/windows/replay/Slot_ReplayLayer.h"
#include "tests/slots/TestHouse.h"
#include "tests/visit/Visit.h"

namespace SLOTCOMMON_NS {

// What doesn't come about is thrown.
class WindowVisit {
public:
    static constexpr int kSlotRanking = 89;  // the web message
    static inline const Test_GameInfo kLoss = TestResult({2, 3, 4, 6, 7});
    static inline const Test_GameInfo kWin = TestResult({5, 1, 5, 8, 3}, 300);

    // Starts the application, which remembers nothing but its files, and logs in.
    explicit WindowVisit(Stage& player, int game = kSlotRivo, bool hasArt = true);
    ~WindowVisit();

    // The room sends these whole messages before its greeting.
    void Enter(const std::vector<std::string>& notices = {});
    void Leave();
    // Somebody else's recording of these results.
    void EnterReplay(const std::string& results);
    void OpenSlotLobby();
    // Spins until the pop-up of that win has gone.
    void WinBig(int64_t coins);

    // --- messages of the room
    // For all bets, and for a balance of 20 times the bet. Without prices it's that of older servers.
    static std::string Offer(const std::vector<int>& multiples, int seconds = 0);
    // The player's level opens the bets up to 3; level 20 or VIP 2 those up to 7, level 40 or VIP 4 the
    // others.
    static std::string BetRules();
    // Up to bet 7.
    static std::string TurboBet(int seconds, bool isNew = true);
    static std::string Drop(int propId, int count);
    // How far the player is on his way to that shovel.
    static std::string DigProgress(int propId, int percent);
    void Announce(const std::string& name, int game, int64_t coins);

    // --- the lobby
    // Test spin, dig-dig and the islands; with the race for coins they are more than the bar shows at once.
    static void OpenActivities(bool withRace = false);
    // Of so many players. The guest is the twelfth; the others are called "Player1 Smith" and so on.
    static std::string Ranking(int tab, int players);
    // What the web server has heard under that state, as "substate value value text text".
    std::vector<std::string> Reports(int state);

    std::vector<std::string> sharedFiles;  // that the device has been given
    Stage& stage;
    Visit visit;
    TestHouse house;

private:
    static void Need(bool holds, const char* what);
};

}  // namespace SLOTCOMMON_NS
