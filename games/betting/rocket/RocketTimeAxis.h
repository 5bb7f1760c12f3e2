// The seconds of the flight, along the lower edge of the chart.
#pragma once

#include "games/betting/rocket/FlightChart.h"

namespace ns_brrocket {

// Seconds between two marks, as a flight goes on.
inline constexpr int M_TIMEGAP[] = {1, 2, 10, 20, 40, 80, 160, 320};

// Twelve marks that crowd together so that the present moment stays at one place; when they get too close,
// each stands for more seconds. It lies at the middle of the scene. `now` is the seconds of the flight so
// far.
class RocketTimeAxis : public Node {
public:
    RocketTimeAxis();

    void ResetTimeNode();
    void ShowMarks(bool show);
    void JumpTo(float now);
    void PlanSteps(float now, int steps);
    void Halt() { m_iSteps = 0; }
    void Step(float now);

private:
    struct Mark {
        Node* tick;
        Label* label;
        float step = 0;
    };

    int Gap() const { return M_TIMEGAP[m_uGapIndex]; }
    // False if it's the widest already.
    bool WidenGap();
    float PlaceOf(size_t mark, float now) const;
    void LayOut(float now);

    std::vector<Mark> m_vcMarks;
    size_t m_uGapIndex = 0;
    int m_iSteps = 0;
};

}  // namespace ns_brrocket
