// The way into a slot game and back.
#pragma once

#include <string>
#include <vector>

#include "framework/PZGameLayer.h"
#include "slots/framework/entry/Slot_MoreGameDelegate.h"

class VK_QvLobbyLayer;

namespace SLOTCOMMON_NS {

class Slot_BaseMainUILayer;

// The lobby adds it with the id of a game. It asks whether missing resources may be downloaded, opens the
// theme on top of itself, and fits lobby, sound and screen to it. A moment after the theme has left, it goes.
class Slot_IntoGameLayer : public PZGameLayer, public Slot_MoreGameDelegate {
public:
    // `lobby` is hidden while the game runs; it may be null.
    static Slot_IntoGameLayer* create(VK_QvLobbyLayer* lobby, int gameId);
    Slot_IntoGameLayer(VK_QvLobbyLayer* lobby, int gameId);
    ~Slot_IntoGameLayer() override;
    static Slot_IntoGameLayer* sharedIntoGameLayer() { return g_pIntoGameLayer; }

    void onEnter() override;
    void onExit() override;
    void CallbackMoreGameEnter(SLOT_SUB_GAME_ID id) override;
    void CallbackMoreGameExit(SLOT_SUB_GAME_ID id, Slot_BaseLogicInfo& info) override;

    void OnClickSlot(Ref*);
    // The sender is null if the player wasn't asked.
    void CallBackOnClickSlot(Ref* sender);
    void CancelIntoGameResDown(Ref* sender);
    virtual void OnClickBack(Ref*);
    // The window for the two versions of Zezo; `mode` is that of Slot_ZezoChooseLayer.
    void CreateZezoChooseLayer(Slot_BaseMainUILayer* screen, int mode);
    void RmoveZezoChooseLayer();

    // Skeletons that the theme has loaded; they are released after it.
    std::vector<std::string> m_vcGameResourse;

private:
    void ShowLobby(SLOT_SUB_GAME_ID id);
    // To his seat, or to what he has chosen while he left the game, if something covers the lobby.
    static void GoWhereHeWants(VK_QvLobbyLayer& lobby);

    static inline Slot_IntoGameLayer* g_pIntoGameLayer = nullptr;

    WeakRef<VK_QvLobbyLayer> m_pLobbyLayer;
    WeakRef<Node> m_pZezoChooseLayer;
    int m_iGameID = 0;
    float m_fFrameInterval = 0.025f;  // seconds, as it was before the game
};

}  // namespace SLOTCOMMON_NS
