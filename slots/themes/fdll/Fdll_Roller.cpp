/*
 * Fills a reel with passing symbols and then with the result, and lays a cover over each cell that
 * holds a mystery. setResultMestory has to give the marks before ShowResult places the icons;
 * until its first call they are zeros, which show no cover. Before the first spin the random
 * symbols leave out the mystery.
 */
#include "slots/themes/fdll/Fdll_Roller.h"

#include "slots/themes/fdll/Fdll_GameLogic.h"
#include "slots/themes/fdll/Fdll_Icon.h"

namespace SLOTCOMMON_NS {

using namespace fdll;

namespace {

// The symbols from 1 on, and so many mysteries.
struct Strip {
    int symbols, mysteries;
};

// The free games of the Lu bag are without the highest symbols.
Strip PresentStrip() {
    // Counts 0 to 5 have strips of their own. A count of 3 gives 7 symbols and 3 mysteries, so in
    // getItemRandId the entries 1 to 7 are symbols and 8 to 10 are the mystery.
    constexpr Strip kUsual{11, 4}, kByLuCount[] = {{10, 4}, {9, 4}, {8, 4}, {7, 3}, {6, 2}, {5, 2}};
    const int count = Fdll_GameLogic::GetFudaiAccumNum(kLu);
    return Fdll_GameLogic::HasStartedFreeGame(kLu) && count < std::ssize(kByLuCount) ? kByLuCount[count]
                                                                                     : kUsual;
}

Fdll_Icon& Own(Slot_BaseIcon* icon) { return static_cast<Fdll_Icon&>(*icon); }

}  // namespace

Fdll_Roller::Fdll_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(screen, {.width = 132, .itemHeight = 126, .rollTimeAdd = 12, .bounceSpeed = 10}),
      m_iMystery(kRows) {}

void Fdll_Roller::onEnter() {
    AddPlist("fdll_icon_ui.plist");
    Slot_BaseRoller::onEnter();
}

Slot_BaseIcon* Fdll_Roller::NewIcon() { return make<Fdll_Icon>(this); }

int Fdll_Roller::getItemRandId() {
    const Strip strip = PresentStrip();
    const int entry = Random::between(1, strip.symbols + strip.mysteries);
    return entry <= strip.symbols ? entry : kMystery;
}

int Fdll_Roller::getInitItemRandId() const { return Random::between(1, PresentStrip().symbols); }

void Fdll_Roller::setResultMestory(int column, std::span<const int> grid) {
    m_iMystery = ColumnOf(column, grid);
    for (int& mark : m_iMystery)
        if (mark != kMystery) mark = 0;
}

void Fdll_Roller::DoStartSonRoller() {
    m_bHasSpun = true;
    for (const auto& icon : m_pIcon) {
        Own(icon).setIconBonus(0);
        Own(icon).setIconMestory(0);
    }
}

void Fdll_Roller::ShowPassing(Slot_BaseIcon* icon) {
    icon->setIcon(m_bHasSpun ? getItemRandId() : getInitItemRandId());
    // A passing mystery is drawn as the symbol itself, so a cover from an earlier use of the icon
    // has to go.
    Own(icon).setIconMestory(0);
}

void Fdll_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    Slot_BaseRoller::ShowResult(icon, place);
    Own(icon).setIconMestory(m_iMystery[place]);
}

void Fdll_Roller::setIconSpeDisvisble(int row, int cover) {
    Slot_BaseIcon* icon = RowIcon(row % kRows);
    if (icon && cover == kItemCover) Own(icon).setIconBonus(0);
    if (icon && cover == kMysteryCover) Own(icon).setIconMestory(0);
}

void Fdll_Roller::setItemVisble(int row, bool show) {
    // Showing ignores the row: -1 goes to the base class to bring back all symbols.
    if (show) return Slot_BaseRoller::setItemVisble(-1, true);
    if (Slot_BaseIcon* icon = RowIcon(row)) icon->setVisible(false);
}

}  // namespace SLOTCOMMON_NS
