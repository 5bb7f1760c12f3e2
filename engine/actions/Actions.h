// The ready-made actions. `create` hands out an action that its node will own.
#pragma once

#include <functional>
#include <initializer_list>
#include <string>

#include "engine/actions/Action.h"

namespace engine {

// --- combining

using Steps = std::vector<RefPtr<FiniteTimeAction>>;

// One after the other. In each frame all steps that are due run, also those behind a step that removes the
// node. An ease may move it back and forth; what happens in an instant then still happens once.
class Sequence : public ActionInterval {
public:
    // Takes the list by value, and `create` moves its own into it, so the RefPtrs pass along
    // without their counts going up and down.
    explicit Sequence(Steps steps);
    static Sequence* create(Steps steps) { return make<Sequence>(std::move(steps)); }
    template <class... Actions>
    static Sequence* create(Actions*... actions) {
        // Wraps each pointer in the order given. Steps is no pointer, so this call picks the
        // overload above and not the template again. A call without any steps also comes through
        // here, with an empty list.
        return create(Steps{RefPtr<FiniteTimeAction>(actions)...});
    }
    void startWithTarget(Node* target) override;
    void update(float part) override;
    void stop() override;
    Sequence* clone() const override;
    Sequence* reverse() const override;

private:
    void begin(Node* target);
    void end();
    void goBack();

    Steps m_steps;
    // With durations 1, 0, 2, 0 this is 2: the step at index 2 lasts until the whole ends, and the
    // instant one behind it falls on that same end.
    size_t m_lastLong = 0;  // the last step with a duration; it and those behind it end with the whole
    size_t m_begun = 0;     // steps that have been started so far
    size_t m_current = 0;
    double m_currentStart = 0;
    bool m_currentRuns = false;
};

// All at once; as long as the longest.
class Spawn : public ActionInterval {
public:
    explicit Spawn(Steps steps);
    static Spawn* create(Steps steps) { return make<Spawn>(std::move(steps)); }
    template <class... Actions>
    static Spawn* create(Actions*... actions) {
        return create(Steps{RefPtr<FiniteTimeAction>(actions)...});
    }
    void startWithTarget(Node* target) override;
    void update(float part) override;
    void stop() override;
    Spawn* clone() const override;
    Spawn* reverse() const override;

private:
    // Equal length means that a part of the whole is the same part of each step.
    Steps m_steps;  // equally long
};

class Repeat : public ActionInterval {
public:
    Repeat(RefPtr<FiniteTimeAction> action, unsigned times);
    static Repeat* create(FiniteTimeAction* action, unsigned times) { return make<Repeat>(action, times); }
    void startWithTarget(Node* target) override;
    void update(float part) override;
    void stop() override;
    Repeat* clone() const override;
    Repeat* reverse() const override;

private:
    RefPtr<FiniteTimeAction> m_action;
    unsigned m_times, m_finished = 0;
};

// Runs a finite action over and over. It derives from Action and not from FiniteTimeAction, so it
// has no duration and cannot be a step of a Sequence, Spawn or Repeat. The work is done in `step`;
// `update` is empty because there is no whole of which a part could have passed.
class RepeatForever : public Action {
public:
    explicit RepeatForever(FiniteTimeAction* action);
    static RepeatForever* create(FiniteTimeAction* action) { return make<RepeatForever>(action); }
    void startWithTarget(Node* target) override;
    void step(float seconds) override;
    void update(float) override {}
    // It never reports its own end, so it goes on until something else stops it.
    bool isDone() const override { return false; }
    void stop() override;
    // The inner action is cloned too: it keeps the state of its run, which two repeaters on
    // different nodes must not share.
    RepeatForever* clone() const override { return create(m_action->clone()); }

private:
    RefPtr<FiniteTimeAction> m_action;
};

// Only its duration counts; it leaves the node alone. In a Sequence it makes a gap, and an ease
// without an inner action uses one of 0 seconds.
class DelayTime : public ActionInterval {
public:
    using ActionInterval::ActionInterval;
    static DelayTime* create(float seconds) { return make<DelayTime>(seconds); }
    void update(float) override {}
    DelayTime* clone() const override { return create(getDuration()); }
    DelayTime* reverse() const override { return clone(); }
};

// --- in an instant

// Calls a function; it may take the node.
class CallFunc : public ActionInstant {
public:
    using Function = std::function<void(Node*)>;
    explicit CallFunc(Function function) : m_function(std::move(function)) {}
    // A std::function converts only from what can be called with its arguments. A lambda without
    // parameters therefore picks this overload and one that takes a Node* picks the next; one that
    // accepts both, such as a generic lambda with any number of arguments, is ambiguous.
    static CallFunc* create(std::function<void()> function);
    static CallFunc* create(Function function) { return make<CallFunc>(std::move(function)); }
    void update(float) override;
    // Copies the function object: what it captured by value is copied along, while captured
    // pointers and references lead to the same objects as before.
    CallFunc* clone() const override { return create(m_function); }
    // A call cannot be undone, so a reversed action simply makes the same call again.
    CallFunc* reverse() const override { return clone(); }

private:
    Function m_function;
};

class Show : public ActionInstant {
public:
    static Show* create() { return make<Show>(); }
    void update(float) override { getTarget()->setVisible(true); }
    Show* clone() const override { return create(); }
    // Hide is declared further down, so no body that creates one could stand here. The result is a
    // plain FiniteTimeAction because a Hide is no Show.
    FiniteTimeAction* reverse() const override;
};

class Hide : public ActionInstant {
public:
    static Hide* create() { return make<Hide>(); }
    void update(float) override { getTarget()->setVisible(false); }
    Hide* clone() const override { return create(); }
    FiniteTimeAction* reverse() const override { return Show::create(); }
};

// Sets the position in one go. The earlier position is not kept, so there is no reverse of its own
// and the inherited one applies.
class Place : public ActionInstant {
public:
    explicit Place(const Vec2& position) : m_position(position) {}
    static Place* create(const Vec2& position) { return make<Place>(position); }
    void update(float) override { getTarget()->setPosition(m_position); }
    Place* clone() const override { return create(m_position); }

private:
    Vec2 m_position;
};

class RemoveSelf : public ActionInstant {
public:
    explicit RemoveSelf(bool cleanup = true) : m_cleanup(cleanup) {}
    static RemoveSelf* create(bool cleanup = true) { return make<RemoveSelf>(cleanup); }
    // Nothing may follow this call: the node owns its actions, so its removal can take this action
    // away as well.
    void update(float) override { getTarget()->removeFromParentAndCleanup(m_cleanup); }
    RemoveSelf* clone() const override { return create(m_cleanup); }

private:
    bool m_cleanup;
};

// --- places. Several of them at once on one node add up.

class MoveAction : public ActionInterval {
public:
    using ActionInterval::ActionInterval;
    void startWithTarget(Node* target) override;
    void update(float part) override;

protected:
    // How far from the start the node is at a part of the way.
    virtual Vec3 offsetAt(float part) const = 0;
    // Read-only for subclasses: they say how far the node is from the start, and the writing of
    // positions stays in this class.
    const Vec3& getStart() const { return m_start; }

private:
    Vec3 m_start, m_last;
};

class MoveBy : public MoveAction {
public:
    MoveBy(float duration, const Vec3& delta) : MoveAction(duration), m_delta(delta) {}
    static MoveBy* create(float duration, const Vec2& delta) {
        // A Vec2 has no z, so the way along z is 0 and the node keeps its depth.
        return create(duration, Vec3{delta.x, delta.y, 0});
    }
    static MoveBy* create(float duration, const Vec3& delta) { return make<MoveBy>(duration, delta); }
    MoveBy* clone() const override { return create(getDuration(), m_delta); }
    // The delta is relative, so its negative leads back from wherever the first move ended,
    // without knowing the start.
    MoveBy* reverse() const override { return create(getDuration(), Vec3{} - m_delta); }

protected:
    // Not limited to the way itself: an ease that asks for part 1.09 with a delta of 100 gets 109,
    // and the node overshoots before it settles.
    Vec3 offsetAt(float part) const override { return m_delta * part; }
    Vec3 m_delta;
};

// Moves to a fixed point. The way there depends on where the node stands, so the delta handed to
// MoveBy is empty and only the end is known before the start.
class MoveTo : public MoveBy {
public:
    MoveTo(float duration, const Vec3& end, bool keepsZ)
        : MoveBy(duration, {}), m_end(end), m_keepsZ(keepsZ) {}
    static MoveTo* create(float duration, const Vec2& end) {
        // The 0 merely fills the place of the z that a Vec2 lacks; the flag tells it from a z of 0
        // that was asked for.
        return make<MoveTo>(duration, Vec3{end.x, end.y, 0}, true);
    }
    static MoveTo* create(float duration, const Vec3& end) { return make<MoveTo>(duration, end, false); }
    void startWithTarget(Node* target) override;
    void update(float part) override;
    // Built from the end and not from the delta, so a copy heads for the same point from wherever
    // its own node stands. It goes through `make` because either `create` would choose the flag
    // anew.
    MoveTo* clone() const override { return make<MoveTo>(getDuration(), m_end, m_keepsZ); }
    // The way back is a relative move, hence a MoveBy and not a MoveTo.
    MoveBy* reverse() const override;

private:
    Vec3 m_end, m_startedAt;
    bool m_keepsZ;
};

class JumpBy : public MoveAction {
public:
    JumpBy(float duration, const Vec2& delta, float height, int jumps);
    static JumpBy* create(float duration, const Vec2& delta, float height, int jumps) {
        return make<JumpBy>(duration, delta, height, jumps);
    }
    JumpBy* clone() const override { return create(getDuration(), m_delta, m_height, m_jumps); }
    // Only the direction turns round. Height and number of jumps stay, so the node also jumps
    // upwards on its way back.
    JumpBy* reverse() const override { return create(getDuration(), -m_delta, m_height, m_jumps); }

protected:
    Vec3 offsetAt(float part) const override;
    Vec2 m_delta;
    float m_height;
    int m_jumps;
};

class JumpTo : public JumpBy {
public:
    // The end is kept apart from the inherited delta, which is a distance, so that `clone` can
    // always pass on the point itself.
    JumpTo(float duration, const Vec2& end, float height, int jumps)
        : JumpBy(duration, end, height, jumps), m_end(end) {}
    static JumpTo* create(float duration, const Vec2& end, float height, int jumps) {
        return make<JumpTo>(duration, end, height, jumps);
    }
    void startWithTarget(Node* target) override;
    JumpTo* clone() const override { return create(getDuration(), m_end, m_height, m_jumps); }
    JumpBy* reverse() const override;

private:
    Vec2 m_end;
};

// A cubic curve from the node's place to the end position.
struct BezierConfig {
    Vec2 controlPoint1, controlPoint2, endPosition;
};

// All three points are offsets from the place where the node starts, not from each other.
class BezierBy : public MoveAction {
public:
    BezierBy(float duration, const BezierConfig& offsets) : MoveAction(duration), m_offsets(offsets) {}
    static BezierBy* create(float duration, const BezierConfig& offsets) {
        return make<BezierBy>(duration, offsets);
    }
    BezierBy* clone() const override { return create(getDuration(), m_offsets); }
    BezierBy* reverse() const override;

protected:
    Vec3 offsetAt(float part) const override;
    BezierConfig m_offsets;
};

// The same with all points in the parent's coordinates.
class BezierTo : public BezierBy {
public:
    // The points are stored twice: the inherited ones count as offsets, while m_points keeps what
    // the caller gave, which is what `clone` needs.
    BezierTo(float duration, const BezierConfig& points) : BezierBy(duration, points), m_points(points) {}
    static BezierTo* create(float duration, const BezierConfig& points) {
        return make<BezierTo>(duration, points);
    }
    void startWithTarget(Node* target) override;
    BezierTo* clone() const override { return create(getDuration(), m_points); }
    BezierBy* reverse() const override;

private:
    BezierConfig m_points;
};

// --- looks

// From the value that the node has at the start to another: three numbers that belong together.
class ChangeAction : public ActionInterval {
public:
    ChangeAction(float duration, const Vec3& value) : ActionInterval(duration), m_value(value) {}
    void startWithTarget(Node* target) override;
    // At 1 the end is used as it is, since the sum can miss it by rounding: in floats, going from
    // 100000000 to 1 would give 0. Other parts may lie outside 0 to 1 under an ease, so `apply`
    // can get values beyond both ends: a fade from 0 to 255 at part 1.09 hands over about 278.
    void update(float part) override { apply(part == 1 ? m_end : m_start + (m_end - m_start) * part); }

protected:
    // Reads the node through getTarget(), so the target must be set before this is called.
    virtual Vec3 current() const = 0;
    // Turns m_value into the end. From a start of 10 with a value of 90, RotateBy ends at 100,
    // while SkewTo ignores the start and ends at 90.
    virtual Vec3 endFrom(const Vec3& start) const = 0;
    virtual void apply(const Vec3& value) = 0;
    // The end itself, a difference or a factor, depending on the class. Clones and reverses are
    // built from it, so a result that depends on one run must not be stored here.
    Vec3 m_value;

private:
    Vec3 m_start, m_end;
};

class ScaleTo : public ChangeAction {
public:
    using ChangeAction::ChangeAction;
    // One number scales z as well, two leave z at 1: a scale of 2 gives (2, 2, 2), but 2 and 2
    // give (2, 2, 1).
    static ScaleTo* create(float duration, float scale) { return create(duration, scale, scale, scale); }
    static ScaleTo* create(float duration, float x, float y, float z = 1) {
        return make<ScaleTo>(duration, Vec3{x, y, z});
    }
    ScaleTo* clone() const override { return make<ScaleTo>(getDuration(), m_value); }

protected:
    Vec3 current() const override;
    Vec3 endFrom(const Vec3&) const override { return m_value; }
    void apply(const Vec3& value) override;
};

// Differs from ScaleTo only in how the end follows from the start; reading and writing the scale
// are inherited. `clone` must be overridden too, or a copy would be a ScaleTo that takes the
// factors for the end.
class ScaleBy : public ScaleTo {
public:
    using ScaleTo::ScaleTo;
    static ScaleBy* create(float duration, float factor) { return create(duration, factor, factor, factor); }
    static ScaleBy* create(float duration, float x, float y, float z = 1) {
        return make<ScaleBy>(duration, Vec3{x, y, z});
    }
    ScaleBy* clone() const override { return make<ScaleBy>(getDuration(), m_value); }
    ScaleBy* reverse() const override;

protected:
    Vec3 endFrom(const Vec3& start) const override;
};

class RotateBy : public ChangeAction {
public:
    using ChangeAction::ChangeAction;
    static RotateBy* create(float duration, float degrees) { return create(duration, Vec3{0, 0, degrees}); }
    static RotateBy* create(float duration, const Vec3& degrees) { return make<RotateBy>(duration, degrees); }
    RotateBy* clone() const override { return create(getDuration(), m_value); }
    // Returns the general type because RotateTo overrides this with a result that need not be a
    // RotateBy.
    FiniteTimeAction* reverse() const override { return create(getDuration(), Vec3{} - m_value); }

protected:
    Vec3 current() const override { return getTarget()->getRotation3D(); }
    // Full turns are kept: 720 degrees from 10 end at 730, so the node goes round twice.
    Vec3 endFrom(const Vec3& start) const override { return start + m_value; }
    void apply(const Vec3& value) override;
};

// The short way round: a difference above 180 degrees loses one full turn.
class RotateTo : public RotateBy {
public:
    RotateTo(float duration, const Vec3& degrees, bool onlyZ) : RotateBy(duration, degrees), m_onlyZ(onlyZ) {}
    static RotateTo* create(float duration, float degrees) {
        return make<RotateTo>(duration, Vec3{0, 0, degrees}, true);
    }
    static RotateTo* create(float duration, const Vec3& degrees) {
        return make<RotateTo>(duration, degrees, false);
    }
    RotateTo* clone() const override { return make<RotateTo>(getDuration(), m_value, m_onlyZ); }
    // Passes over RotateBy, whose reverse would take the target angle for a difference: a turn to
    // 90 would become one by -90, wherever the node had started.
    FiniteTimeAction* reverse() const override { return FiniteTimeAction::reverse(); }

protected:
    Vec3 current() const override;
    Vec3 endFrom(const Vec3& start) const override;

private:
    bool m_onlyZ;
};

// Uses two of the three numbers; the third is 0 at both ends and so stays 0.
class SkewTo : public ChangeAction {
public:
    using ChangeAction::ChangeAction;
    static SkewTo* create(float duration, float x, float y) { return make<SkewTo>(duration, Vec3{x, y, 0}); }
    SkewTo* clone() const override { return make<SkewTo>(getDuration(), m_value); }

protected:
    Vec3 current() const override { return {getTarget()->getSkewX(), getTarget()->getSkewY(), 0}; }
    Vec3 endFrom(const Vec3&) const override { return m_value; }
    void apply(const Vec3& value) override;
};

class SkewBy : public SkewTo {
public:
    using SkewTo::SkewTo;
    static SkewBy* create(float duration, float x, float y) { return make<SkewBy>(duration, Vec3{x, y, 0}); }
    SkewBy* clone() const override { return make<SkewBy>(getDuration(), m_value); }
    SkewBy* reverse() const override { return make<SkewBy>(getDuration(), Vec3{} - m_value); }

protected:
    Vec3 endFrom(const Vec3& start) const override { return start + m_value; }
};

class FadeTo : public ChangeAction {
public:
    FadeTo(float duration, uint8_t opacity) : ChangeAction(duration, {static_cast<float>(opacity), 0, 0}) {}
    static FadeTo* create(float duration, uint8_t opacity) { return make<FadeTo>(duration, opacity); }
    // A float holds each number from 0 to 255 exactly, so the cast gives back the opacity that
    // went in.
    FadeTo* clone() const override { return create(getDuration(), static_cast<uint8_t>(m_value.x)); }

protected:
    Vec3 current() const override { return {static_cast<float>(getTarget()->getOpacity()), 0, 0}; }
    Vec3 endFrom(const Vec3&) const override { return m_value; }
    void apply(const Vec3& value) override;
};

// Starts from the opacity that the node has, not from 0: on a node that is already at 255 nothing
// changes.
class FadeIn : public FadeTo {
public:
    explicit FadeIn(float duration) : FadeTo(duration, 255) {}
    static FadeIn* create(float duration) { return make<FadeIn>(duration); }
    FadeIn* clone() const override { return create(getDuration()); }
    FiniteTimeAction* reverse() const override;
};

class FadeOut : public FadeTo {
public:
    explicit FadeOut(float duration) : FadeTo(duration, 0) {}
    static FadeOut* create(float duration) { return make<FadeOut>(duration); }
    FadeOut* clone() const override { return create(getDuration()); }
    // Goes up to 255, not to the opacity before the fade: a node that was at 100 comes back fully
    // opaque.
    FiniteTimeAction* reverse() const override { return FadeIn::create(getDuration()); }
};

class TintTo : public ChangeAction {
public:
    using ChangeAction::ChangeAction;
    static TintTo* create(float duration, const Color3B& color) {
        return make<TintTo>(duration, Vec3{float(color.r), float(color.g), float(color.b)});
    }
    static TintTo* create(float duration, uint8_t r, uint8_t g, uint8_t b) {
        return create(duration, Color3B{r, g, b});
    }
    TintTo* clone() const override { return make<TintTo>(getDuration(), m_value); }

protected:
    Vec3 current() const override;
    Vec3 endFrom(const Vec3&) const override { return m_value; }
    void apply(const Vec3& value) override;
};

class TintBy : public TintTo {
public:
    using TintTo::TintTo;
    // Takes int and not uint8_t because a difference may be negative.
    static TintBy* create(float duration, int r, int g, int b) {
        return make<TintBy>(duration, Vec3{float(r), float(g), float(b)});
    }
    TintBy* clone() const override { return make<TintBy>(getDuration(), m_value); }
    TintBy* reverse() const override { return make<TintBy>(getDuration(), Vec3{} - m_value); }

protected:
    // The sum is not limited here: 200 and 100 give 300.
    Vec3 endFrom(const Vec3& start) const override { return start + m_value; }
};

// Ends as visible as the node was before.
class Blink : public ActionInterval {
public:
    Blink(float duration, int blinks) : ActionInterval(duration), m_blinks(blinks) {}
    static Blink* create(float duration, int blinks) { return make<Blink>(duration, blinks); }
    void startWithTarget(Node* target) override;
    void update(float part) override;
    void stop() override;
    Blink* clone() const override { return create(getDuration(), m_blinks); }
    // Blinking has no direction, so the reverse is a plain copy.
    Blink* reverse() const override { return clone(); }

private:
    int m_blinks;
    bool m_wasVisible = true;
};

// Hands a number that runs from one value to another to a function.
class ActionFloat : public ActionInterval {
public:
    using Callback = std::function<void(float)>;
    ActionFloat(float duration, float from, float to, Callback callback)
        : ActionInterval(duration), m_from(from), m_to(to), m_callback(std::move(callback)) {}
    static ActionFloat* create(float duration, float from, float to, Callback callback) {
        return make<ActionFloat>(duration, from, to, std::move(callback));
    }
    // From 10 to 20, a part of 0.25 hands over 12.5. The callback must not be empty, since calling
    // an empty std::function throws.
    void update(float part) override { m_callback(m_from + (m_to - m_from) * part); }
    ActionFloat* clone() const override { return create(getDuration(), m_from, m_to, m_callback); }
    ActionFloat* reverse() const override { return create(getDuration(), m_to, m_from, m_callback); }

private:
    float m_from, m_to;
    Callback m_callback;
};

}  // namespace engine
