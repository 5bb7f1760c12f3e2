/*
 * Shapes three kinds of roller, a reel of several rows, one giant symbol and a single cell, and
 * draws the random symbols that roll past in them. Such filler comes from RandomSymbol through
 * getItemRandId; results are stored apart from it. Each SetInitalResult stores a result and then
 * calls TurnToOrgin, so that it is seen without a spin.
 */
#include "slots/themes/cfzy/Cfzy_Roller.h"

#include <cmath>

#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;

namespace {

constexpr StripHead kFirstStrips[kColumns] = {{5, 11, 8}, {6, 5, 1}, {8, 1, 9}, {1, 7, 0}, {3, 1, 3}};
constexpr StripHead kFreeStrips[kColumns] = {{10, 11, 8}, {10, 5, 1}, {0, 1, 9}, {11, 7, 0}, {9, 1, 3}};
constexpr StripHead kBaseStrips[kColumns] = {{0, 11, 8}, {0, 5, 1}, {0, 1, 9}, {1, 7, 0}, {0, 1, 3}};

constexpr Slot_RollerStyle StyleOf(int rows, float width, float height) {
    return {.rows = rows, .icons = rows + 2, .width = width, .itemHeight = height, .iconShift = {0, -1}};
}

// One item high, which fills the window of both callers, since the block and the cells have a
// single row.
Node* AddWindowShade(Node* window, const Slot_RollerStyle& style) {
    Node* shade = LayerColor::create({0, 0, 0, 150}, style.width, style.itemHeight);
    window->addChild(shade, Cfzy_Icon::kShadeZ);
    return shade;
}

}  // namespace

// Entries below kFirstPlainSymbol are looked up in the head, the others stand for themselves. Of
// the head {6, 5, 5} two entries give 5, so a repeat makes a symbol likelier. kFirstPlainSymbol
// must not exceed the head's size of 3.
int Cfzy::RandomSymbol(const StripHead& head) {
    const int entry = Random::between(0, kLastSymbol);
    return entry < kFirstPlainSymbol ? head[entry] : entry;
}

// --- a reel

Cfzy_Roller::Cfzy_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(screen, StyleOf(kRows, 190, kCellHeight)) {}

void Cfzy_Roller::setIndex(int column) {
    Slot_BaseRoller::setIndex(column);
    std::vector<int> symbols(m_style.icons);
    for (int& symbol : symbols) symbol = RandomSymbol(kFirstStrips[column]);
    BeginWith(std::move(symbols));
}

int Cfzy_Roller::getItemRandId() {
    return RandomSymbol((ScreenState::Base().iFreeLeft > 0 ? kFreeStrips : kBaseStrips)[m_iIndex]);
}

void Cfzy_Roller::StopAfter(float distance) {
    // Cut down to whole cells: 2.6 cells become 2, while 0.9 becomes 0 and stops the reel at once,
    // as does a negative distance.
    const float way = std::trunc(distance / kCellHeight) * kCellHeight;
    if (way <= 0 || m_iRollState != kRolling) return stopRoll();
    setRollTime(static_cast<int>(way / m_style.rollSpeed));
}

void Cfzy_Roller::SetInitalResult(const Board& board) {
    setResult(m_iIndex, board.symbols);
    setResultBouns(m_iIndex, board.values);
    setResultFlag(m_iIndex, Grid{});
    TurnToOrgin();
}

// --- the block

Cfzy_NineCellsRoller::Cfzy_NineCellsRoller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(screen, StyleOf(1, 578, kRows * kCellHeight)) {
    // Nobody calls setIndex for the block, so it takes its place in the order here.
    m_iIndex = kIndex;
}

void Cfzy_NineCellsRoller::onEnter() {
    Slot_BaseRoller::onEnter();
    m_pShade = AddWindowShade(m_pWindow.get(), m_style);
    // One ornament for each icon, as PlaceOrnaments pairs them by index. The base must have made
    // the icons before this loop.
    for (size_t i = 0; i < m_pIcon.size(); ++i) {
        m_ornaments.emplace_back(make<Cfzy_SpriteIcon>());
        m_pWindow->addChild(m_ornaments.back().get(), -1);
    }
    PlaceOrnaments();
}

void Cfzy_NineCellsRoller::setNineCellsResult(int symbol, int value) {
    m_iResult = {symbol};
    m_iResultBouns = {value};
    m_bHaveResult = true;
}

void Cfzy_NineCellsRoller::SetInitalResult(int value) {
    setNineCellsResult(kBonus, value);
    TurnToOrgin();
    // After the turn, because the ornaments copy the icons' new symbols and positions.
    PlaceOrnaments();
}

void Cfzy_NineCellsRoller::updateRoller() {
    Slot_BaseRoller::updateRoller();
    PlaceOrnaments();
}

void Cfzy_NineCellsRoller::PlaceOrnaments() {
    for (size_t i = 0; i < m_ornaments.size(); ++i) {
        m_ornaments[i]->SetShading(m_pIcon[i]->getIconId());
        m_ornaments[i]->setPosition(m_pIcon[i]->getPosition());
    }
}

// --- a cell

Cfzy_BonusRoller::Cfzy_BonusRoller(Slot_BaseMainUILayer* screen)
    : Slot_CellRoller(screen, StyleOf(1, 190, kCellHeight)) {}

void Cfzy_BonusRoller::onEnter() {
    BeginWith({getItemRandId()});
    Slot_CellRoller::onEnter();
    AddWindowShade(m_pWindow.get(), m_style);
}

int Cfzy_BonusRoller::getItemRandId() {
    static constexpr int kFreeStrip[] = {5, 6, 7, 8, 9, 10};
    return m_bFreeGameBG ? RandomOf(kFreeStrip) : RandomSymbol({6, 5, 5});
}

}  // namespace SLOTCOMMON_NS
