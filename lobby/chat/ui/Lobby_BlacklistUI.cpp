#include "lobby/chat/ui/Lobby_BlacklistUI.h"

#include "common/PZTwoBtn.h"
#include "common/messages/RunBlocking.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/ChatParts.h"
#include "lobby/chat/ui/Lobby_BlackUserInfoItem.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr Size kBlacklistSize{900, 514}, kBlockedItemSize{368, 112};

const std::vector<CM_BlacklistUserInfo>& BlockedOf(Lobby_BlacklistUI::Group group) {
    return group == Lobby_BlacklistUI::kFriends ? LobbyChat().m_vcFriendBlacklist : LobbyChat().m_vcBlacklist;
}

}  // namespace

void Lobby_BlacklistUI::onEnter() {
    PZGameLayer::onEnter();
    AddGroupButtons();
    for (const Group group : {kFriends, kStrangers}) AddList(group);
    ShowCurView(BlockedOf(kStrangers).empty() && !BlockedOf(kFriends).empty() ? kFriends : kStrangers);
}

void Lobby_BlacklistUI::AddGroupButtons() {
    Node* column = AddSideColumn(this);
    for (const auto& [group, title, y] :
         {std::tuple{kFriends, "friend", 349.f}, {kStrangers, "stranger", 439.f}}) {
        const auto selected = [this, group = group](PZTwoBtn*) {
            PlayClick();
            ShowCurView(group);
        };
        m_pBtnGroup[group] =
            PZTwoBtn::Create({284, 90}, {{}, FormatText("VK_chat_group_%s_2.png", title)},
                             {"VK_chat_group_xz.png", FormatText("VK_chat_group_%s_1.png", title)}, selected);
        PutAt(column, m_pBtnGroup[group], {3, y});
    }
    AddFrame(column, "VK_chat_group_fgx.png", {144, 438});
}

void Lobby_BlacklistUI::AddList(Group group) {
    constexpr float kStagger = 0.01f;
    ui::ScrollView* list = m_pList[group] = PutAt(this, ui::ScrollView::create(), {270, 24});
    list->setContentSize(kBlacklistSize);
    list->setBounceEnabled(true);
    list->setScrollBarEnabled(false);
    for (const CM_BlacklistUserInfo& user : BlockedOf(group))
        AddItem(user, group, kStagger * list->getChildrenCount());
    ResetAllUserInfoPos(group);
}

void Lobby_BlacklistUI::AddItem(const CM_BlacklistUserInfo& user, Group group, float delay) {
    auto* item = make<Lobby_BlackUserInfoItem>();
    item->InitInfo(user, kBlockedItemSize, delay);
    item->SetCallBackInfo([this, group](int userId) { CallBackRemoveBlackUser(userId, group); });
    item->setAnchorPoint(kLowerLeft);
    m_pList[group]->addChild(item, 0, user.m_iUserID);
}

void Lobby_BlacklistUI::AddBlacklistUser(const CM_BlacklistUserInfo& user, Group group) {
    AddItem(user, group, 0);
    ResetAllUserInfoPos(group);
}

void Lobby_BlacklistUI::ShowCurView(Group group) {
    for (const Group each : {kFriends, kStrangers}) {
        m_pList[each]->setVisible(each == group);
        m_pBtnGroup[each]->SetIsSelected(each == group);
    }
}

void Lobby_BlacklistUI::ResetAllUserInfoPos(Group group) {
    constexpr float kMargin = 30, kGap = 24, kColumnStep = kBlockedItemSize.width + kGap,
                    kRowStep = kBlockedItemSize.height + kGap;
    const auto& users = BlockedOf(group);
    const int count = static_cast<int>(users.size()), rows = (count + 1) / 2;
    const float height = std::max(kBlacklistSize.height, kMargin + kRowStep * rows);
    m_pList[group]->setInnerContainerSize({kBlacklistSize.width, height});
    const float top = height - kBlockedItemSize.height - kMargin;
    for (int i = 0; i < count; ++i) {
        if (Node* item = m_pList[group]->getChildByTag(users[i].m_iUserID))
            item->setPosition(67 + kColumnStep * (i % 2), top - kRowStep * (i / 2));
    }
}

void Lobby_BlacklistUI::CallBackRemoveBlackUser(int userId, Group group) {
    const int result = group == kFriends ? LobbyChat().DeleteFriendBlacklist(userId) : 0;
    if (result != 0) return ShowRefusal(this, WithText(result));
    if (group == kStrangers && !LobbyChat().DeleteBlacklistUserInfo(User().iUserID, userId)) return;
    m_pList[group]->removeChildByTag(userId);
    ResetAllUserInfoPos(group);
}
