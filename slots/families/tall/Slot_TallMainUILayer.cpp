#include "slots/families/tall/Slot_TallMainUILayer.h"

#include "slots/families/tall/Slot_TallIcon.h"
#include "slots/framework/reels/Slot_BaseHeightenedRoller.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

static CascadeStyle WithTallSymbols(CascadeStyle style) {
    style.hasTallSymbols = true;
    return style;
}

Slot_TallMainUILayer::Slot_TallMainUILayer(const TallBoard& latest, const CascadeStyle& style)
    : Slot_CascadeMainUILayer(WithTallSymbols(style)), m_shown(latest.Shape()), m_latest(latest) {}

// --- the board

std::vector<int> Slot_TallMainUILayer::ScatterCells() const {
    std::vector<int> cells;
    for (int reel = 0; reel < std::ssize(m_pRoller); ++reel)
        for (const TallSymbol& symbol : SymbolsOf(reel))
            if (TallCode::SymbolOf(symbol.code) == TallCode::kScatter) cells.push_back(symbol.cell);
    return cells;
}

int Slot_TallMainUILayer::WaysOfColumns(int last) const {
    int ways = 1;
    for (int column = 0; column <= last; ++column) ways *= static_cast<int>(m_shown.Column(column).size());
    return ways;
}

Slot_TallIcon* Slot_TallMainUILayer::IconAt(int cell) const {
    for (const auto& reel : m_pRoller)
        for (int place = 0; reel && place < reel->ResultCount(); ++place)
            if (reel->CellOf(place) == cell) return static_cast<Slot_TallIcon*>(reel->ResultIcon(place));
    return nullptr;
}

void Slot_TallMainUILayer::HideSymbol(int cell) {
    if (Slot_TallIcon* icon = IconAt(cell)) icon->setVisible(false);
}

void Slot_TallMainUILayer::GiveResult() {
    m_shown = m_latest;
    for (int reel = 0; reel < std::ssize(m_pRoller); ++reel) {
        auto* roller = Reel<Slot_BaseHeightenedRoller>(reel);
        roller->SetSymbols(SymbolsOf(reel));
        roller->setResultFlag(reel, Logic()->m_iResultFlag);
    }
}

void Slot_TallMainUILayer::doShowActCoinEffect(float) {
    for (const auto& reel : m_pRoller) reel->setItemFlag(0);
    Slot_CascadeMainUILayer::doShowActCoinEffect(0);
}

// --- the fall

std::vector<int> Slot_TallMainUILayer::Landings() const {
    return m_shown.FallMapTo(m_latest, [this](int cell) { return Vanishes(cell); });
}

void Slot_TallMainUILayer::MarkWhatGoes() {
    m_vcLandings = Landings();
    for (int cell = 0; cell < std::ssize(m_vcLandings); ++cell)
        if (Slot_TallIcon* icon = IconAt(cell)) icon->setEliminateFlag(m_vcLandings[cell] < 0);
}

void Slot_TallMainUILayer::doDownEffect(float) {
    MarkWhatGoes();
    Slot_CascadeMainUILayer::doDownEffect(0);
}

}  // namespace SLOTCOMMON_NS
