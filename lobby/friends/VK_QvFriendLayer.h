// The window of friends, over the whole lobby.
#pragma once

#include <array>
#include <functional>

#include "app/Callbacks.h"
#include "common/PZTwoBtn.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/logic/VK_LogicLayer.h"

class VK_QvFBFriendPageLayer;
class VK_QvFDSearchUserPageLayer;
class VK_QvFriendApplyPageLayer;
class VK_QvFriendGiftPageLayer;
class VK_QvFriendSysHelpPageLayer;
class VK_QvFriendSysLogPageLayer;
class VK_QvGameFriendPageLayer;

// Holds the pages, which it makes when they are first shown. Pages, cells and cards act through it: it talks
// to the server about relations and gifts, and has every page draw what has changed.
class VK_QvFriendLayer : public PZGameLayer, public IWorldChatCallBack {
public:
    // The first three have tabs.
    enum View { kGameFriends, kSocialFriends, kGifts, kApplications = 4, kSystemLog, kHelp };
    enum Gift { kCollectGift = 1, kGiveGift = 2 };
    enum OtherLayer { kPrivateChat = 1, kSendCoins = 2, kSearchPage = 3, kBlacklist = 5 };
    static constexpr int kGameFriendCard = 1;

    // The host gets `closeParam` back when the player closes the window.
    VK_QvFriendLayer(IGameBaseCallBack* host, int closeParam);
    // The latest one, or null.
    static VK_QvFriendLayer* sharedFriendLayer() { return s_shared.get(); }

    // --- VK_QvFriendLayer.cpp: the window and its views
    void onEnter() override;
    void onExit() override;
    void ShowCurView(int view);
    // Back from the search to what was shown before.
    void CloseSearchPage() { ShowCurView(m_iCurView); }
    // Red dots for gifts and applications that wait; the tab that is shown gets none.
    void SetBtnHongDian();
    // The server's list of friends has come, and in it the gifts.
    void ShowNewFriends();
    void RefreshMoney();
    void ShowUserDetails(int kind, int userId);
    void ShowOtherLayer(int code, int userId);
    void ShowAddFriendLayer(const CLFBFriendInfo& info);

    // --- Relations.cpp: what changes the records
    // A VK_LogicLayer::FriendRelation, up to kFriendBlock.
    void HandleGameFDRelation(int relation, int userId);
    // The limits of the day are the caller's business.
    void HandleGameFriendMutualMoney(int type, int userId);
    void AddFriendSendSucc(int userId);
    // Asks for the next friends of the social network.
    void RefreshFBFriend();
    void CallBackPlayerOnline(int userId, int state, int lastOnlineTime, int extra) override;

private:
    static constexpr int kSampleRefuses = 301;  // a lobby text

    void AddHeader();
    void AddTabs();
    void onBtnClose();
    void ShowPage(int view);
    void ShowTabDot(View tab);

    // Behind the waiting box, one at a time.
    void Request(std::function<WebMsgResult()> request, std::function<void()> done);
    void AcceptSampleFriend();
    void ShowRelation(int relation, int userId);
    void CollectGift(int userId);
    void SetSocialState(int userId, int state);

    static inline WeakRef<VK_QvFriendLayer> s_shared;

    WeakListener<IGameBaseCallBack> m_pCallBack;
    const int m_iCloseParam;
    int m_iCurView = -1;
    bool m_bRequestWaits = false;

    Node* m_pBgSprite = nullptr;
    Label* m_pMoneyLabel = nullptr;
    std::array<PZTwoBtn*, 3> m_pTabBtn{};
    WeakRef<VK_QvGameFriendPageLayer> m_pGameFriendPage;
    WeakRef<VK_QvFBFriendPageLayer> m_pFBFriendPage;
    WeakRef<VK_QvFriendGiftPageLayer> m_pGiftPage;
    WeakRef<VK_QvFriendApplyPageLayer> m_pApplyPage;
    WeakRef<VK_QvFriendSysLogPageLayer> m_pSysLogPage;
    WeakRef<VK_QvFDSearchUserPageLayer> m_pSearchPage;
    WeakRef<VK_QvFriendSysHelpPageLayer> m_pHelpPage;
};
