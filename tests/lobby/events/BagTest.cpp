#include "lobby/events/bag/SLot_ResidentActivity.h"
#include "tests/lobby/events/EventTest.h"

namespace {

using namespace SLOTCOMMON_NS;
using testing::ElementsAre;

class SlotBag : public EventTest {
protected:
    void OpenBag() {
        ASSERT_TRUE(house.EnterSlot(slot));
        house.TapBag();
    }
    // Behind their heads.
    std::vector<std::string> Sent(int type) {
        std::vector<std::string> bodies = slot.room.Messages(type);
        for (std::string& body : bodies) body.erase(0, sizeof(GameMsgHead));
        return bodies;
    }
    void ChooseCard() { Tap(Find("pFreeSpinFlag")->getParent()); }
};

TEST_F(SlotBag, PropsAreUsedAfterTheQuestionAndCountedAnew) {
    OpenBag();
    Screenshot("slot-bag.png");
    for (const auto& [typed, shown] : {std::pair{"4294967298", "7"}, {"0", "1"}, {"3", "3"}}) {
        Type("EditAmount", typed);
        EXPECT_EQ(TextOf("UseNum"), shown) << typed;
    }
    for (const char* button : {"BtnAdd", "BtnAdd", "BtnReduce"}) Tap(button);
    EXPECT_TRUE(Find("4K"));

    Press("BtnUse");
    Screenshot("slot-bag-question.png");
    Press("BtnCancel");
    EXPECT_THAT(Sent(kSlotPropBagUseReq), ElementsAre());
    Press("BtnUse");
    Press("BtnConfirm");
    CollectAward();
    EXPECT_THAT(Sent(kSlotPropBagUseReq), ElementsAre(Packed(4)));
    EXPECT_TRUE(Find("You have 3"));
    EXPECT_EQ(TextOf("money"), "1,238,567");

    Type("EditAmount", "3");
    Press("BtnUse");
    Press("BtnConfirm");
    CollectAward();
    EXPECT_FALSE(Find("EditAmount")) << "only the card is left";
    Press("BtnClose");
    EXPECT_FALSE(TestHouse::Screen()->IsJbdjTcShow());
}

TEST_F(SlotBag, TheSwitchesActOnTheBagsPropAlsoWhileACardIsChosen) {
    ASSERT_TRUE(house.EnterSlot(slot));
    slot.Plan({TestResult({2, 3, 4, 6, 7})});
    slot.TapSpin();
    ASSERT_TRUE(slot.Settle());
    house.TapBag();
    Press("pBtnAutoUse");
    EXPECT_TRUE(Find("pAutoSpinNodeTips") && Find("pFallDownTick") && !Find("pAutoUseTick"));
    ChooseCard();
    EXPECT_FALSE(Find("EditAmount") || Find("pAutoSpinNodeTips"));
    Press("pBtnFallDown");
    Press("pBtnAutoUse");
    EXPECT_TRUE(Find("pAutoUseTick") && !Find("pFallDownTick"));
    EXPECT_THAT(Sent(kSlotPropBagAutoUseReq), ElementsAre(Packed(1001, 2), Packed(1001, 1)));
    EXPECT_THAT(Sent(kSlotPropBagFallDownReq), ElementsAre(Packed(1001, 2)));
    EXPECT_THAT(Logged(kUseSlotBag), ElementsAre(kOpensBag, kSwitchesUse, kSwitchesDrops, kSwitchesUse));
    const int coins = ShopHouse::kStartCoins - TestHouse::kPrice;
    EXPECT_THAT(Records(), testing::Contains(
                               Record{kUseSlotBag, kSwitchesDrops, {EventHouse::kSlotGame, coins, 0}, "2"}));
}

TEST_F(SlotBag, ACardIsUsedUnlessItHasExpiredMeanwhile) {
    ASSERT_TRUE(house.EnterSlot(slot));
    VK_LogicLayer::SetUserInfoFlagOneBit(57, false);
    PropInfo& card = *std::ranges::find(Logic().m_vcPropInfo, ShopHouse::kCardProp, &PropInfo::iPropID);
    card.iLastTime = VK_LogicLayer::GetServerTime() + 3;
    house.TapBag();
    EXPECT_FALSE(Find("EditAmount") || Find("pBtnAutoUse"));
    Press("BtnUse", 3);
    Press("BtnUse");
    EXPECT_EQ(Message(), LobbyText(675));
    Press("BtnGreen");
    Press("Button_Close");
    Press("BtnClose");
    house.TapBag();
    EXPECT_TRUE(Find(ActivityText(kActTextBagIsEmpty)));
    Press("BtnClose");

    card.iLastTime = 0;
    house.TapBag();
    Press("BtnUse");
    Press("BtnUse");
    EXPECT_THAT(Sent(kSlotBuyFeaturePropReq), ElementsAre(Packed(ShopHouse::kCardProp, 11)));
}

TEST_F(SlotBag, ItCanBeClosedAfterARefusalAndOffline) {
    OpenBag();
    slot.room.On(kSlotPropBagUseReq,
                 [](Bytes) { return RoomMessage(kSlotPropBagUsed, Packed(0, -5, 0, int64_t{-1}, '\0')); });
    User().iChargeFlag = 1;
    for (const char* button : {"BtnUse", "BtnConfirm", "BtnConfirm", "BtnBack"}) Press(button);
    EXPECT_TRUE(Find("You have 7"));
    int resumed = 0;
    Node::getEventDispatcher()->addEventListenerWithSceneGraphPriority(
        EventListenerCustom::create("RESUME_SLOTS_CLICK_STATUS", [&](Event*) { ++resumed; }),
        TestHouse::Screen());
    Press("BtnClose");
    EXPECT_FALSE(TestHouse::Screen()->IsJbdjTcShow());
    EXPECT_EQ(resumed, 1);

    house.TapBag();
    Press("BtnUse");
    shop.phone->network = 0;
    slot.room.Cut();
    StepSeconds(5);
    Press("BtnConfirm", 3);
    EXPECT_TRUE(Find("pBtnSet") && !Find("BtnUse")) << "he is back in the lobby";
}

TEST_F(SlotBag, BeforeTheShopItLeadsOnToThat) {
    struct Host : IGameBaseCallBack {
        void CallBackUserBuy3() override { ++shops; }
        int shops = 0;
    } host;
    ASSERT_TRUE(house.EnterSlot(slot));
    for (const int mode : {0, 1}) {
        auto* bag = make<SLot_ResidentActivity>(mode, true, EventHouse::kSlotGame, &host);
        bag->setPosition(GameSceneBase::m_ptSceneMid);
        bag->setScale(0.75f);
        TestHouse::Screen()->addChild(bag, 10'000);
        Screenshot("slot-bag-upright.png");
        Press("BtnClose");
        EXPECT_EQ(host.shops, mode);
    }
}

}  // namespace
