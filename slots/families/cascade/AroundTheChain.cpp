// What comes before and after the chains of a game with cascades: entering, resuming, and free games.
#include "framework/RunLater.h"
#include "slots/families/cascade/Slot_CascadeMainUILayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

static constexpr float kResumePause = 0.2f;

// --- entering

void Slot_CascadeMainUILayer::NextFramePlayEnterEffect(Ref* sender) {
    if (m_cascade.entering <= 0) return Slot_BaseMainUILayer::NextFramePlayEnterEffect(sender);
    ShowPlayer();
    RunLater(this, m_cascade.entering, [this] { CallBackUserLoginOK(); });
}

void Slot_CascadeMainUILayer::CallBackUserLoginOK() {
    Slot_BaseMainUILayer::CallBackUserLoginOK();
    if (m_pBottomUILayer && m_cascade.ruleTips && !Logic()->IsInReplayGame())
        m_pBottomUILayer->showRuleTips(*m_cascade.ruleTips, kArrowBottom, 0);
}

void Slot_CascadeMainUILayer::DoReplayLogin() {
    if (m_cascade.beforeReplay <= 0) return Slot_BaseMainUILayer::DoReplayLogin();
    LockBars();
    PlayMusic();
    RunLater(this, m_cascade.beforeReplay, [this] { Slot_BaseMainUILayer::DoReplayLogin(); });
}

void Slot_CascadeMainUILayer::DoReplayGameStart() {
    doRemoveItemEffect(0);
    Slot_BaseMainUILayer::DoReplayGameStart();
}

// --- resuming

bool Slot_CascadeMainUILayer::GetCanEliminateByInfo() {
    return !m_bChainIsOver && Step().win >= 1 && AreKnown(Logic()->GetLastResult().grid);
}

// With all free spins left, a chain belongs to the spin that has won them.
bool Slot_CascadeMainUILayer::GetNeedContinueFreeGame() {
    const int left = Base().iFreeLeft, total = Base().iFreeTotal;
    if (!GetCanEliminateByInfo()) return left >= 1;
    return left >= 1 ? left != total : left == 0 && total >= 1;
}

PZGameLayer::Job Slot_CascadeMainUILayer::UnfinishedGame() {
    if (GetNeedContinueFreeGame()) return JobOf(&Slot_CascadeMainUILayer::OnBtnContinueFreeGame);
    if (GetCanEliminateByInfo()) return JobOf(&Slot_CascadeMainUILayer::OnBtnContinueGame);
    return Slot_BaseMainUILayer::UnfinishedGame();
}

void Slot_CascadeMainUILayer::NextFrameCheckFreeGame(Ref* sender) {
    if (m_pBottomUILayer && (GetNeedContinueFreeGame() || GetCanEliminateByInfo()))
        m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    m_bOffersOwnText = m_cascade.chainText > 0 && GetCanEliminateByInfo() && !GetNeedContinueFreeGame();
    Slot_BaseMainUILayer::NextFrameCheckFreeGame(sender);
    m_bOffersOwnText = false;
}

const std::string& Slot_CascadeMainUILayer::PromptText(int number) {
    return m_bOffersOwnText ? Slot_BaseText::g_szGameText[m_cascade.chainText]
                            : Slot_BaseMainUILayer::PromptText(number);
}

// What the free games have won lacks the present spin, unless that has brought the highest win.
int64_t Slot_CascadeMainUILayer::ResumedWin(bool inFreeGames) {
    const int64_t won = inFreeGames ? Base().llFreeWin : 0;
    if (!GetCanEliminateByInfo()) return won;
    const CascadeStep step = Step();
    const bool isHighest = step.maxMultiple > 0 && MultipleOf(won) >= step.maxMultiple;
    return AddAmount(isHighest ? won : AddAmount(won, Logic()->GetLastResult().win), -step.win);
}

void Slot_CascadeMainUILayer::OnBtnContinueGame(Ref*) {
    LockBars();
    m_iMainUiType = kSpinAsked;
    m_iEliminateCount = Step().index - 1;
    if (m_pBottomUILayer && !IsFreeSpin()) m_pBottomUILayer->setWinNum(ResumedWin(false), 0);
    if (!m_cascade.keepsStripOnResume) CallBackSetActBottomVisiable(false);
    ResumeChain();
    GiveResult();
    RunLater(this, kResumePause, [this] { PlaceGrid(); });
}

void Slot_CascadeMainUILayer::OnBtnContinueFreeGame(Ref*) {
    if (!m_pBottomUILayer) return;
    if (Base().iFreeTotal > 0) HoldBackWin(HeldBackWin());
    CallBackSetActBottomVisiable(false);
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    ResumeFreeGames();
    m_pBottomUILayer->setWinNum(ResumedWin(true), 0);
    if (!GetCanEliminateByInfo()) {
        m_iMainUiType = kSpinIdle;
        return m_pBottomUILayer->startAutoSpin();
    }
    m_iMainUiType = kSpinAsked;
    RunLater(this, kResumePause, [this] { OnBtnContinueGame(nullptr); });
}

// --- after a chain

Node* Slot_CascadeMainUILayer::CreateBigWin(int level, int64_t win) {
    if (m_cascade.bigWinSilences) Slot_BaseSound::StopAllEffectSound();
    return Slot_BaseMainUILayer::CreateBigWin(level, win);
}

void Slot_CascadeMainUILayer::doShowMaxWinEffect(float) { ShowMaxWin(Step().maxWin, Step().maxMultiple); }

// Also those that this very spin has won.
void Slot_CascadeMainUILayer::CallBackMaxWinEnd() {
    Logic()->EndFreeSpins();
    Slot_BaseMainUILayer::CallBackMaxWinEnd();
}

bool Slot_CascadeMainUILayer::HasEnoughScatters() const {
    const int needed = InFreeGames() ? m_cascade.scattersToAdd : m_cascade.scattersToWin;
    return Rule().getSlotPrizeResult().iScatterCount >= needed;
}

void Slot_CascadeMainUILayer::doEnterFreeGame(float) {
    if (InFreeGames()) {
        const bool skipsScatters = Local().m_bFreeGameAdd && !HasEnoughScatters();
        return skipsScatters ? doShowAddFreeGame(0) : Slot_BaseMainUILayer::doEnterFreeGame(0);
    }
    log("doEnterFreeGame[%d]", Rule().getSlotPrizeResult().iScatterCount);
    if (!HasEnoughScatters()) return AddNextFrameToDo(&Slot_CascadeMainUILayer::NextFrameCheckFreeGame);
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    Slot_BaseMainUILayer::doEnterFreeGame(0);
}

void Slot_CascadeMainUILayer::CallBackEnterFreeGame() {
    if (m_pFreeGameEnter && !HasFreeGameLook()) ShowFreeGame(true);
    const float pause = m_pFreeGameEnter ? BeginFreeGames() : m_pAddFreeGame ? ExtendFreeGames() : 0;
    Close(m_pFreeGameEnter);
    Close(m_pAddFreeGame);
    if (pause <= 0) return Slot_BaseMainUILayer::CallBackEnterFreeGame();
    RunLater(this, pause, [this] { Slot_BaseMainUILayer::CallBackEnterFreeGame(); });
}

float Slot_CascadeMainUILayer::ExtendFreeGames() {
    if (m_pBottomUILayer) m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
    return 0;
}

// The last grid has no lines to show.
void Slot_CascadeMainUILayer::doCheckNextDothing(float) {
    if (m_pBottomUILayer) m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kIdleTip, nullptr);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

}  // namespace SLOTCOMMON_NS
