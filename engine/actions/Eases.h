// Eases change the pace of any interval action, whole sequences too: EaseSineOut::create(move).
#pragma once

#include "engine/actions/Action.h"

namespace engine {

// The place on the way (0 to 1) at a part of the time (0 to 1).
namespace curves {
// Plain functions of one signature, so that their addresses can be template arguments. CurveEase
// takes those that need the time alone; another such ease needs only a function here and an alias
// below.
float sineIn(float t);
float sineOut(float t);
float sineInOut(float t);
float quadIn(float t);
float quadOut(float t);
float quadInOut(float t);
float cubicIn(float t);
float cubicOut(float t);
float cubicInOut(float t);
float quartIn(float t);
float quartOut(float t);
float quartInOut(float t);
float quintIn(float t);
float quintOut(float t);
float quintInOut(float t);
float exponentialIn(float t);
float exponentialOut(float t);
float exponentialInOut(float t);
float circleIn(float t);
float circleOut(float t);
float circleInOut(float t);
float backIn(float t);
float backOut(float t);
float backInOut(float t);
float bounceIn(float t);
float bounceOut(float t);
float bounceInOut(float t);
// A second number doesn't fit CurveEase's pointer type, so these six go through ParameterEase,
// which stores the number in the action.
float rateIn(float t, float rate);
float rateOut(float t, float rate);
float rateInOut(float t, float rate);
float elasticIn(float t, float period);
float elasticOut(float t, float period);
float elasticInOut(float t, float period);
}  // namespace curves

// Wraps one interval action and leaves the shape of the pace to curve(). Being an interval action
// itself, it can go where its inner one could, inside another ease too.
class ActionEase : public ActionInterval {
public:
    explicit ActionEase(ActionInterval* inner);
    void startWithTarget(Node* target) override;
    void update(float part) override;
    void stop() override;
    ActionInterval* getInnerAction() const { return m_inner; }

protected:
    virtual float curve(float part) const = 0;
    // The way back has the same pace at the same place.
    bool m_mirrored = false;

private:
    RefPtr<ActionInterval> m_inner;
};

// The curve is part of the type, not a field, so an ease with another curve is another class and a
// copy can't lose its curve.
template <float (*Curve)(float)>
class CurveEase : public ActionEase {
public:
    using ActionEase::ActionEase;
    static CurveEase* create(ActionInterval* inner) { return make<CurveEase>(inner); }
    // The inner action is cloned as well, so that copy and original don't share it. The mirror
    // flag goes along, or the copy of a reversed ease would run at the unreversed pace.
    CurveEase* clone() const override { return with(getInnerAction()->clone(), m_mirrored); }
    // Keeps the curve and flips the flag instead of looking for an opposite ease: the reverse of
    // an EaseSineIn is still an EaseSineIn, with m_mirrored true. Reversing that gives !true, the
    // plain pace again.
    CurveEase* reverse() const override {
        FiniteTimeAction* back = getInnerAction()->reverse();
        // If the inner action gives no reverse, neither does the ease, so a caller has to check
        // for null.
        return back ? with(back, !m_mirrored) : nullptr;
    }

protected:
    float curve(float part) const override { return Curve(part); }

private:
    static CurveEase* with(FiniteTimeAction* inner, bool mirrored) {
        // The cast is unchecked: what clone() or reverse() of the inner action returned must be an
        // interval action, though the parameter's type promises less.
        CurveEase* ease = create(static_cast<ActionInterval*>(inner));
        ease->m_mirrored = mirrored;
        return ease;
    }
};

// With a number of its own: the rate, or the period of an elastic one in seconds.
template <float (*Curve)(float, float), int kDefaultPercent>
class ParameterEase : public ActionEase {
public:
    ParameterEase(ActionInterval* inner, float parameter) : ActionEase(inner), m_parameter(parameter) {}
    // The default comes in whole percent: 200 gives a rate of 2.0, 30 a period of 0.3.
    static ParameterEase* create(ActionInterval* inner, float parameter = kDefaultPercent / 100.0f) {
        return make<ParameterEase>(inner, parameter);
    }
    ParameterEase* clone() const override { return with(getInnerAction()->clone(), m_mirrored); }
    ParameterEase* reverse() const override {
        FiniteTimeAction* back = getInnerAction()->reverse();
        return back ? with(back, !m_mirrored) : nullptr;
    }

protected:
    float curve(float part) const override { return Curve(part, m_parameter); }

private:
    // Not static like its counterpart in CurveEase, because the new ease must get this one's
    // m_parameter. With create(inner) alone, the copy of an EaseIn made with 3 would fall back to
    // 2.0.
    ParameterEase* with(FiniteTimeAction* inner, bool mirrored) const {
        ParameterEase* ease = create(static_cast<ActionInterval*>(inner), m_parameter);
        ease->m_mirrored = mirrored;
        return ease;
    }
    float m_parameter;
};

using EaseSineIn = CurveEase<curves::sineIn>;
using EaseSineOut = CurveEase<curves::sineOut>;
using EaseSineInOut = CurveEase<curves::sineInOut>;
using EaseQuadraticActionIn = CurveEase<curves::quadIn>;
using EaseQuadraticActionOut = CurveEase<curves::quadOut>;
using EaseQuadraticActionInOut = CurveEase<curves::quadInOut>;
using EaseCubicActionIn = CurveEase<curves::cubicIn>;
using EaseCubicActionOut = CurveEase<curves::cubicOut>;
using EaseCubicActionInOut = CurveEase<curves::cubicInOut>;
using EaseQuarticActionIn = CurveEase<curves::quartIn>;
using EaseQuarticActionOut = CurveEase<curves::quartOut>;
using EaseQuarticActionInOut = CurveEase<curves::quartInOut>;
using EaseQuinticActionIn = CurveEase<curves::quintIn>;
using EaseQuinticActionOut = CurveEase<curves::quintOut>;
using EaseQuinticActionInOut = CurveEase<curves::quintInOut>;
using EaseExponentialIn = CurveEase<curves::exponentialIn>;
using EaseExponentialOut = CurveEase<curves::exponentialOut>;
using EaseExponentialInOut = CurveEase<curves::exponentialInOut>;
using EaseCircleActionIn = CurveEase<curves::circleIn>;
using EaseCircleActionOut = CurveEase<curves::circleOut>;
using EaseCircleActionInOut = CurveEase<curves::circleInOut>;
using EaseBackIn = CurveEase<curves::backIn>;
using EaseBackOut = CurveEase<curves::backOut>;
using EaseBackInOut = CurveEase<curves::backInOut>;
using EaseBounceIn = CurveEase<curves::bounceIn>;
using EaseBounceOut = CurveEase<curves::bounceOut>;
using EaseBounceInOut = CurveEase<curves::bounceInOut>;
using EaseIn = ParameterEase<curves::rateIn, 200>;
using EaseOut = ParameterEase<curves::rateOut, 200>;
using EaseInOut = ParameterEase<curves::rateInOut, 200>;
using EaseElasticIn = ParameterEase<curves::elasticIn, 30>;
using EaseElasticOut = ParameterEase<curves::elasticOut, 30>;
using EaseElasticInOut = ParameterEase<curves::elasticInOut, 30>;

}  // namespace engine
