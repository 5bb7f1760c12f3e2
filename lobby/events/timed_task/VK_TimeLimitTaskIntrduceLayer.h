// Tells the player of a new task with a time limit.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/events/timed_task/TimeLimitTaskInfo.h"

// When it's closed a spark flies to the place of the task's icon, which the host then shows. No table opens
// it at present.
class VK_TimeLimitTaskIntrduceLayer : public PZGameLayer {
public:
    VK_TimeLimitTaskIntrduceLayer(const TimeLimitTaskInfo& task, const Vec2& iconPlace,
                                  IGameBaseCallBack* host)
        : m_task(task), m_ptIcon(iconPlace), m_pCallBack(host) {}

    void onEnter() override;

private:
    void OnBtnClose();
    void ShowFlyAni();

    const TimeLimitTaskInfo m_task;
    const Vec2 m_ptIcon;
    const WeakListener<IGameBaseCallBack> m_pCallBack;
    WeakRef<Node> m_pRoot, m_pShade;
    bool m_bClosing = false;
};
