// A slot game, entered from the lobby: spins, free spins, a cut connection and a recording.
#include <chrono>

#include "demo/Walk.h"
#include "engine/draw/Renderer.h"
#include "framework/FormatText.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "tests/slots/TestHouse.h"
#include "tests/slots/windows/WindowArt.h"
#include "tests/visit/Visit.h"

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
    explicit SlotVisit(Walk& walk) : m_walk(walk), m_house(walk, kSlotRivo) {
        Purse::TakeOver(Purse::kCoins, m_house.money);
    }

    void EnterFromLobby(const char* what) {
        m_walk.Tap(kGameButton);
        m_walk.Expect(m_house.Open(), what);
    }

    // Nothing else can be touched until the newcomer has found the button.
    void FollowTheGuide() {
        m_walk.Expect(m_walk.RunUntil([&] { return m_walk.Find("SprHandle") != nullptr; }), "a guide shows");
        m_walk.Show("slot-guide", "A slot game has opened, and a guide points at the button for its speed.");
        TapSpeed();
    }

    void SpinAndWin() {
        m_house.Plan({kLoss, kWin});
        m_house.TapSpin();
        m_walk.StepSeconds(0.5f);
        m_walk.Show("slot-spinning", "The reels roll.");
        Settle("a loss", "paid ");
        m_house.TapSpin();
        Settle("a win", "paid ");
        m_walk.Expect(m_walk.TextOf("win") == "300", "the win is shown");
        m_walk.Show("slot-win", "Three symbols in a row have won.");
    }

    void PlayFreeSpins() {
        m_house.Plan({TestHouse::Awarding(kLoss, 2, 2), TestHouse::FreeSpin(kWin, 1, 2, 300),
                      TestHouse::FreeSpin(kLoss, 0, 2, 300)});
        m_house.TapSpin();
        m_walk.Expect(m_walk.RunUntil([&] { return m_house.freeWin == 300; }), "free spins begin");
        m_walk.StepSeconds(3);
        CheckBalance("a free spin");
        m_walk.Show("slot-free-spins", "Free spins play by themselves.");
        Settle("a free game", "paid free free ");
    }

    void SpinByItself() {
        m_house.Plan({kWin, kLoss, kWin});
        TapSpeed();
        m_walk.Expect(Game_BaseAddSpeedLayer::m_fSlotsTimeScale > 1, "the game runs faster");
        TestHouse::Local().m_iAutoSpinNum = 2;
        m_house.TapSpin();
        Settle("automatic play at a higher speed", "paid paid paid ");
    }

    // The room settles the spin, with two free ones, but the player never sees its answer.
    void LoseTheConnection() {
        m_house.Plan({});
        m_house.TapSpin();
        m_walk.Expect(m_walk.RunUntil([&] { return m_house.Asked() != m_spins; }),
                      "the room hears of the spin");
        m_house.money -= TestHouse::kPrice;
        m_house.baseInfo.stBase.iFreeTotal = m_house.baseInfo.stBase.iFreeLeft = 2;
        m_house.room.Cut();
        Confirm("slot-cut", "The connection was cut while the reels were rolling.");
        Leave();
    }

    void Resume() {
        m_house.Plan({TestHouse::FreeSpin(kWin, 1, 2, 300), TestHouse::FreeSpin(kWin, 0, 2, 600)});
        EnterFromLobby("the game opens again");
        m_house.baseInfo.stBase.iFreeTotal = m_house.baseInfo.stBase.iFreeLeft = 0;
        CheckBalance("the cut");
        Confirm("slot-resumed", "Back in the game, the player gets the free spins that this spin had won.");
        Settle("the resumed game", "paid free free ");
    }

    void WatchRecording() {
        WriteSlotWindowArt(m_walk.shipped);
        VK_LogicLayer::shareLogicLayer()->m_bInReplayGame = true;
        WriteTestReplay(m_walk.writable,
                        Packed(TestHouse::Awarding(kWin, 1, 1), TestHouse::FreeSpin(kWin, 0, 1, 300)));
        EnterFromLobby("a recording opens");
        m_walk.StepSeconds(2);
        m_walk.Say("A recording plays without the player's coins.");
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
        m_walk.StepSeconds(0.5f);
        m_walk.Expect(!TestHouse::IsIdle(), "the reels roll while frames are timed");
        if (Renderer* renderer = Renderer::getInstance()) {
            renderer->setDrawsEveryFrame(true);
            m_walk.Say(FormatText("One frame of rolling reels takes %.3f ms with drawing.", FrameTime()));
        }
        Renderer::destroy();
        m_walk.Say(FormatText("One frame of rolling reels takes %.3f ms without drawing.", FrameTime()));
    }

private:
    void TapSpeed() { m_walk.Tap("pBtnSpeed"); }
    void Confirm(const std::string& picture, const std::string& line) {
        m_walk.Expect(m_walk.RunUntil([&] { return m_walk.Find("BtnConfirm") != nullptr; }),
                      "a box tells: " + line);
        m_walk.Show(picture, line);
        m_walk.Tap("BtnConfirm");
    }
    // `spins` is what the room should have been asked for since the last call.
    void Settle(const std::string& what, const char* spins) {
        m_spins += spins;
        m_walk.Expect(m_walk.RunUntil([&] { return m_house.Asked() == m_spins; }, 30) && m_house.Settle(30),
                      what + " is played");
        m_house.freeWin = 0;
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
    TestHouse m_house;
    std::string m_spins;  // see TestHouse::Asked
};

}  // namespace

void Play(Walk& walk) {
    Visit lobby(walk);
    walk.Expect(lobby.Start() && lobby.LogInAsGuest(), "the player comes into the lobby");
    // The first picture starts the drawing, without which the guide's veil can't be painted.
    walk.Screenshot(walk.writable.Path() + "lobby.png");
    SlotVisit visit(walk);
    visit.EnterFromLobby("a tap in the lobby opens the slot game");
    visit.FollowTheGuide();
    visit.SpinAndWin();
    visit.PlayFreeSpins();
    visit.SpinByItself();
    visit.LoseTheConnection();
    visit.Resume();
    visit.Quit();
    visit.WatchRecording();
    visit.EnterFromLobby("the game opens once more");
    visit.MeasureFrames();
}
