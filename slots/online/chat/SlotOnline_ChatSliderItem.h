// One line in a list of a table's chat.
#pragma once

#include "framework/framework.h"
#include "slots/online/table/SlotOnline_ChatMsgInfo.h"

namespace SLOTONLINE_NS {

// A player's head, name and bubble, or the text of a bulletin. It grows with its text, and so does its row.
class SlotOnline_ChatSliderItem : public ui::Widget {
public:
    struct Style {
        float headX, nameX, fontSize, textMargin;
        bool isSingleLine;
    };
    static SlotOnline_ChatSliderItem* create(const Size& size, const SlotOnline_ChatMsgInfo& line) {
        return make<SlotOnline_ChatSliderItem>(size, line);
    }
    SlotOnline_ChatSliderItem(const Size& size, SlotOnline_ChatMsgInfo line);

    // Both before it enters the stage.
    void setChatStyle(const Style& style) { m_style = style; }
    void setDealyTime(float seconds) { m_fDelay = seconds; }
    void onEnter() override;

private:
    void scheduleShowInfo(float);
    // These answer the height that they need. They draw below the origin of `top`.
    float setChatSliderItem(Node* top) const;
    float setSystemSliderItem(Node* top) const;
    Node* CreateLabelNode() const;
    ui::RichText* CreateSysLabelNode() const;
    void AddSender(Node* top) const;

    const SlotOnline_ChatMsgInfo m_line;
    Style m_style = {36, 66, 20, 80, false};
    float m_fDelay = 0;
};

}  // namespace SLOTONLINE_NS
