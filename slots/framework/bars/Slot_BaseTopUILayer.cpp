#include "slots/framework/bars/Slot_BaseTopUILayer.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

Slot_BaseTopUILayer::Slot_BaseTopUILayer(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Slot_BaseTopUILayer::onEnter() { PZGameLayer::onEnter(); }
void Slot_BaseTopUILayer::update(float) {}
void Slot_BaseTopUILayer::setMoney(int64_t) {}
void Slot_BaseTopUILayer::addMoney(int64_t, int) {}
void Slot_BaseTopUILayer::setActCoin(int) {}
void Slot_BaseTopUILayer::addActCoin(int) {}
void Slot_BaseTopUILayer::setBtnStatus(int) {}
void Slot_BaseTopUILayer::setGuideWithID(int, int) {}
void Slot_BaseTopUILayer::CallBackTopMenu(int) {}
void Slot_BaseTopUILayer::CreateJbdjIcon() {}
void Slot_BaseTopUILayer::RefreshJbdjIcon() {}
void Slot_BaseTopUILayer::RefreshNetTest(int) {}
void Slot_BaseTopUILayer::CreateMenuLayer() {}
void Slot_BaseTopUILayer::CheckShowActTips() {}
void Slot_BaseTopUILayer::ShowActCoinTips() {}
void Slot_BaseTopUILayer::OnBtnAct(Ref*) {}
void Slot_BaseTopUILayer::updateActCoin(float) {}
void Slot_BaseTopUILayer::OnClickBtn(Ref*) {}
void Slot_BaseTopUILayer::showColor() {}
void Slot_BaseTopUILayer::hideColor(float) {}
void Slot_BaseTopUILayer::createGuide() {}
void Slot_BaseTopUILayer::removeGuide() {}

}  // namespace SLOTCOMMON_NS
