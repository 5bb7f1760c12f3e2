// Fetches the package of a native game or of an activity.
#pragma once

#include <string>
#include <vector>

#include "lobby/logic/records/Activities.h"
#include "lobby/logic/records/Games.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "update/screens/ResourceScreen.h"

// Files in the package say which of its folders are searched. Afterwards the lobby gets a copy of the record
// that is marked as fetched, and opens what it had put off.
class LobbyGameResourceLayer : public ResourceScreen {
public:
    LobbyGameResourceLayer();
    void setGameInfo(const GameInfo& game, VK_QvLobbyLayer* lobby);
    void setActInfo(const ActInfo& activity, VK_QvLobbyLayer* lobby);

    // Appends the folders that a file in `folder` lists for all languages and then for this one.
    static void addResByConfFile(const std::string& folder, const std::string& name, int language,
                                 std::vector<std::string>& paths);

private:
    void doAddSearchPath() override;
    void OpenWhatWasFetched() override;
    void NextFrameDownOK(Ref*);

    WeakRef<VK_QvLobbyLayer> m_pLobbyLayer;
    GameInfo m_GameInfo;
    ActInfo m_ActInfo;
};
