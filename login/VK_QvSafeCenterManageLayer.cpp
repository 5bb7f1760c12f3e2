#include "login/VK_QvSafeCenterManageLayer.h"

#include "app/Dialogs.h"
#include "common/LobbyTexts.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "login/SafetyHooks.h"
#include "login/VK_QvPhoneBindLayer.h"
#include "login/VK_QvSecondPwdLayer.h"

void VK_QvSafeCenterManageLayer::initSafeCenterManageLayer(IGameBaseCallBack* host, int eventType) {
    m_pCallBack = host;
    m_iEventType = eventType;
}

void VK_QvSafeCenterManageLayer::onEnter() {
    PZGameLayer::onEnter();
    AddNextFrmaeToDoNew([this](Ref*) { ShowLayerByEvent(); });
}

void VK_QvSafeCenterManageLayer::ShowLayerByEvent() {
    if (m_iEventType == kSetSecondPwd) return ShowSecondPwdLayer();
    const bool hasPhone = !VK_LogicLayer::m_UserInfo.szBindPhone.empty();
    const bool isNeeded = m_iEventType == kChangePhone || (m_iEventType == kBindPhone && !hasPhone);
    if (!isNeeded) return removeFromParent();
    addChild(VK_QvPhoneBindLayer::create(*this));
}

void VK_QvSafeCenterManageLayer::ShowSecondPwdLayer() {
    constexpr int kAlreadySet = 212;
    if (!HasFlag(UserFlag::kHasSecondPassword)) return addChild(VK_QvSecondPwdLayer::create(*this));
    Say(this, VK_QvGameText::g_szGameText[kAlreadySet], [this] { removeFromParent(); });
}

void VK_QvSafeCenterManageLayer::CallBackCenterCloseLayer(Task task) {
    const RefPtr<Node> keep = this;
    switch (task) {
        case Task::SecondPwdSet: ShowAward(kAwardSecondPassword, VK_LogicLayer::GetSecondPwdAward()); break;
        case Task::PhoneBound: ShowAward(kAwardPhoneBound, VK_LogicLayer::m_UserInfo.iPhoneBindAward); break;
        case Task::PhoneChanged: SafetyHooks::phoneChanged(m_pCallBack.get()); break;
    }
    removeFromParent();
}

void VK_QvSafeCenterManageLayer::ShowAward(int kind, int64_t amount) {
    if (amount < 1) {
        m_reward.reset();
        return m_pCallBack.Call(&IGameBaseCallBack::CallBackGetAward, kind, 0);
    }
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(kind, amount, m_pCallBack.get());
    award->setPosition(ScreenMiddle());
    getParent()->addChild(award, getLocalZOrder());
}
