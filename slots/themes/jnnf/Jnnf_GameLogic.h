// Jnnf's logic.
#pragma once

#include "slots/families/threepots/ThreePotsLogic.h"
#include "slots/themes/jnnf/Jnnf_Herd.h"

namespace SLOTCOMMON_NS {

class Jnnf_GameLogic : public ThreePotsLogic<Jnnf_GameLogic, JnnfBaseInfo, JnnfGameInfo> {
public:
    Jnnf_GameLogic() : ThreePotsLogic("slot_gameConfig_cow.conf") { m_herd = {}; }

    void CallBackHandleAllSocketNetMsg(Bytes message) override;
    int64_t getBonusMoney() override;

    // In coins, for the present bet.
    static int64_t PointValue();
    static int64_t PointsOf(int oxValue);
    static void resetFNGameInfo();

    static inline Jnnf_Herd m_herd;  // of the last result

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;
    // Respins have neither lines nor activity coins.
    void EvaluateResult() override;

private:
    void HandleBonusJPInfoNotice();
};

}  // namespace SLOTCOMMON_NS
