#include "lobby/shop/catalogue/ChargeCatalogue.h"

#include <gmock/gmock.h>

#include "app/GameSceneBase.h"
#include "lobby/logic/Shorthands.h"
#include "tests/kit/GameTest.h"

namespace {

using testing::ElementsAre;
using Catalogue = ChargeCatalogue;

class ChargeCatalogueTest : public GameTest {
protected:
    ChargeCatalogueTest() {
        Logic().ClearUserInfo();
        g_GlobalGameInfo.m_iLanguageType = 2;
    }
    void Read(const std::string& file) {
        writable.Write("game_shop_2.conf", file);
        Catalogue::GetChargeInfo();
    }
};

TEST_F(ChargeCatalogueTest, ListsEndAtAGapOrKeepIt) {
    const std::string picture = "libao_ok_btn_rect = 10,20,30,40\nlibao_close_btn_rect = 10,20,30\n";
    Read("[0]\ncharge_id = gift\n" + picture + "[1]\ncharge_id = small\nsms_cz_id = 2,3\n" + picture +
         "[3]\ncharge_id = lost\n[930]\ncharge_id = first\n[932]\ncharge_id = third\n");
    ASSERT_EQ(Catalogue::m_vcChargeInfo.size(), 2u);
    EXPECT_EQ(Catalogue::m_vcChargeInfo[0].rcOkBtn, Rect(10, 20, 30, 40));
    EXPECT_EQ(Catalogue::m_vcChargeInfo[0].rcCloseBtn, Rect());
    EXPECT_EQ(Catalogue::m_vcChargeInfo[1].rcOkBtn, Rect());
    EXPECT_THAT(Catalogue::m_vcChargeInfo[1].vcSMSCZID, ElementsAre(2, 3));
    ASSERT_EQ(Catalogue::m_vcPayTurnTableChargeInfo.size(), 3u);
    EXPECT_EQ(Catalogue::m_vcPayTurnTableChargeInfo[1].iID, 931);
    EXPECT_EQ(Catalogue::m_vcPayTurnTableChargeInfo[2].szChargeID, "third");

    Read("[1]\ncharge_id = small\n");
    EXPECT_TRUE(Catalogue::m_vcChargeInfo.empty());
    EXPECT_FALSE(Catalogue::CheckShopShowActCoin());
}

TEST_F(ChargeCatalogueTest, ChoosesTheFirstOffer) {
    struct Case {
        int flag;
        const char* bands;
        int orientation, charged, offer;
    };
    constexpr const char* kFits = "0,5,0|5,20,0|20,99,0";
    constexpr Case kCases[] = {
        {48, kFits, 0, 0, 10},
        {29, kFits, 0, 0, 4},
        {29, kFits, 1, 0, 2},
        {29, kFits, 0, 50, 2},
        {29, "0,5,0|5,20,0", 0, 0, 2},
        {29, "0,5,0|5,20,0|20,99,0,1", 0, 0, 2},
        {29, "0,5,0|5,20,3|20,99,0", 0, 0, 4},
        {29, "0,5,0|5,20,4|20,99,0", 0, 0, 2},
        {1, kFits, 0, 100, 2},
        {1, kFits, 0, 101, 1},
    };
    Read("[999]\ncharge_id = first\n[923]\ncharge_id = second\n");
    LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    lobby.iThreeOneValue = 50;
    lobby.iFirstChargeShowType = 100;
    for (const Case& it : kCases) {
        User() = {};
        User().fNowExp = 12;
        User().iTodayGameNum = 3;
        User().iFirstChargeType = 1;
        User().iTotalInfullNum = it.charged;
        VK_LogicLayer::SetUserInfoFlagOneBit(it.flag, true);
        lobby.strThreeOneConf = it.bands;
        GameSceneBase::m_iGameOrientation = it.orientation;
        EXPECT_EQ(Catalogue::GetFirstShowShouChongType(), it.offer) << &it - kCases;
    }
}

TEST_F(ChargeCatalogueTest, ThePriceOfActivityCoinsIsThatOfTheFirstItemWithEnough) {
    Read(
        "[0]\ncharge_id = a\nadd_acti_coin = 99\nshow_price = 1\n[1]\ncharge_id = b\nadd_acti_coin = 10\n"
        "show_price = 2\n[2]\ncharge_id = c\nadd_acti_coin = 40\nshow_price = 3\n");
    EXPECT_EQ(Catalogue::GetActMinNeedMoney(11), 3);
    EXPECT_EQ(Catalogue::GetActMinNeedMoney(50), 50);
}

TEST_F(ChargeCatalogueTest, AmountsAndPrices) {
    EXPECT_EQ(ChargeAmounts({.szGetMoney = "4000000000", .szGetMoneyEx = "2000000000"}).percent, 150);
    EXPECT_EQ(ChargeAmounts({.szGetMoneyEx = "5"}).percent, 0);
    const VK_ChargeInfoDef both{.szShowPrice = "5", .szShowPricePkr = "90"}, one{.szShowPrice = "5"};
    EXPECT_EQ(ChargePriceText(both), "5");
    User().iUserCountryType = 1;
    EXPECT_EQ(ChargePriceText(both), "90");
    EXPECT_EQ(ChargePriceText(one), "5");
}

}  // namespace
