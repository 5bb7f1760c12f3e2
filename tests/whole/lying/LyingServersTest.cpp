// The lobby's windows, the chat and the games. Each game's own messages are broken in the tests of that game.
#include "lobby/chat/quiz/Lobby_QuestionActLayer.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"
#include "tests/lobby/chat/ChatArt.h"
#include "tests/whole/lying/LyingServers.h"

namespace {

constexpr size_t kGroups = 2;  // of windows, which share a start of the application
// Group 0 takes windows 0, 2, 4 and so on, group 1 those between.
class LyingToWindows : public LyingServers, public testing::WithParamInterface<size_t> {
protected:
    // The buttons of the lobby are noted before the first tap, so that Explore taps only what the
    // window has brought. A failed ASSERT here leaves Browse alone; the loop of the test goes on
    // to End and LogInAgain.
    void Browse(const World::Window& window) {
        world.ScrollTo(kSlotLobby);
        const Buttons lobby = SeenButtons();
        for (const char* name : window.taps) {
            Node* button = Find(name);
            ASSERT_TRUE(button) << name;
            // Siblings may share a name. The parent is then asked for its child of that name,
            // whichever of them Find has met.
            Tap(window.isFirstOfName ? button->getParent()->getChildByName(name) : button);
            Wait(3);
        }
        Explore(lobby);
    }
};

TEST_P(LyingToWindows, WhileTheyAreOpen) {
    const std::vector<World::Window>& windows = World::LobbyWindows();
    for (size_t at = GetParam(); at < windows.size(); at += kGroups) {
        // Lies begin before the window is opened, so that its first questions get them too, and
        // end before the new login, which has to succeed.
        LieOnTheWeb();
        Browse(windows[at]);
        web.End();
        ASSERT_TRUE(LogInAgain()) << "after " << windows[at].name;
    }
}

// Range leaves out its end, so the parameters are 0 and 1. Both follow from kGroups, which is also
// the stride in the test; were they to differ, windows would be left out or visited twice.
INSTANTIATE_TEST_SUITE_P(Lobby, LyingToWindows, testing::Range<size_t>(0, kGroups));

// Banners, mails and the chain of pop-ups open these. Many draw from what has come with the login.
TEST_F(LyingServers, FromTheLoginOn) {
    // Unlike in the test of the windows, he logs in while the lies are on, so the records that
    // come with the login are wrong already. There is no End between actions: each LieOnTheWeb
    // sets a new seed and counts the questions from the start.
    for (const int action :
         {kActionFriends, kActionFirstCharge, kActionRelief, kActionRedeemCode, kActionAwardExchange,
          kActionBindPhone, kActionInvitationCode, kActionPaidTurntable, kActionCoinRaceResult, kActionDigDig,
          kActionIsland, kActionTaskWheel, kActionVipRise, kActionMoreGames, kActionSlotChallenge,
          kActionShopTab2, kActionLuckyGift, kActionPopupBulletins, kActionFeatureCards}) {
        LieOnTheWeb();
        ASSERT_TRUE(LogInAgain() && RunningLobby()) << "before action " << action;
        const Buttons lobby = SeenButtons();
        // Opens the window by its action, without a button that would have to be in reach.
        RunningLobby()->CallBackLobbyEvent(action);
        Wait(3);
        Explore(lobby);
    }
}

TEST_F(LyingServers, InEachPageOfTheChat) {
    WriteQuizArt(shipped);
    // From the player's rights to the quiz.
    constexpr int kTypes[] = {0xC001, 0xC004, 0xC005, 0xC010, 0xC023, 0xC025, 0xC027, 0xC030,
                              0xC038, 0xCA00, 0xCA01, 0xCA03, 0xCA04, 0xCA05, 0xCA10, kGameNetTest};
    const auto lie = [&] {
        for (const int kind : {-19, -10, -9, 0, 1, 2, 3}) {
            // Each kind goes out three times: whole with an invented text, cut, and garbled. That
            // makes 21 messages for each call of `lie`.
            const std::string truth =
                ChatServer::Talk(kind, {friends_server::kBob, "Bob"}, liar.Invented(40));
            for (const std::string& body : {truth, liar.Cut(truth), liar.Garbled(truth)})
                world.chat.Send(0xC004, body);
        }
        // The quiz is told and asked properly first, so that the invented messages after it meet
        // one that is under way.
        world.chat.TellQuiz(1, 0, 5, 1);
        world.chat.Ask(1, "Which?", {"This", "That"}, 15);
        SendInvented(world.chat, kTypes, 1);
    };
    const Buttons lobby = SeenButtons();
    ASSERT_TRUE(TapIfSeen("BtnSmallChat") && Find("TabWorld"));
    for (const char* page : {"TabWorld", "TabPrivate", "TabUnion", "TabVip", "TabBlacklist"}) {
        // The taps on the page before may have closed the chat; then it is opened anew.
        if (!Find(page)) TapIfSeen("BtnSmallChat");
        TapIfSeen(page);
        lie();
        TryButtons(lobby, 4);
    }
    auto* quiz = make<Lobby_QuestionActLayer>();
    // Put straight onto the lobby, so that the quiz is drawn whether or not the messages would
    // have opened it.
    RunningLobby()->addChild(quiz, 1000);
    for (int round = 0; round < 4; ++round) {
        lie();
        // Asked in each round, since the lies just sent may have changed which view is due.
        quiz->ShowActUI(Lobby_QuestionActLayer::GetCurNeedShowType());
        TryButtons(lobby, 2);
    }
    // Comes last, because the lying answer stays in place. Each Cut drops the connection, and the
    // eight frames leave time to try again. The login at the end must work although the chat still
    // lies to newcomers.
    LieToNewcomers(world.chat);
    for (int round = 0; round < 4; ++round) {
        world.chat.Cut();
        Wait(8);
    }
    EXPECT_TRUE(LogInAgain());
}

// What all games of a kind have in common, in one game of each screen, also where they don't let him in.
class LyingRooms : public LyingServers, public testing::WithParamInterface<std::vector<const char*>> {};

// Enters each game twice: first with lies in answer to the request to enter, then properly, to lie
// about what comes afterwards.
TEST_P(LyingRooms, InWhatGamesShare) {
    // Tables, bets and slots give the same numbers different meanings.
    constexpr int kTypes[] = {
        kGameCoinRankRes, kGameVipEntered, kGameNetTest, kGameBulletin, kGameActiveMoney,
        kGameTaskInfo,    kGameTaskTips,   kGameGift,    kGamePropInfo, 0xE014,
        0xE015,           0xE016,          0xE017,       0xE018,        0xE019,
        0xE010,           0xE00B,          0xE0B1,       0xE0B3,        0xE0C0,
        0xED05,           0xED07,          0xED13,       0xEE01,        0xFB04,
        0xFB05,           0xFF53,          0xE002,       0xE006};
    // Sent after all rounds, since a message such as kGameKickOut can end the game and leave
    // nothing for the others to reach.
    constexpr int kEndingTypes[] = {0xE001, 0xE004, 0xE007, 0xE009, 0xED14, 0xE0A2, kGameKickOut};
    for (const char* name : GetParam()) {
        const World::Game& game = world.GameCalled(name);
        LieToNewcomers(*game.room);
        try {
            game.enter();
        } catch (const std::runtime_error&) {
            // Entering may fail or succeed here. What counts is the login after it.
            Wait(8);  // as expected
        }
        ASSERT_TRUE(LogInAgain()) << "outside of " << name;
        // Takes the place of the lying answer. Without this the second entry, which nothing
        // catches, would meet the lies as well.
        game.room->On(kGameAuthenReq, RoomServer::LetIn);
        game.enter();
        LieOnTheWeb();
        for (int round = 0; round < 3; ++round) {
            SendInvented(*game.room, kTypes, 1);
            TellAllListeners();
            // With nothing to leave out, the game's own buttons are tapped too.
            TryButtons({}, 2);
        }
        SendInvented(*game.room, kEndingTypes, 1);
        web.End();
        ASSERT_TRUE(LogInAgain()) << "after " << name;
    }
}

// Each list is one test, whose games share a start of the application. Its first game names it, so
// no two lists may begin with the same one.
INSTANTIATE_TEST_SUITE_P(Games, LyingRooms,
                         testing::Values(std::vector{"Zuzadu", "QiuQiu", "Holdem", "Rocket", "Missile"},
                                         std::vector{"Vodo", "Room777", "Activity"}),
                         [](const auto& games) { return games.param.front(); });

}  // namespace
