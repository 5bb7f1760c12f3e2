/*
 * Deals whole rounds on a board with a top reel and checks how they end on screen. The dealer
 * keeps the last result as running state: Spin prepares it for a new chain, AddStep writes a grid
 * and its coins into it and makes a step of it, and Round hands out the steps with a check of the
 * bar and the board. Spins must be dealt in order, as each takes its free games from the result
 * before.
 */
#include "tests/slots/families/topreel/TopReelRounds.h"

#include "framework/FormatText.h"
#include "slots/families/tall/Slot_TallIcon.h"
#include "slots/families/topreel/Slot_TopReelMainUILayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

using TallCode::Of;

TopReelGrid TopReelGrid::With(int reel, int place, int code) const {
    TopReelGrid grid = *this;
    grid.reels[reel][place] = code;
    return grid;
}

TopReelGrid TopReelGrid::WithScatters(int count) const {
    TopReelGrid grid = *this;
    // Starts at 1 because reel 0 is the top reel; count must stay below TopReel::kReels.
    for (int reel = 1; reel <= count; ++reel) grid.reels[reel][0] = Of(TopReel::kScatter);
    return grid;
}

// Six columns of six rows make 36 cells. Entries 0 and 30 are disabled, the first of each outer
// column, which leaves 34: five rows in each column and four places on the top reel.
const char* const TopReelGrids::kRules = R"([MAIN]
COL_COUNT = 6
ROW_COUNT = 6
GRID_DISABLES = 1,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,1,0,0,0,0,0
GRID_DISABLES_FREE = 1,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,1,0,0,0,0,0
ITEM_COUNT = 13
USE_WILDS = 0,0,1,1,1,1,1,1,1,1,1,1,1
BASE_NUMS = 3,3,3,3,3,3,3,3,3,3,3,3,3
ITEM_PRIZES_3 = 0,0,2,4,8,16
ITEM_PRIZES_4 = 0,0,2,4,8,16
ITEM_PRIZES_5 = 0,0,2,4,8,16
ITEM_PRIZES_6 = 0,0,2,4,8,16
LINE_MODE = 1
SCATTER_MODE = 1
SCATTER_ID = 0
SCATTER_COLS = 1,1,1,1,1,1
)";

// clang-format off
static TopReelGrid LeftHalf(const std::array<std::vector<int>, 4>& reels,
                            const std::array<std::vector<int>, TopReel::kReels>& flags = {}) {
    // Callers choose the top reel and the first three columns; the other three are fixed. The
    // heights in a column add up to five, as 1 + 2 + 2 in the first of these.
    return {{reels[0], reels[1], reels[2], reels[3],
             {Of(9), Of(12, 2, TallCode::kSilver), Of(7, 2)},
             {Of(8), Of(10, 4)},
             {Of(7), Of(11), Of(8), Of(1), Of(12)}}, flags};
}

const TopReelGrid TopReelGrids::kLoss =
    LeftHalf({{{Of(7), Of(8), Of(9), Of(10)},
               {Of(8), Of(3), Of(9), Of(10), Of(11)}, {Of(9), Of(4, 4)}, {Of(10), Of(5, 2), Of(6, 2)}}});

// Flags go by the places of the grid before. Its threes are at place 0 of the top reel and place 1
// of columns 1 and 3, hence {1}, {0, 1}, {}, {0, 1} in the second grid. The rest moves up in its
// list and new symbols join at the end: 3, 8, 9, 1 becomes 8, 9, 1, 7.
const std::array<TopReelGrid, 3> TopReelGrids::kCascade = {
    LeftHalf({{{Of(3), Of(8), Of(9), Of(1)},
               {Of(8), Of(3), Of(9), Of(10), Of(11)}, {Of(9), Of(4, 4)}, {Of(10), Of(3, 3), Of(0)}}}),
    LeftHalf({{{Of(8), Of(9), Of(1), Of(7)},
               {Of(8), Of(9), Of(10), Of(11), Of(4)}, {Of(9), Of(4, 4)}, {Of(10), Of(0), Of(4), Of(7, 2)}}},
             {{{1}, {0, 1}, {}, {0, 1}}}),
    LeftHalf({{{Of(8), Of(9), Of(7), Of(11)},
               {Of(8), Of(9), Of(10), Of(11), Of(12)}, {Of(9), Of(6, 2), Of(1), Of(5)},
               {Of(10), Of(0), Of(7, 2), Of(11)}}},
             {{{0, 0, 1}, {0, 0, 0, 0, 1}, {0, 1}, {0, 0, 1}}})};

// Here a flag may also be a code, and then the symbol stays and turns into it: the silver three
// becomes a golden five, the golden three a wild, both as high as before. A plain 1 still removes
// the symbol.
const std::array<TopReelGrid, 4> TopReelGrids::kFrames = {
    LeftHalf({{{Of(7), Of(8), Of(9), Of(10)},
               {Of(8), Of(3), Of(9), Of(10), Of(11)}, {Of(9), Of(3, 2, TallCode::kSilver), Of(7, 2)},
               {Of(3), Of(3, 3, TallCode::kGold), Of(11)}}}),
    LeftHalf({{{Of(7), Of(8), Of(9), Of(10)},
               {Of(8), Of(9), Of(10), Of(11), Of(5)}, {Of(9), Of(5, 2, TallCode::kGold), Of(7, 2)},
               {Of(1, 3), Of(11), Of(6)}}},
             {{{}, {0, 1}, {0, Of(5, 2, TallCode::kGold)}, {1, Of(1, 3)}}}),
    LeftHalf({{{Of(7), Of(8), Of(9), Of(10)},
               {Of(8), Of(9), Of(10), Of(11), Of(6)}, {Of(9), Of(1, 2), Of(7, 2)}, {Of(11), Of(6), Of(12, 3)}}},
             {{{}, {0, 0, 0, 0, 1}, {0, Of(1, 2)}, {1}}}),
    LeftHalf({{{Of(7), Of(8), Of(9), Of(10)},
               {Of(8), Of(9), Of(10), Of(11), Of(12)}, {Of(9), Of(7, 2), Of(4, 2)}, {Of(11), Of(12, 3), Of(5)}}},
             {{{}, {0, 0, 0, 0, 1}, {0, 1}, {0, 1}}})};
// clang-format on

// --- the dealer

TopReelDealer& TopReelDealer::Spin(const std::vector<Deal>& chain) {
    // Decided once, before any step is added, so free games won by a paid spin don't turn its own
    // refills into free ones.
    const bool isFree = m_last.iFreeLeft > 0;
    m_last.iResultType = isFree;
    m_last.iFreeLeft -= isFree;
    m_last.llTotalWin = 0;
    AddStep(chain.front(), isFree ? TopReel::kFreeSpin : TopReel::kPaidSpin);
    for (const Deal& deal : std::span(chain).subspan(1))
        AddStep(deal, isFree ? TopReel::kFreeRefill : TopReel::kPaidRefill);
    return *this;
}

void TopReelDealer::AddStep(const Deal& deal, int state) {
    for (int entry = 0; entry < TopReel::kEntries; ++entry) {
        const size_t reel = entry / TopReel::kRows, place = entry % TopReel::kRows;
        const auto &codes = deal.grid.reels[reel], &flags = deal.grid.flags[reel];
        m_last.iRollerLen[reel] = static_cast<int>(codes.size());
        // Places beyond the end of the list are set to 0, or codes of a longer reel dealt before
        // would remain.
        m_last.iResult[entry] = place < codes.size() ? codes[place] : 0;
        m_last.iPosFlags[entry] = place < flags.size() ? flags[place] : 0;
    }
    const bool isFree = TopReel::IsFree(state);
    m_last.iSeverState = state;
    m_last.iMultiple = deal.multiple;
    m_last.iFreeLeft += deal.freeSpins;
    m_last.iFreeTotal += deal.freeSpins;
    m_last.llStepWin = deal.win;
    m_last.llTotalWin += deal.win;
    if (isFree) m_last.llFreeWin += deal.win;
    m_won += deal.win;
    // A paid chain that wins free games starts their sum afresh: with its own coins if the trigger
    // counts, else with nothing.
    if (!isFree && m_last.iFreeLeft > 0) m_won = m_last.llFreeWin = m_countsTrigger ? m_last.llTotalWin : 0;
    // A paid step with a win books 0, and the one without a win books the total, so a paid chain
    // has to end on a grid that wins nothing.
    m_steps.push_back(Spun(isFree, m_last, isFree ? deal.win : deal.win > 0 ? 0 : m_last.llTotalWin));
    if (TopReel::IsRefill(state)) m_steps.back().comeBack = Greeting(Base(state));
    // Comes last to replace the greeting of a refill: once the chain is over with free games left,
    // the player returns to a free spin.
    if (deal.win == 0 && m_last.iFreeLeft > 0) m_steps.back().comeBack = Greeting(Base(TopReel::kFreeSpin));
}

TopReelBaseInfo TopReelDealer::Base(int state) const {
    TopReelBaseInfo base{.stBase = InFreeGames(m_last.iFreeLeft, m_last.iFreeTotal, m_last.llFreeWin),
                         .iSeverState = state,
                         .iMultiple = m_last.iMultiple,
                         .llTotalWin = m_last.llTotalWin,
                         .llStepWin = m_last.llStepWin};
    std::memcpy(base.iResult, m_last.iResult, sizeof(base.iResult));
    std::memcpy(base.iRollerLen, m_last.iRollerLen, sizeof(base.iRollerLen));
    return base;
}

// Each symbol of the last result is seen once and in its place: by its picture, or by a skeleton.
static void NeedBoardOfResult(ThemePlayer& player) {
    const auto& screen = player.Screen<Slot_TopReelMainUILayer>();
    auto& effects = static_cast<Slot_BaseEffectMain&>(*screen.m_pEffectMain.get());
    for (int cell = 0; cell < TopReel::kShape.Cells(); ++cell) {
        const auto need = [&](bool holds, const char* what) {
            player.Need(holds, FormatText("cell %d %s", cell, what));
        };
        const TallSymbol* symbol = Slot_TopReelLogic::m_gNowResInfo.At(cell);
        const auto* effect = effects.Cells().At<SkeletonAnimation>(cell);
        need(symbol || !effect, "is empty and has no effect");
        if (!symbol) continue;
        const int id = TallCode::SymbolOf(symbol->code);
        const Slot_TallIcon* icon = screen.IconAt(cell);
        need(icon && icon->getIconId() == id && icon->getCellCount() == symbol->height, "has its symbol");
        need(icon->isVisible() != (effect && HasArt(effect)), "is seen once");
        // Symbols above kWildSymbol have no effect, for which SymbolAt has to give -1.
        need(effects.Cells().SymbolAt(cell) == (id <= kWildSymbol ? id : -1), "has the effect of its symbol");
        const Vec2 middle = effects.convertToWorldSpace(effects.PlaceOf(cell));
        need(icon->getChildren().front()->convertToWorldSpaceAR({}).distance(middle) < 1, "is in its place");
        need(!effect || effect->convertToWorldSpaceAR({}).distance(middle) < 1, "has its effect there");
    }
}

ThemeRound TopReelDealer::Round(const std::string& name, bool resumes) const {
    ThemeRound round{name, m_steps};
    for (ThemeStep& step : round.steps)
        if (!resumes || &step == &round.steps.back()) step.comeBack.clear();
    // Takes the sum by value, so the check can outlive the dealer, which is a temporary in
    // WinningTrigger.
    round.check = [won = m_won](ThemePlayer& player) {
        const int64_t shown = player.Screen().m_pBottomUILayer->GetShowMoney();
        player.Need(shown == won, FormatText("the bar shows %d; it has %d", won, shown));
        NeedBoardOfResult(player);
    };
    return round;
}

ThemeRound WinningTrigger(bool countsTrigger) {
    const auto& grids = TopReelGrids::kCascade;
    // The trigger wins 240 and the free game 480, so the bar ends at 720 when the trigger counts
    // and at 480 when it doesn't.
    return TopReelDealer(countsTrigger)
        .Spin({{grids[1].WithScatters(3), 240}, {grids[2].WithScatters(3), 0, 1}})
        .Spin({{grids[1], 480}, {grids[2]}})
        .Round("winning_trigger");
}

std::vector<int> RequestKinds(ThemePlayer& player, size_t count) {
    constexpr size_t kKindAt = 28;
    const std::vector<std::string> requests = player.house.room.Messages(kSlotStartReq);
    std::vector<int> kinds;
    // The room must have had at least count requests, as last() can't take more than there are.
    for (const std::string& request : std::span(requests).last(count)) {
        ByteReader reader(AsBytes(request));
        reader.Seek(kKindAt);
        kinds.push_back(reader.Read<int32_t>());
    }
    return kinds;
}

}  // namespace SLOTCOMMON_NS
