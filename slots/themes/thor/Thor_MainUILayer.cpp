#include "slots/themes/thor/Thor_MainUILayer.h"

#include <algorithm>

#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/thor/Thor_EffectMain.h"
#include "slots/themes/thor/Thor_FrameUILayer.h"
#include "slots/themes/thor/Thor_GameLogic.h"
#include "slots/themes/thor/Thor_PopUps.h"
#include "slots/themes/thor/Thor_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Thor_MainUILayer::Thor_MainUILayer()
    : Slot_CascadeMainUILayer({.chainText = 3,
                               .scattersToWin = 4,
                               .hasTallSymbols = true,
                               .recountsReplays = true,
                               .bigWinSilences = true,
                               .ruleTips = Vec2(-585, 37)}) {}

Thor_EffectMain& Thor_MainUILayer::Effects() const {
    return static_cast<Thor_EffectMain&>(*m_pEffectMain.get());
}

Thor_FrameUILayer& Thor_MainUILayer::Frame() const {
    return static_cast<Thor_FrameUILayer&>(*m_pFrameUILayer.get());
}

Thor_Roller& Thor_MainUILayer::ReelAt(int reel) const { return *Reel<Thor_Roller>(reel); }

// --- the screen

void Thor_MainUILayer::onCreate() {
    for (const char* sheet :
         {"thor_symbol_ui.plist", "thor_frame_ui.plist", "thor_zhuanpan_ui.plist", "slot_wordUI_thor.plist"})
        AddPlist(sheet);
    m_pBgSprite = AddSlotPicture(this, "thor_basegame_bj.jpg", Middle());
    AddFrame(make<Thor_FrameUILayer>(this), Middle() + Vec2(0, -8));
    AddReel(make<Thor_Roller>(this), 0, Middle() + Vec2(0, 250));
    for (int reel = 1; reel < Thor::kReels; ++reel)
        AddReel(make<Thor_Roller>(this), reel, Middle() + Vec2(Thor::kColumnDistance * reel - 520, -39));
    m_iLandedColumns = Thor::kColumns;
    ShowWays();
    AddEffects(make<Thor_EffectMain>(this), Middle() + Vec2(0, -8));
    AddBulletins();
    AddTopBar(Slot_BaseTopUILayer::create(this));
    AddBottomBar(make<Thor_BottomUILayer>(this));
    m_pRules = make<Thor_RuleUILayer>(this);
}

void Thor_MainUILayer::ShowWays() {
    int ways = m_iLandedColumns > 0;
    for (int column = 0; column < m_iLandedColumns; ++column)
        ways *= ReelAt(column + 1).ResultCount() + (column >= 1 && column <= Thor::kTopCells);
    Frame().SetLineNum(ways);
}

// --- the spin

void Thor_MainUILayer::startRoll() {
    m_iLandedColumns = 0;
    ShowWays();
    Slot_CascadeMainUILayer::startRoll();
}

std::optional<std::vector<int>> Thor_MainUILayer::Survivors(int column) const {
    if (Step().index < 1 || m_last.codes.empty()) return std::nullopt;
    std::vector<int> codes;
    for (int cell = (column + 1) * Thor::kRows - 1; cell > column * Thor::kRows; --cell)
        if (m_last.codes[cell] != kEmptyCell && !m_last.Wins(cell)) codes.push_back(m_last.codes[cell]);
    return codes;
}

void Thor_MainUILayer::GiveResult() {
    const TallBoard& board = Thor_GameLogic::shareGameLogic()->Board();
    ReelAt(0).SetTopReel(board.TopReel());
    for (int column = 0; column < Thor::kColumns; ++column)
        ReelAt(column + 1).SetColumn(board.Column(column), Survivors(column));
    for (int reel = 0; reel < Thor::kReels; ++reel) ReelAt(reel).setResultFlag(reel, Logic()->m_iResultFlag);
}

int Thor_MainUILayer::ShowScatters(int reel) {
    const TallBoard& board = Thor_GameLogic::shareGameLogic()->Board();
    int scatters = 0;
    for (const TallSymbol& symbol : reel == 0 ? board.TopReel() : board.Column(reel - 1)) {
        if (Thor::SymbolOf(symbol.code) != Thor::kScatter || Rule().judgeGridDisabled(symbol.cell)) continue;
        Effects().ShowScatter(symbol.cell, symbol.code - Thor::kFirstLetter);
        ++scatters;
    }
    return scatters;
}

void Thor_MainUILayer::CallBackRollReBound(int reel) {
    if (m_iMainUiType == kSpinAsked) return;  // a resumed grid is just there
    if (reel > 0) {
        m_iLandedColumns = std::max(m_iLandedColumns, reel);
        ShowWays();
    } else if (const int hammer = Thor::HammerColumn(Thor_GameLogic::m_gameInfo.iResult, 2)) {
        Effects().playDaChuiEffectHengCx(hammer);
        Slot_BaseSound::PlayEffectSound("thor_hammer_show");
    }
    if (ShowScatters(reel) > 0) Slot_BaseSound::PlayEffectSound("thor_scatter_show");
}

// Scatters of the later columns get the time to finish their show.
float Thor_MainUILayer::PauseAfterStop() {
    const auto later = std::span(Rule().getSlotPrizeResult().iScatterCols).subspan(2, Thor::kColumns - 2);
    return std::ranges::count(later, 1) > 0 ? 1.5f : 0;
}

// --- activity coins

void Thor_MainUILayer::doShowActCoinEffect(float) {
    RunLater(this, 0.1f, [this] {
        ReelAt(Thor::kColumns).setItemFlag(0);  // one more than the rules know
        Slot_CascadeMainUILayer::doShowActCoinEffect(0);
    });
}

// In a column they set off from the cell above their own.
Vec2 Thor_MainUILayer::PlaceOfCell(int column, int row) {
    constexpr float kLifts[] = {-38, 0, 13, 26, 32, 36};
    const int symbols = std::clamp(ReelAt(column % Thor::kColumns + 1).ResultCount(), Thor::kLeastSymbols,
                                   Thor::kMostSymbols);
    const Vec2 shift = row == 0 ? Vec2(-15, 12) : Vec2(-12, kLifts[symbols - Thor::kLeastSymbols]);
    return Effects().getPosition() + Thor::CellPlace(column, std::max(row - 1, 0), symbols) + shift;
}

}  // namespace SLOTCOMMON_NS
