/*
 * Lets a finger drag a scene off to the right and pops it if the drag goes far or fast enough. A
 * touch near the left edge starts undecided, its first real movement makes it a drag or not, and
 * its end starts a slide out or back. While the scene is off its place, m_pPreScene holds the
 * scene below, which visitPreScene draws. m_bAnimating bars new drags from the start of a slide
 * until it has gone back.
 */
#include "script/com/MoveBackAbleBase.h"

namespace common_ns {

MoveBackAbleBase::MoveBackAbleBase(Scene* scene)
    : m_pScene(scene), m_fWidth(Director::getInstance()->getWinSize().width), m_pTouchNode(Node::create()) {
    constexpr int kTouchOrder = 100;
    scene->addChild(m_pTouchNode, kTouchOrder);
    auto* listener = EventListenerTouchOneByOne::create();
    listener->onTouchBegan = [this](Touch* touch, Event* event) { return OnTouchBegan(touch, event); };
    listener->onTouchMoved = [this](Touch* touch, Event* event) { OnTouchMoved(touch, event); };
    listener->onTouchEnded = [this](Touch* touch, Event* event) { OnTouchEnded(touch, event, false); };
    listener->onTouchCancelled = [this](Touch* touch, Event* event) { OnTouchEnded(touch, event, true); };
    Node::getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, m_pTouchNode);
}

// The listener's callbacks hold `this`, so they must not outlive it.
MoveBackAbleBase::~MoveBackAbleBase() {
    Node::getEventDispatcher()->removeEventListenersForTarget(m_pTouchNode);
}

void MoveBackAbleBase::visitPreScene(Renderer* renderer, const Mat4& transform, uint32_t flags) {
    if (m_pPreScene) m_pPreScene->visit(renderer, transform, flags);
}

bool MoveBackAbleBase::OnTouchBegan(Touch* touch, Event* event) {
    constexpr float kEdge = 35;
    if (!m_bMoveEnabled) return false;
    // During a slide or another finger's drag, further touches are claimed and stopped, but
    // m_pFinger stays, so their moves have no effect.
    if (m_bAnimating || (m_iMoveState == kDragging && m_pFinger)) {
        event->stopPropagation();
        return true;
    }
    if (touch->getLocation().x >= kEdge) return false;
    m_iMoveState = kUndecided;
    m_pFinger = touch;
    cleanCollect();
    return true;
}

void MoveBackAbleBase::Decide(const Touch& touch) {
    const Vec2 way = touch.getDelta();
    // A touch that hasn't moved yet stays undecided.
    if (way == Vec2()) return;
    // Only a move more rightward than vertical counts: (5, 3) drags, while (5, 5) and (-5, 0)
    // don't.
    m_iMoveState = way.x > std::abs(way.y) ? kDragging : kNoDrag;
    if (m_iMoveState == kDragging) m_pPreScene = Director::getInstance()->getSceneBelow();
}

void MoveBackAbleBase::OnTouchMoved(Touch* touch, Event* event) {
    if (m_pFinger != touch) return;
    if (m_iMoveState == kUndecided) Decide(*touch);
    if (m_iMoveState != kDragging) return;
    event->takeTouch();
    // The clamp keeps the scene from going left of its place or beyond the window's width.
    m_pScene->setPositionX(std::clamp(m_pScene->getPositionX() + touch->getDelta().x, 0.0f, m_fWidth));
    collect(*touch);
}

void MoveBackAbleBase::OnTouchEnded(Touch* touch, Event* event, bool isCancelled) {
    constexpr float kFast = 500;  // points a second
    if (m_pFinger != touch || m_iMoveState != kDragging) return;
    event->stopPropagation();
    m_iMoveState = kUndecided;
    collect(*touch);
    // In a window 960 wide, letting go at x 500 is enough, as is a slower position with a speed
    // above 500.
    const bool isThrown = touch->getLocation().x > m_fWidth / 2 || calculateTouchMoveVelocity().x > kFast;
    Slide(isThrown && !isCancelled && m_pPreScene);
}

void MoveBackAbleBase::Slide(bool out) {
    constexpr float kSecondsForWidth = 0.2f;
    const float way = (out ? m_fWidth : 0) - m_pScene->getPositionX();
    m_bAnimating = true;
    // A scene already at its goal needs no action, but the state must still be settled.
    if (way == 0) return EndSlide(out);
    // The time shrinks with the distance, so the pace is even: half the width takes 0.1 seconds.
    m_pScene->runAction(
        Sequence::create(MoveBy::create(std::abs(way) / m_fWidth * kSecondsForWidth, Vec2(way, 0)),
                         CallFunc::create([this, out] { EndSlide(out); })));
}

// A scene that goes is drawn once more, and must still show the one below.
void MoveBackAbleBase::EndSlide(bool out) {
    // m_pPreScene and m_bAnimating stay set here, so the last drawing has its background and no
    // new drag begins.
    if (out) return Director::getInstance()->popScene();
    m_pPreScene = nullptr;
    m_bAnimating = false;
}

}  // namespace common_ns
