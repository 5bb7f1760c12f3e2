/*
 * Draws Rivo's landing effects and the panel shown on entering. A scatter plays the animation
 * asked for, while a wild plays its own and sends four bats to the pot. When the last bat of a
 * wild arrives, EndFlights() reports it to the pot and clears the flights.
 */
#include "slots/themes/rivo/Rivo_EffectMain.h"

#include "framework/RunLater.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/rivo/Rivo_GameLogic.h"
#include "slots/themes/rivo/Rivo_Roller.h"

namespace SLOTCOMMON_NS {

constexpr const char* kBatSkeleton = "slot_batEff_lanterns47";

// They gather on the side of the middle, and swing out from there.
void Rivo_EffectWild::onEnter() {
    constexpr int kBats = 4;
    PZGameLayer::onEnter();
    const bool isRight = m_ptStart.x > 0;
    const Vec2 gathering = m_ptStart + Vec2(isRight ? -100 : 100, 0);
    // aside is along turned by a quarter, and its sign mirrors the swing for the two halves of the
    // screen. From (200, 0) to (100, 160) the bats gather at (100, 0), along is (0, 10) and aside
    // (-10, 0), so the curve bends through (-26, 50) and (-20, 108).
    const Vec2 along = (m_ptEnd - gathering) / 16, aside = Vec2(-along.y, along.x) * (isRight ? 1.0f : -1.0f);
    const TrailFlight::Curve curve = {gathering + along * 5.0f + aside * 12.6f,
                                      m_ptEnd - along * 5.2f + aside * 12.0f};
    for (int k = 0; k < kBats; ++k) {
        auto* bat = make<Rivo_AniWild>(kBatSkeleton, 1);
        const float delay = 0.05f * k;
        // The four start at the corners of a box of 100 by 60 around the cell, 0.05 seconds apart.
        // Their flights last equally long, so the last to start is the last to arrive, and it
        // alone carries the callback.
        FlyWithTrail(this, {.from = m_ptStart + Vec2(-50 + 100 * (k % 2), 30 - 60 * (k / 2)),
                            .to = m_ptEnd,
                            .delay = delay,
                            .via = {{gathering, 0.2f}},
                            .seconds = 0.9f,
                            .curve = curve,
                            .cargo = bat,
                            .facesWay = true,
                            .onArrival = k == kBats - 1 ? m_onArrival : nullptr});
        // The bat's animation starts together with its flight.
        RunLater(bat, delay, [bat] { bat->CallBackAniStart(true); });
    }
}

// With five columns and three rows the grid is centred on the middle: the third column is at x = 0
// and the second row at y = 0.
Rivo_EffectMain::Rivo_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_PotGameEffects(
          screen,
          {.first = {-2 * Rivo::kCellWidth, Rivo::kCellHeight},
           .step = {Rivo::kCellWidth, -Rivo::kCellHeight},
           .symbols = {{.symbol = Rivo::kScatter, .skeleton = "slot_gongEff_lanterns47", .win = {0}},
                       {.symbol = kWildSymbol, .skeleton = kBatSkeleton, .win = {0}}}},
          {0.97f, 0.89f}, 1) {}

Slot_BaseIcon* Rivo_EffectMain::NewIcon() { return make<Rivo_Icon>(nullptr); }

void Rivo_EffectMain::playItemShowSpeEffect(int column, int symbol, int animation) {
    if (symbol != Rivo::kScatter && symbol != kWildSymbol) return;
    for (const int cell : CellsWith(column, symbol)) {
        // A cell that already shows an effect is left alone, so its wild sends no second group of
        // bats.
        if (Cells().At(cell)) continue;
        // A wild plays 0 whatever the caller asks for; the parameter counts for scatters only.
        PlayMotion(Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kLand),
                   {symbol == kWildSymbol ? 0 : animation});
        if (symbol == kWildSymbol)
            m_pItemSpeEffectNode->addChild(
                make<Rivo_EffectWild>(PlaceOf(cell), kPotPlace, [this] { EndFlights(); }));
    }
}

// The whole node is emptied, whichever wild the arriving bats came from.
void Rivo_EffectMain::EndFlights() {
    ReachPot();
    m_pItemSpeEffectNode->removeAllChildren();
}

void Rivo_EffectEnter::FillPanel() {
    for (const char* title : {"rivo_ty_title.png", "rivo_gold_title.png"})
        AddSlotPicture(this, title, {0, 225});
    float x = -320;
    // std::exchange gives the old x and moves on by 160, so five symbols stand at -320, -160, 0,
    // 160 and 320.
    for (const int symbol : Rivo_GameLogic::GoldSymbols())
        AddSymbol(make<Rivo_Icon>(nullptr), symbol, std::exchange(x, x + 160), 0.9f);
    Node* band = CreateSlotStretched("rivo_gold_word_bg.png", {746, 64}, {});
    band->setPosition(0, -100);
    addChild(band);
    AddSlotPicture(this, "rivo_gold_word.png", {0, -100});
}

}  // namespace SLOTCOMMON_NS
