// Jnnf's logic.
#pragma once

#include "slots/families/threepots/ThreePotsLogic.h"
#include "slots/themes/jnnf/JnnfProtocol.h"

namespace SLOTCOMMON_NS {

// m_baseInfo has the oxen of the last result. The effects turn them and count them there.
class Jnnf_GameLogic : public ThreePotsLogic<Jnnf_GameLogic, JnnfBaseInfo, JnnfGameInfo> {
public:
    Jnnf_GameLogic() : ThreePotsLogic("slot_gameConfig_cow.conf") {}

    void CallBackHandleAllSocketNetMsg(Bytes message) override;
    int64_t getBonusMoney() override;

    // In coins, for the present bet.
    static int64_t PointValue();
    static int64_t PointsOf(int oxValue);
    static bool IsBoardFull(int size);
    static void resetFNGameInfo();

protected:
    void TakeBaseInfo() override;
    void TakeGameInfo() override;
    // Respins have neither lines nor activity coins.
    void EvaluateResult() override;

private:
    void HandleBonusJPInfoNotice();
};

}  // namespace SLOTCOMMON_NS
