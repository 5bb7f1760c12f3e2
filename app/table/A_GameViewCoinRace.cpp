// The race for coins beside the table.
#include "app/GameWidgets.h"
#include "app/GameWindows.h"
#include "app/net/CoinRace.h"
#include "app/table/A_GameView.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"

namespace ns_agame_qv_game {

void A_GameView::ShowCoinRankPanel() { AddCoinRankPanel(this); }

void A_GameView::SendCoinRankInfoReq() {
    const VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    // The hand goes on meanwhile. Once the race is known to run, CallBackUpdate asks for the ranks.
    if (race.m_iActInfoOk == 0)
        VK_LogicLayer::shareLogicLayer()->SendGetCoinActInfoReq(WebMsgWay::Background());
    m_bAsksForRanks = true;
    if (CoinRace::IsRunning()) Send(CoinRace::NextRequest(m_GlobalInfo.m_iUserID));
}

void A_GameView::HandleCoinRankInfo(Bytes message) {
    ShowCoinRanks(*this, ActivityColumn(), message, m_GlobalInfo.m_iUserID);
}

void A_GameView::ShowCoinRankLayer() {
    if (auto* panel = FindWidget<ICoinRankPanel>(*this)) panel->ShowMiniCoinRankLayer();
}

void A_GameView::CallBackCoinRankCommon(int kind, int value) {
    IActivityColumn* column = ActivityColumn();
    if (kind == ActivityColumnShow::kAlways && column) column->hideOrShowBg(value);
}

}  // namespace ns_agame_qv_game
