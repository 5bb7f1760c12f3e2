// The application itself: from its start over the login into the lobby, and once more as another player.
#include "app/GameScene.h"
#include "demo/Walk.h"
#include "tests/visit/Visit.h"

// Walks through the whole application in one run: start, guest login, lobby menu and profile, a
// short stay in the background, logout, a refused login and a successful one. Each step starts
// from the screen that the step before it has left, so the order can't be changed freely. The
// names on the screen tell the two players apart: Ann is the guest, Ben the player with the
// account.
void Play(Walk& walk) {
    Visit visit(walk);
    // Makes a condition for RunUntil. It holds a view of the name, not a copy, so the text must
    // outlive it, as the literals here do.
    const auto shows = [&walk](std::string_view name) {
        return [&walk, name] { return walk.Find(name) != nullptr; };
    };

    walk.Expect(visit.Start(), "the application starts with the login");
    walk.Show("login", "The application has started and shows the login.");
    walk.Expect(visit.LogInAsGuest(), "the guest comes into the lobby");
    walk.Show("lobby", "A guest has logged in. The lobby shows her, her coins and the games.");

    walk.Tap("pBtnSet");
    walk.StepSeconds(1);
    walk.Show("lobby_menu", "The menu leads to help, settings, rules and news.");
    walk.Tap("pBtnSet");
    walk.Step(5);
    walk.Tap("pBtnUserInfo");
    walk.StepSeconds(6);  // until its hint has gone
    walk.Show("profile", "A tap on her picture opens the profile.");

    visit.application.enterBackground();
    visit.application.enterForeground();
    walk.Step(2);
    // The second pair of parentheses calls the condition at once, so Ann must be there after just
    // two steps, with no further waiting.
    walk.Expect(shows("Ann")(), "the lobby is still there after a moment in the background");
    GameScene::Current()->QuitLobbyView(0);
    walk.Expect(walk.RunUntil(shows("pBtnIDLogin")), "logging out leads to the login");

    // Expects the login screen and leaves the filled form open. The caller sends it with BtnGreen,
    // which leaves time for a picture in between.
    const auto typeAccount = [&walk](const char* password) {
        walk.StepSeconds(1);
        walk.Tap("pBtnIDLogin");
        walk.StepSeconds(1);
        walk.Type("Your account ID", "4712");
        walk.Type("Your password", password);
    };
    typeAccount("open321");
    walk.Show("account", "Players with an account log in with its number and password.");
    walk.Tap("BtnGreen");
    walk.Expect(walk.RunUntil(shows("This password is wrong.")),
                "a wrong password is refused in clear words");
    walk.Show("refused", "A refused login ends in a clear text and a way on.");
    walk.Tap("BtnGreen");
    walk.StepSeconds(1);
    // The refusal has been confirmed with BtnGreen; the account form is closed too, because
    // typeAccount opens it anew.
    walk.Tap("Button_Close");
    // Ben is set before the second login, so that finding his name proves that the new login has
    // gone through.
    visit.SetPlayer("Ben", 10'000);
    typeAccount(Visit::kPassword);
    walk.Tap("BtnGreen");
    walk.Expect(walk.RunUntil(shows("Ben"), 30), "the right password leads into the lobby");
}
