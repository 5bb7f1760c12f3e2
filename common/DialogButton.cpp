#include "common/DialogButton.h"

#include "common/ComMethod.h"
#include "common/LobbyTexts.h"

ui::Button* CreateDialogButton(ButtonColor color, int caption, std::function<void()> onClick,
                               float captionSize) {
    const bool isYellow = color == ButtonColor::Yellow;
    auto* button =
        ui::Button::create(isYellow ? "VK_btn_y.png" : "VK_btn_g.png", "", "", ui::TextureResType::Plist);
    button->setName(isYellow ? "BtnYellow" : "BtnGreen");
    ComMethod::AddBtnExtraTTF(button, VK_QvGameBtnText::g_szGameBtnText[caption], captionSize,
                              isYellow ? kCaptionBrown : kCaptionGreen);
    button->addClickEventListener([onClick = std::move(onClick)](Ref*) { onClick(); });
    return button;
}
