// Rivo's free games and its jackpots. Both end with flying coins, which pay them.
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo/Rivo_BonusGameLayer.h"
#include "slots/themes/rivo/Rivo_EffectMain.h"
#include "slots/themes/rivo/Rivo_GameLogic.h"
#include "slots/themes/rivo/Rivo_MainUILayer.h"
#include "slots/themes/rivo/Rivo_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// Given to both win pop-ups; a jackpot in fast auto play gets less.
constexpr float kCountSeconds = 8;

// --- free games

float Rivo_MainUILayer::ShowFreeGameTrigger(bool) {
    constexpr int kGongRings = 1;
    // Without enough scatters nothing is removed, played or sounded, and the result is 0.
    if (!HasEnoughScatters()) return 0;
    // playItemShowSpeEffect passes over a cell that already has an effect, so the old ones are
    // removed before the gongs are rung.
    doRemoveItemEffect(0);
    for (int column = 0; column < Columns(); ++column)
        Effects().playItemShowSpeEffect(column, Rivo::kScatter, kGongRings);
    Slot_BaseSound::PlayEffectSound("slot_scatterFeature_lanterns47", 0.6f);
    return 2;
}

void Rivo_MainUILayer::ShowFreeGameLook(bool on) {
    ShowFreeSpins(on);
    ChangeSlotPicture(m_pBackground.get(), on ? "lanterns47_free_bj.jpg" : "lanterns47_bg_1.jpg");
}

Node* Rivo_MainUILayer::CreateFreeGameEnter(int spins) { return make<Rivo_EffectFreeGameEnter>(this, spins); }

Node* Rivo_MainUILayer::CreateAddFreeGame(int spins) { return make<Rivo_EffectAddFreeGame>(this, spins); }

// The base method goes first; then the spin tip is cleared and the background changed on top of
// what it has set up.
void Rivo_MainUILayer::doShowEnterFreeGame(float) {
    Slot_PotGameUILayer::doShowEnterFreeGame(0);
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    ShowFreeGameLook(true);
}

void Rivo_MainUILayer::CallBackEnterFreeGame() {
    // The pop-up is looked for before the base method runs, so the music depends on whether it was
    // there on entry.
    if (m_pFreeGameEnter) PlayMusic();
    Slot_PotGameUILayer::CallBackEnterFreeGame();
}

// The win passed in is left unused; the pop-up shows ShownTotalWin().
Node* Rivo_MainUILayer::CreateFreeGameWin(int spins, int64_t) {
    return make<Rivo_EffectFreeGameWin>(this, spins, ShownTotalWin(), kCountSeconds);
}

void Rivo_MainUILayer::CallBackGetFreeGameMoney() { FlyFreeGameMoneyInItsLook(); }

// --- jackpots

bool Rivo_MainUILayer::HasWonBonusGame() {
    const int level = Rivo_GameLogic::m_baseInfo.iBonusType;
    // Both ends count. A value outside them means no jackpot, which keeps Rivo_BonusGameLayer from
    // being made with a level its tables do not have.
    return level >= kMiniJackpot && level <= kGrandJackpot;
}

void Rivo_MainUILayer::doEnterBonusGame(float) {
    Slot_PotGameUILayer::doEnterBonusGame(0);
    // Accompanies the opening; showBonus() changes to the music of the game once the tiles are
    // laid out.
    Slot_BaseSound::PlayBackGroundMusic("slot_bonusFeature_lanterns47", false);
}

void Rivo_MainUILayer::CallBackEnterBonusGame() {
    // With no jackpot the screen goes straight on to its next check.
    if (!HasWonBonusGame()) return doCheckPopEffect(0);
    // The old layer is closed before its reference is overwritten, or nothing here could reach it
    // any more.
    Close(m_pBonusLayer);
    m_pBonusLayer = make<Rivo_BonusGameLayer>(this, +Rivo_GameLogic::m_baseInfo.iBonusType);
    AddInMiddle(m_pBonusLayer.get());
}

void Rivo_MainUILayer::CallBackExitBonusGame() {
    // The unary plus yields a plain value, since std::clamp wants its three arguments of one type.
    // A level above kJackpotLevels is taken as the highest.
    const int level = std::clamp(+Rivo_GameLogic::m_baseInfo.iBonusType, 0, kJackpotLevels);
    const int64_t prize = Logic()->getBonusMoney();
    const float seconds = GetFastAutoTips() == 1 ? 2.5f : kCountSeconds;
    // This only shows and claims the prize. It is paid in CallBackFirstFlyEnd, when the first coin
    // lands.
    AwardJackpot(make<Rivo_EffectBonusWin>(this, level, prize, seconds), level, prize,
                 "slot_result_lanterns47");
    ClaimJackpot();
}

// Recordings of the first version end with their jackpot.
void Rivo_MainUILayer::CallBackGetBonusGameMoney() {
    if (Logic()->IsInReplayGame() && Logic()->m_cReplayVersion == 1) return ShowReplayEnd();
    ShareJackpot();
}

// --- their coins

void Rivo_MainUILayer::CallBackFirstFlyEnd(int flight) {
    // Coins of free games are left to the base class.
    if (flight != kBonusCoins) return Slot_PotGameUILayer::CallBackFirstFlyEnd(flight);
    // Pay first, then empty the pot, then redraw the values for the current bet, so that the frame
    // shows the pot as it is after the win.
    PayJackpot();
    Rivo_GameLogic::EmptyPot(m_iJackpotLevel);
    m_pFrameUILayer->setBonusValue(Local().m_iBetIndex);
}

void Rivo_MainUILayer::CallBackAllFlyEnd(int flight) {
    // After a jackpot the ordinary music returns; after other flights the free games are closed.
    // Either way the base method finishes the job.
    flight == kBonusCoins ? PlayMusic() : ShowFreeGame(false);
    Slot_PotGameUILayer::CallBackAllFlyEnd(flight);
}

}  // namespace SLOTCOMMON_NS
