#include "slots/families/pots/Slot_PotGameBar.h"

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

Slot_PotGameBar::Slot_PotGameBar(Slot_BaseMainUILayer* screen, BarHabits habits, std::string tipPicture,
                                 const int32_t* bestBet)
    : Slot_BaseBottomUILayer(screen, habits), m_strTipPicture(std::move(tipPicture)), m_pBestBet(bestBet) {}

// The bubble is upside down, to point at the bet.
void Slot_PotGameBar::setBetTips(int betIndex) {
    constexpr int kBetText = 7;
    constexpr int64_t kSpinsInHand = 200;
    const int64_t price = ScreenState::Logic()->getTotalPlayMoneyByBetIndex(betIndex);
    if (price >= *m_pBestBet || ScreenState::Player().m_lMoney < SlotProduct(kSpinsInHand, price)) return;
    Label* text = CreateText(Slot_BaseText::g_szGameText[kBetText], {18});
    text->setDimensions(280, 0);
    text->setScaleY(-1);
    Node* bubble = CreateTipBubble(m_strTipPicture, 320, text);
    bubble->setScaleY(-1);
    RemoveAfter(PutAt(this, bubble, {-126, 58}, 0, "BetTip"), 10);
}

Node* CreateTipBubble(const std::string& picture, float width, Label* label) {
    Node* bubble = CreateSlotStretched(picture, {width, 74}, {70, 30, 10, 10});
    label->setColor({255, 236, 133});
    PutAt(bubble, label, {150, 32});
    return bubble;
}

}  // namespace SLOTCOMMON_NS
