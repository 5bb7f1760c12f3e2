#include <algorithm>

#include "app/BaseGlobal.h"
#include "app/hooks/ChatHooks.h"
#include "app/hooks/PurchaseHooks.h"
#include "common/GlobalGameInfo.h"
#include "common/award/PrizeToCome.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

constexpr int kExpiredWhileWorn = 266, kExpired = 267;  // results of using a prop
constexpr int kForever = 999 * 86400;
constexpr int kAlmostOver = 30;  // seconds before its end a prop counts no more

constexpr char kItemFile[] = "prop_info_2.conf";

template <class Value>
struct ItemKey {
    const char* name;
    Value VK_ItemInfo::*member;
};

using Item = VK_ItemInfo;
constexpr ItemKey<std::string> kItemTexts[] = {
    {"prop_name", &Item::prop_name},           {"prop_text", &Item::prop_text},
    {"prop_img_name", &Item::prop_img_name},   {"prop_img_name_mial", &Item::prop_img_name_mial},
    {"prop_ani_name", &Item::prop_ani_name},   {"prop_ani_name_loop", &Item::prop_ani_name_loop},
    {"eff_spine_name", &Item::eff_spine_name},
};
constexpr ItemKey<int> kItemNumbers[] = {
    {"mall_show", &Item::mall_show},
    {"prop_type", &Item::prop_type},
    {"max_num", &Item::max_num},
    {"add_charm_value", &Item::add_charm_value},
    {"if_show_the_base", &Item::if_show_the_base},
    {"buy_prop_lottery_limit", &Item::buy_prop_lottery_limit},
    {"order_num", &Item::order_num},
    {"new_flag", &Item::new_flag},
    {"min_version", &Item::min_version},
    {"if_permanent", &Item::if_permanent},
    {"package_show", &Item::package_show},
    {"if_exclusive", &Item::if_exclusive},
    {"if_showdays", &Item::if_showdays},
    {"use_event", &Item::use_event},
    {"pakage_use_once", &Item::pakage_use_once},
};

std::string ItemValue(const std::string& section, std::string_view key) {
    std::string text;
    GetConfValue(text, key, kItemFile, section);
    return text;
}

std::vector<int64_t> ItemAmounts(const std::string& section, std::string_view key) {
    std::vector<int64_t> amounts;
    for (const std::string& number : SplitAtAny(ItemValue(section, key), "#"))
        amounts.push_back(ToInt64(number));
    return amounts;
}

void ReadSale(VK_ItemInfo& item, const std::string& section) {
    for (const std::string& entry : SplitAtAny(ItemValue(section, "buy_config"), "|")) {
        const std::vector<std::string> parts = CutString(entry, "#");
        if (parts.size() == 3) item.buy_config.push_back({ToInt(parts[0]), ToInt(parts[1]), ToInt(parts[2])});
    }
    const std::string start = ItemValue(section, "buy_start_time"), end = ItemValue(section, "buy_end_time");
    if (start.empty() || end.empty()) return;
    item.buy_start_time = AddAmount(0, BaseGlobal::StringToTime(start));
    item.buy_end_time = AddAmount(0, BaseGlobal::StringToTime(end));
}

VK_ItemInfo ReadItem(const std::string& section) {
    VK_ItemInfo item;
    item.prop_id = ToInt(section);
    for (const auto& [key, member] : kItemTexts) item.*member = ItemValue(section, key);
    for (const auto& [key, member] : kItemNumbers) item.*member = ToInt(ItemValue(section, key));
    item.pakage_use_once = std::max(item.pakage_use_once, 1);
    GetConfValue(item.prop_img_mial_scale, "prop_img_mial_scale", kItemFile, section, "1.0");
    GetConfValue(item.prop_img_award_scale, "prop_img_award_scale", kItemFile, section, "1.0");
    const std::string ownLanguage =
        ItemValue(section, FormatText("prop_text_%d", g_GlobalGameInfo.m_iLanguageType));
    if (!ownLanguage.empty()) item.prop_text = ownLanguage;
    ReplaceStr(item.prop_text, "!@", "\n");
    item.award_config = ItemAmounts(section, "award_config");
    item.value_config = ItemAmounts(section, "value_config");
    ReadSale(item, section);
    return item;
}

// What one of them is worth in coins or props 1001.
int64_t ValueIn(const VK_ItemInfo& item, int64_t kind) {
    return item.value_config.size() >= 2 && item.value_config[0] == kind ? item.value_config[1] : 0;
}

bool LastsDays(const PropInfo& info) { return info.iPropType > 0 && info.iLastTime > 0; }

}  // namespace

void VK_LogicLayer::GetItemInfoConfig() {
    std::vector<std::string> sections;
    ClearConfInfo(kItemFile);
    GetConfAllSecName(kItemFile, sections);
    m_vcItemInfo.clear();
    for (const std::string& section : sections) m_vcItemInfo.push_back(ReadItem(section));
}

VK_ItemInfo VK_LogicLayer::GetItemInfo(int propId) {
    const auto found = std::ranges::find(m_vcItemInfo, propId, &VK_ItemInfo::prop_id);
    return found == m_vcItemInfo.end() ? VK_ItemInfo() : *found;
}

PropInfo VK_LogicLayer::NewPropInfo(int propId, int64_t amount) {
    const VK_ItemInfo item = GetItemInfo(propId);
    PropInfo info;
    info.iPropID = propId;
    info.iPropType = item.prop_type;
    info.iPropNum = AddAmount(0, amount);
    if (item.prop_type >= 1) info.iLastTime = item.if_permanent >= 1 ? -1 : AddDays(GetServerTime(), amount);
    return info;
}

PropInfo VK_LogicLayer::GetPropInfo(int propId) const {
    PropInfo info;
    info.iPropID = propId;
    info.iPropType = GetItemInfo(propId).prop_type;
    switch (propId) {
        case kPropDiamonds: info.iPropNum = m_UserInfo.iPropCount1; return info;
        case kPropShowOff: info.iPropNum = m_UserInfo.iPropCount2; return info;
        case kPropActivityCoins:
            info.iPropNum = ActivityCoinHooks::activityRuns() ? m_UserInfo.iActiCoin : 0;
            return info;
    }
    const auto found = std::ranges::find(m_vcPropInfo, propId, &PropInfo::iPropID);
    return found == m_vcPropInfo.end() ? info : *found;
}

PropInfo VK_LogicLayer::GetPropInfoEx(int subId, int propId) const {
    const auto found = std::ranges::find_if(
        m_vcPropInfo, [=](const PropInfo& info) { return info.iPropID == propId && info.iBuff1 == subId; });
    return found == m_vcPropInfo.end() ? PropInfo() : *found;
}

void VK_LogicLayer::GetPoropInfos(int propId, std::vector<PropInfo>& infos) const {
    std::ranges::copy_if(m_vcPropInfo, std::back_inserter(infos),
                         [propId](const PropInfo& info) { return info.iPropID == propId; });
}

void VK_LogicLayer::SetPropInfo(PropInfo info) {
    const bool hasSubId = info.iPropType == kPropFreeSpins;
    if (!hasSubId) {
        if (info.iPropID < 100) return;
        const VK_ItemInfo item = GetItemInfo(info.iPropID);
        if (item.if_permanent >= 1) info.iLastTime = -1;
        if (info.iPropType == kPropOrdinary) info.iPropType = item.prop_type;
    }
    const auto found = std::ranges::find_if(m_vcPropInfo, [&](const PropInfo& other) {
        return other.iPropID == info.iPropID && (!hasSubId || other.iBuff1 == info.iBuff1);
    });
    if (found != m_vcPropInfo.end()) {
        *found = info;
        return;
    }
    if (hasSubId) ++m_iPackageAddFreeSpinProp;
    m_vcPropInfo.push_back(info);
}

void VK_LogicLayer::AddPropNum(int propId, int64_t amount) {
    switch (propId) {
        case kPropCoins: Purse::Add(Purse::kCoins, amount); return AddExtraMoney(amount);
        case kPropLottery: Purse::Add(Purse::kTickets, amount); return;
        case kPropDiamonds: Purse::Add(Purse::kDiamonds, amount); return;
        case kPropShowOff: m_UserInfo.iPropCount2 = AddAmount(m_UserInfo.iPropCount2, amount); return;
        case kPropActivityCoins: Purse::Add(Purse::kActivityCoins, amount); return;
    }
    if (propId < 100) return;
    const auto found = std::ranges::find(m_vcPropInfo, propId, &PropInfo::iPropID);
    if (found == m_vcPropInfo.end()) {
        if (amount > 0) m_vcPropInfo.push_back(NewPropInfo(propId, amount));
    } else if (LastsDays(*found)) {
        const bool isOver = found->iLastTime - int64_t{GetServerTime()} <= kAlmostOver;
        found->iLastTime = AddDays(isOver ? GetServerTime() : found->iLastTime, amount);
    } else {
        found->iPropNum = AddAmount(found->iPropNum, amount, 0);
        if (amount > 0 && found->iPropNum > 0 && GetItemInfo(propId).package_show == 1) ++m_iPackageNowProp;
    }
}

int VK_LogicLayer::JudgePropTime(int propId) const {
    if (propId < 1) return 0;
    const int end = GetPropInfo(propId).iLastTime;
    if (end == -1) return kForever;
    return static_cast<int>(std::max<int64_t>(int64_t{end} - GetServerTime() - kAlmostOver, 0));
}

int64_t VK_LogicLayer::GetPropNumMoney() const {
    const int64_t unitValue = ValueIn(GetItemInfo(kPropCoinBox), kPropCoins);
    int64_t money = 0;
    for (const VK_ItemInfo& item : m_vcItemInfo) {
        const int64_t count = std::max(GetPropInfo(item.prop_id).iPropNum, 0);
        money = Plus(money, Times(count, ValueIn(item, kPropCoins)));
        const bool isInUnits = ValueIn(item, kPropCoinBox) != 0 && item.pakage_use_once > 0;
        if (isInUnits) money = Plus(money, Times(count / item.pakage_use_once, unitValue));
    }
    return money;
}

void VK_LogicLayer::AddExtraMoney(int64_t amount) {
    if (amount > 0) m_llExtraMoneyTotal = AddAmount(m_llExtraMoneyTotal, amount);
    UserDefault* settings = UserDefault::getInstance();
    const std::string key = FormatText("today_ExTraMoney_%d", m_UserInfo.iUserID);
    settings->setStringForKey(key,
                              std::to_string(AddAmount(ToInt64(settings->getStringForKey(key)), amount)));
    settings->flush();
}

void VK_LogicLayer::SetUserDiamondNum(int diamonds) {
    if (diamonds > 0) Purse::TakeOver(Purse::kDiamonds, diamonds);
}

WebMsgResult VK_LogicLayer::SendGetUserPropReq(WebMsgWay way) {
    if (m_vcItemInfo.empty()) GetItemInfoConfig();
    return Send(WebMsgRequest(kWebGetUserProp), way);
}

void VK_LogicLayer::HandleGetUserPropReq(WebMsgReply& reply, WebMsgResult& result) {
    m_vcPropInfo = reply.ReadList<PropInfo>(reply.ReadIntAt(12));
    m_UserInfo.iUserPropValue = 1;
    for (const PropInfo& info : m_vcPropInfo) {
        if (info.iPropID != kPropCannon) continue;
        m_CannonInfo.iUseID = ToInt64(info.szPropBuff) > 0 ? kPropCannon + 1 : kPropCannon;
        m_CannonInfo.iEndTime = info.iLastTime;
        if (GetServerTime() >= info.iLastTime) m_CannonInfo.iHave = 0;
    }
}

WebMsgResult VK_LogicLayer::SendUserUsedPropReq(int propId, int operation) {
    const WebMsgResult result = Send(WebMsgRequest(kWebUserUsedProp).Add(operation).Add(propId));
    const VK_ItemInfo item = GetItemInfo(propId);
    if (result.code == kExpiredWhileWorn || result.code == kExpired) {
        PropInfo expired;
        expired.iPropID = propId;
        expired.iPropType = GetPropInfo(propId).iPropType;
        expired.iPropNum = 1;
        expired.iLastTime = GetServerTime();
        SetPropInfo(expired);
    }
    if (!result.Ok()) return result;
    int* const worn[] = {&m_UserInfo.iUsePropID1, &m_UserInfo.iUsePropSubID1, &m_UserInfo.iUsePropSubID2};
    const int kind = propId == 0 ? kPropHeadFrame : item.prop_type;
    if (kind >= kPropHeadFrame && kind <= kPropLastWorn) {
        *worn[kind - kPropHeadFrame] = operation == 1 ? propId : 0;
        if (kind == kPropHeadFrame) ChatHooks::frameChanged(m_UserInfo.iUsePropID1);
    } else if (operation == 2 && item.prop_type == -1) {
        AddPropNum(propId, -1);
        if (!item.buy_config.empty())
            AddPropNum(item.buy_config[0].currency_id, item.buy_config[0].buy_extra);
    }
    return result;
}

WebMsgResult VK_LogicLayer::SendPackageUsePropReq(int propId, int amount, int64_t& gain) {
    m_llPackageUseMoney = 0;
    return SendAndRead(WebMsgRequest(kWebPackageUseProp).Add(propId).Add(amount), [&](WebMsgReply& reply) {
        PropInfo used = GetPropInfo(reply.ReadInt());
        used.iPropNum = reply.ReadInt();
        const int64_t money = reply.ReadAmount();
        const int reward = reply.ReadInt(), rewardNum = reply.ReadInt();
        if (reply.RefuseIfCut()) return;
        SetPropInfo(used);
        if (reward >= 1 && rewardNum >= 1) {
            AddPropNum(reward, rewardNum);
            gain = rewardNum;
        } else {
            gain = m_llPackageUseMoney = Minus(money, m_UserInfo.iMoney);
            Purse::TakeOver(Purse::kCoins, money);
        }
    });
}

WebMsgResult VK_LogicLayer::SendUserShowOffInfo(WebMsgWay way) {
    return Send(WebMsgRequest(kWebUserShowOffInfo), way);
}

void VK_LogicLayer::HandleUserShowOffInfo(WebMsgReply& reply, WebMsgResult& result) {
    m_UserInfo.iPropCount2 = reply.ReadInt();
    for (int& value : m_UserInfo.iShowOffValue) value = reply.ReadInt();
    m_UserInfo.llShowOffValue = reply.ReadAmount();
    m_UserInfo.iUsePropID1 = reply.ReadInt();
    m_UserInfo.iUsePropSubID1 = reply.ReadInt();
    m_UserInfo.iUsePropSubID2 = reply.ReadInt();
    for (int i = 0; i < 4; ++i) m_UserInfo.iShowOffValue2[i] = reply.ReadInt();
    m_UserInfo.iShowOffValue2[4] = GetServerTime();
}

WebMsgResult VK_LogicLayer::SendGetActCoinReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetActCoin), way);
}

void VK_LogicLayer::HandleSendGetActCoinReq(WebMsgReply& reply, WebMsgResult& result) {
    // The wheel's prize is among them already, and will be added when the player has seen it. A slot game has
    // its own count, which it writes back at its end.
    const bool hasPrizeToCome = PrizeToCome::Any() && m_SignInWheel.bHaveResult;
    if (hasPrizeToCome || m_iIsInSlotGame != 0) return PurchaseHooks::checkBalance();
    if (const int coins = reply.ReadInt(); coins > 0) Purse::TakeOver(Purse::kActivityCoins, coins);
    getEventDispatcher()->dispatchCustomEvent("LOBBY_REFRESH_ACT_ICON_NUM");
}

WebMsgResult VK_LogicLayer::SendGetThirdChargeInfoReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetThirdChargeInfo), way);
}

void VK_LogicLayer::HandleGetThirdChargeInfoInfoReq(WebMsgReply& reply, WebMsgResult& result) {
    m_vcGetGwChargeInfo = reply.ReadList<GetGwChargeInfo>(reply.ReadInt(), 999);
}

// Channels that add nothing don't count for the least, nor does a least that is also the most.
void VK_LogicLayer::GetThirdChargeInfoMinAndMax(int& least, int& most,
                                                const std::vector<int>& channels) const {
    least = most = 0;
    for (const auto& [channel, percent] : m_vcGetGwChargeInfo) {
        if (!channels.empty() && std::ranges::find(channels, channel) == channels.end()) continue;
        most = std::max<int>(most, percent);
        if (least == 0 || (percent > 0 && percent < least)) least = percent;
    }
    if (least == most) least = 0;
}

WebMsgResult VK_LogicLayer::GetShopChangeConfReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetShopChangeConf), way);
}

void VK_LogicLayer::HandledShopChangeConfReq(WebMsgReply& reply, WebMsgResult& result) {
    m_vcChangeShopItem = reply.ReadList<ChangeShopItem>(reply.ReadIntAt(40));
}

// There is nothing to exchange then. A failed transfer says nothing about it.
void VK_LogicLayer::RefusedShopChangeConfReq(WebMsgReply& reply, WebMsgResult& result) {
    if (reply.Ok()) m_vcChangeShopItem.clear();
}

WebMsgResult VK_LogicLayer::SendShopChangePropReq(int itemId, int& gained, int& secondProp, int& secondNum) {
    return SendAndRead(WebMsgRequest(kWebShopChangeProp).Add(itemId), [&](WebMsgReply& reply) {
        const int diamonds = reply.ReadInt(), propId = reply.ReadInt(), amount = reply.ReadInt();
        if (reply.RefuseIfCut()) return;
        Purse::TakeOver(Purse::kDiamonds, diamonds);
        // Frames come as days; of all others the reply has the new count.
        const bool isFrame = GetItemInfo(propId).prop_type == 1;
        gained = isFrame ? amount : AddAmount(amount, -int64_t{GetPropInfo(propId).iPropNum});
        AddPropNum(propId, gained);
        secondProp = reply.ReadInt();
        secondNum = reply.ReadInt();
    });
}
