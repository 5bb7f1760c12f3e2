/*
 * Moves a node along its track and recycles it through the pool. InitNode readies it for a new
 * life, while onEnter and onExit move it between the pool's lists. A step from Update comes back
 * through TrackFollower to MoveOnTrack, which sets the place.
 */
#include "script/casual/CasualNode.h"

#include "script/casual/CasualObjectPool.h"

void CasualNode::InitNode(int trackId, uint32_t trackPos, uint32_t lifeFrame) {
    m_iLockAngle = kNotLocked;
    setVisible(true);
    setScale(1);
    setColor(Color3B::WHITE);
    setOpacity(255);
    setCascadeColorEnabled(false);
    BeginTrack(trackId, trackPos, lifeFrame);
}

void CasualNode::onEnter() {
    Node::onEnter();
    if (isRunning()) CasualObjectPool::getInstance()->RemoveAddingSprite(this);
}

void CasualNode::onExit() {
    Node::onExit();
    removeAllChildren();
    CasualObjectPool::getInstance()->ReturnCasualNode(this);
}

bool CasualNode::Update(int updateType) {
    if (updateType != 0 && updateType != 2) return false;
    // Read before the step, so that the last point is still shown: 3 points from position 0 give
    // false three times, then true.
    const bool wasAtEnd = IsTrackEnd();
    MakeStep();
    return wasAtEnd;
}

void CasualNode::LockAngle(int angle) {
    setRotation(static_cast<float>(angle));
    m_iLockAngle = angle;
}

void CasualNode::MoveOnTrack(const Vec2& place, std::optional<float> heading, Move move) {
    if (heading && (m_iLockAngle == kNotLocked || move == Move::kByHand)) setRotation(*heading);
    setPosition(place);
}
