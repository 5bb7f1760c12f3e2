#include "tests/whole/careless/Fingers.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Button.h"

using namespace engine;

namespace {

constexpr int kForefinger = 1, kThumb = 2;  // the stage's own is 0
constexpr size_t kRemembered = 30;
constexpr double kMoment = 0.001;

Vec2 PlaceOf(const Node& node) {
    return nodeToWindow(node, {node.getContentSize().width / 2, node.getContentSize().height / 2});
}

// The dark veil of a window takes all taps from what lies behind it.
bool IsVeil(const Node& node) {
    const auto* layer = dynamic_cast<const LayerColor*>(&node);
    return layer && layer->isTouchEnabled() && layer->isSwallowsTouches() &&
           layer->getTouchMode() == TouchMode::OneByOne;
}

void TakeTarget(Node& node, std::vector<Node*>& targets) {
    if (IsVeil(node)) targets.clear();
    auto* widget = dynamic_cast<ui::Widget*>(&node);
    if (!widget || !widget->isTouchEnabled()) return;
    if (dynamic_cast<ui::Button*>(widget) && widget->getContentSize() == Size())
        widget->setContentSize({40, 40});
    const Rect window{Vec2(), Director::getInstance()->getWinSize()};
    const Vec2 place = PlaceOf(node);
    if (window.containsPoint(place) && widget->hitTest(place)) targets.push_back(widget);
}

// In the order in which they are drawn.
void GatherTargets(Node& node, std::vector<Node*>& targets) {
    if (!node.isVisible() || !node.isRunning()) return;
    const auto* widget = dynamic_cast<ui::Widget*>(&node);
    if (widget && !widget->isEnabled()) return;
    const auto gather = [&targets](const Node::Children& nodes, bool areBehind) {
        for (const auto& child : nodes)
            if ((child->getLocalZOrder() < 0) == areBehind) GatherTargets(*child, targets);
    };
    gather(node.getChildren(), true);
    TakeTarget(node, targets);
    for (const auto& part : node.getParts()) GatherTargets(*part, targets);
    gather(node.getChildren(), false);
}

}  // namespace

std::vector<Node*> Fingers::Targets() {
    std::vector<Node*> targets;
    GatherTargets(*Director::getInstance()->getRunningScene(), targets);
    return targets;
}

Node* Fingers::Target(std::string_view name) {
    Node* front = nullptr;
    for (Node* target : Targets())
        if (target->getName() == name) front = target;
    return front;
}

std::string Fingers::LookOf(const Node& target) {
    std::string look = target.getName();
    const auto* button = dynamic_cast<const ui::Button*>(&target);
    if (!button) return look;
    if (const auto* picture = dynamic_cast<const ui::Picture*>(button->GetBtnSpritePointer()[0]))
        if (picture->getFile() != look) look += ' ' + picture->getFile();
    if (const std::string title = button->getTitleText(); !title.empty()) look += ' ' + title;
    return look;
}

// What the last frame has begun comes to its end first, and the servers hear what a move has sent before the
// next frame begins, so that a seed always goes the same way.
void Fingers::Settle() {
    const double now = Clock::steadySeconds();
    if (now < m_nextMove) return;
    m_nextMove = now + kMoment;
    outside::Settle();
    if (const auto giveWork = whenIdle; giveWork && IsIdle() && !isAway()) giveWork();
    if (!IsIdle()) {
        const Move move = std::move(m_moves.front());
        m_moves.pop_front();
        m_nextMove += move.rest;
        if (move.make) move.make();
    }
    outside::Settle();
}

void Fingers::Put(int finger, TouchPhase phase, const Vec2& point, double rest) {
    const auto make = [=] {
        Window& window = *Director::getInstance()->getWindow();
        const Vec2 pixel = window.pointToPixel(point);
        switch (phase) {
            case TouchPhase::Began: return window.touchesBegin({finger}, {pixel});
            case TouchPhase::Moved: return window.touchesMove({finger}, {pixel});
            case TouchPhase::Ended: return window.touchesEnd({finger}, {pixel});
            case TouchPhase::Cancelled: return window.touchesCancel({finger}, {pixel});
        }
    };
    m_moves.push_back({make, rest});
}

void Fingers::Tap(const Vec2& point, double seconds) {
    Put(kForefinger, TouchPhase::Began, point, seconds);
    Put(kForefinger, TouchPhase::Ended, point);
}

void Fingers::Tap(Node& node, double seconds) {
    Note(LookOf(node));
    Tap(PlaceOf(node), seconds);
}

void Fingers::PressBack() {
    Note("<Back>");
    for (const bool isDown : {true, false})
        m_moves.push_back(
            {[=] { Director::getInstance()->getEventDispatcher()->dispatchKey(kKeyBack, isDown); }});
}

void Fingers::Rest(double seconds) { m_moves.push_back({{}, seconds}); }

void Fingers::DoAnything() {
    const unsigned choice = m_chance() % 100;
    if (choice < 5) return PressBack();
    const Vec2 point = Aim();
    if (choice < 50) {
        Tap(point);
    } else if (choice < 70) {
        Note("<twice>");
        Tap(point);
        Tap(point);
    } else if (choice < 85) {
        Note("<with>");
        const Vec2 other = Aim();
        Put(kThumb, TouchPhase::Began, other);
        Tap(point);
        Put(kThumb, TouchPhase::Ended, other);
    } else if (choice < 89) {
        Note("<held>");
        Tap(point, 1.2);
    } else {
        Note("<dragged>");
        const Vec2 end = AnyPoint();
        Put(kForefinger, TouchPhase::Began, point);
        for (const float part : {0.1f, 0.5f, 1.0f})
            Put(kForefinger, TouchPhase::Moved, point.lerp(end, part));
        Put(kForefinger, choice < 98 ? TouchPhase::Ended : TouchPhase::Cancelled, end);
    }
    Rest(m_chance() % 30 / 100.0);
}

Vec2 Fingers::Aim() {
    constexpr size_t kFront = 8;
    const std::vector<Node*> targets = Targets();
    const unsigned choice = m_chance() % 8;
    if (targets.empty() || choice == 0) {
        Note("<anywhere>");
        return AnyPoint();
    }
    const size_t among = choice < 4 ? std::min(kFront, targets.size()) : targets.size();
    const Node& target = *targets[targets.size() - 1 - m_chance() % among];
    Note(LookOf(target));
    return PlaceOf(target);
}

Vec2 Fingers::AnyPoint() {
    const Size window = Director::getInstance()->getWinSize();
    return {window.width * static_cast<float>(m_chance() % 1000) / 1000,
            window.height * static_cast<float>(m_chance() % 1000) / 1000};
}

void Fingers::Note(const std::string& doing) {
    log("the player: %s", doing.c_str());
    m_doings.push_back(doing.empty() ? "?" : doing);
    if (m_doings.size() > kRemembered) m_doings.pop_front();
}

std::string Fingers::LastDoings() const {
    std::string text;
    for (const std::string& doing : m_doings) text += "\n    " + doing;
    return text;
}
