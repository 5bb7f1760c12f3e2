// Buying: the first offer on a payment page, the shop through the store and from a game, and what it leads
// to.
#include "app/GameScene.h"
#include "app/ScreenShape.h"
#include "common/ComMethod.h"
#include "demo/Walk.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/RunningLobby.h"
#include "slots/framework/view/Slot_BaseGameView.h"
#include "tests/lobby/shop/ShopHouse.h"
#include "tests/slots/TestHouse.h"

using namespace SLOTCOMMON_NS;

namespace {

constexpr int kShopHasRows = 18, kGetsThreeChoices = 29, kDigDig = 40;

class Customer {
public:
    Customer(Walk& walk, ShopHouse& house) : m_walk(walk), m_house(house) {}

    void LookAtOffers() {
        VK_LogicLayer::SetUserInfoFlagOneBit(kGetsThreeChoices, true);
        RunningLobby()->ShowFirstCharge(4);
        Show("three-choices", "Some players choose their first purchase among three.");
        Tap("Button_Close");
        VK_LogicLayer::SetUserInfoFlagOneBit(kGetsThreeChoices, false);

        VK_LogicLayer::SetUserInfoFlagOneBit(kShopHasRows, true);
        ShopHouse::OpenActivity(kDigDig);
        Tap("BtnShop");
        Tap("Item2");
        Show("shop-rows",
             "The shop may list its coins beside the first offers; a row tells what else it brings.");
        Tap("BtnBack");
        ShowUprightShop("shop-upright-rows");
        Logic().m_vcActConfInfo.clear();
        VK_LogicLayer::SetUserInfoFlagOneBit(kShopHasRows, false);
        ShowUprightShop("shop-upright-tiles");
    }

    void BuyFirstOfferOnPage() {
        int& agent = VK_LogicLayer::m_LobbyInfo.iAgentID;
        const int store = std::exchange(agent, ShopHouse::kAgentWithChannels);
        Tap("pBtnReward");
        Tap("BtnChange");
        Show("vip-gift", "A gift makes a newcomer a VIP.");
        Tap("BtnChange");
        Show("first-offer", "The first purchase brings half as much again.");
        Tap("BtnBuy");
        Show("chooser", "Builds that don't come from the store let the player choose how to pay.");
        Tap("BtnChannel4");
        m_walk.Expect(m_house.phone->page == "https://pay.example/order1", "the payment page opens");
        m_house.Credit("order1");
        m_house.phone->CallbackWebReturnParam("codapayComplete");
        m_walk.StepSeconds(6);
        Show("first-offer-bought", "The page has taken the payment, and the server has credited it.");
        CollectAward();
        ExpectCoins("the first offer");
        agent = store;
    }

    void BuyInStore() {
        Tap("BtnShop");
        Show("shop-coins", "The shop sells coins ...");
        Tap("BtnTab1");
        Show("shop-diamonds", "... and diamonds.");
        Tap("BtnTab0");
        Tap("Item2");
        m_house.HandOverReceipt();
        Show("waiting", "The store has taken the payment; the shop waits for the server.");
        m_walk.StepSeconds(15);
        Show("bought", "The coins have come.");
        CollectAward();
        Tap("BtnBack");
        ExpectCoins("a purchase in the store");
    }

    void Exchange() {
        Tap("BtnShop");
        Tap("BtnTab2");
        Show("shop-exchange", "Diamonds are exchanged for props.");
        Tap("BtnChange1");
        Show("exchange-question", "The shop asks first.");
        Tap("BtnYellow");
        CollectAward();
        m_walk.Expect(m_walk.TextOf("LabelDiamond") == "10" && User().iUsePropID1 == ShopHouse::kFrameProp,
                      "the frame has cost 30 diamonds, and is worn");
        Tap("BtnBack");
    }

    void ClaimVipAward() {
        Tap("pBtnVip");
        m_walk.StepSeconds(6);
        Show("vip", "Her purchases have made her a VIP, and an award waits.");
        Tap("BtnReceive1");
        CollectAward();
        Tap("Button_Close");
        ExpectCoins("the VIP award");
    }

    void UseProp() {
        Tap("pBtnPackages");
        Show("bag", "The bag holds her props.");
        Tap("BtnUse");
        Tap("BtnAdd");
        Show("bag-use", "She opens two of her pouches.");
        Tap("BtnUse");
        CollectAward();
        m_walk.Expect(m_walk.Find("You have 5") != nullptr, "two pouches are gone");
        Tap("BtnClose");
        ExpectCoins("using a prop");
    }

    void BuyInSlotGame() {
        TestHouse slot(m_walk, kSlotRivo);
        slot.money = m_house.Now().coins;
        m_walk.Tap("pBtnGame80");
        m_walk.Expect(slot.Open(), "the slot game opens");
        const VipPlayerIntoGameNotice notice{.iUserID = 8, .szNickName = "Ben", .iTotalInfullNum = 600'000};
        slot.room.Send(kGameVipEntered, Packed(notice).substr(sizeof(GameMsgHead)), RoomServer::kAll);
        m_walk.StepSeconds(3);
        Show("vip-banner", "A banner tells of a VIP who has entered the game.");
        Tap("Slot_v_RD_top_btn_add.png");
        Tap("Item1");
        m_house.HandOverReceipt();
        m_walk.StepSeconds(16);
        CollectAward();
        Tap("BtnBack");
        Show("slot-bought", "Coins that are bought in a game can be played at once.");
        slot.money = m_house.Now().coins;
        m_walk.Expect(m_walk.TextOf("money") == slot.Balance(), "the game shows the server's coins");
        Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
        m_walk.Expect(m_walk.RunUntil(TestHouse::HasLeft), "the player is back in the lobby");
        m_walk.StepSeconds(1);
        ExpectCoins("a purchase in a game");
    }

private:
    void Tap(const char* name) {
        m_walk.Tap(name);
        m_walk.StepSeconds(1.5f);
    }
    void Show(const std::string& picture, const std::string& line) {
        m_walk.StepSeconds(1);
        m_walk.Show(picture, line);
    }
    void CollectAward() {
        m_walk.StepSeconds(1);
        if (m_walk.Find("BtnGreen")) Tap("BtnGreen");
        m_walk.StepSeconds(3);
    }
    void ExpectCoins(const std::string& what) {
        const int64_t coins = m_house.Now().coins;
        m_walk.Expect(coins > std::exchange(m_coins, coins) && User().iMoney == coins &&
                          m_walk.Find(ComMethod::GetMonyString(coins)),
                      "the lobby shows the server's coins after " + what);
    }
    void ShowUprightShop(const std::string& picture) {
        ScreenShape::Turn(false);
        RunningLobby()->addChild(Windows::Open(windows::kUprightShop), 100);
        m_walk.StepSeconds(1);
        Show(picture, "Games that are taller than wide have a shop of that shape.");
        Tap("BtnBack");
        ScreenShape::Turn(true);
    }

    Walk& m_walk;
    ShopHouse& m_house;
    int64_t m_coins = ShopHouse::kStartCoins;
};

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk);
    ShopHouse house(walk, visit);
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "the player comes into the lobby");
    Customer customer(walk, house);
    customer.LookAtOffers();
    customer.BuyFirstOfferOnPage();
    customer.BuyInStore();
    customer.Exchange();
    customer.ClaimVipAward();
    customer.UseProp();
    customer.BuyInSlotGame();
}
