/*
 * Turns the time of an inner action into progress with a table of 100 points on a cubic curve. The
 * constructor fills the table, and each step then looks up two neighbours and interpolates between
 * them.
 */
#include "common/animation/EaseInOutInOut.h"

#include <algorithm>

void BezierSpeed::setControl(const Vec2& first, const Vec2& second) {
    constexpr int kSamples = 100;
    m_vcSamples.clear();
    for (int k = 1; k <= kSamples; ++k) {
        const float t = static_cast<float>(k) / kSamples, rest = 1 - t;
        // The start point (0, 0) adds nothing, so its term is left out. With this file's control
        // points, t = 0.5 gives about (0.514, 0.523).
        m_vcSamples.push_back(first * (3 * t * rest * rest) + second * (3 * t * t * rest) +
                              Vec2{1, 1} * (t * t * t));
    }
}

float BezierSpeed::ProgressAt(float time) const {
    // This also guards the search below: a time that gets past it has a sample on either side.
    if (m_vcSamples.empty() || time <= m_vcSamples.front().x || time >= m_vcSamples.back().x) return time;
    const auto right = std::lower_bound(m_vcSamples.begin(), m_vcSamples.end(), time,
                                        [](const Vec2& sample, float wanted) { return sample.x < wanted; });
    const auto left = right - 1;
    return left->y + (time - left->x) / (right->x - left->x) * (right->y - left->y);
}

EaseInOutInOut::EaseInOutInOut(ActionInterval* inner) : ActionEase(inner) {
    // Both x values must stay between 0 and 1, so that x rises along the samples as the binary
    // search needs.
    m_speed.setControl({0.1154f, 0.75f}, {0.9231f, 0.31f});
}

EaseInOutInOut* EaseInOutInOut::clone() const {
    return create(static_cast<ActionInterval*>(getInnerAction()->clone()));
}

EaseInOutInOut* EaseInOutInOut::reverse() const {
    return create(static_cast<ActionInterval*>(getInnerAction()->reverse()));
}
