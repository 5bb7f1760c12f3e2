// Starts a game in script, and takes back what a start that failed has done to the screen.
#pragma once

#include <string>
#include <vector>

#include "framework/framework.h"

// Scripts hide the lobby or a slot game before they have loaded everything, and only they would show it
// again. To be made while the player still sees it.
class ScriptStart {
public:
    ScriptStart();
    // False if the script has an error.
    bool Run(const std::string& mainScript);
    // What that run has put on the scene goes.
    void Clear();
    // What lies behind the game is seen again.
    void ShowHidden() const;

private:
    bool m_bLobbyWasVisible = false;
    std::vector<WeakRef<Node>> m_added;
};
