// All that is sold for real money, and which offers are for this player.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/shop/catalogue/VK_ChargeInfoDef.h"

// The offers that VK_QvFristChargeLayer shows itself. Windows that derive from it have other numbers.
enum OfferType : int {
    kOfferGift = 1,  // the first of the shop's items
    kOfferFirstCharge = 2,
    kOfferDiscount = 3,
    kOfferThreeChoices = 4,
    kOfferSecondFirstCharge = 10,
};

// What "game_shop_<language>.conf" says. VK_QvShopLayer has all of it under its own name, but none of it
// needs a window.
class ChargeCatalogue {
public:
    using Items = std::vector<VK_ChargeInfoDef>;

    // Sections of the file.
    enum Section {
        kGiftItem = 0,
        kFirstDiamonds = 800,
        kLastDiamonds = 805,
        kFirstChoice = 911,
        kLastChoice = 913,
        kSpinSkin = 922,
        kSecondFirstCharge = 923,
        kFirstTurnTable = 930,
        kLastTurnTable = 932,
        kFirstPass = 934,
        kLastPass = 936,
        kFirstHammers = 939,
        kLastHammers = 941,
        kFirstLuckyGift = 942,
        kLastLuckyGift = 943,
        kFirstIsland = 951,
        kLastIsland = 955,
        kDiscount = 998,
        kFirstCharge = 999,
    };

    // Reads the file anew; a downloaded one comes first.
    static void GetChargeInfo();

    // These end before the first section that is missing.
    static inline Items m_vcChargeInfo, m_vcDiamondsChargeInfo, m_vcThreeChoiceInfo;
    // These have an entry for each of their sections, empty if it's missing.
    static inline Items m_vcPayTurnTableChargeInfo, m_vcBuyuBatteryGiftInfo, m_vcDigDIgGiftInfo,
        m_vcYunDaoGiftChargeInfo, m_vcIslandGiftChargeInfo;
    // Only emptied here: their window fills it.
    static inline Items m_vcFeatureCardGiftInfo;
    static inline VK_ChargeInfoDef m_TXSCChargeInfo, m_TXSCChargeInfo2, m_XKSCChargeInfo,
        m_TSlotsSpinSkinInfo;

    // What the shop says of activities: time and text of its banner, the banner's picture lying and upright,
    // and what activity coins (0) and hammers (3) are for.
    static inline std::string m_strActCoinTime, m_strActCoinText;
    static inline std::array<std::string, 2> m_strActCoinAdBG;
    static inline std::array<std::string, 4> m_strActDescribeText;
    static inline std::map<int, int>& m_mapChargeWebInfo = VK_LogicLayer::m_LobbyInfo.mapChargeWeb;

    static bool IsDiamondCharge(int id) { return id >= kFirstDiamonds && id <= kLastDiamonds; }
    // Bit 0: the offers for a first purchase are over.
    static int GetUserChargeOneBit(int bit);
    // An OfferType. It reads the file.
    static int GetFirstShowShouChongType();
    // Whether there is an offer for first purchases, and the player hasn't charged too much for it.
    static bool HasFirstChargeOffer();
    static bool CheckThreeOneUseable();
    static bool CheckWakeUpLbUseable();
    static bool CheckShowBuyuHhpGift();
    // Whether purchases bring activity coins now.
    static bool CheckShopShowActCoin();
    // Whether the page for that way of paying opens in the browser.
    static bool CheckNeedIntoWebCharge(int kind);
    static bool CheckShowFailDelegate() { return false; }
    // The price of the first item that brings so many activity coins; without one, their number. It reads the
    // file.
    static int GetActMinNeedMoney(int coins);

    // The items for coins that the shop shows.
    static constexpr size_t kMostShown = 6;
    static Items ShownCoinItems();
};
