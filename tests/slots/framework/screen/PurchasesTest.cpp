// What helps a player whose coins have run out: the shop, relief, and the bag of props.
#include "common/PropId.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/models/JbdjModel.h"
#include "lobby/main/FeatureWindows.h"
#include "platform/OsApiBase.h"
#include "tests/kit/WebServer.h"
#include "tests/slots/framework/screen/ScreenTest.h"

namespace SLOTCOMMON_NS {
namespace {

class SlotPurchases : public ScreenTest {
protected:
    struct Phone : OsApiBase {
        int GetNetStatusID() override { return kWireless; }
        void GameShare(int, const std::string&, const std::string&, const std::string&,
                       const std::string& url, const std::string&, const std::string&, const std::string&,
                       int, const std::string&) override {
            link = url;
        }
        void SdkThirdApiCommand(const std::string&, const std::string&, const std::string& event,
                                const std::string&, const std::string&, const std::string&) override {
            if (event.starts_with("comm_stot")) events += event;
        }
        std::string link, events;
    };
    static constexpr int kReliefMessage = 99;

    SlotPurchases() {
        auto installed = std::make_unique<Phone>();
        phone = installed.get();
        OsApiBase::Install(std::move(installed));
        VK_LogicLayer::m_UserInfo.iUserID = 10'004'711;
        VK_LogicLayer::m_LobbyInfo.szHttpURL = server.Url();
        VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney = 1000;
        PZWebClient::shareWebClient()->AddUrlUseHex(server.Url());
        PZWebClient::shareWebClient()->setUrlUseSSL(server.Url(), true);
        server.On(kReliefMessage, [](Bytes) { return Packed(0, 2000, 0, 0); });
        StandInFor(windows::kShop);
        StandInFor(windows::kFirstCharge);
    }
    ~SlotPurchases() override {
        scene->removeAllChildren();
        OsApiBase::Install(std::make_unique<OsApiBase>());
        VK_LogicLayer::m_LobbyInfo = {};
        JbdjModel::getInstance()->m_vcJbdjInfo.clear();
    }

    void EnterWith(int64_t coins) {
        money = coins;
        ASSERT_TRUE(Enter());
    }
    void SpinInVain() {
        TapSpin();
        ASSERT_EQ(Message(), Slot_BaseText::g_szSlotText[kNoMoneyText]);
        Tap("BtnConfirm");
        StepSeconds(0.2f);
    }
    // As the shop and its offers do.
    void CloseWindow(const char* name, int how) {
        const RefPtr<Node> window = Find(name);
        ASSERT_TRUE(window) << name;
        Screen()->CallBackCloseShop(how);
        window->removeFromParent();
    }
    void TakeAward() {
        StepSeconds(1.5f);
        Tap("BtnGreen");
        StepSeconds(1.5f);
    }
    // Each prop is worth 40 coins.
    void FillBag(int props, int autoUse) {
        Slot_BaseGameLogic::shareGameLogic()->m_bJbdjOpen = true;
        JbdjModel::getInstance()->m_vcJbdjInfo = {
            {.iPropID = kPropCoinBox, .iAutoUseFlag = autoUse, .llValue = 40}};
        Lobby().m_vcPropInfo = {{.iPropID = kPropCoinBox, .iPropNum = props}};
    }

    WebServer server;
    Phone* phone;
};

TEST_F(SlotPurchases, CoinsFromTheShopReachGameLobbyAndRoom) {
    Plan({kLoss});
    VK_LogicLayer::m_UserInfo.iChargeFlag = 1;
    EnterWith(200);
    Local().m_iAutoSpinNum = 5;
    Screen()->SetFastAuto();
    SpinInVain();  // after the first of them
    EXPECT_EQ(Sent(kSlotChargeReq), (Numbers{{0}}));
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 50);
    EXPECT_EQ(requests[windows::kShop].text, windows::kFromGame);

    Purse::Add(Purse::kCoins, 5'000'000'000);
    Screen()->CallBackRefreshMoney(5'000'000'000);
    CloseWindow("shop", 0);
    ASSERT_TRUE(Settle());
    EXPECT_EQ(Sent(kSlotRefreshUserInfo), (Numbers{{1}}));
    EXPECT_EQ(TextOf("money"), "5,000,000,050");
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 5'000'000'050);
    EXPECT_EQ(Local().m_iAutoSpinNum, 0);
    EXPECT_EQ(Screen()->GetFastAutoTips(), 0) << "the next spin is a usual one";
}

TEST_F(SlotPurchases, WhoBuysNothingGetsALowerBet) {
    EnterWith(120);
    SpinInVain();
    CloseWindow("firstCharge", 102);
    EXPECT_EQ(requests[windows::kFirstCharge].kind, 2);
    CloseWindow("firstCharge", 1);
    EXPECT_EQ(TextOf("total_bet"), "150");
    CloseWindow("shop", 1);
    EXPECT_EQ(TextOf("total_bet"), "100");
    EXPECT_TRUE(IsIdle());
}

TEST_F(SlotPurchases, ReliefIsCountedOnce) {
    VK_LogicLayer::m_UserInfo.iChargeFlag = VK_LogicLayer::m_UserInfo.iRemainReliefTimes = 1;
    EnterWith(20);
    SpinInVain();
    CloseWindow("shop", 1);
    TakeAward();
    EXPECT_EQ(server.Messages(kReliefMessage).size(), 1u);
    EXPECT_EQ(Sent(kSlotRefreshUserInfo), (Numbers{{1}}));
    EXPECT_EQ(TextOf("money"), "2,020");
    EXPECT_EQ(VK_LogicLayer::m_UserInfo.iMoney, 2'020);
    EXPECT_TRUE(IsIdle());
}

TEST_F(SlotPurchases, TheGiftOfCardsOpensAlsoWithoutItsData) {
    StandInFor(windows::kFeatureCards);
    EnterWith(20);
    Screen()->ShowFeatureGiftLayer();  // the server doesn't know the request
    EXPECT_TRUE(Await(windows::kFeatureCards));
    EXPECT_FALSE(Find("GameMsgBox"));
}

TEST_F(SlotPurchases, WithoutReliefAShareEarnsSome) {
    StandInFor(windows::kReliefByShare);
    VK_LogicLayer::m_UserInfo.iChargeFlag = 1;
    VK_LogicLayer::SetUserInfoFlagOneBit(43, true);
    VK_LogicLayer::m_LobbyInfo.strShareUrl = "https://share.test/page?app=1";
    EnterWith(20);
    SpinInVain();
    CloseWindow("shop", 1);
    EXPECT_TRUE(Find(windows::kReliefByShare));

    Screen()->CallBackShare(7, {});
    EXPECT_TRUE(phone->link.starts_with("https://share.test/page?app=1&pictureName=&shareType=7&"))
        << phone->link;
    Screen()->SendShareLogReq(7, 0, {});
    StepSeconds(0.5f);
    EXPECT_TRUE(server.Messages(kReliefMessage).empty());
    Screen()->SendShareLogReq(7, 1, {});
    TakeAward();
    const std::vector<std::string> asked = server.Messages(kReliefMessage);
    ASSERT_EQ(asked.size(), 1u);
    EXPECT_TRUE(asked[0].ends_with(Packed(int32_t{2}, int32_t{kTestGame})));
    EXPECT_EQ(TextOf("money"), "2,020");
}

TEST_F(SlotPurchases, TheAverageBetIsReportedOnce) {
    UserDefault::getInstance()->setIntegerForKey("slot_total_play_game_num", 4999);
    UserDefault::getInstance()->setStringForKey("slot_total_play_money", "4999999850");
    Plan({kLoss, kLoss});
    EnterWith(1000);
    Local().m_iAutoSpinNum = 1;
    TapSpin();
    ASSERT_TRUE(Settle());
    EXPECT_EQ(phone->events, "comm_stot_1-3M");
    EXPECT_EQ(UserDefault::getInstance()->getIntegerForKey("slot_total_play_game_num"), -1);
}

// --- the bag

TEST_F(SlotPurchases, PropsPayWhatIsMissingAndTheSpinGoesOn) {
    Plan({kLoss});
    EnterWith(50);
    FillBag(3, 1);
    TapSpin();
    EXPECT_EQ(Sent(kSlotPropBagUseReq), (Numbers{{3}}));
    money += 120;
    room.Send(kSlotPropBagUsed, Packed(int32_t{1}, int32_t{3}, int32_t{0}, int64_t{120}, '\0'));
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kNoMoneyText]);  // for the next one
    EXPECT_EQ(Asked(), "paid ");
    EXPECT_EQ(TextOf("money"), "20");
    EXPECT_EQ(Lobby().GetPropInfo(kPropCoinBox).iPropNum, 0);
}

TEST_F(SlotPurchases, PropsThatDontPayLeadToTheShop) {
    VK_LogicLayer::m_UserInfo.iChargeFlag = 1;
    EnterWith(0);
    FillBag(3, 1);  // too few
    SpinInVain();
    CloseWindow("shop", 0);
    FillBag(4, 1);
    JbdjModel::getInstance()->m_vcJbdjInfo[0].llValue = 0;
    SpinInVain();
    CloseWindow("shop", 0);
    EXPECT_TRUE(room.Messages(kSlotPropBagUseReq).empty());

    FillBag(4, 1);
    TapSpin();
    EXPECT_EQ(Sent(kSlotPropBagUseReq), (Numbers{{4}}));
    room.Send(kSlotPropBagUsed, Packed(int32_t{2}, int32_t{4}, int32_t{0}, int64_t{160}, '\0'));
    EXPECT_EQ(Message(), Slot_BaseText::g_szSlotText[kPropsNotUsedText]);
    Tap("BtnConfirm");
    EXPECT_TRUE(Await("shop"));
    EXPECT_EQ(TextOf("money"), "0");
    EXPECT_EQ(Lobby().GetPropInfo(kPropCoinBox).iPropNum, 4);
}

TEST_F(SlotPurchases, PropsAreUsedByHandInTheBag) {
    StandInFor(SlotWindow::kPropBag);
    StandInFor(windows::kShop);
    VK_LogicLayer::m_UserInfo.iChargeFlag = 1;
    EnterWith(50);
    FillBag(8, 2);
    SpinInVain();
    EXPECT_TRUE(Find(SlotWindow::kPropBag));
    EXPECT_EQ(requests[SlotWindow::kPropBag].kind, 1);
    room.Send(kSlotPropBagUsed, Packed(int32_t{1}, int32_t{5}, int32_t{0}, int64_t{200}, '\0'));
    TakeAward();
    EXPECT_EQ(TextOf("money"), "250");
    EXPECT_EQ(Lobby().GetPropInfo(kPropCoinBox).iPropNum, 3);
    EXPECT_EQ(Asked(), "");

    // He could pay for more now, but hasn't asked for it.
    Screen()->CallBackUserBuy();
    CloseWindow("shop", 1);
    EXPECT_EQ(TextOf("total_bet"), "150");
}

TEST_F(SlotPurchases, PropsArentUsedTwiceWhileTheRoomIsSilent) {
    StandInFor(SlotWindow::kPropBag);
    EnterWith(50);
    FillBag(8, 1);
    for (int i = 0; i < 2; ++i) Screen()->CallBackSendUseHjbx(kPropCoinBox, 2);
    GameSceneBase::CloseMsgBox();
    SpinInVain();
    EXPECT_EQ(Sent(kSlotPropBagUseReq), (Numbers{{2}}));
}

// On a slow network he spins before the bag's answer comes.
TEST_F(SlotPurchases, AnswersOfTheBagDoNotDisturbASpin) {
    Plan({kWin, kWin, kWin});
    EnterWith(1000);
    FillBag(5, 2);
    for (const int result : {1, 2}) {
        SCOPED_TRACE(result);
        Local().m_iAutoSpinNum = result == 1 ? 1 : 0;
        const size_t spins = Asked().size() / 5 + Local().m_iAutoSpinNum + 1;
        TapSpin();
        room.Send(kSlotPropBagUsed, Packed(int32_t{result}, int32_t{1}, int32_t{0}, int64_t{40}, '\0'));
        const char* button = result == 1 ? "BtnGreen" : "BtnConfirm";
        ASSERT_TRUE(Await(button));
        ASSERT_TRUE(RunUntil([] { return Screen()->GetMainUiType() == Screen()->kSpinStopped; }));
        Tap(button);
        ASSERT_TRUE(Settle());
        EXPECT_EQ(Asked().size() / 5, spins);
        EXPECT_FALSE(Find("firstCharge"));
    }
    EXPECT_EQ(TextOf("money"), "1,490");
}

}  // namespace
}  // namespace SLOTCOMMON_NS
