/*
 * Bends the course of an action: each curve turns the part of the time that has passed into the
 * part of the way to show. Many curves come from an "in" form that is turned round or joined to
 * its own mirror image. ActionEase starts and stops its inner action together with itself and
 * hands it the bent part in `update`.
 */
#include "engine/actions/Eases.h"

#include <cmath>

#include "engine/actions/Actions.h"

namespace engine {
namespace curves {
namespace {

float flipped(float (*in)(float), float t) { return 1 - in(1 - t); }

// The first half goes in, the second out.
template <class In>
float bothEnds(In in, float t) {
    // With quadIn, 0.25 gives 0.125 and 0.75 gives 0.875. The halves meet at 0.5 because `in`
    // yields 1 at 1.
    return t < 0.5f ? in(2 * t) / 2 : 1 - in(2 - 2 * t) / 2;
}

}  // namespace

float sineIn(float t) { return 1 - std::cos(t * kPi / 2); }
float sineOut(float t) { return std::sin(t * kPi / 2); }
float sineInOut(float t) { return (1 - std::cos(t * kPi)) / 2; }
float quadIn(float t) { return t * t; }
float quadOut(float t) { return flipped(quadIn, t); }
float quadInOut(float t) { return bothEnds(quadIn, t); }
float cubicIn(float t) { return t * t * t; }
float cubicOut(float t) { return flipped(cubicIn, t); }
float cubicInOut(float t) { return bothEnds(cubicIn, t); }
float quartIn(float t) { return t * t * t * t; }
float quartOut(float t) { return flipped(quartIn, t); }
float quartInOut(float t) { return bothEnds(quartIn, t); }
float quintIn(float t) { return t * t * t * t * t; }
float quintOut(float t) { return flipped(quintIn, t); }
float quintInOut(float t) { return bothEnds(quintIn, t); }
// Without the case for 0 the curve would begin at 2^-10, not at 0.
float exponentialIn(float t) { return t <= 0 ? 0 : std::pow(2.0f, 10 * (t - 1)); }
float exponentialOut(float t) { return flipped(exponentialIn, t); }
float exponentialInOut(float t) { return bothEnds(exponentialIn, t); }
// An outer ease may pass more than 1; the limit keeps the root from becoming NaN.
float circleIn(float t) { return 1 - std::sqrt(std::fmax(0.0f, 1 - t * t)); }
float circleOut(float t) { return flipped(circleIn, t); }
float circleInOut(float t) { return bothEnds(circleIn, t); }

float backIn(float t) {
    constexpr float kOvershoot = 1.70158f;
    // Below 0 until t is about 0.63, so the action first backs off.
    return t * t * ((kOvershoot + 1) * t - kOvershoot);
}
float backOut(float t) { return flipped(backIn, t); }
float backInOut(float t) {
    constexpr float kOvershoot = 1.70158f * 1.525f;
    return bothEnds([](float s) { return s * s * ((kOvershoot + 1) * s - kOvershoot); }, t);
}

float bounceOut(float t) {
    if (t < 1 / 2.75f) return 7.5625f * t * t;
    // Each arc is a parabola that reaches 1 at its edges. A changed middle needs a new floor: half
    // a width of 0.5 / 2.75 drops by 0.25, to 0.75.
    const float middle = t < 2 / 2.75f ? 1.5f / 2.75f : t < 2.5f / 2.75f ? 2.25f / 2.75f : 2.625f / 2.75f;
    const float floor = t < 2 / 2.75f ? 0.75f : t < 2.5f / 2.75f ? 0.9375f : 0.984375f;
    return 7.5625f * (t - middle) * (t - middle) + floor;
}
float bounceIn(float t) { return flipped(bounceOut, t); }
float bounceInOut(float t) { return bothEnds(bounceIn, t); }

// An ease around this one may ask for less than 0.
float rateIn(float t, float rate) { return std::pow(std::fmax(0.0f, t), rate); }
// Undoes rateIn and is not its mirror image: at rate 2, 0.25 gives 0.5.
float rateOut(float t, float rate) { return rateIn(t, 1 / rate); }
float rateInOut(float t, float rate) {
    return bothEnds([rate](float s) { return rateIn(s, rate); }, t);
}

float elasticIn(float t, float period) {
    if (t <= 0 || t >= 1) return t <= 0 ? 0 : 1;
    // The shift by a quarter period makes this 1 at t = 1. The period must not be 0.
    return -std::pow(2.0f, 10 * (t - 1)) * std::sin((t - 1 - period / 4) * 2 * kPi / period);
}
float elasticOut(float t, float period) { return 1 - elasticIn(1 - t, period); }
float elasticInOut(float t, float period) {
    return bothEnds([period](float s) { return elasticIn(s, period); }, t);
}

}  // namespace curves

ActionEase::ActionEase(ActionInterval* inner)
    : ActionInterval(inner ? inner->getDuration() : 0), m_inner(inner ? inner : DelayTime::create(0)) {}

void ActionEase::startWithTarget(Node* target) {
    ActionInterval::startWithTarget(target);
    m_inner->startWithTarget(target);
}

void ActionEase::update(float part) {
    if (part == 1) return m_inner->update(1);
    const float place = m_mirrored ? 1 - curve(1 - part) : curve(part);
    // A curve may touch 1 early, as bounceOut does at 1 / 2.75, and the inner action would take
    // that for its end.
    m_inner->update(place == 1 ? std::nextafter(1.0f, 0.0f) : place);  // only the end is exactly 1
}

void ActionEase::stop() {
    m_inner->stop();
    ActionInterval::stop();
}

}  // namespace engine
