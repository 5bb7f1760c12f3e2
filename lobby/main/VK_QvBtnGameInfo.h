// A game in the lobby's list.
#pragma once

#include "framework/framework.h"
#include "lobby/logic/records/Games.h"

class VK_QvLobbyLayer;

// Shows the game's picture, its name and whether it's new or popular. A tap enters it, or says why not. Some
// of this is read from files, so it comes only with `Fill`, once the tile is in sight.
class VK_QvBtnGameInfo : public ui::Widget {
public:
    static VK_QvBtnGameInfo* create() { return make<VK_QvBtnGameInfo>(); }
    void iniQvBtnGameInfo(const GameInfo& game, VK_QvLobbyLayer* lobby);
    int GetGameID() const { return m_GameInfo.iGameID; }
    void OnBtnIntoRoom(Ref* sender);
    // Why the player can't enter a game yet; empty if he can.
    static std::string WhyClosed(const GameInfo& game);
    static bool SortShowGameInfo(const GameInfo& first, const GameInfo& second) {
        return first.iOrderNum < second.iOrderNum;
    }

    void onEnter() override;
    // False if it was filled already.
    bool Fill();

private:
    void AddPicture();
    void AddName();
    void AddMark();
    void AddMarkSkeleton(const char* animation);
    void ShowToast(const std::string& text);

    GameInfo m_GameInfo;
    WeakRef<VK_QvLobbyLayer> m_pLobby;
    RefPtr<ui::ImageView> m_pBackground;
    bool m_bFilled = false;
};
