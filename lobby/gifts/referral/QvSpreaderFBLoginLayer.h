// Before he may enter a code, the player must log in through the social network.
#pragma once

#include "lobby/gifts/referral/ReferralPrompt.h"

class QvSpreaderFBLoginLayer : public ReferralPrompt {
public:
    void onEnter() override;
};
