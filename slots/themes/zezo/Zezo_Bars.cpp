#include "slots/themes/zezo/Zezo_Bars.h"

#include "lobby/main/UsageLog.h"
#include "slots/themes/zezo/ZezoScreen.h"

namespace SLOTCOMMON_NS {

void Zezo_TopMenu::CreateButtons() {
    Slot_BaseTopMenu::CreateButtons();
    AddButton("zezo_choose.png", {35, 183}, kChooser);
}

Zezo_TopUILayer::Zezo_TopUILayer(Slot_BaseMainUILayer* screen) : Slot_BaseTopUILayer(screen) {
    m_layout.menuFrame = {68, 264};
    m_layout.menuFramePlace.y = -130;
}

void Zezo_TopUILayer::CallBackTopMenu(int choice) {
    if (choice == Zezo_TopMenu::kChooser && m_pMainUILayer)
        static_cast<ZezoScreen*>(m_pMainUILayer.get())->CreateChooseGameLayer();
    Slot_BaseTopUILayer::CallBackTopMenu(choice);
}

void Zaza2_TopUILayer::CallBackTopMenu(int choice) {
    if (choice == Zezo_TopMenu::kChooser) LogLobbyUse(kUseZezoChooser);
    Zezo_TopUILayer::CallBackTopMenu(choice);
}

}  // namespace SLOTCOMMON_NS
