// The tasks at a QiuQiu table: one for the jackpot, and two with a reward of their own. All pay YB.
#pragma once

#include <string>

#include "games/qiuqiu/QiuQiuTable.h"
#include "games/qiuqiu/QiuQiu_PotMoney.h"
#include "games/table/TableParts.h"
#include "games/table/TaskPanel.h"

namespace ns_qiuqiu_qv_game {

class QiuQiu_OneTaskLayer : public TaskPanel, public IGameBaseCallBack {
public:
    static QiuQiu_OneTaskLayer* shareOneTaskLayer() { return Lasting<QiuQiu_OneTaskLayer>(); }
    void onEnter() override;
    void onExit() override;

    // Nothing changes while the tasks' ids are those that it shows.
    void ShowOneTask(const TasksMsg& tasks, Node* parent, IGameCallBack* host, int zOrder);
    void SetJackpotNum(int amount);
    // The messages wait until the reward has been shown; it's then reported with kAniYBGained.
    void SetTaskResult(int taskId, int amount);
    void ShowOtherGetJackpotAni(const std::string& name);
    // Takes the stamps away.
    void RemoveGetXiJinFlag();
    void CallBackGetAward(int kind, int64_t amount) override;

private:
    void AddJackpot();
    // Its height counts for the panel's.
    float AddXiJinPanel(float top);
    void AddXiJinLine(Node* line, const Task& task);
    // Null if it isn't shown.
    Node* LineOf(int taskId) const;
    void CallFuncShowEnd(bool) override;
    void OnBtnShowJackpotTips();
    void OnBtnShowXiJinTips();
    void CallFuncGetAwardAni(int amount);

    TasksMsg m_tasks;
    RefPtr<QiuQiu_PotMoney> m_pJackpot;
    RefPtr<Sprite> m_pXiJinPanel;
};

}  // namespace ns_qiuqiu_qv_game
