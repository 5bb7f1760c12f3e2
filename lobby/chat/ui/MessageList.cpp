#include "lobby/chat/ui/MessageList.h"

#include "app/GameSceneBase.h"
#include "common/pieces/Pieces.h"
#include "lobby/chat/ui/ChoiceMenus.h"
#include "lobby/chat/ui/Lobby_ChatLayer.h"
#include "lobby/chat/ui/MessageCell.h"
#include "lobby/logic/Shorthands.h"

void MessageList::onEnter() {
    PZGameLayer::onEnter();
    m_pList = AddVerticalList(this, m_size);
    m_pList->setName("MessageList");
    m_pList->setInertiaSpeedScale(0.5f);
    m_pList->setInertiaTimeScale(0.2f);
    m_pList->addEventListener(
        [this](Ref*, ui::ScrollView::EventType type) { CallBackScrollViewEvent(type); });

    m_pBtnNewMsg =
        CreateButton("VK_chat_newmessage.png", "BtnNewMsg", [this] { OnBtnShowNewMsg(); }, {.zoom = 0});
    PutAt(this, m_pBtnNewMsg, {m_size.width - WidthOf(m_pBtnNewMsg) / 2 - 5, 34});
    m_pNewCount = AddText(m_pBtnNewMsg, {}, {30, {255, 150, 153}, kSystem}, {72, 34});
    SetNewCount(0);
}

void MessageList::OnReceiveNewMessage(const CM_ChatMsgInfo& message) {
    if (message.m_strContent.empty()) return;
    if (message.m_bNewSend) Follow();
    const bool isFull = !m_bFollow && m_pList->getItems().size() >= kMostWhileReading;
    isFull ? Postpone(message) : AddChatItem(message);
    if (m_pList->getInnerContainerSize().height > m_size.height) SetNewCount(m_bFollow ? 0 : m_iNewCount + 1);
}

// A list that grows keeps what is seen in its place, so nothing moves or goes while the player reads.
void MessageList::AddChatItem(const CM_ChatMsgInfo& message) {
    MessageCell* cell = CreateCell(message);
    if (message.m_iChatType == m_iKind && !message.m_bMyself)
        cell->SetCallBackInfo(
            [this](const CM_ChatMsgInfo& told, const Vec2& point) { CallbackChatUserInfo(told, point); });
    m_pList->pushBackCustomItem(cell);
    if (!m_bFollow) return;
    while (m_pList->getItems().size() > kMostItems) m_pList->removeItem(0);
    m_pList->jumpToBottom();
}

void MessageList::Postpone(const CM_ChatMsgInfo& message) {
    m_postponed.push_back(message);
    if (m_postponed.size() > kMostItems) m_postponed.pop_front();
}

void MessageList::Follow() {
    m_bFollow = true;
    for (const CM_ChatMsgInfo& message : std::exchange(m_postponed, {})) AddChatItem(message);
}

void MessageList::RemoveAllItem() {
    m_postponed.clear();
    m_pList->removeAllItems();
    OnBtnShowNewMsg();
}

void MessageList::SetNewCount(int count) {
    m_iNewCount = count;
    m_pBtnNewMsg->setVisible(count > 0);
    m_pNewCount->setString(std::to_string(count));
}

void MessageList::CallBackScrollViewEvent(ui::ScrollView::EventType type) {
    if (type == ui::ScrollView::EventType::Scrolling) m_bFollow = false;
    if (type != ui::ScrollView::EventType::BounceBottom) return;
    Follow();
    SetNewCount(0);
}

void MessageList::OnBtnShowNewMsg() {
    Follow();
    SetNewCount(0);
    m_pList->jumpToBottom();
}

void MessageList::CallbackChatUserInfo(const CM_ChatMsgInfo& message, const Vec2& point) {
    m_bFollow = false;
    PlayClick();
    make<Lobby_ChooseUI>()->OpenIn(this, point,
                                   [this, message](int choice) { CallBackChooseType(message, choice); });
}

void MessageList::CallBackChooseType(const CM_ChatMsgInfo& message, int choice) {
    constexpr int kBlockQuestionText = 195;
    Lobby_ChatLayer* window = Lobby_ChatLayer::shared();
    if (!window) return;
    switch (choice) {
        case PlayerMenu::kAddFriend: return window->CallbackShowUserDetailInfo(message.m_iUserID);
        case PlayerMenu::kMiddleChoice:
            window->SetPrivateView(message);
            return window->ShowCurView(Lobby_ChatLayer::kPrivateView);
        case PlayerMenu::kBlacklist:
            const Job block = [window, message](Ref*) { window->BlockPlayer(message); };
            const std::string question = FormatText(LobbyText(kBlockQuestionText), message.m_strNickName);
            return GameSceneBase::ShowMsgBox(0, question, kMsgAskPlain, window, block);
    }
}
