/*
 * Builds a phrase row from its size and look: the cut text, the line on its lower edge, and an
 * empty button over the whole row.
 */
#include "app/table/Chat_QuickTextSliderItem.h"

#include "common/pieces/Pieces.h"

Chat_QuickTextSliderItem* Chat_QuickTextSliderItem::CreateItem(const Size& size, const QuickTextLook& look,
                                                               const ChatTextInfo& phrase) {
    auto* row = make<Chat_QuickTextSliderItem>();
    row->m_ChatText = phrase;
    row->setContentSize(size);
    // Needs the phrase and the size set above, since the parts are laid out from them.
    row->AddElements(look);
    return row;
}

void Chat_QuickTextSliderItem::AddElements(const QuickTextLook& look) {
    constexpr float kMargin = 10;
    const Size size = getContentSize();
    const float width = size.width - kMargin;

    // For a row 370 wide the line gets 360 and the text 350, starting at x = 5.
    AddCutText(this, m_ChatText.szText,
               {look.fontSize, look.color, look.inSystemFont ? kSystem : kRegular, kLeft},
               {kMargin / 2, size.height / 2}, width - kMargin);

    Sprite* line = AddFrame(this, look.line, {size.width / 2, 0});
    line->setStretchEnabled(true);
    line->setContentSize({width, line->getContentSize().height});

    // The list only notices rows in which something takes the touch.
    PutAt(this, CreateEmptyButton(size, "cover", {}), MiddleOf(*this));
}
