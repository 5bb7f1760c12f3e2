#include "lobby/chat/ui/Lobby_ChatUserInfoItem.h"

#include "common/pictures/RaVuzo_DedeViri.h"
#include "framework/FormatText.h"
#include "lobby/chat/ui/ChatParts.h"

namespace {

AvatarStyle LookInRow(const ChatPerson& partner) {
    constexpr int kFirstVipFrame = 100;
    if (partner.m_iShowPropID <= 0 && partner.m_iVipLevel <= 0) return {};
    return {.frameType = RaVuzo_DedeViri::GetUserIconKuanType(partner.m_iVipLevel, kFirstVipFrame),
            .frameMargin = 24,
            .framePropMargin = partner.m_iShowPropID > 0 ? 24.f : 30.f};
}

}  // namespace

void Lobby_ChatUserInfoItem::InitInfo(const CM_PrivateUserInfo& partner, const Size& size, float delay) {
    m_partner = partner;
    setContentSize(size);
    SetDelay(delay);
}

void Lobby_ChatUserInfoItem::Build() {
    const float middle = getContentSize().height / 2;
    m_pHighlight = AddStretched(this, "VK_chat_group_xz.png", {}, {0, 3}, {.anchor = kLowerLeft});
    AddFrame(this, "VK_chat_group_fgx.png", {}, {.anchor = kLowerLeft});
    m_pAvatar = AddAvatar(this, m_partner, LookInRow(m_partner), {57, middle});

    m_pName = AddGroup(this, {7, 0});
    m_pName->setCascadeColorEnabled(true);
    m_pNick = AddCutText(m_pName, m_partner.m_strNickName, {.size = 20, .font = kSystem, .anchor = kLeft},
                         {100, middle + 10}, 140);
    m_pNick->setName("pLabelNick");

    m_pBadge = AddFrame(this, "XK_chat_icon_hd.png", {82, middle + 25},
                        {.name = FormatText("Unread%d", m_partner.m_iUserID)});
    m_pUnread = AddText(m_pBadge, {}, {.size = 20, .font = kSystem}, MiddleOf(*m_pBadge));

    const std::string name = FormatText("BtnPartner%d", m_partner.m_iUserID);
    PutAt(this, CreateEmptyButton(getContentSize(), name, [this] { onBtnShow(); }), MiddleOf(*this));
    Refresh();
}

void Lobby_ChatUserInfoItem::Refresh() {
    constexpr int kMostShown = 99;
    if (!IsBuilt()) return;
    const int unread = m_partner.m_iNewMsgNum;
    const bool isOnline = m_partner.m_iOnlineState > 0;
    m_pHighlight->setVisible(m_bSelected);
    m_pNick->setColor(m_bSelected ? Color3B(255, 242, 128) : Color3B(205, 133, 63));
    m_pBadge->setVisible(unread > 0);
    m_pUnread->setString(unread > kMostShown ? "..." : std::to_string(unread));
    m_pAvatar->setUserIconMask(!isOnline);
    m_pName->setColor(isOnline ? Color3B::WHITE : Color3B(180, 180, 180));
}

void Lobby_ChatUserInfoItem::ShowSelected(bool selected) {
    m_bSelected = selected;
    if (selected) {
        m_partner.m_iNewMsgNum = 0;
        BuildOnce();
    }
    Refresh();
}

void Lobby_ChatUserInfoItem::AddNewMsgNum(int count) {
    m_partner.m_iNewMsgNum += count;
    Refresh();
}

void Lobby_ChatUserInfoItem::SetOnlineState(int state) {
    m_partner.m_iOnlineState = state;
    Refresh();
}

void Lobby_ChatUserInfoItem::onBtnShow() {
    PlayClick();
    if (m_bSelected && m_fnMenu) return m_fnMenu(m_partner, convertToWorldSpace({}) + Vec2(-30, -50));
    if (!m_bSelected && m_fnClick) m_fnClick(this);
}
