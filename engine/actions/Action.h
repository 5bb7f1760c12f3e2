// What changes a node over time. Subclass ActionInterval or ActionInstant for an action of your own.
#pragma once

#include <functional>
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/scene/Node.h"

namespace engine {

class Action : public Ref {
public:
    static constexpr int kNoTag = -1;

    virtual void startWithTarget(Node* target) { m_target = target; }
    // The time since the last frame has passed.
    virtual void step(float seconds) = 0;
    // The state at a part of the whole: 0 is the beginning, 1 the end, which comes once. Eases go back and
    // forth, and beyond both.
    virtual void update(float part) = 0;
    virtual bool isDone() const = 0;
    virtual void stop() { m_target = nullptr; }
    virtual Action* clone() const = 0;

    // Null once the node is gone.
    Node* getTarget() const { return m_target.get(); }
    void setTag(int tag) { m_tag = tag; }
    int getTag() const { return m_tag; }

protected:
    // Its node has dropped it, perhaps within its own step.
    bool wasRemoved() const { return !m_running; }

private:
    friend class ActionManager;
    friend class Sequence;
    WeakRef<Node> m_target;
    int m_tag = kNoTag;
    bool m_running = false, m_stepping = false;
};

// One that ends.
class FiniteTimeAction : public Action {
public:
    float getDuration() const { return m_duration; }
    void setDuration(float seconds) { m_duration = seconds > 0 ? seconds : 0; }
    FiniteTimeAction* clone() const override = 0;
    // The way back; null (and a line in the log) for an action that has none.
    virtual FiniteTimeAction* reverse() const;

private:
    float m_duration = 0;
};

class ActionInstant : public FiniteTimeAction {
public:
    void startWithTarget(Node* target) override;
    void step(float seconds) override;
    bool isDone() const override { return m_done; }

private:
    bool m_done = false;
};

class ActionInterval : public FiniteTimeAction {
public:
    explicit ActionInterval(float duration = 0) { setDuration(duration); }
    void startWithTarget(Node* target) override;
    void step(float seconds) override;
    bool isDone() const override { return m_done; }
    float getElapsed() const { return static_cast<float>(m_elapsed); }

private:
    double m_elapsed = 0;
    bool m_done = false;
};

// Runs the actions of all nodes, in the order in which they were started. An action begins in the frame after
// the call that started it, and waits while its node is off stage or paused.
class ActionManager {
public:
    // One that is at work already, or that starts itself anew in its own step, runs as a copy. Returns what
    // runs.
    Action* addAction(Action* action, Node* target);
    void removeAction(Action* action);
    void removeActionByTag(int tag, const Node* target);
    void removeAllActionsFromTarget(const Node* target);
    Action* getActionByTag(int tag, const Node* target) const;
    size_t getNumberOfRunningActionsInTarget(const Node* target) const;
    void update(float seconds);

private:
    struct Run;
    std::vector<std::shared_ptr<Run>> m_runs;
    uint64_t m_frame = 0;
};

}  // namespace engine
