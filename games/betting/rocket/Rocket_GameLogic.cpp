#include "games/betting/rocket/Rocket_GameLogic.h"

#include "games/betting/rocket/Rocket_GameView.h"

namespace ns_brrocket {

Rocket_GameLogic::Rocket_GameLogic(Rocket_GameView* view) : B_GameLogic(view), m_pRocketView(view) {}

void Rocket_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    using View = Rocket_GameView;
    static constexpr Handler<View> kHandlers[] = {
        {kRocketTableInfo, &View::HandleTableInfo},
        {kRocketBetStart, &View::HandleBetStartInfoRes},
        {kRocketProgress, &View::HandleUpdateGameProgressInfo},
        {kRocketDayRank, &View::HandleNormalRankPlayerInfoRes, false},
        {kRocketBet, &View::HandleNormalBetRes},
        {kRocketEndBet, &View::HandleEndBetRes},
        {kRocketBetOver, &View::HandleNormalBetOverInfoRes},
        {kRocketResult, &View::HandleNormalBetResultInfoRes},
        {kRocketBettors, &View::HandleOneSecondBetInfo},
        {kRocketBettorDown, &View::HandleRankOnePlayerDownInfo},
        {kRocketServerDay, &View::HandleServerDayInfo, false},
    };
    B_GameLogic::CallBackHandleMainSocketNetMsg(message);
    Dispatch(m_pRocketView, kHandlers, message);
}

}  // namespace ns_brrocket
