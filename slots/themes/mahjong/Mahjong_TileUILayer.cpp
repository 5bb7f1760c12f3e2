/*
 * Builds the shared parts of the screen and carries a spin from its start to the showing of its
 * result. Places, sounds and delays come from the MahjongStyle of the game, which is kept by
 * reference and so has to outlive the screen. ScatterCells feeds the near win, the landing effects
 * and the idle ones alike. A near win sets m_iNearWinOn while the reels roll; PauseAfterStop turns
 * that into m_fWinDelay, and the steps after the stop wait that much longer.
 */
#include "slots/themes/mahjong/Mahjong_TileUILayer.h"

#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mahjong/Mahjong_EffectTotalWin.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Mahjong_TileUILayer::Mahjong_TileUILayer(const MahjongStyle& look)
    : Slot_CascadeMainUILayer({.chainText = 3,
                               .hasGoldFrames = true,
                               .checksBetLock = look.checksBetLock,
                               .recountsReplays = true,
                               .bigWinSilences = true,
                               .ruleTips = Vec2(-585, 37)}),
      m_look(look) {}

// The cast is unchecked. It holds because AddTileEffects hands over a Mahjong_EffectMain, so this
// can't be called before that.
Mahjong_EffectMain& Mahjong_TileUILayer::Effects() const {
    return static_cast<Mahjong_EffectMain&>(*m_pEffectMain.get());
}

Mahjong_TileFrame& Mahjong_TileUILayer::Frame() const {
    return static_cast<Mahjong_TileFrame&>(*m_pFrameUILayer.get());
}

// --- the screen

void Mahjong_TileUILayer::AddBackground() {
    for (const std::string& sheet : m_look.sheets) AddPlist(sheet);
    m_pBgSprite = AddSlotPicture(this, m_look.background, Middle());
}

void Mahjong_TileUILayer::AddMultipliers(Mahjong_TileFrame* frame) {
    AddFrame(frame, {});
    frame->SetScaleBet(0, false);
}

void Mahjong_TileUILayer::AddTileEffects() {
    AddEffects(make<Mahjong_EffectMain>(this, m_look), Middle());
    // Reels go into suspense once two scatters are in sight up to the column asked for.
    m_pNearWin = NearWin::Add(this,
                              {.follows = [this](int column) { return ScatterCells(column).size() >= 2; },
                               .longer = 180,
                               .longerByColumn = 90,
                               .nextRollTime = 150},
                              [this](int column) { ShowNearWin(column); });
    SilenceAtFastStop(this, m_look.sounds.nearWin);
}

void Mahjong_TileUILayer::AddWinFrame() {
    m_pTotalWin = make<Mahjong_EffectTotalWin>(m_look);
    m_pTotalWin->setPosition(Middle().x, m_look.winFrame.height);
    addChild(m_pTotalWin.get());
}

std::string Mahjong_TileUILayer::MusicName(bool freeGame) const {
    return freeGame ? m_look.sounds.freeGameMusic : m_look.sounds.music;
}

// On Mahjong2's board, column 1 and row 2 give (-213 + 87, 348 - 2 * 95) = (-126, 158) from the
// middle, before any shift of an outer column.
Vec2 Mahjong_TileUILayer::PlaceOfCell(int column, int row) {
    const MahjongStyle::Board& board = m_look.board;
    return Middle() + board.firstCoin + Vec2(board.coinStep.x * column, board.coinStep.y * row) +
           (board.IsOuter(column) ? board.outerCoinShift : Vec2());
}

// --- the spin

void Mahjong_TileUILayer::resetRoll() {
    m_pTotalWin->SetWinMoneyKuang(0);
    Slot_CascadeMainUILayer::resetRoll();
}

int Mahjong_TileUILayer::TakeSpin(int unitBet, int betNum) {
    // The base class goes first, as its answer tells whether the multipliers start over in the
    // looks of free games and the counter needs a new number.
    const int kind = Slot_CascadeMainUILayer::TakeSpin(unitBet, betNum);
    Frame().SetScaleBet(0, kind == kFreeSpin);
    if (kind == kFreeSpin) Frame().SetFreeGameTimes(Base().iFreeLeft, Mahjong_TileFrame::kSet);
    return kind;
}

std::vector<int> Mahjong_TileUILayer::ScatterCells(int lastColumn) const {
    const int rows = m_look.board.rows;
    std::vector<int> cells;
    // Cells are numbered column by column: with six rows, cell 13 is row 1 of column 2. Row 0 of
    // each column is left out, as it is not in sight.
    for (int cell = 0; cell < (lastColumn + 1) * rows; ++cell)
        if (cell % rows > 0 && Rule().getSlotPrizeResult().iScatterPos[cell] == 1) cells.push_back(cell);
    return cells;
}

void Mahjong_TileUILayer::CallBackRollReBound(int column) {
    Slot_BaseSound::PlayEffectSound(m_look.sounds.reelDown);
    // After the last reel there is nothing left to wait for, so its scatters land without
    // suspense.
    const bool isNear = IsNearHit(column) && column < Mahjong::kColumns - 1;
    for (const int cell : ScatterCells(column)) {
        if (cell / m_look.board.rows != column) continue;
        Effects().playItemShowSpeEffect(
            cell, isNear ? Mahjong_EffectMain::kNearLanding : Mahjong_EffectMain::kLanding);
    }
    m_pNearWin->HoldReels(column);
    m_pNearWin->SlowNextReel(column);
    m_pNearWin->LightNext(column);
}

// It lasts until all reels are at rest, also after a fast stop.
void Mahjong_TileUILayer::ShowNearWin(int column) {
    if (column == NearWin::kOff) return;
    Effects().playColLightEffect(column);
    // The first call of a near win darkens for its own column, later ones add the column before
    // theirs. Columns 2 and 3 in turn give SetNearWinBlackColor(2), then addNearWinBlackColor(2).
    if (std::exchange(m_iNearWinOn, true)) return Effects().addNearWinBlackColor(column - 1);
    Effects().SetNearWinBlackColor(column);
}

float Mahjong_TileUILayer::PauseAfterStop() {
    // Taking the flag back here lets the next spin begin without a near win.
    if (!std::exchange(m_iNearWinOn, false)) return 0;
    Effects().RemoveNearWinBlackColor();
    m_fWinDelay = m_look.winAfterNearWin;
    return m_look.restAfterNearWin;
}

void Mahjong_TileUILayer::doShowActCoinEffect(float) {
    // The delay is read but not used up here; ShowResult sets it back to 0.
    RunLater(this, m_fWinDelay + 0.1f, [this] { Slot_CascadeMainUILayer::doShowActCoinEffect(0); });
}

void Mahjong_TileUILayer::ShowResult() {
    // With a delay of 0.2 the lines wait 0.4 seconds, without a near win 0.2.
    RunStep(&Mahjong_TileUILayer::doShowAllLineEffect, std::exchange(m_fWinDelay, 0) + 0.2f);
}

void Mahjong_TileUILayer::initScatterEffectType(Mahjong_EffectMain::ScatterKind kind) {
    const int rows = m_look.board.rows;
    for (const int cell : ScatterCells(Mahjong::kColumns - 1)) Effects().playItemShowSpeEffect(cell, kind);
    for (int cell = 0; cell < Mahjong::kColumns * rows; ++cell)
        if (cell % rows > 0 && Rule().getItemId(cell) == kWildSymbol) Effects().ShowWildEffectLoop(cell);
}

}  // namespace SLOTCOMMON_NS
