// The connections of the missile game.
#pragma once

#include "games/betting/B_GameLogic.h"

namespace ns_brmissile {

class Missile_GameView;

class Missile_GameLogic : public ns_bgame_qv_game::B_GameLogic {
public:
    explicit Missile_GameLogic(Missile_GameView* view);
    void CallBackHandleMainSocketNetMsg(Bytes message) override;

private:
    Missile_GameView* const m_pMissileView;
};

}  // namespace ns_brmissile
