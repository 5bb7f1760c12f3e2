// What the message boxes of a theme look like.
#pragma once

#include <string>
#include <vector>

#include "framework/framework.h"

namespace SLOTCOMMON_NS {

// A theme says only what differs from the look that most of them share. Pictures come from the sheets that
// are loaded; the frame may be a file. Places are in points of the panel, from its lower left corner.
struct Slot_MsgBoxStyle {
    enum class Frame {
        Whole,
        Halves,     // the picture is the left half, its mirror image the right one
        Stretched,  // to the size of the frame
    };
    struct Button {
        std::string picture = {};
        std::string caption = {};  // a picture on it
    };

    Size panel{608, 302};
    std::string frame = "base_game_tc_bg.png";
    Frame frameIs = Frame::Halves;
    float frameOverlap = 0;  // how far each half reaches beyond the middle
    Size frameSize{};        // if it's stretched; none is that of the panel
    Rect frameInsets{};

    Size textSize{560, 200};
    Vec2 textPlace{304, 194};
    Color3B textColor{240, 220, 131};
    float fontSize = 0;  // 0 is what SetMsgBoxBtnName says
    bool systemFont = false;
    bool blanksBreaks = false;  // each "!@" of a message is a blank

    Button confirm{"rivo_btn_S_GN.png", "rivo_btn_S_GN_qd.png"};
    Vec2 confirmPlace{304, 70};
    Button cancel{"rivo_btn_S_RD.png", "rivo_btn_S_RD_qx.png"};
    Vec2 confirmBesideCancel{180, 70}, cancelPlace{428, 70};
    // Otherwise a question has a cross instead, unless it brings a caption for this button.
    bool alwaysCancel = false;
    bool asks = false;  // whatever the kind of the message
    Size buttonSize{};  // none is that of the picture
    float buttonScale = 1;
    float captionLift = 0;  // above the middle of the button

    std::string cross = {};  // none is a red square with an x
    Vec2 crossPlace{558, 252};
    Vec2 closePlace{558, 252};  // of the red square that SetMsgBoxBtnName may ask for

    // To be loaded with each message, if the theme's screens don't hold them anyway.
    std::vector<std::string> sheets = {};
    bool upright = false;  // the theme's screens are taller than wide: the box opens at once
    Color3B stripTextColor = Color3B::WHITE;  // of the kinds without buttons
};

}  // namespace SLOTCOMMON_NS
