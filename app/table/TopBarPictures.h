// The pictures of the table games' top bar and of what opens from it.
#pragma once

#include <string>

enum ENUM_TOP_UI_ID : int {
    kTopMenuButton,
    kTopChatButton,
    kTopMenuFrame,
    kTopLeave,
    kTopChange,
    kTopStandUp,
    kTopRules,
    kTopMarkedBackground,
    kTopLeaveMarked,
    kTopChangeMarked,
    kTopStandUpMarked,
    kTopLine,
    kTopChatFrame,
    kTopChatTab,
    kTopFaceIcon,
    kTopFaceIconSelected,
    kTopTextIcon,
    kTopTextIconSelected,
    kTopChatLine,
    kTopChatLine2,
    kTopFaceButton,
    kTopFaceCoolDown,
    kTopFaceThrown,
    kTopPictures
};

// The frame that a game shows unless it has its own; empty for any other number.
std::string TopBarPicture(ENUM_TOP_UI_ID picture);
