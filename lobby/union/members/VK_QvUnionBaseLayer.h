// The page of the members: the union's name and notice and who is in it. The leader changes all three here
// and opens his lists; the others may only quit.
#pragma once

#include <string>

#include "lobby/union/UnionPage.h"

class VK_QvUnionBaseLayer : public UnionPage, public IWebMsgInterface {
public:
    // What SendOperateUnionMemberReq can do to a player.
    enum Operation { kOffBlackList, kOnBlackList, kRecruit, kAccept, kRefuse, kExpel, kExpelAndBlock };

    using UnionPage::UnionPage;
    void onEnter() override;
    void onExit() override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;

    // The red dot for applications.
    void RefreshHongDian();
    void RefreshViewList();
    void ShowUserDetail(int userId);

private:
    enum List { kBlackList, kApplications };

    void ConnectButtons();
    void NextFrameRefreshUI();
    void ShowRole();
    void ShowNameAndNotice();
    void CallBackUnionUser(int userId, int action);
    void onBtnChat();
    void onBtnGuanLi();
    void CallBackMenuBtn(int tag);
    void NextFrameGetBlackListReq();
    void NextFrameGetApplyListReq();
    void onBtnZhaoMuPlayer();

    // --- MemberFrames.cpp
    void onShowFrameKickConfirm(const UnionUserInfo& member);
    void NextFrameKickUser(int userId, Operation operation);
    void onBtnChangeName();
    void NextFrameChangeName(const std::string& name, int64_t price);
    void onBtnChangeRemark();
    void NextFrameChangeRemark(const std::string& notice);
    void onBtnQuitUnion();
    void onBtnDismissUnion();
    void AskToLeave(const char* title, const unions::Caption& question, Handler confirm);
    void NextFrameQuiteUnionReq();
    void NextFrameDismissUnionReq();

    RefPtr<ui::ListView> m_pList;
    RefPtr<Node> m_pBtnManage;
};
