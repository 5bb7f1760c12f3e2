// The connections of the rocket game.
#pragma once

#include "games/betting/B_GameLogic.h"

namespace ns_brrocket {

class Rocket_GameView;

class Rocket_GameLogic : public ns_bgame_qv_game::B_GameLogic {
public:
    explicit Rocket_GameLogic(Rocket_GameView* view);
    void CallBackHandleMainSocketNetMsg(Bytes message) override;

private:
    Rocket_GameView* const m_pRocketView;
};

}  // namespace ns_brrocket
