#include <cstdlib>
#include <random>

#include "tests/slots/themes/ThemeSuite.h"

namespace SLOTCOMMON_NS {
namespace {

// Of the game's time, as with the speed button. Fewer frames make a cheaper test.
constexpr float kBrisk = 2, kQuick = 4;

// About one number in six is a wrong one.
std::string Garbled(std::string message, std::mt19937& chance) {
    constexpr int32_t kWrong[] = {-1, 0, 1, 2, 3, 7, 12, 31, 99, 101, 206, 255, 1'000'000, -1'000'000};
    for (size_t at = sizeof(GameMsgHead); at + sizeof(int32_t) <= message.size(); at += sizeof(int32_t))
        if (chance() % 6 == 0)
            message.replace(at, sizeof(int32_t), Packed(kWrong[chance() % std::size(kWrong)]));
    return message;
}

ThemeRound Garbled(ThemeRound round, std::mt19937& chance) {
    for (ThemeStep& step : round.steps)
        for (SlotHouse::Message& message : step.messages) message.bytes = Garbled(message.bytes, chance);
    return round;
}

// Little more than the head is too short for every record.
SlotHouse::Message CutShort(SlotHouse::Message message) {
    message.bytes.resize(std::min(message.bytes.size(), sizeof(GameMsgHead) + 2));
    return message;
}

void PlayAllRounds(ThemePlayer& player, bool stopsReels) {
    player.stopsReels = stopsReels;
    player.speed = stopsReels ? kQuick : kBrisk;
    player.Enter();
    for (const ThemeRound& round : player.theme.rounds) {
        player.Play(round);
        if (round.check && !stopsReels) round.check(player);
    }
    player.Leave();
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, player.house.money);
    player.stopsReels = false;
}

// Unasked, and in place of a result.
void SendShortMessages(ThemePlayer& player) {
    player.Enter();
    player.house.Send(CutShort({player.theme.base}));
    for (const ThemeRound& round : player.theme.rounds)
        for (const ThemeStep& step : round.steps)
            for (const SlotHouse::Message& message : step.messages) player.house.Send(CutShort(message));
    player.PlayOn(1);
    ThemeRound lost = player.theme.rounds.front();
    for (SlotHouse::Message& message : lost.steps.front().messages) message = CutShort(message);
    player.PlayUpTo(lost, 1);
    player.PlayOn(3);
    player.Leave();
}

// The first answer of each round is asked for. Then all come unasked, in the middle of whatever the game
// does.
void SendWrongNumbers(ThemePlayer& player, std::mt19937& chance) {
    for (const ThemeRound& sound : player.theme.rounds) {
        const ThemeRound round = Garbled(sound, chance);
        player.Enter();
        player.PlayUpTo(round, 1);
        for (const ThemeStep& step : round.steps) {
            player.PlayOn(&step == &round.steps.front() ? 10 : 5);
            for (const SlotHouse::Message& message : step.messages) player.house.Send(message);
        }
        player.PlayOn(2);
        player.BeCutOff();
    }
}

void GreetWithWrongNumbers(ThemePlayer& player, std::mt19937& chance) {
    player.house.baseRecord = Garbled(player.theme.base, chance);
    if (!player.TryToOpen()) {  // a theme may drop a greeting that makes no sense
        player.Need(player.stage.Find("MsgBoxPanel") && !SlotHouse::Screen(),
                    "he is told that it doesn't load");
        return player.BeCutOff();
    }
    player.PlayOn(10);
    player.house.TapSpin();
    for (const SlotHouse::Message& message : player.theme.rounds.back().steps.front().messages)
        player.house.Send(message);
    player.PlayOn(10);
    player.BeCutOff();
}

}  // namespace

ThemeSuite::ThemeSuite() {
    if (!std::getenv("GAMECORE_LOG")) setLogSink([](std::string_view) {});  // a fault speaks for itself
}

// Starting the application costs more than most rounds, so each of these has several sittings.
TEST_P(ThemeSuite, PlaysAndResumes) {
    ThemePlayer player(*this, GetParam()->Make());
    PlayAllRounds(player, false);
    PlayAllRounds(player, true);
    for (const ThemeRound& round : player.theme.rounds)
        for (size_t step = 0; step < round.steps.size(); ++step)
            if (!round.steps[step].comeBack.empty()) player.Resume(round, step);
}

TEST_P(ThemeSuite, ReplaysAndSurvivesBadMessages) {
    ThemePlayer player(*this, GetParam()->Make());
    player.speed = kQuick;
    for (const ThemeRound& round : player.theme.rounds)
        if (player.theme.hasReplay && round.isRecorded) player.WatchReplay(round);
    SendShortMessages(player);
    std::mt19937 chance(1);
    SendWrongNumbers(player, chance);
    GreetWithWrongNumbers(player, chance);
}

// In build/pictures, such as "train_win.png".
TEST_P(ThemeSuite, PlaysWithArt) {
    const ThemeCase theme = GetParam()->Make();
    std::string prefix = theme.name + "_";
    prefix[0] = static_cast<char>(std::tolower(prefix[0]));
    ThemePlayer player(*this, theme, [&](const std::string& name, const std::string&) {
        EXPECT_TRUE(Screenshot(prefix + name + ".png"));
    });
    player.PlayPictures();
}

GTEST_ALLOW_UNINSTANTIATED_PARAMETERIZED_TEST(ThemeSuite);

}  // namespace SLOTCOMMON_NS
