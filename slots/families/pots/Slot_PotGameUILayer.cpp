#include "slots/families/pots/Slot_PotGameUILayer.h"

#include <algorithm>

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// In the history and in shared pictures jackpots come after the three big wins.
constexpr int kBigWinKinds = 3;

Slot_PotGameUILayer::Slot_PotGameUILayer(LineHabits habits, std::string bonusMusic)
    : Slot_LineGameUILayer(std::move(habits)), m_strBonusMusic(std::move(bonusMusic)) {}

void Slot_PotGameUILayer::OpenWith(Node* splash, const std::string& sound) {
    GreetPlayer();
    m_pEnterEffect = splash;
    AddInMiddle(splash);
    Slot_BaseSound::PlayEffectSound(sound);
    if (Logic()->IsInReplayGame()) DoReplayLoginBegin();
}

void Slot_PotGameUILayer::CallBackUserLoginOK() {
    Close(m_pEnterEffect);
    if (Logic()->IsInReplayGame()) return DoReplayGameStart();
    PointAtRules();
    PlayMusic();
    LetPlayerBegin();
}

void Slot_PotGameUILayer::DidChangeBackMode(bool toBackground) {
    if (toBackground || !m_pBonusLayer) return Slot_LineGameUILayer::DidChangeBackMode(toBackground);
    Slot_BaseSound::PlayBackGroundMusic(m_strBonusMusic, true);
}

void Slot_PotGameUILayer::ShowFreeSpins(bool on) {
    SetFreeGameLook(on);
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, on);
}

// --- the bonus game

void Slot_PotGameUILayer::doEnterBonusGame(float) { m_pFrameUILayer->playEnterBonusEffect(); }

void Slot_PotGameUILayer::OnBtnContinueBonusGame(Ref*) {
    if (!HasUnfinishedBonusGame()) return;
    if (Base().iFreeLeft > 0 || IsFreeSpin()) {
        HoldBackWin(HeldBackWin());
        ShowResumedFreeGame();
        m_pBottomUILayer->setTotalWin(Base().llFreeWin, 1);
    }
    m_iMainUiType = kSpinStopped;
    LockBars();
    doEnterBonusGame(0);
}

void Slot_PotGameUILayer::AwardJackpot(Node* popUp, int level, int64_t coins, const std::string& music) {
    m_iJackpotLevel = level;
    m_llJackpot = coins;
    Close(m_pBonusLayer);
    Close(m_pBonusWin);
    m_pBonusWin = popUp;
    AddInMiddle(popUp);
    SlotWinHistory::add(Player().m_iGameID, kBigWinKinds + level, coins, 0);
    Slot_BaseSound::PlayBackGroundMusic(music, false);
}

void Slot_PotGameUILayer::ClaimJackpot() {
    const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
    if (!Logic()->IsInReplayGame())
        Logic()->SendGameStartReq(kBonusRequest, Base().iUnitBets[bet], Base().iBetNums[bet]);
}

void Slot_PotGameUILayer::ShareJackpot() {
    CallBackScreenShot(m_llJackpot, 0, kBigWinKinds + m_iJackpotLevel, true, 0);
}

}  // namespace SLOTCOMMON_NS
