// What the jackpot's tiers pay at each stake.
#pragma once

#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

class Missile_JPRuleLayer : public PZGameLayer {
public:
    void onEnter() override;
};

}  // namespace ns_brmissile
