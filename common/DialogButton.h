// The two coloured buttons of all dialogs and pop-ups.
#pragma once

#include <functional>

#include "framework/framework.h"

enum class ButtonColor { Yellow, Green };

// Named "BtnYellow" or "BtnGreen". `caption` is a line of the table of button texts. The pictures are in the
// sheet "comm_msg_box_res.plist".
ui::Button* CreateDialogButton(ButtonColor color, int caption, std::function<void()> onClick,
                               float captionSize = 36);
