// The night sky behind the rocket.
#pragma once

#include "games/betting/rocket/FlightChart.h"

namespace ns_brrocket {

// First the whole landscape sinks away. When it has reached its limit, clouds and stars drift by instead, and
// come again. It moves only in the steps that its table gives it.
class RocketSky : public Node {
public:
    RocketSky();

    void ResetBgNode();
    // `rise` is by how much the multiple has grown.
    void JumpBy(float rise);
    void PlanSteps(float rise, int steps);
    // After a crash high up, clouds and stars drift on slowly for a while.
    void Halt(bool hasRisen);
    void Step();

private:
    void AddLandscape();
    Node* AddStarLayer();
    bool IsAtLimit() const;
    void MoveLandscape(const Vec2& by);
    void Drift();

    Node* m_pLandscape;
    std::array<Node*, 2> m_pStars;
    std::vector<Node*> m_vcClouds;
    Vec2 m_step;
    int m_iSinkingSteps = 0, m_iDriftingSteps = 0;
};

}  // namespace ns_brrocket
