// Nothing waits to be collected: the player is asked to share his code.
#pragma once

#include "lobby/gifts/referral/GameSprederLayer.h"
#include "lobby/gifts/referral/ReferralPrompt.h"

// A child of the programme's window, which does the sharing.
class QvSpreaderInviteLayer : public ReferralPrompt {
public:
    explicit QvSpreaderInviteLayer(GameSprederLayer* owner) : m_pOwner(owner) {}

    void onEnter() override;

private:
    GameSprederLayer* const m_pOwner;
};
