#include "tests/slots/themes/CascadeRounds.h"

#include "framework/FormatText.h"
#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTCOMMON_NS {

namespace {

// Deals the spins of one round, and books each when its chain is over.
class ChainDealer {
public:
    enum Grid { kFirstWin, kSecondWin, kNoWin, kTwoScatters, kScatters };
    struct Deal {
        Grid grid;
        int freeSpins = 0;  // that are won with it
        // Changes what is told of it.
        std::function<void(CascadeState&)> twist = {};
    };
    explicit ChainDealer(const CascadeGame& game) : m_game(game) {}

    ChainDealer& Spin(const std::vector<Deal>& chain) {
        m_state.gameType = m_state.freeLeft > 0;
        m_state.freeLeft -= m_state.gameType;
        m_state.spinWin = 0;
        for (int index = 0; index < std::ssize(chain); ++index) AddStep(chain[index], index);
        if (m_state.gameType == 1) m_earlierFalls += static_cast<int>(chain.size()) - 1;
        return *this;
    }

    // The player may come back after any step but the last. In the end the bar shows all that he has won.
    ThemeRound Round(const std::string& name, bool resumes = false) {
        ThemeRound round{name, m_steps};
        for (ThemeStep& step : round.steps)
            if (!resumes || &step == &round.steps.back()) step.comeBack.clear();
        round.check = EndsWithWin(m_won);
        return round;
    }

private:
    void AddStep(const Deal& deal, int index) {
        CascadeState& state = m_state;
        state.grid = m_game.grids[std::min(deal.grid, kNoWin)];
        const int scatters = deal.grid == kScatters ? 3 : deal.grid == kTwoScatters ? 2 : 0;
        for (int i = 0; i < scatters; ++i) state.grid[m_game.newCells[i]] = 0;
        state.index = index;
        state.multiple = m_game.multipleOf(state.gameType == 1, index, m_earlierFalls);
        state.win = deal.grid < kNoWin ? CascadeGame::kGridWin * state.multiple : 0;
        state.freeLeft += deal.freeSpins;
        state.freeTotal += deal.freeSpins;
        if (deal.twist) deal.twist(state);
        state.spinWin += state.win;

        const int64_t booked = state.win > 0 ? 0 : state.spinWin;
        m_won += booked;
        if (state.freeTotal > 0) state.freeWin += booked;
        if (state.win == 0 && state.gameType == 0) state.multiple = 1;
        m_steps.push_back(Asked(kSlotStartReq, state.gameType, m_game.result(state), booked));
        m_steps.back().comeBack = m_game.greeting(state);
    }

    const CascadeGame& m_game;
    CascadeState m_state;
    std::vector<ThemeStep> m_steps;
    int m_earlierFalls = 0;
    int64_t m_won = 0;
};

ThemeRound TwoWins(const CascadeGame& game) {
    using enum ChainDealer::Grid;
    ThemeRound round = ChainDealer(game).Spin({{kFirstWin}, {kSecondWin}, {kNoWin}}).Round("two wins", true);
    round.steps[0] = round.steps[0].Show(
        "win", "Three symbols win; the one in a golden frame will turn wild.", ReelsStopped(), 0.6f);
    round.steps[2] = round.steps[2].Show("cascade", game.chainLine, game.chainSight, game.chainSeconds);
    return round;
}

// They are announced in the middle of a chain, and so is one more.
ThemeRound FreeGames(const CascadeGame& game) {
    using enum ChainDealer::Grid;
    using Screen = Slot_BaseMainUILayer;
    ThemeRound round = ChainDealer(game)
                           .Spin({{kSecondWin, 2}, {kScatters}})
                           .Spin({{kFirstWin}, {kSecondWin}, {kNoWin}})
                           .Spin({{kSecondWin, 1}, {kScatters}})
                           .Spin({{kSecondWin}, {kNoWin}})
                           .Round("free games", true);
    std::vector<ThemeStep>& steps = round.steps;
    steps[1] = steps[1].Show("free_games", game.freeGameLine, Opened(&Screen::m_pFreeGameEnter));
    steps[4] = steps[4].Show("free_spin", "A chain in free games.", game.chainSight, game.chainSeconds);
    steps[6] =
        steps[6].Show("more_free_games", "Three scatters add a spin.", Opened(&Screen::m_pAddFreeGame), 0.7f);
    steps[8] = steps[8].Show("free_win", "The free games are over.", Opened(&Screen::m_pFreeGameWin), 5);
    return round;
}

// A win that the rules don't find, a code that is no symbol, and an answer that claims to be a first grid.
ThemeRound UselessAnswers(const CascadeGame& game) {
    using enum ChainDealer::Grid;
    ThemeRound round =
        ChainDealer(game)
            .Spin({{kNoWin, 0, [](CascadeState& state) { state.win = 90; }},
                   {kFirstWin, 0, [&](CascadeState& state) { state.grid[game.idleCell] = 777; }},
                   {kSecondWin},
                   {kNoWin, 0, [](CascadeState& state) { state.index = 0; }}})
            .Round("useless answers");
    round.isRecorded = false;
    return round;
}

}  // namespace

BaseInfoBase CascadeState::Bets() const {
    BaseInfoBase bets = InFreeGames(freeLeft, freeTotal, freeWin);
    bets.iGameType = gameType;
    return bets;
}

std::vector<ThemeRound> CascadeRounds(const CascadeGame& game) {
    using enum ChainDealer::Grid;
    const auto reachMax = [](CascadeState& state) {
        state.maxWin = CascadeGame::kMaxWin;
        state.win = state.maxWin - state.spinWin - state.freeWin;
    };
    const std::vector<ChainDealer::Deal> highest = {{kFirstWin}, {kSecondWin, 0, reachMax}, {kNoWin}};
    return {ChainDealer(game).Spin({{kNoWin}}).Round("loss"),
            TwoWins(game),
            ChainDealer(game).Spin({{kTwoScatters}}).Round("near win"),
            FreeGames(game),
            ChainDealer(game)
                .Spin({{kNoWin, 1}})
                .Spin({{kNoWin, 1}})
                .Spin({{kSecondWin}, {kNoWin}})
                .Round("bought free games"),
            ChainDealer(game).Spin(highest).Round("highest win"),
            ChainDealer(game).Spin({{kScatters, 3}}).Spin(highest).Round("highest win in free games"),
            UselessAnswers(game)};
}

std::string GoldFrameOutline(const std::string& skeleton, int width, int height) {
    return FormatText(R"(
picture %s.png %dx%d " " #ffd020
text %s.atlas
  %s.png
  0 0 %d %d gold
text %s.skel
  {"slots":[{"name":"gold","attachment":"gold"}]}
)",
                      skeleton, width, height, skeleton, skeleton, width, height, skeleton);
}

std::function<void(ThemePlayer&)> EndsWithWin(int64_t won) {
    return [won](ThemePlayer& player) {
        const int64_t shown = player.Screen().m_pBottomUILayer->GetShowMoney();
        player.Need(shown == won, FormatText("the bar shows %d; it has %d", won, shown));
        NeedWholeBoard(player);
    };
}

void NeedWholeBoard(ThemePlayer& player) {
    auto& effects = static_cast<Slot_BaseEffectMain&>(*player.Screen().m_pEffectMain.get());
    for (const auto& reel : player.Screen().m_pRoller) {
        for (int place = 0; place < reel->ResultCount(); ++place) {
            const int cell = reel->CellOf(place);
            const int symbol = Slot_BaseGameLogic::shareGameLogic()->GameRule().getItemId(cell);
            const Slot_BaseIcon* picture = reel->ResultIcon(place);
            const auto* effect = effects.Cells().At<SkeletonAnimation>(cell);
            const auto need = [&](bool holds, const char* what) {
                player.Need(holds, FormatText("cell %d %s", cell, what));
            };
            need(picture->getIconId() == symbol, "has its symbol on the reel");
            need(picture->isVisible() != (effect && HasArt(effect)), "is seen once");
            if (!effect) continue;
            need(effects.Cells().SymbolAt(cell) == symbol, "has the effect of its symbol");
            need(effect->convertToWorldSpaceAR({}).distance(picture->convertToWorldSpaceAR({})) < 1.5f,
                 "has its effect on its picture");
        }
    }
}

}  // namespace SLOTCOMMON_NS
