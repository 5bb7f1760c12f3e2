// Servers send cut and wrong bodies while the player looks at what is drawn from them. The sanitizers judge;
// afterwards he must get into the lobby again. Each game's own messages are broken in the tests of that game.
#include <set>

#include "app/GameSceneBase.h"
#include "lobby/friends/mail/VK_MailContentLayer.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/main/GameNumbers.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"
#include "settings.h"
#include "tests/kit/GameTest.h"
#include "tests/whole/World.h"
#include "tests/whole/lying/LyingWeb.h"

namespace {

using Buttons = std::vector<RefPtr<ui::Widget>>;

void CollectSeen(Node& node, std::vector<RefPtr<Node>>& nodes) {
    if (!node.isVisible() || !node.isRunning()) return;
    nodes.emplace_back(&node);
    for (const auto& part : node.getParts()) CollectSeen(*part, nodes);
    for (const auto& child : node.getChildren()) CollectSeen(*child, nodes);
}

std::vector<RefPtr<Node>> SeenNodes() {
    std::vector<RefPtr<Node>> nodes;
    CollectSeen(*Director::getInstance()->getRunningScene(), nodes);
    return nodes;
}

Buttons SeenButtons() {
    Buttons buttons;
    for (const RefPtr<Node>& node : SeenNodes()) {
        auto* widget = dynamic_cast<ui::Widget*>(node.get());
        if (widget && widget->isTouchEnabled() && widget->isEnabled()) buttons.emplace_back(widget);
    }
    return buttons;
}

bool LeadsOut(const Node& button) {
    return std::ranges::any_of(std::array{"Close", "Back", "Logout"}, [&](const char* word) {
        return button.getName().find(word) != std::string::npos;
    });
}

// On a desktop the application ends the process with 0, which would pass for a success.
void FailInMidTest() {
    if (testing::UnitTest::GetInstance()->current_test_info()) std::_Exit(1);
}

class LyingServers : public GameTest {
protected:
    LyingServers() {
        std::atexit(FailInMidTest);
        world.hasThemeArt = false;
        world.Start();
        world.LogIn(World::kAnn);
    }

    void TearDown() override {
        const std::string secrets[] = {World::kAnn.token,
                                       "guest-code",
                                       std::string(settings::webBodySalt),
                                       std::string(settings::webMessageSalt),
                                       std::string(settings::aesKey),
                                       std::string(settings::httpDnsKey),
                                       std::string(settings::scriptKey)};
        for (const std::string& secret : secrets) EXPECT_FALSE(HasLogged(secret)) << secret;
    }

    // In long frames, which cost no more than short ones.
    void Wait(int frames) {
        constexpr float kLongFrame = 0.25f;
        for (int frame = 0; frame < frames; ++frame) {
            Step();
            Clock::advance(kLongFrame);
            Director::getInstance()->step(kLongFrame);
        }
    }

    void LieOnTheWeb() { web.Begin(static_cast<unsigned>(liar.Below(1'000'000))); }

    // Every listener on the screen hears of a lie to every message.
    void TellAllListeners() {
        const std::vector<int> types = web.FillRecords(liar);
        for (const RefPtr<Node>& node : SeenNodes()) {
            auto* listener = dynamic_cast<IWebMsgInterface*>(node.get());
            if (!listener || node.get() == GameSceneBase::m_pLobbyView.get()) continue;
            if (dynamic_cast<VK_MailContentLayer*>(listener)) continue;  // takes any reply for its claim's
            for (const int type : types)
                if (node->isRunning()) listener->CallBackHandleWebMsg(type, 0, "");
        }
        Wait(2);
    }

    // From wherever he is, and late enough for all to be asked anew.
    bool LogInAgain() {
        constexpr int kHour = 3600;
        GameSceneBase::CloseMsgBox();
        Wait(3);
        RunUntil([] { return !SeenButtons().empty(); });  // a new scene has begun, if he was thrown out
        Clock::advance(kHour);
        GameSceneBase::m_pGameScene->QuitGameView(-1);
        for (int tries = 0; tries < 30; ++tries) {
            Wait(2);
            if (tries >= 2 && Find("pBtnSet")) return Wait(6), true;
            if (tries % 5 == 4) TapIfSeen("pBtnGuestLogin");
        }
        return false;
    }

    bool TapIfSeen(const char* name) {
        Node* button = Find(name);
        if (!button) return false;
        Tap(button);
        Wait(3);
        return true;
    }

    // Taps what has come since `before`, each kind of button once, the foremost first.
    void TryButtons(const Buttons& before, int most) {
        std::set<std::string> tried;
        for (int taps = 0; taps < most; ++taps) {
            if (TapIfSeen("BtnGreen")) continue;
            Buttons buttons = SeenButtons();
            std::erase_if(buttons, [&](const auto& button) {
                return LeadsOut(*button) || tried.contains(button->getName()) ||
                       std::ranges::find(before, button) != before.end();
            });
            if (buttons.empty()) return;
            const RefPtr<ui::Widget> button =
                buttons[buttons.size() - 1 - liar.Below(liar.Below(buttons.size()) + 1)];
            if (!button->getName().empty()) tried.insert(button->getName());
            Tap(button.get());
            Wait(3);
        }
    }

    void Browse(const World::Window& window) {
        world.ScrollTo(kSlotLobby);
        const Buttons lobby = SeenButtons();
        for (const char* name : window.taps) {
            Node* button = Find(name);
            ASSERT_TRUE(button) << name;
            Tap(window.isFirstOfName ? button->getParent()->getChildByName(name) : button);
            Wait(3);
        }
        Explore(lobby);
    }

    void Explore(const Buttons& lobby) {
        TryButtons(lobby, 4);
        for (int round = 0; round < 3; ++round) {
            TellAllListeners();
            TryButtons(lobby, 2);
        }
    }

    // Each type with bodies that end anywhere, and with bodies long enough for every record.
    void SendInvented(RoomServer& room, std::span<const int> types, int rounds) {
        constexpr size_t kShort = 64, kLong = 1400;
        for (int round = 0; round < rounds; ++round) {
            for (const int type : types) {
                for (const auto line : {RoomServer::kMain, RoomServer::kAll}) {
                    room.Send(type, liar.Invented(liar.Below(kShort)), line);
                    room.Send(type, liar.Invented(kLong), line);
                }
                Step();
            }
            Wait(8);
            TapIfSeen("BtnGreen");
        }
    }

    Liar liar{World::Seed()};
    LyingWeb web;
    World world{*this};
};

constexpr size_t kGroups = 2;  // of windows, which share a start of the application
class LyingToWindows : public LyingServers, public testing::WithParamInterface<size_t> {};

TEST_P(LyingToWindows, WhileTheyAreOpen) {
    const std::vector<World::Window>& windows = World::LobbyWindows();
    for (size_t at = GetParam(); at < windows.size(); at += kGroups) {
        LieOnTheWeb();
        Browse(windows[at]);
        web.End();
        ASSERT_TRUE(LogInAgain()) << "after " << windows[at].name;
    }
}

INSTANTIATE_TEST_SUITE_P(Lobby, LyingToWindows, testing::Range<size_t>(0, kGroups));

// Banners, mails and the chain of pop-ups open these. Many draw from what has come with the login.
TEST_F(LyingServers, FromTheLoginOn) {
    for (const int action :
         {kActionFriends, kActionFirstCharge, kActionRelief, kActionRedeemCode, kActionAwardExchange,
          kActionBindPhone, kActionInvitationCode, kActionPaidTurntable, kActionCoinRaceResult, kActionDigDig,
          kActionIsland, kActionTaskWheel, kActionVipRise, kActionMoreGames, kActionSlotChallenge,
          kActionShopTab2, kActionLuckyGift, kActionPopupBulletins, kActionFeatureCards}) {
        LieOnTheWeb();
        ASSERT_TRUE(LogInAgain() && RunningLobby()) << "before action " << action;
        const Buttons lobby = SeenButtons();
        RunningLobby()->CallBackLobbyEvent(action);
        Wait(3);
        Explore(lobby);
    }
}

TEST_F(LyingServers, InEachPageOfTheChat) {
    // From the player's rights to the quiz.
    constexpr int kTypes[] = {0xC001, 0xC004, 0xC005, 0xC010, 0xC023, 0xC025, 0xC027, 0xC030,
                              0xC038, 0xCA00, 0xCA01, 0xCA03, 0xCA04, 0xCA05, 0xCA10, kGameNetTest};
    const auto lie = [&] {
        for (const int kind : {-19, -10, -9, 0, 1, 2, 3}) {
            const std::string truth =
                ChatServer::Talk(kind, {friends_server::kBob, "Bob"}, liar.Invented(40));
            for (const std::string& body : {truth, liar.Cut(truth), liar.Garbled(truth)})
                world.chat.Send(0xC004, body);
        }
        world.chat.TellQuiz(1, 0, 5, 1);
        world.chat.Ask(1, "Which?", {"This", "That"}, 15);
        SendInvented(world.chat, kTypes, 1);
    };
    const Buttons lobby = SeenButtons();
    ASSERT_TRUE(TapIfSeen("BtnSmallChat") && Find("TabWorld"));
    for (const char* page : {"TabWorld", "TabPrivate", "TabUnion", "TabVip", "TabBlacklist"}) {
        if (!Find(page)) TapIfSeen("BtnSmallChat");
        TapIfSeen(page);
        lie();
        TryButtons(lobby, 4);
    }
    EXPECT_TRUE(LogInAgain());
}

// What all games of a kind have in common, in one game of each screen.
class LyingRooms : public LyingServers, public testing::WithParamInterface<std::vector<const char*>> {};

TEST_P(LyingRooms, InWhatGamesShare) {
    // Tables, bets and slots give the same numbers different meanings.
    constexpr int kTypes[] = {
        kGameCoinRankRes, kGameVipEntered, kGameNetTest, kGameBulletin, kGameActiveMoney,
        kGameTaskInfo,    kGameTaskTips,   kGameGift,    kGamePropInfo, 0xE014,
        0xE015,           0xE016,          0xE017,       0xE018,        0xE019,
        0xE010,           0xE00B,          0xE0B1,       0xE0B3,        0xE0C0,
        0xED05,           0xED07,          0xED13,       0xEE01,        0xFB04,
        0xFB05,           0xFF53,          0xE002,       0xE006};
    constexpr int kEndingTypes[] = {0xE001, 0xE004, 0xE007, 0xE009, 0xED14, 0xE0A2, kGameKickOut};
    for (const char* name : GetParam()) {
        const World::Game& game = world.GameCalled(name);
        game.enter();
        LieOnTheWeb();
        for (int round = 0; round < 3; ++round) {
            SendInvented(*game.room, kTypes, 1);
            TellAllListeners();
            TryButtons({}, 2);
        }
        SendInvented(*game.room, kEndingTypes, 1);
        web.End();
        ASSERT_TRUE(LogInAgain()) << "after " << name;
    }
}

INSTANTIATE_TEST_SUITE_P(Games, LyingRooms,
                         testing::Values(std::vector{"Zuzadu", "QiuQiu", "Holdem", "Rocket", "Missile"},
                                         std::vector{"Vodo", "Room777", "Activity"}),
                         [](const auto& games) { return games.param.front(); });

}  // namespace
