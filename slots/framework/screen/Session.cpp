// What happens around the play: recordings, the background, sound, the connection, and leaving.
#include "app/GameSceneBase.h"
#include "app/net/ConnectionNotice.h"
#include "common/LobbyTexts.h"
#include "common/pieces/Placing.h"
#include "framework/RunLater.h"
#include "framework/SoundManage.h"
#include "lobby/main/LobbyAction.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseMsgBox.h"
#include "slots/framework/shared/Slot_BaseQuitGameLayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"
#include "slots/framework/view/Slot_BaseGameView.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char* kReplayPanel = "pReplayLayer";
constexpr const char* kEnterAgain = "enter_again";  // a timer
constexpr int kBadRecordText = 731;

}  // namespace

// --- replays

void Slot_BaseMainUILayer::DoReplayLogin() {
    DoReplayLoginBegin();
    DoReplayGameStart();
}

void Slot_BaseMainUILayer::DoReplayLoginBegin() {
    Slot_BaseGameLogic* logic = Logic();
    logic->CloseAllSocketConnect(false);
    if (m_pTopUILayer) m_pTopUILayer->setVisible(false);
    const int64_t total = Lobby().m_llReplayTotalBet;
    if (m_pBottomUILayer) {
        m_pBottomUILayer->setBetIndex(logic->getBetIndexByTotalBetMoney(total));
        m_pBottomUILayer->setTotalBet(total);
    }
    CallBackUpdateFrame();
    if (Node* old = getChildByName(kReplayPanel)) old->removeFromParent();
    if (auto* panel = OpenSlotWindow<ISlotReplayPanel>(SlotWindow::kReplayPanel, {.host = this}))
        PutAt(this, panel, Middle(), WindowOrder(), kReplayPanel);
}

void Slot_BaseMainUILayer::DoReplayGameStart() {
    for (WeakRef<Node>* popUp : {&m_pFreeGameWin, &m_pBonusWin, &m_pBigWin, &m_pMaxWin}) Close(*popUp);
    if (m_bHasSilentReplays) {
        Slot_BaseSound::StopBackGroundMusic();
        Slot_BaseSound::CleanBackGroundMusic();
    }
    m_bHasSilentReplays ? ShowFreeGameLook(false) : ShowFreeGame(false);
    m_iMainUiType = kSpinAsked;
    if (m_pBottomUILayer) {
        m_pBottomUILayer->setSpinStopStatus(Slot_BaseBottomUILayer::kLocked);
        m_pBottomUILayer->showSpinTips(Slot_BaseBottomUILayer::kLuckTip);
    }
    ForgetBag();
    resetRoll();
    startRoll();
    AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameReplayGameStart);
}

void Slot_BaseMainUILayer::NextFrameReplayGameStart(Ref*) { AskForResult(kPaidSpin, 0, 0); }

void Slot_BaseMainUILayer::ShowReplayEnd() {
    if (auto* panel = dynamic_cast<ISlotReplayPanel*>(getChildByName(kReplayPanel)))
        panel->SetEndNodeVisible();
}

void Slot_BaseMainUILayer::CallBackShowReplayFileError(int code) {
    ShowCommonMessage(VK_QvGameText::g_szGameText[code == 1 ? kBadRecordText : kTextNoReplay],
                      JobOf(&Slot_BaseMainUILayer::OnBtnSureExitGame));
}

// --- the background

void Slot_BaseMainUILayer::ObEnterBackGround(Ref*) {
    if (!IsDigDigOpen()) DidChangeBackMode(true);
}
void Slot_BaseMainUILayer::ObEnterForeGround(Ref*) {
    if (!IsDigDigOpen()) DidChangeBackMode(false);
}

void Slot_BaseMainUILayer::DidChangeBackMode(bool toBackground) {
    if (!m_bReplaysLastMusic && MusicName(m_bFreeGameLook).empty()) return;
    Slot_BaseSound::StopBackGroundMusic();
    if (toBackground || !Slot_BaseSound::HasBackGroundMusic()) return;
    m_bReplaysLastMusic ? Slot_BaseSound::ReplayBackGroundMusic() : PlayMusic();
}

// --- sound

void Slot_BaseMainUILayer::CallBackSoundSetting() {
    const SoundAttribute& sound = SoundManage::shareSoundManage()->GetAllAttribute();
    const bool on = !sound.bOpenMusic && !sound.bOpenSound;
    Player().m_bOpenMusic = Player().m_bOpenSound = on;
    Slot_BaseSound::SetOpen(on, on);
    if (!on) return;
    Slot_BaseSound::StopBackGroundMusic();
    Slot_BaseSound::ReplayBackGroundMusic();
}

// At the start of each spin.
void Slot_BaseMainUILayer::SlotBaseMainStopAllSound() {
    Slot_BaseSound::StopEarlierEffectSound();
    Close(m_pResidentActivity);
    if (!m_pAddSpeedLayer || !std::exchange(m_pAddSpeedLayer->m_bSpeedChanged, false)) return;
    if (Lobby().m_iSlotAddSpeedFlag >= 1)
        LogUse(kUseSlotSpeed, m_pAddSpeedLayer->GetSpeedIndex(), Player().m_iGameID);
}

// --- the connection

void Slot_BaseMainUILayer::StartNetTest(float) { Logic()->SendTestNetReq(); }

// Whoever is sent away isn't led back either.
void Slot_BaseMainUILayer::StopNetTest() {
    unschedule(&Slot_BaseMainUILayer::StartNetTest);
    unschedule(kEnterAgain);
}

void Slot_BaseMainUILayer::CallBackNetTest(int milliseconds) {
    if (m_pTopUILayer) m_pTopUILayer->RefreshNetTest(milliseconds);
}

// The box only tells: another message may take it. An open shop or dig-dig is left alone until it's closed.
void Slot_BaseMainUILayer::CallBackNetDelayTime() {
    Logic()->m_bNetDelayTime = true;
    StopNetTest();
    Logic()->CloseAllSocketConnect(false);
    const auto notice = ConnectionNotice::OfLoss();
    const auto enterAgain = [this](float) {
        if (!IsDigDigOpen() && !IsShopOpen()) AutoConnetGameServer(nullptr);
    };
    schedule(enterAgain, kEnterAgain, RealSeconds(notice.seconds));
    GameSceneBase::ShowMsgBox(0, notice.text, notice.box, this, {}, {}, notice.seconds);
}

void Slot_BaseMainUILayer::AutoConnetGameServer(Ref*) {
    Lobby().m_iSlotQuitEvent = kActionGame + Player().m_iGameID;
    if (isRunning()) OnBtnSureExitGame(nullptr);
}

// The view tells the player; with this one he can still use the menu.
void Slot_BaseMainUILayer::CallBackGameError(int flag) {
    constexpr int kServerStops = 2;
    if (flag == kServerStops) CallBackResultLost();
}

// The spin may never end, so the menu lets him out.
void Slot_BaseMainUILayer::CallBackResultLost() {
    Close(m_pJbdjLoading);
    if (m_pTopUILayer && m_pTopUILayer->getBtnStatus() == Slot_BaseTopUILayer::kSpinning)
        m_pTopUILayer->setBtnStatus(Slot_BaseTopUILayer::kBroken);
}

// --- leaving

void Slot_BaseMainUILayer::CallBackExitGame() {
    constexpr int kInFrontOfAll = 100'000;
    if (Slot_BaseGameView* view = Slot_BaseGameView::shareGameView())
        view->CallBackLeaveGameEvent(Slot_MoreGameDelegate::kNothing);
    AddInMiddle(make<Slot_BaseQuitGameLayer>(this, Player().m_iGameID), kInFrontOfAll);
}

void Slot_BaseMainUILayer::CallBackDefaultExitGame() {
    if (Slot_BaseGameView* view = Slot_BaseGameView::shareGameView())
        view->CallBackLeaveGameEvent(Slot_MoreGameDelegate::kNothing);
    AddPlist("slot_wordUI_lanterns47.plist");  // the captions, which not all themes need otherwise
    Slot_BaseMsgBox::shareMessageBox()->SetMsgBoxBtnName(
        {.confirmCaption = "rivo_btn_S_GN_qd.png",
         .cancelCaption = "rivo_btn_S_RD_qx.png",
         .fontSize = 30 / Director::getInstance()->getContentScaleFactor()});
    ShowCommonQuestion(Slot_BaseText::g_szSlotText[kLeaveText],
                       JobOf(&Slot_BaseMainUILayer::OnBtnSureExitGame));
}

void Slot_BaseMainUILayer::OnBtnSureExitGame(Ref*) {
    Slot_BaseGameView* view = Slot_BaseGameView::shareGameView();
    if (view && view->isRunning()) view->CallBackLeaveGame(0);
}

// While he is only asked whether to go on, the balance is whole.
int64_t Slot_BaseMainUILayer::TakeUnpaidWin() {
    const bool hasPlayed = m_lLastSpinTime != 0 || m_bHoldsBackWin;
    return hasPlayed && (InFreeGames() || Base().iFreeLeft > 0) ? TakeFreeGameWin() : 0;
}

bool Slot_BaseMainUILayer::IsBalanceUnsure() {
    return GetMainUiType() != kSpinIdle || Logic()->IsWaiting() || m_bHasOutsideCoins;
}

void Slot_BaseMainUILayer::CallBackSlotQuitAndGotoAct(int activity) {
    constexpr int kLeaveForActivityText = 315;
    if (activity > 0) Lobby().m_iSlotQuitEvent = activity;
    ShowCommonQuestion(VK_QvGameText::g_szGameText[kLeaveForActivityText],
                       JobOf(&Slot_BaseMainUILayer::OnBtnSureExitGame),
                       JobOf(&Slot_BaseMainUILayer::OnBtnCancelActExitGame));
}

void Slot_BaseMainUILayer::OnBtnCancelActExitGame(Ref*) { Lobby().m_iSlotQuitEvent = 0; }

}  // namespace SLOTCOMMON_NS
