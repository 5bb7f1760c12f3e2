// A fish that the script builds itself.
#pragma once

#include "script/casual/TrackFollower.h"

// An empty node that follows a track; what it shows are its children. It comes from CasualObjectPool, and
// goes back without them when it leaves the stage.
class CasualNode : public Node, public TrackFollower {
public:
    // For a new life.
    void InitNode(int trackId, uint32_t trackPos, uint32_t lifeFrame);
    void onEnter() override;
    void onExit() override;

    // One step, if the type is 0 or 2. True if it was at its end before.
    bool Update(int updateType);
    // It no longer turns with its track.
    void LockAngle(int angle);

private:
    static constexpr int kNotLocked = 9999999;
    void MoveOnTrack(const Vec2& place, std::optional<float> heading, Move move) override;

    int m_iLockAngle = kNotLocked;
};
