#include "lobby/shop/purchase/Booking.h"

#include "app/GameSceneBase.h"
#include "common/IGameBaseCallBack.h"
#include "common/award/PrizeToCome.h"
#include "engine/script/ScriptValue.h"
#include "framework/Text.h"
#include "framework/WeakListener.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/hooks/ScriptHooks.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "lobby/shop/purchase/Goods.h"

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

// A slot game keeps a balance of its own, which needs the gain. Windows might pass it on a second time.
void ShowBookedCoins(const PurchaseGain& gain, bool gamesHear) {
    for (const WeakListener<IGameBaseCallBack>& screen : OnStage<IGameBaseCallBack>()) {
        const bool isLobby = dynamic_cast<LobbyHost*>(screen.get());
        if (!isLobby && !gamesHear) continue;
        const PurchaseGain own = isLobby ? gain : PurchaseGain();
        screen.Call(&IGameBaseCallBack::CallBackRefreshMoney, own.coins);
        screen.Call(&IGameBaseCallBack::CallBackRefreshActiCoin, own.activityCoins);
    }
}

template <class... Arguments>
void NotifyScript(const char* function, const Arguments&... arguments) {
    if (!ScriptHost::getInstance()->pushGlobalFunction(function))
        return log("Function %s not found", function);
    callPushedScript<void>(0, arguments...);
}

}  // namespace

PurchaseGain BookPurchase(const LobbyComVacRt& amounts, const std::vector<Purchase>& credited,
                          bool gamesHear) {
    if (VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer()) lobby->PayKeptBonus();
    UserInfoDef& user = User();
    const PurchaseGain gain{.coins = Minus(amounts.llNowMoney, user.iMoney),
                            .diamonds = AddAmount(amounts.iDiamond, -int64_t{user.iDiamondNum}),
                            .activityCoins = AddAmount(amounts.iActiCoin, -int64_t{user.iActiCoin})};
    Purse::TakeOver(Purse::kCoins, amounts.llNowMoney);
    user.iTotalInfullNum = amounts.iTotalInfullNum;
    user.iChargeFlag = amounts.iChargeFlag;
    Purse::TakeOver(Purse::kActivityCoins, amounts.iActiCoin);
    Purse::TakeOver(Purse::kDiamonds, amounts.iDiamond);
    Logic().AddExtraMoney(gain.coins);
    Logic().m_bChargedLately = true;

    if (credited.empty()) BookGoods(kUnknownGoods);
    for (const Purchase& purchase : credited) {
        for (const std::string& goods : purchase.goods) BookGoods(goods);
        ReportPurchase(purchase);
    }
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackRefreshUserInfo();
    ShowBookedCoins(gain, gamesHear);
    Node::getEventDispatcher()->dispatchCustomEvent(kEventPurchaseBooked);
    return gain;
}

void ReportPurchase(const Purchase& purchase) {
    if (!purchase.HasNumber()) return;
    Logic().SetSpecialDataEvent(VK_LogicLayer::kEventPurchase, purchase.order, purchase.price);
}

bool AwardIsWaiting() { return !VK_QvLobbyLayer::sharedLobbyLayer() || PrizeToCome::Any(); }

std::string Holdings() {
    const UserInfoDef& user = User();
    const int64_t amounts[] = {user.iMoney,         user.iLottery,       user.iDiamondNum,    user.iActiCoin,
                               user.iSpreadReward1, user.iSpreadReward2, user.iTotalInfullNum};
    std::string holdings(AsText(RecordBytes(amounts)));
    for (const PropInfo& prop : Logic().m_vcPropInfo) holdings += AsText(RecordBytes(prop));
    return holdings;
}

LobbyHost* ShownLobby() {
    if (ScriptHooks::gameIsOpen()) return nullptr;
    PZGameLayer* rooms = GameSceneBase::m_pRoomList.get();
    if (rooms && rooms->isRunning()) return dynamic_cast<LobbyHost*>(rooms);
    VK_QvLobbyLayer* lobby = RunningLobby();
    if (!lobby || lobby->PlayerPlace() == VK_QvLobbyLayer::kInGame) return nullptr;
    auto* slots = dynamic_cast<LobbyHost*>(SlotLobbyHooks::shown());  // it passes it on
    return slots ? slots : lobby;
}

void TellScriptOfPurchase(const PurchaseGain& gain) {
    if (gain.coins <= 0) return;
    NotifyScript("onNotificationChargeSucToLua", std::to_string(gain.coins), std::to_string(gain.diamonds),
                 gain.activityCoins, 0);
}

void TellScriptOfGoods(int64_t amount, int64_t second, int64_t third, int64_t extra) {
    NotifyScript("onNotificationReceived", std::to_string(amount), second, third, extra);
}

// Dig-dig opens over the lobby or a slot game. Other games in script would take the numbers for coins.
void TellScriptOfHammers(const Purchase& purchase) {
    const int game = Logic().m_iEnterGameID;
    if (game != 0 && !VK_LogicLayer::IfSlotGameGameID(game)) return;
    for (const std::string& goods : purchase.goods) {
        const std::vector<std::string> words = CutString(goods, " ");
        if (words.size() == 3 && words[0] == "hammers")
            TellScriptOfGoods(User().iMoney, ToInt(words[1]), ToInt(words[2]), 0);
    }
}
