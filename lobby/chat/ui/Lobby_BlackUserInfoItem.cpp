#include "lobby/chat/ui/Lobby_BlackUserInfoItem.h"

#include "framework/FormatText.h"
#include "lobby/chat/ui/ChatParts.h"

void Lobby_BlackUserInfoItem::InitInfo(const CM_BlacklistUserInfo& user, const Size& size, float delay) {
    m_user = user;
    setContentSize(size);
    SetDelay(delay);
}

void Lobby_BlackUserInfoItem::Build() {
    const TextLook look = {22, {164, 44, 75}, kSystem, kLeft};
    const auto [width, height] = getContentSize();
    const int userId = m_user.m_iUserID;
    AddStretched(this, "VK_chat_blacklist_bg.png", {width, height}, {}, {.anchor = kLowerLeft});
    const ChatPerson person{
        .m_iUserID = userId, .m_iShowID = m_user.m_iShowID, .m_strHeadUrl = m_user.m_szHeadUrl.Text()};
    AddAvatar(this, person, {.side = height - 40, .frameMargin = 12, .ringScale = (height - 60) / height},
              {62, height / 2});
    AddCutText(this, m_user.m_szNickName.Text(), look, {133, height / 2 + 10}, 140);
    AddText(this, FormatText("ID:%d", userId), look, {133, height / 2 - 15});
    ui::Button* remove = CreateButton("VK_chat_blacklist_btn_qxlh.png", FormatText("BtnUnblock%d", userId),
                                      [this] { onBtnShow(); });
    PutAt(this, remove, {width - 41, height / 2});
}

void Lobby_BlackUserInfoItem::onBtnShow() const {
    PlayClick();
    if (const auto remove = m_fnRemove) remove(m_user.m_iUserID);
}
