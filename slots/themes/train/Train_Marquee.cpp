#include "slots/themes/train/Train_Marquee.h"

#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

void Train_Marquee::onEnter() {
    constexpr Vec2 kPlace{0, 226};
    constexpr int kBoldFont = 2;
    PZGameLayer::onEnter();
    Node* window = ClippingRectangleNode::create({-380, -20, 760, 40});
    window->setPosition(kPlace);
    addChild(window);
    for (int tip = 0; tip < std::ssize(m_pTipNodes); ++tip)
        m_pTipNodes[tip] = AddSlotPicture(window, FormatText("slot_vado_game_wz%d.png", tip + 1));
    m_pStateLabel = ComMethod::CreateLocalDefaultTTFLabel("", 19, kBoldFont);
    m_pStateLabel->setTextColor({249, 255, 86, 255});
    m_pStateLabel->setPosition(kPlace);
    addChild(m_pStateLabel.get(), 0, "respins_left");
    setFrameState(false, 0);
}

void Train_Marquee::setFrameState(bool on, int respins) {
    constexpr int kRespinsText = 3;
    m_pStateLabel->setVisible(on);
    if (!on) {
        schedule(&Train_Marquee::SetTipsWordAppear, 5.1f);
        return SetTipsWordAppear(0);
    }
    unschedule(&Train_Marquee::SetTipsWordAppear);
    SetTipsWord(-1);
    m_pStateLabel->setString(FormatText(Slot_BaseText::g_szGameText[kRespinsText], respins));
}

void Train_Marquee::SetTipsWordAppear(float) {
    SetTipsWord(m_iTipIndex);
    m_iTipIndex = (m_iTipIndex + 1) % std::ssize(m_pTipNodes);
}

void Train_Marquee::SetTipsWord(int tip) {
    for (int i = 0; i < std::ssize(m_pTipNodes); ++i) m_pTipNodes[i]->setVisible(i == tip);
}

}  // namespace SLOTCOMMON_NS
