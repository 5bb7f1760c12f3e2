// The leader answers those who want to join, and says who may apply.
#pragma once

#include "lobby/union/members/VK_QvUnionBaseLayer.h"

class VK_QvUnionApplyListLayer : public PZGameLayer {
public:
    explicit VK_QvUnionApplyListLayer(VK_QvUnionBaseLayer* members) : m_pMembers(members) {}
    void onEnter() override;

private:
    void RefreshViewList();
    void ShowCondition();
    void CallBackApplyListUnionUser(int userId, int action);
    void NextFrameApplyListOperateUser(int userId, VK_QvUnionBaseLayer::Operation operation);
    void onBtnChangeApplyLimit();
    void NextFrameChangeApplyLimitReq(int condition);

    WeakRef<VK_QvUnionBaseLayer> m_pMembers;
    RefPtr<Node> m_pRoot, m_pNoData;
    RefPtr<ui::ListView> m_pList;
    int m_iEditedCondition = 0;
};
