#include "slots/online/chat/SlotOnline_ChatListUILayer.h"

#include "common/pieces/Pieces.h"
#include "slots/framework/shared/ButtonSound.h"
#include "slots/online/chat/ChatRules.h"
#include "slots/online/chat/SlotOnline_ChatSliderItem.h"
#include "slots/online/chat/SlotOnline_FaceUI.h"
#include "slots/online/table/SlotOnline_GameLogic.h"

namespace SLOTONLINE_NS {

void SlotOnline_ChatListUILayer::onEnter() {
    constexpr Size kList{188, 560};
    constexpr Vec2 kCorner{-96, -275};
    PZGameLayer::onEnter();
    m_pList = AddVerticalList(this, kList, kCorner);
    m_pList->setName("ChatSideList");
    m_pList->setTouchEnabled(false);
    const auto openChat = [this](Ref*) { OnBtnChat(); };
    PutAt(this, CreateEmptyButton(kList, "BtnChatArea", openChat), kCorner)->setAnchorPoint({});
    PutAt(this, CreateButton("Slot_4P_btn_bq.png", "BtnQuickFace", [this] { OnBtnFace(); }), {-40, -325});
    PutAt(this, CreateButton("Slot_4P_btn_chat.png", "BtnChat", openChat), {40, -325});
}

void SlotOnline_ChatListUILayer::OnReceiveNewMessage(const SlotOnline_ChatMsgInfo& line) {
    constexpr size_t kMostItems = 20;
    if (!m_pList || line.m_strContent.empty()) return;
    auto* item = SlotOnline_ChatSliderItem::create({188, 60}, line);
    item->setChatStyle({.headX = 20, .nameX = 40, .fontSize = 16, .textMargin = 52, .isSingleLine = true});
    m_pList->pushBackCustomItem(item);
    if (m_pList->getItems().size() > kMostItems) m_pList->removeItem(0);
    m_pList->jumpToBottom();
}

void SlotOnline_ChatListUILayer::OnBtnChat() {
    PlayButtonSound();
    if (m_pRoomLayer) m_pRoomLayer->CallBackOpenChat();
}

void SlotOnline_ChatListUILayer::OnBtnFace() {
    PlayButtonSound();
    SlotOnline_FaceUI::Open(this, {-80, -198}, [this](int index) { CallbackPitchOnFaceID(index); });
}

void SlotOnline_ChatListUILayer::CallbackPitchOnFaceID(int index) {
    removeChildByName(SlotOnline_FaceUI::kName);
    if (MayChat(this, {-120, -250}))
        SlotOnline_GameLogic::shareGameLogic()->SendChatContentMassReq(Lobby_FaceUI::TextOf(index));
}

}  // namespace SLOTONLINE_NS
