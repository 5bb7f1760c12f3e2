// The window of the slot challenge: for a fee, players compete for the highest multiple in one slot game.
#pragma once

#include <array>
#include <string>

#include "common/IGameBaseCallBack.h"
#include "framework/WeakListener.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/models/VK_SlotChallengeModel.h"
#include "lobby/rankings/replay/ReplayStart.h"

// While the challenge runs it has a home page and one of ranks; after its end only a closing page. The lobby
// has fetched the configuration; the window asks for the ranks and the player's best.
class VK_SlotChallengeActLayer : public ReplayStart, public IWebMsgInterface {
public:
    enum Page { kHomePage, kRankPage };

    // The opener hears that the fee has been paid.
    explicit VK_SlotChallengeActLayer(IGameBaseCallBack* opener) : m_pOpener(opener) {}

    void onEnter() override;
    void onExit() override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    void onBtnClick(Ref* tab);
    void SetBtnEnable(int page);
    void onBtnRule(Ref* sender);
    void onBtnClose(Ref* sender);

    // --- HomePage.cpp
    void RefreshMyInfo();
    void onBtnSign(Ref* sender);
    void OnGoShop(Ref* sender);
    void onBtnGo(Ref* sender);
    void onBtnPlay(Ref* sender);

    // --- RankPages.cpp
    void ShowListView();
    static Node* GetOneNode(int index, const SlotsChallengeRankInfo& row);
    static Node* CreateMyRankInfo();

private:
    void AddBackground();
    void AddTabs();
    void AddDates();
    void PopIn();
    void AskForRanks();

    // --- HomePage.cpp
    void AddHomePage();
    void AddInfoPanel();
    void AddJoinButtons();
    void ShowSignUpState();
    void onHttpRequestFileCompleted(bool isSaved) override;

    // --- RankPages.cpp
    void AddRankPage();
    void AddClosingPage();
    // The list and the place for the player's own row below it.
    void AddRankList(Node* page, float height, const Vec2& bottom, float scale);
    void ShowOwnResult();

    WeakListener<IGameBaseCallBack> m_pOpener;
    RefPtr<Node> m_pMain;
    // Only while the challenge runs.
    std::array<RefPtr<Node>, 2> m_pages;
    std::array<RefPtr<ui::Button>, 2> m_tabs;
    RefPtr<Node> m_pTabMark, m_pBtnSign, m_pBtnGo, m_pHeader, m_pEmptyNote;
    RefPtr<Label> m_pPoolLabel, m_pBestLabel, m_pBestDateLabel;
    // Only after its end.
    RefPtr<Label> m_pFinalBestLabel, m_pVerdictLabel, m_pWinnersLabel;

    RefPtr<ui::ListView> m_pList;
    RefPtr<Node> m_pOwnRowPlace;
};
