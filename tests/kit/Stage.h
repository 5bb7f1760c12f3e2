// The running program in the hands of a player: a window, fingers, eyes and simulated time.
#pragma once

#include <functional>
#include <mutex>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Director.h"
#include "tests/kit/Art.h"
#include "tests/kit/TempFolder.h"

// Starts with an empty scene in a window of 1280 by 720, at noon of 15 January 2024 (UTC), with chance
// seeded. What a name or a text means is what a player sees: of several nodes the one in front, and never a
// hidden one. An action on something that isn't there throws.
class Stage {
public:
    Stage();
    ~Stage();
    Stage(const Stage&) = delete;
    Stage& operator=(const Stage&) = delete;

    // Frames of 1/60 s. Time passes only while nothing is under way beside the main thread (see Outside.h).
    void Step(int frames = 1);
    void StepSeconds(float seconds);
    // Steps until the condition holds; false when that takes longer than the limit.
    bool RunUntil(const std::function<bool()>& condition, float limitSeconds = 10);

    // A finger comes down on the middle, stays for some frames, and leaves.
    void Tap(engine::Node* node);
    void Tap(std::string_view name) { Tap(Need(name)); }
    void TapAt(const engine::Vec2& point);
    // In points of the window, over the given time.
    void Drag(const engine::Vec2& from, const engine::Vec2& to, float seconds = 0.25f);
    void Drag(engine::Node* node, const engine::Vec2& by, float seconds = 0.25f);
    void PressBack();
    // Taps the field that shows this, mostly its hint, and types. The keyboard stays open until the player
    // taps something else, or closes it.
    void Type(std::string_view shown, const std::string& text);
    void CloseKeyboard();

    // By its name, else by the text that it shows. Null if the player sees no such node.
    engine::Node* Find(std::string_view name) const;
    template <class T>
    T* Find(std::string_view name) const {
        return dynamic_cast<T*>(Find(name));
    }

    // The first text that the node, or something in it, shows.
    std::string TextOf(std::string_view name) const;
    // Saves what the player sees as a PNG file: under this path, or with a plain name in the folder that the
    // variable GAMECORE_PICTURES names (else in `writable`). False if the machine can't draw.
    bool Screenshot(const std::string& path);

    // Whether a line with this part has been logged since the start.
    bool HasLogged(std::string_view part) const;

    // Ships these files with the program (see Art.h).
    void Ship(std::string_view outline) const { WriteArt(shipped, outline); }

    // The scene at the start.
    const engine::RefPtr<engine::Scene> scene;
    // Where the program writes, and where the files lie that ship with it.
    const TempFolder writable, shipped;

private:
    engine::Node* Need(std::string_view name) const;
    void PutFinger(engine::TouchPhase phase, const engine::Vec2& point);

    mutable std::mutex m_logLock;
    std::vector<std::string> m_log;
};
