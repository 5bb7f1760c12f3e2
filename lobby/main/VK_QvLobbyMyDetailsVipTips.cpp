#include "lobby/main/VK_QvLobbyMyDetailsVipTips.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/DialogButton.h"
#include "common/LobbyTexts.h"
#include "common/MoneyText.h"
#include "common/PropId.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/hooks/ItemHooks.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/ExchangeTip.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"

namespace {

struct Card {
    PropId prop;
    CardIcon icon;
    int message, hint;  // lobby texts
    AwardKind award;
};
enum CardText {
    kNeedsNameCardText = 662,
    kNeedsPictureCardText = 664,
    kBuyNameCardText = 665,
    kBuyPictureCardText = 666,
};
constexpr Card kCards[] = {
    {kPropNameCard, kCardNewName, kNeedsNameCardText, kBuyNameCardText, kAwardNameCard},
    {kPropHeadCard, kCardNewHead, kNeedsPictureCardText, kBuyPictureCardText, kAwardHeadCard}};

constexpr int kWentToShop = 2;  // on opening, the step is the kind of card
constexpr char kDiamond[] = "VK_icon_money_zs_s.png";
constexpr float kButtonScale = 0.8f;

// Null if it isn't for sale.
const ChangeShopItem* FindOffer(int prop) {
    const std::vector<ChangeShopItem>& offers = VK_LogicLayer::shareLogicLayer()->m_vcChangeShopItem;
    const auto offer = std::ranges::find(offers, prop, &ChangeShopItem::iPropID);
    return offer == offers.end() ? nullptr : &*offer;
}

Node* Scaled(ui::Button* button) {
    button->setScale(kButtonScale);
    return button;
}

}  // namespace

void VK_QvLobbyMyDetailsVipTips::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_union.plist", "VK_prop_img_ui.plist"});
    m_pRoot = AddScene(this, "csd/VornHallMyDetailChangeHeadTip.csb", 100);
    CoverScreen(m_pRoot, "Image_Mask");

    const Card& card = kCards[m_iCard];
    VK_LogicLayer::shareLogicLayer()->RecordGameStateNew2(kUseProfileCards, m_iCard, 0, card.prop);
    OnCross(m_pRoot, [this] { removeFromParent(); });
    PutInto(m_pRoot, "Node_Icon", CreateFrame(VK_LogicLayer::GetFileNameByIconType(card.icon), 0.9f));
    SetText(m_pRoot, "Text_1", LobbyText(card.message));
    constexpr float kWidest = 610;
    if (Node* message = FindPart(m_pRoot, "Text_1"); message && message->getContentSize().width > kWidest)
        message->setScaleX(kWidest / message->getContentSize().width);
    SetText(m_pRoot, "Text_btn_tip", LobbyText(card.hint));
    PutInto(m_pRoot, "Node_btn_l",
            Scaled(CreateDialogButton(ButtonColor::Green, kCaptionNo, [this] { onBtnClose(); })));
    onRefresh();
}

void VK_QvLobbyMyDetailsVipTips::onRefresh() {
    const int prop = kCards[m_iCard].prop;
    const int count = VK_LogicLayer::shareLogicLayer()->GetPropInfo(prop).iPropNum;
    if (const Node* row = FindPart(m_pRoot, "Node_Text_2")) {
        SetText(row, "Text_2", std::to_string(count));
        ComMethod::BePlacedInTheMidNew({}, FindPart(row, "Text_1"), FindPart(row, "Text_2"),
                                       FindPart(row, "Text_3"));
    }
    SetShown(m_pRoot, "Text_btn_tip", count <= 0);
    if (count > 0) {
        return PutInto(m_pRoot, "Node_btn_r",
                       Scaled(CreateDialogButton(ButtonColor::Yellow, kCaptionUse, [this] { onBtnUse(); })));
    }
    const ChangeShopItem* offer = FindOffer(prop);
    PutInto(m_pRoot, "Node_btn_r", Scaled(CreatePriceButton(offer ? offer->iDiamondNum : 0)));
}

ui::Button* VK_QvLobbyMyDetailsVipTips::CreatePriceButton(int price) {
    ui::Button* button = CreateButton(kYellowButton, "BtnBuy", [this] { onBtnChange(); }, {.zoom = 0.1f});
    Node* diamond = AddFrame(button, kDiamond);
    Node* text = PutAt(
        button, ComMethod::CreateButtonTTF(ComMethod::GetMonyString(price, kDigits), 36, kCaptionBrown));
    ComMethod::BePlacedInTheMidNew(MiddleOf(*button) + Vec2(0, 1), diamond, text);
    return button;
}

void VK_QvLobbyMyDetailsVipTips::onBtnClose() {
    PlayClick();
    removeFromParent();
}

void VK_QvLobbyMyDetailsVipTips::onBtnUse() {
    PlayClick();
    if (m_iCard == kHeadCard) {
        VK_QvLobbyMyDetails::CallBackChangeHead();
    } else {
        m_pProfile->CallBackChangeName();
    }
    removeFromParent();
}

void VK_QvLobbyMyDetailsVipTips::onBtnChange() {
    PlayClick();
    const ChangeShopItem* offer = FindOffer(kCards[m_iCard].prop);
    if (!offer || offer->iItemID < 1) return;
    if (VK_LogicLayer::GetUserDiamondNum() < offer->iDiamondNum && !Logic().IsPaymentOpen(kWebShopChangeProp))
        return ShowNeedsDiamonds();
    const auto buy = [id = offer->iItemID] {
        int gained = 0, secondProp = 0, secondNum = 0;
        return VK_LogicLayer::shareLogicLayer()->SendShopChangePropReq(id, gained, secondProp, secondNum);
    };
    RunBlocking(
        this, buy, [this] { ShowBought(); },
        [this](const RequestResult& refusal) {
            if (refusal.isOpen) ShowOwned();
            return false;
        });
}

void VK_QvLobbyMyDetailsVipTips::ShowOwned() {
    onRefresh();
    if (m_pProfile) m_pProfile->CallBackRefreshMoney(0);
}

void VK_QvLobbyMyDetailsVipTips::ShowBought() {
    ShowOwned();
    auto* award = make<Comm_AniAwardMoney>();
    award->m_funcGoBtn = [this](Ref*) { onBtnUse(); };
    award->initAnidChargeMoney(kCards[m_iCard].award, 1, 0, nullptr);
    PutAt(this, award, ScreenMiddle(), 1000);
}

// --- too few diamonds

void VK_QvLobbyMyDetailsVipTips::ShowNeedsDiamonds() {
    AddExchangeTip(this, {.lobbyText = kTextNeedsDiamonds,
                          .icons = {CreateDiamondIcon()},
                          .confirmCaption = kCaptionShop,
                          .onConfirm = [this] { GoToShop(); }});
}

void VK_QvLobbyMyDetailsVipTips::GoToShop() {
    VK_LogicLayer::shareLogicLayer()->RecordGameStateNew2(kUseProfileCards, kWentToShop, 0,
                                                          kCards[m_iCard].prop);
    m_pProfile->onBtnClose();
    VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer();
    if (lobby) lobby->CallBackLobbyEvent(kActionShopTab1);
}
