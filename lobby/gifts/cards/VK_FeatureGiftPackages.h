// The offer of cards that buy a feature of a slot game.
#pragma once

#include <vector>

#include "common/animation/ExSkeletonAnimation.h"
#include "lobby/logic/models/VKFeatureCardGiftModel.h"
#include "lobby/shop/offers/VK_QvFristChargeLayer.h"

// Shows the packages of VKFeatureCardGiftModel, in the lobby or over a slot game. It closes at once unless
// the catalogue has an item for each of them.
class VK_FeatureGiftPackages : public VK_QvFristChargeLayer, public IGameBaseCallBack {
public:
    VK_FeatureGiftPackages(IGameBaseCallBack* host, PZGameLayer* parent, int type);

    void onEnter() override;
    void onExit() override;
    void OnTimer(int id) override;

    // The sender's tag is the package, from 0 on.
    void onBtnConfirm(Ref* sender) override;
    void OnBtnTips(int package);
    void OnBtnRule(Ref* sender);
    void OnBtnClose(Ref* sender);
    void OnRefresh();

    void CallBackVacSuccessToDo(int64_t coins) override;
    void CallBackGetPropAward(int, int64_t, int, int64_t) override { OnRefresh(); }

    int m_iGameID = 0;  // the running game, 0 in the lobby; to be set before it enters

private:
    struct Package {
        VK_ChargeInfoDef item;
        RefPtr<ui::Button> button = {};
        RefPtr<Label> left = {};
    };

    bool FindChargeItems();
    void NextFrameClose(Ref*) { OnBtnClose(nullptr); }
    void PrepareRequest(LobbyComVacInfo& request) override;
    void ShowAward(const FeatureCardGiftInfo& gift, int64_t coins);
    void ExecuteEvent();
    static int SecondsLeft();
    bool IsUpright() const;

    // --- FeatureGiftLooks.cpp
    void NextFrameOnEnter(Ref*);
    void AddTitle(ExSkeletonAnimation* front);
    void AddPackage(ExSkeletonAnimation* front, int index);
    void AddRibbon(int index, int percent);
    void ShowTimeLeft();

    std::vector<Package> m_vcPackage;
    RefPtr<Node> m_pRoot;
    RefPtr<Label> m_pTimeLabel;
};
