// What the views of games in script have in common.
#pragma once

#include <map>
#include <string>

#include "framework/PZGameLayer.h"
#include "script/Conventions.h"
#include "update/screens/ScriptStart.h"

// It lies over the lobby and keeps touches and the back key from it. It runs the game's main script, which
// adds the game to it as a child, and keeps the functions that the script registers until it leaves the
// stage.
class ScriptHostView : public PZGameLayer {
public:
    // The folder of the game's files and the name of its main script. Before it comes on stage.
    void SetLuaGameInfo(const std::string& mainPath, const std::string& gameName, int gameId);

    void onEnter() override;
    void onExit() override;

    // The view owns the function from now on. Each kind of view has its own types.
    void RegisterLuaHandler(int type, int handler);
    void UnregisterLuaHandler(int type) { m_handlers.erase(type); }
    // 0 if there is none.
    int GetScriptHandler(int type) const;

    // Runs the main script, unless the game is there. If it isn't afterwards, the player is told and leaves.
    void CreateLuaGame();
    // Back to the lobby. The view goes a moment later.
    void CloseLuaGame();
    // 1 portrait, 0 landscape.
    void SetOrientation(int orientation);

    virtual void CallBackEnterBackGround() = 0;
    virtual void CallBackEnterForeGround() = 0;

protected:
    // The name that the main script gives to the game.
    explicit ScriptHostView(const char* rootName);

    template <class R = void, class... Arguments>
    R TellScript(int type, const Arguments&... arguments) {
        return callScript<R>(GetScriptHandler(type), arguments...);
    }
    // For a game that can't begin.
    void TellAndLeave(const std::string& text);

    int m_iGameID = 0;
    bool m_bCreated = false, m_bHasFailed = false;

private:
    const char* const m_szRootName;
    const int m_iFirstOrientation;
    int m_iOrientation;
    std::string m_strMainPath, m_strGameName;
    std::map<int, KeptFunction> m_handlers;
    bool m_bClosing = false;
    ScriptStart m_start;
};
