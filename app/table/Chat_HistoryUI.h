// What was said at the table, the latest at the bottom.
#pragma once

#include <string>

#include "app/table/Chat_SliderItem.h"
#include "framework/PZGameLayer.h"

// Begins with what ChatData has kept. Tapping a voice message shows it as playing; the owner plays it.
class Chat_HistoryUI : public PZGameLayer {
public:
    static Chat_HistoryUI* CreateView(const Size& size) { return make<Chat_HistoryUI>(size); }
    explicit Chat_HistoryUI(const Size& size) : m_size(size) {}
    void onEnter() override;

    // The list keeps the last 64.
    void AddChatItem(const HistoryChat& chat);
    void RemoveAllItem();
    // The voice with that name, or with a name that is part of it, has ended.
    void StopSoundAni(const std::string& name);
    bool IfSoundPlay() const { return m_pPlaying && m_pPlaying->IsPlaying(); }

private:
    void OnVoiceTapped(Chat_SliderItem* item);

    const Size m_size;
    WeakRef<ui::ListView> m_pList;
    WeakRef<Chat_SliderItem> m_pPlaying;
};
