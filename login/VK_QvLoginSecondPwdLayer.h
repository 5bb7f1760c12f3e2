// Where the player types the second password before something that it guards.
#pragma once

#include "framework/PZGameLayer.h"

struct RequestResult;

// Once the password is right, it tells whoever waits for that (see SafetyHooks) and goes.
class VK_QvLoginSecondPwdLayer : public PZGameLayer {
public:
    static VK_QvLoginSecondPwdLayer* create() { return make<VK_QvLoginSecondPwdLayer>(); }

    void onEnter() override;

private:
    void onBtnCancel();
    void onBtnConfirm();
    // A refusal may offer an action of the lobby, such as a way to a new password.
    bool ShowRefusal(const RequestResult& result);

    RefPtr<ui::EditBox> m_pPassword;
};
