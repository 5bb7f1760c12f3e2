#include "lobby/shop/window/ItemFacts.h"

#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/shop/window/VK_QvShopLayer.h"

ChannelBonus::ChannelBonus(const VK_ChargeInfoDef& item) : plainCoins(ChargeAmounts(item).base) {
    const std::vector<int> channels = item.Channels();
    if (VK_LogicLayer::IfGWApk() && !channels.empty())
        Logic().GetThirdChargeInfoMinAndMax(least, most, channels);
    mostCoins = Plus(plainCoins, Times(plainCoins, most) / 100);
}

std::string ChannelBonus::Text() const {
    return IsRange() ? FormatText("+%d%%~%d%%", least, most) : FormatText("+%d%%", most);
}

bool BringsHammers(const VK_ChargeInfoDef& item) {
    return item.iAddDigCoin > 0 && item.iAddDigType > 0 && VK_QvShopLayer::IsDigDigOpen();
}

Sprite* CreateHammerIcon(const VK_ChargeInfoDef& item) {
    return CreateFrameIfLoaded(FormatText("VK_lb_icon_jcwb_slotn_%d.png", item.iAddDigType));
}

std::string PopularityTag(const VK_ChargeInfoDef& item) {
    return item.iPopularityTag == 1 ? "VK_shop_hot.png" : item.iPopularityTag == 2 ? "VK_shop_value.png" : "";
}

void LogShopUse(ShopUse use, const std::string& which) {
    Logic().RecordGameStateNew2(kUseShopRows, use, 0, User().iMoney, User().iTotalInfullNum, which);
}
