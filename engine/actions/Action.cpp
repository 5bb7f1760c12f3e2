/*
 * Keeps the time of single actions and runs all of them frame by frame. An interval turns the
 * seconds passed into a part from 0 to 1 for update, an instant goes straight to 1. The manager
 * keeps a list of runs, each tying an action to its node. During a frame a removed run is only
 * marked, and the list is cleaned at the end, so steps may add and remove actions freely. Each
 * node counts its runs, and addAction and Run::remove must keep that count right.
 */
#include "engine/actions/Action.h"

#include <algorithm>
#include <typeinfo>

#include "engine/core/Log.h"

namespace engine {

FiniteTimeAction* FiniteTimeAction::reverse() const {
    log("an action of type %s can't be reversed", typeid(*this).name());
    return nullptr;
}

void ActionInstant::startWithTarget(Node* target) {
    FiniteTimeAction::startWithTarget(target);
    m_done = false;
}

// The time doesn't matter: the first step does the whole work and ends the action.
void ActionInstant::step(float) {
    m_done = true;
    update(1);
}

void ActionInterval::startWithTarget(Node* target) {
    FiniteTimeAction::startWithTarget(target);
    m_elapsed = 0;
    m_done = false;
}

void ActionInterval::step(float seconds) {
    constexpr double kTolerance = 1e-5;  // sixty sixtieths are one second
    m_elapsed += seconds;
    m_done = m_elapsed >= getDuration() - kTolerance;
    // The end is passed as exactly 1, never more. An action without a length is done at its first
    // step, so nothing is divided by 0.
    update(m_done ? 1.0f : static_cast<float>(m_elapsed / getDuration()));
}

struct ActionManager::Run {
    // Callers make sure that the run isn't removed yet; a second call would lower the node's count
    // twice.
    void remove() {
        removed = true;
        action->m_running = false;
        --target->m_actions;
    }

    Node* target;  // removes its actions when it goes
    RefPtr<Action> action;
    uint64_t bornInFrame;
    bool removed = false;
};

Action* ActionManager::addAction(Action* action, Node* target) {
    if (!action || !target) return action;
    // An action holds the state of one run, so one that is busy is cloned. The tag is set again on
    // the copy for those who look it up.
    if (action->m_running || action->m_stepping) {
        const int tag = action->getTag();
        action = action->clone();
        action->setTag(tag);
    }
    m_runs.push_back(std::make_shared<Run>(Run{target, action, m_frame}));
    ++target->m_actions;
    action->m_running = true;
    action->startWithTarget(target);
    // May be the copy, so a caller that wants to remove it later must keep this result and not its
    // own pointer.
    return action;
}

// Takes the first live run of this action. It is only marked here, and the action's stop isn't
// called.
void ActionManager::removeAction(Action* action) {
    for (const auto& run : m_runs) {
        if (run->action != action || run->removed) continue;
        run->remove();
        return;
    }
}

void ActionManager::removeActionByTag(int tag, const Node* target) {
    removeAction(getActionByTag(tag, target));
}

void ActionManager::removeAllActionsFromTarget(const Node* target) {
    // The count spares a search through the runs of all nodes.
    if (target->m_actions == 0) return;
    for (const auto& run : m_runs) {
        if (run->target == target && !run->removed) run->remove();
    }
}

Action* ActionManager::getActionByTag(int tag, const Node* target) const {
    if (target->m_actions == 0) return nullptr;
    const auto found = std::find_if(m_runs.begin(), m_runs.end(), [&](const auto& run) {
        return run->target == target && !run->removed && run->action->getTag() == tag;
    });
    return found == m_runs.end() ? nullptr : (*found)->action.get();
}

size_t ActionManager::getNumberOfRunningActionsInTarget(const Node* target) const {
    return target->m_actions;
}

void ActionManager::update(float seconds) {
    ++m_frame;
    // A step may add or remove actions, which would upset a loop over the list itself. What it
    // adds isn't in this copy and so begins in the next frame.
    const auto runs = m_runs;
    for (const auto& run : runs) {
        if (run->removed || run->bornInFrame == m_frame) continue;
        if (!run->target->isRunning() || run->target->isPaused()) continue;
        // Holds the node until the step and stop are through, even if the step removes it from the
        // scene.
        const RefPtr<Node> alive = run->target;
        // Tells addAction to make a copy if the step starts this same action again.
        run->action->m_stepping = true;
        run->action->step(seconds);
        run->action->m_stepping = false;
        // The step may have removed its own run; removing it again would spoil the node's count.
        if (run->removed || !run->action->isDone()) continue;
        run->remove();
        run->action->stop();
    }
    // Also drops what was removed between two frames.
    std::erase_if(m_runs, [](const auto& run) { return run->removed; });
}

}  // namespace engine
