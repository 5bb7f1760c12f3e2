#include "lobby/friends/VK_QvFriendInfoItem.h"

#include "lobby/friends/VK_QvFriendLayer.h"

// Its disabled look has a sign on it.
static ui::Button* CreateSignedButton(const std::string& picture, const std::string& sign,
                                      const std::string& name, Click click) {
    ui::Button* button = CreateButton(picture, name, std::move(click));
    button->loadTextureDisabled(picture, ui::TextureResType::Plist);
    if (Sprite* disabled = button->GetBtnSpritePointer().back())
        AddFrame(disabled, sign, MiddleOf(*disabled));
    return button;
}

void VK_QvFriendInfoItem::BuildRightHalf() {
    using Item = VK_QvFriendInfoItem;
    m_pBtnGift = CreateSignedButton("XK_friend_btn_gift.png", "XK_friend_btn_gift_zz.png", "BtnGift",
                                    Calls(this, &Item::onBtnSendGift));
    std::vector<ui::Button*> buttons = {m_pBtnGift};
    if (VK_LogicLayer::IFShowSendMoney())
        buttons.push_back(
            CreateButton("XK_friend_btn_give.png", "BtnCoins", Calls(this, &Item::onBtnSendMoney)));
    if (VK_LogicLayer::IFShowLobbyChat()) {
        m_pBtnChat = CreateSignedButton("XK_friend_btn_chat.png", "VZ_hy_btn_lt02.png", "BtnChat",
                                        Calls(this, &Item::onBtnChat));
        buttons.push_back(m_pBtnChat);
    }
    // By their number: where the first one stands, and how far each next one to its left.
    constexpr std::pair<float, float> kPlaces[] = {{720, 110}, {740, 80}, {764, 70}};
    const auto [first, step] = kPlaces[buttons.size() - 1];
    for (size_t i = 0; i < buttons.size(); ++i) PutAt(this, buttons[i], At(first - step * i));

    ui::Button* details = CreateButton("VK_lb_infor.png", "BtnDetails", Calls(this, &Item::onBtnShowDetails),
                                       {.scale = 0.75f, .zoom = 0});
    details->setOpacity(0);
    PutAt(this, details, At(65));
    ShowState();
}

void VK_QvFriendInfoItem::ShowState() {
    m_pBtnGift->setEnabled(m_FriendInfo.iGiveFlag != 1);
    if (m_pBtnChat) m_pBtnChat->setEnabled(m_FriendInfo.iBlackFlag != 1);
    ShowWhereabouts(416, m_FriendInfo.iOnlineState, m_FriendInfo.iLastOnlineTime);
}

void VK_QvFriendInfoItem::onBtnSendMoney() {
    Logic().m_SendMoneyToUser = {.iUserId = UserId(),
                                 .szNickName = std::string_view(m_FriendInfo.szNickName),
                                 .iHeadImg = m_FriendInfo.iHeadID,
                                 .iLevel = m_FriendInfo.iLevel,
                                 .iSex = m_FriendInfo.iSex};
    GoTo(VK_QvFriendLayer::kSendCoins);
}

void VK_QvFriendInfoItem::onBtnChat() { GoTo(VK_QvFriendLayer::kPrivateChat); }

void VK_QvFriendInfoItem::GoTo(int otherLayer) {
    PlayClick();
    if (auto* window = VK_QvFriendLayer::sharedFriendLayer()) window->ShowOtherLayer(otherLayer, UserId());
}

void VK_QvFriendInfoItem::onBtnShowDetails() {
    PlayClick();
    if (auto* window = VK_QvFriendLayer::sharedFriendLayer())
        window->ShowUserDetails(VK_QvFriendLayer::kGameFriendCard, UserId());
}
