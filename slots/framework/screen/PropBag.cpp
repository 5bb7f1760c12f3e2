// The bag of props that fall while the player spins, and pay for spins when the coins run out.
#include "app/BaseGlobal.h"
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "common/LobbyTexts.h"
#include "common/MoneyText.h"
#include "common/PropId.h"
#include "common/Sums.h"
#include "common/pieces/Placing.h"
#include "framework/FormatText.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- its window

bool Slot_BaseMainUILayer::OpenBag(int kind) {
    ShowCoinsToLobby();  // its records tell them
    Close(m_pResidentActivity);
    Node* bag = OpenSlotWindow(SlotWindow::kPropBag, {.kind = kind, .id = Player().m_iGameID, .host = this});
    m_pResidentActivity = bag;
    if (!bag) return false;
    PutAt(this, bag, ScreenMiddle(), m_iZOrderBase + 1);
    DoStopTouch(true);
    return true;
}

// Once a second, and not in that of a tap on the bottom bar.
void Slot_BaseMainUILayer::CreateJbdjLayer() {
    const int now = VK_LogicLayer::GetServerTime();
    if (m_iLastClickTime >= now) return;
    m_iLastClickTime = now;
    if (!OpenBag(0)) return;
    const std::vector<JbdjInfo>& props = JbdjModel::getInstance()->m_vcJbdjInfo;
    LogUse(kUseSlotBag, kOpensBag, Player().m_iGameID, props.empty() ? 0 : props.front().iPropID);
}

bool Slot_BaseMainUILayer::IsJbdjTcShow() { return m_pResidentActivity != nullptr; }

void Slot_BaseMainUILayer::RefreshJbdjIcon() {
    if (m_pTopUILayer) m_pTopUILayer->RefreshJbdjIcon();
}

void Slot_BaseMainUILayer::CreateJbdjCxAni(int64_t coins) {
    Close(m_pJbdjCxAni);
    m_pJbdjCxAni =
        OpenSlotWindow(SlotWindow::kPropBagWin, {.id = Player().m_iGameID, .amount = coins, .host = this});
    AddInMiddle(m_pJbdjCxAni.get());
}

void Slot_BaseMainUILayer::CallBackJbdjAutoUseFlag(int propId, int flag) {
    Logic()->SendHjbxAutoUseReq(propId, flag);
}
void Slot_BaseMainUILayer::CallBackJbdjFallDownFlag(int propId, int flag) {
    Logic()->SendHjbxFallDownStartReq(propId, flag);
}

// What the room hasn't answered may be used up already.
void Slot_BaseMainUILayer::CallBackSendUseHjbx(int, int count) {
    if (Logic()->IsWaitingFor(kSlotPropBagUseReq)) return Say(this, g_szBaseText[kLineWait]);
    Logic()->SendHjbxUserNum(count);
}

// --- props pay for the spin

bool Slot_BaseMainUILayer::CheckJbdjAutoUse() {
    constexpr int kOn = 1;
    const std::vector<JbdjInfo>& props = JbdjModel::getInstance()->m_vcJbdjInfo;
    if (!Logic()->m_bJbdjOpen || m_iMainUiType != kSpinAsked || props.empty()) return false;
    if (Logic()->IsWaitingFor(kSlotPropBagUseReq)) return false;
    const int64_t value = props.front().llValue;
    const int64_t missing = Minus(Logic()->getTotalPlayMoney(), Player().m_lMoney);
    if (props.front().iAutoUseFlag != kOn || value <= 0 || missing <= 0) return false;
    const int64_t needed = (missing - 1) / value + 1;
    if (Lobby().GetPropInfo(kPropCoinBox).iPropNum < needed) return false;
    ShowPropsAreOnTheirWay();
    Logic()->SendHjbxUserNum(static_cast<int>(needed));
    return true;
}

void Slot_BaseMainUILayer::ShowPropsAreOnTheirWay() {
    Node* wait = Node::create();
    AddModalMask(wait);
    Sprite* wheel = Sprite::create("webView_icon_loading.png");
    wheel->runAction(RepeatForever::create(RotateBy::create(1, 360)));
    wait->addChild(wheel);
    m_pJbdjLoading = wait;
    AddInMiddle(wait, WindowOrder());
}

void Slot_BaseMainUILayer::CallBackGetUseInfoMsg(int result, int count, int64_t coins,
                                                 const std::string& text) {
    constexpr int kUsed = 1;
    log("CallBackGetUseInfoMsg[%d,%lld,%s]", result, static_cast<long long>(coins), text.c_str());
    if (result == kUsed) return CallBackJbdjUseFlag(kPropCoinBox, count, coins);
    Close(m_pJbdjLoading);
    const bool maySpin = m_iMainUiType == kSpinIdle || m_bIsRefused;
    ShowCommonMessage(Slot_BaseText::g_szSlotText[kPropsNotUsedText],
                      maySpin ? JobOf(&Slot_BaseMainUILayer::OnBtnIntoShop) : Job());
}

void Slot_BaseMainUILayer::CallBackJbdjUseFlag(int propId, int count, int64_t coins) {
    constexpr int kPropsUsedText = 36;
    Lobby().AddPropNum(propId, -int64_t{count});
    if (!m_pJbdjLoading) {
        if (auto* bag = dynamic_cast<ISlotPropBag*>(m_pResidentActivity.get())) bag->DrawView();
        return ShowAward(kAwardUsedProps, coins);
    }
    Close(m_pJbdjLoading);
    AddCoins(coins);
    ShowBalance();
    const std::string& line = VK_QvActivityTTFText::g_szActivityText[kPropsUsedText];
    GameSceneBase::ShowMsgBox(0, FormatText(line, count, BaseGlobal::GetMonyString(coins, kWhole)), kMsgStrip,
                              this);
    RunLater(this, 2, [this] { SpinAgain(); });
}

void Slot_BaseMainUILayer::SpinAgain() {
    GameSceneBase::CloseMsgBox();
    if (!m_bIsRefused) return;  // he can spin himself
    m_iMainUiType = kSpinIdle;
    if (!m_pBottomUILayer) return;
    if (Local().m_iAutoSpinNum != 0)
        m_pBottomUILayer->startAutoSpin();
    else
        m_pBottomUILayer->SpinOneTime();
}

}  // namespace SLOTCOMMON_NS
