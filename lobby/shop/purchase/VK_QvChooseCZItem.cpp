/*
 * Builds a channel's button as it enters and passes a tap on to the chooser by the channel's
 * number. InitInfo must come before that, and so must SetBtnImg if it's used, because onEnter
 * works from what they have stored.
 */
#include "lobby/shop/purchase/VK_QvChooseCZItem.h"

#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/catalogue/ChargeCatalogue.h"
#include "lobby/shop/purchase/VK_QvChooseCZLayer.h"

std::string VK_QvChooseCZItem::IconOf(int channel) { return FormatText("VK_topup_btn_%d.png", channel); }

void VK_QvChooseCZItem::InitInfo(int vacType, VK_QvChooseCZLayer* chooser, int chargeIndex) {
    m_iVacType = vacType;
    m_pChooseLayer = chooser;
    m_iChargeIndex = chargeIndex;
    m_bShowBonus = chooser && chooser->m_bShowBonus;
}

void VK_QvChooseCZItem::SetBtnImg(Sprite* background, Sprite* icon) {
    // Once it runs the pictures are already in the button, so new ones are ignored.
    if (isRunning()) return;
    m_pBackground = background;
    m_pIcon = icon;
}

void VK_QvChooseCZItem::onEnter() {
    Widget::onEnter();
    // Pictures from SetBtnImg take precedence. The badge goes only on an icon made here.
    if (!m_pBackground) m_pBackground = CreateFrame("VK_dscz_bg.png");
    if (!m_pIcon) {
        m_pIcon = CreatePicture(IconOf(m_iVacType));
        AddBonus();
    }
    ui::Button* button = CreateEmptyButton(m_pBackground->getContentSize(),
                                           FormatText("BtnChannel%d", m_iVacType), [this] { onBtnOK(); });
    // A negative zoom makes the button shrink while it's pressed, here to 0.95 of its size.
    button->setZoomScale(-0.05f);
    PutAt(m_pBackground, m_pIcon.get(), MiddleOf(*m_pBackground));
    PutAt(button, m_pBackground.get(), MiddleOf(*button));
    addChild(button);
}

void VK_QvChooseCZItem::onExit() {
    m_pBackground = m_pIcon = nullptr;
    Widget::onExit();
}

void VK_QvChooseCZItem::AddBonus() {
    int least = 0, bonus = 0;
    // The list holds just this channel, and only the upper value is used: 20 is shown as "+20%",
    // while 0 or less gets no badge.
    Logic().GetThirdChargeInfoMinAndMax(least, bonus, {m_iVacType});
    if (!m_bShowBonus || bonus <= 0 || ChargeCatalogue::IsDiamondCharge(m_iChargeIndex)) return;
    Sprite* badge = AddFrame(m_pIcon, "VK_shop_dbjb.png", {201, 42}, {.scale = 0.57f});
    const TextLook look{24, {255, 250, 196}, kDemi, kMiddle, Color3B{230, 93, 32}, 1};
    AddText(badge, FormatText("+%d%%", bonus), look, {69, 61})->setRotation(44);
}

void VK_QvChooseCZItem::onBtnOK() {
    if (!m_strBtnSound.empty()) GameSound::shareGameSound()->PlaySoundFile(m_strBtnSound);
    if (m_pChooseLayer) m_pChooseLayer->CallBackType(m_iVacType);
}
