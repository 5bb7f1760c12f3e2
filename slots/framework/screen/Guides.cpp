// What new players are shown, and guides to activities.
#include "framework/FormatText.h"
#include "lobby/logic/records/GameNumbers.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

// Set once the player has seen the guide to the game.
std::string GuideMark() {
    return FormatText("Check_Slot_New_flag_%d_%d", Player().m_iGameID, Player().m_iUserID);
}

}  // namespace

void Slot_BaseMainUILayer::CheckShowAllGuide() {
    if (Logic()->IsInReplayGame() || ShowNewPlayerGuide() || ShowSpeedGuide()) return;
    BringActivitiesToFront();
}

bool Slot_BaseMainUILayer::ShowNewPlayerGuide() {
    constexpr int kItsLanguage = 1;
    const bool isNew = Player().m_iGameID == kSlotRivo && Player().m_iLanguageType == kItsLanguage &&
                       Logic()->m_iNewPlayerFlag == 1 &&
                       UserDefault::getInstance()->getIntegerForKey(GuideMark()) == 0;
    if (!isNew || !m_pBottomUILayer) return false;
    auto* guide = OpenSlotWindow<ISlotNewPlayerGuide>(SlotWindow::kNewPlayerGuide,
                                                      {.id = Player().m_iGameID, .host = this});
    if (!guide) return false;
    m_pBottomUILayer->setBetIndex(Local().m_baseInfo.iMinBetIndex);
    CallBackUpdateFrame();
    guide->SetPoints(PlaceOnBar(m_pBottomUILayer->m_pTotalBetLabel.get()),
                     PlaceOnBar(m_pBottomUILayer->m_pSpinBtn.get()));
    addChild(guide, 0, kNewPlayerGuide);
    return true;
}

void Slot_BaseMainUILayer::CallBackNewPlayerEnd() {
    Logic()->m_iNewPlayerFlag = 0;
    UserDefault::getInstance()->setIntegerForKey(GuideMark(), 1);
    UserDefault::getInstance()->flush();
    if (m_pBottomUILayer) {
        if (CheckNeedResetFreeGame())
            m_pBottomUILayer->setBetIndex(Local().m_iBetIndex);
        else
            m_pBottomUILayer->SetBetAdviceIndex();
        m_pBottomUILayer->setBetTips(Local().m_iBetIndex);
    }
    CallBackUpdateFrame();
    ReturnToIdle();
    if (m_pCommonActivity) m_pCommonActivity->RefreshAll();
}

bool Slot_BaseMainUILayer::ShowSpeedGuide() {
    const bool isShown = UserDefault::getInstance()->getIntegerForKey("xk_slot_speed_guide") >= 1;
    const bool isAllowed = VK_LogicLayer::GetVip() >= VK_LogicLayer::m_LobbyInfo.iSlotAddSpeedVip;
    if (isShown || !isAllowed || !m_pAddSpeedLayer) return false;
    m_pAddSpeedLayer->ShowGuide();
    return true;
}

// In front of what else lies at the same z.
void Slot_BaseMainUILayer::BringActivitiesToFront() {
    for (Node* node : {getChildByName(ICoinRankPanel::kName), static_cast<Node*>(m_pCommonActivity.get()),
                       static_cast<Node*>(m_pTurboBetAni.get())}) {
        if (!node) continue;
        node->setLocalZOrder(m_iZOrderBase + 1);
        node->setLocalZOrder(m_iZOrderBase);
    }
}

void Slot_BaseMainUILayer::CallBackShowActiGuideLayer(const std::string& picture) {
    const bool isIdle =
        m_pTopUILayer && m_pTopUILayer->getBtnStatus() == Slot_BaseTopUILayer::kIdle && CanShowShop();
    log("CallBackShopClickLuaAct-----CallBackShowActiGuideLayer %s", isIdle ? "222" : "111");
    if (!isIdle) return CallBackActGameBaseTaskTips();
    Close(m_pActiGuideLayer);
    if (picture.empty()) return;
    m_pActiGuideLayer = OpenSlotWindow(SlotWindow::kActivityGuide, {.text = picture, .host = this});
    if (m_pActiGuideLayer) addChild(m_pActiGuideLayer.get());
}

void Slot_BaseMainUILayer::CallBackShopClickLuaAct() {
    log("CallBackShopClickLuaAct-----aaaa");
    CallBackShowActiGuideLayer(Slot_BaseGameLogic::m_baseActInfo.m_task.szLink.Text());
}

}  // namespace SLOTCOMMON_NS
