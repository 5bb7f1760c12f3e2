// The wheel whose spins are bought.
#pragma once

#include <optional>

#include "common/WheelSpin.h"
#include "common/animation/ExSkeletonAnimation.h"
#include "common/award/PrizeToCome.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/IWebMsgInterface.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/news/wheel/WheelSign_AniAwardMoney.h"
#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

// Three tiers are bought and spun one after the other; the fourth is a gift for all three. The server may
// also give a spin of any tier. Its host, the lobby, has fetched the tiers and books what is won.
class QvPayTurnTableLayer : public VK_QvFristChargeLayer,
                            public IGameBaseCallBack,
                            public IWebMsgInterface,
                            public IWheelAwardOwner {
public:
    using VK_QvFristChargeLayer::VK_QvFristChargeLayer;

    // --- QvPayTurnTableLayer.cpp: the tier and its purchase
    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;
    void CallBackHandleWebMsg(int type, int result, const std::string& text) override;
    void PrepareRequest(LobbyComVacInfo& request) override;
    void CallBackVacSuccessToDo(int64_t) override;
    void CallBackGoToShop();

    // --- TurnTableSpin.cpp
    void CallBackGetAward(int type, int64_t amount) override;
    void CallBackGotoUserProp(int type) override;

private:
    static constexpr int kBonusTier = 4;
    // With kUsePaidWheel.
    enum Use { kOpensWheel = 0, kLacksVip = 1, kGoesToShop = 2 };
    enum Timer { kWinnersTimer = 100, kNoAnswerTimer = 999 };

    static VKPayTurnTableLModel& Model() { return *VKPayTurnTableLModel::getInstance(); }
    const VKPayTurnTableLModel::TurnTableBaseInfo& Tier() const { return Model().m_mapBaseInfo[m_iTier]; }
    static bool HasSpin() { return Model().m_iReadyTier != 0 || Model().m_iFreeTier != 0; }

    // Finds the tier and what buys it. False, and a message, if the records make no sense.
    bool updateNowIndex();
    void onBtnBuy();
    void onBtnClose();
    // The window closes once the player has read it.
    void Fail(const std::string& text);
    void ReloadProgress(std::function<void()> then);

    // --- TurnTableLooks.cpp
    struct TierLook {
        const char *wheel, *win, *comes, *vipTag;
        Color3B amountOutline, progressOutline;
    };
    static const TierLook& LookOf(int tier);
    ExSkeletonAnimation* AddEffect(const std::string& once, const std::string& loop, int z);
    void AddWheel();
    void AddGiftBox();
    void AddStartButton();
    void refreshUI();
    void ShowSegments();
    void ShowProgress();
    void ShowStartButton();
    void ShowVipTag();
    bool HasBoxTip() const { return !m_bFreeMode && m_iTier != kBonusTier; }
    void onBtnBoxTips();

    // --- TurnTableWinners.cpp
    void AddWinnersBar();
    void SetBullShow(bool on);
    void ShowNextWinner();
    void onBtnShowUserInfo();

    // --- TurnTableSpin.cpp
    void OnClickBtnStart();
    void StartRound();
    void HearSpin(const RequestResult& result);
    void EndRound();
    void CallFuncShowTurnLightAni();
    void ShowAward();
    void GoOn();
    void OpenGiftBox();
    void ChangeTier();
    void ShowLights();

    int m_iTier = 0;
    bool m_bFreeMode = false;  // the spin is the server's gift
    int m_iBullUserID = 0;     // the winner who is shown
    WheelSpin m_spin;
    std::optional<PrizeToCome> m_prize;
    int m_iResultIndex = 0;
    bool m_bTimedOut = false;

    RefPtr<Node> m_pContent, m_pWheel, m_pProgress, m_pBoxTip, m_pHandNode, m_pVipTag, m_pBullBar;
    RefPtr<ExSkeletonAnimation> m_pLightAni, m_pBaseAni, m_pTierAni, m_pBoxAni, m_pButtonAni;
    RefPtr<Label> m_pTitleAmount;
    RefPtr<ui::Button> m_pBtnStart, m_pBtnBull, m_pBtnClose;
};
