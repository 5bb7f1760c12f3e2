#include "lobby/shop/offers/VK_ForLuaBuyuCharge.h"

#include "lobby/shop/purchase/Booking.h"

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
    request.tellsGame = true;
    if (m_bFromGameShop) request.goods.push_back("buff");
}

void VK_ForLuaBuyuCharge::CallBackVacSuccessToDo(int64_t) {
    m_pGameCallBack.Call(&IGameBaseCallBack::CallBackRefreshMoney, 0);
    CallBackVacSuccessToDoForBuyuShop(m_gain.coins, m_gain.diamonds, m_gain.activityCoins, 0);
}

void VK_ForLuaBuyuCharge::CallBackVacSuccessToDoForBuyuShop(int64_t coins, int diamonds, int activityCoins,
                                                            int extra) {
    TellScriptOfGoods(coins, diamonds, activityCoins, extra);
}
