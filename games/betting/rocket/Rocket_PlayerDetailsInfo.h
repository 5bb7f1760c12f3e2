// The card of a player in the rocket game, there is only one.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

// Any tap closes it.
class Rocket_PlayerDetailsInfo : public PZGameLayer {
public:
    static Rocket_PlayerDetailsInfo* sharePlayerDetailsInfo() { return Lasting<Rocket_PlayerDetailsInfo>(); }
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

    // Beside the seat. Nothing changes if it shows that seat already.
    void ShowPlayerDetailsInfo(const B_PlayerNode& player, Node* parent, int seat, bool own);
    void ClosePlayerDetailsInfo() { removeFromParent(); }
    // Asks the player who is shown, and says so. No code calls it at present.
    void OnBtnAddFriend();

private:
    void NextFrameClose(float) { ClosePlayerDetailsInfo(); }

    WeakRef<Node> m_pPanel;
    int m_iSeat = -1, m_iUserID = 0;
};

}  // namespace ns_brrocket
