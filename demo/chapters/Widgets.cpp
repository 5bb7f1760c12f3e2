// What every screen of the game uses: the message box, a toast, an award pop-up and avatars.
#include "common/LobbyTexts.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/GameMsgBox.h"
#include "common/messages/VK_QvLobbyWordTips.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "demo/Walk.h"
#include "tests/kit/Art.h"
#include "tests/kit/DialogArt.h"

namespace {

// Writes the art and the captions before the screen is made, since the screen and its widgets read
// them. The caller removes the screen.
PZGameLayer* MakeScreen(Walk& walk) {
    WriteDialogArt(walk.shipped);
    WriteArt(walk.shipped, R"(
picture VK_grxx_tx01.png 120x120 "Bob"
picture VK_grxx_tx02.png 120x120 "Ann"
)");
    VK_QvGameBtnText::g_szGameBtnText.Load(walk.shipped.Write("captions.conf", "Yes\nNo\nOK\n"));
    PZGameLayer* screen = PZGameLayer::create();
    walk.scene->addChild(screen);
    screen->AddPlist("VK_lobby_ui.plist");
    screen->AddPlist("comm_msg_box_res.plist");
    // A plain colour behind the widgets, added first so that they are drawn over it.
    screen->addChild(LayerColor::create(Color4B(60, 90, 130, 255)));
    return screen;
}

// The callback writes to a local variable, so the box has to be answered before this returns.
void AskSomething(Walk& walk, PZGameLayer* screen) {
    bool confirmed = false;
    GameMsgBox::shareMessageBox()->ShowMessageNew(0, "Leave the table?!@Your seat will be free for others.",
                                                  kMsgAsk, screen, [&](Ref*) { confirmed = true; });
    walk.StepSeconds(0.5f);
    walk.Show("message-box", "The message box asks whether to leave the table.");
    walk.Tap("BtnYellow");
    walk.StepSeconds(0.5f);
    walk.Expect(confirmed, "the answer reaches the screen that asked");
}

void WinSomething(Walk& walk, PZGameLayer* screen) {
    // The callback adds instead of assigning, so an award booked twice would give 24,691,357,802
    // and fail the check. The amount is too large for 32 bits.
    int64_t booked = 0;
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(3, 12'345'678'901, nullptr);
    award->m_funcConfirm = [&](int, int64_t amount) { booked += amount; };
    award->setPosition(640, 360);
    screen->addChild(award);
    walk.StepSeconds(1);
    walk.Show("award", "Twelve billion coins were won.");
    walk.Tap("BtnGreen");
    // Gives the award time to call back while the variable that it writes to still exists.
    walk.StepSeconds(4);
    walk.Expect(booked == 12'345'678'901, "the award is booked once, to the last coin");
}

// Shows two avatars and a toast together, then waits until the toast has gone.
void MeetSomebody(Walk& walk, PZGameLayer* screen) {
    for (int player = 0; player < 2; ++player) {
        RaVuzo_DedeViri* avatar = RaVuzo_DedeViri::create();
        // Players 0 and 1 use pictures 1 and 2, the two that MakeScreen has written.
        avatar->initUserIcon(0, "", player + 1, {120, 120});
        // The avatars stand at 540 and 740, evenly on both sides of the toast's 640.
        avatar->setPosition(540.0f + 200.0f * static_cast<float>(player), 400);
        screen->addChild(avatar);
    }
    VK_QvLobbyWordTips::sharedGameWordTips()->ShowGameWordTips("Two players have come to the table", screen,
                                                               2, {640, 200});
    // The picture is taken after 0.7 seconds, while the toast shows; after 3 more it must be gone.
    walk.StepSeconds(0.7f);
    walk.Show("avatars-and-toast", "Two players show their heads, and a toast says so.");
    walk.StepSeconds(3);
    walk.Expect(!walk.Find("Two players have come to the table"), "the toast is gone after a while");
}

}  // namespace

// All three parts share one screen, and each leaves it ready for the next.
void Play(Walk& walk) {
    PZGameLayer* screen = MakeScreen(walk);
    AskSomething(walk, screen);
    WinSomething(walk, screen);
    MeetSomebody(walk, screen);
    // Takes the screen off the scene together with what was added to it.
    screen->removeFromParent();
}
