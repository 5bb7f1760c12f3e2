// The player enters the code of who has invited him.
#pragma once

#include "lobby/gifts/referral/GameSprederLayer.h"
#include "lobby/gifts/referral/ReferralPrompt.h"

// A child of the programme's window. The host books the award.
class QvInviteCodeLayer : public ReferralPrompt, public IGameBaseCallBack {
public:
    QvInviteCodeLayer(IGameBaseCallBack* host, GameSprederLayer* owner) : m_pHost(host), m_pOwner(owner) {}

    void onEnter() override;
    void CallBackGetAward(int type, int64_t amount) override;

private:
    void onBtnConfirm();

    const WeakListener<IGameBaseCallBack> m_pHost;
    GameSprederLayer* const m_pOwner;
    RefPtr<ui::TextField> m_pField;
};
