// A game on the panel of more games.
#pragma once

#include <string>

#include "framework/framework.h"
#include "lobby/logic/records/Games.h"

class VK_QvLobbyLayer;

// Shows the game's picture, its name, its highest win and how many play it. A tap enters it, or says why not.
// Without a picture it removes itself as it comes on stage, unless the game is still to come.
class VK_QvBtnMoreGameInfo : public ui::Widget {
public:
    static constexpr int kComingSoon = 1100;  // stands for no game in particular

    static VK_QvBtnMoreGameInfo* create() { return make<VK_QvBtnMoreGameInfo>(); }
    void initMoreGameInfo(const GameInfo& game, VK_QvLobbyLayer* lobby, bool isPointedAt);
    static std::string PictureOf(int gameId);

    void onEnter() override;
    void RefeshOnlineNum();

private:
    void AddNameAndWin();
    void AddOnlineNumber();
    void OnBtnIntoRoom();

    GameInfo m_GameInfo;
    WeakRef<VK_QvLobbyLayer> m_pLobby;
    bool m_bPointedAt = false;
    RefPtr<ui::Button> m_pButton;
    RefPtr<Label> m_pOnlineLabel;
};
