// How every wheel of fortune moves.
#pragma once

#include <functional>
#include <optional>

#include "framework/framework.h"

// Swings a node back a little, speeds it up clockwise and keeps it turning until its owner knows the sector;
// then slows it down so that this sector lies at the top. Sector 0 is there at rotation 0, the others follow
// clockwise. Requests, sounds and lights are the owner's, who keeps this as a member.
class WheelSpin {
public:
    struct Options {
        float topSpeed = 400;  // degrees a second
        // It keeps turning at least so long from the start,
        float leastSeconds = 0;
        int leastFrames = 0;
        // and so long after StopAt. There a frame of more than 25 ms, as in a game that runs faster, counts
        // as several.
        int framesAfterAnswer = 0;
        // Slowing down takes this much longer than its way would at top speed.
        float extraSeconds = 1;
        bool oneTurnLess = false;  // of that way, in the same time

        std::function<void()> onTick = {};  // every 45 degrees, until it slows down
        // After these seconds it's just beyond the sector, and swings back.
        std::function<void(float seconds)> onSlowDown = {};
        std::function<void()> onStopped = {};
    };

    WheelSpin() = default;
    WheelSpin(const WheelSpin&) = delete;
    WheelSpin& operator=(const WheelSpin&) = delete;
    ~WheelSpin() { Cancel(); }

    // A spin that is under way is cancelled.
    void Start(Node* wheel, Options options);
    // The answer. It counts until the wheel slows down; a sector that isn't there is sector 0.
    void StopAt(int sector, int sectors);
    // The wheel stays where it is, and nobody is told.
    void Cancel();
    // From the start until it slows down.
    bool IsTurning() const { return m_isTurning; }

    // Where a wheel at that rotation (below 360) comes to rest: 600 to 959 degrees further.
    static int RestingAngle(int rotation, int sector, int sectors);

private:
    struct Answer {
        int sector, sectors;
    };

    void Turn(float seconds);
    bool MaySlowDown() const;
    void SlowDown();

    WeakRef<Node> m_pWheel;
    WeakRef<Action> m_pSlowingDown;
    Options m_options;
    std::optional<Answer> m_answer;
    bool m_isTurning = false;
    float m_fSpeed = 0, m_fSinceTick = 0, m_fSeconds = 0, m_fFramesAfterAnswer = 0;
    int m_iFrames = 0;
};
