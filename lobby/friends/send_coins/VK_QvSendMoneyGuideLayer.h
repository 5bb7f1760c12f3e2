// Walks a player through sending coins and getting them by mail.
#pragma once

#include "common/IGameBaseCallBack.h"
#include "framework/PZGameLayer.h"
#include "framework/WeakListener.h"
#include "lobby/friends/GuideSamples.h"

// It belongs above the lobby and its windows, and takes every touch. The host drives the real windows, which
// show samples; no coins move. No code opens it at present.
class VK_QvSendMoneyGuideLayer : public PZGameLayer, public GuideSamples {
public:
    explicit VK_QvSendMoneyGuideLayer(IGameBaseCallBack* host) : m_pCallBack(host) {}

    void onEnter() override;
    void onExit() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

private:
    struct Spot;
    void ShowGuideByIndex(int step);
    void onBtnNextGuide() { ShowGuideByIndex(m_iStep + 1); }
    void ShowSpot(const Spot& spot, const Vec2& place);
    void ShowMessage(int boxId, int text);
    void AddNextButton(const Size& size, const Vec2& place);
    void AddHand(const Vec2& place, int z);
    void AddHeader(int z);
    void Finish();
    void onBtnClose();

    WeakListener<IGameBaseCallBack> m_pCallBack;
    int m_iStep = 0;
};
