// A room for the cases of themes with orbs, and the rounds that all of them have.
#pragma once

#include "framework/FormatText.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/families/orbs/OrbRecords.h"
#include "tests/slots/themes/CascadeRounds.h"
#include "tests/slots/themes/MultiplierGrid.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

// With a whole pay table for the scatter and for symbol 5, which never wins.
inline const std::string kOrbRules = std::string(kMultiplierRules) + R"(SCATTER_PRIZES = 0,0,0,3,5,100
ITEM_PRIZES_5 = 0,0,0,0,0,0,0,7,7,11,11,29,29
)";

// Deals a round. A chain is booked at its end.
template <class BaseInfo = OrbBaseInfo, class GameInfo = OrbGameInfo>
class OrbDealer {
public:
    static constexpr int kMaxMultiple = 100;
    struct Deal {
        std::vector<MultiplierGrid> chain;
        int multiple = 0, freeSpins = 0;
        int64_t scatterWin = 0, gridWin = 60;
        int64_t maxWin = 0;  // the last grid reaches it, though it wins
    };

    static BaseInfo Base(const GameInfo& left = {}, const std::vector<OrbWinItem>& wins = {}) {
        BaseInfo base{.stBase = InFreeGames(left.iFreeGameLeft, left.iFreeGameTotal, left.llFreeGameWin),
                      .stLeft = {.iEliminate = left.iEliminate,
                                 .llStepWin = left.llStepWin,
                                 .llSpinWin = left.llSpinWin,
                                 .iFreeMultiple = left.iFreeMultiple,
                                 .iWinItemCount = static_cast<int>(wins.size()),
                                 .iFreeGameEnterNum = 3,
                                 .iFreeGameAddNum = 1}};
        std::ranges::copy(left.iResult, base.stLeft.iLastResult);
        std::ranges::copy(left.iBonusValue, base.stLeft.iLastBonusValue);
        std::copy_n(wins.begin(), std::min<int>(wins.size(), kOrbWinItems), base.stWinItem);
        if constexpr (requires { base.iMaxWinMultiple; }) base.iMaxWinMultiple = kMaxMultiple;
        return base;
    }

    OrbDealer& Spin(const Deal& spin) {
        m_info.iGameType = m_info.iFreeGameLeft > 0;
        m_info.iFreeGameLeft -= m_info.iGameType;
        m_info.llSpinWin = 0;
        m_wins.clear();
        for (int index = 0; index < std::ssize(spin.chain); ++index) AddStep(spin, index);
        return *this;
    }

    // In the end the bar shows so many coins. The player may come back after these steps.
    ThemeRound Round(const std::string& name, int64_t shown, std::initializer_list<int> cuts = {}) {
        for (const int cut : cuts) m_steps[cut] = m_steps[cut].ComeBack(m_greetings[cut]).Tap({"BtnConfirm"});
        return {name, m_steps, EndsWithWin(shown)};
    }

private:
    void AddStep(const Deal& spin, int index) {
        const MultiplierGrid& grid = spin.chain[index];
        const bool isLast = index + 1 == std::ssize(spin.chain);
        std::ranges::copy(grid.symbols, m_info.iResult);
        std::ranges::copy(grid.values, m_info.iBonusValue);
        std::ranges::transform(grid.symbols, m_info.iWinFlag, [&](int id) { return id == grid.winner; });
        m_info.iEliminate = index;
        m_info.llStepWin = grid.winner >= 0 ? spin.gridWin : 0;
        m_info.llSpinWin += m_info.llStepWin;
        if (grid.winner >= 0) m_wins.push_back({grid.winner, 8});
        const int64_t booked = End(isLast ? spin : Deal());
        m_steps.push_back(Spun(m_info.iGameType, m_info, booked));
        m_greetings.push_back(Base(m_info, m_wins));
    }

    // Answers what the spin pays; nothing before its last grid.
    int64_t End(const Deal& spin) {
        const bool isFree = m_info.iGameType == 1;
        m_info.iMultiple = spin.multiple;
        if (isFree) m_info.iFreeMultiple += spin.multiple;
        const int times = spin.multiple == 0 ? 1 : isFree ? m_info.iFreeMultiple : spin.multiple;
        int64_t paid = spin.chain.empty() ? 0 : m_info.llSpinWin * times + spin.scatterWin;
        if (spin.maxWin > 0) paid = spin.maxWin;
        m_info.llScatterWin = spin.scatterWin;
        m_info.llSpinWin += spin.scatterWin;
        m_info.iFreeGameAdd = spin.freeSpins;
        m_info.iFreeGameTotal += spin.freeSpins;
        m_info.iFreeGameLeft += spin.freeSpins;
        if (isFree) m_info.llFreeGameWin += paid;
        if constexpr (requires { m_info.llTotalWin; }) {
            m_info.llTotalWin = paid;
            m_info.llMaxWin = spin.maxWin;
        }
        return paid;
    }

    alignas(8) GameInfo m_info = {};
    std::vector<OrbWinItem> m_wins;
    std::vector<BaseInfo> m_greetings;
    std::vector<ThemeStep> m_steps;
};

namespace OrbGrids {

using Grid = MultiplierGrid;
using MultiplierBoard::kMultiplier;
using MultiplierBoard::kScatter;

inline std::vector<Grid> TwoWins(const Grid& first = Grid::First()) {
    return {first, first.Second(), first.Second().Third()};
}

// Eight 4s on these cells win, and then nothing.
inline std::vector<Grid> OneWin(const Grid& others = Grid::Loss(),
                                std::initializer_list<int> cells = {0, 1, 5, 6, 10, 15, 20, 25}) {
    Grid grid = others.With(cells, 4);
    grid.winner = 4;
    return {grid, grid.Third()};
}

}  // namespace OrbGrids

// "loss", "free games", "free games without scatters", "scatters and an orb", "no orb" and "long chain".
template <class Dealer>
std::vector<ThemeRound> OrbRounds() {
    using namespace OrbGrids;
    using Screen = Slot_BaseMainUILayer;
    const Grid loss = Grid::Loss(), trigger = loss.With({2, 8, 17, 27}, kScatter);

    // The spin that wins them is paid at once. Their multiplier grows to 5 and 15, and rests without an orb.
    ThemeRound free = Dealer()
                          .Spin({.chain = OneWin(trigger), .freeSpins = 3, .scatterWin = 450})
                          .Spin({OneWin(loss.With({13}, kMultiplier, 5)), 5})
                          .Spin({.chain = OneWin(loss.With({2, 8, 27}, kScatter).With({19}, kMultiplier, 10)),
                                 .multiple = 10,
                                 .freeSpins = 1,
                                 .scatterWin = 30})
                          .Spin({OneWin()})
                          .Spin({{loss}})
                          .Round("free games", 300 + 930 + 60, {0, 1, 3, 4, 6});
    std::vector<ThemeStep>& steps = free.steps;
    steps[1] =
        steps[1].Show("free_games", "Four scatters win free spins.", Opened(&Screen::m_pFreeGameEnter));
    steps[5] = steps[5].Show("free_spin", "The multiplier of the free games has flown ahead of the new one.",
                             Seen("pMultiple"), 0.4f);
    steps[8] = steps[8].Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 3.9f);

    std::vector<Grid> chain(7, OneWin().front());
    chain.push_back(OneWin().back());
    return {Dealer().Spin({{loss}}).Round("loss", 0),
            free,
            Dealer()
                .Spin({{loss}, 0, 1})
                .Spin({{loss}, 0, 1})
                .Spin({OneWin()})
                .Round("free games without scatters", 60),
            Dealer()
                .Spin({.chain = {trigger.With({13}, kMultiplier, 8)}, .multiple = 8, .scatterWin = 450})
                .Round("scatters and an orb", 450),
            Dealer().Spin({OneWin(), 3}).Round("no orb", 180),
            Dealer().Spin({chain}).Round("long chain", 420, {6})};
}

// The bag is open, for props that are worth 50.
inline void OpenBagOfProps() {
    Slot_BaseGameLogic::shareGameLogic()->m_bJbdjOpen = true;
    JbdjModel::getInstance()->m_vcJbdjInfo = {{.iPropID = 1001, .llValue = 50}};
}

// The round "no orb" wins 180, of which a prop goes into the bag. When it's played again, nothing falls.
inline void PlayWithBag(ThemePlayer& player, ThemeRound round) {
    constexpr int64_t kPaid = 180 - 50;
    OpenBagOfProps();
    ThemeStep& last = round.steps.back();
    last.coins = kPaid;
    last = last.After(RoomMessage(kSlotPropBagNum, Packed(int32_t{1}, int32_t{1001}, int32_t{1}, kPaid)));
    for (const ThemeRound& next : {round, player.Round("no orb")}) {
        player.Play(next);
        next.check(player);
    }
}

// The rows of the win list from the first on, such as "8:60 8:60".
inline std::string WinListOf(ThemePlayer& player) {
    std::string rows;
    for (const RefPtr<Node>& row : player.stage.Find("Layout")->getChildren()) {
        const auto textOf = [&](int index) {
            return static_cast<const Label&>(*row->getChildren()[index]).getString();
        };
        rows += FormatText("%s%s:%s", rows.empty() ? "" : " ", textOf(1), textOf(2));
    }
    return rows;
}

inline void AwaitText(ThemePlayer& player, const std::string& name, const std::string& text) {
    player.Await([&] { return player.stage.Find(name) && player.stage.TextOf(name) == text; },
                 name + " reads " + text);
}

// For an outline: the small pictures of the symbols that win.
inline std::string SmallIcons(const std::string& frame, const std::vector<std::string>& captions) {
    return FormatText("  %s 44x34 \"%s\" #286090\n  %s 44x34 \"%s\" #608088\n", FormatText(frame, 3),
                      captions[3], FormatText(frame, 4), captions[4]);
}

}  // namespace SLOTCOMMON_NS
