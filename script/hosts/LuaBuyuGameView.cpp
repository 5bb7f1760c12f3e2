#include "script/hosts/LuaBuyuGameView.h"

#include "lobby/logic/Shorthands.h"
#include "lobby/main/LobbyHost.h"
#include "lobby/shop/offers/VK_QvFristChargeLayer.h"
#include "lobby/shop/window/VK_QvShopLayer.h"

LuaBuyuGameView::LuaBuyuGameView() : ScriptHostView("LuaBuyuGame") { m_gLuaBuyuGameView = this; }

void LuaBuyuGameView::onEnter() {
    ScriptHostView::onEnter();
    AddNextFrmaeToDoNew([this](Ref*) { CreateLuaGame(); });
}

int LuaBuyuGameView::ShowChargeInfo(int kind, int64_t coins, int hinted) {
    if (coins >= 0) Purse::TakeOver(Purse::kCoins, coins);
    switch (kind) {
        case kShop: ShowShop(); break;
        case kOffer: ShowOffer(ChargeCatalogue::GetFirstShowShouChongType()); break;
        case kOnlyCoins: break;
        case kAskOffer: return ChargeCatalogue::GetFirstShowShouChongType();
        case kAskHasCharged: return ChargeCatalogue::GetUserChargeOneBit(0);
        default:
            if (kind >= kFirstNamedOffer && kind <= kLastNamedOffer)
                ShowOffer(kind - kFirstNamedOffer + 1);
            else
                ShowWhatSuits(hinted == 1);
    }
    return 0;
}

void LuaBuyuGameView::ShowWhatSuits(bool isHinted) {
    if (ChargeCatalogue::GetUserChargeOneBit(0) == 0)
        ShowOffer(isHinted ? LobbyHost::HintedOffer() : ChargeCatalogue::GetFirstShowShouChongType());
    else if (!ChargeCatalogue::CheckWakeUpLbUseable())
        ShowShop();
}

// It has no parent layer, on which its awards would lie behind it.
void LuaBuyuGameView::ShowShop() {
    auto* shop = make<VK_QvShopLayer>(this, nullptr, 0);
    shop->m_iOpenFrom = VK_QvShopLayer::kFromGame;
    ShowWindow(shop, "ShopLayer");
}

void LuaBuyuGameView::ShowOffer(int type) {
    ShowWindow(make<VK_QvFristChargeLayer>(this, this, type), "VK_QvFristChargeLayer");
}

void LuaBuyuGameView::ShowWindow(Node* window, const std::string& name) {
    constexpr int kAboveGame = 1001;
    removeChildByName(name);
    addChild(window, kAboveGame, name);
}

std::string LuaBuyuGameView::GetActInfo(int) const {
    const CannonInfo& cannon = Logic().m_CannonInfo;
    const ActConfInfo* offer = Logic().GetActConfInfo(kActCannon);
    return FormatText("%d,%d,%d,%d,%d,%d,%d,%s,%s", cannon.iHave, cannon.iEndTime, cannon.iState,
                      cannon.iUseID, cannon.iHave7Days, cannon.iHave30Days, cannon.iHave90Days,
                      offer ? offer->szStartTime.Text() : "0", offer ? offer->szEndTime.Text() : "0");
}

void LuaBuyuGameView::CallBackRefreshMoney(int64_t) { TellScript(kCoinsChanged, Purse::Has(Purse::kCoins)); }
