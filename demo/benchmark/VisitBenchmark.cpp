// A long visit of the whole application, with the art and the servers of the tests and without drawing.
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <numeric>
#include <utility>

#include "common/animation/SpineCache.h"
#include "demo/benchmark/Benchmarks.h"
#include "engine/core/Census.h"
#include "engine/core/Log.h"
#include "tests/kit/FrameWatch.h"
#include "tests/whole/World.h"

namespace {

// At 60 frames a second a frame lasts about 16.67 ms. From that the mean may reach about 0.167 ms,
// a hundredth of a frame, and a single frame about 4.17 ms, a quarter of one.
constexpr double kFrameMilliseconds = 1000.0 / 60;
constexpr double kMeanLimit = kFrameMilliseconds / 100, kWorstLimit = kFrameMilliseconds / 4;

struct RoundCost {
    std::string name;
    double mean, worst;  // milliseconds
};

// The watch must exist before the round begins, as the frames are read from it afterwards. The
// round has to run at least one frame: the mean divides by their number, and the maximum needs a
// range that isn't empty.
RoundCost Measure(const std::string& name, const std::function<void()>& round) {
    const FrameWatch watch;
    round();
    const std::vector<double>& frames = watch.Frames();
    return {name, std::reduce(frames.begin(), frames.end()) / static_cast<double>(frames.size()),
            std::ranges::max(frames)};
}

// Of a theme all rounds of its case, of another game its one round.
std::vector<RoundCost> PlayRounds(World& world, const World::Game& game) {
    if (!game.theme) return {Measure("a round", game.play)};
    SLOTCOMMON_NS::ThemePlayer& player = world.SlotPlayer();
    std::vector<RoundCost> costs;
    // The lambda holds references to the player and the round, which is enough because Measure
    // calls it before it returns.
    for (const SLOTCOMMON_NS::ThemeRound& round : player.theme.rounds)
        costs.push_back(Measure(round.name, [&] { player.Play(round); }));
    return costs;
}

// Entering and leaving happen outside Measure, so the frames of loading and closing a game count
// in none of its rounds.
void ReportGame(World& world, const World::Game& game) {
    game.enter();
    const std::vector<RoundCost> costs = PlayRounds(world, game);
    game.leave();
    // The mean and the worst frame may come from different rounds. Rounds of 0.10 and 5.0 ms, and
    // of 0.15 and 2.0 ms, print 0.150, 5.00 and the name of the second, with the mark, since 5.0
    // is above 4.17.
    const RoundCost busiest = std::ranges::max(costs, {}, &RoundCost::mean);
    const double worst = std::ranges::max(costs, {}, &RoundCost::worst).worst;
    std::printf("%-18s %6.3f %6.2f  %s%s\n", game.name.c_str(), busiest.mean, worst, busiest.name.c_str(),
                busiest.mean < kMeanLimit && worst < kWorstLimit ? "" : "  OVER THE LIMIT");
    // Each row comes out at once even into a pipe or a file, and stays there if a later game ends
    // the process.
    std::fflush(stdout);
}

// The frames follow each other without a pause, and the player lingers at the login and in the lobby.
void ReportStart(World& world) {
    // One watch covers both the start and the login. The clock also counts the work between
    // frames, so the two times printed below can differ.
    const FrameWatch watch;
    const auto start = std::chrono::steady_clock::now();
    world.Start();
    world.LogIn(World::kAnn);
    const std::chrono::duration<double, std::milli> passed = std::chrono::steady_clock::now() - start;
    const std::vector<double>& frames = watch.Frames();
    std::printf(
        "From the start to the lobby: %.0f ms of real time (%zu frames without pauses, %.0f ms in them)\n",
        passed.count(), frames.size(), std::reduce(frames.begin(), frames.end()));
}

// `field` is a line of the kernel's status of the process.
long Megabytes(std::string_view field) {
    // A line such as "VmRSS:   204800 kB" gives 200: stol skips the blanks after the field's name
    // and stops before the unit, and the kilobytes are divided by 1024.
    std::ifstream status("/proc/self/status");
    for (std::string line; std::getline(status, line);)
        if (line.starts_with(field)) return std::stol(line.substr(field.size())) / 1024;
    // Zero stands for a status that can't be opened, as on systems without /proc, or one that
    // lacks the field.
    return 0;
}

void ReportMemory(const char* when) {
    std::printf("Memory %s, with the servers: %ld MB (at most %ld MB), %zu kept skeletons, %d textures\n",
                when, Megabytes("VmRSS:"), Megabytes("VmHWM:"), SpineCache::GetInstance()->Count(),
                engine::census.textures);
}

void PlayVisit(World& world, const std::string& onlyGame) {
    ReportStart(world);
    ReportMemory("in the lobby");
    std::printf("Frames in ms of the processor: the mean of the busiest round, the worst of all rounds\n");
    std::printf("%-18s %6.3f %6.2f\n", "(the limits)", kMeanLimit, kWorstLimit);
    // A single game ends the visit here, so the later memory reports, the windows and the three
    // other measures are left out.
    if (!onlyGame.empty()) return ReportGame(world, world.GameCalled(onlyGame));
    bool hasPlayedSlots = false;
    for (const World::Game& game : world.Games()) {
        // The exchange sets the flag at the first game with a theme, so this report is printed
        // once. Games without a theme stop at the first condition and leave the flag alone.
        if (game.theme && !std::exchange(hasPlayedSlots, true)) ReportMemory("before the slot games");
        ReportGame(world, game);
    }
    ReportMemory("after the slot games");
    for (const World::Window& window : World::LobbyWindows()) {
        world.Open(window);
        world.Close(window);
    }
    ReportMemory("after all games and windows");
    // These run after the last memory report, so what they load doesn't show in it.
    for (const auto measure : {MeasureFriends, MeasureChat, MeasurePartners}) measure(world);
}

}  // namespace

// As in Measure, the play must run at least one frame.
double LongestFrame(const std::function<void()>& play) {
    const FrameWatch watch;
    play();
    return std::ranges::max(watch.Frames());
}

bool MeasureVisit(const std::string& onlyGame) {
    // The stage stands outside the try block because the world is built on it and has to be
    // destroyed first, also when an exception ends the visit.
    Stage stage;
    // Setting the variable to anything, even to nothing, keeps the log.
    if (!std::getenv("GAMECORE_LOG")) engine::setLogSink([](std::string_view) {});
    try {
        World world(stage);
        PlayVisit(world, onlyGame);
    } catch (const std::exception& fault) {
        std::fprintf(stderr, "benchmark: %s\n", fault.what());
        return false;
    }
    // A row over the limits is only marked in the output; false, and with it the exit code 1,
    // comes from an exception.
    return true;
}
