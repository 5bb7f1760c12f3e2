/*
 * Builds Vozo's screen and leads a round across it, from the stopping reels through the pick for a
 * jackpot to the free games. What the room said is read from the statics of Vozo_GameLogic at each
 * step rather than copied here. A jackpot passes from the pick layer to its win window, and its
 * money stays in the logic until the coins land. Whatever shows that sum must therefore read it
 * before TakeJackpot.
 */
#include "slots/themes/vozo/Vozo_MainUILayer.h"

#include <algorithm>

#include "slots/effects/NearWin.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/vozo/Vozo_BonusGameLayer.h"
#include "slots/themes/vozo/Vozo_EffectMain.h"
#include "slots/themes/vozo/Vozo_FrameUILayer.h"
#include "slots/themes/vozo/Vozo_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

using Vozo_BottomUILayer = Slot_BaseBottomUILayer;

namespace {

// Columns count from 0, so scatters matter up to the fourth reel and bonus symbols up to the
// fifth.
constexpr int kLastScatterColumn = 3, kLastBonusColumn = 4;

// How many columns up to this one have the symbol.
int ColumnsUpTo(int column, const SlotColumns& columns) {
    // An entry counts when it is exactly 1. The column itself is included: for column 2 the span
    // holds columns 0, 1 and 2.
    return static_cast<int>(std::ranges::count(std::span(columns).first(column + 1), 1));
}

// In the history and for sharing, the jackpots follow the three big wins.
int JackpotAsKindOfWin() {
    // The mini, 1, becomes 4 and the grand, 4, becomes 7; a jackpot of 0 is clamped to the mini.
    // The plus makes a copy, since std::clamp takes references and the field sits in a packed
    // struct.
    return 3 + std::clamp<int>(+Vozo_GameLogic::m_gameInfo.iJackpot, Vozo::kMini, Vozo::kGrand);
}

}  // namespace

// --- the screen

Vozo_MainUILayer::Vozo_MainUILayer() : ChoiceGame_MainUILayer(VozoStyle()) {}

void Vozo_MainUILayer::onCreate() {
    for (const char* sheet :
         {"lanterns47_frame_u.plist", "vozo_frame_ui.plist", "vozo_sprite_ui.plist", "vozo_word_ui.plist"})
        AddPlist(sheet);
    AddBackground();
    // The reels start 332 left of the middle, which is two cells of 166, as two of the five
    // columns lie on either side of the central one.
    AddReels<Vozo_Roller>({Middle().x - 332, 338}, Vozo::kCellWidth);
    AddFrame(make<Vozo_FrameUILayer>(this), {Middle().x, 356});
    AddEffects(make<Vozo_EffectMain>(this), {Middle().x, 338});
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBulletins();
    AddBottomBar(Vozo_BottomUILayer::create(this, {.spinSound = "vozo_click", .stopSound = {}}));
    // Exactly two scatters are wanted: with scatters in columns 0 and 1 this holds at column 1,
    // and at column 2 unless the third lands there.
    m_pScatterNearWin = AddNearWin([](int column) {
        return column < kLastScatterColumn &&
               ColumnsUpTo(column, Rule().getSlotPrizeResult().iScatterCols) == 2;
    });
    // Unlike the scatters', this test stays true after the third symbol, because a further bonus
    // symbol doesn't end it.
    m_pBonusNearWin = AddNearWin(
        [](int column) { return ColumnsUpTo(column, Rule().getSlotPrizeResult().iBonusCols) >= 2; });
}

void Vozo_MainUILayer::CallBackUserLoginOK() {
    PointAtRules();
    ChoiceGame_MainUILayer::CallBackUserLoginOK();
}

// --- the spin

void Vozo_MainUILayer::CallBackGameInfoNotice() {
    ChoiceGame_MainUILayer::CallBackGameInfoNotice();
    // This follows the base's handling of the notice. During free games it is also what keeps the
    // multiples current, as ShowFreeGameScene sets them just on leaving.
    m_pFrameUILayer->setWildMultiples(Vozo_GameLogic::m_gameInfo.iWildMultiple, IsFreeSpin());
}

void Vozo_MainUILayer::CallBackRollReBound(int column) {
    Slot_BaseSound::PlayEffectSound("vozo_reel_stop");
    // After a fast stop the reels make their sound, but nothing is lit or held.
    if (m_iMainUiType == kSpinFastStop) return;
    const Slot_BasePrizeResult& result = Rule().getSlotPrizeResult();
    ShowLanding(column, ChoiceGame::kScatter, result.iScatterCols, kLastScatterColumn,
                *m_pScatterNearWin.get());
    // No scatter counts after this column, so their near win ends here whether or not the third
    // came. That of the bonus symbols may still hold the last reel.
    if (column == kLastScatterColumn) m_pScatterNearWin->End();
    ShowLanding(column, Vozo::kBonus, result.iBonusCols, kLastBonusColumn, *m_pBonusNearWin.get());
}

// A symbol is shown if those landed plus the columns to come can still reach the number needed.
// With three needed, a first bonus symbol in column 3 gives 1 + 1 and stays plain, while a second
// one there gives 2 + 1 and is shown. Past the last column the difference would be negative, so it
// is held at 0.
void Vozo_MainUILayer::ShowLanding(int column, int symbol, const SlotColumns& columns, int lastColumn,
                                   NearWin& nearWin) {
    const int landed = ColumnsUpTo(column, columns);
    const int toCome = std::max(lastColumn - column, 0);
    if (columns[column] > 0 && landed + toCome >= ChoiceGame::kScattersToWin)
        ShowLanded(column, symbol, landed);
    if (!nearWin.Follows(column)) return;
    nearWin.LightNext(column);
    nearWin.HoldReels(column);
}

// With three or more bonus symbols the frame's effect gets one second to itself before the lines.
// The 0 in the direct call stands in for the time that the scheduler would pass.
void Vozo_MainUILayer::ShowResult() {
    if (Rule().getSlotPrizeResult().iBonusCount < Vozo::kBonusesToPick) return doShowAllLineEffect(0);
    m_pFrameUILayer->playEnterBonusEffect();
    scheduleOnce(&Slot_BaseMainUILayer::doShowAllLineEffect, 1);
}

// --- free games

int Vozo_MainUILayer::FreeGamesWon() const { return Vozo_GameLogic::m_baseInfo.iFreeWon; }

float Vozo_MainUILayer::ShowFreeGameTrigger(bool isAdded) {
    const float seconds = ChoiceGame_MainUILayer::ShowFreeGameTrigger(isAdded);
    // The base answers how long its trigger lasts. At 0 the loop ends before its first cell, so no
    // scatter is animated; otherwise the same time goes back to the caller.
    for (int cell = 0; seconds > 0 && cell < kSlotCells; ++cell)
        if (Rule().getSlotPrizeResult().iScatterPos[cell] > 0)
            Effects().playItemShowEffect(Effects().ColumnOf(cell), Rule().getItemId(cell));
    return seconds;
}

Node* Vozo_MainUILayer::CreateFreeGameEnter(int) { return make<Vozo_EffectFreeGameEnter>(this); }

void Vozo_MainUILayer::GoOnWithFreeGames() {
    Local().m_bFreeGameAdd ? doShowAddFreeGame(0) : CallBackEnterFreeGame();
}

void Vozo_MainUILayer::ShowFreeGameScene(bool on) {
    ChoiceGame_MainUILayer::ShowFreeGameScene(on);
    // The totem changes on entering and on leaving. The multiples go back to 1 just on leaving,
    // since in free games they come with the room's notice.
    m_pFrameUILayer->setWildTotem(FreeGamesWon(), on);
    if (!on) m_pFrameUILayer->setWildMultiples(1, false);
}

Node* Vozo_MainUILayer::CreateResult(int spins, int64_t win, float tuneSeconds) {
    return make<Vozo_EffectFreeGameWin>(this, spins, win, tuneSeconds);
}

// --- the jackpots

// One that has been won stays on its plate until it's paid.
void Vozo_MainUILayer::CallBackJPInfoNotice() {
    if (Logic()->getBonusMoney() == 0) m_pFrameUILayer->setBonusGrand(Vozo_GameLogic::m_baseInfo.llGrandPool);
}

bool Vozo_MainUILayer::HasWonBonusGame() { return Vozo_GameLogic::m_gameInfo.iJackpot > 0; }

void Vozo_MainUILayer::CallBackEnterBonusGame() {
    // An earlier layer is closed before the pointer is overwritten, so two picks never lie on top
    // of each other.
    Close(m_pBonusLayer);
    m_pBonusLayer = make<Vozo_BonusGameLayer>(this);
    AddInMiddle(m_pBonusLayer.get());
    Slot_BaseSound::PlayBackGroundMusic("vozo_bonus_bgm", true);
}

void Vozo_MainUILayer::CallBackBonusInfoNotice() {
    CallBackUpdateFrame();
    // The cast relies on CallBackEnterBonusGame having put a Vozo_BonusGameLayer there. Without a
    // layer the frame is still updated.
    if (m_pBonusLayer) static_cast<Vozo_BonusGameLayer*>(m_pBonusLayer.get())->StartRotation();
}

void Vozo_MainUILayer::CallBackExitBonusGame() {
    constexpr float kQuickCount = 2.5f;
    // The money is read here and not taken: it remains due until CallBackFirstFlyEnd. The count
    // lasts as long as the tune, or 2.5 seconds when GetFastAutoTips() is 1.
    const int64_t money = Logic()->getBonusMoney();
    const float tune = PlayLongTune(true);
    Close(m_pBonusLayer);
    Close(m_pBonusWin);
    m_pBonusWin = make<Vozo_EffectBonusWin>(this, +Vozo_GameLogic::m_gameInfo.iJackpot, money,
                                            GetFastAutoTips() == 1 ? kQuickCount : tune);
    AddInMiddle(m_pBonusWin.get());
    SlotWinHistory::add(Player().m_iGameID, JackpotAsKindOfWin(), money, 0);
}

void Vozo_MainUILayer::CallBackGetBonusGameMoney() {
    CallBackScreenShot(Logic()->getBonusMoney(), 0, JackpotAsKindOfWin(), true, 0);
}

void Vozo_MainUILayer::CallBackFirstFlyEnd(int flight) {
    if (flight != kBonusCoins) return ChoiceGame_MainUILayer::CallBackFirstFlyEnd(flight);
    // Pays when the first coins arrive. TakeJackpot clears what is due and answers it, so it comes
    // before the frame is updated.
    AddWin(Vozo_GameLogic::TakeJackpot());
    CallBackUpdateFrame();
}

void Vozo_MainUILayer::CallBackAllFlyEnd(int flight) {
    ChoiceGame_MainUILayer::CallBackAllFlyEnd(flight);
    if (flight != kBonusCoins) return;
    // The pick had its own music, so the usual one returns first. Then the check for pop-ups goes
    // on to whatever else the round has won.
    PlayMusic();
    doCheckPopEffect(0);
}

}  // namespace SLOTCOMMON_NS
