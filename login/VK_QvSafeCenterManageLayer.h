// Where the player protects the account.
#pragma once

#include <optional>

#include "common/IGameBaseCallBack.h"
#include "common/award/PrizeToCome.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"

// Opens the window that fits what the player wants and what the account has already, gives the reward once
// the task is done, and goes with that window. It has no picture of its own.
class VK_QvSafeCenterManageLayer : public PZGameLayer {
public:
    enum EventType { kSetSecondPwd = 10, kBindPhone = 20, kChangePhone = 22 };
    enum class Task { SecondPwdSet, PhoneBound, PhoneChanged };

    static VK_QvSafeCenterManageLayer* create() { return make<VK_QvSafeCenterManageLayer>(); }
    // Before it enters. The host hears of the reward, also if it's 0: what the player did may have a next
    // step.
    void initSafeCenterManageLayer(IGameBaseCallBack* host, int eventType);

    // For its windows: the server has paid the reward, and the player will take it as the centre goes.
    void AwaitReward() { m_reward.emplace(); }
    // The same: the player has done that. It removes the centre.
    void CallBackCenterCloseLayer(Task task);

    void onEnter() override;

private:
    void ShowLayerByEvent();
    void ShowSecondPwdLayer();
    void ShowAward(int kind, int64_t amount);

    WeakListener<IGameBaseCallBack> m_pCallBack;
    int m_iEventType = 0;
    std::optional<PrizeToCome> m_reward;
};
