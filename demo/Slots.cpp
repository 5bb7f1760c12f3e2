// A slot game, entered from the lobby: spins, free spins, a cut connection and a recording.
#include <chrono>

#include "demo/Walk.h"
#include "engine/draw/Renderer.h"
#include "framework/FormatText.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "tests/slots/SlotHouse.h"

using namespace SLOTCOMMON_NS;

namespace {

constexpr const char* kGameButton = "pBtnGame80";

const Test_GameInfo kLoss = TestResult({2, 3, 4, 6, 7}), kWin = TestResult({5, 1, 5, 8, 3}, 300);

// Milliseconds, on average.
double FrameTime() {
    constexpr int kFrames = 100;
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < kFrames; ++i) Director::getInstance()->step(1 / 60.0f);
    const std::chrono::duration<double, std::milli> passed = std::chrono::steady_clock::now() - start;
    return passed.count() / kFrames;
}

class SlotVisit {
public:
    explicit SlotVisit(Walk& walk) : m_walk(walk), m_house(walk) {
        VK_LogicLayer::m_UserInfo.iMoney = m_house.money;
    }

    void EnterFromLobby(const char* what) {
        m_walk.Tap(kGameButton);
        m_walk.Expect(m_house.Open(), what);
    }

    void SpinAndWin() {
        m_house.Plan({kLoss, kWin});
        m_house.TapSpin();
        m_walk.StepSeconds(0.5f);
        m_walk.Show("slot-spinning", "The reels of a slot game roll.");
        Settle("a loss");
        m_house.TapSpin();
        Settle("a win");
        m_walk.Show("slot-win", "Three symbols in a row have won.");
    }

    void PlayFreeSpins() {
        m_house.Plan({SlotHouse::Awarding(kLoss, 2, 2), SlotHouse::FreeSpin(kWin, 1, 2, 300),
                      SlotHouse::FreeSpin(kLoss, 0, 2, 300)});
        m_house.TapSpin();
        m_walk.Expect(m_walk.RunUntil([&] { return m_house.freeWin == 300; }), "free spins begin");
        m_walk.StepSeconds(3);
        m_walk.Show("slot-free-spins", "Free spins play by themselves.");
        m_walk.Expect(m_house.Settle(30), "free spins end");
        m_house.freeWin = 0;
        CheckBalance("free spins");
    }

    void SpinByItself() {
        m_house.Plan({kWin, kLoss, kWin});
        SlotHouse::Local().m_iAutoSpinNum = 2;
        if (Game_BaseAddSpeedLayer* speed = SlotHouse::Screen()->m_pAddSpeedLayer.get())
            speed->OnClickBtn(nullptr);
        m_house.TapSpin();
        Settle("automatic spins at a higher speed");
        m_walk.Expect(Game_BaseAddSpeedLayer::m_fSlotsTimeScale > 1, "the game runs faster");
    }

    // The room settles the spin whose answer the player never sees.
    void LoseTheConnection() {
        const size_t spins = m_house.Asked().size();
        m_house.Plan({});
        m_house.TapSpin();
        m_walk.Expect(m_walk.RunUntil([&] { return m_house.Asked().size() > spins; }),
                      "the room hears of the spin");
        m_house.money -= SlotHouse::kPrice;
        m_house.room.Cut();
        m_walk.Expect(m_walk.RunUntil([&] { return m_walk.Find("BtnConfirm") != nullptr; }),
                      "the cut is told");
        m_walk.Show("slot-cut", "The connection was cut while the reels were rolling.");
        m_walk.Tap("BtnConfirm");
        Leave();
        EnterFromLobby("the game opens again");
        CheckBalance("the cut");
    }

    void WatchRecording() {
        VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
        WriteTestReplay(m_walk.writable,
                        Packed(SlotHouse::Awarding(kWin, 1, 1), SlotHouse::FreeSpin(kWin, 0, 1, 300)));
        EnterFromLobby("a recording opens");
        m_walk.StepSeconds(2);
        m_walk.Show("slot-recording", "A recording plays without the player's coins.");
        Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
        Leave();
    }

    void Quit() {
        Slot_BaseGameView::shareGameView()->CallBackLeaveGame(0);
        Leave();
        m_walk.Expect(VK_LogicLayer::m_UserInfo.iMoney == m_house.money,
                      "the lobby has the server's balance");
    }

    // Without an answer the reels roll on.
    void MeasureFrames() {
        m_house.Plan({});
        m_house.TapSpin();
        const double drawn = Renderer::getInstance() ? FrameTime() : 0;
        m_walk.Say(FormatText("One frame of rolling reels takes %.2f ms with drawing.", drawn));
    }

private:
    void Settle(const std::string& what) {
        m_walk.Expect(m_house.Settle(30), what + " ends");
        CheckBalance(what);
    }
    void CheckBalance(const std::string& when) {
        m_walk.Expect(m_walk.TextOf("money") == m_house.Balance(),
                      "the balance after " + when + " is the server's");
    }
    void Leave() {
        m_walk.Expect(m_walk.RunUntil([] { return !Slot_IntoGameLayer::sharedIntoGameLayer(); }) &&
                          m_walk.RunUntil([&] { return m_walk.Find(kGameButton) != nullptr; }),
                      "the player is back in the lobby");
        m_walk.StepSeconds(1);
    }

    Walk& m_walk;
    SlotHouse m_house;
};

}  // namespace

void ShowSlots(Walk& walk) {
    SlotVisit visit(walk);
    visit.EnterFromLobby("a tap in the lobby opens the slot game");
    visit.SpinAndWin();
    visit.PlayFreeSpins();
    visit.SpinByItself();
    visit.LoseTheConnection();
    visit.Quit();
    visit.WatchRecording();
    visit.EnterFromLobby("the game opens once more");
    visit.MeasureFrames();
}
