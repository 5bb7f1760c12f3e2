// Where the bars and the banner stand, on a wide screen and on an upright one.
#include "app/GameSceneBase.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// Tall screens have a notch.
Vec2 Slot_BaseMainUILayer::TopBarPlace() {
    const bool hasInset = IsUpright() && GameSceneBase::m_ptBOffset.y > 0;
    return {Middle().x, 2 * Middle().y - (hasInset ? 90 : 35)};
}

Vec2 Slot_BaseMainUILayer::BottomBarPlace() { return {Middle().x, IsUpright() ? 0.0f : 56.0f}; }

void Slot_BaseMainUILayer::AddBars(Slot_BaseTopUILayer* top, Slot_BaseBottomUILayer* bottom) {
    AddBottomBar(bottom);
    AddTopBar(top);
}

void Slot_BaseMainUILayer::AddTopBar(Slot_BaseTopUILayer* top) {
    top->setPosition(TopBarPlace());
    addChild(top);
    m_pTopUILayer = top;
}

void Slot_BaseMainUILayer::AddBottomBar(Slot_BaseBottomUILayer* bottom) {
    bottom->setPosition(BottomBarPlace());
    addChild(bottom);
    m_pBottomUILayer = bottom;
}

void Slot_BaseMainUILayer::MoveBarsOut() {
    if (m_pTopUILayer) m_pTopUILayer->setPositionY(2 * Middle().y + 100);
    if (m_pBottomUILayer) m_pBottomUILayer->setPositionY(BottomBarPlace().y - 150);
}

void Slot_BaseMainUILayer::SlideBarsIn(const Slide& slide) {
    const auto move = [&](Node* bar, const Vec2& place) {
        if (!bar) return;
        ActionInterval* way = MoveTo::create(slide.seconds, place);
        if (slide.eases) way = EaseSineInOut::create(way);
        bar->runAction(Sequence::create(DelayTime::create(slide.delay), way));
        if (slide.fades) AddOpacityAni(bar, slide.seconds, slide.delay);
    };
    move(m_pTopUILayer.get(), TopBarPlace());
    move(m_pBottomUILayer.get(), BottomBarPlace());
}

void Slot_BaseMainUILayer::AddBulletins() {
    AddBulletins(IsUpright() ? 2 * Middle().y - TopBarPlace().y + 250 : 211);
}

void Slot_BaseMainUILayer::AddBulletins(float fromTop) {
    constexpr float kBeyondEdge = 291;  // where it waits
    m_pBullLayer = OpenSlotWindow<ISlotBulletins>(SlotWindow::kBulletins, {.host = this});
    if (!m_pBullLayer) return;
    const Size window = Director::getInstance()->getWinSize();
    m_pBullLayer->setPosition(window.width + kBeyondEdge, window.height - fromTop);
    addChild(m_pBullLayer.get());
}

}  // namespace SLOTCOMMON_NS
