// One line of the chat history.
#pragma once

#include <functional>
#include <string>

#include "app/table/ChatData.h"
#include "framework/framework.h"

// Own lines lie on the right, with the head beside them. It is as high as what it shows.
class Chat_SliderItem : public ui::Widget {
public:
    // `onVoice` hears the taps on a voice message, whose name is the chat's text.
    using VoiceCallback = std::function<void(Chat_SliderItem* item)>;
    static Chat_SliderItem* CreateItem(float width, const HistoryChat& chat, VoiceCallback onVoice) {
        return make<Chat_SliderItem>(width, chat, std::move(onVoice));
    }
    Chat_SliderItem(float width, const HistoryChat& chat, VoiceCallback onVoice);

    // Shows that the voice is heard, which somebody else plays.
    void PlaySoundAni(bool play);
    bool IsPlaying() const { return m_bPlaying; }
    const std::string& GetVoice() const { return m_chat.szText; }

private:
    // A point that far from the head's side, and that far below the top.
    Vec2 Place(float fromSide, float fromTop) const;
    // What lies there with its upper corner of that side.
    void Hang(Node* node, float fromSide, float fromTop, int zOrder = 0);
    void SetHeight(float height);
    void AddHead();
    void AddLabel();
    void AddFace();
    void AddSound();
    Sprite* AddBubble(const Size& inner, float top);

    const HistoryChat m_chat;
    const VoiceCallback m_onVoice;
    const bool m_bOwn, m_bSecondSet;
    bool m_bPlaying = false;
    Sprite* m_pVoiceIcon = nullptr;
    ProgressTimer* m_pVoiceBar = nullptr;
};
