// The panel of emotes that can be thrown at a player.
#pragma once

#include <array>

#include "app/Callbacks.h"
#include "framework/PZGameLayer.h"

namespace ns_agame_qv_game {

// Two rows of six around its position; the second row is for VIP players. Each emote needs ten seconds before
// it can be thrown again, in whichever panel.
class A_GameFaceUI : public PZGameLayer {
public:
    static A_GameFaceUI* create() { return make<A_GameFaceUI>(); }
    // The host must outlive the panel. The target is a place on the screen.
    void initGameFaceUI(IGameCallBack* host, int target);
    void onEnter() override;
    void onExit() override;

private:
    static constexpr int kFaces = 12, kFirstVip = 6;
    struct Slot {
        WeakRef<ui::Button> button;
        WeakRef<ProgressTimer> coolDown;
        WeakRef<Node> mark;
    };

    void AddFace(int face);
    void OnBtnChatFace(int face);
    void ShowHistory();
    // Shows for how long it can't be thrown yet.
    void StartCoolDown(int face, double seconds);
    static double CoolDownLeft(int face);

    IGameCallBack* m_pCallBack = nullptr;
    int m_iTarget = -1;
    std::array<Slot, kFaces> m_slots;
    // When each can be thrown again, in seconds of the steady clock.
    static inline std::array<double, kFaces> m_dReadyAt{};
};

}  // namespace ns_agame_qv_game
