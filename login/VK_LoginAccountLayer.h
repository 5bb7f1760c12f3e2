// The page for an account id and its password.
#pragma once

#include "login/VK_LoginAccountBaseLayer.h"

class VK_LoginAccountDownList;

// Begins with the account used last and offers the other saved ones in a list. Choosing one there brings it
// to the front; the store hears of that with the next login.
class VK_LoginAccountLayer : public VK_LoginAccountBaseLayer {
public:
    explicit VK_LoginAccountLayer(ICallBackAccountLogin* callBack) : VK_LoginAccountBaseLayer(callBack) {}

    void onEnter() override;
    // A tap beside the list closes it.
    bool onTouchBegan(Touch* touch, Event* event) override;
    // The page for forgotten passwords may hand over the new one: "change_pwd_<id>_<password>".
    void CallbackWebReturnParam(const std::string& param) override;

private:
    void AddAccountRow(Node* frame);
    void AddPasswordRow(Node* frame);
    void AddLoginButton(Node* frame);

    void OnRefused(const RequestResult& result) override;
    std::string AccountID() const override;

    void ShowList(bool show);
    void ShowPassword(bool show);
    // Puts the saved accounts into the list, and the first one into the boxes.
    void ShowSavedAccounts();
    void ChooseAccount(int row);
    void AskToForget(int row);
    void ForgetAccount(const std::string& id);

    ui::EditBox* m_pAccountID = nullptr;
    ui::EditBox* m_pPassword = nullptr;
    ui::Button* m_pListButton = nullptr;
    ui::ImageView* m_pEye = nullptr;
    VK_LoginAccountDownList* m_pList = nullptr;
    bool m_bPasswordShown = false;
};
