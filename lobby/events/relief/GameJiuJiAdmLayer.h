// The relief that was given, and as much again for watching an advertisement.
#pragma once

#include "lobby/events/relief/ReliefWindow.h"
#include "lobby/events/relief/RewardedAdFlow.h"
#include "platform/PlatformListeners.h"

// It stays open until an advertisement has been watched to its end, or the player closes it.
class GameJiuJiAdmLayer : public ReliefWindow, public IGameGoogleAdMob {
public:
    // The game is for the log.
    explicit GameJiuJiAdmLayer(int gameId = 0);

    void OnBtnAdm();
    void SendShowGoogleAdmReq(int type, int code, const std::string&) override { m_ad.Hear(type, code); }

private:
    void BuildOffer() override;
    ui::Button* CreateAdButton();

    RewardedAdFlow m_ad;
};
