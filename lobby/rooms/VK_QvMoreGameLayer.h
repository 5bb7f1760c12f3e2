// The games that have no place of their own in the lobby.
#pragma once

#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/records/Games.h"
#include "lobby/main/FeatureWindows.h"

class VK_QvBtnMoreGameInfo;
class VK_QvLobbyLayer;

// A panel over the lobby with a tile for each game of one folder. The tiles enter their games by themselves.
class VK_QvMoreGameLayer : public PZGameLayer, public IWebMsgInterface {
public:
    static VK_QvMoreGameLayer* create() { return make<VK_QvMoreGameLayer>(); }
    // A hand points at the tile of `pointedGame`, if that is among the more games.
    void InitMoreGameLayer(VK_QvLobbyLayer* lobby, bool withoutAnimation, int kind, int pointedGame);

    void onEnter() override;
    void onExit() override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

    // Steady milliseconds of the opening, or of the last tap on a tile that counted.
    static inline int64_t m_stMoreGameLastEnterTm = 0;

private:
    void AddBackground();
    void AddRankButton();
    void AddMoreGame();
    void AddMiniGames();
    void AddTile(const GameInfo& game, const Vec2& place, bool isPointedAt);
    static bool JudgeHaveGameImg(int gameId);
    void Leave();
    void onBtnClose();
    void onBtnRank();

    WeakRef<VK_QvLobbyLayer> m_pLobby;
    bool m_bWithoutAnimation = false;
    int m_iKind = kPanelOfMoreGames, m_iPointedGame = 0;
    RefPtr<Node> m_pBackground;
    std::vector<RefPtr<VK_QvBtnMoreGameInfo>> m_vcTiles;
};
