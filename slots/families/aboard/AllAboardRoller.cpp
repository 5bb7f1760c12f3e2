#include "slots/families/aboard/AllAboardRoller.h"

#include <algorithm>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr int kMainStrips[AllAboard::kColumns][48] = {
    {7, 7, 10, 2, 2, 2, 9, 4, 7, 2, 2,  2, 10, 8, 5, 11, 6, 11, 10, 10, 11, 3, 9,  3,
     3, 3, 4,  3, 7, 6, 9, 8, 8, 4, 11, 5, 10, 4, 2, 2,  3, 11, 10, 6,  8,  4, 11, 10},
    {4, 0, 5, 1, 0, 1, 8,  9, 5, 7, 3, 7, 1, 11, 9, 11, 5, 8, 4, 2, 2, 2, 7, 5,
     8, 8, 4, 7, 3, 3, 10, 5, 0, 3, 3, 4, 5, 4,  7, 5,  3, 9, 3, 1, 1, 7, 4, 9},
    {5,  7, 6, 1, 0, 1, 1, 1, 8, 4,  5, 7,  1, 3, 9, 6, 8, 2, 2, 2, 10, 11, 10, 9,
     10, 6, 9, 7, 0, 9, 4, 7, 8, 11, 1, 11, 6, 9, 1, 1, 1, 8, 7, 9, 10, 11, 1,  1},
    {4,  4, 1, 1, 0, 1, 1, 1,  1, 5, 2, 2, 5, 6, 5, 6, 6, 0, 9, 6, 6, 10, 1, 3,
     10, 3, 5, 0, 5, 9, 5, 11, 0, 8, 4, 3, 8, 6, 2, 2, 2, 3, 3, 8, 4, 4,  5, 7},
    {6, 7, 3,  2, 2, 2,  7, 4, 11, 2, 2, 2,  6, 10, 3, 7,  5, 11, 8, 7, 11, 6, 9, 4,
     7, 5, 11, 8, 7, 11, 6, 9, 4,  7, 5, 10, 6, 7,  5, 10, 2, 2,  2, 7, 11, 5, 8, 1},
};
constexpr int kFreeStrips[AllAboard::kColumns][62] = {
    {7, 7, 10, 11, 6, 10, 8, 4, 7, 3, 3, 5, 10, 8, 5, 4,  6, 3, 4,  4, 3,  3,  8, 11, 6, 8, 4, 4, 7, 6, 9,
     8, 8, 4,  11, 5, 10, 4, 2, 2, 3, 4, 4, 6,  8, 4, 11, 4, 6, 11, 4, 10, 11, 3, 3,  6, 8, 4, 3, 9, 6, 3},
    {4, 0, 5, 11, 6,  10, 1,  1, 1, 1, 3, 1, 0, 1, 1, 1, 5, 7, 4, 1,  1, 1, 7, 5, 8,  1, 9, 7, 9, 1, 10,
     5, 1, 9, 9,  11, 10, 11, 7, 5, 3, 9, 1, 1, 1, 7, 4, 9, 9, 6, 11, 0, 9, 7, 3, 10, 4, 1, 1, 1, 7, 2},
    {7, 3, 1, 1, 1, 2, 10, 6, 9, 7, 0,  9, 4, 7, 8, 1, 1, 1,  6, 9, 1, 1, 1, 8, 7, 9, 0, 11, 9, 9, 3,
     9, 1, 1, 4, 8, 6, 6,  4, 8, 7, 11, 1, 1, 1, 1, 6, 0, 11, 5, 7, 4, 8, 1, 1, 7, 5, 0, 4,  5, 9, 9},
    {4, 4, 1, 5, 0, 7, 1, 1, 1, 5, 1, 1, 5, 6, 5, 6, 6, 0, 9, 6, 6, 10, 1, 3, 10, 3, 5, 0, 5, 9, 5,
     1, 0, 8, 4, 1, 8, 3, 2, 2, 0, 3, 3, 8, 4, 4, 5, 7, 1, 1, 4, 3, 3,  1, 1, 1,  5, 8, 1, 1, 9, 6},
    {6, 7, 3, 9, 5, 10, 1,  1, 11, 2, 2, 8, 6, 10, 3, 7,  5, 11, 8,  7,  11, 6, 9, 4, 7, 11, 5, 8, 1, 1, 1,
     1, 7, 9, 5, 7, 3,  10, 4, 9,  1, 1, 9, 5, 7,  3, 10, 4, 11, 10, 10, 4,  9, 5, 7, 3, 1,  1, 9, 8, 6, 9},
};

int Advance(std::span<const int> strip, size_t& position) {
    position = (position + 1) % strip.size();
    return strip[position];
}

}  // namespace

// --- a symbol

void AllAboardIcon::onEnter() {
    AddPlist("gamebase_coin_u.plist");
    setCascadeOpacityEnabled(true);
    Slot_PictureIcon::onEnter();
    m_pPicture->setCascadeOpacityEnabled(true);
}

void AllAboardIcon::setIcon(int id) {
    if (id < 0 || id > AllAboard::kLastSymbol) {
        log("SpriteFrameName:%s,itemId:%d", PictureOf(id).c_str(), id);
        id = AllAboard::kLastSymbol;
    }
    Slot_PictureIcon::setIcon(id);
}

// --- a reel

// The strip fills it from the top.
void AllAboardRoller::onEnter() {
    std::vector<int> symbols(m_style.icons * (m_iIndex + 1));
    std::generate_n(symbols.rbegin(), m_style.icons, [this] { return getItemRandId(); });
    SetBeginRes(m_style.icons, symbols);
    Slot_BaseRoller::onEnter();
}

int AllAboardRoller::getItemRandId() {
    const int column = std::clamp(m_iIndex, 0, AllAboard::kColumns - 1);
    return m_bFreeGameBG ? Advance(kFreeStrips[column], m_iFreeStripPos)
                         : Advance(kMainStrips[column], m_iMainStripPos);
}

void AllAboardRoller::ShowGrid(std::span<const int> grid) {
    setResult(m_iIndex, grid);
    TurnToOrgin();
}

void AllAboardRoller::OnRebound() {
    Slot_BaseRoller::OnRebound();
    for (int place = 0; place < ResultCount(); ++place) OnResultMoved(place, FootOf(*ResultIcon(0)));
}

void AllAboardRoller::OnResultMoved(int place, float dy) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackMoveEffect(CellOf(place), dy);
}

// --- a cell of the board

AllAboardCell::AllAboardCell(Slot_BaseMainUILayer* screen, float height, float clipAbove)
    : Slot_CellRoller(screen, {.rows = 1,
                               .icons = 3,
                               .width = AllAboard::kReelWidth,
                               .itemHeight = height,
                               .clipAbove = clipAbove,
                               .startDelay = 0.1f,
                               .rollSpeed = 20,
                               .overshoot = 20,
                               .bounceSpeed = 12,
                               .landsAlone = true}) {}

void AllAboardCell::ShowSymbol(Slot_BaseIcon* icon, int symbol) {
    static_cast<AllAboardIcon*>(icon)->setMaskIcon(symbol);
}

}  // namespace SLOTCOMMON_NS
