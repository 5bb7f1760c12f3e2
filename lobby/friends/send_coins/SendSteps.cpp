// What the window for sending coins does from a row's button on, and about the second password.
#include "common/MoneyText.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "lobby/friends/SocialParts.h"
#include "lobby/friends/send_coins/Sending.h"
#include "lobby/friends/send_coins/VK_QvSendChooseLayer.h"
#include "lobby/friends/send_coins/VK_QvSendConfirmLayer.h"
#include "lobby/friends/send_coins/VK_QvSendMoneyLayer.h"
#include "lobby/friends/send_coins/VK_QvSendSafeLockLayer.h"
#include "lobby/friends/send_coins/VK_QvSendVipExpTipsLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/RunningLobby.h"

using namespace social;
using namespace sending;

static constexpr char kSafeLockTip[] = "SafeLockTips";

void VK_QvSendMoneyLayer::CallBackSendUser(int userId) {
    constexpr int kNeedsCoins = 163;
    const UserInfoDef& user = User();
    if (!VK_LogicLayer::IfMyCanSendMoney()) {
        LogStep(kVipTooLow, user.iTotalInfullNum, PlayersLevel().level);
        return addChild(make<VK_QvSendVipExpTipsLayer>(this), kWindowOrder, kVipTipsName);
    }
    if (!HasCoinsForStepAfter(0)) {
        LogStepWithCoins(kTooFewCoins, user.iMoney);
        const std::string least = Amount(Plus(user.llSendMoneyKeep, user.llSendMoneyUnit), kShort);
        return Say(this, FormatText(LobbyText(kNeedsCoins), least));
    }
    m_bOpensLock = false;
    m_iResumeUserID = 0;
    if (!NeedsSecondPwd()) return CallBackSendUser2(userId);
    if (user.iSendSafeLockState != kAskOnce) m_iResumeUserID = userId;
    ShowSecondPwd(kCheckPwd);
}

void VK_QvSendMoneyLayer::CallBackSendUser2(int userId) {
    if (userId < 1) return;
    if (userId == m_receiver.iUserId) return ShowSendChooseLayer(m_receiver, 0);
    if (const LastUserInfo* known = FindReceiver(userId)) ShowSendChooseLayer(*known, 0);
}

// There is never more than one amount or confirmation, whatever two fingers do.
void VK_QvSendMoneyLayer::ShowSendChooseLayer(const LastUserInfo& receiver, int64_t amount) {
    if (getChildByName(kChooseName)) return;
    addChild(make<VK_QvSendChooseLayer>(this, receiver, amount > 0 ? amount : User().llSendMoneyUnit),
             kWindowOrder, kChooseName);
}

void VK_QvSendMoneyLayer::ShowSendConfirmLayer(const LastUserInfo& receiver, int64_t amount) {
    if (getChildByName(kConfirmName)) return;
    addChild(make<VK_QvSendConfirmLayer>(this, receiver, amount), kWindowOrder, kConfirmName);
}

void VK_QvSendMoneyLayer::CallBackSendSucc() {
    RefreshLimits();
    Say(this, LobbyText(kIsOnItsWayText), Calls(this, &VK_QvSendMoneyLayer::NextFrameRefreshListView));
}

// After his first sending the player learns of the lock.
void VK_QvSendMoneyLayer::NextFrameRefreshListView() {
    const bool isFirst = !HasFlag(UserFlag::kHasSentCoins);
    SetFlag(UserFlag::kHasSentCoins, true);
    ShowSearchUserInfo();
    if (!isFirst || !HasFlag(UserFlag::kProtectsAccount)) return;
    if (HasFlag(UserFlag::kHasSecondPassword)) return ShowSafeLockTip();
    m_bTipIsDue = true;
    OfferSecondPwd();
}

void VK_QvSendMoneyLayer::CallBackSafeLockCloseSecondPWLayer(int result) {
    if (result == 0 && std::exchange(m_bTipIsDue, false)) ShowSafeLockTip();
    if (result != 1) return;
    const int resumed = std::exchange(m_iResumeUserID, 0);
    if (std::exchange(m_bOpensLock, false)) return addChild(make<VK_QvSendSafeLockLayer>(), kWindowOrder);
    CallBackSendUser2(resumed);
}

void VK_QvSendMoneyLayer::ShowSafeLockTip() {
    constexpr int kHereIsTheLock = 119;
    if (!m_pBtnSafeLock) return;
    Node* tip = VK_QvLobbyTipsNode::CreateTipsNode(LobbyText(kHereIsTheLock), {.arrow = 80, .maxWidth = 800});
    if (tip) PutAt(m_pFrame, tip, m_pBtnSafeLock->getPosition() + Vec2(0, -45), 2)->setName(kSafeLockTip);
}

void VK_QvSendMoneyLayer::onBtnOpenSafeLock() {
    PlayClick();
    ComMethod::RemoveChildByName(m_pFrame, kSafeLockTip);
    if (!HasFlag(UserFlag::kHasSecondPassword)) return OfferSecondPwd();
    m_bOpensLock = true;
    ShowSecondPwd(kCheckPwd);
    LogStepWithCoins(kLockOpened, VK_LogicLayer::GetVip(), User().iMoney);
}

void VK_QvSendMoneyLayer::OfferSecondPwd() {
    constexpr int kSetOneNow = 128;
    LogStep(kPwdOffered);
    Ask(this, g_szBaseText[kSetOneNow], Calls(this, &VK_QvSendMoneyLayer::OnClickShowScondPwdComfirm),
        [] { LogStep(kPwdDeclined); });
}

void VK_QvSendMoneyLayer::OnClickShowScondPwdComfirm() {
    constexpr int kPhoneComesFirst = 1;
    LogStep(kPwdWanted);
    if (User().iSecondPwdSet != kPhoneComesFirst || !User().szBindPhone.empty())
        return ShowSecondPwd(kSetPwd);
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->ShowBindPhoneLayer(0);
}
