// The panel that the player sees while a game or an activity is fetched.
#pragma once

#include "update/screens/GetResourceLayerBase.h"

// A modal box with a caption and, from the first progress on, a bar. It doesn't try twice: a failure is told
// in a message box, and the screen goes with that. The back key ends it too. Subclasses say what opens after
// success.
class ResourceScreen : public GetResourceLayerBase, public ICallBackGetResource {
public:
    ResourceScreen();
    void onEnter() override;
    void CallBackGetResourceState(ICBGR_Type type, int value, const std::string& text) override;
    // Removes the screen.
    void OnBtnColse(Ref*) { removeFromParent(); }

    // The lobby is on the way into a game, and forgets that if the game doesn't open.
    bool m_bEntersGame = false;

protected:
    // The resources are there and searched. The screen goes after the jobs that this queues.
    virtual void OpenWhatWasFetched() = 0;
    // For subclasses whose game couldn't be opened.
    void GiveUpEntry() const;
    // The same, and the screen stays until the player has read why.
    void TellFailure(int baseText);
    // Searches "res" with the folders directly in it, and "src".
    void SearchFoldersOfScripts();

private:
    void OnKeyBack();
    // The player has gone into another game, over which nothing opens. Activities lie on the scene.
    bool IsLeftBehind() const;
    void AddPanel();
    void AddBar(Node* box);
    void ShowBar();

    WeakRef<Node> m_pTipsLabel, m_pBarBg;
    bool m_bHasFailed = false;
};
