#include "lobby/shop/vip/VipLevels.h"

#include "lobby/logic/Shorthands.h"

std::string VipLevels::GetVipName(int index) {
    return index >= 0 && index < kHighestVip ? LobbyText(kTextFirstVipName + index) : std::string();
}

int64_t VipLevels::GetVipChargeNum(int64_t amount) {
    constexpr int64_t kWhole = 10000;
    if (User().iUserCountryType != 1) return amount;
    return Times(amount, VK_LogicLayer::m_LobbyInfo.iPkVipInfullNumConf) / kWhole;
}

std::string VipLevels::IconOf(int level) { return FormatText("XK_vip_level_icon%d.png", level); }

int64_t VipLevels::ChargeForNext(int level) {
    return VK_LogicLayer::GetVipConfNum(std::min(level + 1, kHighestVip), VK_LogicLayer::kVipChargeNeeded);
}

float VipLevels::PercentToNext(int level, int charged) {
    const int64_t needed = ChargeForNext(level);
    const int64_t percent = needed < 1 ? 0 : int64_t{charged} * 100 / needed;
    return static_cast<float>(std::clamp<int64_t>(percent, 0, 100));
}

std::string VipLevels::ProgressText(int level, int charged, AmountStyle style) {
    return FormatText("%s/%s", Amount(GetVipChargeNum(charged), style),
                      Amount(GetVipChargeNum(ChargeForNext(level)), style));
}
