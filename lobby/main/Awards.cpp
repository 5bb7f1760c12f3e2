// Awards that the player has seen and now gets, and the windows of the shop.
#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/FriendsHooks.h"
#include "lobby/main/hooks/SendCoinsHooks.h"
#include "lobby/main/hooks/ShopHooks.h"

namespace {

// In the player's record: what the server advises for his safety.
enum SafetyAdvice { kSetSecondPwd = 1, kBindPhone = 2 };

}  // namespace

void VK_QvLobbyLayer::CallBackGetAward(int type, int64_t amount) {
    if (!isRunning()) return;
    log("VK_QvLobbyLayer::CallBackGetAward iType[%d] iGetMoney[%lld]", type, static_cast<long long>(amount));
    switch (type) {
        case kAwardTickets:
        case kAwardWheelTickets:
            Purse::Add(Purse::kTickets, amount);
            ShowTickets();
            break;
        case kAwardActivityCoins:
        case kAwardSharedActivityCoins: Purse::Add(Purse::kActivityCoins, amount); break;
        default:
            Purse::Add(Purse::kCoins, amount);
            ShowCoins(106);
            FinishAward(type);
    }
    ShowTopInfoChange();
    const bool wasShared =
        type == kAwardThanks || type == kAwardSharedWin || type == kAwardSharedActivityCoins;
    if (wasShared && m_iAfterShareAction >= 1) CallBackLobbyEvent(std::exchange(m_iAfterShareAction, 0));
}

// What the player did to get it may have a next step.
void VK_QvLobbyLayer::FinishAward(int type) {
    switch (type) {
        case kAwardFromFriends: FriendsHooks::refreshCoins(); break;
        case kAwardFirstLogin:
            if (User().iSpreaderID > 0 || User().iInviteTabState != 0)
                ResumePopups();
            else
                OnAutoFirstLoginInvite();
            break;
        case kAwardSecondLogin:
        case kAwardInvited: ResumePopups(); break;
        case kAwardPhoneBound: AdviseSecondPwd(); break;
        case kAwardSecondPassword: AdvisePhone(); break;
    }
}

void VK_QvLobbyLayer::AdviseSecondPwd() {
    if (!HasFlag(UserFlag::kProtectsAccount)) return;
    if (User().iSecondPwdSet == kSetSecondPwd && !HasFlag(UserFlag::kHasSecondPassword)) {
        LogUse(kUseAccountProtection, kAsksForSecondPassword);
        ShowSecondPwdLayer(0);
    }
    if (User().iSecondPwdSet == kBindPhone) LogUse(kUseAccountProtection, kPhoneIsBound);
}

void VK_QvLobbyLayer::AdvisePhone() {
    constexpr int kPhoneTooText = 127;
    if (!HasFlag(UserFlag::kProtectsAccount) || SendCoinsHooks::goOn(0)) return;
    if (User().iSecondPwdSet == kBindPhone && User().szBindPhone.empty()) {
        LogUse(kUseAccountProtection, kAsksForPhone);
        Ask(this, g_szBaseText[kPhoneTooText], [this] { CallBackShowBindPhoneLayer(nullptr); });
    }
    if (User().iSecondPwdSet == kSetSecondPwd) LogUse(kUseAccountProtection, kSecondPasswordIsSet);
}

void VK_QvLobbyLayer::CallBackShowBindPhoneLayer(Ref*) { ShowBindPhoneLayer(0); }

void VK_QvLobbyLayer::CallBackLevelAward(int, int) { NextFrameLevelAward(nullptr); }

void VK_QvLobbyLayer::NextFrameLevelAward(Ref*) {
    struct Award {
        int64_t coins = 0, tickets = 0;
    };
    const auto award = std::make_shared<Award>();
    RunBlocking(
        this, [award] { return Logic().SendGetLevelAward(award->coins, award->tickets); },
        [this, award] { ShowAward(kAwardLevelInLobby, award->coins); });
}

void VK_QvLobbyLayer::CallBackGetPropAward(int, int64_t, int, int64_t) { CallBackRefreshMoney(0); }

void VK_QvLobbyLayer::CallBackUserBuy3() {
    if (HasCharged()) return ShowShop();
    ShowFirstCharge(HintedOffer());
}

void VK_QvLobbyLayer::CallBackCreateShopLayer() { ShowShop(); }

void VK_QvLobbyLayer::ShowNormalChargeLayer() { ShowShop(); }

void VK_QvLobbyLayer::OpenShop(int tab) { ShowShop(true, tab); }

void VK_QvLobbyLayer::CallBackCloseShop(int kind) {
    constexpr const char* kOffer = "QvFristChargeLayer";
    switch (kind) {
        case kShopNotBought: ResumePopups(); break;
        case kShopWantsOffer: ShowFirstCharge(); break;
        case kShopWantsGift:
        case kShopWantsFirstCharge:
            removeChildByName(kOffer);
            ShowFirstCharge(WantedOffer(kind), kOffer);
            break;
    }
}

void VK_QvLobbyLayer::CallBackGetPropInfo() { Logic().SendGetUserPropReq(); }

void VK_QvLobbyLayer::CallBackGouMaiSuccess() {
    constexpr int kBought = 2;
    if (ActivityButton("pBtnSSS") && User().iSpinSkinState == kBought) OnRefreshActivityIcon();
}

void VK_QvLobbyLayer::CallBackHHpBuySuccess() {
    if (ActivityButton("pBtnBuyuHhpGift") && !ShopHooks::fishGiftIsOnSale()) OnRefreshActivityIcon();
}

// It shows all four tiers, so all must be known.
void VK_QvLobbyLayer::NextFramePayTurnTable(Ref*) {
    constexpr int kTiers = 4;
    const auto fetchMissing = [] {
        const auto& known = VKPayTurnTableLModel::getInstance()->m_mapBaseInfo;
        for (int tier = 1; tier <= kTiers; ++tier) {
            if (known.contains(tier)) continue;
            if (const WebMsgResult result = Logic().SendPayTurnTableConfigReq(tier); !result.Ok())
                return RequestResult(result);
        }
        return RequestResult(0);
    };
    RunBlocking(this, fetchMissing, [this] { OpenWindow(windows::kPaidTurntable); });
}
