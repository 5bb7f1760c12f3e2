#include "slots/online/room/SlotOnline_TopUILayer.h"

#include "slots/framework/shared/SlotPictures.h"

namespace SLOTONLINE_NS {

static constexpr Vec2 kSettingsPlace{600, 0};

void SlotOnline_TopMenu::CreateButtons() {
    const Node* back = AddSlotPicture(this, "Slot_4P_btn_set_bg.png", {-90, 0});
    const Vec2 corner = back->getPosition() - MiddleOf(*back);
    AddButton("Slot_4P_btn_set_yl_tc.png", corner + Vec2(58, 37), kQuit);
    AddButton(m_bSoundOn ? "Slot_4P_btn_set_yl_on.png" : "Slot_4P_btn_set_yl_off.png", corner + Vec2(118, 37),
              kSound);
}

void SlotOnline_TopUILayer::CreateMenuButton() {
    m_pTitle = AddSlotPicture(this, "Slot_4P_chat.png", {514, 0});
    m_pMenuBtn = AddButton(this, "Slot_4P_btn_set.png", kSettingsPlace);
}

Slot_BaseTopMenu* SlotOnline_TopUILayer::CreateMenu(bool soundOn, bool) {
    auto* menu = make<SlotOnline_TopMenu>(this, soundOn);
    menu->setPosition(kSettingsPlace);
    menu->setLocalZOrder(m_pMenuBtn->getLocalZOrder() - 1);
    m_pTitle->setVisible(false);
    return menu;
}

void SlotOnline_TopUILayer::CallBackTopMenu(int choice) {
    m_pTitle->setVisible(true);
    Slot_BaseTopUILayer::CallBackTopMenu(choice);
}

bool SlotOnline_TopUILayer::checkBtnStatus() {
    const bool isBusy = m_iBtnStatus == kSpinning || m_iBtnStatus == kBroken;
    if (isBusy) showColor();
    return !isBusy;
}

}  // namespace SLOTONLINE_NS
