/*
 * Shows Mmkf's symbol animations above the reels, in layers of cells. Landed wilds and scatters
 * have a layer each, their wins go to an overlay, and the wins of other symbols to the base
 * class's cells. Each effect takes the place of the reel's picture, and a win also hides the
 * landed symbol under it. Removing the wins doesn't bring that symbol back:
 * ShowWildAndScatterSpeEffect has to follow.
 */
#include "slots/themes/mmkf/Mmkf_EffectMain.h"

#include "framework/FormatText.h"
#include "slots/effects/SoleSkeleton.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/mmkf/MmkfFades.h"
#include "slots/themes/mmkf/Mmkf_GameLogic.h"
#include "slots/themes/mmkf/Mmkf_MainUILayer.h"
#include "slots/themes/mmkf/Mmkf_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr int kMmkfCells = Mmkf::kColumns * Mmkf::kRows;
constexpr int kScatterLands = 0, kScatterWins = 1;  // animations
constexpr const char *kWildLands = "Smart", *kWildWins = "pay";

}  // namespace

Mmkf_AniIcon::Mmkf_AniIcon(int symbol, int animation)
    : Slot_BaseAniSpine(FormatText("eff_spine_mmkf_Symbol_%d", symbol), animation) {
    setCascadeOpacityEnabled(true);
}

// Columns run to the right and rows downwards; column 2 lies at x 0 and row 1 at y 0.
Mmkf_EffectMain::Mmkf_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_BaseEffectMain(screen, {.first = {-2 * Mmkf::kColumnDistance, Mmkf::kCellHeight},
                                   .step = {Mmkf::kColumnDistance, -Mmkf::kCellHeight}}),
      m_pWilds(NewCells({})),
      m_pScatters(NewCells({})),
      m_pOverlay(NewCells({})) {
    m_pItemSpeEffectNode->setCascadeOpacityEnabled(true);
    m_pItemSpeEffectNode->addChild(m_pWilds.get(), 0, "landed_wilds");
    addChild(m_pScatters.get());
    // Added after the scatters, so wins are drawn over them.
    addChild(m_pOverlay.get());
}

// --- what all of it is made of

ExSkeletonAnimation* Mmkf_EffectMain::CreateWild(int multiple, const Motion& motion) {
    ExSkeletonAnimation* wild = CreateSkeleton("eff_spine_mmkf_Symbol_1");
    wild->setName(FormatText("%dx", multiple));
    wild->setSkin(wild->getName());
    PlayMotion(wild, motion);
    return wild;
}

bool Mmkf_EffectMain::AddWild(CellEffects& layer, int cell, int multiple, const Motion& motion) {
    ExSkeletonAnimation* wild = CreateWild(multiple, motion);
    // A wild covers the one above it and the one to its left: in column 1, rows 0, 1 and 2 get 1,
    // 4 and 7.
    if (layer.Add(cell, CellEffects::kSymbol, wild)) wild->setLocalZOrder(ColumnOf(cell) + 3 * RowOf(cell));
    return HasArt(wild);
}

bool Mmkf_EffectMain::AddSymbol(CellEffects& layer, int cell, int symbol, int animation, bool loop, int z) {
    auto* effect = make<Mmkf_AniIcon>(symbol, animation);
    layer.Add(cell, CellEffects::kSymbol, effect, z);
    effect->CallBackAniStart(loop);
    // Asked after the start, since only then can it tell whether there is an animation to play.
    return effect->IsPlaying();
}

bool Mmkf_EffectMain::Holds(int cell, int symbol) const {
    // The range is tested first, because the other two tests look the cell up.
    return cell < kMmkfCells && !Rule().judgeGridDisabled(cell) && Rule().getItemId(cell) == symbol;
}

void Mmkf_EffectMain::HidePicture(int cell, int symbol) {
    if (!m_pMainUILayer || ColumnOf(cell) >= std::ssize(m_pMainUILayer->m_pRoller)) return;
    m_pMainUILayer->m_pRoller[ColumnOf(cell)]->setRuleItemVisble(RowOf(cell), symbol, false, 0);
}

// --- on entering

void Mmkf_EffectMain::EnterGameShowWildIcon() {
    const auto* screen = static_cast<Mmkf_MainUILayer*>(m_pMainUILayer.get());
    for (int cell = 0; screen && cell < kMmkfCells; ++cell) {
        if (screen->GetIconIdByPos(ColumnOf(cell), RowOf(cell)) != kWildSymbol) continue;
        // No spin has given these wilds a multiplier, so one is drawn between 2 and 3 for show.
        if (AddWild(*m_pWilds, cell, Random::between(2, 3), {kWildLands})) HidePicture(cell, kWildSymbol);
    }
}

void Mmkf_EffectMain::ContinuePlayItemShowSpeEffect() {
    // Reads the saved game, not m_gameInfo, which the landing and winning effects use. A wild
    // saved without a multiplier gets no effect.
    const MmkfBaseInfo& left = Mmkf_GameLogic::m_baseInfo;
    for (int cell = 0; cell < kMmkfCells; ++cell) {
        if (left.iIcons[cell] == kWildSymbol && left.iWildMultiples[cell] > 0)
            AddWild(*m_pWilds, cell, left.iWildMultiples[cell], {kWildLands});
        if (left.iIcons[cell] == Mmkf::kScatter)
            AddSymbol(*m_pScatters, cell, Mmkf::kScatter, kScatterLands, false);
    }
}

// --- landing

void Mmkf_EffectMain::playRuleItemShowSpeEffect(int column, int row, int symbol) {
    const int cell = Rule().getPos(column, row);
    // The symbol must be the one that the result has in this cell, otherwise nothing is shown.
    if (!Holds(cell, symbol)) return;
    // A wild from an earlier spin stays as it is: the picture that has rolled in below it is
    // hidden, and neither the landing animation nor its sound is repeated.
    if (const auto* staying = m_pWilds->At<SkeletonAnimation>(cell)) {
        if (HasArt(staying)) HidePicture(cell, symbol);
        return;
    }
    // A scatter already shown here, moving or at rest, isn't started a second time.
    if (m_pScatters->At(cell)) return;
    if (symbol == Mmkf::kScatter && AddSymbol(*m_pScatters, cell, symbol, kScatterLands, false))
        HidePicture(cell, symbol);

    const int multiple = Mmkf_GameLogic::m_gameInfo.iWildMultiples[cell];
    if (symbol != kWildSymbol || multiple < 1) return;
    if (AddWild(*m_pWilds, cell, multiple, {kWildLands})) HidePicture(cell, symbol);
    Slot_BaseSound::PlayEffectSound(Mmkf_GameLogic::m_gameInfo.iFreeLeft < 1
                                        ? "mmkf_basewild_smart"
                                        : FormatText("mmkf_freewild_smart_%dx", multiple));
}

void Mmkf_EffectMain::ShowScatterIcon(int column, int row) {
    const int cell = Rule().getPos(column, row);
    // The still picture takes the cell in the scatter layer, so a later call of
    // playRuleItemShowSpeEffect finds it and adds no landing animation.
    m_pScatters->Add(cell, CellEffects::kSymbol, CreateSlotPicture("mmkf_Symbol_0.png"));
    HidePicture(cell, Mmkf::kScatter);
}

void Mmkf_EffectMain::playColLightEffect(int column) {
    constexpr const char* kName = "column_light";
    SoleSkeleton(&Cells(), kName, "eff_spine_mmkf_Nearwin", {.loop = "animation"})
        ->setPosition(GetPos(column, 0).x, 15);
}

// --- wins

void Mmkf_EffectMain::ShowWin(const SlotCells& cells) {
    for (int cell = 0; cell < kMmkfCells; ++cell)
        if (cells[cell] > 0) playRuleItemShowEffect(ColumnOf(cell), RowOf(cell), Rule().getItemId(cell));
}

void Mmkf_EffectMain::playRuleItemShowEffect(int column, int row, int symbol) {
    const int cell = Rule().getPos(column, row);
    if (!Holds(cell, symbol)) return;
    bool isShown = false;
    Node* landed = nullptr;
    if (symbol == kWildSymbol) {
        const int multiple = Mmkf_GameLogic::m_gameInfo.iWildMultiples[cell];
        isShown = multiple > 0 && AddWild(*m_pOverlay, cell, multiple, {.loop = kWildWins});
        landed = m_pWilds->At(cell);
    } else if (symbol == Mmkf::kScatter) {
        // 100 puts scatters above winning wilds in the overlay, whose order is far lower: column
        // 4, row 2 gives 10.
        isShown = AddSymbol(*m_pOverlay, cell, symbol, kScatterWins, true, 100);
        landed = m_pScatters->At(cell);
    } else {
        isShown = AddSymbol(Cells(), cell, symbol, 0, true);
    }
    // Without art, the reel's picture and the landed symbol both stay in view, so the cell is
    // never empty.
    if (!isShown) return;
    HidePicture(cell, symbol);
    // Hidden, not removed, so that it can return after the win without landing again.
    if (landed) landed->setVisible(false);
}

void Mmkf_EffectMain::play5OfAKindEffect(float& seconds) {
    FlashOverShade(m_pOverlay.get(), "slot_5OFAKINDEFF_lanterns47", seconds, {}, 150, 145);
}

void Mmkf_EffectMain::removeItemEffect(bool all) {
    Cells().Clear();
    m_pOverlay->Clear();
    if (!all) return;
    m_pScatters->Clear();
    // Wilds go outside free games and before the first one: with 0 left or 10 of 10 they are
    // cleared, with 9 of 10 they stay for the next spin.
    if (Base().iFreeLeft < 1 || Base().iFreeLeft == Base().iFreeTotal) m_pWilds->Clear();
}

void Mmkf_EffectMain::ShowWildAndScatterSpeEffect() {
    for (const CellEffects* layer : {m_pScatters.get(), m_pWilds.get()})
        for (const auto& landed : layer->getChildren()) landed->setVisible(true);
}

void Mmkf_EffectMain::IsHideEffect(bool hide) {
    // This changes the opacity of whole layers, not visibility, so a landed symbol that a win has
    // hidden stays hidden when the layers come back.
    for (CellEffects* layer : {&Cells(), m_pWilds.get(), m_pScatters.get(), m_pOverlay.get()})
        Mmkf::HideOrShow(layer, hide);
}

}  // namespace SLOTCOMMON_NS
