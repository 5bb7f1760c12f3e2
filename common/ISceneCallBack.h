// What shared code asks of the one scene.
#pragma once

// The scene derives from it beside its class. Whoever needs it asks the running scene.
class ISceneCallBack {
public:
    virtual ~ISceneCallBack() = default;

    // Starts anew with the login; 1 logs in by itself.
    virtual void QuitLobbyView(int autoLogin) {}
};
