// The two pages of rules of the race for coins.
#pragma once

#include "framework/PZGameLayer.h"

class VK_QvCoinRankRuleLayer : public PZGameLayer {
public:
    void onEnter() override;
    void onBtnClose(Ref* sender);
    void pageViewEvent(Ref*) { RefreshLRBtns(); }
    void RefreshLRBtns();

private:
    RefPtr<ui::PageView> m_pPages;
    RefPtr<Node> m_pBtnLeft, m_pBtnRight;
};
