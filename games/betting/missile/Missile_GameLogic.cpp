#include "games/betting/missile/Missile_GameLogic.h"

#include "games/betting/missile/Missile_GameView.h"

namespace ns_brmissile {

Missile_GameLogic::Missile_GameLogic(Missile_GameView* view) : B_GameLogic(view), m_pMissileView(view) {}

void Missile_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    using View = Missile_GameView;
    static constexpr Handler<View> kHandlers[] = {
        {kMissileTableInfo, &View::HandleTableInfo},
        {kMissileBetStart, &View::HandleBetStartInfoRes},
        {kMissileBetRes, &View::HandleNormalBetRes},
        {kMissileJpInfo, &View::HandleJPInfo, false},
        {kMissileBetOver, &View::HandleNormalBetOverInfoRes},
        {kMissileResult, &View::HandleNormalBetResultInfoRes},
        {kMissileBettors, &View::HandleOneSecondBetInfo},
    };
    B_GameLogic::CallBackHandleMainSocketNetMsg(message);
    Dispatch(m_pMissileView, kHandlers, message);
}

}  // namespace ns_brmissile
