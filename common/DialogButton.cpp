/*
 * Turns a colour and a caption number into a button; the caption is looked up as the button is
 * made, so the text table must be loaded before.
 */
#include "common/DialogButton.h"

#include "common/LobbyTexts.h"
#include "common/pieces/Buttons.h"

ui::Button* CreateDialogButton(ButtonColor color, int caption, std::function<void()> onClick,
                               float captionSize) {
    const bool isYellow = color == ButtonColor::Yellow;
    return CreateButton(
        isYellow ? kYellowButton : kGreenButton, isYellow ? "BtnYellow" : "BtnGreen", std::move(onClick),
        {.caption = VK_QvGameBtnText::g_szGameBtnText[caption], .captionSize = captionSize, .zoom = 0.1f});
}
