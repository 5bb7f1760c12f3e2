/*
 * Shows the phrases as list rows and passes a tapped one to the owner, held back by m_bReady,
 * which a timer sets again, and by m_iLastRow.
 */
#include "app/table/Chat_QuickTextUI.h"

#include "common/pieces/Pieces.h"

void Chat_QuickTextUI::onEnter() {
    PZGameLayer::onEnter();
    ui::ListView* list = AddVerticalList(this, m_size);
    list->addEventListener([this, list](Ref*, ui::ListView::ListEvent event) {
        if (event == ui::ListView::ListEvent::SelectedItemEnd) OnRowSelected(list->getCurSelectedIndex());
    });
    m_pList = list;
    // With a height of 540 and 9 rows seen, each row is 60 high.
    const Size rowSize{m_size.width, m_size.height / static_cast<float>(m_look.rowsSeen)};
    for (const ChatTextInfo& info : m_vcText)
        list->pushBackCustomItem(Chat_QuickTextSliderItem::CreateItem(rowSize, m_look, info));
}

void Chat_QuickTextUI::setTouchEnabled(bool enabled, bool withoutListener, bool record) {
    PZGameLayer::setTouchEnabled(enabled, withoutListener, record);
    if (m_pList) m_pList->setTouchEnabled(enabled);
}

void Chat_QuickTextUI::OnRowSelected(int row) {
    removeChildByName("GuideNode");
    const auto* item = dynamic_cast<Chat_QuickTextSliderItem*>(m_pList->getItem(row));
    if (!item || row == m_iLastRow || !m_bReady) return;
    // Set only for taps that pass, so a phrase tapped during the pause can be tapped again after
    // it.
    m_iLastRow = row;
    CallBackSliderItemSelected(item);
}

void Chat_QuickTextUI::CallBackSliderItemSelected(const Chat_QuickTextSliderItem* row) {
    constexpr float kPause = 3;  // seconds
    if (!std::exchange(m_bReady, false)) return;
    scheduleOnce(&Chat_QuickTextUI::OnTimerQuickChat, kPause);
    const RefPtr<Chat_QuickTextUI> keep(this);  // the owner may close
    // The copy keeps the phrase alive even if the callback closes the panel and its rows go.
    m_onChosen(ChatTextInfo(row->m_ChatText));
}
