// The screen behind the loading bar on the way into the lobby.
#pragma once

#include "framework/PZLoadingBase.h"

// Loads in steps what the lobby needs: files, the player's records, activities and the chat. Other rooms add
// their own steps (see StartUpSteps). Then the scene shows the lobby.
class GameFarmeBase : public PZGameLayer {
public:
    GameFarmeBase(PZLoadingBase* loading, int id)
        : PZGameLayer(loading), m_iGameID(id), m_pLoadingView(loading) {}

    int CallBackLoadResource(int progress) override;
    void CallBackLoadingEnd() override;
    // Whole features are missing without some answers. It asks for those that haven't come.
    static void AskAgain();

private:
    // True if this step must come again.
    bool MustWait(int progress);
    void LoadStage(int progress);
    void FetchRooms();

    int m_iGameID;
    WeakRef<PZGameLayer> m_pLoadingView;
    bool m_bStopLoading = false;  // after an error
    int m_iWaitingAt = -1;        // the step that waits for the server
    double m_dWaitLimit = 0;
};
