#include "lobby/chat/ui/PartnerView.h"

#include <span>

#include "common/pieces/Pieces.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/ChannelViews.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr int kPartnersInSight = 6;

}  // namespace

CM_PrivateUserInfo PartnerView::RowInfo(const CM_ChatUserInfo& partner) const {
    return {partner, partner.m_iNewMsgNum};
}

void PartnerView::AddUserItem(const CM_ChatUserInfo& partner, bool append) {
    auto* row = make<Lobby_ChatUserInfoItem>();
    row->InitInfo(RowInfo(partner), m_rowSize, append ? DelayedRow::DelayOf(RowCount()) : 0);
    row->SetCallBackInfo([this](Lobby_ChatUserInfoItem* tapped) { CallBackClickItem(tapped); });
    row->SetCallBackInfo2(
        [this](const CM_PrivateUserInfo& info, const Vec2& point) { CallBackShowChooseLayer(info, point); });
    row->setTag(partner.m_iUserID);
    m_pRows->insertCustomItem(row, append ? RowCount() : 0);
}

void PartnerView::AddMissingRows() {
    for (const CM_ChatUserInfo& partner : m_partners)
        if (!RowOf(partner.m_iUserID)) AddUserItem(partner, true);
}

Lobby_ChatUserInfoItem* PartnerView::Row(int index) const {
    return static_cast<Lobby_ChatUserInfoItem*>(m_pRows->getItem(index));
}

Lobby_ChatUserInfoItem* PartnerView::RowOf(int userId) const {
    return m_pRows->child<Lobby_ChatUserInfoItem>(userId);
}

void PartnerView::CallBackClickItem(Lobby_ChatUserInfoItem* row) {
    for (int i = 0; i < RowCount(); ++i) Row(i)->ShowSelected(Row(i) == row);
    const int userId = row->Partner().m_iUserID;
    if (std::exchange(m_iCurUserID, userId) == userId) return;
    m_pTalk->RemoveAllItem();
    CM_ChatUserInfo* partner = FindChatUser(m_partners, userId);
    if (!partner) return;
    partner->m_iNewMsgNum = 0;
    const std::span<const CM_ChatMsgInfo> talk = partner->m_vcMsgInfo;
    for (const CM_ChatMsgInfo& message : talk.last(std::min(talk.size(), MessageList::kMostItems)))
        m_pTalk->OnReceiveNewMessage(message);
}

void PartnerView::AddUserMassToPrivate(const CM_ChatMsgInfo& sender) {
    const int userId = sender.m_iUserID;
    if (userId < 1) return;
    if (RowCount() == 0) AddMissingRows();
    if (!FindChatUser(m_partners, userId)) m_partners.push_back({sender, 0, WallSeconds()});
    if (!RowOf(userId)) AddUserItem(*FindChatUser(m_partners, userId), false);
    ShowTalk(RowOf(userId));
}

void PartnerView::ShowTalk(Lobby_ChatUserInfoItem* row) {
    CallBackClickItem(row);
    m_pRows->jumpToItem(m_pRows->getIndex(row), kLowerLeft, kLowerLeft);
}

void PartnerView::RemoveRowOf(int userId) {
    const int removed = m_pRows->getIndex(RowOf(userId));
    if (removed < 0) return;
    m_pRows->removeItem(removed);
    if (userId != m_iCurUserID) return;
    m_iCurUserID = 0;
    m_pTalk->RemoveAllItem();
    if (!isVisible()) m_pRows->removeAllItems();  // so that the talk is chosen when the player is back
    if (RowCount() == 0) return;
    const int index = std::clamp(removed, 0, RowCount() - 1);
    CallBackClickItem(Row(index));
    if (RowCount() - index > kPartnersInSight) return m_pRows->jumpToItem(index, kTopLeft, kTopLeft);
    if (index >= kPartnersInSight) m_pRows->jumpToItem(index, kLowerLeft, kLowerLeft);
}
