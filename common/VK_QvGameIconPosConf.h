// Where the icons of activities lie on the screens of games.
#pragma once

#include <array>
#include <map>

// As offsets from the middle of the scene.
struct GameIconPos {
    int iGameId = -1;
    int iX = -1, iY = -1;
    int iTipsDirect = -1;  // where the tip beside the icon points
};

// Reads its file once: the downloaded one, or else the one that ships with the application.
class VK_QvGameIconPosConf {
public:
    static VK_QvGameIconPosConf* GetInstance();
    static void DestoryInstance();

    // Sections: 0 the falling box, 1 the bank. Null if the file has no line for the game.
    const GameIconPos* GetPosByGameId(int gameId, int section) const;
    // -1 if the line names none, 0 if there is no line.
    int GetTipsDirectByGameId(int gameId, int section) const;

private:
    VK_QvGameIconPosConf();

    static VK_QvGameIconPosConf* m_pGameIconPosConfBase;
    std::array<std::map<int, GameIconPos>, 3> m_sections;
};
