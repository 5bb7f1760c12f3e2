// The task for one hand, whose reward is YB.
#pragma once

#include <string>
#include <vector>

#include "games/table/TableParts.h"
#include "games/table/TaskPanel.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

class ZuZaduJL_OneTaskLayer : public TaskPanel {
public:
    static ZuZaduJL_OneTaskLayer* shareOneTaskLayer() { return Lasting<ZuZaduJL_OneTaskLayer>(); }
    void onEnter() override;
    void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) override;

    void ShowOneTask(const OneTaskMsg& task, Node* parent, IGameCallBack* host, const Vec2& start,
                     const Vec2& end, bool isFirstShow, int zOrder);
    // 0 is a failure. A reward is shown, and then reported with kAniYBGained.
    void SetTaskResult(int reward);
    void CloseOneTask(bool fades) { CloseTask(fades); }
    // How tasks change.
    void ShowTaskTips();

private:
    void AddTitle(const OneTaskMsg& task, const std::vector<std::string>& parts);
    void AddLowerStrip(const OneTaskMsg& task);
    void AddRewardRow(const OneTaskMsg& task);
    void CallFuncShowEnd(bool wasFirstShow) override;
    void CallFuncGetAwardAni(int reward);
    void CallFuncGetAwardAniEnd(int reward);

    int m_iTaskID = 0;
    bool m_bIsTimed = false;  // while its time runs
    bool m_bIsArriving = false;
};

}  // namespace ns_zuzadujl_qv_game
