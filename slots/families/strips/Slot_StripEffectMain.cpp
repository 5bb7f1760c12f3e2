#include "slots/families/strips/Slot_StripEffectMain.h"

#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kNearWinNode = "near win", *kColumnLight = "pLight";

}  // namespace

Slot_StripEffectMain::Slot_StripEffectMain(Slot_BaseMainUILayer* screen, const StripEffectsStyle& style)
    : Slot_BaseEffectMain(screen, style.cells), m_pLineNode(NewCells(style.cells)), m_look(style) {
    addChild(m_pLineNode);
}

void Slot_StripEffectMain::removeItemEffect() {
    Slot_BaseEffectMain::removeItemEffect();
    ClearLineNodeAni();
}

// --- scatters

Motion Slot_StripEffectMain::MotionOf(ScatterPose pose) const {
    const StripEffectsStyle::Scatter& look = m_look.scatter;
    switch (pose) {
        case ScatterPose::kLands: return {look.land, look.idle};
        case ScatterPose::kLandsAndWishes: return {look.land, look.wish};
        case ScatterPose::kWishes: return {.loop = look.wish};
        case ScatterPose::kWins: return {.once = look.win};
        default: return {.loop = look.idle};
    }
}

void Slot_StripEffectMain::ShowScatter(int cell, ScatterPose pose) {
    ExSkeletonAnimation* scatter = Cells().StandIn(cell, Scatter(), m_look.scatter.skeleton, 1);
    const Motion motion = MotionOf(pose);
    const char* playing = scatter->GetRunUpdateName(0);
    if (playing && (playing == motion.once.name || playing == motion.loop.name)) return;
    PlayMotion(scatter, motion);
    if (motion.once.name == m_look.scatter.land) Slot_BaseSound::PlayEffectSound(m_look.scatter.landSound);
}

// --- a near win

void Slot_StripEffectMain::playColLightEffect(int column) {
    const StripEffectsStyle::Light& look = m_look.light;
    Node* nearWin = Cells().getChildByName(kNearWinNode);
    if (!nearWin) {
        nearWin = Node::create();
        nearWin->setCascadeOpacityEnabled(true);
        Cells().addChild(nearWin, -1, kNearWinNode);
        AddSkeleton(nearWin, look.skeleton, {.loop = look.animation}, {}, 1)->setName(kColumnLight);
    }
    const auto wayTo = [this](int other) { return GetPos(other, 0) - GetPos(0, 0); };
    for (int dark = 0; dark < column; ++dark) {
        if (nearWin->getChildByTag(dark)) continue;
        BoardShade cover = look.cover;
        cover.middle += wayTo(dark);
        AddShade(nearWin, cover)->setTag(dark);
    }
    nearWin->getChildByName(kColumnLight)->setPosition(look.place + wayTo(column));
    Slot_BaseSound::PlayEffectSound(kLightSound);
}

void Slot_StripEffectMain::removeColLightEffect() {
    Node* nearWin = Cells().getChildByName(kNearWinNode);
    if (!nearWin) return;
    nearWin->setName({});
    nearWin->runAction(Sequence::create(FadeTo::create(m_look.light.fadeOut, 0), RemoveSelf::create()));
}

// --- wins

void Slot_StripEffectMain::ShowWin(const SlotCells& cells) {
    const Slot_BaseGameRule& rule = ScreenState::Rule();
    for (int cell = 0; cell < rule.getGridCount(); ++cell)
        if (cells[cell] > 0 && !rule.judgeGridDisabled(cell)) playItemShowEffect(cell, rule.getItemId(cell));
}

void Slot_StripEffectMain::AddLinePicture(const LinePicture& picture) {
    Sprite* line = AddSlotPicture(m_pLineNode, FormatText(m_look.linePicture, picture.shape), {0, picture.y});
    line->setScaleY(picture.direction);
    line->setLocalZOrder(kLineZ);
}

}  // namespace SLOTCOMMON_NS
