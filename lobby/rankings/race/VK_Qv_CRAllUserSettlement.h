// The prize pool of the last race for coins, and who has won a share of it.
#pragma once

#include <deque>
#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"

// The pool counts up. If there are more winners than fit, they pass by without end. The lobby's pop-ups go on
// when it closes.
class VK_Qv_CRAllUserSettlement : public PZGameLayer {
public:
    void onEnter() override;
    void OnBtnClose(Ref* sender);
    void setTotalLotteryNum(float);
    void AddUserList();
    static Node* CreateOneUserInfo(const SettlementUserInfoDef& winner);
    void OnTimerUserInfoMove(float);

private:
    void AddStage();
    void AddWinner(int index, int column);
    void ShowRewardOf(const SettlementUserInfoDef& winner);

    std::vector<SettlementUserInfoDef> m_vcWinners;
    int64_t m_llPool = 0, m_llShownPool = 0;
    RefPtr<Label> m_pPoolLabel;
    RefPtr<Node> m_pPanel, m_pRewardPlace;
    std::deque<RefPtr<Node>> m_vcShown;  // from the left
    int m_iLastShown = 0;
};
