// The banner that opens and closes the bets.
#pragma once

#include "framework/PZGameLayer.h"
#include "games/holdem/BTHem_Tool.h"

namespace ns_bouns_them_qv_game {

class BTHem_TipsAni : public PZGameLayer, Registered<BTHem_TipsAni> {
public:
    enum Type { kBetsOpen, kBetsClosed };

    BTHem_TipsAni() : Registered(this) {}
    static BTHem_TipsAni* GetInstance() { return NewestOrNew(); }
    // With the voice of that sex.
    void PlayBetTipAniByType(Type type, int sex);
};

}  // namespace ns_bouns_them_qv_game
