// The text tables of the table games and betting games.
#pragma once

#include <map>
#include <string>

#include "common/TextTable.h"

// One table for each game that has loaded it. Missing tables and entries give empty texts.
class VK_QV_GameTextBase {
public:
    static VK_QV_GameTextBase* GetInstance();
    static void DestoryInstance();

    // Always reads the file.
    void ReadGameText(int gameId, int language);
    void ClearTextByGameID(int gameId) { m_tables.erase(gameId); }

    std::string GetTextString(int gameId, int index) const { return GetTextConstChar(gameId, index); }
    // Valid until the game's table is read again or cleared.
    const char* GetTextConstChar(int gameId, int index) const;
    const char* GetTextChar(int gameId, int index) const { return GetTextConstChar(gameId, index); }

private:
    VK_QV_GameTextBase() = default;

    static VK_QV_GameTextBase* m_pGameTextBase;
    std::map<int, TextTable> m_tables;
};
