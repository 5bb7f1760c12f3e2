// What shared code asks of the one scene.
#pragma once

// What the login does by itself once everything is ready.
enum AutoLoginKind { kWaitForPlayer = 0, kLikeLastTime = 1, kSignInWithFacebook = 2, kUpdateNow = 3 };

// The scene derives from it beside its class. Whoever needs it asks the running scene.
class ISceneCallBack {
public:
    virtual ~ISceneCallBack() = default;

    // Starts anew with the login, which does an AutoLoginKind.
    virtual void QuitLobbyView(int autoLogin) {}
};
