#include "lobby/events/bank/VK_GameBankIconLayer.h"

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "lobby/logic/Shorthands.h"

namespace {

constexpr const char* kPig = "pAni";

GameBank& Bank() { return Logic().m_GameBank; }
const char* RestingPig() { return Bank().bIsFull ? "man" : "weiman"; }

}  // namespace

void VK_GameBankIconLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("XKVZ_xzpm_ui.plist");
}

void VK_GameBankIconLayer::ShowIcon(bool show) {
    if (!show) {
        unschedule(&VK_GameBankIconLayer::UpdateTime);
        return removeChild(std::exchange(m_pHolder, nullptr).get());
    }
    if (m_pHolder) return;
    Node* holder = AddGroup(this, m_ptIcon);
    m_pHolder = holder;
    Node* pig = CreateSkeleton("eff_spine_XK_xzrk", {{}, RestingPig()});
    pig->setScale(m_bInGame ? 0.8f : 0.9f);
    holder->addChild(pig, 0, kPig);
    holder->addChild(CreateEmptyButton({90, 75}, "pBtnBank", [] { PlayClick(); }));
    const std::string time = ComMethod::GetLeftTimeString(std::max(Bank().iCountDown, 0));
    m_pTimeLabel = AddDigits(holder, "XK_lb_icon_num.fnt", time, {0, -37}, {.kerning = -2});
    schedule(&VK_GameBankIconLayer::UpdateTime, 1);
}

void VK_GameBankIconLayer::UpdateTime(float) {
    if (Bank().iCountDown < 1 || !m_pTimeLabel) return ShowIcon(false);
    m_pTimeLabel->setString(ComMethod::GetLeftTimeString(Bank().iCountDown));
}

void VK_GameBankIconLayer::ShowIconAddMoneyAni() {
    if (!m_pHolder || !m_pHolder->isRunning()) return;
    PlayMotion(m_pHolder->child<SkeletonAnimation>(kPig), {"shou", RestingPig()});
    Bank().bMoneyAdded = false;
}

void VK_GameBankIconLayer::CloseConnetAndOpenBankLayer() {
    if (!m_bInGame || !Bank().bOpenRequest || VK_LogicLayer::IfHaveResultGame(m_iGameID) >= 0) return;
    Bank().bOpenRequest = false;
    m_pCallBack.Call(&IGameBaseCallBack::ClosseAllConnect);
}

void VK_GameBankIconLayer::DelayReconnect(float delay) {
    constexpr const char* kAward = "pAniMoney";
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(kAwardPiggyBank, Bank().llMoney, m_pCallBack.get());
    PutAt(this, award, ScreenMiddle(), 10)->setName(kAward);
    m_pCallBack.Call(&IGameBaseCallBack::CallBackSetCameraMask, 1);
    RunLater(this, delay, [this] {
        removeChildByName(kAward);
        if (m_bInGame) m_pCallBack.Call(&IGameBaseCallBack::ReconnectSocket);
    });
}
