// Fetches a game in script that plays in a room of a game server, and opens its view.
#pragma once

#include <string>

#include "update/screens/ResourceScreen.h"

class LobbyLuaBGameResourceLayer : public ResourceScreen {
public:
    LobbyLuaBGameResourceLayer() { m_bIOSPackage = false; }
    // The main script. Without one the screen only goes.
    void SetIntoLuaGameName(const std::string& name);
    void SetIntoLuaGameID(int id) { m_iLuaGameID = id; }

private:
    void OpenWhatWasFetched() override;

    std::string m_strLuaGameName;
    int m_iLuaGameID = 0;
};
