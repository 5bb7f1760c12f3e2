#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

Slot_BaseBottomUILayer::Slot_BaseBottomUILayer(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Slot_BaseBottomUILayer::setSpinStopStatus(int status) {
    m_iBtnStatus = status;
    if (status < kCanStop || status > kLocked) return;
    const bool idle = status == kCanSpin;
    for (const auto& button : {m_pRuleBtn, m_pMaxBetBtn, m_pMinusBtn, m_pPlusBtn}) {
        if (button) button->setEnabled(idle);
    }
    m_pSpinBtn->setVisible(idle);
    m_pSpinBtn->setEnabled(idle);
    m_pStopBtn->setVisible(!idle);
    m_pStopBtn->setEnabled(status == kCanStop);
    ShowAutoSpinsLeft(status == kCanStop ? Slot_BaseGameLogic::m_baseLocalInfo.m_iAutoSpinNum : 0);
    ShowSkinStatus();
}

void Slot_BaseBottomUILayer::update(float) {}
void Slot_BaseBottomUILayer::onTouchesBegan(const std::vector<Touch*>&, Event*) {}
void Slot_BaseBottomUILayer::onTouchesMoved(const std::vector<Touch*>&, Event*) {}
void Slot_BaseBottomUILayer::onTouchesEnded(const std::vector<Touch*>&, Event*) {}
void Slot_BaseBottomUILayer::onTouchesCancelled(const std::vector<Touch*>&, Event*) {}
void Slot_BaseBottomUILayer::OnClickBtn(Ref*) {}
void Slot_BaseBottomUILayer::startAutoSpin() {}
void Slot_BaseBottomUILayer::setClickTime() {}
void Slot_BaseBottomUILayer::setAutoSpin(const int32_t*) {}
void Slot_BaseBottomUILayer::setFreeSpinNum(int, int, bool) {}
void Slot_BaseBottomUILayer::setBetIndex(int) {}
void Slot_BaseBottomUILayer::setTotalBet(int64_t) {}
void Slot_BaseBottomUILayer::SetMaxBet() {}
void Slot_BaseBottomUILayer::ChangeBetMoneySmall() {}
void Slot_BaseBottomUILayer::SetBetAdviceIndex() {}
bool Slot_BaseBottomUILayer::judgeMoneyEnough() { return {}; }
bool Slot_BaseBottomUILayer::judgeGameLevel() { return {}; }
bool Slot_BaseBottomUILayer::judgeBetLimit() { return {}; }
void Slot_BaseBottomUILayer::setWinNum(int64_t, float) {}
void Slot_BaseBottomUILayer::setTotalWin(int64_t, float) {}
void Slot_BaseBottomUILayer::showOneLineWinsInfo(int, int64_t) {}
void Slot_BaseBottomUILayer::changeSpinTips() {}
void Slot_BaseBottomUILayer::showRuleTips(const Vec2&, int, int) {}
void Slot_BaseBottomUILayer::showBetUnLockTips(const Vec2&) {}
void Slot_BaseBottomUILayer::OnShowTipsTime(float) {}
void Slot_BaseBottomUILayer::showAutoSpin(float) {}
void Slot_BaseBottomUILayer::ChangeTotalBetSp(int) {}
void Slot_BaseBottomUILayer::ShowBottomBetKuangAni(int) {}
void Slot_BaseBottomUILayer::SetTipsNode(Node*) {}
void Slot_BaseBottomUILayer::SetActNodeVisiable(bool) {}

}  // namespace SLOTCOMMON_NS
