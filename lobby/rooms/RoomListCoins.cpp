// How a player in the list of rooms comes by coins: the shop, the daily wheel, relief and shares.
#include "app/GameBankIcon.h"
#include "common/IGameBaseCallBack.h"
#include "common/award/AwardKind.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/WebLinks.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"
#include "platform/ShareTarget.h"

namespace {

constexpr const char* kOfferName = "firstCharge";

}  // namespace

void VK_QvGameRoomLayer::OnBtnAddMoney() {
    ShowShop();
    LogUse(kUseRoomList, kWantsCoins);
}

void VK_QvGameRoomLayer::OnBtnAutoGetMoney() {
    constexpr int kFromRoomList = 4, kForCoins = 2;
    if (HasCharged()) {
        if (IGameBankIcon* bank = IGameBankIcon::shared.get(); bank && !Logic().m_GameBank.bIsFull) {
            bank->m_iOpenRequest = kForCoins;
            return bank->ShowBoxUI(true);
        }
        ShowShop(false);
        return LogUse(kUseShop, kOpensShop, 0, kFromRoomList);
    }
    const int offer = ShopHooks::firstChargeOffer();
    ShowFirstCharge(offer, kOfferName);
    LogUse(kUseShop, kOpensFirstCharge, 0, kFromRoomList, offer);
}

void VK_QvGameRoomLayer::CallBackCloseShop(int reason) {
    if (reason == kShopNotBought) HelpWithoutPurchase();
    if (reason == kShopWantsOffer) ShowFirstCharge(-1, kOfferName);
    const int offer = WantedOffer(reason);
    if (offer == 0) return;
    removeChildByName(kOfferName);
    ShowFirstCharge(offer, kOfferName);
}

void VK_QvGameRoomLayer::HelpWithoutPurchase() {
    if (Logic().CheckCanSignin()) return ShowSignInWheel(this);
    if (!NeedsRelief()) return;
    if (User().iRemainReliefTimes > 0)
        NextFrameAlms(nullptr);
    else if (HasFlag(UserFlag::kReliefByShare))
        OpenWindow(windows::kReliefByShare);
}

// Whether relief is due is left to the server.
void VK_QvGameRoomLayer::CallBackGetJiuJi(int kind, int64_t) {
    kind == kAwardAd ? NextFrameAdmAward(nullptr) : NextFrameAlms(nullptr);
}

void VK_QvGameRoomLayer::CallBackGetAward(int kind, int64_t amount) {
    Purse::Add(kind == kAwardWheelTickets ? Purse::kTickets : Purse::kCoins, amount);
    CallBackRefreshMoney(0);
}

// All kinds go the same way from here.
void VK_QvGameRoomLayer::CallBackShare(int kind, const std::string&) {
    m_iShareKind = kind;
    Platform().SetGameShareDeleget(this);
    Platform().GameShare(kTargetSocial, {}, "fb_share", "welcome into zuzadu",
                         ShareLink(VK_LogicLayer::m_LobbyInfo.strShareUrl, kind));
}
