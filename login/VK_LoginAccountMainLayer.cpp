#include "login/VK_LoginAccountMainLayer.h"

#include "common/messages/RunBlocking.h"
#include "framework/ModalMask.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "login/AccountWidgets.h"
#include "login/VK_LoginAccountCodeLayer.h"
#include "login/VK_LoginAccountLayer.h"

VK_LoginAccountMainLayer::VK_LoginAccountMainLayer() { SetNeedDiableOtherTouch(true); }

void VK_LoginAccountMainLayer::setShowType(int type, const std::string& accountId,
                                           const std::string& password) {
    m_iShowType = type;
    m_szAccountID = accountId;
    m_szPassword = password;
}

void VK_LoginAccountMainLayer::onEnter() {
    constexpr uint8_t kShade = 180;
    PZGameLayer::onEnter();
    AddModalMask(this, kShade);
    ReadAccountInfo();
    ShowPage();
}

void VK_LoginAccountMainLayer::ShowPage() {
    if (m_pPage) m_pPage->removeFromParent();
    PZGameLayer* page = nullptr;
    if (m_iShowType == kCodePage) {
        page = make<VK_LoginAccountCodeLayer>(this, m_szAccountID, m_szPassword);
    } else {
        page = make<VK_LoginAccountLayer>(this);
    }
    m_pPage = page;
    addChild(page);
}

void VK_LoginAccountMainLayer::CallBackShowLayer(int type, const std::string& accountId,
                                                 const std::string& password) {
    setShowType(type, accountId, password);
    ShowPage();
}

void VK_LoginAccountMainLayer::CallBackLogin(const std::string& accountId, const std::string& password) {
    const auto request = [] {
        const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
        return VK_LogicLayer::shareLogicLayer()->SendUserLogin(user.iUserID, user.szUserToken);
    };
    const auto loggedIn = [=, this] {
        if (auto* login = VK_QvLoginLogicLayer::sharedLoginLogicLayer()) login->ShowLobbyLoading();
        SetLastLogin(VK_QvLoginLogicLayer::kAccount);
        AddAccountInfo({accountId, password, VK_LogicLayer::m_UserInfo.iUserType});
        removeFromParent();
    };
    const auto refused = [this](const RequestResult& result) {
        ShowLoginError(this, result.text);
        return true;
    };
    RunBlocking(this, request, loggedIn, refused);
}

void VK_LoginAccountMainLayer::CallBcakCancle() { removeFromParent(); }

void VK_LoginAccountMainLayer::CallBcakShowUpdate() {
    if (auto* login = VK_QvLoginLogicLayer::sharedLoginLogicLayer()) login->ShowUpdateLayer();
    removeFromParent();
}
