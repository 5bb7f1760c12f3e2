#include "app/table/Chat_QuickTextSliderItem.h"

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"

Chat_QuickTextSliderItem* Chat_QuickTextSliderItem::CreateItem(const Size& size, const QuickTextLook& look,
                                                               const ChatTextInfo& phrase) {
    auto* row = make<Chat_QuickTextSliderItem>();
    row->m_ChatText = phrase;
    row->setContentSize(size);
    row->AddElements(look);
    return row;
}

void Chat_QuickTextSliderItem::AddElements(const QuickTextLook& look) {
    constexpr float kMargin = 10;
    const Size size = getContentSize();
    const float width = size.width - kMargin;

    Label* label = ComMethod::CreateThaiDefaultTTFLabel(m_ChatText.szText, look.fontSize,
                                                        TextHAlignment::Left, look.inSystemFont);
    label->setColor(look.color);
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(kMargin / 2, size.height / 2);
    BaseGlobal::CutTTFWidth(label, width - kMargin);
    addChild(label);

    Sprite* line = Sprite::createWithSpriteFrameName(look.line);
    line->setStretchEnabled(true);
    line->setContentSize({width, line->getContentSize().height});
    line->setPosition(size.width / 2, 0);
    addChild(line);

    // The list only notices rows in which something takes the touch.
    ui::Button* cover = ui::Button::create();
    cover->setContentSize(size);
    cover->setPosition(size.width / 2, size.height / 2);
    addChild(cover);
}
