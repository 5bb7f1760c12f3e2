// The page of rewards: the player's own tasks, which earn points, and the union's boxes, which take them.
#pragma once

#include "lobby/union/UnionPage.h"

class VK_QvUnionTaskLayer : public UnionPage {
public:
    using UnionPage::UnionPage;
    void onEnter() override;

private:
    enum Page { kTaskPage, kBoxPage };

    void OnClicPageBtn(Page page);
    void NextFrameRefreshUI(Page page);
    void ShowPageInfo();
    void RefreScore();
    void RefreshView();
    void ShowTasks();
    void ShowBoxes();
    void AddTrack(int index, const Vec2& place, bool isLit);
    void CallBackTaskReawrdClick(int taskId);
    void CallBackBoxRewardClick(int boxId);
    void SayBriefly(int text);
    void OnBtnRank();

    RefPtr<ui::ScrollView> m_pView;
    Page m_iPage = kTaskPage;
};
