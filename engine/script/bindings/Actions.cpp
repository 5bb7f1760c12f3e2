// Actions and eases.
#include "engine/actions/Actions.h"

#include "engine/actions/Eases.h"
#include "engine/draw/Animation.h"
#include "engine/draw/ProgressTimer.h"
#include "engine/script/bindings/EngineBindings.h"

namespace engine {
namespace {

// Most actions only need to be made.
template <class Action, class Base = ActionInterval, class F, class... D>
void offerAction(ScriptModule& module, const char* name, F create, const D&... defaults) {
    // Registers the type under its base and then its "create". Base falls back to ActionInterval,
    // so an instant action, an ease or RepeatForever has to name its own. The defaults stand for
    // trailing arguments of create that a script leaves out.
    module.type<Action, Base>(name).function("create", create, defaults...);
}

// From actions one after the other, or from a list of them.
template <class Group>
void offerGroup(ScriptModule& module, const char* name) {
    using List = std::vector<FiniteTimeAction*>;
    // One name with two forms: a script passes either a single list or the actions themselves,
    // which ScriptRest gathers. Both forms copy the pointers, not the actions, into the Steps that
    // Group::create takes. An empty list reaches Group::create as empty Steps, so the result is
    // decided there.
    module.type<Group, ActionInterval>(name)
        .function("create", [](const List& list) { return Group::create(Steps(list.begin(), list.end())); })
        .function("create", [](const ScriptRest<FiniteTimeAction*>& rest) {
            return Group::create(Steps(rest.values.begin(), rest.values.end()));
        });
}

// Registers the chain that the other actions hang from, base before derived: Action, then
// FiniteTimeAction, then ActionInstant and ActionInterval. None of them gets a "create", so they
// serve as bases and as types of arguments.
void offerBases(ScriptModule& module) {
    module.type<Action, Ref>("Action")
        .method("setTag", &Action::setTag)
        .method("getTag", &Action::getTag)
        .method("getTarget", &Action::getTarget)
        .method("isDone", &Action::isDone)
        .method("clone", &Action::clone);
    module.type<FiniteTimeAction, Action>("FiniteTimeAction")
        .method("getDuration", &FiniteTimeAction::getDuration)
        .method("setDuration", &FiniteTimeAction::setDuration)
        .method("reverse", &FiniteTimeAction::reverse);
    // Adds no methods, but has to be registered because CallFunc, Show, Hide, Place and RemoveSelf
    // name it as their base.
    module.type<ActionInstant, FiniteTimeAction>("ActionInstant");
    module.type<ActionInterval, FiniteTimeAction>("ActionInterval")
        .method("getElapsed", &ActionInterval::getElapsed);
}

void offerSteps(ScriptModule& module) {
    // Sequence and Spawn need offerGroup, since their create takes Steps and not what a script can
    // pass directly.
    offerGroup<Sequence>(module, "Sequence");
    offerGroup<Spawn>(module, "Spawn");
    // Passing create without pick works as long as the class has a single create. With a second
    // overload, F can no longer be deduced and the wanted signature must be named through pick.
    offerAction<Repeat>(module, "Repeat", Repeat::create);
    // The base is Action and not FiniteTimeAction, so scripts get no getDuration or reverse from
    // it, and it isn't of the type that the lists of Sequence and Spawn ask for.
    offerAction<RepeatForever, Action>(module, "RepeatForever", RepeatForever::create);
    offerAction<DelayTime>(module, "DelayTime", DelayTime::create);
    // The function gets the node.
    offerAction<CallFunc, ActionInstant>(module, "CallFunc",
                                         pick<CallFunc*(CallFunc::Function)>(CallFunc::create));
    // ActionInstant must be spelled out from here on: the default base would register these as
    // ActionInterval and give them getElapsed.
    offerAction<Show, ActionInstant>(module, "Show", Show::create);
    offerAction<Hide, ActionInstant>(module, "Hide", Hide::create);
    offerAction<Place, ActionInstant>(module, "Place", Place::create);
    // A function pointer doesn't carry the default arguments of C++, so a value that scripts may
    // leave out is given here: RemoveSelf.create() becomes RemoveSelf::create(true).
    offerAction<RemoveSelf, ActionInstant>(module, "RemoveSelf", RemoveSelf::create, true);
}

void offerChanges(ScriptModule& module) {
    // pick names one overload, the one with a Vec2. Other forms of create stay out of reach for
    // scripts unless they are added here.
    offerAction<MoveBy>(module, "MoveBy", pick<MoveBy*(float, const Vec2&)>(MoveBy::create));
    offerAction<MoveTo>(module, "MoveTo", pick<MoveTo*(float, const Vec2&)>(MoveTo::create));
    offerAction<JumpBy>(module, "JumpBy", JumpBy::create);
    offerAction<JumpTo>(module, "JumpTo", JumpTo::create);
    offerAction<BezierBy>(module, "BezierBy", BezierBy::create);
    offerAction<BezierTo>(module, "BezierTo", BezierTo::create);
    // The count of arguments decides: create(2, 0.5) fits the first form, while create(2, 0.5, 3)
    // needs the second and becomes ScaleTo::create(2, 0.5, 3, 1).
    module.type<ScaleTo, ActionInterval>("ScaleTo")
        .function("create", pick<ScaleTo*(float, float)>(ScaleTo::create))
        .function("create", pick<ScaleTo*(float, float, float, float)>(ScaleTo::create), 1);
    module.type<ScaleBy, ActionInterval>("ScaleBy")
        .function("create", pick<ScaleBy*(float, float)>(ScaleBy::create))
        .function("create", pick<ScaleBy*(float, float, float, float)>(ScaleBy::create), 1);
    // Both forms take two arguments, so here the type of the second one decides: a number or a
    // Vec3. A default on either would blur nothing in the count but isn't needed.
    module.type<RotateBy, ActionInterval>("RotateBy")
        .function("create", pick<RotateBy*(float, float)>(RotateBy::create))
        .function("create", pick<RotateBy*(float, const Vec3&)>(RotateBy::create));
    module.type<RotateTo, ActionInterval>("RotateTo")
        .function("create", pick<RotateTo*(float, float)>(RotateTo::create))
        .function("create", pick<RotateTo*(float, const Vec3&)>(RotateTo::create));
    offerAction<SkewTo>(module, "SkewTo", SkewTo::create);
    offerAction<SkewBy>(module, "SkewBy", SkewBy::create);
    offerAction<FadeTo>(module, "FadeTo", FadeTo::create);
    offerAction<FadeIn>(module, "FadeIn", FadeIn::create);
    offerAction<FadeOut>(module, "FadeOut", FadeOut::create);
    // The three channels are uint8_t, so each holds 0 to 255.
    offerAction<TintTo>(module, "TintTo", pick<TintTo*(float, uint8_t, uint8_t, uint8_t)>(TintTo::create));
    offerAction<TintBy>(module, "TintBy", TintBy::create);
    offerAction<Blink>(module, "Blink", Blink::create);
    offerAction<ActionFloat>(module, "ActionFloat", ActionFloat::create);
    offerAction<Animate>(module, "Animate", Animate::create);
    offerAction<ProgressTo>(module, "ProgressTo", ProgressTo::create);
    offerAction<ProgressFromTo>(module, "ProgressFromTo", ProgressFromTo::create);
}

// Registers an ease under ActionEase. A parameter given here becomes the default for the last
// argument of its create; without one, a script has to pass everything that create asks for.
template <class Ease, class... D>
void offerEase(ScriptModule& module, const char* name, const D&... parameter) {
    offerAction<Ease, ActionEase>(module, name, Ease::create, parameter...);
}

void offerEases(ScriptModule& module) {
    // Must come before the eases below, which name it as their base through offerEase. As it is an
    // ActionInterval itself, an ease can be a step of a Sequence like other timed actions.
    module.type<ActionEase, ActionInterval>("ActionEase")
        .method("getInnerAction", &ActionEase::getInnerAction);
    offerEase<EaseSineIn>(module, "EaseSineIn");
    offerEase<EaseSineOut>(module, "EaseSineOut");
    offerEase<EaseSineInOut>(module, "EaseSineInOut");
    offerEase<EaseQuadraticActionIn>(module, "EaseQuadraticActionIn");
    offerEase<EaseQuadraticActionOut>(module, "EaseQuadraticActionOut");
    offerEase<EaseQuadraticActionInOut>(module, "EaseQuadraticActionInOut");
    offerEase<EaseCubicActionIn>(module, "EaseCubicActionIn");
    offerEase<EaseCubicActionOut>(module, "EaseCubicActionOut");
    offerEase<EaseCubicActionInOut>(module, "EaseCubicActionInOut");
    offerEase<EaseQuarticActionIn>(module, "EaseQuarticActionIn");
    offerEase<EaseQuarticActionOut>(module, "EaseQuarticActionOut");
    offerEase<EaseQuarticActionInOut>(module, "EaseQuarticActionInOut");
    offerEase<EaseQuinticActionIn>(module, "EaseQuinticActionIn");
    offerEase<EaseQuinticActionOut>(module, "EaseQuinticActionOut");
    offerEase<EaseQuinticActionInOut>(module, "EaseQuinticActionInOut");
    offerEase<EaseExponentialIn>(module, "EaseExponentialIn");
    offerEase<EaseExponentialOut>(module, "EaseExponentialOut");
    offerEase<EaseExponentialInOut>(module, "EaseExponentialInOut");
    offerEase<EaseCircleActionIn>(module, "EaseCircleActionIn");
    offerEase<EaseCircleActionOut>(module, "EaseCircleActionOut");
    offerEase<EaseCircleActionInOut>(module, "EaseCircleActionInOut");
    offerEase<EaseBackIn>(module, "EaseBackIn");
    offerEase<EaseBackOut>(module, "EaseBackOut");
    offerEase<EaseBackInOut>(module, "EaseBackInOut");
    offerEase<EaseBounceIn>(module, "EaseBounceIn");
    offerEase<EaseBounceOut>(module, "EaseBounceOut");
    offerEase<EaseBounceInOut>(module, "EaseBounceInOut");
    // With a rate, or with the period of an elastic one.
    offerEase<EaseIn>(module, "EaseIn", 2.0f);
    // EaseOut.create(move) becomes EaseOut::create(move, 2.0f); a rate from the script replaces
    // the 2.0f.
    offerEase<EaseOut>(module, "EaseOut", 2.0f);
    offerEase<EaseInOut>(module, "EaseInOut", 2.0f);
    offerEase<EaseElasticIn>(module, "EaseElasticIn", 0.3f);
    offerEase<EaseElasticOut>(module, "EaseElasticOut", 0.3f);
    offerEase<EaseElasticInOut>(module, "EaseElasticInOut", 0.3f);
}

}  // namespace

// The bases have to go first, because the other three name them. Those three don't build on each
// other, so their order is free.
void offerActions(ScriptModule& module) {
    offerBases(module);
    offerSteps(module);
    offerChanges(module);
    offerEases(module);
}

}  // namespace engine
