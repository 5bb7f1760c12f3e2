// Leaving a scene by dragging it away.
#pragma once

#include "script/com/TouchCollector.h"

namespace common_ns {

// A part of a scene. A finger from the left edge drags the scene to the right and shows the one below. Let go
// far or fast enough it slides out and is popped; otherwise, or with none below, it slides back.
class MoveBackAbleBase : public TouchCollector {
public:
    explicit MoveBackAbleBase(Scene* scene);
    ~MoveBackAbleBase();
    MoveBackAbleBase(const MoveBackAbleBase&) = delete;
    MoveBackAbleBase& operator=(const MoveBackAbleBase&) = delete;

    // The scene calls it before it draws itself.
    void visitPreScene(Renderer* renderer, const Mat4& transform, uint32_t flags);

    // What lies in front of this order hears touches first.
    int getTouchZorder() const { return m_pTouchNode->getLocalZOrder(); }
    void setTouchZorder(int order) { m_pTouchNode->setLocalZOrder(order); }
    bool isMoveEnabled() const { return m_bMoveEnabled; }
    void setMoveEnabled(bool enabled) { m_bMoveEnabled = enabled; }

private:
    enum MoveState { kUndecided = -1, kNoDrag, kDragging };

    bool OnTouchBegan(Touch* touch, Event* event);
    void OnTouchMoved(Touch* touch, Event* event);
    void OnTouchEnded(Touch* touch, Event* event, bool isCancelled);
    // Whether it's a drag, at the touch's first move.
    void Decide(const Touch& touch);
    void Slide(bool out);
    void EndSlide(bool out);

    Scene* const m_pScene;
    const float m_fWidth;  // of the window
    const RefPtr<Node> m_pTouchNode;
    WeakRef<Scene> m_pPreScene;  // while it's seen
    WeakRef<Touch> m_pFinger;    // the one that counts
    MoveState m_iMoveState = kUndecided;
    bool m_bAnimating = false, m_bMoveEnabled = true;
};

template <class SceneType>
class MoveBackAble : public MoveBackAbleBase {
public:
    explicit MoveBackAble(SceneType* scene) : MoveBackAbleBase(scene) {}
};

}  // namespace common_ns
