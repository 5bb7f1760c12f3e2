// The button of a game's activity, with a bubble that tells of it.
#pragma once

#include "app/Callbacks.h"
#include "app/GameWidgets.h"
#include "framework/PZGameLayer.h"

// A game that wants it in place of the task in its column adds it under IActivityTips::kName. None does at
// present.
class GameActInfo : public PZGameLayer, public IActivityTips {
public:
    // Before it enters. The delay is that of its first bubble, in seconds.
    void SetGameActInfo(const ActGameBaseTaskInfoMsg& task, float delay,
                        ns_agame_qv_game::IGameCallBack* host);

    void onEnter() override;
    void SetActTips(Bytes message) override;
    void OnBtnActInfo() override;
    void SetActBtnPos(const Vec2& place);
    // The numbers are those of TipsLook.
    void SetActTipsPos(const Vec2& place, int side, int alignment, int maxWidth);
    void ShowTips();

private:
    void AddButton();

    ActGameBaseTaskInfoMsg m_task{};
    WeakRef<Node> m_pBtnAct;
    Vec2 m_ptTips;
    float m_fShowDelay = 0;
    WeakListener<ns_agame_qv_game::IGameCallBack> m_pCallBack;
    int m_iTipsSide = 2, m_iTipsAlignment = 1, m_iTipsWidth = 360;
};
