/*
 * Builds the screen and leads a spin from the stopping reels to its wins. For a stopped column,
 * CallBackRollReBound sends bats from the wilds, shows the scatters and drives the near-win light.
 * ShowResult then goes through doAllAniEffectEnd to the lines, with pauses where a show needs
 * time. A guided spin is started by its own callback and branches off again where a win would be
 * booked or shared.
 */
#include "slots/themes/rivo/Rivo_MainUILayer.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rivo/Rivo_BottomUILayer.h"
#include "slots/themes/rivo/Rivo_EffectMain.h"
#include "slots/themes/rivo/Rivo_FrameUILayer.h"
#include "slots/themes/rivo/Rivo_GameLogic.h"
#include "slots/themes/rivo/Rivo_PopUps.h"
#include "slots/themes/rivo/Rivo_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the screen

void Rivo_MainUILayer::onCreate() {
    AddPlist("lanterns47_frame_u.plist");
    AddPlist("lanterns47_icon_u.plist");
    const Vec2 board(Middle().x, 328);
    m_pBackground = AddSlotPicture(this, "lanterns47_bg_1.jpg", Middle());
    AddSlotPicture(this, "lanterns47_bg_frame_bg.png", {board.x, 316});
    // Two widths of 174 to the left of the board's middle put the first column at -348 and the
    // third of five at 0.
    AddReels<Rivo_Roller>(board - Vec2(2 * Rivo::kCellWidth, 0), Rivo::kCellWidth);
    auto* frame = make<Rivo_FrameUILayer>(this);
    AddFrame(frame, {board.x, 360});
    AddEffects(make<Rivo_EffectMain>(this), board);
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    frame->setBonusTipsToEffectMain(&Effects());  // the top bar has loaded the bubble
    AddBottomBar(make<Rivo_BottomUILayer>(this));

    const auto light = [this](int column) { Effects().MoveColLight(column); };
    m_pNearWin = NearWin::Add(
        this, {.countsColumns = true, .longer = 120, .sound = "game_scatterlong", .soundDelay = 0.1f}, light);
}

Rivo_EffectMain& Rivo_MainUILayer::Effects() const {
    return static_cast<Rivo_EffectMain&>(*m_pEffectMain.get());
}

void Rivo_MainUILayer::NextFramePlayEnterEffect(Ref*) {
    OpenWith(make<Rivo_EffectEnter>(this), "slot_opening_lanterns47");
}

Node* Rivo_MainUILayer::CreateRules() { return make<Rivo_RuleUILayer>(this); }

// --- the spin

void Rivo_MainUILayer::CallBackNewPlayerStartGame() {
    LockBars();
    if (m_iMainUiType != kSpinIdle) return;
    // An index outside the bet tables is pulled to the nearest end: -1 becomes 0.
    const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
    SlotBaseMainStopAllSound();
    // Set before the reels start, so that a second call stops at the idle check above.
    m_iMainUiType = kSpinAsked;
    resetRoll();
    CallBackAFEvent(Logic()->getTotalPlayMoney());
    Rivo_GameLogic::shareGameLogic()->SendNewPlayerOneStartReq(kPaidSpin, Base().iUnitBets[bet],
                                                               Base().iBetNums[bet]);
    startRoll();
}

void Rivo_MainUILayer::CallBackRollReBound(int column) {
    Slot_BaseSound::PlayEffectSound("game_reel_stop");
    if (!Effects().CellsWith(column, kWildSymbol).empty()) {
        Effects().playItemShowSpeEffect(column, kWildSymbol, 0);
        Slot_BaseSound::PlayEffectSound("slot_fliFu_lanterns47");
    }
    // On a fast stop the bats still fly, but the scatter show, the light and the holding of reels
    // are left out.
    if (m_iMainUiType == kSpinFastStop) return;
    ShowLandedScatters(column);
    m_pNearWin->LightNext(column);
    m_pNearWin->HoldReels(column);
}

// Only while there may still be three.
void Rivo_MainUILayer::ShowLandedScatters(int column) {
    const int landed = m_pNearWin->CountUpTo(column), reelsLeft = Columns() - 1 - column;
    // Stays quiet if this column added no scatter, or if three can't be reached any more. With one
    // landed, column 2 leaves two reels and 1 + 2 = 3 passes; column 3 leaves one and 1 + 1 = 2
    // doesn't.
    if (landed == m_pNearWin->CountUpTo(column - 1) || landed + reelsLeft < Rivo::kScattersToWin) return;
    Effects().playItemShowSpeEffect(column, Rivo::kScatter, 0);
    Slot_BaseSound::PlayEffectSound(FormatText("game_scatter_%d", std::min(landed, Rivo::kScattersToWin)));
}

void Rivo_MainUILayer::CallBackAniFlyEnd(int) { m_pFrameUILayer->playCollectBonusEffect(); }

// The bats reach the pot before it bursts.
void Rivo_MainUILayer::ShowResult() {
    // Without a jackpot, or with no symbol effect running, the next step comes with no delay.
    const bool waits = HasWonBonusGame() && Effects().getItemSpeEffectCount() > 0;
    RunStep(&Rivo_MainUILayer::doAllAniEffectEnd, waits ? 2 : 0);
}

bool Rivo_MainUILayer::HasEnoughScatters() {
    return Rule().getSlotPrizeResult().iScatterCount >= Rivo::kScattersToWin;
}

void Rivo_MainUILayer::doAllAniEffectEnd(float) {
    if (HasEnoughScatters()) Slot_BaseSound::PlayEffectSound("game_line_win");
    // Enough scatters hold the lines back for two seconds, after their sound has started.
    RunStep(&Slot_BaseMainUILayer::doShowAllLineEffect, HasEnoughScatters() ? 2 : 0);
}

void Rivo_MainUILayer::ShowSpinWin() {
    if (!IsGuidedSpin()) return Slot_PotGameUILayer::ShowSpinWin();
    m_pBottomUILayer->setWinNum(Rivo_GameLogic::m_gameInfo.llWinMoney, 1);
}

// --- the guided spin. Its win is only shown: nobody is paid, and the history and his friends don't hear of
// it.

bool Rivo_MainUILayer::IsGuidedSpin() { return Rivo_GameLogic::shareGameLogic()->IsGuidedSpin(); }

void Rivo_MainUILayer::doShowBigWinEffect(float) {
    const int level = BigWinLevel();
    if (level == 0 || !IsGuidedSpin()) return Slot_PotGameUILayer::doShowBigWinEffect(0);
    Close(m_pBigWin);
    m_pBigWin = CreateBigWin(level, Rivo_GameLogic::m_gameInfo.llWinMoney);
    AddInMiddle(m_pBigWin.get());
    // With no pop-up there is nothing to end the big win later, so the spin goes on from here.
    if (!m_pBigWin) CallBackEndBigWin();
}

void Rivo_MainUILayer::CallBackScreenShot(int64_t money, float delay, int kind, bool isBonus, int next) {
    if (!IsGuidedSpin()) return Slot_PotGameUILayer::CallBackScreenShot(money, delay, kind, isBonus, next);
    // The base class is passed over, but CallBackEndBigWin still has to follow after the delay to
    // end the big win.
    scheduleOnce([this](float) { CallBackEndBigWin(); }, delay, "share");
}

}  // namespace SLOTCOMMON_NS
