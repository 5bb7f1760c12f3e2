#include "lobby/shop/catalogue/ChargeCatalogue.h"

#include <algorithm>

#include "app/GameSceneBase.h"
#include "common/hooks/ActivityCoinHooks.h"
#include "framework/ConfigStore.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/logic/records/GameNumbers.h"

namespace {

// Groups of keys that only some sections have.
enum Keys : unsigned {
    kSecondPrice = 1,
    kShopKeys = 2,
    kTag = 4,
    kHammerKeys = 8,
    kNewPicture = 16,
    kOldPicture = 32,
};

std::string CatalogueFile() { return FormatText("game_shop_%d.conf", g_GlobalGameInfo.m_iLanguageType); }

std::string ValueOf(const std::string& section, std::string_view key) {
    std::string text;
    GetConfValue(text, key, CatalogueFile(), section);
    return text;
}

// "x,y,width,height"
Rect ToRect(const std::string& text) {
    const std::vector<std::string> parts = CutString(text, ",");
    if (parts.size() != 4) return {};
    const auto part = [&parts](int index) { return static_cast<float>(ToInt(parts[index])); };
    return {part(0), part(1), part(2), part(3)};
}

VK_ChargeInfoDef ReadChargeItem(int id, unsigned keys = kSecondPrice) {
    const auto text = [section = std::to_string(id)](std::string_view key) { return ValueOf(section, key); };
    VK_ChargeInfoDef item{.iID = id,
                          .szChargeID = text("charge_id"),
                          .szPrice = text("price"),
                          .szShowPrice = text("show_price"),
                          .szGetMoney = text("get_money"),
                          .szGetMoneyEx = text("get_money_ex"),
                          .vcSMSCZID = ToInts(text("sms_cz_id"), ","),
                          .vcOtherCZID = ToInts(text("other_cz_id"), ","),
                          .vcEWalletCZID = ToInts(text("e_wallet_cz_id"), ",")};
    if (keys & kSecondPrice) item.szShowPricePkr = text("show_price_pkr");
    if (keys & kTag) item.iPopularityTag = ToInt(text("popularity_tag"));
    if (keys & kShopKeys) {
        item.iGetActiCoin = ToInt(text("add_acti_coin"));
        item.iShowMsg = ToInt(text("show_msg"));
        item.iShowMinVersion = ToInt(text("show_min_version"));
    }
    if (keys & kHammerKeys) {
        item.iAddDigType = ToInt(text("add_dig_type"));
        item.iAddDigCoin = ToInt(text("add_dig_coin"));
    }
    if (keys & (kNewPicture | kOldPicture)) {
        item.szTeShuLIBaoImgName = text(keys & kNewPicture ? "xianshi_libao_new_img" : "xianshi_libao_img");
        item.rcCloseBtn = ToRect(text("libao_close_btn_rect"));
        item.rcOkBtn = ToRect(text("libao_ok_btn_rect"));
        item.rcChangeBtn = ToRect(text("libao_change_btn_rect"));
    }
    return item;
}

ChargeCatalogue::Items ReadUntilGap(int first, int last, unsigned keys) {
    ChargeCatalogue::Items items;
    for (int id = first; id <= last; ++id) {
        VK_ChargeInfoDef item =
            ReadChargeItem(id, id == ChargeCatalogue::kGiftItem ? keys | kNewPicture : keys);
        if (item.szChargeID.empty()) break;
        items.push_back(std::move(item));
    }
    return items;
}

ChargeCatalogue::Items ReadEach(int first, int last) {
    ChargeCatalogue::Items items;
    for (int id = first; id <= last; ++id) items.push_back(ReadChargeItem(id));
    return items;
}

const LobbyInfoDef& LobbyInfo() { return VK_LogicLayer::m_LobbyInfo; }

}  // namespace

void ChargeCatalogue::GetChargeInfo() {
    constexpr unsigned kCard = kSecondPrice | kShopKeys | kTag;
    ClearConfInfo(CatalogueFile());
    m_vcChargeInfo = ReadUntilGap(kGiftItem, 99, kCard | kHammerKeys);
    m_vcDiamondsChargeInfo = ReadUntilGap(kFirstDiamonds, kLastDiamonds, kCard);
    m_vcThreeChoiceInfo = ReadUntilGap(kFirstChoice, kLastChoice, kCard | kOldPicture);
    m_TXSCChargeInfo = ReadChargeItem(kFirstCharge, kSecondPrice | kShopKeys | kNewPicture);
    m_XKSCChargeInfo = ReadChargeItem(kDiscount, kShopKeys | kOldPicture);
    m_TSlotsSpinSkinInfo = ReadChargeItem(kSpinSkin);
    m_TXSCChargeInfo2 = ReadChargeItem(kSecondFirstCharge);
    m_vcPayTurnTableChargeInfo = ReadEach(kFirstTurnTable, kLastTurnTable);
    m_vcBuyuBatteryGiftInfo = ReadEach(kFirstPass, kLastPass);
    m_vcDigDIgGiftInfo = ReadEach(kFirstHammers, kLastHammers);
    m_vcYunDaoGiftChargeInfo = ReadEach(kFirstLuckyGift, kLastLuckyGift);
    m_vcIslandGiftChargeInfo = ReadEach(kFirstIsland, kLastIsland);
    m_vcFeatureCardGiftInfo.clear();

    const auto ad = [](std::string_view key) { return ValueOf("ad", key); };
    m_strActCoinTime = ad("act_coin_title_text_time");
    m_strActCoinText = ad("act_coin_title_text_content");
    m_strActCoinAdBG = {ad("act_coin_di_h"), ad("act_coin_di_s")};
    m_strActDescribeText = {ad("act_coin_describe"), ad("act_egg_describe"), ad("act_lchd_describe"),
                            ad("act_dig_describe")};
}

int ChargeCatalogue::GetUserChargeOneBit(int bit) {
    return bit >= 0 && bit <= 31 && (User().iChargeFlag >> bit & 1);
}

int ChargeCatalogue::GetFirstShowShouChongType() {
    GetChargeInfo();
    if (HasFlag(UserFlag::kSecondFirstCharge) && !m_TXSCChargeInfo2.szChargeID.empty())
        return kOfferSecondFirstCharge;
    if (CheckThreeOneUseable() && GameSceneBase::m_iGameOrientation == GameSceneBase::kLandscape)
        return kOfferThreeChoices;
    return HasFirstChargeOffer() && User().iFirstChargeType == 1 ? kOfferFirstCharge : kOfferGift;
}

bool ChargeCatalogue::HasFirstChargeOffer() {
    return !m_TXSCChargeInfo.szChargeID.empty() && User().iTotalInfullNum <= LobbyInfo().iFirstChargeShowType;
}

// The server names three bands of levels, "lowest,too high,least games today|...".
bool ChargeCatalogue::CheckThreeOneUseable() {
    constexpr size_t kBands = 3;
    if (!HasFlag(UserFlag::kThreeChoicesOffer) || User().iTotalInfullNum >= LobbyInfo().iThreeOneValue)
        return false;
    const std::vector<std::string> bands = SplitAtAny(LobbyInfo().strThreeOneConf, "|");
    if (bands.size() < kBands) return false;
    bool fits = false;
    for (size_t i = 0; i < kBands; ++i) {
        const std::vector<int> band = ToInts(bands[i], ",");
        if (band.size() != 3) return false;
        const double level = User().fNowExp;
        fits |= band[0] <= level && level < band[1] && User().iTodayGameNum >= band[2];
    }
    return fits;
}

bool ChargeCatalogue::CheckWakeUpLbUseable() {
    return !User().szWakeUpGift.empty() && User().iWakeUpGiftEndTime > VK_LogicLayer::GetServerTime();
}

bool ChargeCatalogue::CheckShowBuyuHhpGift() {
    const CannonInfo& cannon = Logic().m_CannonInfo;
    const bool hasAll = cannon.iHave7Days == 1 && cannon.iHave30Days == 1 && cannon.iHave90Days == 1;
    const ActConfInfo* sale = Logic().GetActConfInfo(kActCannon);
    if (!HasFlag(UserFlag::kCannonPassOffer) || hasAll || !sale) return false;
    if (!VK_LogicLayer::IsGameOpen(kFishGame)) return false;  // the days of a pass would run out
    const int now = VK_LogicLayer::GetServerTime();
    return ToInt(sale->szStartTime) <= now && now <= ToInt(sale->szEndTime);
}

bool ChargeCatalogue::CheckShopShowActCoin() {
    return !m_vcChargeInfo.empty() && m_vcChargeInfo.back().iGetActiCoin > 0 &&
           ActivityCoinHooks::activityRuns();
}

bool ChargeCatalogue::CheckNeedIntoWebCharge(int kind) {
    const auto newest = m_mapChargeWebInfo.find(kind);
    return newest != m_mapChargeWebInfo.end() && newest->second >= LobbyInfo().iVersion;
}

int ChargeCatalogue::GetActMinNeedMoney(int coins) {
    GetChargeInfo();
    const Items items = ShownCoinItems();
    const auto enough = std::ranges::find_if(
        items, [coins](const VK_ChargeInfoDef& item) { return item.iGetActiCoin >= coins; });
    const int price = enough == items.end() ? 0 : ToInt(enough->szShowPrice);
    return price != 0 ? price : coins;
}

ChargeCatalogue::Items ChargeCatalogue::ShownCoinItems() {
    Items items;
    for (const VK_ChargeInfoDef& item : m_vcChargeInfo)
        if (item.iID != kGiftItem && items.size() < kMostShown) items.push_back(item);
    return items;
}
