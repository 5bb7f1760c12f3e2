#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/shop/offers/VK_DigDigGiftLayer.h"
#include "lobby/shop/offers/VK_ForLuaBuyuCharge.h"
#include "lobby/shop/offers/VK_QvSlotsSpinSkinGiftPackages.h"
#include "tests/kit/Art.h"
#include "tests/lobby/shop/ShopTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

constexpr int kDay = 86400;

class OffersTest : public ShopTest {
protected:
    void SetUp() override { LogIn(); }

    // A screen that isn't the lobby's, such as the fish game's.
    struct Game : Node, IGameBaseCallBack {
        void CallBackRefreshMoney(int64_t) override { ++told; }
        void CallBackCloseShop(int reason) override { closed = reason; }
        void CallBackSpinSkinSuccessToslot() override { hasSkin = true; }
        int told = 0, closed = -1;
        bool hasSkin = false;
    };

    bool IsOpen() const { return Find("QvFristChargeLayer"); }
    void OpenHammers() {
        auto* offer = make<VK_DigDigGiftLayer>(RunningLobby(), RunningLobby(), 13);
        PutAt(RunningLobby(), offer, GameSceneBase::m_ptSceneMid, 100);
        StepSeconds(1);
    }
    void BuyPass(const char* card) {
        Tap(Find(card)->child("Button_1"));
        StepSeconds(0.5f);
    }
};

TEST_F(OffersTest, TheFirstOffersLeadToEachOtherAndOneIsBought) {
    Answer("pBtnReward");
    EXPECT_TRUE(Find("3,000,000") && Find("150"));
    Answer("BtnChange");
    EXPECT_TRUE(Find("2,000,000") && !Find("150"));
    Answer("BtnBuy");
    EXPECT_THAT(house.phone->inStore, ElementsAre("order1 gift"));
    PayInStore();
    EXPECT_FALSE(IsOpen());
    CollectAward();
    ExpectServersBalance();
    Open(windows::kFirstCharge, {.kind = 2});
    EXPECT_FALSE(IsOpen());
}

// He has paid on a page, and opens the offer to see whether it's there.
TEST_F(OffersTest, WhatIsCreditedWhileItIsOpenIsNotSoldAgainAndItsGameGoesOn) {
    constexpr int kNoFlag = -1;
    constexpr struct {
        int type, flag;
        const char *button, *tapped;
    } kOffers[] = {{kOfferFirstCharge, kNoFlag, "BtnBuy", "BtnChange"},  // it leads to the other first offer
                   {kOfferFirstCharge, kNoFlag, "BtnBuy", "BtnBuy"},
                   {kOfferSecondFirstCharge, 48, "BtnBuy", "BtnBuy"},
                   {kOfferDiscount, 24, "BtnBuy", "BtnBuy"},
                   {kOfferThreeChoices, 29, "BtnChoice2", "BtnChoice2"}};
    auto* game = make<Game>();
    RunningLobby()->addChild(game);
    for (const auto& [type, flag, button, tapped] : kOffers) {
        SCOPED_TRACE(FormatText("%d %s", type, tapped));
        User().iChargeFlag = 0;  // as if he had never bought
        if (flag != kNoFlag) VK_LogicLayer::SetUserInfoFlagOneBit(flag, true);
        const auto open = [&, type = type] {
            RunningLobby()->addChild(make<VK_QvFristChargeLayer>(game, RunningLobby(), type), 100);
            StepSeconds(1.5f);
        };
        open();
        Answer(button);
        Find("QvFristChargeLayer")->removeFromParent();
        open();
        PayInStore();
        ASSERT_TRUE(IsOpen());
        const size_t orders = house.phone->inStore.size();
        game->closed = -1;
        Answer(tapped);
        EXPECT_EQ(house.phone->inStore.size(), orders);
        EXPECT_EQ(Message(), g_szBaseText[kLineThanksForBuying]);
        EXPECT_FALSE(IsOpen());
        EXPECT_EQ(game->closed, 0);
        Answer("BtnGreen");
    }
}

TEST_F(OffersTest, ASkinAndAPassThatAreCreditedMeanwhileAreNotSoldAgain) {
    VK_LogicLayer::SetUserInfoFlagOneBit(46, true);
    ShopHouse::OpenActivity(29);
    const auto expectThanks = [this] {
        EXPECT_EQ(Message(), g_szBaseText[kLineThanksForBuying]);
        Answer("BtnGreen");
    };
    const auto openSkins = [this] { return Open(windows::kSpinSkins, {.kind = 9}); };
    const auto openPasses = [this] { return Open(windows::kFishGift, {.kind = 12}); };
    Node* skins = openSkins();
    Answer("BtnBuy");
    skins->removeFromParent();
    openSkins();
    PayInStore();
    Answer("BtnBuy");
    expectThanks();
    EXPECT_FALSE(Find("BtnBuy"));

    Node* passes = openPasses();
    BuyPass("Image_4");
    passes->removeFromParent();
    openPasses();
    PayInStore();
    BuyPass("Image_4");
    expectThanks();
    EXPECT_FALSE(Find("Image_4")->child("Button_1")->isVisible());
    EXPECT_THAT(house.phone->inStore, ElementsAre("order1 skin", "order2 pass1"));
}

TEST_F(OffersTest, AGameHearsWhatIsCreditedMeanwhileAlsoIfHeClosesTheOffer) {
    auto* game = make<Game>();
    RunningLobby()->addChild(game);
    const auto buyAndLookAgain = [this](const auto& create) {
        for (const bool isBought : {false, true}) {
            Node* offer = create();
            RunningLobby()->addChild(offer, 100);
            StepSeconds(1.5f);
            if (isBought) break;
            Answer("BtnBuy");
            offer->removeFromParent();
        }
        PayInStore();
        Answer("BtnClose");
    };
    buyAndLookAgain(
        [=] { return make<VK_QvFristChargeLayer>(game, RunningLobby(), int{kOfferFirstCharge}); });
    EXPECT_EQ(game->closed, 0);

    VK_LogicLayer::SetUserInfoFlagOneBit(46, true);
    buyAndLookAgain([=] {
        auto* skins = make<VK_QvSlotsSpinSkinGiftPackages>(game, RunningLobby(), 9);
        skins->m_iOpenFrom = 1;
        return skins;
    });
    EXPECT_TRUE(game->hasSkin);
}

TEST_F(OffersTest, OneThatDoesNotExistLeavesNothingOnTheScreen) {
    constexpr int kUnknown = 7;
    Open(windows::kFirstCharge, {.kind = kUnknown});
    EXPECT_FALSE(IsOpen());
}

TEST_F(OffersTest, AnOfferThatIsAPictureHasItsButtonsInIt) {
    WriteArt(writable, "picture discount.png 400x300");
    const auto tapPicture = [this](float x, float y) {
        if (!IsOpen()) Open(windows::kFirstCharge, {.kind = 3});
        TapAt(GameSceneBase::m_ptSceneMid + Vec2{x - 200, y - 150});
        StepSeconds(0.5f);
        return IsOpen();
    };
    VK_LogicLayer::SetUserInfoFlagOneBit(24, true);
    EXPECT_TRUE(tapPicture(200, 200));
    EXPECT_FALSE(tapPicture(375, 275));
    EXPECT_FALSE(tapPicture(-50, 100));
    EXPECT_TRUE(tapPicture(200, 40));
    PayInStore();
    EXPECT_FALSE(HasFlag(UserFlag::kDiscountOffer));
    ExpectServersBalance();
}

TEST_F(OffersTest, ATapBesideAGiftClosesOnlyTheFirstOffer) {
    VK_LogicLayer::SetUserInfoFlagOneBit(48, true);
    for (const auto& [kind, stays] :
         {std::pair{int{kOfferFirstCharge}, false}, {kOfferSecondFirstCharge, true}}) {
        Open(windows::kFirstCharge, {.kind = kind});
        ASSERT_TRUE(IsOpen()) << kind;
        TapAt({20, 20});
        StepSeconds(0.5f);
        EXPECT_EQ(IsOpen(), stays) << kind;
    }
}

TEST_F(OffersTest, OneOfThreeChoicesEndsTheOfferAlsoWithoutItsWindow) {
    VK_LogicLayer::SetUserInfoFlagOneBit(29, true);
    Node* offer = Open(windows::kFirstCharge, {.kind = 4});
    Answer("BtnChoice2");
    offer->removeFromParent();
    PayInStore();
    EXPECT_THAT(house.phone->inStore, ElementsAre("order1 choice2"));
    EXPECT_FALSE(HasFlag(UserFlag::kThreeChoicesOffer));
    ExpectServersBalance();
}

TEST_F(OffersTest, TheFishGameBuysAnItemOfItsOwn) {
    ListenAsScript();
    User().iGoldTurnBuff = User().iGoldTurnBuffTimeLeft = 5;
    auto* offer = make<VK_ForLuaBuyuCharge>(RunningLobby(), RunningLobby(), 1);
    RunningLobby()->addChild(offer);
    auto* game = make<Game>();
    RunningLobby()->addChild(game);
    {
        const VK_ChargeInfoDef item{.szChargeID = "coins1", .iOrderType = 6};
        offer->onBtnConfirm(nullptr, &item, true);
    }
    StepSeconds(0.5f);
    EXPECT_THAT(visit.server.Requests("/order").at(0).query, HasSubstr("&orderType=6&"));
    PayInStore();
    EXPECT_EQ(ScriptHeard(), "Received(1000000,0,0,0)ChargeSucToLua(1000000,0,0,0)");
    EXPECT_EQ(game->told, 0) << "the window tells the game";
    EXPECT_EQ(User().iGoldTurnBuff, 0);
    EXPECT_EQ(BoxText(), "");
    ExpectServersBalance();
}

TEST_F(OffersTest, TheSkinIsTriedOnceAndThenBought) {
    StandInFor({windows::kSlotGame});
    VK_LogicLayer::SetUserInfoFlagOneBit(46, true);
    Open(windows::kSpinSkins, {.kind = 9});
    Screenshot("skin-offer.png");
    Answer("BtnTry");
    EXPECT_EQ(User().iSpinSkinState, 1);
    if (Find("BtnGreen")) Answer("BtnGreen");  // there is no room to play in
    Open(windows::kSpinSkins, {.kind = 9});
    EXPECT_FALSE(Find("BtnTry"));
    Answer("BtnBuy");
    PayInStore();
    Screenshot("skin-bought.png");
    EXPECT_TRUE(Find("The new skin is yours."));
    EXPECT_FALSE(Logic().CheckSlotSpinSkin());
    EXPECT_NEAR(Logic().GetPropInfo(kPropSpinSkin).iLastTime, VK_LogicLayer::GetServerTime() + 10 * kDay, 5);
    ExpectServersBalance();
}

TEST_F(OffersTest, NoSkinIsForSaleWhileNoneIsInForce) {
    constexpr int kNone = 0;
    VK_LogicLayer::SetUserInfoFlagOneBit(46, true);
    for (const int skin : {int{kPropSpinSkin}, kNone}) {
        VK_LogicLayer::m_LobbyInfo.iSpinSkinValue = skin;
        RunningLobby()->OnRefreshActivityIcon();
        StepSeconds(1);
        EXPECT_EQ(Find("pBtnSSS") == nullptr, skin == kNone);
    }
}

TEST_F(OffersTest, ARefusedTrialClosesItsOffer) {
    visit.server.On(148, [](Bytes) { return WebReply::Refusal(3, "Tried before."); });
    Open(windows::kSpinSkins, {.kind = 9});
    Answer("BtnTry");
    EXPECT_EQ(Message(), "Tried before.");
    Answer("BtnGreen");
    EXPECT_FALSE(Find("BtnBuy"));
    EXPECT_EQ(User().iSpinSkinState, 0);
}

TEST_F(OffersTest, ASlotGameTakesTouchesAgainWhenTheSkinIsDeclined) {
    Node* offer = Open(windows::kSpinSkins, {.kind = 9, .text = windows::kFromGame});
    int resumed = 0;
    Node::getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create("RESUME_SLOTS_CLICK_STATUS", [&](Event*) { ++resumed; }), offer);
    Answer("BtnClose");
    EXPECT_EQ(resumed, 1);
}

TEST_F(OffersTest, HammersCountAtOnceAndOnlyWhoHasBoughtNoneIsLedToTheShop) {
    VKJcwbModel& model = *VKJcwbModel::getInstance();
    model.m_TierInfo[0].iPassFlag = 1;
    OpenHammers();
    EXPECT_FALSE(Find("BtnBuy0"));
    EXPECT_EQ(Find("BtnBuy1")->convertToWorldSpaceAR({}).x, GameSceneBase::m_ptSceneMid.x - 250);
    Answer("BtnBuy1");
    PayInStore();
    EXPECT_THAT(model.m_iDigNum, ElementsAre(0, 5, 0));
    CollectAward();
    EXPECT_EQ(Find("VK_DigDigGiftLayer")->child<Label>(1)->getString(), "X5");
    Answer("BtnClose");
    EXPECT_FALSE(Find("BtnBack"));
    EXPECT_THAT(model.m_iDigNum, ElementsAre(0, 5, 0));

    OpenHammers();
    Answer("BtnClose");
    EXPECT_TRUE(Find("BtnBack"));
}

TEST_F(OffersTest, APassRunsFromNowOrFromTheEndOfTheLastOne) {
    ShopHouse::OpenActivity(29);
    CannonInfo& cannon = Logic().m_CannonInfo;
    User().iServerTimeAtLogin += 60;
    cannon.iEndTime = 1;  // long ago
    Open(windows::kFishGift, {.kind = 12});
    Screenshot("cannon-offer.png");
    BuyPass("Image_4");
    PayInStore();
    const int end = cannon.iEndTime;
    EXPECT_NEAR(end, VK_LogicLayer::GetServerTime() + 30 * kDay, 5);
    EXPECT_EQ(cannon.iUseID, 501);
    Answer("BtnGreen");
    EXPECT_FALSE(Find("Image_4")->child("Button_1")->isVisible());

    BuyPass("Image_5");
    PayInStore();
    StepSeconds(3);
    Screenshot("cannon-bought.png");
    EXPECT_TRUE(Find("The winged cannon is yours."));
    EXPECT_EQ(cannon.iEndTime, end + 90 * kDay);
    EXPECT_EQ(cannon.iUseID, 502);
    EXPECT_EQ(Logic().GetPropInfo(10301).iPropNum, 10);
    ExpectServersBalance();
}

TEST_F(OffersTest, APassIsBookedThoughTheSaleEndsMeanwhile) {
    ShopHouse::OpenActivity(29);
    Open(windows::kFishGift, {.kind = 12});
    BuyPass("Image_3");
    Logic().m_vcActConfInfo.back().szEndTime = "1";
    StepSeconds(2);
    EXPECT_FALSE(Find("VK_BuyuBuyBatteryLayer"));
    PayInStore();
    EXPECT_EQ(Logic().m_CannonInfo.iHave7Days, 1);
    ExpectServersBalance();
}

TEST_F(OffersTest, PassesAreOfferedWhileTheirGameIsOpen) {
    constexpr int kPassesAreOffered = 60;
    VK_LogicLayer::SetUserInfoFlagOneBit(kPassesAreOffered, true);
    ShopHouse::OpenActivity(29);
    constexpr struct {
        int state, oldestVersion;
        bool isOpen;
    } kCases[] = {{1, 0, true}, {0, 0, false}, {1, 10'000, false}};
    for (const auto& [state, oldestVersion, isOpen] : kCases) {
        FishGameInfo().iGameState = state;
        FishGameInfo().iLastVar = oldestVersion;
        RunningLobby()->OnRefreshActivityIcon();
        StepSeconds(1);
        EXPECT_EQ(Find("pBtnBuyuHhpGift") != nullptr, isOpen);
        RunningLobby()->CallBackLobbyEvent(64);  // from a mail or a page
        StepSeconds(1);
        EXPECT_EQ(Find("VK_BuyuBuyBatteryLayer") != nullptr, isOpen);
        if (Node* offer = Find("VK_BuyuBuyBatteryLayer")) offer->removeFromParent();
    }
}

TEST_F(OffersTest, TheCannonIsTriedFromItsPreview) {
    ShopHouse::OpenActivity(29);
    Open(windows::kFishGift, {.kind = 12});
    Tap(Find("Image_4")->child("Image_9"));
    EXPECT_EQ(TextOf("Button_1_0"), "Rp 10,000");
    Answer("Button_1_0_0");
    EXPECT_EQ(Logic().m_CannonInfo.iTrialUsed, 1);
    EXPECT_TRUE(ScriptHost::getInstance()->executeString("assert(g_app_info.auto_to_game_room == 1001)"));
    EXPECT_FALSE(Find("VK_BuyuBuyBatteryLayer"));
}

}  // namespace
