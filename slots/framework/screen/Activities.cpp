// The activities of the lobby that run beside the reels.
#include "app/GameWidgets.h"
#include "app/ScreenShape.h"
#include "app/net/CoinRace.h"
#include "common/pieces/Placing.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "slots/framework/bars/Slot_BaseActBottom.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- their icons

void Slot_BaseMainUILayer::OnRefreshActivityIcon(bool fadeIn) {
    // A replay shows no activities, so nothing below is created or refreshed for it.
    if (Logic()->IsInReplayGame()) return;
    UnlockSpeeds();
    const WindowRequest request{.id = Player().m_iGameID, .host = this};
    const auto fade = [&](Node* widget) {
        if (fadeIn) AddOpacityAni(widget, m_fFadeInTime, m_fFadeInDelay);
    };
    // The place is made once and stays, while the button in it is closed and opened anew on each
    // refresh.
    if (!m_pBuyButtonPlace) m_pBuyButtonPlace = PutAt(this, Node::create(), Middle(), m_iZOrderBase);
    // Has to be read before the old button is closed, since the new one takes over whether it was
    // hidden. Free spins that are left hide it too.
    const bool isHidden = Base().iFreeLeft > 0 || (m_pBuyFreeSpins && !m_pBuyFreeSpins->isVisible());
    Close(m_pBuyFreeSpins);
    if (Logic()->CheckCanShowAct(Slot_BaseGameLogic::kBarBuyFreeGame)) {
        m_pBuyFreeSpins = OpenSlotWindow<ISlotBuyButton>(SlotWindow::kBuyButton, request);
        if (m_pBuyFreeSpins) {
            // Without this the fade would change only the button's own node and not its children.
            m_pBuyFreeSpins->setCascadeOpacityEnabled(true);
            m_pBuyFreeSpins->setVisible(!isHidden);
            m_pBuyButtonPlace->addChild(m_pBuyFreeSpins.get());
            fade(m_pBuyFreeSpins.get());
        }
    }
    CallBackActGameBaseTaskInfo();
    if (auto* panel = FindWidget<ICoinRankPanel>(*this)) panel->HideMiniCoinRankLayer();
    // A bar that exists is just refreshed; only a new one is added and faded in.
    if (m_pCommonActivity) return m_pCommonActivity->RefreshAll();
    m_pCommonActivity = OpenSlotWindow<ISlotActivityBar>(SlotWindow::kActivityBar, request);
    AddInMiddle(m_pCommonActivity.get(), m_iZOrderBase);
    fade(m_pCommonActivity.get());
}

void Slot_BaseMainUILayer::UnlockSpeeds() {
    if (m_pAddSpeedLayer && Logic()->CheckCanShowAct(Slot_BaseGameLogic::kBarSpeedButton))
        m_pAddSpeedLayer->ResetLock();
}

void Slot_BaseMainUILayer::RefreshAllActivtiyIconLayer() {
    constexpr float kTestInterval = 1;
    CallBackNetTest(0);
    // Called directly because the schedule makes its first call only after a full interval.
    StartNetTest(0);
    schedule(&Slot_BaseMainUILayer::StartNetTest, kTestInterval);
    RefreshBuyFeatureLayer();
    RefreshActLayer();
    if (m_pCommonActivity) m_pCommonActivity->RefreshAll();
    // The guides are left out when a free game has to be resumed or a prop for the buy feature is
    // used. The prop is asked about only if there is no such free game.
    if (!CheckNeedResetFreeGame() && !Logic()->CheckUseBuyFeatureProp()) CheckShowAllGuide();
}

void Slot_BaseMainUILayer::RefreshActLayer() {
    if (m_pActBottom && m_pActBottom->isRunning()) m_pActBottom->setVisible(true);
}

void Slot_BaseMainUILayer::CallBackSetActBottomVisiable(bool visible) {
    Slot_BaseActBottom* strip = Slot_BaseActBottom::shareBaseActBottom();
    if (strip && strip->isRunning()) strip->setActNodeVisiable(visible);
}

void Slot_BaseMainUILayer::CallBackHandleActiveMoney() {
    if (m_pTopUILayer) m_pTopUILayer->setActCoin(Player().m_iActiCoin);
}

void Slot_BaseMainUILayer::setSpeGameSpeedControl(int control) {
    if (m_pAddSpeedLayer) m_pAddSpeedLayer->setSpeGameControl(control);
}

bool Slot_BaseMainUILayer::JudgeGameSpeeding() {
    // The time scale is static and not tied to this screen, so it counts only if the screen has a
    // speed layer.
    return m_pAddSpeedLayer && Game_BaseAddSpeedLayer::m_fSlotsTimeScale > 1;
}

// --- props that the last spin has dropped fly to their activity

void Slot_BaseMainUILayer::CallBackAddDropProp(int activity, int propId, int count, int total) {
    if (m_pCommonActivity) m_pCommonActivity->CallBackAddDropProp(activity, propId, count, total);
}

void Slot_BaseMainUILayer::CreateDropPropIcon(float) {
    // Takes the message and leaves an empty one, so that the same props can't fly twice. They are
    // used up even if there is no activity bar to fly to.
    const SlotDropPropMsg dropped = std::exchange(Logic()->m_dropProp, {});
    if (!m_pCommonActivity) return;
    // Only the first `iCount` entries are used, and `iCount` must not exceed the size of the list.
    for (const auto& [id, value1, value2] : std::span(dropped.prop).first(dropped.iCount)) {
        const int activity = Logic()->GetActIDByDropPropId(id);
        Vec2 target;
        // A prop whose activity has no place in the bar is left out, and the others still fly.
        if (m_pCommonActivity->GetDropPropPosByActID(activity, target) <= 0) continue;
        log("CreateDropPropIcon-----ptEndPos[%.2f,%.2f]", target.x, target.y);
        auto* flight = OpenSlotWindow<ISlotFlight>(SlotWindow::kDropPropFlight,
                                                   {.kind = activity, .id = id, .host = this});
        if (!flight) continue;
        flight->InitDropPropData(target, id, value1, value2);
        addChild(flight);
    }
}

// --- dig-dig: a script game that covers the slot

// A game above the slots, which pauses them by itself.
bool Slot_BaseMainUILayer::IsDigDigOpen() {
    return Director::getInstance()->getRunningScene()->getChildByName("pDigDigMainLayer") != nullptr;
}

void Slot_BaseMainUILayer::CreateDigDigLayer() {
    constexpr int kInSlot = 2;
    LogUse(kUseDigDig, 0, Player().m_iGameID, kInSlot);
    if (Lobby().CheckActOpenFlag(kActDigDig)) {
        // The balance is handed over before the activity opens, as the player leaves the reels for
        // it.
        HandBalanceToLobby();
        VK_QvLobbyLayer::IntoAct(kActDigDig, 0);
    } else if (m_pCommonActivity) {
        // The activity is closed, so the bar is brought up to date instead.
        m_pCommonActivity->RefreshAll();
    }
}

void Slot_BaseMainUILayer::CreateDigDidLayerEvent() {
    // A second event for an open game must not turn the screen and hide the slot once more.
    if (IsDigDigOpen()) return;
    // ClooseActLayer turns the screen back under the same condition, so the two have to be changed
    // together.
    if (IsUpright()) ScreenShape::Turn(true);
    // The director's time scale applies to the whole app, so a speed chosen for the reels would
    // hasten this game too.
    Director::getInstance()->setTimeScale(1);
    setVisible(false);
    m_iMainUiType = kSpinRolling;  // nothing may spin now
    DidChangeBackMode(true);
}

// The tools to dig may also have changed without the game.
void Slot_BaseMainUILayer::ClooseActLayer(int activity) {
    if (activity != kActDigDig) return;
    // If the slot is still visible, the game didn't cover it and there is nothing to restore; only
    // the number of tools is shown anew.
    if (isVisible()) return CallBackRefreshDigDigNum();
    if (IsUpright()) {
        Director::getInstance()->setAnimationInterval(1 / 60.0f);
        ScreenShape::Turn(false);
    }
    // Brings back the speed of the reels, which CreateDigDidLayerEvent had set to 1.
    Director::getInstance()->setTimeScale(Game_BaseAddSpeedLayer::m_fSlotsTimeScale);
    // Showing the slot again is left to the next frame, in NextClooseDigLayer.
    AddNextFrameToDo(&Slot_BaseMainUILayer::NextClooseDigLayer);
}

void Slot_BaseMainUILayer::NextClooseDigLayer(Ref*) {
    setVisible(true);
    Logic()->SendRefreshUserInfo(1);
    // The player's money is taken from the lobby's user data before ShowBalance, so that the bar
    // doesn't show the amount from before the game.
    Player().m_lMoney = VK_LogicLayer::m_UserInfo.iMoney;
    ShowBalance();
    // Ends the rolling state that CreateDigDidLayerEvent set to keep the reels from spinning.
    ReturnToIdle();
    CallBackRefreshDigDigNum();
    // The back mode is reset only once the game's layer has left the scene.
    if (!IsDigDigOpen()) DidChangeBackMode(false);
    if (Logic()->m_bTurboOverTime) CallBackCreateOverTimeLayer();
}

void Slot_BaseMainUILayer::CallBackDigDigChangeType(int betIndex) {
    if (m_pCommonActivity) m_pCommonActivity->ChangeDigIconByBet(betIndex);
}

void Slot_BaseMainUILayer::CallBackRefreshDigDigNum() {
    if (m_pCommonActivity) m_pCommonActivity->SetDigDigNumNode();
}

// --- the race for coins

void Slot_BaseMainUILayer::ShowCoinRankLayer() {
    // The child's name keeps the panel from being created twice, and a new one is created only
    // while the race runs.
    if (!getChildByName(ICoinRankPanel::kName) && CoinRace::IsRunning()) {
        if (Node* window = OpenSlotWindow(SlotWindow::kCoinRankPanel, {.host = this}))
            addChild(window, m_iZOrderBase, ICoinRankPanel::kName);
        // These values hold if there is no activity bar: side 0 and the middle of the screen.
        // Otherwise the bar may change them to suit its own position.
        int side = 0;
        float y = Middle().y;
        if (m_pCommonActivity) m_pCommonActivity->GetActivityCoinRankPos(side, y);
        if (auto* panel = FindWidget<ICoinRankPanel>(*this)) panel->ChangeState(side, y);
    }
    // Looked up again, because the panel may be new or from an earlier call. It may also be
    // absent, if the race isn't running.
    if (auto* panel = FindWidget<ICoinRankPanel>(*this)) panel->ShowMiniCoinRankLayer();
}

void Slot_BaseMainUILayer::CallBackCoinRankInfoUpdate(int change) {
    // The bar plays its animation only if the change is other than kRankNotUp, while the panel
    // below is refreshed in either case.
    if (m_pCommonActivity && change != CoinRace::kRankNotUp)
        m_pCommonActivity->upCoinRankLevelPlayeAni(change);
    if (auto* panel = FindWidget<ICoinRankPanel>(*this)) panel->CallBackRefreshUI(change);
}

void Slot_BaseMainUILayer::CallBackCoinRankCommon(int kind, int value) {
    using Show = ActivityColumnShow;
    const auto* panel = FindWidget<ICoinRankPanel>(*this);
    const bool areRanksOpen = panel && panel->IsOpen();
    // A request of the kind kWhileRanksAreOpen has no effect while the panel is closed or absent;
    // kinds other than these two are ignored.
    if (m_pCommonActivity && (kind == Show::kAlways || (kind == Show::kWhileRanksAreOpen && areRanksOpen)))
        m_pCommonActivity->hideOrShowBg(value);
}

// --- other windows

void Slot_BaseMainUILayer::CallBackShowYunDaoInfoLayer() {
    constexpr const char* kName = "pYunDaoLayer";
    LogLobbyUse(kUseTalisman, VK_LuckyTaismanSys::kOpenedInGame, Player().m_iGameID);
    // Removes a window left from an earlier call, so that there is one at most under this name.
    removeChildByName(kName);
    const bool hasTalisman = VK_LuckyTaismanSys::getInstance()->m_CurLuckFuInfo.iLuckID > 0;
    // Touches are stopped only if the window did open; otherwise the slot would stay blocked with
    // nothing to close.
    if (hasTalisman && OpenWindow(windows::kTalismans, {}, m_iZOrderBase + 1, kName)) DoStopTouch(true);
}

void Slot_BaseMainUILayer::CallBackOpenBetUnLockTips() {
    Node* tips = OpenSlotWindow(SlotWindow::kBetUnLock, {.id = Player().m_iGameID, .host = this});
    if (tips) tips->setName(kBetUnLockLayer);
    AddInMiddle(tips);
}

void Slot_BaseMainUILayer::CallBackShowIntoGameTips(const std::string& message) {
    const auto notice = ReadRecord<VipPlayerIntoGameNotice>(AsBytes(message));
    // The notice is dropped, not kept for later, if the message can't be read, the slot is hidden
    // or another banner is still up.
    if (!notice || !isVisible() || getChildByName(SlotWindow::kVipNotice)) return;
    if (!Lobby().CheckCanShowVipIntoTips(notice->iUserID, true)) return;
    Node* window = OpenSlotWindow(SlotWindow::kVipNotice, {.id = Player().m_iGameID, .host = this});
    if (!window) return;
    addChild(window, m_iZOrderBase, SlotWindow::kVipNotice);
    // The banner gets the whole message and not the record read above. The cast is needed because
    // the window arrives as a plain node.
    if (auto* banner = dynamic_cast<INoticeBar*>(window)) banner->ShowNotice(AsBytes(message));
}

}  // namespace SLOTCOMMON_NS
