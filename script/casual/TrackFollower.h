// How far a fish has come on its track.
#pragma once

#include <optional>

#include "framework/framework.h"
#include "script/casual/CasualTrackManage.h"

// The part that fish sprites and fish nodes have in common. It says where they stand and how they are turned;
// without a track it only counts the steps of their life.
class TrackFollower {
public:
    virtual ~TrackFollower() = default;

    // To the point that the next step will show, if there is one.
    void UpdatePosition();
    // Once after each step: midway between that step's point and the next.
    void HalfUpdatePosition();
    bool IsTrackEnd() const { return m_iTrackPos >= (m_pTrack ? m_pTrack->size() : m_iLifeFrame); }
    void SetTrackPos(uint32_t position);
    void SetLifeFrame(uint32_t lifeFrame, uint32_t nowFrame);
    // Added to every point.
    void SetExcursion(int x, int y);
    // By hand. The reversal moves the place, but doesn't turn the fish.
    void SetPosition(float x, float y, float rotation);

protected:
    // For a new life; afterwards it stands on its track.
    void BeginTrack(int trackId, uint32_t position, uint32_t lifeFrame);
    bool HasTrack() const { return m_pTrack != nullptr; }
    // Shows the next point, or lives one step longer. At the end it does nothing.
    void MakeStep();

    enum class Move { kToPoint, kHalfStep, kByHand };
    // There is no heading where the track turns sharply within a half step.
    virtual void MoveOnTrack(const Vec2& place, std::optional<float> heading, Move move) = 0;

private:
    // Adds the excursion, and turns the field if it's reversed.
    void Show(int x, int y, std::optional<float> angle, Move move);
    Vec2 Reversed(const Vec2& place) const {
        return {m_sizeDesign.width - place.x, m_sizeDesign.height - place.y};
    }

    CasualTrackManage::Track m_pTrack;
    uint32_t m_iTrackPos = 0;  // the next point, or the steps lived
    uint32_t m_iLifeFrame = 0;
    int m_iExcursionX = 0, m_iExcursionY = 0;
    bool m_bHalfMove = false;  // a half step is still to come
    Size m_sizeDesign;
};
