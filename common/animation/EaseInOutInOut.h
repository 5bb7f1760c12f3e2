// A pace for flying things: a fast start, a pause in the middle, a fast end.
#pragma once

#include <vector>

#include "framework/framework.h"

// Progress by time along a cubic curve from (0, 0) to (1, 1), sampled once.
class BezierSpeed {
public:
    void setControl(const Vec2& first, const Vec2& second);
    // The time itself beyond both ends of the samples.
    float ProgressAt(float time) const;

private:
    std::vector<Vec2> m_vcSamples;
};

class EaseInOutInOut : public ActionEase {
public:
    explicit EaseInOutInOut(ActionInterval* inner);
    static EaseInOutInOut* create(ActionInterval* inner) {
        return inner ? make<EaseInOutInOut>(inner) : nullptr;
    }
    EaseInOutInOut* clone() const override;
    // The way back has the same pace.
    EaseInOutInOut* reverse() const override;

protected:
    float curve(float part) const override { return m_speed.ProgressAt(part); }

private:
    BezierSpeed m_speed;
};
