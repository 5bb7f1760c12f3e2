/*
 * Shows a panel of eleven symbols over shaded reels and crosses some of them out, starting with
 * the last. The steps follow one another by callbacks and timers: the panel pops in,
 * DoShowXXEffect repeats until the count is reached, and the panel fades out. The screen is then
 * told to enter the free games, and the node removes itself.
 */
#include "slots/themes/fdll/Fdll_EffectReduceSymbol.h"

#include "framework/FormatText.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fdll/FdllArt.h"

namespace SLOTCOMMON_NS {

using namespace fdll;

Fdll_EffectReduceSymbol::Fdll_EffectReduceSymbol(Slot_BaseMainUILayer* screen, int count)
    : m_screen(*screen), m_iCount(std::min(count, 6)) {}

void Fdll_EffectReduceSymbol::onEnter() {
    constexpr Size kReels{670, 378};
    PZGameLayer::onEnter();
    m_pShade = LayerColor::create({0, 0, 0, 200}, kReels.width, kReels.height);
    // A layer is placed by its lower left corner, so half the size is taken off to centre it on
    // this node.
    m_pShade->setPosition(-kReels.width / 2, -kReels.height / 2);
    addChild(m_pShade.get());

    m_pPanel = CreateSlotHalves("fdll_free_tips_frame.png", 0);
    // Without this the symbols would stay opaque while the panel fades.
    m_pPanel->setCascadeOpacityEnabled(true);
    m_pPanel->setPosition(0, -3);
    addChild(m_pPanel.get(), 0, "pMainNode");
    AddSymbols();
    AddSkeleton(m_pPanel.get(), Skeleton("tips"), {.loop = 0}, {0, 117});

    m_pPanel->setScale(0.7f);
    m_pPanel->setOpacity(0);
    m_pPanel->runAction(Sequence::create(Spawn::create(ScaleTo::create(0.16f, 1.02f), FadeIn::create(0.16f)),
                                         ScaleTo::create(0.17f, 0.99f), ScaleTo::create(0.17f, 1),
                                         CallFunc::create([this] { CallBackFrameShowEnd(); })));
}

void Fdll_EffectReduceSymbol::AddSymbols() {
    constexpr Vec2 kPlaces[] = {{235, 19},  {111, 19}, {-6, 19},   {-126, 19},  {-241, 19}, {238, -99},
                                {125, -99}, {26, -99}, {-69, -99}, {-155, -99}, {-242, -99}};
    for (int i = 0; i < std::ssize(m_pSymbol); ++i) {
        m_pSymbol[i] = AddSlotPicture(m_pPanel.get(), FormatText(kSymbolFrames, i + 1), kPlaces[i]);
        m_pSymbol[i]->setScale(i == 0 ? 0.86f : i < 4 ? 0.82f : 1);
    }
}

void Fdll_EffectReduceSymbol::CallBackFrameShowEnd() {
    // The first cross comes after one interval too: with a count of 3 they start at about 0.35,
    // 0.7 and 1.05 s.
    schedule(&Fdll_EffectReduceSymbol::DoShowXXEffect, 0.35f);
}

void Fdll_EffectReduceSymbol::DoShowXXEffect(float) {
    Slot_BaseSound::PlayEffectSound("fdll_fg_xiaochu");
    // The count goes up before it is used, so the first cross takes index 11 - 1 = 10 and the
    // sixth index 5.
    Sprite* symbol = m_pSymbol[m_pSymbol.size() - ++m_iCrossed].get();
    auto* cross = AddSkeleton(m_pPanel.get(), Skeleton("tips"), {}, symbol->getPosition());
    // The symbol darkens at the event x within the animation, not when the cross starts.
    RunStages(cross, {1}, {{"x", [symbol] { symbol->setColor({100, 100, 100}); }}});
    if (m_iCrossed < m_iCount) return;
    unschedule(&Fdll_EffectReduceSymbol::DoShowXXEffect);
    scheduleOnce(&Fdll_EffectReduceSymbol::DoShowXXEffectEnd, 1.1f);
}

void Fdll_EffectReduceSymbol::DoShowXXEffectEnd(float) {
    // The shade waits while the panel swells, so both finish fading after 0.4 s.
    m_pShade->runAction(Sequence::create(DelayTime::create(0.16f), FadeOut::create(0.24f)));
    m_pPanel->runAction(Sequence::create(ScaleTo::create(0.16f, 1.02f),
                                         Spawn::create(ScaleTo::create(0.24f, 0.99f), FadeOut::create(0.24f)),
                                         CallFunc::create([this] { CallBackTipsShowEnd(); })));
}

void Fdll_EffectReduceSymbol::CallBackTipsShowEnd() {
    // The screen is told first, since removal may destroy this node.
    m_screen.CallBackEnterFreeGame();
    removeFromParent();
}

}  // namespace SLOTCOMMON_NS
