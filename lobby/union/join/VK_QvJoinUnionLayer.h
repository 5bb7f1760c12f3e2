// For a player without a union: he searches one and applies, founds one, or looks at his invitations.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/records/Union.h"

class VK_QvJoinUnionLayer : public PZGameLayer, public IWebMsgInterface {
public:
    // What SendJoinUnionReq can do.
    enum Operation { kAccept, kRefuse, kApply };

    static VK_QvJoinUnionLayer* create() { return make<VK_QvJoinUnionLayer>(); }
    void onEnter() override;
    void onExit() override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

    void OnRefreshInviteRedPoint();
    // If the player is in a union now: that text of the lobby, and then the union's window.
    bool WelcomeMember(int text);

private:
    void onBtnClose();
    void onConfrimIntoUnion();
    void onBtnInviteList();
    void onBtnSearchUnion();
    void onShowFrameSearchUnion(const UnionInfo& info);
    void NextFrameSearchJoin(int unionId);

    // --- Founding.cpp
    void onBtnCreateUnion();
    void onShowFrameCreateConditin(int level, int vip, int64_t cost);
    void onShowFrameCreateUnion(int64_t cost);
    void NextFrameCreateUnion(const std::string& name, int64_t cost);

    RefPtr<Node> m_pBtnInvite;
    RefPtr<ui::TextField> m_pSearchField;
};
