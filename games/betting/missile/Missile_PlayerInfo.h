// The head of a player on an area of the table.
#pragma once

#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

class Missile_PlayerInfo : public PZGameLayer {
public:
    static constexpr float kLeaveSeconds = 1.5f;

    // Before it enters.
    void initPlayerInfo(bool own, const B_PlayerNode& player);
    void onEnter() override;
    // He has collected: coins fly, and the head fades and goes.
    void ShowCoinAni();

private:
    bool m_bOwn = false;
    B_PlayerNode m_player;
    RefPtr<Node> m_pAvatar;
};

}  // namespace ns_brmissile
