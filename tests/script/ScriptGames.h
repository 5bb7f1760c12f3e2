// Games in script on the resource server, for whoever plays the whole application.
#pragma once

#include "tests/kit/RoomServer.h"
#include "tests/visit/Visit.h"

// To be made before the visit starts, and after whatever else stocks its server.
//
// The fish game is behind the tile "pBtnGame200". A tap fires its cannon; it has the buttons "Shop" and
// "Leave" and the label "coins". A fish that is hit pays 500.
//
// The activity is behind "pBtnActivity" and plays in the room below. Its button "Roll" sends a kRoll with a
// stake and its number, and the label "dice" shows what the server answers, or why it doesn't.
//
// The small games 44, 46 and 49 are behind the tile "pBtnGame-3". Each has the buttons "Play", which pays
// kSmallWin, and "Leave", and the label "coins".
class ScriptGames {
public:
    static constexpr int kSmallWin = 700;
    static constexpr int kActivityGame = 33, kServer = 7, kOtherServer = 8;
    static constexpr int kGameStart = 0xA001, kRoll = 0xA010;

    ScriptGames(Stage& player, Visit& visit);

    // Publishes a game anew with another main script.
    void SetFishScript(const std::string& script);
    void SetActivityScript(const std::string& script);
    void SetSmallGameScript(const std::string& script);
    // The tap; true when the game is there. Only the first time the fish game asks before it's fetched.
    bool OpenFishGame();
    // From the lobby, over the panel of small games; true when the game is there.
    bool OpenSmallGame(int game);
    // True when the room's server has let the player in.
    bool EnterActivity();

    RoomServer room, otherRoom;  // the second takes only those who sit there already

private:
    Stage& m_player;
    Visit& m_visit;
};
