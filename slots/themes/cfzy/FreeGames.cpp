// Cfzy's free games, in which one giant symbol takes the three middle reels.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/cfzy/Cfzy_EffectMain.h"
#include "slots/themes/cfzy/Cfzy_FrameUILayer.h"
#include "slots/themes/cfzy/Cfzy_MainUILayer.h"
#include "slots/themes/cfzy/Cfzy_PopUps.h"
#include "slots/themes/cfzy/Cfzy_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;
using namespace ScreenState;

// Looks at the prize result of the latest board, so it holds only until another board is parsed.
static bool HasEnoughScatters() { return Rule().getSlotPrizeResult().iScatterCount >= 3; }

// Free games that scatters haven't won, such as bought ones, are offered like those that he has left.
void Cfzy_MainUILayer::doEnterFreeGame(float) {
    if (!InFreeGames() && !HasEnoughScatters())
        return AddNextFrameToDo(&Slot_BaseMainUILayer::NextFrameCheckFreeGame);
    // The start of free games, newly added ones and speeding take the base's way. Otherwise he is
    // between two free games, and the next one just waits for the usual delay.
    if (!InFreeGames() || Local().m_bFreeGameAdd || JudgeGameSpeeding())
        return Slot_BaseMainUILayer::doEnterFreeGame(0);
    scheduleOnce([this](float) { CallBackEnterFreeGame(); }, m_fNextStepDelay, "CallBackEnterFreeGame");
}

float Cfzy_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    if (!HasEnoughScatters()) return 0;
    // Kept for CallBackGetFreeGameMoney, which puts this board back on the reels. Added games must
    // not replace it, as their board belongs to the free games.
    if (!isAdded) CfzyLogic().m_freeDisConnectResult = Cfzy_GameLogic::LastBoard();
    StopOneLineEffect(0);
    doRemoveItemEffect(0);
    // A cell under the block is represented by the block's middle alone, so the giant symbol gets
    // one effect at most.
    for (const int cell : m_pRollerLayer->ShownCells())
        if (Rule().getSlotPrizeResult().iScatterPos[cell] > 0)
            Effects().ShowScatter(cell, Cfzy_EffectMain::kScatterPays);
    Slot_BaseSound::PlayEffectSound("EOF_scatter_music");
    return isAdded ? 2 : 3;
}

void Cfzy_MainUILayer::doShowEnterFreeGame(float) {
    doRemoveItemEffect(0);
    Effects().removeSprItemEffect();
    // The board changes before the pop-up is added, so that the free board is already there when
    // it closes.
    ShowBoard(kFreeBoard);
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    Close(m_pFreeGameEnter);
    m_pFreeGameEnter = make<Cfzy_EffectFreeGameEnter>(this, Base().iFreeLeft);
    AddInMiddle(m_pFreeGameEnter.get());
}

Node* Cfzy_MainUILayer::CreateAddFreeGame(int spins) { return make<Cfzy_EffectAddFreeGame>(this, spins); }

void Cfzy_MainUILayer::CallBackChangeFreeNum() {
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, true);
}

void Cfzy_MainUILayer::CallBackEnterFreeGame() {
    // With the entry pop-up there, the games are only beginning and their total starts from 0.
    // Between two games the running total stays.
    if (m_pFreeGameEnter) ShowTotalWin(0);
    Slot_BaseMainUILayer::CallBackEnterFreeGame();
}

void Cfzy_MainUILayer::ShowFreeGameLook(bool on) {
    // Changes the board only if needed. Turning the look off leaves a respin board alone, because
    // that isn't kFreeBoard either.
    if (on != (ShownBoard() == kFreeBoard)) ShowBoard(on ? kFreeBoard : kBaseBoard);
    Slot_BaseMainUILayer::ShowFreeGameLook(on);
}

// For reels whose last symbols aren't known.
Board Cfzy_MainUILayer::RandomBoard() {
    constexpr int kFirstSymbols[kColumns] = {6, 6, 5, 8, 10};
    Board board;
    for (int cell = 0; cell < kCells; ++cell)
        board.symbols[cell] = RandomSymbol({kFirstSymbols[cell / kRows], 5, 8});
    return board;
}

void Cfzy_MainUILayer::OnBtnContinueFreeGame(Ref* sender) {
    // The board from before the free games isn't known after a resume, so a random one is stored
    // for their end.
    CfzyLogic().m_freeDisConnectResult = RandomBoard();
    ShowTotalWin(0);
    Slot_BaseMainUILayer::OnBtnContinueFreeGame(sender);
}

// --- their end

Node* Cfzy_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    constexpr float kCountSeconds = 61;
    // Counts up to the total that the screen shows; the amount passed in is ignored.
    return make<Cfzy_EffectFreeGameWin>(this, spins, ShownTotalWin(), kCountSeconds);
}

void Cfzy_MainUILayer::CallBackGetFreeGameMoney() {
    // A replay ends here and doesn't return to the reels.
    if (CfzyLogic().IsInReplayGame()) return ShowReplayEnd();
    Slot_BaseSound::StopBackGroundMusic();
    StopOneLineEffect(0);
    ReturnToReels(kBaseBoard, CfzyLogic().m_freeDisConnectResult);
    Frame().SetMessageTips(Cfzy_FrameUILayer::kFreeGamesOverTip);
}

// Its coins have arrived. The reels no longer show the lines of the last spin.
void Cfzy_MainUILayer::EndFreeGames() {
    ShowFreeGame(false);
    Frame().SetMessageTips(Cfzy_FrameUILayer::kOtherTip);
    // Must be set before the next step is chosen in the line below.
    m_bKeepLineEffect = true;
    doCheckNextDothing(0);
}

}  // namespace SLOTCOMMON_NS
