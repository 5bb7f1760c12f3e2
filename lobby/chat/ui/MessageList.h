// The messages of a channel or of one talk, the newest at the bottom.
#pragma once

#include <deque>

#include "framework/PZGameLayer.h"
#include "lobby/chat/ChatRecords.h"

class MessageCell;

// Follows the newest message until the player scrolls or opens a menu; then a button counts what comes, and
// from some hundred lines on, new ones show only when he's back at the end. Other players' pictures open a
// menu, unless the list shows a private talk.
class MessageList : public PZGameLayer {
public:
    static constexpr size_t kMostItems = 100;  // while it follows

    virtual void OnReceiveNewMessage(const CM_ChatMsgInfo& message);
    void RemoveAllItem();
    // From the next message on.
    void Follow();

    void onEnter() override;

protected:
    static constexpr float kCellHeight = 90;

    // `kind` is that of its channel.
    MessageList(const Size& size, int kind) : m_size(size), m_iKind(kind) {}
    virtual MessageCell* CreateCell(const CM_ChatMsgInfo& message) const = 0;

    const Size m_size;

private:
    static constexpr size_t kMostWhileReading = 300;

    void AddChatItem(const CM_ChatMsgInfo& message);
    void Postpone(const CM_ChatMsgInfo& message);
    void SetNewCount(int count);
    void CallBackScrollViewEvent(ui::ScrollView::EventType type);
    void OnBtnShowNewMsg();
    void CallbackChatUserInfo(const CM_ChatMsgInfo& message, const Vec2& point);
    void CallBackChooseType(const CM_ChatMsgInfo& message, int choice);

    const int m_iKind;
    ui::ListView* m_pList = nullptr;
    bool m_bFollow = true;
    std::deque<CM_ChatMsgInfo> m_postponed;  // the latest of those that don't show yet
    int m_iNewCount = 0;
    ui::Button* m_pBtnNewMsg = nullptr;
    Label* m_pNewCount = nullptr;
};
