// The window of the VIP levels.
#pragma once

#include <array>

#include "common/IGameBaseCallBack.h"
#include "framework/WeakListener.h"
#include "lobby/main/CardPager.h"
#include "lobby/shop/vip/VipLevels.h"

// Its header shows how far the player is, and celebrates the levels that he has gained since it was last
// open. Below it there is a card for each level, with its privileges and its award.
class VK_QvVipLayer : public PZGameLayer, public IGameBaseCallBack, public VipLevels {
public:
    explicit VK_QvVipLayer(IGameBaseCallBack* callBack) : m_pCallBack(callBack) {}

    void onEnter() override;
    void CallBackGetAward(int kind, int64_t amount) override;
    void onBtnClose(Ref* sender);

    bool m_bShowShopBtn = true;  // to be set before it enters

private:
    // --- VK_QvVipLayer.cpp
    void onBtnShop();
    // Which awards can be claimed; `showFirst` turns to the first that the player hasn't had.
    void RestVipInfo(bool showFirst);
    void onBtnReceSend();

    // --- VipCards.cpp
    void ShowAllVipInfo();
    Node* CreateCard(int level);
    void ShowPageMarks(int page);

    // --- VipHeader.cpp
    void AddHeader();
    // Passes the next level, or ends with the celebration.
    void RefreshInfoByAct();
    void ShowNextLevel();
    void ShowIcons();
    void Celebrate(float seconds);
    void RefreshInfoByActEnd();
    void ShowTopText();

    WeakListener<IGameBaseCallBack> m_pCallBack;
    WeakRef<Node> m_pKuangNode;

    WeakRef<CardPager> m_pPager;
    WeakRef<Node> m_pBtnPageUp, m_pBtnPageDown, m_pSprPageDot;
    std::array<WeakRef<ui::Button>, kHighestVip> m_pBtnReceive;
    std::array<WeakRef<Node>, kHighestVip> m_pSprReceived;

    int m_iShowVipLevel = 0, m_iShowChargeNum = 0;  // at first those of the last time
    WeakRef<ProgressTimer> m_pProgress;
    WeakRef<Label> m_pLabProgress, m_pLabMaxTips;
    WeakRef<Sprite> m_pSprNowIcon, m_pSprNextIcon;
    WeakRef<Node> m_pAniIconEffect;
};
