/*
 * Combines actions and changes a node's place and looks. Nearly all of it works through update
 * with a part of the whole: Sequence, Spawn and Repeat turn their own part into parts for their
 * steps, while RepeatForever, which has no end, passes on seconds. Actions that change a node read
 * its state in startWithTarget and compute each later state from that, so a start must come before
 * any update. Eases may send parts that go back or lie outside 0 to 1, and the combining actions
 * have to cope with that.
 */
#include "engine/actions/Actions.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

// In seconds; forgives the rounding of summed frame times.
constexpr double kTolerance = 1e-5;

float longest(const Steps& steps) {
    float duration = 0;
    for (const auto& step : steps) duration = std::max(duration, step->getDuration());
    return duration;
}

// Adds in double, so that many short steps don't pile up rounding errors.
float sum(const Steps& steps) {
    double duration = 0;
    for (const auto& step : steps) duration += step->getDuration();
    return static_cast<float>(duration);
}

Steps withoutNulls(Steps steps) {
    std::erase_if(steps, [](const auto& step) { return !step; });
    return steps;
}

// Steps hold the state of their run, so a clone needs steps of its own.
Steps copies(const Steps& steps) {
    Steps result;
    for (const auto& step : steps) result.emplace_back(step->clone());
    return result;
}

// A step that has no way back, such as MoveTo, is left out, and the others are still reversed.
Steps reversed(const Steps& steps) {
    Steps result;
    for (const auto& step : steps) {
        if (FiniteTimeAction* back = step->reverse()) result.emplace_back(back);
    }
    return result;
}

// Missing art gives missing actions; nothing happens instead.
RefPtr<FiniteTimeAction> orNothing(RefPtr<FiniteTimeAction> action) {
    return action ? action : RefPtr<FiniteTimeAction>(DelayTime::create(0));
}

// Takes the shorter way round: from 350 to 10 degrees the difference is -340, which becomes 20. It
// corrects by one turn only, which is enough for differences up to 540 either way.
float wrapTurn(float difference) {
    if (difference > 180) return difference - 360;
    if (difference < -180) return difference + 360;
    return difference;
}

// Rounds, then keeps within a byte, as an ease can overshoot: 254.6 and 270 both give 255, and -3
// gives 0.
uint8_t toByte(float value) { return static_cast<uint8_t>(std::clamp(std::lround(value), 0L, 255L)); }

}  // namespace

// --- combining

Sequence::Sequence(Steps steps) : m_steps(withoutNulls(std::move(steps))) {
    setDuration(sum(m_steps));
    // Remembers the last step that has a length. Update doesn't end that one before the whole is
    // over.
    for (size_t i = 0; i < m_steps.size(); ++i) {
        if (m_steps[i]->getDuration() > 0) m_lastLong = i;
    }
}

void Sequence::startWithTarget(Node* target) {
    ActionInterval::startWithTarget(target);
    // m_begun counts the steps that have been started in this run. It stays when the sequence goes
    // back, while m_current falls.
    m_current = m_begun = 0;
    m_currentStart = 0;
    m_currentRuns = false;
}

// Starts a step once per run. When an ease comes back to it, only its target is set, because a new
// start would take the node's present state for the beginning.
void Sequence::begin(Node* target) {
    FiniteTimeAction& step = *m_steps[m_current];
    m_currentRuns = true;
    if (m_current < m_begun) {
        step.m_target = target;  // it goes on from where it once started
    } else {
        step.startWithTarget(target);
    }
}

void Sequence::end() {
    FiniteTimeAction& step = *m_steps[m_current];
    // A step without a length, such as a call, acts only the first time; passing it again after
    // going back doesn't repeat it.
    if (step.getDuration() > 0 || m_current >= m_begun) step.update(1);
    step.stop();
    m_currentRuns = false;
    // Keeps m_currentStart equal to the length of all steps before the current one.
    m_currentStart += step.getDuration();
    ++m_current;
    m_begun = std::max(m_begun, m_current);
}

// Goes back by one step: the running one returns to its beginning and stops, and the one before
// becomes current. It isn't begun here; update does that. Needs m_current above 0.
void Sequence::goBack() {
    if (m_currentRuns) {
        // Counts the step as begun although it hasn't ended, so that it is resumed later and not
        // started anew.
        m_begun = std::max(m_begun, m_current + 1);
        if (m_steps[m_current]->getDuration() > 0) m_steps[m_current]->update(0);
        m_steps[m_current]->stop();
    }
    m_currentRuns = false;
    m_currentStart -= m_steps[--m_current]->getDuration();
}

// Ends every step that is due, then gives the current one its share. With a move of 1 second, a
// call and a fade of 2, the part 0.5 is 1.5 seconds: the move ends, the call is made, and the fade
// gets (1.5 - 1) / 2 = 0.25.
void Sequence::update(float part) {
    const RefPtr<Node> target = getTarget();  // a step may remove the node; the due ones behind it still run
    const double now = static_cast<double>(part) * getDuration();
    while (m_current > 0 && now < m_currentStart - kTolerance) goBack();
    while (m_current < m_steps.size()) {
        const double duration = m_steps[m_current]->getDuration();
        // The last long step and what follows it end only at part 1, since an ease may pass the
        // end and come back. Negative times count as 0 here, so calls at the very beginning are
        // made even if an ease first swings back.
        const bool over = part == 1 || (m_current < m_lastLong &&
                                        std::max(now, 0.0) >= m_currentStart + duration - kTolerance);
        // Comes before the check for the end, so a step that a long frame skips entirely is still
        // started and finished.
        if (!m_currentRuns) begin(target);
        if (over) {
            end();
        } else {
            if (duration > 0)
                m_steps[m_current]->update(static_cast<float>((now - m_currentStart) / duration));
            return;
        }
    }
}

void Sequence::stop() {
    // Steps that are over were stopped in end, so only the running one is left.
    if (m_currentRuns) m_steps[m_current]->stop();
    m_currentRuns = false;
    ActionInterval::stop();
}

Sequence* Sequence::clone() const { return create(copies(m_steps)); }

// Reverses each step and their order, so the last one is undone first.
Sequence* Sequence::reverse() const {
    Steps steps = reversed(m_steps);
    std::reverse(steps.begin(), steps.end());
    return create(std::move(steps));
}

Spawn::Spawn(Steps steps) : m_steps(withoutNulls(std::move(steps))) {
    setDuration(longest(m_steps));
    // Fills up shorter steps with a delay, so that one part suits all. Beside a step of 3 seconds,
    // one of 1 second becomes a sequence with 2 seconds of waiting.
    for (auto& step : m_steps) {
        const float rest = getDuration() - step->getDuration();
        if (rest > 0) step = Sequence::create(step.get(), DelayTime::create(rest));
    }
}

void Spawn::startWithTarget(Node* target) {
    ActionInterval::startWithTarget(target);
    for (const auto& step : m_steps) step->startWithTarget(target);
}

void Spawn::update(float part) {
    // Not used below, but it keeps the node alive while one of the steps may remove it.
    const RefPtr<Node> target = getTarget();
    for (const auto& step : m_steps) step->update(part);
}

void Spawn::stop() {
    for (const auto& step : m_steps) step->stop();
    ActionInterval::stop();
}

Spawn* Spawn::clone() const { return create(copies(m_steps)); }
Spawn* Spawn::reverse() const { return create(reversed(m_steps)); }

Repeat::Repeat(RefPtr<FiniteTimeAction> action, unsigned times)
    : m_action(orNothing(action)), m_times(times) {
    setDuration(m_action->getDuration() * static_cast<float>(times));
}

void Repeat::startWithTarget(Node* target) {
    ActionInterval::startWithTarget(target);
    m_finished = 0;
    m_action->startWithTarget(target);
}

// Finishes all rounds that are due, then gives the current one its share. For 3 rounds of 2
// seconds the part 0.75 is 4.5 seconds: two rounds end, and the third gets (4.5 - 4) / 2 = 0.25.
void Repeat::update(float part) {
    const RefPtr<Node> target = getTarget();
    const double once = m_action->getDuration();
    const double now = static_cast<double>(part) * getDuration();
    const auto isRoundOver = [&] {
        // As in Sequence, the last round ends only at part 1, which also finishes all rounds still
        // open.
        return part == 1 || (m_finished + 1 < m_times && now >= once * (m_finished + 1) - kTolerance);
    };
    while (m_finished < m_times && isRoundOver()) {
        m_action->update(1);
        m_action->stop();
        // Each round starts from where the node is now, so relative moves add up.
        if (++m_finished < m_times) m_action->startWithTarget(target);
    }
    if (m_finished < m_times && once > 0)
        m_action->update(static_cast<float>((now - once * m_finished) / once));
}

void Repeat::stop() {
    // After the last round the action has been stopped already.
    if (m_finished < m_times) m_action->stop();
    ActionInterval::stop();
}

Repeat* Repeat::clone() const { return create(m_action->clone(), m_times); }

Repeat* Repeat::reverse() const {
    // If the action has no way back, neither has its repetition.
    FiniteTimeAction* back = m_action->reverse();
    return back ? create(back, m_times) : nullptr;
}

RepeatForever::RepeatForever(FiniteTimeAction* action) : m_action(orNothing(action)) {}

void RepeatForever::startWithTarget(Node* target) {
    Action::startWithTarget(target);
    m_action->startWithTarget(target);
}

// Passes time left over at the end of a round to the next, so the rhythm doesn't drift. With
// rounds of 0.5 seconds, a step of 1.2 ends two rounds and puts 0.2 into the third.
void RepeatForever::step(float seconds) {
    const RefPtr<Node> target = getTarget();
    // Only intervals know the time they have used; for other actions nothing is left over.
    const auto* interval = dynamic_cast<ActionInterval*>(m_action.get());
    m_action->step(seconds);
    // The round just played may have removed this action from its node, and then it must not start
    // again.
    while (m_action->isDone() && !wasRemoved()) {
        const double surplus = interval ? interval->getElapsed() - interval->getDuration() : 0;
        m_action->stop();
        m_action->startWithTarget(target);
        // An action without a length is done at every step, so without this return the loop would
        // never end.
        if (m_action->getDuration() <= 0 || surplus <= kTolerance) return;  // without a length once a frame
        m_action->step(static_cast<float>(surplus));
    }
}

void RepeatForever::stop() {
    m_action->stop();
    Action::stop();
}

// --- in an instant

CallFunc* CallFunc::create(std::function<void()> function) {
    // Wraps the function into one that takes the node and ignores it. An empty function does
    // nothing.
    return create([function = std::move(function)](Node*) {
        if (function) function();
    });
}

void CallFunc::update(float) {
    // The function gets null if the node is gone by now.
    if (m_function) m_function(getTarget());
}

FiniteTimeAction* Show::reverse() const { return Hide::create(); }

// --- places

void MoveAction::startWithTarget(Node* target) {
    ActionInterval::startWithTarget(target);
    // m_start is where the move counts from, m_last where it has left the node; update compares
    // the latter with the node's place.
    m_start = m_last = target->getPosition3D();
}

void MoveAction::update(float part) {
    Node* target = getTarget();
    // If a move from 100 has brought the node to 200 and something else pushes it to 210, the
    // start becomes 110. So several moves of one node add up instead of overwriting each other.
    m_start = m_start + (target->getPosition3D() - m_last);  // what others have moved meanwhile
    const Vec3 position = m_start + offsetAt(part);
    if (position.z == target->getPositionZ()) {
        target->setPosition(Vec2{position.x, position.y});
    } else {
        target->setPosition3D(position);
    }
    // Read back from the node, so that only changes made by others show up as a difference next
    // time.
    m_last = target->getPosition3D();
}

void MoveTo::startWithTarget(Node* target) {
    MoveBy::startWithTarget(target);
    m_startedAt = target->getPosition3D();
    if (m_keepsZ) m_end.z = m_startedAt.z;
    // Known only now, as the way depends on where the node stands when the move starts.
    m_delta = m_end - m_startedAt;
}

void MoveTo::update(float part) {
    MoveBy::update(part);
    // Without a push from outside exactly 0 is added to the start, so an exact comparison works.
    // After a push the node keeps the shift and isn't forced to the end.
    const bool isUndisturbed = getStart() == m_startedAt;
    if (part == 1 && isUndisturbed) getTarget()->setPosition3D(m_end);  // not a rounding error beside it
}

// Where it came from isn't known before it runs, so unlike MoveBy it has no way back. The call to
// the base writes the line in the log.
MoveBy* MoveTo::reverse() const {
    FiniteTimeAction::reverse();
    return nullptr;
}

JumpBy::JumpBy(float duration, const Vec2& delta, float height, int jumps)
    : MoveAction(duration), m_delta(delta), m_height(height), m_jumps(jumps) {}

// Each jump is a parabola that is 0 at both ends and m_height in the middle. With 2 jumps, part
// 0.25 is the top of the first, and 0.5 is the landing between them. At part 1 the height is 0
// again, so it lands at the delta.
Vec3 JumpBy::offsetAt(float part) const {
    const float jump = part * static_cast<float>(m_jumps);
    const float within = jump - std::floor(jump);
    const float height = m_height * 4 * within * (1 - within);
    return {m_delta.x * part, m_delta.y * part + height, 0};
}

void JumpTo::startWithTarget(Node* target) {
    JumpBy::startWithTarget(target);
    m_delta = m_end - target->getPosition();
}

JumpBy* JumpTo::reverse() const {
    FiniteTimeAction::reverse();
    return nullptr;
}

// A cubic Bezier curve whose first point is the start itself. As an offset that is 0, so its term
// is missing.
Vec3 BezierBy::offsetAt(float t) const {
    const float rest = 1 - t;
    const Vec2 point = m_offsets.controlPoint1 * (3 * rest * rest * t) +
                       m_offsets.controlPoint2 * (3 * rest * t * t) + m_offsets.endPosition * (t * t * t);
    return {point.x, point.y, 0};
}

// The curve backwards: the control points change places, and all are measured from the old end.
// With the end (100, 0) and the points (20, 50) and (80, 50), it goes by (-20, 50) and (-80, 50)
// to (-100, 0).
BezierBy* BezierBy::reverse() const {
    const Vec2 end = m_offsets.endPosition;
    return create(getDuration(), {m_offsets.controlPoint2 - end, m_offsets.controlPoint1 - end, -end});
}

void BezierTo::startWithTarget(Node* target) {
    BezierBy::startWithTarget(target);
    const Vec2 start = target->getPosition();
    // The given points are places and the curve works with offsets, so they are converted at each
    // start; it ends at the same place from wherever it begins.
    m_offsets = {m_points.controlPoint1 - start, m_points.controlPoint2 - start,
                 m_points.endPosition - start};
}

BezierBy* BezierTo::reverse() const {
    FiniteTimeAction::reverse();
    return nullptr;
}

// --- looks

void ChangeAction::startWithTarget(Node* target) {
    ActionInterval::startWithTarget(target);
    // current reads the target, so the base must have set it before.
    m_start = current();
    m_end = endFrom(m_start);
}

Vec3 ScaleTo::current() const {
    return {getTarget()->getScaleX(), getTarget()->getScaleY(), getTarget()->getScaleZ()};
}

void ScaleTo::apply(const Vec3& value) {
    getTarget()->setScale(value.x, value.y);
    getTarget()->setScaleZ(value.z);
}

ScaleBy* ScaleBy::reverse() const {
    // Shrinking to 0 can't be undone by a factor, so 0 stays 0 instead of dividing by it.
    const auto inverse = [](float factor) { return factor != 0 ? 1 / factor : 0; };
    return make<ScaleBy>(getDuration(), Vec3{inverse(m_value.x), inverse(m_value.y), inverse(m_value.z)});
}

Vec3 ScaleBy::endFrom(const Vec3& start) const {
    return {start.x * m_value.x, start.y * m_value.y, start.z * m_value.z};
}

void RotateBy::apply(const Vec3& value) {
    // A flat turn uses the plain setter. The node's own x and y are looked at too, so that a tilt
    // it still has is set back to 0.
    if (value.x == 0 && value.y == 0 && current().x == 0 && current().y == 0) {
        getTarget()->setRotation(value.z);
    } else {
        getTarget()->setRotation3D(value);
    }
}

// Whole turns that the node has made before don't count.
Vec3 RotateTo::current() const {
    const Vec3& rotation = getTarget()->getRotation3D();
    // 730 degrees become 10 and -730 become -10, as fmod keeps the sign.
    return {std::fmod(rotation.x, 360.0f), std::fmod(rotation.y, 360.0f), std::fmod(rotation.z, 360.0f)};
}

// The end may lie beyond a full turn: from 350 to a value of 10 it is 370, which is 20 degrees on
// and not 340 back.
Vec3 RotateTo::endFrom(const Vec3& start) const {
    const Vec3 difference = m_value - start;
    if (m_onlyZ) return {start.x, start.y, start.z + wrapTurn(difference.z)};
    return start + Vec3{wrapTurn(difference.x), wrapTurn(difference.y), wrapTurn(difference.z)};
}

void SkewTo::apply(const Vec3& value) {
    getTarget()->setSkewX(value.x);
    getTarget()->setSkewY(value.y);
}

// Opacity is a single number, carried in x; y and z are ignored.
void FadeTo::apply(const Vec3& value) { getTarget()->setOpacity(toByte(value.x)); }

FiniteTimeAction* FadeIn::reverse() const { return FadeOut::create(getDuration()); }

Vec3 TintTo::current() const {
    const Color3B& color = getTarget()->getColor();
    return {static_cast<float>(color.r), static_cast<float>(color.g), static_cast<float>(color.b)};
}

void TintTo::apply(const Vec3& value) {
    getTarget()->setColor({toByte(value.x), toByte(value.y), toByte(value.z)});
}

void Blink::startWithTarget(Node* target) {
    ActionInterval::startWithTarget(target);
    // Both the end and stop put the node back to this.
    m_wasVisible = target->isVisible();
}

void Blink::update(float part) {
    const float blink = part * static_cast<float>(m_blinks);
    getTarget()->setVisible(part >= 1 ? m_wasVisible : blink - std::floor(blink) > 0.5f);
}

void Blink::stop() {
    // A stop in a hidden half would leave the node invisible. The node may be gone already, hence
    // the check.
    if (getTarget()) getTarget()->setVisible(m_wasVisible);
    ActionInterval::stop();
}

}  // namespace engine
