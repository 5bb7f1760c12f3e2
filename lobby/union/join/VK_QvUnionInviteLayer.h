// The invitations that unions have sent the player. He accepts or refuses the chosen one.
#pragma once

#include "lobby/union/join/VK_QvJoinUnionLayer.h"

class VK_QvUnionInviteLayer : public PZGameLayer {
public:
    explicit VK_QvUnionInviteLayer(VK_QvJoinUnionLayer* owner) : m_pOwner(owner) {}
    void onEnter() override;

private:
    void RefreshViewList();
    void CallBackClickOneInViteInfo(int unionId);
    void onBtnJoin();
    void onBtnIgnore();
    // Logs that step, and sends the answer to the chosen invitation, if there is one.
    void Answer(int step, VK_QvJoinUnionLayer::Operation operation, std::function<void()> done);

    WeakRef<VK_QvJoinUnionLayer> m_pOwner;
    RefPtr<ui::ListView> m_pList;
    RefPtr<ui::TextWidget> m_pNotice;
    alignas(int32_t) UnionInfo m_Selected;
};
