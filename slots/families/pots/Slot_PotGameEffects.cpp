#include "slots/families/pots/Slot_PotGameEffects.h"

#include "framework/ModalMask.h"
#include "slots/effects/SoleSkeleton.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kWinFrameSkeleton = "slot_winframeEff_lanterns47";

CellEffectsStyle WithWinFrame(CellEffectsStyle style) {
    style.winFrame = {.skeleton = kWinFrameSkeleton, .win = {.loop = 1}, .z = 50};
    return style;
}

}  // namespace

Slot_PotGameEffects::Slot_PotGameEffects(Slot_BaseMainUILayer* screen, CellEffectsStyle style,
                                         const Vec2& frameScale, float lightScale)
    : Slot_BaseEffectMain(screen, WithWinFrame(std::move(style))),
      m_frameScale(frameScale),
      m_lightScale(lightScale) {}

void Slot_PotGameEffects::playItemLightEffect(int column, int symbol) {
    for (const int cell : CellsWith(column, symbol)) {
        Cells().ShowWinFrame(cell);
        Cells().At(cell, CellEffects::kWinFrame)->setScale(m_frameScale.x, m_frameScale.y);
    }
}

void Slot_PotGameEffects::playColLightEffect(int column) {
    Node* light = SoleSkeleton(&Cells(), kColumnLight, kWinFrameSkeleton, {.loop = 0}, 100);
    light->setScaleY(m_lightScale);
    light->setPosition(GetPos(column, 0).x, 2);
}

void Slot_PotGameEffects::play5OfAKindEffect(float& seconds) {
    FlashOverShade(this, "slot_5OFAKINDEFF_lanterns47", seconds);
}

void Slot_PotGameEffects::ReachPot() const {
    if (m_pMainUILayer) m_pMainUILayer->CallBackAniFlyEnd(0);
}

// --- the splash

Slot_PotGameSplash::Slot_PotGameSplash(Slot_BaseMainUILayer* screen, std::string panel)
    : m_pMainUILayer(screen), m_strPanel(std::move(panel)) {}

void Slot_PotGameSplash::onEnter() {
    PZGameLayer::onEnter();
    setName("Splash");
    AddModalMask(this, 160);
    addChild(CreateSlotHalves(m_strPanel, 0));
    FillPanel();
    scheduleOnce(&Slot_PotGameSplash::scheduleEnter, 3);
}

void Slot_PotGameSplash::AddSymbol(Slot_BaseIcon* icon, int symbol, float x, float scale) {
    icon->setPosition(x, 40);
    icon->setScale(scale);
    addChild(icon);
    icon->setIcon(symbol);
}

void Slot_PotGameSplash::scheduleEnter(float) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackUserLoginOK();
}

}  // namespace SLOTCOMMON_NS
