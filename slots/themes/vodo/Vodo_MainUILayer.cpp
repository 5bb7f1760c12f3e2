/*
 * Builds the screen and leads each spin from the room's answer to the payment. The answer renews
 * the wheel's data, landing reels announce scatters, and ShowResult may turn the wheel.
 * CallBackExitTurn goes on only when the wheel is at rest, first to the scatters, then to the
 * lines and coins, and at last to the big win. m_bAwaitsWheel makes sure that this sequel starts
 * once per result.
 */
#include "slots/themes/vodo/Vodo_MainUILayer.h"

#include <algorithm>

#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/vodo/Vodo_BottomUILayer.h"
#include "slots/themes/vodo/Vodo_EffectMain.h"
#include "slots/themes/vodo/Vodo_FrameUILayer.h"
#include "slots/themes/vodo/Vodo_PopUps.h"
#include "slots/themes/vodo/Vodo_PosConf.h"
#include "slots/themes/vodo/Vodo_RandomTable.h"
#include "slots/themes/vodo/Vodo_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

// --- the screen

void Vodo_MainUILayer::onCreate() {
    m_bReplaysLastMusic = m_bHasSilentReplays = true;
    m_bRefusesInOwnBox = true;
    AddPlist("Vodo_word_ui.plist");
    AddPlist("slot_icon_ui.plist");
    AddSlotPicture(this, "vodo_bg_base.jpg", Middle());
    m_pRandomTable = make<Vodo_RandomTable>(this);
    m_pRandomTable->setPosition(Vodo_PosConf::g_ptJPUIPos);
    addChild(m_pRandomTable.get());
    // The first reel stands two cells, 272, to the left, so that the middle one lies on
    // g_ptRollerPos, where the effects are centred too.
    AddReels<Vodo_Roller>(Vodo_PosConf::g_ptRollerPos - Vec2(2 * Vodo::kCellWidth, 0), Vodo::kCellWidth);
    AddFrame(make<Vodo_FrameUILayer>(this), {});
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddEffects(make<Vodo_EffectMain>(this), Vodo_PosConf::g_ptRollerPos);
    AddBottomBar(make<Vodo_BottomUILayer>(this));
    // Everything is hidden until CallBackUserLoginOK. The parts are used without a null check, so
    // this must come after all of them are made.
    ShowParts(false);
    const NearWinStyle nearWin{
        .countsColumns = true, .longer = 120, .sound = "game_scatterlong", .soundDelay = 0.1f};
    m_pNearWin = NearWin::Add(this, nearWin);
}

// The cast relies on onCreate, which adds a Vodo_EffectMain and no other kind.
Vodo_EffectMain& Vodo_MainUILayer::Effects() const {
    return static_cast<Vodo_EffectMain&>(*m_pEffectMain.get());
}

Vodo_FrameUILayer& Vodo_MainUILayer::Frame() const {
    return static_cast<Vodo_FrameUILayer&>(*m_pFrameUILayer.get());
}

void Vodo_MainUILayer::ShowParts(bool visible) {
    for (Node* part : std::initializer_list<Node*>{m_pRandomTable.get(), m_pFrameUILayer.get(),
                                                   m_pTopUILayer.get(), m_pBottomUILayer.get()})
        part->setVisible(visible);
    for (const auto& reel : m_pRoller) reel->setVisible(visible);
}

void Vodo_MainUILayer::NextFramePlayEnterEffect(Ref*) {
    Effects().playEnterEffect();
    Slot_BaseSound::PlayEffectSound("vodo_game_enter");
}

void Vodo_MainUILayer::CallBackUserLoginOK() {
    ShowParts(true);
    Slot_BaseMainUILayer::CallBackUserLoginOK();
}

void Vodo_MainUILayer::initTurnTableItemData() {
    m_pRandomTable->initTurnTableItemData(Logic()->getTotalPlayMoney());
}

// The data has to be renewed first, since the cells are drawn from it.
void Vodo_MainUILayer::refreshTurnTableItem() {
    initTurnTableItemData();
    m_pRandomTable->showTurnTableItem();
}

Vec2 Vodo_MainUILayer::PlaceOfCell(int column, int row) {
    // GetPos counts from the effects' origin, so their position is added to get a place on the
    // screen.
    return Effects().getPosition() + Effects().GetPos(column, row) + Vec2(-15, 0);
}

ISlotFlight* Vodo_MainUILayer::CreateFlyFlag() { return make<Vodo_EffectFlyFlag>(this); }

Node* Vodo_MainUILayer::CreateRules() { return make<Vodo_RuleUILayer>(this); }

// --- the spin

void Vodo_MainUILayer::CallBackGameInfoNotice() {
    Slot_BaseMainUILayer::CallBackGameInfoNotice();
    // Only the data is renewed here. The cells are redrawn in doCheckPopEffect, after the win has
    // been shown.
    initTurnTableItemData();
    m_pBottomUILayer->setFreeSpinNum(Base().iFreeLeft, Base().iFreeTotal, IsFreeSpin());
    // In a free spin the wheel starts as soon as the result is known. In a paid one it waits for
    // ShowResult and a wild on its cell.
    if (IsFreeSpin()) m_pRandomTable->enterTurn(Vodo_GameLogic::m_gameInfo.iWheelIndex);
}

void Vodo_MainUILayer::CallBackRollReBound(int column) {
    const bool isFast = m_iMainUiType == kSpinFastStop;
    // In a fast stop one sound, at the last column, stands for all reels, and scatters aren't
    // announced one by one.
    if (!isFast || column == Columns() - 1) Slot_BaseSound::PlayEffectSound("game_reel_stop");
    if (!isFast) ShowLandedScatters(column);
}

// Scatters are shown while there may still be three. From the second on, the reels behind take their time.
void Vodo_MainUILayer::ShowLandedScatters(int column) {
    if (m_pNearWin->AnnounceScatter(column)) Effects().playItemShowSpeEffect(column, Vodo::kScatter, 0);
    if (m_pNearWin->LightNext(column)) m_pNearWin->HoldReels(column);
}

void Vodo_MainUILayer::ShowResult() {
    // Set before the call below, which would otherwise return at once. If the wheel is turning,
    // the flag stays set for a later call.
    m_bAwaitsWheel = true;
    if (Base().iGameType == kPaidSpin && Rule().getItemId(Vodo::kWheelCell) == kWildSymbol) {
        Effects().playRuleItemShowEffect(Vodo::kMiddleColumn, 0, kWildSymbol);
        m_pRandomTable->enterTurn(Vodo_GameLogic::m_gameInfo.iWheelIndex);
    }
    CallBackExitTurn();
}

void Vodo_MainUILayer::CallBackExitTurn() {
    constexpr float kScatterSeconds = 2;
    // The order of the tests matters: while the wheel turns, the exchange isn't reached and the
    // flag survives. Once it rests, the first call clears the flag and further calls do nothing.
    if (m_pRandomTable->IsTurning() || !std::exchange(m_bAwaitsWheel, false)) return;
    // With three scatters or more, their boxes get two seconds before the lines follow; otherwise
    // the lines come at once.
    if (!ShowScatters(&Vodo_EffectMain::showItemPrizeLine)) return doShowAllLineEffect(0);
    Slot_BaseSound::PlayEffectSound("game_line_win");
    scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, kScatterSeconds);
}

// Takes the effect as a member pointer, so callers choose how the scatters are shown. Answers
// false, and touches nothing, below three scatters.
bool Vodo_MainUILayer::ShowScatters(void (Vodo_EffectMain::*show)(int, int)) {
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    if (result.iScatterCount < Vodo::kScattersToWin) return false;
    doRemoveItemEffect(0);
    for (int cell = 0; cell < kSlotCells; ++cell)
        if (result.iScatterPos[cell] > 0) (Effects().*show)(Effects().ColumnOf(cell), Rule().getItemId(cell));
    return true;
}

// --- its wins

void Vodo_MainUILayer::doShowAllLineEffect(float) {
    const int64_t win = Vodo_GameLogic::m_gameInfo.llWinMoney;
    // The list counts as having lines from two entries on, and as having several from three on in
    // doCheckNextDothing. The two limits belong together.
    const bool hasLines = Rule().getPrizeLines().size() >= 2;
    if (!hasLines && win < 1) return doCheckPopEffect(0);
    float counting = 1, untilBigWin = 0;
    if (hasLines) {
        untilBigWin = ShowLines();
    } else {
        // Coins without lines can come from the wheel alone. The length of the win sound then sets
        // how long the counting lasts and the music pauses.
        counting = PlayWinEffectSound(MultipleOf(win));
        Slot_BaseSound::PauseBackGroundMusic(counting);
    }
    if (win > 0) {
        m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
        PayWin(counting);
        untilBigWin = counting + 1;
    }
    scheduleOnce(&Slot_BaseMainUILayer::doShowBigWinEffect, untilBigWin);
}

float Vodo_MainUILayer::ShowLines() {
    constexpr int kSmallWin = 5;  // prices of a spin
    Effects().ShowAllWins();
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    // A win of exactly five times the price still gets the small sound.
    if (MultipleOf(Vodo_GameLogic::m_gameInfo.llWinMoney) <= kSmallWin)
        Slot_BaseSound::PlayEffectSound("game_smallwin", 0.2f);
    else
        Slot_BaseSound::PlayEffectSound("game_midwin");
    float seconds = 2;
    if (Rule().judgeHave5OfAKind()) {
        Effects().play5OfAKindEffect(seconds);
        Slot_BaseSound::PlayEffectSound("slot_5ofakind_lanterns47");
    }
    return seconds;
}

void Vodo_MainUILayer::doCheckPopEffect(float) {
    // When this answers true, the step is over for now; the method hands itself along as the one
    // to go on with.
    if (doCheckBeginSpinElse(&Vodo_MainUILayer::doCheckPopEffect)) return;
    if (!HasWonBonusGame()) m_pRandomTable->showTurnTableItem();
    Slot_BaseMainUILayer::doCheckPopEffect(0);
}

// Several lines stay together for a while before they take turns.
void Vodo_MainUILayer::doCheckNextDothing(float) {
    constexpr float kSecondsEach = 3;
    // Up to two entries the base's way is enough. Beyond that the lines change every three
    // seconds, starting from index 0, while the checks for the next spin go on.
    if (Rule().getPrizeLines().size() <= 2) return Slot_BaseMainUILayer::doCheckNextDothing(0);
    m_iLineIndex = 0;
    schedule(&Slot_BaseMainUILayer::doShowOneLineEffect, kSecondsEach);
    if (!CheckTurboBetOverTime()) NextCheckPop();
}

void Vodo_MainUILayer::doShowOneLineEffect(float) { Effects().ShowNextLine(m_iLineIndex); }

}  // namespace SLOTCOMMON_NS
