// A game in the slot lobby.
#pragma once

#include "common/CountUp.h"
#include "framework/framework.h"
#include "lobby/logic/records/Games.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"

class VK_QvLobbyLayer;

namespace SLOTCOMMON_NS {

// Shows the game's picture, how many play it and, for some games, a jackpot that grows before the player's
// eyes. A tap enters the game, or says why not.
class Slot_BtnMoreGameInfo : public ui::Widget {
public:
    // With `points` a hand shows the player where to tap.
    static Slot_BtnMoreGameInfo* create(const GameInfo& game, VK_QvLobbyLayer* lobby, bool points = false);
    Slot_BtnMoreGameInfo(const GameInfo& game, VK_QvLobbyLayer* lobby);
    // New games are in the list before their pictures have been fetched.
    static bool HasPictures(const GameInfo& game);

    // What others have changed since.
    void RefeshJackPot();
    void RefeshOnlineNum();

    void update(float seconds) override;

private:
    struct Jackpot;
    static const Jackpot* JackpotOf(int game);

    void AddFace();
    void AddJackpot();
    void AddOnlineNum();
    void OnBtnIntoRoom();
    bool IsOpen() const { return m_GameInfo.iGameState == 1; }

    const GameInfo m_GameInfo;
    const Jackpot* const m_pJackpot;  // null for games without
    WeakRef<VK_QvLobbyLayer> m_pLobby;
    ui::Button* m_pButton = nullptr;  // there as long as the tile, like the labels on it
    Label *m_pJackpotLabel = nullptr, *m_pOnlineLabel = nullptr;
    CountUp m_jackpot;
};

}  // namespace SLOTCOMMON_NS
