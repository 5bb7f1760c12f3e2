/*
 * Fills a list from the kept chat lines, appends later ones, and uses m_pPlaying, the voice row
 * tapped last, to stop the old row when another is tapped.
 */
#include "app/table/Chat_HistoryUI.h"

#include "common/pieces/Pieces.h"

void Chat_HistoryUI::onEnter() {
    PZGameLayer::onEnter();
    m_pList = AddVerticalList(this, m_size);
    for (const HistoryChat& chat : ChatData::GetInstance()->m_vcHistory) AddChatItem(chat);
}

void Chat_HistoryUI::AddChatItem(const HistoryChat& chat) {
    constexpr size_t kMostRows = 64;
    if (!m_pList) return;
    m_pList->pushBackCustomItem(Chat_SliderItem::CreateItem(
        m_size.width, chat, [this](Chat_SliderItem* item) { OnVoiceTapped(item); }));
    if (m_pList->getItems().size() > kMostRows) m_pList->removeItem(0);
    m_pList->jumpToBottom();
}

void Chat_HistoryUI::RemoveAllItem() {
    if (m_pList) m_pList->removeAllItems();
}

void Chat_HistoryUI::OnVoiceTapped(Chat_SliderItem* item) {
    // Read before the old row is stopped: if it is the same row, it would then look idle, and a
    // second tap would start it again instead of stopping it.
    const bool plays = !item->IsPlaying();
    if (m_pPlaying) m_pPlaying->PlaySoundAni(false);
    item->PlaySoundAni(plays);
    m_pPlaying = item;
}

void Chat_HistoryUI::StopSoundAni(const std::string& name) {
    if (IfSoundPlay() && name.find(m_pPlaying->GetVoice()) != std::string::npos)
        m_pPlaying->PlaySoundAni(false);
}
