// Fetches a game or an activity that is written in scripts, and starts it.
#pragma once

#include <string>

#include "update/screens/ResourceScreen.h"

// Its main script finds its folder in the script value "LuaMainPath". For a replay the script isn't run: the
// lobby hears "LOBBY_CREATE_CGAME_REPLAY" with the game's id.
class LobbyLuaGameResourceLayer : public ResourceScreen {
public:
    LobbyLuaGameResourceLayer() { m_bIOSPackage = false; }
    // The main script, and the number that an activity's script is told.
    void SetIntoLuaGameName(const std::string& name, int id);

    bool m_bBuyuGame = false;  // the view of the fish game runs the script
    bool m_bActMode = false;   // an activity

private:
    void OpenWhatWasFetched() override;
    // These are false if nothing has opened.
    bool StartGame();
    bool OpenFishView();
    bool RunMainScript();

    std::string m_strLuaGameName;
    int m_iLuaGameID = 0;
};
