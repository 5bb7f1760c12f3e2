#include "slots/framework/view/Slot_BaseGameView.h"

#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/view/Slot_BaseGameLoading.h"

namespace SLOTCOMMON_NS {

Slot_BaseGameView::Slot_BaseGameView(Slot_MoreGameDelegate* delegate) : m_pDelegate(delegate) {
    g_pGameView = this;
}

Slot_BaseGameView::~Slot_BaseGameView() {
    if (g_pGameView == this) g_pGameView = nullptr;
}

void Slot_BaseGameView::onEnter() { PZGameLayer::onEnter(); }
void Slot_BaseGameView::onExit() { PZGameLayer::onExit(); }

Slot_BaseGameLogic* Slot_BaseGameView::shareGameLogic() { return Slot_BaseGameLogic::shareGameLogic(); }
Slot_BaseMsgBox* Slot_BaseGameView::shareMessageBox() { return nullptr; }
Slot_BaseGameLoading* Slot_BaseGameView::createGameLoading() { return Slot_BaseGameLoading::create(); }
Slot_BaseMainUILayer* Slot_BaseGameView::createMainUILayer() { return Slot_BaseMainUILayer::create(); }

void Slot_BaseGameView::InitBaseInfo(Slot_BaseLogicInfo& info) { shareGameLogic()->InitBaseInfo(info); }
void Slot_BaseGameView::StartUpGame() {}
void Slot_BaseGameView::NextFrameStartUpGame(Ref*) {}
void Slot_BaseGameView::CallBackResUpdateEnd(int) {}
void Slot_BaseGameView::updatePro(float) {}
int Slot_BaseGameView::CallBackLoadResource(int) { return 100; }
void Slot_BaseGameView::CallBackLoadingEnd() {}
void Slot_BaseGameView::CallBackRemoveLodingLayer() {}
void Slot_BaseGameView::CheckUserLoginWhenLoad(float) {}
void Slot_BaseGameView::AddSlotGameResourse(const std::string&) {}
void Slot_BaseGameView::AddSlotSoundResourse() {}

void Slot_BaseGameView::CallBackGetUserLoginRes(int, const std::string&) {}
void Slot_BaseGameView::CallBackKickOutServer(int, const std::string&) {}
void Slot_BaseGameView::CallBackShowIntoGameTips(const std::string&) {}
void Slot_BaseGameView::CallBackLeaveGame(int) {}
void Slot_BaseGameView::CallBackLeaveGameEvent(int action) {
    if (m_pDelegate) m_pDelegate->m_iQuitEvent = action;
}
void Slot_BaseGameView::OnMsgBoxQuitGame(Ref*) { CallBackLeaveGame(0); }

}  // namespace SLOTCOMMON_NS
