// One row of the list of phrases.
#pragma once

#include <string>

#include "app/table/ChatData.h"
#include "framework/framework.h"

struct QuickTextLook {
    std::string line;  // the frame between two rows
    int rowsSeen = 9;
    float fontSize = 22;
    Color3B color{255, 197, 140};
    bool inSystemFont = false;
};

// Its phrase, cut to the width, above a line. The list hears the taps.
class Chat_QuickTextSliderItem : public ui::Widget {
public:
    static Chat_QuickTextSliderItem* CreateItem(const Size& size, const QuickTextLook& look,
                                                const ChatTextInfo& phrase);

    ChatTextInfo m_ChatText;

private:
    void AddElements(const QuickTextLook& look);
};
