// The slot lobby: all slot games to choose from.
#pragma once

#include <string>
#include <vector>

#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/records/Games.h"
#include "lobby/main/LobbyHost.h"

class VK_QvLobbyLayer;

namespace SLOTCOMMON_NS {

class Slot_BtnMoreGameInfo;

// It lies over the main lobby, which is hidden meanwhile and enters the games. It stays on stage, hidden too,
// while a game runs that was chosen in it. The windows that it opens call back into it.
class Slot_MoreGameLayer : public PZGameLayer, public LobbyHost, public IWebMsgInterface {
public:
    // A hand points at the game to show if that is one of the large ones; 0 is none.
    static Slot_MoreGameLayer* create(VK_QvLobbyLayer* lobby, int gameToShow) {
        return make<Slot_MoreGameLayer>(lobby, gameToShow);
    }
    Slot_MoreGameLayer(VK_QvLobbyLayer* lobby, int gameToShow);
    ~Slot_MoreGameLayer() override;
    static Slot_MoreGameLayer* sharedMoreGameLayer() { return g_pSlotMoreGameLaye; }

    void onEnter() override;
    void onExit() override;

    // The player is back from a game.
    void CallBackRefresh();
    // Why a game can't be entered; the shop may help.
    void CallBackGetMoney(const std::string& text);
    // Whether all files of a game that is downloaded are there.
    static bool CheckFilesDownloadIcon(const GameInfo& game);

    // --- the buttons
    void OnBtnHead();
    void OnBtnGetMoney();
    void OnBtnQuickStart();
    void OnBtnRank();
    void OnBtnHistory();
    void OnBtnBack();
    // One of the chat's views, or a friend to write to.
    void OpenChat(int view);

    // --- what the windows tell
    void CallBackGameAni(int event, int) override;
    void CallBackGetAward(int kind, int64_t amount) override;
    // The player has gained so many coins.
    void CallBackRefreshMoney(int64_t gain) override;
    void CallBackCloseShop(int kind) override;
    // The shop's buttons lead to the main lobby, which closes this one.
    void CreateDigDigLayer() override;
    void CallBackShopClickLuaAct() override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

protected:
    PZGameLayer* Screen() override { return this; }

private:
    // --- Layout.cpp: the parts of the screen, in the order in which they are built
    Vec2 Middle() const;  // of the background, on which they lie
    void AddBackground();
    void AddGames();
    void AddLargeGames(const std::vector<GameInfo>& games, float left, float columnWidth);
    void AddGameList(const std::vector<GameInfo>& games, float left, float columnWidth, bool isCrowded);
    Slot_BtnMoreGameInfo* AddTile(Node* parent, const GameInfo& game, const Vec2& place, bool points = false);
    void AddTopBar();
    void AddHead(Node* bar);
    void AddCoins(Node* bar);
    void AddLevel(Node* bar);
    void AddBottomBar();
    void AddQuickStart();
    // Coins, level and the last game, which change while the player is away.
    void ShowPlayer();

    static int LastSlotGame();  // 0 if there is none
    void NextFrameIntoShop(Ref*) { ShowShop(); }

    static inline Slot_MoreGameLayer* g_pSlotMoreGameLaye = nullptr;

    WeakRef<VK_QvLobbyLayer> m_pLobby;
    const int m_iGameToShow;
    float m_fShift = 0;  // how far the parts move outwards on wide screens, in points
    WeakRef<Node> m_pBackground;
    std::vector<WeakRef<Slot_BtnMoreGameInfo>> m_vcGameBtn;
    WeakRef<Label> m_pMoneyLabel, m_pLastGameName, m_pLevelPercent, m_pLevelNum;
    WeakRef<ProgressTimer> m_pLevelBar;
};

}  // namespace SLOTCOMMON_NS
