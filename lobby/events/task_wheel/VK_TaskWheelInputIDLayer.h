// Where the player tells the task wheel who has invited him.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// It lies on the wheel, which hears CallBackGetAward once the server has taken the id.
class VK_TaskWheelInputIDLayer : public PZGameLayer, public IGameBaseCallBack {
public:
    explicit VK_TaskWheelInputIDLayer(IGameBaseCallBack* wheel) : m_pWheel(wheel) {}

    void onEnter() override;
    void CallBackGetAward(int kind, int64_t amount) override;

private:
    void AddField(Node* box);
    void OnBtnLink();
    void ShowSuccess(int coins);

    const WeakListener<IGameBaseCallBack> m_pWheel;
    WeakRef<ui::TextField> m_pTextField;
};
