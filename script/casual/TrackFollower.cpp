/*
 * Turns a position on a track into a place and a heading, which MoveOnTrack applies. MakeStep
 * shows the point at m_iTrackPos and moves on by one; HalfUpdatePosition can then show the middle
 * between that point and the next, once. Both go through Show, which adds the excursion and the
 * reversal.
 */
#include "script/casual/TrackFollower.h"

#include <cmath>

void TrackFollower::BeginTrack(int trackId, uint32_t position, uint32_t lifeFrame) {
    m_pTrack = CasualTrackManage::getInstance()->GetTackByTackID(trackId);
    m_sizeDesign = Director::getInstance()->getWinSize();
    m_bHalfMove = false;
    // The position has to be set before SetExcursion, which shows the point there.
    SetLifeFrame(lifeFrame, position);
    SetExcursion(0, 0);
}

void TrackFollower::MakeStep() {
    if (IsTrackEnd()) return;
    UpdatePosition();
    m_bHalfMove = HasTrack();
    ++m_iTrackPos;
}

void TrackFollower::UpdatePosition() {
    if (!m_pTrack || IsTrackEnd()) return;
    const TrackPoint& point = (*m_pTrack)[m_iTrackPos];
    Show(point.x, point.y, point.angle, Move::kToPoint);
}

void TrackFollower::HalfUpdatePosition() {
    constexpr float kSharpTurn = 45;
    if (!m_bHalfMove || m_iTrackPos < 1 || IsTrackEnd()) return;
    m_bHalfMove = false;
    const TrackPoint &from = (*m_pTrack)[m_iTrackPos - 1], &to = (*m_pTrack)[m_iTrackPos];
    std::optional<float> angle;
    // Headings of 350 and 10 differ by 340, so none is passed on; their mean, 180, would turn the
    // fish around.
    if (std::abs(to.angle - from.angle) < kSharpTurn) angle = (from.angle + to.angle) / 2;
    Show((from.x + to.x) / 2, (from.y + to.y) / 2, angle, Move::kHalfStep);
}

void TrackFollower::Show(int x, int y, std::optional<float> angle, Move move) {
    Vec2 place(static_cast<float>(int64_t{x} + m_iExcursionX),
               static_cast<float>(int64_t{y} + m_iExcursionY));
    const bool isReversed = CasualTrackManage::g_bTrackReversal;
    if (isReversed) place = Reversed(place);
    // A heading of 0 becomes 90, or 270 in a reversed field, which is half a turn further.
    if (angle) *angle += isReversed ? 270 : 90;
    MoveOnTrack({std::trunc(place.x), std::trunc(place.y)}, angle, move);
}

void TrackFollower::SetTrackPos(uint32_t position) {
    m_iTrackPos = position;
    UpdatePosition();
}

void TrackFollower::SetLifeFrame(uint32_t lifeFrame, uint32_t nowFrame) {
    m_iLifeFrame = lifeFrame;
    m_iTrackPos = nowFrame;
}

void TrackFollower::SetExcursion(int x, int y) {
    m_iExcursionX = x;
    m_iExcursionY = y;
    UpdatePosition();
}

void TrackFollower::SetPosition(float x, float y, float rotation) {
    // Unlike in Show, neither the excursion nor the 90 degrees are added.
    MoveOnTrack(CasualTrackManage::g_bTrackReversal ? Reversed({x, y}) : Vec2(x, y), rotation, Move::kByHand);
}
