/*
 * Plays the lobby by what is on the screen: a walk through the running scene yields the buttons to
 * tap and the listeners to tell. The constructor starts the world and logs in; a test then turns
 * lies on, opens something, taps what is new and comes back through LogInAgain. Random choices of
 * the test come from the one `liar`, seeded by World::Seed, so the order of calls decides what a
 * run does.
 */
#include <set>

#include "app/GameSceneBase.h"
#include "lobby/friends/mail/VK_MailContentLayer.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "settings.h"
#include "tests/app/net/GameRooms.h"
#include "tests/whole/lying/LyingServers.h"
#include "tests/whole/lying/Questions.h"

namespace {

// A hidden node hides all below it. Parents come before their parts and children, so later entries
// tend to be in front, on which TryButtons relies. The RefPtrs keep nodes alive when a tap or a
// message removes them from the scene.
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

// TryButtons passes over these, since they would end the visit to a window before its other
// buttons are tried.
bool LeadsOut(const Node& button) {
    return std::ranges::any_of(std::array{"Close", "Back", "Logout"}, [&](const char* word) {
        return button.getName().find(word) != std::string::npos;
    });
}

// On a desktop the application ends the process with 0, which would pass for a success.
void FailInMidTest() {
    // Runs as an exit handler. After the last test there is no current test, so a regular end
    // keeps its exit code. _Exit skips the handlers that remain.
    if (testing::UnitTest::GetInstance()->current_test_info()) std::_Exit(1);
}

}  // namespace

LyingServers::Buttons LyingServers::SeenButtons() {
    Buttons buttons;
    for (const RefPtr<Node>& node : SeenNodes()) {
        auto* widget = dynamic_cast<ui::Widget*>(node.get());
        if (widget && widget->isTouchEnabled() && widget->isEnabled()) buttons.emplace_back(widget);
    }
    return buttons;
}

LyingServers::LyingServers() : liar(World::Seed()) {
    std::atexit(FailInMidTest);
    world.hasThemeArt = false;
    world.Start();
    world.LogIn(World::kAnn);
}

void LyingServers::TearDown() {
    const std::string secrets[] = {World::kAnn.token,
                                   "guest-code",
                                   std::string(settings::webBodySalt),
                                   std::string(settings::webMessageSalt),
                                   std::string(settings::aesKey),
                                   std::string(settings::httpDnsKey),
                                   std::string(settings::scriptKey)};
    for (const std::string& secret : secrets) EXPECT_FALSE(HasLogged(secret)) << secret;
}

// The clock and the director go on by the same quarter of a second, so Wait(8) gives two seconds
// of long frames besides its eight calls of Step.
void LyingServers::Wait(int frames) {
    constexpr float kLongFrame = 0.25f;
    for (int frame = 0; frame < frames; ++frame) {
        Step();
        Clock::advance(kLongFrame);
        Director::getInstance()->step(kLongFrame);
    }
}

void LyingServers::TellAllListeners() {
    // The records must hold the lies before anyone is told, because the listeners get only a type,
    // the result 0 and an empty text.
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

// Each round sends a type four times: a body of 0 to 63 bytes and one of 1400, on both lines.
// BtnGreen is tapped after it in case the messages have brought one up.
void LyingServers::SendInvented(RoomServer& room, std::span<const int> types, int rounds) {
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

// All servers that it names are on this machine: itself, and one that is closed.
void LyingServers::LieToNewcomers(RoomServer& room) {
    const ClientServerInfo itself{kLoopback, room.Port()}, closed{kLoopback, 1};
    // The handler has a generator of its own, so that the number of newcomers doesn't shift the
    // draws of the test. It is shared because a const lambda couldn't draw from a captured copy.
    room.On(kGameAuthenReq, [=, lies = std::make_shared<Liar>(liar.Below(1'000'000))](Bytes request) {
        constexpr int kCounts[] = {-3, -2, -1, 0, 1, 2, 3, INT32_MAX};
        // One answer in three sends him on. Three servers always follow, whatever the count before
        // them says, from -3 to INT32_MAX.
        if (lies->Below(3) == 0)
            return RoomMessage(kGameServerList,
                               Packed(kCounts[lies->Below(std::size(kCounts))], itself, closed, itself));
        // LetIn gives a whole message, but RoomMessage is handed the type and the body apart, so
        // the head is taken off.
        const std::string truth = RoomServer::LetIn(request).message.substr(sizeof(GameMsgHead));
        return RoomMessage(kGameAuthenRes, lies->About(truth));
    });
}

bool LyingServers::LogInAgain() {
    constexpr int kHour = 3600;
    GameSceneBase::CloseMsgBox();
    Wait(3);
    RunUntil([] { return !SeenButtons().empty(); });  // a new scene has begun, if he was thrown out
    Clock::advance(kHour);
    GameSceneBase::m_pGameScene->QuitGameView(GameSceneBase::kQuitToLogin);
    // Up to 30 tries of two frames. The first two don't look for pBtnSet, which could still be
    // that of the lobby he is leaving. The guest login is tapped at the fifth try and at every
    // fifth after it, so a tap that came too early is repeated.
    for (int tries = 0; tries < 30; ++tries) {
        Wait(2);
        if (tries >= 2 && Find("pBtnSet")) return Wait(6), true;
        if (tries % 5 == 4) TapIfSeen("pBtnGuestLogin");
    }
    return false;
}

bool LyingServers::TapIfSeen(std::string_view name) {
    Node* button = Find(name);
    if (!button) return false;
    Tap(button);
    Wait(3);
    return true;
}

// A tap on BtnGreen uses up one of `most` too. It goes first, before any choice among the others.
void LyingServers::TryButtons(const Buttons& before, int most) {
    std::set<std::string> tried;
    for (int taps = 0; taps < most; ++taps) {
        if (TapIfSeen("BtnGreen")) continue;
        Buttons buttons = SeenButtons();
        // Compares pointers. This works because `before` holds its widgets: a freed one's address
        // could otherwise return as that of a new button, which would then be skipped.
        std::erase_if(buttons, [&](const auto& button) {
            return LeadsOut(*button) || tried.contains(button->getName()) ||
                   std::ranges::find(before, button) != before.end();
        });
        if (buttons.empty()) return;
        // The inner draw sets how far back the outer one may reach. Of four buttons the last is
        // taken in 25 of 48 cases and the first in 1 of 16. The index stays within the list, which
        // isn't empty here.
        const RefPtr<ui::Widget> button =
            buttons[buttons.size() - 1 - liar.Below(liar.Below(buttons.size()) + 1)];
        // Buttons without a name can't be told apart by it, so they may be tapped again.
        if (!button->getName().empty()) tried.insert(button->getName());
        Tap(button.get());
        Wait(3);
    }
}

// Tries the window as it has opened first, and only then has everything asked and the listeners
// told, which may change or close it.
void LyingServers::Explore(const Buttons& lobby) {
    TryButtons(lobby, 4);
    AskEverything();
    for (int round = 0; round < 3; ++round) {
        TellAllListeners();
        TryButtons(lobby, 2);
    }
}
