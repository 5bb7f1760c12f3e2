// The task that a player works on in a free-task room, whose reward is coins.
#pragma once

#include <string>
#include <vector>

#include "games/table/TaskPanel.h"
#include "games/zuzadu/FreeTaskParts.h"

namespace ns_zuzadujl_qv_game {

// Its host is an IFreeTaskHost too.
class ZuZaduJL_FreeTaskLayer : public TaskPanel {
public:
    static ZuZaduJL_FreeTaskLayer* shareFreeTaskLayer() { return Lasting<ZuZaduJL_FreeTaskLayer>(); }
    void onEnter() override;
    void onExit() override;

    void ShowFreeTask(const FreeTask& task, Node* parent, IGameCallBack* host, const Vec2& start,
                      const Vec2& end, bool isFirstShow, int zOrder);
    void RefreshNowSuccNum(int reached);
    // Stamps it, and reports the reward with kAniCoinsGained.
    void SetTaskResult(int reward);
    // Whether the player wants another task once he has stood up.
    void SetNextGameChangTask(bool changes);
    bool ChangesAtNextGame() const { return m_bChangesAtNextGame; }

private:
    void AddTexts(const FreeTask& task, const std::vector<std::string>& lines, float x);
    void CallFuncShowEnd(bool wasFirstShow) override;
    void OnBtnChangeTask();
    Vec2 ChangeTipPlace() const;

    int m_iTarget = 0;
    bool m_bChangesAtNextGame = false;
    RefPtr<Label> m_pProgress;
    RefPtr<ui::Button> m_pChangeBtn, m_pChangeSetBtn;
};

}  // namespace ns_zuzadujl_qv_game
