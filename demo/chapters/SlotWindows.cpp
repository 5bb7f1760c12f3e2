// The windows around a slot game: guide, activities, offers, other players' wins, history, ranking and
// replay.
#include "app/GameSceneBase.h"
#include "demo/slots/ThemeChapter.h"
#include "framework/FormatText.h"
#include "framework/net/WebMessageHead.h"
#include "tests/slots/themes/ThemePlayer.h"
#include "tests/slots/themes/rivo/RivoCase.h"
#include "tests/slots/themes/vodo/VodoCase.h"
#include "tests/slots/windows/WindowVisit.h"

using namespace SLOTCOMMON_NS;

namespace {

class WindowWalk : private WindowVisit {
public:
    explicit WindowWalk(Walk& walk) : WindowVisit(walk), m_walk(walk) {}

    void UseTheActivities() {
        OpenActivities();
        Enter({BetRules(), TurboBet(40), Offer({20}, 600), DigProgress(803, 60)});
        Show("TurboAmount", "turbo-begins", "A turbo bet begins: for a while he may bet more.");
        m_walk.StepSeconds(2);
        house.PlanAnswers({{.messages = {{Drop(803, 25)}, {RoomMessage(kSlotGameInfo, kLoss)}}}});
        house.TapSpin();
        Show("DroppedProp", "dropped-prop", "A spin has dropped a part of a shovel, which flies to its icon.",
             0.7f);
        m_walk.Expect(house.Settle() && m_walk.TextOf("DigPercent") == "85 %", "the shovel grows");
        m_walk.Tap("ActivityFold");
        Announce("Budi", kSlotRivo, 1'500'000);
        Announce("Sari", kSlotRivo, 22'000'000);
        Show("Budi", "bulletin", "The bar is folded. Budi has won elsewhere.", 1);
        Show("Sari", "next-bulletin", "Sari's win has waited for its turn.", 1);
        m_walk.Expect(m_walk.RunUntil([&] { return !m_walk.Find("Sari"); }, 20), "the news goes by itself");
        MoveSpeedButtonAside(m_walk);
        m_walk.Tap("ActivityFold");
        const Vec2 top = m_walk.Find("ActivityBar")->convertToWorldSpaceAR({50, -15});
        m_walk.Drag(top, {1000, 560}, 2);
        m_walk.Drag(m_walk.Find("Activity11"), {0, 80}, 1);
        m_walk.StepSeconds(1);
        m_walk.Tap("Activity12");
        Show("ActivityTip", "activity-bar",
             "He has dragged the bar to the right, scrolled, and tapped the islands.");
        m_walk.Tap("Activity7");
        Show("TurboClose", "turbo-facts", "The turbo bet's icon tells how long it lasts.");
        Press("TurboClose");
    }

    void EndTheTurboBet() {
        Show("TurboKeep", "turbo-over", "The turbo bet is over.");
        m_walk.Tap("TurboKeep");
        Show("UnLockBack", "locked-bet", "He would like to keep that bet, and hears what it takes.", 1);
        Press("UnLockBack");
    }

    void BuyFreeSpins() {
        constexpr int64_t kBet = 200, kOfferPrice = 20 * kBet;
        house.PlanAnswers(
            {{.request = kSlotBuyFreeGame,
              .messages = {{RoomMessage(kSlotBuyFreeGameResult, Packed(int32_t{0}, kOfferPrice))}},
              .coins = kBet - kOfferPrice},
             {.messages = {{RoomMessage(kSlotGameInfo, TestHouse::Awarding(kLoss, 1, 1))}}},
             {.messages = {{RoomMessage(kSlotGameInfo, TestHouse::FreeSpin(kWin, 0, 1, 300))}},
              .coins = 300}});
        m_walk.Tap("BuyFreeSpins");
        Show("BuyPrice", "buy-free-spins", "Free spins can be bought for twenty times the bet.");
        Press("BuyOffer0");
        m_walk.Expect(house.Settle(40) && house.Answered() == 3 && m_walk.TextOf("money") == house.Balance(),
                      "they are played, and the balance is the room's");
        WinBig(4'500);
        Leave();
    }

    void WatchAReplay() {
        EnterReplay(Packed(kWin));
        Show("ReplayClose", "replay", "A recording of Budi's spin plays.");
        Show("ReplayAgain", "replay-end", "At its end it can be played again, or shared.");
        Press("ReplayShare");
        m_walk.Expect(sharedFiles.size() == 1, "the device gets the picture");
        m_walk.Tap("ReplayClose");
        m_walk.Expect(m_walk.RunUntil(TestHouse::HasLeft) && house.Open(), "closing it leads into the game");
        Leave();
    }

    void LookAtTheLists() {
        visit.server.On(kSlotRanking, [](Bytes message) {
            return Ranking(*ReadRecord<int32_t>(message.subspan(sizeof(TXWebMsgHead))), 20);
        });
        OpenSlotLobby();
        m_walk.Tap("BtnHistory");
        Show("4,500", "history", "The slot lobby's history plays his big win once more.");
        Press("HistoryClose");
        m_walk.Tap("BtnRank");
        Show("Player1", "ranking", "The ranking of the slots, with his own place below it.", 1);
        m_walk.Tap("Player3");
        Show("Text_money", "ranking-card", "A row opens that player's card.");
    }

private:
    // The picture is taken so many seconds after that has come in sight.
    void Show(const char* sight, const char* picture, const char* line, float seconds = 0.5f) {
        m_walk.Expect(m_walk.RunUntil([&] { return m_walk.Find(sight) != nullptr; }, 40), line);
        m_walk.StepSeconds(seconds);
        m_walk.Show(picture, line);
    }
    void Press(const char* button) {
        m_walk.Tap(button);
        m_walk.StepSeconds(1);
    }

    Walk& m_walk;
};

void FollowTheGuide(Walk& walk) {
    constexpr int kItsLanguage = 1;
    ThemePlayer player(walk, kRivoCase.Make(), [](const std::string&, const std::string&) {});
    walk.Show("lobby", "A new player is in the lobby.");
    GameSceneBase::m_GlobalGameInfo.m_iLanguageType = kItsLanguage;
    player.Open();
    player.house.room.Send(kSlotNewPlayerFlag, Packed(int32_t{1}));
    const char* const lines[] = {"In his first game he is shown what a spin costs.",
                                 "Only the spin button leads on.",
                                 "The game has spun for him, and the winning symbols blink.",
                                 "The guide points at his win.", "And at the rules."};
    for (int tip = 1; const char* line : lines) {
        player.Await([&] { return walk.Find(FormatText("%d/5", tip)) != nullptr; }, line);
        walk.StepSeconds(0.1f);
        walk.Show(FormatText("guide-%d", tip++), line);
        walk.Tap("GuideNext");
    }
    walk.Expect(SlotHouse::IsIdle() && player.house.Asked().empty(), "the guided spin hasn't asked the room");
    player.Play("loss");
    player.Leave();
}

void WalkThroughTheWindows(Walk& walk) {
    WindowWalk player(walk);
    player.UseTheActivities();
    player.EndTheTurboBet();
    player.BuyFreeSpins();
    player.WatchAReplay();
    player.LookAtTheLists();
}

void SeeAnUprightGame(Walk& walk) {
    ThemePlayer player(walk, kVodoCase.Make(), [](const std::string&, const std::string&) {});
    WindowVisit::OpenActivities();
    player.house.notices = {WindowVisit::BetRules(), WindowVisit::TurboBet(600, false)};
    player.Enter();
    walk.Expect(walk.Find("Activity11") != nullptr, "an upright game has the bar");
    walk.Show("upright-bar", "An upright game has the bar of activities, too, and the turbo bet's frame.");
    player.Leave();
}

}  // namespace

void Play(Walk& walk) {
    FollowTheGuide(walk);
    WalkThroughTheWindows(walk);
    SeeAnUprightGame(walk);
}
