// The window in which the player chooses whom to send coins.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/logic/VK_LogicLayer.h"

// Lists featured and recent receivers, finds others by their id, and checks whether the player may send at
// all. Amount, confirmation, log and lock are windows on top of it. Whoever opens it has fetched the limits.
class VK_QvSendMoneyLayer : public PZGameLayer {
public:
    // Where GotoFinishCondition leads.
    enum Target { kQuickGame = 100, kShop = 101 };

    explicit VK_QvSendMoneyLayer(IGameBaseCallBack* host);
    // Null unless it's open.
    static VK_QvSendMoneyLayer* sharedSendMoneyLayer() { return s_shared.get(); }

    // --- VK_QvSendMoneyLayer.cpp: the window
    void onEnter() override;
    void onExit() override;
    void onBtnClose();
    void GotoFinishCondition(int target);
    // Draws what the player may send anew.
    void RefreshLimits();
    void ShowGuideCententbyIndex(int step);
    // From the guide's first sample on, nothing is sent from this window.
    bool ShowsSamples() const { return m_bShowsSamples; }

    // --- Receivers.cpp: the list and the search
    static bool CheckCanShowUserRewark(const LastUserInfo& info);
    void ShowSearchUserInfo();

    // --- SendSteps.cpp: from a row's button to the end of a sending
    void CallBackSendUser(int userId);
    // 1: the player has given his second password; 0: he has got the award for setting one.
    void CallBackSafeLockCloseSecondPWLayer(int result);
    // With 0 it begins at the least amount.
    void ShowSendChooseLayer(const LastUserInfo& receiver, int64_t amount);
    void ShowSendConfirmLayer(const LastUserInfo& receiver, int64_t amount);
    // The sending is booked.
    void CallBackSendSucc();

private:
    static constexpr char kChooseName[] = "QvSendChooseLayer", kConfirmName[] = "QvSendConfirmLayer",
                          kVipTipsName[] = "QvSendVipExpTipsLayer";

    void AddHeader(float shift);
    void AddSearchBar(float shift);
    void onBtnHistory();

    struct RowLook;
    static const RowLook kFirstRows, kLaterRows;
    void ShowFirstRows();
    void AddKnownReceivers(const RowLook& look);
    void AddFeatured(const RowLook& look, int exceptId);
    void AddHeading(int text, float fontSize, const Color3B& color);
    void AddRow(const LastUserInfo& receiver, const RowLook& look, float delay = 0);
    // m_receiver, with what he got last.
    void AddChosenReceiver(const RowLook& look);
    void onBtnSearchUser();
    void TakeSearchResult();
    void CallBackShowUserDetail(int userId);

    void CallBackSendUser2(int userId);
    void NextFrameRefreshListView();
    void onBtnOpenSafeLock();
    void OfferSecondPwd();
    void OnClickShowScondPwdComfirm();
    void ShowSafeLockTip();

    static inline WeakRef<VK_QvSendMoneyLayer> s_shared;

    WeakListener<IGameBaseCallBack> m_pCallBack;
    LastUserInfo m_receiver;  // searched, or chosen in another window
    SearchUserInfoRes m_found;
    bool m_bShowsSamples = false;

    // What follows the second password: the lock opens, or the amount for this player is chosen.
    bool m_bOpensLock = false;
    int m_iResumeUserID = 0;
    bool m_bTipIsDue = false;  // once he has set one

    Node* m_pFrame = nullptr;
    ui::ListView* m_pListView = nullptr;
    ui::TextField* m_pIdField = nullptr;
    Label *m_pAvailable = nullptr, *m_pSentToday = nullptr;
    ui::Button* m_pBtnSafeLock = nullptr;
    WeakRef<Node> m_pNobodyLabel;
};
