#include "lobby/friends/VK_QvFriendUserDetails.h"

#include "app/Dialogs.h"
#include "common/MoneyText.h"
#include "framework/ModalMask.h"
#include "lobby/friends/FriendCell.h"
#include "lobby/friends/VK_QvFriendLayer.h"
#include "lobby/logic/records/GameNumbers.h"

namespace {

const Rect kGamesArea = {86, 58, 508, 168};
constexpr Color3B kCardBrown = {183, 114, 59};

}  // namespace

void VK_QvFriendUserDetails::initFriendUserDetails(const CLGameFriendInfo& info, Mode mode) {
    m_FriendInfo = info;
    m_iMode = mode;
}

void VK_QvFriendUserDetails::onEnter() {
    constexpr float kLowerEdge = -245;  // of the card, which is too high for kSmallFrame
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "comm_msg_box_word.plist", "VK_lb_player_info.plist"});
    AddModalMask(this);
    Node* frame =
        AddLobbyFrame(this, "VK_grxx_title.png", kHighSmallFrame, WithClick([this] { RemoveSoon(this); }));
    m_pKuangNode = AddGroup(frame, {-kGamesArea.getMidX(), kLowerEdge});
    AddAvatar();
    AddFacts();
    AddButtons();
    addUserGameinfo();
    GrowFrom(frame, 0.45f);
    Logic().SendGetUserGameInfo(m_FriendInfo.iUserID, this);
}

void VK_QvFriendUserDetails::AddAvatar() {
    Sprite* back = AddFrame(m_pKuangNode, "XK_grxx_txbg.png", {177.84f, 333.56f});
    const AvatarFace face = FriendCell::Player::Of(m_FriendInfo).face;
    PutAt(back,
          MakeAvatar(face, {.size = HasVipFrame(face) ? 108.f : 118.f, .plainMargin = 22, .vipMargin = 30}),
          {94, 112});
    AddText(back, FormatText("ID: %d", face.userId), {22, kCardBrown}, {MiddleOf(*back).x - 6, 34});
    AddLevelBadge(m_pKuangNode, m_FriendInfo.iLevel, {220, 310}, 1, {-2, 2});
}

void VK_QvFriendUserDetails::AddFacts() {
    const auto addBox = [this](const char* icon, float y) {
        AddFrame(m_pKuangNode, icon, {325, y});
        return AddStretched(m_pKuangNode, "XK_grxx_bg02.png", {214, 50}, {356, y},
                            {.anchor = kLeft, .insets = {20, 20, 10, 10}});
    };
    Sprite* name = addBox(SexIcon(m_FriendInfo.iSex), 397);
    AddCutText(name, m_FriendInfo.szNickName, {22, kCardBrown, kSystem}, MiddleOf(*name), 178);
    Sprite* coins = addBox("XK_grxx_icon_jb.png", 335);
    AddText(coins, Amount(m_FriendInfo.llMoney, kGrouped), {22, {239, 101, 53}}, MiddleOf(*coins));
}

void VK_QvFriendUserDetails::AddButtons() {
    using Card = VK_QvFriendUserDetails;
    float x = 340;
    const auto add = [&](const char* picture, const char* name, void (Card::*click)()) {
        return PutAt(m_pKuangNode, CreateButton(picture, name, Calls(this, click), {.zoom = 0.08f}),
                     {std::exchange(x, x + 110), 266});
    };
    const bool hasChat = VK_LogicLayer::IFShowLobbyChat();
    if (hasChat) add("XK_grxx_btn_lh.png", "BtnBlockFriend", &Card::onBtnAddBlack);
    add("XK_grxx_btn_shy.png", "BtnDeleteFriend", &Card::onBtnDeleteFriend);
    if (!hasChat) return;
    ui::Button* chat = add("XK_grxx_btn_chat.png", "BtnChatWithFriend", &Card::onBtnChat);
    if (m_FriendInfo.iBlackFlag == 1) chat->AddExtraImgAboveBtn("XK_grxx_icon_jz.png", {54, 25});
}

void VK_QvFriendUserDetails::CallBackHandleWebMsg(int, int result, const std::string&) {
    if (result == 0 && isRunning()) addUserGameinfo();
}

std::string VK_QvFriendUserDetails::getGamePicName(int gameId) {
    const std::string name = FormatText("VZ_grxx_game%d.png", gameId);
    return CreateFrameIfLoaded(name) ? name : std::string();
}

std::string VK_QvFriendUserDetails::GetGameNameStr(int gameId) {
    return gameId == kZuzaduGame ? LobbyText(kTextFirstGameName) : VK_LogicLayer::GetGameName(gameId);
}

void VK_QvFriendUserDetails::addUserGameinfo() {
    const auto known = Logic().m_mapUserGameInfo.find(m_FriendInfo.iUserID);
    if (m_pPager || known == Logic().m_mapUserGameInfo.end() || known->second.second.empty()) return;
    std::vector<int> games;
    for (const OneUserGameInfo& game : known->second.second)
        if (VK_LogicLayer::IfAllowedGameID(game.iGameID)) games.push_back(int{game.iGameID});
    m_iPageNum = static_cast<int>(games.size());

    const float width = kGamesArea.size.width;
    m_pPager = make<CardPager>(m_iPageNum, width, Rect({88, 50}, kGamesArea.size),
                               [this](int page) { EnableArrows(page); });
    m_pKuangNode->addChild(m_pPager);
    Node* area = PutAt(m_pKuangNode, ClippingRectangleNode::create(kGamesArea));
    Vec2 place = {kGamesArea.getMidX(), kGamesArea.getMidY()};
    for (const int game : games) {
        Node* page = AddGroup(area, std::exchange(place, place + Vec2(width, 0)));
        if (const std::string picture = getGamePicName(game); !picture.empty())
            AddFrame(page, picture, {0, 12});
        AddText(page, GetGameNameStr(game), {22, {248, 119, 117}}, {0, -68});
        m_pPager->AddCard(page);
    }
    if (m_iPageNum >= 2) AddArrows();
}

void VK_QvFriendUserDetails::AddArrows() {
    const auto add = [this](const char* name, bool next) {
        const float side = kGamesArea.size.width / 2 + 20;
        const auto turn = [this, next] { m_pPager->PageUpDown(next); };
        return PutAt(m_pKuangNode, CreateButton("XK_grxx_btn_fy.png", name, turn),
                     {kGamesArea.getMidX() + (next ? side : -side), 142});
    };
    m_pBtnUp = add("BtnPageUp", false);
    m_pBtnUp->setScaleX(-1);
    m_pBtnDown = add("BtnPageDown", true);
    EnableArrows(1);
}

void VK_QvFriendUserDetails::EnableArrows(int page) {
    m_pBtnUp->setEnabled(page > 1);
    m_pBtnDown->setEnabled(page < m_iPageNum);
}

void VK_QvFriendUserDetails::onBtnAddBlack() {
    constexpr int kBlockHim = 266;
    PlayClick();
    if (m_FriendInfo.iBlackFlag == 1) return OfferBlacklist();
    Ask(this, LobbyText(kBlockHim), Choosing(kBlock));
}

void VK_QvFriendUserDetails::onBtnDeleteFriend() {
    constexpr int kDeleteHim = 267;
    PlayClick();
    GameSceneBase::ShowMsgBox(0, FormatText(LobbyText(kDeleteHim), m_FriendInfo.szNickName), kMsgAskPlain,
                              this, Choosing(kDelete));
}

void VK_QvFriendUserDetails::onBtnChat() {
    PlayClick();
    if (m_FriendInfo.iBlackFlag == 1) return OfferBlacklist();
    Choose(kChat);
}

void VK_QvFriendUserDetails::OfferBlacklist() {
    constexpr int kIsBlocked = 268, kIsBlockedInChat = 274;
    Ask(this, LobbyText(m_iMode == kOfChat ? kIsBlockedInChat : kIsBlocked), Choosing(kShowBlacklist));
}

PZGameLayer::Job VK_QvFriendUserDetails::Choosing(Choice choice) {
    return [this, choice](Ref*) { Choose(choice); };
}

void VK_QvFriendUserDetails::Choose(Choice choice) {
    const RefPtr<Node> keep = this;
    const int userId = m_FriendInfo.iUserID;
    VK_QvFriendLayer* window = VK_QvFriendLayer::sharedFriendLayer();
    if (m_iMode == kOfChat) {
        if (m_CallBack) m_CallBack(choice);
    } else if (window) {
        switch (choice) {
            case kDelete: window->HandleGameFDRelation(VK_LogicLayer::kFriendDelete, userId); break;
            case kBlock: window->HandleGameFDRelation(VK_LogicLayer::kFriendBlock, userId); break;
            case kChat: window->ShowOtherLayer(VK_QvFriendLayer::kPrivateChat, userId); break;
            case kShowBlacklist: window->ShowOtherLayer(VK_QvFriendLayer::kBlacklist, 0); break;
        }
    }
    removeFromParent();
}
