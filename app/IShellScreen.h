// What the scene tells its screens.
#pragma once

// A screen that wants to hear of it derives from it beside its class.
class IShellScreen {
public:
    virtual ~IShellScreen() = default;
    virtual void CallBackGameEnterBackGround() {}
    virtual void CallBackGameEnterForeGround() {}
    // The login may fetch the configuration now. One that comes later begins by itself.
    virtual void GetGameConf() {}
    // The lobby that the login has asked for can't be loaded: the player has to log in anew.
    virtual void CallBackLobbyNotLoaded() {}
    // The lobby enters the friends' room whose code VK_LogicLayer has.
    virtual void AutoIntoFriendModeRoomCode() {}
};
