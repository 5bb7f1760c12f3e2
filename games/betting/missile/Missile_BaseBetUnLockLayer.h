// What opens the next higher bets of the missile game.
#pragma once

#include "games/betting/betlist/BetUnLockPage.h"
#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

class Missile_BaseBetUnLockLayer : public BetUnLockPage {
public:
    explicit Missile_BaseBetUnLockLayer(BIGameCallBack* view)
        : BetUnLockPage(view, NextOffer(kMissileGame, Room())) {}
};

}  // namespace ns_brmissile
