// The gifts of the lobby: feature cards, the paid wheel, talismans, the lucky gift and the islands.
#include "demo/Walk.h"
#include "lobby/logic/Shorthands.h"
#include "tests/lobby/gifts/GiftHouse.h"

namespace {

// Each scene starts from a button of the lobby and closes its windows at the end, so that the next
// one finds its own button uncovered.
class Guest {
public:
    Guest(Walk& walk, ShopHouse& shop) : m_walk(walk), m_shop(shop) {}

    void BuyCards() {
        Tap({"pBtnSlotsChallenge", "pBtnCloseRule"});
        m_walk.Show("feature-cards",
                    "Three packages hold cards for the feature of a slot game; one is sold out.");
        Tap({"pBtnBuy2"});
        // "Use" appears only after the receipt has been accepted, so finding it also shows that
        // the purchase went through.
        PayUntil("Use");
        m_walk.Show("cards-bought", "She has bought the second, and may use its cards at once.");
        Tap({"BtnGreen", "pBtnClose"});
    }

    void SpinTurntable() {
        Tap({"pBtnSignIn"});
        m_walk.Show("turntable",
                    "When the day's free spins are over, the sign-in button offers a paid wheel.");
        // The first tap on the start button leads to the payment. After the receipt and the
        // award's green button, the second tap turns the wheel.
        Tap({"pBtnStart"});
        PayUntil("BtnGreen");
        Tap({"BtnGreen", "pBtnStart"});
        WaitFor("AniAwardMoney");
        m_walk.Show("turntable-won", "The wheel has stopped on the server's segment.");
        Tap({"BtnGreen"});
        m_walk.StepSeconds(1);  // the bar above has faded in
        m_walk.Show("turntable-second", "The second of its three tiers pays more.");
        Tap({"pBtnClose"});
    }

    void DrawTalismans() {
        Tap({"pBtnUserInfo", "Image_Btn_Add"});
        m_walk.Show("talisman-draw", "In her profile she draws a talisman; the day's first is free.");
        Tap({"pBtnDraw"});
        m_walk.Show("talisman", "It brings luck in three games for two days.");
        // The second draw is made while she still has the first talisman, and that brings up the
        // choice between them. It needs the second plan that Play has given the server.
        Tap({"pBtnConfirm", "Image_YD", "pBtnChangeTalisman", "pBtnDraw"});
        m_walk.Show("talisman-choice", "A second one has cost coins. She can have only one of them.");
        Tap({"pBtnReplace", "pBtnConfirm"});
        Tap({"Button_1"});
    }

    void MakeUpLuckyGift() {
        Tap({"pBtnYunDaoGift"});
        m_walk.Show("lucky-gift", "The lucky gift is a talisman of her own making, with coins.");
        // Only two of the three games are chosen before the picture, so it shows the choice under
        // way. The third, 82, and the confirmation follow after it.
        Tap({"pBtnGotoDZ", "pBtnSelectTalisman", "pItem2", "pBtnConfirm", "pBtnSelectGames", "pItem80",
             "pItem87"});
        m_walk.Show("lucky-choices", "She chooses its picture and its three games.");
        Tap({"pItem82", "pBtnConfirm"});
        m_walk.Show("lucky-ladder", "The coins will be one of this ladder's amounts.");
        Tap({"pBtnBuy"});
        PayUntil("BtnGreen");
        Tap({"BtnGreen", "pBtnConfirm"});
    }

    void ClaimIsland() {
        Tap({"pBtnIslandGift"});
        m_walk.Show("islands", "Islands cost pearls, which games drop; some are bought.");
        // Other islands may have a button of the same name, so it is searched for below one child
        // of the map. The helper takes only names, hence the direct tap; WaitFor supplies the time
        // after it.
        m_walk.Tap(m_walk.Find("pMap")->child(11)->find("pBtnClaim"));
        WaitFor("BtnGreen");
        m_walk.Show("island-claimed", "The first one gives coins and diamonds.");
        Tap({"BtnGreen"});
        // The map needs longer than the helper's 1.5 seconds to move on to the next island.
        m_walk.StepSeconds(3);
        m_walk.Show("islands-on", "The map moves on to the next one.");
        Tap({"btnClose"});
    }

    void Share() {
        Tap({"pBtnShare"});
        m_walk.Show("share", "She can tell her friends of the game in three ways.");
        Tap({"Btn_share_2"});
    }

private:
    // The pause follows every button, so one list can walk through windows that open one from
    // another.
    void Tap(std::initializer_list<const char*> buttons) {
        for (const char* button : buttons) {
            m_walk.Tap(button);
            m_walk.StepSeconds(1.5f);
        }
    }
    // The pointer that Find returns serves as the condition. The extra second lets the found node
    // finish its entrance before a picture or a tap.
    void WaitFor(const char* name) {
        m_walk.Expect(m_walk.RunUntil([&] { return m_walk.Find(name); }, 30), std::string(name) + " comes");
        m_walk.StepSeconds(1);
    }
    // A tap that starts a purchase must come before this: the shop hands over the receipt for it,
    // and `name` is what appears once the goods are there.
    void PayUntil(const char* name) {
        m_shop.HandOverReceipt();
        WaitFor(name);
    }

    Walk& m_walk;
    ShopHouse& m_shop;
};

}  // namespace

void Play(Walk& walk) {
    Visit visit(walk, GiftHouse::kGames);
    // The shop comes before the house that is given it, and both after the visit, so that they are
    // destroyed in the opposite order.
    ShopHouse shop(walk, visit);
    GiftHouse house(walk, visit, shop);
    walk.Expect(visit.Start() && visit.LogInAsGuest(), "a guest comes into the lobby");
    GiftHouse::AllowDraws();
    // One plan is used for each draw in DrawTalismans, in this order. The ids at the end are
    // games: the first talisman has the three that its picture speaks of, 80, 81 and 87.
    house.PlanDraws({"2|2|80,81,87", "3|3|80,82"});

    Guest guest(walk, shop);
    guest.BuyCards();
    guest.SpinTurntable();
    guest.DrawTalismans();
    guest.MakeUpLuckyGift();
    guest.ClaimIsland();
    guest.Share();
    // After all scenes the client's coins must equal the server's, so a price or an award that
    // only one side has counted comes to light here.
    walk.Expect(User().iMoney == shop.Now().coins, "she has the coins that the server has booked");
}
