// A player's fingers that work by themselves, between any two frames, whoever steps those.
#pragma once

#include <deque>
#include <functional>
#include <random>
#include <string>
#include <vector>

#include "engine/scene/Director.h"
#include "tests/kit/Outside.h"

class Fingers : outside::Server {
public:
    using Chance = std::mt19937;

    explicit Fingers(Chance& chance) : m_chance(chance) {}

    // Called whenever they have nothing left to do; it gives them something, or doesn't.
    std::function<void()> whenIdle;
    // While another application covers this one, he begins nothing new.
    std::function<bool()> isAway = [] { return false; };
    bool IsIdle() const { return m_moves.empty(); }

    // --- each of these comes after what they have been given before
    void Tap(const engine::Vec2& point, double seconds = 0);
    void Tap(engine::Node& node, double seconds = 0);
    void PressBack();
    void Rest(double seconds);
    // Taps, double taps, two fingers at once, holds, drags and Back.
    void DoAnything();

    // What he sees and could tap, the front last: nothing behind the veil of a window. Buttons without their
    // picture are given a size.
    static std::vector<engine::Node*> Targets();
    static engine::Node* Target(std::string_view name);
    // What tells him the use of a button: its name, its picture's and its title.
    static std::string LookOf(const engine::Node& target);
    // Mostly at a button, and at those in front more often.
    engine::Vec2 Aim();
    // For the message about a fault. GAMECORE_LOG=1 shows all.
    std::string LastDoings() const;

private:
    struct Move {
        std::function<void()> make;
        double rest = 0;  // after it; at least until the next frame
    };
    void Settle() override;
    int Withheld() const override { return 0; }
    void Stop() override {}

    void Put(int finger, engine::TouchPhase phase, const engine::Vec2& point, double rest = 0);
    void Note(const std::string& doing);
    engine::Vec2 AnyPoint();

    Chance& m_chance;
    std::deque<Move> m_moves;
    double m_nextMove = 0;
    std::deque<std::string> m_doings;
};
