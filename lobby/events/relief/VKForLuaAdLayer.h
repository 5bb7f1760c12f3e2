// An advertisement that a small game in script pays for.
#pragma once

#include "lobby/events/relief/RewardedAdFlow.h"
#include "platform/PlatformListeners.h"

// Has no looks. It asks for the advertisement when it enters, tells the lobby if that was watched, and stays
// until its parent removes it.
class VKForLuaAdLayer : public PZGameLayer, public IGameGoogleAdMob {
public:
    VKForLuaAdLayer();

    void onEnter() override;
    void OnBtnAdm();
    void SendShowGoogleAdmReq(int type, int code, const std::string&) override { m_ad.Hear(type, code); }

private:
    RewardedAdFlow m_ad;
};
