/*
 * Strikes each cell that holds a value with lightning, one after the other. onEnter gathers those
 * cells and hands them to CollectInTurn. A turn has the screen show the symbol's effect, waits,
 * draws a bolt to the bar, and at its strike sets that cell's win and passes on the turn. After
 * the last one the layer is emptied and the screen is called back.
 */
#include "slots/themes/cfzy/Cfzy_EffectShowBonus.h"

#include <cmath>
#include <numbers>

#include "common/pieces/Skeletons.h"
#include "slots/themes/cfzy/Cfzy_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;

namespace {

constexpr const char* kLightning = "eff_spine_cfzy_sdjs";
constexpr float kBeforeLightning = 0.3f;

}  // namespace

Cfzy_EffectShowBonus::Cfzy_EffectShowBonus(Cfzy_MainUILayer* screen, const Grid& values)
    : m_pMainUILayer(screen), m_values(values) {}

void Cfzy_EffectShowBonus::onEnter() {
    PZGameLayer::onEnter();
    std::vector<int> cells;
    for (int cell = 0; cell < kCells; ++cell)
        if (m_values[cell] != 0) cells.push_back(cell);
    CollectInTurn(
        this, cells, 0, [this](int cell, NextCoin next) { playBonusLightningEffect(cell, next); },
        [this] {
            // The children go after 0.3 seconds and the screen is called after 1.8, both counted
            // from here.
            RunLater(this, kBeforeLightning, [this] { removeAllChildren(); });
            scheduleOnce(&Cfzy_EffectShowBonus::scheduleEnd, kBeforeLightning + 1.5f);
        });
}

void Cfzy_EffectShowBonus::playBonusLightningEffect(int cell, const NextCoin& next) {
    m_pMainUILayer->doShowBonusEffect(cell);
    RunLater(this, kBeforeLightning, [=, this] { playLightningEffect(cell, next); });
}

void Cfzy_EffectShowBonus::playLightningEffect(int cell, const NextCoin& next) {
    static constexpr Vec2 kBar{0, -325};
    constexpr float kDrawnLength = 500, kDegreesARadian = 180 / std::numbers::pi_v<float>;
    const Vec2 start(cell / kRows * kColumnWidth - 388.7f, 100 - cell % kRows * kCellHeight);
    const Vec2 way = kBar - start;

    removeAllChildren();
    ExSkeletonAnimation* lightning = AddSkeleton(this, kLightning, {}, start);
    // The bolt is turned from straight down and stretched to the bar. Cell 0 starts at (-388.7,
    // 100), about 576 away, which gives some -42 degrees and a scale of 1.15.
    lightning->setRotation(std::atan2(way.y, -way.x) * kDegreesARadian + 90);
    lightning->setScaleY(start.distance(kBar) / kDrawnLength);
    const auto strike = [=, this] {
        const float seconds = SecondsOf(AddSkeleton(this, kLightning, {0}, kBar), 0);
        m_pMainUILayer->SetBonusSingleWin(cell);
        next(seconds);
    };
    RunStages(lightning, {"shandian"}, {{"baodian", strike}});
}

void Cfzy_EffectShowBonus::scheduleEnd(float) { m_pMainUILayer->CallBackShowBonusWin(); }

}  // namespace SLOTCOMMON_NS
