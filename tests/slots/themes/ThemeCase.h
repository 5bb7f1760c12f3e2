// What a theme's tests say of it: its files, how its room greets the player, and some rounds. The one test
// for all themes (ThemeSuite.h) and the theme's chapter of the demo both play that.
//
//     const ThemeEntry kTrainCase([] {
//         return ThemeCase{
//             .id = kSlotTrain,
//             .name = "Train",
//             .files = {{"train_game_config.conf", kRules}, {"train.txt", NumberedTexts({}, 20)}},
//             .art = {.backgrounds = {"train_bg.jpg"}, .sheet = "train_ui.plist", ...},
//             .base = Greeting(Base()),
//             .rounds = {{"loss", {Paid(Result(kNothing))}},
//                        {"win", {Paid(Result(kLine, 300), 300).Show("win", "Three bells win.")}},
//                        {"free games", {Paid(Awarding(2)).ComeBack(Base(2)), Free(...), Free(..., 600)}}}};
//     });
#pragma once

#include <functional>
#include <set>
#include <string>
#include <vector>

#include "lobby/logic/records/GameNumbers.h"
#include "tests/slots/SlotHouse.h"
#include "tests/slots/themes/ThemeArt.h"

namespace SLOTCOMMON_NS {

class ThemePlayer;

// --- the base record

// UsualBets in the middle of free games.
BaseInfoBase InFreeGames(int left, int total, int64_t won, int multiple = 5);
std::string Greeting(const GameRecord auto& base) { return RoomMessage(kSlotBaseInfo, base); }

// --- the moment of a picture

using Sight = std::function<bool(const Stage& stage, Slot_BaseMainUILayer& screen)>;
Sight ReelsStopped();
Sight Seen(const std::string& name);                       // as Stage::Find has it
Sight Opened(WeakRef<Node> Slot_BaseMainUILayer::*popUp);  // such as m_pBigWin

// One request of the game, and what the room does about it.
struct ThemeStep {
    static constexpr int kAnyKind = INT32_MIN;
    struct Picture {
        std::string name, line;
        Sight sight;
        float seconds;
    };

    int request = kSlotStartReq;
    int kind = kAnyKind;  // the first number of the request
    std::vector<SlotHouse::Message> messages = {};
    int64_t coins = 0;
    std::vector<std::string> taps = {};
    std::string comeBack = {};
    std::vector<Picture> pictures = {};

    // One more message, before the answer or behind it.
    ThemeStep After(const std::string& notice, RoomServer::Connection connection = RoomServer::kMain) const;
    ThemeStep Then(const std::string& notice, RoomServer::Connection connection = RoomServer::kMain) const;
    // From the answer until the next one, the player taps those of these that he sees: in turn, one each half
    // second, again and again. A button without its picture is given a size for that.
    ThemeStep Tap(std::vector<std::string> names) const;
    // How the room greets a player whose connection was cut after this answer.
    ThemeStep ComeBack(const GameRecord auto& base) const {
        ThemeStep step = *this;
        step.comeBack = Greeting(base);
        return step;
    }
    // A picture, so many seconds after the sight. Rounds that have any are played once more, with art.
    ThemeStep Show(const std::string& name, const std::string& line, Sight sight = ReelsStopped(),
                   float seconds = 1) const;
};

// A request of any type with its whole answer. The coins are all that the room books with it; it also takes
// the price, if that is the first request of a round and a paid spin.
ThemeStep Asked(int request, int kind, const std::string& answer, int64_t coins = 0);
// Spins: of a theme's own kind, paid and free.
ThemeStep Spun(int kind, const GameRecord auto& result, int64_t coins = 0) {
    return Asked(kSlotStartReq, kind, RoomMessage(kSlotGameInfo, result), coins);
}
ThemeStep Paid(const GameRecord auto& result, int64_t coins = 0) { return Spun(0, result, coins); }
ThemeStep Free(const GameRecord auto& result, int64_t coins = 0) { return Spun(1, result, coins); }

// From a tap on the spin button until the player may spin again. Rounds are played in their order in one
// sitting, but each also has to work as the first one.
struct ThemeRound {
    std::string name;
    std::vector<ThemeStep> steps;
    // What else must hold at its end, in the first sitting and after coming back: ThemePlayer::Need tells of
    // a fault.
    std::function<void(ThemePlayer& player)> check = {};
    // In place of the tap on the spin button.
    std::function<void(ThemePlayer& player)> begin = {};
    bool isRecorded = true;  // its results alone make a replay
};

struct ThemeCase {
    int id = 0;
    std::string name = {};
    std::map<std::string, std::string> files = {};  // that it can't play without: its rules and texts
    ThemeArt art = {};
    std::string base = {};  // see Greeting
    std::vector<ThemeRound> rounds = {};

    bool hasReplay = true;
    std::vector<std::string> taps = {};  // as those of a step, but at any time
    // Before the first entry, such as for the room's answers to requests that are no step.
    std::function<void(ThemePlayer& player)> setUp = {};
    std::set<int> recorded = {kSlotGameInfo};  // the types of message that a recording holds
};

// A case, made when it's asked for. All that a program has are listed.
class ThemeEntry {
public:
    explicit ThemeEntry(ThemeCase (*make)()) : m_make(make) { All().push_back(this); }
    ThemeCase Make() const { return m_make(); }
    static std::vector<const ThemeEntry*>& All();

private:
    ThemeCase (*m_make)();
};

}  // namespace SLOTCOMMON_NS
