// Plays the case of a theme: in the whole application, from the lobby, against a room that keeps its own
// books.
#pragma once

#include <functional>
#include <optional>
#include <span>
#include <string>

#include "tests/slots/themes/ThemeCase.h"
#include "tests/visit/Visit.h"

namespace SLOTCOMMON_NS {

// The pictures of a theme's tile in the lobby.
void WriteLobbyButton(const TempFolder& shipped, const ThemeCase& theme);

// Whatever goes wrong is thrown, with the round, the step and the state of the screen in the message.
class ThemePlayer {
public:
    static constexpr int64_t kCoins = 1'000'000;  // with which he comes
    // Saves what he sees now.
    using Camera = std::function<void(const std::string& name, const std::string& line)>;

    // Logs in. Only with a camera the theme has its art.
    ThemePlayer(Stage& stage, ThemeCase theme, Camera camera = {});
    // For somebody who is in the lobby already, which knows that room. `wayIn` taps the game.
    ThemePlayer(Stage& stage, ThemeCase theme, RoomServer& room, std::function<void()> wayIn);
    ~ThemePlayer();

    // --- a sitting
    // From the lobby until he may spin.
    void Enter();
    // The screen ends idle, the requests are the planned ones, and the balance is the room's.
    void Play(const ThemeRound& round);
    void Play(const std::string& name) { Play(Round(name)); }
    // Only until the room has answered so many steps; it answers no more.
    void PlayUpTo(const ThemeRound& round, size_t steps);
    // Back to the lobby, which is as he has left it: by the menu, or after a cut of the connection.
    void Leave();
    void BeCutOff();

    // --- whole sittings
    void PlayPictures();
    // Is cut off after that step, comes back and plays the rest.
    void Resume(const ThemeRound& round, size_t step);
    void WatchReplay(const ThemeRound& round);
    // Up to the end of loading, whatever the game makes of the room's greeting or of a recording.
    void Open();
    bool TryToOpen();  // false if it stays at its loading screen
    void OpenReplay(const std::string& records);

    // --- for tests of a theme's own
    const ThemeRound& Round(const std::string& name) const;
    template <class MainUILayer = Slot_BaseMainUILayer>
    MainUILayer& Screen() const {
        Need(SlotHouse::Screen(), "the game has its screen");
        return static_cast<MainUILayer&>(*SlotHouse::Screen());
    }
    // Plays on as the case and the present step say, until this holds.
    void Await(const std::function<bool()>& condition, const std::string& what);
    void PlayOn(float seconds);
    void Need(bool holds, const std::string& what) const;
    // False if he doesn't see it.
    bool Press(const std::string& name);

    Stage& stage;
    const ThemeCase theme;
    bool stopsReels = false;  // as soon as he may
    float speed = 1;          // of the game's time
    bool isBack = false;      // after a cut, for the check of the resumed round

private:
    std::optional<Visit> m_visit;

public:
    SlotHouse house;

private:
    void ShipRules() const;
    void SettleInLobby();
    void TapGame();
    void Plan(std::span<const ThemeStep> steps, bool isNewRound);
    void Begin(const ThemeRound& round);
    void Finish();
    void AwaitLobby();
    void AwaitReplayEnd();
    // What the game asks of the player's level.
    void SetLevelLimit(int level) const;

    // One frame, and what he does in it.
    void Act();
    void TapNext(const std::vector<std::string>& names);
    static bool IsOfferToGoOn(const std::string& text);
    void TakePictures();
    std::string State() const;

    const Camera m_camera;
    const std::function<void()> m_wayIn;
    std::string m_round;
    std::span<const ThemeStep> m_steps;
    std::vector<std::string> m_resumedTaps;  // of the step before them
    double m_time = 0, m_nextTap = 0;        // seconds of the game
    size_t m_taps = 0;

    // Those of the steps that have been answered, until they are taken.
    struct Shot {
        const ThemeStep::Picture* picture;
        std::optional<double> time = {};
    };
    std::vector<Shot> m_shots;
    size_t m_stepsShot = 0;

    std::vector<std::string> m_searchPaths;  // of the lobby
    Size m_window;
    Vec2 m_topBarPlace;
};

}  // namespace SLOTCOMMON_NS
