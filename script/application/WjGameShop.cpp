// The shop, the fish game's own purchases and the banner for VIPs in the module "wjGame".
#include "framework/Text.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/shop/offers/VK_ForLuaBuyuCharge.h"
#include "lobby/shop/vip/VKVipIntoGameTips.h"
#include "lobby/shop/window/VK_QvShopLayer2.h"
#include "script/application/ApplicationModules.h"

namespace {

// What a script's table says of a purchase.
struct ScriptCharge {
    VK_ChargeInfoDef item;
    bool isShop = false;
    Node* parent = nullptr;
    std::vector<int> place;
};

// Only read. Lists of numbers are texts with commas.
void scriptFields(ScriptFields& fields, ScriptCharge& charge) {
    const auto text = [&](const char* key, size_t most = std::string::npos) {
        std::string value;
        fields(key, value);
        return std::string(CutAtCharacter(value, most));
    };
    const auto numbers = [&](const char* key) { return ToInts(text(key), ","); };
    VK_ChargeInfoDef& item = charge.item;
    fields("isShop", charge.isShop)("ParentNode", charge.parent);
    fields("iID", item.iID)("iShowMsg", item.iShowMsg)("iOrderType", item.iOrderType);
    fields("iGetActiCoin", item.iGetActiCoin)("iPopularityTag", item.iPopularityTag);
    fields("iGetDiamondNum", item.iGetDiamondNum)("iGetDiamondNumEx", item.iGetDiamondNumEx);
    fields("iShowMinVersion", item.iShowMinVersion);
    charge.place = numbers("NodePos");
    item.vcSMSCZID = numbers("vcSMSCZID");
    item.vcOtherCZID = numbers("vcOtherCZID");
    item.vcEWalletCZID = numbers("vcEWalletCZID");
    item.vcOtherCZState = numbers("vcOtherCZState");
    item.szPrice = text("szPrice", 32);
    item.szShowPrice = text("szShowPrice", 64);
    item.szChargeID = text("szChargeID", 128);
    item.szGetMoney = text("szGetMoney", 20);
    item.szGetMoneyEx = text("szGetMoneyEx", 20);
    item.szGetMoneyExEWallet = text("szGetMoneyExEWallet", 20);
    item.szTeShuLIBaoImgName = text("szTeShuLIBaoImgName", 128);
}

void CallBackBuyuCharge(ScriptCharge charge) {
    log("info.szPrice :  %s", charge.item.szPrice.c_str());
    log("info.szChargeID :  %s", charge.item.szChargeID.c_str());
    if (!charge.parent) return;
    auto* window =
        make<VK_ForLuaBuyuCharge>(RunningLobby(), dynamic_cast<PZGameLayer*>(charge.parent), kOfferGift);
    charge.parent->addChild(window);
    charge.place.resize(2);
    window->setPosition(static_cast<float>(charge.place[0]), static_cast<float>(charge.place[1]));
    window->onBtnConfirm(nullptr, &charge.item, charge.isShop);
}

// The script adds it. Null without the lobby.
template <class Shop>
Shop* CreateShopForScript(Node* parent) {
    if (!RunningLobby()) return nullptr;
    auto* shop = make<Shop>(RunningLobby(), dynamic_cast<PZGameLayer*>(parent), 0);
    shop->setName("shop");
    return shop;
}

VK_QvShopLayer* CallBackCreateShop(int activity, int hammers, Node* parent) {
    auto* shop = activity == kActDigDig ? CreateShopForScript<VK_QvShopLayer>(parent) : nullptr;
    const int counts[] = {hammers, 0, 0};
    if (shop) shop->SetLuaActInfo(activity, counts);
    return shop;
}

VK_QvShopLayer2* CallBackCreateShop2(Node* parent, std::optional<int> inGame) {
    log("info.argc :  %d iInGame %d", inGame ? 2 : 1, inGame.value_or(0));
    auto* shop = CreateShopForScript<VK_QvShopLayer2>(parent);
    if (shop && inGame == 1) shop->m_iOpenFrom = VK_QvShopLayer::kFromGame;
    return shop;
}

VKVipIntoGameTips* CreateVipBanner(int userId, std::string_view name, std::string_view headUrl, int headId,
                                   int headPropId, int charged) {
    auto* banner = make<VKVipIntoGameTips>();
    banner->ShowTips({{}, userId, name, headUrl, headId, headPropId, charged, {}});
    return banner;
}

}  // namespace

void OfferShopToScripts(ScriptModule& module) {
    module.type<VK_ForLuaBuyuCharge, PZGameLayer>("Qv_ForLuaBuyuCharge")
        .function("CallBackBuyuCharge", CallBackBuyuCharge);
    module.type<VK_QvShopLayer, PZGameLayer>("VK_QvShopLayer")
        .function("CallBackCreateShop", CallBackCreateShop)
        .nilIs(ScriptTable::Nil::CountError);
    module.type<VK_QvShopLayer2, VK_QvShopLayer>("VK_QvShopLayer2")
        .function("CallBackCreateShop2", CallBackCreateShop2)
        .nilIs(ScriptTable::Nil::CountError);
    module.type<VKVipIntoGameTips, PZGameLayer>("VKVipIntoGameTips")
        .function("CallBackCreateVipIntoGameTips", CreateVipBanner);
}
