// What the list of rooms looks like.
#include "app/BaseGlobal.h"
#include "app/Dialogs.h"
#include "app/net/GameLogicLayer.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/MoneyText.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/rooms/RoomFacts.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"
#include "lobby/rooms/VK_ShowRpChangeLayer.h"

namespace {

constexpr int kAboveCards = 10;
constexpr float kBarY = -42;  // of what the title bar holds; it hangs from the top of the screen
constexpr const char* kExchangeTip = "BtnAwardChangeTips";

Vec2 ExchangePlace() { return Vec2(-560, -290) - SideShift(); }

// Returns the label for the amount.
Label* AddAmountBox(Node* bar, float x, const char* icon, const char* name) {
    Sprite* box = AddStretched(bar, "VK_xf_xx_1.png", {188, 43}, {x, kBarY}, {.insets = {23, 13, 1, 1}});
    AddFrame(box, icon, {2, 22}, {.scale = 0.68f});
    return PutAt(box, CreateText("", {30, {255, 252, 163}}), MiddleOf(*box) + Vec2(4, 0), 0, name);
}

// Once after each room, until the player has been told often enough.
bool TakeExchangeTip() {
    constexpr int kMostTips = 3;
    constexpr const char *kEntered = "if_into_game", *kShown = "game_room_award_change_tips";
    UserDefault& store = *UserDefault::getInstance();
    if (store.getIntegerForKey(kEntered) != 1) return false;
    const int shown = store.getIntegerForKey(kShown);
    store.setIntegerForKey(kEntered, 0);
    if (shown < kMostTips) store.setIntegerForKey(kShown, shown + 1);
    store.flush();
    return shown < kMostTips;
}

// What a player brings to a table: at least the first value, at most so many times that as the second says.
void AddCarryRange(Node* card, const HttpRoomTypeInfo& room) {
    const int64_t most = Times(room.llValue1, room.llValue2);
    AddText(card,
            FormatText("(%s-%s)", BaseGlobal::GetMonyString(room.llValue1), BaseGlobal::GetMonyString(most)),
            {26, {248, 149, 8}}, {MiddleOf(*card).x, 268});
}

void PopUpCard(Node* card, size_t index) {
    ComMethod::enableCascadeOpacityRecursively(card);
    card->setOpacity(0);
    card->setScale(0.9f);
    card->runAction(Sequence::create(DelayTime::create(0.03f * static_cast<float>(index)),
                                     Spawn::create(ScaleTo::create(0.27f, 1.02f), FadeIn::create(0.27f)),
                                     ScaleTo::create(0.23f, 1)));
}

Node* FindCard(const Node& cards, size_t index) { return cards.find(FormatText("RoomBg_%d", index)); }

}  // namespace

void VK_QvGameRoomLayer::addLobbyElement() {
    constexpr int kQuickStartCaption = 8;
    const Vec2 middle = ScreenMiddle();
    PutAt(this, Sprite::create(HasStoreAgent() ? "VK_lb_bg.jpg" : "VK_lb_bg2.jpg"), middle, -1);
    AddTitleBar();
    AddExchangeButton();
    AddGameRoomNodeInfo();
    ui::Button* start =
        CreateDialogButton(ButtonColor::Yellow, kQuickStartCaption, [this] { OnBtnQuickStart(this); });
    start->setName("BtnQuickStart");
    PutAt(this, start, middle + Vec2(0, -290), kAboveCards);
}

void VK_QvGameRoomLayer::AddTitleBar() {
    Node* bar = AddGroup(this, ScreenMiddle() + Vec2(0, 440), kAboveCards);
    bar->runAction(EaseSineOut::create(MoveBy::create(0.3f, Vec2(0, -80))));
    for (const char* title : {"VK_shop_titl.png", "VK_shop_titl_2.png"}) AddFrame(bar, title, {0, kBarY});

    m_pCoinLabel = AddAmountBox(bar, -380, "VK_icon_jb.png", "RoomCoins");
    m_pTicketLabel = AddAmountBox(bar, 380, "VK_icon_jq.png", "RoomTickets");
    CallBackRefreshMoney(0);

    const auto addButton = [&](const char* picture, const char* name, float x,
                               void (VK_QvGameRoomLayer::*click)()) {
        PutAt(bar, CreateButton(picture, name, [this, click] { (this->*click)(); }), {x, kBarY});
    };
    const float side = 580 + SideShift().x;
    addButton("VK_shop_btn_fh.png", "BtnQuit", -side, &VK_QvGameRoomLayer::OnBtnQuit);
    addButton("VK_lb_jb_btn.png", "BtnAddMoney", -284, &VK_QvGameRoomLayer::OnBtnAddMoney);
    addButton("VK_xf_gz_icon.png", "BtnHelp", side, &VK_QvGameRoomLayer::OnBtnHelp);
}

void VK_QvGameRoomLayer::CallBackRefreshMoney(int64_t gain) {
    constexpr float kWidest = 136;
    constexpr int64_t kShortFrom = 1'000'000;
    UserInfoDef& user = User();
    if (!m_pCoinLabel || !m_pTicketLabel) return;
    m_pCoinLabel->setString(ComMethod::GetMonyString(user.iMoney));
    ComMethod::SetLabelScaleByMaxWidth(m_pCoinLabel.get(), kWidest);
    m_pTicketLabel->setString(
        ComMethod::GetMonyString(user.iLottery, user.iLottery < kShortFrom ? kGrouped : kShort));
    ShowFittingCards();
}

// --- the way to the award exchange

void VK_QvGameRoomLayer::AddExchangeButton() {
    Node* node = AddGroup(this, ScreenMiddle(), kAboveCards);
    m_pExchangeNode = node;
    const Sprite* icon = PutAt(node, CreatePicture("VK_xf_icon_exchange.png"), ExchangePlace());
    PutAt(node, CreatePicture("VK_xf_icon_exchange_2.png"), ExchangePlace())
        ->runAction(BlinkForever(0.4f, 0.4f, false));
    ui::Button* button =
        CreateEmptyButton(icon->getContentSize(), "BtnAwardChange", [this] { OnBtnAwardChange(); });
    PutAt(node, button, ExchangePlace())->setZoomScale(0.05f);
    if (TakeExchangeTip()) ShowExchangeTip(kTextTicketsBuyPrizes, 15);
}

void VK_QvGameRoomLayer::ShowExchangeTip(int lobbyText, float seconds) {
    RemoveExchangeTip();
    Node* tip = VK_QvLobbyTipsNode::CreateTipsNode(LobbyText(lobbyText),
                                                   {.fontSize = 22, .side = kArrowLeft, .arrow = 1});
    if (!tip || !m_pExchangeNode) return;
    PutAt(m_pExchangeNode.get(), tip, ExchangePlace() + Vec2(70, 0), 100, kExchangeTip);
    SetTimer(kTipTimer, seconds, 1);
}

void VK_QvGameRoomLayer::RemoveExchangeTip() {
    if (m_pExchangeNode) m_pExchangeNode->removeChildByName(kExchangeTip);
}

void VK_QvGameRoomLayer::ShowRpHandAndTips() {
    constexpr int kPrizesWaitText = 352;
    ShowExchangeTip(kPrizesWaitText, 5);
}

void VK_QvGameRoomLayer::ShowRpChangeTips() { addChild(make<VK_ShowRpChangeLayer>(this), WindowOrder()); }

void VK_QvGameRoomLayer::OnBtnAwardChange() {
    PlayClick();
    ShowAwardChangeLayer();
    RemoveExchangeTip();
}

// --- the cards

void VK_QvGameRoomLayer::AddGameRoomNodeInfo() {
    Node* cards = AddScene(this, "csd/VornHallRoomList.csb");
    m_pCards = cards;
    for (size_t index = 0; index < kCards; ++index) {
        Node* card = FindCard(*cards, index);
        if (!card) continue;
        card->setVisible(index < m_vcShowRoomItem.size());
        if (card->isVisible()) FillCard(card, index);
    }
    ShowOnlineNumbers();
}

void VK_QvGameRoomLayer::FillCard(Node* card, size_t index) {
    constexpr int kFirstCardTag = 1000;
    const RoomItemInfo& room = m_vcShowRoomItem[index];
    SetText(card, "Fnt_MoneyScope", CoinRangeText(*room.pRoomType));
    SetText(card, "Fnt_BetMoney", BaseGlobal::GetMonyString(room.pRoomType->llBasePoint));
    if (room.iGameID == kQiuQiuGame) AddCarryRange(card, *room.pRoomType);
    if (Node* button = FindPart(card, "Button")) button->setTag(kFirstCardTag + static_cast<int>(index));
    OnClick(card, "Button", [this, index] { OnBtnIntoGame(index); });
    PopUpCard(card, index);
}

void VK_QvGameRoomLayer::ShowOnlineNumbers() {
    constexpr const char* kNumber = "Text_OnLineNum";
    for (size_t index = 0; m_pCards && index < m_vcShowRoomItem.size(); ++index) {
        const Node* card = FindCard(*m_pCards.get(), index);
        const Node* row = FindPart(card, "Node_Mid");
        if (!row) continue;
        const int server = m_vcShowRoomItem[index].pServer->iServerID;
        SetText(row, kNumber,
                FormatText(" %d", GameLogicLayer::shareGameLogicLayer()->GetRoomOnLineNum(server)));
        CentreOnlineRow(FindPart(row, "Sp_UserIcon"), FindPart(row, kNumber), 0, 0);
    }
}
