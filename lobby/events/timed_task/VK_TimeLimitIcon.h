// The icon of a task with a time limit: a ring of progress around a countdown.
#pragma once

#include "app/GameWidgets.h"
#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "lobby/events/timed_task/TimeLimitTaskInfo.h"

// A child of the table, which hears of the award. It goes when the time is over. No table makes one at
// present.
class VK_TimeLimitIcon : public PZGameLayer, public ITimeLimitIcon {
public:
    explicit VK_TimeLimitIcon(IGameBaseCallBack* host) : m_pCallBack(host) { shared = this; }
    // The newest one, or null.
    static VK_TimeLimitIcon* sharedTimeLimitIcon() { return static_cast<VK_TimeLimitIcon*>(shared.get()); }

    void onEnter() override;
    void OnTimer(int id) override;
    // Once it's on stage.
    void OnHandleTimeLimitData(const TimeLimitTaskInfo& task);
    void ShowIconAni() override;
    void ShowTipWord(bool show);

private:
    void ShowTime();
    void ChangePercent(bool animated);
    void ShowRise(float from, float to);
    void ShowAward(float delay);

    const WeakListener<IGameBaseCallBack> m_pCallBack;
    int m_iDoneNum = 0, m_iTargetNum = 0;
    int64_t m_llEndTime = 0;  // server seconds
    int64_t m_llAward = 0;
    float m_fPercent = 0;  // that is shown
    WeakRef<ProgressTimer> m_pProgress;
    WeakRef<Label> m_pTimeLabel;
};
