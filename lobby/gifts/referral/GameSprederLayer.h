// The programme in which the player's id is the code that he gives to others.
#pragma once

#include <string>
#include <vector>

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/logic/IWebMsgInterface.h"

// Shows how many have joined with it and pays what he has earned by them; he may also enter another one's
// code. Its host is the lobby. No code opens it at present.
class GameSprederLayer : public PZGameLayer, public IWebMsgInterface, public IGameBaseCallBack {
public:
    explicit GameSprederLayer(IGameBaseCallBack* host) : m_pHost(host) {}

    void onEnter() override;
    void onExit() override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    void CallBackGetAward(int type, int64_t amount) override;

    void OnBtnMessenger();
    void OnBtnSystem();
    void OnBtnFacebook();
    // The way to enter a code goes once the player has done so.
    void RefreshRule3();

    // --- to be set before it enters
    int m_iBindMode = 0;  // 1: the code below is entered for the player
    std::string m_strBindCode;

private:
    struct SpreaderTaskInfo {
        int iTaskID = 0, iAward = 0;
    };
    struct SpreaderTaskNameInfo {
        int iTaskID;
        std::string szName;
    };

    void ReadTasks();
    void ConnectButtons();
    void ShowWriteButton();
    void ShowAmounts();
    void OnBtnGetYB();
    void ShowCollected(int tickets);
    void OnBtnWriteCode();
    void OnBtnClose();
    void AutoBindCode(const std::string& code);

    // --- ReferralHelp.cpp
    enum HelpPage { kMethodPage, kTaskPage };
    void CreateRulePlane(HelpPage first);
    Node* AddHelpPage(ui::PageView* pages, const char* file);
    void AddTaskRows(ui::ListView* list) const;
    static std::vector<SpreaderTaskNameInfo> GetSpreadTaskConf();
    static void ShowHelpPage(Node* help, int page);

    const WeakListener<IGameBaseCallBack> m_pHost;
    RefPtr<Node> m_pPanel;
    std::vector<SpreaderTaskInfo> m_vcTask;
    int64_t m_llTaskAwards = 0;  // of all of them
    bool m_bTriedBinding = false;
};
