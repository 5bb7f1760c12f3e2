// What opens the next higher bets of the rocket game.
#pragma once

#include "games/betting/betlist/BetUnLockPage.h"
#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

class Crash_BaseBetUnLockLayer : public BetUnLockPage {
public:
    explicit Crash_BaseBetUnLockLayer(BIGameCallBack* view)
        : BetUnLockPage(view, NextOffer(kRocketGame, Room())) {}
};

}  // namespace ns_brrocket
