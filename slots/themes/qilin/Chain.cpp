// How Qilin shows the wins of a chain, changes symbols in frames, and lets the others fall.
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/effects/TrailFlight.h"
#include "slots/families/cascade/FallMap.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/qilin/Qilin_EffectTotalWin.h"
#include "slots/themes/qilin/Qilin_FrameUILayer.h"
#include "slots/themes/qilin/Qilin_GameLogic.h"
#include "slots/themes/qilin/Qilin_Icon.h"
#include "slots/themes/qilin/Qilin_MainUILayer.h"
#include "slots/themes/qilin/Qilin_Roller.h"

namespace SLOTCOMMON_NS {

CascadeStep Qilin_MainUILayer::StepOfResult() const {
    return {Qilin_GameLogic::m_gameInfo.iStep, Qilin_GameLogic::m_gameInfo.llStepWin};
}

bool Qilin_MainUILayer::IsKnownCode(int code) {
    // Negative codes pass without being taken apart; the others are judged by their symbol alone,
    // whatever their frame.
    return code < 0 || TallCode::SymbolOf(code) <= Qilin::kLastSymbol;
}

// --- the win

float Qilin_MainUILayer::ShowStepWin() {
    constexpr float kEachColumn = 0.1f, kMultiplying = 0.95f;
    Slot_BaseSound::PlayEffectSound("qilin_symbol_win");
    Effects().SetXiaoChuBlackColor();
    float seconds = 1;
    for (const int cell : Winners()) {
        // Cells are numbered column by column, so the division gives the column, and the winners
        // of one column start together.
        const float delay = kEachColumn * (cell / Qilin::kRows);
        // The last winner sets the time, which relies on Winners() being in rising order: if it
        // ends in column 4, the result is 1.4 s.
        seconds = 1 + delay;
        RunLater(this, delay, [this, cell] {
            HideSymbol(cell);
            Effects().ShowSymbolItemAni(cell);
        });
    }
    const CascadeStep step = Step();
    const int multiple = IsFreeSpin() ? Qilin_GameLogic::StepMultiple() : 1;
    // The step's win already contains the multiple, so the box first shows the win without it: 600
    // at x3 appears as 200 until the multiple has landed. A multiple of 0 shows 0 and is not
    // divided by.
    m_pTotalWin->SetWinMoneyKuang(multiple > 0 ? step.win / multiple : 0);
    // With nothing to multiply the win is counted right away. Otherwise that waits for the
    // flight's arrival, and the step lasts 0.95 s longer.
    if (multiple == 1) {
        CountStepWin(step);
        return seconds;
    }
    FlyMultiple(seconds, multiple, step.win);
    return seconds + kMultiplying;
}

// From the middle of the wheel into the win box. Until then the wheel alone shows it.
void Qilin_MainUILayer::FlyMultiple(float delay, int multiple, int64_t win) {
    Label* label = Label::createWithBMFont("Slot_qilin_fg_num.fnt", FormatText("x%d", multiple));
    label->setName("flying multiple");
    label->setOpacity(0);
    // The label exists at once but stays invisible until the flight sets off after the same delay;
    // the fade of 0 s then sets its opacity in one go.
    label->runAction(Sequence::create(DelayTime::create(delay), FadeTo::create(0, 100)));
    const auto multiply = [this, multiple, win] {
        Slot_BaseSound::PlayEffectSound(kFlightSound);
        m_pBottomUILayer->setTotalWin(win, 0.4f);
        m_pTotalWin->SetWinMoneyKuang(win, multiple);
    };
    FlyWithTrail(this, {.from = Frame().getPosition() + Vec2(452, 18),
                        .to = m_pTotalWin->getPosition(),
                        .delay = delay,
                        .ease = TrailFlight::kSquareIn,
                        .cargo = label,
                        .endScale = 0.6f,
                        .onArrival = multiply});
}

// --- the removal

bool Qilin_MainUILayer::Vanishes(int cell) const {
    // A winner in a frame does not leave its cell empty, so a column whose winners are all framed
    // loses nothing.
    return m_last.Wins(cell) && TallCode::FrameOf(m_last.codes[cell]) == TallCode::kNoFrame;
}

std::vector<int> Qilin_MainUILayer::Landings() const {
    // Gives for a cell of the shown grid the one in m_latest where its symbol comes to lie, which
    // is how RemoveWinner finds a successor.
    return Qilin_GameLogic::Landings(m_shown, m_last.wins, m_latest);
}

float Qilin_MainUILayer::RemoveWinners() {
    constexpr float kFlickering = 1;
    const bool flickers = Effects().StartUpDate(m_last.Winners());
    RunStep(&Qilin_MainUILayer::EndFlicker, kFlickering);
    Slot_BaseSound::PlayEffectSound("qilin_symbol_clear");
    for (const int cell : m_last.Winners()) {
        // Winners in silver frames flicker for a second before they change; the others go at once.
        if (TallCode::FrameOf(m_last.codes[cell]) == TallCode::kSilver)
            RunLater(this, kFlickering, [this, cell] { RemoveWinner(cell); });
        else
            RemoveWinner(cell);
    }
    Effects().RemoveXiaoChuBlackColor();
    // With flickering, the silver winners change only after 1 s, so the step leaves them another
    // 0.53 s.
    return flickers ? 1.53f : 1;
}

// One in a silver frame becomes what the refill has in its place.
void Qilin_MainUILayer::RemoveWinner(int cell) {
    const TallSymbol* successor = m_latest.At(Landings()[cell]);
    Effects().playItemShowEliminateEffect(cell, successor ? TallCode::SymbolOf(successor->code) : kEmptyCell);
    Qilin_Icon* icon = QilinAt(cell);
    // The icon is looked up when this runs, which for silver is a second later, and may be
    // missing. Winners without a silver frame get the effect alone.
    if (!icon || !successor || icon->getIconKind() != TallCode::kSilver) return;
    icon->setIcon(successor->code);
    icon->setIconOpz();
    // ShowStepWin has hidden the winner, so its successor has to be made visible again.
    icon->setVisible(true);
}

// The room has counted the step all the same.
void Qilin_MainUILayer::SkipRemoval() {
    if (IsFreeSpin()) Frame().SetMultiple();
    Slot_TallMainUILayer::SkipRemoval();
}

// --- the fall

void Qilin_MainUILayer::doDownEffect(float) {
    // An awaited fall has two parts: the survivors drop first, and CallBackDownAniNearWinEnd lets
    // the rest follow. It needs exactly kScattersOfNearWin scatters and does not happen in free
    // games.
    const bool isAwaited = !IsFreeSpin() && std::ssize(ScatterCells()) == kScattersOfNearWin;
    if (IsFreeSpin()) Frame().SetMultiple();
    m_bAwaitedFall = false;
    MarkWhatGoes();
    // Has to come before the drop, while the places on the reels still match those of SymbolsOf.
    SplitGoldenWinners();
    if (isAwaited)
        DropSurvivors([this] { CallBackDownAniNearWinEnd(); });
    else
        Slot_CascadeMainUILayer::doDownEffect(0);
    Effects().HandOverWilds(m_vcFallMap);
}

void Qilin_MainUILayer::SplitGoldenWinners() {
    for (int column = 0; column < Qilin::kColumns; ++column) {
        const std::span<const TallSymbol> symbols = SymbolsOf(column);
        // Goes from the last place down, so that a change which shifts the places above it leaves
        // those still to come alone. An empty column starts at -1 and is skipped.
        for (int place = static_cast<int>(symbols.size()) - 1; place >= 0; --place) {
            const TallSymbol& symbol = symbols[place];
            if (m_last.Wins(symbol.cell) && TallCode::FrameOf(symbol.code) == TallCode::kGold)
                Reel<Qilin_Roller>(column)->ChangeIconToWild(place);
        }
    }
}

bool Qilin_MainUILayer::LosesSymbols(int column) const {
    for (int row = 0; row < Qilin::kRows; ++row)
        if (Vanishes(column * Qilin::kRows + row)) return true;
    return false;
}

// Of the columns that lose symbols the right one begins. An awaited fall begins on the left, and takes its
// time.
void Qilin_MainUILayer::DropReels(bool onlyTheRest) {
    for (int column = 0; column < Qilin::kColumns; ++column) {
        int earlier = 0;
        // Counts the losing columns that go before this one. If columns 1 and 3 lose symbols, the
        // usual delays are 3 for column 1 and 0 for column 3; in an awaited fall they are 10 and
        // 60. Columns that lose nothing get 0.
        for (int other = 0; other < Qilin::kColumns; ++other)
            earlier += (m_bAwaitedFall ? other < column : other > column) && LosesSymbols(other);
        const int delay = m_bAwaitedFall ? 10 + 50 * earlier : 3 * earlier;
        Reel<Qilin_Roller>(column)->PrepareFall(LosesSymbols(column) ? delay : 0,
                                                m_bAwaitedFall ? 0 : Qilin::kCellHeight);
    }
    Slot_TallMainUILayer::DropReels(onlyTheRest);
}

// What stays has fallen, and the scatters among it wait for a fourth one.
void Qilin_MainUILayer::CallBackDownAniNearWinEnd() {
    RestartSound("qilin_scatter_nearhit2");
    // Scatters that the refill brings are left out, as they have not fallen yet.
    for (const int cell : ValuedScatters())
        if (!IsRefilled(m_vcFallMap, cell)) ShowScatter(cell, Qilin_EffectMain::kAwaitsFall);
    Effects().SetNearWinBlackColor(Qilin::kColumns);
    RunLater(this, 1.25f, [this] {
        Effects().RemoveNearWinBlackColor();
        for (int column = 0; column < Qilin::kColumns; ++column)
            if (LosesSymbols(column)) Effects().SetNearWinAni(column);
        // Set before the fall, because DropReels reads it to choose the slow delays from left to
        // right.
        m_bAwaitedFall = true;
        // Calls the base's version: the one of this class would mark and split the winners again
        // and clear the flag just set.
        Slot_CascadeMainUILayer::doDownEffect(0);
    });
}

// The highest symbol is the last one of its column.
void Qilin_MainUILayer::CallBackFallBound(int column, int place) {
    if (place == Reel(column)->ResultCount() - 1) Effects().RemoveNearWinAni(column);
}

void Qilin_MainUILayer::doDownEndAni(float) {
    // Takes away what CallBackFallBound has not, whichever columns were lit.
    for (int column = 0; column < Qilin::kColumns; ++column) Effects().RemoveNearWinAni(column);
    // The lines come from the grid as it is now shown, and are set before the base goes on with
    // the chain.
    SetLine(m_shown.Ways());
    Slot_TallMainUILayer::doDownEndAni(0);
}

}  // namespace SLOTCOMMON_NS
