#include "lobby/shop/purchase/Booking.h"

#include "common/award/Comm_AniAwardMoney.h"
#include "common/award/PrizeToCome.h"
#include "engine/script/ScriptValue.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/main/VK_QvLobbyLayer.h"

namespace {

template <class Kind>
void Gather(const Node* parent, std::vector<WeakListener<Kind>>& found) {
    if (!parent) return;
    for (const RefPtr<Node>& node : parent->getChildren()) {
        if (auto* it = dynamic_cast<Kind*>(node.get())) found.emplace_back(it);
        Gather(node.get(), found);
    }
}

template <class Kind>
std::vector<WeakListener<Kind>> OnStage() {
    std::vector<WeakListener<Kind>> found;
    Gather(Director::getInstance()->getRunningScene(), found);
    return found;
}

// Most screens add a gain to the record themselves, and some only show the sum.
void HandCoins(const WeakListener<IGameBaseCallBack>& screen, const PurchaseGain& gain) {
    const int64_t balance = User().iMoney;
    User().iMoney = AddAmount(balance, -gain.coins);
    screen.Call(&IGameBaseCallBack::CallBackRefreshMoney, gain.coins);
    User().iMoney = balance;
    screen.Call(&IGameBaseCallBack::CallBackRefreshActiCoin, gain.activityCoins);
}

template <class... Arguments>
void NotifyScript(const char* function, const Arguments&... arguments) {
    if (!ScriptHost::getInstance()->pushGlobalFunction(function))
        return log("Function %s not found", function);
    callPushedScript<void>(0, arguments...);
}

}  // namespace

PurchaseGain BookPurchase(const LobbyComVacInfo& request, const LobbyComVacRt& result) {
    if (VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer()) lobby->PayKeptBonus();
    UserInfoDef& user = User();
    const PurchaseGain gain{.coins = AddAmount(result.llNowMoney, -user.iMoney),
                            .diamonds = AddAmount(result.iDiamond, -int64_t{user.iDiamondNum}),
                            .activityCoins = AddAmount(result.iActiCoin, -int64_t{user.iActiCoin})};
    user.iMoney = result.llNowMoney;
    user.iTotalInfullNum = result.iTotalInfullNum;
    user.iChargeFlag = result.iChargeFlag;
    user.iActiCoin = result.iActiCoin;
    user.iDiamondNum = result.iDiamond;
    Logic().AddExtraMoney(gain.coins);
    Logic().m_bChargedLately = true;
    if (request.bookItem) request.bookItem();
    ReportPurchase(request, result);
    Node::getEventDispatcher()->dispatchCustomEvent(kEventPurchaseBooked);
    return gain;
}

void BookHammers(int tier, int count) {
    auto& hammers = VKJcwbModel::getInstance()->m_iDigNum;
    if (tier >= 1 && tier <= std::ssize(hammers)) hammers[tier - 1] = AddAmount(hammers[tier - 1], count);
}

void ReportPurchase(const LobbyComVacInfo& request, const LobbyComVacRt& result) {
    Logic().SetSpecialDataEvent(VK_LogicLayer::kEventPurchase, result.cOrderID, request.item.szPrice);
}

void ShowBookedCoins(IGameBaseCallBack* screen, const PurchaseGain& gain) {
    const auto* node = dynamic_cast<Node*>(screen);
    if (screen && (!node || node->isRunning())) return HandCoins(screen, gain);
    // A slot game keeps a balance of its own, which needs the gain. Windows might pass it on a second time.
    for (const WeakListener<IGameBaseCallBack>& other : OnStage<IGameBaseCallBack>())
        HandCoins(other, dynamic_cast<LobbyHost*>(other.get()) ? gain : PurchaseGain());
}

bool AwardIsWaiting() {
    return !VK_QvLobbyLayer::sharedLobbyLayer() || PrizeToCome::Any() ||
           !OnStage<Comm_AniAwardMoney>().empty();
}

void TellScriptOfPurchase(const PurchaseGain& gain) {
    if (gain.coins <= 0) return;
    NotifyScript("onNotificationChargeSucToLua", std::to_string(gain.coins), std::to_string(gain.diamonds),
                 gain.activityCoins, 0);
}

void TellScriptOfGoods(int64_t amount, int64_t second, int64_t third, int64_t extra) {
    NotifyScript("onNotificationReceived", std::to_string(amount), second, third, extra);
}
