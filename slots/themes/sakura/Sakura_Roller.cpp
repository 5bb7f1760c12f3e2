#include "slots/themes/sakura/Sakura_Roller.h"

#include "framework/FormatText.h"
#include "slots/families/tall/Slot_TallMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/sakura/Sakura_GameLogic.h"

namespace SLOTCOMMON_NS {

static constexpr std::string_view kSakuraStrips[] = {"74557473747557375723757334545154507474547457194149",
                                                     "37229449211251334505225323333323213233364441854844",
                                                     "45186288404558299232832817286022583363318365622853",
                                                     "23694813315882339323372962093084409579235308312297"};
static constexpr std::string_view kSingleStrip = "33220442255455777766669966045345559998888555666555";

// --- a symbol

Sakura_Icon::Sakura_Icon(Slot_BaseRoller* reel)
    : Slot_TallIcon(reel, Sakura::kCellSize, {30, 20 - Sakura::kCellSize / 2}),
      m_pIconBgSprite(AddLayer()),
      m_pIconSprite(AddLayer()) {}

std::string Sakura_Icon::TileName(int symbol, int height, bool isBlurred) {
    if (symbol <= kWildSymbol) return symbol == Sakura::kScatter ? "slot_yjwy_symbols_0_1.png" : "";
    return FormatText(isBlurred ? "slot_yjwy_symbols_%d_%d_m.png" : "slot_yjwy_symbols_%d_%d.png", symbol,
                      height);
}

// Only the highest symbol has a picture for each height.
void Sakura_Icon::Draw(bool isBlurred) {
    constexpr int kHighest = 2;
    if (m_iIconId > Sakura::kLastSymbol) return log("no find Item:%d", m_iIconId);
    if (isBlurred) Draw(false);  // for pictures that have no blurred twin
    // Only the sheets are asked: a rolling reel has no time to look for files.
    const auto show = [](Sprite* sprite, const std::string& name) {
        if (SpriteFrame* frame = SpriteFrameCache::getInstance()->getSpriteFrameByName(name))
            sprite->setSpriteFrame(frame);
    };
    const std::string tile = TileName(m_iIconId, m_iCellCount, isBlurred);
    m_pIconBgSprite->setVisible(!tile.empty());
    if (!tile.empty()) show(m_pIconBgSprite.get(), tile);
    const std::string height =
        m_iIconId == kHighest && m_iCellCount > 1 ? FormatText("_%d_0", m_iCellCount) : "";
    show(m_pIconSprite.get(),
         FormatText("slot_yjwy_symbols_%d%s%s.png", m_iIconId, height, isBlurred ? "_m" : ""));
}

// --- a column

static Slot_RollerStyle SakuraReel() {
    Slot_RollerStyle style = Slot_TallRoller::SixRows(120, Sakura::kCellSize, 35);
    style.iconShift = {-3, 0};
    return style;
}

Sakura_Roller::Sakura_Roller(Slot_BaseMainUILayer* screen, int reel)
    : Slot_TallRoller(screen, SakuraReel(),
                      {.symbols = kSakuraStrips[reel], .hasTallOnes = reel > 0, .inPlaceOfScatter = 7}) {}

// --- a single cell

static constexpr Slot_RollerStyle kSingleCell = {.rows = 1,
                                                 .icons = 3,
                                                 .width = Sakura::kColumnWidth,
                                                 .itemHeight = Sakura::kCellSize,
                                                 .rollSpeed = 40,
                                                 .overshoot = 40,
                                                 .bounceSpeed = Sakura::kCellSize,
                                                 .lateRebound = true,
                                                 .fall = {.speed = 20, .speedLess = 0}};

Sakura_SingleRoller::Sakura_SingleRoller(Slot_BaseMainUILayer* screen, int cell)
    : Slot_BaseHeightenedRoller(screen, kSingleCell), m_iCell(cell) {
    m_iResultCell = {cell};
}

// All cells walk the strip side by side.
int Sakura_SingleRoller::getItemRandId() {
    if (m_iRollState != kRolling) return TallCode::Of(Random::between(kWildSymbol + 1, Sakura::kLastSymbol));
    return TallCode::Of(kSingleStrip[++m_iNextOfStrip % kSingleStrip.size()] - '0');
}

int Sakura_SingleRoller::RollTime() const {
    return m_pMainUILayer && m_pMainUILayer->GetFastAutoTips() ? 15 : 25 + 6 * m_iCell;
}

int Sakura_SingleRoller::FallDelay() const { return FootOf(*m_pIcon.front()) > 0 ? 67 : 0; }

void Sakura_SingleRoller::OnSymbolAtRest(int) {
    if (m_pMainUILayer) Screen<Slot_TallMainUILayer>()->CallBackSymbolEffect(m_iCell);
}

}  // namespace SLOTCOMMON_NS
