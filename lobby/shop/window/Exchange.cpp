// Props for diamonds.
#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/PropId.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/award/Comm_AniAwardProp.h"
#include "common/award/Comm_NewAniAwardProp.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/ExchangeTip.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/shop/items/ItemTable.h"
#include "lobby/shop/window/VK_QvBtnShopChangeInfo.h"
#include "lobby/shop/window/VK_QvShopLayer.h"

namespace {

enum ExchangeStep { kTappedExchange = 2, kLacksDiamonds, kWentToDiamonds };
void LogExchange(ExchangeStep step, int game, const ChangeShopItem& offer) {
    LogLobbyUse(kUseDiamondShop, step, game, offer.iPropID, offer.iItemID);
}

bool RenamesPlayer(int prop) {
    const ExchangeProp* known = ExchangeProp::Find(prop);
    return known && known->cardIcon != 0;
}

// The card for a head of his own needs the page where he uploads it, and the roulettes turn in the fish game.
bool IsOfUse(int prop) {
    if (prop == kPropHeadCard) return !VK_LogicLayer::m_LobbyInfo.strHeadPage.empty();
    return prop < kPropRoulette1 || prop > kPropRoulette3 || VK_LogicLayer::IsGameOpen(kFishGame);
}

void AddAskNoMore(Node* tip) {
    constexpr int kAskNoMoreText = 659;
    Node* text = FindPart(tip, "Text_1");
    Node* box = FindPart(tip, "Image_5");
    Node* tick = FindPart(tip, "gou");
    if (!text || !box || !tick) return;
    tip->setVisible(true);
    SetText(tip, "Text_1", LobbyText(kAskNoMoreText));
    ComMethod::BePlacedInTheMid2({box, text}, {0, box->getPositionY()});
    tick->setVisible(false);
    OnClick(tip, "Image_5", [tick] {
        PlayClick();
        tick->setVisible(!tick->isVisible());
        UserDefault::getInstance()->setIntegerForKey(ForUser(KeyOf(DailyKey::kShopExchange)),
                                                     tick->isVisible());
    });
}

}  // namespace

void VK_QvShopLayer::CallBackBtnChange(const ChangeShopItem& offer) {
    constexpr int kOnlyInLobbyText = 673;
    LogExchange(kTappedExchange, HostGame(), offer);
    if (m_iOpenFrom != kFromLobby) return ::Say(this, LobbyText(kOnlyInLobbyText));
    if (!IsOfUse(offer.iPropID)) return ::Say(this, g_szBaseText[kLineNotOpenYet]);
    const int owned = Logic().GetPropInfo(offer.iPropID).iPropNum;
    if (RenamesPlayer(offer.iPropID) && owned >= 1 && IsLobbyNear()) return AskToRename(offer.iPropID, owned);
    if (VK_LogicLayer::GetUserDiamondNum() < offer.iDiamondNum && !Logic().IsPaymentOpen(kWebShopChangeProp))
        return AskForDiamonds(offer);
    if (UserDefault::getInstance()->getIntegerForKey(ForUser(KeyOf(DailyKey::kShopExchange))) == 1)
        return onChoose(offer);
    AskToExchange(offer);
}

void VK_QvShopLayer::AskToRename(int card, int owned) {
    constexpr int kUseOwnCardText = 661;
    AddExchangeTip(this, {.lobbyText = kUseOwnCardText,
                          .icons = {CreateFrame(ExchangeProp::Find(card)->Picture())},
                          .numbers = {owned},
                          .onConfirm = [this] { CallBackGoChangeName(); }});
}

void VK_QvShopLayer::AskToExchange(const ChangeShopItem& offer) {
    constexpr int kExchangeText = 660;
    Node* prop = VK_QvBtnShopChangeInfo::GetChangeSprite(offer.iPropID);
    prop->setScale(0.35f);
    const Node* question = AddExchangeTip(this, {.lobbyText = kExchangeText,
                                                 .icons = {CreateDiamondIcon(), prop},
                                                 .numbers = {offer.iDiamondNum, offer.iPropNum},
                                                 .onConfirm = [=, this] { onChoose(offer); }});
    if (Node* tip = FindPart(question, "Node_tip")) AddAskNoMore(tip);
}

void VK_QvShopLayer::AskForDiamonds(const ChangeShopItem& offer) {
    LogExchange(kLacksDiamonds, 0, offer);
    const auto showDiamonds = [=, this] {
        LogExchange(kWentToDiamonds, 0, offer);
        ChangeUI(kDiamondPage);
    };
    AddExchangeTip(this, {.lobbyText = kTextNeedsDiamonds,
                          .icons = {CreateDiamondIcon()},
                          .confirmCaption = kCaptionShop,
                          .onConfirm = showDiamonds});
}

void VK_QvShopLayer::onChoose(const ChangeShopItem& offer) {
    struct Got {
        int count = 0, secondProp = 0, secondCount = 0;
    };
    const auto got = std::make_shared<Got>();
    RunBlocking(
        this,
        [=] {
            return Logic().SendShopChangePropReq(offer.iItemID, got->count, got->secondProp,
                                                 got->secondCount);
        },
        [=, this] {
            const bool isFrame = ItemTable::GetItemInfo(offer.iPropID).prop_type == kPropHeadFrame;
            isFrame ? ShowFrame(offer, got->count, got->secondProp, got->secondCount) : ShowExchanged(offer);
            ShowAmounts(kDigits);
        },
        [this](const RequestResult& refusal) {
            if (refusal.isOpen) ShowAmounts(kDigits);
            return false;
        });
}

// The player wears it at once. For days that he can't get he gets something else.
void VK_QvShopLayer::ShowFrame(const ChangeShopItem& offer, int granted, int secondProp, int secondCount) {
    constexpr int kWear = 1;
    if (User().iUsePropID1 != offer.iPropID && Logic().SendUserUsedPropReq(offer.iPropID, kWear).Ok())
        m_pGameCallBack.Call(&IGameBaseCallBack::CallBackRefreshUserInfo);
    GetPropAwardInfo got{};
    got.iPropID1 = offer.iPropID;
    got.szPropNum1.Set(std::to_string(granted));
    if (secondProp > 0 && secondCount > 0) {
        Logic().AddPropNum(secondProp, secondCount);
        m_pGameCallBack.Call(&IGameBaseCallBack::CallBackRefreshMoney, 0);
        got.iExchanged = AddAmount(offer.iPropNum, -int64_t{granted});
        got.iPropID2 = secondProp;
        got.szPropNum2.Set(std::to_string(secondCount));
    }
    auto* award = make<Comm_NewAniAwardProp>();
    award->initPropRewardInfo({got});
    PutAt(this, award, ScreenMiddle(), 1000);
}

void VK_QvShopLayer::ShowExchanged(const ChangeShopItem& offer) {
    const ExchangeProp* known = ExchangeProp::Find(offer.iPropID);
    if (!known) {
        auto* award = make<Comm_AniAwardProp>();
        award->initAnidAwardMoney(offer.iPropID, offer.iPropNum, m_pGameCallBack.get());
        return AddAward(award);
    }
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidChargeMoney(known->award, offer.iPropNum, 0, nullptr);
    if (RenamesPlayer(offer.iPropID) && IsLobbyNear()) {
        award->m_funcGoBtn = [shop = WeakRef<VK_QvShopLayer>(this)](Ref*) {
            if (shop) shop->CallBackGoChangeName();
        };
    }
    AddAward(award);
}

void VK_QvShopLayer::CallBackGoChangeName() {
    RemoveSoon(this);
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackChangeName();
}
