#include "lobby/shop/offers/VK_ForLuaBuyuCharge.h"

#include "lobby/logic/Shorthands.h"
#include "lobby/shop/ShopParts.h"
#include "lobby/shop/purchase/Booking.h"

namespace {

// A purchase in the game's shop uses it up.
void EndGoldTurnBuff() {
    constexpr int kBuffIsOver = 37;
    UserInfoDef& user = User();
    if (user.iGoldTurnBuff < 1 || user.iGoldTurnBuffTimeLeft < 1) return;
    user.iGoldTurnBuff = user.iGoldTurnBuffTimeLeft = 0;
    shop::RunLobbyAction(kBuffIsOver);
}

}  // namespace

VK_ForLuaBuyuCharge::VK_ForLuaBuyuCharge(IGameBaseCallBack* host, PZGameLayer* parent, int type)
    : VK_QvFristChargeLayer(host, parent, type) {
    setName("VK_ForLuaBuyuCharge");
}

void VK_ForLuaBuyuCharge::onBtnConfirm(Ref*, const VK_ChargeInfoDef* item, bool fromShop) {
    if (!item) return;
    m_pChargeInfo = *item;
    m_bFromGameShop = fromShop;
    if (fromShop) setName("ShopForLuaBuyuCharge");
    onBtnConfirm(nullptr);
}

void VK_ForLuaBuyuCharge::PrepareRequest(LobbyComVacInfo& request) {
    VK_QvFristChargeLayer::PrepareRequest(request);
    if (m_bFromGameShop) AlsoBook(request, EndGoldTurnBuff);
}

void VK_ForLuaBuyuCharge::CallBackVacSuccessToDo(int64_t) {
    m_pGameCallBack.Call(&IGameBaseCallBack::CallBackRefreshMoney, 0);
    CallBackVacSuccessToDoForBuyuShop(m_gain.coins, m_gain.diamonds, m_gain.activityCoins, 0);
}

void VK_ForLuaBuyuCharge::CallBackVacSuccessToDoForBuyuShop(int64_t coins, int diamonds, int activityCoins,
                                                            int extra) {
    TellScriptOfGoods(coins, diamonds, activityCoins, extra);
}
