#include "lobby/friends/FriendListPage.h"

#include "framework/ModalMask.h"
#include "lobby/friends/FriendRules.h"
#include "lobby/friends/VK_QvFriendLayer.h"

using namespace social;

void FriendListPage::SetShown(bool shown) {
    setVisible(shown);
    if (m_pMask) m_pMask->setTouchEnabled(shown);
}

void FriendListPage::AddRoot(const Size& size) {
    m_pRootNode = AddGroup(this);
    m_pRootNode->setContentSize(size);
}

void FriendListPage::AddPanel(Click close) {
    AddSheets(this, {"VK_lb_player_info.plist", "VK_lobby_kuang_commmon.plist"});
    m_pMask = AddModalMask(this);
    Sprite* panel = PutAt(this, Sprite::create("XK_tc_03.png"));
    m_pRootNode = panel;
    PutAt(panel, CreateButton("XK_btn_close.png", "BtnClosePanel", std::move(close), {.scale = 0.85f}),
          {929.52f, 546.05f});
}

void FriendListPage::AddTitle(int text, float fontSize, const Vec2& place) {
    const Label* title = AddText(m_pRootNode.get(), LobbyText(text), {fontSize, {172, 252, 253}}, place);
    const Vec2 side = {title->getContentSize().width / 2 + 30, 0};
    AddFrame(m_pRootNode.get(), "XK_tc_icon.png", place - side)->setScaleX(-1);
    AddFrame(m_pRootNode.get(), "XK_tc_icon.png", place + side);
}

void FriendListPage::ShowAfterRequest(const WebMsgResult& result) {
    if (result.Ok()) return ShowFriendList();
    RefreshShowFriendList();
}

void FriendListPage::ShowPicture(const std::string& frame, const Vec2& place, const std::string& text,
                                 const TextLook& look, float textY) {
    RemovePicture();
    m_pEmptyPic = AddFrame(m_pRootNode.get(), frame, place, {.z = 1});
    Label* label = CreateText(text, look);
    label->setHorizontalAlignment(TextHAlignment::Center);
    AddToPicture(label, {0, textY});
}

void FriendListPage::AddToPicture(Node* node, const Vec2& fromBottomMiddle) {
    PutAt(m_pEmptyPic.get(), node, Vec2(MiddleOf(*m_pEmptyPic.get()).x, 0) + fromBottomMiddle);
}

void FriendListPage::RemovePicture() { Discard(m_pEmptyPic); }

void FriendListPage::AddListFrame(const std::string& frame, const Size& size, const Vec2& place) {
    if (!m_pListBg) m_pListBg = AddStretched(m_pRootNode.get(), frame, size, place);
}

void FriendListPage::NewList(const Size& size, const Vec2& place) {
    RemoveList();
    m_pListView = AddVerticalList(m_pRootNode.get(), size, place);
}

void FriendListPage::RemoveList() { Discard(m_pListView); }

void FriendListPage::AddInSlot(Node* cell, const Size& slot, int tag) {
    cell->setPosition(slot.width / 2, slot.height / 2);
    AddSlot(m_pListView.get(), slot)->addChild(cell, 0, tag);
}

FriendCell* FriendListPage::FindCell(int userId) const {
    if (!m_pListView) return nullptr;
    for (const auto& slot : m_pListView->getItems()) {
        for (const auto& child : slot->getChildren()) {
            auto* cell = dynamic_cast<FriendCell*>(child.get());
            if (cell && cell->UserId() == userId) return cell;
        }
    }
    return nullptr;
}

ui::EditBox* FriendListPage::AddSearchBar(Node* parent, float width, float boxWidth, const Vec2& place,
                                          int hint, int mostCharacters, Click search) {
    constexpr float kHeight = 46;
    Sprite* bar = AddStretched(parent, "XK_friend_ss_bg.png", {width, kHeight}, place, {.anchor = kLeft});
    auto* box = PutAt(bar, make<ui::EditBox>(Size{boxWidth, 52}), {8, kHeight / 2});
    box->setName("SearchBox");
    box->setAnchorPoint(kLeft);
    box->setFont("Arial", 26);
    box->setFontColor(Color4B::WHITE);
    box->setPlaceHolder(LobbyText(hint));
    box->setPlaceholderFontColor({183, 239, 255, 255});
    box->setReturnType(ui::EditBox::ReturnType::Done);
    box->setMaxLength(mostCharacters);
    PutAt(bar,
          CreateButton("XK_friend_btn_YL.png", "BtnSearch", std::move(search),
                       {.icon = "XK_friend_btn_YL_ss.png"}),
          {width - 50, kHeight / 2});
    return box;
}

void FriendListPage::onBtnAddFriend() {
    PlayClick();
    VK_QvFriendLayer* window = VK_QvFriendLayer::sharedFriendLayer();
    if (window && MayAddFriend(window)) window->ShowOtherLayer(VK_QvFriendLayer::kSearchPage, 0);
}

ui::Button* FriendListPage::CreateAddFriendButton(const std::string& picture, const std::string& icon) {
    return CreateButton(picture, "BtnAddFriend", Calls(this, &FriendListPage::onBtnAddFriend),
                        {.icon = icon});
}
