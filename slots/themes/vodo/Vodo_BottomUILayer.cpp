/*
 * Ties the bottom bar to the wheel and gives the welcome and luck tips the theme's own texts.
 * Other kinds of tip, and the look with a skin, come from the base bar.
 */
#include "slots/themes/vodo/Vodo_BottomUILayer.h"

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/themes/vodo/Vodo_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

void Vodo_BottomUILayer::setBetIndex(int index) {
    // The base goes first, because the refresh prices the wheel by the total play money of the
    // current bet.
    Slot_BaseVerticalBottomUILayer::setBetIndex(index);
    if (m_pMainUILayer) static_cast<Vodo_MainUILayer*>(m_pMainUILayer.get())->refreshTurnTableItem();
}

void Vodo_BottomUILayer::setSpinTips(int kind, const Slot_BasePrizeLine* line) {
    constexpr int kWelcomeText = 31, kFirstLuckText = 32, kLastLuckText = 35;
    if (kind != kWelcomeTip && kind != kLuckTip)
        return Slot_BaseVerticalBottomUILayer::setSpinTips(kind, line);
    m_pSpinTipsNode->removeAllChildren();
    const TextTable& texts = Slot_BaseText::g_szGameText;
    if (kind == kWelcomeTip) return AddTip(texts[kWelcomeText], true);
    if (!m_pWinWord->isVisible()) AddTip(texts[Random::between(kFirstLuckText, kLastLuckText)], false);
}

bool Vodo_BottomUILayer::judgeBetLimit() {
    const int bet = UnLockBets();
    // A negative index means there is no bet to offer, and must not reach the price lookup.
    if (bet >= 0 && Player().m_lMoney >= Logic()->getTotalPlayMoneyByBetIndex(bet))
        showBetUnLockTips({-210, 183});
    return true;
}

const BarLook& Vodo_BottomUILayer::LookOf(bool skin) const {
    // Built on the first call and kept, since the method returns a reference.
    static const BarLook kOwnLook = [this] {
        BarLook look = Slot_BaseVerticalBottomUILayer::LookOf(false);
        look.endlessChoice = "vodo_main_UI_cishu_word.png";
        look.choiceFont = "vodo_main_UI_bet_num.fnt";
        return look;
    }();
    return skin ? Slot_BaseVerticalBottomUILayer::LookOf(true) : kOwnLook;
}

}  // namespace SLOTCOMMON_NS
