// The page for accounts that need a code by short message beside their password.
#pragma once

#include "login/VK_LoginAccountBaseLayer.h"

class CodeButton;

// Shows the account, which can't be changed here, sends a code to the phone that the player names, and logs
// in with it.
class VK_LoginAccountCodeLayer : public VK_LoginAccountBaseLayer {
public:
    VK_LoginAccountCodeLayer(ICallBackAccountLogin* callBack, const std::string& accountId,
                             const std::string& password)
        : VK_LoginAccountBaseLayer(callBack), m_szAccountID(accountId), m_szPassword(password) {}

    void onEnter() override;

private:
    void AddRows(Node* frame);
    void AddLoginButton(Node* frame);
    void GetCode();

    void OnRefused(const RequestResult& result) override;
    std::string AccountID() const override { return m_szAccountID; }

    const std::string m_szAccountID, m_szPassword;
    ui::EditBox* m_pPhone = nullptr;
    ui::EditBox* m_pCode = nullptr;
    CodeButton* m_pGetCode = nullptr;
};
