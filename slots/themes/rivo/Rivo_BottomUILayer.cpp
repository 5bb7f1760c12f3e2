/*
 * Adds a line with the total bet to the pot games' bottom bar. The label is made in onEnter() and
 * rewritten at each setBetIndex().
 */
#include "slots/themes/rivo/Rivo_BottomUILayer.h"

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/rivo/Rivo_GameLogic.h"

namespace SLOTCOMMON_NS {

// The base gets the address of the last tier's unlock bet, not its value, so the number can still
// change after construction.
Rivo_BottomUILayer::Rivo_BottomUILayer(Slot_BaseMainUILayer* screen)
    : Slot_PotGameBar(screen, {.sheet = "rivo_bottom_ui.plist", .hasPrizeLines = true}, "rivo_tips.png",
                      &Rivo_GameLogic::m_baseInfo.iItemUnlockBet[kSymbolTiers - 1]) {}

void Rivo_BottomUILayer::onEnter() {
    Slot_PotGameBar::onEnter();
    m_pBetLine = Slot_BaseGlobal::CreateThaiTTFLabel("", 18);
    m_pBetLine->setColor({165, 67, 39});
    // Anchored at its left edge, the text grows to the right from x = -400.
    m_pBetLine->setAnchorPoint({0, 0.5f});
    m_pBetLine->setPosition(-400, 48);
    addChild(m_pBetLine.get());
}

void Rivo_BottomUILayer::setBetIndex(int index) {
    constexpr int kTotalBetText = 8;
    Slot_PotGameBar::setBetIndex(index);
    // The index may be set before onEnter() has made the label; the base must still get it.
    if (!m_pBetLine) return;
    const std::string total = BaseGlobal::GetMonyString(ScreenState::Logic()->getTotalPlayMoney(), kGrouped);
    m_pBetLine->setString(FormatText(Slot_BaseText::g_szGameText[kTotalBetText], total));
}

}  // namespace SLOTCOMMON_NS
