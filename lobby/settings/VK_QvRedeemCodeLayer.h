// Codes that are worth coins.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// Sends what the player types. After a refusal he may try again; an award is shown, then its opener hears of
// it and the window closes.
class VK_QvRedeemCodeLayer : public PZGameLayer, public IGameBaseCallBack {
public:
    explicit VK_QvRedeemCodeLayer(IGameBaseCallBack* opener) : m_pOpener(opener) {}
    void onEnter() override;
    void CallBackGetAward(int kind, int64_t amount) override;

private:
    void AddInput();
    void onBtnCancel();
    void onBtnConfirm();
    void ShowAward(int64_t coins);

    const WeakListener<IGameBaseCallBack> m_pOpener;
    WeakRef<Node> m_pFrame, m_pShade;
    WeakRef<ui::TextField> m_pInput;
};
