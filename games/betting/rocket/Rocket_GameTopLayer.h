// The top edge of the rocket game, there is only one.
#pragma once

#include "games/betting/betlist/BettingTopBar.h"
#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

class Rocket_GameTopLayer : public BettingTopBar {
public:
    static Rocket_GameTopLayer* sharedGameTopLayer() { return Lasting<Rocket_GameTopLayer>(); }
    void onEnter() override;

private:
    Node* CreateMenu() override;
};

}  // namespace ns_brrocket
