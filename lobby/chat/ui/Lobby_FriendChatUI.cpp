#include "lobby/chat/ui/Lobby_FriendChatUI.h"

#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/ChannelViews.h"
#include "lobby/chat/ui/Lobby_ChatLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/hooks/FriendsHooks.h"

Lobby_FriendChatUI::Lobby_FriendChatUI() : PartnerView(LobbyChat().m_vcFriendChatUser, {280, 110}) {}

void Lobby_FriendChatUI::onEnter() {
    PZGameLayer::onEnter();
    m_pTalk = PutAt(this, Lobby_MassChatUI::create({804, 548}), {280, 0});
    m_pRows = AddVerticalList(AddStretched(this, "XK_chat_group_bg.png", {}, {-10, -2},
                                           {.anchor = kLowerLeft, .insets = {20, 18, 2, 2}}),
                              {280, 553});
    std::ranges::stable_sort(m_partners, Lobby_ChatManage::SortFriendChatUserInfo);
}

CM_PrivateUserInfo Lobby_FriendChatUI::RowInfo(const CM_ChatUserInfo& partner) const {
    CM_PrivateUserInfo info = PartnerView::RowInfo(partner);
    info.m_iOnlineState = partner.m_iOnlinePlace;
    info.m_iFriendFlag = 1;
    return info;
}

void Lobby_FriendChatUI::RefreshFriendOnline(int userId, int state) {
    if (Lobby_ChatUserInfoItem* row = RowOf(userId)) row->SetOnlineState(state);
}

void Lobby_FriendChatUI::CallBackShowChooseLayer(const CM_PrivateUserInfo& partner, const Vec2&) {
    const CLGameFriendInfo* info = Lobby_ChatManage::GetGameFriendInfo(partner.m_iUserID);
    Lobby_ChatLayer* window = Lobby_ChatLayer::shared();
    if (!info || !window) return;
    const auto chosen = [view = WeakRef(this), partner](int choice) {
        if (view) view->CallBackChooseType(partner, choice);
    };
    if (Node* card = FriendsHooks::friendCard(*info, chosen)) window->addChild(card);
}

void Lobby_FriendChatUI::CallBackChooseType(const ChatPerson& partner, int choice) {
    enum { kDelete = 1, kBlock = 2, kShowBlacklist = 4 };
    Lobby_ChatLayer* window = Lobby_ChatLayer::shared();
    const int userId = partner.m_iUserID;
    if (!window) return;
    if (choice == kShowBlacklist) window->ShowCurView(Lobby_ChatLayer::kBlacklistView);
    const auto ask = [userId](int relation) {
        return [=] { return Logic().SendSetGameFriendRelationReq(relation, userId); };
    };
    const auto blocked = [=, this] {
        window->BlockPlayer(partner, Lobby_BlacklistUI::kFriends);
        if (Lobby_ChatUserInfoItem* row = RowOf(userId)) row->SetBlackState(1);
    };
    const auto deleted = [=, this] {
        LobbyChat().DeleteFriendBlacklist(userId);
        LobbyChat().ForgetFormerFriends();
        RemoveRowOf(userId);
    };
    if (choice == kBlock) RunBlocking(window, ask(VK_LogicLayer::kFriendBlock), blocked);
    if (choice == kDelete) RunBlocking(window, ask(VK_LogicLayer::kFriendDelete), deleted);
}
