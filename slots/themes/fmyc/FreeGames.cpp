// Fmyc's free games.
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/fmyc/Fmyc_EffectMain.h"
#include "slots/themes/fmyc/Fmyc_FrameUILayer.h"
#include "slots/themes/fmyc/Fmyc_GameLogic.h"
#include "slots/themes/fmyc/Fmyc_MainUILayer.h"
#include "slots/themes/fmyc/Fmyc_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the way in

// Only the six that a pot opens have a show.
void Fmyc_MainUILayer::doEnterFreeGame(float) {
    constexpr int kSpinsOfPot = 6;
    // Both counts must be 6, so this is true only before the first spin of such games. With 5 of 6
    // left, or with any other total, the next spin starts without a show.
    if (Base().iFreeLeft != kSpinsOfPot || Base().iFreeTotal != kSpinsOfPot) return CallBackEnterFreeGame();
    RunLater(this, 0.4f, [this] { Frame().playEnterFreeGameEffect(); });
    RunLater(this, 2.9f, [this] { addFreeGameEnterTip(); });
}

// The first spin begins while it's still leaving, so the screen doesn't keep it.
void Fmyc_MainUILayer::addFreeGameEnterTip() {
    AddInMiddle(make<Fmyc_EffectFuNiuGameEnter>(this, +Pots().fuNiuLevel));
}

// The look changes first and the spin comes last, so the reels that spin are already those of the
// free games.
void Fmyc_MainUILayer::FreeGameEnterTipExit() {
    ShowFreeGame(true);
    doRemoveItemEffect(0);
    CallBackEnterFreeGame();
}

void Fmyc_MainUILayer::ShowFreeGameLook(bool on) {
    constexpr float kEntranceSeconds = 1.43f;
    // Spins that were still flying belong to the former look, and would be taken off the new
    // counts.
    m_iSpinsInFlight = 0;
    m_pBottomUILayer->showSpinTips(Slot_BaseBottomUILayer::kNoTip);
    ThreePotsUILayer::ShowFreeGameLook(on);
    PlayMotion(m_pBgAni.get(), {.loop = on ? "animation1" : "animation"});
    m_pBgAni->setSkin(on ? "free" : "base");
    PlayMotion(m_pEnterAniJz.get(), {on ? "freegame" : "animation"});
    replaceGameRoller(on);
    FadeFreeBackground(on);
    if (on) return;
    // Runs the clip 1.43 seconds ahead in one step, so the base game is back at once without
    // playing its entrance again.
    m_pEnterAniJz->update(kEntranceSeconds);
    resetRoll();
    setWildResult();
}

void Fmyc_MainUILayer::replaceGameRoller(bool inFreeGames) { Frame().showFreeGameView(inFreeGames); }

// --- for a player who comes back

void Fmyc_MainUILayer::ShowResumedFreeGame() {
    // With all spins left nothing has been won yet, so there's nothing to hold back.
    if (Base().iFreeLeft < Base().iFreeTotal) HoldBackWin(HeldBackWin());
    CallBackSetActBottomVisiable(false);
    Frame().playContinueFreeGameEffect();
    ShowFreeGame(true);
    SetFreeGameRoller();
}

// Sets only the bottom bar: no tip, and what the free games have won so far.
void Fmyc_MainUILayer::SetFreeGameRoller() {
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    m_pBottomUILayer->setTotalWin(Base().llFreeWin, 1);
}

void Fmyc_MainUILayer::OnBtnContinueFreeGame(Ref*) {
    ShowResumedFreeGame();
    CallBackEnterFreeGame();
}

void Fmyc_MainUILayer::OnBtnContinueBonusGame(Ref*) {
    m_iMainUiType = kSpinStopped;
    // The free look has to be back before the bonus game opens on top of it.
    if (Pots().fuNiuLevel > 0 || IsFreeSpin()) ShowResumedFreeGame();
    doEnterBonusGame(0);
}

// --- extra spins

void Fmyc_MainUILayer::addSpinEff(int column, int row, int spins) {
    constexpr float kStay = 0.6f;
    // Rows count from the top here, unlike the places of the masks: row 0 is one cell above the
    // middle, row 2 one below.
    const Vec2 from = Middle() + Vec2(Fmyc::kCellWidth * column - 308, Fmyc::kCellHeight * (1 - row));
    const Vec2 to = Middle() + Vec2(292, -320);
    FlyWithTrail(
        this, Fmyc_EffectAddSpin{
                  .from = from,
                  .to = to,
                  .seconds = 0.8f,
                  .curve = Fmyc::ArcBetween(from, to),
                  .stay = kStay,
                  .trail = {.picture = "jjbx_tuowei.png", .fade = 0.7f, .width = 25, .stay = kStay},
                  .sparks = {.files = {"eff_fmyc_fly_lizi.plist", "eff_fmyc_fly_lizi1.plist"}, .seconds = 1},
                  .onArrival = [this, spins] { addSpinEffEnd(spins); }});
}

void Fmyc_MainUILayer::addSpinEffEnd(int spins) {
    FlashSkeleton(this, "eff_spine_spin_bao", "animation", Middle() + Vec2(288, -319));
    // Never below 0, as a change of look clears the count while a flight may still be on its way.
    m_iSpinsInFlight = std::max(m_iSpinsInFlight - spins, 0);
    if (IsFreeSpin()) ShowSpinsLeft();
}

void Fmyc_MainUILayer::ShowSpinsLeft() {
    // Spins on their way don't count yet: with 5 left of 8 and 2 flying, the bar shows 3 of 6. The
    // max keeps 1 left with 2 flying at 0.
    const auto landed = [this](int spins) { return std::max(spins, m_iSpinsInFlight) - m_iSpinsInFlight; };
    m_pBottomUILayer->setFreeSpinNum(landed(Base().iFreeLeft), landed(Base().iFreeTotal), true);
}

// --- the way out

Node* Fmyc_MainUILayer::CreateFreeGameWin(int spins, int64_t win) {
    return make<Fmyc_EffectRespinGameWin>(this, spins, win);
}

void Fmyc_MainUILayer::CallBackGetFreeGameMoney() {
    // A replay ends here, so it neither leaves the free games nor sets the total.
    if (Logic()->IsInReplayGame()) return ShowReplayEnd();
    LeaveFreeGames();
    m_pBottomUILayer->setTotalWin(Base().llFreeWin, 1);
}

// After free games no lines take turns.
void Fmyc_MainUILayer::CallBackAllFlyEnd(int flight) {
    // Only the bonus coins take the family's way. After others the next pop-up is looked for here,
    // unless the turbo bet check takes over.
    if (flight == kBonusCoins) return ThreePotsUILayer::CallBackAllFlyEnd(flight);
    Close(m_pFlyGold);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

}  // namespace SLOTCOMMON_NS
