#include "lobby/news/wheel/WheelPrizes.h"

#include <cmath>
#include <numbers>

#include "common/ComMethod.h"
#include "common/award/AwardKind.h"
#include "common/hooks/ItemHooks.h"
#include "common/pieces/Pieces.h"
#include "lobby/logic/Shorthands.h"

Vec2 GetRoundNormalize(int slot, int slots) {
    if (slot >= slots) return {};
    const float angle = 2 * std::numbers::pi_v<float> * static_cast<float>(slot) / static_cast<float>(slots);
    return {std::sin(angle), std::cos(angle)};
}

Sprite* CreateWheelSignPropNode(int type) {
    switch (type) {
        case kWheelCoins: return CreateFrame("VK_spin_icon_roulette_01.png");
        case kWheelTickets: return CreateFrame("VK_icon_jq.png");
        case kWheelDiamonds: return CreateFrame("VK_qd_prop_diamond.png", 0.7f);
        case kWheelTalisman: return CreateFrame("YD_zp_icon.png", 0.4f);
        case kWheelActivityCoins:
            return CreateFrame(VK_LogicLayer::GetActIconSprName(kActivityCoinInWindow), 0.42f);
        case kWheelProp10302:
        case kWheelProp10301:
        case kWheelProp10300: {
            Sprite* icon = CreateFrame(FormatText("VK_spin_icon_roulette_%d.png", type), 0.5f);
            AddFrame(icon, "VK_spin_icon_frame.png", MiddleOf(*icon));
            return icon;
        }
        default: return CreateFrame("XK_icon_unknown.png", 0.45f);
    }
}

std::string GetItemNumStr(int type, int64_t amount) {
    return type == kWheelCoins ? ComMethod::GetMonyString(amount) : std::to_string(amount);
}

void BookWheelPrize(int type, int64_t amount, IGameBaseCallBack* host) {
    if (type == kWheelDiamonds) Purse::Add(Purse::kDiamonds, amount);
    if (type == kWheelActivityCoins) Purse::Add(Purse::kActivityCoins, amount);
    if (!host) return;
    if (type == kWheelTickets) return host->CallBackGetAward(kAwardWheelTickets, amount);
    host->CallBackGetAward(kAwardWheelCoins, type == kWheelCoins ? amount : 0);
}
