/*
 * Rolls and drops mahjong tiles on one reel, on top of the cascade roller. Passing tiles come from
 * a fixed strip with some turned golden at random, and results from the base. Before a tile gets
 * its next picture, KeepBelow copies the old one to an extra tile under the lowest row, which
 * updateRoller moves along with the reel.
 */
#include "slots/themes/mahjong/Mahjong_Roller.h"

#include "slots/families/cascade/CellCode.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mahjong/Mahjong_Icon.h"
#include "slots/themes/mahjong/Mahjong_TileUILayer.h"

namespace SLOTCOMMON_NS {

// One strip for each reel, picked by m_iIndex. A symbol is a single digit, so a strip can't hold
// one above 9.
static constexpr std::string_view kTileStrips[Mahjong::kColumns] = {
    "278025545323262548402474242455555497042727723757328024239946"
    "329927542023539975322432206252958426349854705544355242332753",
    "064636625552506536666396948505445955462504844465575698444043"
    "559996406649456466560666694544322460475523435406366459445642",
    "779099996747407937794989088479990388838789437250877798805737"
    "779789908987849904424276773249058798590779863788899082778478",
    "957036265866986757697392460833699983584339794897264058367998"
    "468669878887909983295879878693978786098487826579989658688638",
    "340382969407729764883768079297206269688907777368654408962248"
    "874066964785077456997088666546797302699749098969780955698996",
};

static Slot_RollerStyle TileReel(const MahjongStyle::Board& board) {
    // Rows go downwards, so the step is negative: -118 gives a height of 118.
    const float height = -board.step.y;
    Slot_RollerStyle style = Slot_CascadeRoller::UsualStyle(board.rows, board.reelWidth, height);
    style.clipBelow = style.clipAbove = style.fall.above = height;
    style.lateRebound = true;
    style.slowSpeed = 60;
    style.slowestSpeed = 10;
    style.slowSteps = INT_MAX;
    return style;
}

Mahjong_Roller::Mahjong_Roller(Slot_BaseMainUILayer* screen, const MahjongStyle& look)
    : Slot_CascadeRoller(screen, TileReel(look.board)), m_look(look) {}

void Mahjong_Roller::onEnter() {
    Slot_CascadeRoller::onEnter();
    // Made after the base has entered, because it needs the window and the icons. KeepBelow does
    // nothing while this tile is missing.
    m_pBelow = make<Mahjong_Icon>(this, m_look.tiles);
    m_pWindow->addChild(m_pBelow.get(), 1, "tile below");
    KeepBelow(*m_pIcon.back());
    PutFoot(m_pBelow.get(), -m_style.itemHeight);
}

// --- its tiles

Slot_BaseIcon* Mahjong_Roller::NewIcon() { return make<Mahjong_Icon>(this, m_look.tiles); }

bool Mahjong_Roller::PassesInGold() {
    // Outer reels are ruled out first, so no random number is drawn for them.
    return !MahjongStyle::Board::IsOuter(m_iIndex) && Random::between(0, 9) == 0;
}

int Mahjong_Roller::getItemRandId() {
    return CellCode::Of(NextDigitOf(kTileStrips[m_iIndex]), PassesInGold());
}

void Mahjong_Roller::KeepBelow(const Slot_BaseIcon& tile) {
    // The cast holds because NewIcon makes nothing but Mahjong_Icon. ShownCode is used since a
    // blurred code isn't stored as the icon's id.
    const int code = static_cast<const Mahjong_Icon&>(tile).ShownCode();
    if (m_pBelow) m_iRollState == kRolling ? m_pBelow->setMhIcon(code) : m_pBelow->setIcon(code);
}

void Mahjong_Roller::ShowPassing(Slot_BaseIcon* icon) {
    // Must precede the base call, which gives the icon its next picture.
    KeepBelow(*icon);
    Slot_BaseHeightenedRoller::ShowPassing(icon);
    icon->setLocalZOrder(--m_iOrder);
}

void Mahjong_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    if (m_iRollState == kPlacing) KeepBelow(*icon);
    Slot_CascadeRoller::ShowResult(icon, place);
    icon->setLocalZOrder(--m_iOrder);
}

void Mahjong_Roller::SortRoller() {
    Slot_CascadeRoller::SortRoller();
    // Restarts the count, which would otherwise sink further with each spin. With 7 icons the next
    // tile gets -8.
    m_iOrder = -m_style.icons;
}

// --- its motion

void Mahjong_Roller::updateRoller() {
    Slot_CascadeRoller::updateRoller();
    // While tiles fall, the extra one stays at a fixed place, one height below 0. Otherwise it
    // follows the front icon.
    const float lowest = m_iRollState == kFalling ? 0 : FootOf(*m_pIcon.front());
    PutFoot(m_pBelow.get(), lowest - m_style.itemHeight);
}

void Mahjong_Roller::ChangeSpeed() {
    m_style.slowBy = m_iRollState == kRolling ? 0.26f : 0.3f;
    Slot_CascadeRoller::ChangeSpeed();
}

void Mahjong_Roller::OnSymbolLanded(int, bool first) {
    if (first) Slot_BaseSound::PlayEffectSound(m_look.sounds.tileDown);
}

void Mahjong_Roller::OnSymbolAtRest(int place) {
    // The result holds whole cell codes, so the symbol is taken out before it's compared.
    if (m_pMainUILayer && CellCode::SymbolOf(m_iResult[place]) == Mahjong::kScatter)
        Screen<Mahjong_TileUILayer>()->CallBackScatterEffect(m_iIndex, place);
}

}  // namespace SLOTCOMMON_NS
