// Jjbx's jackpots: from the bonus game, or the GRAND for a full board.
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jjbx/Jjbx_BonusGameLayer.h"
#include "slots/themes/jjbx/Jjbx_EffectMain.h"
#include "slots/themes/jjbx/Jjbx_FrameUILayer.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"
#include "slots/themes/jjbx/Jjbx_MainUILayer.h"
#include "slots/themes/jjbx/Jjbx_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// A pool that has been won stays on its plate until it's shown.
void Jjbx_MainUILayer::CallBackJPInfoNotice() {
    Jjbx_GameLogic::WonJackpot() > 0 ? Frame().setBonusJPValueFalse() : Frame().setBonusJPValue();
}

bool Jjbx_MainUILayer::HasWonBonusGame() {
    // A full board also counts as a won jackpot, but is paid without the bonus game, so it's left
    // out here.
    return HasUnfinishedBonusGame() && Jjbx_GameLogic::m_baseInfo.iBonusType != Jjbx::kFullBoard;
}

bool Jjbx_MainUILayer::HasUnfinishedBonusGame() { return Jjbx_GameLogic::WonJackpot() > 0; }

void Jjbx_MainUILayer::doEnterBonusGame(float) {
    Slot_PotGameUILayer::doEnterBonusGame(0);
    Slot_BaseSound::PlayEffectSound("jjbx_bonusfeature");
}

void Jjbx_MainUILayer::CallBackEnterBonusGame() {
    if (Jjbx_GameLogic::WonJackpot() == 0) return doCheckPopEffect(0);
    Close(m_pBonusLayer);
    m_pBonusLayer = make<Jjbx_BonusGameLayer>(this, Jjbx_GameLogic::WonJackpot());
    AddInMiddle(m_pBonusLayer.get());
}

void Jjbx_MainUILayer::CallBackExitBonusGame() {
    ShowJackpot(Jjbx_GameLogic::WonJackpot());
    ClaimJackpot();
}

void Jjbx_MainUILayer::CallBack15ScatterEnd(float) { ShowJackpot(kGrandJackpot); }

void Jjbx_MainUILayer::ShowJackpot(int level) {
    constexpr float kSeconds = 8;
    const int64_t coins = Local().m_llBonusMoney;
    AwardJackpot(make<Jjbx_EffectBonusWin>(this, level, coins, kSeconds), level, coins,
                 "jjbx_jackpot_result");
    // The pool is emptied before the plates are written, or the plate would still show what has
    // just been won.
    Jjbx_GameLogic::EmptyPool(level);
    Frame().setBonusJPValue();
}

// True only before the first free spin: 10 left of 10 are ahead, 9 of 10 are already running.
bool Jjbx_MainUILayer::AreFreeGamesAhead() {
    return Jjbx_GameLogic::m_baseInfo.iFreeGameType == Jjbx::kFreeGames && Base().iFreeLeft > 0 &&
           Base().iFreeLeft == Base().iFreeTotal;
}

void Jjbx_MainUILayer::CallBackExitScreenShot() {
    // The free look opens before the jackpot's coins fly. CallBackAllFlyEnd then goes on to the
    // number of spins.
    if (AreFreeGamesAhead()) OpenFreePlay();
    CallBackGetBonusGameMoney();
}

void Jjbx_MainUILayer::CallBackGetBonusGameMoney() {
    if (Logic()->IsInReplayGame() && Logic()->IsReplayOver()) return ShowReplayEnd();
    Slot_PotGameUILayer::CallBackExitScreenShot();
}

void Jjbx_MainUILayer::CallBackFirstFlyEnd(int flight) {
    if (flight != kBonusCoins) return Slot_PotGameUILayer::CallBackFirstFlyEnd(flight);
    // The jackpot is paid when the first coin lands, and only then ended.
    PayJackpot();
    Jjbx_GameLogic::EndJackpot(m_iJackpotLevel);
}

void Jjbx_MainUILayer::CallBackAllFlyEnd(int flight) {
    Close(m_pFlyGold);
    // This leaves before the music is started, as OpenFreePlay has done that already.
    if (flight == kBonusCoins && AreFreeGamesAhead()) return Effects().doShowEnterFreeGameShowNum(0);
    PlayMusic();
    // For free games this is the end of free play. The step-up game had its own in
    // ShowMainGameView.
    if (flight == kFreeGameCoins) Jjbx_GameLogic::EndFreePlay();
    // After a jackpot in the middle of the step-up game the board is looked at again, since a full
    // one ends the spins.
    if (IsFreeSpin() && Jjbx_GameLogic::IsStepUp()) return CallBackBuBuGaoResult();
    Slot_PotGameUILayer::CallBackAllFlyEnd(flight);
}

}  // namespace SLOTCOMMON_NS
