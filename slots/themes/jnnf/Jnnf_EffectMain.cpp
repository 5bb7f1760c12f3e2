/*
 * Plays the animations that lie over winning symbols and scatters. HasOwnSkeleton splits the
 * symbols in two: those with a skeleton are listed in Style and shown by the base class, while the
 * others put their picture on a shared skeleton. Scatters go through AddScatter whether they land
 * or merely stand there, but only landing ones are counted and send coins up to a pot.
 * removeItemEffect sets that count back to zero.
 */
#include "slots/themes/jnnf/Jnnf_EffectMain.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jnnf/JnnfProtocol.h"
#include "slots/themes/jnnf/Jnnf_Roller.h"

namespace SLOTCOMMON_NS {

// Style and playItemShowEffect both ask this, so a symbol handed to the base class also has its
// entry in the style. Change the range here and the two stay in agreement.
static bool HasOwnSkeleton(int symbol) {
    constexpr int kLastHigh = 11;
    return symbol >= kWildSymbol && symbol <= kLastHigh && symbol != Jnnf::kOx;
}

CellEffectsStyle Jnnf_EffectMain::Style() {
    CellEffectsStyle style{.first = {-260, 130}, .step = {130, -126}};
    for (int symbol = 0; symbol <= ThreePots::kLastSymbol; ++symbol) {
        if (!HasOwnSkeleton(symbol)) continue;
        // The winning loop is animation 2 for the wild, 1 for symbol 7 and 0 for the rest.
        const int animation = symbol == kWildSymbol ? 2 : symbol == 7 ? 1 : 0;
        style.symbols.push_back({.symbol = symbol,
                                 .skeleton = FormatText("eff_spine_jnnf_icon_%d", symbol),
                                 .win = {.loop = animation}});
    }
    return style;
}

void Jnnf_EffectMain::playItemShowEffect(int column, int symbol) {
    if (HasOwnSkeleton(symbol)) return ThreePotsEffects::playItemShowEffect(column, symbol);
    // A cell that already shows something is left alone, so a repeated call doesn't restart it.
    for (const int cell : CellsWith(column, symbol))
        if (!Cells().At(cell)) ShowLowSymbol(cell, symbol);
}

// Its picture rides on a skeleton that all of them share.
void Jnnf_EffectMain::ShowLowSymbol(int cell, int symbol) {
    constexpr const char* kSkeleton = "eff_spine_jnnf_icon_low";
    ExSkeletonAnimation* carrier = Cells().StandIn(cell, symbol, kSkeleton, 0);
    PlayMotion(carrier, {.loop = "pay_d"});
    AttachToSlot(carrier, "zi", CreateSlotPicture(FormatText(Jnnf_Icon::kFrame, symbol)));
    // A second copy of the skeleton plays animation 1 above the picture. As a child of the carrier
    // it goes when the carrier goes.
    AddSkeleton(carrier, kSkeleton, {.loop = 1}, {}, 1);
}

void Jnnf_EffectMain::removeItemEffect() {
    ThreePotsEffects::removeItemEffect();
    m_iScatters = 0;
}

void Jnnf_EffectMain::AddScatter(int colour, int cell, bool lands) {
    const std::string name = ThreePots::kColourNames[colour];
    // A landing scatter plays its "j_" clip before it idles; for the other an empty clip stands in
    // its place, and it idles at once.
    PlayMotion(Cells().StandIn(cell, ThreePots::kScatter, "eff_spine_jnnf_icon_0", 1),
               {lands ? Clip("j_" + name) : Clip(), "idle_" + name});
}

void Jnnf_EffectMain::LandScatter(int colour, int cell) {
    ++m_iScatters;
    Slot_BaseSound::PlayEffectSound("jnnf_scatter_show");
    AddScatter(colour, cell, true);
    // The coins start in the scatter's cell: row 0 gives y = 130, row 2 gives -130. They end over
    // the pot of their colour: colour 0 at x = -220, 1 at 0, 2 at 220, the same spacing as
    // kPotDistance in the frame.
    FlyScatterCoins(Jnnf_EffectWild{.from = Vec2(PlaceOf(cell).x, 130 - 130 * RowOf(cell)),
                                    .to = Vec2(220 * colour - 220, 360),
                                    .skeleton = "eff_spine_jnnf_twjinbi",
                                    .sparks = "eff_spine_jnnf_twjinbi_lizi.plist",
                                    .sound = "jnnf_scatter_fly",
                                    .trail = {.picture = "jnnf_tuowei.png", .width = 40}});
}

}  // namespace SLOTCOMMON_NS
