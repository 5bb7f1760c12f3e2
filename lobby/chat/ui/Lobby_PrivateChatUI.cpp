#include "lobby/chat/ui/Lobby_PrivateChatUI.h"

#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/ChannelViews.h"
#include "lobby/chat/ui/ChatParts.h"
#include "lobby/chat/ui/ChoiceMenus.h"
#include "lobby/chat/ui/Lobby_ChatLayer.h"
#include "lobby/logic/Shorthands.h"

Lobby_PrivateChatUI::Lobby_PrivateChatUI() : PartnerView(LobbyChat().m_vcPrivateUser, {280, 90}) {}

void Lobby_PrivateChatUI::onEnter() {
    PZGameLayer::onEnter();
    m_pTalk = PutAt(this, Lobby_MassChatUI::create({872, 514}), {280, 27});
    m_pRows = AddVerticalList(AddSideColumn(this), {284, 524}, {5, 5});
    SortPartners();
}

// The open talk stays first, so that the latest ones are in sight with it.
void Lobby_PrivateChatUI::SortPartners() {
    std::ranges::stable_sort(m_partners, Lobby_ChatManage::SortChatUserInfo);
    std::ranges::stable_partition(
        m_partners, [this](int userId) { return userId == CurrentPartner(); }, &CM_ChatUserInfo::m_iUserID);
}

void Lobby_PrivateChatUI::ShowPrivateChatUI() {
    if (m_partners.empty()) return;
    CM_ChatUserInfo* current = FindChatUser(m_partners, CurrentPartner());
    if (current && std::exchange(current->m_iNewMsgNum, 0) > 0) current->m_iLastTime = WallSeconds();
    if (LobbyChat().HasUnreadPrivateMsg()) {
        m_pRows->removeAllItems();
        SortPartners();
    }
    const bool isAnew = RowCount() == 0;
    AddMissingRows();
    if (isAnew) ShowTalk(RowToShow());
}

// The current partner's, else the first with something unread, else the first.
Lobby_ChatUserInfoItem* Lobby_PrivateChatUI::RowToShow() const {
    if (Lobby_ChatUserInfoItem* current = RowOf(CurrentPartner())) return current;
    for (int i = 0; i < RowCount(); ++i)
        if (Row(i)->Partner().m_iNewMsgNum > 0) return Row(i);
    return Row(0);
}

void Lobby_PrivateChatUI::OnReceiveNewMessage(const CM_ChatMsgInfo& message) {
    const int sender = message.m_iUserID;
    if (message.m_strContent.empty() || sender < 1) return;
    if (sender == CurrentPartner() || message.m_bMyself) {
        m_pTalk->OnReceiveNewMessage(message);
        CM_ChatUserInfo* current = FindChatUser(m_partners, CurrentPartner());
        if (current && isVisible()) current->m_iNewMsgNum = 0;
    } else if (Lobby_ChatUserInfoItem* row = RowOf(sender)) {
        row->AddNewMsgNum(1);
    } else if (isVisible()) {
        AddUserItem({message, 1}, false);
        if (CurrentPartner() == 0) CallBackClickItem(Row(0));
    }
}

void Lobby_PrivateChatUI::AddUserMassToPrivate(const CM_ChatMsgInfo& sender) {
    const bool isOther = sender.m_iUserID >= 1 && sender.m_iUserID != CurrentPartner();
    PartnerView::AddUserMassToPrivate(sender);
    if (isOther) LobbyChat().WritePrivateUserInfo(User().iUserID, sender);
}

void Lobby_PrivateChatUI::CallBackShowChooseLayer(const CM_PrivateUserInfo& partner, const Vec2& point) {
    make<Lobby_PrivateChooseUI>()->OpenIn(
        this, point, [this, partner](int choice) { CallBackChooseType(partner, choice); });
}

void Lobby_PrivateChatUI::CallBackChooseType(const ChatPerson& partner, int choice) {
    Lobby_ChatLayer* window = Lobby_ChatLayer::shared();
    if (!window) return;
    if (choice == PlayerMenu::kAddFriend) return window->CallbackShowUserDetailInfo(partner.m_iUserID);
    if (choice == PlayerMenu::kBlacklist) return window->BlockPlayer(partner);
    DeleteTalk(partner.m_iUserID);
}

void Lobby_PrivateChatUI::DeleteTalk(int userId) {
    LobbyChat().DeletePrivateUserInfo(User().iUserID, userId);
    RemoveRowOf(userId);
}
