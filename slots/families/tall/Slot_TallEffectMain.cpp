#include "slots/families/tall/Slot_TallEffectMain.h"

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/families/tall/Slot_TallMainUILayer.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

const TallSymbol* Slot_TallEffectMain::SymbolOn(int cell) const {
    const auto* screen = static_cast<const Slot_TallMainUILayer*>(m_pMainUILayer.get());
    const TallSymbol* symbol = screen ? screen->Shown().At(cell) : nullptr;
    return symbol && !ScreenState::Rule().judgeGridDisabled(cell) ? symbol : nullptr;
}

Motion Slot_TallEffectMain::OfHeight(const Motion& motion, int height) {
    return {FormatText(motion.once.name, height), FormatText(motion.loop.name, height)};
}

void Slot_TallEffectMain::PlayStandIn(int cell, int symbol, const char* name, int z, const Motion& pattern,
                                      int height, const Motion& landing) {
    ExSkeletonAnimation* skeleton = Cells().StandIn(cell, symbol, name, z);
    const Motion motion = OfHeight(pattern, height);
    const TrackEntry* playing = skeleton->getCurrent();
    const auto plays = [&](const Clip& clip) { return playing && playing->animation == clip.In(skeleton); };
    if (plays(motion.once) || plays(motion.loop)) return;
    if (!ComesToLoop(skeleton, motion, OfHeight(landing, height))) PlayMotion(skeleton, motion);
}

Node* Slot_TallEffectMain::Darken(const std::string& name, const Rect& area, int z, uint8_t opacity,
                                  float seconds) {
    if (Node* old = Cells().getChildByName(name)) old->removeFromParent();
    const Vec2 middle = area.origin + Vec2(area.size.width, area.size.height) / 2;
    Node* shade = AddShade(&Cells(), {middle, area.size, z, opacity, seconds});
    shade->setName(name);
    return shade;
}

void Slot_TallEffectMain::Lighten(const std::string& name, float seconds) {
    Node* shade = Cells().getChildByName(name);
    if (!shade) return;
    shade->setName({});
    shade->stopAllActions();
    shade->runAction(Sequence::create(FadeTo::create(seconds, 0), RemoveSelf::create()));
}

}  // namespace SLOTCOMMON_NS
