#include "lobby/rankings/race/RaceParts.h"

#include <algorithm>

#include "app/GameSceneBase.h"
#include "common/PropId.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"

namespace rankings {

const char* Promotion::Arrow() const {
    enum { kUp = 1, kDown = 2 };
    return mark == kUp ? "JBCCS_icon_up.png" : mark == kDown ? "JBCCS_icon_down.png" : nullptr;
}

std::string LevelIcon(int level) { return FormatText("JBCCS_icon_level_%d.png", level); }

void AddLevelIcon(Node* parent, int level, const Vec2& place) {
    if (level >= 1 && level <= kRaceLevels)
        AddFrame(parent, LevelIcon(level), place, {.scale = 0.45f, .name = FormatText("Level%d", level)});
}

void AddPromotion(Node* parent, int rank, const Vec2& place) {
    const Promotion promotion(Race().m_iCurLevel, rank);
    AddLevelIcon(parent, promotion.level, place);
    if (promotion.Arrow()) AddFrame(parent, promotion.Arrow(), place + Vec2(12, -14), {.name = "Arrow"});
}

std::string VipBonusText(int vip) { return FormatText("+%d%%", Race().GetCoinRankVipAddExp(vip)); }

void AddVipBonus(Node* parent, int charge, const Vec2& place) {
    const int vip = VK_LogicLayer::GetVip(std::max(charge, 0));
    if (Race().GetCoinRankVipAddExp(vip) <= 0) return;
    Sprite* badge = AddFrame(parent, "JBCCS_rank_vip_bg.png", place, {.name = "pVipBg"});
    AddFrame(badge, FormatText("XK_vip_level_icon%d.png", vip), Vec2(2, vip <= 2 ? 17 : 12), {.scale = 0.6f});
    AddText(badge, VipBonusText(vip), {18, {218, 62, 31}, kBold, kLeft}, {16, 12});
}

std::vector<RewardItem> ReadRewardItems(std::string_view rewards) {
    std::vector<RewardItem> items;
    int index = 0;
    for (const std::string& item : CutString(rewards, "|")) {
        const std::vector<std::string> parts = CutString(item, "#");
        if (parts.size() == 2) items.push_back({ToInt(parts[0]), ToInt64(parts[1]), index});
        ++index;
    }
    return items;
}

Sprite* CreateRewardIcon(int type) {
    constexpr int kPhoneCredit = 13;  // not the prop
    switch (type) {
        case kPropCoins: return CreateFrame(kCoinIcon, 0.5f);
        case kPropLottery: return CreateFrame("VK_icon_jq.png", 0.5f);
        case kPhoneCredit: return CreateFrame("VK_icon_hf_bj.png", 0.2f);
    }
    return CreateFrame("XK_icon_unknown.png", 0.3f);
}

}  // namespace rankings
