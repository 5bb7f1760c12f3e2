#include "slots/families/tall/Slot_TallRoller.h"

#include <algorithm>

#include "slots/families/tall/Slot_TallMainUILayer.h"
#include "slots/families/tall/TallCode.h"

namespace SLOTCOMMON_NS {

Slot_TallRoller::Slot_TallRoller(Slot_BaseMainUILayer* screen, const Slot_RollerStyle& style,
                                 const Strip& strip)
    : Slot_BaseHeightenedRoller(screen, style), m_strip(strip) {
    for (const char digit : strip.symbols) m_symbols.push_back(digit <= '9' ? digit - '0' : digit - 'a' + 10);
}

Slot_RollerStyle Slot_TallRoller::SixRows(float width, float rowHeight, int rollTime) {
    Slot_RollerStyle style = UsualStyle(6, width, rowHeight, 0.15f);
    style.liftSteps = 4;
    style.rollSpeed = 0.75f * rowHeight;
    style.rollTime = rollTime;
    style.rollTimeAdd = 8;
    style.skipsUnseen = true;
    style.fall = {.speed = 0.1f,
                  .speedLess = 0,
                  .speedGain = 6,
                  .maxSpeed = 28.4f,
                  .hop = style.hop,
                  .hopSpeed = style.bounceSpeed,
                  .above = 172};
    return style;
}

// --- the symbols

void Slot_TallRoller::onEnter() {
    std::vector<TallSymbol> first;
    for (int foot = 0; foot < m_style.rows; foot += first.back().height) {
        const int code = Dressed(m_symbols[first.size()], m_style.rows - foot);
        first.push_back({.code = code, .height = TallCode::HeightOf(code), .cell = -1});
    }
    SetSymbols(first);
    Slot_BaseHeightenedRoller::onEnter();
}

int Slot_TallRoller::Dressed(int symbol, int rows) const {
    const bool mayBeTall = m_strip.hasTallOnes && symbol > kWildSymbol;
    const int height = mayBeTall ? std::min(Random::between(1, TallCode::kTallest), rows) : 1;
    return TallCode::Of(symbol, height, m_strip.hasFrames && height > 1 ? Random::between(0, 1) : 0);
}

int Slot_TallRoller::getItemRandId() {
    const int symbol = NextOf(m_symbols);
    const bool isKeptOut = symbol == TallCode::kScatter && m_iRollState != kRolling;
    return Dressed(isKeptOut ? m_strip.inPlaceOfScatter : symbol, m_style.rows);
}

void Slot_TallRoller::ShowPassing(Slot_BaseIcon* icon) {
    Slot_BaseHeightenedRoller::ShowPassing(icon);
    icon->setLocalZOrder(--m_iZOrder);
}

void Slot_TallRoller::ShowResult(Slot_BaseIcon* icon, int place) {
    constexpr int kInFront = 50;
    Slot_BaseHeightenedRoller::ShowResult(icon, place);
    icon->setLocalZOrder(icon->getIconId() <= kWildSymbol ? kInFront : -place);
}

// --- the fall

void Slot_TallRoller::PrepareFall(int delay, float gap) {
    m_iFallDelay = delay;
    m_style.fall.gap = gap;
}

void Slot_TallRoller::OnSymbolAtRest(int place) {
    if (m_pMainUILayer) Screen<Slot_TallMainUILayer>()->CallBackSymbolEffect(CellOf(place));
}

}  // namespace SLOTCOMMON_NS
