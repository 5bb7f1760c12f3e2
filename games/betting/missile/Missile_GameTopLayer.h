// The top edge of the missile game.
#pragma once

#include "games/betting/betlist/BettingTopBar.h"
#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

class Missile_GameTopLayer : public BettingTopBar, Registered<Missile_GameTopLayer> {
public:
    Missile_GameTopLayer() : Registered(this) {}
    static Missile_GameTopLayer* sharedGameTopLayer() { return NewestOrNew(); }
    void onEnter() override;

private:
    Node* CreateMenu() override;
};

}  // namespace ns_brmissile
