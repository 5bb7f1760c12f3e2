#include "lobby/shop/purchase/Goods.h"

#include <algorithm>

#include "common/PropId.h"
#include "engine/script/ScriptHost.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKFeatureCardGiftModel.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/logic/models/VK_QvLuckGiftModel.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/shop/catalogue/CannonPassTerms.h"
#include "lobby/shop/catalogue/ChargeCatalogue.h"

namespace {

// Behind the name. A text that lacks some has empty ones.
using Values = std::vector<std::string>;

// --- what the server must tell

void AskForProps() { Logic().SendGetUserPropReq(WebMsgWay::Background()); }

// The lobby shows whether one is ready.
void AskForPaidSpin() {
    VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer();
    if (lobby && HasFlag(UserFlag::kPaidWheel)) Logic().SendPayTurnTableUserInfoReq(lobby);
}

// --- what the records say

void EndOffer(const Values& values) {
    using Catalogue = ChargeCatalogue;
    const int section = ToInt(values[0]);
    if (Catalogue::GetUserChargeOneBit(1) == 1) {
        log("CallBackHandleVacRt: chargeone bit 15 == 1");
        User().iFirstChargeType = 0;
    }
    if (section == Catalogue::kDiscount) SetFlag(UserFlag::kDiscountOffer, false);
    if (section == Catalogue::kSecondFirstCharge) SetFlag(UserFlag::kSecondFirstCharge, false);
    if (section >= Catalogue::kFirstChoice && section <= Catalogue::kLastChoice)
        SetFlag(UserFlag::kThreeChoicesOffer, false);
}

void AddRouletteSpins() {
    for (const PropId prop : {kPropRoulette1, kPropRoulette2, kPropRoulette3}) {
        PropInfo info = Logic().GetPropInfo(prop);
        info.iPropNum = AddAmount(info.iPropNum, CannonPassTerms::kRouletteSpins);
        Logic().SetPropInfo(info);
    }
}

void BookPass(const Values& values) {
    constexpr int kBoughtState = 2;
    const auto pass = std::ranges::find(kCannonPassTerms, ToInt(values[0]), &CannonPassTerms::section);
    if (pass == std::end(kCannonPassTerms)) return;
    ScriptHost::getInstance()->executeString(
        "if g_app_info then g_app_info.flag_is_success_buy_gift = 10 end");
    CannonInfo& cannon = Logic().m_CannonInfo;
    cannon.iHave = cannon.iTrialUsed = cannon.*pass->owned = 1;
    cannon.iUseID = pass->ShowsWings() ? kPropCannon + 1 : kPropCannon;
    cannon.iEndTime = AddDays(std::max(cannon.iEndTime, VK_LogicLayer::GetServerTime()), pass->days);
    cannon.iState = kBoughtState;
    if (pass->IsLongest()) AddRouletteSpins();
}

void BookSkin(const Values&) {
    constexpr int kBoughtState = 2, kDays = 10;
    log("CallBackHandleVacRt:CallBackHandleVacRt2");
    SetFlag(UserFlag::kSpinSkinOffer, false);
    PropInfo skin = Logic().GetPropInfo(kPropSpinSkin);
    skin.iBuff1 = User().iSpinSkinState = kBoughtState;
    skin.iLastTime = AddDays(VK_LogicLayer::GetServerTime(), kDays);
    Logic().SetPropInfo(skin);
}

// A purchase in the fish game's shop uses it up.
void EndGoldTurnBuff(const Values&) {
    constexpr int kBuffIsOver = 37;
    UserInfoDef& user = User();
    if (user.iGoldTurnBuff < 1 || user.iGoldTurnBuffTimeLeft < 1) return;
    user.iGoldTurnBuff = user.iGoldTurnBuffTimeLeft = 0;
    RunLobbyAction(kBuffIsOver);
}

// Its level, the seconds of the talisman, and that.
void BookLuckyGift(const Values& values) {
    const int level = ToInt(values[0]);
    std::vector<int>& bought = VK_QvLuckGiftModel::getInstance()->m_vcBuyLevel;
    if (std::ranges::find(bought, level) == bought.end()) bought.push_back(level);
    VK_LuckyTaismanSys& talismans = *VK_LuckyTaismanSys::getInstance();
    talismans.ForgetChoice();
    VK_LuckyTaismanSys::HandleYunDaoInfoStr(
        values[2], AddAmount(VK_LogicLayer::GetServerTime(), ToInt(values[1])), talismans.m_CurLuckFuInfo);
}

// Of a tier from 1 to 3.
void BookHammers(const Values& values) {
    auto& hammers = VKJcwbModel::getInstance()->m_iDigNum;
    const int tier = ToInt(values[0]);
    if (tier >= 1 && tier <= std::ssize(hammers))
        hammers[tier - 1] = AddAmount(hammers[tier - 1], ToInt(values[1]));
}

// A slot game asks its room for them.
void BookCards(const Values& values) {
    for (FeatureCardGiftInfo& gift : VKFeatureCardGiftModel::getInstance()->m_vcGiftInfo)
        if (gift.szChargeID.Text() == values[0]) {
            gift.iBuyNum = AddAmount(gift.iBuyNum, 1);
            break;
        }
    AskForProps();
    Node::getEventDispatcher()->dispatchCustomEvent("FEATURE_CARD_GIFT_CHARGE_SUC");
}

// The server may have told of the next island before the purchase is confirmed.
void BookIsland(const Values& values) {
    VK_QvIslandModel& islands = *VK_QvIslandModel::getInstance();
    if (islands.m_iLoaded && islands.m_iCurIndex == ToInt(values[0])) islands.GoToNextIsland(false);
    AskForProps();
}

}  // namespace

void BookGoods(const std::string& goods) {
    static constexpr struct {
        std::string_view name;
        void (*book)(const Values& values);
    } kGoods[] = {
        {"offer", EndOffer},
        {"pass", BookPass},
        {"skin", BookSkin},
        {"buff", EndGoldTurnBuff},
        {"lucky", BookLuckyGift},
        {"hammers", BookHammers},
        {"cards", BookCards},
        {"island", BookIsland},
        {"spin", [](const Values&) { AskForPaidSpin(); }},
        {kUnknownGoods,
         [](const Values&) {
             AskForProps();
             AskForPaidSpin();
         }},
    };
    constexpr size_t kMostValues = 3;
    Values values = CutString(goods, " ");
    const auto row =
        std::ranges::find(kGoods, values[0], &std::remove_reference_t<decltype(kGoods[0])>::name);
    if (row == std::end(kGoods)) return log("nobody knows the goods %s", goods.c_str());
    values.erase(values.begin());
    values.resize(kMostValues);
    row->book(values);
}
