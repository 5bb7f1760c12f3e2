#include "slots/effects/topreel/Slot_TopReelEffectMain.h"

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/effects/topreel/Slot_TopReelMainUILayer.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

const TallSymbol* Slot_TopReelEffectMain::SymbolOn(int cell) const {
    const auto* screen = static_cast<const Slot_TopReelMainUILayer*>(m_pMainUILayer.get());
    const TallSymbol* symbol = screen ? screen->Shown().At(cell) : nullptr;
    return symbol && !ScreenState::Rule().judgeGridDisabled(cell) ? symbol : nullptr;
}

Vec2 Slot_TopReelEffectMain::GetPos(int column, int row) {
    const TallSymbol* symbol = SymbolOn(column * TopReel::kShape.CellsOfColumn() + row);
    if (row == 0 || !symbol) return {m_layout.ColumnX(column), m_layout.topY};
    return {m_layout.ColumnX(column),
            m_layout.bottom + m_layout.cell.height * (symbol->foot + symbol->height / 2.0f)};
}

Motion Slot_TopReelEffectMain::OfHeight(const Motion& motion, int height) {
    return {FormatText(motion.once.name, height), FormatText(motion.loop.name, height)};
}

void Slot_TopReelEffectMain::PlayStandIn(int cell, int symbol, const char* name, int z, const Motion& pattern,
                                         int height) {
    ExSkeletonAnimation* skeleton = Cells().StandIn(cell, symbol, name, z);
    const Motion motion = OfHeight(pattern, height);
    const TrackEntry* playing = skeleton->getCurrent();
    const auto plays = [&](const Clip& clip) { return playing && playing->animation == clip.In(skeleton); };
    if (!plays(motion.once) && !plays(motion.loop)) PlayMotion(skeleton, motion);
}

Node* Slot_TopReelEffectMain::Darken(const std::string& name, const Rect& area, int z, uint8_t opacity,
                                     float seconds) {
    if (Node* old = Cells().getChildByName(name)) old->removeFromParent();
    const Vec2 middle = area.origin + Vec2(area.size.width, area.size.height) / 2;
    Node* shade = AddShade(&Cells(), {middle, area.size, z, opacity, seconds});
    shade->setName(name);
    return shade;
}

void Slot_TopReelEffectMain::Lighten(const std::string& name, float seconds) {
    Node* shade = Cells().getChildByName(name);
    if (!shade) return;
    shade->setName({});
    shade->stopAllActions();
    shade->runAction(Sequence::create(FadeTo::create(seconds, 0), RemoveSelf::create()));
}

}  // namespace SLOTCOMMON_NS
