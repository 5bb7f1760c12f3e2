/*
 * Shows the total bet in the win label, and keeps the win standing while respins are left.
 */
#include "slots/themes/tree/Tree_BottomUILayer.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/tree/Tree_GameLogic.h"

namespace SLOTCOMMON_NS {

void Tree_BottomUILayer::setBetMoney() {
    m_pWinLabel->setString(BaseGlobal::GetMonyString(ScreenState::Logic()->getTotalPlayMoney(), kGrouped));
    m_pWinLabel->setVisible(true);
    // FadeIn raises the opacity from where it is, so the label has to start at 0.
    m_pWinLabel->setOpacity(0);
    m_pWinLabel->runAction(FadeIn::create(0.5f));
}

bool Tree_BottomUILayer::KeepsWin() const {
    return Slot_BaseBottomUILayer::KeepsWin() || Tree_GameLogic::m_baseInfo.iRespinLeft > 0;
}

}  // namespace SLOTCOMMON_NS
