#include "app/table/Chat_QuickTextUI.h"

#include "app/BaseGlobal.h"
#include "common/ComMethod.h"
#include "common/VerticalList.h"

void Chat_QuickTextUI::onEnter() {
    PZGameLayer::onEnter();
    ui::ListView* list = AddVerticalList(this, m_size);
    list->addEventListener([this, list](Ref*, ui::ListView::ListEvent event) {
        if (event == ui::ListView::ListEvent::SelectedItemEnd) OnRowSelected(list->getCurSelectedIndex());
    });
    m_pList = list;
    for (const ChatTextInfo& info : m_vcText) list->pushBackCustomItem(MakeRow(info.szText));
}

void Chat_QuickTextUI::setTouchEnabled(bool enabled, bool withoutListener, bool record) {
    PZGameLayer::setTouchEnabled(enabled, withoutListener, record);
    if (m_pList) m_pList->setTouchEnabled(enabled);
}

ui::Widget* Chat_QuickTextUI::MakeRow(const std::string& text) const {
    constexpr float kMargin = 10;
    const Size size{m_size.width, m_size.height / static_cast<float>(m_look.rowsSeen)};
    const float width = size.width - kMargin;
    ui::Widget* row = ui::Widget::create();
    row->setContentSize(size);

    Label* label = ComMethod::CreateThaiDefaultTTFLabel(text, m_look.fontSize);
    label->setColor(m_look.color);
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(kMargin / 2, size.height / 2);
    BaseGlobal::CutTTFWidth(label, width - kMargin);
    row->addChild(label);

    Sprite* line = Sprite::createWithSpriteFrameName(m_look.line);
    line->setStretchEnabled(true);
    line->setContentSize({width, line->getContentSize().height});
    line->setPosition(size.width / 2, 0);
    row->addChild(line);

    // The list only notices rows in which something takes the touch.
    ui::Button* cover = ui::Button::create();
    cover->setContentSize(size);
    cover->setPosition(size.width / 2, size.height / 2);
    row->addChild(cover);
    return row;
}

void Chat_QuickTextUI::OnRowSelected(int row) {
    constexpr float kPause = 3;  // seconds
    removeChildByName("GuideNode");
    if (row == m_iLastRow || row < 0 || row >= static_cast<int>(m_vcText.size())) return;
    if (!m_bReady) return;
    m_iLastRow = row;
    m_bReady = false;
    scheduleOnce(&Chat_QuickTextUI::OnTimerQuickChat, kPause);
    const RefPtr<Chat_QuickTextUI> keep(this);  // the owner may close
    m_onChosen(m_vcText[row]);
}
