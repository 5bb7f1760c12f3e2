/*
 * Fills in the steps of a cascade spin for this theme, while the base class decides when they run.
 * A fall shows its win, takes the winners off the reels, puts up a banner, and then lifts the veil
 * and sends a gem to the frame. The number of gems is the index of the step, and sounds, slots and
 * banners all follow from it. The methods share the result in Roma_GameLogic and the reels, frame
 * and effects that onCreate adds, so onCreate must have run before them.
 */
#include "slots/themes/roma/Roma_MainUILayer.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/roma/Roma_BottomUILayer.h"
#include "slots/themes/roma/Roma_EffectMain.h"
#include "slots/themes/roma/Roma_FrameUILayer.h"
#include "slots/themes/roma/Roma_Gems.h"
#include "slots/themes/roma/Roma_Roller.h"
#include "slots/themes/roma/Roma_RuleUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Roma_MainUILayer::Roma_MainUILayer()
    : Slot_CascadeMainUILayer(
          {.keepsStripOnResume = true, .bigWinSilences = true, .ruleTips = Vec2(-585, 37)}) {}

// The cast holds because onCreate adds exactly this type. There is no check for null, so it may be
// used only while the effects exist.
Roma_EffectMain& Roma_MainUILayer::Effects() const {
    return static_cast<Roma_EffectMain&>(*m_pEffectMain.get());
}

Roma_FrameUILayer& Roma_MainUILayer::Frame() const {
    return static_cast<Roma_FrameUILayer&>(*m_pFrameUILayer.get());
}

// --- the screen

void Roma_MainUILayer::onCreate() {
    constexpr int kFirstSymbols[Roma::kCells] = {6, 6, 6, 5, 5, 5, 4, 4, 4, 3, 3, 3, 2, 2, 2};
    for (const char* sheet : {"lanterns47_frame_u.plist", "Roma_symbol_ui.plist", "Roma_frame_ui.plist",
                              "Roma_word_ui.plist", "zezo_words.plist"})
        AddPlist(sheet);
    m_pBgSprite = AddSlotPicture(this, "RomaX_basegame_bg.jpg", Middle());
    AddFrame(make<Roma_FrameUILayer>(this), Middle());
    AddReels<Roma_Roller>(Middle() + Vec2(-324.42f, -23), Roma::kColumnStep, kFirstSymbols);
    for (const auto& reel : m_pRoller) reel->setScale(1.03f);
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Roma_BottomUILayer>(this));
    AddEffects(make<Roma_EffectMain>(this), Middle());
}

Node* Roma_MainUILayer::CreateRules() { return make<Roma_RuleUILayer>(this); }

// --- the spin

int Roma_MainUILayer::TakeSpin(int unitBet, int betNum) {
    // The gems of the last chain go before a new spin is taken. The collector is there only at
    // times, and it's told the number after the base class has taken the spin, so that it shows
    // what is left then.
    Frame().ClearLanBaoshi();
    const int kind = Slot_CascadeMainUILayer::TakeSpin(unitBet, betNum);
    if (m_pLianxiaoJindu) m_pLianxiaoJindu->CallBackChangeFreeTimes(Base().iFreeLeft);
    return kind;
}

void Roma_MainUILayer::stopRoll() {
    for (const auto& reel : m_pRoller) reel->stopRoll(true);
}

void Roma_MainUILayer::doShowActCoinEffect(float) {
    // The qualified name calls the base class directly. A plain call would come back here and wait
    // again without end.
    RunLater(this, 0.1f, [this] { Slot_CascadeMainUILayer::doShowActCoinEffect(0); });
}

Vec2 Roma_MainUILayer::PlaceOfCell(int column, int row) {
    // Row 0 is the top one. Column 2, row 1 comes to {-10.855, -1} from the middle.
    return Middle() + Vec2(Roma::kColumnStep * column - 334.275f, 139 - 140.0f * row);
}

// --- its chain

CascadeStep Roma_MainUILayer::StepOfResult() const {
    // The gems serve as the index of the step, which is what Gems() gives back.
    return {Roma_GameLogic::m_gameInfo.iLanbaoshiNum, Roma_GameLogic::m_gameInfo.lStepWin};
}

bool Roma_MainUILayer::IsKnownCode(int code) { return code >= 0 && code <= Roma::kLastSymbol; }

void Roma_MainUILayer::doShowAllLineEffect(float) {
    // A full number of lives marks a grid that opens the arena, so its bonus symbols come before
    // its wins. With fewer lives the usual way is taken.
    if (Roma_GameLogic::m_gameInfo.iBonusLeft == Roma::kLives) return ShowBonusSymbols();
    Slot_CascadeMainUILayer::doShowAllLineEffect(0);
}

float Roma_MainUILayer::ShowStepWin() {
    constexpr int kFirstWithLight = 5;
    const Roma_GameInfo& result = Roma_GameLogic::m_gameInfo;
    Slot_BaseSound::StopAllEffectSound();
    // From the fourth gem on, which wins free games, another sound is played.
    Slot_BaseSound::PlayEffectSound(Gems() >= Roma::kGemsForFreeGames ? "romax_symbol_wincombo4"
                                                                      : "romax_symbol_win");
    Effects().SetBlackColor();
    if (result.lTotalWin > result.lStepWin)  // the arena's win stays on the bar
        m_pBottomUILayer->setTotalWin(result.lStepWin, 1);
    else
        CountStepWin(Step());
    // Cells run down each column in turn: cell 7 is column 2, row 1.
    for (int cell = 0; cell < Roma::kCells; ++cell) {
        if (Rule().getSlotPrizeResult().iWinPos[cell] != 1) continue;
        const int column = cell / Roma::kRows, row = cell % Roma::kRows, symbol = result.iItems[cell];
        Effects().playMyItemShowEffect(column, row, symbol);
        // Symbols 5 to 8 get a light as well as their motion.
        if (symbol >= kFirstWithLight) Effects().playMyItemLightEffect(column, row, symbol);
    }
    return IsFast() ? 0.7f : 1.4f;
}

// The room tells which go, and bonus symbols go with them.
SlotCells Roma_MainUILayer::WinningCells() const {
    // These can differ from the cells that ShowStepWin lights, which come from the rules' iWinPos.
    // A bonus symbol counts here whatever iEliminate says of it.
    const Roma_GameInfo& result = Roma_GameLogic::m_gameInfo;
    SlotCells cells = {};
    for (int cell = 0; cell < Roma::kCells; ++cell)
        cells[cell] = result.iEliminate[cell] == 1 || result.iItems[cell] == Roma::kBonusSymbol;
    return cells;
}

float Roma_MainUILayer::RemoveWinners() {
    Slot_BaseSound::PlayEffectSound("romax_symbol_clear");
    for (const int cell : m_last.Winners()) {
        TakeOffReel(cell);
        Effects().playItemShowEliminateEffect(cell / Roma::kRows, cell % Roma::kRows, m_last.codes[cell]);
    }
    // The banner before it stays in its last pose until this replaces it.
    Replace(m_pCombo, make<Roma_Combo>(m_last.step.win, Gems()));
    // This falls due before the 0.93 or 1.33 s returned below are over.
    scheduleOnce(&Roma_MainUILayer::RemoveEffectColor, 0.37f);
    return IsFast() ? 0.93f : 1.33f;
}

void Roma_MainUILayer::RemoveEffectColor(float) {
    Effects().RemoveBlackColor();
    const int gems = Gems();
    if (gems < 1) return;
    // The sounds are numbered by gem, and further ones repeat that of the last slot. Gem 3 flies
    // to slot 2, because slots count from 0, while an eighth has no slot and only appears.
    Slot_BaseSound::PlayEffectSound(FormatText("romax_symbol_diamond1_%d", std::min(gems, Roma::kGemSlots)));
    if (gems > Roma::kGemSlots) return Replace(m_pLanZSCX, make<Roma_LanZSCX>());
    Replace(m_pLanZSFly, make<Roma_LanZSFly>(this, gems - 1));
}

// The flying gem has just removed its picture, so the frame's takes its place without a gap.
void Roma_MainUILayer::CallBackLanBsFlyEnd() { Frame().SetLanbaoshiNum(Gems()); }

void Roma_MainUILayer::doDownEffect(float) {
    doRemoveItemEffect(0);
    Slot_CascadeMainUILayer::doDownEffect(0);
}

void Roma_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Roma_MainUILayer::doCheckPopEffect)) return;
    Slot_BaseSound::StopAllEffectSound();
    if (Gems() >= 1) Slot_BaseSound::PlayEffectSound("romax_spin_clearend");
    // Has to be set before the base class goes on. The pause is 0.3 s while free games are left,
    // and 1 s otherwise.
    m_fFreeGamePause = Base().iFreeLeft > 0 ? 0.3f : 1;  // their result waits longer
    Slot_CascadeMainUILayer::doCheckPopEffect(0);
}

}  // namespace SLOTCOMMON_NS
