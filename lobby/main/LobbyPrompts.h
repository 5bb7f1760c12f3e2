// Small questions over the lobby: rate the game, see its social page, log in with a social account.
#pragma once

#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

class VK_QvLobbyLayer;

// Covers the lobby. When it was opened by the pop-ups, they go on once it closes.
class LobbyPrompt : public PZGameLayer {
public:
    explicit LobbyPrompt(VK_QvLobbyLayer* lobby) : m_pLobby(lobby) {}
    void onEnter() override;

protected:
    // Returns what pops up.
    virtual Node* Build() = 0;
    // One line for each part of the text, from the position downwards.
    static void AddLines(Node* parent, const std::string& text, float fontSize, const Vec2& first);
    void Close(bool resumesPopups = true);

    WeakRef<VK_QvLobbyLayer> m_pLobby;
};

class VK_LobbyHaoPingLayer : public LobbyPrompt {
public:
    using LobbyPrompt::LobbyPrompt;

private:
    Node* Build() override;
};

// The social page of the game, or its group.
class VK_LobbyFBDianZanLayer : public LobbyPrompt {
public:
    enum Mode { kPage, kGroup };
    VK_LobbyFBDianZanLayer(VK_QvLobbyLayer* lobby, Mode mode) : LobbyPrompt(lobby), m_iMode(mode) {}

private:
    Node* Build() override;
    void OnBtnOpen();

    const Mode m_iMode;
};

class VK_LobbyFBLoginTipLayer : public LobbyPrompt {
public:
    using LobbyPrompt::LobbyPrompt;

private:
    Node* Build() override;
};
