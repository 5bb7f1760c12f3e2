#include "lobby/news/popups/VK_ContentLayer.h"

#include "framework/Text.h"
#include "lobby/news/shared/NewsParts.h"

void VK_ContentLayer::onEnter() {
    PZGameLayer::onEnter();
    std::string lines;
    for (const std::string& line : CutString(m_strText, "!@"))
        if (!line.empty()) lines += (lines.empty() ? "" : "\n") + line;
    Label* label = CreateText(lines, {.size = m_fFontSize, .color = kNewsTextColor, .anchor = kTopLeft});
    label->setWidth(m_area.size.width);
    const Size size = label->getContentSize();
    if (size.height > m_area.size.height)
        PutAt(AddScrollView(size), label, {0, size.height});
    else
        PutAt(this, label, {m_area.getMinX(), m_area.getMaxY()});
}

Node* VK_ContentLayer::AddScrollView(const Size& inner) {
    ui::ScrollView* view = ui::ScrollView::create();
    view->setDirection(ui::ScrollView::Direction::Vertical);
    view->setContentSize(m_area.size);
    view->setInnerContainerSize(inner);
    view->setBounceEnabled(true);
    view->setScrollBarEnabled(false);
    view->setVerticalOutOfBoundsLimits(40, 40);
    return PutAt(this, view, m_area.origin);
}
