// The progress of loading, between the login and the lobby.
#pragma once

#include "framework/PZLoadingBase.h"

// The scene feeds it with percentages. What it shows never goes back.
class VK_QvLobbyLoading : public PZLoadingBase {
public:
    VK_QvLobbyLoading();
    ~VK_QvLobbyLoading() override;
    static VK_QvLobbyLoading* create() { return make<VK_QvLobbyLoading>(); }
    static VK_QvLobbyLoading* sharedLobbyLoading();

    void onEnter() override;
    void SetProNum(int percent) override;

private:
    int m_iHighest = 0;
    WeakRef<Sprite> m_pBar;
    WeakRef<Label> m_pPercent;
};
