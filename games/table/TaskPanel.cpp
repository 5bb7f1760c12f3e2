#include "games/table/TaskPanel.h"

#include "common/messages/CountShowing.h"
#include "framework/RunLater.h"
#include "games/table/TableParts.h"

namespace ns_agame_qv_game {

namespace {

constexpr char kHighlight[] = "highlight";
constexpr float kDimFadeSeconds = 0.2f;

}  // namespace

void TaskPanel::onExit() {
    PZGameLayer::onExit();
    m_pPanel = nullptr;
    m_pCallBack = nullptr;
    m_showHold.Release();
    m_rewardHold.Release();
}

bool TaskPanel::Join(Node* parent, IGameCallBack* host, int zOrder) {
    removeFromParent();
    if (!parent || !parent->isRunning()) return false;
    parent->addChild(this, zOrder);
    m_pCallBack = host;
    return true;
}

void TaskPanel::CloseTask(bool fades) {
    if (!fades || !m_pPanel) return removeFromParent();
    m_pPanel->runAction(
        Sequence::create(FadeOut::create(0.4f), CallFunc::create([this] { removeFromParent(); })));
}

void TaskPanel::AddHighlight() {
    constexpr uint32_t kOne = 1;
    Sprite* glow =
        AddFrame(m_pPanel, "VZ_rw_dp_di_liang.png", MiddleOf(*m_pPanel), {.z = 1, .name = kHighlight});
    glow->setOpacity(0);
    glow->setBlendFunc({kOne, kOne});
}

void TaskPanel::BlinkHighlight(float delay) {
    Node* glow = m_pPanel->getChildByName(kHighlight);
    if (!glow) return;
    auto* blink = Sequence::create(FadeIn::create(0.3f), FadeOut::create(0.3f));
    glow->runAction(Sequence::create(DelayTime::create(delay), Repeat::create(blink, 2)));
}

void TaskPanel::DropIn(const Vec2& end) {
    m_pPanel->runAction(Sequence::create(MoveTo::create(0.25f, end - Vec2{0, 10}),
                                         JumpBy::create(0.25f, {0, 10}, 15, 1),
                                         CallFunc::create([this] { CallFuncShowEnd(false); })));
    BlinkHighlight(0.4f);
}

void TaskPanel::PlayFirstShow(const Vec2& end) {
    constexpr float kReadSeconds = 2;
    m_showHold = QueueHold::Take();
    Dim(150, kReadSeconds);
    m_pPanel->setOpacity(0);
    m_pPanel->setScale(1.3f);
    const auto arrived = [this] {
        m_showHold.Release();
        BlinkHighlight(0);
        CallFuncShowEnd(true);
    };
    m_pPanel->runAction(Sequence::create(FadeIn::create(kDimFadeSeconds), DelayTime::create(kReadSeconds),
                                         Spawn::create(MoveTo::create(0.4f, end), ScaleTo::create(0.4f, 1)),
                                         CallFunc::create(arrived)));
}

Sprite* TaskPanel::Stamp(Node* on, const std::string& frame, const Vec2& place, std::function<void()> then) {
    Sprite* stamp = AddFrame(on, frame, place, {.z = 10, .name = "WinFlag"});
    stamp->setOpacity(0);
    stamp->setScale(3);
    stamp->runAction(Sequence::create(DelayTime::create(0.1f),
                                      Spawn::create(FadeIn::create(0.2f), ScaleTo::create(0.25f, 1))));
    if (then) RunLater(on, 0.55f, std::move(then));
    return stamp;
}

void TaskPanel::Dim(uint8_t opacity, float seconds) {
    PutVeil(this, 0)->runAction(Sequence::create(FadeTo::create(kDimFadeSeconds, opacity),
                                                 DelayTime::create(seconds), FadeOut::create(kDimFadeSeconds),
                                                 RemoveSelf::create()));
}

void TaskPanel::ShowTip(Node* parent, const TaskTip& tip, const std::string& text, const Vec2& place) {
    if (parent->getChildByName(tip.name) || (tip.counter && !CountShowing(tip.counter, tip.times))) return;
    Node* bubble = VK_QvLobbyTipsNode::CreateTipsNode(text, tip.look);
    if (!bubble) return;
    PutAt(parent, bubble, place, tip.zOrder, tip.name);
    if (tip.seconds > 0) RemoveAfter(bubble, tip.seconds);
}

}  // namespace ns_agame_qv_game
